#pragma once
#include "common/config/LanguageType.h"
#include "engine/data/DateTime.h"

namespace LuskoCommon {

// The game's dates: formats and names by language, what remains of a period, the dates with a meaning. The present is
// ServerTime's, not the device's, but for the end of service.
class DateUtil {
 public:
  static constexpr int SecondsPerMinute = 60, MinutesPerHour = 60, HoursPerDay = 24;
  static constexpr int OneMinute = 60, OneHour = 3600, WaitTime = 180;
  static constexpr const char* FullDateFormat = "yyyy/MM/dd";
  static constexpr const char* DateFormat = "MM/dd";
  static constexpr const char* TimeFormat = "HH:mm";
  // Also the key under which its translations stand.
  static constexpr const char* ExpirationText = "有効期限:yyyy年MM月dd日 HH:mmまで";

  static DateTime JapanTimeEpochStart();      // of Unix time, on Japan's clock
  static DateTime UniversalTimeEpochStart();  // the same in UTC
  static DateTime EpochEnd();                 // master records that end then or later never end
  static DateTime EpochReferencePoint();      // dates up to this one count as not set
  static bool IsEpochStart(DateTime time) { return time <= EpochReferencePoint(); }
  static bool IsInfinite(DateTime time) { return time >= EpochEnd(); }

  static std::string GetFullDateFormat(LanguageType type);
  static std::string GetDateFormat(LanguageType type);
  static std::string GetJapaneseLanguageDay(DateTime time);  // "月曜日", in the player's language
  static std::string GetJapaneseLanguageShortDay(DateTime time);
  static std::string GetExpiration(DateTime time);
  // Makes single letters d, h, s and t of a text stand for themselves in a date pattern; pairs keep their meaning.
  static std::string GetReplace(std::string_view text);

  // Of 3725 seconds: "1:02:05", without seconds "1:02", without hours "2:05".
  static std::string ReturnRemainTimeString(double remainTime, bool showHour, bool showSec);
  // For countdowns that are drawn every frame: "1:02:05" and "2:05". Texts so short cost nothing to make anew.
  static std::string ReturnRemainTimeStringWithCache(double baseRemainTime);
  static std::string ReturnRemainTimeStringMinuteAndSecondWithCache(double baseRemainTime);
  // "あと3日", and shorter steps down to "1分以内"; nothing for a date that is over.
  static std::string CreateDaysLeftText(DateTime truncateDate, bool makeTimeText2Red, std::string_view colorCode);
  static std::string GetDaysLeft(int number, std::string_view colorCode);

  static TimeSpan GetElapsedTimeSince(DateTime time);
  static double ConvertElapsedTimeInDays(TimeSpan elapsed) { return elapsed.TotalDays(); }
  static double ConvertElapsedTimeInHours(TimeSpan elapsed) { return elapsed.TotalHours(); }
  static DateTime GetTodayLatestTime();
  static DateTime GetTomorrowEarliestTime();      // Japan's 14:00, when the daily gacha begins anew
  static int GetRemainingDaysLeft(DateTime end);  // from today's midnight
  static int GetRemainingDaysLeft(DateTime start, DateTime end);
  static int GetRemainingHoursLeft(DateTime end);
  static int GetRemainingMinutesLeft(DateTime end);
  static int GetRemainingSecondsLeft(DateTime end);

  static bool IsPastDate(DateTime time);
  static bool IsFutureDate(DateTime time);
  static bool AreBothDatesValid(DateTime start, DateTime end);  // both ends excluded; some never end
  static bool IsToday(DateTime time);
  static bool IsThisMonth(DateTime time);

  // The next day of that number after the source's own day. A month that lacks it throws std::out_of_range.
  static DateTime CalcNearestNthDayFrom(DateTime source, int nthDay);
  static DateTime GetUtcTimeFromJpTime(DateTime time) { return time - TimeSpan(9, 0, 0); }
  static int64_t DateTimeToUnixTime(DateTime time) { return time.ToUnixSeconds(); }

  // Whether the service has ended, by the device's clock.
  static bool IsServerStop();
};

}  // namespace LuskoCommon
