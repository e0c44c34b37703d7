#pragma once

namespace Varek::EventHandler::QuestOutBattle {

// The filter of the battles that can be joined has been stored.
class ICombatRefineOkButtonEventHandler {
 public:
  virtual void OnCombatRefineOkButtonClicked() = 0;  // after the one below; the popup is still open
  virtual void OnCombatRefineValueChanged() = 0;
};

// The buttons beside the other members of a party.
class IQuestRelationshipButtonEventHandller {
 public:
  virtual void OnClickFollow(int userId) = 0;
  virtual void OnClickRelease(int userId) = 0;  // ends the following
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using EventHandler::QuestOutBattle::ICombatRefineOkButtonEventHandler;
using EventHandler::QuestOutBattle::IQuestRelationshipButtonEventHandller;
}  // namespace Varek
