/*
 * Runs a script as groups of events, each with up to three steps. Prepare creates the events of a
 * group and runs their initialize steps; Play then starts the play steps of a group together,
 * awaits them and runs postProcess before it turns to the next group. The factories choose the
 * step in which a command acts, and thereby whether the script waits for it.
 */
#include "game/view/quest_event_map/board/QuestEventMap2DEvents.h"

#include "common/manager/sound/SoundManager.h"

namespace Varek::View::QuestEventMap {

namespace {

Routine Wait(float seconds) { co_await Tween::Delay(seconds); }

Routine StopAfter(float seconds, SoundPlayData cue) {
  co_await Seconds(seconds);
  SoundManager::Instance()->Stop(cue);
}

// A loop must also end when its script is cut off, or has gone with the screen.
Routine PlayCue(SoundPlayData cue, bool isLoop, float stopLoopTime) {
  const auto manager = SoundManager::Instance();
  manager->Play(cue);
  // The stop belongs to the sound manager, so it outlives the run's own task. A cue that isn't a
  // loop isn't waited for: the script goes on while it sounds.
  if (isLoop) co_await manager->StartTask(StopAfter(stopLoopTime, cue));
}

// Makes a routine of a plain function. It takes its own copy, as a routine may outlast the
// caller's.
Routine Begin(std::function<void()> apply) {
  apply();
  co_return;
}

}  // namespace

QuestEventMap2DEvent QuestEventMap2DEvent::AtOnce(bool isImmediately, std::function<void()> apply) {
  if (isImmediately) return {.initialize = std::move(apply)};
  return {.play = [apply = std::move(apply)] { return Begin(apply); }};
}

QuestEventMap2DEvent QuestEventMap2DEvent::Pause(const MapConfigEventCommandData& command) {
  return {.play = [seconds = command.duration] { return Wait(seconds); }};
}

QuestEventMap2DEvent QuestEventMap2DEvent::PlaySound(const MapConfigEventCommandData& command) {
  return {.play = [cue = SoundPlayData{command.cueSheetName, command.cueName}, isLoop = command.isLoop,
                   time = command.stopLoopTime] { return PlayCue(cue, isLoop, time); }};
}

QuestEventMap2DEvent QuestEventMap2DEvent::PlayAnimatorAnimation(const Ref<Animator>& animator,
                                                                 const MapConfigEventCommandData& command) {
  const auto play = [animator, speed = command.playSpeed, name = command.animationName,
                     rests = !command.isContinuousAnimation] {
    // Set before the wait begins, since PlayAnimatorAnimation takes a speed of 0 or less for an
    // ended state.
    animator->SetSpeed(speed);
    return MapUtility::PlayAnimatorAnimation(animator, name, rests);
  };
  if (!command.isImmediately) return {.play = play};
  // Without a play step the group doesn't wait for it. The task belongs to the animator and isn't
  // in playing, so Stop doesn't reach it.
  return {.initialize = [animator, play] { animator->StartTask(play()); }};
}

void QuestEventMap2DRun::Prepare(const MapConfig::CommandSequence& commands, const Creator& create) {
  // Goes group by group: events of the second group are created after the first has been
  // initialized, and see its effects. A command that throws is left out of its group.
  for (const auto& together : commands) {
    auto& group = groups.emplace_back();
    // An effect appears where its target stands before the commands beside it take that to their start.
    for (const auto& command : together)
      Protect("a command of a board's script", [&] { group.push_back(create(command)); });
    for (const auto& event : group)
      if (event.initialize) Protect("a command of a board's script", event.initialize);
  }
}

Routine QuestEventMap2DRun::Play(Component& player) {
  const auto count = groups.size();
  Log::Debug("=== Event Start ({} events) ===", count);
  // The groups are moved out first, so what is prepared during the play is kept for the next Play.
  // That is why the count is taken above.
  for (const auto& group : std::exchange(groups, {})) {
    playing.clear();
    for (const auto& event : group)
      if (event.play)
        Protect("a command of a board's script", [&] { playing.push_back(player.StartTask(event.play())); });
    co_await NextFrame();
    // Iterates over a copy, because Stop may empty playing while a task is awaited.
    for (const auto& task : std::vector(playing)) co_await task;
    for (const auto& event : group)
      if (event.postProcess) Protect("a command of a board's script", event.postProcess);
  }
  Log::Debug("=== Event End ({} events) ===", count);
}

void QuestEventMap2DRun::Stop() {
  // Ends the tasks that have begun and drops the groups that Play hasn't taken over.
  for (const auto& task : std::exchange(playing, {})) task.Stop();
  groups.clear();
}

}  // namespace Varek::View::QuestEventMap
