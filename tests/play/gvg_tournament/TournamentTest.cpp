/*
 * Plays through the guild tournament from the guild's and the onlooker's point of view: the first
 * visit, the rounds with their brackets and results, the countdown and the presentations on the
 * home screen. The season fixture supplies the clock by day and hour, and WinOn() and LoseOn()
 * decide the guild's battles. The order matters throughout: battles are decided first, then the
 * clock is moved past them, then the screen is opened anew to fetch the new state. What must be
 * remembered over a restart is split into an EarlierRun() and the run after it.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/device/DeviceNotifications.h"
#include "game/controller/gvg_tournament/GvgTournamentResultView.h"
#include "game/event_handler/gvg_tournament/GvgTournamentInitialData.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/net/my_page/MyPageRecords.h"
#include "tests/play/gvg_event/SeasonFixture.h"

namespace Play {

struct TournamentWalk : SeasonFixture {
  // The guild has won its league, and plays for the cup.
  void Qualify() {
    // The wins lie on days 3 to 7, before the first round on day 8, and the guild has to be
    // entered for the league before it can win there.
    JoinGuild();
    EnterLeague();
    for (const int day : {3, 4, 5, 7}) WinOn(day);
  }
  // Some guild's line of that round, in a bracket which has just opened.
  void SeeLinesGrow(bool isFirstVisit, int guilds, const std::string& line) {
    // The greatest height of the line's filling among all the guilds. Which guild has won doesn't
    // matter: one line that grows is enough.
    const auto longest = [&] {
      float length = 0;
      for (int i = 0; i < guilds; i++)
        length =
            std::max(length, ObjectAt(fmt::format("branchList#{}/{}/fillImage", i, line))->GetTransform().Size().y);
      return length;
    };
    // Both the guilds and their branches have to be on show before a line can be measured.
    WaitUntil("see the bracket", [] { return IsShown("guildButtonList#0") && IsShown("branchList#0"); });
    // A tenth of a second in, a first visit must still find lines without any length, whereas a
    // later one finds them drawn already. Four seconds on, both have to show a long line, so an
    // animation that never starts is noticed too.
    Pass(0.1);
    EXPECT_EQ(longest() > 0, !isFirstVisit);
    Pass(4);
    EXPECT_GT(longest(), 80);
  }
};

TEST_F(TournamentWalk, TheFirstVisitBeginsWithAMovie) {
  JoinGuild();
  Start();
  Tap("bannerScrollSnapSelector#2");
  SeeScreen("TutorialMovie");
  SeePopup("MiniTutorialPopupParts");
  SeeScreen("GvgTournamentTop");
  for (int i = 0; i < 8 && CurrentPopup() == "MiniTutorialPopupParts"; i++) Tap("tapArea");
  SeeNoPopup();
  See("noEntryObj");
  Tap("ruleButton");
  // The first step back leaves the rules and the second the tournament, so that Open() enters it a
  // second time.
  PressBack();
  PressBack();
  Open("GvgTournamentTop");
  // Gives a popup the time to turn up before its absence is checked.
  Pass(2);
  SeeNoPopup();
  See("pointParts");
}

TEST_F(TournamentWalk, AFirstMovieThatDidNotComeIsShownAfterARestart) {
  EarlierRun([&] {
    // The movie's file stays missing for the whole of this run, yet the tutorial has to come. Such
    // a movie doesn't count as seen, so the next run must still show it.
    server.faults.Add({.path = "*/tournament.zid", .times = Fault::Always, .httpStatus = 404});
    Start();
    Open("GvgTournamentTop");
    SeePopup("MiniTutorialPopupParts");
  });
  server.faults.Clear();
  Start();
  BaseController::Instance()->OnTransitionSceneStart("GvgTournamentTop");
  SeeScreen("TutorialMovie");
}

// Reading the flags is a coroutine and needs a component to run as its task. The result is left in
// a field, and the test waits until that is no longer empty.
struct FlagReader : Component {
  FlagDictionary flags;
  Routine Read() { flags = co_await BaseController::Instance()->GetFlagDictionary(); }
};

