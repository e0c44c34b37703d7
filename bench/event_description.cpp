/*
 * Opens the event's popup again and again over the home screen, with the same large event each
 * time. Only the opening and its first frame are timed.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/event_handler/quest_event_map/EventPopupData.h"

// The description of a guild event with 300 rewards and 100 members opens over the menu.
namespace Bench {

EventPopupData LargeEvent() {
  EventPopupData data{.announceMstId = 91, .enableGuildRewardText = true};
  for (int i = 0; i < 150; i++) {
    // Each reward goes into the lists of both player and guild, so 150 make 300. The first is due
    // at 0 points, the last, 150 pieces, at 1,490.
    const GuildEventRewardDataRecord reward{.objectType = 1, .objectId = 301, .num = i + 1, .clearPoint = i * 10};
    data.eventData.userRewardList.push_back(reward);
    data.eventData.guildRewardList.push_back(reward);
  }
  for (int i = 0; i < 100; i++)
    data.eventData.guildUserDataList.push_back(
        {.name = fmt::format("Lark {}", i), .userId = i + 1, .currentCharacterMstId = 1, .point = i, .pointRaw = i});
  return data;
}

void OpenDescription(benchmark::State& state) {
  ComeHome();
  const auto screen = BaseController::Instance();
  const EventPopupData event = LargeEvent();
  for (auto _ : state) {
    const double start = SecondsWorked();
    screen->OnShowPopup(EventPopupData::PopupName, event);
    Frame::Step(0.016);
    state.SetIterationTime(SecondsWorked() - start);
    // Hidden after the time has been taken, with five frames to follow, so that the next popup
    // opens over the bare screen again.
    screen->OnHidePopupImmediate(screen->GetCurrentPopupView());
    for (int frame = 0; frame < 5; frame++) Frame::Step(0.1);
  }
}
BENCHMARK(OpenDescription)->UseManualTime()->Iterations(30)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
