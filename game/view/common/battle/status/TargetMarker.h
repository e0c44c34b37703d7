#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::Common::Battle {

// The sight on a character of the stage. It shows while its animator's flag "Marked" or "Guide" is set.
class TargetMarker : public Component {
 public:
  WIRED(SpriteRenderer, TargetAround);
  WIRED(SpriteRenderer, TargetCenter);
  WIRED_SELF(Animator, animator);
};

}  // namespace Varek::View::Common::Battle
