/*
 * Gives PictureFile only the beginnings of a png and a jpeg that claim 32767 pixels each way, and
 * expects them to end as Broken with that size in the log.
 */
#include <gtest/gtest.h>

#include "engine/core/Log.h"
#include "engine/render/PictureFile.h"

namespace Engine {

// Else some bytes would have the decoder make room for gigabytes.
TEST(PictureFile, OneThatClaimsToBeHugeIsNotDecoded) {
  static std::string errors;
  Log::SetListener([](LogLevel, std::string_view line) { errors += line; });
  // The lengths are given, as a view made from the pointer alone would end at the first zero byte.
  constexpr std::string_view png("\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\x7f\xff\0\0\x7f\xff", 24);
  constexpr std::string_view jpeg("\xff\xd8\xff\xc0\0\x11\x08\x7f\xff\x7f\xff\x03 and so on, for a while", 34);
  for (const auto& head : {png, jpeg}) {
    errors.clear();
    const auto file = std::make_shared<PictureFile>();
    file->encoded.assign(head.begin(), head.end());
    PictureFile::Decode(file);
    // State and errors are read only after this, since the decoding need not be over when Decode
    // returns.
    file->Wait();
    EXPECT_EQ(file->state, PictureFile::State::Broken);
    EXPECT_NE(errors.find("32767 × 32767 pixels are too many"), errors.npos) << errors;
  }
}

}  // namespace Engine
