/*
 * Announces a coming migration to the game's server by posting the uuid of the source account. The
 * server's answer is empty, so the wrappers drop it and callers get plain callbacks.
 */
#pragma once
#include "framework/http/brisc/BriscDataAPI.h"

namespace Korvo::GameLib::Migration {

struct MigrationReserveReq {
  std::string sourceUuid;
  RECORD(MigrationReserveReq, sourceUuid)
};

struct MigrationAPI {
  // Tells the game's server which account is about to come to this device.
  static Ptr<IBriscAPI> ReserveMigration(const std::string& sourceUUID, std::function<void()> onSucceeded,
                                         std::function<void(const BriscResError&)> onLogicalError = {},
                                         std::function<void()> onCancel = {}) {
    // Called without a check, so onSucceeded must not be empty; an empty std::function throws when
    // called.
    const auto succeed = [onSucceeded](const BriscEmptyRes&) { onSucceeded(); };
    // Without onLogicalError this wrapper takes the refusal and does nothing.
    const auto refuse = [onLogicalError](const BriscResError& error, const BriscEmptyRes&) {
      if (onLogicalError) onLogicalError(error);
    };
    return BriscDataAPI::Post<BriscEmptyRes>(BriscDataAPI::GetURL("/api/login/reserve_migration"),
                                             MigrationReserveReq{sourceUUID}, succeed, refuse, std::move(onCancel))
        ->Shared();
  }
};

}  // namespace Korvo::GameLib::Migration
