#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::Friend {
class FriendIdSearchPopupParts;
class FriendPassInputPopupParts;
}  // namespace Varek::View::Friend

// What the buttons of the friends' screens tell them.
namespace Varek::EventHandler::Friend {

// The lists that the first screen leads to.
class IFollowListButtonEventHandler {
 public:
  virtual void OnFollowListButtonClicked() = 0;
};
class IFollowerListButtonEventHandler {
 public:
  virtual void OnFollowerListButtonClicked() = 0;
};
class IFollowerListDeleteButtonEventHandler {
 public:
  virtual void OnFollowerListDeleteButtonClicked() = 0;
};
class IBlockListButtonEventHandler {
 public:
  virtual void OnBlockListButtonClicked() = 0;
};

// The ways to find somebody, and to be found. The names are those of the popups to open.
class IFriendSearchPopupEventHandler {
 public:
  virtual void ShowSearchFriendPopup(const std::string& pagePopUpName) = 0;
};
class IFriendSearchOKButtonEventHandler {
 public:
  virtual void OnSearchFriend(Ref<View::Friend::FriendIdSearchPopupParts> friendIdSearchPopupParts) = 0;
};
class IFriendPassIssueEventHandler {
 public:
  virtual void OnFriendPassIssue(const std::string& pagePopUpName) = 0;
};
class IFriendPassRegistEventHandler {
 public:
  virtual void OnFriendPassRegist(const std::string& pagePopUpName) = 0;
};
class IFriendPassRegistDialogOkButtonEventHandler {
 public:
  virtual void OnFriendPassRegistDialogOkButton(Ref<View::Friend::FriendPassInputPopupParts> popup) = 0;
};
class IFriendRecommendButtonEventHandler {
 public:
  virtual void OnFriendRecommendButtonClicked() = 0;
};
class ILineButtonEventHandler {
 public:
  virtual void OnLineButtonClicked() = 0;
};
class ITwitterButtonEventHandler {
 public:
  virtual void OnTwitterButtonClicked() = 0;
};
class IFacebookButtonEventHandler {
 public:
  virtual void OnFacebookButtonClicked() = 0;
};

class IRelationShipSortPopupOkButtonEventHandler {
 public:
  virtual void OnRelationshipSortPopupOkButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Friend

namespace Varek {
using namespace EventHandler::Friend;
}
