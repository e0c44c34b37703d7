#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::Deck {

// Tells that the player has more places for support jobs than before. Opened as "SupportJobMaxReleasePopup".
class SupportJobMaxReleasePopup : public PopupView {
 public:
  struct InitData {
    Callback<> okAct;
    int oldValue{}, newValue{};
  };
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::SupportJobMaxReleasePopup;
}
