// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgEventPieces.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgEvent {

using Data::GvgEvent::eMainBattleResult;

namespace {

// What the device has noted about the list of finals. Nothing notes more than that it exists.
struct GvgEventBattleListUpdate : StoredValueBase {
  // The bell on the button of the finals needs this to be 0.
  int value{};
  RECORD(GvgEventBattleListUpdate, value)
};

std::string Number(int64_t value) { return ToStringExtand::ToStringWithComma(value); }
// The Japanese wording itself is the key for the translation.
std::string Words(const char* japanese) { return LocalizationManager::LocalizeScript(japanese); }

}  // namespace

void GvgEventBattleResultListView::OnCreate() {
  // The handlers read the guild's id when tapped, not now, so they can be set before SetUI has
  // brought the ids and stay right when the row gets another battle.
  guildA->onClick.Add([this] { OnClickAGuildInformationButton(); });
  guildB->onClick.Add([this] { OnClickBGuildInformationButton(); });
}

// The ids are stored first, since the comparisons below and later taps both read them. If the
// player's guild is neither of the two, both sides get the look of a foreign guild.
void GvgEventBattleResultListView::SetUI(const GvgEventBattleListRecord& model, int guildDataId) {
  guildDataIdA = model.guildDataIdA;
  guildDataIdB = model.guildDataIdB;
  guildA->SetUI(model.guildNameA, model.totalGuildPointA, model.totalGuildPointB, model.guildMasterNameA,
                guildDataId == guildDataIdA);
  // The points are swapped for the second side, so that each side compares its own with its
  // opponent's: at 300 to 200, A sees 300 > 200 and wins, B sees 200 < 300 and loses.
  guildB->SetUI(model.guildNameB, model.totalGuildPointB, model.totalGuildPointA, model.guildMasterNameB,
                guildDataId == guildDataIdB);
}

void GvgEventBattleResultListView::GvgEventBattleResultSide::SetUI(const std::string& name, int64_t points,
                                                                   int64_t opponentPoints, const std::string& master,
                                                                   bool isOwn) {
  gvgEventListFrame002Image->SetEnabled(isOwn);
  gvgEventArrowImage->SetEnabled(!isOwn);
  gvgEventSelfArrowImage->SetEnabled(isOwn);
  // Both pictures are set each time, so a row used before keeps no old result. Equal points fail
  // both comparisons and show neither.
  gvgEventResultTextWinImage->SetEnabled(points > opponentPoints);
  gvgEventResultTextLoseImage->SetEnabled(points < opponentPoints);
  guildNameValueText->SetText(WithoutEffect(name));
  totalGuildPointValueText->SetText(ToStringExtand::ToStringWithComma(points));
  guildMasterNameValueText->SetText(WithoutEffect(master));
}

void GvgEventBattleResultListView::TransitionToGuildTopScene(int guildDataId) {
  CurrentScreen::GoTo(std::string(NameOf(SceneType::GuildTop)),
                      Controller::Guild::GuildTopInitialData{guildDataId, GuildSearchRouteType::None});
}

PREFAB("Popup/GvgEventTop/GvgEventRewardReceivePopUpParts", GvgEventRewardReceivePopUpParts);

// Writes the three results first and then builds the reward blocks, because each block takes its
// heading from the finished text of its result.
bool GvgEventRewardReceivePopUpParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  const auto& info = initial->gvgEventRewardInfoData;
  winPointValueText->SetText(Number(info.winPoint));
  constexpr TextKey onePlace{51167};
  rankingValueText->SetText(onePlace(Number(info.ranking)));
  switch (info.mainBattleResult) {
    case eMainBattleResult::Win: mainBattleResultValueText->SetText(Words("勝利")); break;
    case eMainBattleResult::Lose: mainBattleResultValueText->SetText(Words("敗北")); break;
    case eMainBattleResult::Draw: mainBattleResultValueText->SetText(Words("引分")); break;
    // Without a result the label keeps the text it had.
    case eMainBattleResult::None: break;
  }
  // The order here is the order of the blocks. The lists are held by reference and belong to the
  // data passed in, so they are used within this call.
  const std::pair<const Ref<Text>, const std::vector<Data::GvgEvent::GvgEventRewardData>&> lists[] = {
      {Ref(winPointValueText.Get()), info.winPointRewardList},
      {Ref(rankingValueText.Get()), info.rankingRewardList},
      {Ref(mainBattleResultValueText.Get()), info.mainBattleRewardList}};
  // A result that brought nothing gets no block.
  for (const auto& [result, rewards] : lists)
    if (!rewards.empty()) rewardParts->Add().SetUIWithoutIcons(result->GetText(), NamesOf(RewardsOf(rewards)));
  return true;
}

void GvgEventFinalBattleButtonView::SetUI(const GvgEventTopModel& gvgEventTopModel) {
  const auto noted = StoredValueBase::GetValue<GvgEventBattleListUpdate>();
  // Writes back what was just read, so the value stays the same but a record is there from now on.
  StoredValueBase::SetValue(noted);
  const auto* match = gvgEventTopModel.SelectionScheduleModel();
  // The match can be null, and then the bell stays off. Otherwise the battle has to be over and
  // its calculation finished, so the bell does not announce results that are still being worked
  // out.
  bellIconImage->SetEnabled(match && match->isEndBattle && gvgEventTopModel.isCalculateFinished && noted.value == 0);
}

void GvgEventArrowIconView::SetArrows(bool left, bool right) {
  leftArrow->SetActive(left);
  rightArrow->SetActive(right);
}

void GvgEventBackgroundView::SetBackground(GvgEventStateType gvgEventType) {
  // One state gets the main background and all others the preliminary one, so exactly one of the
  // two is active.
  const bool isMain = gvgEventType == GvgEventStateType::AfterUltimateBattle;
  mainEventBackground->SetActive(isMain);
  preEventBackground->SetActive(!isMain);
}

void GvgEventLocalizedImageView::OnStart() {
  constexpr size_t otherwise = 1;
  // The list starts one language later than the numbering. Language 3 takes index 2, while
  // language 0 gives -1, which becomes a huge number as size_t and so falls outside the list.
  const auto place = static_cast<size_t>(static_cast<int>(LocalizationManager::Language()) - 1);
  const size_t shown = place < localizedImageSprites->size() ? place : otherwise;
  // The fallback is checked too, since a list with fewer than two pictures does not have it. The
  // image then keeps its own sprite.
  if (shown < localizedImageSprites->size()) image->SetSprite(SpriteSource::Find(localizedImageSprites->at(shown)));
  // Comes after the sprite is set, because the size is taken from it.
  image->SetNativeSize();
}

}  // namespace Varek::View::GvgEvent
