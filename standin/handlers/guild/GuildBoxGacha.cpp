/*
 * Runs the prize box that a guild's members share during an event. The box holds how many of each
 * prize are taken, and what is left follows from the limits in the master data. BoxOf makes or
 * renews a guild's box and catches up on the draws of sample members, so the handlers for looking
 * and drawing go through it. An ordinary prize is handed over at once, while a rare one waits in
 * the player's UndecidedCard and blocks his next draw until decide keeps it or gives it back. Each
 * draw also moves the guild towards rewards for all its members.
 */
#include <algorithm>

#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/data/mst/UnfilledMstRecords.h"
#include "game/model/common/ObjectModel.h"
#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"
#include "standin/Dice.h"
#include "standin/card/Growth.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/GuildBox.h"
#include "standin/guild/Guilds.h"
#include "standin/player/RewardNames.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::GuildBoxGacha;
using Engine::DateTime, Engine::TimeSpan;
using Event = GuildGachaMstRecord;
using Prize = GuildGachaContentMstRecord;

// A row exists only for a prize that Taken has been asked about; a missing row means that none is
// taken.
struct GuildBoxPrizeCount {
  int guildGachaContentMstId{}, num{};
  RECORD(GuildBoxPrizeCount, guildGachaContentMstId, num)
};

// One guild's box for one event. A default one has nothing taken and so is a full box, which
// BoxFor uses for players without a guild.
struct GuildBox {
  int guildDataId{}, guildGachaMstId{};
  std::vector<GuildBoxPrizeCount> taken;
  int drawCount{};
  std::vector<GuildBoxGachaLogMessageListDataRecord> log;
  // When the next sample member draws. BoxOf compares it with the clock and moves it on; no timer
  // runs.
  DateTime nextSampleDraw;
  // Handed to every Roll on this box and stored with it. BoxOf starts it at 3 plus the guild's id,
  // so guilds don't begin alike.
  int64_t dice = 3;
  DateTime end;  // of the event
  RECORD(GuildBox, guildDataId, guildGachaMstId, taken, drawCount, log, nextSampleDraw, dice, end)

  int& Taken(const Prize& prize) {
    // Returns a reference that callers count up or down. The first question about a prize adds a
    // row with 0, so even reading may change the box, and the reference holds only until another
    // row is added.
    const int id = prize.guildGachaContentMstId;
    const auto found = std::ranges::find(taken, id, &GuildBoxPrizeCount::guildGachaContentMstId);
    return found != taken.end() ? found->num : taken.emplace_back(GuildBoxPrizeCount{id, 0}).num;
  }
  // With a limit of 5 and 2 taken, 3 are left. It can't be const, because Taken may add a row.
  int Left(const Prize& prize) { return prize.limitNum - Taken(prize); }
};

// The rare card that a player has drawn and not decided on; without an id there is none.
struct UndecidedCard {
  // An id of 0 means there is no card to decide on. The guild is kept with the card, since the
  // player may have left it before he decides.
  int guildGachaTempPresentDataId{}, guildDataId{}, guildGachaContentMstId{};
  int returns{};  // how many cards the player has given back until the event's end
  DateTime end;
  RECORD(UndecidedCard, guildGachaTempPresentDataId, guildDataId, guildGachaContentMstId, returns, end)
};

// The last number given to an undecided card, one count for all players. It's raised before use,
// so the first is 1 and 0 stays free to mean none.
struct TempPresentNumbers {
  int last{};
  RECORD(TempPresentNumbers, last)
};

struct BoxGreeting {
  bool isGiven{};
  RECORD(BoxGreeting, isGiven)
};

