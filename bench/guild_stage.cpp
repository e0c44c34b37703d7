/*
 * Plays 30 seconds of a guild battle on its stage and measures each frame by hand. OpenStage
 * gathers the guilds on the server, fetches the battle's info, loads the scene and waits until the
 * stage is ready. The battle is then started, and the avatars must be finished before the first
 * blows. Strike hands the stage a result as if it came from the server, and the following frames
 * play it.
 */
#include <benchmark/benchmark.h>

#include "bench/FifteenAgainstFifteen.h"
#include "game/data/gvg_battle/GvgBattlePushRecords.h"
#include "game/manager/gvg_battle/stage/GvgBattlePlayManager.h"
#include "game/manager/gvg_battle/stage/GvgStageAvatars.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

// The stage of a guild battle of fifteen against fifteen, without its display. All of the front rows strike at once,
// again and again, which keeps as many effects on the stage as it allows.
namespace Bench {

using Manager::GvgBattle::GvgBattlePlayManager;
using Manager::GvgBattle::GvgStageAvatars;

// At 60 frames a second this makes 1,800 frames, with new blows every 120, so 15 rounds.
constexpr int fightSeconds = 30, secondsPerRound = 2;

Ref<GvgBattlePlayManager> OpenStage() {
  OnServer(GatherGuilds);
  // The callbacks set these locals by reference, so the function has to wait for each before it
  // returns.
  bool isKnown = false, isReady = false;
  GvgBattleApi::GetInfo([&](const auto&) { isKnown = true; });
  PlayUntil([&] { return isKnown; });
  SceneManager::Load("GvgBattlePlayVer2");
  Ref<GvgBattlePlayManager> stage;
  // Looks again until the search finds the manager, and keeps it. The double negation turns the
  // reference into the bool that the wait needs.
  PlayUntil([&] { return !!(stage = SceneObject::FindFirst<GvgBattlePlayManager>()); });
  stage->Init(0, 0, [&] { isReady = true; });
  PlayUntil([&] { return isReady; });
  return stage;
}

// Returns the number of blows.
size_t Strike(GvgBattlePlayManager& stage, const GvgStageAvatars& avatars) {
  Net::Socket::GvgBattle::Response::GvgBattleUserActRes acts;
  for (const auto& actor : avatars.All())
    for (const auto& target : avatars.All())
      if (actor->isFront && target->isFront && actor->isOwn != target->isOwn)
        acts.influence.push_back({.actionUserId = actor->UserId,
                                  .receivedUserId = target->UserId,
                                  .actionType = static_cast<int>(ActionType::NormalAttack),
                                  .actionFlag = static_cast<int>(ActionFlag::Damage),
                                  .actionValue = 100});
  // Counted before the result is moved into the task.
  const size_t blows = acts.influence.size();
  stage.StartTask(stage.OnUserActField(std::move(acts)));
  return blows;
}

void FifteenAgainstFifteen(benchmark::State& state) {
  ComeHome();
  Stage::SetDrawsEveryFrame(false);
  const auto stage = OpenStage();
  // The start of the battle is a single event, so it is reported as a counter of its own and not
  // mixed with the frames.
  const double start = SecondsWorked();
  stage->ExecutePlay(UserModelRepository::GetOwn(), false, {}, false);
  state.counters["executeMilliseconds"] = (SecondsWorked() - start) * 1000;
  stage->CharacterScaleUp();
  const auto avatars = stage->GetComponentInChildren<GvgStageAvatars>();
  // Frames are played until the avatars are ready, and the one with the most work is reported.
  const auto dressing = PlayUntil([&] { return avatars->IsFinishAvatarInit(); });
  state.counters["longestDressingMilliseconds"] = std::ranges::max(dressing, {}, &FrameTime::worked).worked * 1000;

  int frames = 0;
  for (auto _ : state) {
    // Strikes at frame 0, 120, 240 and so on. It comes before the clock is read, so what it does
    // at once isn't counted, while the work it leaves to the frames is.
    if (frames++ % (60 * secondsPerRound) == 0) state.counters["blowsPerRound"] = Strike(*stage, *avatars);
    const double before = SecondsWorked();
    Frame::Step(1.0 / 60);
    state.SetIterationTime(SecondsWorked() - before);
  }
}
BENCHMARK(FifteenAgainstFifteen)->UseManualTime()->Iterations(60 * fightSeconds)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
