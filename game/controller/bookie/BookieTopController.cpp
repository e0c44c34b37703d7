/*
 * Fetches the model that the other bet screens are handed, and leads to them. The base's Start
 * runs Fill, which loads the model and then lowers the view; a return from the background loads it
 * again under a mask. Leaving raises the view, and a refused move lowers it again. The result
 * button first asks the server, and only after its success plays the movie of a win or shows the
 * text of a loss.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Input.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/bookie/BookieConfig.h"
#include "game/controller/bookie/BookieScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/bookie/BookieApi.h"
#include "game/view/bookie/BookieTopView.h"
#include "game/view/common/MovieView.h"
#include "game/view/common_canvas/TransitionCanvas.h"

namespace Varek::Controller::Bookie {

using Config::Bookie::BookieResultStatus;
using View::CommonCanvas::ConstancyCanvas;

// Where the bets on a guild event begin. The result of a day waits here until the player has seen it.
class BookieTopController : public BookieScreen, public View::Bookie::IBookieTopEventHandler {
 public:
  void OnTransitionSceneBackStart() override {
    bookieTopView->Raise();
    BookieScreen::OnTransitionSceneBackStart();
  }

  void OnClickBookieBetTransitionButton() override { Leave(SceneType::BookieBet, BookieBetInitialData{bookieModel}); }
  void OnClickBookieDetailTransitionButton() override {
    Leave(SceneType::BookieDetail, BookieDetailInitialData{bookieModel});
  }
  void OnClickBookieHistoryTransitionButton() override {
    Leave(SceneType::BookieHistory, BookieHistoryInitialData{bookieModel});
  }
  void OnClickBookieHowToPlayPopupButton() override { OnShowPopup(BookieConfig::HowtoPlayPopupName); }
  void OnClickBookieWinResultButton() override { StartTask(ShowResult()); }

 private:
  void OnStart() override;
  void OnDestroy() override;
  void OnInput(const InputEvent& event);
  RoutineOf<bool> Fill() override;
  RoutineOf<bool> Load();
  Routine Refresh();
  void Leave(SceneType scene, const BaseInitialData& data);
  void ComeBack();
  void Reload() { DoNotAddQueueDataTransitionSceneStart(SceneType::BookieTop, {}); }
  Routine ShowResult();
  RoutineOf<bool> TakeResult();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::Bookie::BookieTopView, bookieTopView);
  WIRED(MovieView, movieView);
};
SCENE("BookieTop", BookieTopController);

// --- Loading

void BookieTopController::OnStart() {
  // Taken off again in OnDestroy, so that no input reaches a controller that is gone.
  Input::OnEvent().Add({this, &BookieTopController::OnInput});
  BookieScreen::OnStart();
}

void BookieTopController::OnDestroy() {
  Input::OnEvent().Remove({this, &BookieTopController::OnInput});
  // The player may leave in the middle of the movie.
  if (const auto canvas = ConstancyCanvas::Instance()) canvas->HideMaskImage();
}

void BookieTopController::OnInput(const InputEvent& event) {
  const auto* pause = std::get_if<PauseEvent>(&event);
  // Until the first load has ended there is no model, and a return from the background then starts
  // no second load beside it.
  if (pause && !pause->paused && bookieModel) StartTask(Refresh());
}

RoutineOf<bool> BookieTopController::Fill() {
  if (!co_await Load()) co_return false;
  bookieTopView->SetTicketImage(co_await ItemAssetLoader::LoadItemSprite(bookieModel->GetBookieTicketItemMstModel()));
  bookieTopView->Lower();
  co_return true;
}

// bookieModel changes only when both fetches have succeeded. If one fails, LeaveAfterError leads
// the player back, which is why Refresh can ignore the answer.
RoutineOf<bool> BookieTopController::Load() {
  const auto model = co_await BookieModelRepository::GetBookieModelList(LeaveAfterError());
  if (!model || !co_await ItemDataModelRepository::GetItemModelList(LeaveAfterError())) co_return false;
  bookieModel = model;
  bookieTopView->InitializeSetData(model);
  bookieTopView->SetTicketCount();
  bookieTopView->SetBookieResultButton(!model->info.IsBookieNoResult());
  co_return true;
}

// After the game was in the background, maybe for days.
Routine BookieTopController::Refresh() {
  const EventMaskCanvasScope mask(MaskType::Transition);
  co_await Load();
}

// --- Ways on

void BookieTopController::Leave(SceneType scene, const BaseInitialData& data) {
  GoTo(scene, data, {this, &BookieTopController::ComeBack});
  bookieTopView->Raise();
}

// When the move has been refused.
void BookieTopController::ComeBack() {
  // The refusal may arrive when this is no longer the current instance; the view is then left
  // alone.
  if (Instance().Get() == this) bookieTopView->Lower();
}

// --- The result of a day

Routine BookieTopController::ShowResult() {
  const auto info = bookieModel->info;  // a return from the background brings what comes after it
  if (!co_await TakeResult()) co_return;
  if (info.IsBookieWinResult()) {
    const bool isSpecial = info.bookieRewardStatus == static_cast<int>(BookieResultStatus::SpecialWin);
    SoundManager::Instance()->StopAll();
    ConstancyCanvas::Instance()->ShowMaskImage();
    movieView->PlayMovie(isSpecial ? BookieConfig::movie2FilePath : BookieConfig::movie1FilePath);
    co_await Until([this] { return movieView->HasMovieEnded(); });
    movieView->StopMovie();
    ConstancyCanvas::Instance()->HideMaskImage();
    // The day of the result, not today's: a reward for day 2 opens the history at day 2, though it
    // may be day 3 by now.
    GoTo(SceneType::BookieHistoryDetail, BookieHistoryDetailInitialData{bookieModel, info.bookieRewardDayNum});
  } else {
    // The button goes once the text is confirmed; a win needs no such step because it moves on to
    // another screen.
    Tell(BookieConfig::BookieLoseResultText(), [this] { bookieTopView->SetBookieResultButton(false); });
  }
}

// The mask lasts only as long as this coroutine, so it is gone before the movie or the text of a
// loss begins. A failed request and an answer without success each show their own popup, which
// then reloads the scene, and the caller stops at false.
RoutineOf<bool> BookieTopController::TakeResult() {
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto answer = co_await BookieApi::GetBookieResult({}, ShowErrors({this, &BookieTopController::Reload}));
  if (answer && !answer->success) Tell(BookieConfig::BookieResultFailureText(), {this, &BookieTopController::Reload});
  co_return answer && answer->success;
}

}  // namespace Varek::Controller::Bookie
