#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/gvg_battle/GvgBattlePushRecords.h"
#include "game/data/quest_battle/BattleRecords.h"

// The state of a guild battle as the server's answers bring it. Pushes change it in place, through the Load… functions.
// Times are Japan's clock readings. guildDataId names a guild's entry in this battle, and flags that are numbers are 1
// for yes.
namespace Varek::Data::GvgBattle {

struct GvgBattleValue : StoredValueBase {
  int gvgDataId{};
  bool isGvgFinished{};
  int gvgRule{}, battleNum{}, ownGuildDataId{}, enemyGuildDataId{}, siegeMode{};
  bool isSideChanged{};  // the client's own mark: the guilds have been exchanged for who watches

  RECORD(GvgBattleValue, gvgDataId, isGvgFinished, gvgRule, battleNum, ownGuildDataId, enemyGuildDataId, siegeMode,
         isSideChanged)

  void LoadSituation(const GvgBattleSituationGvgData& data);
};

struct GvgBattleGeneralValue : StoredValueBase {
  DateTime time;  // the battle's clock as last reported
  int revision{};
  DateTime startTime, timeLimit;
  int siegeTimeLength{};  // seconds
  std::string reflectorServerId, roomId;
  int backgroundType{}, recoverySiegeBackgroundType{};
  int soundType{};  // one less than the number of the battle's music
  int rightAnswerRecoverSp{}, wrongAnswerRecoverSp{};
  int chargeUsedSp{};    // what reloading the deck costs
  int recoveryUsedSp{};  // and reviving oneself
  bool isNotificationSended{}, isHideBattleLog{}, isStreaming{};
  int attackMultiUsedSp{}, attackUsedSp{}, partySequenceChangeUsedSp{}, deckChangeUsedSp{};
  ChatRoom chatRoom;

  RECORD(GvgBattleGeneralValue, time, revision, startTime, timeLimit, siegeTimeLength, reflectorServerId, roomId,
         backgroundType, recoverySiegeBackgroundType, soundType, rightAnswerRecoverSp, wrongAnswerRecoverSp,
         chargeUsedSp, recoveryUsedSp, isNotificationSended, isHideBattleLog, isStreaming, attackMultiUsedSp,
         attackUsedSp, partySequenceChangeUsedSp, deckChangeUsedSp, chatRoom)

  void LoadSituation(const GvgBattleSituationGeneralData& data) { time = data.time; }
  void ReplayUpdateTime(DateTime jstTime) { time = jstTime; }

  // On the device's clock.
  DateTime Time() const;
  DateTime StartLimit() const;
  DateTime TimeLimit() const;
};

// One of the two guilds.
struct GvgBattleGuildRecord {
  int guildDataId{};
  PlayersText guildName;
  int side{}, point{}, participatingNum{}, totalNum{}, comboCount{}, comboCurrentUserId{}, ultimateArtCount{};
  int guildMasterUserId{};
  std::vector<int> guildSubmasterUserIdArray;
  int maxMember{}, joinMember{}, guildLevel{}, guildRank{}, gvgWin{}, gvgLose{}, ranking{}, siegeWinCount{};
  std::vector<GvgBattleEternalArtRecord> gvgBattleEternalArtRecordList;
  int guildCountryCode{};

  RECORD(GvgBattleGuildRecord, guildDataId, guildName, side, point, participatingNum, totalNum, comboCount,
         comboCurrentUserId, ultimateArtCount, guildMasterUserId, guildSubmasterUserIdArray, maxMember, joinMember,
         guildLevel, guildRank, gvgWin, gvgLose, ranking, siegeWinCount, gvgBattleEternalArtRecordList,
         guildCountryCode)

  void LoadSituation(const GvgBattleSituationGuildData& data);
};

struct GvgBattleGuildShipRecord {
  int guildDataId{}, shipPartsBodyMstId{}, shipPartsRoofMstId{}, shipPartsAttachedMstId{};

  RECORD(GvgBattleGuildShipRecord, guildDataId, shipPartsBodyMstId, shipPartsRoofMstId, shipPartsAttachedMstId)
};

// A member's appearance and strength with the deck that the member has changed to.
struct DeckCharacterStateRecord {
  int userId{}, characterMstId{}, baseCharacterMstId{}, cardMstId{}, deckId{};
  DateTime deckChangeAvailableTime;
  int attack{}, magicAttack{}, defence{}, magicDefence{};

  RECORD(DeckCharacterStateRecord, userId, characterMstId, baseCharacterMstId, cardMstId, deckId,
         deckChangeAvailableTime, attack, magicAttack, defence, magicDefence)
};

struct GvgBattleGuildMemberRecord {
  int userId{}, level{};
  PlayersText name;
  int guildDataId{}, jobMstId{}, characterMstId{};
  int baseCharacterMstId{};  // 0: the same as characterMstId
  int deckId{}, roleType{};
  int isAi{};          // the server plays for the member, who is away
  int aiModeStatus{};  // or has chosen that
  int isParticipating{};
  int partySequence{};
  int memberRank{};  // the place in the guild's order, by which targets are named
  int hp{}, gvgSp{}, attack{}, magicAttack{}, defence{}, magicDefence{};
  int attackEffect{}, magicAttackEffect{}, defenceEffect{}, magicDefenceEffect{};
  int attackEffectLevel{}, magicAttackEffectLevel{}, defenceEffectLevel{}, magicDefenceEffectLevel{};
  int useArtMstId{}, maxHp{}, gvgSpMax{}, enemyTargetMemberRank{}, ownTargetMemberRank{};
  int cardMstId{};  // the main weapon
  DateTime deckChangeAvailableTime;
  int battleDecorationBody{}, battleDecorationIcon{};
  // The client's own marks. The first two stay until GvgBattleGuildMemberModel resets them; the third tells of the last
  // character state only.
  bool isSequenceChanged{}, isDeckChanged{}, isCharacterOrWeaponChanged{};

