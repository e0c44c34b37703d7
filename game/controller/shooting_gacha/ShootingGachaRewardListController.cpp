/*
 * Builds both reward lists from the stored top response when the screen is filled: the prizes
 * grouped by box colour, and one single group for the guild's rewards. After that a tab only
 * decides which of the two list objects is active, so switching neither asks the server nor
 * rebuilds a list. SetTab keeps the tab view and the two lists in step.
 */
#include "game/controller/shooting_gacha/ShootingGachaRewardListController.h"

#include <algorithm>

#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/global/language/TextKey.h"

namespace Varek::Controller::ShootingGacha {

using namespace Data::ShootingGacha;

SCENE("ShootingGachaRewardList", ShootingGachaRewardListController);

void ShootingGachaRewardListController::Fill() {
  gachaRewardItemListView->Show(RewardItems());
  guildSharePtRewardListScrollView->Show({GuildRewards()});
  SetTab(GachaRewardTabType::RewardItem);
}

void ShootingGachaRewardListController::OnShootingGachaRewardTabClick(GachaRewardTabType gachaRewardTabType) {
  if (gachaRewardTabType != shootingGachaRewardTabManagerView->CurrentTab()) SetTab(gachaRewardTabType);
}

void ShootingGachaRewardListController::SetTab(GachaRewardTabType gachaRewardTabType) {
  shootingGachaRewardTabManagerView->SetCurrentTab(gachaRewardTabType);
  gachaRewardItemListView->GetObject().SetActive(gachaRewardTabType == GachaRewardTabType::RewardItem);
  guildSharePtRewardListScrollView->GetObject().SetActive(gachaRewardTabType == GachaRewardTabType::GuildSharePts);
}

std::vector<PrizeGroup> ShootingGachaRewardListController::RewardItems() const {
  constexpr TextKey left{21526};
  // A copy, as the sort below would otherwise reorder the list in the response. The titles are set
  // before that sort, so GroupOf meets the colours in the server's order, while the lines are
  // added by content id.
  auto prizes = getShootingGachaTopRes->shootingGachaItemContentList;
  std::vector<PrizeGroup> groups;
  for (const auto& prize : prizes)
    PrizeListView::GroupOf(groups, prize.boxColor).title = GetRewardItemHeaderTitle(prize.boxColor);
  std::ranges::stable_sort(prizes, {}, &ShootingGachaItemContentDataRecord::shootingGachaContentMstId);
  // remainNum counts only for limited prizes. A limited one with 3 left gets the note for 3, and
  // with 0 left it is also marked as gone; an unlimited one with 0 has no note and isn't gone.
  for (const auto& prize : prizes)
    PrizeListView::GroupOf(groups, prize.boxColor)
        .lines.push_back({.objectType = prize.objectType,
                          .objectId = prize.objectId,
                          .num = prize.num,
                          .note = prize.isLimitedRateObject ? left(prize.remainNum) : "",
                          .isSpecial = prize.isLimitedRateObject,
                          .isGone = prize.isLimitedRateObject && prize.remainNum == 0,
                          .isProtector = prize.isProtector});
  return groups;
}

std::string ShootingGachaRewardListController::GetRewardItemHeaderTitle(int boxColor) const {
  const auto& names = getShootingGachaTopRes->shootingGachaBoxColorNameList;
  // A colour that has no name gets an empty title, and its prizes are listed all the same.
  const auto found = std::ranges::find(names, boxColor, &ShootingGachaBoxColorNameDataRecord::boxColor);
  return found != names.end() ? found->name : "";
}

PrizeGroup ShootingGachaRewardListController::GuildRewards() const {
  const auto& info = getShootingGachaTopRes->shootingGachaInfo;
  PrizeGroup rewards{.title = LocalizationManager::LocalizeScript("所属ギルド特等pt"),
                     .value = fmt::format("{} / {}", info.specialtyPoint, info.maxSpecialtyPoint)};
  // A completed reward never counts as out of reach, even if the player is in no guild now.
  for (const auto& reward : getShootingGachaTopRes->shootingGachaSpecialRewardList)
    rewards.lines.push_back(
        {.objectType = reward.objectType,
         .objectId = reward.objectId,
         .num = reward.num,
         .note = ShootingGachaDefine::GetGuildSharePointRewardString(reward.specialtyPoint, info.maxSpecialtyPoint),
         .isComplete = reward.isComplete,
         .isOutOfReach = !reward.isComplete && !info.isJoinGuild});
  return rewards;
}

}  // namespace Varek::Controller::ShootingGacha
