/*
 * Declares the top screen of the betting event and the buttons that lead from it. Each button is
 * tied to one controller method by its template argument, so it needs no code of its own. The
 * screen takes its model in InitializeSetData and counts down in OnUpdate, while the ticket's
 * picture and count and the choice between result and history are set by separate calls.
 */
#pragma once
#include "game/event_handler/bookie/BookieEvents.h"
#include "game/model/bookie/BookieModel.h"
#include "game/view/bookie/BookieBoard.h"
#include "game/view/bookie/BookieSuitsView.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/CommonButtonView.h"

namespace Varek::View::Bookie {

using namespace EventHandler::Bookie;

class BookieBetTransitionButton : public ClickButton<&IBookieTopEventHandler::OnClickBookieBetTransitionButton> {};
class BookieDetailTransitionButton : public ClickButton<&IBookieTopEventHandler::OnClickBookieDetailTransitionButton> {
};
class BookieHistoryTransitionButton
    : public ClickButton<&IBookieTopEventHandler::OnClickBookieHistoryTransitionButton> {};
class BookieHowToPopupButton : public ClickButton<&IBookieTopEventHandler::OnClickBookieHowToPlayPopupButton> {};
class BookieWinResultButton : public ClickButton<&IBookieTopEventHandler::OnClickBookieWinResultButton> {};

// How the day stands: the suits with their points, the player's own one, and how long bets are taken.
class BookieTopView : public BookieBoard {
 public:
  void InitializeSetData(const Ptr<BookieModel>& model);
  void SetTicketImage(const SpritePtr& sprite);
  void SetTicketCount();
  void SetBookieResultButton(bool isActive);  // in place of the one to the history

 private:
  class SuitPoints : public Component {
   public:
    void Show(int suit, int64_t points);

   private:
    WIRED(BookieSuitsView, suits);
    WIRED(Text, pointText);
  };

  void OnUpdate() override;
  void ShowBeforeEvent();
  void ShowCurrentGroup();
  void ShowTotals();

  WIRED(BookieSuitsView, currentGroup);
  WIRED(Text, noGroupText);
  WIRED(Text, beforeEventText);
  // Slot 0 is for suit 1, slot 3 for suit 4.
  WIRED_LIST(SuitPoints, bookieTotalPtTexts, 4);
  WIRED(Text, remainTimeText);
  WIRED(Text, bookieBonusText);
  struct TicketArea : Component {
    WIRED(Image, ticketIcon);
    WIRED(Text, ticketCountText);
  };
  WIRED(TicketArea, ticketArea);
  WIRED(BookieBetTransitionButton, bookieButton);
  // The same object as bookieButton, through the component on which its state is set.
  WIRED_AS(CommonButtonView, bookieButtonView, "bookieButton");
  WIRED(BookieDetailTransitionButton, detailButton);
  WIRED(BookieHistoryTransitionButton, historyButton);
  WIRED(BookieWinResultButton, resultButton);
  WIRED(BookieHowToPopupButton, howToButton);

  // Null until InitializeSetData is given a model; SetTicketCount needs it set.
  Ptr<BookieModel> bookieModel;
  float remainTime = 0;
  // Both must be true for the countdown to run, so isLoad holds it back until an open event has
  // been loaded.
  bool isCountDown = true, isLoad = false;
};

}  // namespace Varek::View::Bookie
