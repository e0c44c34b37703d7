/*
 * Shows the current uuid and domain, asks the server for the hosts to choose from and writes the
 * choice back. Saving, resetting the selection and clearing the cache end with a quit, so the next
 * start begins with the new state; cancelling goes back to the title instead. Deleting the account
 * asks first and stays on this screen.
 */
#include "game/controller/login/LoginHostSelectorController.h"

#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "framework/game_lib/GameLibLoginSequence.h"
#include "framework/game_lib/Initializer.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/AppUrl.h"
#include "game/controller/login/LoginSequence.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/util/DebugDialog.h"

namespace Varek::Controller::Login {

SCENE("LoginHostSelector", LoginHostSelectorController);

static constexpr const char* uuidKey = "debug_uuid";

static void Quit() { Input::Handle(QuitEvent()); }
static Ptr<IHostSelectorConfig> Host() { return HostSelectorConfigManager::GetConfig(); }

void LoginHostSelectorController::OnStart() {
  Initializer::Initialize();
  mainView->SetUUID(Host()->UUID());
  mainView->SetSelectedUrl(Host()->Domain());
  // The answer comes after OnStart has returned, when this controller may be gone, hence the guard
  // around the callback.
  BriscDataAPI::Post<std::vector<HostGroupsRes>>(
      Config::AppUrl::APIURL_HOST_SELECT(), std::nullopt,
      Guarded(this, [this](const std::vector<HostGroupsRes>& groups) { OnReceiveHostList(groups); }));
}

// Each group adds its heading and then its hosts, so one with two hosts makes three entries. An
// empty list still takes the gauge away.
void LoginHostSelectorController::OnReceiveHostList(const std::vector<HostGroupsRes>& groups) {
  for (const HostGroupsRes& group : groups) {
    mainView->CreateHeadingItem(group.env);
    Log::Debug("r.env is {}", group.env);
    for (const std::string& host : group.hosts) mainView->CreateURLItem(host);
  }
  mainView->ShowItems();
  IEventMask::Instance()->HideGauge();
}

void LoginHostSelectorController::OnSaveHostSelect() {
  // The uuid goes both into the settings and into BriscUserInfo, the domain into the host's
  // config. All of it has to be written before Quit.
  Preferences::SetText(uuidKey, mainView->GetUuid());
  Host()->SetDomain(mainView->GetSelectedDomainUrl());
  BriscUserInfo::uuid = mainView->GetUuid();
  Quit();
}

void LoginHostSelectorController::OnCancelHostSelect() { OnTransitionSceneStart(SceneType::Login, LoadMode::Replace); }

void LoginHostSelectorController::OnResetHostSelect() {
  Preferences::Delete(uuidKey);
  Host()->ResetHost();
  GameLib::GameLibLoginSequence::ResetAuthorization();
  Quit();
}

void LoginHostSelectorController::OnResetHost() {
  OnClearCache();
  Quit();
}

void LoginHostSelectorController::OnResetAccount() {
  constexpr const char* title = "ユーザアカウント削除";
  Util::DebugDialog::Show(title, "ユーザアカウントを削除しますか？\r\n（強制的に新規ユーザになります）", "確認",
                          "キャンセル", [this](bool isConfirmed) {
                            // Nothing has been deleted up to here; cancelling leaves the account
                            // as it was.
                            if (!isConfirmed) return;
                            ResetAccount();
                            Util::DebugDialog::Show(title, "ユーザアカウントが削除されました。");
                          });
}

void LoginHostSelectorController::OnResetAll() { Preferences::DeleteAll(); }

void LoginHostSelectorController::ResetAccount() {
  // Only the record types that LoginSequence names are emptied. The record cache is cleared
  // afterwards, so that deleted rows aren't still found in memory.
  for (const auto* type : LoginSequence::GetLocalUserRecordTypes()) Rdb::Instance().DeleteAll(*type);
  Rdb::Instance().ClearRecordCache();
  OnClearCache();
  Preferences::Delete(uuidKey);
  GameLib::GameLibLoginSequence::ResetAuthorization();
}

}  // namespace Varek::Controller::Login
