#pragma once
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Toggle.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/event_handler/quest_out_battle/QuestPartyEvents.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::QuestOutBattle {

// Keeps the player's choice until it is tapped.
class CombatRefineOkButton : public BaseButton<ICombatRefineOkButtonEventHandler> {
 public:
  const CombatRefinementConfigValue& ConfigValue() const { return configValue; }
  void Reload() { configValue = CombatRefinementConfigValue::GetConfigValue(); }
  void SetIsIncludeQuest(bool value) { configValue.isIncludeQuest = value; }
  void SetQuestAreaMstIdList(bool eventToggleFlag, const std::vector<int>& questAreaMstIdList);
  void SwitchAllOff();                                           // also events that are over, which have no banner
  void AddNewEvent(const std::vector<int>& questAreaMstIdList);  // those that it doesn't know yet are on

 private:
  void Execute(ICombatRefineOkButtonEventHandler& controller) override;

  CombatRefinementConfigValue configValue;
};

// One event. It stands for the areas of both levels.
class CombatRefineEventBanner : public Component {
 public:
  void SetData(const QuestScheduleMstModel& schedule, std::vector<int> areaMstIds);
  void SetEventToggleOnOff(bool isOn) { eventToggle->SetOnSilently(isOn); }
  void Reset() { eventToggle->SetOn(false); }

 protected:
  void OnCreate() override { eventToggle->onValueChanged.Add({this, &CombatRefineEventBanner::OnEventToggleClicked}); }

 private:
  void OnEventToggleClicked(bool isOn);

  WIRED(Toggle, eventToggle);
  WIRED(Image, questEventBannerImage);

  std::vector<int> questAreaMstIdList;
};

// Narrows the battles that can be joined to some events. Nothing of the choice is stored until OK.
class CombatRefinementPopup : public PopupView {
 public:
  void OnEventToggleValueChanged(bool eventToggleFlag, const std::vector<int>& questAreaMstIdList) {
    combatRefineOkButton->SetQuestAreaMstIdList(eventToggleFlag, questAreaMstIdList);
  }
  void OnIncludeQuestButtonClicked(bool flag);
  void OnResetButtonClicked();

 protected:
  void OnStart() override;

 private:
  Routine Load();
  void AddBanner(const QuestEventAreaModel& event);

  WIRED(Text, titleText);
  WIRED(Toggle, includeQuestToggle);
  WIRED(Text, eventsText);
  WIRED(ScrollView, parent);
  WIRED_TEMPLATE(CombatRefineEventBanner, bannerTemplate);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(Button, resetButton);
  WIRED(CombatRefineOkButton, combatRefineOkButton);
};

}  // namespace Varek::View::QuestOutBattle
