/*
 * Sends parties of a player's cards to search an area and pays out when they are collected.
 * Starting checks the area, a free slot and the party, then marks the cards as away and stores the
 * search; finishing takes the search out, frees the cards, rolls one grade for the whole party,
 * and derives both the experience and the finds from it. The list of searches is read through
 * SearchesUnderWay, which corrects its times first. The away mark on the cards and that list must
 * change together, or a card could stay locked or search twice.
 */
#include "game/config/ObjectType.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/nightmare_search/NightmareSearchApi.h"
#include "standin/Dice.h"
#include "standin/card/Decks.h"
#include "standin/card/Growth.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::NightmareSearch;
using Varek::Data::Card::CardDataRecord;
using Varek::Data::NightmareSearch::SearchingNightmareRecord;

// Numbers the searches of a player, and decides how they go.
struct SearchLuck {
  // The last number given out. It is raised before use, so the first search is 1, and it isn't
  // lowered when a search is collected, so numbers aren't used again.
  int searches{};
  // Handed to Roll both for the grade and for the picks among the finds.
  int64_t state = 1;
  RECORD(SearchLuck, searches, state)
};

namespace {

constexpr int mostSlots = 3, partySize = 3;

// An area opens when its stage has been won, unless its row keeps it closed.
std::vector<NightmareSearchMstRecord> AreasOf(Player& player) {
  // A copy of the table, as the flags set below hold for this player and this moment and must not
  // reach the master data.
  auto areas = player.world.Master().All<NightmareSearchMstRecord>();
  const auto now = player.world.Now();
  for (auto& area : areas) {
    // Both ends belong to the opening time.
    area.isOutOfTime = now < area.startTime || now > area.endTime;
    // This can close an area but not open one: a row that is unavailable stays so even after its
    // stage is won. An area with stage 0 needs no victory.
    if (area.questStageMstId && !IsStageCleared(player, area.questStageMstId)) area.isAvailable = 0;
  }
  return areas;
}

// Looks among AreasOf's results and not in the master table, so the flags already hold for this
// player. Whether the area is open is left to the caller: start asks for it, finish doesn't.
NightmareSearchMstRecord AreaOf(Player& player, int nightmareSearchMstId) {
  const auto areas = AreasOf(player);
  const auto area = std::ranges::find(areas, nightmareSearchMstId, &NightmareSearchMstRecord::nightmareSearchMstId);
  Require(area != areas.end(), "There is no such area.");
  return *area;
}

// Refuses by throwing and changes nothing, so it can run before start touches any card. A party
// has one to three cards.
void CheckParty(Player& player, int nightmareSearchMstId, const std::vector<int>& cardDataIds) {
  Require(!cardDataIds.empty(), "No nightmare was chosen.");
  Require(std::ssize(cardDataIds) <= partySize, "So many nightmares don't search together.");
  std::vector<Model::NightmareSearch::NightmareSearchTermsMstModel> terms;
  for (const auto& term : player.world.Master().All<NightmareSearchTermsMstRecord>())
    if (term.nightmareSearchMstId == nightmareSearchMstId)
      terms.emplace_back(MakePtr<NightmareSearchTermsMstRecord>(term));
  for (const int id : cardDataIds) {
    const CardDataRecord& card = CardOf(player, id);
    CardModel model = ModelOf(player, card);
    // The model judges by the terms it was given, so it needs this area's before
    // IsAvailableDispatch is asked.
    model.SetNightmareSearchTermsMstModelItr(terms);
    // In a choice of 4, 7 and 4 the first card already fails, being counted twice. Without this,
    // finish would teach the same card two times.
    Require(std::ranges::count(cardDataIds, id) == 1, "A nightmare was chosen twice.");
    Require(!card.isNightmareSearch, "A nightmare that is away was chosen.");
    Require(model.CardType() == CardType::Art && model.IsAvailableDispatch(), "A nightmare isn't fit for this area.");
  }
}

// Goes over the player's cards and not over the party, so a member whose card is no longer there
// is passed over.
void SetAway(Player& player, const std::vector<SearchingNightmareRecord>& party, bool isAway) {
  for (auto& card : CardsOf(player))
    if (std::ranges::count(party, card.cardDataId, &SearchingNightmareRecord::cardDataId))
      card.isNightmareSearch = isAway;
}

bool IsFavoured(Player& player, const NightmareSearchMstRecord& area, const CardDataRecord& card) {
  // An area with attribute 0 favours nobody; without the first test it would favour cards whose
  // attribute is 0.
  return area.advantageAttribute && MasterOf(player, card).attribute == area.advantageAttribute;
}

// From 1 to 3. Each nightmare of the favoured attribute helps.
int GradeOf(Player& player, const NightmareSearchMstRecord& area, const std::vector<SearchingNightmareRecord>& party) {
  // Without help, rolls below 55 give grade 1, those from 55 to 89 grade 2 and those from 90 grade
  // 3. Three favoured nightmares add 36, so a roll of 18 makes 54 and stays at 1, 19 reaches 2 and
  // 54 reaches 3.
  int luck = Roll(player.One<SearchLuck>().state, 100);
  for (const auto& member : party)
    if (IsFavoured(player, area, CardOf(player, member.cardDataId))) luck += 12;
  return luck < 55 ? 1 : luck < 90 ? 2 : 3;
}

NightmareSearchExpReward Teach(Player& player, CardDataRecord& card, int exp) {
  // Copied before anything changes, as the answer sets the old values beside the new ones.
  const CardDataRecord before = card;
  // Takes the card's experience and the gain as one sum. What comes back is the number of levels
  // to add, but the experience to store in place of the old.
  const auto up = CalcCardMergeUtil::CalcMergeLevelUp(ModelOf(player, card), card.exp + exp, MergeTablesOf(player));
  card.level += up.upLevel;
  card.exp = up.exp;
  // Has to follow the new level and experience and precede the answer, which reads the card's
  // derived values.
  RefreshCard(player.world, card);
  // What is lacking for the next level, and never below 0: a card with 30 of 100 lacks 70.
  const auto missing = [](const CardDataRecord& one) { return std::max(one.levelupExp - one.exp, 0); };
  return {.cardDataId = card.cardDataId,
          .cardMstId = card.cardMstId,
          .beforeExp = before.exp,
          .afterExp = card.exp,
          .beforeLevelUpExp = missing(before),
          .afterLevelUpExp = missing(card),
          .beforeExpPercent = before.cardExpPercent,
          .afterExpPercent = card.cardExpPercent,
          .beforeLevel = before.level,
          .afterLevel = card.level,
          .upLevel = up.upLevel,
          .maxLevel = card.maxLevel};
}

// The grade passed in is the rarity of the single find, not that of the search. At difficulty 2
// and rarity 3 this gives 6,000 gold, 15 free coins or 2 of anything else.
int NumberOf(int objectType, const NightmareSearchMstRecord& area, int grade) {
  if (Model::Common::ObjectModel::IsGold(objectType)) return 1'000 * area.difficulty * grade;
  const bool isCrystal = objectType == static_cast<int>(ObjectType::FreeCoin);
  return isCrystal ? 5 * grade : area.difficulty;
}

// Gold, and one find for each grade, in a box that is the better the later it is opened.
std::vector<NightmareSearchReward> FindsOf(Player& player, const NightmareSearchMstRecord& area, int grade) {
  constexpr int gold = static_cast<int>(ObjectType::Money);
  // The sure part, whatever the area's pickups: difficulty 2 and grade 3 give 1,200.
  std::vector<NightmareSearchReward> finds{{gold, 0, 200 * area.difficulty * grade, 1}};
  std::vector<NightmareSearchRewardPickupMstRecord> pickups;
  for (const auto& pickup : player.world.Master().All<NightmareSearchRewardPickupMstRecord>())
    if (pickup.nightmareSearchMstId == area.nightmareSearchMstId) pickups.push_back(pickup);
  // Grade 3 brings finds of rarity 1, 2 and 3, so four entries with the gold. An area without
  // pickups gives the gold alone, and Roll isn't asked to choose among none. The same pickup can
  // come up more than once.
  for (int rarity = 1; rarity <= grade && !pickups.empty(); rarity++) {
    const auto& pickup =
        pickups[static_cast<size_t>(Roll(player.One<SearchLuck>().state, static_cast<int>(pickups.size())))];
    finds.push_back({pickup.objectType, pickup.objectId, NumberOf(pickup.objectType, area, rarity), rarity});
  }
  return finds;
}

}  // namespace

