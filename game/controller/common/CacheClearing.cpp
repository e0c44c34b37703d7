/*
 * Takes the cache-clearing popup through its steps: one button opens it, the confirming one starts
 * the clearing and updates the same popup, and the last hides it and leads to the title.
 */
#include "game/controller/common/CacheClearing.h"

#include "engine/device/Preferences.h"
#include "game/controller/common/BaseController.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Controller::Common {

using View::Common::CacheClearPopupView;

void CacheClearing::OnCacheClearButtonClick() {
  BaseController::Instance()->OnShowPopup(BaseController::cacheClearPopupName);
}

// A language that was only the device's so far stays the player's.
void CacheClearing::OnCacheClearConfirmButtonClick(Ref<CacheClearPopupView> popupView) {
  // Read before the clearing and stored after that call, so the choice doesn't depend on what the
  // clearing leaves behind.
  const LanguageType language = LocalizationManager::Language();
  BaseController::Instance()->OnClearCache([this] { isCleared = true; });
  Preferences::SetInt("QUARNLanguageType", static_cast<int>(language));
  popupView->UpdatePopupAfterClearCache();
}

void CacheClearing::OnReturnToTopButtonClick(Ref<CacheClearPopupView> popupView) {
  BaseController::Instance()->OnHidePopup(popupView, CommonUITools::GoToTitle);
}

}  // namespace Varek::Controller::Common
