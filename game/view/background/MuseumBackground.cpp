#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The gallery by night, with dust in the light of its one lamp.
class MuseumBackground : public Component {
  WIRED(SceneObject, gallery);
  WIRED(Particles, dust);
};
PREFAB("background_prefab/museum_background", MuseumBackground);

}  // namespace Varek::View::Background
