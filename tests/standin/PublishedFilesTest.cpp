/*
 * Checks how the client reads the migration status from a published file: each case overwrites the
 * file, asks again, and compares the callback's answer and the stored preference.
 */
#include "engine/device/Preferences.h"
#include "game/controller/login/PreLoginData.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Engine;

struct PublishedFilesTest : StandinFixture {
  PublishedFilesTest() : StandinFixture({.deployment = OnFreePort(), .dataFolder = Folder()}) {}
  // Static, because the constructor calls it for the base class before this object exists.
  static std::string Folder() { return DataFolders::Path(DataFolder::Files); }
};

TEST_F(PublishedFilesTest, TheRegionsAreMergedOnlyWhenAReadableFileSaysSo) {
  struct Case {
    const char* file;
    bool isRead;
    int status;
  };
  // A readable file counts as 1 unless it says "0", even when the entry is missing; an unreadable
  // one gives 0.
  for (const auto& [file, isRead, status] : {Case{R"({"serverMigrationStatus": "yes"})", true, 1},
                                             {R"({"serverMigrationStatus": "0"})", true, 0},
                                             {"{}", true, 1},
                                             {"<html>Not found</html>", false, 0}}) {
    WriteFile(Folder() + "/content/migration/serverMigration.json", file);
    std::optional<bool> answer;
    // Starts at -1, which no case expects, so a value never stored is noticed.
    int stored = -1;
    Varek::Controller::Login::PreLoginData::CheckServerMigration([&](bool wasRead) {
      answer = wasRead;
      stored = Preferences::GetInt("Server#Migration#Status", -1);
    });
    ASSERT_TRUE(StepUntil([&] { return answer.has_value(); }));
    EXPECT_EQ(answer, isRead) << file;
    EXPECT_EQ(stored, status) << file;
  }
}

}  // namespace Standin
