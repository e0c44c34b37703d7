#include "game/event_handler/common/ScreenNames.h"
#include "game/event_handler/gvg_tournament/GvgTournamentInitialData.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/net/my_page/MyPageRecords.h"
#include "tests/play/gvg_event/SeasonFixture.h"

namespace Play {

struct TournamentWalk : SeasonFixture {
  // The guild has won its league, and plays for the cup.
  void Qualify() {
    JoinGuild();
    EnterLeague();
    for (const int day : {3, 4, 5, 6}) WinOn(day);
  }
};

TEST_F(TournamentWalk, TheFirstVisitBeginsWithAMovie) {
  JoinGuild();
  Start();
  BaseController::Instance()->OnTransitionSceneStart("GvgTournamentTop");
  SeeScreen("TutorialMovie");
  SeePopup("MiniTutorialPopupParts");
  SeeScreen("GvgTournamentTop");
  for (int i = 0; i < 8 && CurrentPopup() == "MiniTutorialPopupParts"; i++) Tap("tapArea");
  SeeNoPopup();
  See("noEntryObj");
  Tap("ruleButton");
  PressBack();
  PressBack();
  Open("GvgTournamentTop");
  Pass(2);
  SeeNoPopup();
  See("pointParts");
}

TEST_F(TournamentWalk, AGuildFollowsItsRounds) {
  Qualify();
  Start();
  GoTo(8);
  Open("GvgTournamentMainTop");
  SeeText("guildInfoTitle", "Opponent");
  SeeWords("Round 1");
  SeeText("self/guildName", "Moths");
  SeeNo("tournamentBellIcon");
  Tap("enemy/guildButton");
  SeeScreen("GuildTop");
  PressBack();
  for (const int day : {8, 9, 10}) WinOn(day);
  GoTo(11);
  Open("GvgTournamentMainTop");
  See("tournamentBellIcon");
  SeeWords("Semifinal");
  Tap("tournamentButton");
  SeeScreen("GvgTournamentMainTable");
  Tap("groupButtonList#0");
  SeeScreen("GvgTournamentSubTable");
  Pass(3);
  Tap("battleResultButton");
  SeePopup("GvgTournamentBattleInfoPopup");
  Tap("toggles#4");
  Tap("closeButton");
  PressBack();
  for (const int day : {11, 12}) WinOn(day);
  GoTo(13);
  Open("GvgTournamentMainTable");
  Pass(4);
  PressBack();
  Open("GvgTournamentMainTop");
  SeeText("resultClass", "Champion");
}

// The home screen waits for their end, however that comes.
TEST_F(TournamentWalk, PresentationsAreWatchedOrSkipped) {
  constexpr int opening = 702, result = 703, lastResult = 704;
  struct {
    const char* name;
    int movie;
    Script watch;
  } const cases[] = {
      {"opening", opening,
       [&] {
         See("titleText");
         Pass(3);
         Shot("guilds");
         Pass(5);
         Tap("navigatorTalkSkipButton");
       }},
      {"skipped", opening,
       [&] {
         Tap("skipButton");
         Tap("navigatorTalkSkipButton");
       }},
      {"result", result,
       [&] {
         SeeWords("Champion");
         Pass(4);
         Shot("teams");
       }},
      {"last", lastResult,
       [&] {
         SeeScreen("TutorialMovie");
         SeeWords("The Last Colosseum Drell");
         Pass(4);
         Shot("teams");
       }},
      {"movie skipped", lastResult,
       [&] {
         SeeScreen("TutorialMovie");
         Tap("skipButton");
       }},
  };
  for (const auto& each : cases)
    EarlierRunOf(each.name, [&] {
      uuid = each.name;
      OnServer([&](Player& ann) {
        ann.world.config.One<Net::Http::MyPage::GetMyPageInfoRes>().movieResourceMstIds = {{each.movie}, {}};
      });
      Start();
      each.watch();
      See("questButton");
      SeeThatPlayerCanGoOn();
    });
  Start();
}

}  // namespace Play
