/*
 * Follows push messages from the server's clock to a listening phone. The phone's first message is
 * its token, which has to be stored as Ann's device before news can reach her. After that heardAt
 * sets the time, runs the ticker and returns what arrived.
 */
#include "framework/services/ServiceLine.h"
#include "game/net/config/ConfigApi.h"
#include "standin/Ticker.h"
#include "standin/player/Notifications.h"
#include "standin/quest/Quests.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using Engine::DateTime;
using Engine::Json;
using testing::ElementsAre;

// The settings had switches for these, but nobody ever heard of any.
TEST_F(StandinFixture, WhoIsAwayHearsWhatBeginsAndWhichOfTheirKeysRunsOut) {
  std::vector<std::string> heard;
  const auto hear = [&](Json news) {
    const std::string text =
        news.Has("token") ? news["token"].Text() : news["from"].Text() + ": " + news["text"].Text();
    // Posted to the main thread, so that heard changes only there, where StepUntil reads it; text
    // is copied because it outlives this call.
    Engine::MainThread::Post([&, text] { heard.push_back(text); });
  };
  const auto phone = Korvo::ServiceLine::Open(
      Korvo::ServiceUrl("push/listen"), {.request = [] { return Json::Object({{"device", "Ann's"}}); }, .hear = hear});
  ASSERT_TRUE(StepUntil([&] { return heard.size() == 1; }));

  using Switches = Varek::Net::Http::Config::GetPushNotificationConfigRes;
  const auto onServer = [&](const std::function<void(Player&)>& action) {
    server.Run([&](World& world) { action(world.FindOrAdd("ann")); });
  };
  const auto heardAt = [&](DateTime time) {
    heard.clear();
    onServer([&](Player& ann) {
      ann.world.SetNow(time);
      Ticker::RunAll(ann.world);
      // Closes each round with a known message. Once it has arrived, the news before it is
      // complete, so that silence can be checked without waiting for a timeout.
      SendPushMessage(ann, "Test", "over");
    });
    EXPECT_TRUE(StepUntil([&] { return !heard.empty() && heard.back() == "Test: over"; }));
    heard.pop_back();
    return heard;
  };
  const DateTime sunday(2026, 12, 27), monday(2026, 12, 28);
  onServer([&](Player& ann) {
    ann.One<NotificationTarget>().deviceToken = heard[0];
    ann.One<Switches>().isGuerrillaNotification = ann.One<Switches>().isLockQuestOpen = true;
  });
  // A round just before the beginning takes up whatever is older, so that the next one holds only
  // what begins at 11:30.
  heardAt(sunday.AddMinutes(11 * 60 + 29));
  EXPECT_THAT(heardAt(sunday.AddMinutes(11 * 60 + 30)), ElementsAre("Moth Hour: It has begun."));
  EXPECT_THAT(heardAt(sunday.AddMinutes(11 * 60 + 31)), ElementsAre());

  constexpr int wineCellar = 51;
  onServer([&](Player& ann) { OpenWithKey(ann, *KeyLockOf(ann.world, wineCellar)); });
  // The key was used at 11:31, so ten minutes left at 12:21 mean that the area stays open for an
  // hour.
  EXPECT_THAT(heardAt(sunday.AddMinutes(12 * 60 + 21)), ElementsAre("The Wine Cellar: It closes in ten minutes."));

  heardAt(monday.AddMinutes(-1));
  EXPECT_THAT(heardAt(monday), ElementsAre("Washing Day: It has begun."));
  onServer([](Player& ann) { ann.One<Switches>().isGuerrillaNotification = false; });
  EXPECT_THAT(heardAt(monday.AddMinutes(11 * 60 + 30)), ElementsAre());
  phone->Close();
}

}  // namespace Standin
