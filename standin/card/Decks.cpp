/*
 * Keeps the player's gear sets, computes their totals, and copies the results into the user data
 * and the cards. Each access goes through DecksOf, which turns the starting sets into stored ones
 * on first use. ReadDeck joins a stored set with the player's cards and jobs and calculates its
 * power from scratch. FollowDecks has to run after the contents of a set change, and marks the
 * equipped cards; FollowDeckPower, which it calls at the end, is enough where just the power or
 * the choice of set changed. Both need one set marked isQuest and one marked isGvg as soon as
 * there is any set.
 */
#include "standin/card/Decks.h"

#include <algorithm>
#include <set>

#include "game/model/card/CardModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/deck/DeckPower.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/SampleTexts.h"
#include "standin/card/CharacterBoards.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using Data::Card::CardDataRecord;
using Data::Character::CharacterDataRecord;
using Data::CharacterBoard::CharacterBoardBonusDataListRecord;
using Model::Deck::DeckValues;
using Model::Mst::CharacterAbilityMstModel;
using Net::Http::Deck::UpdateDeckCardDataReq;

// What a new player begins with. Of each of these cards it holds the best one that the player has.
struct StartingDeck {
  std::string deckName;
  int characterMstId{};
  std::vector<int> weaponCardMstIds, protectorCardMstIds, nightMareCardMstIds;
  RECORD(StartingDeck, deckName, characterMstId, weaponCardMstIds, protectorCardMstIds, nightMareCardMstIds)
};

// No deck gets the id of one that was deleted.
struct DeckCounter {
  // Kept apart from the sets, because the highest id among them would fall when the newest is
  // deleted.
  int lastDeckDataId{};
  RECORD(DeckCounter, lastDeckDataId)
};

namespace {

// The result has one id for each wish, with 0 for a card that the player lacks. The zeros hold the
// places, since the position decides which protector a slot takes. Of copies with the same level
// the first one is used.
std::vector<int> BestCopiesOf(Player& player, const std::vector<int>& cardMstIds) {
  std::vector<int> ids;
  for (const int cardMstId : cardMstIds) {
    const CardDataRecord* best = nullptr;
    for (const auto& card : CardsOf(player))
      if (card.cardMstId == cardMstId && (!best || card.level > best->level)) best = &card;
    ids.push_back(best ? best->cardDataId : 0);
  }
  return ids;
}

// Leaves deckDataId at 0. AddDeck gives a new id, while BeginAs puts in the id of the set that it
// overwrites.
UpdateDeckCardDataReq ContentsOf(Player& player, const StartingDeck& wish, const CharacterDataRecord& job) {
  return {.characterDataId = job.characterDataId,
          .deckName = wish.deckName,
          .weaponCardDataIds = BestCopiesOf(player, wish.weaponCardMstIds),
          .protectorCardDataIds = BestCopiesOf(player, wish.protectorCardMstIds),
          .nightMareCardDataIds = BestCopiesOf(player, wish.nightMareCardMstIds)};
}

// A set whose job the player doesn't have is passed over, and the next one can then become the
// first.
void AddStartingDeck(Player& player, const StartingDeck& wish) {
  const auto* job = FindJob(player, wish.characterMstId);
  if (!job) return;
  StoredDeck& deck = AddDeck(player, ContentsOf(player, wish, *job));
  // The very first set serves for both uses. The marks must be set before FollowDecks, which looks
  // for the marked sets and throws if there are none.
  deck.isGvg = deck.isQuest = player.All<StoredDeck>().size() == 1;
  FollowDecks(player);
}

// Finds the first set whose column has this value. The reference leads into the player's list, and
// adding a set can make it invalid.
StoredDeck& DeckWhere(Player& player, const auto& value, auto column) {
  auto& decks = DecksOf(player);
  const auto deck = std::ranges::find(decks, value, column);
  Require(deck != decks.end(), "There is no such gear set.");
  return *deck;
}

// Carries all abilities of the job whatever their release level, and leaves the master data of the
// job empty.
CharacterModel ModelOf(World& world, const CharacterDataRecord& job) {
  CharacterModel::Abilities abilities;
  for (const auto& ability : world.Master().All<CharacterAbilityMstRecord>())
    if (ability.characterMstId == job.characterMstId)
      abilities.emplace_back(MakePtr<CharacterAbilityMstRecord>(ability));
  return {job, {}, std::move(abilities)};
}

// A card that the player no longer has leaves its slot empty.
std::vector<EquippedDeck::Slot> SlotsOf(Player& player, const StoredDeck& deck) {
  const auto& cards = CardsOf(player);
  std::vector<EquippedDeck::Slot> slots;
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) {
    for (int position = -1; const int id : SlotIdsOf(deck, kind.type)) {
      // Counted before anything is skipped, so the cards keep their places: if the second of three
      // cards is gone, the others are at 0 and 2, not 0 and 1.
      position++;
      const auto card = std::ranges::find(cards, id, &CardDataRecord::cardDataId);
      if (card == cards.end()) continue;
      const auto* master = player.world.Master().Find(&CardMstRecord::cardMstId, card->cardMstId);
      const bool isActivated = std::ranges::count(deck.activateLimitBreakSkillCardDataIds, id) > 0;
      if (master) slots.push_back({kind.type, position, isActivated, *card, master});
    }
  }
  return slots;
}

