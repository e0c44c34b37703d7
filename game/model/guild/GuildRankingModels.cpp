/*
 * Turns ranking rows into guild entries and keeps the choices by which a ranking is shown: period,
 * rank and country flag. League rows are mapped onto the entry type of the period ranking, so both
 * kinds can be paged and drawn alike. A new period or rank goes back to page 1, because a page
 * number has meaning only within one list.
 */
#include "game/model/guild/GuildRankingModels.h"

#include "game/config/ConfigModels.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::Model::Guild {

using Data::GvgEvent::GvgEventRankingDataListRecord;

Ptr<CharacterModel> GuildRankingGuildModel::MasterCharacterModel() const {
  return CharacterModelRepository::GetByCharacterMstId(guildMasterUserId, guildMasterCharacterMstId, 0);
}

// The designated initializers must stay in the order in which the record declares its fields. Both
// guildPoint and totalPower are filled from the row's point.
GuildGvgEventRankingGuildModel::GuildGvgEventRankingGuildModel(const GvgEventRankingDataListRecord& row,
                                                               int ownGuildDataId)
    : GuildRankingGuildModel{{.guildPoint = row.point,
                              .guildDataId = row.guildDataId,
                              .guildName = row.guildName,
                              .guildLevel = row.guildLevel,
                              .memberNum = row.memberNum,
                              .guildMasterName = row.guildMasterName,
                              .totalPower = row.point,
                              .guildMasterUserId = row.guildMasterUserId,
                              .guildMasterCharacterMstId = row.guildMasterGvgCharacterMstId,
                              .guildCountryCode = row.guildCountryCode},
                             row.ranking,
                             ownGuildDataId},
      winPoint(row.winPoint) {}

// Keeps the order of the rows and gives each entry the same own guild id, which IsOwnGuild
// compares with the entry's id.
std::vector<GuildGvgEventRankingGuildModel> GuildGvgEventRankingGuildModel::CreateList(
    const std::vector<GvgEventRankingDataListRecord>& rows, int ownGuildDataId) {
  std::vector<GuildGvgEventRankingGuildModel> entries;
  for (const auto& row : rows) entries.emplace_back(row, ownGuildDataId);
  return entries;
}

GuildRankingModel::GuildRankingModel(GuildDataModel ownGuild)
    : ownGuildDataModel(std::move(ownGuild)), rank(GuildModel::GuildConfigModel().HighestRank()) {}

void GuildRankingModel::SetPeriodType(PeriodType value) {
  period = value;
  initializePageNo();
}

void GuildRankingModel::SetRank(int value) {
  rank = value;
  initializePageNo();
}

// SetFlagNo changes this model alone, while this also writes the shared FlagChoice. A new model
// starts with flagNo 0, so it covers all countries only after this call.
void GuildRankingModel::ResetFlagNo() { flagNo = FlagChoice::SelectCountryCode = -1; }

std::string GuildRankingModel::RankText() const { return GuildModel::GuildConfigModel().RankDictionary()[rank]; }

std::string GuildRankingModel::PeriodText() const {
  switch (period) {
    case PeriodType::DayRanking: return GuildDefine::dayRankingText();
    case PeriodType::WeekRanking: return GuildDefine::weekRankingText();
    case PeriodType::MonthRanking: return GuildDefine::monthRankingText();
  }
  // Reached only by a value outside the three enumerators, such as one cast from a number.
  return "";
}

}  // namespace Varek::Model::Guild
