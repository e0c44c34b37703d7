#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Graphic.h"
#include "game/Varek.h"

namespace Varek::View::LifeTime {

// Lets the graphic on its object flicker between two colours, for as long as it is enabled.
class FlashingUIElement : public Component {
 public:
  // A quick flicker of white, with times of its own.
  void Set(float maxFlashingDuration);
  void Flash();
  void EndFlash();  // comes to rest in plain white

  AUTHORED(float, Duration, 5.0f);  // from one colour to the other
  AUTHORED(float, Smoothness, 0.02f);
  AUTHORED(float, StartTime, 0.0f);
  AUTHORED(float, WaitBeforeRepeating, 5.0f);
  AUTHORED(bool, WaitBetweenloop, false);
  AUTHORED(Color, StartColor, Color::White());
  AUTHORED(Color, EndColor, Color::White());

 protected:
  void OnCreate() override { ShowStartColor(); }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Run(Routine task);
  Routine KeepFlashing(double delay);
  Routine Blend(Color from, Color to);
  void ShowStartColor();

  TaskHandle flashing;
};

}  // namespace Varek::View::LifeTime
