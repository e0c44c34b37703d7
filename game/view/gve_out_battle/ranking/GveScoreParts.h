#pragma once
#include "engine/ui/control/ListView.h"
#include "game/net/gve_out_battle/GveRecords.h"
#include "game/view/common/object/ObjectPartView.h"

// Scores of raids, and what they earn.
namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::GveScoreResult;
using Net::Http::GveOutBattle::TotalPointReward;

// How a guild does in the event.
class GveScoreParts : public Component {
 public:
  void SetUi(const std::string& name, int total, int high, int ranking);

 private:
  WIRED(Text, guildName);
  WIRED(Text, totalScore);
  WIRED(Text, highScore);
  WIRED(Text, guildRanking);
};

// A line of how a battle's score was made up.
class GveBattleHistoryScoreResultList : public Component {
 public:
  void SetUi(const GveScoreResult& line);
  Text& ScoreText() const { return *score; }
  void SwtichOffLineImage() { lineImage->GetObject().SetActive(false); }  // under the last line

 private:
  WIRED(Text, bounsName);
  WIRED(Text, score);
  WIRED(Text, resultTitle);
  WIRED(Text, result);
  WIRED(Image, lineImage);
};

// Rewards of one kind, all with rows of the same height.
//
//   class GveRankingRewardScrollView : public GveRewardScrollView<GveRankingRewardList, RankingReward> {};
template <class Row, class Reward>
class GveRewardScrollView : public Component {
 public:
  void Initialize(std::vector<Reward> list) { rewards = std::move(list); }
  void ReloadData() {  // from the top
    scroller->Show<Row>(rewardList, static_cast<int>(rewards.size()),
                        [this](Row& row, int index) { row.SetListView(rewards[static_cast<size_t>(index)]); });
  }

 private:
  WIRED(ListView, scroller);
  WIRED_TEMPLATE(Row, rewardList);
  std::vector<Reward> rewards;
};

// What a guild's members get when its total reaches a mark.
class GveScoreRewardList : public Component {
 public:
  void SetListView(const TotalPointReward& reward);

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, itemNameValueText);
  WIRED(Text, totalPointValueText);
  WIRED(Text, countText);
  WIRED(Image, stampIcon);  // reached
};

class GveScoreRewardScrollView : public GveRewardScrollView<GveScoreRewardList, TotalPointReward> {};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveBattleHistoryScoreResultList;
using View::GveOutBattle::GveScoreParts;
using View::GveOutBattle::GveScoreRewardScrollView;
}  // namespace Varek
