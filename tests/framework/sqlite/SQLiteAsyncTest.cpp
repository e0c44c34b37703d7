/*
 * Checks on which thread tasks, callbacks and error handlers run, and what closing does to tasks
 * still in the queue. Tasks run on a worker; their results and errors wait until stepped frames
 * deliver them on the main thread.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "framework/sqlite/SQLiteAsync.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/Frames.h"

namespace Korvo {

TEST(SQLiteAsync, ResultsAndErrorsComeBackOnTheMainThread) {
  ExpectCaught("nobody listens");
  std::vector<std::string> log;
  const auto onError = [&](std::exception_ptr error) {
    EXPECT_TRUE(MainThread::IsCurrent());
    try {
      std::rethrow_exception(error);
    } catch (const std::exception& caught) {
      log.push_back(caught.what());
    }
  };
  // Declared to return int so that it can also stand in for a task with a result. When that task
  // throws, its callback is skipped, or "?" would appear in the log.
  const auto fail = [](const char* what) -> int { throw std::runtime_error(what); };
  SQLiteAsync::AddTaskAndMainThreadCallback(
      [] {
        EXPECT_FALSE(MainThread::IsCurrent());
        return 42;
      },
      [&](int result) { log.push_back(std::to_string(result)); }, onError);
  SQLiteAsync::AddTaskAndMainThreadCallback([&] { return fail("task"); }, [&](int) { log.push_back("?"); }, onError);
  SQLiteAsync::AddTaskAndMainThreadCallback([] {}, [&] { fail("callback"); }, onError);
  SQLiteAsync::AddTaskAndMainThreadCallback([&] { fail("nobody listens"); });
  // The callback runs on the worker, but its error is still delivered on the main thread, as
  // onError checks. So the log is touched by one thread alone and needs no lock.
  SQLiteAsync::AddTaskAndWorkerThreadCallback([] {},
                                              [&] {
                                                EXPECT_FALSE(MainThread::IsCurrent());
                                                fail("worker callback");
                                              },
                                              onError);

  StepUntil([&] { return log.size() == 4; });
  EXPECT_EQ(log, (std::vector<std::string>{"42", "task", "callback", "worker callback"}));
}

TEST(SQLiteAsync, ClosingFinishesWhatWaits) {
  std::atomic<int> done = 0;
  for (int i = 0; i < 50; ++i) SQLiteAsync::AddTaskAndMainThreadCallback([&] { ++done; });
  // Returns only when the queue is empty; no frame is stepped here. The tasks refer to a local
  // variable, so none may be left when the test ends.
  SQLiteAsync::Instance().SetEnabled(false);
  EXPECT_EQ(done, 50);
}

}  // namespace Korvo
