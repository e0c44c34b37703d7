/*
 * Holds the battle UI manager's entry points for the deck, skills, auto mode, arts, summons and
 * chat lines. Each one goes straight to the local NotYet and does no other work: arguments are not
 * read and no state of the manager changes. Those with a result then give back a value-initialised
 * one, and those of type Routine end at once with co_return. No order of calls is needed between
 * them, since none leaves anything behind in the manager for another.
 */
#include "game/manager/gvg_battle/GvgBattleUiManager.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

namespace Varek::Manager::GvgBattle {

namespace {

// The unnamed namespace gives this function internal linkage, so other source files of the same
// class can have a NotYet with their own text without a clash at link time.
void NotYet() { PENDING("plays the hand and the arts of a guild battle"); }

}  // namespace

// The list is taken by value, which gives the coroutine its own copy in its frame; a reference
// could dangle once the caller goes on after a suspension.
Routine GvgBattleUiManager::DeckCardAssetLoad(std::vector<int> cardMstIds) {
  NotYet();
  // This statement is what makes the function a coroutine. Without it the body would be an
  // ordinary function that runs off its end without returning a Routine.
  co_return;
}
void GvgBattleUiManager::DeckAllRefresh() { NotYet(); }
Routine GvgBattleUiManager::DeckAllRefreshAsync(float waitTime, float delay) {
  NotYet();
  co_return;
}
bool GvgBattleUiManager::OnMyActionSkill(int cardDataId, bool isAuto) {
  NotYet();
  // The empty braces value-initialise the bool, so the caller gets false.
  return {};
}
Routine GvgBattleUiManager::OnMyActionSkillAsync(int cardDataId, bool isAuto,
                                                 Ref<View::GvgBattle::GvgBattleSkillCardButtonView> targetCard) {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::DeckRefreshSkill(Ref<View::GvgBattle::GvgBattleSkillCardButtonView> useSkillCard,
                                             float slideTime) {
  NotYet();
  co_return;
}
Routine GvgBattleUiManager::DeckReloadFromServer(bool isForce) {
  NotYet();
  co_return;
}
void GvgBattleUiManager::DeckRefreshDelayTimeCheck() { NotYet(); }
void GvgBattleUiManager::DeckNullCheck() { NotYet(); }
Routine GvgBattleUiManager::WaitSupplyCardButton() {
  NotYet();
  co_return;
}
void GvgBattleUiManager::SetSupplyCardButtonActive(bool flag) { NotYet(); }
bool GvgBattleUiManager::IsSupplyCardButtonActive() const {
  NotYet();
  return {};
}
void GvgBattleUiManager::SetDeckChangeButton() { NotYet(); }
void GvgBattleUiManager::SetDeckChangeBadge() { NotYet(); }
void GvgBattleUiManager::SkillBlock(bool enable) { NotYet(); }
void GvgBattleUiManager::AllDeckTouchBlock(bool enable) { NotYet(); }
void GvgBattleUiManager::LockOtherSkillUse() { NotYet(); }
void GvgBattleUiManager::SkillActionButtonActivate(bool active) { NotYet(); }
int GvgBattleUiManager::CheckUseCardEffectNumber(int realRare) {
  NotYet();
  // Value-initialised as an int, this is 0 for every realRare.
  return {};
}
void GvgBattleUiManager::SkillNameView(int rare, const std::string& skillName) { NotYet(); }
void GvgBattleUiManager::SkillDetailInit(int skillMstId, int cardDataId) { NotYet(); }
void GvgBattleUiManager::AutoModeButtonActivate(bool active) { NotYet(); }
void GvgBattleUiManager::AutoModeRegetCurrentDeckData() { NotYet(); }
Routine GvgBattleUiManager::AutoModeReloadDeck(float waitTime) {
  NotYet();
  co_return;
}
void GvgBattleUiManager::SystemScheduleSkillCheck(int ownUserID, const GvgBattleUserActRes& data) { NotYet(); }
void GvgBattleUiManager::ReportSelfUsedCardMstId(int cardMstId) { NotYet(); }
void GvgBattleUiManager::CheckUseableCard(GvgBattleSiegeMode siegeMode) { NotYet(); }
Routine GvgBattleUiManager::DeckArtAssetLoad(std::vector<int> cardMstIds) {
  NotYet();
  co_return;
}
void GvgBattleUiManager::CheckArtStart() { NotYet(); }
void GvgBattleUiManager::SetEternalArtBadge() { NotYet(); }
void GvgBattleUiManager::ArtAffectToSkill(int artMstID, bool onOff) { NotYet(); }
void GvgBattleUiManager::ArtAffectAllClear() { NotYet(); }
void GvgBattleUiManager::ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel,
                                     const std::string& playerName,
                                     Ptr<Model::Character::CharacterModel> characterModel) {
  NotYet();
}
void GvgBattleUiManager::ArtTabClose() { NotYet(); }
void GvgBattleUiManager::ArtTabLock(bool enable) { NotYet(); }
void GvgBattleUiManager::OnArtPopupClose() { NotYet(); }
SpritePtr GvgBattleUiManager::GetDeckArtAsset(int cardMstId) const {
  NotYet();
  // Gives a value-initialised SpritePtr whatever cardMstId is, so a caller has to cope with having
  // no picture.
  return {};
}
void GvgBattleUiManager::SummonSkillUseProcess() { NotYet(); }
void GvgBattleUiManager::SummonCutinStart(bool isOwn, int artmstId) { NotYet(); }
void GvgBattleUiManager::SummonVisibleTimeEnd(bool isOwn) { NotYet(); }
void GvgBattleUiManager::ShowActionValue(int damage, ActionFlag actionflag, float typeSize, Vector3 targetObjPos,
                                         bool isOwns, bool isMyCharacter) {
  NotYet();
}
void GvgBattleUiManager::ViewChatTextInTextLine(int userID, const std::string& val) { NotYet(); }
void GvgBattleUiManager::ViewPinChatTextInPinTextLine(int userID, const std::string& val) { NotYet(); }
void GvgBattleUiManager::ViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel,
                                             int type, Ref<SceneObject> target) {
  NotYet();
}

}  // namespace Varek::Manager::GvgBattle
