/*
 * Shows the bracket of the tournament's last rounds and switches between its tables. Both the
 * first display and the tabs go through SetUpTable, which takes a table from tournamentDataDic or
 * asks for it, loads the flags and fills the view. If the first request fails the player leaves;
 * if a switch fails the old bracket stays. A group's button hands the loaded table on to the next
 * scene.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/controller/gvg_tournament/GvgTournamentTableScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/gvg_tournament/GvgTournamentTableViews.h"

namespace Varek::Controller::GvgTournament {

using Net::Http::GvgTournament::TournamentDataRes;

// The tournament's last rounds. From here the player looks into the groups.
class GvgTournamentMainTableController : public GvgTournamentTableScreen,
                                         public EventHandler::GvgTournament::IGvgTournamentMainTableEventHandler {
 public:
  using InitialData = GvgTournamentMainTableInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnGroupButtonClicked(int groupId, const std::string& groupName) override;
  void OnTabButtonClicked(int type) { StartTask(Switch(GvgTournamentTableType{type})); }

 private:
  void OnStart() override;
  Routine Start();
  Routine Switch(GvgTournamentTableType type);
  // False: there was no answer, and the bracket on show stays.
  RoutineOf<bool> SetUpTable(GvgTournamentTableType type, bool isReset, ApiErrors onError);
  // The current type must name a loaded table: operator[] would add an empty one for a missing
  // type, and SetUpTable would then take that for an answer.
  int DecidedRounds() override { return tournamentDataDic[gvgTournamentTableType].currentMaxClassNo; }

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(View::GvgTournament::GvgTournamentMainTableView, gvgTournamentMainTableView);

  std::map<GvgTournamentTableType, TournamentDataRes> tournamentDataDic;  // each is asked for once
  bool isShowDivisionTab = false;
};
SCENE("GvgTournamentMainTable", GvgTournamentMainTableController);

void GvgTournamentMainTableController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Without data the type and the tab setting keep their starting values, and Start works with
  // those.
  if (!initial) return;
  gvgTournamentTableType = initial->gvgTournamentTableType;
  isShowDivisionTab = initial->isShowDivisionTab;
}

void GvgTournamentMainTableController::OnStart() {
  using enum GvgTournamentTableType;
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  gvgTournamentMainTableView->ultimate32MenuButton->onClick.Add(
      [this] { OnTabButtonClicked(static_cast<int>(Ultimate32)); });
  gvgTournamentMainTableView->selfMenuButton->onClick.Add([this] { OnTabButtonClicked(static_cast<int>(Self)); });
  StartTask(Start());
}

Routine GvgTournamentMainTableController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // The bracket is shown for the first time, so no reset is asked for. On false the player is
  // leaving and the transition in must not start.
  if (co_await SetUpTable(gvgTournamentTableType, false, LeaveAfterError())) StartTransitionInAnimation();
}

RoutineOf<bool> GvgTournamentMainTableController::SetUpTable(GvgTournamentTableType type, bool isReset,
                                                             ApiErrors onError) {
  // Going back to a table seen before sends no request. A failed one isn't stored, so the next
  // click on its tab asks again.
  if (!tournamentDataDic.contains(type)) {
    const auto answer = co_await GvgTournamentApi::GetTournamentData({static_cast<int>(type)}, {}, onError);
    if (!answer) co_return false;
    tournamentDataDic[type] = *answer;
  }
  // Lives until the routine ends, so it spans the wait for the flags and the filling of the view.
  const EventMaskCanvasScope mask(MaskType::Scene);
  guildFlagDict = co_await GetFlagDictionary();
  // Changed after the last wait. Until then DecidedRounds and the group buttons still go by the
  // bracket on show.
  gvgTournamentTableType = type;
  gvgTournamentMainTableView->SetData(tournamentDataDic[type], type, isShowDivisionTab);
  gvgTournamentMainTableView->SetFlagDictionary(guildFlagDict);
  gvgTournamentMainTableView->SetUi(isReset);
  co_return true;
}

Routine GvgTournamentMainTableController::Switch(GvgTournamentTableType type) {
  // The data to come back with changes after success alone, so a failed switch leaves the old type
  // in it.
  if (co_await SetUpTable(type, true, ShowErrors()))
    UpdateCurrentInitialData(InitialData{type, isShowDivisionTab});  // whoever comes back finds the same bracket
}

void GvgTournamentMainTableController::OnGroupButtonClicked(int groupId, const std::string& groupName) {
  // Groups count from 1; 0 or less stands for no group and the click is ignored.
  if (groupId < 1) return;
  // The table is passed along as it was loaded, together with its type.
  GoTo(SceneType::GvgTournamentSubTable,
       GvgTournamentSubTableInitialData{groupId, groupName, tournamentDataDic[gvgTournamentTableType],
                                        gvgTournamentTableType});
}

}  // namespace Varek::Controller::GvgTournament
