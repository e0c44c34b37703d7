/*
 * Announces itself to the current screen when it is created, and from then on answers that
 * screen's calls about the stage of a guild battle. The calls come in three shapes: plain ones
 * that return at once, questions that answer with a value, and routines that the caller can wait
 * for. Where a routine takes a general completion callback, it runs before the routine ends, so
 * whoever waits for the routine finds the callback's work already done. Apart from construction
 * and OnCreate, the methods pass through NotYet first.
 */
#include "game/manager/gvg_battle/GvgBattlePlayManager.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

namespace Varek::Manager::GvgBattle {

// Two scene names lead to the same class, so a change here touches both stages.
SCENE("GvgBattlePlay", GvgBattlePlayManager);
SCENE("GvgBattlePlayVer2", GvgBattlePlayManager);

namespace {

// Being in an unnamed namespace, it is private to this file; other files of the same namespace can
// have a NotYet with a text of their own without a clash when linking.
void NotYet() { PENDING("shows the stage of a guild battle"); }

}  // namespace

// Constructor and destructor are defaulted here and not in the header. That lets a class own
// objects whose types its header only declares, as long as they are complete at this point.
GvgBattlePlayManager::GvgBattlePlayManager() = default;
GvgBattlePlayManager::~GvgBattlePlayManager() = default;

// The screen gets its pointer to this object here and not by searching for it. The message goes to
// the screen that is current at this moment, and its handler runs while the object is still being
// created.
void GvgBattlePlayManager::OnCreate() {
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnSendInstance(this); });
}

