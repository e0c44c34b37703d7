#include "partner/social_kit/SocialKit.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneObject.h"
#include "engine/ui/Input.h"
#include "partner/social_kit/SocialKitEmulator.h"

namespace HolvetGameLib::SocialKit {

constexpr const char* dismissal = "RaiseLoginDismissedError";
constexpr double beforeDismissal = 1;  // seconds

const char* NameOf(Platform platform) {
  constexpr const char* names[] = {"Facebook", "Twitter", "Google", "Line", "Apple", "DMM"};
  const size_t index = static_cast<size_t>(platform) - 1;
  return index < std::size(names) ? names[index] : "";
}

SocialUserAccount SocialUserAccount::FromJson(const std::string& json) {
  const Json account = Json::Parse(json).value_or(Json());
  return {account[KEY_PLATFORM].Int(), account[KEY_USER_ID].Text(), account[KEY_ACCESS_TOKEN].Text()};
}

SocialKitReceiver& SocialKitReceiver::Instance() {
  static Ref<SocialKitReceiver> instance;
  if (!instance) {
    const auto object = SceneObject::Create("GameLibSocialKitReceiver");
    object->KeepAcrossScenes();
    instance = object->AddComponent<SocialKitReceiver>();
  }
  return *instance;
}

void SocialKitReceiver::OnCreate() {
  Input::OnEvent().Add(Guarded(this, [this](const InputEvent& event) {
    if (const auto* focus = std::get_if<FocusEvent>(&event); focus && focus->focused) OnApplicationFocus();
  }));
}

void SocialKitReceiver::OnApplicationFocus() {
  if (isLoginDoing) Invoke(dismissal, beforeDismissal, [this] { RaiseLoginDismissedError(); });
}

void SocialKitReceiver::LoginProcessStart(OnLogin success, OnFailure failure) {
  LoginProcessFinished();
  loginSuccessAction = std::move(success);
  loginFailureAction = std::move(failure);
  isLoginDoing = true;
}

void SocialKitReceiver::LoginProcessFinished() {
  CancelInvoke(dismissal);
  loginSuccessAction = {};
  loginFailureAction = {};
  isLoginDoing = false;
}

// The login is over before its callback runs, which may begin the next one.
void SocialKitReceiver::LoginSuccess(const std::string& userAccountJson) {
  const auto action = loginSuccessAction;
  if (!action) return Log::Warning("loginSuccessAction is not set!");
  LoginProcessFinished();
  const auto account = SocialUserAccount::FromJson(userAccountJson);
  Log::Debug("Login success: platform {}", account.platform);
  action(account);
}

void SocialKitReceiver::LoginFailed(const std::string& errorJson) {
  Log::Debug("Login failed: {}", errorJson);
  const Json error = Json::Parse(errorJson).value_or(Json());
  Fail(error["code"].Int(), error["message"].Text());
}

void SocialKitReceiver::RaiseLoginDismissedError() { Fail(loginDismissed, "Login Dismissed"); }

void SocialKitReceiver::Fail(int code, const std::string& message) {
  const auto action = loginFailureAction;
  if (!action) return Log::Warning("loginFailureAction is not set!");
  LoginProcessFinished();
  action(code, message);
}

void SocialKit::Login(Platform platform, OnLogin successCallback, OnFailure failureCallback) {
  SocialKitReceiver::Instance().LoginProcessStart(std::move(successCallback), std::move(failureCallback));
  socialKitImpl()->Login(platform);
}

std::unique_ptr<ISocialKit>& SocialKit::socialKitImpl() {
  static auto& kit = *new std::unique_ptr<ISocialKit>(std::make_unique<SocialKitEmulator>());
  return kit;
}

}  // namespace HolvetGameLib::SocialKit
