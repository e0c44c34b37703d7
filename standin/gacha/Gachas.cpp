/*
 * Decides which draws a player is offered, on what terms and with which cards, and builds the
 * gacha screens from that. The draws come from the master tables, while steps, special series and
 * presentation come from the GetGachaTopRes in the world's config. DrawsOf gives a player's counts
 * as of now, and TermsOf derives the next draw's price and promises from them. CheckDraw, TermsOf
 * and OddsOf describe the draw to come, so they must be asked before CountDraw moves the count on.
 */
#include "standin/gacha/Gachas.h"

#include <algorithm>
#include <utility>

#include "game/config/ObjectType.h"
#include "game/config/gacha/GachaContext.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/mst/BannerMstRecords.h"
#include "standin/Dice.h"
#include "standin/card/DeckRules.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Films.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using Group = GachaContext::GachaGroup;
using Type = GachaContext::GachaType;

namespace {

constexpr int superRare = 5;
const TimeSpan firstHour(14, 0, 0);

// The day of a draw turns at 14:00: 13:59 on the 5th still belongs to the 4th.
DateTime DrawingDay(DateTime time) { return (time - firstHour).Date(); }

const GetGachaTopRes& SettingsOf(World& world) { return world.config.One<GetGachaTopRes>(); }

// A missing row gives one with default values, so callers need no check; a series without settings
// has a lapLimit of 0, which CheckDraw takes as no limit.
template <class Row>
Row FindRow(const std::vector<Row>& rows, int Row::* column, int value) {
  const auto row = std::ranges::find(rows, value, column);
  return row == rows.end() ? Row{} : *row;
}

// The series must be in the master table, as the result is used without a check.
const GachaSeriesMstRecord& SeriesOf(World& world, const GachaMstRecord& draw) {
  return *world.Master().Find(&GachaSeriesMstRecord::gachaSeriesMstId, draw.gachaSeriesMstId);
}

// Empty for a series that has no steps, which TermsOf takes as the sign to use the draw's own
// terms. The order of the settings is the order of the steps.
std::vector<GachaStepupDataRecord> StepsOf(World& world, const GachaMstRecord& draw) {
  if (!GachaContext::IsStepupGacha(SeriesOf(world, draw).gachaGroupId)) return {};
  auto steps = SettingsOf(world).gachaStepUpList;
  std::erase_if(steps, [&](const auto& step) { return step.gachaSeriesMstId != draw.gachaSeriesMstId; });
  return steps;
}

bool Is(const GachaMstRecord& draw, auto... types) { return ((draw.gachaType == static_cast<int>(types)) || ...); }

// The start belongs to it, the end does not. A default Window is open at no time, as its start and
// end are the same.
struct Window {
  DateTime start, end;
  bool IsOpenAt(DateTime now) const { return start <= now && now < end; }
};

// A new player's doors close some days after the first one was opened.
Window BeginnerWindowOf(Player& player) {
  const int banner = SettingsOf(player.world).beginnerGachaBannerMstId;
  const auto* row = player.world.Master().Find(&BannerMstRecord::bannerMstId, banner);
  const DateTime begun = player.world.Past(UserDataOf(player).createdTime);
  // Without the banner there are 0 days, and the doors are closed from the beginning.
  return {begun, begun.AddDays(row ? row->beginnerDays : 0)};
}

// As long as the banner that leads there.
Window RecyclingWindowOf(World& world) {
  const auto* row = world.Master().Find(&BannerMstRecord::bannerMstId, SettingsOf(world).recycleGachaBannerMstId);
  return row ? Window{row->startTime, row->endTime} : Window{};
}

Window ComebackWindowOf(Player& player) {
  const auto [start, end] = WelcomeOf(player);
  return {start, end};
}

// Only whether the door is there, not whether the player may still draw; CheckDraw adds the
// limits. Besides the draw's own times, some series have a window that depends on the player or on
// a banner.
bool IsOffered(Player& player, const GachaMstRecord& draw) {
  World& world = player.world;
  const DateTime now = world.Now();
  if (draw.isTutorial || !Window{draw.startTime, draw.endTime}.IsOpenAt(now)) return false;
  if (IsStillToCome(player, &LaterOpening::gachaSeriesMstIds, draw.gachaSeriesMstId)) return false;
  // Decided before the group is looked at, so the comeback series follows the player's own window
  // alone.
  if (draw.gachaSeriesMstId == SettingsOf(world).comebackGachaSeriesMstId)
    return ComebackWindowOf(player).IsOpenAt(now);
  switch (static_cast<Group>(SeriesOf(world, draw).gachaGroupId)) {
    case Group::BeginnerStepup: return BeginnerWindowOf(player).IsOpenAt(now);
    case Group::RecycleStepup: return RecyclingWindowOf(world).IsOpenAt(now);
    default: return true;
  }
}

// Asks the collection's entries, not the cards that the player holds at the moment.
bool HasHad(Player& player, const CardMstRecord& card) {
  return std::ranges::any_of(player.All<Data::Collection::CollectionDataRecord>(), [&](const auto& entry) {
    return entry.objectType == card.cardType && entry.objectId == card.cardMstId;
  });
}

bool IsCollection(const GachaMstRecord& draw) { return Is(draw, Type::Collection, Type::PaidCollection); }

// Only the last free draw of a day needs the film: with a limit of 2, the second one, when
// count.today is 1. A limit of 1 asks for none.
bool NeedsFilm(Player& player, const GachaMstRecord& draw, const GachaCount& count) {
  return draw.gachaMstId == GachaContext::freeBaseGachaMstId && draw.dailyLimitedCount > 1 &&
         count.today == draw.dailyLimitedCount - 1 && !FilmOf(player, AdTypes::Gacha).isExcessive;
}

GachaDataRecord DataOf(Player& player, const GachaMstRecord& draw) {
  // The settings' row is the base, for what is only shown; what depends on the player or the
  // master table is written over it.
  GachaDataRecord data = FindRow(SettingsOf(player.world).gachaList, &GachaDataRecord::gachaMstId, draw.gachaMstId);
  const GachaCount count = DrawsOf(player, draw.gachaMstId);
  data.gachaMstId = draw.gachaMstId;
  data.gachaSeriesMstId = draw.gachaSeriesMstId;
  data.gachaGroupId = SeriesOf(player.world, draw).gachaGroupId;
  data.gachaType = draw.gachaType;
  data.drawTotalCount = count.total;
  data.drawDailyCount = count.today;
  data.loopRemainCount = TermsOf(player, draw).drawsBeforeMilestone;
  data.isCollectionComplete = IsCollection(draw) && IsCollectionComplete(player, draw);
  return data;
}

// Those that can come out. A collection shows what the player still lacks.
std::vector<GachaPickupDataRecord> PickupsOf(Player& player, const GachaMstRecord& draw, int gachaGroupId) {
  std::vector<GachaPickupDataRecord> pickups;
  const auto cards = OddsOf(player, draw).Cards();
  for (const auto& pickup : player.world.Master().All<GachaPickupMstRecord>()) {
    if (pickup.gachaSeriesMstId != draw.gachaSeriesMstId) continue;
    if (!Window{pickup.startTime, pickup.endTime}.IsOpenAt(player.world.Now())) continue;
    const auto card = std::ranges::find(cards, pickup.objectId, &CardMstRecord::cardMstId);
    // Still needed after OddsOf, which removes owned cards only from super rare upwards, and none
    // at all once the collection is complete.
    if (card == cards.end() || (IsCollection(draw) && HasHad(player, **card))) continue;
    pickups.push_back({{}, pickup.gachaPickupMstId, gachaGroupId, pickup.gachaSeriesMstId});
  }
  return pickups;
}

// Adds a series with its draws, or nothing when none of its draws is shown. In the tutorial only
// the draws' isTutorial counts, and no opening times are checked.
void AddSeries(Player& player, const GachaSeriesMstRecord& series, GetGachaTopRes& top, bool isTutorial = false) {
  const GachaMstRecord* first = nullptr;
  for (const auto& draw : player.world.Master().All<GachaMstRecord>()) {
    const bool isShown = isTutorial ? draw.isTutorial : IsOffered(player, draw);
    if (draw.gachaSeriesMstId != series.gachaSeriesMstId || !isShown) continue;
    if (!first) first = &draw;
    top.gachaList.push_back(DataOf(player, draw));
  }
  if (!first) return;
  auto data = FindRow(SettingsOf(player.world).gachaSeriesList, &GachaSeriesDataRecord::gachaSeriesMstId,
                      series.gachaSeriesMstId);
  data.gachaSeriesMstId = series.gachaSeriesMstId;
  data.gachaGroupId = series.gachaGroupId;
  data.bannerMstId = series.bannerMstId;
  if (data.cueSheetName.empty()) {
    data.cueSheetName = "bgm_gacha";
    data.cueName = "bgm_gacha@001";
  }
  top.gachaSeriesList.push_back(data);
  // The first draw shown stands for the whole series, so its odds decide which pickups appear.
  std::ranges::move(PickupsOf(player, *first, series.gachaGroupId), std::back_inserter(top.gachaPickupList));
  if (series.gachaGroupId == static_cast<int>(Group::BeginnerStepup))
    top.beginnerGachaBannerMstIdList.push_back(series.bannerMstId);
  if (series.gachaGroupId == static_cast<int>(Group::RecycleStepup))
    top.recycleGachaBannerMstIdList.push_back(series.bannerMstId);
}

// Valid until the 14:00 that follows. HoldsTicket compares for equality, so a ticket of another
// day does not count, even when the clock has been moved back.
struct RaffleTicket {
  Engine::DateTime validUntil;
  bool hasWon{};
  RECORD(RaffleTicket, validUntil, hasWon)
};

// A state of 0 means that no dice were begun yet; DiceOf then starts them.
struct GachaDice {
  int64_t state{};
  RECORD(GachaDice, state)
};

// The price is that of the next draw, so a series with steps counts as free while it stands at a
// step that costs nothing.
bool IsFreeNow(Player& player, const GachaMstRecord& draw) {
  return TermsOf(player, draw).price == 0 && CheckDraw(player, draw).empty();
}

bool HoldsTicket(Player& player) { return player.One<RaffleTicket>().validUntil == NextDrawingDay(player.world); }

}  // namespace

