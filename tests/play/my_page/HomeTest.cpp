/*
 * Checks the home screen itself: what it shows of the player, its banners and backgrounds, the
 * header's countdown to guild battles, its movies, and how it gets over failed or late answers. A
 * test typically prepares the server's world, starts, then changes the world or the clock and
 * loads again with VisitAgain, or lets time pass on an open page. What is expected often depends
 * on both loads, so the order of changes and visits matters. The last test needs no screen and
 * calls HomeBackgrounds::Choose directly.
 */
#include "common/data/Rdb.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/data/mst/LoginBonusMstRecords.h"
#include "game/data/resource_file/MovieValues.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gvg_out_battle/GetGvgViewParamsRes.h"
#include "game/net/my_page/MyPageApi.h"
#include "game/net/shop/ItemShopApi.h"
#include "game/util/notification/NotificationHelper.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/my_page/CleaningButtonView.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "standin/shop/Store.h"
#include "tests/play/my_page/BannerStrip.h"
#include "tests/play/my_page/HomeFixture.h"

namespace Play {

using Controller::MyPage::HomeBackgrounds;
using Data::MyPage::MyPageBackgroundValue;

namespace {

class HomeDetail : public BaseController {};
SCENE("HomeDetail", HomeDetail);

}  // namespace

class HomeTest : public HomeFixture {
 protected:
  // Reads the stored choice and not the picture. The two can differ: for a background whose
  // picture is missing the id is 9 while HomeTerrace is shown.
  static int CurrentBackground() { return StoredValueBase::GetValue<MyPageBackgroundValue>().currentBackgroundId; }
};

TEST_F(HomeTest, ItShowsWhatThePlayerHasAndFollowsTheGuildThatWasJoinedElsewhere) {
  Start();
  SeeText("userRankValueText", "1");
  SeeText("invitationRequestButton/badge", "1");
  SeeNo("myGuildRankingButton");
  See("mypageBadgeButton");

  const int guild = JoinGuild();
  OnServer([](Player& ann) {
    // One more than the badge can name, which is why it reads 99+.
    for (int i = 0; i < 100; i++) Standin::PutPresent(ann, 1, 0, 10, "Gold");
  });
  VisitAgain();
  SeeText("presentboxButton/badge", "99+");
  SeeText("myGuildRankingButton/badge", "1");
  SeeText("headerGuildNameButtonText", "Larks");
  VisitAgain();
  // The guild was asked for once, though there have been two visits since it was joined. The next
  // step makes sure that a changed name arrives nevertheless.
  EXPECT_EQ(server.requests.All("/api/guild/guild_data").size(), 1u);

  OnServer([guild](Player& ann) { Standin::FindGuild(ann.world, guild)->data.guildName = "Wrens"; });
  VisitAgain();
  SeeText("headerGuildNameButtonText", "Wrens");
}

// Only who had no guild learned of invitations.
TEST_F(HomeTest, AMemberSeesThatAFriendInvitesHerToAnotherGuild) {
  constexpr int openDoor = 2, ashSweeps = 5;
  OnServer([](Player& ann) {
    // She is admitted directly on the server, so that she already is a member when the other
    // guild's invitation waits for her.
    Standin::Admit(ann.world, *Standin::FindGuild(ann.world, openDoor), ann.account.userId);
    Standin::FindGuild(ann.world, ashSweeps)->invited = {ann.account.userId};
  });
  Start();
  SeeText("invitationRequestButton/badge", "1");
  Tap("invitationRequestButton");
  SeeScreen("InvitationRequest");
  SeeText("guildNameValueText", "AshSweeps");
  Tap("invitationApprovalButton");
  SeeWords("you leave your present guild");
  Tap("okBtn");
  SeeWords("You have joined the guild.");
  Tap("okBtn");
  SeeScreen("GuildTop");
  SeeText("guildNameValueText", "AshSweeps");
  SeeText("headerGuildNameButtonText", "AshSweeps");
  // The screen alone could be mistaken, so the server is asked too: she must be in the new guild
  // and no longer among the members of the old one.
  OnServer([&](Player& ann) {
    EXPECT_EQ(Standin::GuildOf(ann)->Id(), ashSweeps);
    EXPECT_FALSE(Standin::FindGuild(ann.world, openDoor)->FindMember(ann.account.userId));
  });
}

TEST_F(HomeTest, ASaleIsAnnouncedUntilThePlayerHasHadIt) {
  constexpr int halfPricedBasket = 6;
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 100, "Test"); });
  Start();
  See("mypageBadgeButton");
  EXPECT_NO_THROW(BannerPath(*ObjectAt(bannerStrip), "breakfast"));
  // Buys past the shop's screens, paid from the 100 gems given above. The home screen therefore
  // learns of it by its next load and not by a visit to the shop.
  CallAs<ShopBuyItemRes>(uuid, ItemShopApi::buyItemUrl, Net::Http::Shop::ShopBuyItemReq{halfPricedBasket, 1});
  VisitAgain();
  SeeNo("mypageBadgeButton");
  // BannerPath throws when no banner has the picture, so the exception is the proof that the sale
  // has left the strip.
  EXPECT_THROW(BannerPath(*ObjectAt(bannerStrip), "breakfast"), std::runtime_error);
}

