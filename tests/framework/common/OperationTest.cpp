/*
 * Checks the life of operations under the scheduler, from waiting through running to done, and the
 * order in which Signal calls its listeners. Download is an operation whose length, failures and
 * answer to cancelling a test can set. Start enqueues one, and States writes the states of several
 * as one letter each, so a whole queue can be compared at once. The scheduler is shared by all
 * operations, and frames are stepped by hand.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Frame.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/common/OperationScheduler.h"
#include "framework/common/Signal.h"

namespace Korvo {
namespace {

using enum OperationState;
using Scheduler = DefaultOperationScheduler;

// Lasts for a number of updates, or throws.
struct Download : BasicOperation {
  // Can be lowered while it runs: set to 1, the next update is the last. The default of 1000
  // outlasts the tests.
  int updatesLeft;
  int updates = 0;
  bool failsToPrepare = false, failsToUpdate = false, canBeCancelled = true;
  std::function<void()> whileUpdating;

  explicit Download(int updatesLeft = 1000) : updatesLeft(updatesLeft) {}
  void Prepare() override {
    if (failsToPrepare) throw std::runtime_error("no address");
  }
  void OnUpdate() override {
    updates++;
    if (failsToUpdate) throw std::runtime_error("no file");
    if (whileUpdating) whileUpdating();
    if (--updatesLeft <= 0) SetResultStatus(OperationResultStatus::Succeeded);
  }
  bool OnCancel() override { return canBeCancelled; }
};

Ptr<Download> Start(int updates = 1000) {
  auto download = MakePtr<Download>(updates);
  Scheduler::Enqueue(download);
  return download;
}

std::string States(const std::vector<Ptr<Download>>& downloads) {
  std::string text;
  // The letters are in the order of the values of OperationState and must change along with it.
  for (const auto& each : downloads) text += "UWAD"[static_cast<int>(each->State())];
  return text;
}

}  // namespace

TEST(OperationTest, FirstUpdateHappensInsideEnqueue) {
  // A download of one update is done when Enqueue returns; one of two updates needs a frame more.
  const auto shortOne = Start(1), longOne = Start(2);
  EXPECT_EQ(States({shortOne, longOne}), "DA");
  EXPECT_TRUE(shortOne->IsSucceeded());
  Frame::Step(0.1);
  EXPECT_EQ(longOne->State(), Done);
  EXPECT_EQ(longOne->updates, 2);
}

TEST(OperationTest, ExceptionsBecomeErrors) {
  const auto unprepared = MakePtr<Download>(), broken = MakePtr<Download>();
  unprepared->failsToPrepare = broken->failsToUpdate = true;
  for (const auto& each : {unprepared, broken}) {
    Scheduler::Enqueue(each);
    EXPECT_TRUE(each->HasError() && each->Error() && each->State() == Done);
  }
  // An operation that could not be prepared is not updated at all.
  EXPECT_EQ(unprepared->updates, 0);
}

TEST(OperationTest, AdmitsInOrderAsOthersFinish) {
  Scheduler::SetMaxConcurrent(2);
  const std::vector downloads = {Start(), Start(), Start(), Start(), Start()};
  EXPECT_EQ(States(downloads), "AAWWW");
  downloads[1]->updatesLeft = 1;
  Scheduler::SetPaused(true);
  // The second download would finish in this frame if it were updated; the pause holds back
  // running operations as well as waiting ones.
  Frame::Step(0.1);
  EXPECT_EQ(States(downloads), "AAWWW");
  Scheduler::SetPaused(false);
  Frame::Step(0.1);
  // The place that becomes free is taken within the same frame, by the first in the queue.
  EXPECT_EQ(States(downloads), "ADAWW");
  // 0 means no limit, and the waiting ones start without another frame.
  Scheduler::SetMaxConcurrent(0);
  EXPECT_EQ(States(downloads), "ADAAA");
}

TEST(OperationTest, CancelAllEndsTheWaitingOnesToo) {
  Scheduler::SetMaxConcurrent(1);
  const auto active = Start(), waiting = Start();
  // Refusing to be cancelled does not help an operation that has not started.
  waiting->canBeCancelled = false;
  bool hasHeard = false;
  // Whoever waits for an operation has to hear of its end even if it was cancelled before it ran.
  KorvoCoroutine::Process(waiting, [&] { hasHeard = true; });
  Scheduler::CancelAll();
  EXPECT_TRUE(active->IsCancelled() && waiting->IsCancelled());
  Frame::Step(0.1);
  EXPECT_EQ(States({active, waiting}), "DD");
  EXPECT_TRUE(hasHeard);

  // The first result stands; an error that comes after the cancelling is dropped.
  active->SetError(std::make_exception_ptr(std::runtime_error("late")));
  EXPECT_TRUE(active->IsCancelled() && !active->HasError());
}

TEST(OperationTest, OperationsMayEnqueueOthers) {
  const auto outer = MakePtr<Download>(), inner = MakePtr<Download>();
  // Runs within the outer Enqueue, as the first update does, so the scheduler is entered again
  // while it updates.
  outer->whileUpdating = [&] { Scheduler::Enqueue(inner); };
  Scheduler::Enqueue(outer);
  EXPECT_EQ(States({outer, inner}), "AA");
  EXPECT_EQ(inner->updates, 1);
}

TEST(OperationTest, AnotherThreadMayBeTheFirstToEnqueue) {
  KorvoCoroutine::Initialize();
  const auto download = MakePtr<Download>(1);
  std::thread([&] { Scheduler::Enqueue(download); }).join();
  // Off the main thread Enqueue only puts it in the queue; preparing and updating wait for the
  // frames.
  EXPECT_EQ(download->State(), Waiting);
  for (int i = 0; i < 3; i++) Frame::Step(0.1);
  EXPECT_EQ(download->State(), Done);
}

struct Listener {
  Signal<int>& signal;
  std::string heard;
  void Hear(int value) { heard += std::to_string(value); }
  // Adds itself again while the signal is calling, which must count for the next dispatch and not
  // for this one.
  void HearAgain(int value) {
    Hear(value);
    signal.AddOnce({this, &Listener::HearAgain});
  }
  void Throw(int) { throw std::runtime_error("deaf"); }
};

TEST(SignalTest, CallsEachListenerOnceAndKeepsWhatIsAddedMeanwhile) {
  Signal<int> signal;
  Listener staying{signal, ""}, once{signal, ""}, again{signal, ""};
  // Added twice, yet called once per dispatch: the same object and method count as one listener.
  for (int i = 0; i < 2; i++) {
    signal.AddListener({&staying, &Listener::Hear});
    signal.AddOnce({&once, &Listener::Hear});
  }
  signal.AddOnce({&again, &Listener::HearAgain});
  // Does not touch what AddOnce has added, so this listener still hears the 1.
  signal.RemoveListener({&once, &Listener::Hear});
  for (int value : {1, 2, 3}) signal.Dispatch(value);
  EXPECT_EQ(staying.heard, "123");
  EXPECT_EQ(once.heard, "1");
  EXPECT_EQ(again.heard, "123");
}

TEST(SignalTest, AnExceptionReachesTheCallerAndLosesNoListener) {
  Signal<int> signal;
  Listener listener{signal, ""};
  signal.AddListener({&listener, &Listener::Throw});
  signal.AddOnce({&listener, &Listener::Hear});
  EXPECT_THROW(signal.Dispatch(1), std::runtime_error);
  signal.RemoveListener({&listener, &Listener::Throw});
  signal.Dispatch(2);
  // The one-time listener missed the first dispatch because of the exception; it must be kept and
  // not count as called.
  EXPECT_EQ(listener.heard, "2");
}

}  // namespace Korvo
