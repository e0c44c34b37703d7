/*
 * Decodes UTF-8 into code points with ICU and builds the counting, cutting, converting and parsing
 * of texts upon that. Next does the decoding: its callers pass a byte offset which it moves
 * forward, and their loops end when that offset reaches the size. AppendUtf8 is its counterpart,
 * through which FromUtf16 and the case mapping write. Replace, Split and Join compare and copy
 * plain bytes without decoding. No function keeps state between calls.
 */
#include "engine/data/Text.h"

#include <unicode/uchar.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <charconv>

namespace Engine {

static constexpr char32_t Replacement = 0xfffd;

// The character at this place, which moves behind it.
static char32_t Next(std::string_view text, size_t& at) {
  UChar32 character;
  auto i = static_cast<int32_t>(at), size = static_cast<int32_t>(text.size());
  // Moves i by at least one byte, even over ill-formed input, for which the character is negative.
  // The callers' loops rely on that to end.
  U8_NEXT(text.data(), i, size, character);
  at = i;
  return character < 0 ? Replacement : static_cast<char32_t>(character);
}

static int Units(char32_t character) { return character > 0xffff ? 2 : 1; }

void AppendUtf8(std::string& text, char32_t character) {
  // The macro below checks nothing, so halves of pairs and values beyond Unicode are replaced
  // first. What remains fits into four bytes.
  if (character > 0x10ffff || (character >= 0xd800 && character < 0xe000)) character = Replacement;
  char bytes[4];
  int32_t size = 0;
  U8_APPEND_UNSAFE(bytes, size, static_cast<UChar32>(character));
  text.append(bytes, size);
}

int Utf16Length(std::string_view text) {
  int units = 0;
  for (size_t at = 0; at < text.size();) units += Units(Next(text, at));
  return units;
}

std::string Substring(std::string_view text, int start, int length) {
  // In 64 bits, as start + length may exceed an int. A negative length means up to the end of the
  // text.
  const int64_t end = length < 0 ? INT64_MAX : int64_t{start} + length;
  size_t from = text.size(), to = text.size();
  int64_t unit = 0;
  for (size_t at = 0; at < text.size();) {
    size_t before = at;
    if (unit >= start) from = std::min(from, before);
    unit += Units(Next(text, at));
    // A character that would end behind the cut is dropped whole. With "a😀b", start 1 and length
    // 1, end is 2, but the emoji reaches unit 3, so the result is empty. With start 2 the emoji
    // begins too early, at unit 1, and the result starts at "b".
    if (unit > end) {
      to = before;
      break;
    }
  }
  return from < to ? std::string(text.substr(from, to - from)) : "";
}

std::u32string ToCodePoints(std::string_view text) {
  std::u32string characters;
  for (size_t at = 0; at < text.size();) characters += Next(text, at);
  return characters;
}

std::u16string ToUtf16(std::string_view text) {
  std::u16string units;
  for (char32_t character : ToCodePoints(text)) {
    // U+1F600 becomes the two units D83D and DE00; the lead has to be appended before character is
    // overwritten with the trail.
    if (character > 0xffff) {
      units += static_cast<char16_t>(U16_LEAD(character));
      character = U16_TRAIL(character);
    }
    units += static_cast<char16_t>(character);
  }
  return units;
}

std::string FromUtf16(std::u16string_view units) {
  std::string text;
  for (size_t i = 0; i < units.size(); ++i) {
    char32_t character = units[i];
    // A lead is joined only with a trail right behind it. A lone half goes to AppendUtf8 as it is,
    // and the unit after it is read on its own.
    if (U16_IS_LEAD(character) && i + 1 < units.size() && U16_IS_TRAIL(units[i + 1]))
      character = U16_GET_SUPPLEMENTARY(character, units[++i]);
    AppendUtf8(text, character);
  }
  return text;
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
  std::string result;
  // An empty string is found at 0 and removes nothing from the text, so the loop below would not
  // end.
  if (what.empty()) return std::string(text);
  // The search goes on behind what was found, and what was inserted isn't searched again: "aaa"
  // with "aa" replaced by "b" gives "ba".
  for (size_t found; (found = text.find(what)) != text.npos; text.remove_prefix(found + what.size()))
    result.append(text.substr(0, found)).append(with);
  return result.append(text);
}

std::vector<std::string> Split(std::string_view text, std::string_view separator, Pieces pieces) {
  std::vector<std::string> all;
  while (true) {
    // An empty separator leaves the text in one piece. "a,,b" gives three pieces, or two with
    // NotEmpty; an empty text gives one empty piece, or none.
    size_t end = separator.empty() ? text.npos : text.find(separator);
    auto piece = text.substr(0, end);
    if (!piece.empty() || pieces == Pieces::All) all.emplace_back(piece);
    if (end == text.npos) return all;
    text.remove_prefix(end + separator.size());
  }
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
  std::string text;
  for (auto& piece : pieces) {
    // Compares addresses, not contents, so that a later piece equal to the first still gets its
    // separator.
    if (&piece != &pieces.front()) text += separator;
    text += piece;
  }
  return text;
}

bool IsWhiteSpace(char32_t character) { return u_isUWhiteSpace(static_cast<UChar32>(character)); }

bool IsBlank(std::string_view text) { return Trim(text).empty(); }

std::string Trim(std::string_view text) {
  // From starts behind to, which stays so when there is nothing but white space. For " a b " they
  // end as 1 and 4: white space inside is kept.
  size_t from = text.size(), to = 0;
  for (size_t at = 0; at < text.size();) {
    size_t before = at;
    if (IsWhiteSpace(Next(text, at))) continue;
    from = std::min(from, before);
    to = at;
  }
  return from < to ? std::string(text.substr(from, to - from)) : "";
}

// Maps one code point to one, so "ß" stays as it is in upper case. The number of bytes may still
// change.
static std::string Mapped(std::string_view text, UChar32 (*map)(UChar32)) {
  std::string result;
  for (size_t at = 0; at < text.size();) AppendUtf8(result, map(static_cast<UChar32>(Next(text, at))));
  return result;
}

std::string ToUpper(std::string_view text) { return Mapped(text, u_toupper); }
std::string ToLower(std::string_view text) { return Mapped(text, u_tolower); }

template <class T>
static std::optional<T> ParseNumber(std::string_view text) {
  std::string number = Trim(text);
  const char *from = number.data(), *end = from + number.size();
  // from_chars takes a minus but no plus, so one plus is skipped here. "+-5" keeps its plus and is
  // thereby refused.
  if (number.starts_with('+') && !number.starts_with("+-")) ++from;
  T value{};
  auto read = std::from_chars(from, end, value);
  // Reading must reach the end, which refuses "12a"; a value too large for T sets ec.
  return read.ec == std::errc() && read.ptr == end ? std::optional(value) : std::nullopt;
}

std::optional<int> ParseInt(std::string_view text) { return ParseNumber<int>(text); }
std::optional<int64_t> ParseInt64(std::string_view text) { return ParseNumber<int64_t>(text); }
std::optional<double> ParseDouble(std::string_view text) { return ParseNumber<double>(text); }

}  // namespace Engine
