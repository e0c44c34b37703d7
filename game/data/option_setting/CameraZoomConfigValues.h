#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// Whether the camera goes near for the player's own skills, in each kind of battle.
namespace Varek::Data::OptionSetting {

struct QuestCameraZoomConfigValue : StoredValueBase {
  bool isZoom = true;

  RECORD(QuestCameraZoomConfigValue, isZoom)
};

struct GvgCameraZoomConfigValue : StoredValueBase {
  bool isZoom = true;

  RECORD(GvgCameraZoomConfigValue, isZoom)
};

}  // namespace Varek::Data::OptionSetting
