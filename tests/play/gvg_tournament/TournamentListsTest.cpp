/*
 * Walks through the lists around the tournament: the ranking with the guilds at the top and the
 * player's own, the titles, and the rewards of both divisions. OpenTop() carries a player through
 * the first visit with its movie and tutorial, and the ranking tests go on from there. They leave
 * a list and come back to it, to see that tabs and choices survive, and the last test repeats the
 * round with failing calls.
 */
#include "tests/play/gvg_event/SeasonFixture.h"

namespace Play {

// The ranking that leads into the tournament, its titles and its rewards.
struct TournamentListsWalk : SeasonFixture {
  // For a first visit only, since it insists on the movie and the tutorial. The number of tutorial
  // pages isn't fixed: tapping stops when the popup has gone, after eight taps at the latest, and
  // SeeNoPopup() then fails if it is still there.
  void OpenTop() {
    BaseController::Instance()->OnTransitionSceneStart("GvgTournamentTop");
    SeeScreen("TutorialMovie");
    SeePopup("MiniTutorialPopupParts");
    for (int i = 0; i < 8 && CurrentPopup() == "MiniTutorialPopupParts"; i++) Tap("tapArea");
    SeeNoPopup();
  }
};

TEST_F(TournamentListsWalk, BothTabsKeepTheirPlaces) {
  JoinGuild();
  EnterLeague();
  WinOn(3);
  Start();
  GoTo(6);
  OpenTop();
  Tap("rankingButton");
  SeeScreen("GvgTournamentRanking");
  SeeText("ultimateDivisionRankingText", "No. 1 〜 32");
  Tap("timeTypeButton");
  SeePopup("GvgTournamentTimeTypePopup");
  Tap("choices/buttons0");
  Tap("okButton");
  // The chosen time and the first guild are noted after the choice was confirmed. Both must be the
  // same after a visit to the other tab, and to a guild opened from there.
  const std::string hour = TextOf("timeTypeButtonText");
  const std::string first = TextOf("gvgTournamentTopRankingScrollView#0/guildName");
  Tap("rankingMenu/buttons1");
  See("selfGuildFrame");
  Tap("gvgTournamentSelfRankingScrollView#0/guildInfoButton");
  SeeScreen("GuildTop");
  PressBack();
  See("selfGuildFrame");
  Tap("rankingMenu/buttons0");
  SeeText("timeTypeButtonText", hour);
  SeeText("gvgTournamentTopRankingScrollView#0/guildName", first);
  Tap("backButton");
  SeeScreen("GvgTournamentTop");
}

TEST_F(TournamentListsWalk, AGuildWithoutAPlaceSeesNone) {
  // Joins a guild but, unlike the test above, doesn't enter it for the league. The top list is
  // filled all the same; only the guild's own tab is empty, and its rank is a dash.
  JoinGuild();
  Start();
  OpenTop();
  Tap("rankingButton");
  See("gvgTournamentTopRankingScrollView#0/guildName");
  Tap("rankingMenu/buttons1");
  See("noDataText");
  SeeText("superDivisionRankingText", "-");
}

TEST_F(TournamentListsWalk, TitlesAndRewardsOfBothDivisions) {
  Start();
  GoTo(9);
  Open("GvgTournamentMainTop");
  Tap("titleButton");
  SeeScreen("GvgTournamentTitle");
  SeeText("titleView#0/titleName", "Keepers of the Cup");
  Tap("backButton");
  SeeScreen("GvgTournamentMainTop");
  // Holds the banners back for two seconds, so that the card's screen is opened over the rewards
  // while they are loading. They must still appear after the return.
  server.faults.Add({.path = "*participation_reward_banner*", .delay = std::chrono::seconds(2)});
  Tap("rewardButton");
  SeeScreen("GvgTournamentReward");
  SeeText("rankScroll#0/titleText", "Champion");
  BaseController::Instance()->OnPressCard(109, 0, {});  // while the banners are still coming
  SeeScreen("CardDetail");
  Tap("backButton");
  SeeScreen("GvgTournamentReward");
  Tap("rewardTypeMenu/buttons1");
  SeeWords("Icon and Effect");
  See("participationScroll#0/banner");
  // The second division has no types of reward to choose from. Going back to the first finds the
  // type that was chosen there before.
  Tap("divisionMenu/buttons1");
  SeeNo("rewardTypeMenu");
  SeeWords("These are the rewards of Super Division");
  Tap("divisionMenu/buttons0");
  SeeWords("Icon and Effect");
  Tap("backButton");
  SeeScreen("GvgTournamentMainTop");
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(TournamentListsWalk, ErrorsLeadOn) {
  JoinGuild();
  // The pattern takes in the calls whose names go on with r or g after "get_". In the walk, each
  // list is waited for before it is left, so its call has been made by then.
  FailEachCall(
      [&] {
        Start();
        OpenTop();
        Tap("rankingButton");
        See("gvgTournamentTopRankingScrollView#0/guildName");
        Tap("backButton");
        Tap("titleButton");
        See("titleView#0/titleName");
        Tap("backButton");
        Tap("rewardButton");
        See("rankScroll#0/titleText");
      },
      "/api/gvg_tournament/get_[rg]*");
}

}  // namespace Play
