#pragma once
#include "game/controller/quest_out_battle/QuestOutBattleControllerApiExtension.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/event_handler/clean/ICleaningEventHandler.h"
#include "game/event_handler/item/ItemEvents.h"
#include "game/event_handler/quest_out_battle/QuestScreenEvents.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/view/quest_out_battle/QuestHeaderParts.h"

namespace Varek::Controller::QuestOutBattle {

// The base of the quest screens outside the battle. It answers the header's boosts and the prompts for stamina. A
// screen that wants that header declares it, and fills it when it starts:
//
//   WIRED(QuestHeaderParts, questHeaderParts);
//   void OnStart() override { InitializeQuestHeader(); … }
class BaseQuestOutBattleController : public BaseController,
                                     public IQuestBoostButtonEventHandler,
                                     public IBoostItemEventHandler,
                                     public IQuestApConfirmEventHandler,
                                     public IStaminaRecoverEventHandler,
                                     public ICleaningEventHandler {
 public:
  using CleanCheckRes = Net::Http::Clean::CleanCheckRes;

  static QuestUserStoredDataModel SelectedData() { return QuestUserStoredDataModelRepository::Get(); }
  static Varek::MiniTutorialModel MiniTutorialModel() {
    return UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  }
  virtual bool IsQuestResult() const { return false; }
  // Of the stored selection; the story's first map when that names none.
  static VarekQuestMapMstModel GetLocalVarekQuestMapMstModel();
  static BackType GetQuestBackgroundType();
  static void PlayBgm(const std::string& cueSheetName, const std::string& cueName);

  // --- Header and boosts
  void InitializeQuestHeader();
  void UpdateHeaderUserData();
  void UpdateHeaderBoostItem();
  void OnClickQuestBoostButton() final;
  void OnClickTransitionShopButton() final;
  void OnUseBoostItemButton(const std::vector<int>& itemMstIdList, Ref<View::Common::PopupView> confirmPopupView) final;
  void OnExpiredBoostItem(Ptr<BoostItemModel> boostItemModel) final;

  // --- Too little stamina
  void ShowApConfirmPopup() { extension->ShowApConfirmPopupWhenNotEnoughStamina(); }
  void ShowStaminaRecoverPopup(int possessionCoinNum, int useCoinNum);
  void ShowCleaningConfirmPopup(const CleanCheckRes& res) { extension->ConfirmCleaning(res, LoadMode::Replace); }
  void OnRecoverWithCoinButtonClicked() final;
  void OnRecoverWithCleaningButtonClicked(const CleanCheckRes& res) final;
  void OnClickStaminaRecoverButton(bool isEnoughCoin, Ref<View::Common::PopupView> popupView,
                                   Callback<> callback) override;
  void OnClickStaminaRecoverByCleanTicketButton() override {}
  void OnCleaningOkButtonClicked() final { OnTransitionSceneStart(SceneType::CleanController, LoadMode::Replace); }

  // Starts what the navigators have to say about an area, with that music to come back to; else calls onTalkNotPlay.
  void CheckAndPlayNavigatorTalk(const QuestStageMenuModel& model, const Callback<>& onTalkNotPlay,
                                 const std::string& cueSheetName, const std::string& cueName);
  // What they say at each visit until the first stage is cleared. False when nothing starts.
  bool TalkBeforeFirstClear(const QuestStageMenuModel& model, const std::string& cueSheetName,
                            const std::string& cueName);
  // An event's map behind the stand-by comes back where it was scrolled to.
  static void RewriteInitialDataBeforeTransitionBackFromQuestUnitStandBy(const std::string& sceneName,
                                                                         std::optional<float> anchoredScrollPositionX);
  // To where an event's collected item is exchanged.
  void TransitionCollectItemExchanges(int objectId, const std::string& sceneName);
  std::vector<CardMstModel> GetCardMst();

 protected:
  WIRED_SELF(QuestOutBattleControllerExtension, extension);
  WIRED_SELF(QuestOutBattleControllerApiExtension, api);
  Ptr<BoostItemContainerModel> boostItemContainerModel;  // as the header shows them

 private:
  Ref<QuestHeaderParts> Header() const { return GetComponentInChildren<QuestHeaderParts>(true); }
  Routine ShowBoostsAfter(RoutineOf<bool> call);
  Routine FollowEndOf(Ptr<BoostItemModel> boost);
  Routine RecoverStamina(Callback<> callback);
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::BaseQuestOutBattleController;
}  // namespace Varek
