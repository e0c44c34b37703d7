#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Log.h"
#include "game/model/guild/GuildMemberInfo.h"

namespace Varek::ControllerExtension::Guild {

// What a player does to a guild, from the question to the result, on the current screen. Callbacks run on success only.
struct GuildControllerApiExtension {
  using OnMembers = Callback<const std::vector<GuildMemberInfo>&>;

  static void ExecInvitationRequest(int userId, const std::string& userName, Callback<> callback) { Pending(); }
  static void ExecLeaveGuild(Callback<> callback) { Pending(); }
  static void ExecRemoveGuild(Callback<> callback) { Pending(); }
  static void ExecRemoveMember(int userId, const std::string& userName, int guildDataId, OnMembers callback) {
    Pending();
  }
  static void ExecRemoveMemberReservation(int userId, const std::string& userName, int guildDataId, int updateStatus,
                                          OnMembers callback) {
    Pending();
  }

 private:
  static void Pending() { PENDING("changes who belongs to a guild (GuildControllerApiExtension)"); }
};

}  // namespace Varek::ControllerExtension::Guild

namespace Varek {
using ControllerExtension::Guild::GuildControllerApiExtension;
}  // namespace Varek
