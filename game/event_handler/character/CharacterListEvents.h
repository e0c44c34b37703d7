#pragma once
#include "game/Varek.h"

// What the two popups of a list of jobs tell the screen, once they have stored the settings.
namespace Varek::EventHandler::Character {

class ICharacterRefineEventHandler {
 public:
  virtual void OnCharacterRefineOkButtonClicked() = 0;
};
class ICharacterSortEventHandler {
 public:
  virtual void OnCharacterSortOkButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Character

namespace Varek {
using EventHandler::Character::ICharacterRefineEventHandler;
using EventHandler::Character::ICharacterSortEventHandler;
}  // namespace Varek
