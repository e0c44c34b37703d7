/*
 * Fills two reward popups from a shared GvgEventTopModel. The first announces what the guild has
 * won, as up to three groups of words without icons; the second lists the league's rewards in
 * three tabs. Both take their model in SetData, which returns false if the data is of another
 * type. Taps on the OK button and the tabs are sent to the current screen as events, and SetUI
 * redraws the list for a given tab.
 */
#include "game/view/gvg_event/reward/GvgEventRewardPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::GvgEvent {

PREFAB("Popup/GvgEventTop/GvgEventRewardPopup", GvgEventRewardPopupView);
PREFAB("Popup/GvgEventTop/GvgEventRewardListPopUpParts", GvgEventRewardListPopUpParts);

using Data::GvgEvent::eMainBattleResult;

namespace {

constexpr TextKey onePlace{51167}, placesFrom{51168}, placesFromTo{51170};

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }
std::string Words(const char* japanese) { return LocalizationManager::LocalizeScript(japanese); }
// Wraps the text in a rich text tag, so the text component colours just this part of the sentence.
std::string Coloured(const std::string& text, const char* colour) {
  return "<color=" + std::string(colour) + ">" + text + "</color>";
}

}  // namespace

// --- New rewards

void GvgEventRewardPopupOkButton::OnCreate() {
  SetAction(
      [] { CurrentScreen::Send<IGvgEventEventHandler>([](auto& screen) { screen.OnClickRewardPopupOkButton(); }); });
}

bool GvgEventRewardPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  const GvgEventTopModel& top = *initial->gvgEventTopModel;
  // Without ranking data a default record stands in, so the lines below need no check of their
  // own.
  const auto ranking = top.gvgEventRankingData.value_or(Data::GvgEvent::GvgEventRankingDataRecord());
  const auto& finals = top.gvgUltimateRewardMstList;
  // The first row's result decides for all of them. No rows also gives false, but then AddGroup
  // gets no rewards and LOSE isn't shown.
  const bool hasWon = !finals.empty() && finals[0].result == static_cast<int>(eMainBattleResult::Win);
  AddGroup(Format(Words("結果：{0}勝"), Coloured(Number(ranking.winPoint), "#B42F00")),
           RewardsOf(top.gvgUltimateWinPointRewardMstList));
  AddGroup(Format(Words("結果：{0}位"), Coloured(Number(ranking.ranking), "#B42F00")),
           RewardsOf(top.gvgUltimateRankingRewardMstList));
  AddGroup(Format(Words("結果：{0}"), hasWon ? Coloured("WIN", "#B42F00") : Coloured("LOSE", "#447573")),
           RewardsOf(finals));
  // The back key presses the OK button, so both ways out send the same event to the screen.
  androidBackKeyAction = [this] { okButton->OnPointerClick({}); };
  return true;
}

// Of several rewards with one name the first counts.
void GvgEventRewardPopupView::AddGroup(const std::string& result, const std::vector<GvgEventReward>& rewards) {
  // Without rewards the result line is left out too, not just the names.
  if (rewards.empty()) return;
  std::vector<GvgEventReward> named;
  for (const auto& reward : rewards) {
    // Compares names, not ids, and doesn't add up the counts: A with 5 followed by A with 3 is
    // shown as "A x 5".
    const bool isKnown = std::ranges::count(named, reward.Name(), &GvgEventReward::Name) > 0;
    if (!reward.Name().empty() && !isKnown) named.push_back(reward);
  }
  // Reached only with rewards present, so the text for no rewards appears when none of them has a
  // name, as with titles alone.
  groups->Add().SetUIWithoutIcons(result, named.empty() ? Words("獲得報酬はありません") : NamesOf(named, " x "));
}

// --- All rewards

void GvgEventRewardListPopUpParts::OnCreate() {
  gvgEventRewardTabMenuParts->onTap.Add([this](int tab) {
    // The popup passes itself along, so the receiver knows which one to switch; the tap alone
    // doesn't change the tab here.
    CurrentScreen::Send<IGvgEventEventHandler>([&](auto& screen) {
      screen.OnClickRewardTabSwitchViewButton(static_cast<GvgEventRewardType>(tab), Ref(this));
    });
  });
}

bool GvgEventRewardListPopUpParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  gvgEventRewardModel = initial->gvgEventRewardModel;
  SetUI(GvgEventRewardType::winPoint);
  return true;
}

void GvgEventRewardListPopUpParts::SetUI(GvgEventRewardType type) {
  gvgEventRewardTabMenuParts->ShowOnly(static_cast<int>(type));
  const auto own = gvgEventRewardModel->gvgEventRankingData.value_or(Data::GvgEvent::GvgEventRankingDataRecord());
  // Zero counts as having no value yet and hides the text, as it does for the place below.
  winPointValueText->GetObject().SetActive(type == GvgEventRewardType::winPoint && own.winPoint != 0);
  winPointValueText->SetText(Number(own.winPoint));
  rankingValueText->GetObject().SetActive(type == GvgEventRewardType::ranking && own.ranking != 0);
  rankingValueText->SetText(Number(own.ranking));
  // ShowPlaces only adds blocks, so the old tab's blocks have to go here; the other two lists also
  // clear themselves.
  gvgEventRewardParts->Clear();
  gvgEventRewardParts->SetMovement(type == GvgEventRewardType::finalBattle ? ScrollView::Movement::Clamped
                                                                           : ScrollView::Movement::Elastic);
  switch (type) {
    case GvgEventRewardType::winPoint:  // a number that the guild has just reached isn't marked yet
      // With 5 wins the limit is 4, so the block for 5 stays unmarked until the sixth win.
      return gvgEventRewardParts->ShowWinPoints(gvgEventRewardModel->gvgUltimateWinPointRewardMstList,
                                                own.winPoint - 1);
    case GvgEventRewardType::ranking: return ShowPlaces();
    case GvgEventRewardType::finalBattle:
      return gvgEventRewardParts->ShowFinals(gvgEventRewardModel->gvgUltimateRewardMstList);
  }
}

// Each band begins behind the one before, and the last one has no end.
void GvgEventRewardListPopUpParts::ShowPlaces() {
  using Row = Data::GvgEvent::GvgUltimateRankingRewardMstList;
  // A group's ranking is the last place of its band, so the bands come out right only if the rows
  // arrive in ascending order.
  const auto groups = GroupedBy(&Row::ranking, gvgEventRewardModel->gvgUltimateRankingRewardMstList);
  for (int first = 1; const auto& group : groups) {
    const int last = group[0].ranking;
    // Rankings 1, 3 and 10 give place 1, places 2 to 3, and places from 4. The single place is
    // tested first, so a last band of just one place is written as that place.
    gvgEventRewardParts->Add().SetUI(first == last                      ? onePlace(first)
                                     : last == groups.back()[0].ranking ? placesFrom(Number(first))
                                                                        : placesFromTo(Number(first), Number(last)),
                                     RewardsOf(group));
    first = last + 1;
  }
}

// --- What was received

}  // namespace Varek::View::GvgEvent
