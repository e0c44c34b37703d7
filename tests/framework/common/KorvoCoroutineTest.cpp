/*
 * Checks when KorvoCoroutine and SequencedCoroutine run actions and routines, with frames of 0.1
 * seconds stepped by hand. Actions and routines append to the fixture's text, and After steps some
 * frames, then returns and clears that text, so each expectation shows just what ran since the
 * last one. After(0) thus shows what ran at once.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Ptr.h"
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"
#include "tests/support/ExpectCaught.h"

namespace Korvo {
namespace {

std::vector<std::string> logged;

struct KorvoCoroutineTest : testing::Test {
  std::string seen;
  KorvoCoroutineTest() {
    KorvoCoroutine::Initialize();
    // Runs before the listener is set, so that what this frame logs is not counted.
    Frame::Step(0.1);
    Log::SetListener([](LogLevel, std::string_view line) { logged.emplace_back(line); });
  }
  std::function<void()> See(std::string text) {
    return [this, text] { seen += text; };
  }
  std::string After(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
    return std::exchange(seen, "");
  }
  // The name is taken by value because the routine goes on after the caller's argument has gone. A
  // count of 1 finishes without waiting for a frame.
  Routine Steps(std::string name, int count) {
    seen += name;
    for (int i = 1; i < count; i++) {
      co_await NextFrame();
      seen += name;
    }
  }
  RoutineOf<int> CountCards() {
    co_await NextFrame();
    co_return 12;
  }
  static Routine Fail() {
    co_await NextFrame();
    throw std::runtime_error("no such card");
  }
};

}  // namespace

TEST_F(KorvoCoroutineTest, ActionsOfOtherThreadsRunInTheNextFrameInOrder) {
  ExpectCaught("lost card");
  // Already in the main thread, so it runs on the spot.
  KorvoCoroutine::RunInMainThread(See("now "));
  std::thread([&] {
    KorvoCoroutine::RunInMainThread([&] {
      seen += "1";
      // Runs at once inside the outer action, hence "2" between "1" and "3". The action sent from
      // a new thread waits for another frame, and that thread can be joined here because the call
      // does not wait for it to run.
      KorvoCoroutine::RunInMainThread(See("2"));
      std::thread([&] { KorvoCoroutine::RunInMainThread(See("late")); }).join();
    });
    // Is logged, with the file the action came from, and does not keep the next action from
    // running.
    KorvoCoroutine::RunInMainThread([] { throw std::runtime_error("lost card"); });
    KorvoCoroutine::RunInMainThread(See("3"));
    SequencedCoroutine::Enqueue(Steps("s", 1));
  }).join();
  EXPECT_EQ(After(0), "now ");
  EXPECT_EQ(After(1), "s123");
  EXPECT_EQ(After(1), "late");
  ASSERT_EQ(logged.size(), 1);
  EXPECT_NE(logged[0].find("lost card"), logged[0].npos);
  EXPECT_NE(logged[0].find("KorvoCoroutineTest.cpp"), logged[0].npos) << logged[0];
}

TEST_F(KorvoCoroutineTest, FinishesOnceTheWorkHasEnded) {
  ExpectCaught("no such card");
  // The routine ends without a wait, so the callback comes before Process returns.
  KorvoCoroutine::Process(Steps("a", 1), See("!"));
  EXPECT_EQ(After(0), "a!");
  KorvoCoroutine::Process(Seconds(0.2), See("time"));
  EXPECT_EQ(After(1), "");
  EXPECT_EQ(After(1), "time");
  KorvoCoroutine::Process(CountCards(), [this](int count) { seen += std::to_string(count); });
  EXPECT_EQ(After(1), "12");
  // A routine that throws is logged, and its callback is not called.
  KorvoCoroutine::Process(Fail(), See("never"));
  EXPECT_EQ(After(2), "");
  ASSERT_EQ(logged.size(), 1);
  EXPECT_NE(logged[0].find("KorvoCoroutineTest.cpp"), logged[0].npos) << logged[0];
}

TEST_F(KorvoCoroutineTest, WaitsForRequests) {
  // IsDone is all that the wait asks for; the callback then gets the request itself.
  struct Request {
    bool isDone = false;
    int rows = 3;
    bool IsDone() const { return isDone; }
  };
  const auto request = MakePtr<Request>();
  KorvoCoroutine::Process(request, [&](const Ptr<Request>& r) { seen += std::to_string(r->rows); });
  EXPECT_EQ(After(2), "");
  request->isDone = true;
  EXPECT_EQ(After(1), "3");
  // An empty pointer counts as finished, so nothing waits forever.
  KorvoCoroutine::Process(Ptr<Request>(), See("none"));
  EXPECT_EQ(After(0), "none");
}

TEST_F(KorvoCoroutineTest, EndsWithTheObjectItIsFor) {
  const auto shown = SceneObject::Create("shown"), hidden = SceneObject::Create("hidden");
  hidden->SetActive(false);
  KorvoCoroutine::Process(*shown, Seconds(0.3), See("shown"));
  KorvoCoroutine::Process(*hidden, Seconds(0.3), See("hidden"));
  // Both waits would end within the five frames below. Their callbacks must go with the objects,
  // for the inactive one too.
  shown->Destroy();
  hidden->Destroy();
  EXPECT_EQ(After(5), "");
}

TEST_F(KorvoCoroutineTest, StartsSequencedRoutinesOneAFrame) {
  for (const char* name : {"a", "b", "c"}) SequencedCoroutine::Enqueue(Steps(name, 9));
  EXPECT_EQ(After(1), "a");
  // One routine starts in each frame, before those already running go on in the order they
  // started.
  EXPECT_EQ(After(1), "ba");
  EXPECT_EQ(After(1), "cab");
}

TEST_F(KorvoCoroutineTest, TheNextFrameIsOneInWhichTimeRuns) {
  Time::SetScale(0);
  KorvoCoroutine::OnNextFrame(See("x"));
  // Frames pass, but with a scale of 0 none of them counts as the next one.
  EXPECT_EQ(After(3), "");
  Time::SetScale(1);
  EXPECT_EQ(After(1), "x");
}

}  // namespace Korvo
