#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardDataModel.h"
#include "game/model/user/UserModel.h"
#include "standin/player/PlayerRecords.h"

// Opening the screen of a merge, for a player who has 2,000 cards. Its own work before it moves in takes under 30 ms:
// that of all frames since it was loaded, without what it waits for.
namespace Bench {

constexpr int cardCount = 2'000;

static bool HasBegunToMoveIn() { return !IEventMask::Instance()->CheckIsMask(MaskType::Transition); }

static void LogInWithManyCards() {
  ComeHome(RenderDevice::Kind::Null);
  int base = 0;
  const int userId = UserModelRepository::GetOwn()->userId;
  Servers().Run([&](Standin::World& world) {
    for (int i = 0; i < cardCount; i++) base = Standin::GiveCard(*world.Find(userId), 101 + i % 16, 1).cardDataId;
  });
  CardDataModelRepository::DebugDeleteCardDataRecord();
  CardDataModelRepository::SetCardMergeBaseCardData(base, CardType::Weapon);
}

static void OpenMergeScreen(benchmark::State& state) {
  static const bool isReady = (LogInWithManyCards(), OpenScreen("CardMerge"), true);
  if (!isReady) return;
  for (auto _ : state) {
    OpenScreen("MergeMenu");
    BaseController::Instance()->OnTransitionSceneStart("CardMerge");
    PlayUntil([] { return BaseController::Instance()->SceneName() == "CardMerge"; });
    double busy = 0;
    for (const FrameTime& frame : PlayUntil(HasBegunToMoveIn)) busy += frame.worked;
    state.SetIterationTime(busy);
  }
}
BENCHMARK(OpenMergeScreen)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
