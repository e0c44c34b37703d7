#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/model/common/SingleRow.h"

namespace Varek::Model::QuestOutBattle {

using QuestOutBattleEffectModel = QuestOutBattleEffectRecord;

// What the last result has left to be shown. The screen that shows a thing says that it is done.
struct QuestOutBattleEffectModelRepository : Common::SingleRow<QuestOutBattleEffectRecord> {
  using Row = QuestOutBattleEffectRecord;

  static QuestOutBattleEffectModel Get() { return GetRecord(); }
  // With a battle's answer. An arc's last movie and the arc behind it wait for the map, whatever is fought before that.
  static void Follow(Row effects) {
    const Row before = GetRecord();
    effects.doReleaseNewMap |= before.doReleaseNewMap;
    if (before.doNoticeMovie && !std::exchange(effects.doNoticeMovie, true))
      effects.doNoticeMovieMstId = before.doNoticeMovieMstId;
    UpdateRecord(effects);
  }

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
