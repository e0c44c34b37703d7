/*
 * Moves an account in two steps that are tied together by a migration id. The first call sends an
 * empty request and brings the id; the second sends the id that it reads from the preferences.
 * Neither method writes the preference, so the id has to be there before the second call.
 */
#pragma once
#include "engine/device/Preferences.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::ServerMigration {

using AgreeServerMigrationReq = BriscEmptyReq;
struct AgreeServerMigrationRes {
  bool success{};
  std::string migration_id;
  RECORD(AgreeServerMigrationRes, success, migration_id)
};
struct ExecServerMigrationReq {
  std::string migration_id;
  RECORD(ExecServerMigrationReq, migration_id)
};
struct ExecServerMigrationRes {
  bool success{};
  std::string message;
  RECORD(ExecServerMigrationRes, success, message)
};

// The move of an account to the servers of another region: agreed on the old ones, carried out on the new ones.
struct ServerMigrationApi {
  static constexpr const char* AgreeServerMigrationUrl = "/api/migration/agree_migration";
  static constexpr const char* ExecServerMigrationUrl = "/api/migration/exec_migration";

  static auto AgreeServerMigration(AnswerCallback<AgreeServerMigrationRes> callback = {}, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<AgreeServerMigrationRes>(AgreeServerMigrationUrl, AgreeServerMigrationReq{},
                                                            callback, onError);
  }
  // The id is read at the moment of the call, so a value saved later has no effect on a request
  // already made. The key must match the one it was saved under.
  static auto ExecServerMigration(AnswerCallback<ExecServerMigrationRes> callback = {}, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<ExecServerMigrationRes>(
        ExecServerMigrationUrl, ExecServerMigrationReq{Preferences::GetText("Server#Migration#Id")}, callback, onError);
  }
};

}  // namespace Varek::Net::Http::ServerMigration
