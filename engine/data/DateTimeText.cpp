/*
 * Writes dates by a pattern and reads them back. Both directions cut the pattern up with
 * NextToken: ToString has Part turn each token into text, while Parse has ReadPart take it off the
 * front of a Reader and store it in Parts. Nothing is checked against the calendar until
 * Parts::Join builds the date at the end. Only ToString expands single letters into a culture's
 * patterns. The Parse without a pattern fills the same Parts directly.
 */
#include <fmt/core.h>

#include <stdexcept>

#include "engine/data/DateTime.h"

namespace Engine {

static constexpr std::string_view Months =
    "January February March April May June July August September October November December";

// The word at this place of a line of words.
static std::string_view Word(std::string_view words, int index) {
  while (index-- > 0) words.remove_prefix(words.find(' ') + 1);
  // After the last word find gives npos, and substr then takes all the rest.
  return words.substr(0, words.find(' '));
}

// A day's short name: three letters, or in the languages of East Asia one character, which is three bytes as well.
static std::string_view Short(std::string_view name) { return name.substr(0, 3); }

// Joined patterns are stored in the caller's string, which must outlive the returned view.
static std::string_view StandardPattern(char letter, const Culture& culture, std::string& joined) {
  auto both = [&](std::string_view date, std::string_view time) {
    return std::string_view(joined = fmt::format("{} {}", date, time));
  };
  switch (letter) {
    case 'd': return culture.shortDate;
    case 'D': return culture.longDate;
    case 't': return culture.shortTime;
    case 'T': return culture.longTime;
    case 'f': return both(culture.longDate, culture.shortTime);
    case 'F': return both(culture.longDate, culture.longTime);
    case 'g': return both(culture.shortDate, culture.shortTime);
    case 'G': return both(culture.shortDate, culture.longTime);
    // A lone letter outside this list is refused, even one that is valid inside a longer pattern;
    // "%y" asks for that part by itself.
    default: throw std::invalid_argument("no such date pattern");
  }
}

// One piece of a pattern: a letter with its count, or text that stands for itself (letter 0).
struct Token {
  char letter;
  size_t count;
  std::string_view text;
};

// Takes one token off the front of the pattern, which must not be empty. The token's text is a
// view into the pattern.
static Token NextToken(std::string_view& pattern) {
  // The text starts at from and has count characters; all is how much of the pattern is used up.
  // For 'at' in quotes these are 1, 2 and 4, so the quotes vanish.
  auto take = [&](size_t from, size_t count, size_t all) {
    Token token{0, 0, pattern.substr(from, count)};
    pattern.remove_prefix(std::min(all, pattern.size()));
    return token;
  };
  char c = pattern[0];
  if (c == '\\') return take(1, 1, 2);
  // Only lengthens the pattern so that a single letter isn't taken for a culture's pattern; it
  // writes nothing.
  if (c == '%') {
    pattern.remove_prefix(1);
    c = pattern.empty() ? 0 : pattern[0];
  }
  if (c == '\'' || c == '"') {
    // A quote that is never closed runs to the end of the pattern.
    size_t end = std::min(pattern.find(c, 1), pattern.size());
    return take(1, end - 1, end + 1);
  }
  // Separators such as "/" and ":" land here and are the same in every culture.
  if (std::string_view("yMdHhmsfFtzKg").find(c) == std::string_view::npos) return take(0, 1, 1);
  size_t count = std::min(pattern.find_first_not_of(c), pattern.size());
  pattern.remove_prefix(count);
  return {c, count, {}};
}

// Nine hours give "+9", "+09" or "+09:00" for a count of 1, 2 or more. The sign is split off
// first, so that -210 minutes come out as "-03:30" with no second sign.
static std::string Offset(TimeSpan offset, size_t count) {
  auto minutes = offset.ticks / TimeSpan::PerMinute;
  char sign = minutes < 0 ? '-' : '+';
  minutes = std::abs(minutes);
  if (count < 3) return fmt::format("{}{:0{}}", sign, minutes / 60, count);
  return fmt::format("{}{:02}:{:02}", sign, minutes / 60, minutes % 60);
}

static TimeSpan OffsetOf(DateTime time) {
  if (time.GetKind() == DateTime::Kind::Utc) return TimeSpan();
  // Subtraction looks at the readings only, so local time less its UTC reading is the offset. An
  // Unspecified time counts as local here.
  return time - time.ToUniversalTime();
}

// Cuts, never rounds: 1,234,000 ticks are "1234000", and a count of 3 leaves "123". There are no
// more than seven digits to give.
static std::string Fraction(int64_t ticks, size_t count) {
  return fmt::format("{:07}", ticks % TimeSpan::PerSecond).substr(0, count);
}

static std::string Part(DateTime time, Token token, const Culture& culture) {
  auto [letter, count, text] = token;
  // One letter writes the bare number, more pad it to two digits: 5 or 05.
  auto number = [&](int value) { return fmt::format("{:0{}}", value, count == 1 ? 1 : 2); };
  switch (letter) {
    case 'y': return count <= 2 ? number(time.Year() % 100) : fmt::format("{:0{}}", time.Year(), count);
    case 'M':
      if (count <= 2) return number(time.Month());
      return std::string(count == 3 ? Short(Word(Months, time.Month() - 1)) : Word(Months, time.Month() - 1));
    case 'd': {
      if (count <= 2) return number(time.Day());
      auto name = Word(culture.days, static_cast<int>(time.DayOfWeek()));
      return std::string(count == 3 ? Short(name) : name);
    }
    case 'H': return number(time.Hour());
    // Maps 0 to 12, 12 to 12 and 13 to 1.
    case 'h': return number((time.Hour() + 11) % 12 + 1);
    case 'm': return number(time.Minute());
    case 's': return number(time.Second());
    case 'f': return Fraction(time.Ticks(), count);
    case 'F': {
      auto digits = Fraction(time.Ticks(), count);
      // For a fraction of zeros find_last_not_of gives npos, and npos + 1 is 0, so the whole text
      // goes.
      return digits.erase(digits.find_last_not_of('0') + 1);
    }
    // A single t leaves just "A" or "P".
    case 't': return std::string(time.Hour() < 12 ? "AM" : "PM").substr(0, count);
    case 'z': return Offset(OffsetOf(time), count);
    case 'K':
      if (time.GetKind() == DateTime::Kind::Unspecified) return "";
      return time.GetKind() == DateTime::Kind::Utc ? "Z" : Offset(OffsetOf(time), 3);
    case 'g': return "A.D.";
    default: return std::string(text);
  }
}

std::string DateTime::ToString(std::string_view pattern, const Culture& culture) const {
  std::string joined, text;
  if (pattern.empty()) pattern = "G";
  // The view may now point into joined, which therefore lives as long as the loop.
  if (pattern.size() == 1) pattern = StandardPattern(pattern[0], culture, joined);
  while (!pattern.empty()) text += Part(*this, NextToken(pattern), culture);
  return text;
}

namespace {

// Reads a text from its front; every function says whether the text went on as expected.
struct Reader {
  std::string_view text;

