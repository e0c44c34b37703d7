#pragma once
#include "engine/core/scene/Component.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Marks what is there for developers only; players never see it.
class DevelopmentObject : public Component {
 protected:
  void OnCreate() override { GetObject().SetActive(false); }
};

}  // namespace Varek::View::Common
