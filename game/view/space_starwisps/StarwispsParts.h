#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/PointerEvents.h"
#include "game/net/space_starwisps/SpaceStarwispsApi.h"

// What lies over the stage of the shooting game.
namespace Varek::View::SpaceStarwisps {

// A number of digit pictures, of which the lowest nine show.
class ScoreSpriteController : public Component {
 public:
  void InitPoint(int point);

 private:
  void OnStart() override { InitPoint(shown); }

  AUTHORED(std::vector<std::string>, nums);
  WIRED_TEMPLATE(Image, numPrefab);
  int shown{};
};

class CreditSpriteController : public Component {
 public:
  void InitCredit(int credit);

 private:
  AUTHORED(std::vector<std::string>, nums);
  WIRED(Image, numTarget);
};

// Tells the screen how far a finger has dragged it, and shows where it leans.
class JoystickController : public Component, public IDrag, public IEndDrag {
 public:
  void Lean(float direction);  // 0: upright

 private:
  void OnDrag(const Pointer& pointer) override;
  void OnEndDrag(const Pointer& pointer) override;

  WIRED(SceneObject, joyStickShadow);
  WIRED(SceneObject, joyStickPart);
};

// Fires as soon as a finger touches it, whichever that is: another one may be on the joystick.
class ShotTrigger : public Button {
 public:
  Event<> onTouch;

  void OnPointerDown(const Pointer& pointer) override {
    Button::OnPointerDown(pointer);
    if (CanInteract()) onTouch();
  }
};

class TalkViewPopupController : public Component {
 public:
  void SetCharacter(int charNum);  // from 0
  void SetText(const std::string& text) { talkText->SetText(text); }
  void Close() { animator->SetBool("Out", true); }

 private:
  void OnCreate() override { talkText->SetText(""); }

  WIRED(Image, characterPic);
  WIRED(Text, talkText);
  WIRED_SELF(Animator, animator);
  AUTHORED(std::vector<std::string>, characterImage);
};

// Speaks the lines of a play, each letter by letter in a bubble of its own.
class StarwispsTalk : public Component {
 public:
  using StoryInfo = Net::Http::SpaceStarwisps::StoryInfo;

  void Begin(std::vector<StoryInfo> lines, float startDelay, std::function<bool()> isPlayTime);

 private:
  static constexpr float talkContinueTime = 0.1f, pauseBetweenLines = 2;

  Routine Speak(float startDelay);

  WIRED_TEMPLATE(TalkViewPopupController, talkPrefab);
  std::vector<StoryInfo> storyInfo;
  std::function<bool()> isPlayTime;
  TaskHandle talk;
};

// What a hit has brought; it rises and goes.
class PointText : public Component {
 public:
  void Show(int points, Vector2 screenPlace);

 private:
  WIRED_AS(Text, text, "Point");
};

}  // namespace Varek::View::SpaceStarwisps
