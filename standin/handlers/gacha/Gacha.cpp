/*
 * Runs the gachas: it shows their rates and bonuses, makes draws, takes weapons in exchange for
 * others and leads new players through their first draw. A draw is checked first, then paid, and
 * then one Winnings object draws the cards, gives the bonuses and builds the answer. Terms and
 * offered bonuses depend on how many draws were made, and Tell raises that count, so they are read
 * before it, while the totals in the answer are read after it. The first draw only keeps a list in
 * FirstBooks until the player accepts it; the list then takes the usual path as a StackedDraw.
 */
#include <algorithm>

#include "game/config/ObjectType.h"
#include "game/config/gacha/GachaContext.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/model/common/ObjectModel.h"
#include "game/net/gacha/GachaApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/ChatRooms.h"
#include "standin/Dice.h"
#include "standin/SampleTexts.h"
#include "standin/card/Growth.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Gacha;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::Gacha;
using namespace Varek::Net::Http::Tutorial;
using Data::Card::CardDataRecord;
using Data::Collection::CollectionDataRecord;
using Type = GachaContext::GachaType;

// What a new player has drawn last, and may keep. Whoever has gone before that finds it behind the door once more.
struct FirstBooks {
  std::vector<int> cardMstIds;
  // Set by a visit to the hall while a list exists. The next request then shows that list again
  // instead of drawing a new one.
  bool isBehindDoor{};
  RECORD(FirstBooks, cardMstIds, isBehindDoor)
};

// The shop asks for a review once.
struct ReviewAsked {
  bool isAsked{};
  RECORD(ReviewAsked, isAsked)
};

