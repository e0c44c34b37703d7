/*
 * Fills the page of a championship guild from its model. Name, description and flag go to the
 * basic part, with the written texts passed through WithoutEffect first.
 */
#include "game/view/voz_guild/VozGuildInformation.h"

#include "game/util/PlayerText.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::VozGuild {

void VozGuildBasicInformation::Initialize(const GuildModel& guildModel, const FlagDictionary& flagDict) {
  const auto& guild = guildModel.GuildDataModel();
  guildNameValueText->SetText(WithoutEffect(guild.GuildName()));
  guildDescriptionValueText->SetText(WithoutEffect(guild.guildDescription));
  VozTournament::ShowGuildFlag(*countryFlag, guild.guildCountryCode, flagDict);
}

void VozGuildInformation::Initialize(const GuildTopModel& guildTopModel, const FlagDictionary& flagDict) {
  isOwnGuild = guildTopModel.guildModel->IsOwnGuild();
  vozGuildBasicInformation->Initialize(*guildTopModel.guildModel, flagDict);
  // Initialize doesn't wait for the ship, so the texts are there before it; shipLoad keeps hold of
  // the running task.
  shipLoad = StartTask(SetGuildShipStatus(guildTopModel.guildModel));
}

}  // namespace Varek::View::VozGuild
