#pragma once
#include "engine/states/StateGraph.h"
#include "game/Varek.h"

namespace Varek::Manager::QuestBattle {

class QuestTutorialController;

// A state of the tutorial's battle. It stands on the controller's object.
class QuestTutorialFsmBase : public StateBehaviour {
 public:
  StateLink onFinish;

  virtual void OnSkillAttack(int cardDataId, int cardMstId) {}

 protected:
  void OnCreate() override;

  Ref<QuestTutorialController> controller;
};

void AddQuestTutorialStates(StateGraph& graph);

}  // namespace Varek::Manager::QuestBattle