namespace {

// Lower bounds on a card's rarity: they are compared with >=, so whatever is super rare is rare as
// well.
constexpr int rare = 4, superRare = 5;
constexpr const char* presentComment = "From the Hall of Doors";
constexpr const char* birthdayClothes = "gacha_costume/birthday";  // of the guides

const GachaMstRecord& DrawOf(Player& player, int gachaMstId) {
  const auto* draw = player.world.Master().Find(&GachaMstRecord::gachaMstId, gachaMstId);
  Require(draw, "There is no such gacha.");
  return *draw;
}
// For requests that name only a series: the first row of that series in the table stands for all
// of it.
const GachaMstRecord& FirstDrawOf(Player& player, int gachaSeriesMstId) {
  const auto* draw = player.world.Master().Find(&GachaMstRecord::gachaSeriesMstId, gachaSeriesMstId);
  Require(draw, "There is no such gacha.");
  return *draw;
}

bool Is(const GachaMstRecord& draw, Type type) { return draw.gachaType == static_cast<int>(type); }

// Works on a copy of the table, so the caller owns the rows and the master data stays whole. The
// condition names the rows to keep.
template <class Row>
std::vector<Row> RowsWhere(World& world, auto condition) {
  auto rows = world.Master().All<Row>();
  std::erase_if(rows, [&](const Row& row) { return !condition(row); });
  return rows;
}

std::vector<GachaPickupMstRecord> PickupsNow(World& world, int gachaSeriesMstId) {
  return RowsWhere<GachaPickupMstRecord>(world, [&, now = world.Now()](const auto& pickup) {
    // The start belongs to the period and the end doesn't, so two pickups that follow each other
    // never overlap.
    return pickup.gachaSeriesMstId == gachaSeriesMstId && pickup.startTime <= now && now < pickup.endTime;
  });
}

// --- What players give for their wishes

void CheckPickups(Player& player, const GachaMstRecord& draw, const std::vector<int>& cardMstIds) {
  // Only what is on offer at this moment may be chosen, whatever the client had on its list.
  const auto offered = PickupsNow(player.world, draw.gachaSeriesMstId);
  Require(cardMstIds.size() == GachaContext::LimitBreakGachaMaxSelectableCardCount, "Choose three cards.");
  for (const int id : cardMstIds) {
    Require(std::ranges::count(offered, id, &GachaPickupMstRecord::objectId) > 0, "That card isn't on offer.");
    // The id itself is counted, so 1 is right; with 7, 7 and 9 the first 7 is already refused.
    Require(std::ranges::count(cardMstIds, id) == 1, "A card was chosen twice.");
  }
}

CardDataRecord Material(Player& player, const GachaMstRecord& draw, int cardDataId) {
  // A copy, so it stays valid whatever happens to the player's cards when the weapon is used up.
  const CardDataRecord card = SpareCards(player, {cardDataId})[0];
  const CardMstRecord& master = MasterOf(player, card);
  const auto& settings = player.world.config.One<GetGachaTopRes>().gachaList;
  const auto terms = std::ranges::find(settings, draw.gachaMstId, &GachaDataRecord::gachaMstId);
  Require(master.cardType == static_cast<int>(CardType::Weapon), "Only weapons are taken.");
  // A draw without an entry in the settings takes weapons of any rarity.
  Require(terms == settings.end() || master.rarity >= terms->recycleMinRarity, "This weapon isn't good enough.");
  return card;
}

// Of the kind that was given, nothing comes back.
GachaOdds OddsAfter(Player& player, const GachaMstRecord& draw, const CardMstRecord& material) {
  GachaOdds odds = OddsOf(player, draw);
  // Works on this call's own odds, so the removal affects no other draw.
  odds.Remove([kind = material.cardDetailType](const CardMstRecord& card) { return card.cardDetailType == kind; });
  return odds;
}

// --- Rates

GetGachaRateRes RatesOf(Player& player, const GachaMstRecord& draw, const GachaOdds& odds) {
  const auto terms = TermsOf(player, draw);
  GetGachaRateRes answer;
  const auto add = [&](const char* title, const GachaOdds& pageOdds) {
    answer.gachaRateDetail.push_back(pageOdds.Page(title, CultureOf(player)));
    answer.gachaRateDetail.back().startTime = draw.startTime;
    answer.gachaRateDetail.back().endTime = draw.endTime;
  };
  // Ten cards of which one is sure get two pages, one for each sort. If all cards are sure, the
  // general page would be untrue and is left out; if none is, only the general one appears.
  if (terms.minRarityCount < terms.repeatCount) add("Server/gacha.rate.each", odds);
  if (terms.minRarityCount > 0)
    add(terms.minRarity >= superRare ? "Server/gacha.rate.sureSS" : "Server/gacha.rate.sureS",
        odds.AtLeast(terms.minRarity));
  return answer;
}

const Handler rates(GachaApi::GetGachaRateInfo.url, [](const GetGachaRateReq& request, Player& player) {
  GetGachaRateRes all;
  for (const auto& draw : player.world.Master().All<GachaMstRecord>()) {
    if (draw.gachaSeriesMstId != request.gachaSeriesMstId) continue;
    for (auto& page : RatesOf(player, draw, OddsOf(player, draw)).gachaRateDetail) {
      // Draws of one series can share a page. Pages are told apart by title alone, and the first
      // with a title stays.
      const auto isSame = [&](const auto& other) { return other.rarityRateTitle == page.rarityRateTitle; };
      if (std::ranges::none_of(all.gachaRateDetail, isSame)) all.gachaRateDetail.push_back(std::move(page));
    }
  }
  // A known draw adds its pages above, so an empty answer stands for an unknown series.
  Require(!all.gachaRateDetail.empty(), "There is no such gacha.");
  return all;
});

// Without a card or a choice they are those of anybody.
const Handler recycleRates(GachaApi::GetRecycleGachaRateInfo.url,
                           [](const GetRecycleGachaRateReq& request, Player& player) {
                             const auto& draw = FirstDrawOf(player, request.gachaSeriesMstId);
                             if (request.cardDataId == 0) return RatesOf(player, draw, OddsOf(player, draw));
                             // Only looks at the kind of the card. Whether it would be accepted is
                             // for Material to decide when the draw is made.
                             const auto& material = MasterOf(player, CardOf(player, request.cardDataId));
                             return RatesOf(player, draw, OddsAfter(player, draw, material));
                           });

const Handler limitBreakRates(GachaApi::GetLimitBreakGachaRateInfo.url,
                              [](const GetLimitBreakGachaRateReq& request, Player& player) {
                                const auto& draw = FirstDrawOf(player, request.gachaSeriesMstId);
                                GachaOdds odds = OddsOf(player, draw);
                                // Without a choice there is nothing to check; the draw itself, in
                                // exec, does insist on a full choice.
                                if (!request.cardMstIds.empty()) CheckPickups(player, draw, request.cardMstIds);
                                odds.Choose(request.cardMstIds);
                                return RatesOf(player, draw, odds);
                              });

// Serves both the free and the paid address, since the draw's own row holds the difference.
GetGachaRateRes CollectionRates(const GetCollectionGachaRateReq& request, Player& player) {
  const auto& draw = DrawOf(player, request.gachaMstId);
  return RatesOf(player, draw, OddsOf(player, draw));
}
const Handler collectionRates(GachaApi::GetCollectionGachaRateInfo.url,
                              [](const GetCollectionGachaRateReq& request, Player& player) {
                                return CollectionRates(request, player);
                              });
const Handler paidCollectionRates(GachaApi::GetPaidCollectionGachaRateInfo.url,
                                  [](const GetCollectionGachaRateReq& request, Player& player) {
                                    return CollectionRates(request, player);
                                  });

// --- Bonuses

// Those of the draw that is about to be made, one of which the player chooses. Past the last of them the repeating one
// comes each time.
std::vector<int> CountBonusesNow(Player& player, const GachaMstRecord& draw) {
  if (!draw.isGachaCountBonus) return {};
  const auto all = RowsWhere<GachaCountBonusMstRecord>(
      player.world, [&](const auto& bonus) { return bonus.gachaMstId == draw.gachaMstId; });
  // The coming draw isn't counted yet, hence the 1: after 9 draws the bonus for count 10 is on
  // offer.
  const int coming = DrawsOf(player, draw.gachaMstId).total + 1;
  int last = 0;
  for (const auto& bonus : all) last = std::max(last, bonus.count);
  std::vector<int> now;
  // If the highest count is 30, draw 30 still looks for an exact match, while from draw 31 on only
  // repeating bonuses are offered.
  for (const auto& bonus : all)
    if (coming > last ? bonus.isLimitRepeat : bonus.count == coming) now.push_back(bonus.gachaCountBonusMstId);
  return now;
}

std::vector<int> LapBonusesNow(Player& player, const GachaMstRecord& draw) {
  if (!draw.isStepUpLapBonus) return {};
  const auto all = RowsWhere<GachaStepUpLapBonusMstRecord>(
      player.world, [&](const auto& bonus) { return bonus.gachaSeriesMstId == draw.gachaSeriesMstId; });
  // The terms already describe the coming draw, so lap and step need no 1 added.
  const GachaTerms terms = TermsOf(player, draw);
  int last = 0;
  for (const auto& bonus : all) last = std::max(last, bonus.lapNum);
  std::vector<int> now;
  // Up to the last lap, both lap and step must match. Beyond it the repeating bonuses are offered,
  // without a look at the step.
  for (const auto& bonus : all)
    if (terms.lap > last ? bonus.isLimitRepeat : bonus.lapNum == terms.lap && bonus.step == terms.step)
      now.push_back(bonus.gachaStepUpLapBonusMstId);
  return now;
}

// Whoever names none gets none.
void CheckBonus(const std::vector<int>& offered, int wanted) {
  Require(wanted == 0 || std::ranges::count(offered, wanted) > 0, "That bonus isn't on offer now.");
}

const Handler bonusList(GachaApi::GetUserGachaBonusList.url,
                        [](const GetGachaBonusDataListReq& request, Player& player) {
                          GetGachaBonusDataListRes answer{request.gachaSeriesMstId, request.gachaMstId};
                          for (const auto& bonus : player.world.Master().All<GachaCountBonusMstRecord>()) {
                            if (bonus.gachaMstId != request.gachaMstId) continue;
                            answer.maxGachaCount = std::max(answer.maxGachaCount, bonus.count);
                            // One repeating bonus among them is enough to set this.
                            answer.isLimitRepeat |= bonus.isLimitRepeat;
                          }
                          for (const auto& bonus : player.world.Master().All<GachaStepUpLapBonusMstRecord>()) {
                            if (bonus.gachaSeriesMstId != request.gachaSeriesMstId) continue;
                            answer.maxStepUpLapNum = std::max(answer.maxStepUpLapNum, bonus.lapNum);
                            answer.isLimitRepeat |= bonus.isLimitRepeat;
                          }
                          // Gained bonuses of both sorts are filed under the draw that brought
                          // them, so those from other draws of the series aren't listed.
                          for (const auto& gained : player.All<GainedGachaBonus>())
                            if (gained.gachaMstId == request.gachaMstId)
                              answer.gainBonusMstIdList.push_back(gained.bonusMstId);
                          return answer;
                        });

// --- A draw

// A collection brings each missing piece once. When the last one has come before the sure card's turn, that is like the
// others.
std::vector<int> CardsBehind(Player& player, const GachaMstRecord& draw, const GachaTerms& terms, GachaOdds odds,
                             const StackedDraw& stacked) {
  // Cards that were laid ready come first and fill places from the front. Those beyond the size of
  // the draw are dropped, and only the remaining places are drawn by chance.
  std::vector<int> cardMstIds = stacked.cardMstIds;
  cardMstIds.resize(std::min(cardMstIds.size(), static_cast<size_t>(terms.repeatCount)));
  const bool lacksPieces = LacksPieces(player, draw);
  for (int i = static_cast<int>(cardMstIds.size()); i < terms.repeatCount; i++) {
    // Taken anew in each round, because the odds can shrink below.
    const GachaOdds sure = odds.AtLeast(terms.minRarity);
    // The sure cards are the last ones: with 10 cards of which 1 is sure, only index 9 draws from
    // the better odds. If nothing of that rarity is left, the ordinary odds are used.
    const bool isSure = i >= terms.repeatCount - terms.minRarityCount && !sure.Cards().empty();
    const int drawn = (isSure ? sure : odds).Draw(DiceOf(player));
    cardMstIds.push_back(drawn);
    // Only super rare cards leave the odds; the others may come again. The odds were passed by
    // value, so this ends with the draw.
    if (lacksPieces)
      odds.Remove([=](const CardMstRecord& card) { return card.cardMstId == drawn && card.rarity >= superRare; });
  }
  return cardMstIds;
}

// Gives what comes out of it. Everything has been checked and paid for.
class Winnings {
 public:
  // Must be made before anything is given, since the number of jobs at this moment is how Answer
  // tells the new ones.
  Winnings(Player& player, const GachaMstRecord& draw)
      : player(player), draw(draw), jobsBefore(JobsOf(player).size()) {}

