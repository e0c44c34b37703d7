/*
 * Checks encoding, digests and compression against known results. Decoding and inflating give no
 * value for input that is malformed, incomplete or beyond the limit.
 */
#include <gtest/gtest.h>

#include "engine/data/Bytes.h"

namespace Engine {

TEST(Bytes, Base64TakesOnlyWhatItMakes) {
  for (std::string bytes : {"", "a", "ab", "abc", "\xff\xfe\xfd\x00x"}) EXPECT_EQ(FromBase64(ToBase64(bytes)), bytes);
  EXPECT_EQ(ToBase64("ab"), "YWI=");
  // Each differs from what the encoder writes: padding missing, text after the padding, white
  // space, a single digit or a foreign character.
  for (auto wrong : {"YWI", "YW==YWI=", "YWI\n", "Y===", "YW!=", " YWI"})
    EXPECT_EQ(FromBase64(wrong), std::nullopt) << wrong;
}

TEST(Bytes, Digests) {
  EXPECT_EQ(ToHexadecimal(Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(ToHexadecimal(Sha1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
  EXPECT_EQ(ToHexadecimal(Sha256("")), "e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855");
  EXPECT_EQ(ToHexadecimal(HmacSha256("Jefe", "what do ya want for nothing?")),
            "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");
  EXPECT_EQ(ToHexadecimal(HmacSha256("", "")), "b613679a0814d9ec772f95d778c35fc5ff1697c493715653c6c712144292c5ad");
}

TEST(Bytes, InflatesUpToALimit) {
  const std::string zeros(1'000'000, '\0');
  const std::string packed = Deflate(zeros);
  EXPECT_EQ(Inflate(packed), zeros);
  // The limit counts unpacked bytes, so a million of them fail at 999,999 even though the packed
  // text is far shorter.
  EXPECT_EQ(Inflate(packed, 999'999), std::nullopt);
  EXPECT_EQ(Inflate(packed.substr(0, packed.size() - 1)), std::nullopt) << "cut short";
  EXPECT_EQ(Inflate(Deflate("")), "");
  EXPECT_EQ(Inflate("no stream"), std::nullopt);
}

}  // namespace Engine
