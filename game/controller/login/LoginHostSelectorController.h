#pragma once
#include "framework/debug_utilities/HostSelectorConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/login/LoginEvents.h"
#include "game/view/login/LoginButtons.h"
#include "game/view/login/LoginHostSelectorMainView.h"

namespace Varek::Controller::Login {

// For developers: chooses the server and the identity of the next start, and takes the device back to its first day.
// The title of a beta leads here, and so does ./run --scene LoginHostSelector.
class LoginHostSelectorController : public Common::BaseController,
                                    public ISaveHostSelectorEventHandler,
                                    public ICancelHostSelectorEventHandler,
                                    public IResetHostSelectorEventHandler,
                                    public IResetHostEventHandler,
                                    public IResetAccountEventHandler {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }

  void OnSaveHostSelect() override;
  void OnCancelHostSelect() override;
  void OnResetHostSelect() override;
  void OnResetHost() override;
  void OnResetAccount() override;
  static void OnResetAll();  // of the stored settings, those of the device too

 protected:
  void OnStart() override;

 private:
  void OnReceiveHostList(const std::vector<Korvo::HostGroupsRes>& groups);
  void ResetAccount();

  WIRED(View::Login::LoginHostSelectorMainView, mainView);
  WIRED(View::Login::SaveHostSelectButton, saveButton);
  WIRED(View::Login::CancelHostSelectButton, cancelButton);
  WIRED(View::Login::ResetHostSelectButton, resetSelectionButton);
  WIRED(View::Login::ResetHostButton, resetHostButton);
  WIRED(View::Login::ResetAccountButton, resetAccountButton);
};

}  // namespace Varek::Controller::Login
