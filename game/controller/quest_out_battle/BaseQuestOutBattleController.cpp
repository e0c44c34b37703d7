/*
 * Carries what the quest screens outside battle have in common: choosing the map and background
 * from the stored selection, keeping the header current, offering stamina recovery and starting
 * navigator talks. Button and popup events start tasks on the two extensions, one for server calls
 * and one for popups and scene changes. Boost fetches and boost use both pass through
 * ShowBoostsAfter, which replaces the shared boost container when fresh data arrives. The boost
 * button and the expiry handler read that same container.
 */
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"

#include "common/manager/sound/SoundManager.h"
#include "game/config/ConfigRepository.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/medal_trade/MedalTradeTransitionControllerExtension.h"
#include "game/controller/shop/ShopTransitions.h"
#include "game/data/user/UserConfigValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/clean/CleanApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/item/UseItemSelectListPopup.h"

namespace Varek::Controller::QuestOutBattle {

// Looks up the master row by the three values of the stored selection. If they match no row, the
// Normal, Impulse, Normal row takes its place, so callers can read the result without testing it,
// as QuestAreaMenuController does.
VarekQuestMapMstModel BaseQuestOutBattleController::GetLocalVarekQuestMapMstModel() {
  const auto find = VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel;
  const auto selected = SelectedData();
  const auto map = find(selected.QuestMapType(), selected.QuestMapGroupType(), selected.QuestLevelType());
  return map ? map : find(QuestMapType::Normal, QuestMapGroupType::Impulse, QuestLevelType::Normal);
}

BaseController::BackType BaseQuestOutBattleController::GetQuestBackgroundType() {
  switch (SelectedData().QuestMapGroupType()) {
    case QuestMapGroupType::Hatred: return BackType::QuestHatred;
    case QuestMapGroupType::Real: return BackType::QuestReal;
    case QuestMapGroupType::Fusion: return BackType::QuestFusion;
    case QuestMapGroupType::Selection: return BackType::QuestSelection;
    // These two share the background returned after the switch. They are listed without a default
    // label, so a compiler that checks enum switches can point out a group added later.
    case QuestMapGroupType::None:
    case QuestMapGroupType::Impulse: break;
  }
  return BackType::QuestCollapse;
}

void BaseQuestOutBattleController::PlayBgm(const std::string& cueSheetName, const std::string& cueName) {
  // The sheet is loaded first, because Play looks for the cue inside it.
  SoundManager::Instance()->LoadCueSheet(cueSheetName);
  SoundManager::Instance()->Play(cueSheetName, cueName);
}

// Starts two separate tasks and waits for neither, so user data and boosts may arrive in either
// order and one can fail without holding up the other.
void BaseQuestOutBattleController::InitializeQuestHeader() {
  UpdateHeaderUserData();
  UpdateHeaderBoostItem();
}

void BaseQuestOutBattleController::UpdateHeaderUserData() { StartTask(extension->UpdateHeaderUser(Header())); }
void BaseQuestOutBattleController::UpdateHeaderBoostItem() { StartTask(ShowBoostsAfter(api->GetBoostItem())); }

// Runs a server call and then fetches the boosts for the header again. The container is remembered
// at the start because the member may point to a new one by the end, and EndUpdate has to reach
// the object that got StartUpdate.
Routine BaseQuestOutBattleController::ShowBoostsAfter(RoutineOf<bool> call) {
  const auto before = boostItemContainerModel;
  if (before) before->StartUpdate();
  // The header is fetched again after a successful call. If the call or the fetch fails, the old
  // container stays in place and the header's boosts remain usable.
  if (co_await call)
    if (const auto boosts = co_await extension->UpdateHeaderBoostItem(Header())) boostItemContainerModel = boosts;
  // Reached on success and failure alike, so a failed call doesn't leave the old container marked
  // as updating; FollowEndOf asks for that mark before it fetches.
  if (before) before->EndUpdate();
}

void BaseQuestOutBattleController::OnClickQuestBoostButton() {
  if (!boostItemContainerModel) return UpdateHeaderBoostItem();  // the first fetch has failed
  OnShowPopup(QuestOutBattleDefine::popupNameAsUseItemSelectListPopup,
              UseItemSelectListPopup::InitData{boostItemContainerModel});
}

void BaseQuestOutBattleController::OnClickTransitionShopButton() { StartTask(ShopTransitions::ToItemShop()); }

void BaseQuestOutBattleController::OnUseBoostItemButton(const std::vector<int>& itemMstIdList,
                                                        Ref<PopupView> confirmPopupView) {
  // Using items takes the same path as a plain fetch, so the header shows the new boosts once the
  // server has accepted them.
  StartTask(ShowBoostsAfter(api->UseMultiBoostItem(itemMstIdList, confirmPopupView)));
}

void BaseQuestOutBattleController::OnExpiredBoostItem(Ptr<BoostItemModel> boostItemModel) {
  StartTask(FollowEndOf(boostItemModel));
}

// Each answer sets the server's clock anew, and only to the second: by it the boost may run a moment longer.
Routine BaseQuestOutBattleController::FollowEndOf(Ptr<BoostItemModel> boost) {
  // The boost is taken by value, so the coroutine keeps its own pointer for as long as the wait
  // lasts.
  co_await Until([&] { return !boost->IsBoost(); });
  // Read after the wait, so a container that a refresh has put in place meanwhile is the one
  // tested below.
  const auto& boosts = boostItemContainerModel;
  // Fetches once no boost is left running. With one boost ending after 10 seconds and another
  // after 30, the first end does nothing and the second starts the fetch. A fetch already under
  // way isn't doubled.
  if (boosts && !boosts->ExistsBoostedItem() && !boosts->IsDoingUpdate()) UpdateHeaderBoostItem();
}

void BaseQuestOutBattleController::ShowStaminaRecoverPopup(int possessionCoinNum, int useCoinNum) {
  // Holding exactly the price counts as enough: 50 coins against a price of 50 gives true, 49
  // gives false.
  extension->ShowPopupWhenNotEnoughStamina(possessionCoinNum >= useCoinNum, possessionCoinNum, useCoinNum);
}

void BaseQuestOutBattleController::OnRecoverWithCoinButtonClicked() {
  // The next popup opens from the closing callback, so the two don't overlap, and the coins are
  // read at that moment.
  OnHidePopup(GetCurrentPopupView(), [this] {
    ShowStaminaRecoverPopup(UserModel::Coin(), ConfigRepository::Get<Data::User::UserConfigValue>().staminaRecoverCoin);
  });
}

void BaseQuestOutBattleController::OnRecoverWithCleaningButtonClicked(const CleanCheckRes& res) {
  // The answer is copied into the callback, since the reference may be gone by the time the popup
  // has closed.
  OnHidePopup(GetCurrentPopupView(), [this, res] { ShowCleaningConfirmPopup(res); });
}

void BaseQuestOutBattleController::OnClickStaminaRecoverButton(bool isEnoughCoin, Ref<PopupView> popupView,
                                                               Callback<> callback) {
  // Goes up before the popup closes, so no second tap gets in during the closing. RecoverStamina
  // takes it down again; on the way to the shop it stays up while the scene changes.
  IEventMask::Instance()->Show(MaskType::Scene);
  OnHidePopup(popupView, [=, this] {
    if (!isEnoughCoin) return extension->TransitionToItemShopTopScene();
    StartTask(RecoverStamina(callback));
  });
}

Routine BaseQuestOutBattleController::RecoverStamina(Callback<> callback) {
  const bool isRecovered = co_await api->SetStaminaRecover();
  // Taken down before the result is tested, or a failed recovery would leave the screen masked.
  IEventMask::Instance()->Hide(MaskType::Scene);
  if (!isRecovered) co_return;
  UpdateHeaderUserData();
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = QuestOutBattleDefine::finishStaminaRecoverText()});
  if (callback) callback();
}

