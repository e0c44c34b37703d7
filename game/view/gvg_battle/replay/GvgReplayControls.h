#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Slider.h"
#include "game/view/common/battle/GvgReplayChapterPartsView.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"
#include "game/view/gvg_battle/replay/GvgReplayButtons.h"

// What lies below a guild battle that is watched.
namespace Varek::View::GvgBattle {

// A mark on the bar, with the button that leads there: above it, or below for the guild on the right.
class GvgReplayChapterLine : public Common::GvgReplayChapterPartsView {
 public:
  void Place(float x, const Common::GvgReplayChapter& chapter);

 private:
  WIRED(GvgReplayClickChapterButton, upperButton);
  WIRED(GvgReplayClickChapterButton, lowerButton);
};

// The bar over a whole recording, and what goes with it. GvgBattleUiManager moves it.
class GvgReplaySeekBar : public Component {
 public:
  WIRED(Text, remainingTimeText);  // the caption of the time; pale until the battle begins
  WIRED(Text, elapsedTimeText);
  WIRED(Slider, seekSlider);
  WIRED(SceneObject, chapterPartsRectTransform);  // exactly over the slider
  WIRED_TEMPLATE(GvgReplayChapterLine, chapterLinePrefab);
  WIRED(GvgReplayPauseButton, replayPauseImage);
  WIRED(GvgReplayPauseAndPlayButton, replayPlayImage);  // in its place while the replay stands

  void ShowChapters(Data::GvgBattle::DisplayChapterType kind);  // the buttons of the other kinds can be tapped

 private:
  WIRED(GvgReplayChangeDisplayChapterButton, showTimeChapterButton);
  WIRED(GvgReplayChangeDisplayChapterButton, hideTimeChapterButton);
  WIRED(GvgReplayChangeDisplayChapterButton, showSiegeChapterButton);
  WIRED(GvgReplayChangeDisplayChapterButton, hideSiegeChapterButton);
  WIRED(GvgReplayChangeDisplayChapterButton, showArtChapterButton);
  WIRED(GvgReplayChangeDisplayChapterButton, hideArtChapterButton);
};

// Who watches live or with a delay has no bar, only the buttons.
class GvgReplayControls : public Component {
 public:
  WIRED(Image, replayCoverImageObject);  // over the stage while the bar is being moved
  WIRED_OPTIONAL(GvgReplaySeekBar, seekBar);
  WIRED_OPTIONAL(GvgReplayResetPauseButton, replayResetPauseButton);  // in the middle of a replay that stands

 private:
  WIRED(GvgReplayBattleLogButton, battleLogButton);
  WIRED(GvgReplayGuildInfoButton, guildInfoButton);
  WIRED(GvgReplayExitButton, exitButton);
};

}  // namespace Varek::View::GvgBattle
