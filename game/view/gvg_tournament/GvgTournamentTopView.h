#pragma once
#include "engine/ui/Text.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"

namespace Varek::View::GvgTournament {

using Net::Http::GvgTournament::EventTopRes;

// How the player's guild stands in the leagues that select those of the tournament.
class GvgTournamentTopView : public Component {
 public:
  void SetData(const EventTopRes& res, bool isReleaseGuild, bool isJoinGuild);
  void SetUi();  // shows the data

 private:
  void SetCommomView();
  void ShowPoints();
  std::string EventName(size_t index) const;

  WIRED(Text, coloNumber1);
  WIRED(Text, coloNumber2);
  WIRED(Text, mainBattlePeriod);
  WIRED(SceneObject, guildNotReleaseParts);
  WIRED(SceneObject, notJoinGuildParts);
  // Who isn't in the ranking sees the first of these two.
  struct GuildPointResultParts : Component {
    WIRED(SceneObject, noEntryObj);
    WIRED(Text, guildScoreAnnounce);
    struct PointParts : Component {
      WIRED(Text, ranking);
      WIRED(Text, drellPoint);
      WIRED(Text, point);
    };
    WIRED(PointParts, pointParts);
    WIRED(Text, aggregationWaiting);
  };
  WIRED(GuildPointResultParts, guildPointResultParts);
  WIRED(GvgTournamentScheduleButton, scheduleButton);
  WIRED(GvgTournamentRankingButton, rankingButton);
  WIRED(GvgTournamentTitleButton, titleButton);
  WIRED(GvgTournamentRewardButton, rewardButton);
  WIRED(GvgTournamentRuleButton, ruleButton);

  EventTopRes topRes;
  bool isReleaseGuild = false, isJoinGuild = false;
};

}  // namespace Varek::View::GvgTournament
