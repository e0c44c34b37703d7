/*
 * Writes numbers, texts and date-times by patterns, one value at a time or through a format with
 * numbered items in braces. FormatAll copies the plain text and hands an item's pattern to
 * FormatArgument::ToString, which chooses the way of writing by the kind of value. A finite number
 * first becomes a Decimal, a string of digits with the place of its point, so that rounding,
 * scaling and grouping work on decimal digits. Fixed, General and Drawn then lay the digits out
 * with the signs of the Culture; Fixed and Drawn round first, because a carry can make the number
 * longer.
 */
#include "engine/data/Format.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/data/Text.h"

namespace Engine {

namespace {

// A decimal number: 0.DIGITS times ten to the power of `point`.
struct Decimal {
  // 1234.5 has the digits "12345" and point 4; 0.05 has "5" and point -1. The sign can stay set
  // when no digits are left, so the writers look at the digits before they put a minus.
  bool isNegative = false;
  std::string digits;  // without zeros at either end
  int point = 0;

  void Trim() {
    size_t zeros = std::min(digits.find_first_not_of('0'), digits.size());
    digits.erase(0, zeros);
    point -= static_cast<int>(zeros);
    digits.erase(digits.find_last_not_of('0') + 1);
    if (digits.empty()) point = 0;
  }

  // Keeps this many decimals; halves go away from zero.
  void Round(int decimals) {
    // The number of leading digits that stay. It is negative for 0.001 at one decimal (point -2,
    // keep -1): the first dropped place is then a zero, so nothing is rounded up.
    int keep = point + decimals;
    if (keep >= static_cast<int>(digits.size())) return;
    bool up = keep >= 0 && digits[keep] >= '5';
    digits.resize(std::max(keep, 0));
    if (up) {
      // The zero in front gives the carry a place to go. 9.96 at one decimal keeps "99", which
      // becomes "099" with point 2; the zero goes up to 1 and the nines are cut, which leaves 10.
      digits.insert(0, "0");
      ++point;
      size_t last = digits.find_last_not_of('9');
      ++digits[last];
      digits.resize(last + 1);
    }
    Trim();
  }

  // Empty for a value below one, so callers pad it to get "0". Digits "12" with point 5 give
  // "12000".
  std::string Whole() const {
    std::string whole = digits.substr(0, std::max(point, 0));
    return whole.append(std::max(point, 0) - whole.size(), '0');
  }
  std::string Fraction() const {
    return std::string(std::clamp<int>(-point, 0, 400), '0') +
           digits.substr(std::min<size_t>(std::max(point, 0), digits.size()));
  }
};

// A real number counts with the digits that are certain: 15 of a double, 7 of a float.
Decimal FromReal(double value, int precision) {
  // 1234.5 at 15 digits is "1.23450000000000e+03", so the exponent 3 makes point 4. Seven digits
  // hide what widening a float to double adds: 0.1f reads as 0.1.
  std::string text = fmt::format("{:.{}e}", std::abs(value), precision - 1);
  size_t e = text.find('e');
  Decimal decimal{std::signbit(value), text.substr(0, 1) + (precision > 1 ? text.substr(2, e - 2) : "")};
  int exponent = 0;
  // from_chars accepts a minus but no plus, so the plus is stepped over.
  std::from_chars(text.data() + e + (text[e + 1] == '+' ? 2 : 1), text.data() + text.size(), exponent);
  decimal.point = exponent + 1;
  decimal.Trim();
  return decimal;
}

Decimal FromInteger(bool isNegative, uint64_t magnitude) {
  Decimal decimal{isNegative, fmt::format("{}", magnitude)};
  decimal.point = static_cast<int>(decimal.digits.size());
  decimal.Trim();
  return decimal;
}

std::string Grouped(std::string whole, std::string_view separator) {
  // Going from the back keeps the places still to come valid: "1234567" becomes "1234,567", then
  // "1,234,567".
  for (int i = static_cast<int>(whole.size()) - 3; i > 0; i -= 3) whole.insert(i, separator);
  return whole;
}

std::string PadLeft(std::string digits, size_t width) {
  return digits.size() < width ? std::string(width - digits.size(), '0') + digits : digits;
}

// "F2" and "N0".
std::string Fixed(Decimal number, int decimals, const Culture& culture, bool isGrouped) {
  number.Round(decimals);
  std::string text = PadLeft(number.Whole(), 1);
  if (isGrouped) text = Grouped(text, culture.groupSeparator);
  if (decimals > 0) {
    // After Round the fraction has at most `decimals` digits, so the count of zeros to add can't
    // wrap around.
    std::string fraction = number.Fraction();
    text.append(culture.decimalPoint).append(fraction).append(decimals - fraction.size(), '0');
  }
  return (number.isNegative && !number.digits.empty() ? "-" : "") + text;
}

// "G": the shortest plain form, with an exponent for very large and very small numbers.
std::string General(const Decimal& number, int precision, const Culture& culture) {
  std::string text = number.isNegative && !number.digits.empty() ? "-" : "";
  int exponent = number.point - 1;
  // 0.00001 has exponent -5 and stays plain, 0.000001 gives "1E-06". Integers come with precision
  // 20, and no 64-bit value has more digits, so they stay plain.
  if (!number.digits.empty() && (exponent < -5 || exponent >= precision)) {
    text += number.digits[0];
    if (number.digits.size() > 1) text.append(culture.decimalPoint).append(number.digits.substr(1));
    return text + fmt::format("E{}{:02}", exponent < 0 ? '-' : '+', std::abs(exponent));
  }
  text += PadLeft(number.Whole(), 1);
  if (auto fraction = number.Fraction(); !fraction.empty()) text.append(culture.decimalPoint).append(fraction);
  return text;
}

// The part of a drawn pattern that serves this number: "positive;negative;zero".
std::string_view Section(std::string_view pattern, Decimal& number) {
  std::string_view sections[3];
  size_t count = 0, start = 0;
  char quote = 0;
  // The step past the end counts as ';' and closes the last section, even while a quote is open.
  for (size_t i = 0; i <= pattern.size() && count < 3; ++i) {
    char c = i < pattern.size() ? pattern[i] : ';';
    if (quote && i < pattern.size()) {
      if (c == quote) quote = 0;
    } else if (c == '\'' || c == '"') {
      quote = c;
    } else if (c == '\\') {
      ++i;
    } else if (c == ';') {
      sections[count++] = pattern.substr(start, i - start);
      start = i + 1;
    }
  }
  if (number.digits.empty() && count > 2) return sections[2];
  if (!number.isNegative || count < 2 || sections[1].empty()) return sections[0];
  // The negative section draws its own sign: -5 with "+#;-#;0" gives "-5", not "--5".
  number.isNegative = false;
  return sections[1];
}

// "#,0.##": digits where 0 and # stand, everything else as it is.
struct Pattern {
  // The text views point into the pattern, which must outlive this object.
  struct Piece {
    char sign;  // '0', '#', '.', or 0 for text
    std::string_view text;
  };
  std::vector<Piece> pieces;
  bool isGrouped = false;
  // Whole places are filled with zeros from the first '0' on, decimals up to the last '0':
  // "#0#.0#" has leastWhole 2, decimals 2 and leastDecimals 1.
  int wholeSigns = 0, leastWhole = 0, decimals = 0, leastDecimals = 0;
  int shift = 0;  // of the decimal point: a per cent sign, or commas behind the last digit, which divide by a thousand

