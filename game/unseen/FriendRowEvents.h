// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::EventHandler::Friend {

// Declares what a screen must answer when a button of a friend row, a scene change or a view
// change is pressed. The buttons hold the arguments and call the one method of their interface.
// Six of the methods share the parameters (const std::string&, int), because FriendRowButton takes
// them as a member pointer of just that type; a changed signature no longer fits the template.
class IFriendAproveEventHandler {
 public:
  // The id is the one last given to the button's SetTargetId, or 0 if there was none.
  virtual void OnAproveFriend(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendFollowerDelEventHandler {
 public:
  virtual void OnFollowerDelete(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendDeleteButtionEventHandler {
 public:
  virtual void OnShowPopupView(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendRecommendEventHandler {
 public:
  virtual void OnFollowFriendPopUp(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendRegistEventHandler {
 public:
  virtual void OnRegistFriend(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendUnblockEventHandler {
 public:
  virtual void OnUnblockPopUp(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendTransSceneEventHandler {
 public:
  // Both values are authored on the button, not set per row.
  virtual void TransitionSceneFriend(const std::string& sceneName, int pageMode) = 0;
};

class IFriendViewChangeEventHandler {
 public:
  virtual void OnChangeView(bool viewFlg) = 0;
};

}  // namespace Varek::EventHandler::Friend

namespace Varek {
using EventHandler::Friend::IFriendAproveEventHandler;
using EventHandler::Friend::IFriendDeleteButtionEventHandler;
using EventHandler::Friend::IFriendFollowerDelEventHandler;
using EventHandler::Friend::IFriendRecommendEventHandler;
using EventHandler::Friend::IFriendRegistEventHandler;
using EventHandler::Friend::IFriendTransSceneEventHandler;
using EventHandler::Friend::IFriendUnblockEventHandler;
using EventHandler::Friend::IFriendViewChangeEventHandler;
}  // namespace Varek
