#pragma once
#include "engine/motion/Tween.h"
#include "engine/stage/Lens.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/event_handler/gvg_battle/Direction.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleStage.h"
#include "game/view/gvg_battle/GvgBattleSupportGreedView.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleArtInfluenceData;
struct GvgBattleStartArtData;
struct GvgBattleStartUltimateArtData;
struct GvgBattleUltimateArtValue;
struct GvgBattleUserActInfluenceData;
}  // namespace Varek::Data::GvgBattle
namespace Varek::Model::Card {
class CardModel;
}
namespace Varek::Model::User {
class UserModel;
}
namespace Varek::Net::Http::GvgBattle {
struct GvgBattleGetSpRecoveryWaveInfoRes;
}
namespace Varek::Net::Socket::GvgBattle::Response {
struct GvgBattleSystemScheduleInfoRes;
struct GvgBattleUserActRes;
}  // namespace Varek::Net::Socket::GvgBattle::Response
namespace Varek::DataAsset {
class GvgBattleResourceData;
}
namespace Varek::View::Background {
class BackgroundBase;
}
namespace Varek::View::GvgBattle {
class GvgBattleBackgroundRevivalView;
}

namespace Varek::Manager::GvgBattle {

using Data::GvgBattle::EndType;
using Data::GvgBattle::GvgType;

class GvgBattleSiegeEnemyManager;
class GvgRecoverySpPlayView;
class GvgStageAvatars;
class GvgStageCameraRoot;

// The stage of a guild battle: cameras, background, ships, the members of both guilds, and the hunt for SP. It decides
// nothing: the screen and the battle's states call it, and it reports to the screen (IGvgBattlePlayEventHandler).
class GvgBattlePlayManager : public Component, public EventHandler::GvgBattle::IGvgBattleStage {
 public:
  using GvgBattleGuildMemberModel = Model::GvgBattle::GvgBattleGuildMemberModel;
  using GvgBattleSystemScheduleInfoRes = Net::Socket::GvgBattle::Response::GvgBattleSystemScheduleInfoRes;
  using GvgBattleUserActRes = Net::Socket::GvgBattle::Response::GvgBattleUserActRes;
  using GuildShip = Ref<GvgBattleSiegeEnemyManager>;
  static constexpr int viewMemberCount = 15;  // a member of a higher rank is not shown
  static constexpr float characterSpineSize = 0.7f;
  static constexpr float actionDelayTime = 4;

  GvgBattlePlayManager();
  ~GvgBattlePlayManager() override;

  // The screen sets these when it is sent the instance.
  GvgType gvgType{};
  bool IsSpectate{};
  bool IsVOZTournament{};

  // The start.
  void Init(int backgroundType, int recoverySiegeBackgroundType, Callback<> callback);
  void ExecutePlay(Ptr<Model::User::UserModel> userModel, bool isReplayMiddlePlay, Callback<> resetActionForMiddle,
                   bool isVOZTournament);
  int NeedOpeningTime() const;  // seconds
  void BackgroundOpen();
  void BackgroundOpenDisable(bool enable, bool isCompleteAction);
  void CharacterScaleUp();  // until then nobody is seen
  void StartStageDisplay();

  // Places and sides.
  void CharacterPositionCheck(GvgBattleSiegeMode siegeMode);
  void OnPlayPositionChange(const std::vector<GvgBattleGuildMemberModel>& members,
                            Callback<const GvgBattleGuildMemberModel&> callback);
  void HideCharacter(Direction direction);
  void ShowOwnCharacter();
  void ShowChangePosCharacterForReplay(Direction direction, const std::vector<int>& changeUserIds);
  Routine WaitActionAsync(Callback<> callback);  // until nobody moves
  void OnAddMember(int userId);
  void EnemyHideForFailSafe();

  // Cameras and effects.
  float PlayCameraFieldOfView() const;
  void ScreenCameraShakeWithTime(float term) override;
  void CameraZoom(Vector3 attackerPos);
  bool ZoomCheck() const;
  void CameraMoveSpRecovery();
  void ActivateOtherCameras(bool set);
  void RevivalBackgroundActivate(bool enable);
  void SetEffect(Ref<SceneObject> effect);
  bool EffectHideTimeCheck() const override;  // false during the first second, in which nothing is played
  Ray TouchPositionRay(Vector2 screenPoint) const;
  Vector3 GetTargetPositionAtFrontCamera(Vector3 place) const;
  bool GetTargetPosition(int receivedUserId, ActionFlag actionFlag, Callback<Vector3> callback);
  void ResetBuffType();
  Ref<SceneObject> SiegeDamagePos() const;
  GuildShip GetGvgSiegeEnemyManagerBySiegeMode() const;

