/*
 * Checks that switching the log off silences debug and warning lines while errors still reach the
 * listener, already formatted.
 */
#include <gtest/gtest.h>

#include <vector>

#include "engine/core/Log.h"

namespace Engine {

static std::vector<std::string> lines;

TEST(Log, ErrorsStayWhenTheLogIsSwitchedOff) {
  Log::SetListener([](LogLevel, std::string_view line) { lines.emplace_back(line); });
  Log::SetOn(false);
  Log::Debug("one {}", 1);
  Log::Warning("two");
  Log::Error("three {}", 3);
  EXPECT_EQ(lines, std::vector<std::string>{"three 3"});
}

}  // namespace Engine
