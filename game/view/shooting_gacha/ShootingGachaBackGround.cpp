#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::ShootingGacha {

// The back wall of the shooting gallery.
class ShootingGachaBackGround : public Component {
  WIRED(Image, wallImage);
};
PREFAB("Prefab/Varek/ShootingGacha/ShootingGachaBackGround", ShootingGachaBackGround);

}  // namespace Varek::View::ShootingGacha
