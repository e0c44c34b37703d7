#pragma once
#include <functional>

#include "engine/core/Log.h"
#include "framework/fcm/IKorvoFcmConfig.h"

namespace Korvo {

// Messages that the game's server sends to the device.
class KorvoFcm {
 public:
  // Gives the device's token, and whether the server knows it now.
  static void Register(const std::function<void(const std::string& deviceToken, bool ok)>& onFinish) {
    PENDING("registers the device for messages");
    onFinish("", false);
  }
  static void SetTag(const std::string& tag, const std::function<void(bool)>& onFinish) {
    PENDING("asks the server for a kind of messages");
    onFinish(false);
  }
  static void UnsetTag(const std::string& tag, const std::function<void(bool)>& onFinish) {
    PENDING("declines a kind of messages");
    onFinish(false);
  }

  // Of this device, which always allows them.
  static void GetNotificationStatus(const std::function<void(AppNotificationAuthorizationStatus)>& onStatus) {
    onStatus(AppNotificationAuthorizationStatus::Authorized);
  }
};

}  // namespace Korvo
