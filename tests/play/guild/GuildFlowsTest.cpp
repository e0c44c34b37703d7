/*
 * Runs the guild flows one by one from a plain screen that has a button for each, so that no real
 * guild screen is needed to reach them. A flow typically asks, calls the server, tells the result
 * in a popup and then calls back, and the tests check the words, the number of callbacks and what
 * is stored afterwards. The screen's static fields name the guild and the player a flow is about,
 * and must be set before the tap. The later tests call searches, rankings and models directly and
 * wait for their answers.
 */
#include "engine/ui/Input.h"
#include "game/controller/guild/BaseGuildController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/guild/ColosseumWinBonusMstModel.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/button/BaseButton.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using testing::ElementsAre;

// A screen with a button for each flow. They are about the guild and the player that the walk has named.
class GuildDesk : public BaseGuildController {
 public:
  // These are static so that they outlast the screen, which is built anew with each start. The
  // flows read them at the tap and not when the buttons are set up, so a test may change them
  // while the screen is open.
  static inline int guild = 0, other = 0, done = 0;

 private:
  void OnStart() override {
    // Takes whatever arguments a flow hands over, so that one counter fits callbacks of different
    // types.
    const auto count = [](const auto&...) { done++; };
    const auto on = [](const auto& button, Callback<> flow) { button->onClick.Add(flow); };
    on(found, [=] { GuildControllerApiExtension::ExecCreateGuild({.guildName = "Finches"}, {}, count); });
    on(ask, [=] {
      GuildControllerApiExtension::ExecJoinRequest(guild, "Finches", false, GuildSearchRouteType::Name, count);
    });
    on(approve, [=] { GuildControllerApiExtension::ExecJoinRequestApproval(other, "Bob", count); });
    on(appoint, [=] { GuildControllerApiExtension::ExecSetGuildSubMaster(other, "Bob", true, "Second", count); });
    on(handOver, [=] { GuildControllerApiExtension::ExecGuildMasterMigration(other, "Bob", count); });
    on(remove, [=] { GuildControllerApiExtension::ExecRemoveMember(other, "Ann", guild, count); });
    on(invite, [=] { GuildControllerApiExtension::ExecInvitationRequest(other, "Ann", count); });
    on(accept, [=] { GuildControllerApiExtension::ExecInvitationApproval(guild, "Finches", count); });
    on(leave, [=] { GuildControllerApiExtension::ExecLeaveGuild(count); });
    on(dissolve, [=] { GuildControllerApiExtension::ExecRemoveGuild(count); });
    on(rename, [=] {
      GuildControllerApiExtension::ExecChangeBasicConfiguration({.guildName = "Wrens", .gvgTimeType = {2}}, {}, count);
    });
    // The list of wishes ends up as bits, where number n sets bit n - 1: {1, 3} is stored as
    // 0b101, which a test below checks.
    on(wish, [=] {
      GuildControllerApiExtension::ExecGuildUserConfig({.invitationActionType = {1, 3}, .isInvitationSearch = true}, {},
                                                       count);
    });
    on(title, [=] { GuildControllerApiExtension::ExecSetGuildTitle(1, count); });
    on(search, [=] { GuildControllerApiExtension::ExecGuildConditionsSearch({}, count); });
    on(home, GuildControllerExtension::TransitionToMyPageScene);
  }

  // The tests tap these buttons by the names of the fields, so renaming one means changing the
  // strings in the tests too.
  WIRED(Button, found);
  WIRED(Button, ask);
  WIRED(Button, approve);
  WIRED(Button, appoint);
  WIRED(Button, handOver);
  WIRED(Button, remove);
  WIRED(Button, invite);
  WIRED(Button, accept);
  WIRED(Button, leave);
  WIRED(Button, dissolve);
  WIRED(Button, rename);
  WIRED(Button, wish);
  WIRED(Button, title);
  WIRED(Button, search);
  WIRED(Button, home);
};
// Makes the screen known by this name, which Start and OnTransitionSceneStart use to open it.
SCENE("GuildDesk", GuildDesk);

