/*
 * Looks up the running battle and its sides in QuestBattleDataManager, and reckons the time left
 * and the time gone by from the battle's own clock.
 */
#include "game/model/quest_battle/QuestBattleModel.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Model::QuestBattle {

// Before the start this is more than the whole length: for a battle from 12:00 to 12:10, 11:58
// gives 12 minutes.
TimeSpan QuestBattleModel::RemainTime() const { return std::max(EndTime() - Time(), TimeSpan()); }
// The clock is capped at the end, then the difference at zero: from 12:00 to 12:10, 12:15 gives 10
// minutes and 11:58 none.
TimeSpan QuestBattleModel::PastTime() const { return std::max(std::min(Time(), EndTime()) - StartTime(), TimeSpan()); }

QuestBattleModel QuestBattleModelRepository::FindCurrent() {
  const auto& store = QuestBattleDataManager::Instance();
  if (QuestBattleModel battle{store.QuestBattle, store.QuestBattleGeneral}) return battle;
  Log::Warning("QuestBattleValue or QuestBattleGeneralValue may be null");
  return {};
}

QuestBattleGuildModel QuestBattleGuildModelRepository::FindBySide(SideType side) {
  const auto isSide = [&](const QuestBattleGuildRecord& guild) { return guild.guildDataId == static_cast<int>(side); };
  if (auto guild = FindFirst<QuestBattleGuildModel>(QuestBattleDataManager::Instance().QuestBattleGuild, isSide))
    return guild;
  Log::Error("guild data not found");
  // A new record instead of none, so that callers have fields to read.
  return QuestBattleGuildModel(MakePtr<QuestBattleGuildRecord>());
}

}  // namespace Varek::Model::QuestBattle
