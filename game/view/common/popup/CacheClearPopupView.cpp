/*
 * Switches one popup between the question and the notice that the cache is cleared, both through
 * Show. The two buttons only report to the screen's handler and pass along the popup that they
 * stand in, so that the handler can go on working with it.
 */
#include "game/view/common/popup/CacheClearPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/CacheClearPopup", CacheClearPopupView);

void CacheClearConfirmPopupClickButton::Execute(IClearCacheEventHandler& controller) {
  controller.OnCacheClearConfirmButtonClick(GetComponentInParent<CacheClearPopupView>());
}

void ReturnToTopButton::Execute(IClearCacheEventHandler& controller) {
  controller.OnReturnToTopButtonClick(GetComponentInParent<CacheClearPopupView>());
}

// Needs nothing from the data, so it can't fail.
bool CacheClearPopupView::SetData(const BaseInitialData& data) {
  Show(cacheClearWarningMessage, false);
  return true;
}

void CacheClearPopupView::Show(int textKey, bool isDone) {
  // A key without a text leaves the message empty.
  messageText->SetText(LocalizationManager::LocalizeBoot(textKey).value_or(""));
  isAndroidBackEnable = true;
  if (isDone) androidBackKeyAction = [] {};  // nothing but the title can follow
  // Cancel and clear show together, and the return button takes their place when it is done.
  cancelButton->GetObject().SetActive(!isDone);
  clearButton->GetObject().SetActive(!isDone);
  returnButton->GetObject().SetActive(isDone);
}

}  // namespace Varek::View::Common
