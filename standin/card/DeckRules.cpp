/*
 * Judges whether a gear set may be saved as the client sends it, and fills one side of a set with
 * the player's strongest cards. CheckDeck looks up the main job first, because the checks of
 * cards, support jobs and appearance depend on it; the first broken rule ends the check by an
 * exception. RecommendDeck ranks the player's cards once, then walks the slot kinds and gives each
 * slot the best card that fits and isn't taken. The main weapons alone are chosen as a group
 * beforehand, since they share a limited cost. Both ways use FitsSlot, so they agree on what a
 * slot can hold.
 */
#include "standin/card/DeckRules.h"

#include <algorithm>
#include <functional>
#include <numeric>
#include <set>

#include "engine/data/Text.h"
#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleMstModel.h"
#include "game/model/card/CardListTypes.h"
#include "game/model/character/CharacterModel.h"
#include "standin/card/Growth.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::Deck;
using Model::Deck::protectorIndexArray;
using enum DeckSlotType;

namespace {

bool Contains(const auto& list, const auto& value) { return std::ranges::find(list, value) != list.end(); }

// Looks for the player's own job by characterDataId, not by characterMstId as FindJob does for
// support jobs. The model gets its own copies of both records.
Ptr<CharacterModel> MainJob(Player& player, int characterDataId) {
  const auto& jobs = JobsOf(player);
  const auto job = std::ranges::find(jobs, characterDataId, [](const auto& job) { return job.characterDataId; });
  Require(job != jobs.end(), "You don't have this job.");
  const auto* master = player.world.Master().Find(&CharacterMstRecord::characterMstId, job->characterMstId);
  Require(master, "There is no such job.");
  return MakePtr<CharacterModel>(*job, CharacterMstModel(MakePtr<CharacterMstRecord>(*master)));
}

// Main weapons must be of a kind that the job can use, and each main protector slot takes just its
// own kind of protector. For the other slots the card type is enough. The position matters for
// main protectors alone, which is why callers that ask about a main weapon can pass 0.
bool FitsSlot(const CardMstRecord& card, const DeckSlotKind& kind, size_t position, const CharacterModel& job) {
  const auto detail = static_cast<CardDetailType>(card.cardDetailType);
  if (card.cardType != static_cast<int>(kind.cardType)) return false;
  if (kind.type == MainWeapon) return Contains(job.GetAvailableCardDetailTypeList(), detail);
  return kind.type != MainProtector || detail == protectorIndexArray.at(position);
}

// One set of cardUniqueIds spans both sides, so two copies of a card are refused even if one is a
// main and the other a sub card. Only main weapons add to the cost.
void CheckCards(Player& player, const UpdateDeckCardDataReq& deck, const CharacterModel& job) {
  const auto& user = UserDataOf(player);
  std::set<int> cardUniqueIds;
  int cost = 0;
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) {
    const auto& ids = SlotIdsOf(deck, kind.type);
    Require(std::ssize(ids) <= kind.Capacity(user), "The gear set has too many slots.");
    for (size_t position = 0; position < ids.size(); position++) {
      // An empty slot. It still counts as a position, so the protectors after it keep their own
      // slots.
      if (ids[position] == 0) continue;
      const auto& master = MasterOf(player, CardOf(player, ids[position]));
      Require(FitsSlot(master, kind, position, job), "Something can't be equipped in its slot.");
      Require(cardUniqueIds.insert(master.cardUniqueId).second, "The same gear can't be equipped twice.");
      if (kind.type == MainWeapon) cost += master.deckCost;
    }
  }
  Require(!deck.weaponCardDataIds.empty() && deck.weaponCardDataIds.front() != 0, "The first slot needs a weapon.");
  Require(cost <= user.deckCost, "The weapons cost too much.");
}

// The list names weapons of the set by cardDataId. Main and sub weapons are counted apart, each
// against its own maximum, so an unused place on one side can't be spent on the other.
void CheckLimitBreakSkills(Player& player, const UpdateDeckCardDataReq& deck) {
  const auto& ids = deck.activateLimitBreakSkillCardDataIds;
  int main = 0, sub = 0;
  for (const int id : ids) {
    const auto& card = CardOf(player, id);
    const bool isMain = Contains(deck.weaponCardDataIds, id);
    Require(isMain || Contains(deck.subWeaponCardDataIds, id), "A limit-break skill belongs to no weapon of the set.");
    Require(card.limitBreakSkillMstId != 0 && card.limitBreakCount > 0, "A weapon has no limit-break skill.");
    Require(std::ranges::count(ids, id) == 1, "A limit-break skill is named twice.");
    ++(isMain ? main : sub);
  }
  const auto& user = UserDataOf(player);
  Require(main <= user.maxMainLimitBreakSkill && sub <= user.maxSubLimitBreakSkill,
          "These are too many limit-break skills.");
}