  void DrawCards(const GachaTerms& terms, const GachaOdds& odds) {
    // Taken out at once, so that cards laid ready serve for one draw only.
    const StackedDraw stacked = std::exchange(player.One<StackedDraw>(), {});
    for (const int cardMstId : CardsBehind(player, draw, terms, odds, stacked)) AddCard(cardMstId);
    // Needs at least one card, as an empty list has no maximum.
    best = std::ranges::max(cards, {}, &GachaDetailLogRecord::objectRarity).objectRarity;
    // One roll decides both the chance-up and the animation, so it has to come before
    // ChooseChanceUp.
    fate = Roll(DiceOf(player), 6);
    ChooseChanceUp(stacked);
  }

  // The job that comes with it, if the player lacked it; otherwise 0.
  int Give(int objectType, int objectId, int num) {
    const Given given = GiveObject(player, objectType, objectId, num);
    // What the player had no room for isn't lost but goes to the present box.
    if (given.keptBack) PutPresent(player, objectType, objectId, given.keptBack, presentComment);
    if (objectType == static_cast<int>(ObjectType::Character)) return given.isNew ? objectId : 0;
    // Only the id is noted. Answer looks up the amount at the end, when all gifts are in.
    if (ObjectModel::IsItemObject(objectType)) changedItems.push_back(objectId);
    // Only cards can bring further rewards, so the calls below end as soon as a reward is
    // something else.
    if (!ObjectModel::IsCardObject(objectType)) return 0;
    int job = 0;
    for (const auto& reward : player.world.Master().All<GachaSpecialRewardMstRecord>()) {
      if (reward.targetId != objectId) continue;
      // A reward has two versions. The first is given if it isn't a job or if the player lacks
      // that job; whoever has the job already gets the second instead. This must be settled before
      // giving, as the gift itself changes the answer.
      const bool isFirst =
          reward.firstObjectType != static_cast<int>(ObjectType::Character) || !FindJob(player, reward.firstObjectId);
      if (isFirst) job = Give(reward.firstObjectType, reward.firstObjectId, reward.firstNum);
      if (!isFirst) Give(reward.objectType, reward.objectId, reward.num);
    }
    return job;
  }

