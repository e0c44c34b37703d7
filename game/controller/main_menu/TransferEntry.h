#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/transfer/ITransferInputEventHandler.h"

namespace Varek::Controller::MainMenu {

// For menus with an entry for the account's transfer: the player's consent leads to its settings.
class TransferEntry : public Component, public ITransferInputEventHandler {
 public:
  void OnDifferentPlatformWarningButtonClick(Ref<View::Common::PopupView> view) override {
    BaseController::Instance()->OnHidePopup(
        std::move(view), [] { BaseController::Instance()->OnTransitionSceneStart(SceneType::TransferSetting); });
  }
};

}  // namespace Varek::Controller::MainMenu
