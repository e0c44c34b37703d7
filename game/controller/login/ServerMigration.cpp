/*
 * Moves an account between server regions in two phases, with a fresh title and a new login in
 * between. In the first, the player's agreement brings an id, which is saved before the local
 * account is deleted. In the second, ServerMigrationExec finds that id during the next login and
 * has the server carry out the move. What links the phases is kept in Preferences: the id, the
 * region and the migration status.
 */
#include "game/controller/login/ServerMigration.h"

#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "framework/game_lib/GameLibLoginSequence.h"
#include "game/config/AppConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginProgress.h"
#include "game/global/CommonUITools.h"
#include "game/net/server_migration/ServerMigrationApi.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::Login {

using Config::ServerType;
using Net::Http::ServerMigration::ServerMigrationApi;

namespace {

constexpr const char *idKey = "Server#Migration#Id", *statusKey = "Server#Migration#Status",
                     *regionKey = "AccessServerType";
constexpr int errorText = 20785, agreeText = 51643, decideText = 51644, finishText = 51646, regionIsClosedText = 90629;

// Without its id on the disk, an account that the device forgets is lost.
bool KeepId(const std::string& id) {
  if (id.empty()) return false;
  Preferences::SetText(idKey, id);
  // An id counts as kept only once it is on disk. If saving fails, the entry is taken back, so
  // that no later step finds an id that a restart would lose.
  if (Preferences::Save()) return true;
  Preferences::Delete(idKey);
  return false;
}

}  // namespace

void ServerMigration::ShowServerMigrationAgree() {
  LoginProgress::ShowPopup("ServerMigrationAgreePopup", agreeText, {});
}

Routine ServerMigration::Agree() {
  const auto answer = co_await ServerMigrationApi::AgreeServerMigration({}, CommonUITools::ShowErrorPopup);
  // Without an answer there is nothing to do here, as errors go to the handler passed above. The
  // account stays untouched.
  if (!answer) co_return;
  // KeepId has to succeed before ShowServerMigrationDecide runs, because that deletes the local
  // account.
  if (answer->success && KeepId(answer->migration_id)) co_return ShowServerMigrationDecide();
  Log::Warning("Failed Agree Server Migration");
  LoginProgress::ShowFailure(errorText);
}

void ServerMigration::ShowServerMigrationDecide() {
  DeleteUserForServerMigration();
  const auto title = BaseController::Instance();
  title->OnHidePopupImmediate(title->GetCurrentPopupView());
  LoginProgress::ShowPopup("ServerMigrationDecidePopup", decideText, CommonUITools::GoToTitle);
}

void ServerMigration::DeleteUserForServerMigration() {
  BaseController::Instance()->OnClearCache();
  // With the entry gone, ServerMigrationExec falls back to US as the region and so gets past its
  // check for ASIA at the next login.
  Preferences::Delete(regionKey);
  Preferences::Save();
  Korvo::GameLib::GameLibLoginSequence::ResetAuthorization();
}

RoutineOf<bool> ServerMigration::ServerMigrationExec() {
  // A missing status counts as 1, so only a stored value other than 1 skips the migration.
  if (Preferences::GetInt(statusKey, 1) != 1) {
    Log::Debug("サーバー移行状態では無いので、緊急回避想定の流れになります");
    co_return true;
  }
  if (Preferences::GetInt(regionKey, static_cast<int>(ServerType::US)) == static_cast<int>(ServerType::ASIA)) {
    LoginProgress::ShowFailure(regionIsClosedText);
    co_return false;
  }
  // No id means that this device has no move to complete, so the login goes on as usual.
  if (Preferences::GetText(idKey).empty()) {
    Log::Debug("サーバータイプがUS && MigrationIdが存在しないので、通常の遷移になります");
    co_return true;
  }
  const auto answer = co_await ServerMigrationApi::ExecServerMigration({}, LoginProgress::ShowErrors);
  if (answer && answer->success) {
    ShowServerMigrationFinish();
  } else if (answer) {
    Log::Warning("Failed Exec Server Migration");
    LoginProgress::ShowFailure(errorText);
  }
  // Ends the login after success too: the player first has to confirm the finish popup, and
  // OnServerMigrationFinish then opens a new title.
  co_return false;
}

void ServerMigration::ShowServerMigrationFinish() {
  LoginProgress::ShowPopup("ServerMigrationFinishPopup", finishText, {});
}

void ServerMigration::OnServerMigrationFinish() {
  // The id goes only here. If the game is closed before, the next login finds it and asks the
  // server for the move again.
  Preferences::Delete(idKey);
  Preferences::Save();
  CommonUITools::GoToTitle();
}

}  // namespace Varek::Controller::Login
