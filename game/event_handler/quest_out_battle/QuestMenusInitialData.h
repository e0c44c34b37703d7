#pragma once
#include <optional>
#include <string>

#include "game/data/quest_out_battle/QuestMapGroupType.h"

// What the library, the area map and the stage list are opened with.
namespace Varek::Controller::QuestOutBattle {

struct QuestLibraryMenuInitialData {
  Model::QuestOutBattle::QuestMapGroupType doReleaseEffectMapGroupType{};  // the arc that is seen to open
};

struct QuestAreaMenuInitialData {
  bool doOpenNoticePopup{}, doStageFirstClearEffect{};
};

// What an event's description shows, worked out once and handed on.
struct EventTemporaryStoredData {
  struct SpriteData {
    std::string AssetBundleName, ResourceName;
  };

  SpriteData storedSpriteData;
  std::string storedRemainTimeText, storedUrl;
};

struct QuestStageMenuInitialData {
  int questAreaMstId{};  // below 1: that of the stored selection
  bool isEventQuest{};
  int lastTime{};
  std::optional<float> anchoredPosition;
  bool isReturnFromAreaIntroductionScenario{};
  std::optional<EventTemporaryStoredData> questEventTemporaryStoredData;
};

// The stage list of a guild's battles against a boss.
struct GveQuestStageMenuInitialData {
  int questAreaMstId{};
  bool isEventQuest{};
  std::optional<float> anchoredPosition;
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::EventTemporaryStoredData;
using Controller::QuestOutBattle::GveQuestStageMenuInitialData;
using Controller::QuestOutBattle::QuestAreaMenuInitialData;
using Controller::QuestOutBattle::QuestLibraryMenuInitialData;
using Controller::QuestOutBattle::QuestStageMenuInitialData;
}  // namespace Varek