TEST_F(HomeTest, TheArrivalTellsOneThingAfterTheOtherAndNothingElseReactsMeanwhile) {
  using EventHandler::GameLibImpl::PendingOrderData;
  constexpr int presentation = 703;
  // A slow call during the arrival leaves a gap of three seconds, in which nothing on the home
  // screen may react yet.
  server.faults.Add({.path = "*/get_result_guild_data_list", .delay = std::chrono::seconds(3)});
  Offer([](auto& home) {
    home.isLoseQuestExist = home.isQuestOpen = true;
    home.movieResourceMstIds = {{presentation}, {}};
  });
  Start("HomeDetail");
  Controller::MyPage::MyPageController::isShowAnnounce = false;
  // The seven orders are told in two popups: the fifth is looked for in the first and the seventh
  // in the second.
  for (int i = 1; i <= 7; i++)
    PendingOrderData::AddFinishedOrder(std::to_string(i), "$1", "Pack " + std::to_string(i), 1, "USD");
  server.faults.Add({.path = "/partner/queryBalance", .errorCode = 99});
  TapAndGoOn("footerButtonViewList#0");
  for (const char* words : {"Pack 5", "Pack 7", "ended in defeat"}) {
    WaitUntil("the next popup is there", [] {
      // This runs each time the wait looks, so it watches over the whole time between two popups
      // and not just one moment.
      EXPECT_FALSE(CurrentScreen() == "Mypage" && (CanTap("footerButtonViewList#1") || CanTap("statusParts")));
      return CanTap("okBtn");
    });
    SeeWords(words);
    TapAndGoOn("okBtn");
    // Without this wait the next round could take the okBtn of the popup that is closing for that
    // of the next one.
    WaitUntil("it has gone", [] { return !CanTap("okBtn"); });
  }
  SeePopup("CommonWebViewPopupParts");
  PressBack();
  SeeHome();
  Offer([](auto& home) { home = {}; });
  VisitAgain();  // without announcements
}

TEST_F(HomeTest, WhicheverCallOfTheLoadFailsThePlayerCanGoOn) {
  FailEachCall([&] {
    Start("Mypage");
    SeeHome();
  });
}

TEST_F(HomeTest, WithAllListsEmptyThereIsStillAHomeAndAHelp) {
  using namespace Data::Mst;
  Start();
  Offer([](auto& home) { home = {}; });
  server.Run([](World& world) { world.config.One<Standin::GreetingSettings>().isOn = true; });
  // The tables are emptied after the start, so the next visit has to build the strip, the missions
  // and the help from nothing, with the greetings switched on.
  for (const auto* table :
       {&RecordTypeOf<BannerMstRecord>(), &RecordTypeOf<LoginBonusMstRecord>(), &RecordTypeOf<ExtraMissionMstRecord>(),
        &RecordTypeOf<CharacterStoryMstRecord>(), &RecordTypeOf<HelpMstRecord>()})
    Rdb::Instance().DeleteAll(*table);
  // Records that were read before would otherwise still be found in the cache.
  Rdb::Instance().ClearRecordCache();
  VisitAgain();
  SeeNo("myPageBannerParts");
  SeeNo("extraMissionOpenButton");
  Tap("footerButtonViewList#5");
  Tap("helpButton");
  SeeScreen("Help");
  EXPECT_EQ(CountRows("helpList/content"), 0);
  PressBack();
  SeeScreen("MainMenu");
}

