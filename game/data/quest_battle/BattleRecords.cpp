/*
 * Copies what pushes report into the battle's records, field by field. The Load functions write
 * into an existing record, so whoever shares it sees the new state, and a field they don't assign
 * keeps its old value. The two Of functions turn the data of a joined or transformed member into a
 * fresh record, in which unnamed fields stay at their defaults. LoadSameMember and
 * LoadModeChangeMember take such a whole record and merge it into one that is already there.
 */
#include "game/data/quest_battle/BattleRecords.h"

#include <fmt/core.h>

#include <algorithm>

namespace Varek::Data::QuestBattle {

// isRare is in the data too, but the record keeps its own.
void QuestBattleValue::LoadSituation(const QuestBattleSituationQuestData& data) {
  currentWaveNum = data.currentWaveNum;
  battleStatus = data.battleStatus;
  currentQuestWaveMstId = data.currentQuestWaveMstId;
  result = data.result;
  continueCount = data.continueCount;
  auraLevel = data.auraLevel;
  playerLethalArtGauge = data.playerLethalArtGauge;
  cameraZoomType = data.cameraZoomType;
  useWeaponCount = data.useWeaponCount;
}

// Designated initializers must follow the order in which the record declares its fields. isAi,
// isAuto, questSpMax and the effect levels aren't in the data, so they start at 0 until
// LoadSituation brings them.
QuestBattleMemberRecord QuestBattleMemberRecord::Of(const QuestBattleJoinRoomMemberData& data) {
  return {.userId = data.userId,
          .name = data.name,
          .guildDataId = data.guildDataId,
          .characterMstId = data.characterMstId,
          .baseCharacterMstId = data.baseCharacterMstId,
          .cardMstId = data.cardMstId,
          .roleType = data.roleType,
          .modeType = data.modeType,
          .memberRank = data.memberRank,
          .hp = data.hp,
          .questSp = data.questSp,
          .attack = data.attack,
          .defence = data.defence,
          .maxHp = data.maxHp,
          .battleDecorationBody = data.battleDecorationBody,
          .battleDecorationIcon = data.battleDecorationIcon};
}

// The form is told by questEnemyMstId; the character and card ids stay 0.
QuestBattleMemberRecord QuestBattleMemberRecord::Of(const QuestBattleModeChangeMemberData& data) {
  return {.userId = data.userId,
          .name = data.name,
          .guildDataId = data.guildDataId,
          .questEnemyMstId = data.questEnemyMstId,
          .roleType = data.roleType,
          .modeType = data.modeType,
          .memberRank = data.memberRank,
          .hp = data.hp,
          .questSp = data.questSp,
          .attack = data.attack,
          .defence = data.defence,
          .maxHp = data.maxHp};
}

// The side is part of the key because an enemy's enemyDataId may equal a player's userId.
std::string QuestBattleMemberRecord::id() const { return fmt::format("{}_{}", userId, guildDataId); }

// Nothing here compares userId or guildDataId, so the caller must pass the data of this very
// member. Name, rank, role, attack and defence stay as they were.
void QuestBattleMemberRecord::LoadSituation(const QuestBattleSituationGuildMemberData& data) {
  attackEffectLevel = data.attackEffectLevel;
  defenceEffectLevel = data.defenceEffectLevel;
  magicAttackEffectLevel = data.magicAttackEffectLevel;
  magicDefenceEffectLevel = data.magicDefenceEffectLevel;
  questSp = data.questSp;
  questSpMax = data.questSpMax;
  hp = data.hp;
  maxHp = data.maxHp;
  isAi = data.isAi;
  isAuto = data.isAuto;
  modeType = data.modeType;
  enemyTargetMemberRank = data.enemyTargetMemberRank;
  ownTargetMemberRank = data.ownTargetMemberRank;
  battleDecorationBody = data.battleDecorationBody;
  battleDecorationIcon = data.battleDecorationIcon;
}

// userId isn't copied: the caller must have found the record of the same player. modeType stays,
// too.
void QuestBattleMemberRecord::LoadSameMember(const QuestBattleMemberRecord& data) {
  name = data.name;
  attribute = data.attribute;
  guildDataId = data.guildDataId;
  characterMstId = data.characterMstId;
  baseCharacterMstId = data.baseCharacterMstId;
  cardMstId = data.cardMstId;
  roleType = data.roleType;
  isAi = data.isAi;
  isAuto = data.isAuto;
  memberRank = data.memberRank;
  hp = data.hp;
  questSp = data.questSp;
  attack = data.attack;
  defence = data.defence;
  attackEffectLevel = data.attackEffectLevel;
  defenceEffectLevel = data.defenceEffectLevel;
  maxHp = data.maxHp;
  questSpMax = data.questSpMax;
  enemyTargetMemberRank = data.enemyTargetMemberRank;
  ownTargetMemberRank = data.ownTargetMemberRank;
  battleDecorationBody = data.battleDecorationBody;
  battleDecorationIcon = data.battleDecorationIcon;
  // Both marks are cleared whatever data says, since the player holds the rank again.
  isRetire = isChangedMember = false;
}

// userId is overwritten, so id() can change; look the member up anew afterwards. memberRank and
// roleType stay, which keeps the new form in its old place.
void QuestBattleMemberRecord::LoadModeChangeMember(const QuestBattleMemberRecord& data) {
  userId = data.userId;
  name = data.name;
  guildDataId = data.guildDataId;
  questEnemyMstId = data.questEnemyMstId;
  modeType = data.modeType;
  hp = data.hp;
  questSp = data.questSp;
  attack = data.attack;
  magicAttack = data.magicAttack;
  defence = data.defence;
  magicDefence = data.magicDefence;
  maxHp = data.maxHp;
}

void QuestBattleArtRecord::LoadSituation(const QuestBattleSituationArtData& situation) {
  // Lets a caller offer each situation to each art record without pairing them first.
  if (situation.guildDataId != guildDataId) return;
  artMstId = situation.artMstId;
  name = situation.name;
  startTime = situation.startTime;
  endTime = situation.endTime;
  initiator = situation.initiator;
}

// Unlike the art's version, this one doesn't check guildDataId; the caller pairs the sides.
void QuestBattleGuildRecord::LoadSituation(const QuestBattleSituationGuildData& situation) {
  comboCount = situation.comboCount;
  comboCurrentUserId = situation.comboCurrentUserId;
  lethalArtCount = situation.lethalArtCount;
}

// An empty list has no targets, so the answer is false.
bool QuestBattleNeedSpChangeData::IsTarget(int cardDataId) const {
  return std::ranges::find(cardDataIds, cardDataId) != cardDataIds.end();
}

}  // namespace Varek::Data::QuestBattle
