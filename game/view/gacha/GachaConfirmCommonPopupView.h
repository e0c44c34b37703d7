#pragma once
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/object/SelectablePayItemView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gacha/GachaTransitionButtons.h"
#include "game/view/gacha/button/GachaOneTimeButtonView.h"

namespace Varek::View::Gacha {

// What a draw costs: the crystals before and after, and the item that may be used in their place.
class GachaConfirmPricePartsView : public Component {
 public:
  // Without isShowEnoughParts only what the player holds is shown, as too little.
  void SetAmountPart(int currentAmount, int remainingAmount, int price, bool isUseDefault, bool isShowEnoughParts);
  void SetUseDefault(bool isUseDefault);  // whether crystals are spent
  void SetOtherPayItemInfo(const ItemModel& item, int price, bool defaultUse);
  void SetUseOtherPayItem(bool isUseOther);
  void SetOtherPayItemCheckButtonAction(Callback<> action) {
    otherPayItemView->SetCheckButtonAction(std::move(action));
  }
  void SetActive(bool isActive) { GetObject().SetActive(isActive); }

 private:
  bool IsShowEnough() const { return amountCount >= price && isShowEnoughParts; }

  WIRED(AmountChange, crystalAmount);
  WIRED(SelectablePayItemView, otherPayItemView);
  int amountCount = 0, remainingAmount = 0, price = 0;
  bool isShowEnoughParts = true;
};

class GachaConfirmCommonPopupView;

// Tells the screen what the player has agreed to, as the popup around it says.
class GachaConfirmButton : public BaseButton<IGachaEventHandler> {
  void Execute(IGachaEventHandler& controller) override;
};

// The popup's edge, with its title and buttons.
struct GachaConfirmFrame : Component {
  WIRED(HidePagePopupButton, cancelBtn);
  WIRED(GachaConfirmButton, okButton);
  WIRED_AS(CommonButtonView, okButtonView, "okButton");
  WIRED_OPTIONAL(GachaMedalTradeTransitionButton, medalTradeButton);
};

// Asks before a draw, whatever its kind: what it costs and leaves, what comes with it, how many draws remain, and the
// notice of the series.
//
//   class RecycleGachaConfirmPopupView : public GachaConfirmCommonPopupView {
//     void SetConfirmText(bool isSetItemIncluded) override { confirmText->SetText(…); }
//     float MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const override { return …; }
//     void Confirm(IGachaEventHandler& screen) override { screen.OnRecycleGachaButtonConfirmClick(…, this); }
//   };
//   PREFAB("Prefab/Varek/Gacha/GachaPopup/RecycleGachaConfirmOKPopup", RecycleGachaConfirmPopupView);
class GachaConfirmCommonPopupView : public PopupView {
 public:
  struct InitialData {
    InitialData() = default;
    InitialData(Ptr<GachaSeriesModel> series, const GachaOneTimeButtonView& view, int currentAmount,
                Ptr<const GachaMstContainer> container, Callback<> cancelAct);

    Ptr<GachaSeriesModel> gachaSeriesModel;
    GachaMstModel gachaMstModel;  // the way to draw, or none
    int price{}, repeatCount{};
    int currentAmount{};  // of crystals, or of the series' tickets
    int remainingCount = GachaOneTimeButtonView::notCounted;
    std::string medalInfoStr;  // the notice
    bool isCampaignGacha{};    // which doesn't tell the remaining draws, unless cards are chosen for them
    Ptr<const GachaMstContainer> gachaMstContainer;
    Callback<> cancelAct;
  };

  bool SetData(const BaseInitialData& data) override;
  const InitialData& InitData() const { return initData; }
  bool UseOtherPayItem() const { return useOtherPayItem; }  // in place of crystals
  virtual void Confirm(IGachaEventHandler& screen) = 0;

 protected:
  void Init(const InitialData& data);

  virtual void SetConfirmText(bool isSetItemIncluded) = 0;
  // Where the notice stands: lower when there are bonuses above it.
  virtual float MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const = 0;
  // Shows what is left after paying, and leaves OK only to who can pay.
  virtual void SetAmountText(int currentAmount, int price, const Ptr<ItemModel>& otherPayItemModel);
  void ShowCrystals(int remainingAmount, bool isShowEnoughParts, const Ptr<ItemModel>& otherPayItemModel);

  bool IsTicketGacha() const { return initData.gachaSeriesModel->IsTicketGacha(); }
  ItemMstModel TicketItem() const;  // or what may be used in place of crystals

  WIRED(GachaConfirmFrame, frame);
  WIRED(Text, confirmText);
  WIRED(Image, ticketImage);
  WIRED(AmountChange, ticketAmountParts);
  WIRED(GachaConfirmPricePartsView, pricePartsView);
  WIRED(SceneObject, bonusItemParentObject);
  WIRED_TEMPLATE(Text, bonusItemTextPrefab);
  WIRED(Text, remainingText);
  WIRED(Text, medalInfoText);
  WIRED(Text, collectionGachaInfoText);

 private:
  Ptr<ItemModel> VisiblePayItem() const;  // that may be used in place of crystals
  void SetItemImage(const ItemMstModel& item);
  int SetBonusText(bool isBonusGacha);
  void SetNotices();
  void Arrange(int bonuses);
  void OnClickOtherPayCheckButton();

  InitialData initData;
  AUTHORED(float, frameTop, 250);
  bool useOtherPayItem = false, hasBonus = false;
  PictureLoad ticketLoad;
};

// "GachaConfirmOKPopup": before a draw from any series that has no popup of its own.
class GachaConfirmPopupView : public GachaConfirmCommonPopupView {
 public:
  void Confirm(IGachaEventHandler& screen) override {
    screen.OnGachaButtonConfirmClick(InitData().gachaMstModel, this);
  }

 private:
  void SetConfirmText(bool isSetItemIncluded) override;
  float MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const override;
  std::string Question(bool isSetItemIncluded) const;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaConfirmCommonPopupView;
using View::Gacha::GachaConfirmPopupView;
using View::Gacha::GachaConfirmPricePartsView;
}  // namespace Varek
