#pragma once
#include <functional>

#include "engine/core/Callback.h"
#include "framework/fcm/IKorvoFcmConfig.h"

namespace Korvo {

// Messages that the game's server sends to the device: the push service gives the device a token, and the server keeps
// it with what it must know to choose whom to notify. Nothing is tried again by itself. Main thread only.
class KorvoFcm {
 public:
  using OnRegistered = std::function<void(const std::string& deviceToken, bool ok)>;
  using OnFinish = std::function<void(bool ok)>;

  // Listens to the push service; further calls do nothing. While the game is put away the device shows what comes.
  static void Init();
  static Event<const std::string&>& OnMessageReceived();  // with its sender

  // Gives the device's token, and whether the server knows it now. What it knows already isn't sent again.
  static void Register(const OnRegistered& onFinish = {});
  static void RegisterDeviceToken(const OnRegistered& onFinish = {});

  static std::string GetOs();
  static void SetOs(const OnFinish& onFinish = {});
  static void SetCountry(const std::string& country, const OnFinish& onFinish = {});
  static void SetLanguage(const std::string& language, const OnFinish& onFinish = {});
  static void SetTimezone(int timezone, const OnFinish& onFinish = {});
  static void SetTag(const std::string& tag, const OnFinish& onFinish = {});
  static void UnsetOs(const OnFinish& onFinish = {});
  static void UnsetCountry(const OnFinish& onFinish = {});
  static void UnsetLanguage(const OnFinish& onFinish = {});
  static void UnsetTimezone(const OnFinish& onFinish = {});
  static void UnsetTag(const std::string& tag, const OnFinish& onFinish = {});

  // Of this device, which always allows them, and so has no page of settings for them.
  static void GetNotificationStatus(const std::function<void(AppNotificationAuthorizationStatus)>& onStatus) {
    onStatus(notificationStatus);
  }
  static inline auto notificationStatus = AppNotificationAuthorizationStatus::Authorized;  // tests play other devices
  static void OpenAppSettings();

 private:
  [[clang::no_destroy]] static inline std::string _deviceToken;
};

}  // namespace Korvo
