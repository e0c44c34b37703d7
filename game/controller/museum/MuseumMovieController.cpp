/*
 * Lists the films the player has unlocked and shows the one that is tapped. Load gets the ids from
 * the server and fills the list; a tap then starts a presentation inside this scene, opens a web
 * page, or plays a film whose callback loads the scene anew. The scroll places survive that reload
 * as MuseumMovieInitialData: they are read at the tap, taken up in Initialize and put back in
 * OnAppeared.
 */
#include "engine/core/Log.h"
#include "game/controller/museum/MuseumScreen.h"
#include "game/event_handler/gvg_tournament/IGvgTournamentMovieSkipHandler.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/AnimationResourceManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/museum/MuseumApi.h"
#include "game/view/museum/MuseumMovies.h"

namespace Varek::Controller::Museum {

using Model::Mst::MovieResourceMstModel;

// Of a player who comes back from a film.
struct MuseumMovieInitialData {
  std::vector<Vector2> places;
};

// The game's films, and what else its table of films has: presentations of the guilds' tournament, and pages of the
// web.
class MuseumMovieController : public MuseumScreen,
                              public EventHandler::Museum::IMuseumMovieEventHandler,
                              public EventHandler::GvgTournament::IGvgTournamentMovieSkipHandler {
 public:
  // Data of another type leaves the places empty, as when the player comes from the menu.
  void Initialize(const BaseInitialData& data) override {
    if (const auto* left = data.As<MuseumMovieInitialData>()) places = left->places;
  }
  void OnMuseumMovieButton(const MovieResourceMstModel& movieResourceMstModel) override;
  void OnPushByGvgTournamentMovieSkipButton() override {
    if (gvgTournamentViewController) gvgTournamentViewController->OnSkip();
  }
  void OnTransitionSceneBackStart() override { OnTransitionSceneStart(SceneType::MuseumTop); }

 private:
  RoutineOf<bool> Load() override;
  void OnAppeared() override { museumMovieYearListScrollView->SetPlaces(places); }
  Routine PlayPresentation(MovieResourceMstModel movie);
  static void TransitionToMuseumMovie(const MuseumMovieInitialData& left);
  static void RestartMusic();

  WIRED(Text, noMovieText);
  WIRED(MuseumMovieYearListScrollView, museumMovieYearListScrollView);
  std::vector<Vector2> places;
  TaskHandle playing;
  Ref<Controller::GvgTournament::GvgTournamentView> gvgTournamentViewController;
};
SCENE("MuseumMovie", MuseumMovieController);

RoutineOf<bool> MuseumMovieController::Load() {
  const auto answer = co_await MuseumApi::GetAvailableMovies({}, ShowErrorsAndLeave());
  if (!answer) co_return false;
  const auto& unlocked = answer->movieResourceMstIds;
  noMovieText->GetObject().SetActive(unlocked.empty());
  if (unlocked.empty())
    Log::Warning("museumMovieModelがありません");
  else
    museumMovieYearListScrollView->Initialize(
        unlocked, Model::Mst::MovieResourceMstModelRepository::GetMuseumMovieResourceMstList());
  co_return true;
}

// One at a time. Whatever keeps one from being shown, the next tap counts again.
void MuseumMovieController::OnMuseumMovieButton(const MovieResourceMstModel& movie) {
  // The task of a film or a presentation bars further taps until it ends; a web page starts none,
  // so the list stays open to taps.
  if (playing.IsRunning()) return;
  if (movie.IsAnimation())
    playing = StartTask(PlayPresentation(movie));
  else if (movie.IsHttp())
    OnOpenUrl(movie->resourceName);
  else
    playing = StartTask(MovieResourceManager::PlayMovie(
        movie,
        [left = MuseumMovieInitialData{museumMovieYearListScrollView->Places()}] { TransitionToMuseumMovie(left); },
        false, BackType::Black));
}

// The row is taken by value, since the routine goes on after the tap's reference may have ended.
Routine MuseumMovieController::PlayPresentation(MovieResourceMstModel movie) {
  const auto flags = co_await GetFlagDictionary();
  // At least 1 is passed: a value of 0 becomes 1, while 3 stays 3.
  gvgTournamentViewController = AnimationResourceManager::PlayAnimationByGvgTournament(
      std::max(1, movie->value), movie, *sceneCanvasRoot, [](int) { RestartMusic(); }, flags);
  // Keeps the task, and with it the bar on further taps, until the view's reference is empty. If
  // no view came back, the condition holds from the start.
  co_await Until([this] { return !gvgTournamentViewController; });
}

// Static, because the film's callback holds only the places, copied at the tap, and so doesn't
// depend on a controller that may be gone by then.
void MuseumMovieController::TransitionToMuseumMovie(const MuseumMovieInitialData& left) {
  CurrentScreen::GoTo(std::string(NameOf(SceneType::MuseumMovie)), left);
  RestartMusic();
}

void MuseumMovieController::RestartMusic() {
  BgmManager::StopBgmAll();
  BgmManager::PlayMuseum();
}

}  // namespace Varek::Controller::Museum
