/*
 * Runs a frame as a fixed series of steps over three lists: actions of a phase, components with
 * hooks, and calls that wait for their time. These have no lock and belong to the main thread; a
 * fourth list, behind a mutex, takes what other threads post. What a hook or action throws is
 * caught around that one call, so the rest of the frame goes on. As hooks and actions may change
 * the lists that are being gone through, those loops use an index, and removed entries stay as
 * gaps until a later cleanup.
 */
#include "engine/core/Frame.h"

#include <algorithm>
#include <array>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/core/Tasks.h"
#include "engine/core/scene/SceneManager.h"

namespace Engine {

namespace {

// An action that runs may add others; a deque leaves it where it is.
std::array<std::deque<std::function<void()>>, 4>& Actions() {
  // One deque for each FramePhase. The array is never destroyed, so it can still be used while the
  // process exits.
  static auto& actions = *new std::array<std::deque<std::function<void()>>, 4>;
  return actions;
}

void RunPhase(FramePhase phase) {
  auto& actions = Actions()[static_cast<size_t>(phase)];
  // The size is read anew each round, so an action added to the running phase still runs in this
  // frame. Actions stay in the list and run again in the next one.
  for (size_t i = 0; i < actions.size(); i++) Protect("a frame's action", actions[i]);
}

// Components that are updated, in the order in which they were first enabled; gone ones leave a gap until the frame's
// end.
std::vector<Component*>& Listed() {
  static auto& components = *new std::vector<Component*>;
  return components;
}

struct DelayedCall {
  Ref<Component> owner;
  std::string name;
  double time;
  std::function<void()> action;
};
std::vector<DelayedCall>& DelayedCalls() {
  static auto& calls = *new std::vector<DelayedCall>;
  return calls;
}

struct Posted {
  std::mutex mutex;
  std::vector<std::function<void()>> actions;
};
Posted& GetPosted() {
  static auto& posted = *new Posted;
  return posted;
}

// Until the first Step this is the thread that initialised the statics.
std::thread::id mainThread = std::this_thread::get_id();

}  // namespace

void Frame::On(FramePhase phase, std::function<void()> action) {
  Actions()[static_cast<size_t>(phase)].push_back(std::move(action));
}

void Frame::Step(double seconds, double realSeconds) {
  mainThread = std::this_thread::get_id();
  Time::frameCount++;
  Time::delta = seconds;
  Time::unscaledNow += seconds;
  Time::realNow += realSeconds;
  Time::now += Time::Delta();

  MainThread::Run();
  RunPhase(FramePhase::Input);
  // Comes before StartComponents, so that components listed by an activation start and update in
  // this same frame.
  SceneManager::ActivateLoaded();
  StartComponents();
  UpdateComponents(false);
  Tasks::Step(TaskPhase::Update);
  RunDelayedCalls();
  RunPhase(FramePhase::Update);
  UpdateComponents(true);
  RunPhase(FramePhase::Layout);
  Tasks::Step(TaskPhase::EndOfFrame);
  SceneObject::BuryDead();
  SceneManager::DropUnloaded();
  RunPhase(FramePhase::Draw);
}

void Frame::List(Component& component) {
  // A component without update hooks is listed only until it has started.
  if (component.listIndex >= 0 || (component.isStarted && !component.hasUpdate && !component.hasLateUpdate)) return;
  component.listIndex = static_cast<int>(Listed().size());
  Listed().push_back(&component);
}

void Frame::Unlist(Component& component) {
  if (component.listIndex < 0) return;
  Listed()[component.listIndex] = nullptr;
  component.listIndex = -1;
}

void Frame::StartComponents() {
  auto& listed = Listed();
  // The size is read anew here too: a component that is listed by another's OnStart starts in the
  // same pass.
  for (size_t i = 0; i < listed.size(); i++) {
    Component* component = listed[i];
    if (!component || component->isStarted || !component->isRunning) continue;
    // Set before the hook, so that an OnStart that throws is not tried again in the next frame.
    component->isStarted = true;
    try {
      component->OnStart();
    } catch (...) {
      LogCurrentException(("OnStart of " + std::string(component->type->name)).c_str());
    }
  }
}

void Frame::UpdateComponents(bool isLate) {
  auto& listed = Listed();
  const size_t count = listed.size();  // those that come meanwhile start in the next frame
  for (size_t i = 0; i < count; i++) {
    Component* component = listed[i];
    if (!component || !component->isStarted || !component->isRunning) continue;
    if (!(isLate ? component->hasLateUpdate : component->hasUpdate)) continue;
    try {
      if (isLate)
        component->OnLateUpdate();
      else
        component->OnUpdate();
    } catch (...) {
      LogCurrentException(
          ((isLate ? "OnLateUpdate of " : "OnUpdate of ") + std::string(component->type->name)).c_str());
    }
  }
  if (!isLate) return;
  size_t kept = 0;
  // Closes the gaps in place: [A, gap, B] becomes [A, B], and B's listIndex goes from 2 to 1. The
  // write position never passes the read position, so no entry is lost before it was read.
  for (auto* component : listed) {
    if (!component) continue;
    const bool isIdle = component->isStarted && !component->hasUpdate && !component->hasLateUpdate;
    component->listIndex = isIdle ? -1 : static_cast<int>(kept);
    if (!isIdle) listed[kept++] = component;
  }
  listed.resize(kept);
}

void Component::Invoke(std::string name, double seconds, std::function<void()> action) {
  DelayedCalls().push_back({this, std::move(name), Time::Now() + seconds, std::move(action)});
}

void Component::CancelInvoke(std::string_view name) {
  // Only the owner is cleared, since this may be called from an action while RunDelayedCalls goes
  // over the vector; that method erases the entry at its end.
  for (auto& call : DelayedCalls())
    if (call.owner == this && call.name == name) call.owner = nullptr;
}

bool Component::IsInvoking(std::string_view name) const {
  for (const auto& call : DelayedCalls())
    if (call.owner == this && call.name == name) return true;
  return false;
}

void Frame::RunDelayedCalls() {
  auto& calls = DelayedCalls();
  // Calls that are added by the actions below wait for the next frame, even with a delay of 0.
  const size_t count = calls.size();
  for (size_t i = 0; i < count; i++) {
    // The small allowance keeps a call from slipping by a frame when rounding in the summed times
    // leaves it just short.
    if (!calls[i].owner || calls[i].time > Time::Now() + 1e-6) continue;
    // Cleared and moved out before the call: IsInvoking no longer finds it, and the action may
    // Invoke again, which can move the vector's elements.
    calls[i].owner = nullptr;
    const auto action = std::move(calls[i].action);
    Protect("a delayed call", action);
  }
  std::erase_if(calls, [](const auto& call) { return !call.owner; });
}

void MainThread::Post(std::function<void()> action) {
  std::lock_guard lock(GetPosted().mutex);
  GetPosted().actions.push_back(std::move(action));
}

bool MainThread::IsCurrent() { return mainThread == std::this_thread::get_id(); }

void MainThread::Run() {
  std::vector<std::function<void()>> actions;
  {
    std::lock_guard lock(GetPosted().mutex);
    // Taken out under the lock but run without it, so that an action may itself Post without a
    // deadlock; what it posts runs in the next frame.
    actions.swap(GetPosted().actions);
  }
  for (const auto& action : actions) Protect("an action posted to the main thread", action);
}

}  // namespace Engine
