/*
 * Checks that a trace needs a condition that is true, and that a lone text is not formatted.
 */
#include <gtest/gtest.h>

#include "common/util/DebugTrace.h"

using LuskoCommon::DebugTrace;

TEST(DebugTrace, WritesWhatItsConditionAllows) {
  static std::vector<std::string> lines;
  Engine::Log::SetListener([](Engine::LogLevel, std::string_view line) { lines.emplace_back(line); });
  DebugTrace::Trace("never {0}", 1);
  DebugTrace::Trace(false, "never");
  DebugTrace::Trace(true, "{0}");
  DebugTrace::Trace(true, "{1} of {0:D2}", 3, "two");
  DebugTrace::TraceDetail(true, "here");
  // The detail names its calling source line, so lines added above change it.
  EXPECT_EQ(lines, (std::vector<std::string>{"{0}", "two of 03", "<color=red>[DebugTraceTest.cpp:14] here</color>"}));
}
