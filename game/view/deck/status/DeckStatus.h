#pragma once
#include "game/model/deck/DeckModel.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/deck/detail/DeckDetailButtons.h"
#include "game/view/deck/status/StatusRows.h"

namespace Varek::View::Deck {

// A role carries four kinds of weapon, whose numbers follow each other.
constexpr int FirstWeaponKindOf(bool isFrontRole) {
  return static_cast<int>(isFrontRole ? CardDetailType::Sword : CardDetailType::Instrument);
}

class WeaponTypeRow : public StatusRow {
 public:
  WIRED(Image, kindImage);
};

// How many main weapons there are of each kind that the job can carry. A deck that doesn't say changes nothing.
class DeckWeaponTypeRows : public Component {
 public:
  void SetWeaponType(const DeckModel& deck);  // after the change
  void SetWeaponChangeCount(const DeckModel& deck);

 private:
  WIRED_LIST(WeaponTypeRow, kinds, 4);
};

// Health, and what the board of the job's character saves of the skills' costs.
class DeckBonusRows : public Component {
 public:
  WIRED(StatusRow, maxHp);
  WIRED(StatusRow, questSp);
  WIRED(StatusRow, gvgSp);
};

// The power of a deck and what it is made of. Where it has pages, the stats are the first and the bonuses the second.
class DeckStatus : public Component {
 public:
  void SetDeckDetailViewType(const DeckModel& deck);
  void SetDeckSetConfirmViewType(const DeckModel& deck);
  void SetDeckStatusConfirmViewType(const DeckModel& deck) { SetDeckSetConfirmViewType(deck); }
  void SetCharacterBoardBonus(const DeckModel& deck);
  void InitScrollSnapSelector();
  void SetMultipleSelectButtonActive(bool isActive);

  WIRED(StatusRow, totalPower);
  WIRED(DeckAttributeRows, attributes);
  WIRED(DeckStatRows, stats);
  WIRED_OPTIONAL(DeckWeaponTypeRows, weaponTypes);

 protected:
  void OnCreate() override;

 private:
  void ShowTotals(const DeckModel& deck);

  WIRED_OPTIONAL(DeckBonusRows, bonuses);
  WIRED_OPTIONAL(ScrollSnapSelector, scrollSnapSelector);
  WIRED_OPTIONAL(DeckMultipleSelectButton, multipleSelectButton);
};

// Writes what a change of cards does beside the numbers of a DeckStatus.
struct DeckChangeStatusParts {
  static void Initialize(DeckStatus& status, const DeckModel& deck);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckStatus;
}  // namespace Varek
