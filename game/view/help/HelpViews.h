#pragma once
#include "engine/ui/Text.h"
#include "game/model/mst/HelpMstModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Help {

class IHelpItemButtonEventHandler {
 public:
  virtual void OnHelpItemButtonClick(const HelpMstModel& helpMstModel) = 0;
};

// A line of the help's lists: a category, or one of its entries.
class HelpItem : public BaseButton<IHelpItemButtonEventHandler> {
 public:
  void Init(const HelpMstModel& model);

 private:
  void Execute(IHelpItemButtonEventHandler& controller) override { controller.OnHelpItemButtonClick(helpMstModel); }

  WIRED(Text, helpItemTitle);
  HelpMstModel helpMstModel;
};

// The text of an entry ("HelpItemPopup").
class HelpItemPopupView : public PopupView {
 public:
  struct HelpItemPopupData {
    HelpMstModel helpMstModel;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, helpItemTitle);
  WIRED(Text, helpItemContent);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Help
