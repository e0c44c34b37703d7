#include <filesystem>

#include "common/data/Rdb.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/data/Bytes.h"
#include "engine/device/Preferences.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/AssetConfigs.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/data/resource_file/ResourceFileConfigValue.h"
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/net/asset_bundle/AssetbundleApi.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "tests/standin/StandinFixture.h"

namespace Varek::Manager::Common {
namespace {

using Data::MstVersionSummary::MstVersionSummaryRecord;
using LuskoCommon::Data::Mst::ResourceFileMstRecord;
using Standin::HttpAnswer;
namespace fs = std::filesystem;

constexpr int version = 7;

// The program's own sample data, and three sounds to download.
Standin::Server::Options WithSounds() {
  // Works on a copy, so the sample data stays as it is, and removes what an earlier test left
  // there.
  const std::string folder = testing::TempDir() + "/resource-files";
  fs::remove_all(folder);
  fs::copy("standin/data", folder, fs::copy_options::recursive);
  for (const char* name : {"a", "b", "c"})
    WriteFile(folder + "/content/resource-files/Android/vuz/" + name, std::string(100'000, *name));
  return {.deployment = Standin::StandinFixture::OnFreePort(), .dataFolder = folder};
}

class ResourceDownloadTest : public Standin::StandinFixture {
 protected:
  // WithSounds runs before the base class is built, so the files are in place when the server gets
  // its folder.
  ResourceDownloadTest() : StandinFixture(WithSounds()) {
    std::vector<ResourceFileMstRecord> rows(3);
    for (int i = 0; i < 3; i++) {
      rows[i].resourceFileMstId = i + 1;
      rows[i].resourceName = "vuz/" + Letter(i);
      rows[i].androidFileSize = 100'000;
      // Hashes the same bytes that WithSounds wrote, 100,000 times the file's letter, so an
      // undisturbed download matches the table.
      rows[i].androidHash = ToHexadecimal(Md5(std::string(100'000, Letter(i)[0])));
    }
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
    MstVersionSummaryRecord summary;
    summary.mstTableId = 34;
    summary.version = version;
    Rdb::Instance().RegistrationDataAtLocalDB(summary);
  }

  static std::string Letter(int i) { return std::string(1, static_cast<char>('a' + i)); }
  // A missing file adds nothing and one with other bytes adds "?", so "ac" means that b isn't
  // there and "a?c" that it is damaged.
  static std::string OnDevice() {
    std::string names;
    for (int i = 0; i < 3; i++)
      if (const auto bytes = ReadFile(DataFolders::Path(DataFolder::Files) + "/vuz/" + Letter(i)))
        names += *bytes == std::string(100'000, Letter(i)[0]) ? Letter(i) : "?";
    return names;
  }
  // What was asked of the content host since the last time, "b" for each attempt.
  std::string Asked() {
    // The last character of the path is the file's letter. The record is cleared afterwards, so
    // each call covers only the requests since the one before.
    std::string names;
    for (const auto& request : server.requests.All("/resource-files/*")) names += request.path.back();
    server.requests.Clear();
    return names;
  }

  // As a login does it.
  void Download() {
    const auto task = EventMaskCanvas::Instance()->StartTask(files.DownloadResourceFile(true, true));
    EXPECT_TRUE(StepUntil([&] { return !task.IsRunning(); }));
  }

  // The manager is shared, so its error flags and the version it last checked carry over from one
  // download to the next.
  ResourceFileDownloadManager& files = ResourceFileDownloadManager::Instance();
};

}  // namespace

TEST_F(ResourceDownloadTest, FetchesWhatIsMissingOrOldAndOnlyOnce) {
  const std::string folder = DataFolders::Path(DataFolder::Files) + "/vuz/";
  WriteFile(folder + "a", std::string(100'000, 'a'));
  // Now a is right, b is out of date and c is missing, so only b and c may be requested.
  WriteFile(folder + "b", "an older one");
  EXPECT_TRUE(files.HasResourceFileUpdate());
  Download();
  EXPECT_EQ(Asked(), "cb");  // from the last to the first
  EXPECT_EQ(OnDevice(), "abc");
  EXPECT_FALSE(files.HasResourceFileUpdate());
  Download();
  EXPECT_EQ(Asked(), "");
}

TEST_F(ResourceDownloadTest, WhatGoesWrongIsToldAndAskedForAgain) {
  struct Case {
    const char* name;
    Standin::Fault fault;
    std::string asked, onDevice;
    bool isError, isNotFound;
  };
  const std::string path = "/resource-files/Android/vuz/b";
  // The number of b's is the number of attempts. Two broken answers and a whole one make "cbbba",
  // and a file that always breaks off is given up after 31. Silence is tried only twice. Wrong
  // bytes or a 404 aren't tried again and count as not found, not as an error.
  const Case cases[] = {
      {"a broken file is tried again",
       {.path = path, .times = 2, .delivery = HttpAnswer::Delivery::CutInTheMiddle},
       "cbbba",
       "abc",
       false,
       false},
      {"a file that never comes whole",
       {.path = path, .times = Standin::Fault::Always, .delivery = HttpAnswer::Delivery::CutInTheMiddle},
       "c" + std::string(31, 'b') + "a",
       "ac",
       true,
       false},
      {"a host that keeps silent once",
       {.path = path, .delivery = HttpAnswer::Delivery::Never},
       "cbba",
       "abc",
       false,
       false},
      {"a host that keeps silent about one file",
       {.path = path, .times = Standin::Fault::Always, .delivery = HttpAnswer::Delivery::Never},
       "cbba",
       "ac",
       true,
       false},
      {"another file than the table describes", {.path = path, .changesBytes = true}, "cba", "ac", false, true},
      {"no such file", {.path = path, .httpStatus = 404}, "cba", "ac", false, true},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.name);
    // Without an empty folder and a forgotten version, the next case would find its files already
    // there and request nothing.
    DataFolders::Wipe(DataFolder::Files);
    files.ResetResourceFileMstLastCheckVersion();
    // Only this flag is reset by hand. Download has to clear isResourceFileError itself: the
    // second case sets it and the third expects it to be false.
    files.isResourceFileNotFoundError = false;
    server.faults.Clear();
    server.faults.Add(each.fault);
    Download();
    EXPECT_EQ(Asked(), each.asked);
    EXPECT_EQ(OnDevice(), each.onDevice);
    EXPECT_EQ(files.isResourceFileError, each.isError);
    EXPECT_EQ(files.isResourceFileNotFoundError, each.isNotFound);
    EXPECT_EQ(files.HasResourceFileUpdate(), each.isError || each.isNotFound);
  }
}

// All attempts were over within a second, and the login ended at the title after the last file.
TEST_F(ResourceDownloadTest, AChangeOfNetworksIsSurvived) {
  server.faults.Add(
      {.path = "/resource-files/*", .times = Standin::Fault::Always, .delivery = HttpAnswer::Delivery::CutInTheMiddle});
  // Started without Download(), which would wait for the end, because the faults have to be lifted
  // while the task is running.
  const auto task = EventMaskCanvas::Instance()->StartTask(files.DownloadResourceFile(true, true));
  const double start = Time::UnscaledNow();
  EXPECT_TRUE(StepUntil([&] { return Time::UnscaledNow() > start + 6; }));
  server.faults.Clear();
  EXPECT_TRUE(StepUntil([&] { return !task.IsRunning(); }));
  EXPECT_EQ(OnDevice(), "abc");
  EXPECT_FALSE(files.isResourceFileError);
}

// Each of the hundreds of files had its 31 attempts before the player was told; a silent host took ten minutes for one.
TEST_F(ResourceDownloadTest, WhileNothingAnswersTheDownloadEndsSoon) {
  server.faults.Add(
      {.path = "/resource-files/*", .times = Standin::Fault::Always, .delivery = HttpAnswer::Delivery::Never});
  Download();
  // Two silent attempts each for c and b, and then the download stops: a isn't requested at all.
  EXPECT_EQ(Asked(), "ccbb");
  EXPECT_TRUE(files.isResourceFileError);
  EXPECT_TRUE(files.HasResourceFileUpdate());

  struct NoHost : Config::ResourceFileDefaultConfig {
    std::string remoteUrl() const override { return "http://127.0.0.1:9/"; }
  };
  DefaultContainer::Bind<LuskoCommon::IResourceFileConfig>(std::make_shared<NoHost>());
  const double start = Time::UnscaledNow();
  Download();
  EXPECT_LT(Time::UnscaledNow() - start, 30);
  EXPECT_TRUE(files.isResourceFileError);
}

// They stood in the same queue.
TEST_F(ResourceDownloadTest, TheGamesCallsDoNotWaitForASilentHostOfFiles) {
  server.faults.Add(
      {.path = "/resource-files/*", .times = Standin::Fault::Always, .delivery = HttpAnswer::Delivery::Never});
  // Each file gets a task of its own, and none is waited for, so five requests hang at the same
  // time.
  for (int i = 10; i < 15; i++) {
    ResourceFileMstRecord row;
    row.resourceFileMstId = i;
    row.resourceName = "vuz/" + std::to_string(i);
    row.androidHash = "unknown";
    Rdb::Instance().RegistrationDataAtLocalDB(row);
    EventMaskCanvas::Instance()->StartTask(files.DownloadResourceFileList({row.resourceName}, false));
  }
  // The call below is worth timing only once all five requests have reached the host and are being
  // held there.
  EXPECT_TRUE(StepUntil([&] { return server.requests.All("/resource-files/*").size() == 5; }));
  const double start = Time::UnscaledNow();
  bool isAnswered = false;
  // Passed for success and failure alike, since only the time until some answer matters.
  const auto hear = [&](const auto&) { isAnswered = true; };
  Net::Http::Assetbundle::AssetbundleApi::GetCrcList(hear, hear);
  EXPECT_TRUE(StepUntil([&] { return isAnswered; }));
  EXPECT_LT(Time::UnscaledNow() - start, 5);
}

TEST_F(ResourceDownloadTest, AFileWithAnotherHashLeavesTheOldOneInPlace) {
  const std::string path = DataFolders::Path(DataFolder::Files) + "/vuz/b";
  WriteFile(path, "the last version");
  server.faults.Add({.path = "/resource-files/Android/vuz/b", .changesBytes = true});
  Download();
  EXPECT_EQ(ReadFile(path), "the last version");
  // The folder holds a, the old b and c. A fourth entry would be something left over from the
  // rejected download.
  EXPECT_EQ(std::ranges::distance(fs::directory_iterator(fs::path(path).parent_path())), 3);
}

// The login of the next run looks again, whatever was downloaded in between.
TEST_F(ResourceDownloadTest, AFileThatWasMissingAtALoginIsNotForgotten) {
  server.faults.Add({.path = "/resource-files/Android/vuz/a", .httpStatus = 404});
  Download();
  files.isResourceFileNotFoundError = false;  // the next run
  // This time the file arrives, but by way of a short list, which must not count as the look at
  // all files that the login still owes.
  const auto task = EventMaskCanvas::Instance()->StartTask(files.DownloadResourceFileList({"vuz/a"}, true));
  // Waits for the mask and not for the task, to check that the task has ended too by the time the
  // mask is gone.
  EXPECT_TRUE(StepUntil([&] { return !EventMaskCanvas::Instance()->CheckIsMask(MaskType::Tips); }));
  EXPECT_FALSE(task.IsRunning());
  EXPECT_FALSE(EventMaskCanvas::Instance()->CheckIsMask());
  EXPECT_EQ(OnDevice(), "abc");
  EXPECT_TRUE(files.HasResourceFileUpdate());
  Download();
  EXPECT_FALSE(files.HasResourceFileUpdate());
}

// Once left out, they were never fetched.
TEST_F(ResourceDownloadTest, TheSoundsOfGuildBattlesComeAfterGuildsHaveOpenedInTheSameRun) {
  Data::ResourceFile::ResourceFileConfigValue config;
  // As long as guilds haven't opened, names in this list are passed over, so the first download
  // requests only c and b.
  config.gvgResourceNames = {"vuz/a"};
  StoredValueBase::SetValue(config);
  Download();
  EXPECT_EQ(Asked(), "cb");
  Data::Tutorial::UserMiniTutorialDataRecord progress;
  progress.t01 = true;
  Rdb::Instance().RegistrationDataAtLocalDB(progress);
  // The table itself hasn't changed, so the manager has to be told to look again. It then requests
  // a alone, as b and c are already there.
  files.ResetResourceFileMstLastCheckVersion();
  Download();
  EXPECT_EQ(Asked(), "a");
}

// The home screen asks for a new look at all files when guilds open. Any voice or movie fetched after that undid it.
TEST_F(ResourceDownloadTest, AFewFilesAreNotTakenForAll) {
  const auto task = EventMaskCanvas::Instance()->StartTask(files.DownloadResourceFileList({"vuz/a"}, false));
  EXPECT_TRUE(StepUntil([&] { return !task.IsRunning(); }));
  EXPECT_EQ(OnDevice(), "a");
  EXPECT_TRUE(files.HasResourceFileUpdate());
}

// They stayed damaged until the table changed.
TEST_F(ResourceDownloadTest, ADamagedFileIsFetchedAgain) {
  const std::string path = DataFolders::Path(DataFolder::Files) + "/vuz/b";
  Download();
  ResourceFileDownloadManager::CheckLengths();
  // Checked while all files are whole, so that the update found below can only come from the
  // shortened one.
  EXPECT_FALSE(files.HasResourceFileUpdate());
  // Three bytes instead of 100,000, which a comparison of lengths is enough to notice.
  WriteFile(path, "cut");
  ResourceFileDownloadManager::CheckLengths();
  EXPECT_TRUE(files.HasResourceFileUpdate());
  Download();
  EXPECT_EQ(OnDevice(), "abc");
}

// One of the right length is found out when it can't be played.
TEST_F(ResourceDownloadTest, ADamagedSheetOfSoundsIsFetchedAndLoadedAgain) {
  const std::string sheet = "bgm_battle", folder = DataFolders::Path(DataFolder::Files) + "/";
  std::vector<ResourceFileMstRecord> rows(2);
  for (int i = 0; i < 2; i++) {
    rows[i].resourceFileMstId = 10 + i;
    rows[i].resourceName = "vuz/" + sheet + (i ? ".awb" : ".acb");
    std::string bytes = ReadFile("standin/data/content/resource-files/Android/" + rows[i].resourceName).value();
    rows[i].androidFileSize = static_cast<int>(bytes.size());
    rows[i].androidHash = ToHexadecimal(Md5(bytes));
    // Comes after size and hash were taken, so the table describes the whole file while the one on
    // the device has the right length and wrong content.
    if (i == 0) std::ranges::fill(bytes, 'x');
    WriteFile(folder + rows[i].resourceName, bytes);
  }
  Rdb::Instance().RegistrationDataAtLocalDB(rows);
  SoundManager::Instance()->LoadCueSheet(sheet);
  EXPECT_FALSE(SoundManager::Instance()->IsCueSheetLoaded(sheet));
  // LoadCueSheet isn't called again: the failed load has to fetch the file and then load the sheet
  // by itself.
  EXPECT_TRUE(StepUntil([&] { return SoundManager::Instance()->IsCueSheetLoaded(sheet); }));
}

TEST_F(ResourceDownloadTest, AFolderThatTakesNoFilesEndsTheDownload) {
  // A plain file takes the place of the folder "vuz", so nothing can be stored below it. The
  // download has to find that out before it requests anything, hence the empty list.
  WriteFile(DataFolders::Path(DataFolder::Files) + "/vuz", "a file where the folder should be");
  Download();
  EXPECT_TRUE(files.isResourceFileCreateError);
  EXPECT_TRUE(files.HasResourceFileUpdate());
  EXPECT_EQ(Asked(), "");
}

TEST_F(ResourceDownloadTest, ANameFromTheServerLeadsNowhereElse) {
  ResourceFileMstRecord row;
  row.resourceFileMstId = 9;
  // Taken literally, this name leads out of the folder for files and into the one for settings.
  // The row has to be passed over without a request, while the other three files are fetched as
  // usual.
  row.resourceName = "../settings/stolen";
  row.androidHash = "0";
  Rdb::Instance().RegistrationDataAtLocalDB(row);
  Download();
  EXPECT_EQ(Asked(), "cba");
  EXPECT_FALSE(fs::exists(DataFolders::Path(DataFolder::Settings) + "/stolen"));
}

}  // namespace Varek::Manager::Common
