#pragma once
#include "game/model/guild/GuildRankingModels.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildInformationButton.h"

namespace Varek::View::GuildRanking {

// What a place in any ranking of guilds looks like: a picture for the first ones, and a ribbon with words behind them.
class RankingPlaceView : public Component {
 public:
  void Show(int place);  // from 1

 private:
  WIRED(Image, rankingRibbon001Image);
  WIRED_LIST(Image, rankingTextImageList, 10);  // scene data may have fewer
  WIRED(Image, rankingRibbon002Image);
  WIRED(Text, guildRankingValueText);
};

// A guild in the ranking of the league.
class GvgEventGuildRankingListView : public Component {
 public:
  void Initialize(const GuildGvgEventRankingGuildModel& guildGvgEventRankingGuildModel);
  void SetGuildRankingListView(bool isOwn, int guildrankingNum, const std::string& guildNameValueString,
                               int guildLevelValueNum, int guildMemberNum,
                               const std::string& guildMasterNameValueString, int64_t totalPointValueNum,
                               int winPointValueNum);

 private:
  WIRED(Image, selectFrameImage);  // of the own guild
  WIRED(RankingPlaceView, placeView);
  WIRED(JobParts, jobParts);
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildLevelValueText);
  WIRED(Text, guildMemberNumValueText);
  WIRED(Text, guildMasterNameValueText);
  WIRED(Text, winPointValueText);
  WIRED(Text, totalPointValueText);
  WIRED(GuildInformationButton, guildDetailButton);
};

}  // namespace Varek::View::GuildRanking

namespace Varek {
using View::GuildRanking::GvgEventGuildRankingListView;
}
