/*
 * Separates a tagged text into plain UTF-16, spans of equal look and a table that leads back to
 * the given text. Parse walks the units once and offers what stands between angle brackets to a
 * stack of open tags; whatever the stack refuses stays in the text. A span begins only when a
 * shown character has another look than the one before it. Colours in hex pass through a shared
 * list of replacements while parsing, so that list should be filled before texts are parsed.
 */
#include "engine/render/text/RichText.h"

#include <unicode/ustring.h>

#include <algorithm>
#include <charconv>
#include <map>

namespace Engine {

static std::u16string ToUtf16(std::string_view utf8) {
  // No character needs more UTF-16 units than it has bytes in UTF-8, so this is always enough and
  // is cut afterwards. If the conversion fails, the text is empty.
  std::u16string text(utf8.size(), u'\0');
  int32_t length = 0;
  UErrorCode error = U_ZERO_ERROR;
  u_strFromUTF8WithSub(text.data(), static_cast<int32_t>(text.size()), &length, utf8.data(),
                       static_cast<int32_t>(utf8.size()), 0xFFFD, nullptr, &error);
  text.resize(U_SUCCESS(error) ? static_cast<size_t>(length) : 0);
  return text;
}

static std::vector<std::pair<Color, Color>>& ReplacedColors() {
  static auto& colors = *new std::vector<std::pair<Color, Color>>;
  return colors;
}

void RichText::ReplaceColor(const Color& named, const Color& shown) { ReplacedColors().emplace_back(named, shown); }

Color RichText::ShownColor(const Color& named) {
  // The first entry for a colour wins; a second one for the same colour has no effect.
  for (const auto& [replaced, shown] : ReplacedColors())
    if (named == replaced) return shown;
  return named;
}

static std::optional<Color> ParseColor(std::string_view value) {
  static const std::map<std::string_view, std::string_view> names = {
      {"aqua", "00ffff"},      {"black", "000000"},  {"blue", "0000ff"},   {"brown", "a52a2a"}, {"cyan", "00ffff"},
      {"darkblue", "0000a0"},  {"green", "008000"},  {"grey", "808080"},   {"gray", "808080"},  {"fuchsia", "ff00ff"},
      {"lightblue", "add8e6"}, {"lime", "00ff00"},   {"maroon", "800000"}, {"navy", "000080"},  {"magenta", "ff00ff"},
      {"olive", "808000"},     {"orange", "ffa500"}, {"purple", "800080"}, {"red", "ff0000"},   {"silver", "c0c0c0"},
      {"teal", "008080"},      {"white", "ffffff"},  {"yellow", "ffff00"}};
  const auto found = names.find(value);
  // Names are matched as written, in small letters, and take their value from the table directly.
  if (found != names.end()) return Color::FromHtml(found->second);
  const auto color = value.starts_with('#') ? Color::FromHtml(value) : std::nullopt;
  return color ? std::optional(RichText::ShownColor(*color)) : std::nullopt;
}

namespace {

class TagReader {
 public:
  // The lowest entry is the look of the whole text. It has no name and Close leaves it there, so
  // Look has something to return at any time.
  explicit TagReader(const RichText::Look& first) : open{{"", first}} {}

  const RichText::Look& Look() const { return open.back().look; }

  // What stands between < and >. False when it is no tag.
  bool Read(std::string_view tag) {
    if (tag.starts_with('/')) return Close(tag.substr(1));
    // Without an equals sign the whole tag is the name and the value is empty.
    const size_t equals = std::min(tag.find('='), tag.size());
    const std::string_view name = tag.substr(0, equals);
    std::string_view value = tag.substr(std::min(equals + 1, tag.size()));
    const bool isQuoted = value.size() >= 2 && (value[0] == '"' || value[0] == '\'') && value.back() == value[0];
    if (isQuoted) value = value.substr(1, value.size() - 2);
    // Works on a copy of the current look, so tags add up, and one that is refused halfway changes
    // nothing.
    RichText::Look look = Look();
    if (!Apply(name, value, look)) return false;
    open.push_back({std::string(name), look});
    return true;
  }

 private:
  struct Open {
    std::string name;
    RichText::Look look;
  };

  static bool Apply(std::string_view name, std::string_view value, RichText::Look& look) {
    if (name == "b" && value.empty()) return look.isBold = true;
    if (name == "i" && value.empty()) return look.isItalic = true;
    if (name == "color") {
      const auto color = ParseColor(value);
      if (color) look.color = color;
      return color.has_value();
    }
    if (name != "size") return false;
    if (value.ends_with("px")) value.remove_suffix(2);
    // The number must take up the whole value: "24" and "24px" are sizes, "24em" is not.
    const auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), look.size);
    return error == std::errc{} && end == value.data() + value.size() && look.size > 0;
  }

  bool Close(std::string_view name) {
    // Only the tag opened last can be closed: in "<b><i>x</b>" the closing tag is refused and
    // shows as text.
    if (open.size() < 2 || open.back().name != name) return false;
    open.pop_back();
    return true;
  }

  std::vector<Open> open;
};

}  // namespace

// Fonts draw these signs as wide as a kanji, so that "(Ⅱ)" would not look like the "(I)" beside it.
static std::u16string_view Spelled(const char16_t& unit) {
  static constexpr std::u16string_view numerals[] = {u"I",   u"II",   u"III", u"IV", u"V",  u"VI",
                                                     u"VII", u"VIII", u"IX",  u"X",  u"XI", u"XII"};
  // The result may point to the unit itself, so that must outlive it. The twelve signs follow each
  // other in Unicode, so Ⅳ is the fourth entry, "IV".
  return unit >= u'Ⅰ' && unit <= u'Ⅻ' ? numerals[unit - u'Ⅰ'] : std::u16string_view(&unit, 1);
}

RichText RichText::Parse(std::string_view utf8, bool hasTags, const Look& first) {
  static constexpr size_t LongestTag = 40;
  const std::u16string source = ToUtf16(utf8);
  RichText result{.text = {}, .spans = {{0, first}}, .sources = {}};
  TagReader tags(first);
  for (size_t i = 0; i < source.size(); i++) {
    // Line ends of two characters become one this way, and the sources skip the one left out.
    if (source[i] == u'\r') continue;
    if (hasTags && source[i] == u'<') {
      const size_t end = source.find(u'>', i);
      // The limit counts the opening bracket too, and keeps a lone one from swallowing a long
      // stretch of text.
      if (end != std::u16string::npos && end - i < LongestTag &&
          tags.Read(std::string(source.begin() + static_cast<std::ptrdiff_t>(i) + 1,
                                source.begin() + static_cast<std::ptrdiff_t>(end)))) {
        i = end;
        continue;
      }
    }
    const int place = static_cast<int>(result.text.size());
    // Looks are compared only when a character is shown, so "<b></b>" leaves no span.
    if (tags.Look() != result.spans.back().look) {
      // This is so when a tag opens the text: the first span has no characters yet and is
      // replaced.
      if (result.spans.back().start == place) result.spans.pop_back();
      result.spans.push_back({place, tags.Look()});
    }
    result.text += Spelled(source[i]);
    // Signs spelled with several letters give each of them the same source: "aⅣ" has the sources
    // 0, 1, 1 and 2 for the end.
    result.sources.resize(result.text.size(), static_cast<int>(i));
  }
  result.sources.push_back(static_cast<int>(source.size()));
  return result;
}

}  // namespace Engine
