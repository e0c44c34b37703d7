/*
 * Runs a gacha that is paid with tickets and whose prizes gather in the player's BackAlleyBox. The
 * top page shows the ways to draw and what can be won; a draw takes tickets, fills the box and
 * answers with its content. The box is then emptied by receiving the prizes or converting them
 * into materials, both through a Parcel that merges equal things, sends them as presents and
 * writes the history. No draw is possible while the box holds anything. Daily limits are counted
 * apart from the box, in BackAlleyDay, as the box can be emptied several times a day.
 */
#include <algorithm>

#include "game/model/common/ObjectModel.h"
#include "game/net/drell_shooting_gacha/DrellShootingGachaApi.h"
#include "standin/Dice.h"
#include "standin/SampleTexts.h"
#include "standin/gacha/GachaPoints.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/RewardNames.h"
#include "standin/server/Handler.h"

// The gacha in the back alley. What it brings waits in the player's box; a new draw is possible once that is empty.
namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::DrellShootingGacha;

struct BackAlleyEventRecord {
  int backAlleyEventId{};
  int itemMstId{};  // the ticket
  Engine::DateTime startTime, endTime;
  int minimumTicketNumToDrawSpecial{}, defaultProbabilityId{}, miniTutorialType{};
  std::string howToPlayUrl, pickupItemAssetBundleName, animationMoviePath, headerText, autoExchangeHeaderText;
  RECORD(BackAlleyEventRecord, backAlleyEventId, itemMstId, startTime, endTime, minimumTicketNumToDrawSpecial,
         defaultProbabilityId, miniTutorialType, howToPlayUrl, pickupItemAssetBundleName, animationMoviePath,
         headerText, autoExchangeHeaderText)
};

// A way to draw. A special one takes all tickets, each as one draw.
struct BackAlleyDrawRecord {
  int probabilityId{}, price{}, repeatCount{}, boxColor{};
  bool isSpecial{};
  RECORD(BackAlleyDrawRecord, probabilityId, price, repeatCount, boxColor, isSpecial)
};

struct BackAlleyKindRecord {
  int typeId{};
  std::string name;
  bool isChangeable{};
  RECORD(BackAlleyKindRecord, typeId, name, isChangeable)
};

struct BackAlleyPrizeRecord {
  int backAlleyPrizeId{}, boxColor{}, typeId{}, objectType{}, objectId{}, num = 1;
  // The weight is a share, not a percentage: the chance is this weight divided by the sum over all
  // prizes that can still be won.
  int weight{}, dailyNum{};  // how many a player can win in a day; 0: any number
  bool isPickup{};
  int materialItemMstId{}, materialNum{};  // what it can be converted into
  RECORD(BackAlleyPrizeRecord, backAlleyPrizeId, boxColor, typeId, objectType, objectId, num, weight, dailyNum,
         isPickup, materialItemMstId, materialNum)
};

struct BackAlleyBoxNameRecord {
  int boxColor{};
  std::string name, resultTypeName;
  RECORD(BackAlleyBoxNameRecord, boxColor, name, resultTypeName)
};

// A prize, and how often it has been won: in the box, or on one day.
struct BackAlleyWin {
  int backAlleyPrizeId{}, count{};
  RECORD(BackAlleyWin, backAlleyPrizeId, count)
};
struct BackAlleyBox {
  std::vector<BackAlleyWin> wins;
  // Set by each draw: after a special one the prizes can't be received, only converted.
  bool isAutoExchange{};
  int64_t dice = 5;
  int lastProbabilityId{};  // how the player draws; 0: as the event begins
  RECORD(BackAlleyBox, wins, isAutoExchange, dice, lastProbabilityId)
};
// Holds the wins of a single date. WinsOfToday replaces it when it is first needed on another one.
struct BackAlleyDay {
  Engine::DateTime day;
  std::vector<BackAlleyWin> wins;
  RECORD(BackAlleyDay, day, wins)
};

