#pragma once
#include "game/view/common/popup/PopupList.h"

namespace Varek::Manager::Common {

// Base of those who lead the interface of a battle or mini-game, in a scene of its own with the popups for it. The
// current screen gets to know it and opens its popups there from then on.
class BaseUiManager : public Component {
 public:
  WIRED(View::Common::PopupList, popupList);

 protected:
  void OnCreate() override;
};

}  // namespace Varek::Manager::Common