// Reads the job, slots and support jobs from the deck, so ReadDeck has to fill these before. The
// character bonus comes from all jobs that the player has, the board bonus just from the character
// of the main job.
DeckValues ValuesOf(Player& player, const EquippedDeck& deck) {
  World& world = player.world;
  const auto* level = world.Master().Find(&UserLevelupMstRecord::level, UserDataOf(player).level);
  const auto& config = world.config.One<Net::Http::Config::GetConfigRes>().deckConfig;
  DeckValues values{.baseHp = level ? level->maxHp : 0,
                    .characterBonus = CharacterBonusOf(player),
                    .boardBonus = BoardBonusOf(player, deck.job.characterMstId),
                    .hpBonusPerSupportJob = config ? config->hpBonusByDeckEditSupportJob : 0};
  for (const auto& slot : deck.slots) {
    const CardModel card(CardDataModel(slot.card), CardMstModel(MakePtr<CardMstRecord>(*slot.master)));
    (DeckSlotKind::Of(slot.type).isSubDeck ? values.subCards : values.mainCards)
        .push_back(DeckValues::CardValues::Of(card));
  }
  // A support job that the player no longer has adds nothing.
  for (const auto& support : deck.supportJobs)
    if (const auto* job = FindJob(player, support.characterMstId))
      values.supportJobs.push_back(DeckValues::SupportJobValues::Of(ModelOf(world, *job)));
  // Awakened jobs count even when they aren't part of this set.
  for (const auto& ability : world.Master().All<JobAwakeningAbilityMstRecord>())
    if (const auto* job = FindJob(player, ability.characterMstId); job && job->isJobAwakening)
      values.awakeningAbilities.push_back(ability);
  return values;
}

// Only those of the sets that players begin with are translated.
std::string NameOf(const Player& player, const StoredDeck& deck) {
  // Decided by the text alone: a set that the player gave the same name as a starting one is
  // translated as well.
  const bool isGiven =
      std::ranges::count(player.world.config.All<StartingDeck>(), deck.deckName, &StartingDeck::deckName) > 0;
  return isGiven ? Translated(player, deck.deckName) : deck.deckName;
}

// Fills in what the calculation of totals doesn't know. The deck must be the element of the
// player's list and not a copy, because the index comes from its address: the third set gets 2.
void Describe(Player& player, const StoredDeck& deck, Data::Deck::DeckDataRecord& row) {
  constexpr const char* timeFormat = "yyyy-MM-dd HH:mm:ss";
  row.deckDataId = deck.deckDataId;
  row.userId = player.account.userId;
  row.deckName = NameOf(player, deck);
  row.characterDataId = deck.characterDataId;
  row.multipleCharacterMstId = deck.multipleCharacterMstId;
  row.isGvg = deck.isGvg;
  row.isGvgSubSet = deck.isGvgSubSet;
  row.isQuest = deck.isQuest;
  row.maxDeckCardNum = UserDataOf(player).maxDeckCardNum;
  row.createdTime = deck.createdTime.ToString(timeFormat);
  row.updatedTime = deck.updatedTime.ToString(timeFormat);
  row.index = static_cast<int>(&deck - DecksOf(player).data());
}

// The sample game knows no bonus against an attribute, and none for a win.
void AddPlainTotals(Data::Deck::DeckDataRecord& row) {
  row.totalAttack = row.vsFireTotalAttack = row.vsWaterTotalAttack = row.vsWindTotalAttack = row.attackTotalPower;
  row.totalDefence = row.vsFireTotalDefence = row.vsWaterTotalDefence = row.vsWindTotalDefence = row.defenceTotalPower;
  row.totalPowerColosseumWinBonus = row.totalPower;
  row.attackTotalPowerColosseumWinBonus = row.attackTotalPower;
  row.magicAttackTotalPowerColosseumWinBonus = row.magicAttackTotalPower;
  row.defenceTotalPowerColosseumWinBonus = row.defenceTotalPower;
  row.magicDefenceTotalPowerColosseumWinBonus = row.magicDefenceTotalPower;
}

}  // namespace

