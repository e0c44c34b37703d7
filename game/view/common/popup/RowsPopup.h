#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Common {

template <class Rows>
class ScrollingRows : public ScrollView {
 public:
  WIRED_AS(Rows, rows, "content");
};

// A popup with rows in a scroll view. It is as high as they are, and scrolls them when they would be too many.
class RowsPopup : public PopupView {
 protected:
  void OnLateUpdate() override;

 private:
  AUTHORED(float, mostRowsHeight, 760);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::RowsPopup;
using View::Common::ScrollingRows;
}  // namespace Varek
