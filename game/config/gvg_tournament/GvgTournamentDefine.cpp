/*
 * Turns tournament numbers into display texts, mostly by adding an offset to a first key; numbers
 * out of range give an empty string.
 */
#include "game/config/gvg_tournament/GvgTournamentDefine.h"

#include <bit>

namespace Varek::Config::GvgTournament {

namespace {

// The text of a number within a row of keys that follow one another.
std::string TextAt(int firstKey, int place, int count) {
  // The check keeps a bad number from reading an unrelated neighbouring key.
  return place < 0 || place >= count ? "" : TextKey{firstKey + place}();
}

}  // namespace

std::string GvgTournamentDefine::DivisionName(int divisionId) {
  return TextAt(Ultimate32NameText.key, divisionId - 1, 3);
}

std::string GvgTournamentDefine::GroupName(int groupId) {
  // Ids start at 1, so the range is checked before indexing.
  return groupId < 1 || groupId > groupCount ? "" : GroupText(GroupNameDic[groupId - 1]);
}

std::string GvgTournamentDefine::RoundName(int round) {
  constexpr int firstRoundKey = 52078;
  return TextAt(firstRoundKey, round - 1, roundCount);
}

std::string GvgTournamentDefine::ReachedClassName(int classNo) {
  constexpr int bestOf32Key = 52083;
  // Counts from 0, unlike rounds: class 0 reads 52083.
  return TextAt(bestOf32Key, classNo, roundCount + 1);
}

int GvgTournamentDefine::LabelIndexOf(int gvgTimeType) {
  // The lowest set bit decides: 1 gives 1, 4 gives 3, 6 gives 2.
  return gvgTimeType <= 0 ? 0 : std::countr_zero(static_cast<unsigned>(gvgTimeType)) + 1;
}

}  // namespace Varek::Config::GvgTournament
