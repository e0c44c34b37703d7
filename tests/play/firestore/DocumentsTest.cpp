/*
 * Plays the game's cloud documents against the server's own store: signing in, reading a
 * collection and listening to its changes. SignIn comes first in each test, then Write changes the
 * History collection on the server, behind the game's back. Stream and Listen gather what the game
 * hears into one string, so that order, repeats and gaps can all be compared at once.
 */
#include <gmock/gmock.h>

#include "engine/core/Frame.h"
#include "engine/core/Work.h"
#include "framework/game_lib/LoginAPI.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "standin/server/Documents.h"
#include "standin/server/HttpHost.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace testing;
using Mode = FirestoreAgent::ListenMode;

struct Strike {
  int number{};
  RECORD(Strike, number)
};

struct CloudDocuments : PlayFixture {
  void Check(int shard) {
    BaseController::Instance()->CheckFirestore(BaseController::FirestoreInitialData{shard}, [this] { signIns++; });
  }
  void SignIn() {
    Start();
    Check(0);
    // Waits for a count of exactly one, so SignIn works once in a test and before other checks.
    WaitUntil("the sign-in", [&] { return signIns == 1; });
    IEventMask::Instance()->HideAllMasks();
  }
  // Without a number the document is removed.
  void Write(const std::string& id, std::optional<int> number) {
    server.Run([&](World& world) {
      Standin::Documents history(world, Standin::Documents::BattleProject(world), "History");
      if (number)
        history.Set(id, Json::Object({{"number", *number}}));
      else
        history.Remove(id);
    });
  }
  void CutFirstListener() {
    server.Run([](World& world) {
      // Takes the first line with that path, so a listener must be connected by then.
      std::ranges::find(world.serviceLines, "/services/documents/listen", &Standin::ServiceListener::path)
          ->socket->Cut();
    });
  }
  // "+1 ~2 -2 ": added, modified, removed.
  static auto Listen(Mode mode, std::string& heard, FirestoreAgent::QueryFunc query = {}) {
    const auto note = [&heard](const Strike& strike, FirestoreAgent::ChangeType type) {
      // The sign is picked by the enum's value, which relies on the order added, modified,
      // removed. The string is held by reference and must outlive the listener.
      heard += fmt::format("{}{} ", "+~-"[static_cast<int>(type)], strike.number);
    };
    const auto added = [=](const Strike& strike) { note(strike, FirestoreAgent::ChangeType::Added); };
    return FirestoreAgent::ListenCollection<Strike>(mode, "History", added, {}, note, query);
  }
  std::string Stream() {
    std::string heard;
    // Records arrive away from the main thread, and a "!" would betray one that doesn't. The flag
    // is atomic so that the text written before it is complete when the waiting thread sees it
    // set.
    std::atomic<bool> isOver = false;
    FirestoreAgent::GetCollectionStreaming<Strike>(
        "History",
        [&](const Strike& strike) { heard += MainThread::IsCurrent() ? "!" : std::to_string(strike.number); },
        [&] { isOver = true; },
        [&](const auto& errors) {
          heard += errors.at(0).reason;
          isOver = true;
        },
        true);
    WaitUntil("the read ends", [&] { return isOver.load(); });
    return heard;
  }

  int signIns = 0;
};

TEST_F(CloudDocuments, TheFirstSignInMakesTheAccountAndTheNextCostsNothing) {
  SignIn();
  // From here on each call to the documents fails, so the second check can succeed only with what
  // the first sign-in left behind.
  server.faults.Add({.path = "/services/documents/*", .times = Fault::Always, .httpStatus = 503});
  Check(0);
  EXPECT_EQ(signIns, 2);

  // Drops that sign-in, so the checks below have to ask the server and run into the fault.
  GameLib::LoginAPI::OnAccountChanged()();
  for (const int shard : {0, 1, -1}) {
    Check(shard);
    SeeWords("can't be played now");
    Tap("okBtn");
    SeeThatPlayerCanGoOn();
  }
  EXPECT_EQ(signIns, 2);
}

TEST_F(CloudDocuments, EveryReadEnds) {
  SignIn();
  // The Japanese reason says that there is no data: an empty collection ends as an error.
  EXPECT_EQ(Stream(), "データがありません。");
  // As numbers the ids run 2, 9, 10, which streams 1, 2, 3. As text they run 10, 2, 9, which lists
  // 3, 1, 2.
  Write("2", 1);
  Write("10", 3);
  Write("9", 2);
  EXPECT_EQ(Stream(), "123");
  std::vector<Strike> byText;
  FirestoreAgent::GetCollection<std::vector<Strike>>("History", [&](const auto& all) { byText = all; });
  WaitUntil("the list", [&] { return !byText.empty(); });
  EXPECT_THAT(byText, ElementsAre(FieldsAre(3), FieldsAre(1), FieldsAre(2)));

  server.faults.Add({.path = "/services/documents/read", .delivery = Delivery::Never});
  EXPECT_THAT(Stream(), HasSubstr("doesn't answer"));
  Write("last", 4);
  EXPECT_EQ(Stream(), "123");  // it has no place in the order

  server.faults.Add({.path = "/services/documents/read", .httpStatus = 500});
  FirestoreAgent::GetCollection<Strike>("History", {});
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("Login");
}

TEST_F(CloudDocuments, TwoListenersHearEachChangeOnceAndInOrderThoughALineIsCut) {
  SignIn();
  Write("a", 1);
  std::string first, second;
  const auto cut = Listen(Mode::AllListenCallback, first);
  Pass(0.2);
  const auto whole = Listen(Mode::AllListenCallback, second);
  Pass(0.2);
  Write("b", 2);
  Pass(0.2);
  // The first attempt to connect again is refused too, and the five seconds below leave time for
  // another.
  server.faults.Add({.path = "/services/documents/listen", .httpStatus = 503});
  Write("c", 3);
  CutFirstListener();
  // Both changes happen while the line is down and must be caught up, once each and in order.
  Write("a", 4);
  Write("b", {});
  Pass(5);
  Write("b", 5);
  Pass(0.2);
  EXPECT_EQ(first, "+1 +2 +3 ~4 -2 +5 ");
  EXPECT_EQ(second, first);

  Write("d", 6);
  Work::WaitForAll(0, 100);  // it is decoded, and waits for the next frame
  cut[1]();
  Pass(0.2);
  // The first listener was stopped between decoding and the next frame, so the sixth record
  // reaches the second alone.
  EXPECT_EQ(second, first + "+6 ");
}

TEST_F(CloudDocuments, ModesAndQueriesChooseWhatIsHeard) {
  SignIn();
  Write("a", 3);
  Write("b", 1);
  Write("c", 2);
  std::string latest, locked, all;
  // Calling the first returned function lets the listener speak. The other one is released after
  // the first record has passed, and so never hears the 2.
  Listen(Mode::Latest, latest)[0]();
  const auto lock = Listen(Mode::Latest, locked);
  Listen(Mode::All, all, [](const auto& history) { return history.WhereGreaterThan("number", 1).OrderBy("number"); });
  Pass(0.2);
  lock[0]();
  Write("d", 0);
  Write("a", 9);
  Write("c", {});
  Write("e", 5);
  Pass(0.2);
  // The latest record counts here, so the change to 9 and the removal are not heard. The query
  // below also leaves out 1 and 0.
  EXPECT_EQ(latest, "+2 +0 +5 ");
  EXPECT_EQ(locked, "+0 +5 ");
  EXPECT_EQ(all, "+2 +3 +5 ");
}

}  // namespace
}  // namespace Play