namespace {

constexpr size_t keptLog = 20;
// A player may give back 3 cards for each event and gets 100 crystals for each of them; the 5 are
// the items that WelcomeToBox puts in.
constexpr int mostReturns = 3, crystalsForReturn = 100, welcomeBlood = 5;
// With 100 minutes between them, sample members draw about 14 times a day.
constexpr int minutesBetweenSampleDraws = 100;
constexpr const char* comment = "From the guild's box";

// The start belongs to the event and the end doesn't, so of two events that meet at one moment
// only the later is open. Null means that none is.
const Event* OpenEvent(World& world) {
  const DateTime now = world.Now();
  for (const Event& event : world.Master().All<Event>())
    if (event.startTime <= now && now < event.endTime) return &event;
  return nullptr;
}
const Event& RequireEvent(World& world) {
  const Event* event = OpenEvent(world);
  Require(event, "The guilds have locked their boxes. Come back another time.");
  return *event;
}

// Whatever stores, compares or shows the end takes it from here, so the box, the player's count of
// returns and the client agree.
DateTime EndOf(World& world, const Event& event) { return NamedEnd(world, &NamedEnds::guildBox, event.endTime); }

// The undecided card must be fetched through this function, as it sets the returns back to 0 when
// a new event has begun. A card still waiting from the old event stays.
UndecidedCard& CardOf(Player& player) {
  auto& card = player.One<UndecidedCard>();
  const Event* event = OpenEvent(player.world);
  if (event && BeginsAnew(player.world, card.end, EndOf(player.world, *event))) card.returns = 0;
  return card;
}

const Prize& PrizeOf(World& world, int id) {
  const auto* prize = world.Master().Find(&Prize::guildGachaContentMstId, id);
  Require(prize, "There is no such prize.");
  return *prize;
}

int CountLeft(World& world, GuildBox& box) {
  int left = 0;
  for (const Prize& prize : world.Master().All<Prize>()) left += box.Left(prize);
  return left;
}

// Picks with a chance in proportion to what is left, and counts the prize as taken, so callers
// mustn't do that again.
const Prize& TakeOne(World& world, GuildBox& box) {
  int roll = Roll(box.dice, CountLeft(world, box));
  for (const Prize& prize : world.Master().All<Prize>()) {
    // Each prize takes its count from the roll, and the one that brings it below 0 wins. With 2, 0
    // and 3 left, a roll of 3 goes to 1, stays 1, then falls to -2: the third prize. One with 0
    // left can't win, as it doesn't move the roll.
    if ((roll -= box.Left(prize)) >= 0) continue;
    box.Taken(prize)++;
    return prize;
  }
  throw ApiError(refusedRequest, "Your guild's box is empty.");
}

const Prize& TakeFor(Player& player, GuildBox& box) {
  // A prepared draw serves once: the exchange empties it even if no prize matches and the dice
  // decide after all.
  const auto stacked = std::exchange(player.One<StackedDraw>(), {}).cardMstIds;
  for (const Prize& prize : player.world.Master().All<Prize>()) {
    // Only the first prepared card counts, and only a prize of a card type can match it, since ids
    // of other objects may be the same number.
    if (stacked.empty() || !ObjectModel::IsCardObject(prize.objectType) || prize.objectId != stacked[0]) continue;
    box.Taken(prize)++;
    return prize;
  }
  return TakeOne(player.world, box);
}

// All members get what the guild's draws have reached.
void AddDraw(World& world, GuildBox& box, const StoredGuild& guild) {
  // The count goes up by exactly one for each draw and is compared for equality, so every reward
  // falls due once. Raising it by more could jump over one.
  box.drawCount++;
  for (const auto& reward : world.Master().All<GuildGachaRewardMstRecord>())
    if (reward.drawNum == box.drawCount)
      for (const auto& member : guild.members)
        if (Player* player = world.Find(member.userId))
          PutPresent(*player, reward.objectType, reward.objectId, reward.num, comment);
}

void Log(World& world, GuildBox& box, int userId, const Prize& prize, bool isReturn) {
  const auto user = FindUser(world, userId);
  if (!user) return;
  // The newest line goes in front, so cutting the log to 20 drops the oldest.
  box.log.insert(box.log.begin(), {.userName = user->name,
                                   .objectName = NameOfReward(world, prize.objectType, prize.objectId),
                                   .isReturn = isReturn});
  if (box.log.size() > keptLog) box.log.resize(keptLog);
}

// One in four rare cards goes back. Sample members leave half of the box to those who play.
void DrawForSampleMember(World& world, GuildBox& box, const StoredGuild& guild) {
  std::vector<int> userIds;
  // A member without a Player is a sample member. They pay nothing and receive nothing; they only
  // empty the box and fill the log.
  for (const auto& member : guild.members)
    if (!world.Find(member.userId)) userIds.push_back(member.userId);
  int all = 0;
  for (const Prize& prize : world.Master().All<Prize>()) all += prize.limitNum;
  // Doubling avoids rounding: of 100 prizes, 51 left give 102 and a draw is made, 50 left give 100
  // and it isn't.
  if (userIds.empty() || CountLeft(world, box) * 2 <= all) return;
  const int userId = userIds[static_cast<size_t>(Roll(box.dice, static_cast<int>(userIds.size())))];
  const Prize& prize = TakeOne(world, box);
  // The dice are rolled only if the prize is rare, as && stops before that otherwise.
  const bool isReturn = prize.isRare && Roll(box.dice, 4) == 0;
  // Undoes the count made by TakeOne. The draw itself still counts for the guild's rewards below.
  if (isReturn) box.Taken(prize)--;
  AddDraw(world, box, guild);
  Log(world, box, userId, prize, isReturn);
}

GuildBox& BoxOf(World& world, const Event& event, const StoredGuild& guild) {
  auto& boxes = world.shared.All<GuildBox>();
  const DateTime now = world.Now();
  const TimeSpan pause(0, minutesBetweenSampleDraws, 0);
  auto box = std::ranges::find(boxes, guild.Id(), &GuildBox::guildDataId);
  // A new box is needed when the guild has none, when the event is another one, or when the same
  // event begins anew with a different end.
  if (box == boxes.end() || box->guildGachaMstId != event.guildGachaMstId ||
      BeginsAnew(world, box->end, EndOf(world, event))) {
    // The old box goes with its log and counts, so a guild never has two. The iterator is useless
    // after this and is set again by the insert.
    if (box != boxes.end()) boxes.erase(box);
    box = boxes.insert(boxes.end(), {.guildDataId = guild.Id(),
                                     .guildGachaMstId = event.guildGachaMstId,
                                     .nextSampleDraw = now + pause,
                                     .dice = 3 + guild.Id(),
                                     .end = EndOf(world, event)});
    DrawForSampleMember(world, *box, guild);  // who looks for the first time finds the log begun
  }
  // If the clock was set back from 18:00 to 12:00, the next draw would lie hours ahead; this
  // brings it to 13:40 at the latest.
  box->nextSampleDraw = std::min(box->nextSampleDraw, now + pause);  // the clock may have been corrected
  // Makes up for the time in which nobody looked. With the next draw due at 10:00 and now 14:00,
  // it draws for 10:00, 11:40 and 13:20 and leaves 15:00 as the next.
  for (; box->nextSampleDraw <= now; box->nextSampleDraw = box->nextSampleDraw + pause)
    DrawForSampleMember(world, *box, guild);
  return *box;
}

// Who has no guild looks at a full one.
GuildBox BoxFor(Player& player, const Event& event) {
  // Returns a copy, good for showing only: rows that Taken adds to it are lost. Whoever draws must
  // use BoxOf and its reference.
  const auto* guild = GuildOf(player);
  return guild ? BoxOf(player.world, event, *guild) : GuildBox();
}

int SkillOf(World& world, const GuildGachaPickupMstRecord& pickup) {
  const auto* card = world.Master().Find(&CardMstRecord::cardMstId, pickup.objectId);
  // A pickup need not be a card; one that isn't found has no skill to show.
  if (!card) return 0;
  const int skills[] = {card->questSkillMstId, card->frontSkillMstId, card->autoSkillMstId};
  // The type is the position in the list above. The clamp keeps an unexpected one inside it, so 5
  // shows the auto skill and -1 the quest skill.
  return skills[std::clamp(pickup.pickupSkillType, 0, 2)];
}

std::optional<GuildBoxGachaTempPresentDataRecord> TempPresentOf(Player& player) {
  const auto& card = CardOf(player);
  // Without a card there is no prize to look up, and PrizeOf would refuse the whole call.
  if (!card.guildGachaTempPresentDataId) return std::nullopt;
  const Prize& prize = PrizeOf(player.world, card.guildGachaContentMstId);
  return GuildBoxGachaTempPresentDataRecord{.guildGachaTempPresentDataId = card.guildGachaTempPresentDataId,
                                            .guildDataId = card.guildDataId,
                                            .objectType = prize.objectType,
                                            .objectId = prize.objectId,
                                            .num = prize.num,
                                            .remainReturnCount = mostReturns - card.returns};
}

// When the event is over, who has a card to decide on can still come.
const Handler top(GuildBoxGachaApi::GetGuildBoxGachaTop.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  World& world = player.world;
  // Has to be known before the event is chosen, because it decides whether a closed event is a
  // reason to refuse.
  const auto undecided = TempPresentOf(player);
  const Event* open = OpenEvent(world);
  // With no event open, the first one in the master data fills the answer, so that the player can
  // still reach his card. isGachaExec stays false then, because it asks for an open event.
  const Event& event = !open && undecided ? world.Master().All<Event>().at(0) : RequireEvent(world);
  GuildBox box = BoxFor(player, event);
  GetGuildBoxGachaTopRes answer{.gachaInfo = {.guildGachaMstId = event.guildGachaMstId,
                                              .price = event.price,
                                              .itemNum = CountOf(player, event.payItemId),
                                              .endTime = EndOf(world, event)},
                                .gachaLogMessageList = box.log,
                                .tempPresentData = undecided,
                                .isJoinGuild = GuildOf(player) != nullptr,
                                .isGachaExec = open && GuildOf(player) && CountLeft(world, box) > 0};
  for (const auto& pickup : world.Master().All<GuildGachaPickupMstRecord>()) {
    int left = 0;
    // Several prizes may give the same object, so what is left of all of them is added up.
    for (const Prize& prize : world.Master().All<Prize>())
      if (prize.objectType == pickup.objectType && prize.objectId == pickup.objectId) left += box.Left(prize);
    answer.gachaPickupList.push_back({.priority = pickup.priority,
                                      .objectType = pickup.objectType,
                                      .objectId = pickup.objectId,
                                      .pickupSkillMstId = SkillOf(world, pickup),
                                      .remainNum = left});
  }
  for (const auto& reward : world.Master().All<GuildGachaRewardMstRecord>())
    if (const int more = reward.drawNum - box.drawCount; answer.isJoinGuild && more > 0)
      answer.necessaryCount = answer.necessaryCount ? std::min(answer.necessaryCount, more) : more;
  return answer;
});

