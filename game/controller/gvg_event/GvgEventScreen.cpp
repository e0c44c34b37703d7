/*
 * Gives the league's screens shared ways out: to a guild's page, to the league's top, or back
 * after an error. Ids below 1 open a popup in place of a guild's page.
 */
#include "game/controller/gvg_event/GvgEventScreen.h"

#include "game/controller/guild/GuildControllerExtension.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::GvgEvent {

void GvgEventScreen::OnCreate() {
  SetViewBackType(BackType::NoChange);
  BaseGuildController::OnCreate();
}

void GvgEventScreen::GoToTopInstead() {
  // Taken out of the history before the top opens, so that the way back doesn't end on a page that
  // lacks its data.
  RemoveCurrentQueueData();
  OnTransitionSceneStart(SceneType::GvgEventTop);
}

void GvgEventScreen::OnClickGuildInformationButton(int guildDataId) {
  if (guildDataId > 0)
    return GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
  OnShowPopup(
      CommonQuestionPopupName,
      GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript("既に解散されたギルドです")});
}

ApiErrors GvgEventScreen::LeaveAfterError() {
  return ShowErrors([this] { OnTransitionSceneBackStart(); });
}

}  // namespace Varek::Controller::GvgEvent