  // Actions.
  void OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res, GvgBattleSiegeMode siegeMode, SupportRate rate);
  Routine OnUserActField(GvgBattleUserActRes data, Callback<> callbackUi = {});
  Routine OnUserActSiege(GvgBattleUserActRes data, SupportRate rate, Callback<> callbackUi = {});
  Routine OnUserActRecovery(GvgBattleUserActRes data, Callback<> callbackUi = {});
  void OnArtAct(const Data::GvgBattle::GvgBattleStartArtData& data);
  Routine OnUltimateArtAct(Data::GvgBattle::GvgBattleStartUltimateArtData data);
  Routine SummonStartAffect(std::vector<Data::GvgBattle::GvgBattleArtInfluenceData> artData);
  void PlayArtVoice();
  void CounterShieldEffectSetup(GvgBattleSiegeMode siegeMode);
  void SetInferiorityAndCloseCombatEffect(GvgBattleSiegeMode siegeMode);
  void CharacterDie(int userId);
  void ViewCharacterCoolTimeGauge();
  void SkillNameView(int rare, const std::string& skillName) override;
  void ShowSiegeDamage(int attackDamage, bool isMyCharacter) override;
  void SiegeDamage() override;
  void SiegeDestroy(Callback<> createEffect);
  void StopSeGvgMoveGuildShipWind();
  void ViewChatTextInStage(int userID, const std::string& val, const Model::Chat::ChatStampMstModel& stampModel,
                           int type);

  // Another deck.
  Routine ChangeCharacter(int userId, int afterCharacterMstId);
  Routine SpRecoveryChangeCharacter(int userId, int afterCharacterMstId);
  Routine NotChangeCharacterEffectOnly(int userId);
  void OnUserActSetWeapon(const Model::Card::CardModel& cardModel, int userId);
  void OnUserActChangeSpModeCharacter(const Model::Card::CardModel& cardModel);

  // Targets.
  void ChangeOwnTarget(int memberRank, bool isOwn);
  void CharacterTargetMarkClear();
  void SetShowTargetInReplay(bool isOnOwnTargetLine, bool isOnEnemyTargetLine);

  // The hunt for SP.
  bool SpModeCheck() const override;  // it covers the stage
  void OpenSpRecovery();
  void CloseSpRecovery(GvgBattleSiegeMode siegeMode, bool isEnd);
  void AddSpValue(int val);             // below 0: the server has booked so many
  void TakeBackSpReport(int reported);  // the server has refused them
  void OnGetSpRecoveryWaveInfo(const Net::Http::GvgBattle::GvgBattleGetSpRecoveryWaveInfoRes& res);

  // The changes of mode. Each calls back once, when everybody stands where the mode wants them.
  void SetBattleModeFieldInitializable();
  Routine SetBattleModeSiegeInitializable(Callback<> callback);
  Routine SetBattleModeRecoveryInitializable(Callback<> callback, Callback<> ownGuildShipDestroyEffectAction);
  Routine SetBattleModeSiegeFromField(Callback<> callback);
  Routine SetBattleModeEnemySiegeFromField(Callback<> callback);
  Routine SetBattleModeRecoveryFromField(Callback<> callback, Callback<> ownGuildShipDestroyEffectAction);
  Routine SetBattleModeFieldFromSiege(Callback<> callback);
  Routine SetBattleModeFieldFromEnemySiege(Callback<> callback);
  Routine SetBattleModeFieldFromRecovery(Callback<> callback);
  Routine FrontPositionReset(GvgBattleSiegeMode newType, Callback<> callback = {});

  // The end, and the crowd of the championship.
  void ResultMotion(EndType endType);
  bool IsEndBattle() const override;
  void BadStateMotion();
  void SetSupportGreed(SupportRate rate);
  void DisplayBackAttackSupportGreed(bool enable);

  // For developers: these hide a part of the stage, or show it again.
  void PlayCameraOffForDebug();
  void PlayAvatarOffForDebug();
  void PlayStatusOffForDebug();
  void BackgroundBigOffForDebug();
  void BackgroundEffectOffForDebug();
  void BackgroundObjectOffForDebug();

 private:
  using Avatar = Ref<View::Character::CharacterActionView>;
  using Avatars = std::vector<Avatar>;
  using Condition = std::function<bool()>;
  using Influence = Data::GvgBattle::GvgBattleUserActInfluenceData;
  struct Progress;
  struct FrontRowCourse;
  struct OtherSideCourse;

