#pragma once
#include "engine/core/Ref.h"
#include "framework/Korvo.h"
#include "framework/game_lib/migration/IGameLibMigrationEventHandler.h"

namespace Korvo::GameLib::Migration {

// Has the partner verify an account and move it to this device, whose own account it then replaces. A sequence that is
// destroyed falls silent.
class GameLibMigrationBase : public Object {
 public:
  using MigrationVerifyResult = HolvetGameLib::MigrationVerifyResult;
  enum class eMigrationStatus { RELEASE, REGIST, FORCE_RELEASE };
  static constexpr int RETRY_COUNT = 1;

  explicit GameLibMigrationBase(IGameLibMigrationEventHandler& handler) : handler(handler) {}
  virtual void Execute(int retryLeft) = 0;

 protected:
  virtual void onVerifySucceeded(const MigrationVerifyResult& result);
  virtual void onVerifyFailed(int code, const std::string& message, int retryLeft);
  // A device whose own account has left forgets that one, and tries again.
  virtual void retry(int retryLeft) { Execute(retryLeft); }
  virtual void refuse(int code, const std::string& message) { handler.OnVerifyFailure(code, message); }
  // However it went; before anybody is told.
  virtual void onEnded() {}
  void migration(const MigrationVerifyResult& result);

 private:
  void onMigrationSucceeded();
  void onMigrationFailed(int code, const std::string& message);

  IGameLibMigrationEventHandler& handler;
};

// By the id and the password of the old device.
class GameLibMigrationSequence : public GameLibMigrationBase {
 public:
  GameLibMigrationSequence(std::string migrationCode, std::string password, IGameLibMigrationEventHandler& handler)
      : GameLibMigrationBase(handler), migrationCode(std::move(migrationCode)), password(std::move(password)) {}
  void Execute(int retryLeft) override;

 private:
  std::string migrationCode, password;
};

}  // namespace Korvo::GameLib::Migration
