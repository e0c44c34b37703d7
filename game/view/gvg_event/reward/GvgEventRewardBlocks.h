#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/data/gvg_event/GvgEventRewardRecords.h"
#include "game/view/common/object/ObjectPartView.h"

// What guilds win in their events, as all lists of it show it.
namespace Varek::View::GvgEvent {

using Data::GvgEvent::GvgUltimateRankingRewardMstList;
using Data::GvgEvent::GvgUltimateRewardMstList;
using Data::GvgEvent::GvgUltimateWinPointRewardMstList;

struct GvgEventReward {
  int objectType{}, objectId{}, num{};

  bool IsTitle() const;
  std::string Name() const;  // titles have none
};
template <class Row>
std::vector<GvgEventReward> RewardsOf(const std::vector<Row>& rows) {
  std::vector<GvgEventReward> rewards;
  for (const Row& row : rows) rewards.push_back({row.objectType, row.objectId, row.num});
  return rewards;
}
std::vector<GvgEventReward> WithoutTitles(std::vector<GvgEventReward> rewards);
// A line each, with its count.
std::string NamesOf(const std::vector<GvgEventReward>& rewards, const char* times = " × ");

// The rows of each value of that column, in the order in which the values first occur.
template <class Row>
std::vector<std::vector<Row>> GroupedBy(int Row::* column, const std::vector<Row>& rows) {
  std::vector<std::vector<Row>> groups;
  for (const Row& row : rows) {
    auto group = std::ranges::find_if(groups, [&](const auto& each) { return each[0].*column == row.*column; });
    if (group == groups.end()) group = groups.emplace(groups.end());
    group->push_back(row);
  }
  return groups;
}

class GvgEventRewardIcons : public Component {
 public:
  using Size = ObjectPartView::ObjectImageSize;

  void SetSize(Size value);  // before the data
  void SetData(const std::vector<GvgEventReward>& rewards);

 private:
  WIRED_TEMPLATE(ObjectPartView, objectPartView);
  Size size = Size::M;
  std::vector<Ref<ObjectPartView>> icons;
};

// What is given together: a heading, pictures, and names with their counts.
class GvgEventRewardBlock : public Component {
 public:
  void SetUI(const std::string& title, const std::vector<GvgEventReward>& rewards);
  void SetUIWithoutNames(const std::string& title, const std::vector<GvgEventReward>& rewards, bool isReached);
  // Words alone, for what has been given.
  void SetUIWithoutIcons(const std::string& title, const std::string& names);
  void SetIconSize(GvgEventRewardIcons::Size value) { icons->SetSize(value); }

 private:
  void ShowIcons(const std::vector<GvgEventReward>& rewards);

  WIRED(Text, titleText);
  WIRED(Text, rewardNameListText);
  WIRED(SceneObject, completeImage);
  WIRED(GvgEventRewardIcons, icons);
  AUTHORED(std::string, times, " ×");  // between a name and its count
};

class GvgEventRewardBlocks : public ScrollView {
 public:
  using IconSize = GvgEventRewardIcons::Size;

  void Clear();
  GvgEventRewardBlock& Add(IconSize iconSize = IconSize::M);

  // The league's rewards, a block for each number of wins and each result, in the server's order.
  void ShowWinPoints(const std::vector<GvgUltimateWinPointRewardMstList>& rows, int reachedWinPoint);
  void ShowFinals(const std::vector<GvgUltimateRewardMstList>& rows, IconSize iconSize = IconSize::M);

 private:
  WIRED_TEMPLATE(GvgEventRewardBlock, blockPrefab);
  std::vector<Ref<GvgEventRewardBlock>> blocks;
};

}  // namespace Varek::View::GvgEvent
