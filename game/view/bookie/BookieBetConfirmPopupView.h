/*
 * Declares a popup that works on a copy of what it was opened with, and the button that confirms
 * it. A press reaches the button's Execute, which finds the popup among its parents and passes it
 * on, so that the controller can read the bet from it. BookieNumber comes from the copied data,
 * BookiePoint live from the counter.
 */
#pragma once
#include "game/event_handler/bookie/BookieEvents.h"
#include "game/view/bookie/BookieSuitsView.h"
#include "game/view/card/ItemCounter.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Bookie {

class BookieBetConfirmPopupView;

class BookieBetButton : public BaseButton<EventHandler::Bookie::IBookieBetEventHandler> {
  void Execute(EventHandler::Bookie::IBookieBetEventHandler& controller) override;
};

// How many tickets go on a bet. It stays open until the server has taken them.
class BookieBetConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    Data::Bookie::BookieCalcDataRecord bookieCalcDataModel;
    Data::Bookie::BookieInfoRecord bookieInfoModel;
    std::string ticketName;
    // Both the number shown as owned and the upper limit of the counter.
    int ticketCurrentNum{};
    SpritePtr bookieTicketImage;
  };

  bool SetData(const BaseInitialData& data) override;
  int BookieNumber() const { return initData.bookieCalcDataModel.bookieNumber; }
  int BookiePoint() const { return counter->Count(); }
  bool IsEarlyBonus() const { return initData.bookieInfoModel.IsEarlyBonus(); }

 private:
  void OnCreate() override;

  WIRED(Text, titleText);
  WIRED(BookieSuitsView, suits);
  WIRED(Text, bookieGetMedalValueText);
  WIRED(Text, bookieBonusText);
  WIRED(ItemCounter, counter);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(BookieBetButton, okButton);

  InitialData initData;
};

}  // namespace Varek::View::Bookie