const Handler rewards(GuildBoxGachaApi::GetGuildBoxGachaRewardData.url, [](const GetGuildBoxGachaRewardDataReq& request,
                                                                           Player& player) {
  const auto* event = player.world.Master().Find(&Event::guildGachaMstId, request.guildGachaMstId);
  Require(event, "There is no such box.");
  GetGuildBoxGachaRewardDataRes answer{.drawCount = BoxFor(player, *event).drawCount};
  for (const auto& row : player.world.Master().All<GuildGachaRewardMstRecord>())
    answer.rewardData.push_back({.guildGachaRewardMstId = row.guildGachaRewardMstId,
                                 .guildGachaMstId = row.guildGachaMstId,
                                 .drawNum = row.drawNum,
                                 .objectType = row.objectType,
                                 .objectId = row.objectId,
                                 .num = row.num});
  return answer;
});

const Handler contents(GuildBoxGachaApi::GetGuildBoxGachaContent.url,
                       [](const GetGuildBoxGachaContentReq&, Player& player) {
                         // Works on a copy, so asking for every prize adds no rows to the stored
                         // box. Without a guild, each prize shows as untouched.
                         GuildBox box = BoxFor(player, RequireEvent(player.world));
                         GetGuildBoxGachaContentRes answer;
                         for (const Prize& prize : player.world.Master().All<Prize>())
                           answer.guildGachaContent.push_back({.guildGachaContentMstId = prize.guildGachaContentMstId,
                                                               .guildGachaMstId = prize.guildGachaMstId,
                                                               .objectType = prize.objectType,
                                                               .objectId = prize.objectId,
                                                               .num = prize.num,
                                                               .limitNum = prize.limitNum,
                                                               .isPickUp = prize.isPickUp,
                                                               .isRare = prize.isRare,
                                                               .drawCount = box.Taken(prize),
                                                               .remainNum = box.Left(prize)});
                         return answer;
                       });

