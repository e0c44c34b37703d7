#include "game/view/gacha/step_up/GachaStepSelector.h"

#include "engine/core/Log.h"
#include "engine/render/text/TextLayout.h"
#include "game/config/gacha/GachaContext.h"
#include "game/config/gacha/GachaTexts.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Gacha {

void GachaPickupStepupToggleView::Init(int index) {
  this->index = index;
  stepText->SetText(std::to_string(index));
  SetUI(false);
  SetCompleteUI(false);
  SetCurrentStep(false);
}

void GachaPickupStepupToggleView::SetUI(bool isOn) {
  this->isOn = isOn;
  toggleOnBackgroundImage->GetObject().SetActive(isOn);
  UpdateTouch();
}

void GachaPickupStepupToggleView::SetCompleteUI(bool isComplete) {
  this->isComplete = isComplete;
  competeIconImage->GetObject().SetActive(isComplete);
  UpdateTouch();
}

void GachaPickupStepupToggleMainView::Init(int maxStep) {
  using Step = GachaContext::GachaStep;
  const bool isSupported =
      static_cast<Step>(maxStep) == Step::ThreeSteps || static_cast<Step>(maxStep) == Step::FiveSteps;
  if (!isSupported) Log::Error("Invalid ステップ数：{}", maxStep);
  this->maxStep = isSupported ? maxStep : 0;
  for (int step = 1; const auto& toggle : stepupToggleView) {
    toggle->GetObject().SetActive(step <= this->maxStep);
    toggle->Init(step++);
  }
  Select(defaultSelectedStep);
}

void GachaPickupStepupToggleMainView::Select(int selectedIndex) {
  currentSelectedIndex = selectedIndex;
  for (const auto& toggle : stepupToggleView) toggle->SetUI(toggle->Index() == selectedIndex);
}

void GachaPickupStepupToggleMainView::SetCurrentStep(int step, bool isComplete) {
  for (const auto& toggle : stepupToggleView) {
    toggle->SetCurrentStep(toggle->Index() == step);
    toggle->SetCompleteUI(toggle->Index() == maxStep ? isComplete : toggle->Index() < step);
  }
}

int GachaPickupStepupToggleMainView::Flick(bool isLeftFlick) {
  if (maxStep > 0) Select((currentSelectedIndex - 1 + (isLeftFlick ? maxStep - 1 : 1)) % maxStep + 1);
  return currentSelectedIndex;
}

std::string GachaPickupStepupToggleMainView::GetStepString(int step) {
  constexpr TextKey texts[] = {{50591}, {50593}, {50594}, {50595}, {50592}};
  return step >= 1 && step <= static_cast<int>(std::size(texts)) ? texts[step - 1]() : "";
}

void GachaPickupStepupBonusTextView::SetUI(const std::string& bonusStr, bool isNormal) {
  bonusText->SetText(isNormal ? bonusStr : Config::Gacha::GachaTexts::GetRedString(bonusStr));
  normalIconImage->GetObject().SetActive(isNormal);
  redIconImage->GetObject().SetActive(!isNormal);
}

// Longer texts get smaller, so that they need no third line.
void GachaPickupStepupBonusTextView::FitHeight() {
  constexpr float heightPerLine = 30;
  constexpr int mostLines = 2;
  Transform& line = GetObject().GetTransform();
  line.SetSize({line.Size().x, heightPerLine * mostLines});
  if (bonusText->GetLayout().LineCount() < mostLines) line.SetSize({line.Size().x, heightPerLine});
}

void GachaPickupStepupVerticalGroupView::Init() { DestroyCopies(bonusTextViewList); }

void GachaPickupStepupVerticalGroupView::AddText(const std::string& text, bool isAppeal) {
  bonusTextViewList.push_back(AddCopy(Ref<GachaPickupStepupBonusTextView>(stepupBonusTextViewPrefab)));
  bonusTextViewList.back()->SetUI(text, isAppeal);
  ShareRoom();
}

// Where there are many lines, all of them get smaller, so that none lies on what stands below.
void GachaPickupStepupVerticalGroupView::ShareRoom() {
  float wanted = 0, room = GetObject().GetTransform().Size().y + lineLayout->Spacing();
  for (const auto& line : bonusTextViewList) {
    line->FitHeight();
    wanted += line->GetObject().GetTransform().Size().y;
    room -= lineLayout->Spacing();
  }
  if (wanted <= room) return;
  for (const auto& line : bonusTextViewList) {
    Transform& place = line->GetObject().GetTransform();
    place.SetSize({place.Size().x, place.Size().y * room / wanted});
  }
}

}  // namespace Varek::View::Gacha
