/*
 * Runs the part of the display where the player acts: the cards in the hand, the normal attack,
 * the art list with its timer, and the lethal arts of a raid boss. SetUpHand joins the views,
 * StartHand gives the hand the battle's values, UpdateDeck and UpdateArt follow the pushes, and
 * EndHand shuts the controls. Members, the running art and the battle's time are read afresh at
 * each update instead of being kept here. A lethal art takes its own path: InitBlockCondition
 * stores it, ShowTimeToBlock draws from it, and success, failure or the end clears the marks on
 * the cards. What the player does leaves as events to the current screen.
 */
#include "framework/http/util/ServerTime.h"
#include "game/config/LoadedConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/quest_battle/stage/RaidBossSkin.h"
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"
#include "game/model/common/Mapped.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/model/quest_battle/QuestBattleUserArtModel.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"
#include "game/view/common/battle/BattleCardLooks.h"
#include "game/view/quest_battle/QuestBattleArtPopups.h"

// The display's share in the hand, the arts and the lethal arts of a raid boss.
namespace Varek::Manager::QuestBattle {

using namespace Model::QuestBattle;
using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using EventHandler::QuestBattle::IQuestBattleUiEventHandler;
using Members = QuestBattleMemberModelRepository;
using namespace View::Common::Battle;

// The timer and both tabs point to one art list, and the tabs share one animator. This has to run
// before a tab is toggled, since the tabs get both of them here.
void QuestBattleUiManager::SetUpHand() {
  artListViewGroup->Init({this, this});
  ownArtTimer->artButtonGroup = artListViewGroup;
  for (Tab* tab : {closeArtTab.Get(), closeSkillTab.Get()}) {
    tab->artListView = artListViewGroup;
    tab->artListWindow = artListWindow;
  }
}

// The current battle has to be in its repository by now, as both arguments come from it.
void QuestBattleUiManager::StartHand() {
  const auto battle = QuestBattleModelRepository::FindCurrent();
  hand->Init(battle.ChargeUsedSp(), LoadedConfig::IsTembrixStage(battle.QuestStageMstId()));
}

void QuestBattleUiManager::EndHand() {
  hand->End();
  // This lasts until the next UpdateAttackButton, which keeps the button off for good only while
  // isBattleEnded is set.
  normalCardButton->SetInteractable(false);
  CloseArtPopups();  // they would cover the end's words, and then stand in the dark
}

// --- The hand

Routine QuestBattleUiManager::DeckCardAssetLoad(Callback<> callback, ApiErrors onError) {
  const auto deck = co_await QuestBattleApi::GetCurrentDeckData({}, onError);
  // onError went along with the call, so the failure is not reported a second time here.
  if (!deck) co_return;
  std::vector<int> cardMstIds;
  // Doubles are kept: a deck with the cards 5, 5 and 7 asks for three pictures, not two.
  for (const auto& card : deck->card) cardMstIds.push_back(card.cardMstId);
  // The callback has to stay behind this wait, because it tells the caller that the pictures can
  // be used.
  co_await hand->deckCardAssets->Load(cardMstIds);
  if (callback) callback();
}

void QuestBattleUiManager::DeckAllRefresh() { hand->DeckAllRefresh(); }

// The test is repeated each frame, so a new deal that begins during the wait prolongs it. When
// isForce is false the hand is not even asked.
Routine QuestBattleUiManager::DeckReloadFromServer(bool isForce) {
  while (isForce && hand->IsDealing()) co_await NextFrame();
  DeckAllRefresh();
}

// This is a plain function that returns the hand's routine, so the button begins to rest at the
// call itself and not when the routine is awaited.
Routine QuestBattleUiManager::DeckRefreshByUseNormalAttack(float actionDelayTime) {
  normalCardButton->Rest(actionDelayTime);
  return hand->DeckRefreshByUseNormalAttack(actionDelayTime);
}

bool QuestBattleUiManager::DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto) {
  // The hand is asked first, because a refused card must not cost the player a rest of the normal
  // attack.
  if (!hand->DeckRefreshByUseSkill(cardDataId, actionDelayTime, isAuto)) return false;
  normalCardButton->Rest(actionDelayTime);
  return true;
}

