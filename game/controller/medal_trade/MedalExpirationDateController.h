#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/medal_trade/MedalExpirationDateView.h"

namespace Varek::Controller::MedalTrade {

// The screen "MedalExpirationDate": which of the player's medals are good until when. It shows at once; the medals come
// with the server's answer.
class MedalExpirationDateController : public BaseController {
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

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(View::MedalTrade::MedalExpirationDateView, medalExpirationDateView);
  int itemMstId = 0;
};

}  // namespace Varek::Controller::MedalTrade