// An end once given stays until it has passed, even if the table names a later one meanwhile. Kept
// the 10th and table the 20th: until the 10th the answer is the 10th, from then on the 20th. An
// earlier end in the table holds at once.
DateTime NamedEnd(World& world, DateTime NamedEnds::* event, DateTime tableEnd) {
  DateTime& end = world.shared.One<NamedEnds>().*event;
  // A later one is of a clock that was corrected since.
  if (end <= world.Now() || end > tableEnd) end = tableEnd;
  return end;
}

// True once for each new event. With the 10th kept and the 20th named, the first call on the 12th
// stores the 20th and returns true; the next finds an end still to come and returns false. When
// the named end has passed too, nothing is stored, so the old end remains for the next event to be
// compared with.
bool BeginsAnew(World& world, DateTime& keptEnd, DateTime namedEnd) {
  const DateTime now = world.Now();
  return now < namedEnd && std::exchange(keptEnd, namedEnd) <= now;
}

// Returns a copy as of now, with 0 for what has run out. The kept row has only its day and end
// corrected here; the zeros reach it when CountDraw stores the copy.
GachaCount DrawsOf(Player& player, int gachaMstId) {
  const auto* draw = player.world.Master().Find(&GachaMstRecord::gachaMstId, gachaMstId);
  const DateTime today = DrawingDay(player.world.Now()), end = draw ? draw->endTime : DateTime();
  auto& counts = player.All<GachaCount>();
  const auto kept = std::ranges::find(counts, gachaMstId, &GachaCount::gachaMstId);
  if (kept == counts.end()) return {gachaMstId, 0, 0, today, end};
  kept->day = std::min(kept->day, today);  // a later day is of a clock that was corrected since
  if (kept->end == DateTime() || kept->end > end) kept->end = end;  // of an older world, or of such a clock
  // What there is only so often begins anew with the gacha: each winter, or when its last day has come.
  const bool isOver = draw && draw->limitedCount > 0 && !Is(*draw, Type::Loop) && kept->end != end;
  return {gachaMstId, isOver ? 0 : kept->total, kept->day < today ? 0 : kept->today, today, end};
}

