#pragma once
#include <stdexcept>

#include "partner/PaymentObjects.h"

namespace HolvetGameLib {

// By what number the game knows the player; empty as long as the player has none.
struct Xuid : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  const std::string& getXuid() const { return readAsString("x_uid"); }
  const std::string& getXAppId() const { return readAsString("x_app_id"); }
};

// An account that may be moved to this device. It is sent back whole to have it moved.
struct MigrationVerifyResult : PluginObjectBase {
  explicit MigrationVerifyResult(Json data) : PluginObjectBase(std::move(data)) {
    if (getSrcUuid().empty()) throw std::invalid_argument("The account to be moved has no name");
  }
  const std::string& getMigrationToken() const { return readAsString("migration_token"); }
  const std::string& getSrcUuid() const { return readAsString("src_uuid"); }
  const std::string& getSrcXuid() const { return readAsString("src_x_uid"); }
  Balance getBalance() const { return Balance(mJsonData); }
};

// The same, found by its transfer id and password.
struct MigrationCodeVerifyResult : MigrationVerifyResult {
  using MigrationVerifyResult::MigrationVerifyResult;
};

// The same, as LoginHelper hands it out.
struct LoginVerifyResult : MigrationVerifyResult {
  using MigrationVerifyResult::MigrationVerifyResult;
};

// An account of a social network that this player is linked with, or was.
struct Migration3rdPartyUserAccount : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  int getPlatform() const { return readAsInt("platform"); }
  const std::string& getHashedAccountId() const { return readAsString("hashed_account_id"); }
  bool isLinked() const { return readAsInt("status") == 1; }
};

// The device on which the account is played.
struct LinkedDeviceInfo : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  const std::string& getIdentifier() const { return readAsString("identifier"); }
  const std::string& getModel() const { return readAsString("model"); }
  const std::string& getActiveTime() const { return readAsString("activeTime"); }
  bool isActive() const { return readAsBool("active"); }
};

}  // namespace HolvetGameLib
