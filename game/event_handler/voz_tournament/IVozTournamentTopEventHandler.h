#pragma once

namespace Varek::EventHandler::VozTournament {

// What the championship's bracket and the buttons around it tell the screen.
class IVozTournamentTopEventHandler {
 public:
  virtual void OnReplayButtonClicked() = 0;
  virtual void OnBookieButtonClicked() = 0;
  virtual void OnMiniBannerButtonClicked() = 0;
  virtual void OnGuildDetailButtonClick(int guildDataId) = 0;
};

}  // namespace Varek::EventHandler::VozTournament