  bool Text(std::string_view expected) {
    if (!text.starts_with(expected)) return false;
    text.remove_prefix(expected.size());
    return true;
  }

  // Stopping at most digits is what splits "20240229" under yyyyMMdd into 2024, 02 and 29. The
  // digits are used up and value is overwritten even on failure. With a least of 0 a missing
  // number reads as 0.
  bool Number(int& value, size_t least, size_t most) {
    size_t count = 0;
    value = 0;
    while (count < most && count < text.size() && text[count] >= '0' && text[count] <= '9')
      value = value * 10 + (text[count++] - '0');
    text.remove_prefix(count);
    return count >= least;
  }

  // Leaves the place counted from 0. Upper and lower case must match.
  bool Name(std::string_view words, int count, bool isShort, int& index) {
    for (index = 0; index < count; ++index) {
      auto word = Word(words, index);
      if (Text(isShort ? Short(word) : word)) return true;
    }
    return false;
  }

  bool Offset(TimeSpan& offset) {
    // Leaves offset untouched, so callers must pass one that is zero.
    if (Text("Z")) return true;
    int sign = Text("-") ? -1 : 1, hours, minutes = 0;
    if (sign == 1 && !Text("+")) return false;
    if (!Number(hours, 1, 2)) return false;
    // Whatever follows the hours must be two digits of minutes, with or without the colon: "+09",
    // "+0900" and "+09:00" are equal.
    if ((Text(":") || !text.empty()) && !Number(minutes, 2, 2)) return false;
    // Both parts carry the sign: "-03:30" is -3 hours and -30 minutes.
    offset = TimeSpan(sign * hours, sign * minutes, 0);
    return hours <= 14 && minutes < 60;
  }
};

// What a text has told so far. Parts it doesn't mention keep these values, so a time alone falls
// on 0001-01-01.
struct Parts {
  int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
  int64_t fraction = 0;
  int dayOfWeek = -1;
  std::optional<bool> isAfternoon;
  std::optional<TimeSpan> offset;