void CountDraw(Player& player, int gachaMstId) {
  // Starts from DrawsOf, so that a new day or a new run of the gacha is counted from 0 and not
  // from the old numbers.
  GachaCount count = DrawsOf(player, gachaMstId);
  count.total++;
  count.today++;
  auto& counts = player.All<GachaCount>();
  std::erase_if(counts, [=](const GachaCount& old) { return old.gachaMstId == gachaMstId; });
  counts.push_back(count);
}

// At 13:00 on the 5th this is 14:00 on the 5th; at 15:00 it is 14:00 on the 6th.
DateTime NextDrawingDay(World& world) { return DrawingDay(world.Now()).AddDays(1) + firstHour; }

GachaTerms TermsOf(Player& player, const GachaMstRecord& draw) {
  const int total = DrawsOf(player, draw.gachaMstId).total;
  GachaTerms terms{draw.price, draw.repeatCount, draw.minRarity, draw.minRarityCount};
  if (const auto steps = StepsOf(player.world, draw); !steps.empty()) {
    const int count = static_cast<int>(steps.size());
    // The total goes round the steps: after 7 draws with 5 steps, 7 % 5 = 2 is the third step, and
    // 7 / 5 + 1 = 2 the second lap.
    const auto& step = steps[total % count];
    terms = {step.price, step.repeatCount, step.minRarity, step.minRarityCount, step.step, total / count + 1};
  }
  if (Is(draw, Type::Loop)) {
    // Every day's certain card is for holders of the pass.
    if (!IsRoyal(player)) terms.minRarity = terms.minRarityCount = 0;
    // At least 1, as the total is divided by it.
    const int loop = std::max(draw.limitedCount, 1);
    // How many draws come before the special one: with a loop of 10, 9 after none and 0 after 9,
    // so the tenth is the milestone; after it the count is 9 again.
    terms.drawsBeforeMilestone = loop - 1 - total % loop;
    // Comes after the check for the pass, so that the milestone's card is certain for everybody.
    if (terms.drawsBeforeMilestone == 0) {
      terms.minRarity = draw.milestoneRarity;
      terms.minRarityCount = draw.milestoneRarityCount;
    }
  }
  return terms;
}

