#pragma once
#include "game/view/gvg_result/GvgRewardParts.h"

// The two pages of the list of guild battles' rewards.
namespace Varek::View::GvgResult {

// What a guild of one rank earns.
class GvgRankRewardView : public Component {
 public:
  void SetGuildRanking(const std::string& rank) { guildRankingValueText->SetText(rank); }
  void SetUI(const std::vector<GvgRewardModel>& rewards);

 private:
  WIRED(Text, guildRankingValueText);
  WIRED(GvgRewardBlocks, blocks);
};

class GvgComboRewardView : public Component {
 public:
  void SetUI(const std::vector<GvgRewardModel>& rewards);

 private:
  WIRED(GvgRewardBlocks, gvgRewardListGroup);
  WIRED(Text, notStartedYetText);
};

}  // namespace Varek::View::GvgResult
