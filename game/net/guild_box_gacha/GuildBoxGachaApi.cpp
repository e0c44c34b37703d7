#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"

#include <algorithm>

#include "game/data/item/ItemDataRecord.h"

namespace Varek::Net::Http::GuildBoxGacha {

const RewardDataRecord* GetGuildBoxGachaRewardDataRes::Reached() const {
  const auto found = std::ranges::find(rewardData, drawCount, &RewardDataRecord::drawNum);
  return found != rewardData.end() ? &*found : nullptr;
}

// The answer doesn't say what is left of the item that paid.
void GuildBoxGachaApi::AfterExec(const GetGuildBoxGachaExecRes&) {
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
}

}  // namespace Varek::Net::Http::GuildBoxGacha
