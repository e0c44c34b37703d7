/*
 * Works out what a job cannot read straight from a field: converted times, usable weapon types and
 * the sums of its support abilities. All ability questions go through
 * CharacterAbilityMstModelList, which looks the abilities up once and keeps them.
 */
#include "game/model/character/CharacterModel.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"

namespace Varek::Model::Character {

// Replaces everything, the kept abilities too. Without given ones the optional is empty again, so
// the next question looks them up for the new master.
void CharacterModel::Initialize(CharacterDataRecord record, CharacterMstModel master,
                                std::optional<Abilities> abilities) {
  characterDataRecord = std::move(record);
  this->master = std::move(master);
  characterAbilityMstModelList = std::move(abilities);
}

DateTime CharacterModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst(Record().createdTime); }

std::vector<CardDetailType> CharacterModel::GetAvailableCardDetailTypeList() const {
  using enum CardDetailType;
  if (IsFrontRole()) return {Sword, Hammer, Gun, Spear};
  return {Instrument, Grimoire, Talisman, Stick};
}

DateTime CharacterModel::GetDisplyStartTime() const {
  return ServerTime::GetConvertTimeFromJst(Row().displayStartTime);
}
bool CharacterModel::IsCanDisplay() const { return ServerTime::Now() >= GetDisplyStartTime(); }

bool CharacterModel::IsSpiritTypeUltimateArt() const {
  constexpr int ultimateArt = 5;
  return SpiritType() == ultimateArt;
}

const CharacterModel::Abilities& CharacterModel::CharacterAbilityMstModelList() const {
  // An empty list counts as looked up, so a job without abilities does not search again.
  if (!characterAbilityMstModelList)
    characterAbilityMstModelList = Mst::CharacterAbilityMstModelRepository::GetByMstId(CharacterMstId());
  return *characterAbilityMstModelList;
}

// Ignores the release level, unlike Released.
bool CharacterModel::IsAbilityEffectType(AbilityEffectType abilityEffectType) const {
  return std::ranges::any_of(CharacterAbilityMstModelList(), [&](const auto& ability) {
    return ability->effectType == static_cast<int>(abilityEffectType);
  });
}

int CharacterModel::Released(AbilityEffectType type) const {
  int sum = 0;
  // At level 30, abilities of this type released at 10, 30 and 40 with values 50, 70 and 100 give
  // 120: the release level itself counts.
  for (const auto& ability : CharacterAbilityMstModelList())
    if (ability->releaseLevel <= Level() && ability->effectType == static_cast<int>(type)) sum += ability->effectValue;
  return sum;
}

int CharacterModel::SupportSkillReleaseNum() const {
  return static_cast<int>(std::ranges::count_if(CharacterAbilityMstModelList(), [&](const auto& ability) {
    return ability->releaseLevel <= Level() && ability.IsSupportJobSkill();
  }));
}

}  // namespace Varek::Model::Character
