#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/quest_out_battle/QuestJoinEvents.h"
#include "game/view/quest_out_battle/QuestBossViews.h"

// The list of other players' battles.
namespace Varek::View::QuestOutBattle {

class QuestUnitReloadButton : public ClickButton<&IQuestJoinUpdateButtonEventHandller::OnClickUpdateButton> {};

class QuestJoinStageSelectButton : public BaseButton<IQuestJoinStageSelectButtonEventHandller> {
 public:
  void SetQuestDataId(int value) { questDataId = value; }

 private:
  void Execute(IQuestJoinStageSelectButtonEventHandller& controller) override {
    controller.OnClickJoinStageSelectButton(questDataId);
  }

  int questDataId{};
};

// One battle, with the weapons that its party has already.
class QuestUnitParts : public Component {
 public:
  void SetQuestUnitView(const QuestJoinStageModel& battle);
  void SetQuestTag(std::optional<QuestMapType> mapType, bool isJoin);
  void SetNotJoinQuestBg(const QuestJoinStageModel& battle);
  void SetJobRoleTypeNum(const QuestJoinStageDataModel& battle);

 private:
  WIRED(QuestBossDetailPopupButton, questBossDetailPopupButton);
  WIRED(Text, questStageLevelValueText);
  WIRED(Text, questStageApValueText);
  WIRED_LIST(Text, weaponIconCountValueText, 8);
  WIRED(QuestJoinStageSelectButton, questJoinStageSelectButton);
  WIRED(Image, unitQuestBlackBackGround);  // over all but the two names
  WIRED(Text, questStageNameValueText);
  WIRED(Text, friendUserNameValueText);
  WIRED(Text, friendListNotExpText);
  WIRED_LIST(Text, unitQuestListTag, 4);  // story, and closed; event, and closed
};

class QuestUnitTabButton : public BaseButton<IQuestJoinUpdateButtonEventHandller> {
 public:
  QuestUnitTopModel::TabType Tab() const { return tabType; }

  WIRED(Image, chosenImage);
  WIRED(Text, captionText);
  WIRED(Image, bellIcon);

 private:
  void Execute(IQuestJoinUpdateButtonEventHandller& controller) override { controller.OnClickTabButton(tabType); }

  AUTHORED(QuestUnitTopModel::TabType, tabType);
};

class QuestUnitTabMenuParts : public Component {
 public:
  void OnSetQuestUnitTabMenuViewType(QuestUnitTopModel::TabType chosen);
  void SetBellIcon(const QuestUnitTopModel& model);  // where friends or the guild are fighting

 private:
  WIRED_LIST(QuestUnitTabButton, tabButtons, 3);
};

class CombatRefineButton : public Button {
 public:
  WIRED(Text, captionText);
  WIRED(Image, onImage);
};

class QuestUnitTopView : public Component {
 public:
  void InitializeView(const QuestUnitTopModel& model);
  void SetQuestUnitTopView(QuestUnitTopModel::TabType tab);
  void SetCombatRefineButtonStatus();

  WIRED(CombatRefineButton, combatRefineButton);

 private:
  WIRED(QuestUnitTabMenuParts, questUnitTabMenuParts);
  WIRED(Text, unitQuestFriendMedalDescriptionText);
  WIRED(ListView, scroller);
  WIRED(Text, unitQuestNothingText);
  WIRED(QuestUnitReloadButton, questUnitReloadButton);
  WIRED_TEMPLATE(QuestUnitParts, questUnitParts);
  // Where the list stands, and how much lower than the screen it is: by itself, and under the words about medals.
  AUTHORED(Vector2, listPlace, -1.2f, -491.8f);
  AUTHORED(Vector2, listPlaceUnderMedals, -32.4f, -554.2f);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestUnitTopView;
}  // namespace Varek
