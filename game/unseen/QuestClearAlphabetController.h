// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/motion/Ease.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/unseen/MeshEffects.h"

namespace Varek::View::QuestBattle {

// An animated word in two parts: a controller that holds the timing for the whole word, and a
// tweener on each letter that does the fading. The controller hands text, size and timing to a
// tweener through SetAlphabet and SetTween, and later starts it with Run. SetTween has to come
// before Run, or the fade has a duration and delay of 0.
class QuestClearAlphabetTweener : public Component {
 public:
  void SetAlphabet(const std::string& str, int fontSize);
  void SetTween(float duration, float delay, Ease easeType);
  void Run();
  void Blend(Color from, Color to, float duration, float delay, Ease easeType);

 private:
  void OnCreate() override;

  WIRED_SELF(Text, targetText);
  WIRED_SELF(Effect::BlendColor, targetBlendColor);
  float fadeDuration{}, fadeDelay{};
  Ease fadeEase = Ease::Linear;
};

// A word in capitals that comes letter by letter whenever it is switched on, and may then fade or flare up.
class QuestClearAlphabetController : public Component {
 private:
  void OnCreate() override;
  void OnEnable() override;
  void AddLetter(const std::string& letter);
  void ScaleUp();

  // Copied once for each character of targetString, spaces included; its object's name becomes the
  // start of the copies' names.
  WIRED_TEMPLATE(QuestClearAlphabetTweener, alphabet);
  WIRED_SELF(CanvasGroup, canvasGroup);
  AUTHORED(std::string, targetString);
  AUTHORED(int, upperFontSize, 70);
  AUTHORED(int, lowerFontSize, 60);
  // With this and isScaleUp both off, the word stays visible once its letters are in.
  AUTHORED(bool, isFadeOut, false);
  AUTHORED(float, fadeTweenDuration, 0.2f);
  // Counted from totalDelay, not from enabling. With the defaults a single letter is complete at
  // 0.1 + 0.2 = 0.3, so the fade out starts at 0.7.
  AUTHORED(float, fadeTweenDelayOffset, 0.4f);
  AUTHORED(Ease, fadeEaseType, Ease::Linear);
  AUTHORED(bool, isScaleUp, false);
  AUTHORED(Vector2, scaleEndValue, Vector2{1.3f, 1.3f});
  AUTHORED(float, scaleTweenDuration, 0.2f);
  AUTHORED(float, scaleTweenDelayOffset, 0.2f);
  AUTHORED(Ease, scaleEaseType, Ease::Linear);
  AUTHORED(float, childTweenDuration, 0.2f);
  AUTHORED(float, childTweenDelayOffset, 0.1f);
  AUTHORED(Ease, childEaseType, Ease::Linear);
  AUTHORED(float, childBlendTweenDuration, 0.2f);
  AUTHORED(float, childBlendTweenDelayOffset, 0.1f);
  AUTHORED(Ease, childBlendEaseType, Ease::Linear);
  AUTHORED(Color, childBlendStartColor, Color::Black());
  AUTHORED(Color, childBlendEndColor, Color::White());
  std::vector<Ref<QuestClearAlphabetTweener>> tweenerList;
  // During OnCreate this is the start of the latest letter, and afterwards the end of the last
  // letter's fade. OnEnable only reads it, so showing the word again does not lengthen the delays.
  float totalDelay{};
};

}  // namespace Varek::View::QuestBattle