// Returns the stored list, so corrections and erasures last. If Past gives an earlier time than
// the start, both ends move back by the difference and the search keeps its length: one from 12:00
// to 13:00 whose start becomes 10:00 ends at 11:00.
std::vector<NightmareSearchDataRecord>& SearchesUnderWay(Player& player) {
  auto& searches = player.All<NightmareSearchDataRecord>();
  for (NightmareSearchDataRecord& search : searches) {
    const TimeSpan ahead = search.startTime - player.world.Past(search.startTime);
    search.startTime -= ahead;
    search.endTime -= ahead;
  }
  return searches;
}

static const Handler searchData(NightmareSearchApi::GetNightmareSearchData.url, [](const Korvo::BriscEmptyReq&,
                                                                                   Player& player) {
  return GetNightmareSearchDataRes{AreasOf(player), SearchesUnderWay(player),
                                   player.One<UserNightmareSearchDataRecord>(), mostSlots};
});

static const Handler start("/api/nightmare_search/start", [](const NightmareSearchStartReq& request, Player& player) {
  const auto area = AreaOf(player, request.nightmareSearchMstId);
  Require(area.isAvailable && !area.isOutOfTime, "This area isn't open.");
  auto& searches = SearchesUnderWay(player);
  // A search that is over but not collected is still in the list and still takes up a slot.
  Require(std::ssize(searches) < player.One<UserNightmareSearchDataRecord>().maxNightmareSearchNum,
          "All parties are away.");
  CheckParty(player, area.nightmareSearchMstId, request.cardDataIdList);

  // Read once, so that the end lies exactly the area's minutes after the start.
  const auto now = player.world.Now();
  NightmareSearchDataRecord search{.nightmareSearchDataId = ++player.One<SearchLuck>().searches,
                                   .nightmareSearchMstId = area.nightmareSearchMstId,
                                   .status = 1,
                                   .startTime = now,
                                   .endTime = now + TimeSpan::FromMinutes(area.time)};
  for (const int id : request.cardDataIdList) search.searchingNightmareList.push_back({.cardDataId = id});
  // From here on the start takes effect; all the conditions were tested above, so a refused one
  // leaves no card marked as away.
  SetAway(player, search.searchingNightmareList, true);
  searches.push_back(search);
  CountDeed(player, Deed::nightmareSearchCount, area.nightmareSearchMstId);
  return NightmareSearchStartRes{true};
});

