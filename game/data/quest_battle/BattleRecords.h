#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "framework/chat/ChatRecords.h"
#include "game/data/quest_battle/PushRecords.h"

// The state of a quest battle as the server's answers bring it. Pushes change it in place, through the Load… functions.
// Times are Japan's clock readings, and guildDataId is a SideType throughout.
namespace Varek::Data::QuestBattle {

struct QuestBattleValue : StoredValueBase {
  int questDataId{}, battleNum{}, currentWaveNum{}, totalWaveNum{}, questStageMstId{}, currentQuestWaveMstId{};
  int storyDisplayType{}, isRare{}, hasBoss{}, battleStatus{}, result{}, enableBossScenario{};
  int continueCount{};  // the continues that are left
  int auraLevel{}, playerLethalArtGauge{}, cameraZoomType{}, useWeaponCount{}, waveGimmickType{};

  RECORD(QuestBattleValue, questDataId, battleNum, currentWaveNum, totalWaveNum, questStageMstId, currentQuestWaveMstId,
         storyDisplayType, isRare, hasBoss, battleStatus, result, enableBossScenario, continueCount, auraLevel,
         playerLethalArtGauge, cameraZoomType, useWeaponCount, waveGimmickType)

  void LoadSituation(const QuestBattleSituationQuestData& data);
};

struct QuestBattleGeneralValue : StoredValueBase {
  DateTime time;                // the battle's clock as last reported
  DateTime startTime, endTime;  // of the time limit
  std::string reflectorServerId, roomId;
  int clear{}, gainGoldTreasureNum{}, gainSilverTreasureNum{}, gainBronzeTreasureNum{}, attackMultiUsedSp{};
  int chargeUsedSp{};  // what reloading the deck costs
  ChatRoom chatRoom;
  int lethalCountDownSeconds{};

  RECORD(QuestBattleGeneralValue, time, startTime, endTime, reflectorServerId, roomId, clear, gainGoldTreasureNum,
         gainSilverTreasureNum, gainBronzeTreasureNum, attackMultiUsedSp, chargeUsedSp, chatRoom,
         lethalCountDownSeconds)

  void LoadSituation(const QuestBattleSituationGeneralData& data) { time = data.time; }
};

// The battle that was opened for a stage.
struct QuestBattleRoomValue : StoredValueBase {
  int questDataId{}, battleNum{}, questStageMstId{};

  RECORD(QuestBattleRoomValue, questDataId, battleNum, questStageMstId)
};

// Whether the player last chose automatic play (1); the next battle begins that way.
struct QuestBattleLastAiModeValue : StoredValueBase {
  int autoMode{};

  RECORD(QuestBattleLastAiModeValue, autoMode)
};

// A member of either side.
struct QuestBattleMemberRecord : RecordBase {
  int userId{};  // of an enemy: its enemyDataId
  PlayersText name;
  int attribute{}, guildDataId{}, characterMstId{}, baseCharacterMstId{}, cardMstId{}, questEnemyMstId{}, roleType{};
  int kind{}, size{}, isBoss{}, modeType{}, maxModeChangeNum{}, isAi{}, isAuto{}, memberRank{}, hp{}, questSp{};
  int attack{}, defence{}, magicAttack{}, magicDefence{};
  int attackEffectLevel{}, defenceEffectLevel{}, magicAttackEffectLevel{}, magicDefenceEffectLevel{};
  int maxHp{}, questSpMax{}, enemyTargetMemberRank{}, ownTargetMemberRank{};
  bool isRetire{}, isChangedMember{};  // the second is the client's own mark: a joiner has taken the rank
  int battleDecorationBody{}, battleDecorationIcon{};

  RECORD(QuestBattleMemberRecord, userId, name, attribute, guildDataId, characterMstId, baseCharacterMstId, cardMstId,
         questEnemyMstId, roleType, kind, size, isBoss, modeType, maxModeChangeNum, isAi, isAuto, memberRank, hp,
         questSp, attack, defence, magicAttack, magicDefence, attackEffectLevel, defenceEffectLevel,
         magicAttackEffectLevel, magicDefenceEffectLevel, maxHp, questSpMax, enemyTargetMemberRank, ownTargetMemberRank,
         isRetire, isChangedMember, battleDecorationBody, battleDecorationIcon)

  // Neither takes over the magic values or maxModeChangeNum.
  static QuestBattleMemberRecord Of(const QuestBattleJoinRoomMemberData& data);
  static QuestBattleMemberRecord Of(const QuestBattleModeChangeMemberData& data);

