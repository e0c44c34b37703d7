#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Routine.h"
#include "game/config/SceneType.h"

namespace Varek::ControllerExtension::Shop {

// The ways from the current screen into the shops that have something to fetch first. Each is a task of that screen:
//
//   StartTask(ShopTransitions::ToItemShop());
//
// When a call fails, the player is told and stays.
struct ShopTransitions {
  static Routine ToItemShop();
  // For who lacks crystals. As long as some wait under Presents, the player is asked whether to go there first. After
  // an error the screen may have something to take up again.
  static Routine ToCrystals(SceneType shop = SceneType::ItemShopCrystal, Callback<> onError = {});
  static Routine ToCardSlots(bool isStorage);  // the warehouse's, or those at hand
};

}  // namespace Varek::ControllerExtension::Shop

namespace Varek {
using ControllerExtension::Shop::ShopTransitions;
}  // namespace Varek
