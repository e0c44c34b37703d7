#pragma once
#include "game/Varek.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::VozTournamentSchedule {

// The region that a guild has qualified in.
enum class OriginApply { Japan = 1, Global };

struct VozTournamentScheduleConfig {
  static constexpr const char *JapanQualifierRankText = "J ", *GlobalQualifierRankText = "G ";
  static constexpr TextKey RankText{51167}, BestText{52282}, SemiFinalText{52081}, FinalText{52082};

  // "BEST 16" for 1, "Final" for 4; empty for a round that there isn't.
  static std::string GetRoundNameFromClassNum(int classNum);
  // "No. G 3". On the schedule the region and the number stand out from the words beside them.
  static std::string GetQualifierRankText(int qualifierRank, int originApply, bool isSchedule = false);
  static std::string GetQualifierRankScheduleText(int qualifierRank, int originApply) {
    return GetQualifierRankText(qualifierRank, originApply, true);
  }
};

}  // namespace Varek::Config::VozTournamentSchedule

namespace Varek {
using Config::VozTournamentSchedule::VozTournamentScheduleConfig;
}  // namespace Varek
