#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"

namespace Varek::View::GvgTournament {

using Net::Http::GvgTournament::MainEventTopRes;

// When a round begins.
class GvgTournamentClassStartTimeParts : public Component {
 public:
  void SetStartTimeText(const std::string& battle, const std::string& day, const std::string& time);

 private:
  WIRED(Text, battleName);
  WIRED(Text, startDay);
  WIRED(Text, startTime);
};

// How the tournament stands for the player's guild: its next match or its result, the pause between two rounds, or the
// polls for who has no guild in it.
class GvgTournamentMainTopView : public Component {
 public:
  void SetData(const MainEventTopRes& res) { topRes = res; }
  void SetUi();  // shows the data
  // The bracket of the player's guild; who has none in the tournament follows Ultimate32.
  GvgTournamentTableType OwnTable() const;
  // As the server's timetable labels it; empty for all hours, and for one that it doesn't have.
  static std::string GetGvgTimeText(int gvgTimeType);
  // Without a sprite the guild shows no flag. The first is also that of the result.
  void SetSelfFlagSprite(const SpritePtr& flag);
  void SetEnemyFlagSprite(const SpritePtr& flag);

 private:
  using GuildData = MainEventTopRes::GuildData;

  // A guild of the next match.
  class GvgTournamentGuildSide : public Component {
   public:
    void Show(const GuildData& guild);
    void ShowFlag(const SpritePtr& flag);

   private:
    WIRED(Text, guildName);
    WIRED(Text, masterName);
    WIRED(Image, guildFlag);

   public:
    WIRED(Button, guildButton);
  };
  struct VsParts : Component {
    WIRED(Text, vsTitle);
    WIRED_LIST(SceneObject, divisionImages, 3);  // by GvgTournamentDivisionType
    WIRED(GvgTournamentGuildSide, self);
    WIRED(GvgTournamentGuildSide, enemy);
  };
  struct ResultParts : Component {
    WIRED(Text, resultTitle);  // the division
    WIRED_LIST(SceneObject, divisionImages, 3);
    WIRED(Text, resultClass);
    WIRED(Text, resultOwnGuildName);
    WIRED(Image, resultOwnGuildFlag);
    WIRED(Text, resultFinishText);
  };

  void ShowWithoutGroup();
  void ShowMatch();
  void ShowStartTimes();
  void ShowResult(const GuildData& guild, int divisionId);
  void ShowHeading();
  std::string DivisionLine() const;
  static void ShowDivision(const std::vector<Ref<SceneObject>>& images, int divisionId);

  WIRED(Text, guildInfoTitle);
  WIRED(SceneObject, battleFinishParts);

 public:
  WIRED(VsParts, vsParts);

 private:
  WIRED(ResultParts, resultParts);
  struct BetParts : Component {
    WIRED(GvgTournamentBetButton, boothButton);
  };
  WIRED(BetParts, betParts);
  WIRED(SceneObject, waitParts);
  struct TimeTableParts : Component {
    WIRED_LIST(GvgTournamentClassStartTimeParts, coloStartTimeList, 5);
  };
  WIRED(TimeTableParts, timeTableParts);
  WIRED(GvgTournamentButton, tournamentButton);
  WIRED(SceneObject, tournamentBellIcon);  // the bracket has results that the player has not seen
  WIRED(GvgTournamentBetButton, betButton);
  WIRED(GvgTournamentTitleButton, titleButton);
  WIRED(GvgTournamentRewardButton, rewardButton);
  WIRED(GvgTournamentRuleButton, ruleButton);

  MainEventTopRes topRes;
};

}  // namespace Varek::View::GvgTournament

namespace Varek {
using View::GvgTournament::GvgTournamentClassStartTimeParts;
}  // namespace Varek
