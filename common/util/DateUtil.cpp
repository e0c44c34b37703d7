/*
 * Writes dates and remaining times as localized text and measures periods against ServerTime's
 * clock. What is left of a period comes from Left, which turns the sign of GetElapsedTimeSince,
 * and passes through WholeUnits where a plain number is wanted. Day counts differ: unless a start
 * is given, they run from today's midnight, not from the present moment. Only the check for the
 * end of service reads the device's clock. Nothing is stored between calls, so their order doesn't
 * matter.
 */
#include "common/util/DateUtil.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "common/config/ScriptText.h"
#include "common/core/ObjectExtension.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "framework/config/Deployment.h"
#include "framework/http/util/ServerTime.h"

namespace LuskoCommon {

namespace {

constexpr auto Utc = DateTime::Kind::Utc;

struct DayName {
  int longKey;
  const char* longName;
  int shortKey;
  const char* shortName;
};
// Indexed directly by the number of DayOfWeek, so the rows must keep its order, Sunday first.
constexpr DayName DayNames[] = {
    {21634, "日曜日", 50590, "日"}, {21635, "月曜日", 50589, "月"}, {21636, "火曜日", 21641, "火"},
    {21637, "水曜日", 21642, "水"}, {21638, "木曜日", 21643, "木"}, {21639, "金曜日", 50588, "金"},
    {21640, "土曜日", 21644, "土"},
};
const DayName& NameOfDay(DateTime time) { return DayNames[static_cast<int>(time.DayOfWeek())]; }

// Rounded down after the cut to single precision. The seconds up to a date in the far future don't fit an int.
int WholeUnits(double units) {
  // The limits are compared as double, which holds both exactly; as a float the upper one would
  // round up to 2147483648 and the cast would overflow. Single precision lifts values just short
  // of a whole: 2.99999999 gives 3, while 2.9 gives 2 and -0.5 gives -1.
  constexpr std::numeric_limits<int> range;
  return static_cast<int>(std::clamp<double>(std::floor(static_cast<float>(units)), range.min(), range.max()));
}
TimeSpan Left(DateTime end) { return -DateUtil::GetElapsedTimeSince(end); }

}  // namespace

DateTime DateUtil::JapanTimeEpochStart() { return DateTime(1970, 1, 1, 9, 0, 0, 0, Utc); }
DateTime DateUtil::UniversalTimeEpochStart() { return DateTime(1970, 1, 1, 0, 0, 0, 0, Utc); }
DateTime DateUtil::EpochEnd() { return DateTime(2029, 1, 1, 0, 0, 0, 0, Utc); }
DateTime DateUtil::EpochReferencePoint() { return DateTime(2000, 1, 1, 9, 0, 0, 0, Utc); }

std::string DateUtil::GetFullDateFormat(LanguageType type) {
  if (type == LanguageType::EN) return "MM/dd/yyyy";
  // Depends on the order of the enumerators: all languages from DE through VN put the day first.
  return type >= LanguageType::DE && type <= LanguageType::VN ? "dd/MM/yyyy" : FullDateFormat;
}

std::string DateUtil::GetDateFormat(LanguageType type) {
  return type >= LanguageType::DE && type <= LanguageType::VN ? "dd/MM" : DateFormat;
}

std::string DateUtil::GetJapaneseLanguageDay(DateTime time) {
  return Localize(NameOfDay(time).longKey, NameOfDay(time).longName);
}

std::string DateUtil::GetJapaneseLanguageShortDay(DateTime time) {
  return Localize(NameOfDay(time).shortKey, NameOfDay(time).shortName);
}

std::string DateUtil::GetExpiration(DateTime time) {
  // Only what follows the first colon is a date pattern; the words before it are kept as they are.
  // A translation without a colon can't be split, so the Japanese text takes its place.
  std::string text = LocalizeScript(ExpirationText);
  if (text.find(':') == text.npos) text = ExpirationText;
  const size_t pattern = text.find(':') + 1;
  return text.substr(0, pattern) + time.ToString(GetReplace(text.substr(pattern)));
}

std::string DateUtil::GetReplace(std::string_view text) {
  std::string pattern(text);
  // Singles must be escaped before pairs are restored: "dd days" becomes "\d\d \day\s", then "dd
  // \day\s". There is no pair for t, so "tt" stays literal.
  for (const char* letter : {"d", "h", "s", "t"}) pattern = Replace(pattern, letter, std::string("\\") + letter);
  for (const char* pair : {"dd", "hh", "ss"})
    pattern = Replace(pattern, std::string{'\\', pair[0], '\\', pair[1]}, pair);
  return pattern;
}

std::string DateUtil::ReturnRemainTimeString(double remainTime, bool showHour, bool showSec) {
  // Fractions are cut off, so 59.9 seconds show as "0:00:59". Without hours the seconds are shown
  // whatever showSec says.
  const int hours = std::max(0, static_cast<int>(remainTime / OneHour));
  remainTime -= hours * OneHour;
  const int minutes = std::max(0, static_cast<int>(remainTime / OneMinute));
  const int seconds = static_cast<int>(remainTime - minutes * OneMinute);
  if (!showHour) return Format("{0}:{1:D2}", minutes, seconds);
  return showSec ? Format("{0}:{1:D2}:{2:D2}", hours, minutes, seconds) : Format("{0}:{1:D2}", hours, minutes);
}

std::string DateUtil::GetDaysLeft(int number, std::string_view colorCode) {
  return WithColor(std::to_string(number), colorCode);
}

std::string DateUtil::ReturnRemainTimeStringWithCache(double baseRemainTime) {
  return ReturnRemainTimeString(baseRemainTime, true, true);
}
std::string DateUtil::ReturnRemainTimeStringMinuteAndSecondWithCache(double baseRemainTime) {
  return ReturnRemainTimeString(baseRemainTime, false, true);
}

std::string DateUtil::CreateDaysLeftText(DateTime truncateDate, bool makeTimeText2Red, std::string_view colorCode) {
  const TimeSpan left = Left(truncateDate);
  const auto text = [&](int key, const char* japanese, int number) {
    return Format(Localize(key, japanese), makeTimeText2Red ? GetDaysLeft(number, colorCode) : std::to_string(number));
  };
  // Only the largest unit is named, and the rest is dropped: 1 day and 5 hours give "あと1日". The
  // last minute has a text without a number, and its final fraction of a second gives nothing.
  if (left.Days() < 0) return "";
  if (left.Days() >= 1) return text(21248, "あと{0}日", left.Days());
  if (left.Hours() >= 1) return text(21249, "あと{0}時間", left.Hours());
  if (left.Minutes() >= 1) return text(21250, "あと{0}分", left.Minutes());
  return left.Seconds() >= 1 ? Localize(50622, "1分以内") : "";
}

// In Japan, where no clock is ever put forward or back.
TimeSpan DateUtil::GetElapsedTimeSince(DateTime time) {
  // Negative while the date is still ahead.
  return ServerTime::JstNow() - ServerTime::GetConvertTimeToJst(time);
}
// One tick before the next midnight, so the result still belongs to today.
DateTime DateUtil::GetTodayLatestTime() { return ServerTime::Now().Date() + TimeSpan(TimeSpan::PerDay - 1); }
// Counts from today's midnight in Japan, so at 10:00 on the 5th this is 14:00 on the 6th, not the
// same day's.
DateTime DateUtil::GetTomorrowEarliestTime() { return ServerTime::JstNow().Date() + TimeSpan(1, 14, 0, 0); }

// The present hour has no influence: an end at noon today gives 0, one at noon tomorrow gives 1.
int DateUtil::GetRemainingDaysLeft(DateTime end) { return GetRemainingDaysLeft(ServerTime::Now().Date(), end); }
int DateUtil::GetRemainingDaysLeft(DateTime start, DateTime end) { return WholeUnits((end - start).TotalDays()); }
// Rounding down makes an end that passed 30 minutes ago -1 hour, not 0.
int DateUtil::GetRemainingHoursLeft(DateTime end) { return WholeUnits(Left(end).TotalHours()); }
int DateUtil::GetRemainingMinutesLeft(DateTime end) { return WholeUnits(Left(end).TotalMinutes()); }
int DateUtil::GetRemainingSecondsLeft(DateTime end) { return WholeUnits(Left(end).TotalSeconds()); }

// A time equal to the present is neither past nor future.
bool DateUtil::IsPastDate(DateTime time) { return time < ServerTime::Now(); }
bool DateUtil::IsFutureDate(DateTime time) { return time > ServerTime::Now(); }

bool DateUtil::AreBothDatesValid(DateTime start, DateTime end) {
  const DateTime now = ServerTime::Now();
  // Without IsInfinite, periods meant to have no end would lapse once the clock passed EpochEnd.
  return start < now && (end > now || IsInfinite(end));
}

bool DateUtil::IsToday(DateTime time) { return time.Date() == ServerTime::Now().Date(); }

bool DateUtil::IsThisMonth(DateTime time) {
  const DateTime now = ServerTime::Now();
  return time.Year() == now.Year() && time.Month() == now.Month();
}

DateTime DateUtil::CalcNearestNthDayFrom(DateTime source, int nthDay) {
  // Starts from the 1st, so that adding a month never meets a day the next month lacks. From March
  // 10, day 15 gives March 15, but day 10 gives April 10. The time of day is dropped.
  const DateTime month = DateTime(source.Year(), source.Month(), 1).AddMonths(source.Day() < nthDay ? 0 : 1);
  return DateTime(month.Year(), month.Month(), nthDay);
}

bool DateUtil::IsServerStop() {
  const auto end = Deployment::Current().serviceEndUtc;
  // Without a configured end the service never counts as stopped.
  return end && DateTime::UtcNow() >= *end;
}

}  // namespace LuskoCommon
