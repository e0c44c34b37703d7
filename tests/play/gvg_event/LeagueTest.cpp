/*
 * Walks a guild through the league, from entry over the daily battles to the result and its
 * rewards, and through the ways in which this can be cut short: no right to enter, dissolved
 * opponents, an empty timetable or failed calls. The clock and the server's state are moved with
 * the fixture's steps, and the screens are then opened to see what they make of it. The last walk
 * feeds popups with data made by hand, and LeagueSamples is a scene that holds a view for the same
 * purpose.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/gvg_event/GvgEventTopModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/unseen/GvgEventPieces.h"
#include "game/view/gvg_event/GvgEventMainBattleListView.h"
#include "game/view/gvg_event/ranking/GvgEventGuildRankingParts.h"
#include "game/view/gvg_event/reward/GvgEventRewardPopups.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/gvg_event/SeasonFixture.h"

namespace Play {

struct LeagueWalk : SeasonFixture {};

TEST_F(LeagueWalk, AMasterEntersWithdrawsAndEntersAgain) {
  JoinGuild();
  Start();
  Tap("bannerScrollSnapSelector#1");
  SeeScreen("GvgEventTop");
  for (const char* const status : {"Taking part", "Not taking part", "Taking part"}) {
    Tap("entryButton");
    SeePopup("GvgEventEntryQuestionPopup");
    // The same button enters and withdraws in turn, and the notice belongs to entering alone.
    // "Taking part" begins with T and "Not taking part" with N, so the first letter tells which is
    // due.
    EXPECT_EQ(IsShown("gvgTournamentTargetNotice"), status[0] == 'T');
    Tap("okBtn");
    SeeText("entryStatusText", status);
  }
  for (const char* const button :
       {"gvgEventHowToPlayGvgButton", "gvgEventHowToGuildPointButton", "gvgEventRuleButton"}) {
    Tap(button);
    Tap("closeButton");
  }
  PressBack();
  SeeScreen("Mypage");
  Tap("headerGuildButton");
  SeeScreen("GuildTop");
  Tap("guildGvgBannerParts/bannerScrollSnapSelector#5");
  SeeScreen("GvgEventTop");
}

TEST_F(LeagueWalk, WhoCantEnterIsToldWhy) {
  struct {
    const char* shown;
    std::function<void()> prepare;
  } const cases[] = {
      {"entryNotButton", [&] { JoinGuild(guildMemberRole); }},
      {"gvgEventScheduleTimePartsGuildNotJoin", [] {}},
      {"gvgEventScheduleTimePartsGuildNotOpen",
       [&] { OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t01 = false; }); }},
      {"gvgEventJoinExpiredParts", [&] { GoTo(2); }},
  };
  for (const auto& each : cases)
    EarlierRunOf(each.shown, [&] {
      // The name of the shown element doubles as uuid, so the cases don't share one, and it is set
      // before prepare writes to the server. The last case founds no guild, so the expired entry
      // must win over the missing guild.
      uuid = each.shown;
      each.prepare();
      Start("GvgEventTop");
      See(each.shown);
      SeeNo("entryButton");
    });
  Start();
}

TEST_F(LeagueWalk, AGuildFollowsItsSeason) {
  JoinGuild();
  EnterLeague();
  Start();
  GoTo(3, 1);
  Open("GvgEventTop");
  SeeText("guildPointText", "0pt");
  See("gvgEventRankingButton");
  Tap("backButton");

  for (const int day : {3, 4, 5}) WinOn(day);
  Open("GvgEventTop");
  SeeWords("3W");
  SeeText("guildRankingValueText", "No. ?????");
  // Day 6 is December 26 + 5 = 31. WinOn(5) has left the clock at noon of day 5, so the place is
  // still hidden here and shown after GoTo(6).
  SeeWords("The ranking can be seen from 12/31");
  SeeNo("gvgEventRankingButton");
  PressBack();

  GoTo(6);
  Open("GvgEventTop");
  SeeText("guildRankingValueText", "No. 1");
  Tap("gvgEventUltimateBattleDetailButton");
  SeePopup("GvgEventVersusItemPopup");
  SeeText("leftGvgEventVersusItemViewParent/guildNameText", "Moths");
  Tap("closeButton");
  Tap("gvgEventBattleListButton");
  SeeScreen("GvgEventMainBattleList");
  SeeText("titleText", "Matches [Division 3]");
  See("guildMasterName");
  Tap("gvgEventMainBattleListScrollView#0/guildB/guildNameButton");
  SeeScreen("GuildTop");
  PressBack();
  SeeScreen("GvgEventMainBattleList");
  PressBack();
  SeeScreen("GvgEventTop");
  PressBack();

  WinOn(7);
  // The match has been ended on the server, but at 23 o'clock of day 7 the top must still show it
  // as in progress; the result comes on day 8.
  GoTo(7, 23);
  Open("GvgEventTop");
  See("gvgEventBattleResultInProgressObject");
  PressBack();
  // Counted before the top is opened on day 8, because that opening brings the rewards. The later
  // count is compared again after a return to the top, which must not pay twice.
  const int presents = Presents();
  GoTo(8);
  Open("GvgEventTop");
  SeePopup("GvgEventRewardPopup");
  SeeWords("WIN</color>");
  const int rewarded = Presents();
  EXPECT_GT(rewarded, presents);
  Tap("okButton");
  Drag("scrollSnapSelector", {-500, 0}, true);
  SeeText("ownGuildResultView/guildNameText", "Moths");
  See("ownGuildResultView/winImage");
  Tap("gvgEventResultButton");
  See("totalPoint");
  PressBack();
  SeeScreen("GvgEventTop");
  SeeNoPopup();
  EXPECT_EQ(Presents(), rewarded);
}

TEST_F(LeagueWalk, GuildsThatAreGoneHoldUpNothing) {
  JoinGuild();
  EnterLeague();
  for (const int day : {3, 4, 5}) WinOn(day);
  // Reads the matches as of the server's present time, so it is called after the clock has moved,
  // and again on day 8 for the opponents of that time. An opponent of 0 means there is nobody to
  // dissolve.
  const auto dissolveOpponents = [&] {
    OnServer([&](Player& ann) {
      for (const auto& match : Standin::MatchesOf(ann.world, guildId, ann.world.Now()))
        if (const int opponent = match.OpponentOf(guildId)) Standin::Dissolve(ann.world, opponent);
    });
  };
  GoTo(7);
  dissolveOpponents();
  Start("GvgEventTop");
  Tap("gvgEventUltimateBattleDetailButton");
  Tap("closeButton");
  Tap("gvgEventBattleListButton");
  Tap("gvgEventMainBattleListScrollView#0/guildB/guildNameButton");
  SeeWords("already been dissolved");
  Tap("okBtn");
  PressBack();
  Tap("gvgEventRankingButton");
  See("selfGuildFrame");
  GoTo(8);
  dissolveOpponents();
  for (const std::string scene : {"GvgTournamentMainTop", "GvgTournamentMainTable"}) {
    Open(scene);
    SeeThatPlayerCanGoOn();
  }
}

TEST_F(LeagueWalk, WithoutALeagueThePlayerIsLedOnToTheGuild) {
  JoinGuild();
  // Clearing the timetable before Start takes the league away. A player with a guild is then sent
  // to GuildTop and goes back from there to Mypage.
  OnServer([](Player& ann) { ann.world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable.clear(); });
  Start();
  BaseController::Instance()->OnTransitionSceneStart("GvgEventTop");
  SeeScreen("GuildTop");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(LeagueWalk, WithoutALeagueAndGuildsTheBackKeyLeadsHome) {
  OnServer([](Player& ann) {
    ann.world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable.clear();
    // With t01 off guilds are closed as well, so GuildTop is no way out. The back key, pressed
    // while the notice is up, must lead home just like that.
    Standin::MiniTutorialsOf(ann).t01 = false;
  });
  Start();
  BaseController::Instance()->OnTransitionSceneStart("GvgEventTop");
  See("okBtn");
  Pass(1);
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(LeagueWalk, ErrorsLeadOn) {
  JoinGuild();
  FailEachCall(
      [&] {
        Start();
        BaseController::Instance()->OnTransitionSceneStart("GvgEventTop");
        SeeScreen("GvgEventTop");
        Tap("entryButton");
        Tap("okBtn");
        SeeText("entryStatusText", "Taking part");
        // The walk ends no battle by hand here; the clock alone carries the entry on to day 8 and
        // its result.
        GoTo(8);
        BaseController::Instance()->OnTransitionSceneStart("GvgEventTop");
        Tap("okButton");
        Tap("gvgEventResultButton");
        SeeScreen("GvgEventMainBattleList");
        SeeWords("Division 3");
      },
      "/api/gvg_event/*");
}

TEST_F(LeagueWalk, TheColosseumDaysCountPoints) {
  JoinGuild();
  Start();
  BaseController::Instance()->OnTransitionSceneStart("GvgColosseumSpecialEventTop");
  SeeScreen("GvgColosseumSpecialEventTop");
  SeeWords("Colosseum Days");
  SeeNo("pointText");
  Tap("ruleButton");
  PressBack();
  PressBack();
  SeeScreen("Mypage");
  // Day 14 is January 8. The points were not shown on day 1 and must differ from 0 by now, though
  // the walk does nothing to earn them.
  GoTo(14);
  BaseController::Instance()->OnTransitionSceneStart("GvgColosseumSpecialEventTop");
  Tap("navigatorTalkSkipButton");
  EXPECT_NE(TextOf("pointText"), "0");
}

TEST_F(LeagueWalk, WithoutAnAnswerTheColosseumDaysShowNoPoints) {
  JoinGuild();
  EnterLeague();
  GoTo(14);
  FailEachCall(
      [&] {
        Start("GvgColosseumSpecialEventTop");
        Tap("navigatorTalkSkipButton");
        See("pointText");
      },
      "/api/gvg_special_event*");
}

// --- No button leads to these

struct LeagueSamples : BaseController {
  WIRED(View::GvgEvent::GvgEventBattleResultListView, battle);

 private:
  // Gives the view one battle to show, Larks with 1200 points against Moths with 800. The 6 after
  // the data is the id of Moths on side B.
  void OnStart() override {
    battle->SetUI({.guildDataIdA = 5,
                   .guildDataIdB = 6,
                   .guildNameA = "Larks",
                   .guildNameB = "Moths",
                   .totalGuildPointA = 1'200,
                   .totalGuildPointB = 800},
                  6);
  }
};
// Registers the controller under the name by which the walk below moves to it.
SCENE("LeagueSamples", LeagueSamples);

TEST_F(LeagueWalk, ThePopupsOfTheLeagueThatNothingOpens) {
  JoinGuild();
  EnterLeague();
  GoTo(4);
  Start("GvgEventTop");
  auto& screen = *BaseController::Instance();

  GuildGvgEventRankingModel ranking(guildId);
  std::vector<GuildGvgEventRankingGuildModel> guilds;
  // 45 guilds at 20 a page make pages of 20, 20 and 5, hence 1/3 and 20 rows at first.
  for (int place = 1; place <= 45; place++)
    guilds.emplace_back(
        Data::GvgEvent::GvgEventRankingDataListRecord{
            .guildDataId = place, .guildName = "Guild " + std::to_string(place), .memberNum = 3, .ranking = place},
        guildId);
  ranking.guildRankingGuildModelList.assign(guilds.begin(), guilds.end());
  screen.OnShowPopup("GvgEventRankingPopUpParts", View::GvgEvent::GvgEventRankingPopUpParts::InitialData{ranking});
  SeeText("pagerCountValueText", "1/3");
  EXPECT_EQ(CountRows("gvgEventGuildRankingListScrollView"), 20);
  Tap("nextArrowButton");  // the top asks nobody, and the page stays
  Tap("gvgEventGuildRankingMenuParts/buttons1");
  Tap("closeButton");

  // A reward's ranking is the last place it covers: after 1 the next row runs from 2 to 3, and the
  // one that ends at 99999 is written as 4 and below.
  const auto top = MakePtr<Model::GvgEvent::GvgEventTopModel>(Net::Http::GvgEvent::GetGvgEventDataRes{
      .gvgUltimateRewardMstList = {{.result = 1, .objectType = 14, .num = 100}},
      .gvgUltimateRankingRewardMstList = {{.ranking = 1, .objectType = 5, .num = 900},
                                          {.ranking = 3, .objectType = 5, .num = 700},
                                          {.ranking = 99'999, .objectType = 5, .num = 100}},
      .gvgUltimateWinPointRewardMstList = {{.winPoint = 2, .objectType = 1, .objectId = 102, .num = 30}}});
  screen.OnShowPopup("GvgEventRewardListPopUpParts", View::GvgEvent::GvgEventRewardListPopUpParts::InitialData{top});
  SeeWords("2W");
  Tap("gvgEventRewardTabMenuParts/buttons1");
  SeeWords("No. 2–3");
  SeeWords("No. 4 and below");
  Tap("gvgEventRewardTabMenuParts/buttons2");
  SeeWords("Rewards for Winning");
  Tap("closeButton");

  screen.OnShowPopup("GvgEventRewardReceivePopUpParts",
                     View::GvgEvent::GvgEventRewardReceivePopUpParts::InitData{
                         {.winPoint = 3,
                          .ranking = 2,
                          .mainBattleResult = Data::GvgEvent::eMainBattleResult::Draw,
                          .winPointRewardList = {{.objectType = 5, .num = 900}}}});
  SeeText("mainBattleResultValueText", "Draw");
  Tap("closeButton");
  // The transition replaces the controller that screen refers to, so screen must not be used after
  // it.
  screen.OnTransitionSceneStart("LeagueSamples");
  SeeText("battle/guildA/guildNameValueText", "Larks");
  Tap("battle/guildB");
  SeeScreen("GuildTop");
}

}  // namespace Play
