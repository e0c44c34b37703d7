/*
 * Lets the player pick a step of a step-up series and lists the lines that belong to it. The main
 * view numbers its toggles from 1 and keeps the chosen step apart from the one that is drawn next.
 * A toggle takes touches while it is neither chosen nor complete. The group view stacks bonus
 * lines and shrinks them together to its own height; its Init has to clear the old lines before
 * AddText brings new ones.
 */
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
  // An unsupported count becomes 0, which hides the toggles, as their steps start at 1, and keeps
  // Flick from dividing by zero.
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
    // Reaching the last step doesn't complete it. With maxStep 3 and step 3, toggles 1 and 2 are
    // complete, and 3 waits for isComplete.
    toggle->SetCompleteUI(toggle->Index() == maxStep ? isComplete : toggle->Index() < step);
  }
}

int GachaPickupStepupToggleMainView::Flick(bool isLeftFlick) {
  // Counting from 0 inside the remainder joins the ends. With five steps a left flick from 1 gives
  // (0 + 4) % 5 + 1 = 5, and a right flick from 5 gives (4 + 1) % 5 + 1 = 1.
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
  FitHeight();
}

// Longer texts get smaller, so that they need no third line.
void GachaPickupStepupBonusTextView::FitHeight() {
  constexpr float heightPerLine = 30;
  constexpr int mostLines = 2;
  // The lines are counted at the height for two, and a text with fewer goes back to 30.
  height = heightPerLine * mostLines;
  SetShare(1);
  if (bonusText->GetLayout().LineCount() >= mostLines) return;
  height = heightPerLine;
  SetShare(1);
}

void GachaPickupStepupBonusTextView::SetShare(float ofHeight) {
  Transform& line = GetObject().GetTransform();
  line.SetSize({line.Size().x, height * ofHeight});
}

void GachaPickupStepupVerticalGroupView::Init() { DestroyCopies(bonusTextViewList); }

// Where there are many lines, all of them get smaller, so that none lies on what stands below.
void GachaPickupStepupVerticalGroupView::AddText(const std::string& text, bool isAppeal) {
  bonusTextViewList.push_back(AddCopy(Ref<GachaPickupStepupBonusTextView>(stepupBonusTextViewPrefab)));
  bonusTextViewList.back()->SetUI(text, isAppeal);
  const auto gaps = static_cast<float>(bonusTextViewList.size() - 1);
  const float room = GetObject().GetTransform().Size().y - gaps * lineLayout->Spacing();
  float wanted = 0;
  // Height() is what a line asked for, not its shrunken size, so shares don't build up from call
  // to call. With 100 of room, lines of 60, 60 and 30 get a share of 2/3: 40, 40 and 20.
  for (const auto& line : bonusTextViewList) wanted += line->Height();
  for (const auto& line : bonusTextViewList) line->SetShare(std::min(1.0f, room / wanted));
}

}  // namespace Varek::View::Gacha