TEST_F(HomeTest, AMoveToAScreenThatDoesNotExistSaysSo) {
  Start();
  BaseController::Instance()->OnTransitionSceneStart("NoSuchScreen");
  SeeWords("This can't be opened");
  Tap("okBtn");
  SeeHome();
}

TEST_F(HomeTest, AFailedLoadIsTriedAgain) {
  Start();
  server.faults.Add({.path = "/api/my_page/*", .errorCode = 10'001});
  Controller::MyPage::MyPageController::Reload({});
  Tap("okBtn");
  SeeHome();
  EXPECT_EQ(server.requests.All("/api/my_page/*").size(), 2u);
}

TEST_F(HomeTest, TheCharacterTellsItsStoryAndTheBackKeyLeadsOutAgain) {
  Return();
  // Level 15 is below the 30 that chapter 3 asks for, so that chapter must show its lock.
  OnServer([](Player& ann) { Standin::FindJob(ann, 1)->level = 15; });
  Start();
  Tap("switchViewButton");
  EXPECT_FALSE(CanTap("questButton"));
  Tap("storyButton");
  SeeWords("forty lamps");
  SeeText("storyLockValueText", "Chapter 3\nLv.30 unlocks it");
  // The first press leaves the story and the second the character's view. Not until the bare home
  // screen does a third one raise the question.
  PressBack();
  PressBack();
  SeeHome();
  PressBack();
  SeePopup("CommonQuestionPopup");
  Tap("cancelBtn");
  SeeHome();
}

// It stood in the history twice, and the sparks came back with the header.
TEST_F(HomeTest, AButtonOfTheHeaderDoesNothingOnItsOwnPage) {
  // The second tap falls on the button of the page that is already open. One press of backButton
  // must then lead home; if the page stood in the history twice, it would lead to the same page
  // again.
  const auto tapTwice = [&](const char* button, const char* page) {
    for (int tap = 0; tap < 2; tap++) {
      Tap(button);
      SeeScreen(page);
    }
    Tap("backButton");
    SeeHome();
  };
  Start();
  tapTwice("headerGuildButton", "NotAffiliationGuild");
  tapTwice("headerCoinButton", "ItemShopTop");
  JoinGuild();
  VisitAgain();
  HeaderCanvas::Instance()->ExecuteGvgUnblockAnime();
  WaitUntil("guild battles open", [] { return IsShown("gvgUnblockAnimeObj"); });
  tapTwice("headerGuildButton", "GuildTop");
  tapTwice("headerGvgButton", "GvgTop");
  BaseController::Instance()->OnTransitionSceneStart("Scenario");  // has no header
  WaitUntil("it has gone", [] { return !HeaderCanvas::Instance()->GetObject().IsActive(); });
  // The header is switched on by hand, as the next screen would do it. The animation that ran
  // before must not start again with it.
  HeaderCanvas::Instance()->GetObject().SetActive(true);
  EXPECT_FALSE(IsShown("gvgUnblockAnimeObj"));
}

TEST_F(HomeTest, TheChosenBackgroundOutlastsADetailScreenAndTheNextVisit) {
  Offer([](auto& home) { home.gachaConduction = true; });
  Start();
  See("Festival");
  // The backgrounds are children of one parent. Winter must be among them while Festival is still
  // shown, and just once.
  const auto& made = SceneObject::Find("Festival(Clone)")->Parent()->Children();
  EXPECT_EQ(std::ranges::count(made, "Winter(Clone)", &SceneObject::Name), 1) << "All come on arrival.";
  Tap("switchViewButton");
  Tap("backgroundChangeButton");
  // From Festival the first change leads to id 0 and the second to id 1, which is Winter.
  EXPECT_EQ(CurrentBackground(), 0);
  Tap("backgroundChangeButton");
  // This lays HomeDetail over a home screen that stays alive, so the way back brings the same
  // controller. VisitAgain further down tries the other case, a new one that has to read the
  // stored choice.
  BaseController::Instance()->OnAliveTransitionSceneStart("HomeDetail", {});
  SeeScreen("HomeDetail");
  SeeNo("Winter");
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeeHome();
  See("Winter");
  See("extraMissionNaviPartsGacha/extraMissionNaviCursor");
  VisitAgain();
  EXPECT_EQ(CurrentBackground(), 1);
}

TEST_F(HomeTest, TheLastTapChoosesTheBackgroundAndTheTerraceStandsInForAMissingOne) {
  Start();
  See("Festival");
  const auto home = BaseController::GetController<Controller::MyPage::MyPageController>("Mypage");
  // Called on the controller itself, so that the taps can follow each other faster than the
  // pictures change.
  home->OnBackgroundChangeButtonClicked();
  Pass(1);
  // With the first tap that makes five from Festival: HomeTerrace, Winter, Festival, HomeTerrace,
  // Winter. The last one counts, however many changes are still under way.
  for (int tap = 0; tap < 4; tap++) home->OnBackgroundChangeButtonClicked();
  home->GetObject().SetActive(false);  // as under a movie
  Pass(1);
  home->GetObject().SetActive(true);
  See("Winter");
  SeeNo("HomeTerrace");

  // The background is offered under id 9, but its picture doesn't exist. The choice is stored all
  // the same, and the terrace is shown in its place.
  Offer([](auto& info) { info.switchableBackgroundInfo = {{{9, {{"Missing", "mypage_background"}}}}}; });
  VisitAgain();
  EXPECT_EQ(CurrentBackground(), 9);
  See("HomeTerrace");
}

TEST_F(HomeTest, InTheDaysOfSnowItsBackgroundStaysAndSaysWhy) {
  SetClock(DateTime(2026, 12, 28, 5, 1));
  EarlierRun([&] {
    Start();
    See("Winter");
    See("Snow");
    Shot("snow");
    Tap("switchViewButton");
    Tap("backgroundChangeButton");
    // The button answers with the reason and changes nothing, so Winter must still be there
    // afterwards.
    SeeText("descriptionText", "It has snowed on everything else. Somebody will sweep it away in January.");
    Tap("okBtn");
    See("Winter");
  });
  SetClock(DateTime(2027, 1, 7, 5, 1));
  Start();
  See("HomeTerrace");
  SeeNo("Winter");
  Tap("switchViewButton");
  Tap("backgroundChangeButton");
  See("Winter");  // to whoever likes it
}

TEST_F(HomeTest, AfterTheSnowTheChosenBackgroundIsBack) {
  Start();
  See("Festival");
  // Three days on, the snow forces its background, and after ten more it has gone. Festival can
  // return because the forced background doesn't replace the stored choice.
  MoveClock(TimeSpan::FromDays(3));
  VisitAgain();
  See("Snow");
  MoveClock(TimeSpan::FromDays(10));
  VisitAgain();
  See("Festival");
}

TEST_F(HomeTest, TheNewYearBeginsWithItsMovieOnce) {
  SetClock(DateTime(2027, 1, 1, 12));
  Start("HomeDetail");
  TapAndGoOn("footerButtonViewList#0");
  SeeScreen("TutorialMovie");
  SeeWords("It has left its hat.");
  Shot("hat");
  SeeHome();
  VisitAgain();
}

// The answer wrote into the memory of the task that had asked.
TEST_F(HomeTest, WhoGoesOnToACardIsNotLedToAGuildsBattleLater) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Start();
  Pass(2);  // the last answer counts for a second
  // The answer takes three seconds, which leaves time to open the card after the question was sent
  // and before the answer arrives.
  server.faults.Add({.path = "*/get_gvg_view_params", .delay = std::chrono::seconds(3)});
  TapAndGoOn("headerGvgButton");
  WaitUntil("it asks", [this] { return !server.requests.All("*/get_gvg_view_params").empty(); });
  BaseController::Instance()->OnPressCard(109, 0, {});
  SeeScreen("CardDetail");
  // Longer than the delay, so the late answer has come by the time the screen is checked.
  Pass(4);
  EXPECT_EQ(CurrentScreen(), "CardDetail");
}

TEST_F(HomeTest, TheScheduleChoosesTheLargeButtonAndIsFetchedOncePerPeriod) {
  Configure([](auto& config) {
    config.gvgConfig->useCurrentSchedule = true;
    config.gvgConfig->getCurrentSchedulePollingTime = 60;
  });
  Start();
  See("questButton");
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks").data.gvgTimeType = 1 << 7; });
  VisitAgain();
  // Within the polling time of 60 the schedule must not be fetched again, although the player has
  // joined a guild meanwhile.
  EXPECT_TRUE(server.requests.All("/api/gvg_out_battle/*").empty());
  // Bit 7 stands for the battle at 12:30, so at 12:35 it is under way, and the polling time has
  // long run out.
  SetClock(DateTime(2026, 12, 26, 12, 35));
  VisitAgain();
  See("gvgButton");
  SeeNo("questButton");
}

TEST_F(HomeTest, TheLargeButtonNamesTheBattleThatIsNext) {
  OnServer([](Player& ann) {
    Standin::FoundGuild(ann, "Larks").data.gvgTimeType = 1 << 7;
    Standin::EnterLeague(ann, true);
  });
  Start();
  // The days are added to 25 December at 12:35, so day 1 is the 26th and day 9 is 3 January. Each
  // look falls five minutes into the battle of 12:30.
  const struct {
    int day;
    const char* shown;
  } cases[] = {{1, "gvgButton"}, {3, "gvgEventButton"}, {9, "gvgButton"}, {13, "gvgColosseumSpecialEventButton"}};
  for (const auto& each : cases) {
    SetClock(DateTime(2026, 12, 25, 12, 35).AddDays(each.day));
    VisitAgain();
    See(each.shown);
    EXPECT_EQ(IsShown("gvgTournamentMainTopButton"), each.day == 9);
  }
}

TEST_F(HomeTest, TheClockAlsoCountsToTheBattleThatComesBeforeTheChosenOne) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks").data.gvgTimeType = 1 << 11; });  // 21:00, and 2:00
  // At 23:01 the battle at 2:00 is 2 hours and 59 minutes away. The last digit is left open in
  // these comparisons, because the clock runs on while the test looks.
  SetClock(DateTime(2026, 12, 26, 23, 1));
  Start();
  EXPECT_THAT(TextOf("headerGvgButton/timeTextObj"), testing::StartsWith("2:5"));
  // With bit 1 added the early battle is at 3:00, which makes 3 hours and 59 minutes.
  OnServer([](Player& ann) { Standin::GuildOf(ann)->data.gvgTimeType = 1 << 1 | 1 << 11; });  // 3:00 by now
  VisitAgain();
  EXPECT_THAT(TextOf("headerGvgButton/timeTextObj"), testing::StartsWith("3:5"));
}