const Handler draw(GuildBoxGachaApi::GetGuildBoxGachaExec.url, [](const GetGuildBoxGachaExecReq& request,
                                                                  Player& player) {
  World& world = player.world;
  const Event& event = RequireEvent(world);
  // The client may still show the box of an earlier event, whose price and prizes differ.
  Require(request.guildGachaMstId == event.guildGachaMstId, "The guilds have new boxes. Have a look at yours first.");
  const StoredGuild& guild = RequireOwnGuild(player);
  auto& card = CardOf(player);
  // A player has room for one undecided card. A second rare one would overwrite the first, which
  // is already taken from the box.
  Require(!card.guildGachaTempPresentDataId, "Decide on your last card first.");
  GuildBox& box = BoxOf(world, event, guild);
  // Must come before TakeItem, or the player would pay for a draw from an empty box.
  Require(CountLeft(world, box) > 0, "Your guild's box is empty.");
  TakeItem(player, event.payItemId, event.price);
  const Prize& prize = TakeFor(player, box);
  CountDeed(player, Deed::gacha);
  AddDraw(world, box, guild);

  GetGuildBoxGachaExecRes answer{{.objectType = prize.objectType,
                                  .objectId = prize.objectId,
                                  .num = prize.num,
                                  .isRare = prize.isRare,
                                  .remainReturnCount = mostReturns - card.returns}};
  // A rare prize is neither handed over nor logged yet; decide does both. It's already counted as
  // taken, so no other member can draw that copy in the meantime.
  if (prize.isRare) {
    card.guildGachaTempPresentDataId = ++world.shared.One<TempPresentNumbers>().last;
    card.guildDataId = guild.Id();
    card.guildGachaContentMstId = prize.guildGachaContentMstId;
    answer.gainObject.guildGachaTempPresentDataId = card.guildGachaTempPresentDataId;
  } else {
    PutPresent(player, prize.objectType, prize.objectId, prize.num, comment);
    Log(world, box, player.account.userId, prize, false);
  }
  return answer;
});

