/*
 * Checks how monologue text becomes paragraphs of lines and words. One part cuts single texts at
 * their marks; the other reads a page of JSON together with numbered texts. Spelled turns the
 * paragraphs of both into short strings to compare.
 */
#include <gtest/gtest.h>

#include "game/model/scenario/MonologueText.h"

namespace Varek::Model::Scenario {
namespace {

// Plain words as they are, big ones in brackets, red ones in braces; lines end with a slash.
std::string Spelled(const ParagraphObject& paragraph) {
  std::string text;
  for (const auto& line : paragraph.lineObjs) {
    for (const auto& word : line.splitedWords)
      text += word.isRed ? "{" + word.word + "}" : word.isBig ? "[" + word.word + "]" : "'" + word.word + "'";
    text += "/";
  }
  return text;
}

TEST(MonologueText, LinesAreCutAtTheirMarks) {
  // The line break in these texts is a backslash and a letter, so two in a row give an empty line.
  // A closing mark without an opening one stays as text, while an opening mark that is never
  // closed drops what follows it.
  const std::pair<std::string, std::string> cases[] = {{"a<word_b>b</>c<word_r>d</>", "'a'[b]'c'{d}/"},
                                                       {"<word_R>B</>", "[B]/"},
                                                       {"one\\n\\ntwo", "'one'/''/'two'/"},
                                                       {"a</><word_r>open", "'a</>'/"},
                                                       {"a<word_</>b", "'a'/"}};
  for (const auto& [text, words] : cases) {
    const Quarn::TranslateData line{.Localized = text};
    EXPECT_EQ(Spelled(ParagraphObject::Of({&line, 1})), words) << text;
  }
}

TEST(MonologueText, ParagraphsTakeTheLinesByNumberAsFarAsThereAreAny) {
  // Texts are ordered by number, so 9 comes before 10. The paragraphs ask for five lines and only
  // three exist, so the second gets one and the third none.
  const auto page = MonologueText::Read(R"({
      "background": {"color": {"r": 1, "g": 0, "b": 0}, "position": [],
                     "change_timing": [{"time": 0}, {"time": 2, "bg_image_num": 1.7, "fade_in_time": 3}]},
      "monologue": {"paragraphs": [{"lines": [0, 0]}, {"lines": [0, 0]}, {"lines": [0]}]}})",
                                        {{"x/1:10", "ten"}, {"x/1:9", "nine"}, {"x/1:1", "one"}});
  ASSERT_TRUE(page);
  ASSERT_EQ(page->paragraphList.size(), 3);
  EXPECT_EQ(Spelled(page->paragraphList[0]), "'one'/'nine'/");
  EXPECT_EQ(Spelled(page->paragraphList[1]), "'ten'/");
  EXPECT_EQ(Spelled(page->paragraphList[2]), "");
  EXPECT_EQ(page->bgAlpha, -1);
  // The timing with only a time is left out. In the other, picture 1.7 is cut to 1 and the missing
  // fade-out falls back to 1.
  ASSERT_EQ(page->bgChangeTiming.size(), 1);
  const BgChangeTiming& change = page->bgChangeTiming[0];
  EXPECT_EQ(std::tuple(change.bgSpriteIdx, change.fadeOutTime, change.fadeInTime), std::tuple(1, 1.0f, 3.0f));
  for (const char* broken : {"no JSON", "{}", R"({"background": {"color": {}, "position": []}})"})
    EXPECT_FALSE(MonologueText::Read(broken, {})) << broken;
}

}  // namespace
}  // namespace Varek::Model::Scenario
