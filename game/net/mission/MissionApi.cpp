/*
 * Takes in the answers to the guild mission and mission reward calls. Guild progress rows are
 * stored every time, guild master rows only when the answer's single reward record differs from
 * the one already known.
 */
#include "game/net/mission/MissionApi.h"

#include "game/model/mission/MissionMstModel.h"
#include "game/net/common/RewardTables.h"

namespace Varek::Net::Http::Mission {

using namespace Data::Mission;
using Data::Mst::GuildMissionMstRecord;

// A mission that this client doesn't know counts as changed, too.
static bool HasChanged(const std::optional<GuildMissionRewardMstRecord>& reward) {
  if (!reward) return false;
  const auto known = Model::Mission::GuildMissionMstModelRepository::GetByGuildMissionMstId(reward->guildMissionMstId);
  return !known || known->objectId != reward->objectId || known->num != reward->num;
}

void MissionApi::StoreGuildMissions(const GetGuildMissionDataRes& answer) {
  StoreAnswer(answer.guildMissionDataRecordList, tablesOf<GuildMissionDataRecord>);
  // Without a reward record nothing counts as changed, so the master rows stay as they are.
  if (HasChanged(answer.guildMissionRewardMstRecord))
    StoreAnswer(answer.guildMissionMstRecordList, tablesOf<GuildMissionMstRecord>);
}

void MissionApi::ForgetWhatRewardsChange(const GetMissionRewardRes& answer) {
  if (answer.success) StoreAnswer(CommonRes(), Common::rewardTables);
}

}  // namespace Varek::Net::Http::Mission
