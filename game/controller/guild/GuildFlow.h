#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/view/common/popup/GeneralPopupView.h"

// The steps that the operations of GuildControllerApiExtension are made of.
namespace Varek::ControllerExtension::Guild::Flow {

inline BaseController& Screen() { return *BaseController::Instance(); }

// The back key closes a message that leads nowhere; else the page would go, with what has been typed in a popup below.
inline void Tell(const std::string& text, Callback<> onOk = {}) {
  const bool leadsNowhere = !onOk;
  Screen().OnShowPopup(
      BaseController::CommonOKPopupName,
      GeneralPopupView::InitData{.description = text, .okAct = std::move(onOk), .isAndroidBackEnable = leadsNowhere});
}

// Tells the player when an answer without errors says no.
template <class Res>
bool IsRefused(const Res& answer, Callback<> onOk = {}) {
  constexpr Quarn::TextKey couldNotBeDone{919200};
  bool isRefused = false;
  std::string reason;
  if constexpr (requires { answer.success; }) isRefused = !answer.success;
  if constexpr (requires { answer.isSuccess; }) isRefused = !answer.isSuccess;
  if constexpr (requires { answer.message; }) reason = answer.message;
  if (isRefused) Tell(reason.empty() ? couldNotBeDone() : reason, std::move(onOk));
  return isRefused;
}

// Every answer goes to `then`, unless the screen has gone meanwhile.
template <class Res, class Req, class Then>
void Fetch(PlainCall<Res, Req> call, const std::type_identity_t<Req>& request, Then then,
           ApiErrors onError = GuildControllerApiExtension::OnError) {
  const AnswerCallback<Res> onAnswer = Guarded(&Screen(), [then](const Res& answer) { then(answer); });
  if (onError) onError = Guarded(&Screen(), std::move(onError));
  if constexpr (std::is_same_v<Req, BriscEmptyReq>) {
    call(onAnswer, onError);
  } else {
    call(request, onAnswer, onError);
  }
}

// The question where there is one, the call from its OK, and `done` unless the server refuses: then `onRefused`, once
// the player has read why.
template <class Res, class Req, class Done>
void Run(const std::optional<std::string>& question, PlainCall<Res, Req> call, const std::type_identity_t<Req>& request,
         Done done, ApiErrors onError = GuildControllerApiExtension::OnError, Callback<> onRefused = {}) {
  const auto send = [=] {
    const auto answered = [=](const Res& answer) {
      if (!IsRefused(answer, onRefused)) done(answer);
    };
    Fetch(call, request, answered, onError);
  };
  if (!question) return send();
  Screen().OnShowPopup(BaseController::CommonQuestionPopupName,
                       GeneralPopupView::InitData{.description = *question, .okAct = send});
}

}  // namespace Varek::ControllerExtension::Guild::Flow
