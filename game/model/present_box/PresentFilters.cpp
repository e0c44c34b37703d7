#include "game/model/present_box/PresentFilters.h"

#include <algorithm>

#include "game/model/common/ObjectModel.h"

namespace Varek::Model::PresentBox {

using enum PresentBoxRefineType;
using Master = CardMstModel;

constinit const PresentFilter presentFilters[] = {{limitDateExists},
                                                  {limitDateNotExists},
                                                  {weaponA, nullptr, &Master::IsWeapon, CardRarity::A},
                                                  {weaponS, nullptr, &Master::IsWeapon, CardRarity::S},
                                                  {weaponSS, nullptr, &Master::IsWeapon, CardRarity::SS},
                                                  {protectorB, nullptr, &Master::IsProtector, CardRarity::B},
                                                  {protectorA, nullptr, &Master::IsProtector, CardRarity::A},
                                                  {nightmareA, nullptr, &Master::IsArt, CardRarity::A},
                                                  {nightmareS, nullptr, &Master::IsArt, CardRarity::S},
                                                  {nightmareSS, nullptr, &Master::IsArt, CardRarity::SS},
                                                  {weaponMaterial, nullptr, &Master::IsWeaponMaterial},
                                                  {protectorMaterial, nullptr, &Master::IsProtectorMaterial},
                                                  {artMaterial, nullptr, &Master::IsArtMaterial},
                                                  {frontSkillMaterial, nullptr, &Master::IsFrontSkillMaterial},
                                                  {autoSkillMaterial, nullptr, &Master::IsAutoSkillMaterial},
                                                  {questSkillMaterial, nullptr, &Master::IsQuestSkillMaterial},
                                                  {protectorSkillMaterial, nullptr, &Master::IsProtectorSkillMaterial},
                                                  {limitBreakMaterial, nullptr, &Master::IsLimitBreakMaterial},
                                                  {sellMaterial, nullptr, &Master::IsSellMaterial},
                                                  {stone, ObjectModel::IsStone},
                                                  {gold, ObjectModel::IsGold},
                                                  {item, ObjectModel::IsItemObject},
                                                  {character, ObjectModel::IsCharacterObject},
                                                  {battleCharacterMultiple, ObjectModel::IsBattleCharacterMultiple}};

static bool IsListedMaterial(const Master& card) {
  return std::ranges::any_of(
      presentFilters, [&](const auto& filter) { return filter.isCard && !filter.rarity && (card.*filter.isCard)(); });
}

const PresentFilter& PresentFilter::Of(PresentBoxRefineType type) {
  return *std::ranges::find(presentFilters, type, &PresentFilter::type);
}

// Materials count as items too.
bool PresentFilter::Selects(int objectType, const Master& card) const {
  if (isKind && isKind(objectType)) return true;
  if (!card) return false;
  if (type == item) return IsListedMaterial(card);
  return isCard && (card.*isCard)() && (!rarity || card.Rarity() == *rarity);
}

std::optional<bool> PresentBoxRefineDic::WantedDeadline() const {
  if ((*this)[limitDateExists] == (*this)[limitDateNotExists]) return std::nullopt;
  return (*this)[limitDateExists];
}

}  // namespace Varek::Model::PresentBox
