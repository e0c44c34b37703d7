#pragma once
#include "engine/ui/Canvas.h"
#include "game/view/quest_event_map/board/QuestEventMap2DEvents.h"

namespace Varek::View::QuestEventMap {

// Plays what a script has for the time when no board is to be seen: pauses, sounds and animations.
class QuestEventMap2DOverlayView : public Component {
 public:
  TaskHandle PlayEvents(const MapConfig::CommandSequence& commands, Callback<> onEnd = {});

 private:
  QuestEventMap2DEvent CreateEvent(const MapConfigEventCommandData& command);
  Routine Play(Callback<> onEnd);

  WIRED(Canvas, objectParent);
  QuestEventMap2DRun run;
  std::vector<Ref<SceneObject>> objectList;  // up to the end of the run
};

}  // namespace Varek::View::QuestEventMap