std::vector<EquippedDeck::Slot> EquippedDeck::SlotsOf(DeckSlotType type) const {
  std::vector<Slot> found = slots;
  std::erase_if(found, [type](const Slot& slot) { return slot.type != type; });
  return found;
}

int EquippedDeck::Figure() const {
  // A character chosen for the set goes before the avatar of the job, and the avatar before the
  // job's own look. The choice is read from the totals, where Describe has put it.
  if (totals.multipleCharacterMstId) return totals.multipleCharacterMstId;
  return job.avatarCharacterMstId ? job.avatarCharacterMstId : job.characterMstId;
}

std::vector<StoredDeck>& DecksOf(Player& player) {
  // The list is emptied before the loop begins, because AddStartingDeck comes back here through
  // AddDeck and FollowDecks. Those inner calls find nothing left to add, so each set is made once
  // and the recursion ends.
  for (const StartingDeck& deck : std::exchange(player.All<StartingDeck>(), {})) AddStartingDeck(player, deck);
  return player.All<StoredDeck>();
}

StoredDeck& DeckOf(Player& player, int deckDataId) { return DeckWhere(player, deckDataId, &StoredDeck::deckDataId); }
StoredDeck& MainDeckOf(Player& player) { return DeckWhere(player, true, &StoredDeck::isGvg); }
StoredDeck& QuestDeckOf(Player& player) { return DeckWhere(player, true, &StoredDeck::isQuest); }

// Lets the player start over with another job in the main set. The job is given first, because
// ContentsOf needs its characterDataId.
void BeginAs(Player& player, int characterMstId) {
  StoredDeck& deck = MainDeckOf(player);
  CharacterDataRecord& chosen = GiveJob(player, characterMstId);
  // The new job takes over the level of the former one, but never loses any: 12 replaces 1, while
  // 5 leaves 8 as it is.
  for (const auto& former : JobsOf(player))
    if (former.characterDataId == deck.characterDataId) chosen.level = std::max(chosen.level, former.level);
  // Taken from the configuration, since the player's own list of starting sets is used up by now.
  // Without a set for this job the main set keeps its former job and contents.
  for (const StartingDeck& wish : player.world.config.All<StartingDeck>()) {
    if (wish.characterMstId != characterMstId) continue;
    auto contents = ContentsOf(player, wish, chosen);
    contents.deckDataId = deck.deckDataId;
    // Assigns just the part that a client can edit, so the marks for quests and gvg and the time
    // of creation stay. The id belongs to that part, which is why it is copied over first.
    static_cast<UpdateDeckCardDataReq&>(deck) = std::move(contents);
  }
  FollowDecks(player);
}

// If the player no longer has the job of the set, the job stays at its default values instead of
// causing an error.
EquippedDeck ReadDeck(Player& player, int deckDataId) {
  const StoredDeck& stored = DeckOf(player, deckDataId);
  EquippedDeck deck{.slots = SlotsOf(player, stored)};
  for (const auto& job : JobsOf(player))
    if (job.characterDataId == stored.characterDataId) deck.job = job;
  for (int position = 0; const int id : stored.supportJobCharacterMstIds) {
    if (id != 0) deck.supportJobs.push_back({{}, deckDataId, position, id});
    // Empty places are counted too, so a support job in the third place has position 2 even if the
    // second is empty.
    position++;
  }
  // The result replaces the whole record, so everything that is written into it by hand has to
  // come afterwards. AddPlainTotals copies from these sums and needs them finished.
  deck.totals = Model::Deck::CalculateTotals(ValuesOf(player, deck)).record;
  deck.totals.deckCardNum = static_cast<int>(deck.SlotsOf(DeckSlotType::MainWeapon).size());
  Describe(player, stored, deck.totals);
  AddPlainTotals(deck.totals);
  return deck;
}

// Adds the set without marking it for any use and without updating cards or power; the caller runs
// FollowDecks afterwards. The returned reference holds until the next set is added.
StoredDeck& AddDeck(Player& player, UpdateDeckCardDataReq contents) {
  // Asked for before the id is drawn, so that starting sets still to be made get the lower ids.
  auto& decks = DecksOf(player);
  contents.deckDataId = ++player.One<DeckCounter>().lastDeckDataId;
  StoredDeck& deck = decks.emplace_back(StoredDeck{std::move(contents)});
  deck.createdTime = deck.updatedTime = player.world.Now();
  return deck;
}