  template <class Row>
  int GiveAll(const std::vector<Row>& rows) {
    int job = 0;
    // The result can name only one job: with several new ones it is the one with the highest id,
    // and 0 if there was none.
    for (const Row& row : rows) job = std::max(job, Give(row.objectType, row.objectId, row.num));
    return job;
  }

  // With each draw, and with each step.
  std::vector<GachaBonusLogRecord> GiveConstantBonuses(int step) {
    const auto bonuses = RowsWhere<GachaBonusMstRecord>(
        player.world, [&](const auto& bonus) { return bonus.gachaMstId == draw.gachaMstId; });
    GiveAll(bonuses);
    GiveAll(RowsWhere<GachaStepupBonusMstRecord>(player.world, [&](const auto& bonus) {
      // Steps count from 1, so a step of 0, as recycling passes it, brings no step bonus.
      return step > 0 && bonus.gachaSeriesMstId == draw.gachaSeriesMstId && bonus.step == step;
    }));
    // Lists only the bonuses of the draw; those of the step are given but not logged.
    std::vector<GachaBonusLogRecord> log;
    for (const auto& bonus : bonuses)
      log.push_back({.userId = player.account.userId,
                     .objectType = bonus.objectType,
                     .objectId = bonus.objectId,
                     .num = bonus.num,
                     .createdTime = player.world.Now()});
    return log;
  }

