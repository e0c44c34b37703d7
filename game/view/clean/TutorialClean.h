#pragma once
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// What a new player is told during the first cleaning. Places are those within the overlay.
namespace Varek::View::Clean {

// The words of an overlay, with a life of their own.
class TutorialGuideText : public Component {
 public:
  void EndTalk() { animator->SetBool("TalkEnd", true); }

 private:
  WIRED(Text, words);
  WIRED_SELF(Animator, animator);
};

class TutorialOverlay : public Component {
 public:
  void End();

 protected:
  WIRED(TutorialGuideText, guideText);
  WIRED_SELF(Animator, animator);
};

// A hand taps three enemies, one after the other.
class TutorialClean01 : public TutorialOverlay {
 public:
  void HandMoveStart(Vector2 p1, Vector2 p2, Vector2 p3);

 private:
  Routine MainTask();
  void LeaveMark();

  WIRED(Image, pointHand);
  WIRED_TEMPLATE(Image, targetMark);
  std::array<Vector2, 3> pos;
};

// The clock stands between two waves, and the gauges fill.
class TutorialClean02 : public TutorialOverlay {
 public:
  Ref<SceneObject> GaugePointUp() const { return &gaugePointUp->GetObject(); }

 private:
  WIRED(Image, gaugePointUp);
};

// Everything is dark but for the character, which waits to be touched.
class TutorialClean03 : public TutorialOverlay {
 public:
  Ref<SceneObject> Black() const { return &black->GetObject(); }

 private:
  void OnCreate() override { guideText->GetObject().SetAsLastSibling(); }

  WIRED(Image, black);
};

}  // namespace Varek::View::Clean
