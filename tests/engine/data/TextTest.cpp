/*
 * Checks the text helpers on UTF-8 strings: positions counted in UTF-16 units, splitting and
 * parsing, number and date patterns, and regular expressions over Unicode characters. Most checks
 * pair an input with its exact result, edge cases included.
 */
#include <gtest/gtest.h>

#include "engine/data/Format.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"

namespace Engine {

TEST(Text, CountsAndCutsInUtf16Units) {
  // The first three characters take one unit each and the emoji two, which makes 5, though the
  // string has 10 bytes.
  EXPECT_EQ(Utf16Length("aé日😀"), 5);
  EXPECT_EQ(Substring("aé日😀b", 1, 2), "é日");
  EXPECT_EQ(Substring("aé日😀b", 0, 4), "aé日") << "half an emoji is left out";
  EXPECT_EQ(Substring("aé日😀b", 4), "b") << "half an emoji is left out";
  EXPECT_EQ(Substring("ab", 5, 2), "");
  EXPECT_EQ(FromUtf16(ToUtf16("aé日😀")), "aé日😀");
  // Half a surrogate pair, like a byte that is not UTF-8, becomes the replacement character
  // instead of an error.
  EXPECT_EQ(FromUtf16(u"\xd83d!"), "\uFFFD!");
  EXPECT_EQ(ToUtf16("a\xff"), u"a\uFFFD");
}

TEST(Text, SplitsTrimsAndMaps) {
  EXPECT_EQ(Split("a,,b,", ","), (std::vector<std::string>{"a", "", "b", ""}));
  EXPECT_EQ(Split("a,,b,", ",", Pieces::NotEmpty), (std::vector<std::string>{"a", "b"}));
  // Inserted text is not searched again, or an X replaced by XY would never come to an end.
  EXPECT_EQ(Replace("aXbXX", "X", "XY"), "aXYbXYXY");
  EXPECT_EQ(Trim("\u3000 a b\u00a0\n"), "a b");
  EXPECT_EQ(ToUpper("éß日"), "Éß日");
  EXPECT_EQ(ToLower("ÉIΣ"), "éiσ");
  EXPECT_EQ(ParseInt(" -12 "), -12);
  EXPECT_EQ(ParseInt("2147483648"), std::nullopt);
  EXPECT_EQ(ParseInt("1x"), std::nullopt);
  EXPECT_EQ(ParseDouble("+1.5e3"), 1500);
}

TEST(Format, FillsTheGamesPatterns) {
  const DateTime time(2024, 3, 5, 9, 7);
  // Rounding goes by the decimal digits as written: 2.675 is stored slightly below that value and
  // still gives 2.68. A pattern that is broken or asks for a missing argument comes back
  // unchanged.
  const std::pair<std::string, const char*> cases[] = {
      {Format("{0}:{1:D2}", 3, 4), "3:04"},
      {Format("{0:D2}", -5), "-05"},
      {Format("{0:#,0}/{1:#,0}", 1234567, 0), "1,234,567/0"},
      {Format("[{0:#,###}]", 0), "[]"},
      {Format("{0:#,0.##}", 1234.5), "1,234.5"},
      {Format("{0:0.#}", 2.0), "2"},
      {Format("{0:00}月{1:00}日", 3, 12), "03月12日"},
      {Format("{0:N0}", 1234.5), "1,235"},
      {Format("{0:N0}", -0.4), "0"},
      {Format("{0:F1}MB", 0.95f), "1.0MB"},
      {Format("{0:F2}", 2.675), "2.68"},
      {Format("{0:X2}", 10), "0A"},
      {Format("{0:X}", -1), "FFFFFFFF"},
      {Format("{0:+#;-#;0} {1:+#;-#;0} {2:+#;-#;0}", 5, -5, 0), "+5 -5 0"},
      {Format("{0:P0} {1:0%}", 0.5, 0.254), "50 % 25%"},
      {Format("のこり {0, 2}日{1,-3}|", 5, "日"), "のこり  5日日  |"},
      {Format("{0}期限：{1:MM月dd日 HH:mm}", "x", time), "x期限：03月05日 09:07"},
      {Format("{0} {1} {2} {3}", 0.1f, 1e10f, 1.0 / 3, true), "0.1 1E+10 0.333333333333333 True"},
      {Format("{{{0}}}", 1), "{1}"},
      {Format("{0} {1}", 1), "{0} {1}"},
      {Format("{0", 1), "{0"},
      {Format("{0,-2147483648}", 1), "{0,-2147483648}"},
      {Format(Culture::Named("de-DE"), "{0:N0}", 1234567), "1.234.567"},
      {Format(Culture::Named("fr-FR"), "{0:N1}", 1234.56), "1\u00a0234,6"},
  };
  for (auto& [text, expected] : cases) EXPECT_EQ(text, expected);
}

TEST(Regex, KnowsUnicodeAndGroups) {
  EXPECT_EQ(Regex("\\s|<.*?>").Replace("a\u3000b\u00a0\u0085<b>c</b>", ""), "abc");
  EXPECT_TRUE(Regex("[\\u4E00-\\u9FFF\\u3040-\\u30FC]+").IsMatch("x日"));
  EXPECT_FALSE(Regex("^[0-9]*$").IsMatch("12a"));
  EXPECT_EQ(Regex("([0-9]+)").Split("a12b3"), (std::vector<std::string>{"a", "12", "b", "3", ""}));
  // Group 2 matched nothing and gives nothing, $$ gives one dollar sign, and $3 stays as text
  // because there is no third group.
  EXPECT_EQ(Regex("(a)(x)?").Replace("aab", "<$1$2$$$3>"), "<a$$3><a$$3>b");
  EXPECT_EQ(Regex("x*").Replace("日x", "-"), "-日--") << "an empty match at every place";
  EXPECT_THROW(Regex("(a"), std::invalid_argument);
}

// Forty letters can be cut into groups in 2^39 ways, and the b at the end makes each of them fail.
TEST(Regex, GivesUpAHopelessSearch) { EXPECT_FALSE(Regex("(a+)+$").IsMatch(std::string(40, 'a') + "b")); }

}  // namespace Engine
