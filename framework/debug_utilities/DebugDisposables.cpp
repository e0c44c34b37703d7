/*
 * Keeps a list of registered objects by weak reference and turns those that died while still on it
 * into drains. Register and Disposed add and remove entries from any thread under one mutex; the
 * component's update looks for dead ones about once a second and tells listeners on a later or the
 * same update that something changed.
 */
#include "framework/debug_utilities/DebugDisposables.h"

#include <execinfo.h>

#include <algorithm>
#include <atomic>
#include <cstdlib>

#include "engine/core/Time.h"

namespace Korvo {
namespace {

constexpr double secondsBetweenChecks = 1;

struct Tracked {
  std::mutex mutex;
  std::vector<DebugDisposables::DisposableInfo> disposables;
  std::vector<DebugDisposables::DisposableDrainInfo> drains;
  std::atomic<bool> changed = false, isWatched = false;
};

Tracked& All() {
  static Tracked& tracked = *new Tracked;
  return tracked;
}

// Without this file's own functions.
std::string CurrentStack() {
  constexpr int deepest = 32, ownFrames = 2;
  void* frames[deepest];
  const int count = backtrace(frames, deepest);
  // One block from malloc holds all the names, so a single free releases it. It is null on
  // failure, which leaves the text empty.
  const std::unique_ptr<char*, decltype(&std::free)> names(backtrace_symbols(frames, count), &std::free);
  std::string text;
  for (int i = ownFrames; names && i < count; i++) text.append(names.get()[i]).append("\n");
  return text;
}

}  // namespace

void DebugDisposables::Add(DisposableInfo info) {
  info.stackTrace = CurrentStack();
  Tracked& all = All();
  // The order of the test matters: a call from another thread leaves isWatched unset, so that the
  // first one on the main thread still creates the component.
  if (KorvoRootObject::IsInMainThread() && !all.isWatched.exchange(true)) Instance();
  const std::lock_guard lock(all.mutex);
  all.disposables.push_back(std::move(info));
  all.changed = true;
}

void DebugDisposables::Remove(const void* target) {
  Tracked& all = All();
  const std::lock_guard lock(all.mutex);
  const auto found =
      std::ranges::find_if(all.disposables, [=](const auto& info) { return info.reference.lock().get() == target; });
  if (found != all.disposables.end()) all.disposables.erase(found);
  all.changed = true;
}

std::vector<DebugDisposables::DisposableDrainInfo> DebugDisposables::Drains() {
  const std::lock_guard lock(All().mutex);
  return All().drains;
}

int DebugDisposables::Count() {
  const std::lock_guard lock(All().mutex);
  return static_cast<int>(
      std::ranges::count_if(All().disposables, [](const auto& info) { return !info.reference.expired(); }));
}

void DebugDisposables::CollectDrains() {
  Tracked& all = All();
  const std::lock_guard lock(all.mutex);
  std::erase_if(all.disposables, [&](const DisposableInfo& info) {
    if (!info.reference.expired()) return false;
    // The type and stack are all that can still be told, as the object itself is gone.
    all.drains.push_back({info.type, info.stackTrace});
    return all.changed = true;
  });
}

void DebugDisposables::OnUpdate() {
  if (Time::UnscaledNow() - lastCheckedTime > secondsBetweenChecks) {
    lastCheckedTime = Time::UnscaledNow();
    CollectDrains();
  }
  // The flag is cleared before the listeners run, so a change they cause is announced in the next
  // update. No lock is held here, so they may call Drains or Count.
  if (All().changed.exchange(false)) OnChange();
}

}  // namespace Korvo
