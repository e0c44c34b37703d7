/*
 * Shows what can be bet on today and places a bet. Fill loads the items and the ticket icon before
 * the board is drawn. A tap on a bet opens the confirm popup with the number of tickets held, and
 * the popup's button goes through two time checks to Bet, which asks the server. The model was
 * fetched by an earlier screen, so a day that has ended since then leads back to the top.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/bookie/BookieConfig.h"
#include "game/controller/bookie/BookieScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/bookie/BookieApi.h"
#include "game/view/bookie/BookieBetConfirmPopupView.h"
#include "game/view/bookie/BookieBetView.h"

namespace Varek::Controller::Bookie {

using View::Bookie::BookieBetConfirmPopupView;

// The board with all that can be bet on today.
class BookieBetController : public BookieScreen, public EventHandler::Bookie::IBookieBetEventHandler {
 public:
  using InitialData = BookieBetInitialData;

  void Initialize(const BaseInitialData& data) override {
    // Without it the model stays null, and the base opens the top instead of calling Fill.
    if (const auto* initial = data.As<InitialData>()) bookieModel = initial->bookieModel;
  }
  void OnClickBookieBetConfirmPopupButton(const Data::Bookie::BookieCalcDataRecord& bet) override;
  void OnClickBookieBetButton(BookieBetConfirmPopupView& popup) override;

 private:
  RoutineOf<bool> Fill() override;
  Routine Bet(Ref<BookieBetConfirmPopupView> popup);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::Bookie::BookieBetView, bookieBetView);

  // Kept from Fill, so the popup gets its icon without loading it again.
  SpritePtr bookieTicketIcon;
};
SCENE("BookieBet", BookieBetController);

RoutineOf<bool> BookieBetController::Fill() {
  // A result that was seen on the first page has made the game forget them.
  if (!co_await ItemDataModelRepository::GetItemModelList(LeaveAfterError())) co_return false;
  bookieTicketIcon = co_await ItemAssetLoader::LoadItemSprite(bookieModel->GetBookieTicketItemMstModel());
  bookieBetView->InitializeSetData(*bookieModel, bookieTicketIcon);
  co_return true;
}

void BookieBetController::OnClickBookieBetConfirmPopupButton(const Data::Bookie::BookieCalcDataRecord& bet) {
  const int held = bookieModel->GetBookieTicketItemDataModel().OrBlank().num;
  if (held < 1) return Tell(BookieConfig::BookieNoTicketText());
  OnShowPopup(
      BookieConfig::BetConfirmPopupName,
      BookieBetConfirmPopupView::InitialData{.bookieCalcDataModel = bet,
                                             .bookieInfoModel = bookieModel->info,
                                             .ticketName = bookieModel->GetBookieTicketItemMstModel().OrBlank().name,
                                             .ticketCurrentNum = held,
                                             .bookieTicketImage = bookieTicketIcon});
}

void BookieBetController::OnClickBookieBetButton(BookieBetConfirmPopupView& popup) {
  // Day 1 ends one day after eventStart, day 3 three days after it; the very moment of the end
  // already counts as over.
  const auto& info = bookieModel->info;
  // The server would take it for the new day, whose odds are others.
  if (info.eventStart.AddDays(info.dayNum) <= ServerTime::JstNow())
    return Tell(BookieConfig::BookieNoExecText(), [this] { GoToTop(); });
  // Asked at the tap, since the popup may have stood open past this time.
  if (popup.IsEarlyBonus() && info.EarlyBookieTimeEnd() <= ServerTime::Now())
    return Tell(BookieConfig::BookieEarlyEndTimeText(), [this] { GoToTop(); });
  StartTask(Bet(Ref(&popup)));
}

// Whether the day is still open is the server's to say.
Routine BookieBetController::Bet(Ref<BookieBetConfirmPopupView> popup) {
  // Covers the wait for the server and lasts until the coroutine ends, whichever return it takes.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await BookieApi::BookieExec({popup->BookieNumber(), popup->BookiePoint()}, {}, ShowErrors());
  // The request failed: the popup isn't hidden here, and no ticket count is redrawn.
  if (!answer) co_return;
  OnHidePopup(popup);
  if (!answer->success) co_return Tell(BookieConfig::BookieNoExecText(), [this] { GoToTop(); });
  bookieBetView->SetTicketCount(bookieModel->GetBookieTicketItemDataModel());
  Tell(BookieConfig::BookieExecText());
}

}  // namespace Varek::Controller::Bookie
