/*
 * Gives the shops' screens their way of appearing, of reporting errors and of starting over on a
 * new day. Appear sets hasAppeared, and WayOn reads it to decide whether closing a popup leads
 * back or leaves the player where he is.
 */
#include "game/controller/shop/ShopScreen.h"

#include "engine/data/Format.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/shop/ShopDefine.h"
#include "game/controller/common/NewDay.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"

namespace Varek::Controller::Shop {

static constexpr TextKey errorText{20785};

Routine ShopScreen::Appear() {
  co_await EndOfFrame();
  hasAppeared = true;
  StartTransitionInAnimation();
  StartTask(FollowDays());
}

// The page begins anew with the day's offers.
Routine ShopScreen::FollowDays() {
  co_await Common::NewDay::Await(*this, ServerTime::JstNow().Date());
  const EventMaskCanvasScope mask(MaskType::Scene);
  // If the tables can't be fetched, the screen stays as it is. Otherwise the same scene opens with
  // the same initial data and without a further queue entry.
  if (co_await Common::NewDay::FetchTables({}))
    DoNotAddQueueDataTransitionSceneStart(ValueOf<SceneType>(SceneName()).value(), GetCurrentSceneInitialData());
}

Callback<> ShopScreen::WayOn() {
  IEventMask::Instance()->Hide(MaskType::Transition);
  if (hasAppeared) return {};
  return Guarded(this, [this] { OnTransitionSceneBackStart(); });
}

// WayOn runs when the errors arrive, not when this handler is made, so a handler made before
// Appear still acts by the state at that time.
ApiErrors ShopScreen::ShowErrors() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) { OnShowErrorPopup(errors, WayOn()); });
}

void ShopScreen::ShowMessage(const std::string& text) {
  OnShowPopup(CommonOKPopupName, GeneralPopupData{.description = text.empty() ? errorText() : text, .okAct = WayOn()});
}

void ShopScreen::OnItemShopAnnounceButtonClick(int announceMstId) {
  if (announceMstId <= 0) return;
  OnShowWebView(webViewPopupName, {.url = Format(ShopDefine::WebViewAnnounceStr, announceMstId)});
}

}  // namespace Varek::Controller::Shop
