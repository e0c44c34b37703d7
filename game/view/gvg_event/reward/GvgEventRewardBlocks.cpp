/*
 * Builds the blocks in which event rewards are shown, from server rows down to single icons. Rows
 * are grouped by a column, each group becomes one block, and RewardsOf turns its rows into the
 * rewards that the block shows as icons and names. Lists and icon grids destroy their old copies
 * before they make new ones. Icon size has to be set before the rewards, because icons take it
 * when they are made.
 */
#include "game/view/gvg_event/reward/GvgEventRewardBlocks.h"

#include "engine/ui/layout/LayoutGroup.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgEvent {

using Data::GvgEvent::eMainBattleResult;

static std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }
static std::string Words(const char* japanese) { return LocalizationManager::LocalizeScript(japanese); }

// --- Rewards

bool GvgEventReward::IsTitle() const {
  return ObjectModel::IsUserTitleObject(objectType) || ObjectModel::IsGuildTitleObject(objectType);
}

std::string GvgEventReward::Name() const { return IsTitle() ? "" : ObjectModel::GetObjectName(objectType, objectId); }

// Works on its own copy, so the caller's list keeps its titles; the order of the rest is
// unchanged.
std::vector<GvgEventReward> WithoutTitles(std::vector<GvgEventReward> rewards) {
  std::erase_if(rewards, &GvgEventReward::IsTitle);
  return rewards;
}

std::string NamesOf(const std::vector<GvgEventReward>& rewards, const char* times) {
  std::string names;
  for (const auto& reward : rewards) {
    const std::string name = reward.Name();
    // A line break is added only once there is text, so a nameless reward leaves no blank line.
    // With " × ", A with 5, a title, and B with 2 give "A × 5" and "B × 2" on two lines.
    if (!name.empty()) names += (names.empty() ? "" : "\n") + name + times + Number(reward.num);
  }
  return names;
}

// --- Blocks

void GvgEventRewardIcons::SetSize(Size value) {
  // Kept as well as applied to the grid, because SetData passes it to each new icon. Icons that
  // already exist are not made again here.
  size = value;
  const auto side = static_cast<float>(size);
  GetComponent<GridLayout>()->SetCellSize({side, side});
}

void GvgEventRewardIcons::SetData(const std::vector<GvgEventReward>& rewards) {
  DestroyCopies(icons);
  for (const auto& reward : rewards) {
    const auto icon = icons.emplace_back(AddCopy(objectPartView));
    icon->SetData(reward.objectType, reward.objectId, reward.num);
    icon->Instantiate(size);
  }
}

void GvgEventRewardBlock::SetUI(const std::string& title, const std::vector<GvgEventReward>& rewards) {
  // This call hides the icons and the completion image, so ShowIcons has to follow it.
  SetUIWithoutIcons(title, NamesOf(rewards, times->c_str()));
  ShowIcons(rewards);
}

void GvgEventRewardBlock::SetUIWithoutNames(const std::string& title, const std::vector<GvgEventReward>& rewards,
                                            bool isReached) {
  SetUIWithoutIcons(title, "");
  // Set after SetUIWithoutIcons, which would switch the mark off again.
  completeImage->SetActive(isReached);
  ShowIcons(rewards);
}

void GvgEventRewardBlock::ShowIcons(const std::vector<GvgEventReward>& rewards) {
  icons->GetObject().SetActive(!rewards.empty());
  icons->SetData(rewards);
}

void GvgEventRewardBlock::SetUIWithoutIcons(const std::string& title, const std::string& names) {
  titleText->SetText(title);
  rewardNameListText->SetText(names);
  rewardNameListText->GetObject().SetActive(!names.empty());
  completeImage->SetActive(false);
  icons->GetObject().SetActive(false);
}

// --- Lists

void GvgEventRewardBlocks::Clear() {
  DestroyCopies(blocks);
  SetNormalizedPosition({0, 1});
}

GvgEventRewardBlock& GvgEventRewardBlocks::Add(IconSize iconSize) {
  // The reference is to the block itself, not to its place in the vector, so adding further blocks
  // doesn't disturb it. Clear destroys the block.
  GvgEventRewardBlock& block = *blocks.emplace_back(AddCopy(blockPrefab, Content().Get()));
  block.SetIconSize(iconSize);
  return block;
}

void GvgEventRewardBlocks::ShowWinPoints(const std::vector<GvgUltimateWinPointRewardMstList>& rows,
                                         int reachedWinPoint) {
  Clear();
  // GroupedBy makes no empty group, so group[0] exists and its winPoint holds for the whole group.
  // With reachedWinPoint 5, the blocks for 3 and 5 wins are marked and the one for 10 is not.
  for (const auto& group : GroupedBy(&GvgUltimateWinPointRewardMstList::winPoint, rows))
    Add().SetUIWithoutNames(Number(group[0].winPoint) + Words("勝"), RewardsOf(group),
                            group[0].winPoint <= reachedWinPoint);
}

void GvgEventRewardBlocks::ShowFinals(const std::vector<GvgUltimateRewardMstList>& rows, IconSize iconSize) {
  Clear();
  for (const auto& group : GroupedBy(&GvgUltimateRewardMstList::result, rows)) {
    // Any result other than Win gets the heading for the losing side.
    const bool isForWinners = group[0].result == static_cast<int>(eMainBattleResult::Win);
    Add(iconSize).SetUI(Words(isForWinners ? "勝利報酬" : "敗北報酬"), RewardsOf(group));
  }
}

}  // namespace Varek::View::GvgEvent
