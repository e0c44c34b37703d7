#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::Collection {

// The tabs of a list of cards and jobs.
class ICollectionEventHandler {
 public:
  virtual void OnWeaponButtonClicked() = 0;
  virtual void OnProtectorButtonClicked() = 0;
  virtual void OnNightMareButtonClicked() = 0;
  virtual void OnCharacterButtonClicked() = 0;
  virtual void OnBattleCharacterMultipleButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Collection

namespace Varek {
using EventHandler::Collection::ICollectionEventHandler;
}
