/*
 * Checks that decrypting gives the text up to its first line break, and nothing for an empty text
 * or one that was never encrypted.
 */
#include <gtest/gtest.h>

#include "common/util/CryptoUtil.h"
#include "framework/config/Deployment.h"

namespace LuskoCommon {

TEST(CryptoUtil, ReadsTheFirstLineOfAStoredText) {
  Deployment::SetCurrent(Deployment::Load("deployment/local.json"));
  const auto& util = CryptoUtil::Instance();
  EXPECT_EQ(util.DecryptAES(util.EncryptAES("first\r\nsecond")), "first");
  EXPECT_EQ(util.DecryptAES(util.EncryptAES("")), std::nullopt);
  EXPECT_EQ(util.DecryptAES("no cipher text"), std::nullopt);
}

}  // namespace LuskoCommon
