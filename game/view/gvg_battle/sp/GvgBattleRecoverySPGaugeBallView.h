#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// One ball of the gauge that the mini-games fill.
class GvgBattleRecoverySPGaugeBallView : public Component {
 public:
  Ref<SceneObject> GaugeFill() const { return gaugeFill; }

 private:
  WIRED(SceneObject, gaugeFill);
};

}  // namespace Varek::View::GvgBattle
