#pragma once
#include "game/view/gacha/GachaConfirmCommonPopupView.h"
#include "game/view/gacha/OpenPromotionUrlButton.h"
#include "game/view/gacha/card_choice/GachaChosenCardView.h"

namespace Varek::View::Gacha {

// "GachaRefusePopup": a draw can't be paid, or the player asks for the shop. Leads from crystals to their shop, and
// from tickets to the medal exchange.
class GachaRefusePopupView : public GachaConfirmCommonPopupView {
 public:
  struct InitialData : GachaConfirmCommonPopupView::InitialData {
    InitialData() = default;
    // From the draw that is refused, or from none: then it only asks whether to go to the shop.
    InitialData(int currentAmount, bool gachaRefused, Ptr<GachaSeriesModel> series,
                Ptr<const GachaMstContainer> container, Callback<> cancelAct, Ref<GachaOneTimeButtonView> view);
    bool gachaRefused = false;
  };
  bool SetData(const BaseInitialData& data) override;
  void Confirm(IGachaEventHandler& screen) override { screen.OnGachaShopOkButtonClick(); }

 private:
  void SetConfirmText(bool isSetItemIncluded) override;
  void SetAmountText(int currentAmount, int price, const Ptr<ItemModel>& otherPayItemModel) override;
  float MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const override;

  bool gachaRefused = false;
};

// "GachaPromotionPopup": a picture, and the way to the store, where the player can say how the game is.
class GachaPromotionPopupParts : public PopupView {
 public:
  struct InitData {
    SpritePtr PromotionSprite;  // none: the popup's own
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Image, promotionImage);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(OpenPromotionUrlButton, promotionUrlButton);
};

// "LimitBreakGachaConfirmOKPopup": before a draw for which cards were chosen, which it shows.
class LimitBreakGachaConfirmPopupView : public GachaConfirmCommonPopupView {
 public:
  void Confirm(IGachaEventHandler& screen) override {
    screen.OnLimitBreakGachaButtonConfirmClick(InitData().gachaMstModel, this);
  }

 protected:
  void OnCreate() override;

 private:
  class ChosenCards : public Component {
   public:
    WIRED_LIST(GachaChosenCardView, selectCardViews, 3);
  };
  void SetConfirmText(bool isSetItemIncluded) override;
  float MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const override;

  WIRED(ChosenCards, chosenCards);
};

// "LimitBreakGachaWarningPopup": no cards are chosen yet.
class LimitBreakGachaWarningPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, descriptionText);
  WIRED(Text, reasonText);
  WIRED(HidePagePopupButton, closeButton);
};

// "GachaOverPopup": the series or its banner is no longer open.
class GachaOverPopupView : public PopupView {
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaOverPopupView;
using View::Gacha::GachaPromotionPopupParts;
using View::Gacha::GachaRefusePopupView;
using View::Gacha::LimitBreakGachaConfirmPopupView;
using View::Gacha::LimitBreakGachaWarningPopupView;
}  // namespace Varek
