/*
 * Counts running boosts down on the quest header and tells the current screen when one ends.
 * SetView starts or resets a timer for each boost; a timer stores its end on the real clock and
 * runs a coroutine that rewrites the text once a second.
 */
#include "game/view/quest_out_battle/QuestBoostViews.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::QuestOutBattle {

void QuestBoostTimer::Start(double seconds, Callback<> onEnd) {
  end = Time::RealNow() + seconds;
  finish = std::move(onEnd);
  activeImage->SetEnabled(true);
  // On an inactive object the countdown waits for OnEnable, which picks it up from the stored end.
  if (IsActiveAndEnabled()) OnEnable();
}

void QuestBoostTimer::Reset() {
  counting.Stop();
  end.reset();
  timeText->SetText(notBoostText);
  activeImage->SetEnabled(false);
}

void QuestBoostTimer::SetRemainTime(double seconds) {
  // Fractions are cut off: 125.9 seconds show as 02:05.
  const auto whole = static_cast<int64_t>(seconds);
  timeText->SetText(fmt::format("{:02}:{:02}", whole / 60 % 60, whole % 60));
}

void QuestBoostTimer::OnEnable() {
  counting.Stop();
  if (end) counting = StartTask(CountDown());
}

Routine QuestBoostTimer::CountDown() {
  do {
    SetRemainTime(std::max(*end - Time::RealNow(), 0.0));
    co_await UnscaledSeconds(1);
  } while (Time::RealNow() <= *end);
  // Reset stops whatever counting holds. Letting go of the handle first keeps this routine from
  // stopping itself before it reaches the callback.
  counting = {};  // this very one
  Reset();
  // The callback is moved out before it runs, so it may start the timer again without its new
  // callback being wiped afterwards.
  std::exchange(finish, {})();
}

void QuestBoostxNButtonView::SetView(const Boost& expBoostItemModel, const Boost& goldBoostItemModel,
                                     const Boost& dropBoostItemModel) {
  const auto show = [](QuestBoostTimer& timer, const Boost& boost) {
    if (!boost || !boost->IsBoost()) return timer.Reset();
    timer.Start(boost->BoostItemDataModel().RemainTime().TotalSeconds(), [boost] { FisnishCountDownCallback(boost); });
  };
  show(*expBoost, expBoostItemModel);
  show(*goldBoost, goldBoostItemModel);
  show(*dropBoost, dropBoostItemModel);
}

void QuestBoostxNButtonView::FisnishCountDownCallback(const Boost& boostItemModel) {
  CurrentScreen::Send<IBoostItemEventHandler>([&](auto& handler) { handler.OnExpiredBoostItem(boostItemModel); });
}

}  // namespace Varek::View::QuestOutBattle
