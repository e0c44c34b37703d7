#include <gtest/gtest.h>

#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "partner/Identity.h"

namespace HolvetGameLib {

// The next login once wrote over it, and the account was lost for good.
TEST(Identity, ADamagedOneIsKeptBesideEarlierOnes) {
  const std::string path = DataFolders::PartnerIdentityFile(), cut = R"({"uuid":"ann","signingKey":"12)";
  WriteFile(path + ".broken", "earlier");
  WriteFile(path, cut);
  EXPECT_FALSE(Identity::Current().IsKnown());
  Identity::Keep(Identity::Create());
  EXPECT_EQ(ReadFile(path + ".broken"), "earlier");
  EXPECT_EQ(ReadFile(path + ".broken2"), cut);
}

}  // namespace HolvetGameLib
