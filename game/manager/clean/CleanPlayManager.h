#pragma once
#include "engine/stage/Camera.h"
#include "game/data_asset/CleanResourceData.h"
#include "game/manager/clean/CleanEnemyField.h"
#include "game/manager/hunt/HuntSkill.h"
#include "game/manager/hunt/Hunter.h"
#include "game/view/character/battle/CleanCharacterActionView.h"
#include "game/view/common/stage/BattleBackgroundSpriteView.h"
#include "game/view/effect/ShakeWithValue.h"
#include "game/view/hunt/HuntGauge.h"

namespace Engine {
class Prefab;
}

namespace Varek::Manager::Clean {

// The stage of the cleaning game: the player's character sweeps away the small enemies that a finger has marked, wave
// after wave, and all of a wave at once when its gauge is full. The clock belongs to CleanUiManager; they speak through
// the screen (CleanEvents.h).
class CleanPlayManager : public Component {
 public:
  enum class LayerType { BackSprite, FrontSprite };
  enum class CleanVoiceType { KILL, SKILL, SKILL_MAX, WIN };
  using SkillEffectType = Hunt::SkillEffectType;
  using Job = View::Character::SpineAvatar::Job;
  using Weapon = View::Character::SpineAvatar::Weapon;

  // These two come before OnPlay.
  void SetSpRecoverSpine(Ref<View::Clean::CleanEnemyView> spine) { enemies->SetSpRecoverSpine(std::move(spine)); }
  void SetSpecialBackgroundEffectPrefab(Ptr<Prefab> prefab, int numerator, int denominator);
  void OnPlay(int currentSpecialPoint, Weapon cardModel, Job characterModel, bool isTutorial);

  void CreateFirstEnemy(float waitTime) { StartTask(EnemyInstantiate(waitTime, enemyDelay)); }
  void BattlePlayable(bool enable);
  void SetPause(bool enable) { isPause = enable; }
  bool IsPauseAvailable() const { return isPauseAvailable; }  // it has begun
  void PlayStop() { forceStop = true; }                       // for good
  void CleanEnd();                                            // the result shows
  void EnemyAppearEffect(Vector3 position);
  void ScreenCameraShakeWithTime(float term);  // for half as many seconds

 private:
  using Slot = CleanEnemyField::Slot;
  static constexpr float enemyDelay = 0.02f;

  class CameraGroup : public Component {
   public:
    WIRED(Camera, frontSpriteCamera);
    WIRED(Camera, backSpriteCamera);
    WIRED_AS(View::Effect::ShakeWithValue, frontShake, "frontSpriteCamera");
    WIRED_AS(View::Effect::ShakeWithValue, backShake, "backSpriteCamera");
  };

  void OnCreate() override;
  void OnUpdate() override;

  // The beginning.
  void SetIPhoneXPosition();
  void ReadTutorialFlags(bool isTutorial);
  Routine LoadBackground();
  Routine InitAsync();
  void AddSpecialBackgroundEffect();
  void CreatePartners();
  void PlayCleanStartEffect();
  void CleanBattleStart();

  // Waves.
  Routine EnemyInstantiate(float waitTime, float delay);
  Routine MenuClickPossible(float waitTime, bool val);
  Routine WaveMoveStart(float waitTime);
  void StaminaBattleWaveEnd();
  Routine WaveMoveEndCharacterStop(float waitTime);
  Routine WaveMoveEnd();
  void ShowTutorial3();

  // Marking and sweeping.
  void UpdateTargeting();
  void MoveToFirstTarget();
  Routine AttackMotionPlay(float waitTime);
  void CharacterMoveEnd(const Slot& target);
  void Book(const Slot& slot, int stamina);
  Routine DestroyEnemyObject(float waitTime, Slot slot);
  void RemoveEnemy(const Slot& slot);

  // The gauge and the special attack.
  Routine CreateGaugeBall();
  void RefreshGauge();
  void SpecialAttackReady();
  void SetSpecialSkillPossible(bool value);
  void UpdateSkillAttack();
  Routine SkillAttack(float waitTime);
  Routine StrikeAll();
  Routine DestroyAllEnemyObject(float waitTime);
  void Zoom(float degrees, float seconds, float delay = 0, Ease ease = Ease::OutSine);
  void MoveCameras(Vector2 focus, float seconds, float delay = 0, Ease ease = Ease::OutSine);

  void SpecialSkillEffectView(int triggerNum, Vector3 place, LayerType layer, float size);
  void EffectView(const Ref<SceneObject>& original, Vector3 place, float size);
  void PlayVoice(CleanVoiceType type);
  bool IsAnyTutorialLeft() const { return tutorial1Play || tutorial2Play || tutorial3Play; }
  Vector2 ToScreen(const Ref<SceneObject>& object) const;
  Vector3 CentreOfCharacter() const { return characterSlot->CenterPos()->GetTransform().StagePosition(); }

  WIRED(CameraGroup, cameraGroup);
  WIRED(SceneObject, backSpriteRoot);
  WIRED(SceneObject, frontSpriteRoot);
  WIRED(SceneObject, sceneEffectRoot);
  WIRED(SceneObject, backSpriteEffectRoot);
  WIRED(View::Common::BattleBackgroundSpriteView, backgroundGroup);
  AUTHORED(std::string, background, "hall");  // the picture of a quest's stage
  WIRED(Animator, ownSpineContainer);
  WIRED(View::Character::CleanCharacterActionView, characterSlot);
  WIRED(SceneObject, characterPos);  // where the companions stand
  WIRED(CleanEnemyField, enemies);
  WIRED(View::Hunt::HuntGauge, gauge);
  WIRED(SceneObject, skillUsePos);
  WIRED_TEMPLATE(View::Character::SpineAvatar, characterSpine);
  WIRED_TEMPLATE(SceneObject, partnerCharacterPrefab);
  WIRED_TEMPLATE(SceneObject, characterAppearEffect);
  WIRED_TEMPLATE(SceneObject, enemyAppearEffect);
  WIRED_TEMPLATE(DataAsset::CleanResourceData, cleanResourceData);

  Hunt::Hunter hunter;
  Ref<View::Character::SpineAvatar> avatar;
  Job characterModel;
  Weapon cardModel;
  SkillEffectType skillEffectType{};
  int attackType = 1;
  Ptr<Prefab> specialBackgroundEffectPrefab;
  int cleanSpecialBackgroundEffectRateNumerator{}, cleanSpecialBackgroundEffectRateDenominator{};

  bool tutorial1Play = true, tutorial2Play = true, tutorial3Play = true;  // still to be explained
  bool tutorial3Control{};  // everything waits for the touch that starts a special attack
  bool playCheck{};         // the clock runs
  bool isPause{}, isPauseAvailable{}, forceStop{};
  bool liveEnemyCountCheck{};  // the wave stands, and touches count
  bool characterMoveCheck{};   // to an enemy or to the next wave
  int currentWave{}, currentSpecialPoint{};
  bool specialSkillPossible{};
};

}  // namespace Varek::Manager::Clean
