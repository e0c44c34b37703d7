#pragma once
#include "game/view/quest_event_map/board/MapConfig.h"

namespace Varek::View::QuestEventMap {

// How a view carries out one command of a script. Steps that it doesn't need are empty.
struct QuestEventMap2DEvent {
  std::function<void()> initialize;   // before the first command of the run plays
  std::function<Routine()> play;      // the next commands wait for its end
  std::function<void()> postProcess;  // once all that began together have ended

  // Those that need no board.
  static QuestEventMap2DEvent Pause(const MapConfigEventCommandData& command);
  static QuestEventMap2DEvent PlaySound(const MapConfigEventCommandData& command);
  static QuestEventMap2DEvent PlayAnimatorAnimation(const Ref<Animator>& animator,
                                                    const MapConfigEventCommandData& command);
  // A change that takes no time.
  static QuestEventMap2DEvent AtOnce(bool isImmediately, std::function<void()> apply);
};

// A script that plays: what begins together is a group, and the groups follow each other. It always comes to its end.
// What a command throws is logged, and ends that command only.
//
//   run.Prepare(commands, [this](const auto& command) { return CreateEvent(command); });
//   co_await run.Play(*this);
class QuestEventMap2DRun {
 public:
  using Creator = std::function<QuestEventMap2DEvent(const MapConfigEventCommandData&)>;

  // Adds them, and brings about what they start from.
  void Prepare(const MapConfig::CommandSequence& commands, const Creator& create);
  // The tasks of the commands belong to that component.
  Routine Play(Component& player);
  void Stop();

 private:
  std::vector<std::vector<QuestEventMap2DEvent>> groups;
  std::vector<TaskHandle> playing;
};

}  // namespace Varek::View::QuestEventMap
