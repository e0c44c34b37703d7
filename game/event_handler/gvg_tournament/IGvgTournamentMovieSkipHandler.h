/*
 * Tells its implementer that the button to skip a tournament movie was pushed.
 */
#pragma once

namespace Varek::EventHandler::GvgTournament {

class IGvgTournamentMovieSkipHandler {
 public:
  virtual void OnPushByGvgTournamentMovieSkipButton() = 0;
};

}  // namespace Varek::EventHandler::GvgTournament
