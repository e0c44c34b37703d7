#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/controller/gvg_tournament/GvgTournamentView.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"

namespace Varek::Controller::GvgTournament {

using Net::Http::GvgTournament::GvgTournamentResultGuildData;
using Net::Http::GvgTournament::ResultGuildDataListRes;

// A guild that is honoured, with as many members as there is room for.
class GvgTournamentResultGuildView : public Component {
 public:
  static constexpr const char *teamNamePrefix = "team", *memberNamePrefix = "name";

  // The objects get the names by which the animation moves them: "team01", "team01_name01".
  void Initialize(int teamIndexNum, const GvgTournamentResultGuildData& data, const FlagDictionary& flagDict);

 private:
  WIRED(Text, place);
  WIRED(Text, guildNameText);
  WIRED(Image, guildFlag);
  WIRED_LIST(Text, memberNameTexts, 15);
};

// The cup is handed over to the best guilds of Ultimate32.
class GvgTournamentResultView : public GvgTournamentView {
 public:
  // 11 is "十一", 10,000 "一万"; nothing for a negative number.
  static std::string toKansuji(int64_t number);

 protected:
  Routine Play() override;
  void Show(const ResultGuildDataListRes& res, const std::string& title);

 private:
  WIRED(Text, titleText);
  WIRED(Text, titleText2);
  WIRED_LIST(GvgTournamentResultGuildView, teams, 4);
  WIRED(View::GvgTournament::GvgTournamentMovieSkipButton, skipButton);
};

// The same after a movie, for the tournament that was the last.
class GvgTournamentLastResultView : public GvgTournamentResultView {
 private:
  Routine Play() override;
  Routine PlayResult();
  void PlayMovie();

  ResultGuildDataListRes guilds;
};

}  // namespace Varek::Controller::GvgTournament
