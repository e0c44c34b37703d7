/*
 * Tests the fixture itself on a small shop made for it. The scene "Stall" shows 100 wares; a tap
 * on one posts its index to the handler below, which adds it to the player's record and answers
 * with the total for the title. Most tests enter through StartAtStall and play this screen with
 * the fixture's own steps. Where a step is meant to fail, FailureOf catches the failure and hands
 * back its text to be compared.
 */
#include <gmock/gmock.h>
#include <gtest/gtest-spi.h>

#include <list>
#include <thread>

#include "engine/core/Background.h"
#include "engine/core/Time.h"
#include "engine/device/Preferences.h"
#include "engine/net/SocketIoClient.h"
#include "engine/net/WebRequest.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ListView.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/QuarnServerTime.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "standin/server/Handler.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Shots.h"

namespace Play {
namespace {

using testing::ContainsRegex;
using testing::HasSubstr;

// Serves three times over: as the request it holds the number wanted, as the player's record on
// the server the sum so far, and as the answer that same sum.
struct Stock {
  int bought = 0;
  RECORD(Stock, bought)
};

constexpr const char* buyPath = "/api/stall/buy";
const Standin::Handler buy(buyPath, [](const Stock& wanted, Player& player) {
  // The answer is the sum after this purchase: 2 and then 5 give 7.
  return Stock{player.One<Stock>().bought += wanted.bought};
});

// The members' names are also the last words of the paths in the tests, as in
// "wareList#70/buyButton".
class WareRow : public Component {
 public:
  WIRED(Text, nameText);
  WIRED(Button, buyButton);
};

class Bell : public Button, public ILongPress {
 public:
  void OnLongPress(const Pointer&) override { rings++; }
  // Shared by all bells of the process, so a test can read it without finding the object. It is
  // not set back between tests.
  static inline int rings = 0;
};

class StallScreen : public BaseController {
 public:
  struct InitialData {
    std::string name;
    bool forgetsMask = false;
  };
  // Dereferences what As gives, so the scene has to be opened with this InitialData. The copy is
  // kept because OnStart needs it later.
  void Initialize(const BaseInitialData& data) override { initial = *data.As<InitialData>(); }

 private:
  void OnStart() override {
    titleText->SetText(initial.name);
    nameField->onEndEdit.Add([this](const std::string& name) { titleText->SetText(name); });
    // The empty Ref is used on purpose: the handler must throw, and a test looks for "Text is
    // none" in the report.
    brokenButton->onClick.Add([] { Ref<Text>()->SetText(""); });
    shelf->Content()->GetTransform().SetSize({100, 3000});
    const auto bell = SceneObject::Create("bell", shelf->Content().Get());
    bell->AddComponent<Bell>();
    bell->GetTransform().SetSize({40, 40});
    // Far down in a content 3000 high, so that Hold has to scroll before it can press.
    bell->GetTransform().SetLocalPosition({0, -1200});
    wareList->Show<WareRow>(wareTemplate, 100, [this](WareRow& row, int index) {
      row.nameText->SetText("Ware " + std::to_string(index));
      // Without this, a row that is filled a second time would also buy for its former index.
      row.buyButton->onClick.Clear();
      row.buyButton->onClick.Add([this, index] { StartTask(Buy(index)); });
    });
  }
  void OnPressAndroidBackKey() override { titleText->SetText("Goodbye"); }

  Routine Buy(int count) {
    const auto stock = co_await AppMsgPackDataApi::Post<Stock>(buyPath, Stock{count});
    // What ends the routine between here and the Hide below leaves the mask up. The last test
    // counts on that when the call is refused, while a call that succeeds still reaches the Hide.
    if (initial.forgetsMask) IEventMask::Instance()->Show(MaskType::Scene);
    titleText->SetText(std::to_string(stock->bought) + " bought");
    IEventMask::Instance()->Hide(MaskType::Scene);
  }

  WIRED(Text, titleText);
  WIRED(InputField, nameField);
  WIRED(Button, brokenButton);
  WIRED(ListView, wareList);
  WIRED(ScrollView, shelf);
  WIRED(Image, signImage);
  WIRED_TEMPLATE(WareRow, wareTemplate);
  InitialData initial;
};
SCENE("Stall", StallScreen);

struct PlayFixtureTest : PlayFixture {
  void StartAtStall(bool forgetsMask = false) { Start("Stall", StallScreen::InitialData{"Herbs", forgetsMask}); }

