/*
 * Groups the rewards of the box by the number of draws they need and shows a row for each group.
 * GachaCountRewardView::SetUI builds the groups in tiers, and the list view's callback passes one
 * of them to each row's SetUI.
 */
#include "game/view/guild_box_gacha/GachaCountRewardView.h"

#include <algorithm>

#include "game/global/language/TextKey.h"

namespace Varek::View::GuildBoxGacha {

void GachaCountRewardListPartsView::SetUI(const Rewards& rewards, bool isComplete) {
  // Needs at least one reward. The groups in tiers are never empty, as each is created with its
  // first one.
  gachaCountValueText->SetText(std::to_string(rewards.front().drawNum));
  completeImage->SetActive(isComplete);
  for (size_t i = 0; i < dropRewardItem.size(); i++) {
    dropRewardItem[i]->GetObject().SetActive(i < rewards.size());
    if (i >= rewards.size()) continue;
    dropRewardItem[i]->SetData(rewards[i].objectType, rewards[i].objectId, rewards[i].num);
    dropRewardItem[i]->Instantiate(ObjectPartView::ObjectImageSize::S);
  }
}

void GachaCountRewardView::SetUI(const GetGuildBoxGachaRewardDataRes& res) {
  constexpr TextKey soFar{22806}, draws{21210};
  gachaCountText->SetText(soFar() + std::to_string(res.drawCount) + draws());
  tiers.clear();
  for (const auto& reward : res.rewardData) {
    // Groups stand in the order in which their number first appears: 10, 20, 10 gives {10, 10} and
    // {20}.
    const auto tier =
        std::ranges::find(tiers, reward.drawNum, [](const auto& rewards) { return rewards.front().drawNum; });
    if (tier != tiers.end())
      tier->push_back(reward);
    else
      tiers.push_back({reward});
  }
  gachaRewardContent->Show<GachaCountRewardListPartsView>(
      gachaCountRewardListParts, static_cast<int>(tiers.size()),
      [this, drawCount = res.drawCount](GachaCountRewardListPartsView& row, int index) {
        const auto& rewards = tiers[static_cast<size_t>(index)];
        // Reaching the number is enough: 30 draws complete the row for 30.
        row.SetUI(rewards, drawCount >= rewards.front().drawNum);
      });
}

}  // namespace Varek::View::GuildBoxGacha
