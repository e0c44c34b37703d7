/*
 * Builds everybody who fights in a quest battle, from master rows, sample players and players'
 * decks, and puts them into the Battle record. NewBattle starts from an empty record, seats the
 * host first, fills the other ranks with supports, deals the cards and sets up the first wave.
 * Later arrivals never lengthen the party: they take over the place, rank and cards' turn of
 * somebody who is in it. Enemies are made anew with each wave, and a change of form rewrites an
 * enemy in place. Random choices draw on the battle's own dice, so adding, dropping or reordering
 * a draw changes all that follow for the same seed.
 */
#include "game/config/ObjectType.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "standin/Dice.h"
#include "standin/Sentences.h"
#include "standin/card/Decks.h"
#include "standin/guild/Finalists.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"

namespace Standin::QuestBattle {
namespace {

using namespace Varek::Data::Mst;

// For rows that the battle can't do without: a missing one ends the request with an ApiError.
// Where a missing row is a normal case, the code here asks master.Find itself and checks for null.
template <class T>
const T& RowOf(MasterData& master, int T::* column, int id) {
  if (const T* row = master.Find(column, id)) return *row;
  throw ApiError(refusedRequest, "The battle needs something that doesn't exist.");
}

// HP and SP start full. Attack, defence, level and cards are still zero or empty, and the callers
// fill them in.
Fighter PartyFighter(int userId, const std::string& name, int characterMstId, int hp) {
  return {{.userId = userId,
           .name = name,
           .guildDataId = static_cast<int>(SideType::Lhs),
           .characterMstId = characterMstId,
           .baseCharacterMstId = characterMstId,
           .hp = hp,
           .questSp = rules.maxSp,
           .maxHp = hp,
           .questSpMax = rules.maxSp}};
}

// Overwrites job, HP, values and cards, but leaves name, level, arts and wards. Scaled values are
// cut to whole numbers: 101 at a share of 1.25 gives 126.
void Equip(MasterData& master, Fighter& member, const QuestSupportMstRecord& row, double share = 1) {
  const auto scaled = [share](int value) { return static_cast<int>(value * share); };
  member.characterMstId = member.baseCharacterMstId = row.characterMstId;
  member.hp = member.maxHp = scaled(row.hp);
  member.attack = scaled(row.attack);
  member.magicAttack = scaled(row.magicAttack);
  member.defence = member.magicDefence = scaled(row.defence);
  // A row has one defence for both kinds, so it counts twice here.
  member.totalPower = member.attack + member.magicAttack + 2 * member.defence;
  // A row must name at least one card, or at() throws.
  member.cardMstId = row.cardMstIds.at(0);
  member.cards.clear();
  // These cards belong to no player's collection, so they are numbered from 1 in the row's order,
  // which is unique within this member only.
  for (int cardDataId = 0; const int cardMstId : row.cardMstIds) {
    const auto& card = RowOf(master, &CardMstRecord::cardMstId, cardMstId);
    member.cards.push_back(CardForBattle(master, card, ++cardDataId, card.questSkillMstId, 1));
  }
}

// The list of an area's stages says whom it suits.
Fighter Boosted(MasterData& master, int questStageMstId, Fighter member) {
  // An unknown stage isn't an error here; the member just comes back without a boost.
  const auto* stage = master.Find(&QuestStageMstRecord::questStageMstId, questStageMstId);
  const auto& job = RowOf(master, &CharacterMstRecord::characterMstId, member.baseCharacterMstId);
  // Every matching row adds a fifth in whole numbers, so 104 becomes 124, and two matching rows
  // would compound: 100, 120, 144. totalPower stays as it was.
  for (const auto& boost : master.All<QuestAreaCharacterUniqueMstRecord>())
    if (stage && boost.questAreaMstId == stage->questAreaMstId && boost.characterUniqueId == job.characterUniqueId)
      for (int* attack : {&member.attack, &member.magicAttack}) *attack += *attack / 5;
  return member;
}

// Who has become stronger is followed by stronger people.
Fighter SupportOf(MasterData& master, const QuestSupportMstRecord& row, int userId, int hostPower) {
  Fighter support = PartyFighter(userId, Sentence(row.name), row.characterMstId, row.hp);
  // The share never falls below 1: a host of 12000 gets supports at 1.5 times their row's values,
  // while one of 4000 gets them as they stand.
  Equip(master, support, row, std::max(1.0, hostPower / rules.powerOfBeginners));
  support.level = row.level;
  constexpr int decoratedJob = 2;
  support.battleDecorationBody = support.battleDecorationIcon = row.characterMstId == decoratedJob;
  return support;
}

// A sample player fights with the values and cards of the support row for the same job, or of the
// first row if no row has that job. totalPower is then the one worked out from that row, until a
// caller replaces it.
Fighter FighterOfSample(MasterData& master, const SamplePlayerRecord& sample, int power) {
  const auto* row = master.Find(&QuestSupportMstRecord::characterMstId, sample.characterMstId);
  if (!row) row = &master.All<QuestSupportMstRecord>().front();
  Fighter fighter = SupportOf(master, *row, sample.userId, power);
  fighter.name = sample.name;
  fighter.level = sample.level;
  return fighter;
}

// Serves both a new enemy and a change of form, so it touches neither id, rank, kind and size nor
// treasure and modeType. HP grows with the level only, while the other values also take
// enemyScale. At stage level 11 growth is 2, so a row's 500 HP become 1000 and its attack of 30
// becomes 600.
void TakeForm(const Battle& battle, Fighter& enemy, const QuestEnemyMstRecord& form) {
  const double growth = 1 + rules.enemyGrowth * (battle.stageLevel - 1);
  const auto scaled = [&](int value) { return static_cast<int>(value * rules.enemyScale * growth); };
  enemy.questEnemyMstId = form.questEnemyMstId;
  enemy.name = Sentence(form.name);
  enemy.attribute = form.attribute;
  // With 0 HP an enemy would count as fallen from the start.
  enemy.hp = enemy.maxHp = std::max(1, static_cast<int>(form.hp * growth));
  enemy.attack = scaled(form.attack);
  enemy.magicAttack = scaled(form.magicAttack);
  enemy.defence = scaled(form.defence);
  enemy.magicDefence = scaled(form.magicDefence);
  enemy.actionInterval = std::max(1, form.actionInterval);
}

Treasure DrawTreasure(Battle& battle, MasterData& master, bool isGold) {
  using enum QuestRewardType;
  // The roll is made for gold, too, though it decides nothing there. Otherwise 0 to 39 gives
  // bronze, 40 to 59 silver, and 60 to 99 an empty treasure.
  const int roll = battle.Roll(100);
  if (!isGold && roll >= rules.bronzePercent + rules.silverPercent) return {};
  const int type = static_cast<int>(isGold ? Gold : roll < rules.bronzePercent ? Bronze : Silver);
  Treasure drawn;
  // Draws by weight in a single pass: each row of the type replaces the earlier choice with the
  // chance of its weight in the total so far. With weights 5 and 15 the first is always taken,
  // then the second replaces it on 15 of 20 rolls, which leaves the first its quarter. Without a
  // row of the type the treasure stays empty.
  for (int total = 0; const auto& drop : DropsOf(master, battle.questStageMstId))
    if (drop.treasureType == type && battle.Roll(total += drop.weight) < drop.weight) drawn = drop;
  return drawn;
}

// Needs battle.wave and totalWaveNum to be set already, since they decide on the gold chest. Ids
// count up through the whole battle, so an enemy of a later wave never shares one with an earlier
// enemy.
Fighter EnemyOf(Battle& battle, MasterData& master, int questEnemyMstId, int rank) {
  const auto* form = &RowOf(master, &QuestEnemyMstRecord::questEnemyMstId, questEnemyMstId);
  Fighter enemy{{.userId = battle.nextEnemyId++,
                 .guildDataId = static_cast<int>(SideType::Rhs),
                 .kind = form->kind,
                 .size = form->size,
                 .isBoss = form->isBoss,
                 .memberRank = rank}};
  TakeForm(battle, enemy, *form);
  // Follows the chain of forms until an id has no row, and counts the changes still to come. A
  // chain that led back to itself would never end.
  while ((form = master.Find(&QuestEnemyMstRecord::questEnemyMstId, form->modeChangeQuestEnemyMstId)))
    enemy.maxModeChangeNum++;
  // Only rank 1 of the last wave carries gold; reinforcements come with rank 0 and so never do.
  enemy.treasure = DrawTreasure(battle, master, rank == 1 && battle.wave.waveNum == battle.totalWaveNum);
  return enemy;
}

// A row of the stage's own is taken as it is. Any other wave is put together without dice, so a
// stage shows the same foes each time.
QuestWaveMstRecord WaveOf(MasterData& master, int questStageMstId, int waveNum) {
  for (const auto& row : master.All<QuestWaveMstRecord>())
    if (row.questStageMstId == questStageMstId && row.waveNum == waveNum) return row;
  const auto& stage = RowOf(master, &QuestStageMstRecord::questStageMstId, questStageMstId);
  // The result is used unchecked, which relies on the table's last row matching every background.
  const auto& foes = std::ranges::find_if(master.All<QuestFoesMstRecord>(), [&](const auto& row) {
                       return stage.backgroundImageResourceName.starts_with(row.background);
                     })->questEnemyMstIds;
  QuestWaveMstRecord wave{questStageMstId, waveNum};
  // The boss goes in first and so gets rank 1.
  if (waveNum == rules.leastWaves && stage.questBossEnemyMstId) wave.questEnemyMstIds = {stage.questBossEnemyMstId};
  // Stage and wave number choose where in the list to start, so that neighbouring waves differ.
  // For stage 7 and four foes, wave 1 starts at 8 and takes foes 0 and 1, wave 2 takes 1, 2 and 3,
  // and wave 3 adds 2 and 3 to its boss.
  for (size_t next = questStageMstId + waveNum; wave.questEnemyMstIds.size() < (waveNum == 1 ? 2u : 3u); next++)
    wave.questEnemyMstIds.push_back(foes[next % foes.size()]);
  return wave;
}

// A raid is its boss's wave alone.
int WaveCountOf(MasterData& master, int questStageMstId) {
  // Rows can only raise the count. A single row for wave 5 makes five waves, and WaveOf makes up
  // those that have no row.
  int count = IsRaid(master, questStageMstId) ? 1 : rules.leastWaves;
  for (const auto& row : master.All<QuestWaveMstRecord>())
    if (row.questStageMstId == questStageMstId) count = std::max(count, row.waveNum);
  return count;
}

// Has neither party, enemies nor times yet, which is enough for SetUpWave. The level is at least
// 1, so that growth never shrinks an enemy.
Battle EmptyBattle(MasterData& master, int questStageMstId, int64_t seed) {
  const auto& stage = RowOf(master, &QuestStageMstRecord::questStageMstId, questStageMstId);
  return {.questStageMstId = questStageMstId,
          .stageLevel = std::max(1, stage.level),
          .limitSecond = stage.limitSecond + (IsRaid(master, questStageMstId) ? rules.raidReserve : 0),
          .continueCount = stage.continueCount,
          .totalWaveNum = WaveCountOf(master, questStageMstId),
          .dice = seed,
          .nextEnemyId = rules.firstEnemyId};
}

// Whose place a player may take; a sample player who has begun the battle stays in it.
auto IsSupportIn(const Battle& battle) {
  // The returned function refers to the battle and must not outlive it.
  return [&battle](const Fighter& member) { return !member.isPlayer && member.userId != battle.hostUserId; };
}

// An unknown stage gives false, but a known one whose area has no row is refused.
bool ShowsJobsOnly(MasterData& master, int questStageMstId) {
  const auto* stage = master.Find(&QuestStageMstRecord::questStageMstId, questStageMstId);
  return stage &&
         RowOf(master, &VarekQuestAreaMstRecord::questAreaMstId, stage->questAreaMstId).disableMultipleCharacter;
}

// Each piece with a skill gives a ward of its own, bound to the skill's attribute. A whole set
// adds another for all attributes, bound to kinds of enemies instead.
std::vector<Ward> WardsOf(MasterData& master, const EquippedDeck& deck) {
  std::vector<Ward> wards;
  const auto pieces = deck.SlotsOf(DeckSlotType::MainProtector);
  for (const auto& piece : pieces)
    if (const auto* skill = master.Find(&ProtectorSkillMstRecord::protectorSkillMstId, piece.card.protectorSkillMstId))
      wards.push_back({skill->rate * SkillFactor(piece.card.protectorSkillLevel), skill->attribute});
  for (const auto& series : master.All<SetEffectSeriesMstRecord>()) {
    const auto* effect = master.Find(&QuestSetEffectMstRecord::setEffectSeriesMstId, series.setEffectSeriesMstId);
    const auto isOfSeries = [&](const auto& piece) {
      return piece.master->setEffectSeriesId == series.setEffectSeriesMstId;
    };
    // The set counts only when every protector slot holds a piece of the series, and only if the
    // series has a row for quests.
    if (effect && std::ranges::count_if(pieces, isOfSeries) == std::ssize(Varek::Model::Deck::protectorIndexArray))
      wards.push_back({1.0 * series.rate, 0, effect->enemyKinds});
  }
  return wards;
}

}  // namespace

std::vector<QuestDropMstRecord> DropsOf(MasterData& master, int questStageMstId) {
  const auto& stage = RowOf(master, &QuestStageMstRecord::questStageMstId, questStageMstId);
  const int area = stage.questAreaMstId;
  // A copy, since the rows that don't apply are erased from it.
  auto drops = master.All<QuestDropMstRecord>();
  const bool hasOwn = std::ranges::count(drops, area, &QuestDropMstRecord::questAreaMstId) > 0;
  std::erase_if(drops, [&](const auto& drop) { return drop.questAreaMstId != (hasOwn ? area : 0); });
  const int collected = RowOf(master, &VarekQuestAreaMstRecord::questAreaMstId, area).collectItemId;
  if (hasOwn || collected == 0) return drops;
  // Harder stages cost more, and bring more of it.
  constexpr int levelsPerShare = 10;
  // Whole tens of levels count: level 25 gives 3 shares, so a chest of type 3 holds 5 * 3 = 15 of
  // the item.
  const int shares = 1 + stage.level / levelsPerShare;
  for (const auto& [type, num] : rules.collectedInChest) {
    QuestDropMstRecord drop{.weight = rules.collectedWeight};
    // Assigns the treasure part alone, which keeps the weight set above.
    static_cast<Treasure&>(drop) = {type, static_cast<int>(Varek::ObjectType::Item), collected, num * shares};
    drops.push_back(drop);
  }
  return drops;
}

int Battle::Roll(int below) { return Standin::Roll(dice, below); }

// Goes by the id alone, so supports and sample players are found as well; LetJoin relies on that.
// The party comes before the leavers. The pointer holds only until one of these lists changes.
Fighter* Battle::FindPlayer(int userId) {
  for (auto* fighters : {&party, &leavers})
    if (const auto found = std::ranges::find(*fighters, userId, &Fighter::userId); found != fighters->end())
      return &*found;
  return nullptr;
}

std::vector<int> Battle::PlayerIds() const {
  std::vector<int> userIds;
  for (const auto* fighters : {&party, &leavers})
    for (const Fighter& each : *fighters)
      if (each.isPlayer) userIds.push_back(each.userId);
  return userIds;
}

// Judged by the one wave row that Find gives for the stage. A stage without wave rows is no raid.
bool IsRaid(MasterData& master, int questStageMstId) {
  const auto* first = master.Find(&QuestWaveMstRecord::questStageMstId, questStageMstId);
  return first && first->gveUniteEnemyMstId;
}

Fighter FighterOf(Player& player, int deckDataId, int questStageMstId) {
  MasterData& master = player.world.Master();
  EquippedDeck deck = ReadDeck(player, deckDataId ? deckDataId : QuestDeckOf(player).deckDataId);
  AddBattleSkills(player, deck, true);
  const auto& user = UserDataOf(player);
  Fighter fighter = PartyFighter(player.account.userId, user.name, deck.job.characterMstId, deck.totals.maxHp);
  // Has to come before Figure is asked below for the looks. The job itself stays in
  // baseCharacterMstId, by which boosts and free ranks are judged.
  if (ShowsJobsOnly(master, questStageMstId)) deck.totals.multipleCharacterMstId = 0;
  fighter.characterMstId = deck.Figure();
  fighter.isPlayer = true;
  const Decoration decoration = DecorationOf(player);
  fighter.battleDecorationBody = decoration.body;
  fighter.battleDecorationIcon = decoration.icon;
  fighter.attack = deck.totals.attackTotalPower;
  fighter.magicAttack = deck.totals.magicAttackTotalPower;
  fighter.defence = deck.totals.defenceTotalPower;
  fighter.magicDefence = deck.totals.magicDefenceTotalPower;
  fighter.level = user.level;
  fighter.totalPower = deck.totals.totalPower;
  fighter.deckDataId = deck.totals.deckDataId;
  fighter.characterDataId = deck.job.characterDataId;
  const int spReductionLevel = BoardBonusOf(player, deck.job.characterMstId).questSpReductionLevel;
  for (const auto& slot : deck.SlotsOf(DeckSlotType::MainWeapon)) {
    // A skill on the player's own card goes before the one that its master row names.
    const int skillMstId = slot.card.questSkillMstId ? slot.card.questSkillMstId : slot.master->questSkillMstId;
    auto& card = fighter.cards.emplace_back(
        CardForBattle(master, *slot.master, slot.card.cardDataId, skillMstId, slot.card.questSkillLevel));
    card.spReductionRate = strengths.spReductionPerLevel * spReductionLevel;
  }
  if (!fighter.cards.empty()) fighter.cardMstId = fighter.cards.front().cardMstId;
  for (const auto& slot : deck.SlotsOf(DeckSlotType::MainArt))
    fighter.arts.push_back(
        {{.artMstId = slot.master->questArtMstId, .cardMstId = slot.master->cardMstId}, slot.card.limitBreakCount});
  fighter.wards = WardsOf(master, deck);
  // Comes last because it raises the finished attack values; totalPower keeps the deck's own
  // figure.
  return Boosted(master, questStageMstId, std::move(fighter));
}

// Without a row for the stage the fighter keeps everything. With one, Equip also replaces attack
// values that were boosted before, and arts and wards go because they came from the player's own
// equipment.
void TakeStageDeck(MasterData& master, int questStageMstId, Fighter& player) {
  const auto* deck = master.Find(&QuestStageDeckMstRecord::questStageMstId, questStageMstId);
  if (!deck) return;
  Equip(master, player, *deck);
  player.arts.clear();
  player.wards.clear();
}

// The fight begins 30 seconds after now, and the time limit counts from that start, not from the
// creation.
Battle NewBattle(MasterData& master, int questStageMstId, Fighter host, DateTime now, int64_t seed) {
  Battle battle = EmptyBattle(master, questStageMstId, seed);
  TakeStageDeck(master, questStageMstId, host);
  battle.hostUserId = host.userId;
  battle.createdTime = now;
  battle.startTime = now.AddSeconds(rules.startLead);
  battle.endTime = battle.startTime.AddSeconds(battle.limitSecond);
  battle.party.push_back(std::move(host));
  // The player meets no double: one row more than there are ranks makes up for that.
  for (int userId = rules.firstSupportId; const auto& row : master.All<QuestSupportMstRecord>())
    if (std::ssize(battle.party) < rules.partySize && row.characterMstId != battle.party.front().characterMstId)
      battle.party.push_back(
          Boosted(master, questStageMstId, SupportOf(master, row, userId++, battle.party.front().totalPower)));
  for (int rank = 0; Fighter & member : battle.party) {
    member.memberRank = ++rank;
    DealCards(battle, member);
  }
  SetUpWave(battle, master, 1);
  return battle;
}

Battle BattleOfSample(MasterData& master, int questStageMstId, const SamplePlayerRecord& sample, int power,
                      DateTime now, int64_t seed) {
  Fighter host = FighterOfSample(master, sample, power);
  // NewBattle scales the supports by the host's totalPower, so it holds the given power for that
  // call, and the sample's own figure is put back afterwards. A stage's own deck sets it anew in
  // between.
  host.totalPower = power;  // by which the others are measured
  Battle battle = NewBattle(master, questStageMstId, std::move(host), now, seed);
  battle.party.front().totalPower = sample.totalPower;
  return battle;
}

bool HasFreeRank(const Battle& battle) { return std::ranges::any_of(battle.party, IsSupportIn(battle)); }

// Sample players stay as long as somebody else can make room, and who looks like the joiner goes first.
void TakeSupportsRank(Battle& battle, Fighter joiner) {
  // False sorts before true, so the smallest tuple is a support that may be replaced, then no
  // sample player, then still fighting, and only then of the joiner's job. A standing support of
  // another job thus goes before a fallen one of the same job. Somebody is found even when nobody
  // may be replaced, so HasFreeRank must have been true.
  const auto place = std::ranges::min_element(battle.party, {}, [&](const Fighter& each) {
    return std::tuple(!IsSupportIn(battle)(each), each.IsSamplePlayer(), !each.Fights(),
                      each.baseCharacterMstId != joiner.baseCharacterMstId);
  });
  // The joiner goes on in the rank and turn of the one replaced, who is not kept among the
  // leavers.
  joiner.memberRank = place->memberRank;
  joiner.nextAction = place->nextAction;
  DealCards(battle, joiner);
  *place = std::move(joiner);
}

// The strength is measured by the member at the front, and the sample's own totalPower is set only
// after the stage's deck, which would overwrite it. The reference points into the party.
Fighter& LetJoin(Battle& battle, MasterData& master, const SamplePlayerRecord& sample) {
  const int stage = battle.questStageMstId;
  Fighter joiner = Boosted(master, stage, FighterOfSample(master, sample, battle.party.front().totalPower));
  TakeStageDeck(master, stage, joiner);
  joiner.totalPower = sample.totalPower;
  TakeSupportsRank(battle, std::move(joiner));
  return *battle.FindPlayer(sample.userId);
}

const Fighter* FillLeaversRank(Moment& moment) {
  Battle& battle = moment.battle;
  MasterData& master = moment.master;
  // Fills one place a call, so several leavers need several calls.
  const auto place = std::ranges::find_if(battle.party, &Fighter::isRetire);
  if (place == battle.party.end()) return nullptr;
  const auto& rows = master.All<QuestSupportMstRecord>();
  // The leaver is still in the party here, so the support won't come as the leaver's job unless
  // every row's job is taken.
  const auto isFree = [&](const auto& row) {
    return std::ranges::count(battle.party, row.characterMstId, &Fighter::baseCharacterMstId) == 0;
  };
  const auto free = std::ranges::find_if(rows, isFree);
  // Starts above the ids that NewBattle can give out, and grows with the leavers: the first
  // replacement is 2000006, the next 2000007.
  const int userId = rules.firstSupportId + rules.partySize + static_cast<int>(battle.leavers.size());
  Fighter support =
      Boosted(master, battle.questStageMstId,
              SupportOf(master, free == rows.end() ? rows.front() : *free, userId, battle.party.front().totalPower));
  support.memberRank = place->memberRank;
  support.nextAction = moment.now.AddSeconds(rules.computerInterval);
  DealCards(battle, support);
  // The leaver is kept, so that FindPlayer and PlayerIds still know them.
  battle.leavers.push_back(std::exchange(*place, std::move(support)));
  return &*place;
}

// The wave must be stored before any enemy is made, since EnemyOf reads its number. The party's HP
// and cards carry over; only the marks for having cleared the wave are reset.
void SetUpWave(Battle& battle, MasterData& master, int waveNum) {
  battle.wave = WaveOf(master, battle.questStageMstId, waveNum);
  battle.fightsFrom = battle.firstWaveClear = {};
  battle.enemies.clear();
  battle.reinforcements.clear();
  for (int rank = 0; const int id : battle.wave.questEnemyMstIds)
    battle.enemies.push_back(EnemyOf(battle, master, id, ++rank));
  for (const int id : battle.wave.reinforcementQuestEnemyMstIds)
    battle.reinforcements.push_back(EnemyOf(battle, master, id, 0));
  for (Fighter& member : battle.party) member.hasClearedWave = false;
}

// The new form goes on with the share of its HP at which the old one gave way.
void TakeNextForm(const Battle& battle, MasterData& master, Fighter& enemy) {
  // Fetched before TakeForm, which overwrites the id it is found by. An enemy without a next form
  // makes RowOf throw.
  const auto& form = RowOf(master, &QuestEnemyMstRecord::questEnemyMstId, enemy.questEnemyMstId);
  TakeForm(battle, enemy, RowOf(master, &QuestEnemyMstRecord::questEnemyMstId, form.modeChangeQuestEnemyMstId));
  // TakeForm has just filled the HP. With 1000 at most and a change at 30 percent the enemy goes
  // on with 300; at 0 percent it keeps them all.
  if (form.modeChangeHpPercent > 0) enemy.hp = std::max(1, enemy.maxHp * form.modeChangeHpPercent / 100);
  enemy.modeType++;
}

void DealCards(Battle& battle, Fighter& member) {
  // Dealing draws on the battle's dice like everything else, so it, too, repeats for the same
  // seed.
  Standin::DealCards(member.cards, rules.handSize, [&](int below) { return battle.Roll(below); });
}

}  // namespace Standin::QuestBattle

namespace Standin {

// Sets up every wave of a battle that has no party, just to collect what its enemies carry.
// Reinforcements' treasures are left out, though drawing them still moves the dice on. Type 0
// means that an enemy carries nothing.
std::vector<Treasure> DrawTreasures(World& world, int questStageMstId, unsigned seed) {
  auto battle = QuestBattle::EmptyBattle(world.Master(), questStageMstId, seed);
  for (int waveNum = 1; waveNum <= battle.totalWaveNum; waveNum++) {
    SetUpWave(battle, world.Master(), waveNum);
    for (const auto& enemy : battle.enemies)
      if (enemy.treasure.treasureType) battle.treasures.push_back(enemy.treasure);
  }
  return battle.treasures;
}

}  // namespace Standin
