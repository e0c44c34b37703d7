// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/QuestClearAlphabetController.h"

#include "engine/data/Text.h"
#include "engine/motion/Tween.h"
#include "game/config/ViewDefine.h"

namespace Varek::View::QuestBattle {

// Builds a word from one text object per letter and fades the letters in one after another, after
// which the whole may fade out or grow and flash. The controller makes the letters in OnCreate and
// adds up their delays in totalDelay; OnEnable then replays them, so the letters and delays must
// exist before it runs. Each tweener changes the colour of its own letter, while the controller
// changes the alpha and scale they share.
void QuestClearAlphabetTweener::OnCreate() {
  targetText->SetColor(Config::ViewDefine::alphaWhite);
  targetBlendColor->blendMode = Effect::BlendColor::BlendMode::Additive;
  targetBlendColor->color = Color::Black();
}

void QuestClearAlphabetTweener::SetAlphabet(const std::string& str, int fontSize) {
  targetText->SetText(str);
  targetText->SetFontSize(static_cast<float>(fontSize));
}

void QuestClearAlphabetTweener::SetTween(float duration, float delay, Ease easeType) {
  fadeDuration = duration;
  fadeDelay = delay;
  fadeEase = easeType;
}

void QuestClearAlphabetTweener::Run() {
  // Tweens left from an earlier showing are stopped before the text goes back to its start colour,
  // so that an old fade does not write over it.
  Tween::Kill(GetObject());
  GetObject().SetActive(true);
  targetText->SetColor(Config::ViewDefine::alphaWhite);
  Tween::Fade(targetText, 1, fadeDuration).SetEase(fadeEase).SetDelay(fadeDelay);
}

void QuestClearAlphabetTweener::Blend(Color from, Color to, float duration, float delay, Ease easeType) {
  // Set at once, so that the start colour already holds during the delay, before the tween writes
  // its first value.
  targetBlendColor->color = from;
  const auto set = [this](Color now) { targetBlendColor->color = now; };
  Tween::Value(from, to, duration, set).SetTarget(this).SetEase(easeType).SetDelay(delay);
}

void QuestClearAlphabetController::OnCreate() {
  for (int i = 0; i < Utf16Length(targetString.Get()); i++) AddLetter(Substring(targetString.Get(), i, 1));
  // The delays are starting times, so the last letter's own fade is added to get the moment the
  // word is complete. With the defaults, "AB C" starts its letters at 0.1, 0.2, 0.2 for the space
  // and 0.3, and the total is 0.5.
  totalDelay += childTweenDuration;
}

void QuestClearAlphabetController::AddLetter(const std::string& letter) {
  const bool isSpace = IsBlank(letter);
  const std::string shown = isSpace ? " " : ToUpper(letter);
  // Added before the letter is set up, so the first letter waits too. A space adds nothing and
  // shares the delay of the letter before it.
  if (!isSpace) totalDelay += childTweenDelayOffset;
  const auto tweener = tweenerList.emplace_back(Instantiate(alphabet, &GetObject()));
  tweener->GetObject().SetName(alphabet->GetObject().Name() + "_" + (isSpace ? "SPACE" : shown));
  // Compares the letter as authored, not the capital shown: "Q" differs from "q" and gets
  // upperFontSize, while "u" appears as "U" in lowerFontSize. Digits and spaces have no lower case
  // and get lowerFontSize.
  tweener->SetAlphabet(shown, letter != ToLower(letter) ? upperFontSize : lowerFontSize);
  tweener->SetTween(childTweenDuration, totalDelay, childEaseType);
}

void QuestClearAlphabetController::OnEnable() {
  Tween::Kill(GetObject());
  for (const auto& tweener : tweenerList) tweener->Run();
  // Either ending leaves the group at alpha 0, so without this the word would stay invisible at
  // its next showing.
  if (isFadeOut || isScaleUp) canvasGroup->SetAlpha(1);
  if (isFadeOut)
    Tween::Fade(canvasGroup, 0, fadeTweenDuration).SetEase(fadeEaseType).SetDelay(totalDelay + fadeTweenDelayOffset);
  if (isScaleUp) ScaleUp();
}

void QuestClearAlphabetController::ScaleUp() {
  const float delay = totalDelay + scaleTweenDelayOffset;
  // The previous showing ended at scaleEndValue, so the growth has to start over from 1.
  GetObject().GetTransform().SetScale({1, 1});
  Tween::Scale(GetObject(), scaleEndValue.Get(), scaleTweenDuration).SetEase(scaleEaseType).SetDelay(delay);
  Tween::Fade(canvasGroup, 0, scaleTweenDuration).SetEase(scaleEaseType).SetDelay(delay);
  for (const auto& tweener : tweenerList) {
    tweener->Blend(childBlendStartColor, childBlendEndColor, childBlendTweenDuration,
                   totalDelay + childBlendTweenDelayOffset, childBlendEaseType);
  }
}

}  // namespace Varek::View::QuestBattle
