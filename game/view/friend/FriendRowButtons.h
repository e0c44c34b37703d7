#pragma once
#include "game/event_handler/friend/FriendRowEvents.h"
#include "game/view/common/BaseButton.h"

namespace Varek::View::Friend {

// In a row of the friends or followers: tells the screen whom it is about, and the popup that the answer belongs to.
template <class Interface, void (Interface::*operation)(const std::string&, int)>
class FriendRowButton : public Common::BaseButton<Interface> {
 public:
  void setTargetId(int value) { targetId = value; }

 private:
  void Execute(Interface& controller) override { (controller.*operation)(pagePopupName, targetId); }

  AUTHORED(std::string, pagePopupName);
  int targetId{};
};

class FriendAproveButton
    : public FriendRowButton<IFriendAproveEventHandler, &IFriendAproveEventHandler::OnAproveFriend> {};
class FriendFollowerDelButton
    : public FriendRowButton<IFriendFollowerDelEventHandler, &IFriendFollowerDelEventHandler::OnFollowerDelete> {};

}  // namespace Varek::View::Friend
