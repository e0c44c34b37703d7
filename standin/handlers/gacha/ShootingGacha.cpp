/*
 * Answers two requests: one shows a player the gallery, the other plays a paid draw of one or more
 * shots. Both call SeriesOf first, which finds the running series and clears the win counts when
 * the event begins anew; BeltOf comes later because it refills the belt by those counts. For each
 * shot of a draw, Shoot takes the front prize off the belt and Give hands out the result and
 * counts limited wins. Belt, dice and wins belong to the player, so the next shots meet the prizes
 * that the page showed.
 */
#include <algorithm>

#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/net/shooting_gacha/ShootingGachaApi.h"
#include "standin/Dice.h"
#include "standin/gacha/GachaPoints.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// The shooting gallery. Each shot is at the prize that stands in front; the belt then moves on by one, whatever was
// hit.
namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::ShootingApi;
using Result = ShootingGachaDefine::ResultType;

struct ShootingSeriesRecord {
  int shootingGachaSeriesId{}, itemMstId{};  // the ticket
  Engine::DateTime startTime, endTime;
  RECORD(ShootingSeriesRecord, shootingGachaSeriesId, itemMstId, startTime, endTime)
};

// One button of the gallery. The price is taken once for the whole draw, however many shots
// repeatCount gives.
struct ShootingDrawRecord {
  int shootingGachaSeriesId{}, shootingGachaMstId{}, price{}, repeatCount{};
  RECORD(ShootingDrawRecord, shootingGachaSeriesId, shootingGachaMstId, price, repeatCount)
};

// One without a chance is what a miss brings. The others stand on the belt in this order.
struct ShootingPrizeRecord {
  // A hit answers with boxColor cast to ResultType, so the colours in the table have to use that
  // enum's numbers.
  int shootingGachaContentMstId{}, boxColor{}, objectType{}, objectId{}, num = 1;
  int hitPercent{}, limitNum{};  // how many a player can win; 0: any number
  bool isProtector{};
  RECORD(ShootingPrizeRecord, shootingGachaContentMstId, boxColor, objectType, objectId, num, hitPercent, limitNum,
         isProtector)
};

