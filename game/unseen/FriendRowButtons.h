// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/FriendRowEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Friend {

// In a row of the friends or followers: tells the screen whom it is about, and the popup that the answer belongs to.
template <class Interface, void (Interface::*operation)(const std::string&, int)>
class FriendRowButton : public Common::BaseButton<Interface> {
 public:
  void SetTargetId(int value) { targetId = value; }
  void SetPagePopUpName(const std::string& value) { pagePopupName = value; }

 private:
  void Execute(Interface& controller) override { (controller.*operation)(pagePopupName, targetId); }

  AUTHORED(std::string, pagePopupName);
  int targetId{};
};

class FriendAproveButton
    : public FriendRowButton<IFriendAproveEventHandler, &IFriendAproveEventHandler::OnAproveFriend> {};
class FriendFollowerDelButton
    : public FriendRowButton<IFriendFollowerDelEventHandler, &IFriendFollowerDelEventHandler::OnFollowerDelete> {};
class FriendDeleteButton
    : public FriendRowButton<IFriendDeleteButtionEventHandler, &IFriendDeleteButtionEventHandler::OnShowPopupView> {};
class FriendFollowButton
    : public FriendRowButton<IFriendRecommendEventHandler, &IFriendRecommendEventHandler::OnFollowFriendPopUp> {};
class FriendRegistButton
    : public FriendRowButton<IFriendRegistEventHandler, &IFriendRegistEventHandler::OnRegistFriend> {};
class FriendUnblockButton
    : public FriendRowButton<IFriendUnblockEventHandler, &IFriendUnblockEventHandler::OnUnblockPopUp> {};

class FriendTransSceneButton : public Common::BaseButton<IFriendTransSceneEventHandler> {
  void Execute(IFriendTransSceneEventHandler& controller) override {
    controller.TransitionSceneFriend(sceneName, pageMode);
  }

  AUTHORED(std::string, sceneName);
  AUTHORED(int, pageMode);
};

class FriendViewChangeButton : public Common::BaseButton<IFriendViewChangeEventHandler> {
  void Execute(IFriendViewChangeEventHandler& controller) override { controller.OnChangeView(viewFlg); }

  AUTHORED(bool, viewFlg);
};

// Nobody has ever given it a task.
class FriendPageSortButton : public Button {
  AUTHORED(std::string, pagePopUpName);
};

}  // namespace Varek::View::Friend
