#pragma once
#include "engine/core/scene/SceneObject.h"
#include "framework/game_lib/migration/GameLibMigrationSequence.h"
#include "game/event_handler/transfer/ITakeOverEventHandler.h"

namespace Varek::Controller::Login {

// Brings the account of another device to this one, in place of its own. The partner moves it; then the device is
// wiped, and a fresh title logs in as that account.
class AccountTakeOver : public Component, public ITakeOverEventHandler, public ITransferInputEventHandler {
 public:
  void OnSelectTakeOver(bool isById, Config::ServerType server, bool isForAP) override;
  void OnDifferentPlatformWarningButtonClick(Ref<View::Common::PopupView> view) override { OpenForm(view, ""); }
  void OnDifferentPlatformWarningButtonClickForAP(Ref<View::Common::PopupView> view) override {
    OpenForm(view, "ForAP");
  }
  void OnIdPasswordConfirmClick(Ref<View::Transfer::TransferInputPopupParts> view) override;
  void OnIdPasswordConfirmClickForAP(Ref<View::Transfer::TransferInputPopupPartsForAP> view) override;
  void ExecuteMigration(const std::string& id, const std::string& password);

  void OnConfirmRequired(const HolvetGameLib::MigrationVerifyResult& result,
                         const std::function<void()>& confirmed) override;
  void OnVerifyFailure(int errorCode, const std::string& errorDescription) override;
  void OnGameLibServerMaintenance() override;
  void OnMigrationFailure(int errorCode, const std::string& errorDescription) override;
  void OnMigrationSuccess() override;

 private:
  void OpenForm(const Ref<View::Common::PopupView>& consent, const std::string& twin);
  void SaveCountryAndRegion(int country) const;
  void ShowResult();

  bool openNormalTransferPopup = false;  // by id, not by a social account
  std::unique_ptr<Korvo::GameLib::Migration::GameLibMigrationSequence> sequence;
};

}  // namespace Varek::Controller::Login
