#include "game/controller/error_handler/TemporalAppErrorHandler.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/BriscUserInfo.h"
#include "game/config/AppConfig.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/voz_mvp_award/VozMvpAwardInitialData.h"
#include "game/global/CommonUITools.h"
#include "game/global/LocalizationManager.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/GeneralPopupView.h"
#include "game/view/common/MaintenancePopupView.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Varek::Controller::ErrorHandler {

using Config::AppConfig;

namespace {

namespace TextKey {
constexpr int RetryExpired = 21181, ConnectionLost = 21182, DataChanged = 21183, ServerBusy = 21184,
              SessionExpired = 21186, UnknownError = 51122, AwardBegins = 52426, ToAward = 52427;
}

constexpr int unauthorized = 401;

// The title's downloads begin anew with the login.
void HideGaugeOfTitle() {
  const auto screen = BaseController::Instance();
  if (screen && screen->SceneName() == NameOf(SceneType::Login)) EventMaskCanvas::Instance()->HideGauge();
}

std::string BootText(int key) { return LocalizationManager::LocalizeBoot(key).value_or(""); }

}  // namespace

void TemporalAppErrorHandler::OnRetry(IBriscAPI& api, int attemptTimes) {
  Log::Debug("[APIErrorHandler] OnRetry {} {}", attemptTimes, api.Url());
}

void TemporalAppErrorHandler::OnCancel(IBriscAPI& api) { Log::Warning("[APIErrorHandler] OnCancel {}", api.Url()); }

// --- Calls that can be repeated

void TemporalAppErrorHandler::OnRetryExpired(IBriscAPI& api) {
  Log::Warning("[APIErrorHandler] OnRetryExpired {}", api.Url());
  AskForRetry(TextKey::RetryExpired);
}

void TemporalAppErrorHandler::OnNetworkError(IBriscAPI& api, const KorvoHttpException& exception) {
  Log::Warning("[APIErrorHandler] OnNetworkError {}", api.Url());
  AskForRetry(TextKey::ConnectionLost);
}

void TemporalAppErrorHandler::AskForRetry(int textKey) {
  AppMsgPackDataApi::ResetConnectionCount();
  question = textKey;
  if (!asking.IsRunning()) asking = KorvoCoroutine::Process(AskWhileCallsWait());
}

Routine TemporalAppErrorHandler::AskWhileCallsWait() {
  constexpr double interval = 0.2;
  while (!BriscAPIErrorQueue::Instance().IsEmpty()) {
    if (!IsPopupOpen()) {
      HideGaugeOfTitle();
      Open(BaseController::CommonQuestionPopupName,
           GeneralPopupView::InitData{.description = BootText(question),
                                      .okAct = Then([this] { retrying = KorvoCoroutine::Process(Retry()); }),
                                      .cancelAct = Then(CommonUITools::GoToTitle),
                                      .isAndroidBackEnable = false});
    }
    co_await UnscaledSeconds(interval);
  }
}

Routine TemporalAppErrorHandler::Retry() {
  retrying.Stop();
  EventMaskCanvas::Instance()->Show(MaskType::Retry);
  const auto calls = BriscAPIErrorQueue::Instance().Retry();
  co_await Until([&] { return std::ranges::none_of(calls, [](const auto& call) { return call->Active(); }); });
  EventMaskCanvas::Instance()->Hide(MaskType::Retry);
}

// --- Calls that have ended

void TemporalAppErrorHandler::OnNonRecoverableError(IBriscAPI& api) {
  const BriscResError& error = *api.FirstResError();
  Log::Warning("[APIErrorHandler] OnNonRecoverableError {} {}", error.code, api.Url());
  if (IsPopupOpen()) return;
  EventMaskCanvas::Instance()->HideAll();
  ShowError(error);
}

