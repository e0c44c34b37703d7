/*
 * Checks that typing a text out gives growing prefixes that end after a whole visible character,
 * with a tag joined to the letter before it.
 */
#include <gmock/gmock.h>

#include "common/util/Typing.h"

namespace LuskoCommon {

using testing::ElementsAre;

TEST(Typing, NeverShowsHalfACharacterOrTag) {
  EXPECT_THAT(TypingSteps(""), ElementsAre());
  EXPECT_THAT(TypingSteps("あ😀!"), ElementsAre("あ", "あ😀", "あ😀!"));
  EXPECT_THAT(TypingSteps("ที่นี่"), ElementsAre("ที่", "ที่นี่"));
  EXPECT_THAT(TypingSteps("a<b>c</b>"), ElementsAre("a<b>", "a<b>c</b>"));
}

}  // namespace LuskoCommon
