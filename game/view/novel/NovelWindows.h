/*
 * Declares the log, the settings window and the popup that belong to a novel page. The log window
 * is itself the source of its list: it answers how many cells there are and how high, and hands
 * out filled ones. The settings window is made of sound rows, with a slider and a percentage, and
 * rows of text buttons of which one is chosen; their state lives in these views. Closing and voice
 * playback go to INovelEventHandler.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ListView.h"
#include "engine/ui/control/Slider.h"
#include "game/event_handler/novel/INovelEventHandler.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

// What opens over a page of the novel. The settings are for show: none of them changes anything.

namespace Varek::View::Novel {

class NovelLogCloseButton : public ClickButton<&INovelEventHandler::OnLogCloseButton> {};
class NovelConfigCloseButton : public ClickButton<&INovelEventHandler::OnConfigCloseButton> {};

// Keeps the page it was last given, since a tap carries no data of its own and the handler has to
// know which voice to play.
class NovelLogVoicePlayButton : public BaseButton<INovelEventHandler> {
 public:
  void SetData(const NovelStoryMstModel& page) { storyMstModel = page; }

 private:
  void Execute(INovelEventHandler& controller) override { controller.OnLogVoicePlayButton(storyMstModel); }

  NovelStoryMstModel storyMstModel;
};

// One cell of the log. The window's template is of this type too and serves to measure.
class NovelLogTextView : public Component {
 public:
  static std::string GetLogText(const NovelStoryMstModel& page);
  void SetData(const NovelStoryMstModel& page);
  // Overwrites the text of the object it is called on, so call it on the template and not on a
  // cell in view.
  float GetLogTextPreferredHeight(const NovelStoryMstModel& page);

 private:
  WIRED(Text, logText);
  WIRED(NovelLogVoicePlayButton, voicePlayButton);
};

// The pages that have been shown; it opens at the newest.
class NovelLogWindowView : public Component, public IListSource {
 public:
  // Pages are neither sorted nor checked for repeats; a page added twice is listed twice.
  void AddLog(const NovelStoryMstModel& page);
  void SetVisible(bool isVisible);

  int CellCount(ListView& list) override { return static_cast<int>(entries.size()); }
  // Cells differ in height with the length of their text. The index isn't checked and has to lie
  // below CellCount.
  float CellSize(ListView& list, int index) override { return entries[static_cast<size_t>(index)].height; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  struct Entry {
    NovelStoryMstModel page;
    float height{};
  };

  WIRED(Text, titleText);
  WIRED(ListView, scroller);
  WIRED(NovelLogCloseButton, logCloseButton);
  WIRED_TEMPLATE(NovelLogTextView, cellTemplate);  // also measures
  std::vector<Entry> entries;
};

// One volume row. The percentage is derived from the slider and changes with it.
class NovelConfigSoundPartsView : public Component {
 public:
  void Init();
  void UpdateValueText(float value);

 private:
  WIRED(Text, captionText);
  WIRED(Slider, slider);
  WIRED(Text, valueText);
};

// One choice of a row. Its look can differ from its state for as long as it is pressed.
class NovelConfigTextButton : public ClickButton<&INovelEventHandler::OnConfigTextButton> {
 public:
  // The callback gets the index back on a click; the row uses it to move the selection to this
  // button.
  void Init(int index, Callback<int> callback);
  void SetButtonSelected(bool value);
  void OnPointerDown(const Pointer& pointer) override;
  void OnPointerUp(const Pointer& pointer) override;

 private:
  void ShowAs(bool looksSelected);

  AUTHORED(std::string, buttonSelectSprite, "button");
  AUTHORED(std::string, buttonNotSelectSprite, "quietButton");
  AUTHORED(Color, textSelectColor, Color::White());
  AUTHORED(Color, textNotSelectColor, 0.7f, 0.7f, 0.7f, 1);
  // What OnPointerUp returns to; a press doesn't change it.
  bool isSelected = false;
};

// A row of choices.
class NovelConfigTextPartsView : public Component {
 public:
  void Init();
  // Counts from 0, in the order of the buttons. Also what a click on one of them ends up calling.
  void SetSelectButtonIndex(int index);

 private:
  WIRED(Text, captionText);
  WIRED_LIST(NovelConfigTextButton, buttons, 3);
};

class NovelConfigWindowView : public Component {
 public:
  // Sets the sliders to the middle and picks the first choice in the text rows. SetVisible doesn't
  // do this, so what the player has set stays between openings until Init is called again.
  void Init();
  void SetVisible(bool isVisible) { GetObject().SetActive(isVisible); }

 private:
  WIRED(Text, titleText);
  WIRED_LIST(NovelConfigSoundPartsView, soundPartsViews, 3);
  WIRED_LIST(NovelConfigTextPartsView, textPartsViews, 2);
  WIRED(NovelConfigCloseButton, configCloseButton);
};

// Says that there is no saving, loading or skipping.
class NovelDummyPopupView : public PopupView {
 public:
  struct InitData {
    NovelError error{};
    // Runs for the OK button, the close button and the back key alike.
    Callback<> buttonAction;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, errorMessage);
  WIRED(HidePagePopupButton, okBtn);
  WIRED(HidePagePopupButton, closeBtn);
};

}  // namespace Varek::View::Novel
