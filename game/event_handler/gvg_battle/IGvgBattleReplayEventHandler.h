/*
 * Reports the use of a replay's controls: playing, chapters, seeking, information and leaving.
 * Each call has an empty body, so a class overrides what it answers and the rest is dropped
 * without notice.
 */
#pragma once
#include "engine/core/Ref.h"
#include "engine/data/DateTime.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"

namespace Varek::View::Common {
class GvgReplayChapterPartsView;
}

namespace Varek::EventHandler::GvgBattle {

using Data::GvgBattle::DisplayChapterType;

// The controls of a replay.
class IGvgBattleReplayEventHandler {
 public:
  virtual void OnReplayClickPauseAndPlay() {}
  virtual void OnReplayChangeDisplayChapters(DisplayChapterType type) {}
  virtual void OnReplayClickChapter(DateTime time) {}
  virtual void OnReplayPressChapter(Ref<View::Common::GvgReplayChapterPartsView> view) {}
  // A span, whereas a chapter comes as a DateTime. With a recording begun at 20:00, a chapter at
  // 20:05 matches a span of five minutes.
  virtual void OnReplaySeekEnd(TimeSpan elapsedTime) {}  // since the recording's beginning
  virtual void OnReplayGuildInfoButton(bool isOn) {}
  virtual void OnReplayShowTargetButton(bool isOn) {}
  virtual void OnReplayShowTargetPopupCloseButton(bool isOnOwnToggle, bool isOnEnemyToggle) {}
  virtual void OnReplayExitButton(bool isOn) {}

 protected:
  // Protected and not virtual, so nobody can delete a handler through this interface; its owner
  // holds it by another type.
  ~IGvgBattleReplayEventHandler() = default;
};

}  // namespace Varek::EventHandler::GvgBattle