// Who stayed logged in learnt of the final only on the guild's page.
TEST_F(HomeTest, OnceAGuildHasOnlyItsFinalBeforeItTheClockCountsToIt) {
  OnServer([](Player& ann) {
    auto& guild = Standin::FoundGuild(ann, "Larks");
    guild.data.gvgTimeType = 1 << 7;  // 12:30, and 2:00
    Standin::EnterLeague(ann, true);
  });
  SetClock(DateTime(2026, 12, 30, 23, 30));
  OnServer([](Player& ann) {
    auto& league = Standin::SeasonsOf(ann.world).League();
    // So many points put the guild at the top once RankLeague has sorted the league again.
    // Changing the points alone wouldn't change the ranks.
    league.Find(Standin::GuildOf(ann)->Id())->points = 1'000'000;
    Standin::RankLeague(league);
  });
  Start();
  // On 31 December at 13:01 the clock counts to 21:00 on the next day, 31:59 away, and passes over
  // the battle at 2:00, which would be 12:59 away. At 21:21 the final is over, and it counts to
  // 2:00 again, 4:39 away.
  for (const auto& [time, left] : {std::pair(DateTime(2026, 12, 31, 13, 1), "31:5"),
                                   {DateTime(2027, 1, 1, 9, 30), "11:2"},
                                   {DateTime(2027, 1, 1, 21, 21), "4:3"}}) {
    SetClock(time);
    VisitAgain();
    EXPECT_THAT(TextOf("headerGvgButton/timeTextObj"), testing::StartsWith(left));
  }
}

