/*
 * Sorts rewards into blocks with headings for two pages. For a rank, tables fix the kinds and
 * their order, with one merged block for guild ships between them; a reward that fits no kind
 * isn't shown. For combos the groups come from the rewards themselves, the last group first.
 */
#include "game/view/gvg_result/GvgRewardViews.h"

namespace Varek::View::GvgResult {

namespace {

using enum GvgRewardType;

constexpr int win = GvgRewardModel::win, lose = GvgRewardModel::lose;

struct Kind {
  TextKey heading;
  GvgRewardType type;
  int result = 0;  // any
};
constexpr Kind beforeShip[] = {{{930133}, winLose, win},  {{930134}, winLose, lose}, {{930135}, destruction},
                               {{930136}, participation}, {{930137}, stamp},         {{930138}, guildTitle}};
constexpr Kind afterShip[] = {{{930140}, eventWinLose, win},          {{930141}, eventWinLose, lose},
                              {{930142}, eventDestruction},           {{930143}, eventParticipation},
                              {{930144}, eventParticipationCount, 1}, {{930145}, eventParticipationCount, 2},
                              {{930146}, eventParticipationCount, 3}, {{930147}, eventParticipationCount, 4},
                              {{930148}, eventParticipationCount, 5}};

// Just the ship rewards for winning or losing belong here; ship rewards of other kinds go through
// the tables.
bool IsInShipBlock(const GvgRewardModel& reward) {
  return reward.IsForGuildShip() && (reward.Is(winLose) || reward.Is(eventWinLose));
}

// What ships get for wins and defeats is one reward, which tells both.
std::vector<GvgRewardModel> ShipReward(const std::vector<GvgRewardModel>& rewards) {
  const auto pointsFor = [&](int result) {
    const auto found = std::ranges::find_if(
        rewards, [=](const auto& reward) { return IsInShipBlock(reward) && reward.result == result; });
    return found == rewards.end() ? 0 : found->num;
  };
  const auto any = std::ranges::find_if(rewards, IsInShipBlock);
  if (any == rewards.end()) return {};
  // The first ship reward found is the base of the merged one. With 30 for a win and nothing for a
  // defeat, SetGuildShipReward gets 30 and 0.
  GvgRewardModel shown = *any;
  shown.SetGuildShipReward(pointsFor(win), pointsFor(lose));
  return {shown};
}

}  // namespace

void GvgRankRewardView::SetUI(const std::vector<GvgRewardModel>& rewards) {
  constexpr TextKey guildShip{930139};
  const auto add = [&](const Kind& kind) {
    blocks->Add(kind.heading(), RewardsThat(rewards, [&](const GvgRewardModel& reward) {
                  // Ship rewards for wins and defeats are held back here because ShipReward shows
                  // them; otherwise they would appear twice.
                  return !IsInShipBlock(reward) && reward.Is(kind.type, kind.result);
                }));
  };
  // Add appends, so without this a second call would put the new blocks below the old ones.
  blocks->Clear();
  for (const Kind& kind : beforeShip) add(kind);
  blocks->Add(guildShip(), ShipReward(rewards));
  for (const Kind& kind : afterShip) add(kind);
}

void GvgComboRewardView::SetUI(const std::vector<GvgRewardModel>& rewards) {
  gvgRewardListGroup->GetObject().SetActive(!rewards.empty());
  notStartedYetText->GetObject().SetActive(rewards.empty());
  gvgRewardListGroup->Clear();
  gvgRewardListGroup->AddComboGroups(rewards, true);
}

}  // namespace Varek::View::GvgResult
