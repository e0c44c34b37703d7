#pragma once
#include "game/event_handler/quest_out_battle/QuestScreenEvents.h"
#include "game/event_handler/quest_out_battle/QuestStandByEvents.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/text/BaseInputField.h"

// Small pieces that the quest screens place.
namespace Varek::View::QuestOutBattle {

class ShowSortSettingPopupButton
    : public ClickButton<&IQuestFriendSelectEventHandller::OnClickShowSortSettingPopupButton> {};

class QuestNameSearchInputField : public BaseInputField<IQuestFriendSelectEventHandller> {
  void ExecuteEndEdit(IQuestFriendSelectEventHandller& controller, const std::string& inputFieldText) override {
    controller.OnEndEditNameSearchInputField(inputFieldText);
  }
};

class TutorialQuestStartButton
    : public ClickButton<&ITutorialQuestUnitStandByEventHandller::OnClickTutorialStartButton> {};

// Leads to where an event's collected item is exchanged.
class TransitionCollectItemExchangesButton : public BaseButton<ITransitionCollectItemExchangesEventHandller> {
 public:
  void Init(int itemMstId, const std::string& targetSceneName, const std::string& text) {
    SetLabel(text);
    objectId = itemMstId;
    sceneName = targetSceneName;
  }

 private:
  void Execute(ITransitionCollectItemExchangesEventHandller& controller) override {
    controller.OnClickTransitionCollectItemExchangesButton(objectId, sceneName);
  }

  int objectId{};
  std::string sceneName;
};

// A piece of the tournament arc's line.
class StoryIrregularLineParts : public Component {
 public:
  // Lets the line reach the bottom of the piece.
  void SetRootLine() {
    auto& line = questRootLineImage->GetObject().GetTransform();
    line.SetAnchors({line.AnchorMin().x, 0}, line.AnchorMax());
  }

 private:
  WIRED(Image, questRootLineImage);
};

}  // namespace Varek::View::QuestOutBattle
