#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::User {

// A player as the server last reported them. The local table holds one row: the player of this device. Times are those
// of Japan's clocks.
struct UserDataRecord : RecordBase {
  int userId{};
  PlayersText name;
  int playerId{};  // by which players know each other
  PlayersText comment;
  int currentCharacterMstId{}, currentJobRoleType{}, currentJobMstId{}, currentCostumeMstId{};
  int currentUserTitleMstId{};  // shown with the name; 0: none
  int currentTotalPower{};      // of the deck
  int gvgCharacterMstId{}, gvgJobMstId{}, gvgJobRoleType{}, gvgJobRolePosition{}, gvgTotalPower{};
  int gameStatus{};  // Model::User::GameStatusType
  int level{}, leaderCardMstId{}, deckCost{};
  int maxCard{}, maxProtector{}, maxNightMare{}, maxOtherCard{};
  int maxStorageCard{}, maxStorageProtector{}, maxStorageNightMare{}, maxStorageOtherCard{};
  int maxItem{}, maxFriend{};
  int favoriteKavriMember1{}, favoriteKavriMember2{}, favoriteKavriMember3{};
  int isGameMaster{};
  int exp{};
  int stamina{};     // at staminaUpdatedTime
  int staminaMax{};  // up to which it recovers by itself
  DateTime staminaUpdatedTime, cleaningUpdatedTime;
  int cleaningStatus{};
  int gvgWin{}, gvgLose{}, gvgDraw{}, gvgWinning{}, gvgMaxWinning{};
  int money{}, characterPoint{};
  DateTime lastAccessTime;
  std::string recentLoginTime;  // in words
  int maxDeckNum{}, maxDeckCardNum{}, maxSubDeckCardNum{};
  int maxMainLimitBreakSkill{}, maxSubLimitBreakSkill{}, maxSupportJob{};
  int additionalDeckNum{};
  int goldRoyalCardWeaponAdd{}, goldRoyalCardProtectorAdd{}, goldRoyalCardNightMareAdd{};  // until goldRoyalVaildTime
  DateTime goldRoyalVaildTime;
  bool isFrontRowChange{};
  DateTime createdTime;

  RECORD(UserDataRecord, userId, name, playerId, comment, currentCharacterMstId, currentJobRoleType, currentJobMstId,
         currentCostumeMstId, currentUserTitleMstId, currentTotalPower, gvgCharacterMstId, gvgJobMstId, gvgJobRoleType,
         gvgJobRolePosition, gvgTotalPower, gameStatus, level, leaderCardMstId, deckCost, maxCard, maxProtector,
         maxNightMare, maxOtherCard, maxStorageCard, maxStorageProtector, maxStorageNightMare, maxStorageOtherCard,
         maxItem, maxFriend, favoriteKavriMember1, favoriteKavriMember2, favoriteKavriMember3, isGameMaster, exp,
         stamina, staminaMax, staminaUpdatedTime, cleaningUpdatedTime, cleaningStatus, gvgWin, gvgLose, gvgDraw,
         gvgWinning, gvgMaxWinning, money, characterPoint, lastAccessTime, recentLoginTime, maxDeckNum, maxDeckCardNum,
         maxSubDeckCardNum, maxMainLimitBreakSkill, maxSubLimitBreakSkill, maxSupportJob, additionalDeckNum,
         goldRoyalCardWeaponAdd, goldRoyalCardProtectorAdd, goldRoyalCardNightMareAdd, goldRoyalVaildTime,
         isFrontRowChange, createdTime)
  PRIMARY_KEY(userId)
};

}  // namespace Varek::Data::User