struct GuildFlows : CallsFixture {
  // Ids of guilds. The second has to be the id that the server gives to the guild founded here, as
  // bob's request uses it.
  static constexpr int fullHouse = 1, finches = 46;

  // Answers each popup, which has these words, with OK.
  void Do(const std::string& flow, std::initializer_list<std::string> popups, int callbacks = 1) {
    const int before = GuildDesk::done;
    Tap(flow);
    for (const auto& words : popups) {
      SeeWords(words);
      Tap("okBtn");
    }
    // With the last popup closed the flow has to be over and the screen usable. The callbacks are
    // counted after that, and a flow that the server refuses passes 0 for them.
    SeeNoPopup();
    SeeThatPlayerCanGoOn();
    EXPECT_EQ(GuildDesk::done - before, callbacks) << flow;
  }
  // In the evening in Japan the day's last slot is about to begin. The guild, founded too late for it, waits for two.
  void SeeInHeader(bool isMember) {
    Tap("home");
    SeeScreen("Mypage");
    SeeText("headerGuildNameButtonText", isMember ? "Finches" : GuildDefine::guildNameAsNotAffiliation());
    // Hours may be written with one digit or two, hence the optional zero. A member waits a little
    // over three hours, and a player without a guild less than one.
    EXPECT_THAT(TextOf("timeTextObj"), testing::ContainsRegex(isMember ? "^0?3:" : "^0?0:"));
    // Returns to the screen with the buttons, so that another flow can follow at once.
    BaseController::Instance()->OnTransitionSceneStart("GuildDesk");
    SeeScreen("GuildDesk");
  }
  // Makes Ann the master of a guild without playing the founding. The ship's 70 points are there
  // to be recognised after the guild has been dissolved and founded again.
  void FoundOnServer() {
    OnServer([](Player& ann) { FoundGuild(ann, "Finches").ship.fitted.guildShipPt = 70; });
  }
  // What a query hands to its callback.
  template <class T>
  T Given(const std::function<void(Callback<const T&>)>& query) {
    // Being optional, it tells an answer that is empty from one that hasn't come. The wait is
    // needed because the query returns before its callback is called.
    std::optional<T> given;
    query([&](const T& value) { given = value; });
    WaitUntil("the answer", [&] { return given.has_value(); });
    return *given;
  }
};

