#pragma once
#include "game/model/guild/GuildModel.h"

namespace Varek::Controller::Guild {

// The way back may lead to a page that was opened with the player's own guild, which has been left since.
inline bool IsFormerGuild(const GuildModel& guild) {
  return guild.IsOwnGuild() &&
         guild.GuildDataModel().guildDataId != GuildModelRepository::GetOwn()->GuildDataModel().guildDataId;
}

}  // namespace Varek::Controller::Guild