  // What the first failure of the script says.
  static std::string FailureOf(const Script& script) {
    testing::TestPartResultArray results;
    // Takes the failures of this thread away from the running test, which would otherwise fail
    // through the very failure it expects.
    const testing::ScopedFakeTestPartResultReporter reporter(&results);
    try {
      script();
    } catch (const testing::AssertionException&) {
    }
    // Empty if the script went through, so a comparison with an expected text then fails.
    return results.size() ? results.GetTestPartResult(0).message() : "";
  }
};

}  // namespace

TEST_F(PlayFixtureTest, APlayerIsLoggedInWithoutDownloads) {
  Return();
  StartAtTitle();
  Tap("topStartParts");
  WaitUntil("the tables are checked", [&] { return !server.requests.All("/api/mst/check_mst_version").empty(); });
  // Downloads would follow the check of the versions, so they get a second to show up before they
  // are counted.
  Pass(1);
  constexpr size_t tablesWithLinks = 2;  // to the port of this run's server
  EXPECT_LE(server.requests.All("/api/mst/get_*").size(), tablesWithLinks);
}

TEST_F(PlayFixtureTest, TheLanguageIsChosenBeforeTheStart) {
  // StartAtTitle finds a language other than English and loads its texts before the screen opens.
  LocalizationManager::SetLanguage(LanguageType::DE);
  StartAtStall();
  EXPECT_EQ(LocalizationManager::Localize(21634), "Sonntag");
}

TEST_F(PlayFixtureTest, AScreenIsPlayed) {
  StartAtStall();
  SeeScreen("Stall");
  SeeText("titleText", "Herbs");
  EXPECT_EQ(CountRows("wareList"), 100);
  // Row 70 buys as many as its index, hence "70 bought" from a record that begins at nothing.
  Tap("wareList#70/buyButton");
  SeeText("titleText", "70 bought");
  SeeWords("Ware 70");
  // The finger moves down, which brings earlier rows back and pushes row 70 out of sight.
  Drag("wareList", {0, -400});
  EXPECT_THAT(TextOf("wareList"), testing::Not(HasSubstr("Ware 70")));
  Type("nameField", "Roots");
  // The second text shows that Type replaces the first and doesn't add to it.
  Type("nameField", "Seeds");
  SeeText("titleText", "Seeds");
  Hold("bell");  // far down on its shelf
  EXPECT_EQ(Bell::rings, 1);
  PressBack();
  SeeText("titleText", "Goodbye");
}

TEST_F(PlayFixtureTest, AFailedStepSaysWhatIsInTheWayAndACaughtExceptionFails) {
  StartAtStall();
  EXPECT_THAT(FailureOf([&] { Tap("brokenButton"); }), HasSubstr("Text is none"));
  // The next tap is bound to fail and waits for all its patience first.
  patience = 1;
  BaseController::Instance()->OnShowPopup("CommonOKPopup", GeneralPopupView::InitData{.description = "Closed"});
  Pass(1);
  EXPECT_THAT(FailureOf([&] { Tap("brokenButton"); }),
              ContainsRegex("lands on .*PopupBackgroundMask.*Closed.*can be tapped: .*okBtn"));
}

TEST_F(PlayFixtureTest, WhatAPlayerWouldFrownAtIsFound) {
  StartAtStall();
  const auto title = ObjectAt("titleText")->GetComponent<Text>();
  // One text for two complaints about the title; those about StallScreen and signImage need
  // nothing done to the screen.
  title->SetText("これは" + std::string(2000, 'x'));
  EXPECT_THAT(Shots::Frowns(),
              testing::IsSupersetOf(
                  {ContainsRegex("without scene data: .*StallScreen"), ContainsRegex("nobody has: .*signImage"),
                   ContainsRegex("without a row: .*titleText"), ContainsRegex("leaves its box: .*titleText")}));
}

TEST_F(PlayFixtureTest, TimeStandsForASlowMachineAndGoesOnForASlowServer) {
  static const Standin::Handler slow("/api/stall/slow", [](const Stock&, Player&) {
    // Sleeps on the wall's clock while the frames' time stands, so the client must see less than
    // the 0.3 seconds. The delay of the fault further down is in frames' time and does count.
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    return Stock{};
  });
  StartAtStall();
  const auto secondsOf = [&](const char* path) {
    const double start = Time::RealNow();
    const auto call = AppMsgPackDataApi::Post<Stock>(path, Stock{});
    // A call that is never answered isn't done, but brings up a popup; either ends the wait.
    WaitUntil("the call is over", [&] { return call->IsDone() || !CurrentPopup().empty(); });
    return Time::RealNow() - start;
  };
  EXPECT_LT(secondsOf("/api/stall/slow"), 0.2);
  server.faults.Add({.path = buyPath, .delay = std::chrono::seconds(3)});
  EXPECT_NEAR(secondsOf(buyPath), 3, 0.2);

  const DateTime before = Quarn::QuarnServerTime::ServerTimeNow();
  MoveClock(TimeSpan::FromDays(3));
  // Gives the client an answer from after the move before its idea of the server's time is read.
  // The tolerance of 0.001 days is some 86 seconds, enough for the call.
  secondsOf(buyPath);
  EXPECT_NEAR((Quarn::QuarnServerTime::ServerTimeNow() - before).TotalDays(), 3, 0.001);

  patience = 300;
  // Longer frames let the 300 seconds go by in at most about 600 steps.
  frameLength = 0.5;
  server.faults.Add({.path = buyPath, .times = Fault::Always, .delivery = Delivery::Never});
  secondsOf(buyPath);
  SeePopup("CommonQuestionPopup");
}

// What a tap's handler had asked for raced with the rest of that handler, and two calls of a frame with each other.
TEST_F(PlayFixtureTest, OtherThreadsWaitForTheNextStepAndKeepTheOrderOfTheirJobs) {
  StartAtStall();
  // Needs no lock, since the jobs take turns and run while the test waits in a step.
  std::vector<size_t> callsBefore;
  // A list, as its elements stay where they are when more are added.
  std::list<WebRequest> calls;
  for (int i = 0; i < 4; i++) {
    Background::Run([&] { callsBefore.push_back(server.requests.All("/file*").size()); });
    calls.emplace_back(WebRequest::Options{.url = fmt::format("{}/file{}", server.Deployment().us.cdnServer, i)});
  }
  std::this_thread::sleep_for(std::chrono::milliseconds(50));  // a script that is held up
  EXPECT_THAT(callsBefore, testing::IsEmpty());
  Pass(frameLength);
  // Job i was queued before call i, so it must find just the i calls queued ahead of it.
  EXPECT_THAT(callsBefore, testing::ElementsAre(0, 1, 2, 3));
}

TEST_F(PlayFixtureTest, EachRunTakesTheSameFrames) {
  std::set<double> lengths;
  for (const char* who : {"ann", "bob", "cid"}) {
    const DateTime start = DateTime::UtcNow();
    EarlierRunOf(who, [&] {
      StartAtStall();
      Tap("wareList#1/buyButton");
    });
    // The clock here is the one that TakeOver has brought back from the run, so the difference is
    // the run's length in frames' time. It is made of whole ticks and can be compared exactly.
    lengths.insert((DateTime::UtcNow() - start).TotalSeconds());
  }
  EXPECT_THAT(lengths, testing::SizeIs(1));
}

TEST_F(PlayFixtureTest, WhatGoesThroughTheRelayTakesAFrameAndItsHeartbeatFollowsTheFrames) {
  Start();
  SocketIoManager relay(server.Deployment().us.chatRelay, {.protocol = server.Deployment().relayProtocol});
  int connects = 0;
  relay.GetSocket("/")->OnEvent.Add([&](const std::string& event, const auto&) { connects += event == "connect"; });
  relay.Open();
  // Forty frames of 5 seconds are 200 seconds. If the heartbeat went by another clock the
  // connection could drop, and a second connect would be counted.
  frameLength = 5;
  for (int frame = 0; frame < 40; frame++) {
    Pass(frameLength);
    relay.Update();
    EXPECT_EQ(connects, frame < 1 ? 0 : 1) << frame;
  }
}

TEST_F(PlayFixtureTest, DeviceAndServerOutliveARunAndEachPlayerHasHisOwn) {
  const auto buyAndNote = [&] {
    StartAtStall();
    Tap("wareList#2/buyButton");
    Preferences::SetText("buyer", uuid);
  };
  EarlierRun(buyAndNote);
  EarlierRunOf("bob", buyAndNote);
  // The second player bought 2 in his run and now 5 more. The call needs no client, so it may come
  // before the start.
  EXPECT_EQ(CallAs<Stock>("bob", buyPath, Stock{5}).bought, 7);
  StartAtStall();
  // The second player's run wrote this key later, but on a device of his own.
  EXPECT_EQ(Preferences::GetText("buyer"), "ann");
  Tap("wareList#1/buyButton");
  SeeText("titleText", "3 bought");
}

TEST_F(PlayFixtureTest, EachCallFailsInTurnAndAMaskThatStaysIsFound) {
  patience = 5;
  const auto walk = [&](bool forgetsMask) {
    FailEachCall([&] {
      StartAtStall(forgetsMask);
      Tap("wareList#1/buyButton");
      SeeText("titleText", "1 bought");
    });
  };
  walk(false);
  // The run's name in the message is the path, the number of the call counted from 1, and the kind
  // of fault.
  EXPECT_THAT(FailureOf([&] { walk(true); }), HasSubstr("/api/stall/buy 1 refused"));
}

}  // namespace Play