void TemporalAppErrorHandler::ShowError(const BriscResError& error) {
  switch (error.code) {
    case AppConfig::NotRoomMemberCode: return ShowMessage(BootText(TextKey::ServerBusy), {});
    case AppConfig::ForceUpdateCode:
      return ShowMaintenance(
          error.code, "", [] { Device::OpenUrl(Config::ConfigRepository::Get<Config::StoreUrlConfigModel>().Url()); });
    case AppConfig::UrgentMaintenanceCode: return ShowMaintenance(error.code);
    case AppConfig::NormalMaintenanceCode: return ShowMaintenance(error.code, error.Message());
    case AppConfig::ForceUpdateMst:
      AppConfig::RemoveApiRequestHeader(AppConfig::ApiRequestHeaderKeyForResuorceMst);
      return ShowMessage(BootText(TextKey::DataChanged), CommonUITools::GoToTitle);
    case AppConfig::ForceTransitionMvpAward: return ShowAward(error.reason);
    default:
      Log::Warning("OnNonRecoverableError 不明のエラーコード：{}", error.code);
      Log::Warning("ErrorReason: {}", error.reason);
      ShowMessage(fmt::format("{}{})", BootText(TextKey::UnknownError), error.code), CommonUITools::GoToTitle);
  }
}

void TemporalAppErrorHandler::ShowMaintenance(int code, const std::string& description, Callback<> before) {
  Open(BaseController::MaintenancePopupName,
       MaintenancePopupView::InitData{.code = code, .description = description, .okAct = Then([before] {
                                                                                  if (before) before();
                                                                                  CommonUITools::GoToTitle();
                                                                                })});
}

void TemporalAppErrorHandler::ShowMessage(const std::string& text, Callback<> okAction, const std::string& okText) {
  Open(BaseController::CommonOKPopupName,
       GeneralPopupView::InitData{.description = text, .okAct = Then(std::move(okAction)), .okText = okText});
}

// The reason names the battle: "12,345" is its number and its id.
void TemporalAppErrorHandler::ShowAward(const std::string& reason) {
  VozMvpAward::VozMvpAwardInitialData award;
  const auto numbers = Split(reason, ",");
  if (numbers.size() >= 2) {
    award.battleNum = ParseInt(numbers[0]).value_or(0);
    award.gvgDataId = ParseInt(numbers[1]).value_or(0);
  }
  const auto go = [award] {
    AppMsgPackDataApi::ResetConnectionCount();
    BaseController::Instance()->OnTransitionSceneStart(std::string(NameOf(SceneType::VozMvpAward)), award);
  };
  ShowMessage(LocalizationManager::Localize(TextKey::AwardBegins,
                                            "まもなくMVP表彰が開催されます。\nMVP表彰画面へお越しください。"),
              go, LocalizationManager::Localize(TextKey::ToAward, "MVP表彰へ"));
}

void TemporalAppErrorHandler::OnNonRecoverableError(IBriscAPI& api, const KorvoHttpException& exception) {
  Log::Warning("[APIErrorHandler] OnNonRecoverableError {}, {}", api.Url(), exception.ToString());
  if (exception.StatusCode() != unauthorized) {
    if (const auto screen = BaseController::Instance()) screen->DebugErrorPopup();
    return;
  }
  if (IsPopupOpen()) return;
  BriscUserInfo::sessionId.clear();
  ShowMessage(BootText(TextKey::SessionExpired), CommonUITools::GoToTitle);
}

// --- The popup

// One that was left on a screen below the current one doesn't count.
bool TemporalAppErrorHandler::IsPopupOpen() const { return popup && popup->GetObject().IsActive(); }

void TemporalAppErrorHandler::Open(const std::string& popupName, const BaseInitialData& data) {
  const auto screen = BaseController::Instance();
  if (!screen) return;
  const auto before = screen->GetCurrentPopupView();
  screen->OnShowPopup(popupName, data, [] { EventMaskCanvas::Instance()->HideAllMasks(); });
  const auto now = screen->GetCurrentPopupView();
  if (!(now == before)) popup = now;
}

Callback<> TemporalAppErrorHandler::Then(Callback<> action) {
  return [this, action = std::move(action)] {
    popup = nullptr;
    if (action) action();
  };
}

}  // namespace Varek::Controller::ErrorHandler
