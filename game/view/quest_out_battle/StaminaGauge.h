#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/device/InputEvents.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::QuestOutBattle {

// The player's stamina. Bar and words follow the size that the gauge is given; its short name stands left of that.
class StaminaGauge : public Component {
 public:
  // Shows it now, and keeps it up to date whenever the gauge is shown.
  void SetStaminaPercentGaugeBar();
  void SetStaminaGaugeView(const Model::User::UserModel& user);

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDestroy() override;

 private:
  void OnInput(const InputEvent& event);
  Routine UpdateStamina();

  WIRED(Text, staminaNameText);
  WIRED(Image, staminaGauge);
  WIRED(Image, staminaGaugeBar);
  WIRED(Text, staminaValueText);

  TaskHandle updating;
  bool isStarted = false;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::StaminaGauge;
}
