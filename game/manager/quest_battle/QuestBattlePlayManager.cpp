/*
 * Defines the members of QuestBattlePlayManager that the battle calls for the stage: camera,
 * characters, waves, bosses, chat and lethal arts. Each body passes its own qualified name to
 * PENDING and touches no member of the class, so there is no shared state and no order of calls to
 * keep among them here. Members with a result then return a value-initialized one, and those that
 * return a Routine end with co_return.
 */
#include "game/manager/quest_battle/QuestBattlePlayManager.h"

namespace Varek::Manager::QuestBattle {

void QuestBattlePlayManager::Init() { PENDING("QuestBattlePlayManager::Init"); }

void QuestBattlePlayManager::ExecutePlay(std::function<bool()> loadEndFun, Callback<> enemyCallback) {
  PENDING("QuestBattlePlayManager::ExecutePlay");
}

void QuestBattlePlayManager::PreloadEffect() { PENDING("QuestBattlePlayManager::PreloadEffect"); }

bool QuestBattlePlayManager::IsFinishAvatarInit() const {
  PENDING("QuestBattlePlayManager::IsFinishAvatarInit");
  // The braces value-initialize whatever the return type is, here to false. The other queries in
  // this file use the same form, so changing a return type needs no change to this line.
  return {};
}

float QuestBattlePlayManager::PlayCameraFieldOfView() const {
  PENDING("QuestBattlePlayManager::PlayCameraFieldOfView");
  // Comes out as 0 for a float, which is no usable angle of view, so a caller should not divide by
  // it.
  return {};
}

bool QuestBattlePlayManager::CheckAnyCameraZoom() const {
  PENDING("QuestBattlePlayManager::CheckAnyCameraZoom");
  return {};
}

void QuestBattlePlayManager::ScreenCameraShakeWithTime(float term) {
  PENDING("QuestBattlePlayManager::ScreenCameraShakeWithTime");
}

Ray QuestBattlePlayManager::TouchPositionRay(Vector2 screenPoint) const {
  PENDING("QuestBattlePlayManager::TouchPositionRay");
  return {};
}

Vector3 QuestBattlePlayManager::FrontspriteWorldToScreen(Vector3 place) const {
  PENDING("QuestBattlePlayManager::FrontspriteWorldToScreen");
  return {};
}

Vector3 QuestBattlePlayManager::GetTargetPositionAtFrontCamera(Vector3 place) const {
  PENDING("QuestBattlePlayManager::GetTargetPositionAtFrontCamera");
  return {};
}

void QuestBattlePlayManager::ScreenAroundDarkEffect(Ref<SceneObject> effectBlack, Vector3 pos) {
  PENDING("QuestBattlePlayManager::ScreenAroundDarkEffect");
}

void QuestBattlePlayManager::SetEffect(Ref<SceneObject> effect) { PENDING("QuestBattlePlayManager::SetEffect"); }

void QuestBattlePlayManager::SetFrontScreenEffect(Ref<SceneObject> effect) {
  PENDING("QuestBattlePlayManager::SetFrontScreenEffect");
}

// Both lists are taken by value. A coroutine copies such parameters into its own frame, so they
// stay valid if it is suspended and the caller's lists are gone; references would not.
Routine QuestBattlePlayManager::RhsNormalEnemyInit(
    float startSize, std::vector<QuestBattleMemberModel> enemies,
    std::vector<Ptr<Data::QuestBattle::QuestBattleEnemyRewardRecord>> rewards, Callback<> callback) {
  PENDING("QuestBattlePlayManager::RhsNormalEnemyInit");
  // This is what makes the body a coroutine. Without any co_return or co_await it would be a plain
  // function that runs off its end without returning a Routine, which is undefined behaviour.
  co_return;
}

void QuestBattlePlayManager::ReinforcedEnemyAppear(int userId) {
  PENDING("QuestBattlePlayManager::ReinforcedEnemyAppear");
}

bool QuestBattlePlayManager::IsAliveInMemberRank(int memberRank) const {
  PENDING("QuestBattlePlayManager::IsAliveInMemberRank");
  return {};
}

int QuestBattlePlayManager::LiveEnemyCount() const {
  PENDING("QuestBattlePlayManager::LiveEnemyCount");
  // Comes out as 0, which a caller cannot tell from a stage without living enemies.
  return {};
}

Routine QuestBattlePlayManager::OnWaveChange(Callback<> callback, bool isWaveMove) {
  PENDING("QuestBattlePlayManager::OnWaveChange");
  // Needed for the body to count as a coroutine, as in RhsNormalEnemyInit.
  co_return;
}

void QuestBattlePlayManager::DestroyCharacterByUserId(int userId, Callback<> callback) {
  PENDING("QuestBattlePlayManager::DestroyCharacterByUserId");
}

void QuestBattlePlayManager::QuestCharacterDie(bool isOwn, int userId, bool isLastWave) {
  PENDING("QuestBattlePlayManager::QuestCharacterDie");
}

void QuestBattlePlayManager::QuestCharacterLive(bool isOwn, int userId) {
  PENDING("QuestBattlePlayManager::QuestCharacterLive");
}

void QuestBattlePlayManager::CharacterAllRevival() { PENDING("QuestBattlePlayManager::CharacterAllRevival"); }

Routine QuestBattlePlayManager::ShowJoinRoomMember(int userId) {
  PENDING("QuestBattlePlayManager::ShowJoinRoomMember");
  co_return;
}

void QuestBattlePlayManager::SetIdleAnimation() { PENDING("QuestBattlePlayManager::SetIdleAnimation"); }

void QuestBattlePlayManager::ClearStageWinningMotion(Config::Battle::StoryDisplayType storyDisplayType,
                                                     int artWaveMstId, int artMstId) {
  PENDING("QuestBattlePlayManager::ClearStageWinningMotion");
}

void QuestBattlePlayManager::ViewCharacterCoolTimeGauge(float coolTime) {
  PENDING("QuestBattlePlayManager::ViewCharacterCoolTimeGauge");
}

// A plain function may take the data by reference, since it is done with it on return. Anything
// that is to be used later, such as in a task, has to be copied first.
void QuestBattlePlayManager::OnSystemScheduleInfo(
    const Net::Socket::QuestBattle::Response::QuestBattleSystemScheduleInfoRes& data) {
  PENDING("QuestBattlePlayManager::OnSystemScheduleInfo");
}

// Takes the data by value, unlike OnSystemScheduleInfo, because a coroutine can still be running
// when the caller's copy is gone.
Routine QuestBattlePlayManager::OnUserAct(QuestBattleUserActRes data, Callback<> uiCallback) {
  PENDING("QuestBattlePlayManager::OnUserAct");
  co_return;
}

void QuestBattlePlayManager::OnArtAct(const Data::QuestBattle::QuestBattleStartArtData& data) {
  PENDING("QuestBattlePlayManager::OnArtAct");
}

// By value for the same reason as in OnUserAct: the list has to live as long as the coroutine.
Routine QuestBattlePlayManager::SummonStartAffect(std::vector<Data::QuestBattle::QuestBattleArtInfluenceData> artData) {
  PENDING("QuestBattlePlayManager::SummonStartAffect");
  co_return;
}

void QuestBattlePlayManager::ChangeOwnTarget(int memberRank, bool isOwn) {
  PENDING("QuestBattlePlayManager::ChangeOwnTarget");
}

bool QuestBattlePlayManager::GetTargetPosition(int receivedUserId, ActionFlag actionFlag, Callback<Vector3> callback,
                                               bool isMainCharacter) {
  PENDING("QuestBattlePlayManager::GetTargetPosition");
  // Comes out as false. The position itself has its own way out, the callback that takes a
  // Vector3.
  return {};
}

void QuestBattlePlayManager::OnSpineEventKeyCheck(const std::string& keyName, int userId) {
  PENDING("QuestBattlePlayManager::OnSpineEventKeyCheck");
}

void QuestBattlePlayManager::PlayArtVoice() { PENDING("QuestBattlePlayManager::PlayArtVoice"); }

void QuestBattlePlayManager::GetRewardItem(Ref<SceneObject> target, int rewardValue, float viewSize) {
  PENDING("QuestBattlePlayManager::GetRewardItem");
}

void QuestBattlePlayManager::ConversationEnd(int userId, bool isLastWave, int artWaveMstId, int artMstId) {
  PENDING("QuestBattlePlayManager::ConversationEnd");
}

void QuestBattlePlayManager::ViewChatTextInStage(int userId, const std::string& text,
                                                 const Model::Chat::ChatStampMstModel& stampModel, int type) {
  PENDING("QuestBattlePlayManager::ViewChatTextInStage");
}

void QuestBattlePlayManager::PlayBossAppear(int statusCheck) { PENDING("QuestBattlePlayManager::PlayBossAppear"); }

void QuestBattlePlayManager::ShowBossSpine(int targetID, float animTime, float spineDelayTime, float statusDelayTime,
                                           Callback<> callback) {
  PENDING("QuestBattlePlayManager::ShowBossSpine");
}

void QuestBattlePlayManager::BossChangeOrDieZoomUp(int userId, float inTime, float backTime) {
  PENDING("QuestBattlePlayManager::BossChangeOrDieZoomUp");
}

void QuestBattlePlayManager::ZoomEnd(float delay, Callback<> callback) { PENDING("QuestBattlePlayManager::ZoomEnd"); }

void QuestBattlePlayManager::QuestBossModeChangeEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType,
                                                       float waitTime) {
  PENDING("QuestBattlePlayManager::QuestBossModeChangeEffect");
}

