/*
 * Holds what the nightmare search calls send and receive. A request names a search area or a
 * running search by id, and the cards by their own ids. The answers to a start and to a slot
 * purchase carry just a flag, while a finish brings the message, the rewards and the changed
 * experience along, enough to show a result screen.
 */
#pragma once
#include "game/data/card/CardDataRecord.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"

namespace Varek::Net::Http::NightmareSearch {

using Data::Mst::NightmareSearchMstRecord;
using Data::NightmareSearch::NightmareSearchDataRecord;
using Data::NightmareSearch::UserNightmareSearchDataRecord;

struct GetNightmareSearchDataRes {
  std::vector<NightmareSearchMstRecord> nightmareSearchMstList;
  std::vector<NightmareSearchDataRecord> nightmareSearchDataList;
  // One row for the player, against the list of searches above; empty if the answer has none.
  std::optional<UserNightmareSearchDataRecord> userNightmareSearchData;
  int searchCountLimit{};  // the slots that are shown, also those that the player has yet to buy

  RECORD(GetNightmareSearchDataRes, nightmareSearchMstList, nightmareSearchDataList, userNightmareSearchData,
         searchCountLimit)
};

struct NightmareSearchStartReq {
  int nightmareSearchMstId{};
  // Ids of the player's own cards, not of their masters: two copies of one card have different ids
  // here.
  std::vector<int> cardDataIdList;
  RECORD(NightmareSearchStartReq, nightmareSearchMstId, cardDataIdList)
};
struct NightmareSearchStartRes {
  // No search row comes with it, so a caller that needs the new search must load the data again.
  bool success{};
  RECORD(NightmareSearchStartRes, success)
};

struct NightmareSearchReward {
  // objectId has a meaning only together with objectType.
  int objectType{}, objectId{}, num{}, rarity{};
  RECORD(NightmareSearchReward, objectType, objectId, num, rarity)
};
// What one card has learned.
struct NightmareSearchExpReward {
  // Experience, percentages and levels come in pairs of before and after, so a change can be shown
  // without having kept the old card row.
  int cardDataId{}, cardMstId{}, beforeExp{}, afterExp{}, beforeLevelUpExp{}, afterLevelUpExp{}, beforeExpPercent{},
      afterExpPercent{}, beforeLevel{}, afterLevel{}, upLevel{}, maxLevel{};

  RECORD(NightmareSearchExpReward, cardDataId, cardMstId, beforeExp, afterExp, beforeLevelUpExp, afterLevelUpExp,
         beforeExpPercent, afterExpPercent, beforeLevel, afterLevel, upLevel, maxLevel)
};
struct FinishNightmareSearchReq {
  int nightmareSearchDataId{};
  RECORD(FinishNightmareSearchReq, nightmareSearchDataId)
};
struct FinishNightmareSearchRes {
  bool success{};
  std::string message;
  // The initial 0 is none of the three, so it shouldn't be taken for an ordinary success.
  int successType{};  // 1: a success, 2: a super one, 3: an ultra one
  int gainExpNum{}, nightmareSearchMstId{};
  std::vector<NightmareSearchReward> reward;
  std::vector<NightmareSearchExpReward> expReward;
  std::vector<Data::Card::CardDataRecord> cardDataList;

  RECORD(FinishNightmareSearchRes, success, message, successType, gainExpNum, nightmareSearchMstId, reward, expReward,
         cardDataList)
};

struct ExpandMaxNightmareSearchNumRes {
  bool success{};
  RECORD(ExpandMaxNightmareSearchNumRes, success)
};

}  // namespace Varek::Net::Http::NightmareSearch
