/*
 * Follows what greets a player on the home screen: login bonuses, wall banners, solicitations and
 * extra missions, popups that must be dealt with before the screen reacts again. They reach the
 * client in a GetMyPageInfoRes, which the server fills through Standin::AddGreetings after Greet,
 * or which a test writes by hand through Offer. Some tests walk through the screens, others call
 * AddGreetings inside OnServer for one day after another. Records, faults and the clock have to be
 * set before the step that loads the home screen, because the load reads them.
 */
#include "common/data/Rdb.h"
#include "engine/device/DeviceNotifications.h"
#include "engine/web/PageView.h"
#include "framework/fcm/KorvoFcm.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/mst/LoginBonusMstRecords.h"
#include "game/data/my_page/GreetingValues.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/view/my_page/popup/WallBannerPopups.h"
#include "standin/Sentences.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "tests/play/my_page/BannerStrip.h"
#include "tests/play/my_page/HomeFixture.h"

namespace Play {

using Controller::MyPage::MyPageController;

class GreetingsTest : public HomeFixture {
 protected:
  // Turns on the server's own greetings. A test that leaves this out can write the answer itself
  // through Offer.
  void Greet() {
    server.Run([](World& world) { world.config.One<Standin::GreetingSettings>().isOn = true; });
  }
  // Returns without waiting, unlike VisitAgain, whose SeeHome can't succeed while a popup covers
  // the home screen. Use it where the next step expects a popup.
  void Arrive() { MyPageController::Reload({}); }
  // SeePopup comes first because several popups have a closeButton, and the tap must not hit the
  // one of the popup before. The caller's place is handed on to both steps.
  void Close(const std::string& popup, Place place = Place::current()) {
    SeePopup(popup, place);
    Tap("closeButton", place);
  }
  // Counts in the server's records, not on the screen. The lambda writes to a local variable, so
  // OnServer must have run it before it returns.
  size_t CountPresents() {
    size_t count = 0;
    OnServer([&](Player& ann) { count = Standin::PresentsOf(ann).size(); });
    return count;
  }
  // Hands a banner straight to the home controller's handler, so that a kind and a name can be
  // tried without a picture in the strip to tap.
  static void Follow(Data::Mst::BannerMstRecord banner) {
    BaseController::Send<IMyPageEventHandler>(
        [&](auto& home) { home.OnBanner(BannerDataModel(MakePtr<Data::Mst::BannerMstRecord>(banner))); });
  }
};

TEST_F(GreetingsTest, BonusesAndBannersComeOnceADay) {
  Greet();
  const size_t presents = CountPresents();
  EarlierRun([&] {
    Start("Mypage");
    SeePopup("NormalAndEventLoginBonusPopup");
    SeeWords("Supper for Newcomers");
    Pass(1);
    Close("NormalAndEventLoginBonusPopup");
    SeeHome();  // the first day has no more
  });
  EXPECT_EQ(CountPresents(), presents + 2);

  SetClock(DateTime(2026, 12, 27, 5, 1));
  EarlierRun([&] {
    Start("Mypage");
    SeeText("totalCountText", "Login day 2");
    // Rows count from 0: #1 is day 2, which has its stamp, and #2 is day 3, which has none yet.
    See("rewardList#1/stampImageObj");
    SeeNo("rewardList#2/stampImageObj");
    Close("NormalAndEventLoginBonusPopup");
    SeeWords("Yours with stamp 3");
    SeeText("todayBonusText", "Gilt Invitation x 1\nPot of Night Tea x 3");
    See("pickUpCardParts");
    Pass(1);
    PressBack();
    SeeHome();
    // VisitAgain ends in SeeHome, so it fails if a bonus or a banner comes a second time on the
    // same day.
    VisitAgain();
  });
  Start("Mypage");
  SeeHome();
  // Two presents came on the first day and four on the second. The further visit and the new start
  // on that second day added none.
  EXPECT_EQ(CountPresents(), presents + 6);

  // Only the daily one begins anew, and leaves room for another window.
  OnServer([](Player& ann) {
    constexpr int daily = 1, lastDay = 7;
    // The other bonuses are moved to day 7, their last, so the loop below has a single bonus to
    // close each day.
    for (auto& bonus : ann.All<LoginBonusDataRecord>())
      if (bonus.loginBonusMstId != daily) bonus.dayCount = lastDay;
  });
  // Each round is a new day with one more window after the bonus. The list has them in the order
  // in which the server brings them.
  for (const char* popup : {"WallBannerPopup", "HomeRewardWallBannerPopup", "GuildSolicitationPopup"}) {
    MoveClock(TimeSpan::FromDays(1));
    Arrive();
    Close("NormalLoginBonusPopup");
    SeePopup(popup);
    if (std::string_view(popup).starts_with("HomeReward")) SeeWords("Waiting in your present box: Staff of Names");
    // Popups with the toggle are left through their picture and the web page behind it, the others
    // by their closeButton. SeePopup has to come before this, as CanTap asks once and doesn't
    // wait.
    if (CanTap("dontShowTodayToggle")) {
      Tap("dontShowTodayToggle");
      Tap("pictureButton");
      SeePopup("CommonWebViewPopupParts");
      PressBack();  // which closes the banner, too
    } else {
      Tap("closeButton");
    }
    SeeHome();
  }
}

// Runs on the server alone, without a Start. AddGreetings fills a fresh answer for each of 18
// days, and what it brought is noted by day number, 0 being today.
TEST_F(GreetingsTest, ADayOpensOneWindowNewsGrowOldAndWhoFightsIsNotCalledToTheColosseum) {
  Greet();
  OnServer([](Player& ann) {
    constexpr int welcome = 2, festival = 15, dayOfBattle = 10;
    const DateTime first = ann.world.Now();
    std::vector<int> daysOfFestival, daysOfCall;
    for (int day = 0; day < 18; day++) {
      ann.world.SetNow(first.AddDays(day));
      GetMyPageInfoRes home{.guildData = GuildDataRecord()};
      Standin::AddGreetings(ann, home);
      const auto welcomes =
          std::ranges::count(home.loginBonusDataList, welcome, &LoginBonusDataRecord::loginBonusMstId);
      // Besides the daily bonus, at most one window may open in a day. On day 4 the sum is 0 + 0 +
      // 1 for the call to the Colosseum, on day 5 it is 0 + 1 + 0 for the festival's banner.
      EXPECT_LE(welcomes + std::ssize(home.wallBannerMstIds) + home.suggestGvg.has_value(), 1) << day;
      if (std::ranges::count(home.wallBannerMstIds, festival)) daysOfFestival.push_back(day);
      if (home.suggestGvg) daysOfCall.push_back(day);
      // Counted after the day's greetings were made, so day 10 itself is still among the calls.
      // The battle can bear on the days from 11 on.
      if (day == dayOfBattle) Standin::CountDeed(ann, Standin::Deed::gvgParticipating);
    }
    EXPECT_EQ(daysOfFestival, std::vector{5});
    // The extra parentheses keep the macro from taking the commas between the braces as the ends
    // of its arguments.
    EXPECT_EQ(daysOfCall, (std::vector{4, 8, 10, 14, 16}));
  });
}

TEST_F(GreetingsTest, TheColosseumDaysAreSummedUpOnce) {
  Greet();
  OnServer([](Player& ann) {
    const DateTime first = ann.world.Now();
    // The points belong to the season that runs on the first day. Their number marks the news to
    // look for: 54'321 stands in the text as 54,321.
    ann.One<Standin::ColosseumPoints>() = {Standin::SeasonsOf(ann.world).League().gvgEventId, 54'321, 5};
    std::vector<std::string> sums;
    for (int day = 0; day < 18; day++) {
      ann.world.SetNow(first.AddDays(day));
      GetMyPageInfoRes home;
      Standin::AddGreetings(ann, home);
      // TextFor first has to turn the news into what this player reads; only then can the number
      // be searched for.
      for (const auto& news : home.wallBannerTextList)
        if (const auto text = Standin::TextFor(&ann, news.text); text.find("54,321") != std::string::npos)
          sums.push_back(text);
      // Days count from 0, so this covers the whole first season: its sum must not come before it
      // is over.
      if (day < Standin::daysPerSeason) EXPECT_TRUE(sums.empty()) << day;
    }
    EXPECT_EQ(sums.size(), 1);
  });
}

// Each newcomer has one, and its dates are those that are shown.
TEST_F(GreetingsTest, TheNewcomersSupperEnds) {
  Greet();
  OnServer([](Player& ann) {
    // Asks for the greetings of a player who came at the given time. The bonuses left by the call
    // before are cleared first, so that each call begins with none.
    const auto suppersAt = [&](DateTime came) {
      std::vector<int> suppers;
      ann.All<LoginBonusDataRecord>().clear();
      Standin::UserDataOf(ann).createdTime = came;
      GetMyPageInfoRes home;
      Standin::AddGreetings(ann, home);
      // Ids 1 and 2 are the daily bonus and the welcome, as the tests above call them. What
      // remains is the supper.
      for (const auto& bonus : home.loginBonusDataList)
        if (bonus.loginBonusMstId > 2) suppers.push_back(bonus.loginBonusMstId);
      return suppers;
    };
    const DateTime today = ann.world.Now();
    // Whoever came today gets supper 3, whoever came a month ago supper 4, and after two months
    // there is none.
    EXPECT_EQ(suppersAt(today), std::vector{3});
    EXPECT_EQ(suppersAt(today.AddMonths(-1)), std::vector{4});
    EXPECT_TRUE(suppersAt(today.AddMonths(-2)).empty());
  });
}

TEST_F(GreetingsTest, ABonusWithoutAMasterOrADayHoldsNobodyUp) {
  Offer([](auto& home) {
    // 99 has no master record and is passed over. Bonus 2 has one, but day 40 lies beyond its
    // card; its popup opens all the same and can be closed.
    home.loginBonusDataList = {{.loginBonusMstId = 99}, {.loginBonusMstId = 2, .dayCount = 40}};
    home.wallBannerMstIds = {99};
  });
  Start("Mypage");
  Close("SpecialLoginBonusPopup");
  SeeHome();
}

TEST_F(GreetingsTest, WhatIsToldOnceOutlastsAFailedLoadAndABannerThatLeadsAway) {
  constexpr int news = 987;
  Start();
  Greet();
  Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::BannerMstRecord{
      .bannerMstId = news, .type = static_cast<int>(BannerType::WallBanner), .transitionSceneName = "MedalTradeTop"});
  Offer([](auto& home) { home.wallBannerMstIds = {news}; });
  OnServer([](Player& ann) {
    Standin::FoundGuild(ann, "Larks");
    Standin::CountDeed(ann, Standin::Deed::questEnd);  // achieves the first mission
    Standin::QuestBattle::OpenBattle(ann, {.questStageMstId = 1});
  });
  MoveClock(TimeSpan::FromHours(1));  // which loses the battle
  // This strikes the guild's call and not the one that carries the greetings. What the greetings
  // told must survive the second attempt.
  server.faults.Add({.path = "/api/guild/guild_data", .errorCode = 10'001});
  Arrive();
  // This okBtn belongs to the message about the failed call, the next one to the news of the
  // defeat.
  Tap("okBtn");
  Close("NormalAndEventLoginBonusPopup");
  SeeWords("ended in defeat");
  Tap("okBtn");
  // Leaving through the banner cuts the chain short while the mission's stamp is still to come.
  // The next arrival has to bring it.
  Tap("wallBannerButton");
  SeeScreen("MedalTradeTop");
  Arrive();
  See("extraMissionCompleteStampParts");
  Tap("closeButton");
  SeeHome();
  // By now everything has been told, so this visit must find the home screen free.
  VisitAgain();
}

TEST_F(GreetingsTest, TodaysStampOfALongCardIsInSight) {
  constexpr int bonus = 987, days = 30;
  Start();
  Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::LoginBonusMstRecord{.loginBonusMstId = bonus, .displayType = 2});
  // The reward ids run from 988 to 1017, one for each day, and num1 repeats the day.
  for (int day = 1; day <= days; day++)
    Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::LoginBonusRewardMstRecord{.loginBonusRewardMstId = bonus + day,
                                                                                   .loginBonusMstId = bonus,
                                                                                   .dayCount = day,
                                                                                   .objectType1 = 5,
                                                                                   .num1 = day});
  // The first day, the last and some between them, so that a list which doesn't scroll, or scrolls
  // too far, is noticed.
  for (const int today : {1, 5, 11, 26, 30}) {
    Offer([=](auto& home) { home.loginBonusDataList = {{.loginBonusMstId = bonus, .dayCount = today}}; });
    Arrive();
    See(fmt::format("rewardList#{}/stampImageObj", today - 1));
    // Each object has its own local space. As world bounds the list and the stamp can be compared.
    const auto area = [this](const std::string& path) {
      const auto& transform = ObjectAt(path)->GetTransform();
      return transform.World().Bounds(transform.LocalRect());
    };
    const Rect list = area("rewardList"), stamp = area(fmt::format("rewardList#{}", today - 1));
    // Two opposite corners are enough to show that the whole stamp lies within the list.
    EXPECT_TRUE(list.Contains(stamp.Min()) && list.Contains(stamp.Max())) << today;
    Close("SpecialLoginBonusPopup");
    SeeHome();
  }
}

TEST_F(GreetingsTest, SolicitationsFollowEachOtherAndStayAwayAsLongAsThePlayerAsks) {
  JoinGuild();
  Start();
  // The server repeats this offer on each visit, so what keeps a popup away later is the date that
  // the client has stored.
  Offer([](auto& home) {
    home.suggestGuild = {"banner", "missing"};
    home.suggestGvg = home.suggestGvgComeback = {"banner", "wallbannermuster", "/web/announce"};
  });
  Arrive();
  SeePopup("GuildSolicitationPopup");
  Tap("dontShowToggle");
  PressBack();
  SeeWords("Colosseum time");
  Tap("detailButton");
  SeePopup("CommonWebViewPopupParts");
  // Back from the web page, the first popup has made way for the comeback popup. That one behaves
  // differently: after its own web page it is still there and needs a Close.
  PressBack();
  SeePopup("ColosseumComebackSolicitationPopup");
  SeeWords("Don't show for 3 days");
  Tap("detailButton");
  SeePopup("CommonWebViewPopupParts");
  PressBack();
  Close("ColosseumComebackSolicitationPopup");
  SeeHome();
  EXPECT_EQ(StoredValueBase::GetValue<GuildSolicitationPopupValue>().dontShowDate, DateTime(2027, 1, 1, 13, 59, 59));

  VisitAgain();
  // The stored pauses end at 13:59:59, so 14:01 lies just beyond that hour. The guild's popup is
  // put off until 1 January and stays away, while the Colosseum's returns and gets a new pause
  // until the next day.
  SetClock(DateTime(2026, 12, 26, 14, 1));
  Arrive();
  SeePopup("ColosseumSolicitationPopup");
  EXPECT_EQ(StoredValueBase::GetValue<ColosseumSolicitationPopupValue>().dontShowDate,
            DateTime(2026, 12, 27, 13, 59, 59));
}

TEST_F(GreetingsTest, AGuildsMemberIsToldWhenTheColosseumOpens) {
  Greet();
  JoinGuild();
  // Moves on day by day until a call comes, by one day at least. The answer made in the loop is
  // thrown away, so the call has to come again on the same day for Start to show it.
  for (bool isCalled = false; !isCalled;) {
    MoveClock(TimeSpan::FromDays(1));
    OnServer([&](Player& ann) {
      GetMyPageInfoRes home{.guildData = GuildDataRecord()};
      Standin::AddGreetings(ann, home);
      isCalled = home.suggestGvg.has_value();
    });
  }
  Start("Mypage");
  SeePopup("ColosseumSolicitationPopup");
  SeeWords("12:00 ～ 12:20");  // as its leader has chosen
  Tap("detailButton");
  // The page may not exist yet and its text may come later still, hence the test for null before
  // the search.
  WaitUntil("the season's calendar", [] {
    const auto page = SceneObject::FindFirst<PageView>();
    return page && page->Words().find("The season of the guilds") != std::string::npos;
  });
}

// Each bonus and banner waited 20 seconds for its picture, and each visit for the season's petals.
TEST_F(GreetingsTest, ASilentHostOfPicturesHoldsNobodyUp) {
  Offer([](auto& home) {
    home.loginBonusDataList = {{.loginBonusMstId = 2, .dayCount = 1}};
    home.wallBannerMstIds = {15};
    home.specialBackgroundDustEffectInfo = {"BlossomBack", "mypage_blossom", "BlossomFront", "mypage_blossom"};
  });
  Start("HomeDetail");
  // Set after the start on the empty screen, so that the start's own downloads get through and
  // those of the home screen hang.
  server.faults.Add({.path = "/assetbundle/*", .times = Fault::Always, .delivery = Delivery::Never});
  // Less than the 20 seconds that a single picture used to cost, so one such wait is enough to
  // fail the test.
  patience = 10;
  TapAndGoOn("footerButtonViewList#0");
  for (const char* popup : {"SpecialLoginBonusPopup", "WallBannerPopup"}) {
    SeePopup(popup);
    Pass(1);
    PressBack();
  }
  SeeHome();
}

TEST_F(GreetingsTest, EachBannerOfTheStripLeadsSomewhere) {
  Start();
  const std::pair<const char*, const char*> banners[] = {{"wandering_market", "QuestStageMenu"},
                                                         {"toll_house", "MedalTradeTop"},
                                                         {"breakfast", "CommonWebViewPopupParts"},
                                                         {"lanterns", "CommonWebViewPopupParts"},
                                                         {"fireside", "CharaTalkEventSelect"},
                                                         {"dressed", "DeckTop"},
                                                         {"suits", "BookieTop"},
                                                         {"masked_guest", "Mystery"}};
  for (const auto& banner : banners) {
    const char* place = banner.second;
    // The path is sought anew in each round, because VisitAgain has built another strip. The third
    // banner, for example, has the path bannerScrollSnapSelector/content#2.
    Tap(BannerPath(*ObjectAt(bannerStrip), banner.first));
    // A banner can lead to a screen or open a popup, and the name in the table may be either.
    WaitUntil(place, [&] { return CurrentScreen() == place || CurrentPopup() == place; });
    VisitAgain();
  }
}

TEST_F(GreetingsTest, TheFirstVisitOfTheDayPlansTheReminderOfTheGuildsBattle) {
  OnServer([](Player& ann) {
    auto& guild = Standin::FoundGuild(ann, "Larks");
    // The type is a set of bits for the hours of battle. This guild has bit 3 alone.
    guild.data.gvgTimeType = 1 << 3;
    guild.members[0].joinTime = DateTime(2026, 12, 1);
  });
  Start();
  // The start may have planned something already. Once that is removed, a reminder found after
  // Greet must come from the first visit that brings greetings.
  LocalPushManager::Instance().RemoveAllLocalNotifications();
  VisitAgain();
  EXPECT_TRUE(DeviceNotifications::Planned().empty());
  Greet();
  Arrive();
  SeePopup("NormalAndEventLoginBonusPopup");
  // ASSERT and not EXPECT, since the next line reads the first element. The popup is still open at
  // this point, so the reminder must not wait until it is closed.
  ASSERT_EQ(DeviceNotifications::Planned().size(), 1u);
  EXPECT_EQ(DeviceNotifications::Planned()[0].id, "GvgFirstBattleSoonNotificationId");

  Close("NormalAndEventLoginBonusPopup");
  // Without a guild there is no battle to be reminded of, so the next visit has to take the plan
  // back.
  OnServer([](Player& ann) { Standin::Dissolve(ann.world, Standin::GuildOf(ann)->Id()); });
  VisitAgain();
  EXPECT_TRUE(DeviceNotifications::Planned().empty());
}

TEST_F(GreetingsTest, WhoHasRefusedNotificationsIsRemindedOnceAfterThreeDays) {
  server.Run([](World& world) { world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false; });
  // New players no longer count as having seen everything, so these two tutorials are marked as
  // seen by hand, or they would get in the way.
  OnServer([](Player& ann) {
    for (const auto seen : {MiniTutorialType::MypageTutorial, MiniTutorialType::ExtraMission})
      Standin::SetMiniTutorialFlag(ann, seen);
  });
  Korvo::KorvoFcm::notificationStatus = Korvo::AppNotificationAuthorizationStatus::Denied;
  Start("Mypage");
  Tap("navigatorTalkSkipButton");
  SeeHome();
  MoveClock(TimeSpan::FromDays(2));
  // After two days nothing may come yet. The reminder is due after the third.
  VisitAgain();
  MoveClock(TimeSpan::FromDays(1));
  Arrive();
  SeePopup("WallBannerPopup");
  SeeNo("dontShowTodayToggle");
  Tap("wallBannerButton");
  SeeHome();
  // The list is static and outlives the controller. Emptying it shows that more than the memory of
  // this run keeps the reminder away.
  View::MyPage::WallBannerPopup::onceShowedList.clear();
  VisitAgain();
}

TEST_F(GreetingsTest, TheNewsOfOtherBackgroundsLeadsToTheirButton) {
  constexpr int news = 987;
  Start();
  // The banner has no transitionSceneName, so its type alone decides where it leads.
  Rdb::Instance().RegistrationDataAtLocalDB(Data::Mst::BannerMstRecord{
      .bannerMstId = news, .type = static_cast<int>(BannerType::SwitchableBackgroundTutorial)});
  Offer([](auto& home) { home.wallBannerMstIds = {news}; });
  Arrive();
  SeePopup("WallBannerPopup");
  Tap("wallBannerButton");
  // HomeTest has to tap switchViewButton before it can reach this button. The banner has already
  // opened that view.
  Tap("backgroundChangeButton");
  See("HomeTerrace");
  Tap("backButton");
  SeeHome();
}

TEST_F(GreetingsTest, TheKindOfABannerSaysWhatItsNameMeans) {
  using enum BannerType;
  struct Case {
    BannerType type;
    const char *name, *popup;
  };
  Start();
  // An empty popup means that nothing opens. The same name can differ by kind: Tips opens a web
  // page as a Notice and nothing as a HomeReward. As a Campaign it leads to a screen of its own,
  // so that case comes after the loop, which expects to stay at home.
  for (const auto& [type, name, popup] :
       std::initializer_list<Case>{{Campaign, "Announce", ""},
                                   {WallBanner, "Announce", "CommonWebViewPopupParts"},
                                   {WallBanner, "Nonsense", ""},
                                   {Notice, "Tips", "CommonWebViewPopupParts"},
                                   {Notice, "Community", ""},
                                   {HomeReward, "Tips", ""},
                                   {Quest, "lastTime=1", ""},
                                   {GveTop, "", ""}}) {
    Follow({.type = static_cast<int>(type), .transitionSceneName = name, .objectId = type == Quest ? 4 : 1});
    // One can't wait for something not to happen, so a wrong popup gets a second to show itself.
    Pass(1);
    EXPECT_EQ(CurrentPopup(), popup) << name;
    // Back is pressed if there is a popup to close. On the bare home screen it would open a
    // CommonQuestionPopup, and SeeHome would fail.
    if (*popup) PressBack();
    SeeHome();
  }
  Follow({.type = static_cast<int>(Campaign), .transitionSceneName = "Tips"});
  SeeScreen("Tips");
}

TEST_F(GreetingsTest, AnExtraMissionLeadsToTheVeryPlaceWhereItIsDoneOrPointsTheWay) {
  // The progress tells the place in the chain and not the id: the chain begins with 1, 4, 2, 3, so
  // mission 4 shows 2/10. The finger is the one seen on the home screen, and the screen is where
  // transitionButton leads.
  constexpr struct {
    int mission;
    const char *progress, *finger, *screen;
  } ways[] = {{1, "1/10", "extraMissionNaviPartsQuest", "QuestMenu"},
              {4, "2/10", "extraMissionNaviPartsFooter#0", "DeckTop"},
              {2, "3/10", "extraMissionNaviPartsFooter#1", "CardBaseSelection"},
              {3, "4/10", "extraMissionNaviPartsQuest", "QuestAreaMenu"},
              {6, "6/10", "extraMissionNaviPartsFooter#3", "GachaAnimation"},
              {7, "7/10", "extraMissionNaviPartsGuild", "NotAffiliationGuild"},
              {9, "10/10", "extraMissionNaviPartsFooter#2", "CardBaseSelection"}};
  Start();
  for (const auto& way : ways) {
    SCOPED_TRACE(way.mission);
    // The list of achieved missions is empty, so no stamp comes first and the window shows the
    // mission in progress.
    Offer([&](auto& home) { home.extraMissionInfo = {1, {}, way.mission}; });
    VisitAgain();
    Tap("extraMissionOpenButton");
    SeeText("extraMissionProgressText", way.progress);
    // Closing the window without its transitionButton is what brings the finger.
    PressBack();
    See(std::string(way.finger) + "/extraMissionNaviCursor");
    Shot("finger");
    Tap("extraMissionOpenButton");
    Tap("transitionButton");
    SeeScreen(way.screen);
    Tap("footerButtonViewList#0");
    SeeHome();
  }
}

TEST_F(GreetingsTest, AnExtraMissionsMapFramesTheChapterThatWasPlayedLast) {
  constexpr int backLanes = 5, column = 2;
  OnServer([](Player& ann) { Standin::SetCleared(ann, {501, 502}, true); });
  Start();
  QuestOutBattleControllerExtension::SetLastStoryArea(backLanes);
  // This number counts from 1 and the paths count from 0, so column 2 is columns#1 on the map.
  QuestUserStoredDataModelRepository::SetLastCharacterOrderNo(column);
  Offer([&](auto& home) { home.extraMissionInfo = {1, {}, 3}; });
  VisitAgain();
  Tap("extraMissionOpenButton");
  Shot("mission");
  Tap("transitionButton");
  See("columns#1/questAreaButtonList#0/questAreaCurrentButton");
  SeeNo("columns#0/questAreaButtonList#0/questAreaCurrentButton");
  Shot("map");
}

TEST_F(GreetingsTest, TheFingerPointsAtOneOfTenButtonsToo) {
  Start();
  // On the home screen the finger for mission 2 stands at the footer. On MergeMenu it stands at
  // one of the page's own buttons.
  for (const auto& [mission, finger] : {std::pair(2, "extraMissionNaviParts#0"), {9, "extraMissionNaviParts#1"}}) {
    Offer([&](auto& home) { home.extraMissionInfo = {1, {}, mission}; });
    VisitAgain();
    Tap("extraMissionOpenButton");
    PressBack();
    Tap("footerButtonViewList#3");
    SeeScreen("MergeMenu");
    See(std::string(finger) + "/extraMissionNaviCursor");
    Shot("finger");
    Tap("footerButtonViewList#0");
    SeeHome();
  }
}

TEST_F(GreetingsTest, WhoClosesAMissionFollowsFingersToTheRecommendationAndGoHasNone) {
  Start();
  Offer([](auto& home) { home.extraMissionInfo = {1, {}, 4}; });
  VisitAgain();
  Tap("extraMissionOpenButton");
  Tap("transitionButton");
  SeeScreen("DeckTop");
  // IsShown looks just once, so a finger that comes late gets a second to appear.
  Pass(1);
  EXPECT_FALSE(IsShown("extraMissionNaviParts/extraMissionNaviCursor"));
  Tap("footerButtonViewList#0");
  Tap("extraMissionOpenButton");
  // The same mission again, but now its window is closed and the player finds her own way. The
  // finger has to follow her to each screen up to the recommendation.
  PressBack();
  Tap("footerButtonViewList#2");
  See("extraMissionNaviParts/extraMissionNaviCursor");
  Shot("decks");
  Tap("deckEditButton");
  SeeScreen("DeckDetail");
  See("extraMissionNaviParts/extraMissionNaviCursor");
  Shot("recommendation");
  Tap("mainRecommendButton");
}

TEST_F(GreetingsTest, ExtraMissionsAreAchievedInTurnByWhatWasDoneBeforeToo) {
  Start();
  Greet();
  const size_t presents = CountPresents();
  OnServer([](Player& ann) {
    for (GetResultRes result; int again : {1, 2}) Standin::BookClear(ann, again, {}, result, false);
    GetMyPageInfoRes home;
    Standin::AddGreetings(ann, home);
    EXPECT_EQ(home.extraMissionInfo->achievedExtraMissionMstIdList, std::vector{1});
    EXPECT_EQ(home.extraMissionInfo->progressingExtraMissionMstId, 4);

    // Merging is the deed for mission 2, but mission 4 stands before it in the chain. It achieves
    // nothing yet and is still remembered.
    Standin::CountDeed(ann, Standin::Deed::merge);
    Standin::AddGreetings(ann, home);
    // The answer is used again from before, so the empty list also shows that AddGreetings
    // replaces mission 1 in it and doesn't add to it.
    EXPECT_TRUE(home.extraMissionInfo->achievedExtraMissionMstIdList.empty());
    Standin::CountDeed(ann, Standin::Deed::deckSet);
    Standin::SetCleared(ann, {3, 4, 5});
    Standin::AddGreetings(ann, home);
    // Setting a deck achieves mission 4. The earlier merge and the cleared quests then carry the
    // chain on at once, in its own order and not in that of the ids.
    EXPECT_EQ(home.extraMissionInfo->achievedExtraMissionMstIdList, (std::vector{4, 2, 3, 5}));

    constexpr int firstDoor = 3, stepsForNewcomers = 11;
    // The 11 in this call is a number of draws, while stepsForNewcomers is the id of a gacha.
    // Draws from firstDoor leave mission 6 open; five from stepsForNewcomers achieve it.
    Standin::CountDeed(ann, Standin::Deed::gacha, firstDoor, 11);  // nobody gets here without it
    Standin::AddGreetings(ann, home);
    EXPECT_EQ(home.extraMissionInfo->progressingExtraMissionMstId, 6);
    Standin::CountDeed(ann, Standin::Deed::gacha, stepsForNewcomers, 5);
    Standin::AddGreetings(ann, home);
    EXPECT_EQ(home.extraMissionInfo->achievedExtraMissionMstIdList, std::vector{6});
  });
  // One present for each of the missions 1, 4, 2, 3, 5 and 6. Others may come on top, hence no
  // exact count.
  EXPECT_GE(CountPresents(), presents + 6);
}

TEST_F(GreetingsTest, ExtraMissionsOfAnOlderWorldAreNotPaidAgain) {
  Start();
  Greet();
  OnServer([](Player& ann) {
    const Json progress = Json::Object({{"achievedCount", 3}});
    // The saved progress is a mere count. Its 3 has to be read as missions 1, 2 and 3, though the
    // chain now runs 1, 4, 2, 3, 5. So mission 4 is still achieved and paid, and 5 is next.
    Player older(ann.world, ann.account, Json::Object({{"ExtraMissionProgress", progress}}));
    Standin::SkipFirstRun(older);
    Standin::SetCleared(older, {1, 3});
    for (const auto deed : {Standin::Deed::deckSet, Standin::Deed::merge}) Standin::CountDeed(older, deed);
    GetMyPageInfoRes home;
    Standin::AddGreetings(older, home);
    EXPECT_EQ(home.extraMissionInfo->achievedExtraMissionMstIdList, std::vector{4});
    EXPECT_EQ(home.extraMissionInfo->progressingExtraMissionMstId, 5);
  });
}

TEST_F(GreetingsTest, AchievedMissionsAreStampedInTurnAndTheLastEndsTheChain) {
  Offer([](auto& home) {
    home.isLoseQuestExist = true;  // whose message lifts the masks
    // Mission 10 comes before 9 in the chain, so the stamps read 9/10 and then 10/10. The 0 says
    // that no mission is in progress.
    home.extraMissionInfo = {1, {10, 9}, 0};
    home.specialBackgroundDustEffectInfo = {"BlossomBack", "mypage_blossom", "BlossomFront", "mypage_blossom"};
  });
  Start("HomeDetail");
  server.faults.Add({.path = "/assetbundle/*blossom*", .times = Fault::Always, .delay = std::chrono::seconds(2)});
  TapAndGoOn("footerButtonViewList#0");
  TapAndGoOn("okBtn");
  WaitUntil("the first stamp can be seen, whoever presses the back key before", [] {
    // Asked before the back key is pressed, so that the key can't close the stamp once it is
    // there.
    if (CanTap("closeButton")) return true;
    if (CurrentScreen() == "Mypage") BaseController::Instance()->OnPressAndroidBackKey();
    return false;
  });
  EXPECT_TRUE(SceneObject::Find("BlossomFront(Clone)")) << "home moved in before the season's petals";
  for (const char* progress : {"9/10", "10/10"}) {
    SeeText("extraMissionProgressText", progress);
    See("extraMissionCompleteStampParts");
    SeeNo("transitionButton");
    TapAndGoOn("closeButton");
    Tap("closeButton");  // a second tap skips nothing
  }
  See("allCompletedFace");
  Tap("closeButton");
  SeeHome();
  SeeNo("extraMissionOpenButton");
}

}  // namespace Play
