/*
 * Builds the texts of the nightmare search by putting numbers into the header's formats and into
 * localized wording. For a countdown, getRemainingTimeText decides between the red time-up text
 * and setRemainingTimeText, which splits the seconds into hours, minutes and seconds.
 */
#include "game/config/nightmare_search/NightmareSearchDefine.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {

std::string NightmareSearchDefine::GetNumericString(int num) { return ToStringExtand::ToStringWithComma(num); }
std::string NightmareSearchDefine::GetRedString(const std::string& str) { return "<color=#B42F00>" + str + "</color>"; }
std::string NightmareSearchDefine::NightmareSearchQuestNewText() {
  return LocalizationManager::LocalizeScript("新規ナイトメア部隊を派遣");
}

std::string NightmareSearchDefine::remainingTimeText() { return LocalizationManager::LocalizeScript("残り {0}"); }
std::string NightmareSearchDefine::timeUpText() { return LocalizationManager::LocalizeScript("残り 0:00:00"); }

// 3725 seconds give 1:02:05, which then takes the place of {0} in the localized wording. 90061
// seconds give 1:01:01, since Hours() is only the part below 24.
std::string NightmareSearchDefine::setRemainingTimeText(int seconds) {
  const TimeSpan span(0, 0, seconds);
  return Format(remainingTimeText(), Format(remainingTimeFormat, span.Hours(), span.Minutes(), span.Seconds()));
}

// A cleared search shows 0:00:00 even with seconds left, and the test for zero or less keeps
// negative spans out of setRemainingTimeText.
std::string NightmareSearchDefine::getRemainingTimeText(bool clear, int seconds) {
  return clear || seconds <= 0 ? GetRedString(timeUpText()) : setRemainingTimeText(seconds);
}

std::string NightmareSearchDefine::GetNightmareSearchResultLevelPercentText(int percent) {
  return Format(nightmareSearchResultLevelPercentFormat, percent);
}
std::string NightmareSearchDefine::GetNightmareSearchResultBeforeLevel(int beforeLevel) {
  return Format(nightmareSearchResultLevelFormat, beforeLevel);
}
// Only the number is red; the slash from the format stays outside the color tag.
std::string NightmareSearchDefine::GetNightmareSearchResultAfterLevel(int afterLevel) {
  return Format(nightmareSearchResultLevelFormat, GetRedString(std::to_string(afterLevel)));
}

std::string NightmareSearchDefine::nightmareSearchTeamFormationConfirmLevelFormat() {
  return LocalizationManager::LocalizeScript("Lv.{0}/{1}");
}
std::string NightmareSearchDefine::GetNightmareSearchTeamFormationConfirmLevel(int currentLevel, int maxLevel) {
  return Format(nightmareSearchTeamFormationConfirmLevelFormat(), currentLevel, maxLevel);
}

}  // namespace Varek::Config
