#pragma once
#include "game/data/character/CharacterDataRecord.h"
#include "game/model/card/CardTypes.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/mst/CharacterAbilityMstModel.h"

namespace Varek::Model::Character {

// A job as the whole client passes it around, in a Ptr: the player's record of it, its master and its abilities. What
// is missing of these reads as 0 or empty. A job that this player has is told from others by its CharacterDataId.
//
//   const auto job = MakePtr<CharacterModel>(record, CharacterMstModelRepository::GetByCharacterMstId(id));
class CharacterModel {
 public:
  using CharacterDataRecord = Data::Character::CharacterDataRecord;
  using Abilities = std::vector<Mst::CharacterAbilityMstModel>;
  using AbilityEffectType = Mst::CharacterAbilityMstModel::AbilityEffectType;

  // Without given abilities the job has those of its master, which are looked up when they are first asked for.
  CharacterModel(CharacterDataRecord record, CharacterMstModel master, std::optional<Abilities> abilities = {}) {
    Initialize(std::move(record), std::move(master), std::move(abilities));
  }
  explicit CharacterModel(CharacterMstModel master) : CharacterModel({}, std::move(master)) {}
  void Initialize(CharacterDataRecord record, CharacterMstModel master, std::optional<Abilities> abilities = {});

  const CharacterDataRecord& Record() const { return characterDataRecord; }
  const CharacterMstModel& Master() const { return master; }  // none when the masters don't have the job

  int CharacterDataId() const { return Record().characterDataId; }
  int CharacterMstId() const { return master ? master->characterMstId : Record().characterMstId; }
  int UserId() const { return Record().userId; }
  void SetUserId(int value) { characterDataRecord.userId = value; }
  int Level() const { return Record().level; }
  void SetLevel(int value) { characterDataRecord.level = value; }
  int MaxLevel() const { return Record().maxLevel; }
  int Exp() const { return Record().exp; }
  int LimitBreakCount() const { return Record().limitBreakCount; }
  int OpenedStoryStep() const { return Record().openedStoryStep; }
  int AvatarCharacterMstId() const { return Record().avatarCharacterMstId; }
  int LatestDressUpId() const { return Record().latestDressUpId; }
  bool IsJobAwakening() const { return Record().isJobAwakening; }
  DateTime CreatedTime() const;  // on this device's clock
  void SetCreatedTime(DateTime japanTime) { characterDataRecord.createdTime = japanTime; }

  const std::string& Name() const { return Row().name; }
  const std::string& Description() const { return Row().description; }
  int CharacterUniqueId() const { return Row().characterUniqueId; }
  const std::string& CharacterUniqueName() const { return Row().characterUniqueName; }
  const std::string& CharacterUniqueEnglishName() const { return CharacterUniqueName(); }
  int CollaborationId() const { return Row().collaborationId; }
  const std::string& CollaborationName() const { return Row().collaborationName; }
  int RolePosition() const { return Row().rolePosition; }
  bool IsFrontRole() const { return RolePosition() == static_cast<int>(RolePositionType::Front); }
  int FavoriteWeapon() const { return Row().favoriteWeapon; }  // a CardDetailType
  std::vector<CardDetailType> GetAvailableCardDetailTypeList() const;
  bool IsAvailable() const { return Row().isAvailable; }
  DateTime GetDisplyStartTime() const;
  bool IsCanDisplay() const;

  const std::string& AssetBundleName() const { return Row().assetBundleName; }
  const std::string& ResourceName() const { return Row().resourceName; }
  SpineAvatarType SpineAvatar() const { return static_cast<SpineAvatarType>(Row().spineAvatarType); }
  MotionType Motion() const { return static_cast<MotionType>(Row().motionType); }
  ShaderType Shader() const { return static_cast<ShaderType>(Row().shaderType); }
  int Scale() const { return Row().scale; }
  int AvatarGroupId() const { return Row().avatarGroupId; }
  int PartnerNum() const { return Row().partnerNum; }
  int DisableStanding() const { return Row().disableStanding; }
  bool IsSpirit() const { return Row().isSpirit; }
  int SpiritType() const { return Row().spiritType; }
  bool IsSpiritTypeUltimateArt() const;

  int CharacterVoiceId() const { return Row().characterVoiceId; }
  const std::string& CharacterVoice() const { return Row().characterVoice; }
  int MypageMinVoice() const { return Row().mypageMinVoice; }
  int MypageMaxVoice() const { return Row().mypageMaxVoice; }

  // Also those that the job's level has not released yet.
  const Abilities& CharacterAbilityMstModelList() const;
  bool IsAbilityEffectType(AbilityEffectType abilityEffectType) const;

  // What the released abilities give when the job supports another. Health is no part of the total power.
  int SupportSkillHp() const { return Released(AbilityEffectType::SupportJobHpUp); }
  int SupportSkillPhysicalAttackPower() const { return Released(AbilityEffectType::SupportJobAttackUp); }
  int SupportSkillMagicalAttackPower() const { return Released(AbilityEffectType::SupportJobMagicAttackUp); }
  int SupportSkillPhysicalDefencePower() const { return Released(AbilityEffectType::SupportJobDefenceUp); }
  int SupportSkillMagicalDefencePower() const { return Released(AbilityEffectType::SupportJobMagicDefenceUp); }
  int SupportSkillTotalAttackPower() const {
    return SupportSkillPhysicalAttackPower() + SupportSkillMagicalAttackPower();
  }
  int SupportSkillTotalDefencePower() const {
    return SupportSkillPhysicalDefencePower() + SupportSkillMagicalDefencePower();
  }
  int SupportSkillTotalPower() const { return SupportSkillTotalAttackPower() + SupportSkillTotalDefencePower(); }
  int SupportSkillReleaseNum() const;

 private:
  const Data::Mst::CharacterMstRecord& Row() const { return master.OrBlank(); }
  int Released(AbilityEffectType type) const;

  CharacterDataRecord characterDataRecord;
  CharacterMstModel master;
  mutable std::optional<Abilities> characterAbilityMstModelList;
};

using CharacterModels = std::vector<Ptr<CharacterModel>>;

}  // namespace Varek::Model::Character

namespace Varek {
using Model::Character::CharacterModel;
using Model::Character::CharacterModels;
}  // namespace Varek
