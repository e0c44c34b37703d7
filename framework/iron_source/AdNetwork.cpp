#include "framework/iron_source/AdNetwork.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/services/ServiceCall.h"

namespace Korvo {

void AdNetwork::Init(const std::string& appKey) {
  viewer.Set("appKey", appKey);
  offer = {};
  SetReady(false);
  Refresh();
}

void AdNetwork::OnApplicationPause(bool isPaused) {
  if (!isPaused && !showing.IsRunning()) Refresh();
}

bool AdNetwork::IsCapped(const std::string& placementName) const {
  return std::ranges::count(offer["cappedPlacements"].Items(), Json(placementName)) > 0;
}

void AdNetwork::Refresh() {
  asking.Stop();
  asking = KorvoCoroutine::Process(KeepAsking());
}

// Until it has a video again.
Routine AdNetwork::KeepAsking() {
  constexpr double longestPause = 300;
  for (Backoff backoff(longestPause);; co_await backoff.Wait()) {
    offer = (co_await CallService(ServiceUrl("ads/offer"), viewer)).Read();
    SetReady(offer.Has("video"));
    if (isReady) co_return;
  }
}

void AdNetwork::SetReady(bool value) {
  if (std::exchange(isReady, value) != value) listener->OnRewardedVideoAvailabilityChangedEvent(value);
}

void AdNetwork::ShowVideo() {
  if (!isReady) return;
  asking.Stop();
  SetReady(false);
  showing = KorvoCoroutine::Process(Show(), [this] { Refresh(); });
}

Routine AdNetwork::Show() {
  PENDING("plays the video (MoviePlayer)");
  listener->OnRewardedVideoAdShowFailedEvent({1, "The video can't be played"});
  co_return;
}

}  // namespace Korvo
