/*
 * Connects the buttons of the friend screens with their event handlers. The plain ones name a
 * handler method as template argument and pass nothing to it. Those that open a popup share
 * FriendPopupButton, which adds the popup's name to the call, so that one button class can serve
 * whatever popup its scene asks for.
 */
#pragma once
#include "game/event_handler/friend/FriendEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Friend {

class FollowListButton : public ClickButton<&IFollowListButtonEventHandler::OnFollowListButtonClicked> {};
class FollowerListButton : public ClickButton<&IFollowerListButtonEventHandler::OnFollowerListButtonClicked> {};
class FollowerListDeleteButton
    : public ClickButton<&IFollowerListDeleteButtonEventHandler::OnFollowerListDeleteButtonClicked> {};
class BlockListButton : public ClickButton<&IBlockListButtonEventHandler::OnBlockListButtonClicked> {};
class FriendRecommendButton : public ClickButton<&IFriendRecommendButtonEventHandler::OnFriendRecommendButtonClicked> {
};
class LineButton : public ClickButton<&ILineButtonEventHandler::OnLineButtonClicked> {};
class TwitterButton : public ClickButton<&ITwitterButtonEventHandler::OnTwitterButtonClicked> {};
class FaceBookButton : public ClickButton<&IFacebookButtonEventHandler::OnFacebookButtonClicked> {};

// Lets the screen open the popup that scene data names.
template <class Interface, void (Interface::*operation)(const std::string&)>
class FriendPopupButton : public BaseButton<Interface> {
 public:
  // Replaces the name from the scene data; the next click uses it.
  void SetPagePopUpName(const std::string& value) { pagePopUpName = value; }

 private:
  // The method is a template argument, so a subclass needs no code: FriendSearchButton ends up
  // calling ShowSearchFriendPopup(pagePopUpName).
  void Execute(Interface& controller) override { (controller.*operation)(pagePopUpName); }

  AUTHORED(std::string, pagePopUpName);
};

class FriendSearchButton
    : public FriendPopupButton<IFriendSearchPopupEventHandler, &IFriendSearchPopupEventHandler::ShowSearchFriendPopup> {
};
class FriendPassIssueButton
    : public FriendPopupButton<IFriendPassIssueEventHandler, &IFriendPassIssueEventHandler::OnFriendPassIssue> {};
class FriendPassRegistButton
    : public FriendPopupButton<IFriendPassRegistEventHandler, &IFriendPassRegistEventHandler::OnFriendPassRegist> {};

}  // namespace Varek::View::Friend
