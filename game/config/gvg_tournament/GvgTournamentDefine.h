#pragma once
#include <array>

#include "game/Varek.h"
#include "game/data/gvg_tournament/GvgTournamentTableType.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::GvgTournament {

enum class GvgTournamentDivisionType { Ultimate32 = 1, SuperDivision, NormalDivision };
enum class GvgTournamentRewardType { Rank, Participation };
enum class GvgTournamentRankingType { Top, Self };

// The day's slots as the tournament counts them: a bit each, in the order of the server's timetable, which alone says
// when a slot is.
enum class GvgTournamentTimeType {
  Time_Overall = 0,
  Time_0_00 = 1 << 0,
  Time_2_00 = 1 << 1,
  Time_4_00 = 1 << 2,
  Time_5_00 = 1 << 3,
  Time_6_00 = 1 << 4,
  Time_8_00 = 1 << 5,
  Time_10_00 = 1 << 6,
  Time_11_00 = 1 << 7,
  Time_12_00 = 1 << 8,
  Time_13_00 = 1 << 9,
  Time_21_00 = 1 << 10,
  Time_22_00 = 1 << 11,
  Time_23_00 = 1 << 12
};

// A round is 1 to 5 here, the final being 5. Whoever has won n rounds has reached class n.
struct GvgTournamentDefine {
  static constexpr int FirstTopRankingPageNo = 1;
  static constexpr int FirstSelfRankingPageNo = -1;  // that of the player's guild
  static constexpr int groupCount = 4, roundCount = 5;
  static constexpr int lastGroupRound = 3;  // the semi-finals and the final join the groups
  static constexpr std::array<const char*, groupCount> GroupNameDic{"A", "B", "C", "D"};  // by group id minus 1

  static constexpr TextKey Ultimate32NameText{52062}, SuperDivisionNameText{52063}, NormalDivisionNameText{52064},
      RewardWarningText{52066}, BattleInfoSelfHeadingText{52067}, MainTablePopupTitleText{52068},
      RankingDivisionText{52069}, GroupText{52077}, WaitingForEndText{52114};

  // All of these are empty for a number that there isn't.
  static std::string DivisionName(int divisionId);
  static std::string GroupName(int groupId);         // "Group A" for 1
  static std::string RoundName(int round);           // "Round 1" for 1, "Final" for 5
  static std::string ReachedClassName(int classNo);  // "Round of 32" for 0, "Champion" for 5

  // A slot's place among the labels of which the first stands for all: 0, then 1 for the lowest bit.
  static int LabelIndexOf(int gvgTimeType);
  static int TimeTypeOf(int labelIndex) { return labelIndex < 1 ? 0 : 1 << (labelIndex - 1); }
};

}  // namespace Varek::Config::GvgTournament

namespace Varek {
using namespace Config::GvgTournament;
}
