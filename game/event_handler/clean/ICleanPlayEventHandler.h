#pragma once
#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Varek::EventHandler::Clean {

// What the stage of the cleaning game tells its screen.
class ICleanPlayEventHandler {
 public:
  virtual void OnEnemyAppearEffect(Vector3 createPos) = 0;

 protected:
  ~ICleanPlayEventHandler() = default;
};

}  // namespace Varek::EventHandler::Clean
