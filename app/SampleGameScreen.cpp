/*
 * Registers a controller for the scene GuildHall that declares its wired widgets and adds no
 * behaviour of its own.
 */
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/controller/common/BaseController.h"

namespace Sample {
using namespace Engine;

class GuildHallController : public Varek::BaseController {
  WIRED(Text, titleText);
  WIRED_LIST(Button, memberButtons, 5);
  WIRED(Button, leaveButton);
};
SCENE("GuildHall", GuildHallController);

}  // namespace Sample
