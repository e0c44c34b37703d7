#pragma once
#include <functional>

#include "engine/data/Json.h"
#include "framework/adjust/IKorvoAdjustConfig.h"

namespace Korvo {

// Whether the player lets the game follow him across apps.
enum class ATTrackingManagerAuthorizationStatus { NotDetermined, Restricted, Denied, Authorized, Unknown };

// Hears what the attribution service says; bound in the container. This one ignores it all.
class IKorvoAdjustCallback {
 public:
  virtual ~IKorvoAdjustCallback() = default;
  virtual void AttributionChangedCallback(const Json& attribution) {}
  virtual void EventSuccessCallback(const std::string& eventToken) {}
  virtual void EventFailureCallback(const std::string& eventToken) {}
  virtual void SessionSuccessCallback() {}
  virtual void SessionFailureCallback() {}
  virtual void DeferredDeeplinkCallback(const std::string& deeplinkURL) {}
};

// The service that counts installs, sessions and milestones. Main thread only.
class KorvoAdjust {
 public:
  struct Revenue {
    double amount{};
    std::string currencyCode;
  };

  // Starts the service with a session; further calls do nothing.
  static void Create();
  // Counts only once the service has started.
  static void TrackEvent(const std::string& eventToken, const std::optional<Revenue>& revenue = {});

  // This platform has no such permission, and never asks for it.
  using TrackingStatus = ATTrackingManagerAuthorizationStatus;
  static TrackingStatus GetAppTrackingAuthorizationStatus() { return TrackingStatus::Unknown; }
  static void RequestTrackingAuthorization(const std::function<void(TrackingStatus)>& OnTrackingAuthorizationAction) {
    if (OnTrackingAuthorizationAction) OnTrackingAuthorizationAction(GetAppTrackingAuthorizationStatus());
  }
  static void ShowRequestTrackinngPermissionPopupWithParams(const std::string& strTitle, const std::string& strMessage,
                                                            const std::string& strOK, const std::string& strSettings) {}
  static void OpenAppSettings() {}

 private:
  static inline bool isStarted = false;
};

}  // namespace Korvo