TEST_F(HomeTest, TheReminderOfTodaysTournamentRoundOutlastsASecondVisit) {
  Return();
  const int guild = JoinGuild();
  // Enters the guild into tournament 7, or enters it anew as beaten. The other fields of the
  // shared record keep their values.
  const auto enter = [&](bool isLose) {
    server.Run([&](World& world) {
      auto& events = world.shared.One<Net::Http::GvgOutBattle::GetGvgViewParamsRes>();
      events.isGvgTournament = 1;
      events.gvgTournament = {7, {{.guildDataId = guild, .classNo = 2, .isLose = isLose}}};
    });
  };
  Configure([](auto& config) {
    // The tournament carries the same number 7 as the guild's entry. Its one round has class 3,
    // which the reminder has to name, and not the 2 of the entry.
    config.tournamentConfig = {{}, 7, {{3, DateTime(2026, 12, 26, 21), DateTime(2026, 12, 26, 21, 20)}}};
  });
  enter(false);
  Start();
  See("gvgTournamentMainTopButton");
  VisitAgain();
  EXPECT_EQ(NotificationHelper::GvgTournamentTimeTable.value().classNo, 3);
  enter(true);
  // The last answer counts for a while, so without this pause the visit could still go by the one
  // from before the defeat.
  Pass(2);
  VisitAgain();
  EXPECT_FALSE(NotificationHelper::GvgTournamentTimeTable);
}

