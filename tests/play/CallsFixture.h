#pragma once
#include <gmock/gmock.h>

#include "framework/common/KorvoCoroutine.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// For walks that make calls themselves.
struct CallsFixture : PlayFixture {
  // None when the call failed.
  template <class Res, class Req>
  std::optional<Res> Answer(const ApiCall<Res, Req>& call) {
    std::optional<Res> result;
    const auto task = [&]() -> Routine {
      if (const auto answer = co_await call) result = *answer;
    };
    Finish(task());
    return result;
  }
  // For a call that must be answered, and for a load.
  template <class Res, class Req>
  Res Result(const ApiCall<Res, Req>& call) {
    return Answer(call).value();
  }
  template <class T>
  T Result(RoutineOf<T> load) {
    T result;
    const auto task = [&]() -> Routine { result = co_await load; };
    Finish(task());
    return result;
  }
  void Finish(Routine task) {
    const auto running = KorvoCoroutine::Process(std::move(task));
    WaitUntil("the end of the task", [&] { return !running.IsRunning(); });
  }
};

}  // namespace Play
