/*
 * Follows movies from the server to the screen: how they are fetched through faults, played,
 * limited by period and count, and dropped from the device. Playback tests set a file on the
 * shared player and let Watch run it through. Fetch tests first enter the file with List, then
 * queue faults on the server and run the download routine to its end. Two tests fetch sound sheets
 * the same way, because they pass through the same download manager.
 */
#include "common/data/Rdb.h"
#include "engine/data/Bytes.h"
#include "engine/device/sound/SoundRecording.h"
#include "engine/movie/MoviePlayer.h"
#include "framework/http/util/ServerTime.h"
#include "game/controller/quest_out_battle/AreaMovies.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieCacheManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "tests/standin/media/MediaFixture.h"

namespace Varek {
namespace {

using Data::Mst::MovieResourceMstRecord;
using Delivery = Standin::HttpAnswer::Delivery;
using Status = MoviePlayer::Status;
using testing::ElementsAre;

struct MovieTest : MediaFixture {
  // Plays to the end; gives the seconds that it took, and keeps the subtitles.
  double Watch() {
    const double start = Time::UnscaledNow();
    movie->Play();
    Engine::StepUntil(
        [&] {
          const std::string line = movie->Subtitle();
          // The same line is seen again in each step while it is shown, so it is kept only when it
          // differs from the last one kept.
          if (!line.empty() && (subtitles.empty() || subtitles.back() != line)) subtitles.push_back(line);
          return !movie->IsBusy();
        },
        1000, 1.0 / 30);
    // Broken and missing files must come to PlayEnd too, since their test also runs through here.
    EXPECT_EQ(movie->GetStatus(), Status::PlayEnd);
    return Time::UnscaledNow() - start;
  }

  // Enters the file in the resource table with the MD5 of its served bytes, against which a
  // damaged download shows. The file must exist in the served folder, or value() throws.
  static void List(const std::string& file) {
    LuskoCommon::Data::Mst::ResourceFileMstRecord row;
    row.resourceName = "vuz/" + file;
    row.androidHash = ToHexadecimal(Md5(ReadFile(Served(file)).value()));
    Rdb::Instance().RegistrationDataAtLocalDB(row);
  }
  // The name is taken by value so that the coroutine keeps its own copy; a reference to the
  // caller's temporary would dangle once the routine is resumed later.
  static Routine Fetch(std::string name) {
    co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(name);
  }
  // The file is not found, damaged, cut, and never answered; only the last of these mends itself.
  void FetchAfterEachFault(const std::string& file, Routine (*fetch)()) {
    // Each round needs a new routine, so fetch is a function that makes one. As a plain function
    // pointer it takes only lambdas without captures.
    List(file);
    const auto masks = EventMaskCanvas::Instance();
    // 31 cut answers are enough to make one fetch give up, so the file is still missing after it.
    const Standin::Fault faults[] = {
        {.httpStatus = 404}, {.changesBytes = true}, {.times = 31, .delivery = Delivery::CutInTheMiddle}};
    for (auto fault : faults) {
      fault.path = "/resource-files/Android/vuz/" + file;
      server.faults.Add(fault);
      Finish(fetch());
      EXPECT_FALSE(ResourceFileManager::IsExist("vuz/" + file));
      EXPECT_FALSE(masks->CheckIsMask(MaskType::Tips));
    }
    server.faults.Add({.path = "/resource-files/Android/vuz/" + file, .delivery = Delivery::Never});
    // Started as a task and not with Finish, because the Tips mask has to be seen while the fetch
    // is still waiting. It must be gone again when the file has arrived.
    const auto task = masks->StartTask(fetch());
    EXPECT_TRUE(StepUntil([&] { return masks->CheckIsMask(MaskType::Tips); }));
    EXPECT_TRUE(StepUntil([&] { return !task.IsRunning(); }));
    EXPECT_TRUE(ResourceFileManager::IsExist("vuz/" + file));
    EXPECT_FALSE(masks->CheckIsMask(MaskType::Tips));
  }
  static MovieResourceManager::Movie MovieOf(const MovieResourceMstRecord& row) {
    return MovieResourceManager::Movie(MakePtr<const MovieResourceMstRecord>(row));
  }

