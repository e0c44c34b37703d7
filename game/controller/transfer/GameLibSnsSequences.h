#pragma once
#include "framework/game_lib/migration/GameLibMigrationSequence.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/transfer/SnsNetworks.h"

// Both sequences show their popups on the current screen, and block touches while they wait for a server.
namespace Korvo::GameLib::Migration {

using HolvetGameLib::SocialKit::Platform;
using HolvetGameLib::SocialKit::SocialUserAccount;

// Takes over the account that is linked with a social account: Execute signs in, Proceed moves.
class GameLibSnsMigrationSequence : public GameLibMigrationBase {
 public:
  GameLibSnsMigrationSequence(Platform platform, IGameLibMigrationEventHandler& handler,
                              std::function<void(bool)> onLoginFinished)
      : GameLibMigrationBase(handler), platform(platform), onLoginFinished(std::move(onLoginFinished)) {}

  void Execute(int retryLeft) override { SnsLogin(retryLeft, false); }
  void Proceed();
  bool SnsLoginSucceeded() const { return socialUserAccount.has_value(); }

 private:
  void SnsLogin(int retryLeft, bool goToVerify);
  void Verify(int retryLeft);
  void onVerifySucceeded(const MigrationVerifyResult& result) override { migration(result); }
  void retry(int retryLeft) override { SnsLogin(retryLeft, true); }
  void refuse(int code, const std::string& message) override;
  void onEnded() override { mask.reset(); }

  Platform platform;
  std::function<void(bool)> onLoginFinished;
  std::optional<SocialUserAccount> socialUserAccount;
  std::optional<Varek::EventMaskCanvasScope> mask;
};

// Links this account with a social account, or unlinks it. The callback hears of a success, once the player has read
// it, and of a link that turns out to have gone when they give up unlinking it.
class GameLibSnsRegisterSequence : public Object {
 public:
  GameLibSnsRegisterSequence(Platform platform, Callback<Platform, bool> registAndUnregistCallback)
      : platform(platform), registAndUnregistCallback(std::move(registAndUnregistCallback)) {}

  void RegisterExecute() {
    linkCount++;
    retryRegister = true;
    execute(&GameLibSnsRegisterSequence::Register);
  }
  void ReleaseExecute() { execute(&GameLibSnsRegisterSequence::AskToRelease); }
  // A failure is only logged.
  static void CheckRegisterStatus(std::function<void(const Varek::Model::Transfer::SnsStatuses&)> callback);

 private:
  void execute(void (GameLibSnsRegisterSequence::*action)());
  void Register();
  void AskToRelease();
  void Release();
  void GiveUpRelease();
  void Report(bool isLinked);

  Platform platform;
  Callback<Platform, bool> registAndUnregistCallback;
  SocialUserAccount socialUserAccount;
  bool retryRegister{};  // the answer to a first try may have been lost
  int linkCount{};       // how often the player has begun to link it
  std::optional<Varek::EventMaskCanvasScope> mask;
};

}  // namespace Korvo::GameLib::Migration
