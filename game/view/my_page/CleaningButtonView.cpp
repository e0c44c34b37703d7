/*
 * Runs the countdown of the cleaning button. SetCleaningTime turns the seconds into moments of the
 * real clock and starts one of two coroutines: the one for unlimited time shows what is left of it
 * and then goes over to the one for the recast, which ends with the ready state. Both choose the
 * visible parts through SwitchCleaningTimeObj. That reads the ticket count, the royal flag and the
 * bonus rate, so the last two must be set before SetCleaningTime.
 */
#include "game/view/my_page/CleaningButtonView.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/global/language/TextKey.h"
#include "game/util/CountdownTimer.h"

namespace Varek::View::MyPage {

namespace {

constexpr int oneMinute = 60, oneHour = 3600, oneDay = 86400;
constexpr double interval = 0.2;  // so that no second is left out
constexpr TextKey bonusText{52446}, hoursLeft{52190}, minutesLeft{52191}, lessThanAMinute{52192};

// Rounds down to the largest unit that fits: 7199 seconds give 1 hour, 3599 give 59 minutes, and
// 59 give the text for less than a minute.
std::string UnlimitedTimeText(int seconds) {
  if (seconds >= oneHour) return hoursLeft(seconds / oneHour);
  return seconds >= oneMinute ? minutesLeft(seconds / oneMinute) : lessThanAMinute();
}

}  // namespace

void CleaningTicketPartsView::SetTicketCountText(int ticketCount) {
  ticketCountText->SetText(ticketCount < 100 ? std::to_string(ticketCount) : "99+");
}

void CleaningButtonView::SetCleaningTime(int remainingSecond, int remainingSecondUnlimitedCleaning, int tickets) {
  // Stopped before the fields change, so that the former countdown can't write its own rest over
  // the new one.
  countdown.Stop();
  ticketCount = tickets;
  // IsFreeCleaning reads this field, so it has to be set before the coroutine is chosen below.
  coundDownSecond = std::max(remainingSecondUnlimitedCleaning, 0);
  // Both ends count from one reading of the clock, so the recast runs on during the unlimited
  // time. With 30 and 100 seconds they lie at now + 30 and now + 100.
  const double now = Time::RealNow(), ready = now + remainingSecond;
  countdown = KorvoCoroutine::Process(
      IsFreeCleaning() ? UpdateUnlimitedCleaningRemaningTime(now + coundDownSecond, ready) : UpdateRecastTime(ready));
}

void CleaningButtonView::SetCleanButton(int cleanButtonType) {
  const auto type = static_cast<CleanButtonType>(cleanButtonType);
  if (type == CleanButtonType::Default) return;
  // The cast accepts any number, so an unknown one gets as far as this and is logged, with the
  // icons left alone.
  if (type != CleanButtonType::CampaignSpringEvent2020_Pollen)
    return Log::Error("設定されていないCleanButtonTypeです。\nCleanButtonType:{}", cleanButtonType);
  iconImage01->SetSprite(SpriteSource::Find(campaignIconSprites->at(0)));
  iconImage02->SetSprite(SpriteSource::Find(campaignIconSprites->at(1)));
  cleaningButtonEffectObj->SetActive(true);
}

// Unlimited time also counts as full, but then the time left takes the place of the ready text.
// Tickets and emblem show only during the wait.
void CleaningButtonView::SwitchCleaningTimeObj(bool isFull) {
  for (const auto& object : fullObjList) object->SetActive(isFull);
  readyText->GetObject().SetActive(isFull && !IsFreeCleaning());
  unlimitedCleaningTimeText->GetObject().SetActive(IsFreeCleaning());
  cleaningTimeText->GetObject().SetActive(!isFull);
  cleaningTicketParts->GetObject().SetActive(!isFull && ticketCount > 0);
  cleaningTicketParts->SetTicketCountText(ticketCount);
  royalUserEmblem->GetObject().SetActive(!isFull && isRoyalUser);
  ShowBonus();
}

void CleaningButtonView::ShowBonus() {
  // Both 100 and 0 mean no bonus. A rate of 150 goes into the text as 1.5.
  const bool hasBonus = enemyExpBonusRate != 100 && enemyExpBonusRate != 0;
  enemyExpBonusRateText->GetObject().SetActive(hasBonus);
  if (hasBonus) enemyExpBonusRateText->SetText(bonusText(enemyExpBonusRate / 100.0));
}

std::string CleaningButtonView::ReturnCleaningTimeString(int seconds) {
  // For example 90061 seconds, a day and 3661 seconds, give "1:01:01".
  return Format("{0}:{1:D2}:{2:D2}", seconds % oneDay / oneHour, seconds % oneHour / oneMinute, seconds % oneMinute);
}

Routine CleaningButtonView::UpdateRecastTime(double ready) {
  SwitchCleaningTimeObj(false);
  while (const int left = Util::SecondsUntil(ready)) {
    cleaningTimeText->SetText(ReturnCleaningTimeString(left));
    co_await UnscaledSeconds(interval);
  }
  SwitchCleaningTimeObj(true);
}

Routine CleaningButtonView::UpdateUnlimitedCleaningRemaningTime(double end, double ready) {
  SwitchCleaningTimeObj(true);
  // Each later round measures against the fixed end, so late frames don't add up.
  for (; coundDownSecond > 0; coundDownSecond = Util::SecondsUntil(end)) {
    unlimitedCleaningTimeText->SetText(UnlimitedTimeText(coundDownSecond));
    co_await UnscaledSeconds(interval);
  }
  // coundDownSecond is no longer above 0 here, so the recast state hides the unlimited time, and
  // without tickets it hides their part too.
  ticketCount = 0;
  co_await UpdateRecastTime(ready);
}

}  // namespace Varek::View::MyPage
