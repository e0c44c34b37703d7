#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The betting shop, with dust in the lamplight.
class BookieBackground : public Component {
  WIRED(SceneObject, shop);
  WIRED(Particles, dust);
};
PREFAB("Prefab/Varek/Bookie/BookieBackGround", BookieBackground);

}  // namespace Varek::View::Background
