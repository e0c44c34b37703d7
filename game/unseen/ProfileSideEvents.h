// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::Common {
// Declares the calls by which the profile's buttons reach a screen. Each interface has a single
// operation, so a screen takes on just those that it can answer, and a button depends on no more
// than the one it calls. PopupView is merely declared here, which is enough for a Ref in a
// signature and spares the handlers its header.
class PopupView;
}

// What the buttons of the profile's side popups tell a screen, each with the popup that it stands in.
namespace Varek::EventHandler::Profile {

using ProfilePopup = Ref<View::Common::PopupView>;

class IProfileEditUserNameViewEventHandler {
 public:
  virtual void OnEditUserNameView(ProfilePopup popup) = 0;
};
class IProfileNameChangeLogViewEventHandler {
 public:
  virtual void OnNameChangeLogView(ProfilePopup popup) = 0;
};
class IProfileEditCommentViewEventHandler {
 public:
  virtual void OnEditCommentView(ProfilePopup popup) = 0;
};
class IProfileLeaderCardViewEventHandler {
 public:
  virtual void OnLeaderCardView(ProfilePopup popup) = 0;
};
// The step after OnEditUserNameView: that call names just the popup, this one brings the written
// name. It comes by reference, so a handler that needs it after returning must keep a copy.
class IProfileEditUserNameEventHandler {
 public:
  virtual void OnEditUserName(const std::string& userName, ProfilePopup popup) = 0;
};
// The same holds for the comment's reference.
class IProfileEditCommentEventHandler {
 public:
  virtual void OnEditComment(const std::string& comment, ProfilePopup popup) = 0;
};
class IProfileFriendFollowEventHandler {
 public:
  virtual void OnFriendFollow(ProfilePopup popup) = 0;
};
class IProfileFriendDeleteEventHandler {
 public:
  virtual void OnFriendDelete(ProfilePopup popup) = 0;
};
class IProfileFriendBlockEventHandler {
 public:
  virtual void OnFriendBlock(ProfilePopup popup) = 0;
};
class IProfileFriendUnblockEventHandler {
 public:
  virtual void OnFriendUnblock(ProfilePopup popup) = 0;
};
class IProfileChatEnterEventHandler {
 public:
  virtual void OnChatEnterVisit(ProfilePopup popup) = 0;
};
class IProfileGuildInviteEventHandler {
 public:
  virtual void OnGuildInvite(ProfilePopup popup) = 0;
};
class IProfileAppealCardConfirmEventHandler {
 public:
  virtual void OnAppealCardConfirm(ProfilePopup popup) = 0;
};

// These last interfaces pass no popup, so a handler that wants to close or change one must find it
// by other means.
class IProfileContactViewEventHandler {
 public:
  virtual void OnContactViewProfile() = 0;
};
class IProfileEditViewEventHandler {
 public:
  virtual void OnEditViewProfile() = 0;
};
class IProfileGvgStatusViewEventHandler {
 public:
  virtual void OnGvgStatusView() = 0;
};
class IGuildEnterEventHandler {
 public:
  virtual void OnGuildEnterVisit() = 0;
};
class ICopyEventHandler {
 public:
  virtual void OnCopyButton() = 0;
};

}  // namespace Varek::EventHandler::Profile