// It went by the configuration of the day before, and counted to the daily battle.
TEST_F(HomeTest, WhoStaysLoggedInSeesTheClockCountToTheNewDaysTournament) {
  Return();
  const int guild = JoinGuild();
  // Starts on the day before, then brings the tournament and the new day while the player is
  // logged in. The given look decides how the screen gets to know of it.
  const auto comeOvernight = [&](const std::function<void()>& look) {
    Start();
    Configure([](auto& config) {
      config.tournamentConfig = {{}, 7, {{3, DateTime(2026, 12, 27, 17, 40), DateTime(2026, 12, 27, 18)}}};
    });
    server.Run([&](World& world) {
      world.shared.One<Net::Http::GvgOutBattle::GetGvgViewParamsRes>().gvgTournament = {
          7, {{.guildDataId = guild, .classNo = 2}}};
    });
    SetClock(DateTime(2026, 12, 27, 15, 1));
    look();
    // From 15:01 to 17:40 it is 2 hours and 39 minutes. Even after the 35 seconds of the second
    // way the text begins with 2:3.
    EXPECT_THAT(TextOf("headerGvgButton/timeTextObj"), testing::StartsWith("2:3"));
  };
  EarlierRun([&] { comeOvernight([&] { VisitAgain(); }); });
  // The first way has moved the clock to the 27th, so it goes back to the day before for the
  // second.
  SetClock(DateTime(2026, 12, 26, 12));
  comeOvernight([&] {  // the page was left open after a look at something else, and two answers are lost
    for (const char* call : {"/api/config/get_config", "/api/guild/guild_data"})
      server.faults.Add({.path = call, .httpStatus = 500});
    BaseController::Instance()->OnAliveTransitionSceneStart("HomeDetail", {});
    SeeScreen("HomeDetail");
    BaseController::Instance()->OnTransitionSceneBackStart();
    SeeHome();
    // The return from HomeDetail brings the same page back without a visit. It has to ask again by
    // itself in this time, and the two failures must not put an end to that.
    Pass(35);
  });
}

