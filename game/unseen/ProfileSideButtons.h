// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Text.h"
#include "game/unseen/ProfileSideEvents.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Profile {

using namespace EventHandler::Profile;

// Tells the screen in which popup it was touched.
template <class Interface, void (Interface::*operation)(ProfilePopup)>
class ProfilePopupButton : public BaseButton<Interface> {
  // Turns touches on the buttons of a profile into calls on the screen's event handlers. The
  // operation is a template argument, a pointer to a member of the handler interface, so a button
  // needs no code of its own and each empty class below merely binds one operation to a type that
  // can be wired by name. Execute receives the handler and calls the operation with the popup
  // found among the button's parents. Buttons based on ClickButton pass nothing along.
  void Execute(Interface& controller) override {
    (controller.*operation)(this->template GetComponentInParent<PopupView>());
  }
};

// The same with what the player has written.
template <class Interface, void (Interface::*operation)(const std::string&, ProfilePopup)>
class ProfileTextButton : public BaseButton<Interface> {
 public:
  // Has to be set before the button is touched, since Execute reads through it. The popups do this
  // in their SetData.
  Ref<Text> text;

 private:
  // Reads the text at the moment of the touch, so the handler gets the latest words and not those
  // from when the popup opened.
  void Execute(Interface& controller) override {
    (controller.*operation)(text->GetText(), this->template GetComponentInParent<PopupView>());
  }
};

// Carries no name: it tells the screen just the popup. The new name is sent by
// ProfileEditUserNameButton.
class ProfileEditMenuNameChangeButton
    : public ProfilePopupButton<IProfileEditUserNameViewEventHandler,
                                &IProfileEditUserNameViewEventHandler::OnEditUserNameView> {};
class ProfileEditMenuNameChangeLogButton
    : public ProfilePopupButton<IProfileNameChangeLogViewEventHandler,
                                &IProfileNameChangeLogViewEventHandler::OnNameChangeLogView> {};
class ProfileEditMenuCommentButton
    : public ProfilePopupButton<IProfileEditCommentViewEventHandler,
                                &IProfileEditCommentViewEventHandler::OnEditCommentView> {};
class ProfileEditMenuLeaderCardButton
    : public ProfilePopupButton<IProfileLeaderCardViewEventHandler,
                                &IProfileLeaderCardViewEventHandler::OnLeaderCardView> {};
// ProfileEditUserNamePopupView gives it the text that follows the input field.
class ProfileEditUserNameButton
    : public ProfileTextButton<IProfileEditUserNameEventHandler, &IProfileEditUserNameEventHandler::OnEditUserName> {};
// Gets its text in the same way from ProfileEditCommentPopupView.
class ProfileEditCommentButton
    : public ProfileTextButton<IProfileEditCommentEventHandler, &IProfileEditCommentEventHandler::OnEditComment> {};
class ProfileFriendFollowButton
    : public ProfilePopupButton<IProfileFriendFollowEventHandler, &IProfileFriendFollowEventHandler::OnFriendFollow> {};
class ProfileFriendDeleteButton
    : public ProfilePopupButton<IProfileFriendDeleteEventHandler, &IProfileFriendDeleteEventHandler::OnFriendDelete> {};
class ProfileFriendBlockButton
    : public ProfilePopupButton<IProfileFriendBlockEventHandler, &IProfileFriendBlockEventHandler::OnFriendBlock> {};
class ProfileFriendUnblockButton : public ProfilePopupButton<IProfileFriendUnblockEventHandler,
                                                             &IProfileFriendUnblockEventHandler::OnFriendUnblock> {};
// Bound to the operation for entering a chat; it passes the popup and no message.
class ProfileContactMessageButton
    : public ProfilePopupButton<IProfileChatEnterEventHandler, &IProfileChatEnterEventHandler::OnChatEnterVisit> {};
class ProfileGuildInviteButton
    : public ProfilePopupButton<IProfileGuildInviteEventHandler, &IProfileGuildInviteEventHandler::OnGuildInvite> {};
class ProfileAppealCardConfirmButton
    : public ProfilePopupButton<IProfileAppealCardConfirmEventHandler,
                                &IProfileAppealCardConfirmEventHandler::OnAppealCardConfirm> {};

// From here on the handlers' methods take no parameters, so a screen does not learn from the call
// where the button stands.
class ProfileContactViewButton : public ClickButton<&IProfileContactViewEventHandler::OnContactViewProfile> {};
class ProfileEditViewButton : public ClickButton<&IProfileEditViewEventHandler::OnEditViewProfile> {};
class ProfileGvgStatusViewButton : public ClickButton<&IProfileGvgStatusViewEventHandler::OnGvgStatusView> {};
class ProfileGuildEnterVisitButton : public ClickButton<&IGuildEnterEventHandler::OnGuildEnterVisit> {};
// The call does not say what to copy, so the handler has to know that itself.
class CopyButton : public ClickButton<&ICopyEventHandler::OnCopyButton> {};

}  // namespace Varek::View::Profile
