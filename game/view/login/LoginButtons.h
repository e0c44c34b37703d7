/*
 * Ties each button of the title to a method of a handler interface. Most name that method as the
 * template argument of ClickButton and need no body, so giving a button another event means
 * changing its argument. The refund button has a value to send along, so it derives from
 * BaseButton and makes the call itself.
 */
#pragma once
#include "game/event_handler/login/LoginEvents.h"
#include "game/view/common/button/BaseButton.h"

// The title's buttons, each with the one event that it sends.
namespace Varek::View::Login {

class LoginAnnounceButton : public ClickButton<&ISupportEventHandler::OnAnnounceButtonClick> {};
class LoginLegalDocumentButton : public ClickButton<&ISupportEventHandler::OnLegalDocumentButtonClick> {};
class LoginContactUsButton : public ClickButton<&ISupportEventHandler::OnContactUsButtonClick> {};
class LoginContractDocumentButton : public ClickButton<&ISupportEventHandler::OnContractDocumentButtonClick> {};
// A first consent and a renewed one are separate events, so a handler can treat them differently.
class LoginLegalDocumentAgreeButton : public ClickButton<&ILegalDocumentEventHandler::OnLegalDocumentAgree> {};
class LoginLegalDocumentReagreeButton : public ClickButton<&ILegalDocumentEventHandler::OnLegalDocumentReagree> {};
// Goes to the support handler, unlike the two agreements above, which go to
// ILegalDocumentEventHandler.
class LoginPrivatePolicyDocumentButton : public ClickButton<&ISupportEventHandler::OnPrivatePolicyDocumentAgree> {};
class ServerMigrationAgreeButton : public ClickButton<&IServerMigrationEventHandler::OnServerMigrationAgree> {};
class ServerMigrationFinishButton : public ClickButton<&IServerMigrationEventHandler::OnServerMigrationFinish> {};
class LoginEndingMovieButton : public ClickButton<&ISupportEventHandler::OnLoginEndingMovieButtonClick> {};
class LoginStuffedrollMovieButton : public ClickButton<&ISupportEventHandler::OnStuffedrollMovieButtonClick> {};
// Sends the same event as LoginLegalDocumentButton, so a change in how that event is handled
// reaches both buttons.
class SelectCountryFinishButton : public ClickButton<&ISupportEventHandler::OnLegalDocumentButtonClick> {};
class RefundRequestButton : public ClickButton<&IRefundEventHandler::OnRefundRequestClick> {};
class ServerDiscriptionButton : public ClickButton<&ICountrySelectEventHandler::OnServerDiscriptionButtonClick> {};

class RefundButton : public BaseButton<IRefundEventHandler> {
 public:
  // Call it before the button can be pressed; until then the code sent is an empty string. A later
  // call replaces the former code.
  void SetData(const std::string& value) { paybackCode = value; }

 protected:
  void Execute(IRefundEventHandler& controller) override { controller.OnRefundClick(paybackCode); }

 private:
  // A copy, so the caller's string need not outlive SetData.
  std::string paybackCode;
};

// The host and account buttons from here on have one interface each, so a controller can take up
// one without the others.
class SelectHostButton : public ClickButton<&ISelectHostEventHandler::OnSelectHost> {};
class ResetHostButton : public ClickButton<&IResetHostEventHandler::OnResetHost> {};
class ResetAccountButton : public ClickButton<&IResetAccountEventHandler::OnResetAccount> {};
class SaveHostSelectButton : public ClickButton<&ISaveHostSelectorEventHandler::OnSaveHostSelect> {};
class CancelHostSelectButton : public ClickButton<&ICancelHostSelectorEventHandler::OnCancelHostSelect> {};
class ResetHostSelectButton : public ClickButton<&IResetHostSelectorEventHandler::OnResetHostSelect> {};

}  // namespace Varek::View::Login
