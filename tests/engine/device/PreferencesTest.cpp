/*
 * Checks that preferences outlive the process that set them. Set changes the values in memory,
 * Save writes them, and Reload replaces the memory with what the file holds, so the tests read
 * back after a Reload.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "engine/device/DataFolders.h"
#include "engine/device/Preferences.h"
#include "tests/support/Wall.h"

using namespace Engine;

TEST(Preferences, SavedValuesComeBackWithTheirTypes) {
  // The smallest int is written as a difference because 2147483648 does not fit an int.
  Preferences::SetInt("Server#Migration#Status", -2147483647 - 1);
  Preferences::SetText("name", "騎士\n\"テスト\"");
  EXPECT_TRUE(Preferences::Save());
  Preferences::SetInt("unsaved", 1);
  Preferences::Reload();

  EXPECT_EQ(Preferences::GetInt("Server#Migration#Status"), -2147483647 - 1);
  EXPECT_EQ(Preferences::GetText("name"), "騎士\n\"テスト\"");
  // A text asked for as a number gives the fallback; nothing is converted.
  EXPECT_EQ(Preferences::GetInt("name", 7), 7);
  EXPECT_FALSE(Preferences::Has("unsaved"));
}

TEST(Preferences, ABrokenFileIsKeptAsideAndTheProgramGoesOn) {
  const std::string path = DataFolders::Path(DataFolder::Settings) + "/preferences.json";
  // The text breaks off after a complete CountryCode, yet that 3 is not rescued: the fallback is
  // expected.
  std::ofstream(path) << "{\"CountryCode\": 3, \"na";

  EXPECT_EQ(Preferences::GetInt("CountryCode", -1), -1);
  Preferences::SetInt("CountryCode", 5);
  EXPECT_TRUE(Preferences::Save());
  Preferences::Reload();

  EXPECT_EQ(Preferences::GetInt("CountryCode"), 5);
  EXPECT_TRUE(std::filesystem::exists(path + ".broken"));
}

TEST(Preferences, KilledWhileWritingLeavesOneWholeState) {
  for (int run = 0; run < 25; ++run) {
    // The first argument grows with each run, from 0 to 16800, to catch the writer at different
    // moments.
    KillWhileWriting(run * 700, [](int count) {
      // Both keys get the same letter, so a mixture of two saves would show as two different
      // texts.
      for (const char* key : {"first", "last"}) Preferences::SetText(key, std::string(20'000, 'a' + count % 26));
      Preferences::Save();
    });

    Preferences::Reload();
    EXPECT_EQ(Preferences::GetText("first"), Preferences::GetText("last"));
    EXPECT_FALSE(std::filesystem::exists(DataFolders::Path(DataFolder::Settings) + "/preferences.json.broken"));
  }
  // Two missing texts would be equal as well, so at least one save must have come through.
  EXPECT_TRUE(Preferences::Has("first"));
}
