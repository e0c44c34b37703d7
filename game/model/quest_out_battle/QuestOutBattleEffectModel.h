#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/model/common/SingleRow.h"

namespace Varek::Model::QuestOutBattle {

using QuestOutBattleEffectModel = QuestOutBattleEffectRecord;

// What the last result has left to be shown. The screen that shows a thing says that it is done.
struct QuestOutBattleEffectModelRepository : Common::SingleRow<QuestOutBattleEffectRecord> {
  using Row = QuestOutBattleEffectRecord;

  static QuestOutBattleEffectModel Get() { return GetRecord(); }

  static void DoneNewAreaEffect() { Set(&Row::doReleaseNewArea, false); }
  static void DoneNewMapEffect() { Set(&Row::doReleaseNewMap, false); }
  static void DoneUnitReleaseEffect() { Set(&Row::doReleaseUnitRelease, false); }
  static void DoneEventReleaseEffect() { Set(&Row::doReleaseEventRelease, false); }
  static void DoneEnergeSavingEffect() { Set(&Row::doEnergySavingTutorial, false); }
  static void DoneRankUpEffect() { Set(&Row::doRankUp, false); }
  static void DoneStageFirstClearEffect() { Set(&Row::doStageFirstClear, false); }
  static void DoneMissionCompleteEffect() { Set(&Row::doMissionComplete, false); }
  static void DoneNoticeMovieEffect() { Set(&Row::doNoticeMovie, false); }
};

}  // namespace Varek::Model::QuestOutBattle
