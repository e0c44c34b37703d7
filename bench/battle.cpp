#include "standin/quest_battle/Battle.h"

#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/controller/login/LoginSequence.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/model/user/UserModel.h"
#include "game/view/common_canvas/EventMaskCanvas.h"
#include "standin/Quests.h"

// Five against five on automatic play, none of whom can fall.
namespace Bench {

using namespace Varek;

constexpr int stageOfFive = 8;
constexpr double battleSeconds = 180, warmUpSeconds = 30;

void OnServer(const std::function<void(Standin::Player&)>& change) {
  Servers().Run([&](Standin::World& world) { change(*world.Find(UserModelRepository::GetOwn()->userId)); });
}

int CountObjects(const SceneObject& object) {
  int count = 1;
  for (const SceneObject* child : object.Children()) count += CountObjects(*child);
  return count;
}

int CountObjects() {
  int count = 0;
  SceneObject::ForEachRoot([&](SceneObject& root) { return count += CountObjects(root), true; });
  return count;
}

// Gives the seconds from the server's description of the battle to the lifted mask.
double EnterBattle() {
  Controller::Login::LoginSequence::destination = {"Mypage", {}};
  Controller::MyPage::MyPageController::isShowAnnounce = true;
  TapTitle();
  PlayUntil([] { return Input::PlaceOf("questButton").has_value(); });
  OnServer([](Standin::Player& player) {
    for (int stage = 1; stage < stageOfFive; stage++) Standin::SetCleared(player, {stage});
  });
  BaseController::Instance()->OnTransitionSceneStart("QuestBattleController",
                                                     QuestBattleInitialData{.questStageMstId = stageOfFive});
  PlayUntil([] { return !Servers().requests.All("*/quest_battle/get_info").empty(); });
  const auto described = Clock::now();
  PlayUntil([] { return !EventMaskCanvas::Instance()->CheckIsMask(MaskType::Tips); });
  return SecondsSince(described);
}

void FiveAgainstFive(benchmark::State& state) {
  OpenGame();
  Stage::SetDrawsEveryFrame(false);
  state.counters["readySeconds"] = EnterBattle();
  OnServer([](Standin::Player& player) {
    auto& battle = *Standin::QuestBattle::LastBattleOf(player);
    for (auto* side : {&battle.party, &battle.enemies})
      for (auto& each : *side) each.hp = each.maxHp = 9'000'000;
  });
  dynamic_cast<QuestBattleController&>(*BaseController::Instance()).OnChangeAiMode();

  int mostCalls = 0, frames = 0, earlyObjects = 0, lateObjects = 0;
  const auto start = Clock::now();
  for (auto _ : state) {
    std::this_thread::sleep_until(start + ++frames * std::chrono::microseconds(16'667));
    const auto before = Clock::now();
    Frame::Step(1.0 / 60);
    state.SetIterationTime(SecondsSince(before));
    if (frames % 20 != 0) continue;
    Stage::DrawFrame();
    mostCalls = std::max(mostCalls, RenderDevice::Current().LastFrame().drawCalls);
    int& most = frames < 60 * warmUpSeconds ? earlyObjects : lateObjects;
    most = std::max(most, CountObjects());
  }
  state.counters["mostDrawCalls"] = mostCalls;
  state.counters["mostObjectsEarly"] = earlyObjects;
  state.counters["mostObjectsLater"] = lateObjects;
}
BENCHMARK(FiveAgainstFive)->UseManualTime()->Iterations(60 * battleSeconds)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