// Brackets, polls and their results show them beside the names.
TEST_F(TournamentWalk, EachGuildHasAFlag) {
  Start();
  const auto reader = SceneObject::Create("flags")->AddComponent<FlagReader>();
  reader->StartTask(reader->Read());
  WaitUntil("the flags are there", [&] { return !reader->flags.empty(); });
  // A set, as several guilds may share a country and each code needs to be looked up only once.
  std::set<int> countries;
  server.Run([&](World& world) {
    for (const auto& guild : Standin::GuildsOf(world)) countries.insert(guild.data.guildCountryCode);
  });
  for (const int country : countries) EXPECT_TRUE(reader->flags.contains(country)) << country;
}

TEST_F(TournamentWalk, AGuildFollowsItsRounds) {
  Qualify();
  Start();
  GoTo(8);
  Open("GvgTournamentMainTop");
  SeeText("guildInfoTitle", "Opponent");
  SeeWords("Round 1");
  SeeText("self/guildName", "Moths");
  // The bell is absent on day 8, shows on day 11 after rounds have been decided, and is gone again
  // once the bracket has been looked at.
  SeeNo("tournamentBellIcon");
  Tap("enemy/guildButton");
  SeeScreen("GuildTop");
  PressBack();
  // With a round each day from 32 guilds on day 8, there are 16 left on day 9, 8 on day 10 and 4
  // on day 11. Three wins therefore lead to the semifinal.
  for (const int day : {8, 9, 10}) WinOn(day);
  GoTo(11);
  Open("GvgTournamentMainTop");
  See("tournamentBellIcon");
  SeeWords("Semifinal");
  Tap("tournamentButton");
  SeeScreen("GvgTournamentMainTable");
  Tap("groupButtonList#2");
  SeeScreen("GvgTournamentSubTable");
  Tap("battleResultButton");
  SeePopup("GvgTournamentBattleInfoPopup");
  SeeWords("900,000");
  // The popup can be asked for any round. One still to come and one without battles each get a
  // sentence of their own in place of a list.
  Tap("toggles#4");
  SeeWords("Not over yet: Final.");
  Tap("toggles#2");
  SeeWords("There were no battles in this round.");  // no group was full
  Tap("closeButton");
  Tap("backButton");
  SeeScreen("GvgTournamentMainTable");
  Tap("ultimate32MenuButton");
  See("selfMenuButton");
  Tap("guildButtonList#0");
  SeeScreen("GuildTop");
  // Coming back from a guild has to lead to the bracket of the 32 that was open, not to the one
  // before it.
  PressBack();
  See("selfMenuButton");
  Tap("backButton");
  SeeScreen("GvgTournamentMainTop");
  SeeNo("tournamentBellIcon");

  // The semifinal and the final are won on days 11 and 12, so day 13 shows the guild as champion.
  for (const int day : {11, 12}) WinOn(day);
  GoTo(13);
  Open("GvgTournamentMainTop");
  SeeText("resultClass", "Champion");
  SeeText("resultOwnGuildName", "Moths");
  Tap("tournamentButton");
  See("burnAnime");
}

// While others still fight the round, and when it is over.
TEST_F(TournamentWalk, WhoIsOutSeesTheResultOnTheSameEvening) {
  Qualify();
  LoseOn(8);
  // The hour is a fraction: 21.1 is six minutes past nine.
  GoTo(8, 21.1);
  Start("GvgTournamentMainTop");
  SeeText("resultClass", "Round of 32");
  GoTo(8, 22);
  // Passing through the home screen makes the result screen load afresh, now that the round is
  // over.
  Open("Mypage");
  Open("GvgTournamentMainTop");
  SeeText("resultClass", "Round of 32");
}

// The login was the day before, when the tournament had not been drawn yet.
TEST_F(TournamentWalk, ARoundIsCountedToAndRemindedOfOnceItIsTheNextBattle) {
  Qualify();
  OnServer([&](Player& ann) { Standin::FindGuild(ann.world, guildId)->data.gvgTimeType |= 1 << 7; });  // 12:30
  GoTo(7);
  Start();
  // At 9:00 the guild's usual battle at 12:30 is next, three and a half hours away. At 13:00 that
  // one has passed and the round counts: "6:5" is just under seven hours, so it starts at about
  // 20:00.
  for (const auto& [hour, left] : {std::pair(9.0, "3:"), {13.0, "6:5"}}) {
    GoTo(8, hour);
    Open("Mypage");
    WaitUntil("the header count to it", [&] { return TextOf("headerGvgButton/timeTextObj").starts_with(left); });
  }
  std::vector<std::string> planned;
  // The planned times are seconds in UTC; nine hours are added to write them in Japanese time. The
  // reminder at 19:57 comes shortly before the round, and other reminders may stand beside it.
  for (const auto& each : DeviceNotifications::Planned())
    planned.push_back(each.id + DateTime::FromUnixSeconds(each.time).AddHours(9).ToString(" MM-dd HH:mm"));
  EXPECT_THAT(planned, testing::Contains("GvgTournamentBattleSoonNotificationId 01-02 19:57"));
}

