#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The hall where ballots for the championship are cast, with some of them in the air.
class VozTournamentBookieBackground : public Component {
  WIRED(SceneObject, hall);
  WIRED(Particles, ballots);
};
PREFAB("background_prefab/voz_tournament_bookie_background", VozTournamentBookieBackground);

}  // namespace Varek::View::Background
