#pragma once
#include "common/core/AnimationRelays.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Scenario {

// Stands above a page's background, and hears the event at the end of its fade-out from an AnimationEventRelay.
class ScenarioBackgroundImageView : public Component, public IAnimationEventReceiver {
 public:
  bool isBgImageFadeOutAnimationFinish{};  // the page player clears it, and waits for it

  void BgImageFadeOutAnimationFinished() { isBgImageFadeOutAnimationFinish = true; }
  void OnAnimationEvent(const std::string& eventName) override {
    if (eventName == "BgImageFadeOutAnimationFinished") BgImageFadeOutAnimationFinished();
  }
};

class ScenarioWordTextView : public Component {
 public:
  Transform& Light() const { return light->GetObject().GetTransform(); }  // the glow behind the word

 private:
  WIRED(Image, light);
};

}  // namespace Varek::View::Scenario
