/*
 * Runs the game's Firestore client against a server in the same process and times how long
 * documents take to reach its callbacks. main starts the server, makes its deployment the current
 * one and signs in before any benchmark runs. Publish then writes on the server's side, the
 * callbacks note what has arrived, and PlayUntil steps frames until the awaited state is there.
 */
#include "standin/server/Documents.h"

#include <benchmark/benchmark.h>

#include <thread>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "standin/server/Server.h"

// How long a replay waits for its history, and a spectator for a change: at 30 frames a second, against a server on
// this machine.

namespace Varek {
namespace {

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

struct HistoryEntry {
  int actionType{}, gvgHistoryId{};
  DateTime time;
  int msec{};
  std::string history, historyText;
  int userId{};

  RECORD(HistoryEntry, actionType, gvgHistoryId, time, msec, history, historyText, userId)
};

// Points to the server that lives in main, so it holds only while main runs.
Standin::Server* server;

void Publish(const char* collection, int first, int count) {
  server->Run([=](Standin::World& world) {
    Standin::Documents history(world, Standin::Documents::BattleProject(world), collection);
    for (int id = first; id < first + count; id++)
      history.Set(std::to_string(id), ToJson(HistoryEntry{id % 9, id, world.Now(), id % 1000, std::string(400, 'x'),
                                                          "Ann strikes with the Lamplighter's Pole", id % 30}));
  });
}

// Gives the longest frame.
double PlayUntil(const std::function<bool()>& isOver) {
  Milliseconds longest{};
  // Each turn sleeps until 33 ms after the last frame began; a frame that took longer is followed
  // at once, and lost time isn't caught up. Only the step counts towards the longest frame, not
  // the sleep. If the condition holds from the start, the result is 0.
  for (auto start = Clock::now(); !isOver();) {
    std::this_thread::sleep_until(start + std::chrono::milliseconds(33));
    start = Clock::now();
    Frame::Step(0.033);
    longest = std::max<Milliseconds>(longest, Clock::now() - start);
  }
  return longest.count();
}

void ReadTenThousand(benchmark::State& state) {
  Publish("Replay", 1, 10'000);
  double longestFrame = 0;
  for (auto round : state) {
    int count = 0;
    std::atomic<bool> isOver = false;
    // Handed over for both closing callbacks and ready for whatever arguments they bring, so
    // either one ends the wait. The count then tells whether all documents came.
    const auto end = [&](const auto&...) { isOver = true; };
    FirestoreAgent::GetCollectionStreaming<HistoryEntry>("Replay", [&](const auto&) { count++; }, end, end, true);
    longestFrame = std::max(longestFrame, PlayUntil([&] { return isOver.load(); }));
    if (count != 10'000) state.SkipWithError("lost documents");
  }
  state.counters["longest frame, ms"] = longestFrame;
}

// At its worst: the change comes just behind a frame.
void HearOfAChange(benchmark::State& state) {
  int written = 0, heard = 0;
  const auto [unlock, stop] = FirestoreAgent::ListenCollection<HistoryEntry>(
      FirestoreAgent::ListenMode::All, "Live", [&](const HistoryEntry& entry) { heard = entry.gvgHistoryId; });
  for (auto round : state) {
    // The number rises first, so an earlier change can't end the wait. A change not yet heard at
    // the first check costs at least 33 ms, as PlayUntil sleeps before it steps.
    Publish("Live", ++written, 1);
    PlayUntil([&] { return heard == written; });
  }
  // The callback writes to a local variable, so listening has to end before this function does.
  stop();
}

// Most of a round is sleep between frames, which processor time would leave out.
BENCHMARK(ReadTenThousand)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(5);
BENCHMARK(HearOfAChange)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(60);

void SignIn() {
  FirestoreAgent::InitData project;
  server->Run([&](Standin::World& world) {
    const auto& first = world.config.One<Net::Http::Config::GetConfigRes>().firestoreConfig.at(0);
    project = {.apiKey = first.apiKey, .projectId = first.projectId};
  });
  const auto task = KorvoCoroutine::Process(FirestoreAgent::Initialize(project, "bench@example.com", "bench", {}, {}));
  // The sign-in is a coroutine that needs frames to go on, so they are stepped here until it has
  // ended.
  PlayUntil([&] { return !task.IsRunning(); });
}

}  // namespace
}  // namespace Varek

int main(int argc, char** argv) {
  using namespace Engine;
  Log::SetOn(false);
  Standin::Server server({.deployment = Korvo::Deployment::LoadOnFreePort("deployment/local.json")});
  // The port is picked when the deployment is loaded, so the client must be given this very
  // deployment before it signs in.
  Korvo::Deployment::SetCurrent(server.Deployment());
  Varek::server = &server;
  Varek::SignIn();
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
