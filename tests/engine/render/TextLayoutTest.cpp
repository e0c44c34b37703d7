/*
 * Checks how text is shaped, styled, broken into lines, fitted to a box and mapped to carets.
 * Lines turns a layout into a string with bars at the breaks, so that expectations can be read;
 * other tests ask ShapedText for glyphs and faces or RichText for its spans. Positions count in
 * the source text, tags included, and y grows upwards.
 */
#include <fmt/core.h>
#include <gtest/gtest.h>

#include "engine/core/Log.h"
#include "engine/render/text/Font.h"
#include "engine/render/text/ShapedText.h"
#include "engine/render/text/TextLayout.h"
#include "engine/render/text/TextLines.h"

namespace Engine {

// The text with a bar wherever a new line begins. Indices count UTF-16 units, which the texts here have one of each.
static std::string Lines(const std::u16string& text, const TextStyle& style, float width) {
  std::string utf8, lines;
  for (const char16_t unit : text) {
    if (unit < 0x80) {
      utf8 += static_cast<char>(unit);
    } else if (unit < 0x800) {
      // Two bytes of UTF-8 for units below 0x800: é, 0xE9, becomes C3 A9. Larger ones take three
      // bytes below; pairs of surrogates are not joined.
      utf8 += {static_cast<char>(0xC0 | unit >> 6), static_cast<char>(0x80 | (unit & 63))};
    } else {
      utf8 += {static_cast<char>(0xE0 | unit >> 12), static_cast<char>(0x80 | (unit >> 6 & 63)),
               static_cast<char>(0x80 | (unit & 63))};
    }
  }
  const auto layout = TextLayout::Of(utf8, style, {width, 100});
  size_t byte = 0;
  for (int i = 0; i < static_cast<int>(text.size()); i++) {
    // A caret lower than the one before it stands in a new line. A space or line end therefore
    // stays in front of the bar, with the line it closes.
    if (i > 0 && layout->CaretAt(i).y < layout->CaretAt(i - 1).y) lines += '|';
    // Copies one whole character: its first byte, then those that begin with the bits 10, which
    // continue it.
    do lines += utf8[byte++];
    while (byte < utf8.size() && (utf8[byte] & 0xC0) == 0x80);
  }
  return lines;
}

TEST(TextLayout, HasEveryLanguageOfTheGame) {
  const char* text = "日本語の文字 한국어 글자 ตัวอักษรไทย Tiếng Việt ẫ Ự हिन्दी ★♪→① ¥€";
  for (const auto& glyph : ShapedText::Of(text, {})->Glyphs()) {
    // Glyph 0 is what a font gives for a character it does not have.
    EXPECT_NE(glyph.glyph, 0u) << "missing at " << glyph.index;
  }
}

TEST(TextLayout, ABrokenFontIsToldByNameAndOursTakeOver) {
  static std::string line;
  Log::SetListener([](LogLevel, std::string_view text) { line = text; });
  EXPECT_FALSE(Font::Add("title", "CMakeLists.txt"));
  EXPECT_NE(line.find("CMakeLists.txt"), std::string::npos) << line;
  const TextStyle style{.font = "title", .size = 10};
  // The name title was never filled with a font, yet a style may go on using it and measures like
  // one that names none.
  EXPECT_EQ(TextLayout::PreferredSize("Title", style), TextLayout::PreferredSize("Title", {.size = 10}));
}

TEST(TextLayout, AnotherFontHasWhatTheNamedOneLacks) {
  ASSERT_TRUE(Font::Add("heading", "NotoSerifCJK-Bold.ttc"));
  Font::Extend("heading", "NotoSerifThai-Bold.ttf");
  const auto faceOf = [](const char* text, const TextStyle& style) {
    return ShapedText::Of(text, style)->Glyphs()[0].face;
  };
  // Thai comes from the font that extended heading, not from the usual one. For Hindi, heading
  // falls back to the same face as a style without a font.
  EXPECT_NE(faceOf("ไทย", {.font = "heading"}), faceOf("ไทย", {}));
  EXPECT_EQ(faceOf("हिन्दी", {.font = "heading"}), faceOf("हिन्दी", {}));
}

TEST(TextLayout, BreaksLinesWhereReadersExpectIt) {
  const TextStyle ten{.size = 10};
  // At size 10 a Chinese character is 10 wide, so 30 holds three. In the fourth case the stop
  // would be the fourth, so the character before it moves down as well and leaves two. A word too
  // wide for any line is cut inside, and the spaces before », % and ! do not break.
  const struct {
    std::u16string text;
    float width;
    std::string expected;
  } cases[] = {
      {u"one two three", 45, "one two |three"},
      {u"incomprehensible", 45, "incompre|hensible"},
      {u"一二三四五六", 30, "一二三|四五六"},
      {u"一二三。四五六", 30, "一二|三。四|五六"},  // no line begins with a full stop
      {u"一二「三」四五", 30, "一二|「三」|四五"},  // or ends with an opening quote
      {u"ภาษาไทยสวยงาม", 45, "ภาษาไทย|สวยงาม"},     // words without spaces between them
      {u"ที่ผู้เล่น", 22, "ที่|ผู้เล่น"},                     // nor within this one, which means player
      {u"ที่กิลด์ได้", 22, "ที่|กิลด์|ได้"},                  // or this one: guild
      {u"le « mot »", 40, "le |« mot »"},
      {u"plus 10 %", 40, "plus |10 %"},
      {u"et dis-le !", 40, "et |dis-le !"},
      {u"et peut-être", 45, "et peut-|être"},
      {u"새 기기의 ID와 암호", 35, "새 |기기의 |ID와 |암호"},
      {u"a\n\nb", 100, "a\n|\n|b"},
      {u"one two three", TextLayout::Unlimited, "one two three"},
  };
  for (const auto& c : cases) EXPECT_EQ(Lines(c.text, ten, c.width), c.expected);
}

TEST(TextLayout, CenteredLinesAreOfLikeLength) {
  const TextStyle centered{.size = 10, .alignX = AlignX::Center};
  // The words are shared out two and two instead of leaving one alone on a line, and each
  // paragraph is balanced by itself.
  EXPECT_EQ(Lines(u"one two three four\nnext one is the last", centered, 85),
            "one two |three four\n|next one |is the last");
  // A word that fits no line is cut at the same place as without centering.
  EXPECT_EQ(Lines(u"an incomprehensible", centered, 45), "an |incompre|hensible");
}

TEST(TextLayout, TagsChangeLooksAndOthersAreShown) {
  // Writes the look of each span in brackets before the character it starts at; empty brackets are
  // the plain look.
  const auto parse = [](const char* text) {
    std::string result;
    const RichText rich = RichText::Parse(text, true, {});
    for (size_t i = 0; i < rich.text.size(); i++) {
      for (const auto& span : rich.spans) {
        if (span.start != static_cast<int>(i)) continue;
        const auto& look = span.look;
        result += '[';
        if (look.isBold) result += 'b';
        if (look.isItalic) result += 'i';
        // In hex the packed colour reads alpha, blue, green, red, so #B42F00 shows as ff002fb4,
        // with ff added where the tag gives no alpha.
        if (look.color) result += fmt::format("#{:08x}", look.color->Packed());
        if (look.size > 0) result += fmt::format("{}", look.size);
        result += ']';
      }
      // Good for ASCII only. The Roman numerals in the cases pass because Parse has spelled them
      // out by then, as III and IX.
      result += static_cast<char>(rich.text[i]);
    }
    return result;
  };
  const struct {
    const char *text, *expected;
  } cases[] = {
      {"a<b>b<i>c</i></b>d", "[]a[b]b[bi]c[]d"},
      {"<color=#B42F00>5</color>/9", "[#ff002fb4]5[]/9"},
      {"<color=\"red\">!</color><size=30>x</size>", "[#ff0000ff]![30]x"},
      {"<size=24px>x</size>", "[24]x"},
      {"<color='#B42F00FF'>!</color>", "[#ff002fb4]!"},
      {"(I) (Ⅲ) <b>Ⅸ</b>", "[](I) (III) [b]IX"},
      {"1 < 2, <sprite> </b> <color=nothing>", "[]1 < 2, <sprite> </b> <color=nothing>"},
  };
  for (const auto& c : cases) EXPECT_EQ(parse(c.text), c.expected);
}

TEST(TextLayout, BestFitTakesTheLargestSizeThatFits) {
  const char* text = "Every player who joined the guild battle gets a reward";
  TextStyle style{.fitsBox = true, .minSize = 8, .maxSize = 60};
  const Vector2 box{200, 60};
  const auto fitted = TextLayout::Of(text, style, box);
  EXPECT_LE(fitted->Bounds().height, box.y);
  EXPECT_GT(fitted->FontSize(), 12);
  style.fitsBox = false;
  style.size = fitted->FontSize() + 1;
  // One size more has to overflow the box, otherwise a larger size would have fitted too.
  EXPECT_GT(TextLayout::Of(text, style, box)->Bounds().height, box.y);
}

TEST(TextLayout, LeavesOutTheLinesBelowItsBox) {
  const TextStyle style{.size = 10, .isTruncated = true};
  const auto text = TextLayout::Of("1\n2\n3\n4", style, {50, 30});
  // A line is higher than its font size, so a box of 30 holds two lines of size 10 and not three.
  EXPECT_EQ(text->LineCount(), 2);
  EXPECT_FALSE(text->IsComplete());
}

// Who shortens a comment cuts it where its lines break.
TEST(TextLayout, TellsWhereItsLinesBegin) {
  const auto text = TextLayout::Of("<b>one</b> two\n\nthree four", {.size = 20}, {60, 200});
  // Tags count: the first line begins at 3, behind <b>, and the second at 11, behind </b> and the
  // space. The empty line at 15 has a start of its own.
  EXPECT_EQ(LineStarts(*text), (std::vector{3, 11, 15, 16, 22}));
}

// An input field puts its caret where the finger went, in any line and beside any tag.
TEST(TextLayout, CaretsComeBackToTheirCharacter) {
  const std::string text = "日本語 <b>bold</b> text\nอักษร";
  const auto layout = TextLayout::Of(text, {.size = 20, .alignX = AlignX::Center}, {90, 200});
  // Leaves out the places inside tags, and 22, a vowel sign that sits on the letter at 21. 26 is
  // the end of the text.
  for (const int index : {0, 1, 2, 7, 8, 10, 16, 17, 21, 23, 26}) {
    EXPECT_EQ(layout->IndexAt(layout->CaretAt(index).Center()), index);
  }
  // Far below and to the right of the text the caret goes to its end.
  EXPECT_EQ(layout->IndexAt({1000, -1000}), 26);
}

}  // namespace Engine
