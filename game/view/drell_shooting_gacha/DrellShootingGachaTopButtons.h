/*
 * Declares the buttons of the top page, each bound by its template argument to the handler method
 * that a click calls, and the view that draws a way to draw. That view is a component of its own,
 * so the popup for choosing a draw can use it as well.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/drell_shooting_gacha/IDrellShootingGachaTopEventHandler.h"
#include "game/net/drell_shooting_gacha/DrellShootingGachaApi.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/drell_shooting_gacha/BoxColorImage.h"

namespace Varek::View::DrellShootingGacha {

// How a way to draw looks: how often, and what it costs.
class DrellShootingGachaTopExecButtonView : public Component {
 public:
  // Defined in DrellShootingGachaTopView.cpp.
  void SetUI(const Data::DrellShootingGacha::DrellShootingGachaTopButtonDataRecord& draw);

 private:
  // Takes its sprite by the draw's box colour and shows the empty picture for a colour without
  // one.
  WIRED(BoxColorImage, backgroundImage);
  WIRED(Text, countText);
  WIRED(Text, priceText);
};

class DrellShootingGachaTopExecButton : public ClickButton<&IDrellShootingGachaTopEventHandler::OnExecButtonClick> {
 public:
  // Holds the look only; the page fills it through SetExecButtonUI.
  WIRED(DrellShootingGachaTopExecButtonView, execButtonView);
};
class DrellShootingGachaProbabilityChoiceButton
    : public ClickButton<&IDrellShootingGachaTopEventHandler::OnProbabilityChoiceButtonClick> {};
class DrellShootingGachaTopHistoryTransitionButton
    : public ClickButton<&IDrellShootingGachaTopEventHandler::OnHistoryTransitionButtonClick> {};
class DrellShootingGachaTopRewardTransitionButton
    : public ClickButton<&IDrellShootingGachaTopEventHandler::OnRewardTransitionButtonClick> {};

}  // namespace Varek::View::DrellShootingGacha
