/*
 * Fills the friend popups and reacts to input in them. Each SetData looks for its own InitData and
 * returns false, changing nothing, if it was given something else. In the sorting popup the two
 * menus write into the OK button, which alone stores the order.
 */
#include "game/view/friend/FriendPopups.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Friend {

PREFAB("Popup/FriendAdd/FriendIdSearchPopupParts", FriendIdSearchPopupParts);
PREFAB("Popup/FriendAdd/FriendPassInputPopupParts", FriendPassInputPopupParts);
PREFAB("Popup/FriendAdd/FriendPassGeneratePopupParts", FriendPassGeneratePopupParts);
PREFAB("Popup/FriendList/UserSortingPopupParts", UserSortingPopupParts);

bool FriendNumberPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (initial) SetErrorMessage(initial->errorMessage);
  return initial;
}

// An empty text hides the line.
void FriendNumberPopup::SetErrorMessage(const std::string& text) {
  Card::ShowPart(errorMessage, !text.empty());
  errorMessage->SetText(text);
}

void FriendPassInputPopupParts::OnCreate() {
  passInputField->onValueChanged.Add({this, &FriendPassInputPopupParts::OnValueChanged_FriendPassInputField});
}

// Filters byte by byte: "12a-3" becomes "123", and multi-byte UTF-8 characters vanish whole, as
// none of their bytes lies between '0' and '9'. Filtering the result again changes nothing.
void FriendPassInputPopupParts::OnValueChanged_FriendPassInputField(const std::string& text) {
  std::string digits = text;
  std::erase_if(digits, [](char letter) { return letter < '0' || letter > '9'; });
  passInputField->SetText(digits);
}

bool FriendPassGeneratePopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  // Pads to five digits, so 42 reads 00042; a longer number is shown in full.
  if (initial) friendPassValueText->SetText(fmt::format("{:05}", initial->FriendPassNumber));
  return initial;
}

// The order is stored before the screen is told, so that its handler can already read the new one.
void RelationShipSortPopupOkButton::Execute(IRelationShipSortPopupOkButtonEventHandler& controller) {
  Model::RelationShip::RelationShipSort::Set(buttonType, choice);
  CurrentScreen::HidePopup(GetComponentInParent<PopupView>());
  controller.OnRelationshipSortPopupOkButtonClicked();
}

void UserSortingPopupParts::OnCreate() {
  upDownSortMenu->onTap.Add({this, &UserSortingPopupParts::OnSetUpDownSortMenuViewType});
  statusSortMenu->onTap.Add({this, &UserSortingPopupParts::OnSetStatusSortMenuViewType});
}

bool UserSortingPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  const RelationShipSortValue order = Model::RelationShip::RelationShipSort::Get(initial->buttonType);
  OkButton->SetButtonType(initial->buttonType);
  // The stored order goes through the same methods as a tap. This also fills the OK button's
  // choice; without it, OK on an untouched popup would store default values.
  OnSetUpDownSortMenuViewType(static_cast<int>(order.sortAscDesc));
  OnSetStatusSortMenuViewType(static_cast<int>(order.sortElement));
  return true;
}

void UserSortingPopupParts::OnSetUpDownSortMenuViewType(int index) {
  upDownSortMenu->ShowOnly(index);
  // An index without a button leaves the earlier choice in place, so no such number is cast to the
  // enum.
  if (upDownSortMenu->ButtonOf(index)) OkButton->SetAscDesc(static_cast<UserSortAscDescEnum>(index));
}

void UserSortingPopupParts::OnSetStatusSortMenuViewType(int index) {
  statusSortMenu->ShowOnly(index);
  if (statusSortMenu->ButtonOf(index)) OkButton->SetElement(static_cast<UserSortElementEnum>(index));
}

}  // namespace Varek::View::Friend
