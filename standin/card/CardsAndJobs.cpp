/*
 * Makes and updates the cards and jobs that a player owns. CardsOf and JobsOf turn the starting
 * rows into owned records on first use, and the functions that find or give something go through
 * them, so these rows come before anything given later. What can be calculated from master rows
 * and configuration is written into a card by RefreshCard, which has to run again after its level,
 * experience or limit breaks change. New cards and jobs are also entered in the player's
 * collection.
 */
#include <algorithm>
#include <utility>

#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/model/card/CardMstModel.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/card/Decks.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using Data::Card::CardDataRecord;
using Data::Character::CharacterDataRecord;
using Data::Collection::CollectionDataRecord;

// What a new player begins with.
struct StartingCard {
  // The level is a wish: RefreshCard cuts it to the cap that the limit breaks allow. daysAgo sets
  // the creation time back from the world's present.
  int cardMstId{}, level = 1, limitBreakCount{}, daysAgo{};
  bool isProtect{};
  RECORD(StartingCard, cardMstId, level, limitBreakCount, daysAgo, isProtect)
};
struct StartingJob {
  int characterMstId{}, level = 1, daysAgo{};
  bool isJobAwakening{};
  RECORD(StartingJob, characterMstId, level, daysAgo, isJobAwakening)
};

// No card gets the id of one that was sold or stored.
struct CardCounter {
  int lastCardDataId{};
  RECORD(CardCounter, lastCardDataId)
};

namespace {

// Serves both as the number of steps in which a card's level cap grows and as the number of skill
// levels that are closed at first.
constexpr int limitBreaks = 4;
constexpr int mergeCostPerRarity = 20, limitBreakCostPerRarity = 200;

std::string TimeText(DateTime time) { return time.ToString("yyyy-MM-dd HH:mm:ss"); }

CardMstModel MasterOf(World& world, int cardMstId) {
  const auto* row = world.Master().Find(&CardMstRecord::cardMstId, cardMstId);
  Require(row, "There is no such card");
  // The model gets a copy of the row, so it doesn't depend on the table's own.
  return CardMstModel(MakePtr<CardMstRecord>(*row));
}

// With nothing needed the bar is full, which also avoids a division by zero. Otherwise 150 of 400
// gives 37. The product is taken in 64 bits, as 100 times a large int would overflow.
int Percent(int exp, int needed) {
  return needed < 1 ? 100 : static_cast<int>(std::min<int64_t>(100, 100LL * exp / needed));
}
// A level beyond the table's end gives 0, which callers pass on to Percent as nothing needed.
int At(const std::vector<int>& table, size_t level) { return level < table.size() ? table[level] : 0; }
const auto& ConfigOf(World& world) { return world.config.One<Net::Http::Config::GetConfigRes>(); }

// An empty slot has no levels. The last levels open with the card's limit breaks. The table has the experience of all
// levels so far, a card that within its level.
template <class Skill>
void RefreshSkill(World& world, int Skill::* key, int id, int closedLevels, int exp, int& level, int& maxLevel,
                  int& expPercent) {
  const Skill* skill = world.Master().Find(key, id);
  const auto& totals = ConfigOf(world).skillLevelupExpConfig.value().levelupExp;
  // A skill with 20 levels on a card with one limit break has 3 closed, so it ends at 17. At least
  // one level stays open.
  maxLevel = skill ? std::max(skill->maxLevel - closedLevels, 1) : 0;
  // The cap is applied last, so that an empty slot, whose cap is 0, ends at level 0 and not at 1.
  level = std::min(std::max(level, 1), maxLevel);
  // The totals of two neighbouring levels give the step between them: with 300 and 500 it is 200,
  // and 50 experience shows as 25 percent. At the cap the step is 0, which shows as 100.
  expPercent = skill ? Percent(exp, level < maxLevel ? At(totals, level + 1) - At(totals, level) : 0) : 0;
}

// Keeps one entry for each type and id. Getting the same thing again leaves the first time as it
// is, and the highest level cap can rise but not fall.
void Collect(Player& player, CollectionObjectType type, int id, int maxLevel, const std::string& time) {
  auto& entries = player.All<CollectionDataRecord>();
  const auto entry = std::ranges::find_if(
      entries, [&](const auto& entry) { return entry.objectType == static_cast<int>(type) && entry.objectId == id; });
  if (entry == entries.end()) return entries.push_back({{}, static_cast<int>(type), id, maxLevel, time});
  entry->objectMaxLv = std::max(entry->objectMaxLv, maxLevel);
}

CardDataRecord& AddCard(Player& player, const StartingCard& wish) {
  const CardMstModel master = MasterOf(player.world, wish.cardMstId);
  auto& cards = player.All<CardDataRecord>();
  // A reference, so that the new id is stored in the counter. The loop lifts it over the ids in
  // the list: with a counter of 7 and a card 12, the next card is 13.
  int& lastId = player.One<CardCounter>().lastCardDataId;
  for (const auto& card : cards) lastId = std::max(lastId, card.cardDataId);
  CardDataRecord card{.cardDataId = ++lastId,
                      .cardMstId = wish.cardMstId,
                      .userId = player.account.userId,
                      .level = wish.level,
                      .frontSkillMstId = master->frontSkillMstId,
                      .autoSkillMstId = master->autoSkillMstId,
                      .questSkillMstId = master->questSkillMstId,
                      .limitBreakSkillMstId = master->limitBreakSkillMstId,
                      .protectorSkillMstId = master->protectorSkillMstId,
                      .limitBreakCount = wish.limitBreakCount,
                      .isProtect = wish.isProtect,
                      .createdTime = TimeText(player.world.Now() - TimeSpan::FromDays(wish.daysAgo)),
                      .openedStoryStep = 1};
  // Has to come before Collect, which records the card's maxLevel.
  RefreshCard(player.world, card);
  Collect(player, card);
  // The reference holds until the list grows again, as a vector may then move its elements.
  return cards.emplace_back(std::move(card));
}

// The last other job of its avatar group; 0 when it has no costumes.
int LatestDressUpOf(World& world, const CharacterMstRecord& job) {
  int id = 0;
  for (const auto& other : world.Master().All<CharacterMstRecord>())
    if (job.avatarGroupId > 0 && other.avatarGroupId == job.avatarGroupId && other.characterMstId != job.characterMstId)
      id = other.characterMstId;
  return id;
}

// The job's arcana lead beyond the master's cap.
CharacterDataRecord& AddJob(Player& player, const StartingJob& wish) {
  const int id = wish.characterMstId;
  const auto* master = player.world.Master().Find(&CharacterMstRecord::characterMstId, id);
  Require(master, "There is no such job");
  const int maxLevel = master->maxLevel;
  const DateTime time = player.world.Now() - TimeSpan::FromDays(wish.daysAgo);
  Collect(player, CollectionObjectType::Character, id, maxLevel, TimeText(time));
  auto& jobs = player.All<CharacterDataRecord>();
  // Ids follow the last entry: after 5 comes 6, and the first job gets 1. This relies on the list
  // staying in the order of its ids.
  auto& job =
      jobs.emplace_back(CharacterDataRecord{.characterDataId = jobs.empty() ? 1 : jobs.back().characterDataId + 1,
                                            .characterMstId = id,
                                            .avatarCharacterMstId = id,
                                            .userId = player.account.userId,
                                            .level = std::min(wish.level, maxLevel),
                                            .maxLevel = maxLevel,
                                            .createdTime = time,
                                            .isJobAwakening = wish.isJobAwakening});
  job.latestDressUpId = LatestDressUpOf(player.world, *master);
  return job;
}

}  // namespace

