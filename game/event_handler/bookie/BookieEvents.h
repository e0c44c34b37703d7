/*
 * Pure interfaces through which the betting views pass button presses to whichever screen
 * implements them. The calls return nothing, so a view learns no outcome from them.
 */
#pragma once
#include "game/data/bookie/BookieRecords.h"

namespace Varek::View::Bookie {
class BookieBetConfirmPopupView;
}

// What the views of the bets on a guild event tell their screens.
namespace Varek::EventHandler::Bookie {

class IBookieTopEventHandler {
 public:
  virtual void OnClickBookieBetTransitionButton() = 0;
  virtual void OnClickBookieDetailTransitionButton() = 0;
  virtual void OnClickBookieHistoryTransitionButton() = 0;
  virtual void OnClickBookieHowToPlayPopupButton() = 0;
  virtual void OnClickBookieWinResultButton() = 0;
};

class IBookieBetEventHandler {
 public:
  virtual void OnClickBookieBetConfirmPopupButton(const Data::Bookie::BookieCalcDataRecord& bet) = 0;
  // The popup's class is only declared in this header, so an implementer that uses the popup must
  // include its definition.
  virtual void OnClickBookieBetButton(View::Bookie::BookieBetConfirmPopupView& popup) = 0;
};

class IBookieHistoryEventHandler {
 public:
  virtual void OnClickBookieHistoryDetailTransitionButton(int dayNum) = 0;
};

}  // namespace Varek::EventHandler::Bookie
