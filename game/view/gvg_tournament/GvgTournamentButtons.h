/*
 * Ties each button of the tournament's screens to the one handler method that its click calls. The
 * classes have no code of their own: the method pointer given to ClickButton is the whole
 * difference, and it also names the interface that a receiver has to implement.
 */
#pragma once
#include "game/event_handler/gvg_tournament/GvgTournamentEvents.h"
#include "game/event_handler/gvg_tournament/IGvgTournamentMovieSkipHandler.h"
#include "game/view/common/button/BaseButton.h"

// The buttons of the tournament's screens.
namespace Varek::View::GvgTournament {

using namespace EventHandler::GvgTournament;

// These five share one interface, so a screen that implements it has to answer all of them.
class GvgTournamentScheduleButton : public ClickButton<&IGvgTournamentTopEventHandler::OnScheduleButtonClicked> {};
class GvgTournamentRankingButton : public ClickButton<&IGvgTournamentTopEventHandler::OnRankingButtonClicked> {};
class GvgTournamentTitleButton : public ClickButton<&IGvgTournamentTopEventHandler::OnTitleButtonClicked> {};
class GvgTournamentRewardButton : public ClickButton<&IGvgTournamentTopEventHandler::OnRewardButtonClicked> {};
class GvgTournamentRuleButton : public ClickButton<&IGvgTournamentTopEventHandler::OnRuleButtonClicked> {};

// From here on each button has an interface of its own, so a receiver can take one without the
// others.
class GvgTournamentButton : public ClickButton<&IGvgTournamentButtonEventHandler::OnGvgTournamentButtonClicked> {};
class GvgTournamentBetButton
    : public ClickButton<&IGvgTournamentBetButtonEventHandler::OnGvgTournamentBetButtonClicked> {};
class GvgTournamentBattleResultButton
    : public ClickButton<&IGvgTournamentBattleResultButtonEventHandler::OnBattleResultButtonClicked> {};
class GvgTournamentMovieSkipButton
    : public ClickButton<&IGvgTournamentMovieSkipHandler::OnPushByGvgTournamentMovieSkipButton> {};

}  // namespace Varek::View::GvgTournament

namespace Varek {
using View::GvgTournament::GvgTournamentBetButton;
using View::GvgTournament::GvgTournamentButton;
}  // namespace Varek
