#pragma once
#include "framework/common/SceneSingleton.h"

namespace Korvo {

// Handlers that run on the main thread, every frame or in the next one only. They come and go on any thread, which
// counts from the next frame on.
class FrameUpdateEvent : public SceneSingleton<FrameUpdateEvent> {
 public:
  // The start-up does this.
  static void Initialize() { Instance(); }

  static void RegisterAsync(Callback<> handler);
  static void UnregisterAsync(Callback<> handler);
  static void RegisterOnceAsync(Callback<> handler);

 protected:
  void OnUpdate() override;
};

}  // namespace Korvo