namespace {

constexpr size_t keptHistory = 100;
constexpr const char* comment = "From the back alley";

// When the event is over, who still has prizes in the box can come for them.
BackAlleyEventRecord OpenEvent(Player& player) {
  const auto now = player.world.Now();
  const bool isBoxFull = !player.One<BackAlleyBox>().wins.empty();
  // Each event is a copy, because the end is changed below and the master data must stay as it is.
  for (BackAlleyEventRecord event : player.world.Master().All<BackAlleyEventRecord>()) {
    // The first fitting row wins. An event that has ended still counts while there is something in
    // the box, so a new draw can't slip in through this: it needs an empty box.
    if (now < event.startTime || (event.endTime <= now && !isBoxFull)) continue;
    event.endTime = NamedEnd(player.world, &NamedEnds::backAlley, event.endTime);
    return event;
  }
  throw ApiError(refusedRequest, "There is nobody in the back alley any more.");
}

// The box keeps only ids, so a prize that is no longer in the master data is refused here.
const BackAlleyPrizeRecord& PrizeOf(World& world, const BackAlleyWin& win) {
  const auto* prize = world.Master().Find(&BackAlleyPrizeRecord::backAlleyPrizeId, win.backAlleyPrizeId);
  Require(prize, "There is no such prize.");
  return *prize;
}
const BackAlleyBoxNameRecord& BoxNameOf(World& world, const BackAlleyPrizeRecord& prize) {
  const auto* box = world.Master().Find(&BackAlleyBoxNameRecord::boxColor, prize.boxColor);
  Require(box, "There is no such box.");
  return *box;
}
const BackAlleyKindRecord& KindOf(World& world, const BackAlleyPrizeRecord& prize) {
  const auto* kind = world.Master().Find(&BackAlleyKindRecord::typeId, prize.typeId);
  Require(kind, "There is no such kind.");
  return *kind;
}

// Keeps one entry for each prize. The same function counts for the box and for the day.
void Add(std::vector<BackAlleyWin>& wins, int prizeId) {
  const auto found = std::ranges::find(wins, prizeId, &BackAlleyWin::backAlleyPrizeId);
  if (found != wins.end())
    found->count++;
  else
    wins.push_back({prizeId, 1});
}

std::vector<BackAlleyWin>& WinsOfToday(Player& player) {
  auto& today = player.One<BackAlleyDay>();
  // The day changes only when somebody asks, so the wins must be read through here and not from
  // the record directly.
  if (today.day != player.world.Now().Date()) today = {.day = player.world.Now().Date()};
  return today.wins;
}
// With a dailyNum of 3 and one win, 2 are left. A prize without a limit also gives 0, so callers
// have to look at dailyNum before they take 0 for "none left".
int LeftToday(Player& player, const BackAlleyPrizeRecord& prize) {
  const auto& wins = WinsOfToday(player);
  const auto found = std::ranges::find(wins, prize.backAlleyPrizeId, &BackAlleyWin::backAlleyPrizeId);
  return std::max(0, prize.dailyNum - (found != wins.end() ? found->count : 0));
}

constexpr auto PointRewards = PointRewardsIn<DrellShootingGachaRewardDataRecord>;

// On the player's terms: the special one with all tickets that they have.
DrellShootingGachaTopButtonDataRecord TermsOf(Player& player, const BackAlleyEventRecord& event,
                                              const BackAlleyDrawRecord& draw) {
  const int tickets = CountOf(player, event.itemMstId);
  // What is needed at least: for an ordinary draw its price, for a special one the minimum of the
  // event.
  const int least = draw.isSpecial ? event.minimumTicketNumToDrawSpecial : draw.price;
  // With a minimum of 10, a player with 37 tickets gets a special draw of 37 for 37 tickets. With
  // 4 tickets it is shown as 10 for 10 and can't be drawn.
  return {.probabilityId = draw.probabilityId,
          .price = draw.isSpecial ? std::max(tickets, least) : draw.price,
          .canDraw = tickets >= least,
          .repeatCount = draw.isSpecial ? std::max(tickets, least) : draw.repeatCount,
          .isSpecial = draw.isSpecial,
          .boxColor = draw.boxColor,
          .isSelectable = tickets >= least,
          .isShowWarningText = draw.isSpecial};
}

// The last one, as long as there are tickets for it.
int WayToDraw(Player& player, const BackAlleyEventRecord& event) {
  const int last = player.One<BackAlleyBox>().lastProbabilityId;
  const auto* draw = player.world.Master().Find(&BackAlleyDrawRecord::probabilityId, last);
  // The event's default steps in when nothing was drawn yet, when that way is gone from the master
  // data, or when the tickets no longer suffice. The default itself isn't checked against the
  // tickets.
  return draw && TermsOf(player, event, *draw).canDraw ? last : event.defaultProbabilityId;
}

const Handler top(DrellShootingGachaApi::GetDrellShootingGachaTop.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  World& world = player.world;
  MasterData& master = world.Master();
  const auto& event = OpenEvent(player);
  // Prizes that still wait send the player to the result, since they block the next draw.
  GetDrellShootingGachaTopRes answer{.isTransitionToResult = !player.One<BackAlleyBox>().wins.empty()};
  auto& info = answer.boxShootingGachaInfo;
  info = {.ticketNum = CountOf(player, event.itemMstId),
          .endTime = event.endTime,
          .isJoinGuild = GuildOf(player) != nullptr,
          .specialtyPoint = GachaPointsOf(player, PointGacha::BackAlley, event.endTime),
          .maxSpecialtyPoint = MostPointsOf(PointRewards(world)),
          .howToPlayUrl = event.howToPlayUrl,
          .defaultProbabilityId = WayToDraw(player, event),
          .minimumTicketNumToDrawSpecial = event.minimumTicketNumToDrawSpecial,
          .pickupItemAssetBundleName = event.pickupItemAssetBundleName,
          .miniTutorialType = event.miniTutorialType};
  // Ways that the player can't afford are listed too, with canDraw off.
  for (const auto& draw : master.All<BackAlleyDrawRecord>())
    answer.boxShootingGachaButtonList.push_back(TermsOf(player, event, draw));

  for (const auto& prize : master.All<BackAlleyPrizeRecord>()) {
    const bool isLimited = prize.dailyNum > 0;
    const int left = LeftToday(player, prize);
    // One limited prize that can still be won today is enough. Prizes without a limit don't count,
    // as their number left is 0.
    info.isRemainLimitedRateObject |= left > 0;
    answer.boxShootingGachaContentList.push_back(
        {prize.objectType, prize.objectId, prize.num, prize.boxColor, BoxNameOf(world, prize).name, isLimited, left});
    // For a pickup, "sold out" needs isLimited as well, because a prize without a limit has 0 left
    // too.
    if (prize.isPickup)
      answer.boxShootingGachaPickupList.push_back(
          {prize.objectType, prize.objectId, isLimited, isLimited && left == 0, left, prize.num, prize.boxColor});
  }
  answer.boxShootingGachaGetHistoryList = player.All<DrellShootingGachaHistoryDataRecord>();
  // The answer gets its own copy, so the marks set below don't reach the master data.
  answer.boxShootingGachaSpecialRewardList = master.All<DrellShootingGachaRewardDataRecord>();
  for (auto& reward : answer.boxShootingGachaSpecialRewardList)
    reward.isComplete = info.specialtyPoint >= reward.specialtyPoint;
  return answer;
});

