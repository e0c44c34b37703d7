#pragma once
#include "engine/core/scene/Wired.h"
#include "game/model/medal_trade/MedalTradeModels.h"

namespace Varek::View::Deck {

// A switch of the medal exchange's filter by kind. It begins as the player has last stored it.
class SortingButtonView : public Component {
 public:
  MedalExchangeCardSortingType SortingType() const { return type; }
  bool CurrentEnable() const { return currentEnable; }
  void InitState();
  void SwitchState() { SetState(!currentEnable); }
  void SetState(bool isOn);
  void UpdateState();

 private:
  WIRED(SceneObject, enableButtonState);
  WIRED(SceneObject, disableButtonState);
  AUTHORED(MedalExchangeCardSortingType, type, MedalExchangeCardSortingType::Weapon);
  bool currentEnable{};
};

}  // namespace Varek::View::Deck
