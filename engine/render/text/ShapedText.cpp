/*
 * Turns parsed text into glyphs with HarfBuzz and finds where its lines may break with ICU. The
 * text is split into pieces of one font, span and script, and each piece is shaped in order, so
 * the glyphs follow the text from left to right. Measures are in ems, which lets one cached result
 * serve every font size and box. Breaks are worked out only when a layout first asks for one, then
 * kept with the text.
 */
#include "engine/render/text/ShapedText.h"

#include <hb.h>
#include <unicode/ubrk.h>
#include <unicode/uchar.h>
#include <unicode/utf16.h>

#include <algorithm>
#include <cctype>

#include "engine/core/Log.h"
#include "engine/render/FrameCache.h"
#include "engine/render/text/TextLayout.h"
#include "engine/render/text/TextLines.h"

namespace Engine {

// What goes through the shaper at once: one line at most, one font, one script.
struct ShapedText::Piece {
  // Units of the source text, the end not included.
  int start, end;
  int span;
  const FontFace* face;  // none: the end of a line
  hb_script_t script;
};

namespace {

struct Character {
  char32_t code;
  int start, end;
  hb_script_t script;
};

bool IsNeutral(hb_script_t script) {
  return script == HB_SCRIPT_COMMON || script == HB_SCRIPT_INHERITED || script == HB_SCRIPT_UNKNOWN;
}

// Scripts whose words should not mix fonts, as theirs differ visibly from one to the other.
bool HasWords(hb_script_t script) {
  // Han, kana and Hangul are taken sign by sign, so one that a font lacks does not drag its
  // neighbours into another font.
  return !IsNeutral(script) && script != HB_SCRIPT_HAN && script != HB_SCRIPT_HIRAGANA &&
         script != HB_SCRIPT_KATAKANA && script != HB_SCRIPT_HANGUL;
}

Character CharacterAt(const std::u16string& text, int start) {
  Character c{0, start, start, HB_SCRIPT_COMMON};
  // Moves the end past both halves of a surrogate pair.
  U16_NEXT(text.data(), c.end, static_cast<int>(text.size()), c.code);
  // Other control characters count as spaces when a font is sought; the text itself is not
  // changed.
  if (c.code < 0x20 && c.code != u'\n') c.code = u' ';
  c.script = hb_unicode_script(hb_unicode_funcs_get_default(), c.code);
  return c;
}

}  // namespace

// The characters that should come from one font: a word, or a single sign with its accents.
static int WordEnd(const std::u16string& text, const Character& first, int limit, std::u32string& word) {
  word = first.code;
  int end = first.end;
  while (end < limit) {
    const Character next = CharacterAt(text, end);
    // Accents have the inherited script and stay with whatever they follow, also after a sign that
    // forms no word.
    if (next.script != HB_SCRIPT_INHERITED && !(next.script == first.script && HasWords(first.script))) break;
    word += next.code;
    end = next.end;
  }
  return end;
}

std::vector<ShapedText::Piece> ShapedText::Split(const std::string& font) const {
  std::vector<Piece> pieces;
  const std::u16string& text = source.text;
  std::u32string word;
  int span = 0;
  // Join may lengthen the last piece instead of adding one; either way its end is where the next
  // word starts.
  for (int at = 0; at < static_cast<int>(text.size()); at = pieces.back().end) {
    const int spanCount = static_cast<int>(source.spans.size());
    const auto startOf = [&](int i) {
      return i < spanCount ? source.spans[static_cast<size_t>(i)].start : static_cast<int>(text.size());
    };
    while (span + 1 < spanCount && startOf(span + 1) <= at) span++;
    const Character first = CharacterAt(text, at);
    if (first.code == u'\n') {
      pieces.push_back({at, first.end, span, nullptr, HB_SCRIPT_COMMON});
      continue;
    }
    // A word also ends with its span, as the look may change there.
    int end = WordEnd(text, first, startOf(span + 1), word);
    const bool isBold = source.spans[static_cast<size_t>(span)].look.isBold;
    const FontFace* face = FontLibrary::Get().Find(font, isBold, word);
    // Without any font the text has no glyphs at all and is laid out as one empty line.
    if (!face) return {};
    // Then only the first character goes into this piece and the search starts again after it.
    if (!face->Has(word.back())) end = first.end;  // no font has the whole word
    Join(pieces, {at, end, span, face, first.script});
  }
  return pieces;
}

void ShapedText::Join(std::vector<Piece>& pieces, const Piece& next) {
  Piece* last = pieces.empty() ? nullptr : &pieces.back();
  const bool isSame = last && last->face == next.face && last->span == next.span &&
                      (last->script == next.script || IsNeutral(next.script) || IsNeutral(last->script));
  if (!isSame) return pieces.push_back(next);
  last->end = next.end;
  // A piece of signs takes the script of the letters that follow: in "(a" the bracket is shaped as
  // Latin. Two scripts that are both not neutral stay apart.
  if (IsNeutral(last->script)) last->script = next.script;
}

void ShapedText::Shape(const Piece& piece) {
  static hb_buffer_t* const buffer = hb_buffer_create();
  const std::u16string& text = source.text;
  hb_buffer_clear_contents(buffer);
  // The whole text is handed over with the range to shape, so the shaper sees what surrounds the
  // piece and its clusters are indexes in the whole text.
  hb_buffer_add_utf16(buffer, reinterpret_cast<const uint16_t*>(text.data()), static_cast<int>(text.size()),
                      static_cast<unsigned>(piece.start), piece.end - piece.start);
  // Glyphs then come in the order of the text, which the search for line ends relies on.
  hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
  hb_buffer_set_script(buffer, piece.script);
  hb_buffer_set_language(buffer, hb_language_get_default());
  hb_shape(piece.face->Shapes(), buffer, nullptr, 0);

  unsigned count = 0;
  const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
  const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
  // An advance of 600 in a font with 1000 units to the em becomes 0.6.
  const float em = 1 / static_cast<float>(piece.face->Em());
  for (unsigned i = 0; i < count; i++) {
    const auto index = static_cast<int>(infos[i].cluster);
    // The first unit of a cluster decides whether its glyph is a space that may stand beyond the
    // edge of a line. A space that forbids a break, U+00A0, is not among them.
    const char16_t unit = text[infos[i].cluster];
    glyphs.push_back(
        {.face = piece.face,
         .glyph = infos[i].codepoint,
         .advance = static_cast<float>(places[i].x_advance) * em,
         .offset = Vector2{static_cast<float>(places[i].x_offset), static_cast<float>(places[i].y_offset)} * em,
         .index = index,
         .span = piece.span,
         .isSpace = unit == u' ' || unit == u'\u3000' || unit == u'\t'});
  }
}

// The missing face is what the layout takes for the end of a paragraph.
void ShapedText::AddLineEnd(int index, int span) { glyphs.push_back({nullptr, 0, 0, {}, index, span, true}); }

namespace {

// Size, box and alignment are not part of the key, as they do not change the shapes.
struct ShapeKey {
  std::string text, font;
  bool isBold, isItalic, isRich;
  bool operator==(const ShapeKey&) const = default;
};
struct ShapeHash {
  size_t operator()(const ShapeKey& key) const {
    // The font and the slant are left to the comparison of the keys.
    return std::hash<std::string>()(key.text) ^ static_cast<size_t>(key.isBold * 2 + key.isRich);
  }
};

}  // namespace

std::shared_ptr<const ShapedText> ShapedText::Of(std::string_view utf8, const TextStyle& style) {
  static auto& cache = *new FrameCache<ShapeKey, ShapedText, ShapeHash>;
  const ShapeKey key{std::string(utf8), style.font, style.isBold, style.isItalic, style.isRich};
  return cache.Get(key, [&] {
    auto shaped = std::make_shared<ShapedText>();
    shaped->source = RichText::Parse(utf8, style.isRich, {.isBold = style.isBold, .isItalic = style.isItalic});
    for (const Piece& piece : shaped->Split(style.font)) {
      if (piece.face) {
        shaped->Shape(piece);
      } else {
        shaped->AddLineEnd(piece.start, piece.span);
      }
    }
    return shaped;
  });
}

// A Korean word stays whole with its particles, as in "ID와"; only spaces and signs divide it from the next.
static bool IsInKoreanWord(char16_t before, char16_t after) {
  const auto isSyllable = [](char16_t c) { return c >= 0xAC00 && c <= 0xD7A3; };
  const auto isLetter = [&](char16_t c) { return isSyllable(c) || (c < 0x80 && std::isalnum(c)); };
  // At least one side must be a syllable, so a place between two Latin letters or digits is not
  // held together here.
  return isLetter(before) && isLetter(after) && (isSyllable(before) || isSyllable(after));
}

// "Who" in Thai: the first half of words such as player, which have no spaces around them either.
static bool IsAfterThaiWho(std::u16string_view text, size_t at) { return text.substr(0, at).ends_with(u"ผู้"); }

// French has a space between its quotes and what they quote, and before a percent sign.
static bool IsBesideSign(std::u16string_view text, size_t at) {
  return text.substr(0, at).ends_with(u"« ") || (text[at - 1] == u' ' && (text[at] == u'»' || text[at] == u'%'));
}

// Up to three letters stay with the hyphen before them, as in "dis-le" and "vas-y".
static bool IsShortAfterHyphen(std::u16string_view text, size_t at) {
  size_t end = at;
  while (end < text.size() && u_isalpha(text[end])) end++;
  // "auto-stop" may break, as four letters follow. Having none counts as short too, so "A-1" stays
  // whole.
  return at > 1 && text[at - 1] == u'-' && u_isalpha(text[at - 2]) && end - at < 4;
}

// Thai words from other languages, which its dictionary takes apart: guild, rank, item, season, chat, deck, gacha,
// nightmare, colosseum, tournament, championship.
static void KeepThaiWords(const std::u16string& text, std::vector<bool>& breaks) {
  constexpr std::u16string_view words[] = {u"กิลด์",  u"แรงก์",   u"ไอเทม",     u"ซีซัน",       u"แชต",      u"เด็ค",
                                           u"กาชา", u"ไนท์แมร์", u"โคลอสเซียม", u"ทัวร์นาเมนต์", u"แชมเปียนชิป"};
  // Only places inside a word are closed; those before and after it keep what the dictionary said.
  for (const auto word : words)
    for (size_t at = text.find(word); at != text.npos; at = text.find(word, at + word.size()))
      for (size_t inside = 1; inside < word.size(); inside++) breaks[at + inside] = false;
}

std::vector<bool> FindLineBreaks(const std::u16string& text) {
  // One entry for each place between units, with the start and the end of the text.
  std::vector<bool> breaks(text.size() + 1);
  UErrorCode error = U_ZERO_ERROR;
  static UBreakIterator* const iterator = ubrk_open(UBRK_LINE, "", nullptr, 0, &error);
  if (iterator) ubrk_setText(iterator, text.data(), static_cast<int32_t>(text.size()), &error);
  if (U_FAILURE(error)) {
    Log::Error("Lines break anywhere: {}", u_errorName(error));
    return std::vector<bool>(text.size() + 1, true);
  }
  for (int32_t next = ubrk_first(iterator); next != UBRK_DONE; next = ubrk_next(iterator)) {
    const auto at = static_cast<size_t>(next);
    // The two ends are settled first, as the rules after them read the units on both sides of the
    // place.
    breaks[at] = at == 0 || at == text.size() ||
                 !(IsInKoreanWord(text[at - 1], text[at]) || IsAfterThaiWho(text, at) || IsBesideSign(text, at) ||
                   IsShortAfterHyphen(text, at));
  }
  // Comes last, since it takes back breaks that the loop has set.
  KeepThaiWords(text, breaks);
  return breaks;
}

bool ShapedText::MayBreakBefore(int index) const {
  // Empty means not yet worked out, as the result has at least one entry. Texts whose lines all
  // fit never get here.
  if (breaks.empty()) breaks = FindLineBreaks(source.text);
  return breaks[static_cast<size_t>(index)];
}

}  // namespace Engine
