/*
 * Writes the clock, the kill count and the rank and stamina gauges of a cleaning. OnCreate starts
 * with the pause button locked and the free notice hidden, until the owner calls AllowPause and
 * ShowAsFree. ShowTotals reads the running values from CleanDataManager at each call, so it has to
 * be called again after they change.
 */
#include "game/view/clean/CleanHeaderView.h"

#include <cmath>

#include "engine/data/Format.h"
#include "engine/motion/Tween.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Clean {

namespace {

// Numbers put into the two messages below: the rank goes with the first, the days with the second.
constexpr int unlimitedMaxRank = 50, unlimitedDays = 3;
constexpr TextKey unlimitedMessageOfRank{20940}, unlimitedMessageOfTime{52198};

std::string OutOf(int value, int most) {
  return ToStringExtand::ToStringWithComma(value) + "/" + ToStringExtand::ToStringWithComma(most);
}

void MoveGauge(const Ref<Image>& gauge, int value, int most, float seconds) {
  // 30 of 120 fills a quarter, and 150 of 120 stops at 1. The casts prevent whole-number division,
  // which would give 0 for the first. A limit of 0 fills the gauge, as is wanted at the last rank,
  // where the text says MAX.
  const float fill = most > 0 ? std::clamp(static_cast<float>(value) / static_cast<float>(most), 0.0f, 1.0f) : 1;
  // An earlier movement must end first, even when the new value is set at once, or it would go on
  // changing the gauge.
  Tween::Kill(gauge);
  if (seconds <= 0) return gauge->SetFillAmount(fill);
  Tween::Property(gauge, &Image::FillAmount, &Image::SetFillAmount, fill, seconds).SetEase(Ease::InOutCubic);
}

}  // namespace

void CleanHeaderView::OnCreate() {
  staminaTitleText->SetText(LocalizationManager::SetApTextByLocalize());
  pauseButton->SetInteractable(false);
  rankFreeParts->SetActive(false);
  rankFreeText->SetText("");
}

void CleanHeaderView::ShowTime(float seconds) {
  // Rounds to the nearest second, so 9.6 reads 00:10. The minutes are fixed at 00, which suits
  // times below 59.5 seconds.
  timerText->SetText(fmt::format("00:{:02}", static_cast<int>(std::round(seconds))));
}

// At the last rank there is no next one to count towards.
void CleanHeaderView::ShowTotals(float seconds) {
  const auto& data = *CleanDataManager::Instance().CleanData;
  killCountText->SetText(std::to_string(data.totalEnemyKillCount));
  expText->SetText(data.levelUpExp > 0 ? OutOf(data.currentExp, data.levelUpExp) : "MAX");
  MoveGauge(expGauge, data.currentExp, data.levelUpExp, seconds);
  staminaText->SetText(OutOf(data.currentAp, data.maxAp));
  MoveGauge(staminaGauge, data.currentAp, data.maxAp, seconds);
}

void CleanHeaderView::ShowAsFree() {
  // This content switch decides which reason is given: a number of days, or a highest rank.
  const bool isForSomeDays = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::CleaningFreeIsLimitedTime);
  rankFreeText->SetText(isForSomeDays ? unlimitedMessageOfTime(unlimitedDays)
                                      : unlimitedMessageOfRank(unlimitedMaxRank));
  rankFreeParts->SetActive(true);
}

}  // namespace Varek::View::Clean
