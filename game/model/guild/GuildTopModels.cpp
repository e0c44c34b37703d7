/*
 * Joins the titles a guild holds with their master rows and marks the one it shows, for selection
 * and lookup by id.
 */
#include "game/model/guild/GuildTopModels.h"

namespace Varek::Model::Guild {

std::vector<GuildTitleDataModel> GuildTitleDataModelRepository::GetAll() {
  const auto rows = Rdb::Instance().GetDataSync<GuildTitleDataRecord>();
  return {rows.begin(), rows.end()};
}

GuildTitleModels GuildTitleModelFactory::CreateList(int currentGuildTitleMstId,
                                                    const std::vector<GuildTitleDataRecord>& records) {
  GuildTitleModels titles;
  for (const auto& record : records)
    titles.push_back({record, GuildTitleMstModelRepository::GetByGuildTitleMstId(record.guildTitleMstId)});
  return CreateList(currentGuildTitleMstId, std::move(titles));
}

// By the held title's id: one that the masters lack has id 0 there, and would pass for shown when none is.
GuildTitleModels GuildTitleModelFactory::CreateList(int currentGuildTitleMstId, GuildTitleModels titles) {
  // Writes isSet for every title, so a mark left from an earlier choice is cleared.
  for (auto& title : titles) title.isSet = title.guildTitleDataModel.guildTitleMstId == currentGuildTitleMstId;
  return titles;
}

// Matches the master's id, not the held one; the first match wins, and null means that none fits.
const GuildTitleModel* GuildTitleSelectModel::GetGuildTitleModelByGuildTitleMstId(int guildTitleMstId) const {
  for (const auto& title : guildTitleModelList)
    if (title.guildTitleMstModel->guildTitleMstId == guildTitleMstId) return &title;
  return nullptr;
}

}  // namespace Varek::Model::Guild
