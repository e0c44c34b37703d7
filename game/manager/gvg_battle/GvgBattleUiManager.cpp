/*
 * Presents the display of a guild battle to the current screen and takes its calls about status,
 * buttons, points and mode. On creation it hands itself over, after which the screen can call it
 * directly. The three mode routines run their callback before they end, while the callbacks for a
 * death are separate and are not run here. Calls to start a summon go on to SummonCutinStart; the
 * search for an art's caller answers with nothing.
 */
#include "game/manager/gvg_battle/GvgBattleUiManager.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"

namespace Varek::Manager::GvgBattle {

// A battle, a replay, and for the championship's spectators and fighters.
SCENE("GvgBattleUIVer2", GvgBattleUiManager);
SCENE("GvgReplayUIVer2", GvgBattleUiManager);
SCENE("GvgVOZSupporterUIVer2", GvgBattleUiManager);
SCENE("GvgVOZPlayerUIVer2", GvgBattleUiManager);

namespace {

// The text names the display, to tell its reports from those of the stage and the ship. The
// function is local to this file.
void NotYet() { PENDING("shows the display of a guild battle"); }

}  // namespace

// Defaulted out of line, so the types of owned members have to be complete in this file and not
// for everyone who includes the header.
GvgBattleUiManager::GvgBattleUiManager() = default;
GvgBattleUiManager::~GvgBattleUiManager() = default;

// Several scenes use this class, and each display makes itself known in the same way. Since the
// handler runs inside OnCreate, it should not count on work that comes after creation.
void GvgBattleUiManager::OnCreate() {
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattleUiEventHandler>(
      [&](auto& screen) { screen.OnSendInstance(this); });
}

// The result is empty for whatever userId is given. A caller has to test it before reading the
// Caller inside, as reading an empty optional is undefined behaviour.
std::optional<GvgBattleUiManager::Caller> GvgBattleUiManager::FindArtCaller(int userId) const { return {}; }

// Passes on whose side it is and which art, but not userId, which has no influence on what is
// shown through this call.
void GvgBattleUiManager::StartSummonCutin(bool isOwn, int artMstId, int userId) { SummonCutinStart(isOwn, artMstId); }

void GvgBattleUiManager::ExecutePlay(Ptr<UserModel> userModel) { NotYet(); }
void GvgBattleUiManager::CheckBattleStart() { NotYet(); }
void GvgBattleUiManager::StartBattleFlag(bool isRealTimeSpectator) { NotYet(); }
void GvgBattleUiManager::DataUpdate(bool isInit) { NotYet(); }
void GvgBattleUiManager::MyDataUpdate(GvgBattleSiegeMode siegeMode, bool init) { NotYet(); }
// dieCallback is not a completion callback: it is not run here, so the caller must not wait for
// it.
void GvgBattleUiManager::OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res, GvgBattleSiegeMode siegeMode,
                                              StatusCallback dieCallback) {
  NotYet();
}
void GvgBattleUiManager::CounterVisiblePossible() { NotYet(); }
void GvgBattleUiManager::OnSequenceChangeAct() { NotYet(); }
void GvgBattleUiManager::OnAddMember(int userId) { NotYet(); }
// Answers false, so code that holds back while a window is open goes ahead.
bool GvgBattleUiManager::IsOpenAnyWindow() const {
  NotYet();
  return {};
}
// Gives an empty reference, as VOZChatTop does. Test it before calling into the view.
Ref<View::Chat::BattleChatTopView> GvgBattleUiManager::BattleChatTop() const {
  NotYet();
  return {};
}
Ref<View::Chat::VOZChatTopView> GvgBattleUiManager::VOZChatTop() const {
  NotYet();
  return {};
}
void GvgBattleUiManager::SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) { NotYet(); }
void GvgBattleUiManager::InstantiateStatusUi(Ref<CharacterActionView> characterAction, StatusCallback callback) {
  NotYet();
}
// References to scene objects are passed by value, so that the routine holds its own and does not
// depend on the caller's variables. FollowTarget does the same.
Routine GvgBattleUiManager::SetUiPosition(Ref<SceneObject> characterStatus, Ref<CharacterActionView> characterAction) {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::FollowTarget(Ref<SceneObject> rectTrans, Ref<SceneObject> target) {
  NotYet();
  co_return;
}
void GvgBattleUiManager::OnUserActUi(const GvgBattleUserActRes& data, StatusCallback dieCallback) { NotYet(); }
void GvgBattleUiManager::SetInfluenceDataToCharacterStatus(const Influences& influenceData) { NotYet(); }
void GvgBattleUiManager::LockUpdateHpData(const std::vector<int>& userIds) { NotYet(); }
// The ids need not match those of an earlier LockUpdateHpData: no record of locked users is kept
// in either call.
void GvgBattleUiManager::UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback) { NotYet(); }
void GvgBattleUiManager::OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback) {
  NotYet();
}
void GvgBattleUiManager::ChangeMemberTarget() { NotYet(); }
void GvgBattleUiManager::ChangeCharacterStatusWeaponIcon(int userId, int characterMstId) { NotYet(); }
Direction GvgBattleUiManager::GetScreenDirection() const {
  NotYet();
  // Empty braces give the enumeration's zero value, whichever direction that is, and not a
  // separate mark for no direction.
  return {};
}
void GvgBattleUiManager::SlideScreen(bool enable) { NotYet(); }
void GvgBattleUiManager::ActivateArrowButton(bool enable) { NotYet(); }
void GvgBattleUiManager::HeaderInit() { NotYet(); }
void GvgBattleUiManager::ActivateOtherCameras(bool set) { NotYet(); }
void GvgBattleUiManager::UiCameraOffForDebug() { NotYet(); }
void GvgBattleUiManager::SetBalloonIcon() { NotYet(); }
void GvgBattleUiManager::CreateSoulDischarge01Effect() { NotYet(); }
void GvgBattleUiManager::CreateSoulDischarge02Effect() { NotYet(); }
void GvgBattleUiManager::CreateSoulDischarge01LeftEffect() { NotYet(); }
void GvgBattleUiManager::ClearPopup() { NotYet(); }
// The callback runs once and before the end of the routine. Neither modeMenuTime nor waitFunc
// delays it, so work that needs the condition to hold must test that itself.
Routine GvgBattleUiManager::SetBattleModeField(bool isChange, float modeMenuTime, Condition waitFunc,
                                               Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
// The condition stands before isEnemySiege here, while SetBattleModeRecovery takes its callback
// before the condition. Check the order of the arguments when turning a call of one into a call of
// the other.
Routine GvgBattleUiManager::SetBattleModeSiege(bool isChange, Condition waitFunc, bool isEnemySiege,
                                               Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattleUiManager::SetBattleModeRecovery(bool isChange, Callback<> callback, Condition waitFunc) {
  NotYet();
  if (callback) callback();
  co_return;
}
// Without a callback, the end of the routine is what tells the caller to go on. That also holds
// for the other delays and for the three OnMyAction routines.
Routine GvgBattleUiManager::ModeMenuChangeWithDelay(float waitTime, bool view) {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::OtherModeStartAttackDelay(float waitTime) {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::OnMyActionField() {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::OnMyActionSiege() {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::OnMyActionRecovery() {
  NotYet();
  co_return;
}
void GvgBattleUiManager::NormalAttackButtonUse() { NotYet(); }
// getPos is a function handed in by the caller and is not called here, so hitPos is not converted.
void GvgBattleUiManager::SiegeShipTouchEffectView(Vector3 hitPos, ToFrontCamera getPos) { NotYet(); }
// False means that no action is reported as possible, whatever AllActionButtonActivate was last
// told.
bool GvgBattleUiManager::IsAvableActionCheck() const {
  NotYet();
  return {};
}
void GvgBattleUiManager::AllActionButtonActivate(bool active) { NotYet(); }
void GvgBattleUiManager::NormalActionButtonActivate(bool active) { NotYet(); }
void GvgBattleUiManager::ChangeRevivalButton() { NotYet(); }
Routine GvgBattleUiManager::autoMaskClear(float delay) {
  NotYet();
  co_return;
}
void GvgBattleUiManager::SpRecoveryMode(bool enable, bool isEnd) { NotYet(); }
void GvgBattleUiManager::SpRecoveryModeGetSp(int val) { NotYet(); }
// val comes by reference, which is enough for a plain function that keeps nothing. A routine would
// need its own copy.
void GvgBattleUiManager::SpRecoveryGetSp(const std::string& val, float typeSize, Ref<SceneObject> target) { NotYet(); }
Routine GvgBattleUiManager::SpRecoveryBackDelay(float delay) {
  NotYet();
  co_return;
}
void GvgBattleUiManager::SetSpRecoveryButton(bool interactable) { NotYet(); }
void GvgBattleUiManager::SetSpRecoveryButtonCoolTime(float coolTime) { NotYet(); }
void GvgBattleUiManager::SetSpModeCloseButton(bool interactable) { NotYet(); }
// Has ended by the time a waiting caller goes on, and gives no result: whether a window was open
// cannot be learned from it.
Routine GvgBattleUiManager::CloseWindowAsync() {
  NotYet();
  co_return;
}
// Both calls for points take the own guild first and the enemy second. As both are plain integers,
// the compiler does not notice when they are swapped.
void GvgBattleUiManager::UpdateGauge(int ownGuildPoint, int enemyGuildPoint) { NotYet(); }
void GvgBattleUiManager::UpdateTotalPointForRealTime(int ownGuildPoint, int enemyGuildPoint) { NotYet(); }
void GvgBattleUiManager::GuildShipHpCheck() { NotYet(); }
void GvgBattleUiManager::ShowSiegeDamage(int attackDamage, bool isMyCharacter) { NotYet(); }
void GvgBattleUiManager::LocalizeDownShipEffectImage() { NotYet(); }
void GvgBattleUiManager::UpdateVOZTelopText(const GvgBattleSystemScheduleInfoRes& res) { NotYet(); }
void GvgBattleUiManager::ResultEffectView(EndType endType, bool isRealTimePlay, bool isVOZTournament) { NotYet(); }
// Takes no argument and returns no value, so the caller learns only that it has ended.
Routine GvgBattleUiManager::ActivateResultButton() {
  NotYet();
  co_return;
}
void GvgBattleUiManager::SetResultTextForRealTime(bool isParticipant) { NotYet(); }
void GvgBattleUiManager::SetButtonsOffForRealTimeParticipant() { NotYet(); }
void GvgBattleUiManager::ActivateNotifyToGuileMemberButton(bool enable) { NotYet(); }
void GvgBattleUiManager::EndBattleForDebug() { NotYet(); }
void GvgBattleUiManager::GetBattleHistoryWithType(HistoryType type) { NotYet(); }
void GvgBattleUiManager::BattleLogInit(const Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes& data) { NotYet(); }

}  // namespace Varek::Manager::GvgBattle
