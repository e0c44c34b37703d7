#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::ControllerExtension::Shop {

// The ways from the current screen into the shops that have something to fetch first. Each is a task of that screen:
//
//   StartTask(ShopTransitions::ToItemShop());
//
// When a call fails, the player is told and stays.
struct ShopTransitions {
  static Routine ToItemShop();
  static Routine ToCardSlots(bool isStorage);  // the warehouse's, or those at hand
};

}  // namespace Varek::ControllerExtension::Shop

namespace Varek {
using ControllerExtension::Shop::ShopTransitions;
}  // namespace Varek