// An empty text means that the player may draw; otherwise it is the reason to show. Whether the
// price can be paid is not asked here.
std::string CheckDraw(Player& player, const GachaMstRecord& draw) {
  if (!IsOffered(player, draw)) return "This gacha is over.";
  const GachaCount count = DrawsOf(player, draw.gachaMstId);
  const bool isUsedUp = draw.limitedCount > 0 && !Is(draw, Type::Loop) && count.total >= draw.limitedCount;
  const bool isDoneForToday = draw.dailyLimitedCount > 0 && count.today >= draw.dailyLimitedCount;
  const int laps =
      FindRow(SettingsOf(player.world).gachaSeriesList, &GachaSeriesDataRecord::gachaSeriesMstId, draw.gachaSeriesMstId)
          .lapLimit;
  const GachaTerms terms = TermsOf(player, draw);
  // The lap is that of the next draw. With 5 steps and 2 laps allowed, 10 draws lead to lap 3, and
  // the series is finished.
  if (isUsedUp || isDoneForToday || (laps > 0 && terms.lap > laps)) return "You have drawn everything here.";
  // Only the paid kind ends with a complete collection; the other one goes on with all its cards.
  if (Is(draw, Type::PaidCollection) && IsCollectionComplete(player, draw)) return "You have every SS card.";
  if (NeedsFilm(player, draw, count)) return "Watch the film first.";
  return {};
}

GachaOdds OddsOf(Player& player, const GachaMstRecord& draw) {
  GachaOdds odds(player.world, draw.gachaRateId);
  // Owned cards are taken out only while some are lacking. In a complete collection this would
  // remove every super rare card and leave only the lower rarities.
  if (LacksPieces(player, draw))
    odds.Remove([&](const CardMstRecord& card) { return card.rarity >= superRare && HasHad(player, card); });
  if (SeriesOf(player.world, draw).gachaGroupId == static_cast<int>(Group::BeginnerStepup))
    odds.Remove([&](const CardMstRecord& card) { return !SuitsQuestDeck(player, card); });
  return odds;
}

bool IsCollectionComplete(Player& player, const GachaMstRecord& draw) {
  CardsOf(player);
  // Built from the table and not by OddsOf, which asks this function through LacksPieces and would
  // call it without end. It would also lack the owned cards that are to be checked. A draw without
  // super rare cards counts as complete.
  const auto rare = GachaOdds(player.world, draw.gachaRateId).AtLeast(superRare).Cards();
  return std::ranges::all_of(rare, [&](const CardMstRecord* card) { return HasHad(player, *card); });
}

bool LacksPieces(Player& player, const GachaMstRecord& draw) {
  return IsCollection(draw) && !IsCollectionComplete(player, draw);
}

