/*
 * Declares the way from the list of days to the page of one day. BookieHistoryView makes its day
 * buttons from a template, each button keeps its day, and a press hands that day to the
 * controller. BookieHistoryDeatilView shows the page for the day number given to its
 * InitializeSetData.
 */
#pragma once
#include "game/event_handler/bookie/BookieEvents.h"
#include "game/model/bookie/BookieModel.h"
#include "game/view/bookie/BookieBetListView.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/CommonButtonView.h"

namespace Varek::View::Bookie {

// Leads to what a day has brought.
class BookieHistoryDetailTransitionButton : public BaseButton<EventHandler::Bookie::IBookieHistoryEventHandler> {
 public:
  void SetView(int dayNum);
  void SetState(bool enable) { view->SetState(enable, false); }
  void SetEnable() { SetState(true); }
  void SetDisable() { SetState(false); }

 private:
  void Execute(EventHandler::Bookie::IBookieHistoryEventHandler& controller) override {
    controller.OnClickBookieHistoryDetailTransitionButton(dayNum);
  }

  WIRED_SELF(CommonButtonView, view);
  // 0 until SetView; the days of the list start at 1.
  int dayNum = 0;
};

// One button per day of the event, also for the days that can't be opened yet.
class BookieHistoryView : public Component {
 public:
  void InitializeSetData(const BookieModel& model);

 private:
  WIRED(ScrollView, bookieHistoryList);
  WIRED_TEMPLATE(BookieHistoryDetailTransitionButton, bookieHistoryButton);
};

// A day that is over: how the suits have ended, and what the player's bets have brought.
class BookieHistoryDeatilView : public Component {
 public:
  void InitializeSetData(const BookieModel& model, int dayNum);
  void SetTicketImage(const SpritePtr& sprite);
  void SetMedalImage(const SpritePtr& sprite);

 private:
  struct FinalRank : Component {
    WIRED(BookieSuitsView, suits);
    WIRED(Text, totalText);
  };
  WIRED(Text, bookieTitleText);
  // In the order of the standing; places that it doesn't fill are hidden.
  WIRED_LIST(FinalRank, finalClanPts, 4);
  WIRED(Image, bookieTicketIcon);
  WIRED(Text, ticketValueText);
  WIRED(Image, bookieMedalIcon);
  WIRED(Text, medalValueText);
  WIRED(BookieBetListView, betList);
};

}  // namespace Varek::View::Bookie
