/*
 * Words the rounds of the championship and the rank that a guild qualified with. The qualifier
 * rank is either one plain text or, for the schedule, the same text taken apart and rebuilt in two
 * sizes.
 */
#include "game/config/voz_tournament/VozTournamentScheduleConfig.h"

#include "engine/core/Log.h"

namespace Varek::Config::VozTournamentSchedule {

std::string VozTournamentScheduleConfig::GetRoundNameFromClassNum(int classNum) {
  switch (classNum) {
    case 1: return BestText(16);
    case 2: return BestText(8);
    case 3: return SemiFinalText();
    case 4: return FinalText();
    default: Log::Error("Check classNum = {}", classNum); return "";
  }
}

std::string VozTournamentScheduleConfig::GetQualifierRankText(int qualifierRank, int originApply, bool isSchedule) {
  // Any value other than Global is labelled as Japan.
  const bool isGlobal = originApply == static_cast<int>(OriginApply::Global);
  const std::string label =
      (isGlobal ? GlobalQualifierRankText : JapanQualifierRankText) + std::to_string(qualifierRank);
  if (!isSchedule) return RankText(label);

  // Languages have their words before the number or after it.
  constexpr const char* digits = "0123456789";
  const std::string text = RankText(qualifierRank), large = "<size=34><color=#a54410>" + label + "</color></size>";
  const auto small = [](const std::string& words) { return "<size=26>" + words + "</size>"; };
  const size_t number = text.find_first_of(digits);
  // With words first, "No. 3" becomes a small "No. " and a large "G 3". A text without digits is
  // kept whole before the label.
  if (number != 0) return small(text.substr(0, number)) + large;
  // With the number first, "3rd" becomes a large "G 3" and a small "rd". The minimum matters when
  // nothing follows the number: substr would throw if it started at npos.
  const size_t end = std::min(text.find_first_not_of(digits), text.size());
  return large + small(text.substr(end, text.find_first_of(digits, end) - end));
}

}  // namespace Varek::Config::VozTournamentSchedule