// The reminder came before the former hour, and so did the end of the countdown on a page that was left open.
TEST_F(HomeTest, AnotherBattleHourCountsAfterTheNextBattle) {
  const auto timeLeft = [this] { return TextOf("headerGvgButton/timeTextObj"); };
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks").data.gvgTimeType = 1 << 7 | 1 << 10; });
  // The clock is set before the hour is changed, so that the battle of the next noon is the one
  // that still belongs to the former hour.
  SetClock(DateTime(2026, 12, 27, 23, 1));
  OnServer([](Player& ann) {
    constexpr int two = 8;
    Standin::SeasonsOf(ann.world);
    Standin::ChooseSlot(ann.world, *Standin::GuildOf(ann), two);
  });
  Start();
  // From 23:01 to 12:30 it is 13 hours and 29 minutes: the next battle keeps its hour, although
  // another has been chosen. The reminder comes three minutes before it, at 12:27.
  EXPECT_THAT(timeLeft(), testing::StartsWith("13:2"));
  EXPECT_EQ(NotificationHelper::GetGvgFirstBattleStartTime(),
            ServerTime::GetConvertTimeFromJst(DateTime(2026, 12, 28, 12, 27)));
  // The battle is over, and from 12:51 to the new hour, 14:00, it is 1 hour and 9 minutes. The
  // page isn't loaded again, so its own clock has to move on to the next battle.
  SetClock(DateTime(2026, 12, 28, 12, 51));
  Pass(15);
  EXPECT_THAT(timeLeft(), testing::StartsWith("1:0"));
}

// They stood still while the window was minimised or the phone slept.
TEST_F(HomeTest, ItsCountdownsGoOnWhileThePlayerIsElsewhere) {
  Start();
  // 7200 seconds are two hours, and the first text to be seen is a second less.
  ObjectAt("cleaningButtonView")->GetComponent<CleaningButtonView>()->SetCleaningTime(7200, 0, 0);
  SeeText("cleaningTimeText", "1:59:59");
  // Skips one digit for the hours and the colon, then std::stoi reads up to the next colon. From
  // 2:35:10 it gets 35. This needs hours of one digit.
  const auto minutesToBattle = [this] { return std::stoi(TextOf("headerGvgButton/timeTextObj").substr(2)); };
  const int before = minutesToBattle();
  MoveClock(TimeSpan::FromMinutes(10));
  SeeWords("1:49:");
  // One minute of leeway, since the seconds run on between the two looks. The hour must not change
  // in these ten minutes, or the difference would be wrong.
  EXPECT_NEAR(minutesToBattle(), before - 10, 1);
}

TEST_F(HomeTest, APassShowsItsDays) {
  Return();
  OnServer([](Player& ann) {
    // Several products can stand for the same pass. HoldsPass is asked each time, so that only the
    // first of them is granted and the popup shows one row.
    for (const auto& product : ann.world.Master().All<Standin::StoreProductRecord>()) {
      Standin::StoreOrder order{.productId = product.productId, .state = Standin::OrderState::Charged};
      if (product.Pass() == Standin::RoyalUserType::First && !Standin::HoldsPass(ann, product.Pass()))
        Standin::Grant(ann, order);
    }
  });
  Start();
  Tap("royalUserPopupButton");
  SeeWords("Day 1");
  SeeNo("royalUserInfos#1");
  Tap("closeButton");
  SeeNoPopup();
}

TEST_F(HomeTest, MoviesThatAreOverArePassedAndForgotten) {
  // One id for each of the two stored orders, and neither has a master record. Both orders have to
  // end up empty, or the movies would be tried again on later visits.
  Offer([](auto& home) { home.movieResourceMstIds = {{987'654}, {987'655}}; });
  Start();
  SeeHome();
  EXPECT_TRUE(Data::ResourceFile::LoginMovieOrderAValue::GetValue().loginMovieResourceMstIdList.empty());
  EXPECT_TRUE(Data::ResourceFile::LoginMovieOrderBValue::GetValue().loginMovieResourceMstIdList.empty());
}

