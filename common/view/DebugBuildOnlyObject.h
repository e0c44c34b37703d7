#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/scene/Component.h"

namespace LuskoCommon {

// What a scene shows to its makers only: the object is gone before anyone sees it.
class DebugBuildOnlyObject : public Component {
 protected:
  void OnCreate() override { GetObject().Destroy(); }
};

}  // namespace LuskoCommon
