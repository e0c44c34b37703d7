/*
 * Checks where HtmlDocument may end a line, by listing the words it lays out.
 */
#include <gtest/gtest.h>

#include "engine/web/HtmlDocument.h"

namespace Engine {

// Lines of a page end between these.
static std::string Words(const std::string& html) {
  std::string words;
  for (const auto& piece : HtmlDocument(html, "", {}, {600, 800}).LayOut({}).pieces)
    if (const auto* word = std::get_if<LaidPage::Word>(&piece.content)) words += word->text + "|";
  return words;
}

TEST(HtmlDocument, WordsKeepTheSpacesAtWhichNoLineEnds) {
  // Spaces beside French quotes and punctuation stay inside a word, and a line break in the source
  // counts as one space.
  EXPECT_EQ(Words("<p>le « bon\n  mot » , <b>oui</b> !</p>"), "le|« bon|mot » ,|oui|!|");
  // Thai has no spaces here, yet is split between its words.
  EXPECT_EQ(Words("<p>ภาษาไทยสวยงาม</p>"), "ภาษา|ไทย|สวยงาม|");
}

}  // namespace Engine
