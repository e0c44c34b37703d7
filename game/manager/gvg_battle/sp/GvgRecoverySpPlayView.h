#pragma once
#include "engine/stage/Camera.h"
#include "game/manager/gvg_battle/sp/HuntedSp.h"
#include "game/manager/hunt/HuntSkill.h"
#include "game/manager/hunt/Hunter.h"
#include "game/view/character/battle/CharacterActionView.h"
#include "game/view/common/stage/BattleBackgroundSpriteView.h"
#include "game/view/gvg_battle/sp/GvgBattleRecoverySpEnemyInfo.h"
#include "game/view/hunt/HuntGauge.h"

namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Data::GvgBattle {
struct GvgBattleSpRecoveryWaveData;
}

namespace Varek::Manager::GvgBattle {

class EffectManager;
class GvgBattlePlayManager;

// The hunt for SP, which covers the stage of a guild battle: the player's character strikes waves of small enemies.
// Whatever still runs when it closes has no effect on it; enemies that are left wait for the next opening.
class GvgRecoverySpPlayView : public Component, public View::Character::ISpRecoveryController {
 public:
  static constexpr int specialPointMax = 100;  // with these the special attack is ready

  GvgRecoverySpPlayView();
  ~GvgRecoverySpPlayView() override;

  // Once in a battle, for a player who has a place on the stage.
  Routine InitAsync(Ref<GvgBattlePlayManager> playManager, Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData,
                    Ref<EffectManager> effectManager, Ref<View::Character::CharacterActionView> playerCharacter);
  Routine ChangeCharacter(Ptr<Model::Character::CharacterModel> characterModel, Ptr<Model::Card::CardModel> cardModel);

  void OpenSpRecovery();
  void CloseSpRecovery(bool isEnd);
  void AddSpValue(int val);           // below 0: the server has booked so many
  void TakeBackReport(int reported);  // the server has refused them
  void updateWaveData(const Data::GvgBattle::GvgBattleSpRecoveryWaveData& data);
  bool IsPause() const { return isPause; }  // during a special attack

  Ref<View::Character::SpineAvatar> CreatedSpineAvatar() const { return createdSpineAvatar; }  // none before InitAsync

  // Animations and enemies call these.
  void EnemyAppearEffect(Vector3 createPos) override;
  void ClearEnemy();
  void CreateMoveTamasi();

  WIRED(View::Common::BattleBackgroundSpriteView, backgroundGroup);

 private:
  using Slot = Ref<View::GvgBattle::GvgBattleRecoverySpEnemyInfo>;
  using EnemyView = View::Character::EnemyView;

  class EnemyContainer : public Component {
   public:
    WIRED_LIST(View::GvgBattle::GvgBattleRecoverySpEnemyInfo, enemyInfo, 8);
  };

  class SkillEffects : public Component {
   public:
    WIRED_LIST(SceneObject, skillEffect, 9);  // by SkillEffectType
  };

  void OnCreate() override;
  void OnUpdate() override;

  // The hunter.
  void Dress(const View::Character::SpineAvatar::Job& job, const View::Character::SpineAvatar::Weapon& card);
  Routine FinishDressing();
  void CreatePartners();
  void CreateGaugeBall();
  void GaugeBallFill();
  void CheckUseSpecialSkillPossible();
  void ShowReadiness();

  // Waves.
  void Begin(Routine task);  // it ends with the hunt
  void EndAllTasks();
  void ResetPlaces();
  bool IsCleared() const;
  Routine Arrive();
  Routine EnemyInstantiate(float delay);
  void AddEnemy(const Slot& slot, bool isRare);
  Routine MenuClickPossible(float waitTime, bool val);
  Routine WaveMoveStart(float waitTime);
  Routine CloseWhenFull();
  void SpModeEnd(bool isEnd);
  void ResetCamera();

  // Marking and striking.
  void HandleTouch();
  void Mark(const Slot& slot);
  void DrawChain();
  Routine StrikeNext();
  void AttackMotion();
  void CharacterMoveEnd();
  void Kill(const Slot& slot, int sp);
  bool AddSp(int sp);
  void TellSp() const;

  // The special attack.
  Routine SkillAttack();
  void StrikeWithSkill(const Slot& slot);
  void SpecialSkillEffectView(int trigger, Vector3 place, float size);
  void EffectView(const Ref<SceneObject>& original, Vector3 place, float size);
  void MoveViewTo(float x, float seconds);
  void Zoom(float degrees, float seconds);

  WIRED_SELF(Animator, animator);
  WIRED(View::Character::CharacterActionView, characterSlot);
  WIRED(View::Hunt::HuntGauge, gauge);
  WIRED(EnemyContainer, enemyContainer);
  WIRED(SceneObject, skillActionPos);
  WIRED_TEMPLATE(View::Character::SpineAvatar, characterSpine);
  WIRED_TEMPLATE(SceneObject, partnerTemplate);
  WIRED_TEMPLATE(EnemyView, enemySpine);
  WIRED_TEMPLATE(SceneObject, enemyAppearEffect);
  WIRED_TEMPLATE(SceneObject, playerTamasi);
  WIRED_TEMPLATE(SkillEffects, skillEffects);

  Ref<GvgBattlePlayManager> playManager;
  Ref<Camera> frontSpriteCamera;
  Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData;
  Ref<EffectManager> effectManager;
  Ref<View::Character::CharacterActionView> playerCharacter;
  Ref<View::Character::SpineAvatar> createdSpineAvatar;
  Hunt::Hunter hunter;
  Hunt::SkillEffectType skillEffectType{};
  int partnerNum = -1, attackType = 1;

  HuntedSp sp;
  int spValueMax{};
  int normalEnemyCount{}, rareEnemyCount{}, baseGetSpValue = 5, baseGetSpValueRare = 10, baseGetSpecialPointValue = 20;
  float specialUp = 5;
  int checkSpecialPoint{};
  bool specialSkill{};  // it is ready

  std::vector<TaskHandle> tasks;
  std::vector<Slot> targetEnemy;  // the chain, in the order in which the finger drew it
  Slot dying;                     // booked, and gone in a moment
  bool spRecoveryPlay{}, isPause{};
  bool areTouchesCounted{};
  bool huntingCheck{};        // a wave is there and can be cleared
  bool characterMoveCheck{};  // the hunter runs
  bool lastCheck{};           // SP are full: it closes after the chain
  bool isEnd{};
};

}  // namespace Varek::Manager::GvgBattle
