#include <gtest/gtest.h>

#include "common/data/RecordBase.h"

// Database files and tables bear the simple names of their classes.
TEST(Records, ClassesWithLocalTablesHaveSimpleNamesOfTheirOwn) {
  EXPECT_NO_THROW(Engine::Records::RequireUniqueNames(Engine::RecordTypeOf<LuskoCommon::RecordBase>()));
}
