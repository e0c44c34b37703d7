/*
 * Shows one group's bracket from data that the previous screen hands over, so that Start has only
 * the flags to fetch. Initialize copies the data, and Start fills the view and begins the
 * transition in. The table type and the flags go into fields of the base, which uses them when a
 * battle's results are opened.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/controller/gvg_tournament/GvgTournamentTableScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/gvg_tournament/GvgTournamentTableViews.h"

namespace Varek::Controller::GvgTournament {

// One group of the tournament, as the screen before has fetched it.
class GvgTournamentSubTableController : public GvgTournamentTableScreen {
 public:
  using InitialData = GvgTournamentSubTableInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) shown = *initial;
    gvgTournamentTableType = shown.gvgTournamentTableType;
  }

 private:
  void OnStart() override;
  Routine Start();
  // Read from the same record as the bracket, so the popup's count of rounds agrees with what the
  // view has been given.
  int DecidedRounds() override { return shown.tournamentDataRes.currentMaxClassNo; }

  WIRED(Button, backButton);
  WIRED(View::GvgTournament::GvgTournamentSubTableView, subTableView);

  InitialData shown;
};
SCENE("GvgTournamentSubTable", GvgTournamentSubTableController);

void GvgTournamentSubTableController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

Routine GvgTournamentSubTableController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  guildFlagDict = co_await GetFlagDictionary();
  subTableView->SetData(shown.groupName, shown.groupId, shown.tournamentDataRes, shown.gvgTournamentTableType);
  // The view needs the flags before SetUi builds the bracket.
  subTableView->SetFlagDictionary(guildFlagDict);
  subTableView->SetUi();
  StartTransitionInAnimation();
}

}  // namespace Varek::Controller::GvgTournament
