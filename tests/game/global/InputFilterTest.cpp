/*
 * Runs typed text through the filter's jobs: stripping tags and spaces, recognising Japanese, and
 * checking names and messages against keyword lists. The lists are set per kind first and stay in
 * place for the later calls.
 */
#include <gtest/gtest.h>

#include "game/global/InputFilter.h"

namespace Quarn {

TEST(InputFilterTest, TakesOutTagsAndSpaces) {
  struct {
    const char *typed, *withSpaces, *without;
  } const cases[] = {
      {"one <b>two</b> three", "one two three", "onetwothree"},
      {"a<>b", "ab", "ab"},
      {"1 < 2", "1 < 2", "1<2"},
      {"全角　の\u00a0\t空白", "全角　の\u00a0\t空白", "全角の空白"},
      {"<color\n=red>x", "<color\n=red>x", "x"},  // the line feed's end must not make a tag
  };
  for (const auto& each : cases) {
    EXPECT_EQ(InputFilter::TextFilter(each.typed, true), each.withSpaces);
    EXPECT_EQ(InputFilter::TextFilter(each.typed, false), each.without);
  }
}

TEST(InputFilterTest, KnowsJapanese) {
  // The long vowel mark alone is enough, while the iteration mark ヽ below is not.
  for (const char* text : {"abcあ", "猫", "ー"}) EXPECT_TRUE(InputFilter::IsJapanese(text)) << text;
  for (const char* text : {"", "abc 123", "한국어", "ไทย", "ヽ"}) EXPECT_FALSE(InputFilter::IsJapanese(text)) << text;
}

TEST(InputFilterTest, RefusesNamesAndHidesWordsInMessages) {
  using enum InputFilter::InputFilterType;
  InputFilter::SetKeywords(NICK, R"({"THNICKList": [{"TID": 1, "Keyword": "bad"}, {"TID": 2, "Keyword": ""}]})");
  InputFilter::SetKeywords(CHAT, R"({"ENCHATList": [{"Keyword": "bad"}], "KRCHATList": [{"Keyword": "bad😀"}]})");
  InputFilter::SetKeywords(CHAT, "not a document");
  // Lists of the wrong shape must leave the earlier one standing: "xbadx" is still refused
  // afterwards. The empty keyword counts for nothing, or "Bad" would be refused too.
  for (const char* mistyped :
       {R"({"THNICKList": "bad"})", R"({"THNICKList": ["bad"]})", R"({"THNICKList": [{"Keyword": 7}]})"})
    InputFilter::SetKeywords(NICK, mistyped);
  EXPECT_EQ(InputFilter::KeywordFilter(NICK, "xbadx"), std::nullopt);
  EXPECT_EQ(InputFilter::KeywordFilter(NICK, "Bad"), "Bad");
  // The longer word goes first, and its emoji counts as two UTF-16 units: 3 + 2 makes five stars.
  EXPECT_EQ(InputFilter::KeywordFilter(CHAT, "bad😀 is bad, bad"), "***** is ***, ***");
}

}  // namespace Quarn
