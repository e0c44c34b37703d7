#pragma once
#include "engine/core/scene/Component.h"
#include "game/Varek.h"

namespace Varek::Manager::Common {

// Base of those who lead the play area of a battle or mini-game; the current screen gets to know it.
class BasePlayManager : public Component {
 protected:
  void OnCreate() override;
};

}  // namespace Varek::Manager::Common
