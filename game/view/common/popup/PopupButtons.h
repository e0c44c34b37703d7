#pragma once
#include "game/view/common/popup/GeneralPopupView.h"

// Buttons that open a popup by its name. Scene data or the screen says which.
namespace Varek::View::Common {

using EventHandler::Common::IPopupShowEventHandler;

class ShowPagePopupButton : public BaseButton<IPopupShowEventHandler> {
 public:
  void SetPagePopUpName(const std::string& value) { pagePopUpName = value; }

 protected:
  void Execute(IPopupShowEventHandler& controller) override { controller.OnShowPopup(pagePopUpName); }

  AUTHORED(std::string, pagePopUpName);
};

// For popups with a text and OK. Without a text it opens an empty one.
class ShowGeneralPagePopupButton : public ShowPagePopupButton {
 public:
  void Init(const std::string& description, Callback<> okAct, Callback<> cancelAct) {
    initData = GeneralPopupView::InitData{
        .description = description, .okAct = std::move(okAct), .cancelAct = std::move(cancelAct)};
  }
  void Init(const std::string& description, int objectId, Callback<int> okAct, Callback<int> cancelAct) {
    initData = GeneralPopupView::InitDataId{description, objectId, std::move(okAct), std::move(cancelAct)};
  }

 protected:
  void Execute(IPopupShowEventHandler& controller) override { controller.OnShowPopup(pagePopUpName, initData); }

 private:
  BaseInitialData initData = GeneralPopupView::InitData{};
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ShowGeneralPagePopupButton;
using View::Common::ShowPagePopupButton;
}  // namespace Varek
