#pragma once
#include "game/controller/gvg_tournament/GvgTournamentView.h"
#include "game/controller/my_page/HomeStep.h"
#include "game/event_handler/gvg_tournament/IGvgTournamentMovieSkipHandler.h"

namespace Varek::Net::Http::MyPage {
struct MovieResourceMstIdModel;
}
namespace Varek::Model::Mst {
class MovieResourceMstModel;
}

namespace Varek::Controller::MyPage {

// The two batches of movies and presentations that the server wants played on arrival. A batch stays on the device
// until its end, so that one which was cut short plays again. A movie whose file didn't come waits for the next start.
class LoginMovies : public HomeStep, public EventHandler::GvgTournament::IGvgTournamentMovieSkipHandler {
 public:
  enum class loginMovieType { OrderA, OrderB };

  static void SetLoginMovie(const Net::Http::MyPage::MovieResourceMstIdModel& announced);
  // For a task that doesn't belong to the screen, whose own end with each movie.
  Routine Play(loginMovieType order);

  void OnPushByGvgTournamentMovieSkipButton() override;

 private:
  template <class Batch>
  Routine PlayBatch();
  // False when its file didn't come.
  RoutineOf<bool> PlayMovie(int movieResourceMstId);
  Routine PlayPresentation(Model::Mst::MovieResourceMstModel movie);

  Ref<GvgTournament::GvgTournamentView> gvgTournamentViewController;
};

}  // namespace Varek::Controller::MyPage
