/*
 * Sets up the marks on a replay's bar and the paired buttons that choose which kind of mark is
 * shown.
 */
#include "game/view/gvg_battle/replay/GvgReplayControls.h"

namespace Varek::View::GvgBattle {

void GvgReplayChapterLine::Place(float x, const Common::GvgReplayChapter& chapter) {
  Initialize({x, 0}, chapter);
  // Both buttons get the mark, though only the one on its side is active.
  upperButton->view = lowerButton->view = this;
  upperButton->GetObject().SetActive(!IsBelow());
  lowerButton->GetObject().SetActive(IsBelow());
}

void GvgReplaySeekBar::ShowChapters(Data::GvgBattle::DisplayChapterType kind) {
  using enum Data::GvgBattle::DisplayChapterType;
  // With Sieges chosen, its hide button appears while Times and Arts offer their show buttons.
  const auto show = [kind](auto own, const auto& showButton, const auto& hideButton) {
    showButton->GetObject().SetActive(kind != own);
    hideButton->GetObject().SetActive(kind == own);
  };
  show(Times, showTimeChapterButton, hideTimeChapterButton);
  show(Sieges, showSiegeChapterButton, hideSiegeChapterButton);
  show(Arts, showArtChapterButton, hideArtChapterButton);
}

}  // namespace Varek::View::GvgBattle
