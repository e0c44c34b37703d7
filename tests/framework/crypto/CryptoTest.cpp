/*
 * Checks key derivation and encryption with the fixed keys of BodyConfig, and decryption with a
 * text made by openssl. Tests that leave the key to the configuration call BindBodyConfig first.
 */
#include <gtest/gtest.h>

#include "engine/data/Bytes.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/crypto/Hash.h"
#include "tests/framework/http/BodyConfig.h"

namespace Korvo {

TEST(Hash, DerivesKeysFromTheMiddleOfTheDigest) {
  BindBodyConfig();
  const std::string digest = HmacSha256(BodyConfig().HashKey(), "saltsaltabc");
  // Lengths of zero or less, and of 32 or more, give the whole digest of 32 bytes.
  for (int whole : {0, -1, 32, 40}) EXPECT_EQ(Hash::HashBytes("abc", whole), digest);
  // The cut starts at (32 - 5) / 2 = 13, rounded down.
  EXPECT_EQ(Hash::HashBytes("abc", 5), digest.substr(13, 5));
  // It is cut twice: 30 bytes from (32 - 30) / 2 = 1 make 40 Base64 characters, of which 30 are
  // taken from (40 - 30) / 2 = 5.
  EXPECT_EQ(Hash::HashString("abc", 30), ToBase64(digest.substr(1, 30)).substr(5, 30));
  EXPECT_EQ(Hash::HashString("ABCDEFGHIJKLMNOP", 16), "fweGfnKtaWBX1dkv");
}

TEST(BasicCrypto, PutsAFreshVectorInFront) {
  BindBodyConfig();
  const std::string data(20, 'x');
  const std::string first = BasicCrypto::Encrypt(data), second = BasicCrypto::Encrypt(data);
  // 16 bytes of vector, then 20 bytes padded to 32.
  EXPECT_EQ(first.size(), 48u);
  EXPECT_NE(first.substr(0, 16), second.substr(0, 16));
  EXPECT_EQ(BasicCrypto::Decrypt("ABCDEFGHIJKLMNOP", first), data);
  EXPECT_EQ(BasicCrypto::Decrypt(BasicCrypto::Encrypt("")), "");

  EXPECT_EQ(BasicCrypto::Decrypt(""), "");
  EXPECT_EQ(BasicCrypto::Decrypt(first.substr(0, 15)), std::nullopt);
  EXPECT_EQ(BasicCrypto::Decrypt(first.substr(0, 47)), std::nullopt) << "no whole number of blocks";
  EXPECT_EQ(BasicCrypto::Decrypt(first.substr(0, 32)), std::nullopt) << "without its last block there is no padding";
  EXPECT_THROW(BasicCrypto::Encrypt("a short key", data), std::invalid_argument);
}

// openssl enc -aes-128-cbc -K 4142434445464748494a4b4c4d4e4f50 -iv 000102030405060708090a0b0c0d0e0f
TEST(BasicCrypto, ReadsWhatOtherToolsMake) {
  // The length is passed because the first byte is zero and would end a C string.
  const std::string vector("\0\1\2\3\4\5\6\7\10\11\12\13\14\15\16\17", 16);
  EXPECT_EQ(BasicCrypto::Decrypt("ABCDEFGHIJKLMNOP", vector + *FromBase64("mMN0f4MhFmlwes+MDByBKg==")), "hello");
}

}  // namespace Korvo
