/*
 * Registers a scene whose title is set once at the start and then pulses without end.
 */
#include "engine/core/SceneManager.h"
#include "engine/core/Wired.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Text.h"

namespace Engine {
namespace {

class Sample : public Component {
  WIRED(Text, title);

  void OnStart() override {
    title->SetText("Ready");
    // Yoyo plays every second loop backwards, so the scale doesn't jump at 1.2.
    Tween::Scale(title, 1.2f, 0.6f).SetEase(Ease::InOutSine).SetLoops(Tween::Endless, LoopType::Yoyo);
  }
};
SCENE("Sample", Sample);

}  // namespace
}  // namespace Engine
