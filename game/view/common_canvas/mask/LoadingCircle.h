#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// Turns as long as it is to be seen, also while the game's time stands still.
class LoadingCircle : public Component {
 protected:
  void OnCreate() override { animator->SetUnscaled(true); }

 private:
  WIRED(Image, ember);
  WIRED(Image, ring);
  WIRED_SELF(Animator, animator);
};

}  // namespace Varek::View::CommonCanvas