// Also for a player who comes back on another day.
TEST_F(TournamentWalk, DecidedRoundsGrowOnce) {
  // Each visit is a fresh start of the app, so the second one depends on what the first has
  // stored. That is why the first is wrapped in an earlier run.
  const auto visit = [&](bool isFirst) {
    Start();
    BaseController::Instance()->OnTransitionSceneStart("GvgTournamentMainTable");
    SeeLinesGrow(isFirst, 4, "class4BranchList#0");
  };
  GoTo(13);
  EarlierRun([&] { visit(true); });
  visit(false);
}

TEST_F(TournamentWalk, TheRoundsOfAGroupGrowOnce) {
  Start();
  GoTo(10);
  Open("GvgTournamentMainTable");
  // Both visits are made in the same run here, by leaving the group and entering it again.
  for (const bool isFirst : {true, false}) {
    TapAndGoOn("groupButtonList#0");
    // Waits for nothing more than the change of screen, since SeeLinesGrow() has to catch the
    // lines while they still have no length.
    WaitUntil("the group", [] { return CurrentScreen() == "GvgTournamentSubTable"; });
    SeeLinesGrow(isFirst, 8, "class1BranchList#1");
    Tap("backButton");
    SeeScreen("GvgTournamentMainTable");
  }
}

TEST_F(TournamentWalk, WithoutAGuildInItThePlayerVotesAndSeesTheWinner) {
  OnServer([](Player& ann) { Standin::SeasonsOf(ann.world); });  // begins
  GoTo(9);
  Start();
  Tap("bannerScrollSnapSelector#1");
  SeeScreen("GvgTournamentMainTop");
  // As long as rounds are being fought there is a button to the booth and none for the bet; after
  // the last one the winner is shown and the bet button is there.
  See("boothButton");
  SeeNo("betButton");
  Tap("tournamentButton");
  SeeScreen("GvgTournamentMainTable");
  SeeNo("ultimate32MenuButton");  // it is on show
  GoTo(13);
  Open("GvgTournamentMainTop");
  SeeText("guildInfoTitle", "Final Result");
  EXPECT_NE(TextOf("resultOwnGuildName"), "");
  See("betButton");
}

// Screens with polls open it.
TEST_F(TournamentWalk, AnyScreenCanShowTheBracket) {
  Start();
  GoTo(12);
  // The popup gets its bracket from whoever opens it, so the data is fetched here first and handed
  // over in the answer's callback.
  GvgTournamentApi::GetTournamentData({}, [](const auto& bracket) {
    BaseController::Instance()->OnShowPopup("GvgTournamentTablePopup", GvgTournamentTablePopupInitData{bracket, {}});
  });
  SeePopup("GvgTournamentTablePopup");
  Tap("groupButtonList#1");
  SeeText("title", "Group B");
  Pass(2);
  // Named with its popup, to tell it from a back button on the screen beneath. It leads from the
  // group to the whole bracket and doesn't close the popup.
  Tap("GvgTournamentTablePopup/backButton");
  SeeText("title", "Ultimate32 Bracket");
  Tap("guildButtonList#3");
  SeeScreen("GuildTop");
}

