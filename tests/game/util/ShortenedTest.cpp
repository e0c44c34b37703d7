/*
 * Checks that Shortened leaves texts up to a width of 10 whole and cuts wider ones to 9 before
 * adding the dots.
 */
#include <gtest/gtest.h>

#include "game/util/Shortened.h"

namespace Varek::Util {

TEST(Shortened, UsesTheRoomThatThereIs) {
  // Latin letters and spaces count half, Japanese signs and emoji one: 23 letters make 11.5, so 18
  // of them stay.
  const std::pair<const char*, const char*> cases[] = {
      {"杖を使ってください", "杖を使ってください"},     {"風の武器を使って杖は温存", "風の武器を使って杖.."},
      {"Use staffs and bells", "Use staffs and bells"}, {"Use staffs and lanterns", "Use staffs and lan.."},
      {"Chúng ta vẫn ở đây…", "Chúng ta vẫn ở đây…"},   {"Go go 🔔🔔🔔🔔🔔🔔🔔🔔", "Go go 🔔🔔🔔🔔🔔🔔.."}};
  for (const auto& [text, shown] : cases) EXPECT_EQ(Shortened(text, 10, 9, ".."), shown);
}

}  // namespace Varek::Util
