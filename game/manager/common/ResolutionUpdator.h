#pragma once
#include "engine/core/Geometry.h"
#include "framework/common/SceneSingleton.h"
#include "game/Varek.h"

namespace Varek::Manager::Common {

// Tells when the screen has changed its size for another reason than the player's energy mode.
class ResolutionUpdator : public Korvo::SceneSingleton<ResolutionUpdator> {
 public:
  Event<> OnResolutionChanged;

  void SetLastSettingResolution(float width, float height);
  Vector2 LastSettingResolution() const { return lastSettingResolution; }
  Vector2 LastScreenSize() const { return lastScreenSize; }

 protected:
  void OnLateUpdate() override;

 private:
  Vector2 lastSettingResolution, lastScreenSize;
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::ResolutionUpdator;
}
