#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The hall with the cup, for the tournaments of guilds and of the championship.
class VozTournamentBackground : public Component {
  WIRED(SceneObject, hall);
  WIRED(Particles, dust);
};
PREFAB("Prefab/Varek/VozTournament/VozTournamentBackground", VozTournamentBackground);

}  // namespace Varek::View::Background
