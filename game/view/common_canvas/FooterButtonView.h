/*
 * Two independent switches for a tab: one shows the foreground picture of the current tab, the
 * other lets the background picture take touches or not.
 */
#pragma once
#include "engine/core/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// A tab of the footer.
class FooterButtonView : public Component {
 public:
  void SetForegroundState(bool isCurrent) { foregroundFooterImage->GetObject().SetActive(isCurrent); }
  void SetState(bool isTappable) { backgroundFooterImage->SetTouchable(isTappable); }

 private:
  WIRED(Image, backgroundFooterImage);
  WIRED(Image, foregroundFooterImage);
};

}  // namespace Varek::View::CommonCanvas
