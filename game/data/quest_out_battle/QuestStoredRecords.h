#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Data::QuestOutBattle {

// These tables outlive logins and restarts.

// Where the player is in the quest menus; one row. A fresh record is the beginning of the story.
struct QuestUserStoredRecord : ExcludeDeleteLocalUserRecord {
  int questMapType = 0, questMapGroupType = 1, questLevelType = 1, questAreaMstId = 1, questStageMstId = 1;
  int selectedCharacterDataId{};          // the job with which the last quest was started
  int lastResultQuestDataId{};            // the battle whose result is to be shown
  int lastAreaMstIdForDisplayAreaMenu{};  // of the last story battle that the player opened
  int lastCharacterOrderNo{};
  int joinFriendSettingStatusType = 99;  // never fetched
  bool doNoticeMovie{}, doneNoticeMovie{}, doneForceAreaReleaseEffect{};
  int newReleaseMapGroupType{};  // released, and not shown on the map yet
  bool isJoinQuestForReconnect{}, isGve{}, isQuestMapFusion{};

  RECORD(QuestUserStoredRecord, questMapType, questMapGroupType, questLevelType, questAreaMstId, questStageMstId,
         selectedCharacterDataId, lastResultQuestDataId, lastAreaMstIdForDisplayAreaMenu, lastCharacterOrderNo,
         joinFriendSettingStatusType, doNoticeMovie, doneNoticeMovie, doneForceAreaReleaseEffect,
         newReleaseMapGroupType, isJoinQuestForReconnect, isGve, isQuestMapFusion)
};

// The level last chosen in a group of event maps.
struct QuestUserStoredEventMapRecord : ExcludeDeleteLocalUserRecord {
  int questMapGroupType{};
  int questLevelType = 1;

  RECORD(QuestUserStoredEventMapRecord, questMapGroupType, questLevelType)
  PRIMARY_KEY(questMapGroupType)
};

// An area that the map has shown as reachable.
struct QuestUserKnownAreaDataRecord : ExcludeDeleteLocalUserRecord {
  int questAreaMstId{};

  RECORD(QuestUserKnownAreaDataRecord, questAreaMstId)
  PRIMARY_KEY(questAreaMstId)
};

// Who may join the player's battles; one row.
struct UserQuestDataRecord : ExcludeDeleteLocalUserRecord {
  int joinStatus = 1;                                              // a QuestJoinStatus
  int joinFriend1{}, joinFriend2{}, joinFriend3{}, joinFriend4{};  // user ids; 0: nobody
  int medalNum{};
  DateTime medalResetTime, createdTime, updatedTime;

  RECORD(UserQuestDataRecord, joinStatus, joinFriend1, joinFriend2, joinFriend3, joinFriend4, medalNum, medalResetTime,
         createdTime, updatedTime)
};

// What is still to be shown after a battle; one row.
struct QuestOutBattleEffectRecord : ExcludeDeleteLocalUserRecord {
  bool doReleaseNewArea{}, doReleaseNewMap{}, doReleaseUnitRelease{}, doReleaseEventRelease{};
  bool doEnergySavingTutorial{}, doRankUp{}, doStageFirstClear{}, doMissionComplete{}, doNoticeMovie{};
  int doNoticeMovieMstId{};

  RECORD(QuestOutBattleEffectRecord, doReleaseNewArea, doReleaseNewMap, doReleaseUnitRelease, doReleaseEventRelease,
         doEnergySavingTutorial, doRankUp, doStageFirstClear, doMissionComplete, doNoticeMovie, doNoticeMovieMstId)
};

// Another member of a party. The table holds the friends whom the player has chosen to join.
struct QuestFriendRecord : ExcludeDeleteLocalUserRecord {
  int userId{};
  PlayersText name;
  int characterMstId{}, characterLevel{}, leaderCardMstId{}, level{}, jobRoleType{}, totalPower{};
  int fireCardNum{}, waterCardNum{}, windCardNum{};
  DateTime lastAccessTime;
  std::string relationship;
  bool isGuild{};
  int userType{};  // 1 a player, 2 led by the computer, 3 an enemy
  int questNpcMstId{};

  RECORD(QuestFriendRecord, userId, name, characterMstId, characterLevel, leaderCardMstId, level, jobRoleType,
         totalPower, fireCardNum, waterCardNum, windCardNum, lastAccessTime, relationship, isGuild, userType,
         questNpcMstId)
  PRIMARY_KEY(userId)
};

}  // namespace Varek::Data::QuestOutBattle
