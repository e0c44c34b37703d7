#pragma once
#include "common/core/SceneSingleton.h"
#include "game/Varek.h"

namespace Varek::Config {

// Sets the frame rate that the player's energy mode asks for: as soon as a scene brings it, and whenever that changes.
// It stays when the scene goes.
class FPSConfig : public LuskoCommon::SceneSingleton<FPSConfig> {
 public:
  static void SetFPS();

 protected:
  void OnCreate() override;
};

}  // namespace Varek::Config
