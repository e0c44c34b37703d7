/*
 * Measures how long the main thread works to start a navigator talk. main brings up the home
 * screen and stores the talks first, because StartTalk needs a current BaseController and finds
 * its talks in the tables. Each iteration starts one talk, lets it run briefly, skips it and waits
 * until its parts are gone, so that talks don't overlap.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/view/common/NavigatorTalkParts.h"

// The navigators begin to talk on the home screen, with 2,000 talks of 40,000 lines stored. Nothing is downloaded.
namespace Bench {

constexpr int firstTalk = 10'000, talkCount = 2'000, linesOfATalk = 20;

void StoreTalks() {
  std::vector<Data::Mst::NavigatorTalkMstRecord> talks;
  std::vector<Data::Mst::NavigatorTalkStoryMstRecord> lines;
  // The value of a talk is its own id, so StartTalk can pick one by number. Line ids stay unique
  // as well: talk 10,000 has 200,000 to 200,019, and the next begins at 200,020.
  for (int id = firstTalk; id < firstTalk + talkCount; id++) {
    talks.push_back(
        {.navigatorTalkMstId = id, .type = static_cast<int>(NavigatorTalkType::MainQuestClear), .value = id});
    for (int number = 0; number < linesOfATalk; number++)
      lines.push_back({.navigatorTalkStoryMstId = id * linesOfATalk + number,
                       .navigatorTalkMstId = id,
                       .talkNo = number,
                       .talkType = 1,
                       .navigatorType = 1 + number % 2,
                       .navigatorText = fmt::format("On evening {} we light lamp {} by the road.", id, number)});
  }
  Rdb::Instance().RegistrationDataAtLocalDB(talks);
  Rdb::Instance().RegistrationDataAtLocalDB(lines);
}

// Counts the object itself and all its descendants: one with two childless children gives 3.
size_t CountObjects(const SceneObject& object) {
  size_t count = 1;
  for (const auto* child : object.Children()) count += CountObjects(*child);
  return count;
}

// Each talk is skipped in its first line. "objects" are those of the screen's scene after the last one.
void StartTalk(benchmark::State& state) {
  // Static, so that the second benchmark goes on where the first stopped: First takes talk 10,000
  // and Further 10,001 to 10,049. No talk is started twice.
  static int next = firstTalk;
  const auto navigator = NavigatorTalkControllerExtension::Of(*BaseController::Instance());
  for (auto _ : state) {
    const double start = SecondsWorked();
    const bool hasStarted = navigator->Initialize(NavigatorTalkType::MainQuestClear, next++);
    // Only the call to Initialize is counted; the frames and the skipping below are not.
    state.SetIterationTime(SecondsWorked() - start);
    // Leaves before the talk's parts are used, since none was started.
    if (!hasStarted) return state.SkipWithError("The talk is missing");
    for (int frame = 0; frame < 5; frame++) Frame::Step(0.5);
    navigator->NavigatorTalkParts()->OnAllSkip();
    while (navigator->NavigatorTalkParts()) Frame::Step(0.5);
  }
  size_t objects = 0;
  for (const auto* root : BaseController::Instance()->GetObject().GetScene()->Roots()) objects += CountObjects(*root);
  state.counters["objects"] = static_cast<double>(objects);
}
BENCHMARK(StartTalk)->Name("StartTalk/First")->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK(StartTalk)->Name("StartTalk/Further")->UseManualTime()->Iterations(49)->Unit(benchmark::kMillisecond);

}  // namespace Bench

int main(int count, char** arguments) {
  Bench::ComeHome();
  Bench::StoreTalks();
  benchmark::Initialize(&count, arguments);
  benchmark::RunSpecifiedBenchmarks();
}
