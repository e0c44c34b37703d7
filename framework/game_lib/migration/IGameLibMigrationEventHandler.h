#pragma once
#include <functional>

#include "partner/AccountObjects.h"

namespace Korvo::GameLib::Migration {

// Hears how the move of an account to this device goes.
class IGameLibMigrationEventHandler {
 public:
  virtual void OnConfirmRequired(const HolvetGameLib::MigrationVerifyResult& result,
                                 const std::function<void()>& confirmed) = 0;
  virtual void OnVerifyFailure(int errorCode, const std::string& errorDescription) = 0;
  virtual void OnGameLibServerMaintenance() = 0;
  virtual void OnMigrationFailure(int errorCode, const std::string& errorDescription) = 0;
  virtual void OnMigrationSuccess() = 0;
};

}  // namespace Korvo::GameLib::Migration