// The other bracket led away, and the results were silent.
TEST_F(TournamentWalk, WhatIsRefusedLaterLeavesTheBracket) {
  Qualify();
  Start();
  GoTo(10);
  Open("GvgTournamentMainTop");
  Tap("tournamentButton");
  // In each pass one call is refused, first the other bracket and then the results. The error must
  // be shown and the bracket must stay. Each fault is used up by its pass, so the results can be
  // opened at the end.
  for (const auto& [button, call] : {std::pair("ultimate32MenuButton", "*/get_tournament_data"),
                                     std::pair("battleResultButton", "*/get_tournament_battle_result_data")}) {
    server.faults.Add({.path = call, .errorCode = 10'001});
    Tap(button);
    SeeWords("Refused on demand");
    Tap("okBtn");
    See("ultimate32MenuButton");  // it isn't the one on show
  }
  Tap("battleResultButton");
  SeePopup("GvgTournamentBattleInfoPopup");
}

TEST_F(TournamentWalk, ErrorsLeadOn) {
  Qualify();
  FailEachCall(
      [&] {
        Start();
        GoTo(10);
        BaseController::Instance()->OnTransitionSceneStart("GvgTournamentMainTop");
        Tap("tournamentButton");
        Tap("ultimate32MenuButton");
        Tap("battleResultButton");
        SeePopup("GvgTournamentBattleInfoPopup");
        Tap("closeButton");
        BaseController::Instance()->OnTransitionSceneStart("GvgTournamentTop");
        SeeScreen("TutorialMovie");
      },
      "/api/gvg_tournament/*");
}

TEST(TournamentResult, NumbersInKanji) {
  using Controller::GvgTournament::GvgTournamentResultView;
  // Zero has a sign of its own and negative numbers give an empty text. A single ten or hundred
  // goes without a one in front, but ten thousand keeps it. 120,034,000 is split into 1 times a
  // hundred million, 2003 times ten thousand and 4000, and places holding zero are left out.
  const std::pair<int64_t, const char*> cases[] = {{0, "〇"},
                                                   {-3, ""},
                                                   {11, "十一"},
                                                   {20, "二十"},
                                                   {105, "百五"},
                                                   {10'000, "一万"},
                                                   {120'034'000, "一億二千三万四千"}};
  for (const auto& [number, text] : cases) EXPECT_EQ(GvgTournamentResultView::toKansuji(number), text);
}

// The home screen waits for their end, however that comes.
TEST_F(TournamentWalk, PresentationsAreWatchedOrSkipped) {
  constexpr int opening = 702, result = 703, lastResult = 704;
  const char* const guilds = "/api/gvg_tournament/get_*_guild_data_list";
  // A case consists of the movie the server announces, what the player does, and a fault if
  // something is to go wrong. Cases without one leave the last field empty.
  struct {
    const char* name;
    int movie;
    Script watch;
    std::optional<Fault> fault = {};
  } const cases[] = {
      {"opening", opening,
       [&] {
         See("titleText");
         Pass(3);
         // The home screen is already behind the presentation, but its buttons must not react yet.
         EXPECT_FALSE(CanTap("footerButtonViewList4"));  // behind it
         Shot("guilds");
         Tap("navigatorTalkSkipButton");
       }},
      {"skipped", opening,
       [&] {
         Tap("skipButton");
         Tap("navigatorTalkSkipButton");
       }},
      {"refused", result, [] {}, Fault{.path = guilds, .errorCode = 10'001}},
      {"announced once", opening,  // by the visit that fails
       [&] {
         // Takes the announcement back while the error is on show, before OK lets the visit go on.
         // The presentation must still come, so it can't depend on being announced a second time.
         OnServer([](Player& ann) {
           ann.world.config.One<Net::Http::MyPage::GetMyPageInfoRes>().movieResourceMstIds.reset();
         });
         Tap("okBtn");
         Tap("skipButton");
         Tap("navigatorTalkSkipButton");
       },
       Fault{.path = "/api/character/get_character_data_list", .errorCode = 10'001}},
      {"cut", opening,
       [&] {
         // The answer breaks off halfway. After the error is confirmed, the presentation has to be
         // playable up to its end.
         Tap("okBtn");
         Tap("skipButton");
         Tap("navigatorTalkSkipButton");
       },
       Fault{.path = guilds, .delivery = Delivery::CutInTheMiddle}},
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
      // A player of its own for each case, so that a presentation seen in one isn't taken as seen
      // in the next.
      uuid = each.name;
      OnServer([&](Player& ann) {
        ann.world.config.One<Net::Http::MyPage::GetMyPageInfoRes>().movieResourceMstIds = {{each.movie}, {}};
      });
      // Placed before the start, as the calls it is meant for are made on the way to the home
      // screen.
      if (each.fault) server.faults.Add(*each.fault);
      Start();
      each.watch();
      // Whatever happened in between, each case has to end on a home screen that can be used.
      See("questButton");
      SeeThatPlayerCanGoOn();
    });
  Start();
}

}  // namespace Play
