/*
 * Declares the page of the novel and the pieces it is built from. The page wires up the stills,
 * the talk window and the log and settings windows, and its owner works on these directly; the
 * page itself adds the turning and the fades. Buttons do nothing on their own but pass taps to
 * INovelEventHandler. The still and talk views each own a HoldableMotion that they advance in
 * OnUpdate, and their Is... methods tell whether it still runs.
 */
#pragma once
#include <map>

#include "engine/motion/Tween.h"
#include "engine/ui/ScreenTurn.h"
#include "game/view/novel/NovelTalkTextView.h"
#include "game/view/novel/NovelWindows.h"

namespace Varek::View::Novel {

// The handler's method is the template argument, so this button and the ones below need no code of
// their own.
class NovelNextButton : public ClickButton<&INovelEventHandler::OnNextButton> {};
class NovelHideButton : public ClickButton<&INovelEventHandler::OnHideButton> {};
class NovelLogButton : public ClickButton<&INovelEventHandler::OnLogButton> {};
class NovelConfigButton : public ClickButton<&INovelEventHandler::OnConfigOpenButton> {};

class NovelAutoButton : public ClickButton<&INovelEventHandler::OnAutoButton> {
 public:
  // Changes the look alone; whether auto mode is on isn't stored here.
  void SetAuto(bool on);
};

// The error is fixed at compile time, so one Execute serves all three buttons below and the popup
// can still tell them apart.
template <NovelError error>
class NovelDummyButton : public BaseButton<INovelEventHandler> {
  void Execute(INovelEventHandler& controller) override { controller.OnShowDummyPopup(error); }
};
class NovelSaveButton : public NovelDummyButton<NovelError::Save> {};
class NovelLoadButton : public NovelDummyButton<NovelError::Load> {};
class NovelSkipButton : public NovelDummyButton<NovelError::Skip> {};

class NovelImageView : public Component {
 public:
  // In the sprite's own size; without one nothing shows.
  void SetView(SpritePtr sprite, float x, float y);

 private:
  WIRED_SELF(Image, image);
};

// The stills of a page, in layers that are zoomed together.
class NovelStillView : public Component {
 public:
  // Has to come before SetView, which finds just the orders known from here and drops a sprite for
  // another order with a log entry.
  void Init(const std::vector<NovelImageMstModel>& imageMstModelList);
  void SetView(SpritePtr sprite, float x, float y, int order);
  void Reset();
  void Zoom(float x, float y, float scale, float duration, Callback<> callback = {});
  bool IsZooming() const { return zoomSequence.IsRunning(); }
  // The nearest place at which the lowest still leaves no gap.
  Vector2 CheckZoomPosition(float x, float y, float scale) const;
  // Holds the zoom in progress. Start clears the flag, so a zoom begun later has to be held anew.
  void SetPause(bool pause) { zoomSequence.isHeld = pause; }

 protected:
  void OnUpdate() override { zoomSequence.Update(); }

 private:
  WIRED_TEMPLATE(NovelImageView, imageTemplate);
  // The map is sorted, so its first entry is the lowest still, the one CheckZoomPosition measures.
  std::map<int, Ref<NovelImageView>> imageDictionary;  // by order
  HoldableMotion zoomSequence;
};

// The name above a text. An empty name switches the whole object off, so a nameless line needs no
// other call to hide it.
class NovelNameWindowView : public Component {
 public:
  void SetNameSprite(SpritePtr sprite) { nameImage->SetView(std::move(sprite), 0, 0); }
  void SetNameText(const std::string& text);

 private:
  WIRED(NovelImageView, nameImage);
  WIRED(Text, nameText);
};

// What shakes of the talk window, and what is hidden of it.
class NovelTalkWindowFrame : public Component {
 public:
  WIRED(NovelNameWindowView, nameWindow);
  WIRED(NovelTalkTextView, talkText);
  WIRED(SceneObject, arrowIcon);
  WIRED(NovelSaveButton, saveButton);
  WIRED(NovelLoadButton, loadButton);
  WIRED(NovelSkipButton, novelSkipButton);
  WIRED(NovelAutoButton, autoButton);
  WIRED(NovelLogButton, logButton);
  WIRED(NovelConfigButton, configButton);
  WIRED(NovelHideButton, hideButton);
};

// Drives the text, the shake and the controls around them. Hiding switches off the frame and not
// this object, whose OnUpdate advances the shake.
class NovelTalkWindowView : public Component {
 public:
  void Init();
  // Also takes the arrow away. The callback comes when the text is complete, whether typed to the
  // end or shown at once by ImmediateVisibleText.
  void SetText(const std::string& text, float orderDelayDuration, Callback<> callback = {});
  bool IsPlayingText() const { return frame->talkText->IsPlaying(); }
  void ImmediateVisibleText() { frame->talkText->ImmediateVisible(); }
  // A wish to show the arrow is ignored while text is being typed, so it has to be repeated
  // afterwards. The callback of SetText is a fit place, as the typing no longer counts as running
  // by then.
  void SetVisibleArrowIcon(bool show) { frame->arrowIcon->SetActive(show && !IsPlayingText()); }
  // Auto mode takes away the arrow and the hide button; leaving it brings the arrow back just if
  // no text is being typed.
  void SetAuto(bool on);
  void SetPause(bool pause);
  void SetWait(bool wait) { frame->talkText->SetWait(wait); }
  void Shake(float duration, Callback<> callback = {});
  bool IsShaking() const { return shakeSequence.IsRunning(); }
  void SetVisible(bool isVisible) { frame->GetObject().SetActive(isVisible); }
  bool IsVisible() const { return frame->GetObject().IsActiveSelf(); }
  NovelNameWindowView& NameWindow() const { return *frame->nameWindow; }

 protected:
  void OnUpdate() override { shakeSequence.Update(); }

 private:
  WIRED(NovelTalkWindowFrame, frame);
  HoldableMotion shakeSequence;
};

// All of a page, from the back to the front. It lies on its side between Init and Final.
class NovelPageView : public Component {
 public:
  // The rotation is relative, -90 here and +90 in Final, so the two have to be called in pairs.
  void Init() { NovelViewUtil::HorizontalRotationRectTransform(GetObject().GetTransform()); }
  void Final() { NovelViewUtil::ReturnVerticalRectTransform(GetObject().GetTransform()); }
  // In a window the player can't turn the scene upright, so the picture turns.
  void Turn(bool value) { ScreenTurn::ShowSideways(value); }
  Tween FadeIn(float duration);  // out of white
  Tween FadeOut(float duration, const Color& color);

  WIRED(NovelStillView, stillView);
  WIRED(NovelNextButton, nextButton);
  WIRED(NovelTalkWindowView, talkWindow);
  WIRED(NovelLogWindowView, logWindow);
  WIRED(NovelConfigWindowView, configWindow);

 protected:
  // The sideways picture is set through a static call and would outlast the page.
  void OnDestroy() override { Turn(false); }

 private:
  Tween Fade(const Color& from, float endValue, float duration);

  WIRED(Image, fadeImage);
};

}  // namespace Varek::View::Novel
