/*
 * Runs a script's pauses, sounds and animator copies as one sequence. PlayEvents turns each
 * command into an event through CreateEvent, then Play runs them, destroys the copies and reports
 * the end.
 */
#include "game/view/quest_event_map/board/QuestEventMap2DOverlayView.h"

namespace Varek::View::QuestEventMap {

TaskHandle QuestEventMap2DOverlayView::PlayEvents(const MapConfig::CommandSequence& commands, Callback<> onEnd) {
  run.Prepare(commands, [this](const auto& command) { return CreateEvent(command); });
  return StartTask(Play(std::move(onEnd)));
}

// Whatever else a script holds has no place without a board.
QuestEventMap2DEvent QuestEventMap2DOverlayView::CreateEvent(const MapConfigEventCommandData& command) {
  switch (command.type) {
    using enum MapConfigEventCommandType;
    case Pause: return QuestEventMap2DEvent::Pause(command);
    case SoundPlay: return QuestEventMap2DEvent::PlaySound(command);
    case AnimatorObjectPlay: break;
    default: return {};
  }
  const auto object = PlaceCopy(command.origin, objectParent->GetObject());
  // The event only gets the animator, so the object is remembered here for Play to destroy after
  // the run.
  objectList.push_back(&object->GetObject());
  auto playing = command;
  playing.isImmediately = false;
  return QuestEventMap2DEvent::PlayAnimatorAnimation(object->animator, playing);
}

Routine QuestEventMap2DOverlayView::Play(Callback<> onEnd) {
  co_await run.Play(*this);
  // The list is emptied before onEnd runs, so a callback that calls PlayEvents again starts with
  // an empty one.
  for (const auto& object : std::exchange(objectList, {}))
    if (object) object->DestroyNow();
  if (onEnd) onEnd();
}

}  // namespace Varek::View::QuestEventMap
