/*
 * Opens a bookie screen under the transition mask in a fixed order: flags first, since Fill hands
 * them to the views, then Fill, one frame's wait, the animation and AfterStart. The bracket is
 * fetched anew for each popup.
 */
#include "game/controller/gvg_tournament_bookie/GvgTournamentBookieScreen.h"

#include "game/event_handler/common/IEventMask.h"

namespace Varek::Controller::GvgTournamentBookie {

Routine GvgTournamentBookieScreen::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  guildFlagDict = co_await GetFlagDictionary();
  // After a false neither the animation nor AfterStart runs.
  if (!co_await Fill()) co_return;
  co_await EndOfFrame();
  StartTransitionInAnimation();
  AfterStart();
}

Routine GvgTournamentBookieScreen::ShowBracket() {
  const auto bracket = co_await GvgTournamentApi::GetTournamentData({}, {}, ShowErrors());
  if (bracket) OnShowPopup("GvgTournamentTablePopup", GvgTournamentTablePopupInitData{*bracket, guildFlagDict});
}

}  // namespace Varek::Controller::GvgTournamentBookie
