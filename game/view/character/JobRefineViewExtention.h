#pragma once
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "game/model/character/CharacterListExtensionModel.h"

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

namespace Varek::View::Character {

// The buttons over a list of jobs that open its filter and its order.
class JobRefineViewExtention : public Component {
 public:
  void SetCharacterListExtensionMstId(CharacterListExtensionMstId) { UpdateCharacterListExtensionModel(); }
  void UpdateCharacterListExtensionModel() { PENDING("reads and shows the settings of a list of jobs"); }
  const Varek::CharacterListExtensionModel& CharacterListExtensionModel() const { return settings; }

 private:
  Varek::CharacterListExtensionModel settings;
};

}  // namespace Varek::View::Character

namespace Varek {
using EventHandler::Character::ICharacterRefineEventHandler;
using EventHandler::Character::ICharacterSortEventHandler;
using View::Character::JobRefineViewExtention;
}  // namespace Varek