// A card that is given back lies in the box again, unless its guild or its event is gone.
const Handler decide(GuildBoxGachaApi::GetGuildBoxUpdateTempPresent.url,
                     [](const GetGuildBoxUpdateTempPresentReq& request, Player& player) {
                       World& world = player.world;
                       auto& card = CardOf(player);
                       const auto type = GetCardType(request.status);
                       // The first test matters when there is no card: the stored id is 0 then,
                       // and a request with 0 would match it.
                       Require(card.guildGachaTempPresentDataId &&
                                   card.guildGachaTempPresentDataId == request.guildGachaTempPresentDataId,
                               "This card isn't yours to decide on.");
                       Require(type == GetCardType::GetCard || type == GetCardType::ReturnCard,
                               "A card is taken or given back.");
                       const bool isReturn = type == GetCardType::ReturnCard;
                       Require(!isReturn || card.returns < mostReturns, "You can't give any more cards back.");
                       const Prize& prize = PrizeOf(world, card.guildGachaContentMstId);
                       auto& boxes = world.shared.All<GuildBox>();
                       // Looks for the box directly and not through BoxOf, which would make a new
                       // one or let sample members draw. If it's gone or belongs to another event,
                       // the player still gets his card or his crystals.
                       const auto box = std::ranges::find(boxes, card.guildDataId, &GuildBox::guildDataId);
                       if (box != boxes.end() && box->guildGachaMstId == prize.guildGachaMstId) {
                         // In a new box none of this prize may be taken. Counting down from 0
                         // would give -1 and leave more in the box than its limit.
                         if (isReturn && box->Taken(prize) > 0) box->Taken(prize)--;  // it may be a new box
                         Log(world, *box, player.account.userId, prize, isReturn);
                       }
                       // Cleared before anything is handed out, so that the same card can't be
                       // decided on twice. The prize lies in the master data and stays readable.
                       card.guildGachaTempPresentDataId = 0;
                       if (!isReturn) {
                         PutPresent(player, prize.objectType, prize.objectId, prize.num, comment);
                         return GetGuildBoxUpdateTempPresentRes{.success = true};
                       }
                       // Counted only for a card given back; keeping one uses up none of the 3.
                       // The draw stays in the box's drawCount either way.
                       card.returns++;
                       ChangeGems(player, crystalsForReturn, "A card for the guild's box");
                       return GetGuildBoxUpdateTempPresentRes{.success = true, .freeCoinNum = crystalsForReturn};
                     });

}  // namespace

void WelcomeToBox(Player& player) {
  const Event* event = OpenEvent(player.world);
  // The order matters: without an open event the exchange isn't reached, so the greeting isn't
  // used up. Otherwise it sets the flag and tells the old value in one step, and a second call
  // gives nothing.
  if (!event || std::exchange(player.One<BoxGreeting>().isGiven, true)) return;
  PutPresent(player, static_cast<int>(ObjectType::Item), event->payItemId, welcomeBlood, "Your guild has a box");
}

}  // namespace Standin