// What there is no room for goes to the present box.
static const Handler finish("/api/nightmare_search/finish", [](const FinishNightmareSearchReq& request,
                                                               Player& player) {
  auto& searches = SearchesUnderWay(player);
  const auto found =
      std::ranges::find(searches, request.nightmareSearchDataId, &NightmareSearchDataRecord::nightmareSearchDataId);
  Require(found != searches.end(), "This search has been collected already.");
  Require(found->endTime <= player.world.Now(), "The nightmares are still searching.");
  // Copied because erase makes the iterator invalid, while the party is needed until the end.
  const NightmareSearchDataRecord search = *found;
  // Looked up before the erase, so that a refusal here doesn't cost the player the search.
  const auto area = AreaOf(player, search.nightmareSearchMstId);
  searches.erase(found);
  SetAway(player, search.searchingNightmareList, false);

  // Rolled once, so that experience and finds go by the same grade.
  const int grade = GradeOf(player, area, search.searchingNightmareList);
  FinishNightmareSearchRes answer{
      .success = true, .successType = grade, .nightmareSearchMstId = area.nightmareSearchMstId};
  for (const auto& member : search.searchingNightmareList) {
    CardDataRecord& card = CardOf(player, member.cardDataId);
    // Favoured nightmares learn half as much again, rounded down: with 25 experience at grade 1
    // they get 75 / 2 = 37, the others 25.
    const int exp = area.exp * grade * (IsFavoured(player, area, card) ? 3 : 2) / 2;
    answer.gainExpNum += exp;
    // Teach changes the stored card through the reference, so the copy added next already shows
    // the new level.
    answer.expReward.push_back(Teach(player, card, exp));
    answer.cardDataList.push_back(card);
  }
  answer.reward = FindsOf(player, area, grade);
  for (const auto& find : answer.reward)
    if (const Given given = GiveObject(player, find.objectType, find.objectId, find.num); given.keptBack)
      PutPresent(player, find.objectType, find.objectId, given.keptBack, "From a search");
  // Comes after the teaching, as levels gained there can change what a deck is worth.
  FollowDeckPower(player);
  CountDeed(player, Deed::nightmareSearchFinish, area.nightmareSearchMstId);
  return answer;
});

static const Handler expand("/api/nightmare_search/expand_max_nightmare_search_num", [](const Korvo::BriscEmptyReq&,
                                                                                        Player& player) {
  // A reference to the stored number, so the increment below is kept. A player with two slots can
  // buy a third, and with three is refused before paying.
  int& slots = player.One<UserNightmareSearchDataRecord>().maxNightmareSearchNum;
  Require(slots < mostSlots, "There is no room for another party.");
  const auto& config = player.world.config.One<Net::Http::Config::GetConfigRes>();
  // Charged before the slot is added, so that a payment refused by an exception adds none.
  ChangeGems(player, -config.nightmareSearchConfig.value().expandMaxNightmareSearchPrice, "A slot for searches");
  slots++;
  return ExpandMaxNightmareSearchNumRes{true};
});

}  // namespace Standin
