#include <gtest/gtest.h>

#include "common/data/RecordBase.h"
#include "game/config/AppResourceConfig.h"

namespace Varek::Config {

struct CardDataRecord : RecordBase {
  RECORD(CardDataRecord)
};

TEST(AppResourceConfig, DatabasesOfEarlierVersionsAreFoundAgain) {
  const std::string path = AppResourceConfig().GetLocalDBFileCachePath(RecordTypeOf<CardDataRecord>());
  EXPECT_TRUE(path.ends_with("/db/BDE37788B2134DF1338D4F41BC3E6958B887AD70")) << path;
}

}  // namespace Varek::Config
