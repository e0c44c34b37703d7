#pragma once
#include "game/data/mst/CardMstRecords.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/net/deck/DeckRecords.h"
#include "standin/player/PlayerRecords.h"

// The players' decks. Battles and guilds read one with all that it holds:
//
//   const EquippedDeck deck = ReadDeck(player, request.deckDataId);  // or MainDeckOf(player).deckDataId
//   for (const auto& slot : deck.SlotsOf(DeckSlotType::MainWeapon)) Deal(slot.card);
//   member.maxHp = deck.totals.maxHp;
namespace Standin {

using Varek::DeckSlotType;

// What is kept of a deck: what the player has sent, and what it is used for.
struct StoredDeck : Varek::Net::Http::Deck::UpdateDeckCardDataReq {
  bool isGvg{}, isGvgSubSet{}, isQuest{};  // there is one main set, and one that was last taken on a quest
  Engine::DateTime createdTime, updatedTime;

  RECORD(StoredDeck, isGvg, isGvgSubSet, isQuest, createdTime, updatedTime)
};

// The list of one kind of slots for cards, in any record that has all six.
auto& SlotIdsOf(auto& lists, DeckSlotType type) {
  using enum DeckSlotType;
  switch (type) {
    case MainWeapon: return lists.weaponCardDataIds;
    case MainProtector: return lists.protectorCardDataIds;
    case MainArt: return lists.nightMareCardDataIds;
    case SubWeapon: return lists.subWeaponCardDataIds;
    case SubProtector: return lists.subProtectorCardDataIds;
    case None:
    case SubArt:
    case MainSupport: break;
  }
  return lists.subNightMareCardDataIds;
}

// A deck with copies of its job and cards as they are now.
struct EquippedDeck {
  struct Slot {
    DeckSlotType type;
    int position;
    bool isActivatedLimitBreakSkill;
    Varek::Data::Card::CardDataRecord card;
    const Varek::Data::Mst::CardMstRecord* master;
  };

  Varek::Data::Deck::DeckDataRecord totals;  // as the list of decks has it: name, power, stats, maxHp
  Varek::Data::Character::CharacterDataRecord job;
  std::vector<Slot> slots;  // that hold a card; the first is the weapon in the job's hand
  std::vector<Varek::Data::Deck::SupportJobDataRecord> supportJobs;

  std::vector<Slot> SlotsOf(DeckSlotType type) const;
  int Figure() const;  // as whom the job fights
};

// Ask this, and not player.All: the first call gives a new player their main set.
std::vector<StoredDeck>& DecksOf(Player& player);
// These throw ApiError when the player has no such deck.
StoredDeck& DeckOf(Player& player, int deckDataId);
StoredDeck& MainDeckOf(Player& player);
StoredDeck& QuestDeckOf(Player& player);
EquippedDeck ReadDeck(Player& player, int deckDataId);

// With the next id, and as neither main nor sub set. Checks nothing.
StoredDeck& AddDeck(Player& player, Varek::Net::Http::Deck::UpdateDeckCardDataReq contents);
// Makes that job the player's main one, as far on as the one before it, with the first deck that suits it.
void BeginAs(Player& player, int characterMstId);
// For the start of a quest.
void UseDeckForQuests(Player& player, int deckDataId);
// After a deck has changed: the cards' isDeck, and the job and power in the player's row.
void FollowDecks(Player& player);
// After a card or a job has grown: the job, the power and the limit of the cost alone.
void FollowDeckPower(Player& player);
// What the weapons of a deck may cost together, by the player's rank and jobs.
int MaxDeckCostOf(Player& player);

// What the levels of the player's jobs add to every deck.
Varek::Data::User::UserCharacterBonusData CharacterBonusOf(Player& player);
// What the board of a job's character adds.
Varek::Data::CharacterBoard::CharacterBoardBonusDataListRecord BoardBonusOf(Player& player, int characterMstId);

}  // namespace Standin
