/*
 * Runs the entry screen of the bets, which loads its data on opening and again when the game
 * returns from the background. Show does the loading for both; Fill adds what belongs to the
 * opening alone, and Refresh puts a mask around it. The last answer also decides which scene the
 * history button opens.
 */
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Input.h"
#include "game/controller/gvg_tournament_bookie/GvgTournamentBookieScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"
#include "game/view/gvg_tournament_bookie/GvgTournamentBookieTopView.h"

namespace Varek::Controller::GvgTournamentBookie {

// Where the bets on the tournament begin.
class GvgTournamentBookieTopController : public GvgTournamentBookieScreen,
                                         public EventHandler::GvgTournamentBookie::IGvgTournamentBookieTopEventHandler {
 public:
  void OnTransitionSceneBackStart() override {
    // Undoes the Lower of Fill, and comes before the base begins to leave the scene.
    bookieTopView->Raise();
    GvgTournamentBookieScreen::OnTransitionSceneBackStart();
  }
  void OnClickHistory() override {
    // A winner's id other than 0 means the tournament is decided: 0 opens the history, 17 the
    // result.
    OnTransitionSceneStart(bookieTopRes.winnerGuildData.guildDataId != 0 ? SceneType::GvgTournamentBookieResult
                                                                         : SceneType::GvgTournamentBookieHistory);
  }

 private:
  void OnStart() override;
  void OnDestroy() override;
  void OnInput(const InputEvent& event);
  RoutineOf<bool> Fill() override;
  RoutineOf<bool> Show();
  Routine Refresh();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::GvgTournamentBookie::BookieTopView, bookieTopView);
  WIRED(GvgTournamentButton, tournamentButton);

  BookieTopRes bookieTopRes;
  // Set once the first Fill has succeeded, and never reset.
  bool isFilled = false;
};
SCENE("GvgTournamentBookieTop", GvgTournamentBookieTopController);

void GvgTournamentBookieTopController::OnStart() {
  Input::OnEvent().Add({this, &GvgTournamentBookieTopController::OnInput});
  GvgTournamentBookieScreen::OnStart();
}

void GvgTournamentBookieTopController::OnDestroy() {
  // Must name the same object and method as the Add in OnStart, or the event would keep calling a
  // destroyed screen.
  Input::OnEvent().Remove({this, &GvgTournamentBookieTopController::OnInput});
}

void GvgTournamentBookieTopController::OnInput(const InputEvent& event) {
  const auto* pause = std::get_if<PauseEvent>(&event);
  // Only the return from a pause counts. Before isFilled is set, the opening is still loading or
  // has failed, and a refresh would run beside it.
  if (pause && !pause->paused && isFilled) StartTask(Refresh());
}

RoutineOf<bool> GvgTournamentBookieTopController::Fill() {
  if (!co_await Show()) co_return false;
  // Done here and not in Show, so that a refresh doesn't lower the view a second time.
  bookieTopView->Lower();
  isFilled = true;
  co_return true;
}

RoutineOf<bool> GvgTournamentBookieTopController::Show() {
  const auto answer = co_await GvgTournamentApi::GetBookieTop({}, LeaveAfterError());
  if (!answer) co_return false;
  bookieTopRes = *answer;
  bookieTopView->Initialize(bookieTopRes, ItemMstModelRepository::GetByItemMstId(answer->ownedItemData.itemMstId),
                            guildFlagDict);
  co_return true;
}

// After the game was in the background, maybe for days.
Routine GvgTournamentBookieTopController::Refresh() {
  const EventMaskCanvasScope mask(MaskType::Transition);
  // Flags that were loaded are reused; only an empty dictionary is asked for again.
  if (guildFlagDict.empty()) guildFlagDict = co_await GetFlagDictionary();
  // The result can be ignored: on failure LeaveAfterError handles the errors and bookieTopRes
  // keeps the earlier answer.
  co_await Show();
}

}  // namespace Varek::Controller::GvgTournamentBookie
