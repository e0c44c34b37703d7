/*
 * Runs the built client twice as a process of its own, with Korean as its language, and looks at
 * the files it leaves in a shared data folder.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "framework/config/Deployment.h"
#include "game/global/language/LocalizationManager.h"

namespace Standin {

using namespace Engine;

// The program itself, which began in English. Stored texts and tables are in one language.
TEST(CommandLine, ItsLanguageIsTheGames) {
  // The client is expected next to the test's own executable.
  const std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "client";
  const std::string folder = testing::TempDir() + "/korean", deployment = folder + "/deployment.json";
  WriteFile(deployment, Korvo::Deployment::TextWithPort("deployment/local.json", 0));
  setenv("SDL_VIDEODRIVER", "dummy", true);
  const std::string options = " --language ko --seconds 0 --size 75x134 --data " + folder;
  DataFolders::SetRoot(folder);
  const std::string table = DataFolders::Path(DataFolder::Db) + "/Texts";
  // The order matters: the first run changes the language and has to remove the planted table,
  // while the second finds Korean already set and has to keep it.
  for (const bool isKept : {false, true}) {
    WriteFile(table, "");
    ASSERT_EQ(std::system((program + options + " --deployment " + deployment).c_str()), 0) << "is the client built?";
    EXPECT_EQ(std::filesystem::exists(table), isKept);
  }
  // Another process wrote the preferences, so they must be read anew.
  Preferences::Reload();
  EXPECT_EQ(Quarn::LocalizationManager::Language(), LuskoCommon::LanguageType::KR);
}

}  // namespace Standin
