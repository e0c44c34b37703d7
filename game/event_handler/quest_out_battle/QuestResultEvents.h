#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::QuestOutBattle {

class IQuestResultOkButtonEventHandller {
 public:
  virtual void OnClickOkButton() = 0;
};

class IQuestResultRestartButtonEventHandller {
 public:
  virtual void OnClickRestartButton() = 0;
  virtual void OnClickNextStageButton(int nextStageMstId) = 0;
};

class IQuestResultMissionPopupButtonEventHandller {
 public:
  virtual void OnClickMissionPopupButton() = 0;
};

// The popup of the first clear has been closed.
class IQuestResultEffectEventHandller {
 public:
  virtual void OnCompleteBonusEffect() = 0;
};

// The boxes begin to open.
class IQuestResultTutorialEventHandller {
 public:
  virtual void ExcuteQuestResultTutorial() = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using namespace EventHandler::QuestOutBattle;
}  // namespace Varek
