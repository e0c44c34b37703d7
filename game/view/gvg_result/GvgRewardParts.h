#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/gvg_reward/GvgRewardModel.h"
#include "game/view/common/object/ObjectPartView.h"

// Lists of what guild battles bring.
namespace Varek::View::GvgResult {

class GvgRewardParts : public Component {
 public:
  void SetUI(const GvgRewardModel& reward);

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, objectNameValueText);
  WIRED(Text, objectExplanText);
};

// Rewards of one kind below their heading, the most important first.
class GvgRewardBlock : public Component {
 public:
  void SetUI(const std::string& heading, const std::vector<GvgRewardModel>& rewards);

 private:
  WIRED(Text, headingText);
  WIRED_TEMPLATE(GvgRewardParts, gvgRewardPartsPrefab);
};

// Blocks below each other. Kinds that have no rewards show none.
class GvgRewardBlocks : public Component {
 public:
  void Clear();
  void PutFirst(SceneObject& part);                                           // something of its own
  void Add(const std::string& heading, std::vector<GvgRewardModel> rewards);  // the most important first
  // By the groups that the rewards name, in the order in which those first occur, or the other way round. Each has the
  // comment of its first reward for a heading.
  void AddComboGroups(const std::vector<GvgRewardModel>& rewards, bool isReversed);

  bool IsEmpty() const { return blocks.empty(); }

 private:
  void AddInOrder(const std::string& heading, const std::vector<GvgRewardModel>& rewards);

  WIRED(ScrollView, blockList);
  WIRED_TEMPLATE(GvgRewardBlock, blockPrefab);
  std::vector<Ref<GvgRewardBlock>> blocks;
};

template <class Condition>
std::vector<GvgRewardModel> RewardsThat(const std::vector<GvgRewardModel>& all, Condition condition) {
  std::vector<GvgRewardModel> some;
  std::ranges::copy_if(all, std::back_inserter(some), condition);
  return some;
}

}  // namespace Varek::View::GvgResult
