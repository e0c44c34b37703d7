/*
 * Measures how MissionChains works out the missions on offer from 2,000 masters and as many
 * progress rows. The chains are built from the masters once, outside the timed loop; each round
 * hands over the progress again and asks for the offers, so both steps count.
 */
#include <benchmark/benchmark.h>

#include "game/controller/mission/MissionChains.h"

namespace Bench {

using namespace Varek;
using Controller::Mission::MissionChains;
using Controller::Mission::MissionDataModel;
using Controller::Mission::MissionMstModel;

// Which of 2,000 missions show, with as many rows of progress: under 10 ms.
static void WorkOutMissions(benchmark::State& state) {
  // A range this wide keeps the outcome from depending on the day of the run.
  const DateTime start(2020, 1, 1), end(2099, 12, 31);
  std::vector<MissionMstModel> missions;
  std::vector<MissionDataModel> progress;
  for (int id = 1; id <= 2'000; id++) {
    missions.emplace_back(MakePtr<Data::Mst::MissionMstRecord>(Data::Mst::MissionMstRecord{.missionMstId = id,
                                                                                           .missionUniqueId = id,
                                                                                           .missionType = id % 3 + 1,
                                                                                           .conditionsCount = 10,
                                                                                           .activeView = 1,
                                                                                           .startTime = start,
                                                                                           .endTime = end}));
    // Counts run from 0 to 11 against a condition of 10, so finished and unfinished missions are
    // mixed: id 10 has reached it, id 11 is past it and id 12 is back at 0.
    progress.push_back({{.missionDataId = id, .missionMstId = id, .missionUniqueId = id, .count = id % 12}});
  }
  MissionChains chains(missions);
  for (auto _ : state) {
    chains.SetProgress(progress);
    benchmark::DoNotOptimize(chains.OffersOf(0));
  }
}
BENCHMARK(WorkOutMissions)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
