/*
 * Hands both authored addresses, for Android and for iOS, to the controller; which of the two is
 * opened is not decided here.
 */
#pragma once
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Gacha {

class OpenPromotionUrlButton : public BaseButton<IGachaEventHandler> {
 protected:
  void Execute(IGachaEventHandler& controller) override { controller.OnOpenPromotionUrl(androidUrl, iosUrl); }

 private:
  AUTHORED(std::string, androidUrl);
  AUTHORED(std::string, iosUrl);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::OpenPromotionUrlButton;
}  // namespace Varek
