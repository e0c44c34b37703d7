/*
 * Defines the members of QuestBattleUiManager that the battle calls for its display: deck, status
 * bars, masks, announcements, conversations, chat and lethal arts. Each body passes its own
 * qualified name to PENDING and reads or writes no member, so nothing here depends on an earlier
 * call. Queries then return a value-initialized result, which is false, 0, an empty string or an
 * empty picture by their type. Members that return a Routine end with co_return, so callers can
 * await them like any other coroutine.
 */
#include "game/manager/quest_battle/QuestBattleUiManager.h"

namespace Varek::Manager::QuestBattle {

Routine QuestBattleUiManager::DeckCardAssetLoad(Callback<> callback) {
  PENDING("QuestBattleUiManager::DeckCardAssetLoad");
  // Without this the body would hold no coroutine keyword and would be a plain function that ends
  // without returning its Routine, which is undefined behaviour. The same goes for the other
  // Routine members of this file.
  co_return;
}

Routine QuestBattleUiManager::DeckArtAssetLoad(Callback<> callback) {
  PENDING("QuestBattleUiManager::DeckArtAssetLoad");
  co_return;
}

void QuestBattleUiManager::ExecutePlay(Ptr<UserModel> userModel) { PENDING("QuestBattleUiManager::ExecutePlay"); }

void QuestBattleUiManager::OnSystemScheduleInfo(StatusCallback dieCallback, bool isCoolTime) {
  PENDING("QuestBattleUiManager::OnSystemScheduleInfo");
}

void QuestBattleUiManager::TimeUpdate(TimeSpan remain, TimeSpan past) { PENDING("QuestBattleUiManager::TimeUpdate"); }

void QuestBattleUiManager::UpdateOwnSp(int currentSp, int maxSp) { PENDING("QuestBattleUiManager::UpdateOwnSp"); }

void QuestBattleUiManager::UpdateWaveNum(int currentWaveNum, int totalWaveNum) {
  PENDING("QuestBattleUiManager::UpdateWaveNum");
}

void QuestBattleUiManager::SetRewardCount(int rewardGold, int rewardSilver, int rewardBronze) {
  PENDING("QuestBattleUiManager::SetRewardCount");
}

void QuestBattleUiManager::UpdateReward(int addGold, int addSilver, int addBronze) {
  PENDING("QuestBattleUiManager::UpdateReward");
}

bool QuestBattleUiManager::IsOpenAnyWindow() const {
  PENDING("QuestBattleUiManager::IsOpenAnyWindow");
  // Value-initialized by the return type, so false here. The form stays valid if the type changes.
  return {};
}

bool QuestBattleUiManager::IsWaiting() const {
  PENDING("QuestBattleUiManager::IsWaiting");
  // Also false, so a caller that loops until the wait is over does not hang on this result.
  return {};
}

void QuestBattleUiManager::SwitchActiveAutoLapUI(bool isActive) {
  PENDING("QuestBattleUiManager::SwitchActiveAutoLapUI");
}

void QuestBattleUiManager::ChangeAiMode(bool aimode) { PENDING("QuestBattleUiManager::ChangeAiMode"); }

void QuestBattleUiManager::SetWaitingPeriod(float waitSeconds) { PENDING("QuestBattleUiManager::SetWaitingPeriod"); }

void QuestBattleUiManager::SetDisableAttackMaskFlag(DisableAttackMaskType type, bool flag) {
  PENDING("QuestBattleUiManager::SetDisableAttackMaskFlag");
}

void QuestBattleUiManager::ActivateMask() { PENDING("QuestBattleUiManager::ActivateMask"); }

void QuestBattleUiManager::SetScreenMask(bool on) { PENDING("QuestBattleUiManager::SetScreenMask"); }

Routine QuestBattleUiManager::PlayCountDownStart() {
  PENDING("QuestBattleUiManager::PlayCountDownStart");
  // Ends the coroutine without a value. Nothing is awaited before it, so the body itself never
  // suspends.
  co_return;
}

Routine QuestBattleUiManager::PlayWaveStart() {
  PENDING("QuestBattleUiManager::PlayWaveStart");
  co_return;
}

Routine QuestBattleUiManager::PlayBossAppear(int statusCheck) {
  PENDING("QuestBattleUiManager::PlayBossAppear");
  co_return;
}

Routine QuestBattleUiManager::PlayClear() {
  PENDING("QuestBattleUiManager::PlayClear");
  co_return;
}

Routine QuestBattleUiManager::PlayCrackQuestClear() {
  PENDING("QuestBattleUiManager::PlayCrackQuestClear");
  co_return;
}

Routine QuestBattleUiManager::PlayGameOverStart() {
  PENDING("QuestBattleUiManager::PlayGameOverStart");
  co_return;
}

Routine QuestBattleUiManager::PlayTimeOverStart() {
  PENDING("QuestBattleUiManager::PlayTimeOverStart");
  co_return;
}

Routine QuestBattleUiManager::PlayLoseStart() {
  PENDING("QuestBattleUiManager::PlayLoseStart");
  co_return;
}

Routine QuestBattleUiManager::PlayBattleEnd() {
  PENDING("QuestBattleUiManager::PlayBattleEnd");
  co_return;
}

Routine QuestBattleUiManager::PlayVictory() {
  PENDING("QuestBattleUiManager::PlayVictory");
  co_return;
}

void QuestBattleUiManager::ResetQuestClearAndHideCrackQuestClear() {
  PENDING("QuestBattleUiManager::ResetQuestClearAndHideCrackQuestClear");
}

void QuestBattleUiManager::StartFadeOut(float duration, float delay) { PENDING("QuestBattleUiManager::StartFadeOut"); }

void QuestBattleUiManager::PelqBossDeadWhiteFlashStart() {
  PENDING("QuestBattleUiManager::PelqBossDeadWhiteFlashStart");
}

void QuestBattleUiManager::ShowMessageText(const std::string& text) {
  PENDING("QuestBattleUiManager::ShowMessageText");
}

void QuestBattleUiManager::SkillNameView(bool isOwn, int rarity, const std::string& skillName) {
  PENDING("QuestBattleUiManager::SkillNameView");
}

void QuestBattleUiManager::NoUseArtSkillNameView() { PENDING("QuestBattleUiManager::NoUseArtSkillNameView"); }

void QuestBattleUiManager::SkillDetailInit(int skillMstId) { PENDING("QuestBattleUiManager::SkillDetailInit"); }

// The function is taken by value, so the caller's own object may go afterwards. Whatever it
// captures by reference still has to outlive its use.
void QuestBattleUiManager::SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) {
  PENDING("QuestBattleUiManager::SetTargetPositionAtFrontCameraDelegate");
}