// isCoolTime matters to the hand alone; the button works out its state from the own member and the
// waiting flag.
void QuestBattleUiManager::UpdateDeck(bool isCoolTime) {
  hand->UpdateDeck(Members::FindOwn(), isCoolTime);
  UpdateAttackButton();
}

// The mask doesn't cover this one.
void QuestBattleUiManager::UpdateAttackButton() {
  const auto own = Members::FindOwn();
  // The own member is tested before it is read, so the button is simply off when there is none. A
  // living player whose character is led by the AI can't press it either, as IsAi alone is enough
  // to turn it off.
  normalCardButton->SetInteractable(!isBattleEnded && !IsWaiting() && own && !own.IsAi() && !own.IsDead());
}

void QuestBattleUiManager::AllActionButtonActivate(bool active) { hand->AllActionButtonActivate(active); }

// The two calls take opposite senses: a pause passes false to the buttons and true to the
// grey-out.
void QuestBattleUiManager::ControllPause(bool val) {
  AllActionButtonActivate(!val);
  ArtBlockAndSkillGrayout(val);
}

void QuestBattleUiManager::SetInWave(bool value) {
  hand->SetInWave(value);
  // Not lowered when value is true: the next wave has to be announced first, and until then
  // IsArtPaused goes on holding the arts.
  if (!value) isBetweenWaves = true;
  // The question may have been opened before the wave changed, so it is told directly; with none
  // open there is nothing to do.
  if (const auto question = popupList->GetComponentInChildren<View::QuestBattle::QuestBattleConfirmArtPopupView>())
    question->SetPreparable(value);
}

void QuestBattleUiManager::ArtBlockAndSkillGrayout(bool val) {
  hand->Grayout(val);
  artListViewGroup->ArtBlock().SetActive(val);
}

void QuestBattleUiManager::SkillArtChangeCheck(bool change) { hand->artTapClicked = change; }

void QuestBattleUiManager::CardUseEffect(int cardDataId) {
  // The card may have left the hand by now, and then no effect is played.
  if (const auto card = hand->FindCard(cardDataId))
    PlayUseEffect(mainViewContainer->uiResourceManager->useCardEffect, *card);
}

void QuestBattleUiManager::TouchAttack() {
  // Nothing is attacked here; the screen receives the event and takes it from there.
  CurrentScreen::Send<EventHandler::Battle::IBattleEventHandler>([](auto& screen) { screen.OnUseNormalAttack(); });
}

// --- Arts

Routine QuestBattleUiManager::DeckArtAssetLoad(Callback<> callback, ApiErrors onError) {
  const auto arts = co_await QuestBattleApi::GetArtList({}, onError);
  if (!arts) co_return;
  std::vector<int> cardMstIds;
  for (const auto& art : arts->userArt) cardMstIds.push_back(art.cardMstId);
  // A separate store from that of the hand, so loading the arts does not disturb the pictures of
  // the deck.
  co_await deckArtCardAssets->Load(cardMstIds);
  if (callback) callback();
}

SpritePtr QuestBattleUiManager::GetDeckArtAsset(int cardMstId) const { return deckArtCardAssets->Find(cardMstId); }

bool QuestBattleUiManager::IsArtPaused() const {
  const auto relay = Net::Socket::QuestBattle::QuestBattleSocketClient::Instance();
  // One reason is enough. The client is tested before it is asked, so a missing one counts as a
  // closed connection, and a lost connection pauses arts even in the middle of a wave.
  return isBetweenWaves || IsWaiting() || !isGainTime || !relay || !relay->IsOpen();
}

// While all have fallen the server puts the art off again and again.
bool QuestBattleUiManager::HoldsArt() const {
  // With one member dead, one retired and one fighting, the third passes the test and the art is
  // not held. An empty side holds it, since none_of is true for an empty range.
  return IsArtPaused() || std::ranges::none_of(Members::FindBySide(SideType::Lhs), [](const auto& member) {
           return !member.IsDead() && !member->isRetire;
         });
}

