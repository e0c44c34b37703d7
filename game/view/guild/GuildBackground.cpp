#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Guild {

// The sky that a guild's screens stand in front of. Its own ship shows only where guilds can't build theirs.
class GuildBackground : public Component {
  WIRED(SceneObject, sky);
  WIRED_AS(Image, ship, "GuildBackgroundShip");
};
PREFAB("Prefab/Varek/Guild/GuildBackground", GuildBackground);

}  // namespace Varek::View::Guild
