#pragma once
#include "engine/assets/Assets.h"
#include "game/data/quest_battle/PushRecords.h"
#include "game/model/mst/BattleEffectMstModel.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "game/view/character/battle/CharacterActionViewBase.h"
#include "game/view/common/figure/EnemySpineManager.h"

namespace Varek::Manager::QuestBattle {
class QuestTutorialController;
}
namespace Varek::View::Common {
class QuestCharacterStatusUiView;
}

namespace Varek::View::Character {

// A member of the party or an enemy on the stage of a quest. It decides nothing: it plays what it is handed, and its
// figure's events time the hits. One template serves both sides; a copy is switched on before it is set up.
//
//   a job:    the SpineAvatar goes under view->characterPos; PreInit, Init
//   an enemy: the EnemySpineManager goes under the view's object; EnemyPreInit, EnemyInit
//   then:     view->statusGroupManagerQuest = panel;  view->ActionCheck(records, targets);
class QuestCharacterActionView : public CharacterActionViewBase,
                                 public IAnimatorStateEnterHandler,
                                 public IAnimatorStateExitHandler {
 public:
  using Views = std::vector<Ref<QuestCharacterActionView>>;
  using Influence = Data::QuestBattle::QuestBattleUserActInfluenceData;
  using Influences = std::vector<Influence>;
  using MemberModel = Model::QuestBattle::QuestBattleMemberModel;
  using EnemyMstModel = Model::QuestBattle::QuestEnemyMstModel;
  using EnemySpineManager = Common::EnemySpineManager;
  using QuestTutorialController = Manager::QuestBattle::QuestTutorialController;
  using ResourceData = Ref<DataAsset::QuestBattleResourceData>;
  enum class RaidBossMarkerState { Hide, Appear, Disappear };

  struct BossDeath {
    int questStageMstId = -1;
    Ref<SceneObject> sceneEffectRoot;
    bool isLastWave{};
    Vector3 additionalPosition;
    float effectScaleRate = 1;
    bool isScaleAnimeEnabled = true;  // it freezes and shrinks
    QuestType questType{};
    int artQuestWaveMstId{}, artMstId{};
  };

  MemberModel ownMemberModel;  // none in the tutorial
  Ref<Common::QuestCharacterStatusUiView> statusGroupManagerQuest;
  Ref<EnemySpineManager> enemySpineManager;
  Ref<SceneObject> auraContainer, raidSubstancePos;
  float effectScale = 1;  // of the hits that it takes
  std::vector<int> raidMotionSourceIdList;

  // Setting up.
  void PreInit(const MemberModel& memberModel, float characterSpineSize, QuestType questType, float effectScale,
               bool isTembrixStage);
  void Init(ResourceData questBattleResourceData, Ref<EffectManager> effectManager, Ref<SceneObject> spineCharacter,
            bool isCharcter = true, Ref<DataAsset::RaidBattleResourceData> raidBattleResourceData = {});
  void EnemyPreInit(const MemberModel& memberModel, const EnemyMstModel& enemyMstModel,
                    const Data::QuestBattle::QuestBattleEnemyRewardRecord* rewardRecord, Ref<SceneObject> centerPos,
                    QuestType questType, float effectScale = 1);
  void EnemyInit(ResourceData questBattleResourceData, Ref<EffectManager> effectManager,
                 Ref<EnemySpineManager> spineManager);
  void EnemyInitInTutorial(ResourceData questBattleResourceData, Ref<EffectManager> effectManager,
                           Ref<EnemySpineManager> spineManager, bool isRaidboss = false);
  void RaidbossUnionInit(const EnemyMstModel& enemyMstModel, Ref<EnemySpineManager> spineManager);
  void SetOwnerInfomation(const MemberModel& battleMemberData, float characterSpineSize);
  void ReCreateBoneFollow();

  int QuestEnemyMstId() const { return ownMemberModel->questEnemyMstId; }
  bool IsFadeoutBossDeath() const { return isFadeoutBossDeath; }
  bool IsSubstance() const { return isSubstance; }  // the body that the parts of a raid boss share
  void SetRaidMotionSourceId(int raidMotionSourceId);
  void ClearRaidMotionSourceIdList() { raidMotionSourceIdList.clear(); }
  void RemoveCharacterData(const Ref<QuestCharacterActionView>& characterAction);
  void HideStatusUi();
  void Destory();  // with its panel

  // An action: the records of one act of this member, and the views of those who receive them.
  void ActionCheck(const Influences& informations, const Views& characterActionList, bool dataOverride = true);
  Routine SpineEventKeyCheck(std::string keyName) override;
  void OnStateEnter(const AnimatorStateInfo& state, int layer) override;
  void OnStateExit(const AnimatorStateInfo& state, int layer) override;

  // Hits. A target flinches only when it stands idle; with Direct, whatever it does.
  void DamagedMotion(const Ref<QuestCharacterActionView>& target, int damage) const;
  static void DamagedMotionDirect(const Ref<QuestCharacterActionView>& target, int damage);
  // The first record for each receiver of the last skill.
  static Influences RefactorInfluenceData(const Influences& influenceData);

  // Death.
  void DeadCheck(bool status) override;
  void QuestCharacterDie(bool isTutorial, Ref<SceneObject> sceneEffectRoot, bool isLastWave);
  Routine QuestCharacterDieAsync(float delay, bool isTutorial, Ref<SceneObject> sceneEffectRoot, bool isLastWave);
  Routine NormalBossDeathStart(BossDeath death) { return BossDeathStart(std::move(death), false); }

  // Entrances, and what else happens between actions.
  void AppearWithEffect(const Ref<SceneObject>& sceneEffectRoot, Vector3 additionalPosition = {});
  void AppearNormal(const Ref<SceneObject>& sceneEffectRoot);
  void AppearReinforce(const Ref<SceneObject>& sceneEffectRoot);
  void DoScale(float animTime, float delayTime, Callback<> callback = {});
  void DoSpineUnitScale(float animTime, float delayTime, Callback<> callback = {});
  void DoStatusUiScale(float animTime, float delayTime, Callback<> callback = {});
  void DashStart();
  void DashEnd();
  Routine DashToNextWaveWithDelay(float delay);
  void BattleStartSignaturePose();
  Routine HowlingBossMotion(float setDelay);
  void SpineEventKeyHowlingAction(float waitTime);  // a boss changes its mode
  void RaidBossTargetMarkerInit(const std::vector<SpritePtr>& markerImages);
  void RaidBossTargetMarkerDispChange(RaidBossMarkerState state);

  // The tutorial's script.
  void SetTutorialController(Ref<QuestTutorialController> controller) { tutorialController = std::move(controller); }
  void ActionPlayInTutorial(Ref<QuestTutorialController> controller, int cardMstId, const Views& targetAction);
  void ActionNomalPlayInTutorial(Ref<QuestTutorialController> controller, const Views& targetAction);
  void OnlyActionInTutorial(int skillNum);
  void OnlyEffectInTutorial(int skillType);
  static void DamagedMotionTutorial(const Ref<Animator>& targetAnim);
  void SpineEventKeyCheckInTutorial(const std::string& keyName) override;
  void VoicePlay(const std::string& que, int type, int target, int unique);

 private:
  using AttackType = Config::Battle::BattleConfig::AttackType;
  using EnemySkill = Data::QuestBattle::QuestBattleEnemySkillRecord;
  static constexpr float deathEffectLifeTime = 4;
  static constexpr float enemyShakeTime = 0.3f, ownShakeTime = 0.5f;
  static constexpr int blowEffect = 2;       // the special attack that strikes the ground
  static constexpr int usualEffectType = 1;  // as an enemy's appear or destroy effect

  AUTHORED(int, zPosition);
  AUTHORED(bool, isRaidBossPart);  // its markers are larger
  QuestType questType{};
  bool isTembrix{}, isSubstance{}, isAppearing{}, isFadeoutBossDeath{};
  bool isActionWaiting{};  // for the first event of its motion
  Influences InfluenceData;
  Views characterActionList;
  Ptr<Prefab> appearEffectPrefab, destroyEffectPrefab;
  int appearEffectNum{}, destroyEffectNum{};
  Ref<SceneObject> battleEffect;  // of the enemy's last skill
  Model::Mst::BattleEffectMstModel battleEffectMstModel;
  TaskHandle textureLoad, tutorialReturn;

  Ref<QuestTutorialController> tutorialController;
  Views tutorialTarget;
  AttackType attackTypeCheck{};
  bool SpineKeyPass{};  // the scripted motion hits nobody
  int lastAttackCount = 1;
  std::string soundCV;

  Vector3 PlaceWithoutBones() const override;
  void TakeEnemyEffects(const EnemyMstModel& enemyMstModel);
  void TakeEnemyFigure(const Ref<EnemySpineManager>& spineManager);
  void SetUpOpponent();
  void ChangeEnemyTexture(int questEnemyMstId);
  Routine LoadEnemyTexture(EnemyMstModel enemy);

  Ref<QuestCharacterActionView> TargetOf(const Influence& record) const;
  static std::optional<EnemySkill> EnemySkillOf(const Influence& record);
  void ActionCheckPlaySkill(const Influences& informations);
  void PrepareCard(const Influences& informations);
  void BeginAttackMotion();
  void StepIn(bool tellsArrival);
  void StartAction();
  void DarkenAroundWeapon();
  Routine ActivateEnemySkill();

  void SpineEventKeyHit();
  void SpineEventKeyHitting();
  void SpineEventKeyEnemyHit();
  void SpineEventKeyEnemyHitting();
  void ShowHit(const Influence& record, const Ref<QuestCharacterActionView>& target);
  void ShowSkillHit(int effectNum, int trigger, const QuestCharacterActionView& target, float size);
  void PlayHitSound(const Influence& record, const QuestCharacterActionView& target) const;
  void CryWhenAlmostDead(int damage) const;
  Routine ShowEnemySkillEffect(int effectId, EnemySkill skill, Ref<QuestCharacterActionView> target,
                               std::optional<int> flinchDamage = {});
  void EnemyAttackEffectCreate(SceneObject& eff, const Model::Mst::BattleEffectMstModel& modelData,
                               const QuestCharacterActionView& target, int trigger);
  void LaserAttack();
  void TembrixSkillEffect(const QuestCharacterActionView& target);
  void SkillEffectView(int effectNum, Vector3 pos, int triggerNum, float size);
  static void ShakeCamera(float seconds);

  void FallAsPlayer();
  Routine FallAsOpponent(Ref<SceneObject> sceneEffectRoot);
  Routine BossDeathStart(BossDeath death, bool isTutorial);
  void ShowBossDieEffectOfTutorial(const BossDeath& death);
  void ShowBossDestroyEffect(const BossDeath& death);
  Ref<SceneObject> MakeDestroyEffect(const Ref<SceneObject>& sceneEffectRoot, float scale);
  void RaidBossDeathAnimation();
  void Shrink();
  Tween FadeShadow(float duration);
  void Leave(std::optional<float> rewardViewSize);
  Routine PelqEnemyDeadAnimationStart();
  Routine PelqBossDeadWhiteFlash();

  void Enter(const Ref<SceneObject>& effect);
  void PlayInTutorial(int roleType, float attackTime);
  int TutorialDamageTo(QuestCharacterActionView& target, bool& isMine);
};

}  // namespace Varek::View::Character
