/*
 * Stores the boss effect templates by number and empties the battle's state; the two are cleared
 * separately.
 */
#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Data::QuestBattle {

void QuestBattleDataManager::SetBossAppearEffectPrefab(int appearNum, Ptr<Prefab> prefab) {
  // A template already stored under this number is replaced.
  bossAppearEffectPrefabDic[appearNum] = std::move(prefab);
}

void QuestBattleDataManager::SetBossDestroyEffectPrefab(int destroyNum, Ptr<Prefab> prefab) {
  bossDestroyEffectPrefabDic[destroyNum] = std::move(prefab);
}

void QuestBattleDataManager::ClearEffectPrefab() {
  bossAppearEffectPrefabDic.clear();
  bossDestroyEffectPrefabDic.clear();
}

// Effect templates, QuestBattleRoom and questHistoryId stay.
void QuestBattleDataManager::Clear() {
  QuestBattleCard.clear();
  QuestBattleGuild.clear();
  QuestBattleUserArt.clear();
  QuestBattleGuildMember.clear();
  QuestBattleArt.clear();
  QuestBattleGeneral = nullptr;
  // From here until a new battle is set, WaveGimmickType() must not be called, as it dereferences
  // this pointer.
  QuestBattle = nullptr;
}

}  // namespace Varek::Data::QuestBattle
