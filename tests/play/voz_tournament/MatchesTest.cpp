/*
 * Plays the championship's matches from the player's side: turning the rounds of the schedule,
 * choosing a side, watching the battle, and the award with its chat and ranking. Which path is
 * open depends on the clock, so tests set it from the dates that the fixture reads from the
 * server. What a test must know beforehand, such as who wins, it takes from the server's records
 * through OnServer. Some tests take documents, matches or answers away and check that the player
 * is told and can go on.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/voz_mvp_award/VozGvgPlayerContributionRankingPopup.h"
#include "game/view/voz_tournament_schedule/VozTournamentSelectMainGuildPopup.h"
#include "standin/championship/Championship.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// The matches of the championship, watched and celebrated.
struct MatchesWalk : PlayFixture {
  MatchesWalk() {
    OnServer([&](Player& ann) { dates = Standin::DatesOfChampionship(ann.world); });
  }
  // A guild that has won its match of the first round. Gives the match's place in the list.
  int JoinWinner() {
    // Starts at -1 because the loop counts up before it looks: match 0 is the first tried. When
    // FindGuild gives null for a winner, the next match is tried.
    int place = -1;
    OnServer([&](Player& ann) {
      const auto matches = Standin::ChampionshipOf(ann.world).MatchesIn(1);
      Standin::StoredGuild* winner = nullptr;
      while (!winner) winner = Standin::FindGuild(ann.world, Standin::WinnerOf(ann.world, matches.at(++place).id));
      Standin::Admit(ann.world, *winner, ann.account.userId);
    });
    return place;
  }
  // Does not wait for the scene; callers check what they expect, be it the scene or a popup over
  // it.
  void Open(const std::string& scene) { BaseController::Instance()->OnTransitionSceneStart(scene); }
  Standin::ChampionshipDates dates;
};

TEST_F(MatchesWalk, RoundsAreTurnedAndComeBackTo) {
  SetClock(dates.AwardEnd(2).AddMinutes(1));
  Start();
  Tap("vozTournamentButtonParts");
  Tap("replayButton");
  SeeScreen("VozTournamentSchedule");
  SeeText("roundTiteText", "Semifinal");
  // The pages go round: from the semifinal the next arrow leads to the first round, and from there
  // the other arrow leads back.
  Tap("pagerNextArrowButton");
  SeeText("roundTiteText", "BEST 16");
  EXPECT_EQ(CountRows("listParent"), 8);
  See("content#0/replayObj");
  Drag("listParent", {0, 500});
  const auto place = [&] { return ObjectAt("listParent/content")->GetTransform().AnchoredPosition().y; };
  const float before = place();
  // Without a real scroll the comparison after coming back would prove nothing.
  EXPECT_GT(before, 100);
  Tap("content#4/guildNameButton");
  SeeScreen("VozGuildTop");
  PressBack();
  SeeScreen("VozTournamentSchedule");
  SeeText("roundTiteText", "BEST 16");
  Pass(0.5);
  EXPECT_NEAR(place(), before, 1);
  Tap("content#4/interactiveObjectButton");
  SeeScreen("VozGuildTop");
  PressBack();
  Tap("pagerPrevArrowButton");
  SeeText("roundTiteText", "Semifinal");
  Tap("content#0/realtimePlayBtn");
  SeeWords("The gates open");
  Tap("okBtn");
  Tap("backButton");
  SeeScreen("VozTournamentTop");
}

TEST_F(MatchesWalk, AMatchIsWatchedUpToItsAward) {
  SetClock(dates.RoundStart(1).AddMinutes(-1));
  Start("VozTournamentSchedule");
  Tap("content#1/realtimePlayBtn");
  SeeWords("The gates open");
  Tap("okBtn");
  // The clock jumps while the page stays open, so the page has to notice the start without being
  // opened again.
  SetClock(dates.RoundEnd(1));
  Tap("content#1/realtimePlayBtn");  // the gates have opened
  Tap("content#1/realtimePlayBtn");
  SeePopup("VozTournamentSelectMainGuildPopup");
  EXPECT_FALSE(CanTap("okButton"));
  Tap("commentParts/leftGuildParts/selectButton");
  Tap("commentParts/rightGuildParts/selectButton");
  // The second tap on the same side takes the choice back, so OK is locked again.
  Tap("commentParts/rightGuildParts/selectButton");
  EXPECT_FALSE(CanTap("okButton"));
  bool isLeftWinner = false;
  OnServer([&](Player& ann) {
    const auto match = Standin::ChampionshipOf(ann.world).MatchesIn(1).at(1);
    // guildA stands on the left, so this tells which button cheers for the winner; that side is
    // led on to the award.
    isLeftWinner = Standin::WinnerOf(ann.world, match.id) == match.guildA;
  });
  Tap(isLeftWinner ? "commentParts/leftGuildParts/selectButton" : "commentParts/rightGuildParts/selectButton");
  Tap("okButton");
  SeeScreen("GvgBattleControllerVer2");
  Pass(5);
  Shot("battle");
  // The battle runs on to its result first, which takes longer than the usual wait.
  patience = 60;
  SeeScreen("VozMvpAward");
}

TEST_F(MatchesWalk, TheBestPlayerIsCelebrated) {
  SetClock(dates.AwardEnd(1).AddMinutes(-3));
  Start("VozTournamentSchedule");
  Tap("pagerPrevArrowButton");
  Tap("content#0/mvpBtn");
  SeeScreen("VozMvpAward");
  PressBack();
  SeeScreen("VozTournamentSchedule");
  // The round turned to is kept, not the one the page opened with.
  SeeText("roundTiteText", "BEST 16");
  Tap("content#0/mvpBtn");
  SeeScreen("VozMvpAward");
  Pass(0.8);
  Shot("glare");
  Pass(2);
  Shot("mvp");
  const std::string best = TextOf("mvpUserNameText");
  Tap("chatButton");
  Type("inputFieldChatText", "What a match!");
  Tap("sendChatButton");
  SeeWords("What a match!");
  Pass(16);
  Shot("chat");
  Tap("vozChatListView#0/reportButton");
  SeePopup("VOZChatContractInputPopup");
  Type("chatContractInput", "Too loud");
  Tap("reportButton");
  SeeWords("has been reported");
  Tap("okBtn");
  Tap("chatCloseButton");
  Tap("rankingButton");
  SeePopup("MvpAwardVozGvgPlayerContributionRankingPopup");
  SeeText("categoryParts0/playerInfoPartsList0/userName", best);
  SeeWords("Not counted because Life is 0");
  Tap("categoryParts0/playerInfoPartsList1/jobIcon");
  SeeScreen("VozProfileTop");
  PressBack();
  SeeScreen("VozMvpAward");
  Tap("rankingButton");
  // The walk began 3 minutes before the award's end, so 3 more lead past it, however long the
  // steps took. The ranking is open at that moment and must not keep the message away.
  MoveClock(TimeSpan(0, 3, 0));
  SeeWords("The MVP awards are over");
  Pass(0.5);
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(MatchesWalk, WhoCheersForTheLosersGoesBack) {
  SetClock(dates.RoundEnd(1));
  Start("VozTournamentSchedule");
  Tap("content#0/realtimePlayBtn");
  bool isLeftWinner = false;
  OnServer([&](Player& ann) {
    const auto match = Standin::ChampionshipOf(ann.world).MatchesIn(1).front();
    isLeftWinner = Standin::WinnerOf(ann.world, match.id) == match.guildA;
  });
  // The button opposite the winner's, so the player picks the side that lost.
  Tap(isLeftWinner ? "commentParts/rightGuildParts/selectButton" : "commentParts/leftGuildParts/selectButton");
  Tap("okButton");
  SeeScreen("GvgBattleControllerVer2");
  Pass(5);
  Shot("chat");
  Tap("battleLogButton");
  Pass(1);
  Shot("log");
  PressBack();
  SeeNoPopup();
  SeeNo("pagerCountText");
  // Left open this time, so the match ends under the log and has to close it.
  Tap("battleLogButton");
  Pass(38);
  SeeNo("pagerCountText");
  Shot("lost");
  Tap("exitButton");
  Tap("okBtn");
  SeeScreen("VozTournamentSchedule");
  SeeText("roundTiteText", "BEST 16");
  SeeThatPlayerCanGoOn();
}

// In New York, where it is morning.
TEST_F(MatchesWalk, WinnersWatchThemselvesAndStayToTheEnd) {
  setenv("TZ", "America/New_York", 1);
  tzset();
  SetClock(dates.RoundEnd(1));
  const int own = JoinWinner();
  Start("VozTournamentSchedule");
  Tap(fmt::format("content#{}/realtimePlayBtn", own));  // whom they cheer for is no question
  SeeScreen("GvgBattleControllerVer2");
  // Matches 06:20 to 06:29, so the exact minute does not matter. The hour is that of New York, not
  // the server's.
  SeeWords("06:2");  // when others have written
  patience = 60;
  SeeScreen("VozMvpAward");
  Pass(1);
  SeeWords("awards 29:");
  // From here back leads home, while an award opened from the schedule goes back there.
  PressBack();
  SeeScreen("Mypage");
  Tap("vozMvpAwardButton");
  SeeScreen("VozMvpAward");
  // After 1 second 2 are still left, so no message may be up yet; then it has to come by itself.
  SetClock(dates.AwardEnd(1).AddSeconds(-3));
  Pass(1);
  SeeNoPopup();
  SeeWords("The MVP awards are over");
  Tap("okBtn");
  SeeScreen("Mypage");
}

// Also when it ends while their device still loads.
TEST_F(MatchesWalk, WinnersWatchTheirMatchFromHomeUntilItsAward) {
  SetClock(dates.ResultTime(1).AddSeconds(-30));
  JoinWinner();
  Start();
  SetClock(dates.ResultTime(1).AddSeconds(-3));
  // The documents come 14 seconds late while the result is 3 seconds away, so it falls into the
  // loading.
  server.faults.Add({.path = "/services/documents/read", .delay = std::chrono::seconds(14)});
  Tap("vozMvpAwardButton");
  SeeScreen("GvgBattleControllerVer2");
  patience = 60;
  SeeScreen("VozMvpAward");
}

TEST_F(MatchesWalk, WinnersAreCalled) {
  SetClock(dates.ResultTime(1).AddSeconds(-30));
  JoinWinner();
  Start();
  SetClock(dates.ResultTime(1));
  // Home was opened before the result; leaving it and coming back brings the call.
  Open("MainMenu");
  SeeScreen("MainMenu");
  Open("Mypage");
  SeeWords("The MVP awards are about to begin");
  Tap("okBtn");
  SeeScreen("VozMvpAward");
}

TEST_F(MatchesWalk, GuildsWithoutWordsAreChosenToo) {
  using View::VozTournamentSchedule::VozTournamentSelectMainGuildPopup;
  Start("VozTournamentSchedule");
  VozTournamentSelectMainGuildPopup::InitData data{.watchingMsg = "Whose side?"};
  // The size tag is part of the name as given but must not be shown. Neither guild has a comment
  // here, so the popup takes its other layout.
  data.matchData.tournamentGuildDataA = {.guildDataId = 1, .guildName = "<size=90>Larks", .originApply = 1};
  data.matchData.tournamentGuildDataB = {.guildDataId = 2, .guildName = "Finches", .originApply = 2};
  BaseController::Instance()->OnShowPopup(VozTournamentSelectMainGuildPopup::PopupName, data);
  SeeText("noCommentParts/leftGuildParts/guildNameText", "Larks");
  SeeNo("commentParts");
  Tap("noCommentParts/rightGuildParts/selectButton");
  EXPECT_TRUE(CanTap("okButton"));
  PressBack();
  SeeNoPopup();
}

TEST_F(MatchesWalk, AMatchThatCannotBeWatchedLeavesThePlayerThere) {
  // The client has been told of no documents.
  std::vector<Net::Http::Config::FirestoreConfig> projects;
  // The first swap takes the settings off the server, the second puts them back. A client started
  // in between knows no documents while the server is whole again.
  const auto swapProjects = [&] {
    OnServer([&](Player& ann) {
      std::swap(ann.world.config.One<Net::Http::Config::GetConfigRes>().vozFirestoreConfig, projects);
    });
  };
  swapProjects();
  Start();
  swapProjects();
  SetClock(dates.RoundStart(1).AddMinutes(5));
  Open("VozTournamentSchedule");
  const auto watch = [&] {
    Tap("content#1/realtimePlayBtn");
    Tap("commentParts/leftGuildParts/selectButton");
  };
  watch();
  // Two failures in a row: the first OK meets the error, the second gets its answer but has no
  // documents to open. The chosen side outlasts the error, so it is not chosen again.
  server.faults.Add({.path = "/api/voz_final_tournament_watching/get_watching_info", .errorCode = 9999});
  Tap("okButton");
  Tap("okBtn");
  Tap("okButton");
  SeeWords("could not be loaded");
  Tap("okBtn");
  Tap("cancelBtn");
  SeeThatPlayerCanGoOn();
  watch();
  // The side is chosen in time and confirmed too late.
  SetClock(dates.ResultTime(1));
  Tap("okButton");
  SeeWords("The time to watch is over");
  Tap("okBtn");
  SeeScreen("VozTournamentSchedule");
  SeeNoPopup();
  See("content#0/mvpBtn");
}

TEST_F(MatchesWalk, WithoutMatchesThePlayerIsToldSo) {
  OnServer([](Player& ann) {
    Standin::ChampionshipOf(ann.world).guilds.clear();
    Standin::ChampionshipOf(ann.world).matches.clear();
  });
  Start("VozTournamentSchedule");
  SeeWords("The Match list is empty");
  SeeThatPlayerCanGoOn();
}

// Whatever fails, the player reads why and can go on.
TEST_F(MatchesWalk, NoScreenStaysBlank) {
  SetClock(dates.AwardEnd(1).AddMinutes(-9));
  FailEachCall(
      [&] {
        Start("VozTournamentSchedule");
        Tap("pagerPrevArrowButton");
        Tap("content#0/mvpBtn");
        SeeScreen("VozMvpAward");
        Tap("chatButton");
        Type("inputFieldChatText", "What a match!");
        Tap("sendChatButton");
        SeeWords("What a match!");
      },
      "/api/voz_*");
}

TEST_F(MatchesWalk, AnAwardWithoutItsDocumentsLeadsHome) {
  SetClock(dates.AwardEnd(1).AddMinutes(-9));
  Start();
  // The first fault stops the sign-in. The second lets one read through and fails those after it,
  // so the award breaks off half way.
  const Fault faults[] = {{.path = "/services/documents/sign_in", .times = Fault::Always, .httpStatus = 500},
                          {.path = "/services/documents/read", .times = Fault::Always, .after = 1, .httpStatus = 500}};
  for (const Fault& fault : faults) {
    server.faults.Add(fault);
    Open("VozTournamentSchedule");
    Tap("pagerPrevArrowButton");
    Tap("content#0/mvpBtn");
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeeScreen("Mypage");
    // These faults last until cleared; the first would otherwise hide the second.
    server.faults.Clear();
  }
}

TEST_F(MatchesWalk, DeedsAreShownByTheirRanks) {
  using Popup = View::VozMvpAward::VozGvgPlayerContributionRankingPopup;
  Start();
  const int own = UserModelRepository::GetOwn()->userId;
  Popup::InitData data;
  // Each line gets the same value, so the order on screen cannot come from it.
  const auto add = [](auto& lines, int userId, const std::string& name, int rank) {
    VozGvgPlayerContribution& line = lines.emplace_back();
    line.userId = userId;
    line.name = name;
    line.rank = rank;
    line.value = 12'345;
  };
  // Handed over out of order: rows 0 to 4 must read No. 1 to No. 5.
  for (const int rank : {3, 1, 2, 5, 4, 6}) add(data.res.guildPoint, 900 + rank, "No. " + std::to_string(rank), rank);
  // The player's own line, rank 7, is shown apart from the rows, with the tag taken out.
  add(data.res.guildPoint, own, "<size=90>Ann", 7);
  add(data.res.hpRecover, 901, "First", 1);
  add(data.res.hpRecover, 902, "Also first", 1);
  // Two firsts are followed by rank 3. This line has neither id nor name, and the reason is shown
  // instead of a player.
  add(data.res.hpRecover, 0, "", 3);
  const auto screen = BaseController::Instance();
  screen->popupMap[Popup::PopupName] = std::string("Popup/VozMvpAward/") + Popup::PopupName;
  screen->OnShowPopup(Popup::PopupName, data);
  for (int i = 0; i < 5; i++)
    SeeText(fmt::format("categoryParts0/playerInfoPartsList{}/userName", i), "No. " + std::to_string(i + 1));
  SeeText("categoryParts0/ownPlayerInfoParts/memberParts", "Ann | 12,345");
  SeeText("categoryParts1/playerInfoPartsList0/userName", "First");
  SeeText("categoryParts1/playerInfoPartsList1", "Also first | 12,345");
  See("categoryParts1/playerInfoPartsList1/rankIconList0");
  SeeNo("categoryParts1/playerInfoPartsList2/memberParts");
  SeeWords("Not counted because Recovery is 0");
}

}  // namespace Play
