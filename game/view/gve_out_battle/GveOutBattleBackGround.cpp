#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/motion/Particles.h"
#include "game/Varek.h"

namespace Varek::View::GveOutBattle {

// The hall in which the bosses are received.
class GveOutBattleBackGround : public Component {
  WIRED(SceneObject, hall);
  WIRED(Particles, embers);
};
PREFAB("Prefab/Varek/GveOutBattle/GveOutBattleBackGround", GveOutBattleBackGround);

}  // namespace Varek::View::GveOutBattle
