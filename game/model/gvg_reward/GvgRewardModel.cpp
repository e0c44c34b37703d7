/*
 * Turns the rows of the local reward table into models and picks out those that are wanted. The
 * two filtered lists go through OpenOnes, which starts from the full list, so a call reads the
 * table anew and keeps its order.
 */
#include "game/model/gvg_reward/GvgRewardModel.h"

#include "common/data/Rdb.h"

namespace Varek::Model::GvgReward {

namespace {

template <class Condition>
std::vector<GvgRewardModel> OpenOnes(Condition condition) {
  auto rewards = GvgRewardModelRepository::GetGvgRewardModelList();
  // The time window is tested last, so dates are converted only for rewards that meet the
  // condition.
  std::erase_if(rewards, [&](const GvgRewardModel& reward) { return !condition(reward) || !reward.IsOpen(); });
  return rewards;
}

}  // namespace

std::vector<GvgRewardModel> GvgRewardModelRepository::GetGvgRewardModelList() {
  std::vector<GvgRewardModel> rewards;
  for (auto& row : Rdb::Instance().GetDataSync<Data::Mst::GvgRewardMstRecord>()) rewards.push_back({std::move(row)});
  return rewards;
}

std::vector<GvgRewardModel> GvgRewardModelRepository::GetGvgRewardModelListByGuildRank(int guildRank) {
  return OpenOnes([guildRank](const GvgRewardModel& reward) {
    // A guild of rank 3 gets the rows of rank 3, 99 and 9.
    return reward.rank == guildRank || reward.rank == GvgRewardModel::noRank ||
           reward.rank == GvgRewardModel::everyRank;
  });
}

std::vector<GvgRewardModel> GvgRewardModelRepository::GetGvgComboRewardModelList() {
  return OpenOnes([](const GvgRewardModel& reward) { return reward.IsCombo(); });
}

}  // namespace Varek::Model::GvgReward
