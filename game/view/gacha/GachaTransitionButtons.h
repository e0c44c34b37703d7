#pragma once
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/common/button/BaseButton.h"

// The buttons beside a page of pickups, which lead away from it.
namespace Varek::View::Gacha {

class GachaPeriodView;

// Can be switched off until it appears again, so that a move that it begins isn't begun twice.
class GachaGeneralButton : public BaseButton<IGachaEventHandler> {
 public:
  bool isEnable = true;

 protected:
  void OnEnable() override {
    BaseButton::OnEnable();
    isEnable = true;
  }
  void Execute(IGachaEventHandler& controller) final {
    if (isEnable) ExecuteEnabled(controller);
  }
  virtual void ExecuteEnabled(IGachaEventHandler& controller) = 0;
};

template <auto Operation>
class GachaClickButton : public GachaGeneralButton {
  void ExecuteEnabled(IGachaEventHandler& controller) override { (controller.*Operation)(); }
};

// The card on the page.
class GachaDetailButton : public GachaGeneralButton {
 public:
  Ref<GachaMainView> gachaMainView;  // which puts itself here

 private:
  void ExecuteEnabled(IGachaEventHandler& controller) override { controller.OnGachaDetailButtonClick(gachaMainView); }
};

// The announcement of the series.
class GachaDetailWebViewButton : public GachaGeneralButton {
 public:
  Ref<GachaPeriodView> gachaPeriodView;  // that of the same page; none: the one around the button

 private:
  void ExecuteEnabled(IGachaEventHandler& controller) override;
};

// The page of a campaign, when the series belongs to one.
class GachaChristmasWebViewButton : public BaseButton<IGachaEventHandler> {
 public:
  Ref<GachaPeriodView> gachaPeriodView;

 private:
  void Execute(IGachaEventHandler& controller) override;
};

class GachaWebViewContractButton : public ClickButton<&IGachaEventHandler::OnGachaContractButtonClick> {};
class GachaShopTransitionButton : public GachaClickButton<&IGachaEventHandler::OnGachaShopButtonClick> {};
class GachaShopTransitionValidateButton : public ClickButton<&IGachaEventHandler::OnGachaShopOkButtonClick> {};
class GachaMedalTradeTransitionButton : public GachaClickButton<&IGachaEventHandler::OnGachaMedalTradeButtonClick> {};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaChristmasWebViewButton;
using View::Gacha::GachaClickButton;
using View::Gacha::GachaDetailButton;
using View::Gacha::GachaDetailWebViewButton;
using View::Gacha::GachaGeneralButton;
using View::Gacha::GachaMedalTradeTransitionButton;
using View::Gacha::GachaShopTransitionButton;
using View::Gacha::GachaShopTransitionValidateButton;
using View::Gacha::GachaWebViewContractButton;
}  // namespace Varek
