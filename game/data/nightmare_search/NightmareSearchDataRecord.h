#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::NightmareSearch {

// A card that is away on a search.
struct SearchingNightmareRecord : ExcludeDeleteLocalUserRecord {
  int cardDataId{};

  RECORD(SearchingNightmareRecord, cardDataId)
};

// A search that runs, or whose reward waits.
struct NightmareSearchDataRecord : ExcludeDeleteLocalUserRecord {
  int nightmareSearchDataId{}, nightmareSearchMstId{}, status{};
  DateTime startTime, endTime;  // Japan's
  std::vector<SearchingNightmareRecord> searchingNightmareList;

  RECORD(NightmareSearchDataRecord, nightmareSearchDataId, nightmareSearchMstId, status, startTime, endTime,
         searchingNightmareList)
};

// How many searches the player may run at once.
struct UserNightmareSearchDataRecord : ExcludeDeleteLocalUserRecord {
  int maxNightmareSearchNum{};

  RECORD(UserNightmareSearchDataRecord, maxNightmareSearchNum)
};

// What the home screen's button shows.
struct NightmareSearchCountDataRecord : RecordBase {
  int nightmareSearchButtonType{};  // 1: its usual look, 2: a search has ended
  int nightmareSearchCount{};

  RECORD(NightmareSearchCountDataRecord, nightmareSearchButtonType, nightmareSearchCount)
};

}  // namespace Varek::Data::NightmareSearch