void UseDeckForQuests(Player& player, int deckDataId) {
  const StoredDeck& chosen = DeckOf(player, deckDataId);
  // Comparing addresses leaves exactly one set marked. An unknown id throws in the line before,
  // when no mark has changed yet.
  for (StoredDeck& deck : DecksOf(player)) deck.isQuest = &deck == &chosen;
  FollowDeckPower(player);
}

void FollowDecks(Player& player) {
  // Collected from all sets and not just the changed one, so a card taken out of one set stays
  // marked while another still holds it.
  std::set<int> equipped;
  for (const StoredDeck& deck : DecksOf(player))
    for (const DeckSlotKind& kind : DeckSlotKind::OfCards())
      for (const int id : SlotIdsOf(deck, kind.type)) equipped.insert(id);
  for (auto& card : CardsOf(player)) card.isDeck = equipped.contains(card.cardDataId);
  FollowDeckPower(player);
}

void FollowDeckPower(Player& player) {
  // A player without sets keeps the stored values; looking for the marked sets below would throw.
  if (DecksOf(player).empty()) return;
  const EquippedDeck quest = ReadDeck(player, QuestDeckOf(player).deckDataId);
  const EquippedDeck main = ReadDeck(player, MainDeckOf(player).deckDataId);
  auto& user = UserDataOf(player);
  // Goes up with the level and with abilities, so this has to run after these change too.
  // CheckCards and the recommendation read the stored value.
  user.deckCost = MaxDeckCostOf(player);
  user.currentCharacterMstId = quest.job.characterMstId;
  user.currentTotalPower = quest.totals.totalPower;
  // The first card in slot order that the player still has, which is the weapon in the first slot
  // as long as that one is there.
  user.leaderCardMstId = quest.slots.empty() ? 0 : quest.slots.front().card.cardMstId;
  user.gvgCharacterMstId = main.job.characterMstId;
  user.gvgTotalPower = main.totals.totalPower;
  if (const auto* master = player.world.Master().Find(&CharacterMstRecord::characterMstId, main.job.characterMstId))
    user.gvgJobRolePosition = master->rolePosition;
}

// If the level's row gives 120 and released abilities add 4 and 6, the limit is 130. A level
// without a row counts as 0.
int MaxDeckCostOf(Player& player) {
  const auto* rank = player.world.Master().Find(&UserLevelupMstRecord::level, UserDataOf(player).level);
  return (rank ? rank->maxDeckCost : 0) + CharacterBonusOf(player).deckCostBonus;
}

// Sums the common abilities of all jobs that the player has, whether or not a set uses them. The
// release level is included: a job at level 20 gives its abilities for 10 and 20, but not the one
// for 30.
Data::User::UserCharacterBonusData CharacterBonusOf(Player& player) {
  using Ability = CharacterAbilityMstModel;
  Data::User::UserCharacterBonusData sum;
  for (const auto& ability : player.world.Master().All<CharacterAbilityMstRecord>()) {
    const auto* job = FindJob(player, ability.characterMstId);
    if (!job || job->level < ability.releaseLevel ||
        ability.skillType != static_cast<int>(Ability::AbilitySkillType::Common))
      continue;
    switch (static_cast<Ability::AbilityEffectType>(ability.effectType)) {
      using enum Ability::AbilityEffectType;
      case Hp: sum.hpCharacterBonus += ability.effectValue; break;
      case Attack: sum.attackCharacterBonus += ability.effectValue; break;
      case Defence: sum.defenceCharacterBonus += ability.effectValue; break;
      case MagicAttack: sum.magicAttackCharacterBonus += ability.effectValue; break;
      case MagicDefence: sum.magicDefenceCharacterBonus += ability.effectValue; break;
      case DeckCost: sum.deckCostBonus += ability.effectValue; break;
      // Other effects have no place in this sum and are passed over.
      default: break;
    }
  }
  return sum;
}

// Goes from the job to its character, since boards belong to characters and all jobs of one share
// the bonus. An unknown job gets zeros.
CharacterBoardBonusDataListRecord BoardBonusOf(Player& player, int characterMstId) {
  const auto* master = player.world.Master().Find(&CharacterMstRecord::characterMstId, characterMstId);
  return master ? BoardBonusOfCharacter(player, master->characterUniqueId) : CharacterBoardBonusDataListRecord();
}

}  // namespace Standin
