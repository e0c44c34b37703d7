#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The arena that the league's screens stand in front of: by night while guilds qualify, lit for the finals.
class GvgEventPreBackground : public Component {
  WIRED(SceneObject, arena);
};
PREFAB("background_prefab/gvg_event_pre_background", GvgEventPreBackground);

class GvgEventBackground : public Component {
  WIRED(SceneObject, arena);
  WIRED(Particles, confetti);
};
PREFAB("background_prefab/gvg_event_background", GvgEventBackground);

class GvgColosseumSpecialEventBackground : public Component {
  WIRED(SceneObject, arena);
  WIRED(Particles, sparks);
};
PREFAB("Prefab/Varek/GvgColosseumSpecialEvent/GvgColosseumSpecialEventBackground", GvgColosseumSpecialEventBackground);

}  // namespace Varek::View::Background
