#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/view/life_time/FlashingUIElement.h"

namespace Varek::View::LifeTime {

// A drum of the counter.
class LifeTimeDigitView : public Component {
 public:
  // Rolls, and settles some time after stopAnimation. A broken one never rolls; the last one first stops on a wrong
  // digit.
  void SetAnimation(float stopAnimation, int trueDigit, bool broken, bool last);
  void SetDigit();  // any
  void Flicker(float maxFlashingDuration);
  void EndFlicker() { flashingUIElement->EndFlash(); }

 protected:
  void OnCreate() override;

 private:
  Routine Roll();
  Routine Settle(double seconds, int trueDigit, bool last);
  void Show(int value) { digit->SetText(std::to_string(value)); }

  WIRED(Text, digit);
  Ref<FlashingUIElement> flashingUIElement;
};

// The counter that the title shows once a day.
class LifeTimeView : public Component {
 public:
  static constexpr int DigitCount = 10;

  // Shows itself, rolls to the number and fades away.
  Routine SetUI(std::string lifeTime);
  // The first ten digits, padded with zeros; all zeros for what is no number.
  static std::string SetDauMeterNumerics(std::string_view lifeTime);

 private:
  void StartDigits(const std::string& digits);

  WIRED_SELF(CanvasGroup, canvasGroup);
  WIRED(Text, titleText);
  WIRED(Text, unitText);
  WIRED_LIST(LifeTimeDigitView, lifeTimeNumerics, DigitCount);
};

}  // namespace Varek::View::LifeTime
