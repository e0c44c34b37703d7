#pragma once
#include "framework/http/brisc/BriscAPIEventManager.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::ErrorHandler {

// Tells the player what became of a call that failed, and asks whether to repeat those that may still work. Calls that
// fail together get one popup. The question comes once no other call keeps the player waiting and no other error is
// being told; it stands on the current screen, also when a move has taken the screen that asked first away.
class TemporalAppErrorHandler : public IBriscAPIEventListener {
 public:
  void OnRetry(IBriscAPI& api, int attemptTimes) override;
  void OnRetryExpired(IBriscAPI& api) override;
  void OnNetworkError(IBriscAPI& api, const KorvoHttpException& exception) override;
  void OnNonRecoverableError(IBriscAPI& api) override;
  void OnNonRecoverableError(IBriscAPI& api, const KorvoHttpException& exception) override;
  void OnCancel(IBriscAPI& api) override;

 private:
  void AskForRetry(const IBriscAPI& api, int textKey);
  Routine AskWhileCallsWait();
  Routine Retry();
  Routine FindOutWhySessionIsOver();
  void TellThatSessionIsOver(int textKey);

  void Tell(const BriscResError& error);
  void ShowError(const BriscResError& error);
  void ShowMaintenance(int code, const std::string& description = "", Callback<> before = {});
  void ShowMessage(int code, const std::string& text, Callback<> okAction, const std::string& okText = "");
  void ShowAward(const std::string& reason);

  bool IsPopupOpen() const;
  // An error is dropped while it is being told already, or while a popup stands that settles everything.
  bool IsPassedOver(int code) const;
  void Open(int code, const std::string& popupName, const BaseInitialData& data);
  // What a button does; calls that still run get their mask back before that.
  static Callback<> Then(Callback<> action);

  struct Told {
    int code;
    Ref<PopupView> popup;
    bool IsOpen() const;
  };
  std::vector<Told> told;
  bool hasNewFailure = false;  // since the masks were last taken away
  TaskHandle asking, retrying, findingOut;
  int question = 0;  // the key of its text
};

}  // namespace Varek::Controller::ErrorHandler
