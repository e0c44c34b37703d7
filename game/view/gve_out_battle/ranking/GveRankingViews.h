#pragma once
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/guild_ranking/GvgEventGuildRankingListView.h"
#include "game/view/gve_out_battle/ranking/GveScoreParts.h"

// The guilds of the raids by their score, and what their places earn.
namespace Varek::View::GveOutBattle {

using EventHandler::GveOutBattle::IGveRankingEventHandler;
using Net::Http::GveOutBattle::GveBattleHistory;
using Net::Http::GveOutBattle::RankingList;
using Net::Http::GveOutBattle::RankingReward;

class GveRankingDetailButton : public BaseButton<IGveRankingEventHandler> {
 public:
  void SetData(const GveBattleHistory& value) { battleResult = value; }

 private:
  void Execute(IGveRankingEventHandler& controller) override { controller.OnGveRankingDetailButton(battleResult); }

  GveBattleHistory battleResult;
};

// A guild and its place.
class GveRankingList : public Component {
 public:
  void SetView(const RankingList& guild, bool isOwn);

 private:
  WIRED(Image, selfGuildFrame);
  WIRED(GuildRanking::RankingPlaceView, placeView);
  WIRED(JobParts, jobParts);  // of the guild's master
  WIRED(Text, guildName);
  WIRED(Text, guildRank);
  WIRED(Text, guildMemberNum);
  WIRED(Text, guildMasterName);
  WIRED(Text, highestPointText);
  WIRED(Text, updateTimeText);
  WIRED(GveRankingDetailButton, detailButton);
};

class GveRankingScrollView : public Component {
 public:
  int ownGuildDataId{};  // 0: the player is in none

  void ReloadTopListData(std::vector<RankingList> list);
  void ReloadSelfListData(std::vector<RankingList> list);  // goes to the own guild

 private:
  static constexpr int selfGuildIndex = 2;  // up to there the own guild is seen from the top

  WIRED(ListView, scroller);
  WIRED_TEMPLATE(GveRankingList, gveRankingListPrefab);
};

// What a guild's members get for some places. Of many rewards it shows the first ones.
class GveRankingRewardList : public Component {
 public:
  void SetListView(const RankingReward& reward);

 private:
  WIRED(Text, itemNameValueText);
  WIRED_LIST(ObjectPartView, objectList, 5);
};

class GveRankingRewardScrollView : public GveRewardScrollView<GveRankingRewardList, RankingReward> {};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveRankingRewardScrollView;
using View::GveOutBattle::GveRankingScrollView;
}  // namespace Varek
