/*
 * Plays the ways a player without a guild gets into one: searching by name or by conditions,
 * asking and waiting for the answer, founding a guild, or starting from the ranking. The tests tap
 * through the game's screens and, between taps, read or change the server's records directly, so
 * that a screen may show less than the server knows. Many checks turn on that gap: the next tap
 * has to bring the news and still leave a usable screen. The last test plays no screens and checks
 * how the ranking numbers guilds with equal points.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/guild/GuildSearchApi.h"
#include "game/view/common/language/FlagView.h"
#include "game/view/guild_ranking/GuildRankingParts.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// How players without a guild get into one.
struct GuildFindWalk : PlayFixture {
  // Id of the guild that the screens call OpenDoor. Tests that need Ann to be a member from the
  // start admit her here.
  static constexpr int openDoor = 2;

  // No guild takes her at once.
  void StartWithoutGuild() {
    // This has to come before the first tap: a guild with isAutoAccept set would admit her as soon
    // as she asks, and no request would be left to wait, withdraw or turn down.
    OnServer([](Player& ann) {
      for (auto& guild : Standin::GuildsOf(ann.world)) guild.data.isAutoAccept = false;
    });
    Start();
    Tap("headerGuildButton");
    SeeScreen("NotAffiliationGuild");
  }
  // Adds up how often her user id stands among the applicants of all guilds. It asks the server
  // and not the screen, so 0 proves that a request was really withdrawn or never made.
  int RequestsOfAnn() {
    int count = 0;
    OnServer([&](Player& ann) {
      for (const auto& guild : Standin::GuildsOf(ann.world))
        count += std::ranges::count(guild.applicants, ann.account.userId);
    });
    return count;
  }
};

TEST_F(GuildFindWalk, ANewcomerSearchesAsksAndIsAdmitted) {
  // With this on, guilds answer requests by themselves once enough time has passed, which the
  // clock move near the end relies on.
  server.Run([](World& world) { world.config.One<Standin::GuildLifeSettings>().isOn = true; });
  StartWithoutGuild();
  const std::string first = TextOf("guildNameValueText");
  Tap("viewOtherGuildButton");
  EXPECT_NE(TextOf("guildNameValueText"), first);
  Tap("joinRequestButton");
  Tap("okBtn");
  SeeWords("Your request has been sent.");
  Tap("okBtn");
  See("joinRequestGuildGuide");
  // While a request is waiting the page shows the guide in place of the button to the next guild.
  SeeNo("viewOtherGuildButton");

  Tap("gvgSearchButton");
  SeeScreen("GuildSearch");
  SeeText("guildSearchResultHeadingText", "Recommended Guilds");
  // Needs one waiting request and leaves none. It also opens a guild's page and comes back, since
  // the recommended list has to be there again after both the withdrawal and the return.
  const auto withdrawAndLookAtAnother = [&] {
    Tap("joinRequestListViewButton");
    EXPECT_EQ(CountRows("guildSearchViewList"), 1);
    Tap("joinRequestCancelButton");
    Tap("okBtn");
    Tap("okBtn");
    EXPECT_EQ(RequestsOfAnn(), 0);
    Tap("guildSearchViewList#0/guildInformationButton");
    SeeScreen("GuildTop");
    PressBack();
    SeeText("guildSearchResultHeadingText", "Recommended Guilds");
    See("guildSearchViewList#0/guildNameValueText");
  };
  // Needs a state without a request and leaves one waiting, so it alternates with the lambda
  // above.
  const auto findAndAsk = [&] {
    // The leading space, the inner space and the small first letter are deliberate: the search
    // still has to find AshSweeps.
    Type("guildNameSearchInputField", " ash Sweeps");
    Tap("searchButton");
    SeeText("guildSearchResultHeadingText", "Guild Name Search");
    SeeText("guildNameValueText", "AshSweeps");
    Tap("joinRequestButton");
    Tap("okBtn");
    Tap("okBtn");
    See("joinRequestCancelButton");
  };
  // Two rounds, because the first request was made on the page for players without a guild and the
  // second from a name search. The withdrawal has to work after both, and the same guild can be
  // asked again.
  withdrawAndLookAtAnother();
  findAndAsk();
  withdrawAndLookAtAnother();
  findAndAsk();
  // One minute more than the guild takes to decide. The screen hears of the admission with the
  // next step, so going back leads to GuildTop and not to the page she came from.
  MoveClock(TimeSpan(0, Standin::minutesToDecide + 1, 0));
  PressBack();
  SeeScreen("GuildTop");
  SeeText("guildNameValueText", "AshSweeps");
  PressBack();
  SeeScreen("Mypage");
}

// The card said how it had been, so that an admission went unnoticed.
TEST_F(GuildFindWalk, WhoAsksLearnsWhetherTheGuildHasAdmittedHerAtOnce) {
  Start("GuildSearch");
  // The refusing case comes first, since its request can be withdrawn and the same guild asked
  // again. After an admission she would have a guild and the search for one would be over.
  for (const bool isAdmitted : {false, true}) {
    const auto setAdmits = [this](bool admits) {
      // Guild 5 is the one that the search below finds as AshSweeps.
      OnServer([=](Player& ann) { Standin::RequireGuild(ann.world, 5).data.isAutoAccept = admits; });
    };
    // The card is loaded while the guild has the opposite setting, which is then turned round
    // before the request. In the first pass the card comes from a guild that admits at once, but
    // the request has to wait. In the second it is the other way about.
    setAdmits(!isAdmitted);
    Type("guildNameSearchInputField", "AshSweeps");
    Tap("searchButton");
    See("joinRequestButton");
    setAdmits(isAdmitted);
    Tap("joinRequestButton");
    Tap("okBtn");
    Tap("okBtn");
    // The second pass ends here. There is no request to withdraw, as she is a member already.
    if (isAdmitted) return SeeScreen("GuildTop");
    Tap("joinRequestCancelButton");
    Tap("okBtn");
    Tap("okBtn");
  }
}

TEST_F(GuildFindWalk, AMemberAsksAnotherGuildAndLeavesHerOwnForIt) {
  OnServer([](Player& ann) {
    // AshSweeps has to answer the request by itself later, as nobody plays its leader.
    ann.world.config.One<Standin::GuildLifeSettings>().isOn = true;
    Standin::Admit(ann.world, Standin::RequireGuild(ann.world, openDoor), ann.account.userId, guildMemberRole);
  });
  Start("GuildTop");
  SeeText("guildNameValueText", "OpenDoor");
  Tap("gvgSearchButton");
  Type("guildNameSearchInputField", "AshSweeps");
  Tap("searchButton");
  Tap("joinRequestButton");
  // A member gets this warning in the question before the request is sent.
  SeeWords("you leave your present guild");
  Shot("question");
  Tap("okBtn");
  SeeWords("Your request has been sent.");
  Tap("okBtn");
  // Asking doesn't end her membership yet: the request waits, and the change of guild comes with
  // the answer.
  See("joinRequestCancelButton");
  MoveClock(TimeSpan(0, Standin::minutesToDecide + 1, 0));
  PressBack();
  SeeScreen("GuildTop");
  SeeText("guildNameValueText", "AshSweeps");
  // The header holds the guild's name in a text of its own, so it is checked apart from the page.
  SeeText("headerGuildNameButtonText", "AshSweeps");
}

TEST_F(GuildFindWalk, WhoIsTurnedDownOrAdmittedMeanwhileLearnsOfItByTheNextTap) {
  // Id of the guild that held her request. The walk takes whichever guild the page shows, so the
  // server has to tell which one it was.
  int asked = 0;
  StartWithoutGuild();
  for (const bool isAdmitted : {false, true}) {
    // In the second pass this button has to be back, which shows that the page recovered from the
    // refusal of the first.
    Tap("viewOtherGuildButton");
    Tap("joinRequestButton");
    Tap("okBtn");
    Tap("okBtn");
    See("joinRequestGuildGuide");
    OnServer([&](Player& ann) {
      const int userId = ann.account.userId;
      // std::erase returns the number of ids removed, so asked is set just for the guild that had
      // her as an applicant. Both passes take the request away, and the second also makes her a
      // member of that guild.
      for (auto& guild : Standin::GuildsOf(ann.world))
        if (std::erase(guild.applicants, userId)) asked = guild.Id();
      if (isAdmitted) Standin::Admit(ann.world, Standin::RequireGuild(ann.world, asked), userId);
    });
    // The page still offers to withdraw a request that is gone. The answer to this tap tells her
    // which of the two things has happened.
    Tap("joinRequestCancelButton");
    Tap("okBtn");
    SeeWords(isAdmitted ? "you have been let in" : "There is no such request.");
    Tap("okBtn");
  }
  SeeScreen("GuildTop");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GuildFindWalk, AGuildThatWantsMorePowerIsNotRecommendedAndSaysSoAtOnce) {
  using Search = Net::Http::Guild::GuildSearchApi;
  Start("GuildSearch");
  constexpr int power = 5900;  // of a newcomer
  OnServer([](Player& ann) { Standin::UserDataOf(ann).gvgTotalPower = power; });
  // Calls the server directly as Ann, so that the whole answer can be checked and not just the
  // rows on the screen.
  const auto recommended = CallAs<Net::Http::Guild::GuildSearchRes>("ann", Search::GuildRecommendSearch.url,
                                                                    Net::Http::Guild::GuildRecommendSearchReq{});
  // Without this the loop below would pass on an empty list without having compared anything.
  EXPECT_FALSE(recommended.guildDataList.empty());
  OnServer([&](Player& ann) {
    for (const auto& guild : recommended.guildDataList)
      EXPECT_LE(LeastPowerOf(ann.world, Standin::RequireGuild(ann.world, guild.guildDataId)), power);
  });
  // A guild that is too demanding isn't recommended, but can be found by name. NightOwls asks for
  // 20000 and she has 5900, so the request is refused and none is stored.
  Type("guildNameSearchInputField", "NightOwls");
  Tap("searchButton");
  Tap("joinRequestButton");
  Tap("okBtn");
  SeeWords("This guild asks for a total power of 20000.");
  Tap("okBtn");
  EXPECT_EQ(RequestsOfAnn(), 0);
}

TEST_F(GuildFindWalk, ConditionsAreKeptAndTheListIsComeBackTo) {
  Start("GuildSearch");
  Tap("conditionsButton");
  SeePopup("GuildConditionsSearchPopupParts");
  Tap("timeGridLayout#12");
  // The second tap on the same button takes the choice back, so that buttons5 is the one rank
  // left.
  Tap("guildRankButtons/buttons0");
  Tap("guildRankButtons/buttons0");
  Tap("guildRankButtons/buttons5");
  Tap("languageSelectButton");
  Tap("selectLanguageContainer/buttons#2");
  Tap("okButton");
  SeeText("gvgLanguageText", "English");
  Tap("flagSelectButton");
  SeePopup("SelectFlagPopup");
  Tap("flag901");
  Tap("okButton");
  EXPECT_EQ(FlagView::NameOf(901), "Emberfall");  // in place of a missing picture
  Shot("conditions");
  // The reset clears the rank as well as the flag, which is why buttons5 is tapped again before
  // the search.
  Tap("resetButton");
  SeeText("gvgFlag/flagText", "Any");
  Tap("guildRankButtons/buttons5");
  Tap("popupParts/searchButton");
  SeeText("guildSearchResultHeadingText", "Search Results");
  // The second page is chosen on purpose: a list that was loaded anew would begin at 1/2 and give
  // itself away below.
  Tap("pagerNextArrowButton");
  SeeText("pagerCountValueText", "2/2");
  const std::string shown = TextOf("guildSearchViewList#0/guildNameValueText");
  Tap("guildSearchViewList#0/guildInformationButton");
  SeeScreen("GuildTop");
  // Forgets the calls made so far, so that the empty list checked after the return means that
  // coming back sent no search of its own.
  server.requests.Clear();
  PressBack();
  SeeScreen("GuildSearch");
  EXPECT_TRUE(server.requests.All("/api/guild/guild_search").empty());
  SeeText("pagerCountValueText", "2/2");
  SeeText("guildSearchViewList#0/guildNameValueText", shown);
  SeeNo("recommendedListViewButton");  // it would hide the one to the player's request
  Tap("conditionsButton");
  EXPECT_TRUE(ObjectAt("guildRankButtons/buttons5")->GetComponent<ChoiceButton>()->IsOn());
  // An hour in addition to the kept rank narrows two pages down to one, so both conditions must
  // have been sent.
  Tap("timeGridLayout#0");
  Tap("popupParts/searchButton");
  SeeText("pagerCountValueText", "1/1");
  Type("guildNameSearchInputField", "no such");
  Tap("searchButton");
  See("guildSearchNoMatched");
}

TEST_F(GuildFindWalk, WhoComesBackAfterAFailedSearchSeesWhatItFinds) {
  Start("GuildSearch");
  Tap("conditionsButton");
  Tap("guildRankButtons/buttons5");
  Tap("popupParts/searchButton");
  // The rank alone gives two pages. Together with the hour chosen below it gives one, so the page
  // count tells which search is being shown.
  SeeText("pagerCountValueText", "1/2");
  // Refuses one search. The search made on coming back finds the fault used up and succeeds.
  server.faults.Add({.path = "/api/guild/guild_search", .errorCode = 10'001});
  Tap("conditionsButton");
  Tap("timeGridLayout#0");
  Tap("popupParts/searchButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  SeeText("pagerCountValueText", "1/2");  // what was shown stays
  Tap("guildSearchViewList#0/guildInformationButton");
  SeeScreen("GuildTop");
  PressBack();
  SeeScreen("GuildSearch");
  // The kept conditions are the new ones while the kept rows are still the old. Coming back
  // therefore has to search again, unlike after a search that succeeded.
  SeeText("guildSearchResultHeadingText", "Search Results");
  SeeText("pagerCountValueText", "1/1");
}

TEST_F(GuildFindWalk, ThePageThatOpensAnewAfterAnErrorIsLeftAtOnce) {
  StartWithoutGuild();
  server.faults.Add({.path = "/api/guild/guild_join_request", .errorCode = 10'001});
  Tap("joinRequestButton");
  Tap("okBtn");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("NotAffiliationGuild");
  // One tap has to be enough. If the page had been put on the way back a second time when it
  // opened anew, this would lead to the same page again.
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(GuildFindWalk, AGuildIsFounded) {
  // What is done in here belongs to a run of the game that has ended. The run after it can show
  // only what was really stored.
  EarlierRun([&] {
    StartWithoutGuild();
    Tap("createGuildButton");
    SeePopup("GuildCreatingPopupParts");
    // The form is still empty, so both required fields complain at once. Each message goes when
    // its own field is filled.
    Tap("createButton");
    See("guildNameErrorMessageText");
    See("guildCountryCodeErrorMessageText");
    Type("guildNameInputField", "Larks");
    SeeNo("guildNameErrorMessageText");
    Tap("languageSelectButton");
    Tap("selectLanguageContainer/buttons#3");
    Tap("okButton");
    SeeText("guildLanguageText", "Deutsch");
    SeeNo("guildCountryCodeErrorMessageText");
    Tap("flagSelectButton");
    Tap("flag901");
    Tap("okButton");
    Shot("founding");
    Tap("createButton");
    // Larks belongs to another guild, which the server has to tell. The popup keeps the language
    // and flag, so that just the name is typed again.
    SeeWords("Another guild has that name.");
    PressBack();
    // The name is stored without its spaces, as FarLamps, and the later change to Near Lamps
    // becomes NearLamps in the same way.
    Type("guildNameInputField", " Far Lamps");
    Tap("createButton");
    SeeWords("The guild has been created.");
    Tap("okBtn");
    SeeScreen("GuildTop");
    SeeText("guildNameValueText", "FarLamps");
    PressBack();
    SeeScreen("Mypage");
    Tap("headerGuildButton");
    SeeScreen("GuildTop");
    Tap("guildConfigurationButton");
    Tap("basicConfigurationButton");
    Type("popupParts/guildNameInputField", "Larks");
    Tap("changeButton");
    SeeWords("Another guild has that name.");
    PressBack();
    Type("popupParts/guildNameInputField", "Near Lamps");
    Tap("changeButton");
    Tap("okBtn");
  });
  Start("GuildTop");
  SeeText("guildNameValueText", "NearLamps");
  See("gvgIsPublishedValueText");
  SeeText("guildLanguage", "Deutsch");
  const auto own = GuildModelRepository::GetOwn();
  EXPECT_GT(own->GuildDataModel().guildCountryCode, 0);
  EXPECT_TRUE(own->HaveMasterAuthority());
  EXPECT_TRUE(own->GuildDataModel().isRecording);
}

TEST_F(GuildFindWalk, WhoComesForTheFirstTimeIsGuidedAndMaySayWhatTheyWish) {
  // Marks this tutorial as not yet seen, without which its popup wouldn't come up.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t12 = false; });
  StartWithoutGuild();
  // The loop below presses back for as long as the tutorial is on top, so the test needn't know
  // how many steps it has.
  SeePopup("MiniTutorialPopupParts");
  while (CurrentPopup() == "MiniTutorialPopupParts") PressBack();
  Tap("personalSettingsButton");
  SeePopup("InvitationPopupParts");
  Tap("invitationActionTypeToggleList/buttons1");
  Tap("setUserConfigButton");
  SeeWords("You are now open to invitations.");
}

TEST_F(GuildFindWalk, ARankingThatStillGlidesBeginsAtItsTopForAnotherPeriod) {
  OnServer([](Player& ann) {
    Standin::Admit(ann.world, Standin::RequireGuild(ann.world, openDoor), ann.account.userId, guildMemberRole);
  });
  Start("GuildRanking");
  const auto list = ObjectAt("guildRankingListScrollView")->GetComponent<ScrollView>();
  Drag("guildRankingListScrollView", {0, 300}, true);
  Tap("periodButton");
  Tap("guildPeriodButtonList/buttons2");
  // The list must still be moving when the new period is confirmed. If it had come to rest, the
  // check for position 0 would say nothing about leftover speed.
  EXPECT_GT(list->Velocity().y, 0);
  Tap("okButton");
  SeeText("periodButton", "Monthly");
  EXPECT_EQ(list->Content()->GetTransform().AnchoredPosition().y, 0);
}

TEST_F(GuildFindWalk, TheRankingLeadsToAGuildAndBackToItsPlace) {
  OnServer([](Player& ann) {
    Standin::Admit(ann.world, Standin::RequireGuild(ann.world, openDoor), ann.account.userId, guildMemberRole);
  });
  Start("GuildRanking");
  SeeText("rankingButton", "D");
  Tap("rankingButton");
  SeePopup("GuildRankSortingPopupParts");
  Shot("rank");
  Tap("closeButton");
  Tap("periodButton");
  Shot("period");
  Tap("guildPeriodButtonList/buttons2");
  Tap("okButton");
  SeeText("periodButton", "Monthly");
  Tap("pagerNextArrowButton");
  SeeText("pagerCountValueText", "2/2");
  // Remembers the guild in the first row of page two, to recognise it on its own page and again
  // after the return.
  const std::string shown = TextOf("guildRankingListScrollView#0/guildNameValueText");
  Tap("guildRankingListScrollView#0/guildDetailButton");
  SeeScreen("GuildTop");
  Tap("guildMemberListButton");
  Tap("guildMemberViewList#0");
  SeeScreen("ProfileTop");
  PressBack();
  SeeScreen("GuildMemberList");
  PressBack();
  SeeScreen("GuildTop");
  SeeText("guildNameValueText", shown);
  PressBack();
  SeeScreen("GuildRanking");
  SeeText("periodButton", "Monthly");
  SeeText("pagerCountValueText", "2/2");
  SeeText("guildRankingListScrollView#0/guildNameValueText", shown);
  // Switches to the ranking around her own guild, where OpenDoor is listed and there is no rank to
  // choose.
  Tap("guildRankingMenuButtons/buttons1");
  SeeWords("OpenDoor");
  SeeNo("rankingButton");
  Tap("flagSelectButton");
  SeePopup("SelectFlagPopup");
  // Cancelling must leave the list as it was, and the row count taken next is the measure for the
  // real choice of a flag.
  Tap("cancelButton");
  SeeWords("OpenDoor");
  const int around = CountRows("guildRankingListScrollView");
  Tap("flagSelectButton");
  Tap("flag901");  // not the guild's own
  Tap("okButton");
  EXPECT_LT(CountRows("guildRankingListScrollView"), around);
  See("selectFrameImage");
}

TEST_F(GuildFindWalk, WhoHasNoGuildIsLedToWhereGuildsAreFound) {
  Start("GuildRanking");
  Tap("headerGvgButton");
  SeePopup("HeaderJoinGuildPopup");
  Pass(1);
  Shot("no battle without a guild");
  PressBack();
  Tap("guildRankingMenuButtons/buttons1");
  See("guildNoMatched");
  Tap("joinButton");
  SeeScreen("NotAffiliationGuild");
  // Asks for the guild page directly, without a button. Having no guild, she has to stay where
  // guilds are found.
  BaseController::Instance()->OnTransitionSceneStart("GuildTop");
  SeeScreen("NotAffiliationGuild");
}

TEST_F(GuildFindWalk, AGuildIsDissolvedBeforeItsPageOpensOrWhileItIsOpen) {
  Start("GuildSearch");
  // Waits until the card shows the wanted name, so that the next tap on row 0 can't hit a guild
  // from the former list.
  const auto find = [this](const char* name) {
    Type("guildNameSearchInputField", name);
    Tap("searchButton");
    SeeText("guildNameValueText", name);
  };
  find("NightOwls");
  // Guild 4 is NightOwls. Its card is still on the screen when it is dissolved, so the tap opens
  // the page of a guild that is gone.
  server.Run([](World& world) { Standin::Dissolve(world, 4); });
  Tap("guildSearchViewList#0/guildInformationButton");
  SeeScreen("NotAffiliationGuild");
  Tap("backButton");
  SeeScreen("GuildSearch");

  find("AshSweeps");
  Tap("guildSearchViewList#0/guildInformationButton");
  SeeScreen("GuildTop");
  // This time the page is already open, and it is the request that meets the missing guild.
  server.Run([](World& world) { Standin::Dissolve(world, 5); });
  Tap("joinRequestButtonParts");
  Tap("okBtn");
  SeePopup("CommonOKPopup");
  Shot("told");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(RequestsOfAnn(), 0);
}

TEST_F(GuildFindWalk, ErrorsLeadOn) {
  FailEachCall(
      [&] {
        StartWithoutGuild();
        Tap("gvgSearchButton");
        Type("guildNameSearchInputField", "Red");
        Tap("searchButton");
        Tap("joinRequestButton");
        Tap("okBtn");
        Tap("okBtn");
        // Goes through the controller and not through a button, so the step works from whichever
        // screen a failed call has led to.
        BaseController::Instance()->OnTransitionSceneStart("GuildRanking");
        SeeScreen("GuildRanking");
      },
      "/api/*guild*");
}

TEST(GuildRankingPlaces, GuildsWithEqualPointsShareThemButForTheFirst) {
  using Rows = GuildRankingModel::Places;
  // Builds a ranking page from points alone. Rankings count up from firstPlace without regard to
  // ties, as the sharing is the work of PlacesOf.
  const auto places = [](int firstPlace, std::vector<int> points) {
    Rows rows(1);  // an empty one of another page
    for (const int point : points) {
      rows.emplace_back().emplace();
      rows.back()->guildPoint = point;
      rows.back()->ranking = firstPlace++;
    }
    return View::GuildRanking::GuildRankingListScrollView::PlacesOf(rows);
  };
  // Places count from 0. The two with 500 don't share, as nobody shares the first place, and get 0
  // and 1. The two with 400 share 2, and 300 gets 4, because a shared place still uses up two. The
  // empty row yields no place.
  EXPECT_EQ(places(1, {500, 500, 400, 400, 300}), (std::vector{0, 1, 2, 2, 4}));
  EXPECT_EQ(places(1, {900, 800, 800}), (std::vector{0, 1, 1}));
  // The exception is for the very first place and not for the top of a page: a page that begins at
  // rank 21 lets its first two share place 20.
  EXPECT_EQ(places(21, {70, 70, 60}), (std::vector{20, 20, 22}));
}

}  // namespace Play
