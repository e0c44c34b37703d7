/*
 * Walks through the league's ranking, title and reward lists and checks that the chosen hour,
 * division and place hold when the player goes elsewhere or a call is refused. OpenTop builds the
 * common ground: a guild that has entered and won on day 3, then a running game on the wanted day.
 * Walks that need another state, such as a guild without an entry, put it together themselves from
 * the fixture's steps.
 */
#include "standin/guild/GuildRewards.h"
#include "tests/play/gvg_event/SeasonFixture.h"

namespace Play {

// The ranking of the league, its titles and its rewards.
struct LeagueListsWalk : SeasonFixture {
  // The guild must exist before it can enter and before WinOn looks up its matches by guildId.
  // WinOn leaves the clock on day 3, so the wanted day is set after it.
  void OpenTop(int day) {
    JoinGuild();
    EnterLeague();
    WinOn(3);
    Start();
    GoTo(day);
    Open("GvgEventTop");
  }
  void ChooseHour(const std::string& button) {
    Tap("timeShiftButton");
    SeePopup("GvgEventRankingTimeShiftPopupParts");
    Tap("choices/" + button);
    Tap("okButton");
    SeeNoPopup();
  }
};

TEST_F(LeagueListsWalk, WhoLooksAtAGuildComesBackToTheSamePlace) {
  OpenTop(4);
  Tap("gvgEventRankingButton");
  SeeScreen("GvgEventRanking");
  SeeText("titleText", "Ranking [Division 3]");
  See("selfGuildFrame");
  const std::string ownHour = TextOf("timeShiftButtonText");
  ChooseHour("buttons1");
  SeeText("timeShiftButtonText", "Overall");

  Tap("gvgEventRankingMenu/buttons0");
  SeeText("timeShiftButtonText", ownHour);
  ChooseHour("buttons0");
  const std::string hour = TextOf("timeShiftButtonText");
  const std::string first = TextOf("gvgEventTopRankingScrollView#0/guildName");
  Tap("gvgEventTopRankingScrollView#0/guildInfoButton");
  SeeScreen("GuildTop");
  PressBack();
  SeeText("timeShiftButtonText", hour);
  SeeText("gvgEventTopRankingScrollView#0/guildName", first);
  Tap("gvgEventTopRankingScrollView#0/jobParts");
  SeeScreen("ProfileTop");
  PressBack();
  SeeText("gvgEventTopRankingScrollView#0/guildName", first);
  PressBack();
  SeeScreen("GvgEventTop");
}

TEST_F(LeagueListsWalk, AGuildThatFightsAtAnotherHourByNowFindsItself) {
  OpenTop(4);
  OnServer([&](Player& ann) {
    auto& guild = *Standin::FindGuild(ann.world, guildId);
    // An odd gvgTimeType goes to slot 1 and an even one to slot 0: 1 gives 1, 2 gives 0. The top
    // is then left and opened again, so that it is built after the change.
    Standin::ChooseSlot(ann.world, guild, guild.data.gvgTimeType & 1 ? 1 : 0);
  });
  PressBack();
  Open("GvgEventTop");
  Tap("gvgEventRankingButton");
  See("selfGuildFrame");
}

TEST_F(LeagueListsWalk, AGuildThatHasNotEnteredHasNoPlace) {
  JoinGuild();
  Start();
  GoTo(4);
  Open("GvgEventTop");
  Tap("gvgEventRankingButton");
  See("NotEntryParts");
  SeeNo("timeShiftButton");
  Tap("gvgEventRankingMenu/buttons0");
  SeeNo("NotEntryParts");
  See("gvgEventTopRankingScrollView#0/guildName");
}

TEST_F(LeagueListsWalk, EachLeagueHasItsTitlesAndRewards) {
  OpenTop(4);
  Tap("gvgEventTitleButton");
  SeeScreen("GvgEventTitle");
  SeeWords("Out of Nowhere");
  Tap("gvgEventTitleMenu/buttons1");
  SeeText("gvgEventTitleView#0/titleName", "Owners of the Hour");
  Tap("gvgEventTitleMenu/buttons0");
  Tap("gvgEventleagueSelectButton");
  SeePopup("GvgEventleagueSelectPopup");
  Tap("choices/buttons0");
  Tap("okButton");
  SeeText("gvgEventleagueSelectButtonText", "Division 1");
  SeeText("gvgEventTitleView#0/titleName", "First of the First");
  PressBack();

  Tap("gvgEventRewardButton");
  SeeScreen("GvgEventReward");
  See("gvgEventRewardList#0/completeImage");
  // The one win of day 3 completes the first row and not the second.
  SeeNo("gvgEventRewardList#1/completeImage");
  Tap("gvgEventRewardMenu/buttons1");
  SeeText("gvgEventRewardList#2/titleText", "No. 3");
  // A row begins one past the rank that ends the row above it: after No. 3 comes 4.
  SeeText("gvgEventRewardList#3/titleText", "No. 4–10");
  SeeText("gvgEventRewardList#4/titleText", "No. 11 and below");
  Tap("gvgEventleagueSelectButton");
  Tap("choices/buttons1");
  Tap("okButton");
  SeeText("gvgEventleagueSelectButtonText", "Division 2");
  SeeText("gvgEventRewardList#4/titleText", "No. 11 and below");
  Tap("gvgEventRewardMenu/buttons2");
  SeeWords("Rewards for Losing");
}

TEST_F(LeagueListsWalk, ALeagueThatIsRefusedLeavesTheOneOnShow) {
  OpenTop(4);
  for (const auto& [button, call] : {std::pair("gvgEventTitleButton", "*/get_gvg_event_title_list"),
                                     std::pair("gvgEventRewardButton", "*/get_gvg_event_reward_data")}) {
    Tap(button);
    SeeText("gvgEventleagueSelectButtonText", "Division 3");
    // The fault is added after the list has loaded, so it hits the reload for the chosen division
    // and not the first call. The button must keep its old name although Division 1 was picked.
    server.faults.Add({.path = call, .errorCode = 10'001});
    Tap("gvgEventleagueSelectButton");
    Tap("choices/buttons0");
    Tap("okButton");
    SeeWords("Refused on demand");
    Tap("okBtn");
    SeeText("gvgEventleagueSelectButtonText", "Division 3");
    PressBack();
  }
}

// It was taken for a player's, and led to one's own profile.
TEST_F(LeagueListsWalk, AJobAmongTheRewardsIsLookedAt) {
  // The first win reward of league 3, the division on show, is altered before OpenTop starts the
  // game. Records are handed out as const, hence the cast, and league 3 must have one, as the
  // result of find is used directly.
  server.Run([](World& world) {
    const auto& rewards = world.Master().All<Standin::LeagueWinRewardRecord>();
    const auto first = std::ranges::find(rewards, 3, &Standin::LeagueWinRewardRecord::leagueId);
    auto& reward = const_cast<Standin::LeagueWinRewardRecord&>(*first);
    reward.objectType = 19;
    reward.objectId = 4;
  });
  OpenTop(4);
  Tap("gvgEventRewardButton");
  Tap("characterView");
  SeeScreen("CharacterDetail");
  PressBack();
  SeeScreen("GvgEventReward");
}

// They stayed covered for good.
TEST_F(LeagueListsWalk, ABannerToOneOfThemLeadsToTheLeague) {
  OpenTop(4);
  for (const char* list : {"GvgEventRanking", "GvgEventReward", "GvgEventTitle", "GvgEventMainBattleList"}) {
    Tap("footerButtonViewList0");
    SeeScreen("Mypage");
    // Asked for straight from Mypage, a list must give way to the top of the league.
    BaseController::Instance()->OnTransitionSceneStart(list);
    SeeScreen("GvgEventTop");
    SeeThatPlayerCanGoOn();
  }
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(LeagueListsWalk, ErrorsLeadOn) {
  JoinGuild();
  EnterLeague();
  // The pattern takes calls whose names go on with r or t, such as reward and title. Start is
  // inside the walk, so a run under failure begins with its own start of the game.
  FailEachCall(
      [&] {
        Start();
        GoTo(4);
        BaseController::Instance()->OnTransitionSceneStart("GvgEventTop");
        Tap("gvgEventRankingButton");
        Tap("gvgEventRankingMenu/buttons0");
        See("gvgEventTopRankingScrollView#0/guildName");
        Tap("backButton");
        Tap("gvgEventTitleButton");
        Tap("gvgEventleagueSelectButton");
        Tap("choices/buttons0");
        Tap("okButton");
        SeeText("gvgEventleagueSelectButtonText", "Division 1");
        Tap("backButton");
        Tap("gvgEventRewardButton");
        SeeWords("1W");
      },
      "/api/gvg_event/get_gvg_event_[rt]*");
}

}  // namespace Play
