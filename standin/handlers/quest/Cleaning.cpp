/*
 * Runs a Cleaning from the offer to the result. CleanInfoOf decides what a player is offered, and
 * both the check and the payment rely on it, so what is shown and what is charged follow one rule.
 * Starting pays and opens the player's CleaningRun, the record that the later requests share; each
 * wave is then booked into it until the run is ended or retired. The client fights the battle and
 * reports it, while WaveOf works out on this side what a wave can hold, and Book limits the report
 * to that.
 */
#include "standin/quest/Cleaning.h"

#include "game/data/clean/CleanValues.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/model/item/ItemTypes.h"
#include "game/net/config/GetConfigRes.h"
#include "game/util/notification/NotificationHelper.h"
#include "standin/MasterData.h"
#include "standin/WorldClock.h"
#include "standin/card/Decks.h"
#include "standin/player/Deeds.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Clean;

namespace {

// Clients remind the player after as long.
constexpr int waitSeconds = Util::NotificationHelper::cleanRecoverWaitingHoursInterval * 3600;
constexpr int royalWaitSeconds = Util::NotificationHelper::cleanRecoverWaitingHoursIntervalForRoyalUser * 3600;
constexpr int freeDays = 3;                        // after the first run, as clients say, too
constexpr int rareFactor = 10, specialRate = 150;  // of experience, and of stamina in percent
// The part of a wave that doesn't depend on the run. WaveOf copies it and fills in the rest, and
// Book takes the stamina values from it.
constexpr CleaningWaveData rules{.specialAttackAdditionValue = 5,
                                 .specialAttackMaxValue = 100,
                                 .specialAttackBonusRate = specialRate,
                                 .normalEnemyApRecoveryValue = 1,
                                 .rareEnemyApRecoveryValue = 5};

const auto& UserConfigOf(Player& player) {
  return player.world.config.One<Net::Http::Config::GetConfigRes>().userConfig.value();
}

// An event without a quest area is always on; one with an area needs that area's schedule to be
// running. Otherwise default settings are returned, so callers needn't ask whether there is an
// event. The result is a copy, as the defaults are made here.
CleaningSettings EventOf(World& world) {
  const auto& event = world.config.One<CleaningSettings>();
  const bool isOn = event.questAreaMstId == 0 || RunningSchedule(world, event.questAreaMstId);
  return isOn ? event : CleaningSettings();
}

// Every second wave has a rare enemy, and up to the fifth each has one more than the last.
CleaningWaveData WaveOf(Player& player, const CleaningRun& run) {
  const auto& user = UserDataOf(player);
  // Null if the table has no row for this level; enemies then give no experience.
  const auto* step = player.world.Master().Find(&Data::Mst::UserLevelupMstRecord::level, user.level);
  CleaningWaveData wave = rules;
  wave.remainTime = run.remainTime;
  wave.nextWave = run.wave;
  // Wave 1 has 5 normal enemies, wave 2 has 6 and a rare one, wave 5 has 9, and later waves stay
  // at 9.
  wave.normalEnemyCount = std::min(4 + run.wave, 9);
  wave.rareEnemyCount = run.wave % 2 == 0 ? 1 : 0;
  wave.getTotalEnemyDown = run.enemyDown;
  wave.enemyExpBonusRate = EventOf(player.world).enemyExpBonusRate;
  // Worked out from the player's level as it is now, so a level gained during a run changes what
  // the next wave's enemies are worth.
  wave.normalEnemyExpValue = step && step->levelupExp > 0 ? CleanGeneralValue::CalculateEnemyExp(
                                                                step->levelupExp, user.level, wave.enemyExpBonusRate)
                                                          : 0;
  wave.rareEnemyExpValue = rareFactor * wave.normalEnemyExpValue;
  return wave;
}

// A wave brings at most what its enemies can give, each struck by the special attack.
void Book(Player& player, CleaningRun& run, const CleanEndWaveReq& report) {
  // The wave number guards against booking twice: endWave raises it after booking, so the same
  // report sent again no longer matches.
  Require(run.isOpen && report.currentWave == run.wave, "This Cleaning is over already.");
  const CleaningWaveData wave = WaveOf(player, run);
  const auto most = [&](int normal, int rare) { return wave.normalEnemyCount * normal + wave.rareEnemyCount * rare; };
  // Adding 99 before dividing rounds up: 1 becomes 2 and 5 becomes 8. Wave 2, with 6 normal
  // enemies and 1 rare one, can therefore give 6 * 2 + 8 = 20 stamina at most.
  const auto struck = [](int stamina) { return (stamina * specialRate + 99) / 100; };
  const int exp = std::clamp(report.getExp, 0, most(wave.normalEnemyExpValue, wave.rareEnemyExpValue));
  const int ap = std::clamp(report.getAp, 0,
                            most(struck(rules.normalEnemyApRecoveryValue), struck(rules.rareEnemyApRecoveryValue)));
  int& stamina = StaminaOf(player);
  // Kept for the ceiling below, which must not take stamina from a player who was above it
  // already. With a ceiling of 200, 190 + 20 ends at 200, but 250 + 20 ends at 250. The ceiling is
  // worked out after GiveExp, so it uses the maximum that holds by then.
  const int before = stamina;
  stamina += ap;
  GiveExp(player, exp);
  stamina =
      std::min(stamina, std::max(before, UserDataOf(player).staminaMax * UserConfigOf(player).staminaOverRecover));
  // The totals count what was earned, even where the ceiling kept stamina from rising by as much.
  run.ap += ap;
  run.exp += exp;
  // most(1, 1) is simply the number of enemies in the wave.
  run.enemyDown += std::clamp(report.getEnemyDown, 0, most(1, 1));
}

const Handler check(CleanApi::CleaningCheckUrl, [](const BriscEmptyReq&, Player& player) {
  const CleanInfoData info = CleanInfoOf(player);
  const auto& items = ItemsOf(player);
  const CleaningSettings settings = EventOf(player.world);
  // If the player has no record of the ticket, the answer carries one made up of the item's id
  // alone, so the client still learns which item is meant.
  const auto held = std::ranges::find(items, info.cleanTicketItemMstId, &ItemDataRecord::itemMstId);
  return CleanCheckRes{
      .success = true,
      .cleaningType = info.cleaningType,
      .itemDataList = {held != items.end() ? *held : ItemDataRecord{.itemMstId = info.cleanTicketItemMstId}},
      .remainingSecond = info.remainingSecond,
      .userData = UserDataOf(player),
      .isRoyalUser = IsRoyal(player),
      .royalUserService = {IsRoyal(player), royalWaitSeconds},
      .cleanItemMstId = info.cleanTicketItemMstId,
      .cleanItemNum = info.cleanTicketNum,
      .cleanNightmareInfo = settings.enemy,
      .cleanSpecialBackgroundEffectInfo = settings.background,
      .navigatorTalkMstId = settings.navigatorTalkMstId,
      .cleanSpecialSceneName = settings.scene};
});

// The player's key to the hall, if there is one; 0: none.
int KeyOf(Player& player) {
  // Takes the first fitting item in the order they are held. A record with a count of 0 is no key,
  // and neither is an item the master data doesn't know.
  for (const auto& held : ItemsOf(player)) {
    const auto* item = player.world.Master().Find(&Data::Mst::ItemMstRecord::itemMstId, held.itemMstId);
    if (held.num > 0 && item && item->type == static_cast<int>(ItemType::CleaningOpen)) return held.itemMstId;
  }
  return 0;
}

// Nobody pays with a ticket who wasn't asked for one.
void Pay(Player& player, CleaningType wanted) {
  // What is offered now decides, not what the client wanted. If the wait ran out after the client
  // asked to use a ticket, the offer is remainingTime: no ticket is taken and the wait starts
  // anew. A free Cleaning takes nothing and leaves the wait as it was. The type playing can't
  // occur here, as start calls this when no run is open.
  const CleanInfoData info = CleanInfoOf(player);
  const auto offered = static_cast<CleaningType>(info.cleaningType);
  if (offered == CleaningType::ticket && wanted != CleaningType::ticket)
    throw ApiError(refusedRequest, "You have to wait for the next Cleaning.");
  if (offered == CleaningType::ticket) TakeItem(player, info.cleanTicketItemMstId, 1);
  if (offered == CleaningType::remainingTime) UserDataOf(player).cleaningUpdatedTime = player.world.Now();
}

const Handler start(CleanApi::CleaningStartUrl, [](const CleanStartReq& request, Player& player) {
  // With a run open, start neither charges again nor resets anything, but answers with the wave
  // the run had reached.
  if (!player.One<CleaningRun>().isOpen) {
    // Must come before the run is replaced, so that a refusal opens none.
    Pay(player, static_cast<CleaningType>(request.cleaningType));
    const int stamina = StaminaOf(player);
    const auto& user = UserDataOf(player);
    // The whole record is replaced, which puts the wave number and the totals of the last run back
    // to their defaults. The values from before are kept for the comparison that end shows.
    player.One<CleaningRun>() = {.isOpen = true,
                                 .beforeAp = stamina,
                                 .beforeMaxAp = user.staminaMax,
                                 .beforeLevel = user.level,
                                 .beforeDeckCost = user.deckCost};
  }
  const EquippedDeck deck = ReadDeck(player, MainDeckOf(player).deckDataId);
  return CleanStartRes{
      .cleaningWaveData = WaveOf(player, player.One<CleaningRun>()),
      .cleaningDeckData = {deck.job.characterMstId, deck.slots.empty() ? 0 : deck.slots.front().card.cardMstId},
      .itemDataList = ItemsOf(player),
      .userData = UserDataOf(player)};
});

const Handler endWave(CleanApi::CleaningEndWaveUrl, [](const CleanEndWaveReq& request, Player& player) {
  auto& run = player.One<CleaningRun>();
  // Booked before the number goes up, since Book compares the report with the wave just fought.
  Book(player, run, request);
  run.wave++;
  // The time left can shrink but not grow: with 40 held, a report of 55 gives 40, one of 30 gives
  // 30 and one of -5 gives 0.
  run.remainTime = std::clamp(request.remainTime, 0, run.remainTime);
  return CleanEndWaveRes{WaveOf(player, run)};
});

const Handler end(CleanApi::CleaningEndUrl, [](const CleanEndReq& request, Player& player) {
  auto& run = player.One<CleaningRun>();
  // The last wave is reported here instead of to endWave, and under the same conditions.
  Book(player, run, request);
  // Closing the run makes a second end fail in Book, so the deed is counted once. The totals stay
  // in the record and are still read for the answer.
  run.isOpen = false;
  CountDeed(player, Deed::cleaningCount);
  const int stamina = StaminaOf(player);
  const auto& user = UserDataOf(player);
  return CleanEndRes{.cleaningResultData = {.getTotalAp = run.ap,
                                            .beforeAp = run.beforeAp,
                                            .beforeMaxAp = run.beforeMaxAp,
                                            .afterAp = stamina,
                                            .afterMaxAp = user.staminaMax,
                                            .beforeLevel = run.beforeLevel,
                                            .afterLevel = user.level,
                                            .beforeDeckCardNum = user.maxDeckCardNum,
                                            .afterDeckCardNum = user.maxDeckCardNum,
                                            .beforeDeckCost = run.beforeDeckCost,
                                            .afterDeckCost = user.deckCost,
                                            .beforeSubDeckCardNum = user.maxSubDeckCardNum,
                                            .afterSubDeckCardNum = user.maxSubDeckCardNum,
                                            .getTotalExp = run.exp,
                                            .getTotalEnemyDown = run.enemyDown},
                     .miniTutorialId = EventOf(player.world).miniTutorialId};
});

// Nothing is booked and no deed is counted: the wave under way is lost, but what earlier waves
// gave stays with the player. Without an open run this changes nothing and still succeeds.
const Handler retire(CleanApi::CleaningRetireUrl, [](const BriscEmptyReq&, Player& player) {
  player.One<CleaningRun>().isOpen = false;
  return CleanRetireRes{true, UserDataOf(player)};
});

}  // namespace