// The ids are characterMstIds, with 0 for an empty place. Empty places count towards the length of
// the list but may repeat.
void CheckSupportJobs(Player& player, const std::vector<int>& ids, const CharacterModel& job) {
  Require(std::ssize(ids) <= UserDataOf(player).maxSupportJob, "These are too many support jobs.");
  for (const int id : ids) {
    if (id == 0) continue;
    Require(FindJob(player, id), "You don't have this support job.");
    Require(id != job.CharacterMstId() && std::ranges::count(ids, id) == 1, "A job can be in a gear set only once.");
  }
}

// The job itself, another job of the player's, or a character that the player has for it.
bool CanAppearAs(Player& player, const Ptr<CharacterModel>& job, int characterMstId) {
  using Model::BattleCharacterMultiple::BattleCharacterMultipleMstModel;
  using Row = BattleCharacterMultipleMstRecord;
  if (characterMstId == 0 || FindJob(player, characterMstId)) return true;
  for (const auto& unit : player.All<Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord>()) {
    const auto* row = player.world.Master().Find(&Row::battleCharacterMultipleMstId, unit.battleCharacterMultipleMstId);
    if (row && row->characterMstId == characterMstId &&
        BattleCharacterMultipleMstModel(MakePtr<Row>(*row)).CanMultiple(job))
      return true;
  }
  return false;
}

// Points to the master record instead of copying it, because BestWithin copies lists of candidates
// many times.
struct Candidate {
  int cardDataId;
  const CardMstRecord* master;
  int worth;
};
using Candidates = std::vector<Candidate>;

// The preferred attack counts double and the other not at all; without a preference both count
// once. Attack 100, magic attack 80, defence 30 and magic defence 20 give 250 for Physic, 210 for
// Magic and 230 otherwise.
int WorthOf(const Data::Card::CardDataRecord& card, CardAttackType preference) {
  const int attack = preference == CardAttackType::Physic  ? 2 * card.attack
                     : preference == CardAttackType::Magic ? 2 * card.magicAttack
                                                           : card.attack + card.magicAttack;
  return attack + card.defence + card.magicDefence;
}

// The best copy of each card that the player has, the best card first.
Candidates CandidatesOf(Player& player, CardAttackType preference) {
  Candidates candidates;
  for (const auto& card : CardsOf(player))
    candidates.push_back({card.cardDataId, &MasterOf(player, card), WorthOf(card, preference)});
  // Sorting has to come before the removal of copies, since the first copy seen is the one that
  // stays. Of cards with equal worth, the one that the player's list has first stays ahead.
  std::ranges::stable_sort(candidates, std::greater(), &Candidate::worth);
  std::set<int> seen;
  std::erase_if(candidates, [&](const Candidate& card) { return !seen.insert(card.master->cardUniqueId).second; });
  return candidates;
}

// None stands for weapons whose attribute is 0, while All lets every attribute pass. An empty list
// of kinds is no restriction.
bool IsWishedFor(const CardMstRecord& weapon, const DeckRecommendReq& wishes) {
  using enum Model::Card::CardRefineAttribute;
  const auto attribute = static_cast<Model::Card::CardRefineAttribute>(wishes.attribute);
  const auto& kinds = wishes.useWeaponCardDetailTypes;
  return (attribute == All || weapon.attribute == (attribute == None ? 0 : wishes.attribute)) &&
         (kinds.empty() || Contains(kinds, weapon.cardDetailType));
}

// The most worth within slots and cost. An entry of the table is the best choice of at most so many for at most so
// much.
Candidates BestWithin(const Candidates& weapons, size_t slots, size_t cost) {
  // Taking the best cards one by one could waste cost. With 2 slots and cost 30, a weapon of worth
  // 100 for 20 leaves no room for another of 70 or 60 for 15 each, but those two together are
  // worth 130 and win.
  struct Choice {
    int worth = 0;
    Candidates weapons;
  };
  std::vector best(slots + 1, std::vector<Choice>(cost + 1));
  for (const Candidate& weapon : weapons) {
    const auto price = static_cast<size_t>(weapon.master->deckCost);
    // Counting down matters: row count - 1 is read before this weapon has changed it, so no weapon
    // can be chosen twice. Row 0 stays empty.
    for (size_t count = slots; count > 0; count--) {
      // Starts at the price, so the difference below never falls under zero, and a weapon dearer
      // than the whole cost is passed over.
      for (size_t spent = price; spent <= cost; spent++) {
        const Choice& without = best[count - 1][spent - price];
        Choice& choice = best[count][spent];
        // On equal worth the earlier choice stays, which also spares copying the list.
        if (without.worth + weapon.worth <= choice.worth) continue;
        choice = {without.worth + weapon.worth, without.weapons};
        choice.weapons.push_back(weapon);
      }
    }
  }
  return best[slots][cost].weapons;
}

bool IsStaff(const Candidate& card) { return card.master->cardDetailType == static_cast<int>(CardDetailType::Stick); }