// In Ann's time zone the day's slots stand in another order, and her header once counted to the wrong one.
TEST_F(GuildFlows, TwoPlayersFoundJoinHandOverAndPart) {
  constexpr bool member = true, outside = false;
  int ann = 0;
  OnServer([&](Player& player) { ann = player.account.userId; });
  const int bob = AddPlayer("bob");
  GuildDesk::guild = finches;
  // One turn is a whole run of the game by one of the two, with the other as the player whom the
  // flows are about.
  const auto turnOf = [&](const std::string& who, const Script& script) {
    GuildDesk::other = who == "ann" ? bob : ann;
    const Script run = [&] {
      // The time zone must be set before the start. In this notation the sign is reversed: EST5 is
      // five hours behind UTC and JST-9 nine hours ahead of it.
      setenv("TZ", who == "ann" ? "EST5" : "JST-9", 1);
      tzset();
      Start("GuildDesk");
      script();
    };
    if (who == "ann")
      EarlierRun(run);
    else
      EarlierRunOf(who, run);
  };
  const auto step = [&](const char* flow, std::initializer_list<std::string> popups, bool isMember) {
    Do(flow, popups);
    SeeInHeader(isMember);
  };
  turnOf("ann", [&] {
    SetClock(DateTime(2026, 12, 26, 22, 16));
    step("found", {"created"}, member);
  });
  turnOf("bob", [&] { step("ask", {"Finches", "request has been sent"}, outside); });
  turnOf("ann", [&] {
    step("approve", {"Bob", "a new member"}, member);
    step("appoint", {"Second", "has been given"}, member);
    // A master can't leave while there are other members. The flow ends without a callback, and
    // she has to be in the guild still.
    Do("leave", {"Leave the guild?", "Hand the guild over before you leave"}, 0);
    EXPECT_TRUE(GuildModelRepository::GetOwn()->IsAffiliation());
    step("handOver", {"Bob", "a new master"}, member);
  });
  turnOf("bob", [&] {
    ContentsBlocker::Instance().Initialize("{}");  // without reserved removals the flow itself asks
    // Bob may do this because Ann has just made him master. In his turn the other player is Ann.
    step("remove", {"Remove Ann", "Ann has been removed"}, member);
    step("invite", {"Ann", "invitation has been sent"}, member);
  });
  turnOf("ann", [&] {
    EXPECT_FALSE(GuildModelRepository::GetOwn()->IsAffiliation());
    SeeInHeader(outside);
    // She comes back as a plain member, which is why the next flow is refused on account of her
    // role.
    step("accept", {"Finches", "have joined"}, member);
    Do("dissolve", {"Dissolve", "role doesn't allow"}, 0);
    // That refusal also leads away to the guild's page, so the test has to return before the next
    // step.
    SeeScreen("GuildTop");
    BaseController::Instance()->OnTransitionSceneStart("GuildDesk");
    SeeScreen("GuildDesk");
    step("leave", {"Leave the guild?", "left"}, outside);
  });
  turnOf("bob", [&] { step("dissolve", {"Dissolve", "dissolved"}, outside); });
  OnServer([](Player& player) { EXPECT_FALSE(FindGuild(player.world, finches)); });
}

// Closing the question used to count as "don't", which loses the ship.
TEST_F(GuildFlows, TheBackKeyCarriesTheShipOver) {
  FoundOnServer();
  Start("GuildDesk");
  // Her old guild has to go first. The ship it leaves behind is what the founding then asks about.
  Do("dissolve", {"Dissolve", "dissolved"});
  Tap("found");
  SeeWords("Take them over?");
  // The back key has to count as a yes here: the founding goes on and the 70 points are in the new
  // guild.
  PressBack();
  SeeWords("created");
  EXPECT_EQ(GuildModelRepository::GetOwn()->GuildShipPt(), 70);
}

TEST_F(GuildFlows, SettingsAreStoredBeforeThePlayerIsTold) {
  FoundOnServer();
  Start("GuildDesk");
  Tap("rename");
  SeePopup("CommonOKPopup");
  // The popup is still open and the callback hasn't come, yet the stored guild has its new name
  // and hours already.
  EXPECT_EQ(GuildModelRepository::GetOwn()->GuildDataModel().guildName, "Wrens");
  EXPECT_EQ(GuildModelRepository::GetOwn()->GvgTimeTypeList().at(0), 2);
  EXPECT_EQ(GuildDesk::done, 0);
  Tap("okBtn");
  Tap("wish");
  SeePopup("CommonOKPopup");
  // The first callback came with the OK above. The second is there before its popup is closed, so
  // this flow doesn't wait for the player as the renaming does.
  EXPECT_EQ(GuildDesk::done, 2);
  EXPECT_EQ(GuildUserConfigDataModelRepository::GetByUserId(UserModelRepository::GetOwn()->userId).invitationActionType,
            0b101);
}

TEST_F(GuildFlows, AFailedCallLeavesAScreenThatWorks) {
  GuildDesk::other = AddPlayer("bob");
  FailEachCall([&] {
    Start("GuildDesk");
    // The founding has to come first, since without a guild there is nothing to invite bob to.
    Do("found", {"created"});
    Do("invite", {"Ann", "sent"});
  });
}

