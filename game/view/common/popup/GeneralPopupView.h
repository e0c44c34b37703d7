#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// A text with the button OK ("CommonOKPopup"), or with OK and cancel ("CommonQuestionPopup").
//
//   OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = "…", .okAct = {this, &Shop::Buy}});
class GeneralPopupView : public PopupView {
 public:
  using InitData = GeneralPopupData;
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
