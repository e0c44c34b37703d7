#pragma once
#include <bitset>

#include "game/model/card/CardMstModel.h"

namespace Varek::Model::PresentBox {

enum class PresentBoxRefineType {
  weaponA,
  weaponS,
  weaponSS,
  protectorA,
  protectorB,
  weaponMaterial,
  protectorMaterial,
  artMaterial,
  frontSkillMaterial,
  autoSkillMaterial,
  questSkillMaterial,
  protectorSkillMaterial,
  limitBreakMaterial,
  sellMaterial,
  stone,
  gold,
  item,
  character,
  nightmareA,
  nightmareS,
  nightmareSS,
  limitDateExists,
  limitDateNotExists,
  battleCharacterMultiple
};

// One switch of the box's filter, and which presents it selects: those of some kinds, or some cards.
struct PresentFilter {
  PresentBoxRefineType type;
  bool (*isKind)(int objectType) = nullptr;
  bool (CardMstModel::*isCard)() const = nullptr;
  std::optional<CardRarity> rarity;

  static const PresentFilter& Of(PresentBoxRefineType type);
  bool IsCategory() const { return isKind || isCard; }  // the two about deadlines select nothing
  // The master is none for a present that is no card and no material.
  bool Selects(int objectType, const CardMstModel& card) const;
};

constexpr int presentFilterCount = 24;
// In the order in which the popup shows them.
extern const PresentFilter presentFilters[presentFilterCount];

// Which of them are on.
class PresentBoxRefineDic {
 public:
  bool operator[](PresentBoxRefineType type) const { return switches[static_cast<size_t>(type)]; }
  PresentBoxRefineDic& Set(PresentBoxRefineType type, bool isOn = true) {
    switches[static_cast<size_t>(type)] = isOn;
    return *this;
  }
  bool IsAnyOn() const { return switches.any(); }
  // With exactly one of the two switches on: whether presents must have a deadline.
  std::optional<bool> WantedDeadline() const;
  bool operator==(const PresentBoxRefineDic&) const = default;

 private:
  std::bitset<presentFilterCount> switches;
};

}  // namespace Varek::Model::PresentBox

namespace Varek {
using Model::PresentBox::PresentBoxRefineDic;
using Model::PresentBox::PresentBoxRefineType;
using Model::PresentBox::PresentFilter;
using Model::PresentBox::presentFilters;
}  // namespace Varek
