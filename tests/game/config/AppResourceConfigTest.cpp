/*
 * Pins the path of the card database to a fixed name, because with another name the files already
 * stored would not be found.
 */
#include <gtest/gtest.h>

#include "game/config/AppResourceConfig.h"
#include "game/data/card/CardDataRecord.h"

namespace Varek::Config {

TEST(AppResourceConfig, DatabasesOfEarlierVersionsAreFoundAgain) {
  const std::string path = AppResourceConfig().GetLocalDBFileCachePath(RecordTypeOf<Data::Card::CardDataRecord>());
  EXPECT_TRUE(path.ends_with("/db/BDE37788B2134DF1338D4F41BC3E6958B887AD70")) << path;
}

}  // namespace Varek::Config
