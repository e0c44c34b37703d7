#pragma once
#include "game/controller/shop/ShopScreen.h"
#include "game/view/medal_trade/MedalExpirationDateView.h"

namespace Varek::Controller::MedalTrade {

// The screen "MedalExpirationDate": which of the player's medals are good until when.
class MedalExpirationDateController : public Shop::ShopScreen {
 public:
  struct InitialData {
    int itemMstId{};
  };
  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) itemMstId = initial->itemMstId;
  }

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();

  WIRED(Text, titleText);
  WIRED(View::MedalTrade::MedalExpirationDateView, medalExpirationDateView);
  int itemMstId = 0;
};

}  // namespace Varek::Controller::MedalTrade