  std::string id() const;  // "5_2" for user 5 on side 2
  SideType Side() const { return static_cast<SideType>(guildDataId); }

  void LoadSituation(const QuestBattleSituationGuildMemberData& data);
  void LoadSameMember(const QuestBattleMemberRecord& data);  // the player is back
  void LoadModeChangeMember(const QuestBattleMemberRecord& data);
};

// A card of the player's deck; status is a StatusType.
struct QuestBattleCardRecord : RecordBase {
  int cardDataId{}, status{}, cardMstId{};
  std::string name, resourceName;
  int viewSequence{}, skillMstId{};
  std::string skillName, skillResourceName;
  int skillLevel{};
  int spReductionRate{};  // in thousandths; quests tell of it in SoloEventCardInfoRecord, too

  RECORD(QuestBattleCardRecord, cardDataId, status, cardMstId, name, resourceName, viewSequence, skillMstId, skillName,
         skillResourceName, skillLevel, spReductionRate)
};

// The art that one side has summoned.
struct QuestBattleArtRecord : RecordBase {
  int guildDataId{}, artMstId{};
  int initiator{};  // the user who started it
  std::string name;
  DateTime startTime, endTime;

  RECORD(QuestBattleArtRecord, guildDataId, artMstId, initiator, name, startTime, endTime)

  void LoadSituation(const QuestBattleSituationArtData& situation);  // that of the other side changes nothing
};

// One side.
struct QuestBattleGuildRecord : RecordBase {
  int guildDataId{}, side{}, comboCount{}, comboCurrentUserId{}, lethalArtCount{};

  RECORD(QuestBattleGuildRecord, guildDataId, side, comboCount, comboCurrentUserId, lethalArtCount)

  void LoadSituation(const QuestBattleSituationGuildData& situation);
};

struct QuestBattleEnemySkillRecord : RecordBase {
  int skillMstId{}, motionId{}, activeEffectId{}, hitEffectId{}, effectAttributeEnableFlag{};

  RECORD(QuestBattleEnemySkillRecord, skillMstId, motionId, activeEffectId, hitEffectId, effectAttributeEnableFlag)
};

// A chest that an enemy carries; treasureType is a QuestRewardType.
struct QuestBattleEnemyRewardRecord : RecordBase {
  int enemyDataId{}, treasureType{};

  RECORD(QuestBattleEnemyRewardRecord, enemyDataId, treasureType)
};

// An art that the player may summon.
struct QuestBattleUserArtRecord : RecordBase {
  int artMstId{}, cardMstId{};
  bool isGuildAlreadyUsed{};
  int leadTime{};  // in seconds, for this player; 0: the master's

  RECORD(QuestBattleUserArtRecord, artMstId, cardMstId, isGuildAlreadyUsed, leadTime)
};

struct QuestBattleUserArtInfoData {
  bool isArtAlreadyUse{};

  RECORD(QuestBattleUserArtInfoData, isArtAlreadyUse)
};

struct QuestBattleReloadDeckInfoData {
  int usedSp{};

  RECORD(QuestBattleReloadDeckInfoData, usedSp)
};

// A card whose skill costs less SP in this battle, by so many thousandths.
struct SoloEventCardInfoRecord {
  int cardDataId{}, spReductionRate{};

  RECORD(SoloEventCardInfoRecord, cardDataId, spReductionRate)
};

// All cards that have one such rate.
struct QuestBattleNeedSpChangeData {
  int permillage{};
  std::vector<int> cardDataIds;

  bool IsTarget(int cardDataId) const;
};

struct QuestBattleLogRecord : RecordBase {
  int questHistoryId{}, userId{};
  std::string message;

  RECORD(QuestBattleLogRecord, questHistoryId, userId, message)
};

struct QuestBattleEventAreaRecord : RecordBase {
  int questAreaMstId{}, areaStatus{};
  std::vector<int> attributes;

  RECORD(QuestBattleEventAreaRecord, questAreaMstId, areaStatus, attributes)
};

struct QuestBattleFriendRecord : RecordBase {
  int userId{};
  std::string name;
  int characterMstId{}, leaderCardMstId{}, level{}, roleType{}, totalPower{};
  int fireCardNum{}, waterCardNum{}, windCardNum{}, lastLoginTime{}, isGuild{};

  RECORD(QuestBattleFriendRecord, userId, name, characterMstId, leaderCardMstId, level, roleType, totalPower,
         fireCardNum, waterCardNum, windCardNum, lastLoginTime, isGuild)
};

}  // namespace Varek::Data::QuestBattle
