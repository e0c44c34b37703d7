#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "engine/effects/Effect.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "game/data/battle/BattleTypes.h"
#include "game/data/character/Side.h"
#include "game/model/card/CardTypes.h"
#include "game/model/skill/SkillMstModel.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/battle/status/TargetMarker.h"
#include "game/view/effect/LineRendererPositionSet.h"
#include "game/view/quest_battle/CoolTimeOnAvatarView.h"

namespace Varek::Config::Common {
class ICharacterSoundConfig;
}
namespace Varek::DataAsset {
class CleanResourceData;
class GvgBattleResourceData;
class QuestBattleResourceData;
class RaidBattleResourceData;
class SharedBattleResources;
}  // namespace Varek::DataAsset
namespace Varek::Manager::GvgBattle {
class EffectManager;
}

namespace Varek::View::Character {

// The place of one character in a battle of any kind: its figure, the anchors around that, its voice, and the effects
// that it may use. The figure is a child of characterPos, which steps in and back while the view's own object stays.
class CharacterActionViewBase : public Component {
 public:
  using EffectManager = Manager::GvgBattle::EffectManager;
  using AttackModeCheck = Config::Battle::AttackModeCheck;
  using Template = Ref<SceneObject>;
  NESTED_ENUM(BattleResourceType, Quest, Colosseum, Clean)
  enum class BuffPositionType { BuffPosition4 };
  enum DamageEffectType { Normal, HittingDamage, GuildShipAttack, SupportGuildShipAttack };
  static constexpr float frontStepTime = 0.5f, backStepTime = 0.5f, normalAttackTime = 0.667f, skillAttackTime = 2;

  WIRED(SceneObject, characterPos);
  WIRED(SpriteRenderer, spineCharacterShadow);
  WIRED(SpriteRenderer, spineCharacterMagic);  // the circle under the player's own character
  WIRED(SpriteRenderer, spineCharacterMagicChild);
  WIRED(SceneObject, centerPos);
  WIRED(SceneObject, statusPos);
  WIRED(SceneObject, chatPos);
  WIRED(SceneObject, damagePos);
  WIRED(SceneObject, buffPos);
  WIRED(SceneObject, buffPos2);
  WIRED(SceneObject, buffPos3);
  WIRED(Common::Battle::TargetMarker, ownTarget);
  WIRED(Common::Battle::TargetMarker, enemyTarget);
  WIRED_AS(Animator, ownTargetAnimt, "ownTarget");
  WIRED_AS(Animator, enemyTargetAnimt, "enemyTarget");
  WIRED(QuestBattle::CoolTimeOnAvatarView, coolTimer);
  WIRED(SceneObject, tamasiEffect);  // the soul of a fallen member
  WIRED(SceneObject, waiting);
  WIRED(LineRenderer, connectedLine);
  WIRED(SceneObject, connectedSelectedMark);
  WIRED(Particles, runningDust);
  AUTHORED(float, stepPosX, 1.2f);

  Ref<SceneObject> spineCharacter;
  Ref<Animator> animator;
  Ref<Figure> skeletonAnim;
  Ref<SpineAvatar> spineAvatar;  // none for an enemy
  Ref<SpineMecanimEvents> spineMecanimEvents;
  Ref<SceneObject> effectPos, chargeEffectPos, chargeEffectPos_R;  // at the bones, once the figure stands

  int UserId{}, characterMstId{}, characterUniqueId{}, characterVoiceId{};
  std::string voiceCueSheet;
  Data::Mst::MotionType motion{};
  float unitScale = 1;
  bool isOwn{};  // on the player's side
  bool isEnemy{}, isBoss{}, isMyCharacter{}, isAlive = true, isSelected{};
  int standPositionNumber{};  // from 1
  CharacterPositionMap standMapNumber{};
  int checkRewardValue{};  // the chest that an enemy carries
  bool howlingAction{};
  bool isAnimate{};  // from the start of an action until it is back at its place
  WeaponType weaponType{};

  // The figure's events: "Charge", "Active", "Hit", "Hitting", "PlayGimmick".
  virtual Routine SpineEventKeyCheck(std::string keyName) { co_return; }
  virtual void SpineEventKeyCheckInTutorial(const std::string& keyName) {}
  virtual void DeadCheck(bool status) {}
  virtual Vector3 GetBuffPosition(BuffPositionType type) { return {}; }

  // Places are those of the stage.
  Vector3 Position() const { return GetObject().GetTransform().StagePosition(); }
  Vector3 StepPos() const;
  Ref<SceneObject> CenterPos() const { return centerPos; }
  Ref<SceneObject> StatusPos() const { return statusPos; }
  // Each of the two anchors leaves the other one free.
  Vector3 GetBuffPos1();
  Vector3 GetBuffPos2();
  bool IsBuffPos1Empty() const { return isBuffPos1Empty; }
  void SetIsBuffPos1Empty(bool value) { isBuffPos1Empty = value; }
  void SetStandMapNumber(CharacterPositionMap num) { standMapNumber = num; }

  Routine CreateCharacterBoneFollowObj();  // waits for the avatar
  void AddEffectRootFollower(const std::string& boneName);
  void AddChargeEffectRootFollower(const std::string& boneName);

  virtual void ComeBackOrientPosition();
  Routine BackToMotoPosition(float waitTime);
  void AttackEnd() { isAnimate = false; }
  void SetIdleAnimation() { animator->Play("Idle"); }
  void WinningMotion(bool isSelf, Config::Battle::StoryDisplayType storyDisplayType);
  void Show() { skeletonAnim->SetEnabled(true); }
  void Hide() { skeletonAnim->SetEnabled(false); }
  void DisappearWeapon(Callback<> callback = {}) { spineAvatar->DisappearWeapon(std::move(callback)); }
  void AppearWeapon(Callback<> callback = {}) { spineAvatar->AppearWeapon(std::move(callback)); }
  void UserTargetMarkerShow();
  void TargetMarkerHide(bool isAll);
  void DrawLinkTo(CharacterActionViewBase& next);  // in the chain that a finger draws over enemies
  void EraseLink();

