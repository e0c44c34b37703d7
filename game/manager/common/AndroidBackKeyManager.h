#pragma once
#include "engine/core/scene/Component.h"
#include "game/Varek.h"

namespace Varek::Manager::Common {

// Brings the back key to the current screen. Stands once in the scene that all screens share.
class AndroidBackKeyManager : public Component {
 protected:
  void OnUpdate() override;
};

}  // namespace Varek::Manager::Common