  void OnCreate() override;
  void OnStart() override;

  Routine LoadPictures(int recoverySiegeBackgroundType);
  void RefreshGuildIds();
  bool IsOwnFront() const;
  void CharacterPositionReset();
  void MoveOwnerTo(const GvgBattleGuildMemberModel& member, Callback<const GvgBattleGuildMemberModel&> callback);
  void MoveToFormation(const Avatar& avatar, bool isMirrored, const std::shared_ptr<int>& moving);
  void EndCameraZoom();
  void SetSliding(bool enable) const;
  // A copy of a template that covers the whole stage or stands on it; none of none.
  Ref<SceneObject> AddEffect(const Ref<SceneObject>& original) const;

  void ShowFieldRecord(const GvgBattleUserActRes& data, int index, Direction direction);
  void ShowSiegeRecord(const Influence& record, SupportRate rate);
  Avatar ActorOf(const Influence& record) const;
  Avatar ReceiverOf(const Influence& record) const;
  void ShowUltimateBuff(const Data::GvgBattle::GvgBattleUltimateArtValue& art, GvgBattleSiegeMode siegeMode);
  void ShowInferiority(float enemyShare, bool isField);
  void StopInferiority();
  Ref<SceneObject> AddAppearEffect(const Avatar& avatar) const;
  Routine Appear(Avatar avatar, Ref<SceneObject> effect);
  void MoveHunt(float scale, float depth, Callback<> arrived);

  void UseFormationOfOwnRow();
  void LeanCamera(float side, float seconds);
  void PlaceFrontCamera(float seconds);
  Routine StraightenCamera(float delay);
  Routine ChangeToSiege(bool isEnemySiege, bool isAtOnce, Callback<> callback);
  Routine ChangeToRecovery(bool isAtOnce, Callback<> callback, Callback<> ownGuildShipDestroyEffectAction);
  Routine ChangeFromSiege(GuildShip ship, Callback<> callback);
  Routine ChangeFrontRow(FrontRowCourse course, Condition isReady, Callback<> callback);
  Routine ChangeOtherSide(OtherSideCourse course, Condition isReady, Callback<> callback);
  Routine DeadDisappearToSiege(bool isOurSide, Callback<> callback);
  Routine TransportFrontRowToField(float delay, Condition isReady, Callback<> callback);
  Callback<> CreateOwnGuildShipDestroyEffect(Callback<> ownGuildShipDestroyEffectAction);

  WIRED_AS(GvgStageCameraRoot, cameraRoot, "SceneCameraRoot");
  WIRED(SceneObject, backSpriteRoot);
  WIRED(View::GvgBattle::GvgBattleBackgroundRevivalView, backgroundRevival);
  WIRED_AS(GvgStageAvatars, avatars, "frontSpriteRoot");
  WIRED(SceneObject, sceneEffectRoot);
  WIRED(GvgBattleSiegeEnemyManager, gvgSiegeEnemyManager);      // of the enemy, which the own guild besieges
  WIRED(GvgBattleSiegeEnemyManager, gvgSiegeFromEnemyManager);  // the own one, in the mirrored picture
  WIRED(GvgBattleSiegeEnemyManager, gvgRivivalShip);            // the own one, while the guild recovers
  WIRED(SceneObject, spModeContainerRoot);
  WIRED(GvgRecoverySpPlayView, spRecoveryMode);
  WIRED_TEMPLATE(DataAsset::GvgBattleResourceData, gvgBattleResourceData);
  WIRED(SceneObject, ownTargetCancel);
  WIRED(SceneObject, enemyTargetCancel);

  Ref<View::Background::BackgroundBase> background;
  Ptr<Model::User::UserModel> userModel;
  int ownGuildId{}, enemyGuildId{};
  CharacterPositionMap unitPositionMap{};  // in which the own side stands
  bool effectViewCheck{}, isEndBattle{}, isZooming{}, buffType{};
  bool spModeCheck{}, spModeScaleDeforming{};  // the second until the hunt has gone again
  float cameraLean{};                          // to the right in a siege, to the left in the enemy's
  ActionFlag flagCheck{};                      // under which the last art's values were shown
  std::vector<Tween> rootScaling, huntMove;
};

}  // namespace Varek::Manager::GvgBattle

namespace Varek {
using Manager::GvgBattle::GvgBattlePlayManager;
}  // namespace Varek
