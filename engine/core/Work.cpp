/*
 * Keeps one list of jobs and connection ends for the whole process, so that a thread can wait
 * until none is under way. A watched Work puts its Entry at the end of the list, and the entry
 * leaves it when the last copy of that Work goes. Changes to listed entries pass through Change,
 * which locks and then wakes all waiters, so that AwaitTurn and WaitForAll judge anew. When turns
 * are taken, WaitForAll is also what lets the other threads work.
 */
#include "engine/core/Work.h"

#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <mutex>

namespace Engine {

static std::atomic<bool> isWatched{false}, takesTurns{false};

struct Work::Entry {
  std::string name;
  bool isEndOfLine = false;
  int port = 0;
  int64_t sent = 0, taken = 0;
  int64_t postponedUntil = 0;

  ~Entry();
  // Two ends match when each has taken what the other sent: 3 sent and 2 taken here need 2 sent
  // and 3 taken there. Port 0 means not yet set and matches nothing.
  bool Mirrors(const Entry& other) const {
    return &other != this && other.isEndOfLine && port && other.port == port && other.sent == taken &&
           other.taken == sent;
  }
};

struct Work::Register {
  std::mutex mutex;  // also of the entries' fields
  std::condition_variable changed;
  std::vector<Entry*> entries;  // the oldest first
  int64_t now = 0;
  bool doesScriptWait = false;

  static Register& Get() {
    // Never freed, so that entries which go while the program exits still find the mutex.
    static auto& all = *new Register;
    return all;
  }

  template <class F>
  static void Change(F change) {
    const std::lock_guard lock(Get().mutex);
    change(Get().entries);
    Get().changed.notify_all();
  }

  // The caller holds the mutex. A postponed job doesn't count until `now`, which WaitForAll sets,
  // reaches its ticks.
  bool IsUnderWay(const Entry& entry) const {
    if (!entry.isEndOfLine) return now >= entry.postponedUntil;
    return std::ranges::none_of(entries, [&](const Entry* other) { return entry.Mirrors(*other); });
  }

  // With jobs A and B listed in that order, B must wait while A or any connection end is under
  // way. If A is postponed, B may go ahead of it.
  bool HasTurn(const Entry* job) const {
    if (!takesTurns) return true;
    if (!doesScriptWait || !job || job->isEndOfLine) return doesScriptWait;
    bool isOlder = true;
    for (const Entry* other : entries) {
      if (other == job) isOlder = false;
      if ((isOlder || other->isEndOfLine) && IsUnderWay(*other)) return false;
    }
    return true;
  }
};

Work::Entry::~Entry() {
  // Takes the mutex, so the last copy of a Work must not go while its thread holds it.
  Register::Change([this](auto& entries) { std::erase(entries, this); });
}

Work::Work(std::string name) {
  if (!isWatched) return;
  entry = std::make_shared<Entry>();
  entry->name = std::move(name);
  Register::Change([this](auto& entries) { entries.push_back(entry.get()); });
}

Work Work::EndOfLine(std::string name) {
  Work work(std::move(name));
  if (work.entry) Register::Change([&](auto&) { work.entry->isEndOfLine = true; });
  return work;
}

void Work::CountSent() const {
  if (entry) Register::Change([this](auto&) { entry->sent++; });
}

void Work::CountTaken() const {
  if (entry) Register::Change([this](auto&) { entry->taken++; });
}

void Work::SetPort(int port) const {
  if (entry) Register::Change([&](auto&) { entry->port = port; });
}

void Work::Postpone(int port, int64_t untilUtcTicks) {
  Register::Change([&](auto& entries) {
    for (Entry* each : entries)
      if (each->port == port) each->postponedUntil = untilUtcTicks;
  });
}

void Work::Resume() const {
  if (entry) Register::Change([this](auto&) { entry->postponedUntil = 0; });
}

void Work::SetTakesTurns(bool value) {
  // Goes through Change to wake the threads in AwaitTurn, which may all go on once turns are off.
  Register::Change([&](auto&) { takesTurns = value; });
}

bool Work::TakesTurns() { return takesTurns; }

void Work::AwaitTurn() const {
  if (!takesTurns) return;
  Register& all = Register::Get();
  std::unique_lock lock(all.mutex);
  all.changed.wait(lock, [&] { return all.HasTurn(entry.get()); });
}

bool Work::HasTurn() const {
  if (!takesTurns) return true;
  const std::lock_guard lock(Register::Get().mutex);
  return Register::Get().HasTurn(entry.get());
}

void Work::GiveTurn() {
  constexpr double patience = 100;
  // Reuses the time of the last wait, so that no postponed job falls due through this call.
  if (takesTurns) WaitForAll(Register::Get().now, patience);
}

void Work::Watch() { isWatched = true; }
bool Work::IsWatched() { return isWatched; }

std::vector<std::string> Work::WaitForAll(int64_t nowUtcTicks, double patience) {
  Register& all = Register::Get();
  const auto isUnderWay = [&](const Entry* entry) { return all.IsUnderWay(*entry); };
  std::unique_lock lock(all.mutex);
  all.now = nowUtcTicks;
  const auto isOver = [&] { return std::ranges::none_of(all.entries, isUnderWay); };
  if (isOver()) return {};
  all.doesScriptWait = true;
  // Wakes the threads in AwaitTurn; they get the mutex once the wait below releases it.
  all.changed.notify_all();
  all.changed.wait_for(lock, std::chrono::duration<double>(patience), isOver);
  all.doesScriptWait = false;
  std::vector<std::string> left;
  for (const Entry* each : all.entries)
    if (isUnderWay(each)) left.push_back(each->name);
  return left;
}

}  // namespace Engine
