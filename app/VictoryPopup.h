#pragma once
#include "engine/core/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

namespace Sample {

// What a won battle brings. Goes by itself when it is closed.
class VictoryPopup : public Engine::Component {
 public:
  void Show(int gold);

 protected:
  void OnStart() override;

 private:
  Engine::Routine Close();

  WIRED_SELF(Engine::Animator, animator);
  WIRED(Engine::Particles, sparks);
  WIRED(Engine::Text, titleText);
  WIRED(Engine::Text, goldText);
  WIRED(Engine::Button, closeButton);
};

}  // namespace Sample
