/*
 * Covers the seek bar, the pause and target buttons and the chapters of a replay. Each method
 * calls the local NotYet, which hands one fixed text to PENDING, and touches neither its arguments
 * nor the manager's members.
 */
#include "game/manager/gvg_battle/GvgBattleUiManager.h"

namespace Varek::Manager::GvgBattle {

namespace {

void NotYet() { PENDING("shows the bar of a guild battle's replay"); }

}  // namespace

void GvgBattleUiManager::InitializeSeekBarView(DateTime firstTime, DateTime lastTime) { NotYet(); }
void GvgBattleUiManager::InitializeSeekBarNotUse() { NotYet(); }
void GvgBattleUiManager::SetSeekBarIntaractable(bool isSet) { NotYet(); }
void GvgBattleUiManager::UpdateSeekBarView() { NotYet(); }
DateTime GvgBattleUiManager::Truncate(DateTime dateTime, TimeSpan timeSpan) {
  NotYet();
  // The result is a value-initialised DateTime; neither dateTime nor timeSpan has a part in it.
  return {};
}
void GvgBattleUiManager::SetSeekSliderValue(float sliderValue) { NotYet(); }
void GvgBattleUiManager::OnReplayClickPause(bool isPause) { NotYet(); }
void GvgBattleUiManager::OnSeekChangStart() { NotYet(); }
void GvgBattleUiManager::OnSeekChanging() { NotYet(); }
void GvgBattleUiManager::OnSeekTap() { NotYet(); }
void GvgBattleUiManager::OnSeekChangeEnd() { NotYet(); }
void GvgBattleUiManager::OnRestartReplayAfterSeek() { NotYet(); }
void GvgBattleUiManager::OnReplayShowTargetButton(bool isOn) { NotYet(); }
void GvgBattleUiManager::CreateChapters(const std::vector<View::Common::GvgReplayChapter>& chapterList,
                                        DisplayChapterType initializeType) {
  NotYet();
}
void GvgBattleUiManager::ChangeDisplayChapters(DisplayChapterType displayType) { NotYet(); }
DisplayChapterType GvgBattleUiManager::SelectedDisplayChapterType() const {
  NotYet();
  // Value-initialisation gives the same DisplayChapterType on each call, and it does not depend on
  // what ChangeDisplayChapters was given.
  return {};
}

}  // namespace Varek::Manager::GvgBattle
