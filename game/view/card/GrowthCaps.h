#pragma once
#include "game/model/card/CardTypes.h"

namespace Varek::View::Card {

// In which ways the base card of a merge can grow no further.
struct GrowthCaps {
  bool isMaxLevel{}, isMaxQuestSkillLevel{}, isMaxFrontSkillLevel{}, isMaxAutoSkillLevel{}, isMaxProtectorSkillLevel{};

  // A card or an item of this kind would bring the base nothing.
  constexpr bool MakeUseless(CardType type, CardDetailType detail) const {
    using enum CardDetailType;
    switch (type) {
      case CardType::Weapon: return isMaxLevel && isMaxQuestSkillLevel && isMaxFrontSkillLevel && isMaxAutoSkillLevel;
      case CardType::Protector: return isMaxLevel && isMaxProtectorSkillLevel;
      case CardType::Art:
      case CardType::MergeMaterial: return isMaxLevel;
      case CardType::SkillMaterial:
        return (detail == QuestSkillMergeMaterial && isMaxQuestSkillLevel) ||
               (detail == ProtectorSkillMergeMaterial && isMaxProtectorSkillLevel) ||
               (detail == FrontSkillMergeMaterial && isMaxFrontSkillLevel) ||
               (detail == AutoSkillMergeMaterial && isMaxAutoSkillLevel);
      default: return false;
    }
  }
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::GrowthCaps;
}
