/*
 * Gives buttons that carry a user's id and pass it to one handler method when pressed. Follow and
 * release share all their code and differ in the method given as template argument.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestPartyEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::QuestOutBattle {

// A button beside another member of the party.
template <void (IQuestRelationshipButtonEventHandller::*Operation)(int)>
class QuestFriendButton : public BaseButton<IQuestRelationshipButtonEventHandller> {
 public:
  void SetUserId(int value) { userId = value; }

 private:
  void Execute(IQuestRelationshipButtonEventHandller& controller) override { (controller.*Operation)(userId); }

  // Stays 0 until SetUserId is called, so a row must set it before its button can be pressed.
  int userId{};
};

class QuestFriendFollowButton : public QuestFriendButton<&IQuestRelationshipButtonEventHandller::OnClickFollow> {};
class QuestFriendReleaseButton : public QuestFriendButton<&IQuestRelationshipButtonEventHandller::OnClickRelease> {};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestFriendFollowButton;
using View::QuestOutBattle::QuestFriendReleaseButton;
}  // namespace Varek
