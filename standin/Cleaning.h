#pragma once
#include "game/data/clean/CleanRecords.h"
#include "standin/World.h"

namespace Standin {

// Whether a run was begun and has not ended: player.One<CleaningRun>().
struct CleaningRun {
  bool isOpen{};
  RECORD(CleaningRun, isOpen)
};

// On what terms the player may clean now.
Varek::CleanInfoData CleanInfoOf(Player& player);

}  // namespace Standin
