#pragma once
#include "engine/core/Ptr.h"
#include "framework/common/KorvoSingleton.h"
#include "game/data/quest_battle/BattleRecords.h"
#include "game/data/quest_battle/RaidMstRecords.h"

namespace Engine {
class Prefab;
}

namespace Varek::Data::QuestBattle {

// The one quest battle that runs, or ran last. QuestBattleApi replaces what is here, pushes change it in place, and
// everybody else reads it through the models of game/model/quest_battle/, which share its records. Main thread only.
class QuestBattleDataManager : public KorvoSingleton<QuestBattleDataManager> {
 public:
  using EffectTemplates = std::map<int, Ptr<Prefab>>;

  int questHistoryId{};  // of the last situation that was applied
  std::vector<Ptr<QuestBattleCardRecord>> QuestBattleCard;
  std::vector<Ptr<QuestBattleMemberRecord>> QuestBattleGuildMember;  // of both sides
  std::vector<Ptr<QuestBattleGuildRecord>> QuestBattleGuild;
  std::vector<QuestBattleEnemyRewardRecord> QuestBattleEnemyReward;
  std::optional<std::vector<int>> QuestBattleReserveMemberRanks;
  std::vector<QuestBattleEnemySkillRecord> QuestBattleEnemySkill;
  std::vector<Ptr<QuestBattleUserArtRecord>> QuestBattleUserArt;
  std::vector<Ptr<QuestBattleArtRecord>> QuestBattleArt;  // one for each side
  std::optional<GveUniteEnemyMstRecord> GveUniteEnemy;
  std::vector<GveRegionEnemyMstRecord> GveRegionEnemyList;
  std::vector<LethalArtMstRecord> LethalArtList;
  std::vector<LethalArtMethodMstRecord> LethalArtMethodList;
  std::vector<QuestBattleNeedSpChangeData> needSpChangeDataArray;
  Ptr<QuestBattleGeneralValue> QuestBattleGeneral;
  Ptr<QuestBattleValue> QuestBattle;
  Ptr<QuestBattleRoomValue> QuestBattleRoom;
  int questSpeed{};

  QuestBattleWaveGimmickType WaveGimmickType() const {
    return static_cast<QuestBattleWaveGimmickType>(QuestBattle->waveGimmickType);
  }

  // The enemies that have been on the field.
  const std::vector<int>& AppearedEnemyUserIdList() const { return appearedEnemyUserIdList; }
  void SetAppearedEnemyUserIdList(std::vector<int> userIds) { appearedEnemyUserIdList = std::move(userIds); }

  // By the appearEffectType and destroyEffectType of an enemy's master row.
  const EffectTemplates& BossAppearEffectPrefabDic() const { return bossAppearEffectPrefabDic; }
  const EffectTemplates& BossDestroyEffectPrefabDic() const { return bossDestroyEffectPrefabDic; }
  void SetBossAppearEffectPrefab(int appearNum, Ptr<Prefab> prefab);
  void SetBossDestroyEffectPrefab(int destroyNum, Ptr<Prefab> prefab);
  void ClearEffectPrefab();

  // Forgets the battle with its members, cards and arts; what describes its enemies stays.
  void Clear();

 private:
  EffectTemplates bossAppearEffectPrefabDic, bossDestroyEffectPrefabDic;
  std::vector<int> appearedEnemyUserIdList;
};

}  // namespace Varek::Data::QuestBattle

namespace Varek {
using Data::QuestBattle::QuestBattleDataManager;
}
