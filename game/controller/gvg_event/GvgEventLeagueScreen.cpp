/*
 * Runs the common course of the league screens: it shows the league of the player's guild first,
 * then whichever one the popup returns. Both go through Show, which leaves the fetching and
 * drawing to the derived class's Load.
 */
#include "game/controller/gvg_event/GvgEventLeagueScreen.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/view/gvg_event/GvgChoicePopups.h"

namespace Varek::Controller::GvgEvent {

void GvgEventLeagueScreen::OnStart() {
  // A screen opened without the event's model has no league to start from, so it goes to the top
  // screen.
  if (!gvgEventTopModel) return GoToTopInstead();
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  gvgEventleagueSelectButton->onClick.Add([this] { OnClickGvgEventleagueSelectButtonClicked(); });
  SetViewBackType(backType);
  IEventMask::Instance()->Show(MaskType::Transition);
  StartTask(Show(gvgEventTopModel->LeagueId()));
}

Routine GvgEventLeagueScreen::Show(int league) {
  constexpr TextKey division{51166};
  // A failed first load leaves the screen, as there is nothing to show. Later failures only show
  // the error, and leagueId and the button text keep the old league.
  const bool isFirst = leagueId == 0;
  if (!co_await Load(league, isFirst ? LeaveAfterError() : ShowErrors())) co_return;  // the league on show stays
  leagueId = league;
  gvgEventleagueSelectButtonText->SetText(division(league));
  if (isFirst) StartTransitionInAnimation();
}

void GvgEventLeagueScreen::OnClickGvgEventleagueSelectButtonClicked() {
  // The popup gets the league on show, which is why leagueId changes only after a load has
  // succeeded.
  OnShowPopup("GvgEventleagueSelectPopup",
              View::GvgEvent::GvgEventleagueSelectPopupView::InitData{leagueId, gvgEventTopModel->LeagueOpen()});
}

void GvgEventLeagueScreen::OnGvgEventleagueSelectPopupOkButtonClicked(int gvgEventleagueType) {
  StartTask(Show(gvgEventleagueType));
}

}  // namespace Varek::Controller::GvgEvent
