#pragma once
#include <algorithm>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::VozMvpAward {

// Which awards have been opened with their effects. The caller stores what it has changed.
struct VozMvpAwardStoredValue : StoredValueBase {
  struct OpenEffectInfo {
    std::map<int, std::vector<int>> playedIdListDictionary;  // the gvgDataIds of each battleNum

    bool CheckPlayEffect(int battleNum, int gvgDataId) {
      auto& played = playedIdListDictionary[battleNum];
      if (std::ranges::count(played, gvgDataId) > 0) return false;
      played.push_back(gvgDataId);
      return true;
    }
    RECORD(OpenEffectInfo, playedIdListDictionary)
  };

  std::map<int, OpenEffectInfo> openEffectInfoDict;  // by event

  // True the first time for each battle, and never again.
  bool CheckPlayEffect(int eventId, int battleNum, int gvgDataId) {
    return openEffectInfoDict[eventId].CheckPlayEffect(battleNum, gvgDataId);
  }

  RECORD(VozMvpAwardStoredValue, openEffectInfoDict)
};

}  // namespace Varek::Data::VozMvpAward

namespace Varek {
using Data::VozMvpAward::VozMvpAwardStoredValue;
}  // namespace Varek
