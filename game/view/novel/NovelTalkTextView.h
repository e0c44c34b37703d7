#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Novel {

// A change over time that can be held, which a tween can't. Its owner lets it run from OnUpdate.
class HoldableMotion {
 public:
  // The function gets the share of the time that has passed, 1 at last. What ran before ends without its callback.
  void Start(double seconds, std::function<void(float)> show, Callback<> callback = {});
  void Update();
  void Complete();
  bool IsRunning() const { return static_cast<bool>(show); }

  bool isHeld = false;

 private:
  std::function<void(float)> show;
  Callback<> callback;
  double duration = 0, elapsed = 0;
};

// A text that is typed, at so many seconds a character.
class NovelTalkTextView : public Component {
 public:
  // It begins to type whatever the two flags say.
  void SetView(const std::string& text, float orderDelayDuration, Callback<> callback = {});
  void ImmediateVisible() { textSequence.Complete(); }
  bool IsPlaying() const { return textSequence.IsRunning(); }
  // The typing holds while either is set.
  void SetPause(bool value);
  void SetWait(bool value);

 protected:
  void OnUpdate() override { textSequence.Update(); }

 private:
  WIRED_SELF(Text, talkText);
  HoldableMotion textSequence;
  std::string words;
  bool isWait = false, isPause = false;
};

// The novel lies on its side.
struct NovelViewUtil {
  // The target gets the screen's size, with width and height swapped.
  static void SpreadRectTransform(SceneObject& target);
  // Of an object that is stretched over its parent.
  static void HorizontalRotationRectTransform(Transform& rt);
  static void ReturnVerticalRectTransform(Transform& rt);
  // Once more for one that lies on its side, as the window may have another shape by now.
  static void FitSideways(Transform& rt);
};

}  // namespace Varek::View::Novel