void QuestBattleUiManager::InstantiateCharacterStatusUi(const QuestBattleMemberModel& memberModel,
                                                        Ref<QuestCharacterActionView> characterAction,
                                                        StatusCallback callback) {
  PENDING("QuestBattleUiManager::InstantiateCharacterStatusUi");
}

void QuestBattleUiManager::InstantiateEnemyStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                                    Ref<QuestCharacterActionView> characterAction,
                                                    StatusCallback callback) {
  PENDING("QuestBattleUiManager::InstantiateEnemyStatusUi");
}

void QuestBattleUiManager::InstantiateRaidBossStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                                       StatusCallback callback) {
  PENDING("QuestBattleUiManager::InstantiateRaidBossStatusUi");
}

void QuestBattleUiManager::InitCharacterStatus(int statusBarNum, int userId, SideType sideType) {
  PENDING("QuestBattleUiManager::InitCharacterStatus");
}

void QuestBattleUiManager::RetireMember(int userId) { PENDING("QuestBattleUiManager::RetireMember"); }

void QuestBattleUiManager::DestroyCharacterStatus(Ref<QuestCharacterStatusUiView> characterStatus) {
  PENDING("QuestBattleUiManager::DestroyCharacterStatus");
}

void QuestBattleUiManager::DestroyStatusByUserId(int userId) { PENDING("QuestBattleUiManager::DestroyStatusByUserId"); }

void QuestBattleUiManager::SetInfluenceDataToCharacterStatus(const QuestBattleUserActRes& data) {
  PENDING("QuestBattleUiManager::SetInfluenceDataToCharacterStatus");
}

void QuestBattleUiManager::OnUserActUi(const QuestBattleUserActRes& data) {
  PENDING("QuestBattleUiManager::OnUserActUi");
}

// The ids are only borrowed for the call. A lock that is to last until UnlockUpdateHpData would
// need its own copy of them.
void QuestBattleUiManager::LockUpdateHpData(const std::vector<int>& userIds) {
  PENDING("QuestBattleUiManager::LockUpdateHpData");
}

