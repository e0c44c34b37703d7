/*
 * One call without arguments, by which a button asks to go to the raids' top.
 */
#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::GveOutBattle {

class IGoToGveTopEventHandler {
 public:
  virtual void OnGoToGveTopButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::GveOutBattle

namespace Varek {
using EventHandler::GveOutBattle::IGoToGveTopEventHandler;
}
