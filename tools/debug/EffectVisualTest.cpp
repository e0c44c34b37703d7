/*
 * Lets a developer fire a row of three effects by button and, with the toggle on, again every two
 * seconds. The controller creates the effects below the tested component, and its button and
 * toggle only set that component's flags. The component's next update acts on them, so the toggle
 * alone starts nothing.
 */
#include "engine/core/scene/DeveloperScenes.h"
#include "engine/effects/Effect.h"
#include "engine/ui/control/Toggle.h"
#include "tools/debug/TestRovizuviController.h"

namespace Varek::Test {

// Fires all effects that stand directly below it.
class EffectVisualTest : public Component {
 public:
  bool showEffect = false;  // once
  bool loopCheck = false;   // again and again
  int triggerNum = 1;

 protected:
  void OnUpdate() override {
    // Reading the flag also clears it, so one press fires once and not in every frame.
    if (!std::exchange(showEffect, false)) return;
    // Asked anew at each firing: after the toggle goes off, a pause already running still ends in
    // one last firing.
    if (loopCheck) StartTask(ShowAgain());
    for (const SceneObject* child : GetObject().Children())
      if (const auto effect = child->GetComponent<Effect>()) effect->Trigger(triggerNum);
  }

 private:
  Routine ShowAgain() {
    constexpr double pause = 2;
    co_await Seconds(pause);
    showEffect = true;
  }
};

// The scene "EffectVisualTest": those of the program.
class EffectVisualTestController : public Controller::Common::TestRovizuviController {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }

 private:
  void OnStart() override {
    constexpr float unitsBetween = 5;
    constexpr const char* names[] = {"hit-slash", "heal", "treasure"};
    for (int i = 0; const char* name : names) {
      const auto effect = Effect::Create(EffectData::BuiltIn(name), &effects->GetObject());
      // With i from 0 to 2, x becomes -5, 0 and 5, which centres the row.
      effect->GetObject().GetTransform().SetLocalStagePosition({unitsBetween * static_cast<float>(i++ - 1), 0, 0});
    }
    showButton->onClick.Add([this] { effects->showEffect = true; });
    loopToggle->onValueChanged.Add([this](bool isOn) { effects->loopCheck = isOn; });
  }

  WIRED(EffectVisualTest, effects);
  WIRED(Button, showButton);
  WIRED(Toggle, loopToggle);
};

DEVELOPER_SCENE("EffectVisualTest", EffectVisualTestController);

}  // namespace Varek::Test