  const Ref<MoviePlayer> movie = SceneObject::Create("movie")->AddComponent<MoviePlayer>();
  std::vector<std::string> subtitles;
};

TEST_F(MovieTest, PlaysEveryPictureWithItsSoundAndOneChannelOfSubtitles) {
  SoundRecording heard;
  movie->SetFile(Served("longest_night.zid"));
  movie->SetSubtitleChannel(2);
  EXPECT_NEAR(Watch(), 8, 0.15);
  // The \\n is a backslash and an n within the subtitle, not a line break.
  EXPECT_THAT(subtitles, ElementsAre("Die Sonne ging unter und blieb fort.", "Ein Feuer brennt noch auf dem Hügel.",
                                     "Nimm deine Laterne.\\nDer Weg ist weit."));
  EXPECT_EQ(movie->MovieSize(), Vector2(540, 960));
  EXPECT_EQ(movie->DroppedPictures(), 0);
  EXPECT_GT(heard.TakePeak(), 0.3);
}

TEST_F(MovieTest, PausesStopsAndPlaysWhatWasAppended) {
  SoundRecording heard;
  movie->SetFile(Served("walk.zid"));
  movie->Play();
  StepUntil([&] { return movie->Time() >= 1; });
  movie->SetPaused(true);
  const double time = movie->Time();
  // What still sounds just after the pause is taken out of the recording first; the five seconds
  // that follow must be wholly silent.
  Pass(0.2);
  heard.TakePeak();
  Pass(5);
  EXPECT_EQ(movie->Time(), time);
  EXPECT_EQ(heard.TakePeak(), 0);
  movie->Stop();
  EXPECT_EQ(movie->GetStatus(), Status::Stop);

  // Watch only calls Play, so the pause is lifted here.
  movie->SetPaused(false);
  movie->SetFile(Served("walk.zid"));
  // Append queues the second movie behind the first, and Watch measures both as one run of about 6
  // seconds.
  movie->SetFile(Served("steward.zid"), MoviePlayer::SetMode::Append);
  EXPECT_NEAR(Watch(), 6, 0.25);
  EXPECT_THAT(subtitles, ElementsAre());
}

TEST_F(MovieTest, WhatIsMissingOrBrokenEnds) {
  const std::string whole = ReadFile(Served("walk.zid")).value();
  std::string scratched = whole;
  // The first third stays whole, so the movie can begin; after it every 97th byte is changed.
  for (size_t i = whole.size() / 3; i < whole.size(); i += 97) scratched[i] ^= 0x55;
  // Each case has the file's bytes and the seconds within which playing must be over. The empty
  // one writes no file and must stay first, as later it would find the file of the case before.
  const std::pair<std::string, double> cases[] = {{"", 0.1},
                                                  {"no movie", 0.1},
                                                  {whole.substr(0, 200), 0.1},
                                                  {whole.substr(0, whole.size() / 2), 2.9},
                                                  {scratched, 14}};
  for (const auto& [bytes, longest] : cases) {
    if (!bytes.empty()) WriteFile(OnDevice("broken.zid"), bytes);
    movie->SetFile(OnDevice("broken.zid"));
    EXPECT_LT(Watch(), longest) << bytes.size();
  }
}

TEST_F(MovieTest, AFailedFetchLeavesNoMaskAndTheNextOneWorks) {
  FetchAfterEachFault("walk.zid", [] { return Fetch("walk"); });
}

// Else they would only come one by one, when each is due.
TEST_F(MovieTest, AnAreasMoviesAreAskedForUntilTheyHaveArrived) {
  constexpr int area = 461;
  MovieResourceMstRecord banner;
  banner.type = static_cast<int>(Model::Mst::MovieResourceType::tapQuestBanner);
  banner.value = area;
  banner.resourceName = "walk";
  Rdb::Instance().RegistrationDataAtLocalDB(banner);
  List("walk.zid");
  // A directory stands where the download wants to create its file, so creating fails. It stays
  // empty, which lets remove() take it away again.
  std::filesystem::create_directory(OnDevice("walk.zid.new"));  // the device can't take it
  Finish(AreaMovies::Download(area, {}));
  EXPECT_FALSE(MovieResourceManager::IsDownloaded(area));
  EXPECT_TRUE(ResourceFileDownloadManager::Instance().isResourceFileCreateError);
  std::filesystem::remove(OnDevice("walk.zid.new"));
  server.faults.Add({.path = "*/walk.zid", .times = 31, .delivery = Delivery::CutInTheMiddle});
  // The first call uses up the cut answers and gives up; the second has to ask again instead of
  // taking the area as done.
  for (const bool arrives : {false, true}) {
    Finish(AreaMovies::Download(area, {}));
    EXPECT_EQ(MovieResourceManager::IsDownloaded(area), arrives);
  }
}

TEST_F(MovieTest, SoDoesThatOfASheetWhichThenSounds) {
  const auto sounds = SoundManager::Instance();
  // The sheet is not on the device yet, so this load fails. That failure must not stop the load
  // after the fetch.
  sounds->LoadCueSheet("se_attack");
  FetchAfterEachFault("se_attack.acb", [] {
    return ResourceFileDownloadManager::Instance().DownloadResourceFileList({"vuz/se_attack.acb"}, true);
  });
  sounds->LoadCueSheet("se_attack");
  EXPECT_TRUE(sounds->IsCueSheetLoaded("se_attack"));
}

// They used to write into one file, and the loser's error came up at the next login.
TEST_F(MovieTest, TwoFetchesOfOneMovieAndOneThatIsGivenUpSpoilNothing) {
  List("walk.zid");
  struct Screen : Component {};
  const auto owner = SceneObject::Create("screen")->AddComponent<Screen>();
  server.faults.Add({.path = "*/walk.zid", .delivery = Delivery::Never});
  owner->StartTask(Fetch("walk"));
  // The first fetch is given up only when its request has reached the server, so that it is cut
  // off in the middle.
  ASSERT_TRUE(StepUntil([&] { return !server.requests.All("*/walk.zid").empty(); }));
  owner->StopAllTasks();
  // Two fetches of the same file now run side by side; both must end, without an error flag and
  // with the file whole.
  const auto other = owner->StartTask(Fetch("walk"));
  Finish(Fetch("walk"));
  ASSERT_TRUE(StepUntil([&] { return !other.IsRunning(); }));
  const auto& files = ResourceFileDownloadManager::Instance();
  EXPECT_FALSE(files.isResourceFileCreateError || files.isResourceFileNotFoundError || files.isResourceFileError);
  EXPECT_TRUE(ReadFile(OnDevice("walk.zid")) == ReadFile(Served("walk.zid")));
}

TEST_F(MovieTest, ALoadedSheetHasTheCuesOfItsUpdate) {
  const auto sounds = SoundManager::Instance();
  // The sheet of se_raid is put under the name se_attack, so its cues tell which file is loaded.
  // After the download the new cues must be there without another LoadCueSheet.
  std::filesystem::copy(Served("se_raid.acb"), OnDevice("se_attack.acb"));
  sounds->LoadCueSheet("se_attack");
  ASSERT_TRUE(sounds->IsExist("se_attack", "se_raid@001"));
  List("se_attack.acb");
  Finish(ResourceFileDownloadManager::Instance().DownloadResourceFileList({"vuz/se_attack.acb"}, false));
  EXPECT_TRUE(sounds->IsExist("se_attack", "se_attack@00_00"));
}

TEST_F(MovieTest, AMoviePlaysInItsPeriodAndAsOftenAsItMay) {
  const DateTime now = ServerTime::JstNow(), past = now.AddDays(-1), future = now.AddDays(1), unset;
  // Each case has start, end, condition and whether the movie still plays after it was marked.
  // Within its period, condition 0 plays again and again, 1 plays once and 2 not at all; an unset
  // start or end sets no limit.
  const std::tuple<DateTime, DateTime, int, bool> cases[] = {
      {unset, unset, 0, true}, {past, unset, 0, true},   {future, unset, 0, false}, {unset, past, 0, false},
      {past, future, 0, true}, {past, future, 1, false}, {past, future, 2, false}};
  for (const auto& [start, end, condition, playsAgain] : cases) {
    const auto model = MovieOf({.resourceName = "walk", .condition = condition, .startTime = start, .endTime = end});
    EXPECT_EQ(MovieResourceManager::IsCanPlay(model), playsAgain || condition == 1);
    // The rows share one name, and those with condition 0 are marked before the one with condition
    // 1. Their marks must not use up its single play.
    MovieResourceManager::MarkAsPlayed(model, "walk");
    EXPECT_EQ(MovieResourceManager::IsCanPlay(model), playsAgain);
  }
  LocalizationManager::SetLanguage(LanguageType::KR);
  // Under KR the language ending is added from id 9,000,000 on; 8,999,999 keeps its plain name.
  EXPECT_EQ(MovieResourceManager::GetResourceName(MovieOf({.movieResourceMstId = 8'999'999, .resourceName = "a"})),
            "a");
  EXPECT_EQ(MovieResourceManager::GetResourceName(MovieOf({.movieResourceMstId = 9'000'000, .resourceName = "a"})),
            "a_kr");
}

TEST_F(MovieTest, TheCacheLetsGoOfWhatWasNotPlayedForAWeekUnlessTheLoginFetchesIt) {
  Rdb::Instance().RegistrationDataAtLocalDB(std::vector<LuskoCommon::Data::Mst::ResourceFileMstRecord>{
      {.resourceFileMstId = 1, .resourceName = "vuz/steward.zid"},
      {.resourceFileMstId = 2, .resourceName = "vuz/walk.zid"},
      {.resourceFileMstId = 3, .resourceName = "vuz/walk_kr.zid", .isEveryTimeDownload = true}});
  Rdb::Instance().RegistrationDataAtLocalDB(
      std::vector<MovieResourceMstRecord>{{.movieResourceMstId = 1, .resourceName = "steward"},
                                          {.movieResourceMstId = 2, .resourceName = "walk", .isPreDownLoad = 1}});
  // The clock moves on four days after each movie, so at the clearing they are 20, 16, 12, 8 and 4
  // days old. Only young is within the week. The older walk stays for its isPreDownLoad, while
  // isEveryTimeDownload doesn't save walk_kr.
  for (const std::string name : {"steward", "walk", "walk_kr", "old", "young"}) {
    WriteFile(OnDevice(name + ".zid"), "movie");
    MovieCacheManager::CacheMovie(name);
    ServerTime::SetNow(ServerTime::Now().AddDays(4));
  }
  MovieCacheManager::ClearExpiredCache();
  for (const char* gone : {"vuz/steward.zid", "vuz/walk_kr.zid", "vuz/old.zid"})
    EXPECT_FALSE(ResourceFileManager::IsExist(gone)) << gone;
  for (const char* left : {"vuz/walk.zid", "vuz/young.zid"}) EXPECT_TRUE(ResourceFileManager::IsExist(left)) << left;
  MovieCacheManager::ClearAllCache();
  EXPECT_FALSE(ResourceFileManager::IsExist("vuz/young.zid"));
}

}  // namespace
}  // namespace Varek