void QuestBattleUiManager::UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback) {
  PENDING("QuestBattleUiManager::UnlockUpdateHpData");
}

void QuestBattleUiManager::OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback) {
  PENDING("QuestBattleUiManager::OnSpineEventKeyCheck");
}

void QuestBattleUiManager::ShowActionValue(int damage, ActionFlag actionflag, Validness validness,
                                           AttackMeansType attackMeansType, float typeSize, Vector3 targetPos,
                                           ToFrontCamera getPos, bool isOwns, bool isMainCharacter) {
  PENDING("QuestBattleUiManager::ShowActionValue");
}

void QuestBattleUiManager::ViewJoinMemberCheck(Ref<SceneObject> target, ToFrontCamera getPos) {
  PENDING("QuestBattleUiManager::ViewJoinMemberCheck");
}

void QuestBattleUiManager::ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToFrontCamera getPos) {
  PENDING("QuestBattleUiManager::ViewJoinMemberName");
}

void QuestBattleUiManager::DeckAllRefresh() { PENDING("QuestBattleUiManager::DeckAllRefresh"); }

// The flag is a plain value and is copied into the frame of the coroutine, so nothing of the
// caller has to outlive the call.
Routine QuestBattleUiManager::DeckReloadFromServer(bool isForce) {
  PENDING("QuestBattleUiManager::DeckReloadFromServer");
  co_return;
}

Routine QuestBattleUiManager::DeckRefreshByUseNormalAttack(float actionDelayTime) {
  PENDING("QuestBattleUiManager::DeckRefreshByUseNormalAttack");
  co_return;
}

bool QuestBattleUiManager::DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto) {
  PENDING("QuestBattleUiManager::DeckRefreshByUseSkill");
  // Comes out as false. Unlike DeckRefreshByUseNormalAttack this is no coroutine, so the caller
  // has the answer at once and has nothing to await.
  return {};
}

void QuestBattleUiManager::AllActionButtonActivate(bool active) {
  PENDING("QuestBattleUiManager::AllActionButtonActivate");
}

void QuestBattleUiManager::AllActionButtonActivateForBattleEnd() {
  PENDING("QuestBattleUiManager::AllActionButtonActivateForBattleEnd");
}

void QuestBattleUiManager::ControllPause(bool val) { PENDING("QuestBattleUiManager::ControllPause"); }

void QuestBattleUiManager::ControllBlock(bool val) { PENDING("QuestBattleUiManager::ControllBlock"); }

void QuestBattleUiManager::ArtBlockAndSkillGrayout(bool val) {
  PENDING("QuestBattleUiManager::ArtBlockAndSkillGrayout");
}

void QuestBattleUiManager::SkillArtChangeCheck(bool change) { PENDING("QuestBattleUiManager::SkillArtChangeCheck"); }

void QuestBattleUiManager::CardUseEffect(int cardDataId) { PENDING("QuestBattleUiManager::CardUseEffect"); }

int QuestBattleUiManager::CheckUseCardEffectNumber(int realRare) const {
  PENDING("QuestBattleUiManager::CheckUseCardEffectNumber");
  // Comes out as 0, whatever rarity is passed in.
  return {};
}

void QuestBattleUiManager::TouchAttack() { PENDING("QuestBattleUiManager::TouchAttack"); }

SpritePtr QuestBattleUiManager::GetDeckArtAsset(int cardMstId) const {
  PENDING("QuestBattleUiManager::GetDeckArtAsset");
  // An empty SpritePtr, which compares equal to nullptr, so callers have to test the picture
  // before they use it.
  return {};
}

void QuestBattleUiManager::ArtAffectToSkill(int artMstID, bool onOff) {
  PENDING("QuestBattleUiManager::ArtAffectToSkill");
}

void QuestBattleUiManager::ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel,
                                       const std::string& playerName,
                                       Ptr<Model::Character::CharacterModel> characterModel) {
  PENDING("QuestBattleUiManager::ArtUsePopup");
}

void QuestBattleUiManager::SkillButtonListChange(bool set) { PENDING("QuestBattleUiManager::SkillButtonListChange"); }

void QuestBattleUiManager::CloseArtTab() { PENDING("QuestBattleUiManager::CloseArtTab"); }

bool QuestBattleUiManager::IsArtWindowOpend() const {
  PENDING("QuestBattleUiManager::IsArtWindowOpend");
  return {};
}

