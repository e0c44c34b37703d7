/*
 * Serves the buttons around the title: web pages, the closing movies and the refund of paid
 * currency. Pages open at once through BaseController. A movie first has its file extracted by a
 * task and then opens on a screen of its own. A refund runs through a chain of callbacks, from
 * authorization to the query of the balance to a popup, and a failure on the way leads to a
 * question whose OK starts the chain again.
 */
#include "game/controller/login/SupportMenu.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "framework/game_lib/LoginRecords.h"
#include "game/config/AppUrl.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/login/LoginPopups.h"
#include "partner/Payment.h"

namespace Varek::Controller::Login {

using HolvetGameLib::Payment;
using HolvetGameLib::RefundBalance;
using View::Login::RefundRequestPopupView;

static void ShowPage(const char* path) {
  BaseController::Instance()->OnShowWebView(BaseController::webViewPopupName, {.url = path});
}

void SupportMenu::OnAnnounceButtonClick() { ShowPage(BaseController::announceUrl); }
void SupportMenu::OnLegalDocumentButtonClick() { ShowPage(BaseController::legalDocumentUrl); }
void SupportMenu::OnContractDocumentButtonClick() { ShowPage(BaseController::contractDocumentUrl); }
void SupportMenu::OnPrivatePolicyDocumentAgree() { ShowPage(BaseController::privatePolicyUrl); }
void SupportMenu::OnContactUsButtonClick() { BaseController::Instance()->OnOpenUrl(Config::AppUrl::GetContactUsUrl()); }

void SupportMenu::OnLoginEndingMovieButtonClick() { PlayMovie(MoviePattern::EndingMovie); }
void SupportMenu::OnStuffedrollMovieButtonClick() { PlayMovie(MoviePattern::StuffedrollMovie); }

void SupportMenu::PlayMovie(MoviePattern moviePattern) {
  // Either sign is enough: the servers have stopped, or the stored flag is 1. Otherwise the tap
  // does nothing.
  const bool isGameOver = DateUtil::IsServerStop() || Preferences::GetInt("EndingClearFlag") == 1;
  // A second tap while the file is still being extracted is ignored, so the movie screen doesn't
  // open twice.
  if (isGameOver && !movieStart.IsRunning()) movieStart = StartTask(CrPlayMovieProc(moviePattern));
}

// The title's tasks end while it waits below the movie, which silences its music.
Routine SupportMenu::CrPlayMovieProc(MoviePattern moviePattern) {
  // The movie screen opens only after this has finished, so that it finds the file in place.
  co_await ResourceFileManager::ExtractBuiltInFiles(
      {ResourceFileDownloadManager::MovieResourceName(std::string(NameOf(moviePattern)))});
  MovieResourceManager::OpenMovieScreen({.moviePattern = moviePattern,
                                         .onFinishMovie = BgmManager::PlayLogin,
                                         .isOnAliveTransition = true,
                                         .isSkipClickMovieImage = true});
}

void SupportMenu::OnRefundRequestClick() {
  // Checked before the mask goes up, so an offline device gets the question straight away.
  if (Device::GetReachability() == Engine::Reachability::NotReachable) return AskToTryAgain();
  IEventMask::Instance()->Show(MaskType::Scene);  // until a popup answers
  // The balance is queried only after authorization has succeeded. Guarded ties the callbacks to
  // this component, as the answer may come when the title has already gone.
  Payment::authorize(LoginReq::Create().ToJson(), Guarded(this, [this] { QueryRefund(); }),
                     AskAfterFailureOf("authorize"));
}

void SupportMenu::AskToTryAgain() {
  constexpr int connectionLostText = 21182;
  // OK calls OnRefundRequestClick, which begins with the network check again, so the player can
  // try as often as needed. Cancel has no action of its own here.
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonQuestionPopupName,
      GeneralPopupView::InitData{.description = LocalizationManager::Localize(connectionLostText),
                                 .okAct = {this, &SupportMenu::OnRefundRequestClick}});
}

// Makes the failure handler for one step of the refund. The pointer operation is kept until the
// answer comes, so it has to be a string that lives on, such as the literals passed here.
std::function<void(int, const std::string&)> SupportMenu::AskAfterFailureOf(const char* operation) {
  return Guarded(this, [this, operation](int code, const std::string& message) {
    Log::Warning("{} Code:{} Msg:{}", operation, code, message);
    AskToTryAgain();
  });
}

void SupportMenu::QueryRefund() {
  constexpr int nothingToRefundText = 929205;
  const auto show = [](const RefundBalance& balance) {
    const auto screen = BaseController::Instance();
    // A balance of 120 opens the refund popup with that amount and its payback code; a balance of
    // 0 brings only a notice with an OK button.
    if (balance.getCharge() > 0) {
      screen->OnShowPopup("RefundRequestPopup",
                          RefundRequestPopupView::InitialData{balance.getCharge(), balance.getPaybackCode()});
    } else {
      screen->OnShowPopup(
          BaseController::CommonOKPopupName,
          GeneralPopupView::InitData{.description = LocalizationManager::Localize(nothingToRefundText)});
    }
  };
  // The callback show needs nothing from this object, but Guarded still keeps it from opening a
  // popup once the component has gone.
  Payment::queryRefundBalance(Guarded(this, show), AskAfterFailureOf("queryRefundBalance"));
}

void SupportMenu::OnRefundClick(const std::string& paybackCode) {
  // The code is added with "&", so the contact address must already contain a query part.
  BaseController::Instance()->OnOpenUrl(Config::AppUrl::GetContactUsUrl() + "&refund_code=" + paybackCode);
}

}  // namespace Varek::Controller::Login
