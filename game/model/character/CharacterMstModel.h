#pragma once
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::View::Character {
enum class WeaponType;
}

namespace Varek::Model::Character {

using Data::Mst::MotionType;
using Data::Mst::RolePositionType;
using Data::Mst::ShaderType;
using Data::Mst::SpineAvatarType;

// What a job is, whoever has it. The jobs of one character of the story share their characterUniqueId.
class CharacterMstModel : public Mst::MstModel<Data::Mst::CharacterMstRecord> {
 public:
  using MstModel::MstModel;

  const std::string& CharacterUniqueEnglishName() const { return (*this)->characterUniqueName; }
  RolePositionType RolePosition() const { return static_cast<RolePositionType>((*this)->rolePosition); }
  MotionType Motion() const { return static_cast<MotionType>((*this)->motionType); }
  ShaderType Shader() const { return static_cast<ShaderType>((*this)->shaderType); }
  SpineAvatarType SpineAvatar() const { return static_cast<SpineAvatarType>((*this)->spineAvatarType); }
};

struct CharacterMstModelRepository : Mst::MstRepository<CharacterMstModel> {
  static CharacterMstModel GetByCharacterMstId(int characterMstId);
  static std::vector<CharacterMstModel> GetListByCharacterUniqueId(int characterUniqueId);
  // The name of a character of the story; empty when there is none.
  static std::string GetByCharacterUniqueId(int characterUniqueId);
  // No list for 0, which is no group.
  static std::optional<std::vector<CharacterMstModel>> GetListByAvatarGroupId(int avatarGroupId);
  // The id and name of each character of the story, in the order of their first jobs.
  static std::vector<std::pair<int, std::string>> GetCharacterNameDictionary();
};

// Raises one ability of one job for a while.
using CharacterAbilitySpecialEffectMstModel = Mst::MstModel<Data::Mst::CharacterAbilitySpecialEffectMstRecord>;

// Valid are those that hold now.
struct CharacterAbilitySpecialEffectMstModelRepository : Mst::MstRepository<CharacterAbilitySpecialEffectMstModel> {
  using Models = std::vector<CharacterAbilitySpecialEffectMstModel>;

  static Models GetValid();
  static Models GetValidFromModelList(Models models);
  static Models GetValidByCharacterMstId(int characterMstId);
};

// Other motions for a job with one kind of weapon.
class CharacterWeaponAnotherMotionMstModel : public Mst::MstModel<Data::Mst::CharacterWeaponAnotherMotionMstRecord> {
 public:
  using MstModel::MstModel;

  bool IsNull() const { return !*this || (*this)->characterWeaponAnotherMotionMstId < 1; }
  auto WeaponType() const { return static_cast<View::Character::WeaponType>((*this)->weaponType); }
};
using CharacterWeaponAnotherMotionMstModelRepository = Mst::MstRepository<CharacterWeaponAnotherMotionMstModel>;

}  // namespace Varek::Model::Character

namespace Varek {
using Model::Character::CharacterAbilitySpecialEffectMstModel;
using Model::Character::CharacterAbilitySpecialEffectMstModelRepository;
using Model::Character::CharacterMstModel;
using Model::Character::CharacterMstModelRepository;
}  // namespace Varek