void QuestBattleUiManager::OnArtPopupClose() { PENDING("QuestBattleUiManager::OnArtPopupClose"); }

void QuestBattleUiManager::SetNoUseArtChainOnSummonButton(bool enable, bool isStageClear) {
  PENDING("QuestBattleUiManager::SetNoUseArtChainOnSummonButton");
}

Routine QuestBattleUiManager::SummonCutinStart(bool isOwn, int artmstId, int userId) {
  PENDING("QuestBattleUiManager::SummonCutinStart");
  co_return;
}

void QuestBattleUiManager::SummonVisibleTimeEnd(bool isOwn) { PENDING("QuestBattleUiManager::SummonVisibleTimeEnd"); }

void QuestBattleUiManager::SummonSkillUseProcess() { PENDING("QuestBattleUiManager::SummonSkillUseProcess"); }

// Lines and portraits are taken by value, so a caller that no longer needs its own can move them
// in and save the copies.
void QuestBattleUiManager::ConversationViewStart(std::vector<Model::QuestBattle::QuestBossStoryMstModel> lines,
                                                 std::map<std::string, SpritePtr> portraits) {
  PENDING("QuestBattleUiManager::ConversationViewStart");
}

bool QuestBattleUiManager::ConversationPlayingCheck() const {
  PENDING("QuestBattleUiManager::ConversationPlayingCheck");
  return {};
}

bool QuestBattleUiManager::ConversationPlayingCheckDivide(int divideNumber) const {
  PENDING("QuestBattleUiManager::ConversationPlayingCheckDivide");
  return {};
}

int QuestBattleUiManager::ConversationPlayingNum() const {
  PENDING("QuestBattleUiManager::ConversationPlayingNum");
  // Comes out as 0, while the two checks above give false.
  return {};
}

void QuestBattleUiManager::SetAddResumeConversationCount(int questStageMstId) {
  PENDING("QuestBattleUiManager::SetAddResumeConversationCount");
}

void QuestBattleUiManager::SetConversationCount(int questWaveMstId) {
  PENDING("QuestBattleUiManager::SetConversationCount");
}

Routine QuestBattleUiManager::BossConversationCheck(int userId) {
  PENDING("QuestBattleUiManager::BossConversationCheck");
  co_return;
}

void QuestBattleUiManager::ViewChatTextInStage(const std::string& text,
                                               const Model::Chat::ChatStampMstModel& stampModel, int type,
                                               Ref<SceneObject> target, ToFrontCamera getPos) {
  PENDING("QuestBattleUiManager::ViewChatTextInStage");
}

void QuestBattleUiManager::ShowChatTextInTextLine() { PENDING("QuestBattleUiManager::ShowChatTextInTextLine"); }

void QuestBattleUiManager::ViewChatTextInTextLine(int userId, const std::string& text) {
  PENDING("QuestBattleUiManager::ViewChatTextInTextLine");
}

std::string QuestBattleUiManager::GetCurrentRaidBossSkinName() const {
  PENDING("QuestBattleUiManager::GetCurrentRaidBossSkinName");
  // An empty string and not a null, so callers can compare it or test it with empty().
  return {};
}

void QuestBattleUiManager::OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattleUiManager::OnLethalArtPreEffect");
}

void QuestBattleUiManager::OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattleUiManager::OnLethalArtStart");
}

void QuestBattleUiManager::UpdateLethalArtCount(int lethalArtCount) {
  PENDING("QuestBattleUiManager::UpdateLethalArtCount");
}

void QuestBattleUiManager::UpdateLethalArtMethodSkillCard(int lethalArtMethodMstId) {
  PENDING("QuestBattleUiManager::UpdateLethalArtMethodSkillCard");
}

void QuestBattleUiManager::OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattleUiManager::OnLethalArtBlockSuccess");
}

// The callback is passed by value while the lethal art is only borrowed. The callback may thus be
// kept past the call, the lethal art only as a copy.
void QuestBattleUiManager::OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt,
                                                   Callback<> fieldEffectPlay) {
  PENDING("QuestBattleUiManager::OnLethalArtBlockFailure");
}

void QuestBattleUiManager::OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory) {
  PENDING("QuestBattleUiManager::OnLethalArtEffect");
}

void QuestBattleUiManager::OnLethalArtEnd() { PENDING("QuestBattleUiManager::OnLethalArtEnd"); }

}  // namespace Varek::Manager::QuestBattle
