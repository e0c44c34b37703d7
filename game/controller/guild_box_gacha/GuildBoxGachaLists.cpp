/*
 * Fills the two list pages reached from the guild's box, one with the prizes left in it and one
 * with the rewards for draws. A common base runs the sequence for both: mask, Fill, one frame of
 * waiting, then the move-in. The derived classes take their data in Initialize, which has to come
 * before OnStart because Fill reads what it stored. The prize list asks the server for its lines,
 * while the reward list shows what it was handed.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardDetailPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild_box_gacha/GuildBoxGachaInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/object/CommonObjectDetailPopup.h"
#include "game/view/common/prize/PrizeListView.h"
#include "game/view/guild_box_gacha/GachaCountRewardView.h"

// The two lists behind the guild's box. Each moves in once it is filled.
namespace Varek::Controller::GuildBoxGacha {

class GuildBoxGachaListController : public BaseController {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::GuildBoxGacha; }

 protected:
  void OnStart() override { StartTask(Open()); }
  // Is awaited under the transition mask, so it has to finish even when a request fails; otherwise
  // the page does not move in.
  virtual Routine Fill() = 0;

 private:
  Routine Open() {
    IEventMask::Instance()->Show(MaskType::Transition);
    co_await StartTask(Fill());
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  WIRED(TransitionSceneBackButton, transitionSceneBackButton);
  WIRED(Text, titleText);
};

// What the box still holds.
class RewardItemListController : public GuildBoxGachaListController,
                                 public EventHandler::Common::IInteractiveObjectClickEventHandler,
                                 public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  void Initialize(const BaseInitialData& data) override {
    // Data of another type leaves the id at 0, and Fill then shows an empty box without a request.
    if (const auto* initial = data.As<RewardItemListInitialData>()) guildGachaMstId = initial->guildGachaMstId;
  }
  void OnClick(int objectType, int objectId) override;
  // A long press opens the same details as a click.
  void OnPress(int objectType, int objectId) override { OnClick(objectType, objectId); }
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnPressCardInternal(cardMstId, cardDataId, view, true, true, true);
  }

 private:
  Routine Fill() override;

  WIRED(PrizeListView, rewarditemList);
  int guildGachaMstId = 0;
};
SCENE("RewardItemList", RewardItemListController);

Routine RewardItemListController::Fill() {
  PrizeGroup box;
  if (guildGachaMstId) {
    const auto answer = co_await GuildBoxGachaApi::GetGuildBoxGachaContent({guildGachaMstId}, {}, ShowErrors());
    // The master data for items and cards is checked when there is at least one prize to show.
    if (answer && !answer->guildGachaContent.empty()) {
      CheckMasterInfo(ItemMstModelRepository::GetItemMstModelList());
      CheckMasterInfo(CardMstModelRepository::GetAll());
    }
    // The placeholder takes the number left: a remainNum of 5 reads "残り5個", with the 5 in colour.
    // The prize's own num is the amount per prize and goes into a separate field.
    const std::string left = LocalizationManager::LocalizeScript("残り<color=#B42F00FF>{0}</color>個");
    if (answer)
      for (const auto& prize : answer->guildGachaContent)
        box.lines.push_back({.objectType = prize.objectType,
                             .objectId = prize.objectId,
                             .num = prize.num,
                             .note = Format(left, prize.remainNum)});
  }
  // Runs in every case, so a missing id or a failed request ends in an empty list.
  rewarditemList->Show({box});
}

void RewardItemListController::OnClick(int objectType, int objectId) {
  // Things that are not cards get the common popup by type and id. For a card the object id serves
  // as the card's master id.
  if (!ObjectModel::IsCardObject(objectType))
    return OnShowPopup(CommonObjectDetailPopupName,
                       CommonObjectDetailPopup::InitRawData{.type = objectType, .id = objectId});
  const auto card = CardModelRepository::GetCardModel(objectId);
  const CardType type = card->CardType();
  // These three types have the full card popup; any other card falls through to the common one,
  // which is given the card itself.
  if (type == CardType::Weapon || type == CardType::Protector || type == CardType::Art)
    return OnShowPopup(cardDetailPopupName, CardDetailPopupData{card, CardDetailPopupType::Gacha});
  OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitData{card});
}

// What the guild's draws bring.
class GachaCountRewardListController : public GuildBoxGachaListController {
 public:
  void Initialize(const BaseInitialData& data) override {
    // Without matching data the default answer stays, and the view is set up from that.
    if (const auto* initial = data.As<GachaCountRewardListInitialData>()) rewardDataRes = initial->gachaRewardDataRes;
  }

 private:
  Routine Fill() override {
    // Nothing has to be awaited; the co_return is there to make this a routine, as the base awaits
    // it.
    rewardView->SetUI(rewardDataRes);
    co_return;
  }

  WIRED(View::GuildBoxGacha::GachaCountRewardView, rewardView);
  GetGuildBoxGachaRewardDataRes rewardDataRes;
};
SCENE("GachaCountRewardList", GachaCountRewardListController);

}  // namespace Varek::Controller::GuildBoxGacha
