#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::Common {
class PopupView;
}
namespace Varek::View::Profile {
class UserNameEditPopupParts;
class UserCommentEditPopupParts;
}  // namespace Varek::View::Profile

namespace Varek::EventHandler::Profile {

// What the buttons of a profile and of its popups tell the screen. A profile of the championship answers some of them.
class IProfileEventHandler {
 public:
  virtual void OnUserNameOkButtonClicked(Ref<View::Profile::UserNameEditPopupParts> popup) = 0;
  virtual void OnUserCommentOkButtonClicked(Ref<View::Profile::UserCommentEditPopupParts> popup) = 0;
  virtual void OnProfileGuildButtonClicked(int guildDataId, bool isGuildAvailable, bool isJoinGuild) = 0;
  virtual void OnGuildInvitationButtonClicked(bool isGuildAvailable, bool isSelfGuildJoined) = 0;
  virtual void OnUnFollowButtonClicked() = 0;
  virtual void OnUnBlockButtonClicked() = 0;
  virtual void OnWeaponButtonClicked() = 0;
  virtual void OnNightmareButtonClicked() = 0;
  virtual void OnChatButtonClicked(bool canClick) = 0;
  virtual void OnUserTitleSelectButtonClicked() = 0;
};

// The list of the player's titles.
class IUserTitleSelectEventHandler {
 public:
  virtual void OnClickUserSelectTitleConfirmPopupButton(int userTitleMstId) = 0;
};

// The popup that asks about one of them. Id 0 takes the title off that is worn.
class IUserSetTitleEventHandler {
 public:
  virtual void OnClickUserSetTitleButton(int userTitleMstId, Ref<View::Common::PopupView> popupView) = 0;
};

}  // namespace Varek::EventHandler::Profile

namespace Varek {
using namespace EventHandler::Profile;
}  // namespace Varek
