/*
 * Times adding one chat message to a long list, together with the frame after it. The list is
 * filled first, outside the timed loop.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/view/chat/VOZChatListView.h"

// The spectators' chat of a long battle, nearly full.
namespace Bench {

using namespace Varek;
using View::Chat::VOZChatListView;

constexpr int measured = 500;

Data::GvgBattle::GvgBattleSpectateChatRecord Written(int id) {
  const std::string words = std::to_string(id) + " Hold the tower until the lanterns are lit!";
  return {.messageId = id, .userId = 2, .userName = "Bob", .language = 2, .data = {{1, words}, {2, words}}};
}

// Under 1 ms, with the frame that shows it.
void OneMore(benchmark::State& state) {
  OpenEmptyScreen();
  const auto list = SceneObject::Create("list")->AddComponent<VOZChatListView>();
  list->Init({}, true);
  // Filling stops 500 short of the threshold, so the 500 timed messages end exactly at it.
  int id = 0;
  while (id < VOZChatListView::VOZChatMaxPoolThreshold - measured) list->SetMessage(Written(++id));
  Frame::Step(0);
  for (auto _ : state) {
    list->SetMessage(Written(++id));
    Frame::Step(0);
  }
}
// The count must stay fixed at measured, since more iterations would push the list past the
// threshold.
BENCHMARK(OneMore)->Iterations(measured)->Unit(benchmark::kMicrosecond);

}  // namespace Bench

BENCHMARK_MAIN();
