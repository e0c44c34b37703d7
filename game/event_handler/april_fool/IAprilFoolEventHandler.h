/*
 * Hands a mini tutorial type to the implementer through one call that has no default.
 */
#pragma once
#include "game/data/tutorial/MiniTutorialType.h"

namespace Varek::EventHandler::AprilFool {

class IAprilFoolEventHandler {
 public:
  virtual void OnStartAprilFool(MiniTutorialType type) = 0;
};

}  // namespace Varek::EventHandler::AprilFool

namespace Varek {
using EventHandler::AprilFool::IAprilFoolEventHandler;
}
