#pragma once
#include "engine/core/Log.h"
#include "game/Varek.h"

namespace Varek::Model::Character {

// The lists of jobs that each keep their own filter and order.
enum class CharacterListExtensionMstId {
  CollectionCharacter = 1,
  JobMarge,
  JobLimitBreak,
  DeckJobSelection,
  MypageJobSelection,
  MultipleSelection,
  CollectionMultipleSelection,
  SupportJobSelection,
  JobAwakened
};

enum class CharacterSortingType {
  AvailableTime,
  JobLevel,
  LimitBreakCount,
  Job,
  FavoriteWeapon,
  SupportSkillTotalPower,
  SupportSkillHp,
  SupportSkillTotalAttack,
  SupportSkillPhysicalAttack,
  SupportSkillMagicAttack,
  SupportSkillTotalDefence,
  SupportSkillPhysicalDefence,
  SupportSkillMagicDefence,
  SupportSkillReleaseNum
};
enum class CharacterMultipleType { Job = 1, PlayChara };

struct CharacterListExtensionModel {
  static bool IsMultipleSelectionRelated(CharacterListExtensionMstId id) {
    using enum CharacterListExtensionMstId;
    return id == MultipleSelection || id == CollectionMultipleSelection;
  }

  int sortingType{}, sortingOrderType{};
};

struct CharacterListExtensionModelRepository {
  static CharacterListExtensionModel GetByCharacterListExtensionMstId(CharacterListExtensionMstId id, bool initRefine) {
    PENDING("reads the stored settings of a list of jobs");
    return {};
  }
};

}  // namespace Varek::Model::Character

namespace Varek {
using Model::Character::CharacterListExtensionModel;
using Model::Character::CharacterListExtensionModelRepository;
using Model::Character::CharacterListExtensionMstId;
using Model::Character::CharacterMultipleType;
using Model::Character::CharacterSortingType;
}  // namespace Varek
