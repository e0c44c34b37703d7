#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::GuildBoxGacha {

// The vault in which a guild keeps its box.
class GuildBoxGachaBackGround : public Component {
  WIRED(Image, wallImage);
};
PREFAB("Prefab/Varek/GuildBoxGacha/GuildBoxGachaBackGround", GuildBoxGachaBackGround);

}  // namespace Varek::View::GuildBoxGacha
