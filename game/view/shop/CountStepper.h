#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/button/EventButtons.h"

namespace Varek::View::Shop {

// How many: minus, a number, plus. A held button goes on. The popup around it decides how far that leads.
//
//   WIRED(CountStepper, stepper);
//   stepper->SetAction({this, &BuyPopup::Step});              // +1 or -1
//   stepper->Show(count, count > 0, count < most);
class CountStepper : public Component, public EventHandler::Common::IPlusMinusButtonEventHandler {
 public:
  void SetAction(Callback<int> onStep) { action = std::move(onStep); }
  void Show(int count, bool canTakeAway, bool canAdd);

  void OnPlusButtonClicked() override { action(1); }
  void OnMinusButtonClicked() override { action(-1); }
  void OnPlusButtonPressed() override { action(1); }
  void OnMinusButtonPressed() override { action(-1); }

 protected:
  void OnCreate() override;

 private:
  WIRED(CommonMinusButton, minusButton);
  WIRED_AS(CommonButtonView, minusButtonView, "minusButton");
  WIRED(Text, countText);
  WIRED(CommonPlusButton, plusButton);
  WIRED_AS(CommonButtonView, plusButtonView, "plusButton");
  Callback<int> action;
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::CountStepper;
}  // namespace Varek
