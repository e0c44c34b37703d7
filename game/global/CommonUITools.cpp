/*
 * Shows popups on the current screen and leads the player to the title. Each popup goes through
 * the overload that takes a name and data, which hides the event masks before it asks the screen.
 */
#include "game/global/CommonUITools.h"

#include "framework/http/brisc/BriscAPIErrorQueue.h"
#include "game/config/SceneType.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/IEventMask.h"

namespace Quarn {

using Varek::CurrentScreen;
using Varek::GeneralPopupData;
using Varek::ScreenNames;

void CommonUITools::ShowPopup(const std::string& message, bool restart) {
  // With restart, OK and the back key run the same action, so both ways out of the popup end at
  // the title.
  const Callback<> action = restart ? Callback<>(GoToTitle) : Callback<>();
  ShowPopup(ScreenNames::CommonOKPopupName,
            GeneralPopupData{
                .description = message, .okAct = action, .isAndroidBackEnable = true, .androidBackKeyAction = action});
}

void CommonUITools::ShowPopup(const std::string& pagePopupName, const Varek::BaseInitialData& data) {
  Varek::IEventMask::Instance()->HideAll();
  CurrentScreen::ShowPopup(pagePopupName, data);
}

void CommonUITools::ShowErrorPopup(const std::vector<BriscResError>& errors) {
  // Without errors the masks still go; otherwise the first error alone is shown.
  if (errors.empty()) return Varek::IEventMask::Instance()->HideAll();
  ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = errors.front().Message()});
}

void CommonUITools::GoToTitle() {
  BriscAPIErrorQueue::Instance().Abandon();
  CurrentScreen::GoTo(Varek::SceneType::Login, LoadMode::Replace);
}

}  // namespace Quarn
