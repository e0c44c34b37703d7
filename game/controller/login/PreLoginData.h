#pragma once
#include <functional>
#include <optional>

#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Controller::Login {

struct PreLoginDataValue {
  std::string reduceLanguages;  // a number: which languages are no longer offered

  RECORD(PreLoginDataValue, reduceLanguages)
};

struct ServerMigrationValue {
  std::string serverMigrationStatus;  // "0": the regions stay as they are
  std::string serverMigrationValidDateFrom, serverMigrationValidDateTo;

  RECORD(ServerMigrationValue, serverMigrationStatus, serverMigrationValidDateFrom, serverMigrationValidDateTo)
};

// What the operators publish as files for clients that are not logged in. A file that can't be had stops nobody: the
// caller always gets an answer. Main thread only.
struct PreLoginData {
  static std::string GetPreLoginDataURL();
  static std::string GetServerMigrationURL();

  static void GetPreLoginData(std::function<void(const std::optional<PreLoginDataValue>&)> onFinish);

  // Whether the regions are being merged, stored under "Server#Migration#Status" before onFinish hears whether the file
  // could be read.
  static void CheckServerMigration(std::function<void(bool isRead)> onFinish);
  static bool IsServerMigration(const std::string& json);
};

}  // namespace Varek::Controller::Login
