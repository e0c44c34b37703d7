/*
 * Declares the popup for staking tickets and its OK button. The caller passes everything to be
 * shown in InitialData, and after OK the handler reads the choice back through Data and
 * BookiePoint.
 */
#pragma once
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieConfig.h"
#include "game/event_handler/gvg_tournament_bookie/GvgTournamentBookieEvents.h"
#include "game/net/gvg_tournament/GvgTournamentBookieRecords.h"
#include "game/view/card/ItemCounter.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GvgTournamentBookie {

using namespace Net::Http::GvgTournament;

class BetPopupView;

class BookieBetButton : public BaseButton<EventHandler::GvgTournamentBookie::IGvgTournamentBookieBetEventHandler> {
  void Execute(EventHandler::GvgTournamentBookie::IGvgTournamentBookieBetEventHandler& controller) override;
};

// How many tickets go on a guild or group.
class BetPopupView : public PopupView {
 public:
  struct InitialData {
    BookieCalcDataRes::BookieCalcData target;
    BookieStatusInfo bookieStatusInfo;
    std::string ticketName;
    // Serves both as the number owned and as the upper limit of the counter.
    int ticketNum{};
    SpritePtr bookieTicketImage;
  };

  bool SetData(const BaseInitialData& data) override;
  // Refers to the popup's own copy, so it is valid only as long as the popup exists.
  const BookieCalcDataRes::BookieCalcData& Data() const { return target; }
  // Read from the counter at the moment of the call, not stored when OK is tapped.
  int BookiePoint() const { return counter->Count(); }

 private:
  void OnCreate() override;

  WIRED(Text, titleText);
  WIRED(Text, targetNameText);
  WIRED(Text, bookieGetMedalValueText);
  WIRED(Text, bookieBonusText);
  WIRED(ItemCounter, counter);
  WIRED(Text, infoText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(BookieBetButton, okButton);

  BookieCalcDataRes::BookieCalcData target;
};

}  // namespace Varek::View::GvgTournamentBookie
