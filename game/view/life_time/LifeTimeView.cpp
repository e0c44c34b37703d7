/*
 * Plays the counter from start to end: SetUI turns the text into ten digits, sets the drums going,
 * ends their flicker and fades the whole group out. Each drum rolls and settles in tasks of its
 * own and reports nothing back, so the steps fit together by the constants alone.
 */
#include "game/view/life_time/LifeTimeView.h"

#include <charconv>

#include "common/util/ColorUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"

namespace Varek::View::LifeTime {

namespace {

// All in seconds.
constexpr float minDelay = 0.1f, maxDelay = 0.5f, minRepeatRate = 0.05f, maxRepeatRate = 0.3f;
// An ordinary drum settles 1.5 to 1.9 s after the start. The last one stops on a wrong digit at
// 1.5 + 0.55 = 2.05 s and turns to the true one 0.4 s later, at 2.45 s.
constexpr float lifeTimeTime = 1.5f, stopRange = 0.4f, lastStopRange = 0.55f, lastDelay = 0.4f;
constexpr float flickerTime = 2.25f, maxFlashingDuration = 0.2f, fadeDelay = 0.25f, fadeDuration = 0.15f;

constexpr int base = 10;

// Steps on by 1 to count - 1 and wraps round: excluded 7, count 10 and a step of 5 give 12 % 10 =
// 2. A step of count would lead back to excluded, so Range must leave out its upper bound.
int AnyBut(int excluded, int count) { return (excluded + Random::Range(1, count)) % count; }

}  // namespace

void LifeTimeDigitView::OnCreate() {
  flashingUIElement = digit->GetObject().AddComponent<FlashingUIElement>();
  // Stays off until Flicker has set its times, since enabling starts the loop.
  flashingUIElement->SetEnabled(false);
}

void LifeTimeDigitView::SetAnimation(float stopAnimation, int trueDigit, bool broken, bool last) {
  if (broken) return Show(trueDigit);
  StartTask(Settle(stopAnimation + (last ? lastStopRange : Random::Range(0.0f, stopRange)), trueDigit, last));
}

void LifeTimeDigitView::SetDigit() { Show(Random::Range(0, base)); }

void LifeTimeDigitView::Flicker(float maxFlashingDuration) {
  flashingUIElement->Set(maxFlashingDuration);
  flashingUIElement->SetEnabled(true);
}

Routine LifeTimeDigitView::Roll() {
  const float interval = Random::Range(minRepeatRate, maxRepeatRate);
  for (co_await Seconds(Random::Range(minDelay, maxDelay));; co_await Seconds(interval)) SetDigit();
}

Routine LifeTimeDigitView::Settle(double seconds, int trueDigit, bool last) {
  const TaskHandle rolling = StartTask(Roll());
  co_await Seconds(seconds);
  // Must stop before the digit is shown, or the next roll would replace it.
  rolling.Stop();
  if (last) {
    Show(AnyBut(trueDigit, base));
    co_await Seconds(lastDelay);
  }
  Show(trueDigit);
}

Routine LifeTimeView::SetUI(std::string lifeTime) {
  GetObject().SetActive(true);
  StartDigits(SetDauMeterNumerics(lifeTime));
  co_await Seconds(flickerTime);
  for (const auto& numeric : lifeTimeNumerics) numeric->EndFlicker();
  // Leaves time for the closing blend to white, which lasts no longer than this.
  co_await Seconds(maxFlashingDuration);
  co_await ColorUtil::FadeAction([this](Color color) { canvasGroup->SetAlpha(color.a); }, Color::White(),
                                 Color{1, 1, 1, 0}, fadeDelay, fadeDuration);
}

void LifeTimeView::StartDigits(const std::string& digits) {
  // The two differ, because SetAnimation checks broken first and would then skip the wrong stop of
  // the last drum.
  const int broken = Random::Range(0, DigitCount), last = AnyBut(broken, DigitCount);
  for (int i = 0; i < DigitCount; i++) {
    lifeTimeNumerics[i]->SetDigit();
    lifeTimeNumerics[i]->SetAnimation(lifeTimeTime, digits[i] - '0', i == broken, i == last);
    lifeTimeNumerics[i]->Flicker(maxFlashingDuration);
  }
}

std::string LifeTimeView::SetDauMeterNumerics(std::string_view lifeTime) {
  uint64_t number = 0;
  const char* const end = lifeTime.data() + lifeTime.size();
  // The whole text must be a number: "12a" parses as 12 but leaves a rest, and an empty text is an
  // error too.
  if (const auto [rest, error] = std::from_chars(lifeTime.data(), end, number); error != std::errc() || rest != end) {
    Log::Warning("ライフタイム {}", error == std::errc::result_out_of_range ? "OverflowException" : "FormatException");
    number = 0;
  }
  // "1234" becomes "0000001234", while "12345678901" loses its end and becomes "1234567890".
  return fmt::format("{:0{}}", number, DigitCount).substr(0, DigitCount);
}

}  // namespace Varek::View::LifeTime
