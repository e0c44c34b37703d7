#pragma once
#include <coroutine>
#include <exception>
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

// A resumable task's body. It starts to run inside Component::StartTask (or when another routine awaits it) and is
// resumed at most once a frame. A routine that is awaited passes its exception on to the one that waits.
class [[nodiscard]] Routine {
 public:
  struct promise_type {
    Wait* wait = nullptr;
    promise_type* caller = nullptr;  // the routine that awaits this one
    promise_type* leaf = this;       // of the outermost routine: the innermost one, which is to be resumed
    promise_type* root = this;
    std::exception_ptr error;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    struct Final {
      bool await_ready() noexcept { return false; }
      std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> ended) noexcept {
        promise_type& self = ended.promise();
        if (!self.caller) return std::noop_coroutine();
        self.root->leaf = self.caller;
        return std::coroutine_handle<promise_type>::from_promise(*self.caller);
      }
      void await_resume() noexcept {}
    };
    Final final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }
  };
  using Handle = std::coroutine_handle<promise_type>;

  Routine() = default;
  Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, {})) {}
  Routine& operator=(Routine other) noexcept {
    std::swap(handle, other.handle);
    return *this;
  }
  ~Routine() {
    if (handle) handle.destroy();
  }

  explicit operator bool() const { return static_cast<bool>(handle); }
  bool IsDone() const { return !handle || handle.done(); }
  Handle GetHandle() const { return handle; }

  // Awaiting a routine runs it as a part of the task that awaits it.
  struct Awaiter {
    Handle inner;
    bool await_ready() const { return !inner || inner.done(); }
    Handle await_suspend(Handle outer) const {
      promise_type& self = inner.promise();
      self.caller = &outer.promise();
      self.root = outer.promise().root;
      self.root->leaf = &self;
      return inner;
    }
    void await_resume() const {
      if (inner && inner.promise().error) std::rethrow_exception(inner.promise().error);
    }
  };
  Awaiter operator co_await() const& { return {handle}; }
  Awaiter operator co_await() const&& { return {handle}; }

 private:
  explicit Routine(Handle handle) : handle(handle) {}
  Handle handle;
};

// Base of everything that can stand behind co_await beside routines.
template <class Self>
class WaitFor : public Wait {
 public:
  bool await_ready() const { return false; }
  void await_suspend(Routine::Handle waiting) { waiting.promise().wait = static_cast<Self*>(this); }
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
