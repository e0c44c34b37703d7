#pragma once
#include "game/view/common/PopupView.h"
#include "game/view/tutorial/MiniTutorialInitData.h"

namespace Varek::View::Tutorial {

// The guides explain a feature. It tells the screen when they are done (TutorialEvents.h), and the screen closes it.
class MiniTutorialPopupParts : public PopupView {
 public:
  using InitData = MiniTutorialInitData;
};

}  // namespace Varek::View::Tutorial

namespace Varek {
using View::Tutorial::MiniTutorialPopupParts;
}  // namespace Varek
