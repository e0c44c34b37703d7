/*
 * Shows the player's bets in two scenes, one for the running tournament and one for the finished
 * one. Both fill their view from a single server answer, using the guild flags that the base loads
 * before Fill. The result scene also keeps its answer, because AfterStart reads it once the screen
 * has begun to move in: a win plays a movie, a loss opens a popup, and otherwise nothing follows.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieConfig.h"
#include "game/controller/gvg_tournament_bookie/GvgTournamentBookieScreen.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"
#include "game/view/gvg_tournament_bookie/GvgTournamentBookieHistoryViews.h"

namespace Varek::Controller::GvgTournamentBookie {

using Config::GvgTournamentBookie::BookieResultStatus;

// The player's bets while the tournament is played.
class GvgTournamentBookieHistoryController : public GvgTournamentBookieScreen {
  RoutineOf<bool> Fill() override {
    const auto answer = co_await GvgTournamentApi::GetBookieHistory({}, LeaveAfterError());
    if (answer) tournamentBookieHistoryView->Initialize(*answer, guildFlagDict);
    // The answer is not stored, as nothing after Fill needs it; only its presence is passed on to
    // Start.
    co_return static_cast<bool>(answer);
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::GvgTournamentBookie::TournamentBookieHistoryView, tournamentBookieHistoryView);
  WIRED(GvgTournamentButton, tournamentButton);
};
SCENE("GvgTournamentBookieHistory", GvgTournamentBookieHistoryController);

// The same when it is over. What they have brought is announced once.
class GvgTournamentBookieResultController : public GvgTournamentBookieScreen {
  RoutineOf<bool> Fill() override {
    const auto answer = co_await GvgTournamentApi::GetBookieResult({}, LeaveAfterError());
    if (!answer) co_return false;
    // Kept for AfterStart and MovieMstId, which run when the local answer is gone.
    bookieResultRes = *answer;
    resultView->Initialize(bookieResultRes, guildFlagDict);
    co_return true;
  }
  void AfterStart() override;
  int MovieMstId() const;
  void PlayMovie();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::GvgTournamentBookie::BookieResultView, resultView);
  WIRED(GvgTournamentButton, tournamentButton);

  BookieResultRes bookieResultRes;
};
SCENE("GvgTournamentBookieResult", GvgTournamentBookieResultController);

void GvgTournamentBookieResultController::AfterStart() {
  const auto status = static_cast<BookieResultStatus>(bookieResultRes.bookieRewardStatus);
  // Both conditions are needed for an announcement: a win with payReward false stays silent, and
  // so does payReward true with the status None.
  if (!bookieResultRes.payReward || status == BookieResultStatus::None) return;
  // Whatever is neither None nor Lose goes to the movie, so a status added to the enum needs a
  // case in MovieMstId too.
  if (status != BookieResultStatus::Lose) return PlayMovie();
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = GvgTournamentBookieConfig::BookieLoseResultText()});
}

int GvgTournamentBookieResultController::MovieMstId() const {
  switch (static_cast<BookieResultStatus>(bookieResultRes.bookieRewardStatus)) {
    case BookieResultStatus::DefaultWin: return GvgTournamentBookieConfig::Movie1MstId;
    case BookieResultStatus::SpecialWin: return GvgTournamentBookieConfig::Movie2MstId;
    case BookieResultStatus::None:
    case BookieResultStatus::Lose: break;
  }
  // Reached by None, Lose and values without a case. PlayMovie then looks up the id 0 like any
  // other.
  return 0;
}

void GvgTournamentBookieResultController::PlayMovie() {
  const auto movie = Model::Mst::MovieResourceMstModelRepository::GetByMstId(MovieMstId());
  // Leaves before the sound is stopped, so a missing record costs only the movie and the screen's
  // music plays on.
  if (!movie) return Log::Error("No Movie : movieResourceMstId = {}", MovieMstId());
  SoundManager::Instance()->StopAll();
  MovieResourceManager::OnAliveTransitionPlayMovie(movie,
                                                   Guarded(this,
                                                           [] {
                                                             // StopAll has silenced the music and the movie has
                                                             // taken the screen, so the background and the common
                                                             // music are set up again here.
                                                             BackCanvas::Instance()->Init(BackType::Bookie);
                                                             BgmManager::PlayCommon();
                                                           }),
                                                   true);
}

}  // namespace Varek::Controller::GvgTournamentBookie