void QuestBattleUiManager::UpdateArt() {
  // Leaves the timer and the marks on the cards as they stand, instead of clearing them.
  if (IsArtPaused()) return;
  const auto& arts = QuestBattleDataManager::Instance().QuestBattleArt;
  // The battle's own time, whereas the gauge of a lethal art is measured against ServerTime.
  const DateTime now = QuestBattleModelRepository::FindCurrent().Time();
  // The order of the tests keeps front() away from an empty list. The end does not belong to the
  // art: at exactly endTime it is already over.
  if (arts.empty() || arts.front()->artMstId <= 0 || now >= arts.front()->endTime) {
    ArtAffectAllClear();
    return ownArtTimer->DisableTimer();
  }
  const auto& art = *arts.front();
  // The start does not count yet. For an art from second 100 to 130, the timer is fed at 100 but
  // the cards stay unmarked; at 101 both are served, and at 130 both are cleared.
  if (now > art.startTime) ArtAffectToSkill(art.artMstId, true);
  const bool hasBegun = ownArtTimer->ActivateTimer(art.artMstId, art.initiator, 0, now, art.startTime, art.endTime);
  // An art of another member leaves the window open. The window is asked last, so CloseArtTab runs
  // only when there is something to close.
  if (hasBegun && art.initiator == Members::FindOwn()->userId && IsArtWindowOpend()) CloseArtTab();
}

void QuestBattleUiManager::ArtAffectToSkill(int artMstID, bool onOff) {
  const auto art = Model::Art::ArtMstModelRepository::GetByArtId(artMstID);
  for (const auto& card : hand->Cards()) ArtAffectToCard(*card, art, onOff);
}

// Clears each card whichever art had marked it, so the caller need not know the last one.
void QuestBattleUiManager::ArtAffectAllClear() {
  for (const auto& card : hand->Cards()) card->ClearBuffView();
}

void QuestBattleUiManager::ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel,
                                       const std::string& playerName,
                                       Ptr<Model::Character::CharacterModel> characterModel) {
  if (!characterModel) return;
  // The announcement runs as a task of its own, so the caller goes on while it is shown.
  // characterModel is moved away here and can't be used afterwards.
  StartTask(mainViewContainer->ShowArtUse(mainViewContainer->uiResourceManager->nightmareUserName, isNew, artMstModel,
                                          playerName, std::move(characterModel)));
}

void QuestBattleUiManager::SkillButtonListChange(bool set) { closeSkillTab->toggle(set); }
void QuestBattleUiManager::CloseArtTab() { closeArtTab->toggle(); }
bool QuestBattleUiManager::IsArtWindowOpend() const { return closeArtTab->IsArtListWindowOpened(); }
void QuestBattleUiManager::OnArtPopupClose() { artListViewGroup->ClosePopup(); }
void QuestBattleUiManager::SummonSkillUseProcess() { artListViewGroup->ArtListRefresh(); }
void QuestBattleUiManager::SummonVisibleTimeEnd(bool isOwn) { cutinSummonContainer->SummonVisibleTimeEnd(isOwn); }

void QuestBattleUiManager::CloseArtPopups() {
  OnArtPopupClose();
  // Without the list, closing the art list's own popup above is all that can be done.
  if (!popupList) return;
  // The lookups below go by type and may find nothing, so the screen is asked to hide only what
  // exists.
  const auto hide = [](const Ref<PopupView>& popup) {
    if (popup) CurrentScreen::HidePopup(popup);
  };
  hide(popupList->GetComponentInChildren<View::QuestBattle::QuestBattleConfirmArtPopupView>());
  hide(popupList->GetComponentInChildren<View::QuestBattle::QuestBattleSummonSkillDetailPopupView>());
}

Routine QuestBattleUiManager::SummonCutinStart(bool isOwn, int artmstId, int userId) {
  // The ids are captured by value because the cut-in runs the callback after a wait, when this
  // method has long returned and its parameters are gone.
  return cutinSummonContainer->Play(
      isOwn, artmstId, CardMstModelRepository::GetByQuestArtMstId(artmstId), [artmstId, userId] {
        CurrentScreen::Send<IQuestBattleUiEventHandler>(
            [&](auto& screen) { screen.OnSummonCutinStart(artmstId, userId); });
        CurrentScreen::Send<IQuestBattlePlayEventHandler>([](auto& screen) { screen.OnScreenCameraShakeWithTime(1); });
      });
}

// --- The raid boss

std::string QuestBattleUiManager::GetCurrentRaidBossSkinName() const {
  // Worked out from the right side's members at each call, so the result follows their state at
  // that moment.
  return RaidBossSkin::Name(RaidBossSkin::FragmentsOfDead(Members::FindBySide(SideType::Rhs)));
}

