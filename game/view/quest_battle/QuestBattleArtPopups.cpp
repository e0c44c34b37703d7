/*
 * Fills two popups about summoning arts in a quest battle: one that asks before an art is used,
 * and one that follows an art already in use. The first shows the art's data and names the one
 * obstacle that matters most, if there is any. The second takes its start and end times once, in
 * SetData, and then advances its own clock each frame to choose between preparing, active and
 * over.
 */
#include "game/view/quest_battle/QuestBattleArtPopups.h"

#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/art/ArtAssetLoader.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::QuestBattle {

PREFAB("Popup/QuestBattleUI/ConfirmQuestArtPopup", QuestBattleConfirmArtPopupView);
PREFAB("Popup/QuestBattleUI/QuestUsedSummonDetailPopup", QuestBattleSummonSkillDetailPopupView);

using namespace Model::QuestBattle;
using Model::Art::ArtMstModelRepository;

namespace {
constexpr int LastRangeInQuestion = 4;  // the rows of the party are named only in the detail

// Only the seconds are padded: 65 gives "1:05". Minutes are not carried into hours, so 3600 gives
// "60:00".
std::string MinutesAndSeconds(int seconds) { return fmt::format("{}:{:02}", seconds / 60, seconds % 60); }

std::string RangeLabel(int rangeType) {
  switch (rangeType) {
    case 1: return LocalizationManager::Localize(20767, "敵全体");
    case 2: return LocalizationManager::Localize(20768, "味方全体");
    case 3: return LocalizationManager::Localize(20769, "敵味方全体");
    case 4: return LocalizationManager::Localize(20770, "能力加算");
    case 5: return LocalizationManager::Localize(21079, "味方前衛全体");
    case 6: return LocalizationManager::Localize(21080, "味方後衛全体");
    // An unknown range leaves its label empty and the rest of the text intact.
    default: return "";
  }
}
}  // namespace

// Returns whether the art can be used, which is the case exactly when no reason is displayed.
bool ConfirmArtPopupBase::ShowArt(const Model::Art::ArtMstModel& art, int leadTime, const Obstacles& obstacles) {
  artNameText->SetText("【" + art->name + "】");
  artNeadSP->SetText(std::to_string(art->sp));
  artPrepareTimeText->SetText(MinutesAndSeconds(leadTime));
  artAffectTimeText->SetText(MinutesAndSeconds(art->duration));
  // An art that lasts less than a second has no duration worth showing, so the line disappears.
  artAffectTimeText->GetObject().SetActive(art->duration >= 1);
  artTargetAndTimeText->SetText(LocalizationManager::Localize(20771, "<color=white>効果対象：</color>") +
                                (art->rangeType <= LastRangeInQuestion ? RangeLabel(art->rangeType) : "") + "\n" +
                                LocalizationManager::Localize(20772, "<color=white>召喚に必要な時間：</color>") +
                                MinutesAndSeconds(leadTime));
  artDescriptionText->SetText(art.Description());
  // Called after the description is set, since the size depends on that text.
  GrowWith(*artDescriptionText);

  // The order is the priority: only the first obstacle that applies is reported. A player who has
  // already summoned and also lacks SP reads about the summoning.
  const std::string reason = [&]() -> std::string {
    if (obstacles.isOwnSummoned)
      return LocalizationManager::Localize(20763, "自身がすでに召喚スキルを使用済の為、使用できません");
    if (obstacles.isNowOnSummon) return LocalizationManager::Localize(20764, "召喚中の為、使用できません");
    if (obstacles.isSameKindSummoned)
      return LocalizationManager::Localize(20765, "同一系統の召喚スキルが使用済の為、使用できません");
    // Having exactly the needed SP is enough: with a cost of 50, 50 passes and 49 doesn't.
    if (obstacles.currentSp < art->sp) return LocalizationManager::Localize(20766, "SPが不足している為召喚できません");
    return "";
  }();
  isUsedReason->SetText(reason);
  isUsedReason->GetObject().SetActive(!reason.empty());
  return reason.empty();
}

// Buttons bound here only hide the popup. The screen is told of the closing in GoBack alone.
void ConfirmArtPopupBase::CloseWith(std::initializer_list<Ref<Button>> buttons) {
  for (const auto& button : buttons) button->onClick.Add({this, &ConfirmArtPopupBase::Close});
}

void ConfirmArtPopupBase::Close() { CurrentScreen::HidePopup(this); }

void ConfirmArtPopupBase::GoBack() {
  // The popup is hidden first, so the screen's handler runs after that request.
  Close();
  CurrentScreen::Send<IBattleEventHandler>([](auto& screen) { screen.OnArtPopupClose(); });
}

bool QuestBattleSummonSkillDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* summon = data.As<QuestBattleConfirmUsedArtPopupParam>();
  if (!summon) return false;
  // Stored before SkillDataInput, which reads the member and not the parameter. LoadIcon uses it
  // as well.
  artMstId = summon->artMstId;
  SkillDataInput(*summon);
  const auto& arts = QuestBattleDataManager::Instance().QuestBattleArt;
  // Only the first art on record is considered, and only if it has a valid id and hasn't ended by
  // the server's Japanese time. Otherwise the three times are left as they were.
  if (!arts.empty() && arts.front()->artMstId >= 1 && ServerTime::JstNow() < arts.front()->endTime) {
    // The clock starts from the battle's own time, while the check above uses the server's.
    nowTime = QuestBattleModelRepository::FindCurrent().Time();
    artStartTimeCheck = arts.front()->startTime;
    artEndTimeCheck = arts.front()->endTime;
  }
  // Called once here so that the right state is up before the first update.
  ShowState();
  return true;
}

void QuestBattleSummonSkillDetailPopupView::SkillDataInput(const QuestBattleConfirmUsedArtPopupParam& summon) {
  const auto art = ArtMstModelRepository::GetByArtId(artMstId);
  const auto card = CardMstModelRepository::GetByQuestArtMstId(artMstId);
  // Summoners are looked up on the Lhs side only. The name is displayed if the art is the party's
  // own and the member was found.
  const auto summoner = QuestBattleMemberModelRepository::FindByUserIdAndSide(summon.usePlayerID, SideType::Lhs);
  artNameText->SetText(card ? card->name : "");
  skillNameText->SetText("【" + art->name + "】");
  // An art without duration gets a grey "none" here instead of 0:00.
  affectTime->SetText(art->duration < 1
                          ? "<color=#808080>" + LocalizationManager::Localize(21077, "[無し]") + "</color>"
                          : MinutesAndSeconds(art->duration));
  usedPlayerName->SetText(summon.isOwn && summoner
                              ? LocalizationManager::Localize(21078, "【召喚者】") + WithoutEffect(summoner->name)
                              : "");
  skillTargetAndTimeText->SetText(
      LocalizationManager::Localize(19242, "効果範囲：") + RangeLabel(art->rangeType) + "\n" +
      LocalizationManager::Localize(21081, "有効時間：") +
      Format(LocalizationManager::Localize(21082, "{0:D2}分{1:D2}秒"), art->duration / 60, art->duration % 60));
  skillDescriptionText->SetText(art.Description());
}

Routine QuestBattleSummonSkillDetailPopupView::LoadIcon() {
  const auto card = CardMstModelRepository::GetByQuestArtMstId(artMstId);
  // With no card for the art, or no sprite from the loader, the image keeps what it has.
  if (!card) co_return;
  const auto icon =
      co_await ArtAssetLoader::LoadArtIconSprite(card->kind, card->kindDetail, card->attribute, card->modeType);
  if (icon) summonImage->SetSprite(icon);
}

void QuestBattleSummonSkillDetailPopupView::OnUpdate() {
  ShowState();
  // Advanced locally by the frame's time, so the countdown runs without asking the battle model
  // again.
  nowTime = nowTime.AddSeconds(Time::Delta());
}

void QuestBattleSummonSkillDetailPopupView::ShowState() {
  // The start belongs to the active phase and the end to the finished one. Being over takes
  // precedence, so the three signs below exclude each other.
  const bool isOver = nowTime >= artEndTimeCheck, isPreparing = !isOver && nowTime < artStartTimeCheck;
  affectReady->GetObject().SetActive(isPreparing);
  affectPlaying->GetObject().SetActive(!isOver && !isPreparing);
  affectEnd->GetObject().SetActive(isOver);
  summonImageBlackMask->GetObject().SetActive(isOver);
  viewTime->GetObject().SetActive(!isOver);
  // Counts down to the start while preparing and to the end afterwards. With a start at 10:00:00
  // and an end at 10:01:00, 9:59:30 shows 00:30 and 10:00:15 shows 00:45.
  const TimeSpan diffTime = (isPreparing ? artStartTimeCheck : artEndTimeCheck) - nowTime;
  // Once the art is over the difference is zero or negative, so the hidden label is not written.
  if (!isOver) viewTime->SetText(Format("{0:D2}:{1:D2}", diffTime.Minutes(), diffTime.Seconds()));
}

}  // namespace Varek::View::QuestBattle
