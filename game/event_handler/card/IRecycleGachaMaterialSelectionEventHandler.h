#pragma once
#include "game/Varek.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::Card {

// The two answers to the question whether a gacha is to have the chosen card.
class IRecycleGachaMaterialSelectionEventHandler {
 public:
  virtual void OnReturnToRecycleGacha(Ref<View::Common::PopupView> popupView) = 0;
  virtual void OnClickCardClear() = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::IRecycleGachaMaterialSelectionEventHandler;
}
