/*
 * Moves an account to this device in two steps: the partner verifies it, then, once the handler's
 * confirmation is called, migrates it. The steps are chained by guarded callbacks, and each ending
 * calls onEnded before the handler hears of it.
 */
#include "framework/game_lib/migration/GameLibMigrationSequence.h"

#include "engine/core/Log.h"
#include "framework/game_lib/GameLibLoginSequence.h"
#include "framework/game_lib/Initializer.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "partner/Payment.h"

namespace Korvo::GameLib::Migration {

using HolvetGameLib::Payment;
using HolvetGameLib::PaymentError;

void GameLibMigrationBase::onVerifySucceeded(const MigrationVerifyResult& result) {
  // Nothing moves until the handler calls this function. It holds its own copy of the result,
  // since the confirmation may come much later.
  handler.OnConfirmRequired(result, Guarded(this, [this, result] { migration(result); }));
}

void GameLibMigrationBase::onVerifyFailed(int code, const std::string& message, int retryLeft) {
  Log::Warning("Verify failed. {} {}", code, message);
  if (code == PaymentError::COMMON_MIGRATED_DEVICE) {
    GameLibLoginSequence::ResetAuthorization();
    // Returns before onEnded, because the sequence isn't over. Started with 1, it tries once more
    // with 0; a second failure of this kind is then reported.
    if (retryLeft > 0) return retry(retryLeft - 1);
  }
  onEnded();
  if (code == PaymentError::COMMON_PAYMENT_UNDER_MAINTENANCE) return handler.OnGameLibServerMaintenance();
  refuse(code, message);
}

void GameLibMigrationBase::migration(const MigrationVerifyResult& result) {
  Payment::requestMigration(
      result, Guarded(this, [this] { onMigrationSucceeded(); }),
      Guarded(this, [this](int code, const std::string& message) { onMigrationFailed(code, message); }));
}

void GameLibMigrationBase::onMigrationSucceeded() {
  BriscUserInfo::Reset();  // the session was the former account's
  // Written after the reset, so that the reset can't touch the new account's uuid.
  BriscUserInfo::uuid = Payment::getUUID();
  onEnded();
  handler.OnMigrationSuccess();
}

void GameLibMigrationBase::onMigrationFailed(int code, const std::string& message) {
  Log::Warning("Migration failed. {} {}", code, message);
  onEnded();
  if (code == PaymentError::COMMON_PAYMENT_UNDER_MAINTENANCE) return handler.OnGameLibServerMaintenance();
  handler.OnMigrationFailure(code, message);
}

void GameLibMigrationSequence::Execute(int retryLeft) {
  // Runs on each attempt, so also after the authorization has been reset for a retry.
  Initializer::Initialize();
  Payment::verifyMigrationCode(
      migrationCode, password,
      Guarded(this, [this](const MigrationVerifyResult& result) { onVerifySucceeded(result); }),
      Guarded(this, [this, retryLeft](int code, const std::string& error) { onVerifyFailed(code, error, retryLeft); }));
}

}  // namespace Korvo::GameLib::Migration