  RECORD(GvgBattleGuildMemberRecord, userId, level, name, guildDataId, jobMstId, characterMstId, baseCharacterMstId,
         deckId, roleType, isAi, aiModeStatus, isParticipating, partySequence, memberRank, hp, gvgSp, attack,
         magicAttack, defence, magicDefence, attackEffect, magicAttackEffect, defenceEffect, magicDefenceEffect,
         attackEffectLevel, magicAttackEffectLevel, defenceEffectLevel, magicDefenceEffectLevel, useArtMstId, maxHp,
         gvgSpMax, enemyTargetMemberRank, ownTargetMemberRank, cardMstId, deckChangeAvailableTime, battleDecorationBody,
         battleDecorationIcon, isSequenceChanged, isDeckChanged, isCharacterOrWeaponChanged)

  void LoadSituation(const GvgBattleSituationGuildMemberData& data);
  void LoadCharacterSituation(const DeckCharacterStateRecord& state);  // that of another deck changes nothing
};

// A god that may be called in this battle, and how.
struct GvgBattleUltimateArtInfo : StoredValueBase {
  int artMstId{}, ultimateArtMethodMstId{};

  RECORD(GvgBattleUltimateArtInfo, artMstId, ultimateArtMethodMstId)
};

struct GvgBattleStreamingRecord {
  int guildDataId{};
  bool isPublished{}, isStreaming{}, isStreamingPermission{};

  RECORD(GvgBattleStreamingRecord, guildDataId, isPublished, isStreaming, isStreamingPermission)
};

// --- What the player chooses from

// Cards and arts are the same as in quests.
using GvgBattleCardRecord = QuestBattle::QuestBattleCardRecord;
using GvgBattleUserArtRecord = QuestBattle::QuestBattleUserArtRecord;
using GvgBattleUserArtInfoData = QuestBattle::QuestBattleUserArtInfoData;
using GvgBattleReloadDeckInfoData = QuestBattle::QuestBattleReloadDeckInfoData;

struct GvgBattleDeckRecord : RecordBase {
  int deckDataId{};
  bool isMainDeck{};
  PlayersText deckName;
  int characterMstId{}, baseCharacterMstId{}, characterLevel{}, characterMaxLevel{}, totalPower{};

  RECORD(GvgBattleDeckRecord, deckDataId, isMainDeck, deckName, characterMstId, baseCharacterMstId, characterLevel,
         characterMaxLevel, totalPower)
};

struct GvgBattleChangeDeckInfoData {
  int currentDeckDataId{}, usedSp{};
  DateTime deckChangeAvailableTime;

  RECORD(GvgBattleChangeDeckInfoData, currentDeckDataId, usedSp, deckChangeAvailableTime)
};

// Somebody to exchange rows with.
struct GvgBattleChangeMemberData {
  int userId{};
  PlayersText name;
  int cardMstId{}, maxHp{}, isAi{}, roleType{}, totalPower{}, isFrontRowChange{}, level{};

  RECORD(GvgBattleChangeMemberData, userId, name, cardMstId, maxHp, isAi, roleType, totalPower, isFrontRowChange, level)
};

// --- The battle's log

struct GvgBattleHistoryRecord : RecordBase {
  int actionType{}, gvgHistoryId{}, isOwnGuild{}, userId{};
  std::string readableText;
  DateTime actTime;

  RECORD(GvgBattleHistoryRecord, actionType, gvgHistoryId, isOwnGuild, userId, readableText, actTime)
};

struct GvgBattleHistoryInfoRecord : RecordBase {
  int totalPage{}, currentPage{}, perPage{};

  RECORD(GvgBattleHistoryInfoRecord, totalPage, currentPage, perPage)
};

// --- Recovering SP

struct GvgBattleSpRecoveryWaveData {
  int normalEnemyCount{}, rareEnemyCount{}, specialAttackAdditionValue{}, specialAttackBonusRate{};
  int normalEnemySpRecoveryValue{}, rareEnemySpRecoveryValue{};

  RECORD(GvgBattleSpRecoveryWaveData, normalEnemyCount, rareEnemyCount, specialAttackAdditionValue,
         specialAttackBonusRate, normalEnemySpRecoveryValue, rareEnemySpRecoveryValue)
};

// How full the special attack's gauge is in this battle.
struct SpRecoveryValue : StoredValueBase {
  int gvgDataId{}, checkSpecialPoint{};

  RECORD(SpRecoveryValue, gvgDataId, checkSpecialPoint)
};

// How often the openings of the championship's selection rounds have been seen.
struct GvgOpeningActionCountValue : StoredValueBase {
  int gvgOpeningSelectionFirstActionCount{}, gvgOpeningSelectionSecondActionCount{};
  int gvgOpeningSelectionThirdActionCount{};

  RECORD(GvgOpeningActionCountValue, gvgOpeningSelectionFirstActionCount, gvgOpeningSelectionSecondActionCount,
         gvgOpeningSelectionThirdActionCount)
};

// --- Watching

struct GvgBattleSpectateChatRecord {
  int messageId{}, userId{};
  std::string userName;
  int messageType{}, language{};
  std::map<int, std::string> data;  // the message's texts
  DateTime createdTime;
  int isDeleted{};
  bool isGvgPlayer{};  // its writer fights in this battle

  RECORD(GvgBattleSpectateChatRecord, messageId, userId, userName, messageType, language, data, createdTime, isDeleted,
         isGvgPlayer)
};

}  // namespace Varek::Data::GvgBattle
