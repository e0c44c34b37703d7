#pragma once
#include "game/view/background/BackgroundBase.h"

namespace Varek::View::Background {

// The ordinary scenery of guild battles.
class BackgroundNormal : public BackgroundBase {
 public:
  class Wall : public Component {
   public:
    WIRED_LIST(SpriteRenderer, parts, 3);  // before the front rows, and before each back row
  };

  WIRED(Wall, BackgroundBattleWall);
};

}  // namespace Varek::View::Background
