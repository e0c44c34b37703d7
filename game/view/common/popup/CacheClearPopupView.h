/*
 * Connects the cache popup with the screen that does the deleting. A first button asks for the
 * popup; the one inside it confirms and hands the popup over. After deleting, the screen calls
 * UpdatePopupAfterClearCache on it, which leaves the return button as the one way on.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {
// Declared ahead because the handler below takes a Ref to it, while the view's buttons in turn
// need the handler.
class CacheClearPopupView;
}

namespace Varek::EventHandler::Common {

class IClearCacheEventHandler {
 public:
  // Carries no popup, unlike the two events below.
  virtual void OnCacheClearButtonClick() = 0;
  virtual void OnCacheClearConfirmButtonClick(Ref<View::Common::CacheClearPopupView> popupView) = 0;
  virtual void OnReturnToTopButtonClick(Ref<View::Common::CacheClearPopupView> popupView) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

using EventHandler::Common::IClearCacheEventHandler;

class CacheClearPopupClickButton : public ClickButton<&IClearCacheEventHandler::OnCacheClearButtonClick> {};

// ClickButton names just a handler method. This event also needs the popup as an argument, so
// Execute is written out; the same holds for ReturnToTopButton.
class CacheClearConfirmPopupClickButton : public BaseButton<IClearCacheEventHandler> {
 protected:
  void Execute(IClearCacheEventHandler& controller) override;
};

class ReturnToTopButton : public BaseButton<IClearCacheEventHandler> {
 protected:
  void Execute(IClearCacheEventHandler& controller) override;
};

// Asks whether to delete what was downloaded, and says when that is done ("CacheClearPopup"). The screen deletes.
class CacheClearPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  // Changes the open popup in place; no second one is needed.
  void UpdatePopupAfterClearCache() { Show(cacheClearMessage, true); }

 private:
  // Keys for LocalizeBoot, not for LocalizeScript.
  static constexpr int cacheClearWarningMessage = 21058, cacheClearMessage = 21059;
  void Show(int textKey, bool isDone);

  WIRED(Text, messageText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(CacheClearConfirmPopupClickButton, clearButton);
  WIRED(ReturnToTopButton, returnButton);
};

}  // namespace Varek::View::Common
