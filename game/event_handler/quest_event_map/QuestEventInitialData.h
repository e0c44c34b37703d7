#pragma once
#include <optional>

#include "engine/core/scene/Transform.h"
#include "game/config/SceneType.h"

// What the maps and games of events are opened with.
namespace Varek::Controller::QuestEventMap {

struct QuestEventMapScrollInitialData {
  int questAreaMstId{};  // below 1: that of the stored selection
  bool isFormQuestUnitStandBy{};
  std::optional<float> anchoredScrollPositionX;  // none: at the stage that is to be played
};

struct QuestEventMap2DInitialData {
  int areaMstId{};
  bool isBack{};  // from the stand-by, to initPos
  Engine::Vector2 initPos;
  SceneType beforeScene{};
};

struct MysteryInitialData {
  SceneType beforeScene{};
};

struct PhotoEditorInitialData {
  int questStageMstId{}, questDataId{};
  bool isAutoLap{};
};

// Of the shooting game, and of its result.
struct SpaceStarwispsInitialData {
  int questStageMstId{};
};

}  // namespace Varek::Controller::QuestEventMap

namespace Varek {
using namespace Controller::QuestEventMap;
}  // namespace Varek
