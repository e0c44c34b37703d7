/*
 * Declares the two text popups of the profile and their OK buttons. An OK button finds the popup
 * around it and gives the whole popup to the event handler, which can then read the text or set an
 * error message on it. Title, message and close button come from the shared base class.
 */
#pragma once
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/configuration/GuildInputFields.h"

// Where players write what their profile says. The popups stay open until the server has agreed.
namespace Varek::View::Profile {

// Must sit inside the name popup in the scene, since it looks for it among its parents.
class UserNameOkButton : public BaseButton<IProfileEventHandler> {
  void Execute(IProfileEventHandler& controller) override {
    controller.OnUserNameOkButtonClicked(GetComponentInParent<UserNameEditPopupParts>());
  }
};

class UserCommentOkButton : public BaseButton<IProfileEventHandler> {
  void Execute(IProfileEventHandler& controller) override {
    controller.OnUserCommentOkButtonClicked(GetComponentInParent<UserCommentEditPopupParts>());
  }
};

// Leaves SetData to the subclasses, whose InitialData differ.
class ProfileTextPopup : public PopupView {
 public:
  void SetErrorMessage(const std::string& text);

 protected:
  WIRED(Text, titleText);
  WIRED(Text, errorMessage);
  WIRED(HidePagePopupButton, closeButton);
};

class UserNameEditPopupParts : public ProfileTextPopup {
 public:
  // Used for both the price in the text and the balance check, so the two stay in step.
  static constexpr int useCrystal = 10;  // what a new name costs

  struct InitialData {
    // A non-empty errorMessage is shown as soon as the popup is filled, unless crystals are short.
    std::string userName, errorMessage;
  };
  bool SetData(const BaseInitialData& data) override;
  // Reflects the crystals at the last SetData; it isn't recalculated when the balance changes.
  bool IsCanUpdateUserName() const { return isCanUpdateName; }
  // Refers to the field's own text, so copy it if it must outlast later typing.
  const std::string& UserName() const { return userNameInputField->GetText(); }
  void UserNameOnValueChange(const std::string& text);

 protected:
  void OnCreate() override;

 private:
  WIRED(NameInputField, userNameInputField);
  WIRED(Text, useCrystalText);
  WIRED(Text, currentCrystalValueText);
  WIRED(Text, afterCrystalValueText);
  WIRED(UserNameOkButton, okButton);
  // True until SetData has compared the balance with the price.
  bool isCanUpdateName = true;
};

class UserCommentEditPopupParts : public ProfileTextPopup {
 public:
  struct InitialData {
    std::string userComment, errorMessage;
  };
  bool SetData(const BaseInitialData& data) override;
  const std::string& UserComment() const { return userCommentInputField->GetText(); }
  // This and the next method apply the guild comment field's handling to profile comments, so a
  // change there also affects this popup.
  void UserCommentOnValueChange(const std::string& text) { userCommentInputField->GuildCommentOnValueChange(text); }
  void UserCommentOnEndEdit(const std::string& text) { userCommentInputField->GuildCommentOnEndEdit(text); }

 private:
  WIRED(Guild::GuildCommentInputField, userCommentInputField);
  WIRED(UserCommentOkButton, okButton);
};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::UserCommentEditPopupParts;
using View::Profile::UserNameEditPopupParts;
}  // namespace Varek
