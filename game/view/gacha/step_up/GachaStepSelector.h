#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/common/button/BaseButton.h"

// The steps of a series that is drawn in steps, and what each of them promises. Steps count from 1.
namespace Varek::View::Gacha {

class GachaPickupStepupToggleView : public BaseButton<IGachaEventHandler> {
 public:
  void Init(int index);
  void SetUI(bool isOn);
  void SetCurrentStep(bool enable) { toggleOnForegroundImage->GetObject().SetActive(enable); }
  void SetCompleteUI(bool isComplete);
  int Index() const { return index; }

 private:
  void Execute(IGachaEventHandler& controller) override { controller.OnGachaStepupButtonClick(index); }
  void UpdateTouch() { SetInteractable(!isOn && !isComplete); }

  WIRED(Image, toggleOnBackgroundImage);
  WIRED(Text, stepText);
  WIRED(Image, toggleOnForegroundImage);  // the step that is drawn next
  WIRED(Image, competeIconImage);
  int index = 0;
  bool isOn = false, isComplete = false;
};

// Chooses one of three or five steps. A series with any other number has no selector.
class GachaPickupStepupToggleMainView : public Component {
 public:
  static constexpr int defaultSelectedStep = 1;

  void Init(int maxStep);
  void Select(int selectedIndex);
  void SetCurrentStep(int step, bool isComplete);
  int Flick(bool isLeftFlick);                 // the step that is chosen now
  static std::string GetStepString(int step);  // "STEP 2"

 private:
  WIRED_LIST(GachaPickupStepupToggleView, stepupToggleView, 5);
  int maxStep = 0, currentSelectedIndex = defaultSelectedStep;
};

class GachaPickupStepupBonusTextView : public Component {
 public:
  void SetUI(const std::string& bonusStr, bool isNormal);
  float Height() const { return height; }  // that its text asks for
  void SetShare(float ofHeight);

 private:
  void FitHeight();

  WIRED(Text, bonusText);
  WIRED(Image, normalIconImage);
  WIRED(Image, redIconImage);
  float height = 0;
};

// The lines of one step.
class GachaPickupStepupVerticalGroupView : public Component {
 public:
  void Init();
  void AddText(const std::string& text, bool isAppeal);

 private:
  WIRED_SELF(VerticalLayout, lineLayout);
  WIRED_TEMPLATE(GachaPickupStepupBonusTextView, stepupBonusTextViewPrefab);
  std::vector<Ref<GachaPickupStepupBonusTextView>> bonusTextViewList;
};

}  // namespace Varek::View::Gacha