  explicit Pattern(std::string_view pattern);

 private:
  void AddDigit(char sign, bool isBehindPoint);
};

void Pattern::AddDigit(char sign, bool isBehindPoint) {
  pieces.push_back({sign, {}});
  if (isBehindPoint) {
    ++decimals;
    if (sign == '0') leastDecimals = decimals;
  } else {
    ++wholeSigns;
    if (sign == '0' || leastWhole) ++leastWhole;
  }
}

Pattern::Pattern(std::string_view pattern) {
  bool isBehindPoint = false;
  int commas = 0;
  for (size_t i = 0; i < pattern.size(); ++i) {
    const char c = pattern[i];
    if (c == '0' || c == '#') {
      // A digit after a comma means grouping, as in "#,0". Commas that no digit follows stay
      // counted and scale: "0,," shifts the point by -6.
      if (commas) {
        isGrouped = true;
        commas = 0;
      }
      AddDigit(c, isBehindPoint);
    } else if (c == '.' && !isBehindPoint) {
      isBehindPoint = true;
      pieces.push_back({c, {}});
    } else if (c == ',') {
      if (wholeSigns && !isBehindPoint) ++commas;
    } else if (c == '\'' || c == '"') {
      const size_t end = std::min(pattern.find(c, i + 1), pattern.size());
      pieces.push_back({0, pattern.substr(i + 1, end - i - 1)});
      i = end;
    } else {
      // c still holds the backslash after this step, so "\%" draws the sign without moving the
      // point.
      if (c == '\\') ++i;
      if (c == '%') shift += 2;
      pieces.push_back({0, pattern.substr(i, 1)});
    }
  }
  shift -= 3 * commas;
}

std::string Drawn(Decimal number, std::string_view format, const Culture& culture) {
  const Pattern pattern(Section(format, number));
  // The point moves before rounding, so the decimals count in the scaled value: 0.125 with "0%"
  // becomes 12.5 and then "13%".
  number.point += pattern.shift;
  number.Round(pattern.decimals);
  const std::string whole = PadLeft(number.Whole(), pattern.leastWhole);
  std::string fraction = number.Fraction();
  fraction.append(std::max<int>(pattern.leastDecimals - static_cast<int>(fraction.size()), 0), '0');

  std::string text = number.isNegative && !number.digits.empty() ? "-" : "";
  const int digits = static_cast<int>(whole.size());
  int signsLeft = pattern.wholeSigns, next = 0;
  // The first sign takes all digits for which there is no sign.
  const auto addWhole = [&](int until) {
    // For 1234567 and "#,0" the first sign writes six digits and the second the last one. With
    // fewer digits than signs, `until` doesn't pass `next` and the surplus signs write nothing.
    for (; next < until; ++next) {
      text += whole[next];
      const int behind = digits - next - 1;
      if (pattern.isGrouped && behind > 0 && behind % 3 == 0) text += culture.groupSeparator;
    }
  };
  size_t decimal = 0;
  for (const auto& piece : pattern.pieces) {
    if (piece.sign == 0) {
      text += piece.text;
    } else if (piece.sign == '.') {
      if (pattern.wholeSigns == 0) text += whole;
      if (!fraction.empty()) text += culture.decimalPoint;
    } else if (signsLeft > 0) {
      addWhole(digits - --signsLeft);
    } else if (decimal < fraction.size()) {
      text += fraction[decimal++];
    }
  }
  return text;
}

std::string Hexadecimal(uint64_t value, int size, bool isUpper, int width) {
  // Negative values were widened to 64 bits; the mask cuts them to their own size, so an int of -1
  // gives ffffffff. Eight bytes need no mask, and a shift by 64 would be undefined.
  if (size < 8) value &= (uint64_t{1} << 8 * size) - 1;
  return isUpper ? fmt::format("{:0{}X}", value, width) : fmt::format("{:0{}x}", value, width);
}

}  // namespace

std::string FormatArgument::ToString(std::string_view pattern, const Culture& culture) const {
  if (kind == Kind::Bool) return integer ? "True" : "False";
  if (kind == Kind::Text) return std::string(text);
  if (kind == Kind::DateTime) return time.ToString(pattern, culture);
  if (kind == Kind::Real && !std::isfinite(real)) return std::isnan(real) ? "NaN" : real < 0 ? "-Infinity" : "Infinity";

  // As an unsigned subtraction, 0 - integer below gives the right magnitude even for the smallest
  // int64_t.
  const bool isNegative = kind == Kind::Signed && static_cast<int64_t>(integer) < 0;
  const int precision = kind == Kind::Real ? size == 4 ? 7 : 15 : 20;
  Decimal number =
      kind == Kind::Real ? FromReal(real, precision) : FromInteger(isNegative, isNegative ? 0 - integer : integer);

  int digits = -1;
  const char letter = pattern.empty() ? 'G' : pattern[0];
  const char* end = pattern.data() + pattern.size();
  // "00" passes this test too, and the letter check then sends it to Drawn. For a lone letter
  // digits stays -1, which stands for the default count.
  bool isStandard =
      pattern.size() <= 1 || (pattern.size() <= 3 && std::from_chars(pattern.data() + 1, end, digits).ptr == end);
  if (!isStandard || !std::isalpha(static_cast<unsigned char>(letter))) return Drawn(number, pattern, culture);
  switch (letter | 0x20) {
    case 'n': return Fixed(number, digits < 0 ? 2 : digits, culture, true);
    case 'f': return Fixed(number, digits < 0 ? 2 : digits, culture, false);
    case 'd': number.Round(0); return (isNegative ? "-" : "") + PadLeft(number.Whole(), std::max(digits, 1));
    case 'x': return Hexadecimal(integer, size, letter == 'X', std::max(digits, 1));
    case 'p': number.point += 2; return Fixed(number, digits < 0 ? 2 : digits, culture, true) + " %";
    default: return General(number, precision, culture);
  }
}

std::string FormatAll(const Culture& culture, std::string_view format,
                      std::initializer_list<FormatArgument> arguments) {
  std::string result;
  auto wrong = [&] {
    Log::Warning("A wrong format for {} values: {}", arguments.size(), format);
    return std::string(format);
  };
  for (size_t i = 0; i < format.size(); ++i) {
    char c = format[i];
    if ((c == '{' || c == '}') && i + 1 < format.size() && format[i + 1] == c) {
      result += c;
      ++i;
      continue;
    }
    if (c != '{') {
      result += c;
      continue;
    }
    size_t end = format.find('}', i);
    if (end == format.npos) return wrong();
    auto item = format.substr(i + 1, end - i - 1);
    // A comma behind the colon belongs to the pattern: "{0:#,0}" has no width, "{0,-8:N2}" has
    // width -8.
    size_t colon = std::min(item.find(':'), item.size()), comma = std::min(item.find(','), colon);
    auto index = ParseInt(item.substr(0, comma)),
         width = comma < colon ? ParseInt(item.substr(comma + 1, colon - comma - 1)) : 0;
    if (!index || !width || *index < 0 || *index >= static_cast<int>(arguments.size()) || *width < -1000 ||
        *width > 1000)
      return wrong();
    std::string text =
        (arguments.begin() + *index)->ToString(colon < item.size() ? item.substr(colon + 1) : "", culture);
    // The width is a minimum and longer text isn't cut. Positive widths put the spaces in front,
    // negative ones behind.
    int padding = std::max(std::abs(*width) - Utf16Length(text), 0);
    if (*width > 0) result.append(padding, ' ');
    result += text;
    if (*width < 0) result.append(padding, ' ');
    i = end;
  }
  return result;
}

}  // namespace Engine