void QuestBattlePlayManager::QuestBossAuraEffect(Ref<QuestCharacterStatusUiView> characterStatus, int modeType) {
  PENDING("QuestBattlePlayManager::QuestBossAuraEffect");
}

bool QuestBattlePlayManager::IsBossInCharacterActionList() const {
  PENDING("QuestBattlePlayManager::IsBossInCharacterActionList");
  return {};
}

int QuestBattlePlayManager::LiveBossCount() const {
  PENDING("QuestBattlePlayManager::LiveBossCount");
  return {};
}

// Both callbacks are held by value in the frame of the coroutine. What they capture still has to
// live for as long as it may call them.
Routine QuestBattlePlayManager::PlayGrayScaleNoise(Callback<> skillNameView,
                                                   ChainChange changeImageChainOnSummonButtonView) {
  PENDING("QuestBattlePlayManager::PlayGrayScaleNoise");
  co_return;
}

void QuestBattlePlayManager::StopGrayScaleNoise(bool isStageClear, ChainChange changeImageChainOnSummonButtonView) {
  PENDING("QuestBattlePlayManager::StopGrayScaleNoise");
}

bool QuestBattlePlayManager::IsRaidbossBattleNow() const {
  PENDING("QuestBattlePlayManager::IsRaidbossBattleNow");
  return {};
}

