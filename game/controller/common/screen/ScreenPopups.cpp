// The popups of BaseController, and the web pages in them.
#include <algorithm>

#include "engine/core/Log.h"
#include "framework/http/brisc/BriscResContainer.h"
#include "game/controller/chat/ChatControllerExtension.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/common/BaseUiManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/PopupList.h"

namespace Varek::Controller::Common {

using EventHandler::WebView::WebPage;

// A popup of the screen itself comes before a common one of the same name.
Ref<PopupView> BaseController::CreatePopup(const std::string& name, const BaseInitialData& data,
                                           const std::string& path) {
  // A given path skips both lookups of the screen's own popups. Without one, popupMap comes first
  // and can put another popup in the place of the name.
  if (path.empty()) {
    if (const auto mapped = popupMap.find(name); mapped != popupMap.end())
      return popupList->CreateFrom(mapped->second, data);
    if (popupList->HasPagePopup(name)) return popupList->Create(name, data);
  }
  // A common popup that is currently unset isn't created. The empty result tells OnShowPopup that
  // there is nothing to show.
  if (!std::ranges::count(unsetCommonPopups, name)) return popupList->CreateCommon(name, data, path);
  Log::Error("ポップアップは見つかりませんでした：{}", name);
  return {};
}

void BaseController::OnSetCommonPopup(const std::vector<std::string>& commonPopupViews) {
  // Erases every copy of the name, while unsetting adds one each time without looking. So a single
  // set undoes several unsets.
  for (const auto& name : commonPopupViews) std::erase(unsetCommonPopups, name);
}
void BaseController::OnUnsetCommonPopup(const std::vector<std::string>& commonPopupViews) {
  unsetCommonPopups.insert(unsetCommonPopups.end(), commonPopupViews.begin(), commonPopupViews.end());
}

void BaseController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data, Callback<> callback,
                                 const std::string& path) {
  const auto popup = CreatePopup(pagePopupName, data, path);
  // The callback runs even though nothing is shown, so a caller that goes on from there isn't left
  // hanging. Masks stay as they are while a move is running.
  if (!popup) {
    if (!move.IsRunning()) LiftMasksOfRefused();
    if (callback) callback();
    return;
  }
  const auto masks = IEventMask::Instance();
  // The order matters, as hiding all masks afterwards would take away the popup's own too. That
  // one stays up until EndPopupAnimation.
  masks->HideAllMasks();
  masks->Show(MaskType::Popup);
  popupList->Show(popup, Guarded(this, [this, callback = std::move(callback)] { EndPopupAnimation(callback); }));
}

void BaseController::OnHidePopup(Ref<PopupView> popupView, Callback<> onComplete, Routine parallelAsync) {
  // The chat's top popup goes through its extension first, and the hiding itself continues from
  // the callback. The routine can only be moved on, so a shared pointer carries it inside the
  // lambda.
  if (chatExtension && popupView && chatExtension->NormalChatTop() == popupView) {
    const auto parallel = std::make_shared<Routine>(std::move(parallelAsync));
    return chatExtension->Close(Guarded(this, [this, popupView, onComplete = std::move(onComplete), parallel] {
      BaseController::OnHidePopup(popupView, onComplete, std::move(*parallel));
    }));
  }
  // For a popup that isn't open, neither the routine nor onComplete runs.
  if (popupList->IsOpen(popupView)) {
    IEventMask::Instance()->Show(MaskType::Popup);
    // Starts together with the hiding, and EndHiding waits for it. If the animation takes 0.3
    // seconds and the routine 1, onComplete runs after 1 second.
    const TaskHandle parallel = StartTask(std::move(parallelAsync));
    popupList->Hide(popupView, Guarded(this, [this, parallel, onComplete = std::move(onComplete)] {
                      StartTask(EndHiding(parallel, onComplete));
                    }));
  }
  // Lifted at once, without waiting for the animation, and also when no popup was open.
  IEventMask::Instance()->Hide(MaskType::WebView);
}

Routine BaseController::EndHiding(TaskHandle parallel, Callback<> onComplete) {
  co_await parallel;
  EndPopupAnimation(onComplete);
}

// The mask has to go before the callback runs: if that shows another popup, hiding the mask
// afterwards would remove the new popup's.
void BaseController::EndPopupAnimation(const Callback<>& callback) {
  IEventMask::Instance()->Hide(MaskType::Popup);
  if (callback) callback();
}

// It may have been on its way in, which then never ends.
void BaseController::OnHidePopupImmediate(Ref<PopupView> popupView) {
  popupList->HideImmediate(popupView);
  IEventMask::Instance()->Hide(MaskType::Popup);
}

// There is no list until a BaseUiManager has been sent, and the back key may ask before that.
Ref<PopupView> BaseController::TopPopup() const { return popupList ? popupList->Popup() : Ref<PopupView>(); }

void BaseController::AddAndroidBackKeyActionToLastPopup(Callback<> backKeyAction) {
  // Without an open popup the action is dropped. Once set, it takes the place of closing in
  // PressBackKeyOn.
  if (const auto popup = TopPopup()) popup->androidBackKeyAction = std::move(backKeyAction);
}

void BaseController::OnSendInstance(Ref<Manager::Common::BaseUiManager> baseUiManager) {
  // Read before the next line moves the manager away.
  popupList = baseUiManager->popupList;
  SetUiManagerInstance(std::move(baseUiManager));
}
void BaseController::OnSendInstance(Ref<Manager::Common::BasePlayManager> basePlayManager) {
  SetPlayManagerInstance(std::move(basePlayManager));
}

void BaseController::OnShowErrorPopup(const std::vector<BriscResError>& errors, Callback<> okAction) {
  // Of several errors only the first is shown. With an empty list no popup appears, and okAction
  // isn't run either.
  if (!errors.empty()) OnShowErrorPopup(errors.front(), std::move(okAction));
}
void BaseController::OnShowErrorPopup(const BriscResError& error, Callback<> okAction) {
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = error.Message(), .okAct = std::move(okAction)});
}

std::function<void(const std::vector<BriscResError>&)> BaseController::ShowErrors(Callback<> okAction) {
  // The handler keeps its own okAction and passes on a copy, so it can be called more than once.
  return Guarded(this, [this, okAction = std::move(okAction)](const std::vector<BriscResError>& errors) {
    OnShowErrorPopup(errors, okAction);
  });
}

// The callback runs when the popup has come in. What is to happen on closing travels in the page,
// as closeAction.
void BaseController::OnShowWebView(const std::string& pageWebViewName, const WebPage& page, Callback<> callback) {
  OnShowPopup(pageWebViewName, page, std::move(callback));
}
void BaseController::OnShowAnnounce(int announceMstId) {
  constexpr const char* page =
      "/web/announce/body?announceMstId={}&&isHideBackButton=1";  // the site knows it with both
  OnShowWebView(webViewPopupName, {.url = fmt::format(page, announceMstId)});
}
void BaseController::OnMaintenanceAnnounceButtonClick() { OnShowWebView(webViewPopupName, {.url = announceUrl}); }

void BaseController::OnHideWebView() {
  // Goes without an animation, and does nothing when no web view is showing.
  if (popupList->IsShowWebView()) OnHidePopupImmediate(TopPopup());
}

// Runs the action and no more: the web view stays open unless the action closes it. The same goes
// for No.
void BaseController::OnWebViewYesButtonClicked(Callback<> yesAction) {
  if (yesAction) yesAction();
}
void BaseController::OnWebViewNoButtonClicked(Callback<> noAction) {
  if (noAction) noAction();
}

}  // namespace Varek::Controller::Common
