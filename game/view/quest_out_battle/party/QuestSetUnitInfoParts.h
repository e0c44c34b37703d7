/*
 * Declares the toggles for the joining setting, the list of chosen friends, and the part that ties
 * them together. A pressed toggle reports its own type to the handler and doesn't light itself.
 * The lights change when SetView passes the new type down through SetToggle to every toggle.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestJoinEvents.h"
#include "game/view/quest_out_battle/party/QuestFriendSelectViews.h"

// The setting of who may join the player's battles.
namespace Varek::View::QuestOutBattle {

class QuestUnitFriendSelectButton : public ClickButton<&IQuestSetUnitInfoEventHandller::OnClickFriendSelectButton> {};

class QuestUnitInfoToggleButton : public BaseButton<IQuestSetUnitInfoEventHandller> {
 public:
  // Each toggle compares for itself, so lighting the new one and putting out the old one happen in
  // the same pass.
  void SetQuestSetUnitInfoToggle(QuestSetUnitInfoViewType chosen) { Card::ShowPart(toggleOnImage, chosen == viewType); }

 private:
  void Execute(IQuestSetUnitInfoEventHandller& controller) override { controller.OnClickToggleButton(viewType); }

  WIRED(Text, captionText);
  WIRED(Image, toggleOnImage);
  // Nothing in this class assigns it, and it serves both as the value reported on a press and as
  // the one compared with the choice.
  AUTHORED(QuestSetUnitInfoViewType, viewType);
};

class QuestSetUnitInfoToggleParts : public Component {
 public:
  void SetToggle(QuestSetUnitInfoViewType chosen);

 private:
  WIRED_LIST(QuestUnitInfoToggleButton, toggles, 5);
};

// The friends who have been chosen.
class JoinFriendListView : public Component {
 public:
  void Initialize(const QuestFriendModels& friends);
  // Adds one row at the end and leaves the others alone.
  void AddItem(const Ptr<QuestFriendModel>& member);

 private:
  WIRED(ScrollView, joinFriendListScrollView);
  WIRED_TEMPLATE(QuestJoinFriendParts, rowTemplate);
  std::vector<Ref<QuestJoinFriendParts>> questJoinFriendPartsList;
};

// The part about the chosen friends is dimmed under every other setting.
class QuestSetUnitInfoParts : public Component {
 public:
  void Initialize(const QuestSetUnitInfoModel& model);
  void SetView(QuestSetUnitInfoViewType viewType);

 private:
  WIRED(QuestSetUnitInfoToggleParts, setUnitInfoToggleParts);
  WIRED(Text, joinFriendDescriptionText);
  WIRED(QuestUnitFriendSelectButton, friendSelectButton);
  WIRED(JoinFriendListView, joinFriendListView);
  WIRED(Text, joinFriendNothingText);
  WIRED(Image, nothingGroundImage);
  // Remembered from the last Initialize, so that SetView can be called with nothing but a type.
  bool hasJoinFriend{};
};

}  // namespace Varek::View::QuestOutBattle
