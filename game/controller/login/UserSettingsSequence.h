#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Config {
struct WorldChatConfigValue;
}

namespace Varek::Controller::Login {

// The part of the login that fetches what the first screens read of the player without asking again.
struct UserSettingsSequence {
  // Gives the number for the daily counter; none when a step has failed, which the player has been told.
  static RoutineOf<std::optional<std::string>> Run();
  // One of the rooms that the server recommends, or any when it doesn't.
  static int DrawWorldChatRoom(const Net::Http::Config::WorldChatConfigValue& chat);
};

}  // namespace Varek::Controller::Login
