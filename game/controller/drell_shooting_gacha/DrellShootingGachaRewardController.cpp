/*
 * Fills two tabs from the top response: the contents of the boxes, grouped by colour, and the
 * rewards for points. Both lists are built once at the start, and changing tabs only shows one and
 * hides the other.
 */
#include "game/controller/drell_shooting_gacha/DrellShootingGachaRewardController.h"

#include "engine/core/Log.h"
#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::Controller::DrellShootingGacha {

using Define = DrellShootingGachaDefine;

SCENE("DrellShootingGachaReward", DrellShootingGachaRewardController);

void DrellShootingGachaRewardController::OnStart() {
  const auto& info = getDrellShootingGachaTopRes.boxShootingGachaInfo;
  titleText->SetText(Define::RewardTitleText());
  rewardScrollView->Show(Contents());
  pointView->headerText->SetText(Define::GetRewardPointText(info.specialtyPoint, info.maxSpecialtyPoint));
  pointView->pages->Show(PointRewards());
  // Calls SwitchTab directly, since the check in the click handler would skip it if this tab
  // already counted as current, and both lists must get their visibility set.
  SwitchTab(GachaRewardTabType::RewardItem);
}

void DrellShootingGachaRewardController::OnShootingGachaRewardTabClick(GachaRewardTabType gachaRewardTabType) {
  if (gachaRewardTabType != tabManagerView->CurrentTab()) SwitchTab(gachaRewardTabType);
}

void DrellShootingGachaRewardController::SwitchTab(GachaRewardTabType gachaRewardTabType) {
  tabManagerView->SetCurrentTab(gachaRewardTabType);
  rewardScrollView->GetObject().SetActive(gachaRewardTabType == GachaRewardTabType::RewardItem);
  pointView->GetObject().SetActive(gachaRewardTabType == GachaRewardTabType::GuildSharePts);
}

std::vector<PrizeGroup> DrellShootingGachaRewardController::Contents() const {
  std::vector<PrizeGroup> boxes;
  for (const auto& prize : getDrellShootingGachaTopRes.boxShootingGachaContentList) {
    auto& box = PrizeListView::GroupOf(boxes, prize.boxColor);
    // The first prize of a colour gives the group its title; names on later prizes of that colour
    // are not looked at.
    if (box.lines.empty()) box.title = prize.boxName;
    box.lines.push_back({.objectType = prize.objectType,
                         .objectId = prize.objectId,
                         .num = prize.num,
                         .note = prize.isLimitedRateObject ? Define::GetRewardRemainingCountText(prize.remainNum) : "",
                         .isSpecial = prize.isLimitedRateObject});
  }
  for (auto& box : boxes) {
    // Colours 1 to 3 are the known ones. A box with colour 0 or 4 is still listed, but as a plain
    // one and with a warning in the log.
    box.isPlain = box.boxColor < 1 || box.boxColor > 3;
    if (box.isPlain) Log::Warning(Define::RewardTitleViewWarningText, box.boxColor);
  }
  return boxes;
}

// Keeps the order of the response. Rewards already reached stay in the list and are marked as
// complete.
std::vector<PrizeLine> DrellShootingGachaRewardController::PointRewards() const {
  std::vector<PrizeLine> rewards;
  for (const auto& reward : getDrellShootingGachaTopRes.boxShootingGachaSpecialRewardList)
    rewards.push_back(
        {.objectType = reward.objectType,
         .objectId = reward.objectId,
         .num = reward.num,
         .note = Define::RewardPointCellLabelText() + ": " + ToStringExtand::ToStringWithComma(reward.specialtyPoint),
         .isComplete = reward.isComplete});
  return rewards;
}

}  // namespace Varek::Controller::DrellShootingGacha
