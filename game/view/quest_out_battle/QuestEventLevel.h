#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Model::QuestOutBattle {
struct QuestStageMenuModel;
}

namespace Varek::View::QuestOutBattle {

// Which level a map is at, and the button to the other one.
class QuestLevelSwitch : public Component {
 public:
  // For the screen to listen to.
  Event<QuestLevelType> onLevelChosen;

  void Show(QuestLevelType level, bool canHardMode);
  void HideAll();

 private:
  void OnCreate() override;
  void SetHardAvailable(bool isAvailable);

  WIRED(Text, questMapNormalLevelValueImage);
  WIRED(Text, questMapHardLevelValueImage);
  WIRED(Button, questNormalButton);
  WIRED(Button, questHardButton);
  std::optional<Color> hardTextColor;  // as the layout has it
};

// The same in an event, where it shows only when the event has several levels.
class QuestEventLevel : public Component {
 public:
  WIRED_SELF(QuestLevelSwitch, levelSwitch);

  void Initialize(const QuestStageMenuModel& menu) { SetQuestMapLevelView(menu); }
  void SetQuestMapLevelView(const QuestStageMenuModel& menu);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestEventLevel;
using View::QuestOutBattle::QuestLevelSwitch;
}  // namespace Varek
