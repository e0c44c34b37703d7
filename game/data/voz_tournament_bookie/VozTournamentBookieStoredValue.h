#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::VozTournamentBookie {

// For which championships the polls have celebrated the champion. The caller stores what it has changed.
struct VozTournamentBookieStoredValue : StoredValueBase {
  std::map<int, bool> isPlayedWinnerConfirmedEffectDict;  // by event

  void SavePlayedEffect(int eventId) { isPlayedWinnerConfirmedEffectDict[eventId] = true; }
  bool IsPlayedEffect(int eventId) const {
    const auto found = isPlayedWinnerConfirmedEffectDict.find(eventId);
    return found != isPlayedWinnerConfirmedEffectDict.end() && found->second;
  }

  RECORD(VozTournamentBookieStoredValue, isPlayedWinnerConfirmedEffectDict)
};

}  // namespace Varek::Data::VozTournamentBookie

namespace Varek {
using Data::VozTournamentBookie::VozTournamentBookieStoredValue;
}  // namespace Varek
