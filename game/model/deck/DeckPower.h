#pragma once
#include "game/data/character_board/CharacterBoardDataRecords.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/mst/JobMstRecords.h"
#include "game/data/user/UserProfileRecords.h"
#include "game/model/card/CardTypes.h"

namespace Varek::Model::Card {
class CardModel;
}
namespace Varek::Model::Character {
class CharacterModel;
}

// The totals of a deck. Nothing here reads a table, so the stand-in works them out in the same way.
namespace Varek::Model::Deck {

// The share of its stats with which a card of the sub deck counts.
inline constexpr float subDeckStatusEffect = 0.1f;

struct DeckStats {
  int attack{}, magicAttack{}, defence{}, magicDefence{};

  DeckStats& operator+=(const DeckStats& other);
  // Each is rounded down by itself.
  DeckStats InSubDeck() const;
};

// All that the totals depend on.
struct DeckValues {
  struct CardValues {
    CardType type{};
    int attribute{};  // each decimal digit is a CardAttribute
    int deckCost{};
    DeckStats stats;

    static CardValues Of(const Card::CardModel& card);
  };
  // What its released abilities give.
  struct SupportJobValues {
    int hp{};
    DeckStats stats;

    static SupportJobValues Of(const Character::CharacterModel& job);
  };

  int baseHp{};  // of the player's level
  std::vector<CardValues> mainCards, subCards;
  Data::User::UserCharacterBonusData characterBonus;
  Data::CharacterBoard::CharacterBoardBonusDataListRecord boardBonus;  // of the main job's character
  std::vector<SupportJobValues> supportJobs;
  int hpBonusPerSupportJob{};
  std::vector<Data::Mst::JobAwakeningAbilityMstRecord> awakeningAbilities;  // of all awakened jobs
};

struct DeckTotals {
  Data::Deck::DeckDataRecord record;  // its stats, power, health, cost, and counts of attributes
  DeckStats awakening;                // which the stats include
};
// Cost and attributes are those of the main weapons alone. Health is no part of the power.
DeckTotals CalculateTotals(const DeckValues& values);

struct DeckDifference {
  int attack{}, defence{}, magicAttack{}, magicDefence{}, totalPower{}, fireCount{}, waterCount{}, windCount{}, hp{};

  static DeckDifference Between(const Data::Deck::DeckDataRecord& before, const Data::Deck::DeckDataRecord& after);
};

}  // namespace Varek::Model::Deck

namespace Varek {
using Model::Deck::DeckDifference;
}
