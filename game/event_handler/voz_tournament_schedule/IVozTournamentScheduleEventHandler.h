#pragma once
#include "engine/core/Ref.h"
#include "game/net/voz_tournament_schedule/VozMainScheduleRecords.h"

namespace Varek::View::VozTournamentSchedule {
class VozTournamentSelectMainGuildPopup;
}

namespace Varek::EventHandler::VozTournamentSchedule {

// What can be done with a match of the championship. The class is its round.
class IVozTournamentScheduleEventHandler {
 public:
  using MatchList = Net::Http::VozTournamentSchedule::MatchList;

  virtual void OnRealtimeButtonClicked(const MatchList& matchData, int classNo) = 0;
  virtual void OnMvpButtonClicked(const MatchList& matchData, int classNo) = 0;
  virtual void OnTransitionReplayOkButtonClicked(
      Ref<View::VozTournamentSchedule::VozTournamentSelectMainGuildPopup> popup) = 0;
};

}  // namespace Varek::EventHandler::VozTournamentSchedule
