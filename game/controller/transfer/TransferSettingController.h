/*
 * Declares the controller that joins the transfer view to the link sequences. The view's taps
 * arrive as event handler calls: the controller deals with the password itself, and hands linking
 * and unlinking to the sequence of the network in question. What the sequences report and what the
 * status request brings meet in snsConnectStatuses, from which the page is drawn.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/transfer/GameLibSnsSequences.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/transfer/TransferSettingView.h"

namespace Varek::Controller::Transfer {

// The screen "TransferSetting": makes the account ready for another device, by a password or by a social account.
class TransferSettingController : public BaseController, public View::Transfer::ITransferSettingEventHandler {
 public:
  using eSnsType = Model::Transfer::eSnsType;
  static constexpr const char *TransferSettingConfirmPopupName = "TransferSettingConfirmPopup",
                              *TransferSettingErrorPopupName = "TransferSettingErrorPopup";

  // Open starts the transition-in animation itself, once the view has been set up.
  bool IsAutoTransition() const override { return false; }
  void OnIdPasswordConfirmClick() override;
  // Needs the list that Open fills; at throws for an index beyond its end.
  void Register(eSnsType type) override { registerSequencies.at(type)->RegisterExecute(); }
  void Unregister(eSnsType type) override { registerSequencies.at(type)->ReleaseExecute(); }

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  using Sequence = Korvo::GameLib::Migration::GameLibSnsRegisterSequence;

  Routine Open();
  void SetId(const std::string& id);
  void RegistAndUnregistSucceededAction(Model::Transfer::Platform platform, bool isRegisted);
  void SetSnsDescriptionText();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::Transfer::TransferSettingView, transferSettingView);
  WIRED(View::Transfer::TransferSnsButtonHorizontalGroup, snsButtonGroup);
  WIRED(Text, snsDescription);

  std::string idStr;                                                                     // empty until it is issued
  // Indexed by eSnsType.
  std::array<std::optional<bool>, Model::Transfer::snsTypes.size()> snsConnectStatuses;  // none: not known yet
  // Also indexed by eSnsType, though filled in the order of snsPlatforms.
  std::vector<std::unique_ptr<Sequence>> registerSequencies;
};

}  // namespace Varek::Controller::Transfer