  // The chosen one of a count or a lap. The result is the job that it has released.
  template <class Detail>
  int GiveChosenBonus(int Detail::* column, int bonusMstId) {
    if (bonusMstId == 0) return 0;
    // Recorded so that the list of bonuses can show it as gained.
    player.All<GainedGachaBonus>().push_back({draw.gachaMstId, bonusMstId});
    // The column says which id to compare, so one function serves the tables of both sorts. A
    // bonus can have several rows, and all of them are given.
    return GiveAll(RowsWhere<Detail>(player.world, [&](const auto& row) { return row.*column == bonusMstId; }));
  }

  // Put at the front, because Answer keeps the order of this list.
  void Pay(const Data::Item::ItemDataRecord& holding) { changedItems.insert(changedItems.begin(), holding.itemMstId); }
  // Those that a weapon has brought that went in.
  void AddMedals(int itemMstId) { changedItems.push_back(itemMstId); }

  // What both answers say. What was paid with comes first among the items.
  template <class Res>
  Res Answer() {
    Res answer;
    // Read here, so Tell must have run before for the total to include this draw.
    const GachaCount count = DrawsOf(player, draw.gachaMstId);
    answer.gachaMstId = draw.gachaMstId;
    answer.drawTotalCount = count.total;
    answer.drawDailyCount = count.today;
    answer.repeatCount = static_cast<int>(cards.size());
    answer.gachaDetailLog = cards;
    const auto& jobs = JobsOf(player);
    // Relies on new jobs being added at the end: with 4 jobs before and 5 now, the fifth is new.
    answer.characterDataList.assign(jobs.begin() + jobsBefore, jobs.end());
    // An item can be noted more than once, for instance as payment and as bonus, but appears once,
    // with what the player holds now. Each noted item must be among the player's items.
    for (const int id : changedItems)
      if (std::ranges::count(answer.itemDataList, id, &ItemDataRecord::itemMstId) == 0)
        answer.itemDataList.push_back(*std::ranges::find(ItemsOf(player), id, &ItemDataRecord::itemMstId));
    answer.userData = UserDataOf(player);
    const bool asksForReview = best >= superRare && player.world.config.One<GreetingSettings>().isOn;
    // Evaluated only for a super rare draw, so an ordinary one doesn't use up the single question.
    if (asksForReview) answer.isReviewPromotion = !std::exchange(player.One<ReviewAsked>().isAsked, true);
    return answer;
  }

  // How it is shown. The lines of type 3 go with a book that changes.
  void Present(GachaExecRes& answer) const {
    // Half of the super rare draws, those with a fate of 0 to 2, get the fall, but never together
    // with a chance-up, which has its own ending.
    const bool isHeadFall = best >= superRare && !hasChanceUp && fate < 3;
    // A best rarity of 4 always gives 2. Below that the fate picks 0 or 1, so a fate of 5 gives 1.
    const int lines = hasChanceUp ? 3 : best >= rare ? 2 : fate % 2;
    answer.singleGachaAnimationParam = {best >= superRare, isHeadFall, lines};
    answer.multiGachaAnimationParam = {isHeadFall || hasChanceUp, isHeadFall, hasChanceUp, lines};
  }
  int RecycleAnimation() const {
    using enum GachaContext::GachaRecycleAnimationType;
    return static_cast<int>(best >= superRare ? Matsu : best >= rare ? Take : Ume);
  }

 private:
  void AddCard(int cardMstId) {
    const auto* master = player.world.Master().Find(&CardMstRecord::cardMstId, cardMstId);
    Require(master, "There is no such card.");
    const int type = static_cast<int>(ObjectType::Card);
    // These sizes are compared after the gift to see where the card went, so they must be taken
    // before it.
    const size_t presents = PresentsOf(player).size(), owned = CardsOf(player).size();
    const auto& collection = player.All<CollectionDataRecord>();
    const size_t collected = collection.size();
    const int newJob = Give(type, cardMstId, 1);
    // If the player's cards haven't grown, the card went to the present box.
    const bool isInBox = CardsOf(player).size() == owned;
    // It counts as had, too: a collection doesn't bring it twice.
    if (isInBox) {
      // Put in and taken out again at once: the player's cards end up as before.
      GiveCard(player, cardMstId);
      CardsOf(player).pop_back();
    }
    const auto& card = CardsOf(player).back();
    // Tell hasn't counted this draw yet, hence the 1 in gachaLogId. A card is named either by its
    // present or by its own id, and the other one is 0. It is new if the collection has grown.
    cards.push_back({.gachaDetailLogId = static_cast<int>(cards.size()) + 1,
                     .userId = player.account.userId,
                     .gachaLogId = DrawsOf(player, draw.gachaMstId).total + 1,
                     .presentDataId = isInBox ? PresentsOf(player)[presents].presentDataId : 0,
                     .objectId = cardMstId,
                     .objectRarity = master->rarity,
                     .objectDataId = isInBox ? 0 : card.cardDataId,
                     .isNew = collection.size() > collected,
                     .createdTime = player.world.Now(),
                     .releaseCharacterMstId = JobBehind(player.world, cardMstId),
                     .isNewCharacter = newJob != 0});
  }