// The callback is run before Init returns, so a caller must have its own state ready before the
// call. An empty callback is allowed, here and wherever one is tested before use.
void GvgBattlePlayManager::Init(int backgroundType, int recoverySiegeBackgroundType, Callback<> callback) {
  NotYet();
  if (callback) callback();
}
// resetActionForMiddle is not run from here, so nothing may depend on it as a sign that the play
// has begun.
void GvgBattlePlayManager::ExecutePlay(Ptr<Model::User::UserModel> userModel, bool isReplayMiddlePlay,
                                       Callback<> resetActionForMiddle, bool isVOZTournament) {
  NotYet();
}
int GvgBattlePlayManager::NeedOpeningTime() const {
  NotYet();
  // Empty braces give the zero of the return type: here 0, and false in the checks further down.
  return {};
}
void GvgBattlePlayManager::BackgroundOpen() { NotYet(); }
void GvgBattlePlayManager::BackgroundOpenDisable(bool enable, bool isCompleteAction) { NotYet(); }
void GvgBattlePlayManager::CharacterScaleUp() { NotYet(); }
void GvgBattlePlayManager::StartStageDisplay() { NotYet(); }
void GvgBattlePlayManager::CharacterPositionCheck(GvgBattleSiegeMode siegeMode) { NotYet(); }
// The members come by reference and are not kept, so the list needs to live only as long as the
// call. The callback is not run for any of them.
void GvgBattlePlayManager::OnPlayPositionChange(const std::vector<GvgBattleGuildMemberModel>& members,
                                                Callback<const GvgBattleGuildMemberModel&> callback) {
  NotYet();
}
void GvgBattlePlayManager::HideCharacter(Direction direction) { NotYet(); }
void GvgBattlePlayManager::ShowOwnCharacter() { NotYet(); }
void GvgBattlePlayManager::ShowChangePosCharacterForReplay(Direction direction, const std::vector<int>& changeUserIds) {
  NotYet();
}
// The callback runs first and the routine ends after it. A caller can therefore use either one as
// the signal, but doing the same follow-up work in both would do it twice.
Routine GvgBattlePlayManager::WaitActionAsync(Callback<> callback) {
  NotYet();
  if (callback) callback();
  // Nothing is awaited here, so it is co_return that makes the function a coroutine. Without it
  // the body would have to return a Routine itself, and running off its end would be undefined
  // behaviour.
  co_return;
}
void GvgBattlePlayManager::OnAddMember(int userId) { NotYet(); }
void GvgBattlePlayManager::EnemyHideForFailSafe() { NotYet(); }
float GvgBattlePlayManager::PlayCameraFieldOfView() const {
  NotYet();
  return {};
}
void GvgBattlePlayManager::ScreenCameraShakeWithTime(float term) { NotYet(); }
void GvgBattlePlayManager::CameraZoom(Vector3 attackerPos, Direction direction) { NotYet(); }
bool GvgBattlePlayManager::ZoomCheck() const {
  NotYet();
  return {};
}
void GvgBattlePlayManager::CameraMoveSpRecovery() { NotYet(); }
void GvgBattlePlayManager::ActivateOtherCameras(bool set) { NotYet(); }
void GvgBattlePlayManager::RevivalBackgroundActivate(bool enable) { NotYet(); }
void GvgBattlePlayManager::SetEffect(Ref<SceneObject> effect) { NotYet(); }
bool GvgBattlePlayManager::EffectHideTimeCheck() const {
  NotYet();
  return {};
}
// The answer does not depend on screenPoint: it is a Ray made from empty braces.
Ray GvgBattlePlayManager::TouchPositionRay(Vector2 screenPoint) const {
  NotYet();
  return {};
}
Vector3 GvgBattlePlayManager::GetTargetPositionAtFrontCamera(Vector3 place) const {
  NotYet();
  return {};
}
// The position would come through the callback and not through the return value. The false
// returned here goes with a callback that was not run, so a caller must not read a position it
// expected to be filled in.
bool GvgBattlePlayManager::GetTargetPosition(int receivedUserId, ActionFlag actionFlag, Callback<Vector3> callback) {
  NotYet();
  return {};
}
void GvgBattlePlayManager::ResetBuffType() { NotYet(); }
// The reference returned is an empty one; test it before use. The same goes for the guild ship
// that the next getter gives.
Ref<SceneObject> GvgBattlePlayManager::SiegeDamagePos() const {
  NotYet();
  return {};
}
GvgBattlePlayManager::GuildShip GvgBattlePlayManager::GetGvgSiegeEnemyManagerBySiegeMode() const {
  NotYet();
  return {};
}
void GvgBattlePlayManager::OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res,
                                                GvgBattleSiegeMode siegeMode) {
  NotYet();
}
// The data comes by value, as a coroutine keeps its parameters in its own frame. A reference could
// outlive the caller's object as soon as the routine is suspended. callbackUi lets the display
// carry on, and runs before the routine ends.
Routine GvgBattlePlayManager::OnUserActField(GvgBattleUserActRes data, Callback<> callbackUi) {
  NotYet();
  if (callbackUi) callbackUi();
  co_return;
}
Routine GvgBattlePlayManager::OnUserActSiege(GvgBattleUserActRes data, SupportRate rate, Callback<> callbackUi) {
  NotYet();
  if (callbackUi) callbackUi();
  co_return;
}
Routine GvgBattlePlayManager::OnUserActRecovery(GvgBattleUserActRes data, Callback<> callbackUi) {
  NotYet();
  if (callbackUi) callbackUi();
  co_return;
}
void GvgBattlePlayManager::OnArtAct(const Data::GvgBattle::GvgBattleStartArtData& data) { NotYet(); }
// There is no callback here, nor in SummonStartAffect: the end of the routine is the only signal,
// so a caller that needs the order must wait for it.
Routine GvgBattlePlayManager::OnUltimateArtAct(Data::GvgBattle::GvgBattleStartUltimateArtData data) {
  NotYet();
  co_return;
}
Routine GvgBattlePlayManager::SummonStartAffect(std::vector<Data::GvgBattle::GvgBattleArtInfluenceData> artData) {
  NotYet();
  co_return;
}
void GvgBattlePlayManager::PlayArtVoice() { NotYet(); }
void GvgBattlePlayManager::CounterShieldEffectSetup(GvgBattleSiegeMode siegeMode) { NotYet(); }
void GvgBattlePlayManager::SetInferiorityAndCloseCombatEffect(GvgBattleSiegeMode siegeMode) { NotYet(); }
void GvgBattlePlayManager::CharacterDie(int userId) { NotYet(); }
void GvgBattlePlayManager::ViewCharacterCoolTimeGauge() { NotYet(); }
void GvgBattlePlayManager::SkillNameView(int rare, const std::string& skillName) { NotYet(); }
void GvgBattlePlayManager::ShowSiegeDamage(int attackDamage, bool isMyCharacter) { NotYet(); }
void GvgBattlePlayManager::SiegeDamage() { NotYet(); }
// createEffect is left uncalled, unlike the completion callbacks of the routines.
void GvgBattlePlayManager::SiegeDestroy(Callback<> createEffect) { NotYet(); }
void GvgBattlePlayManager::StopSeGvgMoveGuildShipWind() { NotYet(); }
void GvgBattlePlayManager::ViewChatTextInStage(int userID, const std::string& val,
                                               const Model::Chat::ChatStampMstModel& stampModel, int type) {
  NotYet();
}
// Both ids are plain values, so they stay valid however long the caller holds the routine.
Routine GvgBattlePlayManager::ChangeCharacter(int userId, int afterCharacterMstId) {
  NotYet();
  co_return;
}
Routine GvgBattlePlayManager::SpRecoveryChangeCharacter(int userId, int afterCharacterMstId) {
  NotYet();
  co_return;
}
Routine GvgBattlePlayManager::NotChangeCharacterEffectOnly(int userId) {
  NotYet();
  co_return;
}
void GvgBattlePlayManager::OnUserActSetWeapon(const Model::Card::CardModel& cardModel, int userId) { NotYet(); }
void GvgBattlePlayManager::OnUserActChangeSpModeCharacter(const Model::Card::CardModel& cardModel) { NotYet(); }
void GvgBattlePlayManager::ChangeOwnTarget(int memberRank, bool isOwn) { NotYet(); }
void GvgBattlePlayManager::CharacterTargetMarkClear() { NotYet(); }
void GvgBattlePlayManager::SetShowTargetInReplay(bool isOnOwnTargetLine, bool isOnEnemyTargetLine) { NotYet(); }
bool GvgBattlePlayManager::SpModeCheck() const {
  NotYet();
  return {};
}
void GvgBattlePlayManager::OpenSpRecovery() { NotYet(); }
void GvgBattlePlayManager::CloseSpRecovery(GvgBattleSiegeMode siegeMode, bool isEnd) { NotYet(); }
void GvgBattlePlayManager::AddSpValue(int val) { NotYet(); }
void GvgBattlePlayManager::OnGetSpRecoveryWaveInfo(const Net::Http::GvgBattle::GvgBattleGetSpRecoveryWaveInfoRes& res) {
  NotYet();
}
void GvgBattlePlayManager::SetBattleModeFieldInitializable() { NotYet(); }
// This and the mode changes below share one pattern: the callback, if there is one, runs exactly
// once, and then the routine ends. Keep that order when changing one, since callers may chain the
// next step to either.
Routine GvgBattlePlayManager::SetBattleModeSiegeInitializable(Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
// Only the first callback reports completion. ownGuildShipDestroyEffectAction is a separate matter
// and is not run here; the same holds for SetBattleModeRecoveryFromField. Both have the same type,
// so swapping them would compile without a word.
Routine GvgBattlePlayManager::SetBattleModeRecoveryInitializable(Callback<> callback,
                                                                 Callback<> ownGuildShipDestroyEffectAction) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattlePlayManager::SetBattleModeSiegeFromField(Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattlePlayManager::SetBattleModeEnemySiegeFromField(Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattlePlayManager::SetBattleModeRecoveryFromField(Callback<> callback,
                                                             Callback<> ownGuildShipDestroyEffectAction) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattlePlayManager::SetBattleModeFieldFromSiege(Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattlePlayManager::SetBattleModeFieldFromEnemySiege(Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattlePlayManager::SetBattleModeFieldFromRecovery(Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
// Also answers through its callback before it ends, whatever newType is.
Routine GvgBattlePlayManager::FrontPositionReset(GvgBattleSiegeMode newType, Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
void GvgBattlePlayManager::ResultMotion(EndType endType) { NotYet(); }
// Takes no account of an earlier ResultMotion: the answer is false before and after it.
bool GvgBattlePlayManager::IsEndBattle() const {
  NotYet();
  return {};
}
void GvgBattlePlayManager::BadStateMotion() { NotYet(); }
void GvgBattlePlayManager::SetSupportGreed(SupportRate rate) { NotYet(); }
void GvgBattlePlayManager::DisplayBackAttackSupportGreed(bool enable) { NotYet(); }
void GvgBattlePlayManager::PlayCameraOffForDebug() { NotYet(); }
void GvgBattlePlayManager::PlayAvatarOffForDebug() { NotYet(); }
void GvgBattlePlayManager::PlayStatusOffForDebug() { NotYet(); }
void GvgBattlePlayManager::BackgroundBigOffForDebug() { NotYet(); }
void GvgBattlePlayManager::BackgroundEffectOffForDebug() { NotYet(); }
void GvgBattlePlayManager::BackgroundObjectOffForDebug() { NotYet(); }

}  // namespace Varek::Manager::GvgBattle