// --- The box

// Things as they go to the present box, each once.
class Parcel {
 public:
  explicit Parcel(Player& player) : player(player) {}

  // Adds to an entry of the same type and id, which keeps the time of the first one.
  void Put(int objectType, int objectId, int num) {
    for (auto& thing : things)
      if (thing.objectType == objectType && thing.objectId == objectId) {
        thing.num += num;
        return;
      }
    things.push_back({objectType, objectId, num, player.world.Now()});
  }
  // A prize of 5 pieces that was won 3 times goes in as 15.
  void PutPrize(const BackAlleyPrizeRecord& prize, int count) {
    Put(prize.objectType, prize.objectId, prize.num * count);
  }
  // Materials are items whatever the prize was, so different prizes with the same material end up
  // in one entry.
  void PutMaterial(const BackAlleyPrizeRecord& prize, int count) {
    Put(static_cast<int>(ObjectType::Item), prize.materialItemMstId, prize.materialNum * count);
  }

  // "Whetstone x3"
  std::vector<std::string> Lines() const {
    std::vector<std::string> lines;
    for (const auto& thing : things) {
      const std::string name = NameOfReward(player.world, thing.objectType, thing.objectId);
      lines.push_back(fmt::format("{} x{}", Translated(player, name), thing.num));
    }
    return lines;
  }
  // The things stay in the parcel, so Lines still works afterwards; a second call would send them
  // all again.
  void Send() const {
    auto& history = player.All<DrellShootingGachaHistoryDataRecord>();
    for (const auto& thing : things) PutPresent(player, thing.objectType, thing.objectId, thing.num, comment);
    // The newest entries stand at the front, so cutting the list to its limit drops the oldest.
    history.insert(history.begin(), things.begin(), things.end());
    if (history.size() > keptHistory) history.resize(keptHistory);
  }

