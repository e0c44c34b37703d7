#pragma once
#include "engine/ui/control/ListView.h"
#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"
#include "game/view/common/object/ObjectPartView.h"

namespace Varek::View::GuildBoxGacha {

// What one number of draws brings.
class GachaCountRewardListPartsView : public Component {
 public:
  using Rewards = std::vector<Data::GuildBoxGacha::RewardDataRecord>;
  void SetUI(const Rewards& rewards, bool isComplete);

 private:
  WIRED(Text, gachaCountValueText);
  WIRED(SceneObject, completeImage);
  WIRED_LIST(ObjectPartView, dropRewardItem, 4);  // what is beyond them doesn't show
};

// The number of draws, and a row for each that brings something.
class GachaCountRewardView : public Component {
 public:
  void SetUI(const GetGuildBoxGachaRewardDataRes& res);

 private:
  WIRED(Text, gachaCountText);
  WIRED(ListView, gachaRewardContent);
  WIRED_TEMPLATE(GachaCountRewardListPartsView, gachaCountRewardListParts);
  std::vector<GachaCountRewardListPartsView::Rewards> tiers;
};

}  // namespace Varek::View::GuildBoxGacha
