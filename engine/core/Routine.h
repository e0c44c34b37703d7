#pragma once
#include <coroutine>
#include <exception>
#include <optional>
#include <utility>

#include "engine/core/Callback.h"

namespace Engine {

// When in a frame a waiting task is asked whether it can go on.
enum class TaskPhase { Load, Update, EndOfFrame };

// What a task waits for. Lives in the coroutine's frame; asked once a frame, from the next frame on.
class Wait {
 public:
  virtual bool IsOver() = 0;
  virtual TaskPhase Phase() const { return TaskPhase::Update; }

 protected:
  ~Wait() = default;
};

// What the task runner knows of a running routine.
struct RoutinePromise {
  std::coroutine_handle<> self;
  Wait* wait = nullptr;
  RoutinePromise* caller = nullptr;  // the routine that awaits this one
  RoutinePromise* leaf = this;       // of the outermost routine: the innermost one, which is to be resumed
  RoutinePromise* root = this;
  std::exception_ptr error;

  struct Final {
    bool await_ready() noexcept { return false; }
    template <class Promise>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> ended) noexcept {
      RoutinePromise& self = ended.promise();
      if (!self.caller) return std::noop_coroutine();
      self.root->leaf = self.caller;
      return self.caller->self;
    }
    void await_resume() noexcept {}
  };
  std::suspend_always initial_suspend() noexcept { return {}; }
  Final final_suspend() noexcept { return {}; }
  void unhandled_exception() { error = std::current_exception(); }
};

template <class T>
struct RoutineResult {
  std::optional<T> value;
  template <class U = T>
  void return_value(U&& result) {
    value.emplace(std::forward<U>(result));
  }
  T Take() { return std::move(*value); }
};
template <>
struct RoutineResult<void> {
  void return_void() {}
  void Take() {}
};

// A resumable task's body. It starts to run inside Component::StartTask (or when another routine awaits it) and is
// resumed at most once a frame. A routine that is awaited passes its exception on to the one that waits, or the value
// that it returns:
//   RoutineOf<int> CountCards() { … co_return count; }
//   const int count = co_await CountCards();
template <class T>
class [[nodiscard]] RoutineOf {
 public:
  struct promise_type : RoutinePromise, RoutineResult<T> {
    RoutineOf get_return_object() {
      const auto handle = Handle::from_promise(*this);
      self = handle;
      return RoutineOf(handle);
    }
  };
  using Handle = std::coroutine_handle<promise_type>;

  RoutineOf() = default;
  RoutineOf(RoutineOf&& other) noexcept : handle(std::exchange(other.handle, {})) {}
  RoutineOf& operator=(RoutineOf other) noexcept {
    std::swap(handle, other.handle);
    return *this;
  }
  ~RoutineOf() {
    if (handle) handle.destroy();
  }

  explicit operator bool() const { return static_cast<bool>(handle); }
  bool IsDone() const { return !handle || handle.done(); }
  Handle GetHandle() const { return handle; }

  // Awaiting a routine runs it as a part of the task that awaits it.
  struct Awaiter {
    Handle inner;
    bool await_ready() const { return !inner || inner.done(); }
    template <class Promise>
    Handle await_suspend(std::coroutine_handle<Promise> outer) const {
      RoutinePromise& self = inner.promise();
      self.caller = &outer.promise();
      self.root = self.caller->root;
      self.root->leaf = &self;
      return inner;
    }
    T await_resume() const {
      if (!inner) {
        if constexpr (std::is_void_v<T>) return;
        ThrowNullReference(__PRETTY_FUNCTION__);
      }
      if (inner.promise().error) std::rethrow_exception(inner.promise().error);
      return inner.promise().Take();
    }
  };
  Awaiter operator co_await() const& { return {handle}; }
  Awaiter operator co_await() const&& { return {handle}; }

 private:
  explicit RoutineOf(Handle handle) : handle(handle) {}
  Handle handle;
};
using Routine = RoutineOf<void>;

// Base of everything that can stand behind co_await beside routines.
template <class Self>
class WaitFor : public Wait {
 public:
  bool await_ready() const { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> waiting) {
    waiting.promise().wait = static_cast<Self*>(this);
  }
  void await_resume() const {}
};

class NextFrame final : public WaitFor<NextFrame> {
 public:
  bool IsOver() override { return true; }
};

// After this frame's late updates and layout.
class EndOfFrame final : public WaitFor<EndOfFrame> {
 public:
  bool IsOver() override { return true; }
  TaskPhase Phase() const override { return TaskPhase::EndOfFrame; }
};

// Of game time, which stands still while Time::Scale is 0.
class Seconds final : public WaitFor<Seconds> {
 public:
  explicit Seconds(double seconds);
  bool IsOver() override;

 private:
  double end;
};

class UnscaledSeconds final : public WaitFor<UnscaledSeconds> {
 public:
  explicit UnscaledSeconds(double seconds);
  bool IsOver() override;

 private:
  double end;
};

// Until the condition holds; it is asked once a frame, for the first time in the next one.
template <class F>
class Until final : public WaitFor<Until<F>> {
 public:
  explicit Until(F condition) : condition(std::move(condition)) {}
  bool IsOver() override { return condition(); }

 private:
  F condition;
};

// A running task. The handle may be kept, dropped, awaited or stopped.
class Task;
class TaskHandle {
 public:
  TaskHandle() = default;
  explicit TaskHandle(Ref<Task> task) : task(std::move(task)) {}
  bool IsRunning() const;
  void Stop() const;

  class Waiting;
  Waiting operator co_await() const;

 private:
  Ref<Task> task;
};

class TaskHandle::Waiting final : public WaitFor<Waiting> {
 public:
  explicit Waiting(const TaskHandle& handle) : handle(handle) {}
  bool await_ready() const { return !handle.IsRunning(); }
  bool IsOver() override { return !handle.IsRunning(); }

 private:
  TaskHandle handle;
};
inline TaskHandle::Waiting TaskHandle::operator co_await() const { return Waiting(*this); }

}  // namespace Engine
