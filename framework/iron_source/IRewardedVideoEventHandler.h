#pragma once
#include <string>

#include "engine/data/Json.h"
#include "framework/Korvo.h"

namespace Korvo {

// Where in the game a video is offered, and what the network says that it is worth.
struct IronSourcePlacement {
  std::string placementName, rewardName;
  int rewardAmount{};
  Json serverParameters;  // those of the screen that has shown the video
};

struct IronSourceError {
  int code{};
  std::string description;
};

// A video is opened, started, ended, rewarded and closed, in this order. One that the player closes early is neither
// ended nor rewarded. The reward waits for the server, so it may come after the close, or in the next run. All on the
// main thread.
class IRewardedVideoEventHandler {
 public:
  virtual void OnRewardedVideoAdOpenedEvent() {}
  virtual void OnRewardedVideoAdClickedEvent(const IronSourcePlacement& placement) {}
  virtual void OnRewardedVideoAdClosedEvent() {}
  virtual void OnRewardedVideoAvailabilityChangedEvent(bool availability) {}
  virtual void OnRewardedVideoAdStartedEvent() {}
  virtual void OnRewardedVideoAdEndedEvent() {}
  virtual void OnRewardedVideoAdRewardedEvent(const IronSourcePlacement& placement) {}
  virtual void OnRewardedVideoAdShowFailedEvent(const IronSourceError& error) {}

 protected:
  ~IRewardedVideoEventHandler() = default;
};

}  // namespace Korvo
