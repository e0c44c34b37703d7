/*
 * Keeps a button's action and hands it to the screen together with the popup to hide; nothing here
 * runs it.
 */
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

void HidePagePopupButton::SetAction(int objectId, Callback<int> value) {
  // Binds the id now: with 7, the action later calls value(7). An empty callback must stay empty,
  // since a wrapped one would look set and then call nothing.
  action = value ? Callback<>([objectId, value] { value(objectId); }) : Callback<>();
}

void HidePagePopupButton::SetUp(const std::string& label, Callback<> value) {
  if (!label.empty()) SetLabel(label);
  action = std::move(value);
}

void HidePagePopupButton::Execute(EventHandler::Common::IPopupHideEventHandler& controller) {
  controller.OnHidePopup(GetComponentInParent<PopupView>(), action);
}

}  // namespace Varek::View::Common
