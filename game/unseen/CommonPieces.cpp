// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CommonPieces.h"

#include <algorithm>
#include <numbers>

#include "engine/motion/Tween.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Common {

// Runs small pieces of a layout that mostly set themselves up: words that fade with a picture,
// letters by language, digits made of pictures, popup frames, a cooldown effect and canvas layers.
// Most set their look when they are created or enabled. The others wait for a call, and the
// cooldown then runs as a task over several frames.
void ImageGroup::OnCreate() {
  const LanguageType language = activeLanguage;
  isActive = language == LanguageType::Unknown || language == LocalizationManager::Language();
  originColor = MyText->Color();
  // OnUpdate skips inactive words, so they stay invisible.
  if (!isActive) MyText->SetColor({0, 0, 0, 0});
}

void ImageGroup::OnUpdate() {
  // Only the alpha follows the picture. The colour comes from OnCreate, so a colour set later is
  // overwritten in the next frame.
  if (isActive) MyText->SetColor({originColor.r, originColor.g, originColor.b, targetImage->Color().a});
}

void PullDownTextController::OnCreate() {
  switch (LocalizationManager::Language()) {
    case LanguageType::DE: curTextParticle = pullDown_de; break;
    case LanguageType::ES: curTextParticle = pullDown_es; break;
    case LanguageType::FR: curTextParticle = pullDown_fr; break;
    default: curTextParticle = pullDown;
  }
  // Turns off the other languages' letters, so that only the chosen ones show.
  for (Particles* each : {pullDown.Get(), pullDown_de.Get(), pullDown_es.Get(), pullDown_fr.Get()})
    each->GetObject().SetActive(each == curTextParticle.Get());
  for (const auto& particles : curTextParticle->GetObject().GetComponentsInChildren<Particles>(true)) particles->Play();
}

// Fills the pictures from the last to the first, one decimal digit each: 42 in three pictures
// gives 2, 4, 0 from the right, which reads 042. Digits beyond the number of pictures are dropped.
// The sample needs ten pictures, with 0 first.
void AbstractUITextView::setUITexTData(const Images& dataToNotify, const Images& sampleImage, int value, int maxValue) {
  // The inner max keeps the upper bound from falling below 0, which std::clamp doesn't allow.
  int rest = std::clamp(value, 0, std::max(maxValue, 0));
  for (size_t i = dataToNotify.size(); i-- > 0; rest /= 10)
    dataToNotify[i]->SetSprite(sampleImage[rest % 10]->Sprite());
}

// The sample digits are hidden, but Notify still takes their sprites.
void UITextView::OnCreate() {
  for (const auto& digit : FontContainer) digit->GetObject().SetActive(false);
}

void TabMenuOffButtonView::OnEnable() {
  imageTab->SetColor(Color::White());
  textShadow->SetEffectColor(Color::White());
  GetObject().GetTransform().SetLocalPosition({});
}

int DetailPopupFrameSize::oneLineTextLength() { return LocalizationManager::Language() == LanguageType::KR ? 22 : 55; }

void DetailPopupFrameSize::SetHeight(int textCount, std::string_view type) {
  constexpr float marginsOfButtons = 50 + 40;
  constexpr std::pair<HeightSize, ButtonPos> byLines[] = {{HeightSize::Line1, ButtonPos::Line1},
                                                          {HeightSize::Line2, ButtonPos::Line2},
                                                          {HeightSize::Line3, ButtonPos::Line3},
                                                          {HeightSize::Line4, ButtonPos::Line4},
                                                          {HeightSize::Line5, ButtonPos::Line5}};
  // Whole lines are counted from 0: at 55 units a line, 54 units give index 0 and Line1, and 120
  // give index 2 and Line3, which is 330 high. An art adds 120 + 90 with the default button
  // height, so its frame is 540 high.
  const auto lines = static_cast<size_t>(textCount / oneLineTextLength());
  // Longer texts all get the size for five lines.
  const auto [textHeight, buttonPos] = byLines[std::min(lines, std::size(byLines) - 1)];
  const bool isArt = type == "Art";
  const float height = static_cast<float>(textHeight) + (isArt ? buttonHeight + marginsOfButtons : 0);
  frameLeft->GetTransform().SetSize({widthBase, height});
  frameRight->GetTransform().SetSize({widthBase, height});
  if (isArt) ButtonList->GetTransform().SetAnchoredPosition({0, static_cast<float>(buttonPos)});
}

