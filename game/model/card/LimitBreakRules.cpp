/*
 * Decides what can serve as material for a limit break of a card: for an item its type picks the
 * rule, which may also ask for the same kind, attribute, series or a high enough level, while
 * another card must be a copy.
 */
#include "game/model/card/LimitBreakRules.h"

namespace Varek::Model::Card {

// A special weapon takes nothing but its copies.
static bool IsSpecial(const CardModel& card) {
  // One kind of customising alone doesn't make a weapon special; it takes both.
  return (card.IsParameterCustomEnabled() && card.IsSkillCustomEnabled()) || card.IsInfiniteEvolution() ||
         card.IsLimitBreakDisable();
}

bool BreaksLimitOf(const ItemModel& item, const CardModel& card) {
  const bool takesWeaponItems = card.CardType() == CardType::Weapon && !IsSpecial(card);
  const bool isProtector = card.CardType() == CardType::Protector;
  const bool isSameKind = item.CardDetailType() == card.CardDetailType();
  // An item of level 3 serves a card at 3, but not one at 4.
  const bool isHighEnough = item.LimitBreakLevel() >= card.LimitBreakLevel();
  switch (item.CardType()) {
    case CardType::LimitBreakWeapon:
      return takesWeaponItems && isSameKind && isHighEnough &&
             (item.Attribute() == CardAttribute::None || item.Attribute() == card.Attribute());
    case CardType::LimitBreakCommonWeapon: return takesWeaponItems;
    case CardType::LimitBreakProtectorSeries:
      return isProtector && isSameKind && item.SetEffectSeriesId() == card.SetEffectSeriesId();
    case CardType::LimitBreakProtectorParts: return isProtector && isSameKind;
    case CardType::LimitBreakCommonProtector: return isProtector;
    case CardType::LimitBreakCommonArt: return card.CardType() == CardType::Art && isHighEnough;
    // Types without a case, LimitBreakMonthlyWeapon among them, fit no card.
    default: return false;
  }
}

bool BreaksLimitOf(const CardModel& other, const CardModel& card) {
  // CardDataId tells copies apart, so a card is no material for itself.
  return other.CardUniqueId() == card.CardUniqueId() && other.CardDataId() != card.CardDataId() &&
         (card.CardType() == CardType::Weapon || card.CardType() == CardType::Art);
}

}  // namespace Varek::Model::Card
