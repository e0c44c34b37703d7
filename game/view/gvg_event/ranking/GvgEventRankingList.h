#pragma once
#include "game/net/gvg_event/GvgEventApi.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild_ranking/GvgEventGuildRankingListView.h"
#include "game/view/gvg_event/GvgEventScrollView.h"

// The lists with the places of guilds, in the league and on the way into the tournament.
namespace Varek::View::GvgEvent {

struct GvgRankedGuild {
  int ranking{};  // below 1: it has no place
  int guildDataId{};
  std::string guildName;
  int guildLevel{}, memberNum{}, guildMasterUserId{};
  std::string guildMasterName;
  int guildMasterGvgCharacterMstId{}, guildCountryCode{};
  int winPoint{};  // or what it has for the tournament
  int point{};
};
std::vector<GvgRankedGuild> RankedGuilds(const Net::Http::GvgEvent::GetGvgEventRankingRes& page,
                                         bool isRankingInBattleTerm);  // the places among the guilds of an hour
std::vector<GvgRankedGuild> RankedGuilds(const Net::Http::GvgTournament::RankingTopRes& page);

class GvgEventRankingList : public Component {
 public:
  void SetView(const GvgRankedGuild& guild, bool isOwnGuild);
  void SetGuildFlag(int countryCode);

 private:
  void SetMaster(const GvgRankedGuild& guild);

  WIRED(SceneObject, selfGuildFrame);
  WIRED(GuildRanking::RankingPlaceView, placeView);
  WIRED(JobParts, jobParts);
  WIRED(Image, guildFlag);
  WIRED(Text, guildName);
  WIRED(Text, guildRank);
  WIRED(Text, guildMemberNum);
  WIRED(Text, guildMasterName);
  WIRED(Text, winPointText);
  WIRED(Text, pointText);
  WIRED(GuildInformationButton, guildInfoButton);
  PictureLoad flagLoad;
};

class GvgEventRankingScrollView : public GvgEventScrollView {
 public:
  void SetScrollView(const std::vector<GvgRankedGuild>& guilds, float anchoredPosition);

 private:
  WIRED_TEMPLATE(GvgEventRankingList, listParts);
  std::vector<Ref<GvgEventRankingList>> rows;  // stay to be filled again
};

}  // namespace Varek::View::GvgEvent
