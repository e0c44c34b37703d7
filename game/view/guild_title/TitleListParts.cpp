/*
 * Writes the guild's member count against the configured limit: 12 members with a maxGuildDataNum
 * of 30 give "12/30".
 */
#include "game/view/guild_title/TitleListParts.h"

#include "engine/data/Format.h"
#include "game/config/ConfigModels.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::View::GuildTitle {

void TitleListParts::SetTitleNum(const GuildModel& guildModel) {
  countText->SetText(
      Format("{0}/{1}", guildModel.GuildUserModelList().size(), GuildModel::GuildConfigModel().maxGuildDataNum));
}

}  // namespace Varek::View::GuildTitle
