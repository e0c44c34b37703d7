/*
 * Counts the days of a month on which a player fought and hands out the reward of each count.
 * DaysOf stands before every use of the stored progress: it starts a new month and picks the
 * bonus, by the finals that RememberFinals has noted. CountBattleDay then adds a day and gives the
 * present, while the handler shows the progress and the next reward.
 */
#include "standin/guild/GuildBattleDays.h"

#include <algorithm>

#include "game/data/mst/GvgMstRecords.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;

namespace {

using Bonus = Data::Mst::GvgLoginBonusMstRecord;
using Reward = Data::Mst::GvgLoginBonusRewardMstRecord;

struct BattleDays {
  GvgLoginBonusDataRecord progress;
  DateTime lastDay;
  RECORD(BattleDays, progress, lastDay)
};

struct PastFinals {
  int month{};  // as MonthOf has it
  RECORD(PastFinals, month)
};

// Months in one running number, so that neighbours differ by 1 across a new year: December 2024 is
// 24300, January 2025 is 24301.
int MonthOf(DateTime time) { return time.Year() * 12 + time.Month(); }

// The month of the finals itself doesn't count: finals in 24300 give the special bonus in 24301
// and 24302.
bool HasSpecialBonus(Player& player, DateTime time) {
  return std::ranges::any_of(player.All<PastFinals>(), [month = MonthOf(time)](const PastFinals& finals) {
    return finals.month == month - 1 || finals.month == month - 2;
  });
}

// Each month begins anew, with the bonus that runs then. A later one is of a clock that was corrected since, and counts
// as this month.
BattleDays& DaysOf(Player& player, DateTime time) {
  auto& days = player.One<BattleDays>();
  const DateTime now = player.world.Now();
  if (std::pair(days.progress.year, days.progress.month) > std::pair(now.Year(), now.Month())) {
    days.progress.year = now.Year();
    days.progress.month = now.Month();
    days.lastDay = player.world.Past(days.lastDay);
  }
  // A time in an earlier month than the stored one doesn't bring that month back; CountBattleDay
  // turns such a battle away by its month.
  if (std::pair(days.progress.year, days.progress.month) >= std::pair(time.Year(), time.Month())) return days;
  // This also clears the day count, the last day and the bonus. If no bonus runs at that time its
  // id stays 0, and if several match, the last in the table holds.
  days = {.progress = {.year = time.Year(), .month = time.Month()}};
  const bool isSpecial = HasSpecialBonus(player, time);
  for (const Bonus& bonus : player.world.Master().All<Bonus>())
    if (bonus.startTime <= time && time < bonus.endTime && bonus.isSpecial == isSpecial)
      days.progress.gvgLoginBonusMstId = bonus.gvgLoginBonusMstId;
  return days;
}

// Reads the stored bonus as it is, so DaysOf must have run before for the month to be right.
const Reward* RewardOf(Player& player, int day) {
  const int bonus = player.One<BattleDays>().progress.gvgLoginBonusMstId;
  for (const Reward& reward : player.world.Master().All<Reward>())
    if (reward.gvgLoginBonusMstId == bonus && reward.dayCount == day) return &reward;
  return nullptr;
}

const Handler bonusData(GvgOutBattleApi::GetGvgLoginBonusDataUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  Net::Http::GvgOutBattle::GetGvgLoginBonusDataRes answer;
  if (const auto days = BattleDaysOf(player); days.gvgLoginBonusMstId) answer.gvgLoginBonusData = days;
  answer.nextGvgLoginBonusRewardMstId = NextBattleDayReward(player);
  return answer;
});

}  // namespace

void RememberFinals(Player& player, DateTime day) {
  auto& all = player.All<PastFinals>();
  std::erase_if(all, [month = MonthOf(day)](const PastFinals& finals) { return finals.month < month - 2; });
  all.push_back({MonthOf(day)});
}

void CountBattleDay(Player& player, DateTime battleTime) {
  auto& [progress, lastDay] = DaysOf(player, battleTime);
  // The last day is kept as a date, so a second battle on it, or one of an earlier day reported
  // late, adds nothing.
  if (battleTime.Date() <= lastDay || battleTime.Month() != progress.month) return;
  lastDay = battleTime.Date();
  progress.dayCount++;
  if (const Reward* reward = RewardOf(player, progress.dayCount))
    PutPresent(player, reward->objectType, reward->objectId, reward->num, "For a day in the Colosseum");
}

GvgLoginBonusDataRecord BattleDaysOf(Player& player) { return DaysOf(player, player.world.Now()).progress; }

int64_t NextBattleDayReward(Player& player) {
  const Reward* next = RewardOf(player, BattleDaysOf(player).dayCount + 1);
  return next ? next->gvgLoginBonusRewardMstId : 0;
}

}  // namespace Standin
