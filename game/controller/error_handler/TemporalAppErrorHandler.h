#pragma once
#include "framework/http/BriscAPIEventManager.h"
#include "game/view/common/PopupView.h"

namespace Varek::Controller::ErrorHandler {

// Tells the player what became of a call that failed, and asks whether to repeat those that may still work. One popup
// stands at a time, however many calls fail together. As long as calls wait for an answer the question stands on the
// current screen, also when a move has taken the screen that asked first away.
class TemporalAppErrorHandler : public IBriscAPIEventListener {
 public:
  void OnRetry(IBriscAPI& api, int attemptTimes) override;
  void OnRetryExpired(IBriscAPI& api) override;
  void OnNetworkError(IBriscAPI& api, const KorvoHttpException& exception) override;
  void OnNonRecoverableError(IBriscAPI& api) override;
  void OnNonRecoverableError(IBriscAPI& api, const KorvoHttpException& exception) override;
  void OnCancel(IBriscAPI& api) override;

 private:
  void AskForRetry(int textKey);
  Routine AskWhileCallsWait();
  Routine Retry();

  void ShowError(const BriscResError& error);
  void ShowMaintenance(int code, const std::string& description = "", Callback<> before = {});
  void ShowMessage(const std::string& text, Callback<> okAction, const std::string& okText = "");
  void ShowAward(const std::string& reason);

  bool IsPopupOpen() const;
  void Open(const std::string& popupName, const BaseInitialData& data);
  // What a button does: the popup counts as closed by then.
  Callback<> Then(Callback<> action);

  Ref<PopupView> popup;
  TaskHandle asking, retrying;
  int question = 0;  // the key of its text
};

}  // namespace Varek::Controller::ErrorHandler