  std::optional<DateTime> Join() const {
    if (isAfternoon && (hour < 1 || hour > 12)) return std::nullopt;
    // 12 AM becomes 0, 12 PM stays 12 and 1 PM becomes 13.
    int hour24 = isAfternoon ? hour % 12 + (*isAfternoon ? 12 : 0) : hour;
    try {
      DateTime time = DateTime(year, month, day, hour24, minute, second) + TimeSpan(fraction);
      // A day's name never picks the date, it only has to agree with it.
      if (dayOfWeek >= 0 && static_cast<int>(time.DayOfWeek()) != dayOfWeek) return std::nullopt;
      // Taking the offset away gives UTC: 09:00 at +09:00 is 00:00. This can leave the calendar
      // too, so it stands inside the try.
      return offset ? (time - *offset).WithKind(DateTime::Kind::Utc) : time;
    } catch (const std::out_of_range&) {
      return std::nullopt;
    }
  }
};

bool ReadFraction(Reader& reader, size_t least, size_t most, int64_t& fraction) {
  size_t before = reader.text.size();
  int digits;
  if (!reader.Number(digits, least, most)) return false;
  fraction = digits;
  // Scales to ticks by the number of digits read, leading zeros included: "5" becomes 5,000,000
  // and "05" becomes 500,000.
  for (size_t count = before - reader.text.size(); count < 7; ++count) fraction *= 10;
  return true;
}

bool ReadPart(Reader& reader, Token token, Parts& parts) {
  auto [letter, count, text] = token;
  // As many digits as letters at least, two at most: d takes 5 or 15, dd needs 05.
  auto number = [&](int& value) { return reader.Number(value, count, 2); };
  switch (letter) {
    case 'y':
      if (!reader.Number(parts.year, count, std::max<size_t>(count, 2))) return false;
      // Two-digit years run from 1950 to 2049: 49 is 2049 and 50 is 1950.
      if (count <= 2) parts.year += parts.year < 50 ? 2000 : 1900;
      return true;
    case 'M':
      // Name counts from 0 and months from 1. The raised number is never 0, so the condition holds
      // once a name was found.
      return count <= 2 ? number(parts.month) : reader.Name(Months, 12, count == 3, parts.month) && ++parts.month;
    case 'd':
      // Day names are read in English only, as Parse takes no culture.
      return count <= 2 ? number(parts.day) : reader.Name(Culture::Invariant().days, 7, count == 3, parts.dayOfWeek);
    case 'H':
    case 'h': return number(parts.hour);
    case 'm': return number(parts.minute);
    case 's': return number(parts.second);
    case 'f': return ReadFraction(reader, count, count, parts.fraction);
    case 'F': return ReadFraction(reader, 0, count, parts.fraction);
    // Reading wants the full "AM" or "PM", even for a single t.
    case 't': parts.isAfternoon = reader.Text("PM"); return *parts.isAfternoon || reader.Text("AM");
    case 'z':
    // Set to zero first for "Z", which then still marks the result as UTC.
    case 'K': parts.offset.emplace(); return reader.Offset(*parts.offset);
    default: return reader.Text(text);
  }
}

}  // namespace

std::optional<DateTime> DateTime::Parse(std::string_view text, std::string_view pattern) {
  Reader reader{text};
  Parts parts;
  while (!pattern.empty()) {
    if (!ReadPart(reader, NextToken(pattern), parts)) return std::nullopt;
  }
  // Text left over after the pattern is a failure.
  return reader.text.empty() ? parts.Join() : std::nullopt;
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
  Reader reader{text};
  Parts parts;
  auto skipSpaces = [&] {
    while (reader.Text(" ")) {
    }
  };
  auto separator = [&] { return reader.Text("/") || reader.Text("-"); };
  skipSpaces();
  int first, second, third;
  size_t before = reader.text.size();
  if (!reader.Number(first, 1, 4)) return std::nullopt;
  // Three or four digits in front are a year, as in 2024/2/29; otherwise the month leads, as in
  // 2/29/2024.
  bool yearFirst = before - reader.text.size() > 2;
  if (!separator() || !reader.Number(second, 1, 2) || !separator() || !reader.Number(third, 1, 4)) return std::nullopt;
  parts.year = yearFirst ? first : third;
  parts.month = yearFirst ? second : first;
  parts.day = yearFirst ? third : second;
  if (!reader.Text("T")) skipSpaces();
  // The time may be missing and is then midnight. Once there is an hour, minutes must follow,
  // while seconds and fraction stay optional.
  if (reader.Number(parts.hour, 1, 2)) {
    if (!reader.Text(":") || !reader.Number(parts.minute, 1, 2)) return std::nullopt;
    if (reader.Text(":") && !reader.Number(parts.second, 1, 2)) return std::nullopt;
    if (reader.Text(".") && !ReadFraction(reader, 1, 7, parts.fraction)) return std::nullopt;
    skipSpaces();
    if (reader.Text("PM")) parts.isAfternoon = true;
    if (reader.Text("AM")) parts.isAfternoon = false;
    TimeSpan offset;
    // Without an offset the result stays Unspecified.
    if (!reader.text.empty() && reader.Offset(offset)) parts.offset = offset;
  }
  skipSpaces();
  return reader.text.empty() ? parts.Join() : std::nullopt;
}

}  // namespace Engine
