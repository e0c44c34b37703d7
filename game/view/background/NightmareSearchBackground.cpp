#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The land by night, with eyes in the mist.
class NightmareSearchBackground : public Component {
  WIRED(SceneObject, night);
  WIRED(Particles, mist);
};
PREFAB("Prefab/Varek/NightmareSearch/NightmareSearchBackGround", NightmareSearchBackground);

}  // namespace Varek::View::Background
