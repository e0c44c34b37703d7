/*
 * Declares the component that puts a battle on screen, with its calls grouped by what they show
 * and its working state kept private. ExecutePlay comes before the calls that look up avatars by
 * user id or rank, since it initialises those avatars. Pushed actions enter through
 * OnSystemScheduleInfo and OnUserAct, a boss's scenes through the PlayBoss and zoom calls. Both
 * want the same cameras, and the private zoom flags settle which close-up may run.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/Lens.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/net/quest_battle/QuestBattlePushes.h"

namespace Varek::Manager::QuestBattle {

// Their names are enough here; source files that use their members include QuestBattleStage.h.
class StageAvatars;
class StageCamera;
class StageRaid;
class StageScenery;

// The stage of a quest battle: cameras, background, avatars and effects. It decides nothing: the battle's states call
// it, and it reports to the screen (IQuestBattlePlayEventHandler).
class QuestBattlePlayManager : public Component {
 public:
  using QuestBattleMemberModel = Model::QuestBattle::QuestBattleMemberModel;
  using QuestBattleUserActRes = Net::Socket::QuestBattle::Response::QuestBattleUserActRes;
  using QuestBattleLethalArtValue = Data::QuestBattle::QuestBattleLethalArtValue;
  using QuestBattleStartLethalArtData = Data::QuestBattle::QuestBattleStartLethalArtData;
  using QuestCharacterStatusUiView = View::Common::QuestCharacterStatusUiView;
  using ChainChange = Callback<bool, bool>;  // whether the summon button is chained, and whether the stage is clear
  static constexpr float CharacterSpineSize = 0.65f;

  QuestBattlePlayManager();
  ~QuestBattlePlayManager() override;

  // Set it before ExecutePlay, which passes it to the avatars. It also varies the staging: Gve
  // tints the sky with the boss's colours, and Quest frames an entering boss on its own middle.
  QuestType questType{};
  bool ChangeBackgroundRandom{};  // raised, it has the background set up anew
  bool IsPlayEndingEffect{};

  // The start.
  void Init();
  // loadEndFun is asked once a frame after the last avatar has begun, and the opening waits until
  // it returns true.
  void ExecutePlay(std::function<bool()> loadEndFun, Callback<> enemyCallback);
  void PreloadEffect();
  bool IsFinishAvatarInit() const;

  // Cameras and effects.
  float PlayCameraFieldOfView() const;
  bool CheckAnyCameraZoom() const;
  void ScreenCameraShakeWithTime(float term);
  Ray TouchPositionRay(Vector2 screenPoint) const;
  Vector3 FrontspriteWorldToScreen(Vector3 place) const;
  Vector3 GetTargetPositionAtFrontCamera(Vector3 place) const;
  void ScreenAroundDarkEffect(Ref<SceneObject> effectBlack, Vector3 pos);
  void SetEffect(Ref<SceneObject> effect);
  void SetFrontScreenEffect(Ref<SceneObject> effect);

  // Avatars.
  Routine RhsNormalEnemyInit(float startSize, std::vector<QuestBattleMemberModel> enemies,
                             std::vector<Data::QuestBattle::QuestBattleEnemyRewardRecord> rewards, Callback<> callback);
  void ReinforcedEnemyAppear(int userId);
  bool HasAvatar(int userId) const;
  bool IsAliveInMemberRank(int memberRank) const;
  int LiveEnemyCount() const;
  Routine OnWaveChange(Callback<> callback, bool isWaveMove);
  void DestroyCharacterByUserId(int userId, Callback<> callback);
  void QuestCharacterDie(bool isOwn, int userId, bool isLastWave);
  void QuestCharacterLive(bool isOwn, int userId);
  void CharacterAllRevival();
  Routine ShowJoinRoomMember(int userId);
  Routine ShowRetreat(int userId);
  void SetIdleAnimation();
  void ClearStageWinningMotion(Config::Battle::StoryDisplayType storyDisplayType, int artWaveMstId, int artMstId);
  void ViewCharacterCoolTimeGauge(float coolTime);

  // Actions, targets and drops.
  void OnSystemScheduleInfo(const Net::Socket::QuestBattle::Response::QuestBattleSystemScheduleInfoRes& data);
  // Takes the data by value, since the routine uses it up group by group over several frames.
  // uiCallback runs after the last group, but not when there is no influence at all.
  Routine OnUserAct(QuestBattleUserActRes data, Callback<> uiCallback = {});
  void OnArtAct(const Data::QuestBattle::QuestBattleStartArtData& data);
  Routine SummonStartAffect(std::vector<Data::QuestBattle::QuestBattleArtInfluenceData> artData);
  void ChangeOwnTarget(int memberRank, bool isOwn);
  // Runs the callback before returning, with a default Vector3 when no avatar has the id; the
  // result tells the two cases apart.
  bool GetTargetPosition(int receivedUserId, ActionFlag actionFlag, Callback<Vector3> callback, bool isMainCharacter);
  void OnSpineEventKeyCheck(const std::string& keyName, int userId);
  void PlayArtVoice();
  void GetRewardItem(Ref<SceneObject> target, int rewardValue, float viewSize);

  // Talk.
  void ConversationEnd(int userId, bool isLastWave, int artWaveMstId, int artMstId);
  void ViewChatTextInStage(int userId, const std::string& text, const Model::Chat::ChatStampMstModel& stampModel,
                           int type);

  // Bosses.
  void PlayBossPop();  // an omen for each, before any of them is seen
  void PlayBossAppear(int statusCheck);
  void ShowBossSpine(int targetID, float animTime, float spineDelayTime, float statusDelayTime, Callback<> callback);
  void BossChangeOrDieZoomUp(int userId, float inTime, float backTime);
  // Besides sending the cameras back after the delay, it sets the time scale to 1, so a call ends
  // any slow motion.
  void ZoomEnd(float delay, Callback<> callback = {});
  void QuestBossModeChangeEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType, float waitTime);
  void QuestBossAuraEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType);
  bool IsBossInCharacterActionList() const;
  int LiveBossCount() const;
  // skillNameView may be empty, but the ChainChange is called unchecked and must be set. Until
  // StopGrayScaleNoise is called, a second start does nothing.
  Routine PlayGrayScaleNoise(Callback<> skillNameView, ChainChange changeImageChainOnSummonButtonView);
  void StopGrayScaleNoise(bool isStageClear, ChainChange changeImageChainOnSummonButtonView);

  // The raid boss and its lethal arts.
  bool IsRaidbossBattleNow() const { return isRaidbossBattleNow; }
  void RaidBossPartsDead(int userId);
  void RaidBossPartsAllDead();
  void RaidBossSpSkillFieldEffectPlay(int effectType);
  void FocusInvalid();
  void RaidBattleCameraSet(float delayTime);
  void RaidBattleAllyPosRenew();
  void ScreenCameraShakeWithTimeByRaid(float term);
  void OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt);
  void OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt);
  void OnLethalArtCountdown();
  void OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt);
  void OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt);
  void OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory);
  void OnLethalArtEnd();

 private:
  using Avatar = Ref<View::Character::QuestCharacterActionView>;
  using Influences = std::vector<Data::QuestBattle::QuestBattleUserActInfluenceData>;

  void OnCreate() override;
  void OnUpdate() override;

  Routine StartStageInit(std::function<bool()> loadEndFun, Callback<> enemyCallback);
  void StartStageCameraInit(float stayZoomTime);
  void ZoomOnMyCharacter();
  void StartStageZoomEnd(float delay, float movingTime);
  Routine PlayEndingEffect();

  Routine RhsMemberInit(bool isWaveMove, float startSize);
  Routine MoveBackground(float duration, float delay);
  Routine CharacterDash(float delay);
  void AnnounceEnemies();

  void OnUserActImplement(const Influences& records);
  void ShowOwnSkill(const Avatar& actor, const Influences::value_type& record);
  void ShowBossSkill(const Avatar& actor, const Influences::value_type& record);
  // check has to be a member, not a caller's local: it is held by reference until the cameras have
  // returned.
  void ActionCloseUp(bool& check, Vector2 focus, float degrees, float hold);

  Routine BossAppearZoomUp(int targetID);
  bool IsBossDestroyedAtMyCharacter() const;

  // Cameras, scenery and avatars are used without null checks, so they have to be wired before the
  // battle starts.
  WIRED(StageCamera, cameraGroup);
  WIRED(StageScenery, scenery);
  WIRED(StageAvatars, avatars);
  WIRED(StageRaid, raid);
  WIRED(SceneObject, ownTargetCancel);
  WIRED(SceneObject, enemyTargetCancel);
  AUTHORED(bool, isRaidbossBattleNow, false);
  // One flag each for the player's character, a boss's skill and a boss's set piece. Any raised
  // flag keeps a skill close-up from starting; zoomBossGeneralCheck also keeps a second set piece
  // from taking the cameras from the first.
  bool zoomPlayerActCheck{}, zoomBossActCheck{}, zoomBossGeneralCheck{};
  // artViewCheck drops an art that arrives while it is raised. buffType flips between buffs so
  // that successive ones appear at different points.
  bool artViewCheck{}, isPlayingGrayScaleNoise{}, buffType{};
  // Numbers the noise runs, so that one still in its opening wait can tell when a newer one has
  // replaced it.
  int noiseRun{};
  float raidLethalArtShake{};
};

}  // namespace Varek::Manager::QuestBattle
