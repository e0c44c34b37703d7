/*
 * Holds the parts around the list of offers: the button for expiry dates, the featured card and
 * the frame that moves the list out of the card's way. They don't know each other; whoever builds
 * the screen calls SetUi or SetUI on each.
 */
#pragma once
#include "game/view/common/PictureLoad.h"
#include "game/view/medal_trade/MedalTradeListScrollView.h"

namespace Varek::View::MedalTrade {

class MedalExpirationDateButton : public ClickButton<&IMedalTradeMainEventHandler::OnMedalExpirationDateButtonClick> {};

// Only royal medals expire, each batch in its time.
class MedalTradeCommonView : public Component {
 public:
  void SetUi(const MedalTradeSeriesMstModel& series) {
    medalExpirationDateButton->GetObject().SetActive(series.IsRoyalMedalTrade());
  }

 private:
  WIRED(MedalExpirationDateButton, medalExpirationDateButton);
};

// Passes on the id of the card in the pickup view that it sits in.
class MedalTradeExchangePickupDetailPopupButton : public BaseButton<IMedalTradeMainEventHandler> {
  void Execute(IMedalTradeMainEventHandler& controller) override;
};

// The card that the series features, above the list.
class MedalTradePickupView : public Component {
 public:
  void SetUI(const CardMstModel& card, const std::string& skillName, const MedalTradeMstModel& entry,
             const SpritePtr& skillIconSprite, const SpritePtr& medalImageSprite);
  // Reads from a blank master as long as no card is set, so it can be called before SetUI.
  int CardMstId() const { return cardMstModel.OrBlank().cardMstId; }

 protected:
  void OnCreate() override;
  // Each enabling starts the load anew, with the card that SetUI stored last.
  void OnEnable() override { SetCardLImage(); }

 private:
  void SetCardLImage();

  WIRED(Image, pickupImage);
  WIRED(Image, rarityImage);
  WIRED(Image, attributeImage);
  WIRED(Text, itemNameText);
  WIRED(Image, skillImage);
  WIRED(Text, skillNameText);
  WIRED(Image, medalImage);
  WIRED(Text, medalNumText);
  WIRED(MedalTradeExchangePickupDetailPopupButton, detailButton);
  CardMstModel cardMstModel;
  PictureLoad cardLoad;
};

// The list with all that belongs to it. It makes room for a featured card.
class MedalTradePickupUnderView : public Component {
 public:
  // The other three insets are 0, so only pickupHeight is kept free. Without this call the list
  // stays as it was laid out.
  void SetUI() { GetObject().GetTransform().Stretch(0, 0, pickupHeight, 0); }
  Ref<MedalTradeListScrollView> GetListView() const { return medalTradeListScrollView; }

 private:
  WIRED(MedalTradeListScrollView, medalTradeListScrollView);
  AUTHORED(float, pickupHeight, 270);
};

}  // namespace Varek::View::MedalTrade
