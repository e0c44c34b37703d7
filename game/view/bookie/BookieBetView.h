#pragma once
#include "game/event_handler/bookie/BookieEvents.h"
#include "game/model/bookie/BookieModel.h"
#include "game/view/bookie/BookieSuitsView.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Bookie {

using Config::Bookie::BookieBetType;
using EventHandler::Bookie::IBookieBetEventHandler;

// One of the bets, with what it brings today.
class BookieBetConfirmPopupButton : public BaseButton<IBookieBetEventHandler> {
 public:
  void SetBookieBetType(BookieBetType value) { bookieBetType = value; }
  void SetView(const BookieModel& model);

 private:
  void Execute(IBookieBetEventHandler& controller) override;

  WIRED(BookieSuitsView, suits);
  WIRED(Text, bookieGetMedalText);
  BookieBetType bookieBetType{};
  std::optional<Data::Bookie::BookieCalcDataRecord> bookieCalcDataModel;
};

// The board of all bets: the suits alone, and the triples in a column for each suit that comes first.
class BookieBetView : public Component {
 public:
  void InitializeSetData(const BookieModel& model, const SpritePtr& ticketIcon);
  void SetTicketCount(const ItemDataModel& tickets);
  void SetTicketImage(const SpritePtr& sprite);
  void SetBookieBonus(const BookieModel& model);

 private:
  void OnCreate() override;

  struct BetTable : Component {
    WIRED_LIST(BookieBetConfirmPopupButton, bookieBetConfirmPopupButton, 24);
  };
  WIRED(Text, ticketCountText);
  WIRED(Image, bookieTicketIcon);
  WIRED(Text, bookieBonusText);
  WIRED(BetTable, singles);
  WIRED(BetTable, triples);
};

}  // namespace Varek::View::Bookie
