#pragma once
#include <optional>

#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// Where a story leaves the player the choice ("ScenarioChoicePopup"). The second answer may be the grave one, in red.
class ScenarioChoicePopupView : public PopupView {
 public:
  struct InitData {
    std::string description;
    Callback<> buttonActA, buttonActB;
    std::string buttonTextA, buttonTextB;
    bool isButtonBRed = true;
    std::optional<bool> isAndroidBackEnable;
    std::optional<int> fontSize;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, buttonA);
  WIRED(HidePagePopupButton, buttonB);
  WIRED(HidePagePopupButton, redButtonB);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ScenarioChoicePopupView;
}  // namespace Varek