TEST_F(GuildFlows, AFailedChangeOrSearchLeavesAScreenThatWorks) {
  FoundOnServer();
  FailEachCall([&] {
    Start("GuildDesk");
    Do("rename", {"changed"});
    Do("wish", {"open to invitations"});
    Do("search", {});
    // Comes last because the flows above need the guild that this one ends.
    Do("dissolve", {"Dissolve", "dissolved"});
  });
}

TEST_F(GuildFlows, ANoOfTheServerIsToldAndEndsTheFlow) {
  FoundOnServer();
  GuildDesk::guild = fullHouse;
  // Makes Ann the player to be invited, who is in the guild already and so has to be refused.
  OnServer([](Player& ann) { GuildDesk::other = ann.account.userId; });
  Start("GuildDesk");
  // The question names Finches because the button passes that name whatever the id is. The guild
  // asked is another, and a member of one can't be in two.
  Do("ask", {"Finches", "two guilds"}, 0);
  Do("invite", {"Ann", "is in your guild"}, 0);
  Do("title", {"doesn't hold that title"}, 0);
  EXPECT_EQ(GuildModelRepository::GetOwn()->GuildDataModel().guildName, "Finches");
}

TEST_F(GuildFlows, TwoQuickTapsAskOnce) {
  GuildDesk::guild = fullHouse + 2;
  Start("GuildDesk");
  OnServer([](Player& ann) { Standin::UserDataOf(ann).gvgTotalPower = 10'000; });  // as this guild asks
  Tap("ask");
  // The second tap goes straight to the engine's input, so that it can fall before the flow has
  // gone on.
  TapAndGoOn("okBtn");
  Input::Tap("okBtn");
  SeeWords("request has been sent");
  // Two requests here would mean that the second tap started the call again. The popup alone
  // wouldn't show that.
  EXPECT_EQ(server.requests.All(GuildApi::GuildJoinRequest.url).size(), 1u);
}

TEST_F(GuildFlows, TheWinBonusComesOrItsWaitEnds) {
  using Bonuses = Model::Guild::ColosseumWinBonusMstModelRepository;
  Start("GuildDesk");
  const auto fetch = [&](int guild) { return Result(Bonuses::GetColosseumWinBonusMstList(guild, [](const auto&) {})); };
  // In this test nobody has founded that guild, so there is no bonus to wait for. The wait must
  // end without a value and not go on for good.
  EXPECT_FALSE(fetch(finches));
  fetch(fullHouse);
  const auto standing = fetch(fullHouse).value();
  EXPECT_EQ(standing.bonuses.size(), 3u);
  OnServer([&](Player& player) {
    const auto tallies = Standin::TalliesSince(player.world, DateTime(2026, 12, 1));
    EXPECT_EQ(standing.winNum, tallies.at(fullHouse).wins);
    // Keeps the comparison above from passing with 0 on both sides.
    EXPECT_GT(standing.winNum, 0);
  });
  EXPECT_EQ(standing.bonusLimitDate, "12/31");
}

TEST_F(GuildFlows, SearchesFilterAndStoreNobody) {
  setenv("TZ", "JST-9", 1);  // the recommended hours are those of the device
  tzset();
  // Gives Ann a guild, which accounts for the one guild record that the local database may hold at
  // the end.
  FoundOnServer();
  // The conditions are set in an earlier run, so the search below can have them only from what
  // that run stored.
  EarlierRun([&] {
    Start("GuildDesk");
    GuildSearchModel::SetConditions({{.gvgTimeType = 12, .guildRankType = 0b100000, .guildLanguageUserCode = "5,4"}});
  });
  Start("GuildDesk");
  // Made with empty conditions, it takes over the stored ones, which GetConditions then returns.
  const GuildSearchModel search({}, nullptr, nullptr, false);
  const auto found = Given<GuildSearchRes>(
      [&](auto give) { GuildControllerApiExtension::ExecGuildConditionsSearch(search.GetConditions(), give); });
  EXPECT_THAT(found.guildDataList, ElementsAre(testing::Field(&GuildDataRecord::guildName, "RedBells")));

  // The hours are single bits written as decimal numbers: 512 to 4096 are bits 9 to 12, and 128 is
  // bit 7.
  EXPECT_THAT(GuildControllerApiExtension::GetGvgTimeTypeList(), ElementsAre("512,1024,2048,4096", "128"));
  EXPECT_EQ(Given<std::vector<GuildDataModel>>(GuildControllerApiExtension::GetRecommendGuildDataList).at(0).guildName,
            "OldKeys");
  const auto players =
      Given<std::vector<GuildInvitationMemberModel>>(GuildControllerApiExtension::ExecGuildInvitationSearchByRecommend);
  EXPECT_EQ(players.at(0).guildName, GuildDefine::guildNameAsNotAffiliation());
  Given<Ptr<GuildModel>>(
      [](auto give) { GuildControllerApiExtension::GetGuildModelByGuildDataId(fullHouse, ApplyingType::None, give); });
  // The searches have brought other players and guilds, but the local database must still hold
  // just Ann and her own guild. A stored stranger would raise one of these counts.
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::User::UserDataRecord>().size(), 1);
  EXPECT_EQ(Rdb::Instance().GetDataSync<GuildDataRecord>().size(), 1);
}

TEST_F(GuildFlows, APageOfTheRankingStandsAtItsPlace) {
  Start("GuildDesk");
  GuildRankingModel ranking(GuildDataModel{{.guildDataId = 41}});
  ranking.ResetFlagNo();
  ranking.SetRank(0);
  ranking.SetPageNo(2);
  // The answer goes to a method of this ranking object, which therefore has to live until the wait
  // below is over.
  GuildControllerApiExtension::ExecGetGuildRanking(ranking,
                                                   {&ranking, &GuildRankingModel::SetGuildRankingGuildModelList});
  const auto& places = ranking.guildRankingGuildModelList;
  WaitUntil("the page", [&] { return !places.empty(); });
  // A guild stands at its ranking less one, so page two begins at index 20 with ranking 21. Index
  // 19 belongs to page one, which wasn't loaded, and there is no guild for index 22.
  ASSERT_EQ(places.size(), 40);
  EXPECT_FALSE(places[19] || places[22]);
  EXPECT_EQ(places[20]->ranking, 21);
}

TEST_F(GuildFlows, ARequestMarksOneGuildOfEachList) {
  Start("GuildDesk");
  GuildSearchModel search(GuildControllerExtension::GetRecommendGuildModelList(
                              {{{.guildDataId = 4}}, {{.guildDataId = 7}}},
                              GuildModelFactory::Create({.guildDataId = 4}, ApplyingType::Join), nullptr),
                          nullptr, nullptr, false);
  // Writes the list as one sign for each guild, x for the one she has asked, so that order and
  // marks are compared together.
  const auto marks = [&] {
    std::string text;
    for (const auto& guild : search.GuildModelList()) text += guild->ApplyingType() == ApplyingType::Join ? 'x' : '-';
    return text;
  };
  EXPECT_EQ(marks(), "x-");
  // A new request moves the mark, since just one guild can be asked at a time: 4 loses it when 7
  // gets it.
  search.UpdateGuildListWhenJoinRequest(7);
  EXPECT_EQ(marks(), "-x");
  search.viewType = GuildSearchViewType::Search;
  // These rows come without a mark of their own. Guild 7 gets it because the model remembers whom
  // she has asked.
  search.SetSearchResultGuildModelList({{.guildDataId = 7}, {.guildDataId = 8}, {.guildDataId = 9}});
  EXPECT_EQ(marks(), "x--");
  search.UpdateGuildListWhenJoinRequestCancel();
  EXPECT_EQ(marks(), "---");
  EXPECT_FALSE(search.ExistsApplyingJoinGuild());
}

}  // namespace Play
