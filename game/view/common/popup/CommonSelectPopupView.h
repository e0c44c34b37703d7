#pragma once
#include <optional>

#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// A text with two choices that stand beside each other as equals ("CommonSelectPopup"). The text is shown as it is.
class CommonSelectPopupView : public PopupView {
 public:
  struct InitData {
    std::string description;
    Callback<> firstSelectAct, secondSelectAct;
    std::string firstSelectItemText, secondSelectItemText;
    std::optional<bool> isAndroidBackEnable;
    std::optional<int> fontSize;
    std::string title;
  };
  // The actions are told which object was meant.
  struct InitDataId {
    std::string description;
    int objectId{};
    Callback<int> firstSelectAct, secondSelectAct;
    std::string title;
  };

  bool SetData(const BaseInitialData& data) override;
  Ref<HidePagePopupButton> SecondSelectItemBtn() const { return secondSelectItemBtn; }

 private:
  void Fill(const InitData& data);
  void Fill(const InitDataId& data);
  void SetTexts(const std::string& description, const std::string& title);

  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, firstSelectItemBtn);
  WIRED(HidePagePopupButton, secondSelectItemBtn);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::CommonSelectPopupView;
}  // namespace Varek