  void PlaySkillVoice(CardDetailType cardDetailType, ActionFlag actionFlag, int rangeIcon, int actionValue,
                      bool forcePlay, Side side) const;
  void PlaySkillSe(WeaponType weaponType, Side side) const;
  void PlayHitSe(ActionFlag actionFlag, ActionType actionType, int actionValue, Side side, int effectLevel) const;
  void PlayRecoveryVoice() const;
  void PlayArtVoice() const;
  // Which of the special attack effects shows; -1 for none.
  static int GetHitEffectNum(ActionFlag actionFlag, ActionType actionType, int actionValue, WeaponType weaponType);

  // The templates of its kind of battle, or else those of quests. None beyond the end of a list.
  bool isBattleResourceData() const;
  Template GetDamageEffect(int index) const;
  Template GetEnemyDeath(int index) const;
  Template GetSpecialAttackEffect(int index, bool isRaid) const;
  Template GetMagicPlayerAttackEffect() const;
  Template GetWeaponChangeEffect() const;
  Template GetLineToTarget() const;
  Template GetLaserAttackEffect(int index) const;
  Template GetHealEffect(int index) const;
  Template GetAttackChargeEffect(int index) const;
  Template GetEnemyAttackStartEffect(int index) const;
  Template GetQuestNormalEnemyInit() const;
  Template GetQuestReinforceEnemyAppear() const;
  Template GetQuestBossDieEffect(int index) const;

  // It goes on when this object is switched off or destroyed.
  static TaskHandle StartCoroutineFromController(Routine routine);

 protected:
  static constexpr int laserAttack = 1;  // as a skill's attack effect
  static constexpr float effectLifeTime = 3;

  BattleResourceType battleResourceType = BattleResourceType::Quest;
  Ref<DataAsset::CleanResourceData> cleanResourceData;
  Ref<DataAsset::QuestBattleResourceData> questBattleResourceData;
  Ref<DataAsset::RaidBattleResourceData> raidBattleResourceData;
  Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData;
  Ref<EffectManager> effectManager;

  // Of the action that is played.
  AttackModeCheck attackMode{};
  CardAttribute attributeTypeCheck{};
  AttackMeansType attackMeansType{};
  int rarityCheck{}, attackDamage{}, attackEffectType{};
  bool isCopySkillMiss{};  // it fails, and its weapon is not charged
  Vector2 stepPos;
  Tween stepping;

  Ref<Engine::Effect> decorationEffect;
  int decorationTrigger = 1;

  static Ptr<Config::Common::ICharacterSoundConfig> SoundConfig();
  static void PlaySound(const SoundPlayData& sound);
  static int GetTutorialHitEffectNum(WeaponType weaponType);
  // Where effects go on a figure without bones.
  virtual Vector3 PlaceWithoutBones() const { return {}; }

  void TakeFigure(Ref<SceneObject> figure);
  void CarryPartsWithBody();
  void FollowBones();
  void TakeVoiceOfJob();
  void TakeUpWeapon(const SpineAvatar::Weapon& card);
  Model::Skill::SkillMstModel TakeUpSkill(const SpineAvatar::Weapon& card, int skillMstId);
  void PlayAlmostDeadVoice(int hp, int maxHp, int damage) const;

  // What the member wears around its figure. An earlier one goes.
  void WearDecoration(int battleDecorationBody, float size, Ref<SceneObject> parent);
  void ShowDecorationAs(bool isDead);

  struct Display {
    Vector3 position;
    float size = 1;
    bool isMirrored{};
    std::optional<int> trigger;
    std::optional<Layer> layer;
    float lifeTime = effectLifeTime;
  };
  // A copy of an effect's template, ready to be placed; none of none.
  static Ref<SceneObject> Copy(const Template& original, SceneObject* parent = nullptr);
  // The same, which a guild battle takes from its pool; RemoveLater gives it back.
  Ref<SceneObject> MakeEffect(const Template& original) const;
  void RemoveLater(SceneObject& effect, float seconds) const;
  static void Kick(SceneObject& effect, int trigger);
  static void PutAtOriginOf(SceneObject& parent, SceneObject& effect, bool isMirrored);
  void EffectView(const Template& effectPrefab, const Display& display) const;
  void Present(SceneObject& effect, const Display& display) const;

  void ChargeWeapon() const;
  // False when there is no weapon to put it at.
  bool AttachToWeapon(SceneObject& effect, bool isR) const;
  void ShootBeamAt(const CharacterActionViewBase& target, int strength) const;
  void DrawLineTo(const CharacterActionViewBase& target, Effect::LineRendererPositionSet::LineType type = {}) const;

 private:
  bool isBuffPos1Empty = false;
  TaskHandle decorationLoad;

  Routine LoadDecoration(int body, float size, Ref<SceneObject> parent);

  // The kind of battle, when it is no later one than the last that has such a template; else a quest.
  BattleResourceType SetUpTo(BattleResourceType last) const;
  const DataAsset::SharedBattleResources& SharedSet() const;
  const DataAsset::QuestBattleResourceData& QuestSet() const;
  void MakeAnchor(Ref<SceneObject>& anchor, const std::string& boneName);
  void MakeAnchorWithoutBone(Ref<SceneObject>& anchor, const std::string& name);
};

}  // namespace Varek::View::Character