// The server announces it only once, so it was lost.
TEST_F(HomeTest, AMovieWhoseFileDoesntComeWaitsForTheNextStart) {
  constexpr int id = 987'656;
  Offer([](auto& home) { home.movieResourceMstIds = {{id}, {}}; });
  Start("HomeDetail");
  // A movie without an end that began in 2020 is still due, so it can be left out only because its
  // file doesn't come.
  Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::MovieResourceMstRecord{
      .movieResourceMstId = id, .resourceName = "NotThere", .startTime = DateTime(2020, 1, 1)});  // without an end
  TapAndGoOn("footerButtonViewList#0");
  SeeScreen("TutorialMovie");
  SeeHome();
  Controller::MyPage::MyPageController::Reload({});
  // Looks every 0.2 seconds for ten seconds, so that even a short appearance of the movie is
  // noticed.
  for (int i = 0; i < 50; i++) {
    Pass(0.2);
    EXPECT_NE(CurrentScreen(), "TutorialMovie");
  }
  // The id is still stored although the movie was tried, which is what lets the next start try it
  // again.
  EXPECT_EQ(Data::ResourceFile::LoginMovieOrderAValue::GetValue().loginMovieResourceMstIdList, std::vector{id});
}

// Their files don't come, so each is over at once; the home screen is loaded anew after it.
TEST_F(HomeTest, EachMovieAfterTheLoginBonusPlaysOnce) {
  Start("HomeDetail");
  for (const int id : {987'701, 987'702})
    Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::MovieResourceMstRecord{
        .movieResourceMstId = id, .type = static_cast<int>(MovieResourceType::afterloginBonus)});
  TapAndGoOn("footerButtonViewList#0");
  SeeHome();
  // One load on arrival and one after each of the two movies. A movie that came twice would add a
  // fourth.
  EXPECT_EQ(server.requests.All(MyPageApi::GetMyPageInfo.url).size(), 3u);
}

TEST_F(HomeTest, AnAnswerHandedToTheHeaderSparesOneRefresh) {
  Start();
  // Lets the answer from the start grow old, so that it can't take the place of a refresh below.
  Pass(2);
  Controller::Common::RefreshHeaderButton({.isGvgColosseumSpecialEvent = 1});
  // The first refresh keeps the value that was handed over. The second asks the server, which
  // knows of no such event, and the value is lost.
  for (const bool isKept : {true, false}) {
    BaseController::Instance()->UpdateGuildButtonAndGvgButton();
    Pass(0.2);
    EXPECT_EQ(HeaderCanvas::Instance()->IsGvgColosseumSpecialEvent(), isKept);
  }
}

TEST(HomeBackground, TheForcedOneComesFirstThenTheNewestUnseenThenTheLast) {
  struct Case {
    std::optional<int> forced;
    std::vector<int> viewed;
    int last, chosen;
  };
  // With 0, 5 and 7 on offer, 7 comes first as the newest, and 5 once 7 has been viewed. In the
  // third case 0 hasn't been viewed, yet the last one, 5, stays: 0 doesn't count as new. It is the
  // choice when the last one, 9, is no longer on offer. A forced 5 beats the unseen 7, but a
  // forced 9 that isn't on offer is ignored.
  for (const Case& each : std::vector<Case>{{{}, {}, 0, 7},
                                            {{}, {7}, 7, 5},
                                            {{}, {5, 7}, 5, 5},
                                            {{}, {0, 5, 7}, 9, 0},
                                            {5, {}, 7, 5},
                                            {9, {5, 7}, 7, 7}}) {
    // 0 is a valid id, so a flag has to say whether a background is forced, and the 0 put in for
    // an empty value has no meaning.
    const HomeBackgrounds::Offer offer{.isForceBackground = each.forced.has_value(),
                                       .forceBackgroundId = each.forced.value_or(0)};
    const MyPageBackgroundValue stored{.viewedBackgroundIdList = each.viewed, .currentBackgroundId = each.last};
    EXPECT_EQ(HomeBackgrounds::Choose({0, 5, 7}, offer, stored), each.chosen);
  }
}

}  // namespace Play
