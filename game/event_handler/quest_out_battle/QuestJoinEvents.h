#pragma once
#include "game/model/quest_out_battle/party/QuestPartyModels.h"

// What the join list and the party's settings hear from their views.
namespace Varek::EventHandler::QuestOutBattle {

class IQuestJoinStageSelectButtonEventHandller {
 public:
  virtual void OnClickJoinStageSelectButton(int questDataId) = 0;
};

class IQuestJoinUpdateButtonEventHandller {
 public:
  virtual void OnClickUpdateButton() = 0;
  virtual void OnClickTabButton(QuestUnitTopModel::TabType tabType) = 0;
};

class IQuestSetUnitInfoEventHandller {
 public:
  virtual void OnClickToggleButton(QuestSetUnitInfoViewType viewType) = 0;
  virtual void OnClickFriendSelectButton() = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using namespace EventHandler::QuestOutBattle;
}  // namespace Varek