 private:
  Player& player;
  std::vector<DrellShootingGachaHistoryDataRecord> things;
};

// Here a parcel only serves to merge and word the prizes. It is never sent, and the box stays as
// it is.
std::vector<std::string> ReceivableLines(Player& player) {
  Parcel parcel(player);
  for (const auto& win : player.One<BackAlleyBox>().wins) parcel.PutPrize(PrizeOf(player.world, win), win.count);
  return parcel.Lines();
}

DrellShootingGachaExecGainObjectTypeDataRecord ContentOf(Player& player, const BackAlleyKindRecord& kind) {
  DrellShootingGachaExecGainObjectTypeDataRecord content{
      .typeId = kind.typeId, .typeName = kind.name, .isChangeable = kind.isChangeable};
  Parcel materials(player);
  for (const auto& win : player.One<BackAlleyBox>().wins) {
    const auto& prize = PrizeOf(player.world, win);
    // One pass over the whole box for each kind; wins of other kinds are left to their own call.
    if (prize.typeId != kind.typeId) continue;
    content.gainObjectContentList.push_back({BoxNameOf(player.world, prize).resultTypeName, prize.objectType,
                                             prize.objectId, prize.num * win.count, prize.dailyNum > 0});
    // Only kinds that can be converted get lines about materials. For the others the list stays
    // empty.
    if (kind.isChangeable) materials.PutMaterial(prize, win.count);
  }
  content.isEmpty = content.gainObjectContentList.empty();
  content.exchangeResultTextList = materials.Lines();
  return content;
}

GetDrellShootingGachaExecRes BoxOf(Player& player) {
  // Still finds the event after its end, as long as the box isn't empty.
  const auto& event = OpenEvent(player);
  const auto& box = player.One<BackAlleyBox>();
  GetDrellShootingGachaExecRes answer{
      .headerText = box.isAutoExchange ? event.autoExchangeHeaderText : event.headerText,
      .animationMoviePath = event.animationMoviePath,
      .isAutoExchange = box.isAutoExchange,
      .receiveResultTextList = ReceivableLines(player)};
  for (const auto& kind : player.world.Master().All<BackAlleyKindRecord>())
    answer.gainObjectList.push_back(ContentOf(player, kind));
  const auto& kinds = answer.gainObjectList;
  // The view opens on the first kind that has something in it. If all are empty it is the first
  // kind, so the master data needs at least one.
  const auto filled = std::ranges::find(kinds, false, &DrellShootingGachaExecGainObjectTypeDataRecord::isEmpty);
  answer.firstViewTypeId = (filled != kinds.end() ? *filled : kinds.at(0)).typeId;
  return answer;
}

const Handler content(DrellShootingGachaApi::GetDrellShootingGachaContent.url,
                      [](const Korvo::BriscEmptyReq&, Player& player) { return BoxOf(player); });

void DrawOne(Player& player) {
  const auto& prizes = player.world.Master().All<BackAlleyPrizeRecord>();
  auto& box = player.One<BackAlleyBox>();
  const auto weightOf = [&](const BackAlleyPrizeRecord& prize) {
    // A prize that has reached its limit for today weighs nothing. It also leaves the total, so
    // the chances of the others rise in proportion.
    return prize.dailyNum > 0 && LeftToday(player, prize) == 0 ? 0 : prize.weight;
  };
  int total = 0;
  for (const auto& prize : prizes) total += weightOf(prize);
  int roll = Roll(box.dice, total);
  // With weights of 70, 25 and 5, a roll of 80 leaves 10 after the first prize and falls below 0
  // at the second, which is won. A weight of 0 can't turn the roll negative, so such a prize is
  // passed over.
  for (const auto& prize : prizes) {
    if ((roll -= weightOf(prize)) >= 0) continue;
    // Wins are written only once the choice is made: the weights must be the same in the sum and
    // in this walk. The next draw then sees the new count.
    Add(box.wins, prize.backAlleyPrizeId);
    if (prize.dailyNum > 0) Add(WinsOfToday(player), prize.backAlleyPrizeId);
    return;
  }
}

