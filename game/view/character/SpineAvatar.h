#pragma once
#include "common/core/AnimationRelays.h"
#include "game/view/character/CharacterAvatarAnimatorData.h"
#include "game/view/character/SpineMecanimEvents.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/skeleton/EyeBlink.h"

namespace Varek::Model::Card {
class CardModel;
}
namespace Varek::View::Common {
class SpiritController;
}

namespace Varek::View::Character {

// A job as a moving figure, with the weapon of a card and its spirit. It faces right, stands on its object's place and
// is 4.7 units tall: about 0.65 is its scale on the stage, and 60 in a canvas (with "isUI": true).
//
//   WIRED(SpineAvatar, avatar);
//   avatar->Initialize(job, weaponCard, {0.65f, 0.65f}, [](Ref<Animator> animator) { … });
//   avatar->ReInitialize(otherJob, nullptr);
//
// Of loads that overlap the one asked for last shows; each calls back, also when it has failed. Without its
// sheet it is invisible on a screen, and grey in a battle.
class SpineAvatar : public Component {
 public:
  using Job = Ptr<CharacterModel>;
  using Weapon = Ptr<Model::Card::CardModel>;
  NESTED_ENUM(InitialSkin, All, First, Second, Third, Fourth, Fifth, Sixth, Seventh, Eighth, Ninth, Tenth)
  static constexpr WeaponType noneType = WeaponType::KAT;  // how it moves without a card

  AUTHORED(bool, isUI);
  bool playerIsOwnTeam = true;  // to be set before Initialize

  // Without a card it stands at ease, and shows once it does. The sheet of currentCharacterModel is unloaded.
  void Initialize(Job characterModel, Weapon cardModel, Vector2 baseScale,
                  Callback<Ref<Engine::Animator>> callback = {}, bool deletion = false, bool spiritOn = true,
                  Job currentCharacterModel = {});
  // Without a job it only calls or dismisses the spirit.
  void ReInitialize(Job characterModel, Weapon cardModel, Callback<> callback = {}, bool deletion = false,
                    bool spiritOn = true, Job currentCharacterModel = {});
  bool IsSetuped() const { return isSetuped; }
  bool IsSpiritSetuped() const { return isSpiritSetuped; }

  // Puts the weapon into its hand, and says as what it is held.
  WeaponType SetWeapon(const Weapon& card);
  // Changes how it moves; the animator starts anew.
  void SkillUseSetWeapon(const Weapon& card);
  void SkillUseSetWeaponWithAnimation(const Weapon& card);
  void DisappearWeapon(Callback<> callBack = {});
  void AppearWeapon(Callback<> callBack = {});
  // Neither changes what shows.
  void UpdateCardModel(Weapon card) { cardModel = std::move(card); }
  void UpdateCharacterModel(Job job) { characterModel = std::move(job); }

  void ShowAvatarMesh(bool enable);
  void SetMeshSortingOrder(int order, std::optional<Layer> sortingLayer = {});
  void SetInitialSkin(int num) { skeletonAnimator->SetSkin(std::string(NameOf(static_cast<InitialSkin>(num)))); }
  void ResetInitialSkin() { skeletonAnimator->SetSkin("default"); }
  void SpineHairSlotReset();
  void EyeOpen() { eyes.eyeBlinkProcessId = Skeleton::EyeBlink::State::Closed; }
  void EyeDamage() { eyes.eyeBlinkProcessId = Skeleton::EyeBlink::State::DamageRequested; }
  void PlayLineNoise();
  void StopLineNoise();
  void SetOutline();

  Ref<Engine::Animator> Animator() const { return animator; }
  Ref<Figure> MeshRenderer() const { return skeletonAnimator; }
  Ref<SpineMecanimEvents> MecanimEvents() const { return mecanimEvents; }
  Ref<Common::SpiritController> SpiritController() const;

 private:
  WIRED_SELF(Figure, skeletonAnimator);
  WIRED_SELF(Engine::Animator, animator);
  WIRED_SELF(SpineMecanimEvents, mecanimEvents);
  WIRED_SELF(AnimatorEventRelay, stateRelay);
  AUTHORED(CharacterAvatarAnimatorData, characterAvatarAnimatorData);
  AUTHORED(DataAsset::CharacterWeaponAnotherMotionData, characterWeaponAnotherMotionData);
  AUTHORED(std::vector<std::string>, textAssetPairList);  // the rigs by body; the last one serves all further bodies

  Job characterModel;
  Weapon cardModel;
  Data::Mst::MotionType motion{};
  Vector2 baseScale{1, 1};
  MaterialPtr material;
  Ref<SceneObject> createdSpirit;
  Skeleton::EyeBlink eyes{"Eye_OP", "Eye_CL", "Eye_CL"};
  bool isSetuped = false, isSpiritSetuped = false, isWaitingForIdle = false;
  PictureLoad weaponLoad;
  int sheetRequest = 0, spiritRequest = 0;  // tell the newest load from earlier ones
  TaskHandle revealing;

  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;
  void OnDestroy() override;

  OverrideControllerType Body() const { return GetOverrideControllerTypeByMotionType(motion); }
  void UseRigOfBody();
  void UseMotionsOf(WeaponType weaponType);
  std::string InstantiatedAnimator(WeaponType weaponType) const;
  void Dress(const TexturePtr& sheet, const Job& currentCharacterModel);
  void AvatarTypeCustom();
  void SetAvatarScale(int scale);
  void AvatarDetailInit(Data::Mst::SpineAvatarType detailType);
  void Hold(WeaponType weaponType, const TexturePtr& picture);
  void SetWeaponAlpha(float alpha);
  Routine WeaponFade(float value, float step, Callback<> callBack);
  Routine ChangeOutBattleAnimation();
  void CheckDispSpirit(bool spiritOn);
  void CreateSpirit(const SpritePtr& sprite, const MaterialPtr& spiritMaterial);
};

}  // namespace Varek::View::Character