std::vector<CardDataRecord>& CardsOf(Player& player) {
  // The exchange empties the stored list before the first card is added, so a later or nested call
  // finds nothing and adds no card twice. The loop itself runs over the rows taken out.
  for (const StartingCard& card : std::exchange(player.All<StartingCard>(), {})) AddCard(player, card);
  DecksOf(player);  // which says which of them are equipped
  return player.All<CardDataRecord>();
}

std::vector<CharacterDataRecord>& JobsOf(Player& player) {
  for (const StartingJob& job : std::exchange(player.All<StartingJob>(), {})) AddJob(player, job);
  return player.All<CharacterDataRecord>();
}

CardDataRecord& GiveCard(Player& player, int cardMstId, int level, int limitBreakCount) {
  // Brings in the starting cards first, so they get the lower ids.
  CardsOf(player);
  return AddCard(player, {.cardMstId = cardMstId, .level = level, .limitBreakCount = limitBreakCount});
}

// Null when the player doesn't own the job. The pointer is into the vector and may dangle once
// another job is added.
CharacterDataRecord* FindJob(Player& player, int characterMstId) {
  auto& jobs = JobsOf(player);
  const auto job = std::ranges::find(jobs, characterMstId, &CharacterDataRecord::characterMstId);
  return job == jobs.end() ? nullptr : &*job;
}

CharacterDataRecord& GiveJob(Player& player, int characterMstId) {
  // An owned job is returned as it is, with its level and experience; giving it twice makes no
  // second one.
  auto* owned = FindJob(player, characterMstId);
  return owned ? *owned : AddJob(player, {.characterMstId = characterMstId});
}