void QuestBattlePlayManager::RaidBossPartsDead(int userId) { PENDING("QuestBattlePlayManager::RaidBossPartsDead"); }

void QuestBattlePlayManager::RaidBossPartsAllDead() { PENDING("QuestBattlePlayManager::RaidBossPartsAllDead"); }

void QuestBattlePlayManager::RaidBossSpSkillFieldEffectPlay(int effectType) {
  PENDING("QuestBattlePlayManager::RaidBossSpSkillFieldEffectPlay");
}

void QuestBattlePlayManager::FocusInvalid() { PENDING("QuestBattlePlayManager::FocusInvalid"); }

void QuestBattlePlayManager::ScreenCameraShakeWithTimeByRaid(float term) {
  PENDING("QuestBattlePlayManager::ScreenCameraShakeWithTimeByRaid");
}

// The value is only borrowed for the call, here and in the other lethal art members. Whatever
// outlasts the call needs its own copy.
void QuestBattlePlayManager::OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtPreEffect");
}

void QuestBattlePlayManager::OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtStart");
}

void QuestBattlePlayManager::OnLethalArtCountdown() { PENDING("QuestBattlePlayManager::OnLethalArtCountdown"); }

void QuestBattlePlayManager::OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtBlockSuccess");
}

void QuestBattlePlayManager::OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtBlockFailure");
}

void QuestBattlePlayManager::OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory) {
  PENDING("QuestBattlePlayManager::OnLethalArtEffect");
}

void QuestBattlePlayManager::OnLethalArtEnd() { PENDING("QuestBattlePlayManager::OnLethalArtEnd"); }

}  // namespace Varek::Manager::QuestBattle
