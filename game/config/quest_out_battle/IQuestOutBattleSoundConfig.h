/*
 * Gives the quest menus and the quest result their sounds as pairs of strings, all from the group
 * se_quest. Each sound method is virtual with a default, so a derived class replaces just what it
 * changes.
 */
#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/Varek.h"

namespace Varek::Config::QuestOutBattle {

// The sounds of the quest screens and of the quest result; bound in the container.
class IQuestOutBattleSoundConfig {
 public:
  virtual ~IQuestOutBattleSoundConfig() = default;

  virtual SoundPlayData SeQuestResultRankUp() const { return {"se_quest", "se_quest@041"}; }
  virtual SoundPlayData SeQuestResultRankUpPopup() const { return {"se_quest", "se_quest@008"}; }
  virtual SoundPlayData SeQuestResultOpenDropReward() const { return {"se_quest", "se_quest@015"}; }
  // The same pair as SeTreasureBoxOpenGold in IQuestBattleSoundConfig; the two literals have to be
  // changed together to stay alike.
  virtual SoundPlayData SeQuestResultFirstClear() const { return {"se_quest", "se_quest@016"}; }
  virtual SoundPlayData SeQuestResultMission() const { return {"se_quest", "se_quest@013"}; }
  virtual SoundPlayData SeQuestResultMissionComplete() const { return {"se_quest", "se_quest@040"}; }
  virtual SoundPlayData SeQuestAreaMenuAreaRelease() const { return {"se_quest", "se_quest@017"}; }
  // A map's release is 059 in the area menu but 018 in the library menu.
  virtual SoundPlayData SeQuestAreaMenuMapRelease() const { return {"se_quest", "se_quest@059"}; }
  virtual SoundPlayData SeQuestLibraryMenuMapRelease() const { return {"se_quest", "se_quest@018"}; }
};

}  // namespace Varek::Config::QuestOutBattle
