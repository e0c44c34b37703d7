/*
 * Connects the device to the push service and tells the game's server about its token and the
 * player's settings. Init opens a line that brings new tokens and messages; Register makes sure
 * there is a token and then has the server accept it. The setters and unsetters go through Post,
 * which wraps Ask, the one place that calls the game's server. The token is shared between the
 * line and Register, so news is moved to the main thread before it is handled.
 */
#include "framework/fcm/KorvoFcm.h"

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/DeviceNotifications.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/fcm/FcmRecords.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/services/ServiceLine.h"

namespace Korvo {

using namespace Fcm;

namespace {

using Paths = IKorvoFcmConfig;

// The token that the server has accepted last, and for whom: another account on this device registers it anew.
constexpr const char *acceptedToken = "fcm-device-token", *acceptedFor = "fcm-device-token-owner";

// Identifies this device to the push service, both when listening and when asking for a token.
Json Installation() { return Json::Object({{"device", Device::Identifier()}}); }

// Without an answer the verdict is none.
void Ask(std::string (Paths::*path)() const, RequestPayload request,
         const std::function<void(std::optional<bool>)>& onVerdict) {
  // Takes any arguments, so that one function serves both failure callbacks of PostAny.
  const auto fail = [=](auto&&...) { onVerdict(std::nullopt); };
  const auto succeed = [=](BriscAPI& call) {
    onVerdict(static_cast<const KorvoFcmRes*>(call.ResponsePayload())->result);
  };
  // The path is a pointer to a virtual method, so a bound config that overrides it decides the
  // URL.
  const std::string url = BriscDataAPI::GetURL((*DefaultContainer::Resolve<Paths>().*path)());
  BriscDataAPI::PostAny(url, request, valueType<KorvoFcmRes>, succeed, fail, fail, {});
}

void Post(std::string (Paths::*path)() const, RequestPayload request, const KorvoFcm::OnFinish& onFinish) {
  Ask(path, request, [onFinish](std::optional<bool> verdict) {
    // Here a refusal and a missing answer both become false; RegisterDeviceToken calls Ask
    // directly because it tells them apart.
    if (onFinish) onFinish(verdict.value_or(false));
  });
}

}  // namespace

void KorvoFcm::Init() {
  static bool isListening = false, isAway = false;
  // Later calls stop here, so there is one line and one input listener for the whole process.
  if (std::exchange(isListening, true)) return;
  Input::OnEvent().Add([](const InputEvent& event) {
    if (const auto* pause = std::get_if<PauseEvent>(&event)) isAway = pause->paused;
  });
  const auto hear = [](const Json& news) {
    if (news.Has("token")) {
      // The token is only kept here; it reaches the game's server with the next Register.
      _deviceToken = news["token"].Text();
      return Log::Debug("Received Registration Token: ***");
    }
    Log::Debug("Received a new message from: {}", news["from"].Text());
    // A notification is raised only while the game is paused, but listeners hear of the message
    // either way.
    if (isAway) DeviceNotifications::Raise({.title = news["from"].Text(), .body = news["text"].Text()});
    OnMessageReceived()(news["from"].Text());
  };
  ServiceLine::Open(ServiceUrl("push/listen"),
                    {.request = Installation, .hear = [=](Json news) { MainThread::Post([=] { hear(news); }); }});
}

Event<const std::string&>& KorvoFcm::OnMessageReceived() {
  static auto& event = *new Event<const std::string&>;
  return event;
}

void KorvoFcm::Register(const OnRegistered& onFinish) {
  if (!_deviceToken.empty()) return RegisterDeviceToken(onFinish);
  KorvoCoroutine::Process(CallService(ServiceUrl("push/token"), Installation()),
                          [onFinish](const ServiceAnswer& answer) {
                            if (answer) _deviceToken = answer.Read()["token"].Text();
                            // Tests the token and not the answer, since the line may have brought
                            // one while this call was waiting or failed.
                            if (!_deviceToken.empty()) return RegisterDeviceToken(onFinish);
                            if (onFinish) onFinish("", false);
                          });
}

void KorvoFcm::RegisterDeviceToken(const OnRegistered& onFinish) {
  // Copied before the call, because token and account may change while it runs; what gets stored
  // is the pair that was really sent.
  const std::string token = _deviceToken, owner = BriscUserInfo::uuid;
  const auto finish = [=](std::optional<bool> verdict) {
    if (verdict == true) {
      Preferences::SetText(acceptedToken, token);
      Preferences::SetText(acceptedFor, owner);
    }
    // Accepted gives the token and true, refused the token and false, and no answer an empty text
    // and false.
    if (onFinish) onFinish(verdict ? token : "", verdict.value_or(false));
  };
  // The server has already accepted this pair, so success is reported at once without a call.
  if (Preferences::GetText(acceptedToken) == token && Preferences::GetText(acceptedFor) == owner) return finish(true);
  Ask(&Paths::GetRegisterUrl, RegisterReq{token}, finish);
}

std::string KorvoFcm::GetOs() { return Device::Platform; }

// The methods from here on each pair a path of the config with its record. An empty onFinish is
// allowed, as Post checks it.
void KorvoFcm::SetOs(const OnFinish& onFinish) { Post(&Paths::GetSetOsUrl, SetOsReq{GetOs()}, onFinish); }
void KorvoFcm::SetCountry(const std::string& country, const OnFinish& onFinish) {
  Post(&Paths::GetSetCountryUrl, SetCountryReq{country}, onFinish);
}
void KorvoFcm::SetLanguage(const std::string& language, const OnFinish& onFinish) {
  Post(&Paths::GetSetLanguageUrl, SetLanguageReq{language}, onFinish);
}
void KorvoFcm::SetTimezone(int timezone, const OnFinish& onFinish) {
  Post(&Paths::GetSetTimezoneUrl, SetTimezoneReq{timezone}, onFinish);
}
void KorvoFcm::SetTag(const std::string& tag, const OnFinish& onFinish) {
  Post(&Paths::GetSetTagUrl, SetTagReq{tag}, onFinish);
}

void KorvoFcm::UnsetOs(const OnFinish& onFinish) { Post(&Paths::GetUnsetOsUrl, UnsetReq{}, onFinish); }
void KorvoFcm::UnsetCountry(const OnFinish& onFinish) { Post(&Paths::GetUnsetCountryUrl, UnsetReq{}, onFinish); }
void KorvoFcm::UnsetLanguage(const OnFinish& onFinish) { Post(&Paths::GetUnsetLanguageUrl, UnsetReq{}, onFinish); }
void KorvoFcm::UnsetTimezone(const OnFinish& onFinish) { Post(&Paths::GetUnsetTimezoneUrl, UnsetReq{}, onFinish); }
void KorvoFcm::UnsetTag(const std::string& tag, const OnFinish& onFinish) {
  Post(&Paths::GetUnsetTagUrl, UnsetTagReq{tag}, onFinish);
}

void KorvoFcm::OpenAppSettings() { Log::Debug("This device has no settings for notifications"); }

}  // namespace Korvo
