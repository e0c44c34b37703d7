/*
 * Two interfaces of one call each, for approving a friend and for deleting a follower; both pass a
 * popup's name and the target's id.
 */
#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::EventHandler::Friend {

class IFriendAproveEventHandler {
 public:
  virtual void OnAproveFriend(const std::string& pagePopUpName, int targetId) = 0;
};

class IFriendFollowerDelEventHandler {
 public:
  virtual void OnFollowerDelete(const std::string& pagePopUpName, int targetId) = 0;
};

}  // namespace Varek::EventHandler::Friend

namespace Varek {
using EventHandler::Friend::IFriendAproveEventHandler;
using EventHandler::Friend::IFriendFollowerDelEventHandler;
}  // namespace Varek