void QuestBattleUiManager::UpdateLethalArtMethodSkillCard(int lethalArtMethodMstId) {
  // The first method with this id ends the search.
  for (const auto& method : QuestBattleDataManager::Instance().LethalArtMethodList)
    if (method.lethalArtMethodMstId == lethalArtMethodMstId) return LethalArtCountUpSkillView(true, method);
}

void QuestBattleUiManager::LethalArtCountUpSkillView(bool enable, const LethalArtMethodMstRecord& recordData) {
  for (const auto& card : hand->Cards()) {
    const int type = card->cardDetailType;
    // Clearing skips the comparison and reaches every card. When marking, a card of type 2 fits a
    // method with the elements 1, 2 and 4, while one of type 3 is left as it is and not unmarked.
    if (!enable || type == recordData.element1 || type == recordData.element2 || type == recordData.element3)
      card->UltimateCountUpSkillView(enable);
  }
}

bool QuestBattleUiManager::InitBlockCondition(const QuestBattleLethalArtValue& lethalArt) {
  const auto& methods = QuestBattleDataManager::Instance().LethalArtMethodList;
  const auto method =
      FirstWith(methods, &LethalArtMethodMstRecord::lethalArtMethodMstId, lethalArt.lethalArtMethodMstId);
  if (!method) return false;
  // Stored after the method was found, so an unknown one can't change the times that
  // ShowTimeToBlock reads.
  chargedArt = lethalArt;
  gveBattleBlockRaidBosSkillUiView->InitCondition(method->element1, method->element2, method->element3,
                                                  lethalArt.needCount);
  return true;
}

void QuestBattleUiManager::ShowTimeToBlock() {
  const auto seconds = [](TimeSpan time) { return static_cast<float>(time.TotalSeconds()); };
  // The time left comes first, then the whole length. For a preparation from 10:00:00 to 10:00:20
  // the view gets 15 and 20 at 10:00:05. After the end the first value is negative and is passed
  // on as it is.
  gveBattleBlockRaidBosSkillUiView->UpdateTimeGauge(seconds(chargedArt.endPrepareTime - ServerTime::JstNow()),
                                                    seconds(chargedArt.endPrepareTime - chargedArt.startPrepareTime));
}

void QuestBattleUiManager::OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt) {
  if (InitBlockCondition(lethalArt)) gveBattleBlockRaidBosSkillUiView->StartOmen();
}

// Sets the condition again, so it also works when no omen came before.
void QuestBattleUiManager::OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt) {
  if (InitBlockCondition(lethalArt)) gveBattleBlockRaidBosSkillUiView->StartLethalWeapon();
}

void QuestBattleUiManager::UpdateLethalArtCount(int lethalArtCount) {
  gveBattleBlockRaidBosSkillUiView->UpdateHitCount(lethalArtCount);
}

void QuestBattleUiManager::OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt) {
  // The marks go first, so none is left on the cards while the view shows the outcome.
  LethalArtCountUpSkillView(false, {});
  gveBattleBlockRaidBosSkillUiView->OnBlockSuccess(lethalArt.lethalArtMstId, GetCurrentRaidBossSkinName(),
                                                   {this, &QuestBattleUiManager::SetScreenMask});
}

void QuestBattleUiManager::OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt,
                                                   Callback<> fieldEffectPlay) {
  LethalArtCountUpSkillView(false, {});
  // The view decides when to run the field effect and the mask; here they are only handed over.
  gveBattleBlockRaidBosSkillUiView->OnBlockFailure(lethalArt.lethalArtMstId, GetCurrentRaidBossSkinName(),
                                                   std::move(fieldEffectPlay),
                                                   {this, &QuestBattleUiManager::SetScreenMask});
}

void QuestBattleUiManager::OnLethalArtEffect(const QuestBattleStartLethalArtData&) {
  gveBattleBlockRaidBosSkillUiView->OnLethalArtEffect();
}

void QuestBattleUiManager::OnLethalArtEnd() {
  LethalArtCountUpSkillView(false, {});
  gveBattleBlockRaidBosSkillUiView->OnLethalArtEnd();
}

}  // namespace Varek::Manager::QuestBattle
