/*
 * Turns taps on the gacha pages into calls on an event handler. The ClickButton types carry no
 * data, as the handler's method is their template argument; the exec button passes on two values
 * authored in the scene. The nightmare search's button works the same way but reports to a
 * different handler interface.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/event_handler/nightmare_search/INightmareSearchTopEventHandler.h"
#include "game/event_handler/shooting_gacha/IShootingGachaEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::ShootingGacha {

class ShootingGachaHistoryButton : public ClickButton<&IShootingGachaEventHandler::OnShootingGachaHistoryButtonClick> {
};
class ShootingGachaItemAppearanceListButton
    : public ClickButton<&IShootingGachaEventHandler::OnShootingGachaItemAppearanceListButtonClick> {};
class GachaResultOkButton : public ClickButton<&IShootingGachaEventHandler::OnGachaResultOkButtonClick> {};
class GachaResultMultiOkButton : public ClickButton<&IShootingGachaEventHandler::OnGachaMultiResultOkButtonClick> {};

// Asks whether to shoot. Scene data says how often, and whether it stands on a result.
class ShootingGachaExecButton : public BaseButton<IShootingGachaEventHandler> {
 public:
  void SetView(int price) { gachaButtonPriceText->SetText(ShootingGachaDefine::GetNumberString(price)); }

 protected:
  // The price isn't passed on: the handler gets only the two authored values, so SetView changes
  // nothing but the label.
  void Execute(IShootingGachaEventHandler& controller) override {
    controller.OnShowShootingGachaConfirmPopup(shootingGachaType, execType);
  }

 private:
  WIRED(Text, gachaButtonPriceText);
  AUTHORED(ShootingGachaType, shootingGachaType);
  AUTHORED(ShootingGachaExecTypEnum, execType);
};

// On the page of the nightmares' searches.
class NightmareSearchMovieStartButton
    : public ClickButton<&INightmareSearchTopEventHandler::OnStartMoviePlayButtonClick> {};

}  // namespace Varek::View::ShootingGacha