GetGachaTopRes GachaTopOf(Player& player) {
  World& world = player.world;
  // A copy of the settings, whose lists of series and draws are emptied and filled again with what
  // this player is offered.
  GetGachaTopRes top = SettingsOf(world);
  top.gachaSeriesList.clear();
  top.gachaList.clear();
  for (const auto& series : world.Master().All<GachaSeriesMstRecord>()) AddSeries(player, series, top);
  // Sets the id of a special series to 0 when that series is not in the list. It must therefore
  // run after all the series have been added.
  const auto keepOpen = [&](int& gachaSeriesMstId) {
    const auto& open = top.gachaSeriesList;
    if (!std::ranges::count(open, gachaSeriesMstId, &GachaSeriesDataRecord::gachaSeriesMstId)) gachaSeriesMstId = 0;
    return gachaSeriesMstId != 0;
  };
  keepOpen(top.christmasGachaSeriesMstId);
  top.isThirdAnniversary = keepOpen(top.anniversaryGachaSeriesMstId);
  if (keepOpen(top.comebackGachaSeriesMstId)) {
    const Window comeback = ComebackWindowOf(player);
    top.comebackGachaStartTime = comeback.start;
    top.comebackGachaEndTime = comeback.end;
  }
  const Window beginner = BeginnerWindowOf(player);
  top.beginnerGachaStartTime = beginner.start;
  top.beginnerGachaEndTime = beginner.end;
  // AddSeries has filled this list only with banners of series on offer.
  if (top.recycleGachaBannerMstIdList.empty()) top.recycleGachaBannerMstId = 0;  // it leads to these
  const Window recycling = RecyclingWindowOf(world);
  top.recycleGachaStartTime = recycling.start;
  top.recycleGachaEndTime = recycling.end;
  top.isRoyalUser = IsRoyal(player);
  top.royalUserValidTime = RoyalEndOf(player);
  const auto* catDoor = world.Master().Find(&GachaMstRecord::gachaMstId, GachaContext::freeBaseGachaMstId);
  top.freeBaseGachaConduction = catDoor && IsFreeNow(player, *catDoor);
  top.userAdData = FilmOf(player, AdTypes::Gacha);
  top.userData = UserDataOf(player);
  return top;
}

Net::Http::Gacha::GetTutorialGachaTopRes TutorialGachaTopOf(Player& player) {
  // Starts empty and not from the settings, as only the three lists are returned.
  GetGachaTopRes top;
  for (const auto& series : player.world.Master().All<GachaSeriesMstRecord>()) AddSeries(player, series, top, true);
  return {top.gachaSeriesList, top.gachaList, top.gachaPickupList};
}

// A reference to the kept state, so each roll moves it on and the next draw continues from there.
int64_t& DiceOf(Player& player) {
  int64_t& dice = player.One<GachaDice>().state;
  // Not by their number: the first player of each world would draw the same.
  if (dice == 0) dice = static_cast<int64_t>(std::hash<std::string>()(player.account.uuid));
  return dice;
}

// Tutorial draws do not count, since IsOffered refuses them and CheckDraw then gives a reason.
bool HasFreeDraw(Player& player) {
  return std::ranges::any_of(player.world.Master().All<GachaMstRecord>(),
                             [&](const GachaMstRecord& draw) { return IsFreeNow(player, draw); });
}

void EnterRaffle(Player& player, const GachaMstRecord& draw) {
  constexpr int ticketsPerPrize = 10, crystals = 50;
  const auto& top = player.world.config.One<Varek::GetGachaTopRes>();
  const int series = draw.gachaSeriesMstId;
  const bool hasRaffle = series == top.christmasGachaSeriesMstId || series == top.anniversaryGachaSeriesMstId;
  // A ticket that lost is held as well, so further draws on the same day bring no second chance.
  if (!hasRaffle || HoldsTicket(player)) return;
  auto& ticket = player.One<RaffleTicket>();
  ticket.validUntil = NextDrawingDay(player.world);
  // One of ten equally likely rolls wins, from the player's own dice.
  ticket.hasWon = Roll(DiceOf(player), ticketsPerPrize) == 0;
  if (ticket.hasWon) PutPresent(player, static_cast<int>(Varek::ObjectType::FreeCoin), 0, crystals, "From the raffle");
}

const char* RaffleResult(Player& player) {
  // Must come first, as hasWon may still be that of an earlier day.
  if (!HoldsTicket(player)) return "You have no ticket today. The first draw of the day brings one.";
  return player.One<RaffleTicket>().hasWon ? "Your ticket has won! 50 Magic Crystals wait in your present box."
                                           : "Your ticket has won nothing today. The hat is sorry.";
}

// The character that comes as the first special reward with this card, or 0 when there is none.
int JobBehind(World& world, int cardMstId) {
  for (const auto& reward : world.Master().All<GachaSpecialRewardMstRecord>())
    if (reward.targetId == cardMstId && reward.firstObjectType == static_cast<int>(ObjectType::Character))
      return reward.firstObjectId;
  return 0;
}

}  // namespace Standin
