#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::Manager::QuestBattle {

enum class FootholdSide { Left, Right };

// A place to stand on the stage: that of this component's object.
class FootholdPair : public Component {
 public:
  AUTHORED(int, number, 0);
  AUTHORED(FootholdSide, side, FootholdSide::Left);
  Vector3 defaultPos;
};

}  // namespace Varek::Manager::QuestBattle
