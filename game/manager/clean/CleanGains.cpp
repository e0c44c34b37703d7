/*
 * Credits one fallen enemy to three tallies at once: the player's present values, the totals of
 * the cleaning and the gains of the wave. Stamina is first cut to the room below a ceiling, and
 * the rank is checked last, on experience that already holds the gain.
 */
#include "game/manager/clean/CleanGains.h"

#include "engine/core/Log.h"
#include "game/config/ConfigRepository.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/data/user/UserConfigValue.h"
#include "game/model/user/UserLevelupMstModel.h"

namespace Varek::Manager::Clean {

// A configured value below 1 counts as 2: a maxAp of 50 gives a ceiling of 100 then, and 150 with
// a value of 3.
static int MostStamina(int maxAp) {
  const int refills = ConfigRepository::Get<Data::User::UserConfigValue>().staminaOverRecover;
  return maxAp * (refills < 1 ? 2 : refills);
}

int CleanGains::GetStaminaPoint(int currentAp, int maxAp, int gain) {
  const int room = std::max(MostStamina(maxAp) - currentAp, 0);
  if (gain <= room) return gain;
  if (room > 0) Log::Warning("Full Stamina!");
  return room;
}

CleanGains CleanGains::Book(int stamina, int exp) {
  const auto& run = CleanDataManager::Instance();
  auto& data = *run.CleanData;
  auto& wave = *run.CleanWaveGainData;
  CleanGains gains{.ap = std::max(GetStaminaPoint(data.currentAp, data.maxAp, stamina), 0),
                   .exp = data.levelUpExp < 1 ? 0 : exp};
  data.currentAp += gains.ap;
  data.totalGainAp += gains.ap;
  wave.gainAp += gains.ap;
  data.currentExp += gains.exp;
  data.totalGainExp += gains.exp;
  wave.gainExp += gains.exp;
  data.totalEnemyKillCount++;
  wave.gainEnemyDown++;
  // A levelUpExp of 0 marks the last rank; without this test 0 experience would reach it and raise
  // the level with each enemy.
  if (data.levelUpExp >= 1) gains.rankUp = CheckRankUp();
  return gains;
}

std::optional<CleanGains::RankUp> CleanGains::CheckRankUp() {
  auto& run = CleanDataManager::Instance();
  auto& data = *run.CleanData;
  if (data.currentExp < data.levelUpExp) return {};
  const auto rank = Model::User::UserLevelupMstModelRepository::GetByLevel(++run.level);
  // Surplus carries over: 120 of 100 leaves 20. One call climbs one rank at most.
  data.currentExp -= data.levelUpExp;
  data.levelUpExp = rank ? std::max(rank->levelupExp, 0) : 0;  // one that the masters don't know is the last
  if (data.levelUpExp == 0) data.currentExp = 0;
  if (rank) data.maxAp = rank->maxStamina;
  data.currentAp += data.maxAp;
  if (const int most = MostStamina(data.maxAp); data.currentAp >= most) {
    Log::Debug("Full Stamina!");
    data.currentAp = most;
  }
  return RankUp{data.levelUpExp, run.level};
}

}  // namespace Varek::Manager::Clean
