#pragma once
#include "game/model/guild/GuildUserModel.h"

namespace Varek::Controller::Guild {

// What the screen "InvitationRequest" is opened with.
struct InvitationRequestInitialData {
  Ptr<GuildUserModel> guildUserModel;  // the player as a member; none without a guild
};

}  // namespace Varek::Controller::Guild
