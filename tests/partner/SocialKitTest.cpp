/*
 * Plays the platform's part in a social login and checks which callbacks are heard, then checks
 * when a network's settings are complete. Login registers the callbacks, and the receiver is told
 * of the returning focus or of an answer, while frames move the timer between them.
 */
#include <gmock/gmock.h>

#include "engine/core/Frame.h"
#include "partner/social_kit/SocialKitSettings.h"

namespace HolvetGameLib::SocialKit {
namespace {

using testing::ElementsAre;

struct SocialKitTest : testing::Test {
  // A new implementation for each test keeps a login of the former one from being still open.
  SocialKitTest() { SocialKit::socialKitImpl() = std::make_unique<SocialKitDefaultImpl>(); }

  void Login(const std::function<void()>& onSuccess = [] {}) {
    // The callback outlives this method, so it holds a copy of onSuccess and not a reference.
    const auto succeed = [=, this](const SocialUserAccount& account) {
      heard.push_back(account.userID);
      onSuccess();
    };
    SocialKit::Login(Platform::Google, succeed, [this](int, const std::string& message) { heard.push_back(message); });
  }
  static void PassTwoSeconds() {
    for (int i = 0; i < 20; i++) Frame::Step(0.1);
  }

  SocialKitReceiver& receiver = SocialKitReceiver::Instance();
  std::vector<std::string> heard;
};

TEST_F(SocialKitTest, WhoComesBackWithoutAnAnswerHasDismissedTheLogin) {
  Login();
  // The returning focus starts a wait for the answer, and when that runs out the login counts as
  // dismissed.
  receiver.OnApplicationFocus();
  PassTwoSeconds();
  receiver.LoginSuccess(R"({"user_id": "too late"})");
  EXPECT_THAT(heard, ElementsAre("Login Dismissed"));
}

TEST_F(SocialKitTest, ALoginBegunInACallbackOutlivesTheFormerOneAndItsTimer) {
  Login([this] { Login(); });
  receiver.OnApplicationFocus();
  // A token of the wrong type doesn't spoil the login. The second one begins inside this call,
  // while the timer of the first is still running.
  receiver.LoginSuccess(R"({"user_id": "first", "access_token": 5})");
  PassTwoSeconds();
  receiver.LoginSuccess(R"({"user_id": "second"})");
  EXPECT_THAT(heard, ElementsAre("first", "second"));
}

TEST(SocialKitSettings, ANetworkNeedsItsSwitchAndItsKeys) {
  using enum SocialKitSettings::System;
  SocialKitSettings settings{.twitterLoginAndroid = true, .googleLoginIOS = true, .twitterAPIKey = "key"};
  EXPECT_FALSE(settings.IsValid(Platform::Twitter, Android));
  settings.twitterAPISecret = settings.googleIOSClientID = settings.googleIOSURLScheme = "set";
  EXPECT_TRUE(settings.IsValid(Platform::Twitter, Android));
  // The switch for Android says nothing about Windows.
  EXPECT_FALSE(settings.IsValid(Platform::Twitter, Windows));
  EXPECT_TRUE(settings.IsValid(Platform::Google, IOS));
  // Use for purchases asks for more than the two values that were enough before.
  settings.googleUseForIAP = true;
  EXPECT_FALSE(settings.IsValid(Platform::Google, IOS));
}

}  // namespace
}  // namespace HolvetGameLib::SocialKit
