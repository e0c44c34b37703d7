#include <gmock/gmock.h>
#include <sys/wait.h>

#include <csignal>

#include "engine/core/Crashes.h"
#include "engine/device/DataFolders.h"
#include "engine/device/DeviceNotifications.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "framework/analytics/KorvoFirebaseAnalytics.h"
#include "framework/fcm/KorvoFcm.h"
#include "framework/services/ReportSender.h"
#include "game/global/CommonUITools.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/net/config/ConfigApi.h"
#include "game/util/adjust/VarekAdjust.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "standin/player/Notifications.h"
#include "standin/server/Reports.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"
#include "tests/support/ExpectCaught.h"

namespace Play {
namespace {

using namespace testing;
using Standin::NotificationTarget;
using Standin::ReceivedReport;

struct OutsideServices : QuestPartyFixture {
  // Since the last look.
  std::vector<std::string> Take(const std::string& service,
                                std::string ReceivedReport::* field = &ReceivedReport::name) {
    std::vector<std::string> taken;
    // Gives the game a second to hand over what it has logged; a look right after the call could
    // come before the report.
    Pass(1);
    server.Run([&](World& world) {
      // The predicate collects and erases in one go. It runs once for each report, so none is
      // handed out twice, and the reports of other services stay for their own look.
      std::erase_if(world.shared.All<ReceivedReport>(), [&](const ReceivedReport& report) {
        if (report.service == service) taken.push_back(report.*field);
        return report.service == service;
      });
    });
    return taken;
  }
  NotificationTarget Target() {
    NotificationTarget target;
    OnServer([&](Player& ann) { target = ann.One<NotificationTarget>(); });
    return target;
  }
  bool Register() {
    // Empty until the callback has come, which keeps "no answer yet" apart from "answered with
    // false"; the wait below needs that difference.
    std::optional<bool> isKnown;
    KorvoFcm::Register([&](const std::string&, bool ok) { isKnown = ok; });
    WaitUntil("the token is registered", [&] { return isKnown.has_value(); });
    return *isKnown;
  }
};

// The device has registered the same token for another account before.
TEST_F(OutsideServices, TheLoginRegistersTheDeviceAndMessagesReachIt) {
  // Set before Start, so that the login is bob's and not that of the fixture's usual player.
  uuid = "bob";
  Start();
  std::string sender;
  KorvoFcm::OnMessageReceived().Add([&](const std::string& from) { sender = from; });
  OnServer([](Player& bob) { EXPECT_TRUE(SendPushMessage(bob, "events", "A new event has begun")); });
  WaitUntil("the message comes", [&] { return sender == "events"; });

  std::vector<std::string> shown;
  DeviceNotifications::OnRaised().Add([&](const auto& message) { shown.push_back(message.body); });
  // While the game is paused the message has to come up as a notification of the device; before,
  // with the game in front, OnMessageReceived told of it.
  Input::Handle(PauseEvent{true});
  OnServer([](Player& bob) { SendPushMessage(bob, "Larks", "The guild Larks invites you."); });
  WaitUntil("the device shows it", [&] { return !shown.empty(); });
  Input::Handle(PauseEvent{false});
  EXPECT_THAT(shown, ElementsAre("The guild Larks invites you."));

  // Nothing has changed since the login, so Register answers true without a call to the server.
  server.requests.Clear();
  EXPECT_TRUE(Register());
  EXPECT_THAT(server.requests.All("/api/notification/*"), IsEmpty());
  // Without the stored token Register has to ask the server again, and the fault refuses it once.
  // The token must not be stored after the refusal, or the next Register would take it for known
  // and not ask.
  Preferences::Delete("fcm-device-token");
  server.faults.Add({.path = "/api/notification/register", .errorCode = 10'001});
  EXPECT_FALSE(Register());
  EXPECT_FALSE(Preferences::Has("fcm-device-token"));
  EXPECT_TRUE(Register());
}

TEST_F(OutsideServices, TheServerKeepsWhatThePlayerIsToBeToldOf) {
  Start();
  KorvoFcm::SetOs();
  KorvoFcm::SetCountry("FR");
  KorvoFcm::SetLanguage("fr");
  KorvoFcm::SetTimezone(1);
  KorvoFcm::SetTag("news");
  Pass(1);
  EXPECT_THAT(Target(), FieldsAre(_, "Android", "FR", "fr", 1, Contains("news")));
  KorvoFcm::UnsetOs();
  KorvoFcm::UnsetCountry();
  KorvoFcm::UnsetLanguage();
  KorvoFcm::UnsetTimezone();
  KorvoFcm::UnsetTag("news");
  Pass(1);
  // An unset timezone is nullopt and not 0, since 0 is a real offset. Other tags may stand beside
  // "news", so only its absence is asked for.
  EXPECT_THAT(Target(), FieldsAre(_, "", "", "", std::nullopt, Not(Contains("news"))));
}

TEST_F(OutsideServices, AfterAClearedCacheThePlayersOwnSwitchesDecideWhatNewsCome) {
  OnServer([](Player& ann) {
    auto& switches = ann.One<Net::Http::Config::GetPushNotificationConfigRes>();
    switches.isEventNotification = false;
    switches.isGuerrillaNotification = true;
  });
  Start();
  BaseController::Instance()->OnClearCache();
  server.faults.Add({.path = "/api/notification/set_tag", .errorCode = 10'001});
  patience = 120;
  // In the first round the fault answers set_tag, so the server has no tags. In the second it is
  // used up and the one switch that is on gives its tag; isEventNotification is off and gives none
  // in either round.
  for (const auto& expected : {std::vector<std::string>(), {"isGuerrillaNotification"}}) {  // the second login mends it
    CommonUITools::GoToTitle();
    SeeScreen("Login");
    Tap("topStartParts");
    SeeScreen("Mypage");
    EXPECT_EQ(Target().tags, expected);
  }
}

TEST_F(OutsideServices, MilestonesAreCounted) {
  Start();
  // The start itself causes these two. Taking them here keeps them out of the counts below.
  EXPECT_THAT(Take("attribution"), ElementsAre("session"));
  EXPECT_THAT(Take("analytics"), ElementsAre("app_open"));
  // Fourteen logins give only six reports, three tokens twice each, so most logins report nothing.
  for (int day = 2; day <= 8; day++) {
    MoveClock(TimeSpan::FromDays(day));
    VarekAdjustHelper::OnLogin();
    VarekAdjustHelper::OnLogin();
  }
  EXPECT_THAT(Take("attribution"), ElementsAre("x5wr2m", "x5wr2m", "q7hz4t", "q7hz4t", "y2nv8s", "y2nv8s"));

  // The six tokens expected below all differ, so the second OnJoinGvg must not repeat what the
  // first has sent.
  VarekAdjustHelper::OnJoinGvg();
  VarekAdjustHelper::OnJoinGvg();
  VarekAdjustHelper::OnMissionGet({20, 21, 63});
  VarekAdjustHelper::OnQuestFirstClear(611);
  VarekAdjustHelper::OnQuestFirstClear(610);
  using Row = Data::Mst::GachaMstRecord;
  for (const Row& row : {Row{.payType = 1, .isTutorial = true}, Row{.payType = 2}, Row{.payType = 1}})
    VarekAdjustHelper::OnExecGacha(Model::Gacha::GachaMstModel(MakePtr<Row>(row)));
  VarekAdjust::OnOrderPurchase(9.5, "USD");
  EXPECT_THAT(Take("attribution"), ElementsAre("k8vy4q", "h3kd8v", "q5wz9b", "m9xq5r", "w4tq7k", "m2ky7x"));
  EXPECT_THAT(Take("analytics", &ReceivedReport::values), ElementsAre(R"({"USD":9.5})"));
}

TEST_F(OutsideServices, WhileAllAreDownThePlayerSeesNothingAndTheNewestReportsWait) {
  server.faults.Add({.path = "/services/*", .times = Fault::Always, .httpStatus = 503});
  OpenStandBy(1);
  Tap("startOnButton");
  WinBattleOnScreen();
  ReadFirstPage();
  LeaveResult();
  // The names are the numbers 0 to 299, by which the test can tell afterwards which reports were
  // kept.
  for (int i = 0; i < 300; i++) KorvoFirebaseAnalytics::Instance().LogEventWithOneInt(std::to_string(i), "n", i);
  Pass(5);
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
  EXPECT_FALSE(KorvoFirebaseAnalytics::Instance().IsReady());

  server.faults.Clear();
  // The server has the batch but the client doesn't learn so and repeats it. If the repeat were
  // counted again, the size below would be more than MostWaiting.
  server.faults.Add({.path = "/services/reports", .delivery = Delivery::CutInTheMiddle});  // taken, and sent again
  frameLength = 5;
  Pass(300);
  const auto taken = Take("analytics");
  ASSERT_THAT(taken, SizeIs(ReportSender::MostWaiting));
  // From 100 to 299 are 200 names: the newest stayed, while 0 to 99 and whatever the battle had
  // logged before them gave way. The ASSERT above also keeps front and back from being called on
  // an empty list.
  EXPECT_EQ(taken.front() + " " + taken.back(), "100 299");
}

TEST_F(OutsideServices, AnExceptionIsReportedAtOnceAndACrashAtTheNextStart) {
  Return();
  // The abort needs a process of its own, for it ends the child while the test goes on in the
  // parent. The parent waits for that end, so the crash file is written before the next start
  // reads it.
  if (fork() == 0) {
    Crashes::KeepIn(DataFolders::CrashFile());
    std::abort();
  }
  int status = 0;
  wait(&status);
  // The child must still die of the signal itself: keeping the crash must not turn it into an
  // ordinary exit.
  EXPECT_EQ(WTERMSIG(status), SIGABRT);
  StartAtTitle();
  EXPECT_THAT(Take("crashes", &ReceivedReport::values), ElementsAre(HasSubstr("SIGABRT")));
  // Once reported the file is gone, or the same crash would be told again at each start.
  EXPECT_FALSE(ReadFile(DataFolders::CrashFile()));

  ExpectCaught("Out of cards");
  // Thrown twice but reported once, as ElementsAre with one matcher allows exactly one report. Its
  // text joins the message with the place that was given to Protect.
  for (int i = 0; i < 2; i++) Protect("a test", [] { throw std::runtime_error("Out of cards"); });
  EXPECT_THAT(Take("crashes", &ReceivedReport::values), ElementsAre(HasSubstr("Out of cards (in a test)")));
}

}  // namespace
}  // namespace Play
