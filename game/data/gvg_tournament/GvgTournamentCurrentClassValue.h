#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/gvg_tournament/GvgTournamentTableType.h"

namespace Varek::Data::GvgTournament {

// Up to which round the player has watched each bracket grow: only what is new is played.
struct GvgTournamentCurrentClassValue : StoredValueBase {
  struct CurrentClassValue {
    int currentClassNo{};  // the main bracket; the others are the groups' own
    int aGroupCurrentClassNo{}, bGroupCurrentClassNo{}, cGroupCurrentClassNo{}, dGroupCurrentClassNo{};

    RECORD(CurrentClassValue, currentClassNo, aGroupCurrentClassNo, bGroupCurrentClassNo, cGroupCurrentClassNo,
           dGroupCurrentClassNo)
  };

  std::map<int, CurrentClassValue> currentClassNoDic;

  static int GenerateKey(int eventId, GvgTournamentTableType type);
  // 0 for what has never been watched, and for a group that there isn't.
  static int GetCurrentClassNo(int key);
  static int GetTargetGroupCurrentClassNo(int key, int targetGroupId);
  // The first entry of an event drops those of the events before it.
  static void SetCurrentClassNo(int key, int classNo);
  static void SetTargetGroupClassNo(int key, int targetGroupId, int classNo);

  RECORD(GvgTournamentCurrentClassValue, currentClassNoDic)
};

}  // namespace Varek::Data::GvgTournament

namespace Varek {
using Data::GvgTournament::GvgTournamentCurrentClassValue;
}  // namespace Varek