void RefreshCard(World& world, CardDataRecord& card) {
  const CardMstModel master = MasterOf(world, card.cardMstId);
  const int firstCap = std::max(master.OriginalMaxLevel(), 1);
  // The cap grows evenly from the first to the master's: from 40 to 80 with 2 of 4 limit breaks it
  // is 60. Further limit breaks count as the fourth.
  card.maxLevel = firstCap + (master->maxLevel - firstCap) * std::min(card.limitBreakCount, limitBreaks) / limitBreaks;
  card.level = std::max(std::min(card.level, card.maxLevel), 1);
  const auto& steps = ConfigOf(world).cardLevelupExpConfig.value().levelupExp;
  // Unlike the skill table, this one is read as the experience for a single step, so nothing is
  // subtracted. At the cap it is 0, and the percentage below becomes 100.
  card.levelupExp = card.level < card.maxLevel ? At(steps, card.level + 1) : 0;
  card.cardExpPercent = Percent(card.exp, card.levelupExp);

  // Calculated anew from the master and the card's own bonus, never from the former value, so
  // refreshing repeatedly doesn't add up. The level must have been cut to its cap by now.
  card.attack = master.StatAt(CardStat::Attack, card.level) + card.plusAttack;
  card.magicAttack = master.StatAt(CardStat::MagicAttack, card.level) + card.plusMagicAttack;
  card.defence = master.StatAt(CardStat::Defence, card.level) + card.plusDefence;
  card.magicDefence = master.StatAt(CardStat::MagicDefence, card.level) + card.plusMagicDefence;
  // A card of rarity 5 costs 100 here and 1000 for a limit break.
  card.baseMergeCost = mergeCostPerRarity * master->rarity;
  card.baseLimitBreakCost = limitBreakCostPerRarity * master->rarity;
  card.updatedTime = TimeText(world.Now());

  constexpr auto skill = &SkillMstRecord::skillMstId;
  const int closed = std::max(limitBreaks - card.limitBreakCount, 0);
  RefreshSkill(world, skill, card.frontSkillMstId, closed, card.frontSkillExp, card.frontSkillLevel,
               card.frontSkillMaxLevel, card.frontSkillExpPercent);
  RefreshSkill(world, skill, card.autoSkillMstId, closed, card.autoSkillExp, card.autoSkillLevel,
               card.autoSkillMaxLevel, card.autoSkillExpPercent);
  RefreshSkill(world, skill, card.questSkillMstId, closed, card.questSkillExp, card.questSkillLevel,
               card.questSkillMaxLevel, card.questSkillExpPercent);
  // Protector skills have a table and key of their own; the levels follow the same rules.
  RefreshSkill(world, &ProtectorSkillMstRecord::protectorSkillMstId, card.protectorSkillMstId, closed,
               card.protectorSkillExp, card.protectorSkillLevel, card.protectorSkillMaxLevel,
               card.protectorSkillExpPercent);
}

void Collect(Player& player, const CardDataRecord& card) {
  const CardMstModel master = MasterOf(player.world, card.cardMstId);
  // Being a material goes before the card's type, which otherwise serves as the collection's type.
  const auto type = master.IsMaterial() ? CollectionObjectType::Material : CollectionObjectType(master->cardType);
  Collect(player, type, card.cardMstId, card.maxLevel, card.createdTime);
}

void GiveJobExp(World& world, CharacterDataRecord& job, int exp) {
  // In 64 bits, as the sum of two ints may not fit into one.
  int64_t left = static_cast<int64_t>(job.exp) + exp;
  for (; job.level < job.maxLevel; job.level++) {
    // A job at level 3 with 80 experience that gets 150 has 230. If levels 3 and 4 need 100 and
    // 200, it reaches level 4 and keeps 130. A level without a row ends the climb, too.
    const auto* step = world.Master().Find(&CharacterLevelUpExpMstRecord::level, job.level);
    if (!step || left < step->levelUpExp) break;
    left -= step->levelUpExp;
  }
  // At the highest level nothing is left to gain, so the rest is dropped.
  job.exp = job.level < job.maxLevel ? static_cast<int>(left) : 0;

  // Clients announce a new part of its story when it is beyond this step.
  const auto isNewPart = [&](const CharacterStoryMstRecord& part) {
    return part.characterMstId == job.characterMstId && job.openedStoryStep < part.releaseLevel &&
           part.releaseLevel <= job.level;
  };
  // The step stays behind while a part waits: at step 5 and level 8, a part released at 7 keeps it
  // at 5. Without such a part it moves up to 8, and it doesn't go down.
  if (std::ranges::none_of(world.Master().All<CharacterStoryMstRecord>(), isNewPart))
    job.openedStoryStep = std::max(job.openedStoryStep, job.level);
}

}  // namespace Standin
