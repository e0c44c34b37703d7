#include "game/controller/login/SupportMenu.h"

#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "game/controller/common/BaseController.h"
#include "game/global/CommonUITools.h"
#include "game/global/LocalizationManager.h"

namespace Varek::Controller::Login {

static void ShowPage(const char* path) {
  BaseController::Instance()->OnShowWebView(BaseController::webViewPopupName, {.url = path});
}

void SupportMenu::OnAnnounceButtonClick() { ShowPage(BaseController::announceUrl); }
void SupportMenu::OnLegalDocumentButtonClick() { ShowPage(BaseController::legalDocumentUrl); }
void SupportMenu::OnContractDocumentButtonClick() { ShowPage(BaseController::contractDocumentUrl); }
void SupportMenu::OnPrivatePolicyDocumentAgree() { ShowPage(BaseController::privatePolicyUrl); }
void SupportMenu::OnContactUsButtonClick() { Device::OpenUrl(BaseController::GetContactUsUrl()); }

void SupportMenu::OnLoginEndingMovieButtonClick() { PENDING("plays the ending"); }
void SupportMenu::OnStuffedrollMovieButtonClick() { PENDING("plays the names of those who made the game"); }
void SupportMenu::OnRefundRequestClick() { PENDING("asks for the crystals that can be paid back"); }
void SupportMenu::OnRefundClick(const std::string& paybackCode) {
  Device::OpenUrl(BaseController::GetContactUsUrl() + "&refund_code=" + paybackCode);
}

void SupportMenu::OnCacheClearButtonClick() {
  BaseController::Instance()->OnShowPopup(BaseController::cacheClearPopupName);
}

// A language that was only the device's so far stays the player's.
void SupportMenu::OnCacheClearConfirmButtonClick(Ref<CacheClearPopupView> popupView) {
  const LanguageType language = LocalizationManager::Language();
  BaseController::Instance()->OnClearCache();
  Preferences::SetInt("QUARNLanguageType", static_cast<int>(language));
  popupView->UpdatePopupAfterClearCache();
}

void SupportMenu::OnReturnToTopButtonClick(Ref<CacheClearPopupView> popupView) {
  BaseController::Instance()->OnHidePopup(popupView, CommonUITools::GoToTitle);
}

void SupportMenu::OnServerMigrationAgree() { PENDING("has the account moved to the new region"); }
void SupportMenu::OnServerMigrationFinish() { PENDING("ends the move of the account"); }

}  // namespace Varek::Controller::Login