void SkillCardCoolTimeEffectView::ResetSkillCardCoolTimeEffect() {
  colorFilterImage->GetObject().SetActive(false);
  lightLineImage->GetObject().SetActive(false);
  colorFilterImage->SetColor(filterBlackColor);
  Cover(1);
}

// On an inactive object nothing starts, and onFinish isn't called either.
void SkillCardCoolTimeEffectView::ExecuteSkillCardCoolTimeEffect(float coolTime, Callback<> onFinish) {
  if (GetObject().IsActive()) StartTask(SkillCardCoolTimeEffect(coolTime, std::move(onFinish)));
}

Routine SkillCardCoolTimeEffectView::SkillCardCoolTimeEffect(float coolTime, Callback<> onFinish) {
  constexpr float FlashTime = 0.25f;
  ResetSkillCardCoolTimeEffect();
  colorFilterImage->GetObject().SetActive(true);
  lightLineImage->GetObject().SetActive(true);
  // The flash is part of the cooldown: 3 seconds are 2.75 of shrinking and 0.25 of flash. A
  // cooldown below 0.25 skips the shrinking but still takes the whole flash.
  co_await Tween::Value(1.0f, 0.0f, std::max(0.0f, coolTime - FlashTime), [this](float share) { Cover(share); })
      .SetEase(Ease::Linear)
      .SetTarget(this);
  lightLineImage->GetObject().SetActive(false);
  colorFilterImage->SetColor(filterWhiteColor->WithAlpha(0));
  // The shrinking has left the filter without height, so it must cover the card again for the
  // flash.
  Cover(1);
  // From 0 to pi the sine rises from 0 to 1 and falls back, so one tween fades the flash in and
  // out.
  const auto flash = [this](float angle) { colorFilterImage->SetAlpha(std::sin(angle)); };
  co_await Tween::Value(0.0f, std::numbers::pi_v<float>, FlashTime, flash).SetEase(Ease::Linear).SetTarget(this);
  ResetSkillCardCoolTimeEffect();
  if (onFinish) onFinish();
}

// At 0.4 the filter's anchors span from 0 to 0.4 of the height, and the line lies on that edge.
void SkillCardCoolTimeEffectView::Cover(float share) {
  colorFilterImage->GetObject().GetTransform().SetAnchors({0, 0}, {1, share});
  lightLineImage->GetObject().GetTransform().SetAnchors({0, share}, {1, share});
}

}  // namespace Varek::View::Common

namespace Varek::View::CommonCanvas {

Ref<Canvas> SceneCanvasRoot::GetCanvas(SceneCanvasType type) const {
  switch (type) {
    case SceneCanvasType::Back: return backCanvas;
    case SceneCanvasType::Main: return mainCanvas;
    case SceneCanvasType::Popup: return popupCanvas;
  }
  // Only for a value outside the enum. AddView and RemoveView use the canvas without a check, so
  // they need one of the three types.
  return {};
}

// The layer is emptied first, so the new view must not already be a child of it.
void SceneCanvasRoot::AddView(SceneObject& childObject, SceneCanvasType type) {
  RemoveView(type);
  childObject.SetParent(&GetCanvas(type)->GetObject(), false);
}

void SceneCanvasRoot::RemoveView(SceneCanvasType type) {
  const auto views = GetCanvas(type)->GetObject().Children();
  for (auto* view : views) view->Destroy();
}

}  // namespace Varek::View::CommonCanvas