// The same with one of the staffs, while there are any.
Candidates BestWithStaff(const Candidates& weapons, size_t slots, size_t cost) {
  const auto worthOf = [](const Candidates& chosen) {
    return std::transform_reduce(chosen.begin(), chosen.end(), 0, std::plus(), std::mem_fn(&Candidate::worth));
  };
  Candidates best;
  for (const Candidate& staff : weapons) {
    const auto price = static_cast<size_t>(staff.master->deckCost);
    if (!IsStaff(staff) || price > cost) continue;
    Candidates others = weapons;
    // The staff is in the list of weapons too and would otherwise be chosen a second time.
    std::erase_if(others, [&](const Candidate& card) { return card.cardDataId == staff.cardDataId; });
    Candidates chosen = BestWithin(others, slots - 1, cost - price);
    chosen.push_back(staff);
    if (worthOf(chosen) > worthOf(best)) best = std::move(chosen);
  }
  return best;
}

// Narrows the cards to those that the job can use and the player wishes for, then picks the group
// that is worth the most. It throws if nothing is left that fits the slots and the cost.
Candidates MainWeaponsFor(const DeckRecommendReq& wishes, Candidates candidates, const CharacterModel& job,
                          const UserDataRecord& user) {
  std::erase_if(candidates, [&](const Candidate& card) {
    return !FitsSlot(*card.master, DeckSlotKind::Of(MainWeapon), 0, job) || !IsWishedFor(*card.master, wishes);
  });
  std::set<int> types;  // the best card comes first
  // Of the weapons that share a deckDuplicateType above 0, just the one of most worth remains,
  // even if another is cheaper. Type 0 sets no such bond.
  std::erase_if(candidates, [&](const Candidate& card) {
    const int type = card.master->deckDuplicateType;
    return type > 0 && !types.insert(type).second;
  });
  const auto slots = static_cast<size_t>(user.maxDeckCardNum), cost = static_cast<size_t>(user.deckCost);
  Candidates best = BestWithin(candidates, slots, cost);
  Require(!best.empty(), "You have no weapon that suits these wishes.");
  // Nobody at the rear should be without a way to heal.
  if (job.IsFrontRole() || std::ranges::any_of(best, IsStaff)) return best;
  const Candidates healing = BestWithStaff(candidates, slots, cost);
  return healing.empty() ? best : healing;
}

}  // namespace

void CheckDeckName(const std::string& deckName) { Require(!IsBlank(deckName), "The gear set needs a name."); }

// The weapon cost is compared with the deckCost stored for the user, which FollowDeckPower keeps
// up to date.
void CheckDeck(Player& player, const UpdateDeckCardDataReq& deck) {
  const auto job = MainJob(player, deck.characterDataId);
  CheckDeckName(deck.deckName);
  CheckCards(player, deck, *job);
  CheckLimitBreakSkills(player, deck);
  CheckSupportJobs(player, deck.supportJobCharacterMstIds, *job);
  Require(CanAppearAs(player, job, deck.multipleCharacterMstId), "The job can't appear as this character.");
}

// Throws if the player has no gear set for quests or no longer has its job.
bool SuitsQuestDeck(Player& player, const CardMstRecord& card) {
  const auto job = MainJob(player, QuestDeckOf(player).characterDataId);
  return card.cardType != static_cast<int>(CardType::Weapon) || FitsSlot(card, DeckSlotKind::Of(MainWeapon), 0, *job);
}

DeckRecommendRes RecommendDeck(const DeckRecommendReq& wishes, Player& player) {
  const auto job = MainJob(player, wishes.characterDataId);
  const auto& user = UserDataOf(player);
  const Candidates all = CandidatesOf(player, static_cast<CardAttackType>(wishes.preferenceAttackType));
  DeckRecommendRes answer{.success = true};
  std::set<int> taken;  // by cardUniqueId; the main side comes first
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) {
    auto& ids = SlotIdsOf(answer, kind.type);
    // The side that wasn't asked for is kept as sent, and the other one is filled.
    const bool isKept = kind.isSubDeck != wishes.isSubDeck;
    if (isKept) ids = SlotIdsOf(wishes, kind.type);
    ids.resize(static_cast<size_t>(kind.Capacity(user)));
    if (isKept) {
      // When the main side is filled, it has already claimed its cards here, so a kept sub slot
      // with the same card is emptied. When the sub side is filled, this pass marks the kept main
      // cards as taken.
      for (int& id : ids)
        if (id != 0 && !taken.insert(MasterOf(player, CardOf(player, id)).cardUniqueId).second) id = 0;
      continue;
    }
    // Attribute and weapon kinds restrict the main weapons alone. The other slots choose from all
    // cards.
    const Candidates candidates = kind.type == MainWeapon ? MainWeaponsFor(wishes, all, *job, user) : all;
    for (size_t position = 0; position < ids.size(); position++) {
      const auto best = std::ranges::find_if(candidates, [&](const Candidate& card) {
        // The order of the two conditions matters: a card is marked as taken only if it fits, and
        // the search ends with the card that was newly marked. A slot for which nothing is found
        // stays 0.
        return FitsSlot(*card.master, kind, position, *job) && taken.insert(card.master->cardUniqueId).second;
      });
      if (best != candidates.end()) ids[position] = best->cardDataId;
    }
  }
  return answer;
}

}  // namespace Standin
