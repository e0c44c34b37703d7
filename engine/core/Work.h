#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Engine {

// Something that goes on beside the frames and whose result they will need: a call, a download, a task of the store. It
// is under way as long as this object lives. Whoever starts a thread of his own holds one for each job, from the moment
// in which it is asked for until its result can be seen:
//
//   jobs.push_back({.file = file, .work = Work("decoding " + file.name)});
//
// A game that is played by a script lets its clock stand meanwhile, so that a slow machine doesn't look like a slow
// server. Unless somebody watches, nothing is kept. Safe from any thread.
class Work {
 public:
  Work() = default;  // none
  explicit Work(std::string name);

  // One end of a lasting connection within this process. It counts as under way while the other end is missing, and
  // while either has not taken all that the other has sent.
  static Work EndOfLine(std::string name);
  void CountSent() const;
  void CountTaken() const;
  // Tells connections apart: the port on the client's side.
  void SetPort(int port) const;

  // The server keeps its answer on that connection back on purpose, until the device's clock shows these ticks.
  static void Postpone(int port, int64_t untilUtcTicks);
  // Nobody waits for that answer any more, so its end is under way.
  void Resume() const;

  // While a script takes turns with the threads, they work only within WaitForAll: first the lasting connections, then
  // one job after the other in the order in which they were asked for. So no result comes sooner, or before another,
  // on one machine than on the next. Time limits by the wall's clock are off meanwhile.
  static void SetTakesTurns(bool value);
  static bool TakesTurns();
  // A thread calls this before the job. For a lasting connection, or none, any turn of the threads will do.
  void AwaitTurn() const;
  bool HasTurn() const;
  // The main thread calls this before it blocks on another.
  static void GiveTurn();

  // Before the first work begins.
  static void Watch();
  static bool IsWatched();
  // Waits until nothing is under way. When that takes longer than so many seconds, gives the names of what is left.
  static std::vector<std::string> WaitForAll(int64_t nowUtcTicks, double patience);

 private:
  struct Entry;
  struct Register;
  std::shared_ptr<Entry> entry;  // copies are the same work
};

}  // namespace Engine
