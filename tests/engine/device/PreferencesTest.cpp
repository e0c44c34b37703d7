#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "engine/device/DataFolders.h"
#include "engine/device/Preferences.h"

using namespace Engine;

TEST(Preferences, SavedValuesComeBackWithTheirTypes) {
  Preferences::SetInt("Server#Migration#Status", -2147483647 - 1);
  Preferences::SetFloat("volume", 0.1f);
  Preferences::SetFloat("whole", -3);
  Preferences::SetText("name", "騎士\n\"テスト\"");
  EXPECT_TRUE(Preferences::Save());
  Preferences::SetInt("unsaved", 1);
  Preferences::Reload();

  EXPECT_EQ(Preferences::GetInt("Server#Migration#Status"), -2147483647 - 1);
  EXPECT_EQ(Preferences::GetFloat("volume"), 0.1f);
  EXPECT_EQ(Preferences::GetFloat("whole"), -3);
  EXPECT_EQ(Preferences::GetText("name"), "騎士\n\"テスト\"");
  EXPECT_EQ(Preferences::GetInt("name", 7), 7);
  EXPECT_FALSE(Preferences::Has("unsaved"));
}

TEST(Preferences, ABrokenFileIsKeptAsideAndTheProgramGoesOn) {
  const std::string path = DataFolders::Path(DataFolder::Settings) + "/preferences.json";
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
    const pid_t writer = fork();
    if (writer == 0) {
      for (char letter = 'a';; letter = letter == 'z' ? 'a' : letter + 1) {
        for (const char* key : {"first", "last"}) Preferences::SetText(key, std::string(20'000, letter));
        Preferences::Save();
      }
    }
    usleep(20'000 + run * 700);
    kill(writer, SIGKILL);
    waitpid(writer, nullptr, 0);

    Preferences::Reload();
    EXPECT_EQ(Preferences::GetText("first"), Preferences::GetText("last"));
    EXPECT_FALSE(std::filesystem::exists(DataFolders::Path(DataFolder::Settings) + "/preferences.json.broken"));
  }
  EXPECT_TRUE(Preferences::Has("first"));
}