const Handler draw(DrellShootingGachaApi::DrellShootingGachaExec.url, [](const GetDrellShootingGachaExecReq& request,
                                                                         Player& player) {
  const auto& event = OpenEvent(player);
  // The client sends only the id; price and number of draws come from the master data and the
  // player's tickets.
  const auto* way = player.world.Master().Find(&BackAlleyDrawRecord::probabilityId, request.probabilityId);
  Require(way, "There is no such draw.");
  auto& box = player.One<BackAlleyBox>();
  Require(box.wins.empty(), "Your box has to be emptied first.");
  // Worked out before the tickets are taken, because the terms of a special draw depend on how
  // many there are.
  const auto terms = TermsOf(player, event, *way);
  Require(terms.canDraw, "You don't have enough tickets.");
  // All refusals lie above this line, so a refused draw costs nothing.
  TakeItem(player, event.itemMstId, terms.price);
  box.isAutoExchange = way->isSpecial;
  // A special draw isn't remembered, so WayToDraw goes on suggesting the ordinary way that was
  // used last.
  if (!way->isSpecial) box.lastProbabilityId = way->probabilityId;
  for (int i = 0; i < terms.repeatCount; i++) DrawOne(player);
  // Deeds and points count the single draws: a special one with 37 tickets counts 37 times.
  CountDeed(player, Deed::gacha, 0, terms.repeatCount);
  AddGachaPoints(player, PointGacha::BackAlley, event.endTime, terms.repeatCount, PointRewards(player.world), comment);
  return BoxOf(player);
});

const Handler exchange(DrellShootingGachaApi::DrellShootingGachaResultExchangeExec.url,
                       [](const GetDrellShootingGachaResultExchangeExecReq& request, Player& player) {
                         auto& wins = player.One<BackAlleyBox>().wins;
                         // Type 0 means the whole box: what can be converted becomes material, and
                         // the rest goes out as the prizes themselves. With another type only
                         // convertible prizes of that kind leave the box.
                         const bool isWhole = request.typeId == 0;
                         Parcel parcel(player);
                         // Does two things for each win: puts its worth into the parcel and tells
                         // erase_if whether the win leaves the box. Both must agree, or a win
                         // would be lost or paid twice.
                         const auto isSettled = [&](const BackAlleyWin& win) {
                           const auto& prize = PrizeOf(player.world, win);
                           const bool isChangeable = KindOf(player.world, prize).isChangeable;
                           if (!isWhole && (prize.typeId != request.typeId || !isChangeable)) return false;
                           if (isChangeable)
                             parcel.PutMaterial(prize, win.count);
                           else
                             parcel.PutPrize(prize, win.count);
                           return true;
                         };
                         Require(std::erase_if(wins, isSettled) > 0, "There is nothing to convert.");
                         parcel.Send();
                         // The second list is made after the removal, so it names what still waits
                         // in the box.
                         return GetDrellShootingGachaResultExchangeExecRes{parcel.Lines(), ReceivableLines(player)};
                       });

const Handler receive(DrellShootingGachaApi::DrellShootingGachaResultReceiveAllExec.url,
                      [](const Korvo::BriscEmptyReq&, Player& player) {
                        // No event is looked up here, so the box can be emptied after the end as
                        // well.
                        auto& box = player.One<BackAlleyBox>();
                        Require(!box.wins.empty(), "Your box is empty.");
                        Require(!box.isAutoExchange, "These prizes can only be converted.");
                        Parcel parcel(player);
                        // Takes the wins out and leaves an empty list, which makes the next draw
                        // possible.
                        for (const auto& win : std::exchange(box.wins, {}))
                          parcel.PutPrize(PrizeOf(player.world, win), win.count);
                        parcel.Send();
                        return GetDrellShootingGachaResultReceiveAllExecRes{parcel.Lines()};
                      });

}  // namespace

}  // namespace Standin