void BaseQuestOutBattleController::CheckAndPlayNavigatorTalk(const QuestStageMenuModel& model,
                                                             const Callback<>& onTalkNotPlay,
                                                             const std::string& cueSheetName,
                                                             const std::string& cueName) {
  const auto startTalk = [&] {
    // An area with a talk of its own uses that one alone. If its row is missing, the answer is
    // false and onTalkNotPlay runs, without trying the talk before the first clear.
    if (model.NavigatorTalkMstId() > 0) {
      const auto talk = NavigatorTalkMstModelRepository::GetByMstId(model.NavigatorTalkMstId());
      return talk && NavigatorTalkControllerExtension::Of(*this)->Initialize(NavigatorTalkType(talk->type), talk->value,
                                                                             cueSheetName, cueName);
    }
    return TalkBeforeFirstClear(model, cueSheetName, cueName);
  };
  if (!startTalk() && onTalkNotPlay) onTalkNotPlay();
}

bool BaseQuestOutBattleController::TalkBeforeFirstClear(const QuestStageMenuModel& model,
                                                        const std::string& cueSheetName, const std::string& cueName) {
  // An area without stages has no first stage to read, and front() on an empty list is undefined.
  if (model.questVarekStageModelList.empty()) return false;
  const auto& first = model.questVarekStageModelList.front()->questVarekStageDataModel;
  // The first stage's reward flag alone decides; later stages don't matter. Once the reward has
  // been received, Initialize isn't called.
  return !first.hasGotFirstReward &&
         NavigatorTalkControllerExtension::Of(*this)->Initialize(NavigatorTalkType::EventQuestArea,
                                                                 first.questStageMstId, cueSheetName, cueName);
}

void BaseQuestOutBattleController::RewriteInitialDataBeforeTransitionBackFromQuestUnitStandBy(
    const std::string& sceneName, std::optional<float> anchoredScrollPositionX) {
  // For scenes where the extension returns nothing, the stored initial data stays as it is.
  if (const auto data = QuestOutBattleControllerExtension::EventMapDataAfterStandBy(sceneName, anchoredScrollPositionX))
    UpdateBackSceneInitialData(data);
}

void BaseQuestOutBattleController::TransitionCollectItemExchanges(int objectId, const std::string& sceneName) {
  if (sceneName != NameOf(SceneType::MedalTradeMain)) return OnTransitionSceneStart(sceneName);
  if (GetCardMst().empty()) return;  // the way leads to the title
  StartTask(MedalTradeTransitionControllerExtension::OnTransitionToMedalTradeMain(objectId));
}

// Hands the list back even when it is empty, after passing it to the check, so callers still have
// to test it as TransitionCollectItemExchanges does.
std::vector<CardMstModel> BaseQuestOutBattleController::GetCardMst() {
  auto cards = CardMstModelRepository::GetAll();
  CheckMasterInfo(cards);
  return cards;
}

}  // namespace Varek::Controller::QuestOutBattle