namespace {

constexpr int pointsForBest = 5;
// The page sends the whole history, so this bounds the answer as well as the record.
constexpr size_t keptHistory = 50;
constexpr const char* comment = "From the shooting gallery";

// A player's belt: what stood in front before, and what stands there now, with the stock behind it.
struct ShootingBelt {
  // 0 until the first shot; the page then leaves this entry out.
  int previous{};
  std::vector<int> prizes;
  int next{};  // in the order of the table
  int64_t dice = 7;
  Engine::DateTime end;  // of the event, as its prizes are counted
  RECORD(ShootingBelt, previous, prizes, next, dice, end)
};

// Counts limited prizes only. One that was never won has no row, which WinsOf reads as 0.
struct ShootingWins {
  int shootingGachaContentMstId{}, count{};
  RECORD(ShootingWins, shootingGachaContentMstId, count)
};

// With the id 0, the first running series is taken. It is returned as a copy, because its end is
// overwritten below and the shared table has to keep its own.
ShootingSeriesRecord SeriesOf(Player& player, int shootingGachaSeriesId) {
  const auto now = player.world.Now();
  for (ShootingSeriesRecord series : player.world.Master().All<ShootingSeriesRecord>()) {
    if (shootingGachaSeriesId != 0 && series.shootingGachaSeriesId != shootingGachaSeriesId) continue;
    // The start belongs to the series and the end doesn't: one from 10:00 to 12:00 is open at
    // 10:00 sharp and closed at 12:00 sharp.
    if (now < series.startTime || series.endTime <= now) continue;
    series.endTime = NamedEnd(player.world, &NamedEnds::gallery, series.endTime);
    // This has to happen before anything asks LeftOf, or prizes used up in the last event would
    // stay off the belt. The belt itself and its dice carry on.
    if (BeginsAnew(player.world, player.One<ShootingBelt>().end, series.endTime)) player.All<ShootingWins>().clear();
    return series;
  }
  throw ApiError(refusedRequest, "The shooting gallery is closed.");
}

const ShootingPrizeRecord& PrizeOf(World& world, int id) {
  const auto* prize = world.Master().Find(&ShootingPrizeRecord::shootingGachaContentMstId, id);
  Require(prize, "There is no such prize.");
  return *prize;
}

int WinsOf(Player& player, int prizeId) {
  const auto& wins = player.All<ShootingWins>();
  const auto found = std::ranges::find(wins, prizeId, &ShootingWins::shootingGachaContentMstId);
  return found != wins.end() ? found->count : 0;
}
// A prize without a limit gives 0 too, so 0 means used up only where limitNum is above 0. The
// lower bound covers a limit that is smaller than the wins: 2 allowed and 3 won leaves 0, not -1.
int LeftOf(Player& player, const ShootingPrizeRecord& prize) {
  return std::max(0, prize.limitNum - WinsOf(player, prize.shootingGachaContentMstId));
}

// Tops up the belt from where the last filling stopped. With three unlimited prizes A, B, C and
// room for five, an empty belt gets A B C A B; next is then 5, wraps to 2, and C follows.
void FillBelt(Player& player, ShootingBelt& belt) {
  const auto& prizes = player.world.Master().All<ShootingPrizeRecord>();
  // Ten rounds through the table are the most it tries, so the loop also ends when too few prizes
  // may stand on the belt, which then stays shorter.
  for (size_t tried = 0; belt.prizes.size() < ShootingGachaDefine::BeltLength && tried < 10 * prizes.size(); tried++) {
    const auto& prize = prizes[belt.next++ % prizes.size()];
    const int id = prize.shootingGachaContentMstId;
    // A limited prize stands on the belt once at a time, even with several left. Two copies of the
    // last one could both be hit and exceed the limit.
    const bool isGone = prize.limitNum > 0 && (LeftOf(player, prize) == 0 || std::ranges::count(belt.prizes, id));
    if (prize.hitPercent > 0 && !isGone) belt.prizes.push_back(id);
  }
  belt.next %= static_cast<int>(prizes.size());
}

ShootingBelt& BeltOf(Player& player) {
  auto& belt = player.One<ShootingBelt>();
  FillBelt(player, belt);
  return belt;
}

constexpr auto PointRewards = PointRewardsIn<ShootingGachaSpecialRewardDataRecord>;

// The three probabilities are equal because Shoot rolls against hitPercent alone.
ShootingGachaPickupDataRecord PickupOf(Player& player, int prizeId, int priority) {
  const auto& prize = PrizeOf(player.world, prizeId);
  return {.priority = priority,
          .objectType = prize.objectType,
          .objectId = prize.objectId,
          .num = prize.num,
          .boxColor = prize.boxColor,
          .lowProbability = prize.hitPercent,
          .middleProbability = prize.hitPercent,
          .highProbability = prize.hitPercent,
          .isLimitedRateObject = prize.limitNum > 0,
          .remainNum = LeftOf(player, prize)};
}

const Handler top(ShootingGachaApi::GetShootingGachaTop.url, [](const GetShootingGachaTopReq& request, Player& player) {
  World& world = player.world;
  const auto& series = SeriesOf(player, request.shootingGachaSeriesId);
  GetShootingGachaTopRes answer;
  auto& info = answer.shootingGachaInfo;
  // This replaces the whole of info, so the sums over the prizes have to be added after it.
  info = {.shootingGachaMstId = series.shootingGachaSeriesId,
          .isJoinGuild = GuildOf(player) != nullptr,
          .ticketNum = CountOf(player, series.itemMstId),
          .maxSpecialtyPoint = MostPointsOf(PointRewards(world)),
          .specialtyPoint = GachaPointsOf(player, PointGacha::Gallery, series.endTime),
          .endTime = series.endTime};

  for (const auto& draw : world.Master().All<ShootingDrawRecord>())
    if (draw.shootingGachaSeriesId == series.shootingGachaSeriesId)
      answer.shootingGachaButtonList.push_back({draw.shootingGachaMstId, draw.price, draw.repeatCount});
  // Needs at least one button in the series, as at() throws on an empty list.
  answer.shootingGachaProbabilityList = {{1, answer.shootingGachaButtonList.at(0).price, 100}};

  const auto& belt = BeltOf(player);
  // The prize shot at last has priority 0, so the one now in front always has 1.
  if (belt.previous) answer.shootingGachaPickupList.push_back(PickupOf(player, belt.previous, 0));
  for (int priority = 0; const int prize : belt.prizes)
    answer.shootingGachaPickupList.push_back(PickupOf(player, prize, ++priority));

  for (const auto& prize : world.Master().All<ShootingPrizeRecord>()) {
    answer.shootingGachaItemContentList.push_back({.shootingGachaContentMstId = prize.shootingGachaContentMstId,
                                                   .objectType = prize.objectType,
                                                   .objectId = prize.objectId,
                                                   .num = prize.num,
                                                   .boxColor = prize.boxColor,
                                                   .isLimitedRateObject = prize.limitNum > 0,
                                                   .remainNum = LeftOf(player, prize),
                                                   .isProtector = prize.isProtector});
    // Prizes without a limit add 0 to both sums. With limits of 1 and 3 and wins of 1 and 2, the
    // player has 3 of 4 and the flag below stays false.
    info.limitedRateObjectNum += prize.limitNum;
    info.gainedRateObjectNum += prize.limitNum - LeftOf(player, prize);
  }
  info.isGainedLimitedRateObject = info.gainedRateObjectNum >= info.limitedRateObjectNum;

  answer.shootingGachaGetHistoryList = player.All<ShootingGachaGetHistoryDataRecord>();
  answer.shootingGachaSpecialRewardList = world.Master().All<ShootingGachaSpecialRewardDataRecord>();
  for (auto& reward : answer.shootingGachaSpecialRewardList)
    reward.isComplete = info.specialtyPoint >= reward.specialtyPoint;
  answer.shootingGachaBoxColorNameList = world.Master().All<ShootingGachaBoxColorNameDataRecord>();
  return answer;
});

void Give(Player& player, const ShootingPrizeRecord& prize) {
  PutPresent(player, prize.objectType, prize.objectId, prize.num, comment);
  auto& history = player.All<ShootingGachaGetHistoryDataRecord>();
  // The newest entry is first, so its number plus one is the next, and the cut below drops the
  // oldest. Numbers go on rising after that: the 51st prize gets 51.
  history.insert(history.begin(),
                 {.shootingGachaDataLogId = history.empty() ? 1 : history[0].shootingGachaDataLogId + 1,
                  .objectType = prize.objectType,
                  .objectId = prize.objectId,
                  .num = prize.num,
                  .createdTime = player.world.Now()});
  if (history.size() > keptHistory) history.resize(keptHistory);
  if (prize.limitNum == 0) return;
  auto& wins = player.All<ShootingWins>();
  const auto found = std::ranges::find(wins, prize.shootingGachaContentMstId, &ShootingWins::shootingGachaContentMstId);
  if (found != wins.end())
    found->count++;
  else
    wins.push_back({prize.shootingGachaContentMstId, 1});
}

// Relies on the table having a row with a chance of 0.
const ShootingPrizeRecord& Consolation(World& world) {
  const auto& prizes = world.Master().All<ShootingPrizeRecord>();
  return *std::ranges::find(prizes, 0, &ShootingPrizeRecord::hitPercent);
}

// The prize, and how the shot went.
std::pair<const ShootingPrizeRecord*, Result> Shoot(Player& player) {
  auto& belt = BeltOf(player);
  // Refers to the row in the table, not to the belt, so it outlives the erase below.
  const auto& target = PrizeOf(player.world, belt.prizes.at(0));
  belt.previous = belt.prizes[0];
  belt.prizes.erase(belt.prizes.begin());
  // Rolls run from 0 to 99: a chance of 30 is hit by 0 to 29, and 100 can't miss.
  const bool isHit = Roll(belt.dice, 100) < target.hitPercent;
  return {isHit ? &target : &Consolation(player.world), isHit ? Result(target.boxColor) : Result::Fail};
}

const Handler shots(ShootingGachaApi::ShootingGachaExec.url, [](const GetShootingGachaExecReq& request,
                                                                Player& player) {
  World& world = player.world;
  const auto* draw = world.Master().Find(&ShootingDrawRecord::shootingGachaMstId, request.shootingGachaMstId);
  Require(draw, "There is no such draw.");
  const auto& series = SeriesOf(player, draw->shootingGachaSeriesId);
  TakeItem(player, series.itemMstId, draw->price);
  // Counts shots, not draws: a draw of ten adds 10.
  CountDeed(player, Deed::gacha, 0, draw->repeatCount);

  GetShootingGachaExecRes answer;
  std::vector<const ShootingPrizeRecord*> won;
  for (int shot = 0; shot < draw->repeatCount; shot++) {
    const auto [prize, result] = Shoot(player);
    // Has to come before the next shot, whose refill of the belt looks at the wins counted here.
    Give(player, *prize);
    won.push_back(prize);
    const int points = result == Result::Best1 ? AddGachaPoints(player, PointGacha::Gallery, series.endTime,
                                                                pointsForBest, PointRewards(world), comment)
                                               : 0;
    answer.gainObjectList.push_back({.resultType = static_cast<int>(result),
                                     .objectType = prize->objectType,
                                     .objectId = prize->objectId,
                                     .num = prize->num,
                                     .specialtyGetNum = points,
                                     .isLimitedRateObject = prize->limitNum > 0});
  }
  // Filled in after the last shot, so that a prize won twice shows the same final number both
  // times: with 3 allowed and none won before, both entries say 1.
  for (size_t shot = 0; shot < won.size(); shot++) answer.gainObjectList[shot].remainNum = LeftOf(player, *won[shot]);
  return answer;
});

}  // namespace

}  // namespace Standin
