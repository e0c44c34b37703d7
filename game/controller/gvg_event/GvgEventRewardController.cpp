/*
 * Shows the rewards of one league in three tabs, all filled from a single answer. The base class
 * decides when a league is loaded; Load stores the answer and calls SetView, and a tapped tab
 * calls SetView again without a request. ShowPlaces turns the ranking rows, which hold only the
 * last place of each band, into readable ranges.
 */
#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/controller/gvg_event/GvgEventLeagueScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/gvg_event/reward/GvgEventRewardBlocks.h"

namespace Varek::Controller::GvgEvent {

using namespace View::GvgEvent;
using Model::GvgEvent::GvgEventRewardType;
using Net::Http::GvgEvent::GetGvgEventRewardDataRes;
using Net::Http::GvgEvent::GvgEventApi;

// What a league gives for wins, places and the finals.
class GvgEventRewardController : public GvgEventLeagueScreen {
 public:
  using InitialData = GvgEventRewardInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) gvgEventTopModel = initial->gvgEventTopModel;
  }

  void OnTabButtonClicked(int gvgEventRewardType);

 private:
  void OnStart() override;
  RoutineOf<bool> Load(int league, ApiErrors onError) override;
  void SetView();
  void ShowPlaces();

  WIRED(ChoiceRow, gvgEventRewardMenu);  // by GvgEventRewardType
  WIRED(GvgEventRewardBlocks, gvgEventRewardList);

  // This outlives a change of league, so the player stays on the same tab when another league is
  // chosen.
  GvgEventRewardType rewardType = GvgEventRewardType::winPoint;
  GetGvgEventRewardDataRes rewards;
};
SCENE("GvgEventReward", GvgEventRewardController);

void GvgEventRewardController::OnStart() {
  gvgEventRewardMenu->onTap.Add({this, &GvgEventRewardController::OnTabButtonClicked});
  // The base class checks for the model and starts the first load, which comes back here through
  // Load.
  GvgEventLeagueScreen::OnStart();
}

RoutineOf<bool> GvgEventRewardController::Load(int league, ApiErrors onError) {
  const auto answer = co_await GvgEventApi::GetGvgEventRewardData({league}, {}, onError);
  // Returning before rewards is assigned keeps the promise that nothing changes on failure.
  if (!answer) co_return false;
  rewards = *answer;
  SetView();
  co_return true;
}

void GvgEventRewardController::OnTabButtonClicked(int gvgEventRewardType) {
  rewardType = static_cast<GvgEventRewardType>(gvgEventRewardType);
  SetView();
}

void GvgEventRewardController::SetView() {
  gvgEventRewardMenu->ShowOnly(static_cast<int>(rewardType));
  switch (rewardType) {
    case GvgEventRewardType::winPoint: {
      // Without ranking data in the answer, the guild counts as having 0 win points.
      const int ownWinPoint = rewards.gvgEventRankingData ? rewards.gvgEventRankingData->winPoint : 0;
      return gvgEventRewardList->ShowWinPoints(rewards.gvgUltimateWinPointRewardMstList, ownWinPoint);
    }
    case GvgEventRewardType::ranking: return ShowPlaces();
    case GvgEventRewardType::finalBattle:
      return gvgEventRewardList->ShowFinals(rewards.gvgUltimateRewardMstList, GvgEventRewardBlocks::IconSize::S);
  }
}

// The first three places are named one by one; each further band begins behind the one before. Titles have a page of
// their own.
void GvgEventRewardController::ShowPlaces() {
  constexpr TextKey onePlace{51167}, placesFrom{51168}, placesFromTo{51170};
  constexpr int lastSinglePlace = 3;
  using Row = GvgUltimateRankingRewardMstList;
  const auto number = [](int value) { return ToStringExtand::ToStringWithComma(value); };
  // The rows are sorted in a copy, so the stored answer keeps its order.
  auto rows = rewards.gvgUltimateRankingRewardMstList;
  // Sorting brings rows of the same place together for the grouping and lets first grow from band
  // to band. It is stable, so rewards of one place stay in the order in which they came.
  std::ranges::stable_sort(rows, {}, &Row::ranking);
  gvgEventRewardList->Clear();
  // Rows for 1, 2, 3, 10 and 50 and one at openBand give the places 1, 2 and 3, then 4 to 10, 11
  // to 50, and from 51.
  for (int first = 1; const auto& group : GroupedBy(&Row::ranking, rows)) {
    // The place in a row is the end of its band. All rows of a group share it, so the first one is
    // enough.
    const int last = group[0].ranking;
    gvgEventRewardList->Add(GvgEventRewardBlocks::IconSize::S)
        .SetUI(last <= lastSinglePlace ? onePlace(last)
               : last >= Row::openBand ? placesFrom(number(first))
                                       : placesFromTo(number(first), number(last)),
               WithoutTitles(RewardsOf(group)));
    // The next band starts one behind this end: after the band that ends at 10, first is 11.
    first = last + 1;
  }
}

}  // namespace Varek::Controller::GvgEvent
