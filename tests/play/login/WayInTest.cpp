/*
 * Plays the way from the title to the home screen and checks what the player meets when calls
 * fail, tables come late, days pass or the device is new. A test first brings device and server
 * into a state, through the local database, the stored values, the clock and server.faults, and
 * then taps the title, since faults have to wait for the login's calls. Afterwards it looks at the
 * screen, the files or server.requests. The life time counter comes once a day, so tests that
 * aren't about it either store today's date for it or expect it on the way. The last two tests
 * call static functions without a running game.
 */
#include <filesystem>

#include "common/data/Rdb.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/controller/login/UserSettingsSequence.h"
#include "game/data/login/ResourceFileCheckVersionValue.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/data/resource_file/MovieValues.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/mst/MstTable.h"
#include "game/util/PlayerPrefUtil.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/life_time/LifeTimeView.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Net::Http::Config;

// From the tap on the title to the home screen.
class WayInTest : public PlayFixture {
 protected:
  // Set in the constructor so that it holds before a test's body runs, and for WayInFails too,
  // which derives from this class.
  WayInTest() { frameLength = 0.1; }

  // Expects no particular screen after the tap, so that each test can say for itself what comes
  // next: the counter, a popup or the home screen.
  void TapTitle() {
    StartAtTitle();
    TapAndGoOn("topStartParts");
  }
  // The counter is looked for inside the condition, at each try, so one that shows up on the way
  // and is gone again by the time of the home screen still fails the test.
  void SeeHomeWithoutCounter() {
    WaitUntil("the home screen is there", [] {
      EXPECT_FALSE(IsShown("lifeTimeView"));
      return CurrentScreen() == "Mypage";
    });
  }
  // The device has that table as it was one version ago, which this gives.
  static int HoldOlder(Net::Http::Mst::MstTable which) {
    using Varek::Data::MstVersionSummary::MstVersionSummaryRecord;
    // Changes the version in the summary, not the rows of the table itself; a test that needs
    // older rows has to alter them on its own.
    auto& store = Rdb::Instance();
    // A copy of each row, since it is changed before it is stored again.
    for (MstVersionSummaryRecord table : store.GetDataSync<MstVersionSummaryRecord>()) {
      if (table.mstTableId != static_cast<int>(which)) continue;
      // A table at version 7 is stored as 6, and 6 is returned.
      table.version--;
      store.RegistrationDataAtLocalDB(table);
      return table.version;
    }
    // No summary row has this table's id, so nothing was stored.
    return 0;
  }
};

// Three logins: the first shows the counter, the second on the same day doesn't, and the third on
// the next day does again.
TEST_F(WayInTest, TheCounterComesOnceADay) {
  Return();
  EarlierRun([&] {
    TapTitle();
    See("lifeTimeView");
    Pass(2.5);
    EXPECT_FALSE(EventMaskCanvas::Instance()->IsLoading());
    Shot("settled");
    std::string digits;
    // Joined as text, so that the leading zero counts: as numbers, 0220449 and 220449 would be
    // equal.
    for (int i = 0; i < 7; i++) digits += TextOf("lifeTimeNumerics#" + std::to_string(i));
    EXPECT_EQ(digits, "0220449");
    SeeScreen("Mypage");
  });
  EarlierRun([&] {
    TapTitle();
    SeeHomeWithoutCounter();
    // Moved after the home screen was seen, so that this whole login still belongs to the first
    // day and the next one to the second.
    MoveClock(TimeSpan::FromDays(1));
  });
  TapTitle();
  See("lifeTimeView");
}

// The home screen took the question away.
TEST_F(WayInTest, WhoeverIsAskedWhetherToQuitCanAnswer) {
  Return();
  TapTitle();
  See("lifeTimeView");
  PressBack();
  // Gives the login time to go on behind the question, which must still be there to be answered
  // afterwards.
  Pass(8);
  SeePopup("CommonQuestionPopup");
  Tap("cancelBtn");
  SeeScreen("Mypage");
}

