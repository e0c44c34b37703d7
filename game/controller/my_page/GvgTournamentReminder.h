#pragma once
#include <optional>

#include "game/net/config/FeatureSections.h"

namespace Varek::Model::GvgOutBattle {
struct CurrentGvgScheduleModel;
}
namespace Varek::Net::Http::GvgOutBattle {
struct GetGvgViewParamsRes;
}

namespace Varek::Controller::MyPage {

// Keeps the device's reminder of the guild's next tournament battle in step with what the home screen has learnt.
struct GvgTournamentReminder {
  using TimeTable = Net::Http::Config::GvgTournamentTimeTable;
  using ViewParams = Net::Http::GvgOutBattle::GetGvgViewParamsRes;

  static void RegisterGvgTournamentLocalPush(const Model::GvgOutBattle::CurrentGvgScheduleModel& schedule);
  // Only for a battle that is still to come today. True when the reminders were planned anew.
  static bool RegisterGvgTournamentLocalPush(const ViewParams& params);
  // None when the player's guild doesn't take part, or has lost.
  static const TimeTable* GetGvgTournamentNextBattleTime(const ViewParams& params);
};

}  // namespace Varek::Controller::MyPage