  // Now and then a rare book looks like the others until the last moment.
  void ChooseChanceUp(const StackedDraw& stacked) {
    // Places count from 1, so the usual 0 becomes -1 and means that none was laid down.
    const int place = stacked.chanceUpPlace - 1;
    auto changing = std::ranges::find_if(cards, [](const auto& card) { return card.objectRarity >= rare; });
    // A place within the draw wins over the first rare card, whatever the rarity there. One past
    // the end leaves the choice with the first rare card.
    if (place >= 0 && place < std::ssize(cards)) changing = cards.begin() + place;
    // Without a fixed place it happens on one fate of six, and never when the cards were laid
    // ready.
    const bool isLucky = stacked.cardMstIds.empty() && fate == 5;
    // A single card has no others to look like, so there must be two at least.
    hasChanceUp = cards.size() > 1 && changing != cards.end() && (place >= 0 || isLucky);
    if (hasChanceUp) changing->isChanceUp = 1;
  }

  Player& player;
  const GachaMstRecord& draw;
  const size_t jobsBefore;
  std::vector<GachaDetailLogRecord> cards;
  // In the order of the answer; an id may appear several times, since Answer drops the repeats.
  std::vector<int> changedItems;
  // Both mean something only after DrawCards, which therefore has to run before Answer, Present or
  // RecycleAnimation.
  int best = 0, fate = 0;
  bool hasChanceUp = false;
};

constexpr int recyclingLines = 4;

// Refuses whoever can't, and changes nothing then.
void Pay(Player& player, const GachaMstRecord& draw, int price, bool isUsePayItem, Winnings& winnings) {
  using enum GachaContext::GachaPayType;
  const auto type = static_cast<GachaContext::GachaPayType>(draw.payType);
  // A ticket gacha always takes its item, a normal one only if the player asks for it. Every other
  // type that costs something is paid in gems.
  const bool isByItem = type == Ticket || (type == Normal && isUsePayItem);
  Require(!isByItem || draw.payItemId != 0, "This can't be paid with an item.");
  if (type == Free || price == 0) return;
  const auto* item = player.world.Master().Find(&Data::Mst::ItemMstRecord::itemMstId, draw.payItemId);
  // The date matters only where the item replaces gems, and at the very second of its end it is
  // already too late.
  const bool isExpired = type == Normal && isUsePayItem && item && item->endTime <= player.world.Now();
  Require(!isExpired, "This item isn't taken any more.");
  // The holding that is left goes to the winnings, so that the answer shows it first.
  if (isByItem) return winnings.Pay(TakeItem(player, draw.payItemId, price));
  ChangeGems(player, -price, draw.gachaName);
}

const GachaMstRecord& OpenDraw(Player& player, int gachaMstId, int gachaType, bool isRecycling) {
  const GachaMstRecord& draw = DrawOf(player, gachaMstId);
  // The type that the client names must fit the draw, and recycling has a handler of its own:
  // neither handler accepts the draws of the other.
  Require(draw.gachaType == gachaType && Is(draw, Type::Recycle) == isRecycling, "This is another kind of gacha.");
  // An empty reason means that the player may draw.
  const std::string reason = CheckDraw(player, draw);
  Require(reason.empty(), reason.c_str());
  return draw;
}

void Announce(Player& player, const std::vector<GachaDetailLogRecord>& cards) {
  for (const auto& card : cards)
    if (card.objectRarity >= rare) AnnounceCard(player, card.objectId);
}

void Tell(Player& player, const GachaMstRecord& draw, int count) {
  // From here on TermsOf speaks of the next draw. This counts once however many cards came, while
  // the deeds below count the cards.
  CountDraw(player, draw.gachaMstId);
  CountDeed(player, Deed::gacha, draw.gachaMstId, count);
  CountDeed(player, Deed::gachaSpeceficCount, draw.gachaMstId, count);
}

const Handler exec("/api/gacha/gacha_exec", [](const GachaExecReq& request, Player& player) {
  const GachaMstRecord& draw = OpenDraw(player, request.gachaMstId, request.gachaType, false);
  // Kept for the whole handler, because after Tell the same call would give the terms of the next
  // draw.
  const GachaTerms terms = TermsOf(player, draw);
  GachaOdds odds = OddsOf(player, draw);
  if (Is(draw, Type::LimitBreak)) {
    CheckPickups(player, draw, request.cardMstIds);
    odds.Choose(request.cardMstIds);
  }
  const int countBonus = request.gachaCountBonusMstId, lapBonus = request.gachaStepUpLapBonusMstId;
  // Checked against the coming draw and before the payment, so a wrong bonus costs nothing.
  CheckBonus(CountBonusesNow(player, draw), countBonus);
  CheckBonus(LapBonusesNow(player, draw), lapBonus);
  // The last check before paying: without it a player could pay for a sure card when there is none
  // of that rarity.
  Require(!odds.AtLeast(terms.minRarity).Cards().empty(), "There is nothing behind this door.");
  // Made before the payment, as Pay hands it the item that was used.
  Winnings winnings(player, draw);
  Pay(player, draw, terms.price, request.isUsePayItem, winnings);

  winnings.DrawCards(terms, odds);
  winnings.GiveConstantBonuses(terms.step);
  const int countJob = winnings.GiveChosenBonus(&GachaCountBonusDetailMstRecord::gachaCountBonusMstId, countBonus);
  const int lapJob = winnings.GiveChosenBonus(&GachaStepUpLapBonusDetailMstRecord::gachaStepUpLapBonusMstId, lapBonus);
  Tell(player, draw, terms.repeatCount);
  EnterRaffle(player, draw);

  // Comes after all gifts and after Tell, so that items, jobs and counts are final.
  auto answer = winnings.Answer<GachaExecRes>();
  Announce(player, answer.gachaDetailLog);
  winnings.Present(answer);
  // Asked again after Tell, so it gives what remains after this draw, while the step below is that
  // of the draw just made.
  answer.loopRemainCount = TermsOf(player, draw).drawsBeforeMilestone;
  answer.step = terms.step;
  answer.gachaStepUpLapBonusMstId = lapBonus;
  answer.gachaStepUpLapBonusReleaseCharacterMstId = lapJob;
  answer.gachaCountBonusMstId = countBonus;
  answer.gachaCountBonusReleaseCharacterMstId = countJob;
  const bool isCollection = Is(draw, Type::Collection) || Is(draw, Type::PaidCollection);
  // Looked up after the cards were given, so the piece that completes the collection counts
  // already.
  answer.isCollectionGachaComplete = isCollection && IsCollectionComplete(player, draw);
  if (GachaTopOf(player).isThirdAnniversary)
    answer.costumeParam = {birthdayClothes, "Wick", birthdayClothes, "Snuff", birthdayClothes, "Cap"};
  return answer;
});

const Handler recycle("/api/gacha/recycle_gacha_exec", [](const RecycleGachaExecReq& request, Player& player) {
  const GachaMstRecord& draw = OpenDraw(player, request.gachaMstId, request.gachaType, true);
  // Checks the weapon before anything is paid; it is used up only further down.
  const CardDataRecord material = Material(player, draw, request.cardDataId);
  const CardMstRecord& kind = MasterOf(player, material);
  const GachaOdds odds = OddsAfter(player, draw, kind);
  const GachaTerms terms = TermsOf(player, draw);
  Require(!odds.AtLeast(terms.minRarity).Cards().empty(), "There is nothing behind this door.");
  Winnings winnings(player, draw);
  Pay(player, draw, terms.price, request.isUsePayItem, winnings);

  // Follows the payment, which can still refuse, so that no weapon is lost for a draw that doesn't
  // happen. The medals are noted only if there were any.
  if (UseUp(player, {material}) > 0) winnings.AddMedals(kind.giveItemMstId);
  winnings.DrawCards(terms, odds);
  const auto bonuses = winnings.GiveConstantBonuses(0);
  Tell(player, draw, terms.repeatCount);

  auto answer = winnings.Answer<RecycleGachaExecRes>();
  Announce(player, answer.gachaDetailLog);
  answer.medalItemMstId = kind.giveItemMstId;
  answer.medalTotalNum = CountOf(player, kind.giveItemMstId);
  // Cards that the player received directly have a presentDataId of 0, so any other value means
  // that something went to the present box.
  answer.isSendPresentBox = std::ranges::any_of(answer.gachaDetailLog, &GachaDetailLogRecord::presentDataId);
  answer.gachaBonusLog = bonuses;
  answer.animationType = winnings.RecycleAnimation();
  answer.serifType = recyclingLines;
  return answer;
});

// --- The first draw of all. It only lists what lies behind the door, as often as the player likes; the last list can
// be kept, once.

const GachaMstRecord& FirstDoor(Player& player) {
  const auto& draws = player.world.Master().All<GachaMstRecord>();
  const auto draw = std::ranges::find_if(draws, &GachaMstRecord::isTutorial);
  Require(draw != draws.end(), "There is no such gacha.");
  // Each of the three handlers below comes through here, so none of them works once the player is
  // past this step.
  RequireFirstRunStep(player, FirstRunStep::Draw);
  return *draw;
}

const Handler firstTop(TutorialApi::GetGachaTopInfo.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  FirstDoor(player);
  auto& last = player.One<FirstBooks>();
  // Whoever returns to the hall before accepting finds the same list again; without a list the
  // next request draws one.
  last.isBehindDoor = !last.cardMstIds.empty();
  return TutorialGachaTopOf(player);
});