CleanInfoData CleanInfoOf(Player& player) {
  const auto& config = UserConfigOf(player);
  const auto& user = UserDataOf(player);
  // The free days count from the end of the first run: one that ended on the 1st at noon gives
  // free Cleanings until the 4th at noon.
  const DateTime freeEnd = player.world.Past(FirstRunEndOf(player)).AddDays(freeDays);
  const bool isUnlimited = player.world.Now() < freeEnd;
  const bool isFree = isUnlimited || FirstRunStepOf(player) != FirstRunStep::Over;
  const double waited = (player.world.Now() - user.cleaningUpdatedTime).TotalSeconds();
  // The cast drops fractions: with 90.5 seconds to go 90 are left, and with less than one second
  // the wait counts as over.
  const int left =
      isFree ? 0 : static_cast<int>(std::max(0.0, (IsRoyal(player) ? royalWaitSeconds : waitSeconds) - waited));
  // Free goes first, then an unfinished wait asks for a ticket, and a finished one is
  // remainingTime. An open run overrides all three on the next line.
  CleaningType type = isFree ? CleaningType::level : left ? CleaningType::ticket : CleaningType::remainingTime;
  if (player.One<CleaningRun>().isOpen) type = CleaningType::playing;
  const int key = KeyOf(player), ticket = key ? key : config.cleanItemMstId;  // a key goes first
  return {.cleaningType = static_cast<int>(type),
          .cleanTicketItemMstId = ticket,
          .cleanTicketNum = CountOf(player, ticket),
          .remainingSecond = left,
          .enemyExpBonusRate = EventOf(player.world).enemyExpBonusRate,
          .cleaningInfiniteLimit = isUnlimited ? static_cast<int>(WorldClock::Here(freeEnd).ToUnixSeconds()) : 0};
}

}  // namespace Standin
