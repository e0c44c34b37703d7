#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/drell_shooting_gacha/DrellShootingGachaInitialData.h"

namespace Varek::Controller::DrellShootingGacha {

// What the back alley's screens have in common: the page, its rewards and history, and the box with what was won. Each
// moves in by itself, once it is filled.
class DrellShootingGachaBaseController : public BaseController {
 public:
  using InitialData = DrellShootingGachaInitialData;

  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::DrellShootingGacha; }
  void Initialize(const BaseInitialData& data) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;

 protected:
  // Without masters of items the player is led to the login, which fetches them.
  void CheckItemMasters();

  GetDrellShootingGachaTopRes getDrellShootingGachaTopRes;
};

}  // namespace Varek::Controller::DrellShootingGacha
