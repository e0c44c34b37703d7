/*
 * Pins the text that Dump makes of a record: one value a line, four spaces of indent a level, with
 * list indexes and map keys as labels.
 */
#include <gtest/gtest.h>

#include "common/core/ObjectExtension.h"

namespace LuskoCommon {

ENUM(Medal, Gold = 1, Silver)
struct PrizeRecord {
  Medal medal{};
  std::vector<int> points;
  std::optional<std::string> comment;
  std::map<std::string, bool> flags;
  RECORD(PrizeRecord, medal, points, comment, flags)
};

TEST(ObjectExtensionTest, DumpsEverythingOneValueALine) {
  const PrizeRecord prize{Medal::Silver, {1, 2}, {}, {{"shown", true}}};
  EXPECT_EQ(Dump(prize),
            "LuskoCommon.PrizeRecord\n"
            "    medal :: Silver\n"
            "    points\n"
            "        0 :: 1\n"
            "        1 :: 2\n"
            "    comment :: null\n"
            "    flags\n"
            "        shown :: True\n");
  // Made after the full dump, since with it a PrizeRecord shows just the listed fields.
  const DumpAttribute medalOnly(valueType<PrizeRecord>, {"medal"});
  EXPECT_EQ(Dump(prize, "prize"), "prize\n    medal :: Silver\n");
}

}  // namespace LuskoCommon
