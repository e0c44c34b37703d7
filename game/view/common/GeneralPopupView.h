#pragma once
#include <optional>

#include "engine/ui/Text.h"
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::Common {

// A text with the button OK ("CommonOKPopup"), or with OK and cancel ("CommonQuestionPopup").
//
//   OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = "…", .okAct = {this, &Shop::Buy}});
//
// The actions run after the popup has closed. What is left out stays as the popup has it by itself.
class GeneralPopupView : public PopupView {
 public:
  struct InitData {
    std::string description;
    Callback<> okAct, cancelAct;
    std::string okText;
    std::optional<bool> isAndroidBackEnable;
    std::optional<int> fontSize;
    std::string cancelText, title;
  };
  // The actions are told which object was meant.
  struct InitDataId {
    std::string description;
    int objectId{};
    Callback<int> okAct, cancelAct;
  };

  bool SetData(const BaseInitialData& data) override;
  Ref<HidePagePopupButton> OkBtn() const { return okBtn; }
  // None on a popup that only has OK.
  virtual Ref<HidePagePopupButton> CancelBtn() const { return {}; }

 private:
  void Fill(const InitData& data);
  void Fill(const InitDataId& data);
  void SetDescription(const std::string& description);

  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, okBtn);
};

class CommonQuestionPopupView : public GeneralPopupView {
 public:
  Ref<HidePagePopupButton> CancelBtn() const override { return cancelBtn; }

 private:
  WIRED(HidePagePopupButton, cancelBtn);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::GeneralPopupView;
}  // namespace Varek