// The call, and whether its connection is cut; otherwise it is refused.
struct WayInFails : WayInTest, testing::WithParamInterface<std::tuple<std::string, bool>> {};
// Eleven calls, each refused once and cut once, make 22 cases.
INSTANTIATE_TEST_SUITE_P(
    At, WayInFails,
    testing::Combine(testing::Values("/assetbundle/Android/Android", "/api/mst/check_mst_version",
                                     "/api/life_time/get_life_time", "/api/tutorial/get_user_mini_tutorial_data",
                                     "/api/guild/guild_data", "/partner/queryBalance",
                                     "/api/penalty/get_penalty_user_data", "/api/user_config/get_user_config",
                                     "/api/shop/get_royal_user_service", "/partner/keywordfilter_updateKeywordList",
                                     "/api/config/get_client_resource_management_config"),
                     testing::Bool()));

// OK either tries the call again or leads to a fresh title.
TEST_P(WayInFails, AndThePlayerStillComesHome) {
  const auto& [path, isCut] = GetParam();
  Return();
  // With today's date the counter counts as seen, which SeeHomeWithoutCounter() relies on.
  Util::PlayerPrefUtil::SetLifeTimeDate(DateTime::Now());
  server.faults.Add(isCut ? Fault{.path = path, .delivery = Delivery::CutInTheMiddle}
                          : Fault{.path = path, .errorCode = 10'001});
  TapTitle();
  // A failure may be mended without a word, which ends at the home screen, or be told in a popup
  // with an OK button; both are fine.
  WaitUntil("it is told, or mended", [] { return CurrentScreen() == "Mypage" || CanTap("okBtn"); });
  if (CanTap("okBtn")) Tap("okBtn");
  // After OK the login either went on to the home screen or ended at the title, where one more tap
  // has to be enough.
  WaitUntil("it goes on", [] { return CurrentScreen() == "Mypage" || CanTap("topStartParts"); });
  if (CurrentScreen() == "Login") TapAndGoOn("topStartParts");
  SeeHomeWithoutCounter();
  // If the call had never been made, the fault would not have been met and the case would prove
  // nothing.
  EXPECT_FALSE(server.requests.All(path).empty());
}

// Each led back to the title.
TEST_F(WayInTest, LostCallsToThePartnerAreRepeated) {
  Return();
  Util::PlayerPrefUtil::SetLifeTimeDate(DateTime::Now());
  // Each call is lost twice. No popup is answered below, so the repeats have to succeed without
  // the player's help.
  for (const char* call : {"queryBalance", "keywordfilter_updateKeywordList"})
    server.faults.Add({.path = std::string("/partner/") + call, .times = 2, .delivery = Delivery::CutInTheMiddle});
  TapTitle();
  SeeHomeWithoutCounter();
}

// Return() is not called here: the country is still to be chosen, and the player is made during
// this login.
TEST_F(WayInTest, ANewDeviceAsksBeforeALargeDownloadAndThenComesHome) {
  patience = 120;
  server.Run([](World& world) {
    auto& settings = world.config.One<GetClientResourceManagementConfigRes>().clientResourceManagementConfig;
    // With a limit of zero the question comes however little there is to download.
    settings->attentionResourceDownload.lowerLimitSize = 0;
    world.config.One<Standin::GreetingSettings>().isOn = true;
  });
  StartAtTitle();
  for (const char* step : {"selectCountryButton", "country840", "OkButton", "selectFinishButton", "topStartParts"})
    Tap(step);
  // The first answer is no, which must leave the title usable; the second tap has to ask again
  // instead of loading at once.
  SeeWords("will be downloaded");
  Tap("cancelBtn");
  Tap("topStartParts");
  SeePopup("CommonQuestionPopup");
  // Nothing may be fetched before the player has agreed.
  EXPECT_TRUE(server.requests.All("/resource-files/*").empty());

  TapAndGoOn("okBtn");
  See("characterImage");  // of a hint
  See("lifeTimeView");
  SeePopup("NormalAndEventLoginBonusPopup");
  Tap("closeButton");
  SeePopup("CommonWebViewPopupParts");  // the news
  Tap("closeButton");
  Tap("presentboxButton");
  SeeScreen("PresentBox");
  server.Run([](World& world) {
    const auto& presents = Standin::PresentsOf(*world.Find(static_cast<int>(Korvo::BriscUserInfo::userId)));
    // Exactly one: the greeting must neither be missing nor be sent twice.
    EXPECT_EQ(std::ranges::count(presents, "A Light in the Window", [](const auto& one) { return one.comment; }), 1);
  });
  std::set<std::string> fetched;
  // insert() gives false for a path that is already in the set, so a file that was fetched twice
  // fails here.
  for (const auto& file : server.requests.All("/resource-files/*")) EXPECT_TRUE(fetched.insert(file.path).second);
  // Without any request the loop above would pass without having checked a thing.
  EXPECT_FALSE(fetched.empty());
}

// The question took it away, and all sounds and movies were fetched without a sign.
TEST_F(WayInTest, TheGaugeComesBackAfterALostConnection) {
  patience = 120;
  // The cut table brings up the question during the login, before any file is fetched.
  server.faults.Add({.path = "/api/mst/get_item_mst_list", .delivery = Delivery::CutInTheMiddle});
  StartAtTitle();
  for (const char* step : {"selectCountryButton", "country840", "OkButton", "selectFinishButton"}) Tap(step);
  TapAndGoOn("topStartParts");
  SeePopup("CommonQuestionPopup");
  EXPECT_FALSE(IsShown("gaugeParts"));
  TapAndGoOn("okBtn");
  // The first request for a file marks the moment at which the gauge has to be back; waiting for
  // the counter would be too late to see it.
  WaitUntil("a file is fetched", [&] { return !server.requests.All("/resource-files/*").empty(); });
  EXPECT_TRUE(IsShown("gaugeParts"));
  See("lifeTimeView");
}

// It once said "(1/0)".
TEST_F(WayInTest, WithoutTheWarningTheGaugeCountsItsSteps) {
  patience = 120;
  server.Run([](World& world) {
    auto& settings = world.config.One<GetClientResourceManagementConfigRes>().clientResourceManagementConfig;
    // The download then starts without asking, so the gauge runs on from the tap without a break.
    settings->attentionResourceDownload.enable = false;
  });
  StartAtTitle();
  for (const char* step : {"selectCountryButton", "country840", "OkButton", "selectFinishButton"}) Tap(step);
  TapAndGoOn("topStartParts");
  std::set<std::string> steps;
  // Collects while it waits: every try adds the count that is shown just then, and the set keeps
  // each one once.
  WaitUntil("a file is fetched", [&] {
    const auto text = EventMaskCanvas::Instance()->GetObject().Child("gaugeParts/loadingNumText");
    const std::string& words = text->GetComponent<Text>()->GetText();
    // Keeps the part from the parenthesis on, so "Loading (1/2)" would give "(1/2)"; a text
    // without one is passed over.
    if (const size_t at = words.find('('); at != words.npos) steps.insert(words.substr(at));
    return !server.requests.All("/resource-files/*").empty();
  });
  // Compares the whole set, so a wrong count that showed for a single try would be a second
  // element and fail.
  EXPECT_EQ(steps, std::set<std::string>{"(1/2)"});
  See("lifeTimeView");
}

// The login went on in front of that popup, and then waited below its own mask for an answer.
TEST_F(WayInTest, WhoLacksTheForbiddenWordsCanReadItAndGoBack) {
  Return();
  server.faults.Add({.path = "/partner/keywordfilter_updateKeywordList", .times = 3, .errorCode = 10'001});
  // The answer about the table versions comes late, so that the login still has something to go on
  // with while the popup is open.
  server.faults.Add({.path = "/api/mst/check_mst_version", .delay = std::chrono::seconds(5)});
  TapTitle();
  SeePopup("CommonOKPopup");
  // Lets the delayed answer come in while the popup waits; the popup must still take the tap
  // afterwards.
  Pass(10);
  Tap("okBtn");
  Tap("topStartParts");
  See("lifeTimeView");
}

// The list of missing files was made from the older table, and then the new one counted as done: its sounds never came.
TEST_F(WayInTest, NewFilesComeThoughTheirTableArrivesLate) {
  using LuskoCommon::Data::Mst::ResourceFileMstRecord;
  Return();
  Util::PlayerPrefUtil::SetLifeTimeDate(DateTime::Now());
  StartAtTitle();
  See("topStartParts");
  // The device is as it was before this sound was published.
  const std::string sound = "vuz/bgm_museum.acb";
  const std::string file = DataFolders::Path(DataFolder::Files) + "/" + sound;
  // The file has to be there first, or its removal would change nothing and the test would not
  // start from a real loss.
  ASSERT_TRUE(ReadFile(file));
  std::filesystem::remove(file);
  auto& store = Rdb::Instance();
  for (const ResourceFileMstRecord& row : store.GetDataSync<ResourceFileMstRecord>())
    if (row.resourceName == sound) store.DeleteList<ResourceFileMstRecord>({&row, 1});
  Nimbra::Data::Login::ResourceFileCheckVersionValue checked;
  // The files count as checked for the same older version that the table now has: with the table
  // set back from 5 to 4, 4 is stored here as well.
  checked.version = HoldOlder(Net::Http::Mst::MstTable::ResourceFileMst);
  StoredValueBase::SetValue(checked);
  using Files = ResourceFileDownloadManager;
  // A version of zero would mean that no table is held, and the next check would then say little.
  ASSERT_GT(Files::GetResourceFileMstVersion(), 0);
  // Before the login nothing seems to be missing; only the newer table can reveal the sound.
  ASSERT_FALSE(Files::Instance().HasResourceFileUpdate());

  server.faults.Add({.path = "/api/mst/get_resource_file_mst_list", .errorCode = 10'001});
  TapAndGoOn("topStartParts");
  SeeHomeWithoutCounter();
  // Once refused and once answered. The list of missing files has to be made after the second.
  EXPECT_EQ(server.requests.All("/api/mst/get_resource_file_mst_list").size(), 2u);
  EXPECT_TRUE(ReadFile(file));
}

// They were read after the next login only.
TEST_F(WayInTest, TextsThatArriveLateAreReadAtOnce) {
  using Varek::Data::Mst::LocalizeScriptMstRecord;
  constexpr int key = 21387;
  Return();
  Util::PlayerPrefUtil::SetLifeTimeDate(DateTime::Now());
  StartAtTitle();
  See("topStartParts");
  // Gives one text an older wording in a copy of its row, which is then stored in place of the
  // newer one.
  for (LocalizeScriptMstRecord row : Rdb::Instance().GetDataSync<LocalizeScriptMstRecord>()) {
    if (row.TLM != key) continue;
    row.EN = "As it was";
    Rdb::Instance().RegistrationDataAtLocalDB(row);
  }
  // Without the older version the login would have no reason to fetch the table, and the old
  // wording would stay.
  HoldOlder(Net::Http::Mst::MstTable::LocalizeScriptMst);
  server.faults.Add({.path = "/api/mst/get_localize_script_mst_list", .errorCode = 10'001});
  TapAndGoOn("topStartParts");
  SeeHomeWithoutCounter();
  // Read in the same run, so the new table must have reached the texts in memory as well as the
  // database.
  EXPECT_EQ(LocalizationManager::Localize(key), "It contains words that can't be used.");
}

// An offer's old end stayed until the next day, also when a table that the device has never held failed with it: only
// that one is asked for again at once.
TEST_F(WayInTest, AChangeThatTheLoginMissedComesWithTheHomeScreen) {
  using Varek::Data::MstVersionSummary::MstVersionSummaryRecord;
  constexpr const char* path = "/api/mst/get_medal_trade_mst_list";
  Return();
  MoveClock(TimeSpan::FromDays(13));
  // Loaded after the clock has moved, so that the server's tables can differ from those the device
  // took at its earlier login.
  server.Run(
      [](World& world) { world.Master() = Standin::MasterData(DataFolders::Package() + "/standin/data/tables"); });
  StartAtTitle();
  // Without its summary row the job table counts as one that the device has never held.
  const MstVersionSummaryRecord jobs{.mstTableId = static_cast<int>(Net::Http::Mst::MstTable::JobMst)};
  Rdb::Instance().DeleteList<MstVersionSummaryRecord>(std::vector{jobs});
  for (const char* missed : {path, "/api/mst/get_job_mst_list"})
    server.faults.Add({.path = missed, .errorCode = 10'001});
  TapAndGoOn("topStartParts");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeeScreen("Mypage");
  // The first request is the one refused during the login, the second comes with the home screen.
  WaitUntil("it is asked for again", [&] { return server.requests.All(path).size() == 2; });
}

// It was told at the next login, which had nothing to fetch.
TEST_F(WayInTest, AFileThatABattleMissedDoesntSendThePlayerBackToTheTitle) {
  Return();
  auto& files = ResourceFileDownloadManager::Instance();
  // Set directly, as if left over from a battle. The login must reach the counter in spite of
  // both.
  files.isResourceFileError = files.isResourceFileCreateError = true;
  TapTitle();
  See("lifeTimeView");
}

// It is fetched again when it is played.
TEST_F(WayInTest, AMovieThatWasNotPlayedForAWeekLeavesTheDevice) {
  Return();
  Util::PlayerPrefUtil::SetLifeTimeDate(DateTime::Now());
  const std::string file = DataFolders::Path(DataFolder::Files) + "/vuz/walk.zid";
  WriteFile(file, "movie");
  Varek::Data::ResourceFile::MovieCacheValue value;
  // Eight days are just past the week. The log's key is the file's name without folder and ending.
  value.cachedMovieLog["walk"] = DateTime::Now().AddDays(-8);
  StoredValueBase::SetValue(value);
  TapTitle();
  SeeHomeWithoutCounter();
  EXPECT_FALSE(ReadFile(file));
}

// With a game status of zero the way leads over the agreement to the tutorial, not to the home
// screen, so the counter has no place in it.
TEST_F(WayInTest, APlayerInTheFirstRunSeesNoCounter) {
  Return();
  OnServer([](Player& ann) { Standin::UserDataOf(ann).gameStatus = 0; });
  TapTitle();
  Tap("agreeButton");
  SeeScreen("TutorialGacha");
  EXPECT_FALSE(IsShown("lifeTimeView"));
}

// Short numbers are filled up with zeros in front, and longer ones keep their first ten digits.
// The text has to be a number that fits into 64 bits, though: 18446744073709551616 is 2 to the
// power of 64, one too many, and gives zeros instead of 1844674407. A sign, a letter or an empty
// text gives zeros, too.
TEST(LifeTime, TheCounterHasTenDigitsWhateverTheServerSays) {
  for (const auto& [text, digits] : {std::pair{"123", "0000000123"},
                                     {"12345678901", "1234567890"},
                                     {"18446744073709551616", "0000000000"},
                                     {"-5", "0000000000"},
                                     {"12x", "0000000000"},
                                     {"", "0000000000"}})
    EXPECT_EQ(View::LifeTime::LifeTimeView::SetDauMeterNumerics(text), digits);
}

TEST(WorldChatRoom, RecommendationsCountOnlyWhenTheyNameEveryRoom) {
  const auto drawn = [](const WorldChatConfigValue& chat) {
    std::set<int> rooms;
    // The draw is random, so it is repeated until a room that can come is practically sure to have
    // come.
    for (int i = 0; i < 200; i++) rooms.insert(Controller::Login::UserSettingsSequence::DrawWorldChatRoom(chat));
    return rooms;
  };
  const std::vector<WorldChatRoomList> rooms{{.flag = 0}, {.flag = 1}, {.flag = 1}};
  // Three rooms and three entries: the list names every room, so its flags count, and room 0 is
  // never drawn.
  EXPECT_EQ(drawn({3, rooms}), (std::set{1, 2}));
  // Four rooms but three entries: room 3 is unnamed, so the flags are ignored and all four can
  // come.
  EXPECT_EQ(drawn({4, rooms}), (std::set{0, 1, 2, 3}));
}

}  // namespace Play
