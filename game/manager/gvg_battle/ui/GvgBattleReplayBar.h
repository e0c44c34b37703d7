#pragma once
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/view/gvg_battle/replay/GvgReplayControls.h"

namespace Varek::Manager::GvgBattle {

class GvgBattleUiManager;

// The bar of a replay; of other battles it does nothing. To go elsewhere the screen opens anew, with a display of its
// own: until then nothing moves the bar any more.
class GvgBattleReplayBar : public Component {
 public:
  using GvgReplayControls = View::GvgBattle::GvgReplayControls;
  using DisplayChapterType = Data::GvgBattle::DisplayChapterType;

  bool isCompletedData{};  // all of the recording has been loaded
  bool isSeekNow{}, isOperationNow{};
  bool isSeekBufferTime{};  // the replay catches up after a leap
  bool isAllowSeek = true;

  void Init(Ref<GvgReplayControls> replayControls);  // none, or without a bar: there is nothing to move
  void InitializeSeekBarView(DateTime firstTime, DateTime lastTime);
  void InitializeSeekBarNotUse();
  void SetSeekBarIntaractable(bool isSet);
  void UpdateSeekBarView();
  static DateTime Truncate(DateTime dateTime, TimeSpan timeSpan);
  void SetSeekSliderValue(float sliderValue);
  void OnReplayClickPause(bool isPause);
  void OnSeekChangStart();
  void OnSeekChanging();
  void OnSeekTap();
  void OnSeekChangeEnd();
  void OnRestartReplayAfterSeek();
  void CreateChapters(const std::vector<View::Common::GvgReplayChapter>& chapterList,
                      DisplayChapterType initializeType);
  void ChangeDisplayChapters(DisplayChapterType displayType);
  DisplayChapterType SelectedDisplayChapterType() const { return selectedDisplayChapterType; }

 private:
  GvgBattleUiManager& Hud() const;
  float SeekPositionOf(DateTime time) const;
  TimeSpan SoughtTime(float most);
  void ShowSeekCover(bool isShown);

  Ref<GvgReplayControls> controls;
  Ref<View::GvgBattle::GvgReplaySeekBar> bar;
  DateTime replayFirstTime, replayLastTime;
  std::vector<Ref<View::GvgBattle::GvgReplayChapterLine>> chapterPartsViewList;
  DisplayChapterType selectedDisplayChapterType{};
};

}  // namespace Varek::Manager::GvgBattle
