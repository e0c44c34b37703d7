/*
 * Shows the player's stamina as a bar and a number and fetches it again every 30 seconds. The
 * first call of SetStaminaPercentGaugeBar starts this; from then on being enabled or coming back
 * from a pause restarts it.
 */
#include "game/view/quest_out_battle/StaminaGauge.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::QuestOutBattle {

void StaminaGauge::OnCreate() {
  staminaNameText->SetText(LocalizationManager::SetApTextByLocalize());
  Input::OnEvent().Add({this, &StaminaGauge::OnInput});
}

void StaminaGauge::OnDestroy() { Input::OnEvent().Remove({this, &StaminaGauge::OnInput}); }

void StaminaGauge::OnEnable() {
  // Before the first explicit request, enabling the gauge fetches nothing.
  if (isStarted) SetStaminaPercentGaugeBar();
}

void StaminaGauge::OnInput(const InputEvent& event) {
  const auto* pause = std::get_if<PauseEvent>(&event);
  if (pause && !pause->paused && isStarted) SetStaminaPercentGaugeBar();
}

void StaminaGauge::SetStaminaPercentGaugeBar() {
  isStarted = true;
  // Stopping the old task first keeps two loops from running side by side. On an inactive object
  // none is started, and OnEnable catches up later.
  updating.Stop();
  if (GetObject().IsActive()) updating = StartTask(UpdateStamina());
}

Routine StaminaGauge::UpdateStamina() {
  constexpr double interval = 30;
  for (;;) {
    // Set before the fetch, so that its time counts: after a fetch of 4 seconds the wait is 26.
    const double next = Time::RealNow() + interval;
    if (const auto user = co_await UserModelRepository::GetUserData()) SetStaminaGaugeView(*user);
    co_await Until([=] { return Time::RealNow() >= next; });
  }
}

void StaminaGauge::SetStaminaGaugeView(const UserModel& user) {
  const int current = user.Stamina(), most = user.staminaMax;
  const std::string count = ToStringExtand::ToStringWithComma(current);
  // The comparison caps the bar at full, as for 150 of 120, and avoids dividing by 0 when both are
  // 0.
  staminaGaugeBar->SetFillAmount(current >= most ? 1 : static_cast<float>(current) / most);
  staminaValueText->SetText((current > most ? "<color=#FF4F00FF>" + count + "</color>" : count) + "/" +
                            ToStringExtand::ToStringWithComma(most));
}

}  // namespace Varek::View::QuestOutBattle
