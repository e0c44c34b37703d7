#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// Explains something on pictures that stand one below another. Scene data has the Japanese ones.
class PicturePagesPopup : public PopupView {
 protected:
  void OnCreate() override;
  // These take the place of the scene's, page by page. Some may be missing.
  void ShowPictures(const std::vector<SpritePtr>& sprites);
  virtual const WiredList<Image>& Pictures() const = 0;

 private:
  WIRED(ScrollView, pages);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PicturePagesPopup;
}  // namespace Varek
