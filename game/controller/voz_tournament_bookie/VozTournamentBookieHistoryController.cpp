/*
 * Loads a player's votes and the winning rates for one event, fills the history view, and then
 * either moves the screen in or plays a film first. The base class sets the order: Appear is
 * called after Fill has returned true, so it can rely on the stored history answer.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "game/controller/voz_tournament_bookie/VozTournamentBookieScreen.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieHistoryView.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::Controller::VozTournamentBookie {

using namespace View::VozTournamentBookie;

// The player's votes, and what has come of them. New winnings are announced by a film.
class VozTournamentBookieHistoryController : public VozTournamentBookieScreen,
                                             public IVozTournamentBetTargetTabButtonEventHandler,
                                             public IVozTournamentBookieWinningRateButtonEventHandler {
 public:
  using InitialData = VozTournament::VozTournamentBookieHistoryInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) initialData = *initial;
  }
  void OnClickBetTargetTabButton(int index) override { SetBetTargetIndex(index); }
  void OnClickWinningRateButton() override { ShowWinningRates(bookieHistoryRes.bookieData, bookieRateRes); }

 private:
  RoutineOf<bool> Fill() override;
  void Appear() override;
  // Takes the tab now shown, not the one the screen was opened with, so a player who switched to
  // tab 1 and then opened a guild comes back with index 1.
  BaseInitialData PlaceOfReader() const override { return InitialData{initialData.eventId, betTargetIndex}; }
  // The index is kept in the field as well as shown, because PlaceOfReader reads the field and not
  // the view.
  void SetBetTargetIndex(int index) {
    betTargetIndex = index;
    bookieHistoryView->SetBetTargetIndex(index);
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BookieHistoryView, bookieHistoryView);
  WIRED(WinningRateButton, winningRateButton);
  WIRED(VozTournamentButton, vozTournamentButton);

  InitialData initialData;
  BookieHistoryRes bookieHistoryRes;
  BookieRateRes bookieRateRes;
  int betTargetIndex = 0;
};
SCENE("VozTournamentBookieHistory", VozTournamentBookieHistoryController);

RoutineOf<bool> VozTournamentBookieHistoryController::Fill() {
  // Each call gets a handler of its own, but both handlers share the base's isLeaving flag, so two
  // failures still lead to one popup.
  auto historyCall = VozTournamentBookieApi::GetBookieHistory({initialData.eventId}, {}, LeaveAfterError());
  auto rateCall = VozTournamentBookieApi::GetBookieRate({initialData.eventId}, {}, LeaveAfterError());
  const auto history = co_await historyCall;
  const auto rates = co_await rateCall;
  if (!history || !rates) co_return false;
  // Kept as members because the rate button and Appear read them after this coroutine and its
  // locals are gone.
  bookieHistoryRes = *history;
  bookieRateRes = *rates;
  titleText->SetText(VozTournamentBookieConfig::BookieHistoryButtonText() + " / " +
                     VozTournamentBookieConfig::HistoryResultTitleFinalText());
  co_await bookieHistoryView->Initialize(bookieHistoryRes, co_await GetFlagDictionary());
  // Anything other than 0 becomes 1, so an initial index of 3 opens tab 1. The view is filled
  // before the tab is set.
  SetBetTargetIndex(initialData.betTargetIndex == 0 ? 0 : 1);
  co_return true;
}

// After a film the screen comes back, and moves in, by itself.
void VozTournamentBookieHistoryController::Appear() {
  const int film = bookieHistoryRes.movieResourceMstId;
  // A film id of 0 stands for no film and skips the lookup; the empty movie then takes the plain
  // transition below.
  const auto movie =
      film == 0 ? MovieResourceManager::Movie() : Model::Mst::MovieResourceMstModelRepository::GetByMstId(film);
  if (!movie) return StartTransitionInAnimation();
  SoundManager::Instance()->StopAll();
  // The callback captures no controller: PlayMusic is static, so the music that StopAll ended can
  // start again even if this object is gone.
  MovieResourceManager::OnAliveTransitionPlayMovie(
      movie, [] { VozTournamentBookieUtil::LoadBackgroundIfNeed([] { PlayMusic(); }); }, true);
}

}  // namespace Varek::Controller::VozTournamentBookie
