#pragma once
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

// What the quest menu, the library, the area map and the stage list hear from their views.
namespace Varek::EventHandler::QuestOutBattle {

enum class QuestSelectMenuType { Story, Event, Unit, UnitSetting, Library };
enum class QuestAreaMenuEffectViewType { Chapter, Story };

class IQuestSelectMenuButtonEventHandller {
 public:
  virtual void OnSelectMenuButton(QuestSelectMenuType type) = 0;
};

class IQuestSelectMapButtonEventHandller {
 public:
  virtual void OnClickSelectMapButton(int questMapMstId) = 0;
};

class IQuestSelectAreaButtonEventHandller {
 public:
  virtual void OnClickSelectAreaButton(int questAreaMstId, int characterOrderNo, QuestAreaStatus areaStatus) = 0;
};

class IQuestSelectStageButtonEventHandller {
 public:
  virtual void OnClickSelectStageButton(int questStageMstId, QuestStageStatueType stageStatus) = 0;
};

class IQuestChangeMapLevelButtonEventHandller {
 public:
  virtual void OnClickChangeMapLevelButton(QuestLevelType questLevelType) = 0;
};

// The player has closed the panel that tells of a new chapter or story.
class IQuestOutBattleAnimationEventHandler {
 public:
  virtual void OnFinishNewRelease(QuestAreaMenuEffectViewType viewType) = 0;
};

class IQuestAreaMovieEventHandller {
 public:
  virtual void OnClickQuestNoticeMovieButton() = 0;
  virtual void OnClickQuestIntroductionMovieButton() = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using namespace EventHandler::QuestOutBattle;
}  // namespace Varek
