/*
 * Declares the friend popups together with the OK buttons inside them. A number popup's button
 * looks up the popup around it and passes it to the event handler, which can read the number from
 * it and write an error message back. The sorting popup works the other way: it pushes each choice
 * into its button ahead of the click.
 */
#pragma once
#include "engine/ui/control/InputField.h"
#include "game/event_handler/friend/FriendEvents.h"
#include "game/model/relation_ship/RelationShipSort.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Friend {

using Data::RelationShip::UserSortAscDescEnum;
using Data::RelationShip::UserSortElementEnum;
using Model::RelationShip::RelationShipListButtonType;

// Passes the popup and not just its text, so that the handler can answer in the same popup through
// SetErrorMessage.
class FriendSearchOkButton : public BaseButton<IFriendSearchOKButtonEventHandler> {
  void Execute(IFriendSearchOKButtonEventHandler& controller) override {
    controller.OnSearchFriend(GetComponentInParent<FriendIdSearchPopupParts>());
  }
};

// Has to sit below a FriendPassInputPopupParts in the scene, since that is where it looks for the
// number.
class FriendPassDialogInputOkButton : public BaseButton<IFriendPassRegistDialogOkButtonEventHandler> {
  void Execute(IFriendPassRegistDialogOkButtonEventHandler& controller) override {
    controller.OnFriendPassRegistDialogOkButton(GetComponentInParent<FriendPassInputPopupParts>());
  }
};

// Asks for a number. It stays open until somebody has been found by it.
class FriendNumberPopup : public PopupView {
 public:
  struct InitData {
    std::string errorMessage;
  };
  bool SetData(const BaseInitialData& data) override;
  void SetErrorMessage(const std::string& text);
  // Stays a string, which keeps leading zeros. Only FriendPassInputPopupParts reduces the input to
  // digits.
  const std::string& Number() const { return passInputField->GetText(); }

 protected:
  WIRED(Text, titleText);
  WIRED(InputField, passInputField);
  WIRED(Text, errorMessage);
  WIRED(HidePagePopupButton, closeButton);
};

class FriendIdSearchPopupParts : public FriendNumberPopup {
  WIRED(FriendSearchOkButton, okButton);
};

class FriendPassInputPopupParts : public FriendNumberPopup {
 public:
  void OnValueChanged_FriendPassInputField(const std::string& text);  // leaves the digits

 private:
  void OnCreate() override;

  WIRED(FriendPassDialogInputOkButton, okButton);
};

// Shows the number by which somebody finds the player.
class FriendPassGeneratePopupParts : public PopupView {
 public:
  struct InitData {
    // As an int it has no leading zeros; SetData puts them back for display.
    int FriendPassNumber{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, friendPassValueText);
  WIRED(HidePagePopupButton, closeButton);
};

// Keeps the order for the list, and then tells the screen.
class RelationShipSortPopupOkButton : public BaseButton<IRelationShipSortPopupOkButtonEventHandler> {
 public:
  // Names the list whose order a click stores. Without this call it would be that of the enum's
  // zero value.
  void SetButtonType(RelationShipListButtonType value) { buttonType = value; }
  void SetAscDesc(UserSortAscDescEnum value) { choice.sortAscDesc = value; }
  void SetElement(UserSortElementEnum value) { choice.sortElement = value; }

 private:
  void Execute(IRelationShipSortPopupOkButtonEventHandler& controller) override;

  RelationShipListButtonType buttonType{};
  // Both halves are stored together on a click, so both have to be set even if the player changes
  // just one.
  RelationShipSortValue choice;
};

// Lets the player choose direction and criterion for one list. A tap changes only the button's
// pending choice; the stored order stays as it is until OK is clicked.
class UserSortingPopupParts : public PopupView {
 public:
  struct InitData {
    RelationShipListButtonType buttonType{};
  };
  bool SetData(const BaseInitialData& data) override;
  void OnSetUpDownSortMenuViewType(int index);  // a UserSortAscDescEnum
  void OnSetStatusSortMenuViewType(int index);  // a UserSortElementEnum

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  // The index of a button in this row and in the next is cast straight to the enum, so the buttons
  // have to stand in the order of the enum values.
  WIRED(CardList::ChoiceRow, upDownSortMenu);
  WIRED(CardList::ChoiceRow, statusSortMenu);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(RelationShipSortPopupOkButton, OkButton);
};

}  // namespace Varek::View::Friend

namespace Varek {
using View::Friend::FriendIdSearchPopupParts;
using View::Friend::FriendPassGeneratePopupParts;
using View::Friend::FriendPassInputPopupParts;
using View::Friend::UserSortingPopupParts;
}  // namespace Varek
