/*
 * Writes accepted changes of the guild's title and of the player's guild settings to the local
 * store.
 */
#include "game/net/guild/GuildSettingsApi.h"

#include "game/model/guild/GuildModel.h"

namespace Varek::Net::Http::Guild {

void GuildSettingsApi::StoreGuild(const SetGuildTitleRes& answer) {
  if (answer.success) GuildModelRepository::Update(answer.guildData);
}

void GuildSettingsApi::StoreSettings(const SetGuildUserConfigRes& answer) {
  if (!answer.success) return;
  // Empties the whole user table, so no user row can be read until one is fetched.
  Rdb::Instance().DeleteAll<Data::User::UserDataRecord>();
  GuildUserConfigDataModelRepository::Update(answer.myGuildUserConfigData);
}

}  // namespace Varek::Net::Http::Guild
