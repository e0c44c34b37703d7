/*
 * Checks the text helpers: tests for digits and letters, the cleaning of line breaks and tags, the
 * reading of point pairs, and the cutting out of a middle part.
 */
#include <gtest/gtest.h>

#include "game/global/StringEx.h"
#include "game/util/RegexUtil.h"

namespace Varek::Util {

TEST(RegexUtil, TestsAndCleansTexts) {
  // An empty text counts as numeric, a full-width digit doesn't, and one letter among other signs
  // is enough to be alphanumeric.
  EXPECT_TRUE(RegexUtil::IsNumeric(""));
  EXPECT_FALSE(RegexUtil::IsNumeric("１2"));
  EXPECT_TRUE(RegexUtil::IsAlphaNumeric("--a--"));
  // The breaks are spelled out with backslashes here; the pair of both becomes a single line
  // break.
  EXPECT_EQ(RegexUtil::ReplaceNewLine("a\\r\\nb\\rc\\nd"), "a\nb\nc\nd");
  EXPECT_EQ(RegexUtil::RemoveRichTextTag("<color=#fff>a</color><size=3>b</size><u>c</u>"), "ab<u>c</u>");
}

TEST(RegexUtil, ReadsSurfacesOfFurniture) {
  const std::vector<std::pair<TilePoint, TilePoint>> expected = {{{1, 2}, {3, 4}}, {{5, 6}, {7, 8}}};
  EXPECT_EQ(RegexUtil::ParseFurnitureSurface("(1:2,3:4)(5:6,7:8)"), expected);
  EXPECT_THROW(RegexUtil::ParseFurnitureSurface("(1:2,3)"), std::invalid_argument);
  EXPECT_THROW(RegexUtil::ParseFurnitureSurface("(1:2,:4)"), std::invalid_argument);
}

TEST(StringEx, FindsWhatStandsBetween) {
  EXPECT_EQ(StringEx::GetMiddleString("a[b]c", "[", "]"), "b");
  // Without the closing mark the rest of the text is taken; without the opening one there is no
  // result.
  EXPECT_EQ(StringEx::GetMiddleString("a[bc", "[", "]"), "bc");
  EXPECT_EQ(StringEx::GetMiddleString("abc", "[", "]"), std::nullopt);
  EXPECT_EQ(StringEx::CheckNewlines("a\\nb"), "a\nb");
}

}  // namespace Varek::Util
