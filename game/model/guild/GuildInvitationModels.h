#pragma once
#include "game/model/guild/GuildDataModel.h"
#include "game/net/guild/GuildInvitationApi.h"

namespace Varek::Model::Guild {

// A player whom a guild may invite.
class GuildInvitationMemberModel {
 public:
  explicit GuildInvitationMemberModel(const GuildInvitationSearchSimplicityList& entry) : userData(entry.userData) {}

  int UserId() const { return userData.userId; }
  const std::string& Name() const { return userData.name; }

 private:
  Data::User::UserDataRecord userData;
};

using GuildInvitedToGuildModel = GuildDataModel;

// The guilds that have invited the player.
struct InvitationRequestModel {
  std::vector<GuildInvitedToGuildModel> guildInvitedToGuildList;
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildInvitationMemberModel;
using Model::Guild::GuildInvitedToGuildModel;
using Model::Guild::InvitationRequestModel;
}  // namespace Varek
