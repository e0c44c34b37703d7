#include "game/view/gvg_battle/GvgBattleStartAnimationView.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/LoadedConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/config/FeatureSections.h"

namespace Varek::View::GvgBattle {

static constexpr double startDuration = 3;  // by which it follows the start, for who fights

// Seconds until the battle starts, on the clock by which the player sees it.
static double SecondsToStart(bool isRealTimeSpectator) {
  const auto battle = Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
  if (!battle) return 0;
  const DateTime now =
      isRealTimeSpectator
          ? ServerTime::Now().AddSeconds(-LoadedConfig::Get<Net::Http::Config::VOZQualifierConfig>().battleDelayTime)
          : battle.Time();
  return (battle.StartTime() - now).TotalSeconds();
}

void GvgBattleStartAnimationView::OnCreate() {
  observables->OnStateMachineExitObservable.Add([this] { GetObject().Destroy(); });
  animator->SetEnabled(false);
}

// The task is the screen's: it goes on while the display hides this view.
void GvgBattleStartAnimationView::StartAnimation(bool isSpectate, bool isRealTimeSpectator) {
  countDownCoroutine.Stop();
  if (SecondsToStart(isRealTimeSpectator) > 0)
    countDownCoroutine = CurrentScreen::Run(CountDown(isSpectate, isRealTimeSpectator));
}

Routine GvgBattleStartAnimationView::CountDown(bool isSpectate, bool isRealTimeSpectator) {
  co_await Seconds(1);
  const double remaining = SecondsToStart(isRealTimeSpectator);
  if (remaining > 0) co_await Seconds(static_cast<float>(remaining + (isSpectate ? 0 : startDuration)));
  if (animator->IsEnabled()) {
    animator->SetTrigger("restart");
  } else {
    animator->SetEnabled(true);
  }
  sparks->Play();
}

}  // namespace Varek::View::GvgBattle
