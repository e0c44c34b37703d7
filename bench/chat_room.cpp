/*
 * Times how a chat list takes in its messages, once from empty and once with a single message
 * more. Both benchmarks share the one Room that TheRoom makes at its first call, and both go
 * through Show, which hands over the whole vector and steps a frame. OneMore therefore leaves the
 * room longer than it found it.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/config/LoadedConfig.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/chat/ChatListView.h"

// A room with 1,000 messages of one to three lines.
namespace Bench {

constexpr int length = 1'000, reader = 1, other = 2;

// Between 5 and 79 characters of the sentence follow the id, and 79 is its full length. Id 10 gets
// 5 + 70 = 75 of them, id 11 only 5 + 2 = 7.
Korvo::Message Written(int id) {
  static const std::string words = "Who brings the lanterns tonight? I have only the two that we mended last week. ";
  return {.messageId = id,
          .userId = id % 3 == 0 ? reader : other,
          .userName = "Bob",
          .data = std::to_string(id) + words.substr(0, 5 + static_cast<size_t>(id * 7 % 75)),
          .parameter = R"({"characterMstId":1})",
          .createdTime = DateTime(2026, 12, 26, 12, 0, 0)};
}

struct Room {
  Room() {
    OpenEmptyScreen();
    Config::LoadedConfig::SetLoadedConfig({.chatConfig = {{.messageListLength = length}}});
    list = SceneObject::Create("list")->AddComponent<ChatListView>();
    list->Init({});
    for (int i = 1; i <= length; i++) messages.push_back(Written(i));
  }
  void Show() {
    list->SetMessageList(messages, reader, {});
    Frame::Step(0);
  }
  Ref<ChatListView> list;
  std::vector<Korvo::Message> messages;
};
Room& TheRoom() {
  // Never deleted, so the list and its messages last through both benchmarks.
  static auto& room = *new Room;
  return room;
}

// Under 50 ms.
void Open(benchmark::State& state) {
  Room& room = TheRoom();
  for (auto _ : state) {
    state.PauseTiming();
    room.list->ClearMessage();
    Frame::Step(0);
    state.ResumeTiming();
    room.Show();
  }
}
BENCHMARK(Open)->Iterations(50)->Unit(benchmark::kMillisecond);

// Under 1 ms, with the frame that shows it.
void OneMore(benchmark::State& state) {
  Room& room = TheRoom();
  // Fills the list before the clock runs, so that the first round adds one message, too, even when
  // this benchmark runs alone.
  room.Show();
  for (auto _ : state) {
    room.messages.push_back(Written(room.messages.back().messageId + 1));
    room.Show();
  }
}
BENCHMARK(OneMore)->Iterations(500)->Unit(benchmark::kMicrosecond);

}  // namespace Bench

BENCHMARK_MAIN();
