#pragma once
#include "engine/stage/HitBox.h"
#include "game/data/gvg_battle/GvgBattlePushRecords.h"
#include "game/event_handler/gvg_battle/Direction.h"
#include "game/event_handler/gvg_battle/IGvgBattleStage.h"
#include "game/view/character/battle/CharacterActionViewBase.h"
#include "game/view/gvg_battle/GvgBattleSupportGreedView.h"

namespace Varek::Model::GvgBattle {
class GvgBattleGuildMemberModel;
}
namespace Varek::Net::Socket::GvgBattle::Response {
struct GvgBattleUserActRes;
}
namespace Varek::View::Common {
class CharacterStatusUiView;
}

namespace Varek::View::Character {

// A member of either guild on the stage of a guild battle. It decides nothing: it plays what it is handed, and its
// figure's events time the hits. A copy of the template is switched on before it is set up.
//
//   the SpineAvatar goes under view->characterPos; the fields below get their values
//   view->Init(stage, resources, pool, avatar, member, statusPos, 0.7f, isReplay, isTournament);
//   view->ActionCheck(act, 0, views, direction);
class CharacterActionView : public CharacterActionViewBase,
                            public IAnimatorStateEnterHandler,
                            public IAnimatorStateExitHandler {
 public:
  using Views = std::vector<Ref<CharacterActionView>>;
  using Influences = std::vector<Data::GvgBattle::GvgBattleUserActInfluenceData>;
  using GvgBattleGuildMemberModel = Model::GvgBattle::GvgBattleGuildMemberModel;
  using GvgBattleUserActRes = Net::Socket::GvgBattle::Response::GvgBattleUserActRes;
  using Stage = Ref<EventHandler::GvgBattle::IGvgBattleStage>;
  enum class UnitType { Base, SpRecovery };  // the second hunts for SP, and its manager moves it

  AUTHORED(UnitType, CharacterUnitType, UnitType::Base);
  AUTHORED(float, CharacterMoveDuration, 0.5f);

  // The stage sets these, beside those of the base.
  Data::GvgBattle::PartySequenceType partySequence{};
  GvgBattleGuildSide side{};
  int myMemberRecordGuildId{};
  bool isFront{};  // by its rank
  Ref<Common::CharacterStatusUiView> characterStatus;

  void Init(Stage playManager, Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData,
            Ref<EffectManager> effectManager, Ref<SceneObject> spineCharacter,
            const GvgBattleGuildMemberModel& memberModel, Ref<SceneObject> statusPos, float characterSpineSize,
            bool isReplay, bool isVOZTournament);
  void SetCharacterState(std::optional<int> characterMstId);
  // After another deck or job. An action that was under way is over.
  void ResetInfomation(const GvgBattleGuildMemberModel& battleMemberData);
  void SetDirection(Direction direction) { cameraDirection = direction; }

  // What is seen of it.
  void InitOpening();
  void ResetOpening();
  void HideCharacter();
  void ShowCharacter();
  void ShowCharacterWithoutStatus();
  void ShowFigure(bool isShown);  // the body alone, which can be touched then
  void ShowHideGroup(bool isShow);
  void ShowHideGroupSpLayer(bool isShow);
  void VisualizeCharacter(bool enable, bool hideUltimate);  // hiding ends a counter shield
  void ApearToFieldSequence();                              // its target marks can be seen again
  Routine DeadDisappearToSiegeSequence(Callback<> callback = {});
  void CounterShieldEffectView(bool enable);
  void UltimateBuffVisible(bool enable, int status);

  // To a place on the stage, instead of another that it was on its way to: then both call back.
  void MoveCharacter(Vector3 toPos, Callback<> callback = {});
  void MoveCharacter(Vector3 toPos, Callback<int> callback, int num);

  // An action, which is dropped while the one before is under way, and its hits.
  void ActionCheck(const GvgBattleUserActRes& data, int dataNum, const Views& characterActionList, Direction direction);
  void ActionCheckSiege(Vector3 targetPos, const GvgBattleUserActRes& data, bool isFromEnemySiege,
                        const std::vector<Ref<SceneObject>>& supportAttackPosArray, SupportRate rate);
  void ActionRecovery(bool isMyAction);
  void ActionRun(bool action);
  bool IsMoving() const { return isMoving; }
  // A target flinches only when it stands idle; with Direct, whatever it does.
  void DamagedMotion(const Ref<CharacterActionView>& target, int damage);
  void DamagedMotionDirect(const Ref<CharacterActionView>& target, int damage) const;
  Routine SpineEventKeyCheck(std::string keyName) override;
  void OnStateEnter(const AnimatorStateInfo& state, int layer) override;
  void OnStateExit(const AnimatorStateInfo& state, int layer) override {}
  void ComeBackOrientPosition() override;

  void SkillEffectView(int effectNum, Vector3 pos, int triggerNum, float size) const;
  void SiegeModeAttackEffectView(int effectNum, Vector3 pos, float size) const;

  // Lines to targets: in a battle the player's own ones, in a replay what the player has switched on.
  bool IsShowLineToTarget() const;
  void SetIsOnOwnTargetLine(bool value) { isOnOwnTargetLine = value; }
  void SetIsOnEnemyTargetLine(bool value) { isOnEnemyTargetLine = value; }

  // Death, and the end of the battle.
  void DeadCheck(bool status) override;
  void GvgCharacterDie(bool isTutorial, Ref<SceneObject> sceneEffectRoot);
  Routine GvgCharacterDieAsync(float delay);
  void CharacterDie(bool dieCheck);
  void BadMotion();
  static void BuffMotion(const Ref<Animator>& targetAnim);

  Vector3 GetBuffPosition(BuffPositionType type) override;
  Ref<SceneObject> Tamasi() const { return tamasi; }
  Ref<SceneObject> EffAura() const { return effAura; }
  Ref<SceneObject> SpecialGauge() const { return specialGauge; }
  Ref<SceneObject> CounterShieldEffect() const { return counterShieldEffect; }
  Ref<HitBox> CharacterPosCollider() const { return characterPosCollider; }

 private:
  using Influence = Influences::value_type;

  WIRED_SELF(HitBox, characterPosCollider);
  WIRED(SceneObject, hideGroopSpLayer);  // holds hideGroop, and that the decoration, the aura and the anchors of buffs
  WIRED(SceneObject, hideGroop);
  WIRED(SceneObject, effAura);
  WIRED(SceneObject, counterShieldEffect);
  WIRED(SceneObject, tamasi);  // holds tamasiEffect
  WIRED(SceneObject, specialGauge);
  AUTHORED(float, stepPosPlayerBackX, 1.2f);
  AUTHORED(float, stepPosOtherBackX, 1.2f);

  Stage playManager;
  Direction cameraDirection{};
  bool isReplay{}, isVOZTournament{};
  Tween walk;
  Callback<> arrived;
  bool isMoving{};  // from the step in until it is back
  bool isHidden{};
  bool isCounterFlag{}, isShieldTriggered{};
  bool effAuraCheck{};  // its start has been shown
  int artStatus{};
  bool isOnOwnTargetLine{}, isOnEnemyTargetLine{};
  Vector2 stepPosPlayerBackCameraCenter, stepPosPlayerBackCameraBack, stepPosOtherBack;

  // Of the action that is played.
  Influences InfluenceData;
  Views characterActionList;
  Vector3 siegeTargetPos;
  bool isFromEnemySiege{};
  std::vector<Ref<SceneObject>> siegeSupportAttackPosArray;
  SupportRate supportRate{};

  bool IsHunting() const { return playManager && playManager->SpModeCheck(); }
  Side SideOnScreen() const;
  float SizeOfEffects() const;
  void ArrangeParts();
  void Show(bool isShown);
  void ShowMarks(bool isShown);
  void ShowPanel(bool isShown);
  void UpdateTouchArea();
  void ShowGroup(SceneObject& group, bool isShow);
  void ShowBuffStart();

  void TakeCard(const Influence& record);
  void BeginAttackMotion();
  void StepIn(Vector2 place);
  Vector2 StepPlace(Direction direction) const;
  void ActionOver();
  void LineToTarget() const;
  Ref<CharacterActionView> TargetOf(const Influence& record) const;
  void SpineEventKeyHit();
  void SpineEventKeyHitting();
  void StrikeShip();
  void SetSupportAttack(int supportAttackNum) const;
  void ShowHit(const Influence& record, const Ref<CharacterActionView>& target);
  void ShowSkillHit(int effectNum, int trigger, const CharacterActionView& target) const;
  void LaserAttack() const;
  void CryWhenAlmostDead(int damage) const;
  void EffectView(const Template& effectPrefab, const Display& display) const;
};

}  // namespace Varek::View::Character
