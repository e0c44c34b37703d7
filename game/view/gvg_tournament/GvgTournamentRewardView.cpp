/*
 * Shows the rewards of one division by class, and for Ultimate32 also those for taking part. SetUi
 * rebuilds the class list from the stored rewards and the chosen division, so both have to be set
 * before it. SetRewardType only switches between the two lists, whose contents stay. The
 * participation blocks are made by a routine of their own, which loads their banners.
 */
#include "game/view/gvg_tournament/GvgTournamentRewardView.h"

#include <algorithm>

#include "game/global/language/TextKey.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgTournament {

using enum GvgTournamentRewardType;
using enum GvgTournamentDivisionType;

void GvgTournamentRewardList::SetRewardInfo(const std::string& title, const std::string& rewardInfo,
                                            const SpritePtr& sprite) {
  titleText->SetText(title);
  rewardInfoText->SetText(rewardInfo);
  // Without a sprite the banner is hidden, so no empty picture shows while it loads.
  if (sprite) banner->SetSprite(sprite);
  banner->GetObject().SetActive(sprite != nullptr);
}

// --- For the class that a guild has reached

void GvgTournamentRewardView::SetUi() {
  using GvgEvent::GroupedBy, GvgEvent::RewardsOf, GvgEvent::WithoutTitles;
  const int division = static_cast<int>(DivisionType);
  divisionMenu->ShowOnly(division);
  gvgTournamentWarningText->SetText(
      GvgTournamentDefine::RewardWarningText(GvgTournamentDefine::DivisionName(division)));
  std::vector<GvgTournamentReward> rewards;
  for (const auto& reward : rankRewardList)
    if (reward.divisionId == division) rewards.push_back(reward);
  // Classes 1, 3, 2, 3 become 3, 3, 2, 1. The stable sort keeps the rewards of one class in the
  // order they came in.
  std::ranges::stable_sort(rewards, std::greater(), &GvgTournamentReward::classNo);
  // Blocks are added to what is there, so those of the last division have to go first.
  rankScroll->Clear();
  for (const auto& ofClass : GroupedBy(&GvgTournamentReward::classNo, rewards))
    rankScroll->Add(GvgEventRewardBlocks::IconSize::S).SetUI(ofClass[0].ClassStr(), WithoutTitles(RewardsOf(ofClass)));
  SetScrollView();
}

void GvgTournamentRewardView::SetRewardType(GvgTournamentRewardType value) {
  ultimate32RewardType = value;
  SetScrollView();
}

void GvgTournamentRewardView::SetScrollView() {
  // Other divisions always show the rank list, but the choice made for Ultimate32 is kept and
  // holds again on the way back.
  const auto shown = DivisionType == Ultimate32 ? ultimate32RewardType : Rank;
  rewardTypeMenu->GetObject().SetActive(DivisionType == Ultimate32);
  rewardTypeMenu->ShowOnly(static_cast<int>(shown));
  rankScroll->GetObject().SetActive(shown == Rank);
  participationScroll->GetObject().SetActive(shown == Participation);
}

// --- For taking part

// The words are there at once.
Routine GvgTournamentRewardView::SetParticipationScrollView() {
  static constexpr struct {
    const char* banner;
    TextKey title, text;
  } kinds[] = {{"participation_reward_banner01", {52070}, {52071}},
               {"participation_reward_banner02", {52072}, {52073}},
               {"participation_reward_banner03", {52074}, {52075}}};
  std::vector<Ref<GvgTournamentRewardList>> blocks;
  for (const auto& kind : kinds) {
    // Each call adds a block for every kind and removes none, so run this once per view.
    blocks.push_back(AddCopy(participationScroll->blockPrefab, participationScroll->Content().Get()));
    blocks.back()->SetRewardInfo(kind.title(), kind.text(), {});
  }
  // The banners load one after another, and each appears as soon as it is there.
  for (size_t i = 0; i < blocks.size(); i++)
    blocks[i]->SetRewardInfo(kinds[i].title(), kinds[i].text(),
                             co_await VarekAssetLoader::LoadSpriteFromAssetBundle(
                                 "gvg_tournament/participation_reward_banner", kinds[i].banner));
}

}  // namespace Varek::View::GvgTournament
