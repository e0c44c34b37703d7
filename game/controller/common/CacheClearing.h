#pragma once

#include "game/view/common/popup/CacheClearPopupView.h"

namespace Varek::Controller::Common {

// Lets a screen with a CacheClearPopupClickButton clear the cache: asks, deletes, and leads to the title.
class CacheClearing : public Component, public EventHandler::Common::IClearCacheEventHandler {
 public:
  bool IsCleared() const { return isCleared; }

  void OnCacheClearButtonClick() override;
  void OnCacheClearConfirmButtonClick(Ref<View::Common::CacheClearPopupView> popupView) override;
  void OnReturnToTopButtonClick(Ref<View::Common::CacheClearPopupView> popupView) override;

 private:
  bool isCleared{};
};

}  // namespace Varek::Controller::Common
