/*
 * Shows where a pager stands, and lets two buttons tell the current screen what is wanted before
 * their base class starts the change of scene.
 */
#include "game/view/bbs/BbsButtons.h"

#include "engine/data/Format.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Bbs {

void BbsPagerParts::SetPage(int max, int current) {
  pageCountText->SetText(Format("{0} / {1}", current, max));
  // Pages count from 1: of 7 pages, the first hides the buttons back and the seventh those
  // forward, while a single page hides both.
  for (const auto& button : prevPageButtons) button->GetObject().SetActive(current > 1);
  for (const auto& button : nextPageButtons) button->GetObject().SetActive(current < max);
}

void BbsShowReplyButton::Execute(ITransitionSceneStartEventHandler& controller) {
  CurrentScreen::Send<IBbsShowReplyEventHandler>([this](auto& screen) { screen.OnShowReply(Id, GuildDataId); });
  TransitionSceneButton::Execute(controller);
}

void BbsShowThreadSearchButton::Execute(ITransitionSceneStartEventHandler& controller) {
  CurrentScreen::Send<IBbsShowThreadSearchEventHandler>([](auto& screen) { screen.OnShowThreadSearch(); });
  TransitionSceneButton::Execute(controller);
}

}  // namespace Varek::View::Bbs
