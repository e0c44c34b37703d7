#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/drell_shooting_gacha/DrellShootingGachaInitialData.h"
#include "game/view/common/prize/PrizePagesView.h"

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
  // For calls that have failed.
  void TellAndGoHome(const std::vector<BriscResError>& errors);

  GetDrellShootingGachaTopRes getDrellShootingGachaTopRes;
};

// A screen that is opened with all that it shows, and has a list with pages.
class DrellShootingGachaPagedController : public DrellShootingGachaBaseController, public IPagerEventHandler {
 public:
  bool IsAutoTransition() const override { return true; }
  void OnPagerPrevArrowClicked() override { Pages().ShowPreviousPage(); }
  void OnPagerNextArrowClicked() override { Pages().ShowNextPage(); }

 protected:
  virtual PrizePagesView& Pages() = 0;
};

}  // namespace Varek::Controller::DrellShootingGacha