const Handler firstList(TutorialApi::QuarnTutorialGachaDrawnResultUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  const GachaMstRecord& draw = FirstDoor(player);
  auto& [offered, isBehindDoor] = player.One<FirstBooks>();
  // The flag is cleared as it is read, so the old list is shown once and the request after that
  // draws afresh. A new list replaces the old one, and nothing is given yet.
  if (!std::exchange(isBehindDoor, false))
    offered = CardsBehind(player, draw, TermsOf(player, draw), OddsOf(player, draw),
                          std::exchange(player.One<StackedDraw>(), {}));
  QuarnTutorialGachaDrawnResultRes answer;
  for (const int cardMstId : offered) {
    // The job is named only if the player doesn't have it yet.
    const int job = JobBehind(player.world, cardMstId);
    const auto* card = player.world.Master().Find(&CardMstRecord::cardMstId, cardMstId);
    answer.result.push_back({.objectType = static_cast<int>(ObjectType::Card),
                             .objectId = cardMstId,
                             .rarity = card ? card->rarity : 0,
                             .characterMstId = job && !FindJob(player, job) ? job : 0});
  }
  return answer;
});

const Handler firstBooks(TutorialApi::QuarnTutorialGachaExec.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  const GachaMstRecord& draw = FirstDoor(player);
  // Taken out as it is read, so that a second request finds nothing to keep.
  const auto kept = std::exchange(player.One<FirstBooks>().cardMstIds, {});
  Require(!kept.empty(), "Draw first.");
  Winnings winnings(player, draw);
  // Laid ready so that DrawCards gives exactly the cards the player has seen instead of drawing
  // others. This also rules out a chance-up by luck.
  player.One<StackedDraw>().cardMstIds = kept;
  winnings.DrawCards(TermsOf(player, draw), OddsOf(player, draw));
  Tell(player, draw, static_cast<int>(kept.size()));
  CompleteFirstRunStep(player, FirstRunStep::Draw);
  auto answer = winnings.Answer<GachaExecRes>();
  winnings.Present(answer);
  // Read after the step was completed, so the client learns where to go next.
  return TutorialGachaExecRes{answer, static_cast<int>(FirstRunStepOf(player))};
});

// --- The hall

const Handler top(GachaApi::GetGachaTopInfo.url,
                  [](const Korvo::BriscEmptyReq&, Player& player) { return GachaTopOf(player); });

// All that a player could wish for; only the pickups can be chosen.
const Handler pickupCards(GachaApi::GetLimitBreakPickupCardList.url, [](const GetLimitBreakPickupCardListReq& request,
                                                                        Player& player) {
  const auto& draw = FirstDrawOf(player, request.gachaSeriesMstId);
  const auto pickups = PickupsNow(player.world, request.gachaSeriesMstId);
  GetLimitBreakPickupCardListRes answer;
  for (const auto* card : OddsOf(player, draw).AtLeast(GachaContext::LimitBreakGachaSelectableCardRarity).Cards()) {
    const bool isPickup = std::ranges::count(pickups, card->cardMstId, &GachaPickupMstRecord::objectId) > 0;
    // AtLeast lets higher rarities through as well, so those are left out here.
    if (card->rarity == GachaContext::LimitBreakGachaSelectableCardRarity)
      answer.limitBreakPickupCardList.push_back({{}, card->cardMstId, isPickup});
  }
  return answer;
});

}  // namespace
}  // namespace Standin
