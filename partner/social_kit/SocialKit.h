#pragma once
#include <memory>

#include "partner/JeskReceiver.h"

namespace HolvetGameLib::SocialKit {

// By these numbers the partner's services know the networks.
enum class Platform { Facebook = 1, Twitter, Google, Line, Apple, DMM };
const char* NameOf(Platform platform);

struct SocialUserAccount {
  static constexpr const char *KEY_PLATFORM = "platform", *KEY_USER_ID = "user_id", *KEY_ACCESS_TOKEN = "access_token";
  static SocialUserAccount FromJson(const std::string& json);

  int platform{};
  std::string userID, accessToken;
};
using OnLogin = std::function<void(const SocialUserAccount&)>;

// What signs in to the networks. It answers through the receiver, never before the next frame.
class ISocialKit {
 public:
  virtual ~ISocialKit() = default;
  virtual void Init() = 0;
  virtual void Login(Platform platform) = 0;
  virtual void Logout(Platform platform) = 0;
};

class SocialKitDefaultImpl : public ISocialKit {
 public:
  void Init() override {}
  void Login(Platform) override {}
  void Logout(Platform) override {}
};

// Ends each login once: in its success, its failure, or a second after the player has come back without either.
class SocialKitReceiver : public Component {
 public:
  static constexpr int loginDismissed = 1100;
  static SocialKitReceiver& Instance();

  void LoginProcessStart(OnLogin success, OnFailure failure);
  void LoginSuccess(const std::string& userAccountJson);
  void LoginFailed(const std::string& errorJson);
  void LoginProcessFinished();
  void OnApplicationFocus();

 private:
  void OnCreate() override;
  void RaiseLoginDismissedError();
  void Fail(int code, const std::string& message);

  OnLogin loginSuccessAction;
  OnFailure loginFailureAction;
  bool isLoginDoing = false;
};

// Signs the player in to a social network. A new login takes the place of an unfinished one. Main thread only.
struct SocialKit {
  static void Init() { socialKitImpl()->Init(); }
  static void Login(Platform platform, OnLogin successCallback, OnFailure failureCallback);
  static void Logout(Platform platform) { socialKitImpl()->Logout(platform); }

  static std::unique_ptr<ISocialKit>& socialKitImpl();
};

}  // namespace HolvetGameLib::SocialKit
