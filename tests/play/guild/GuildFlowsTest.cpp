#include "game/controller/common/BaseController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/BaseButton.h"
#include "standin/Guilds.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using Guilds = GuildControllerApiExtension;
using testing::ElementsAre;

// A screen with a button for each flow. They are about the guild and the player that the walk has named.
class GuildDesk : public BaseController {
 public:
  static inline int guild = 0, other = 0, done = 0;

 private:
  void OnStart() override {
    const auto count = [](const auto&...) { done++; };
    const auto on = [](const auto& button, Callback<> flow) { button->onClick.Add(flow); };
    on(found, [=] { Guilds::ExecCreateGuild({.guildName = "Finches"}, {}, count); });
    on(ask, [=] { Guilds::ExecJoinRequest(guild, "Finches", false, GuildSearchRouteType::Name, count); });
    on(approve, [=] { Guilds::ExecJoinRequestApproval(other, "Bob", count); });
    on(appoint, [=] { Guilds::ExecSetGuildSubMaster(other, "Bob", true, "Second", count); });
    on(handOver, [=] { Guilds::ExecGuildMasterMigration(other, "Bob", count); });
    on(remove, [=] { Guilds::ExecRemoveMember(other, "Ann", guild, count); });
    on(invite, [=] { Guilds::ExecInvitationRequest(other, "Ann", count); });
    on(accept, [=] { Guilds::ExecInvitationApproval(guild, "Finches", count); });
    on(leave, [=] { Guilds::ExecLeaveGuild(count); });
    on(dissolve, [=] { Guilds::ExecRemoveGuild(count); });
    on(rename, [=] { Guilds::ExecChangeBasicConfiguration({.guildName = "Wrens", .gvgTimeType = {2}}, {}, count); });
    on(wish,
       [=] { Guilds::ExecGuildUserConfig({.invitationActionType = {1, 3}, .isInvitationSearch = true}, {}, count); });
    on(home, GuildControllerExtension::TransitionToMyPageScene);
  }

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
  WIRED(Button, home);
};
SCENE("GuildDesk", GuildDesk);

struct GuildFlows : CallsFixture {
  static constexpr int fullHouse = 1, finches = 46;

  // Answers each popup, which has these words, with OK.
  void Do(const std::string& flow, std::initializer_list<std::string> popups, int callbacks = 1) {
    const int before = GuildDesk::done;
    Tap(flow);
    for (const auto& words : popups) {
      SeeWords(words);
      Tap("okBtn");
    }
    SeeNoPopup();
    SeeThatPlayerCanGoOn();
    EXPECT_EQ(GuildDesk::done - before, callbacks) << flow;
  }
  void SeeInHeader(const std::string& guildName) {
    Tap("home");
    SeeScreen("Mypage");
    SeeText("headerGuildNameButtonText", guildName);
  }
  void FoundOnServer() {
    OnServer([](Player& ann) { FoundGuild(ann, "Finches").ship.fitted.guildShipPt = 70; });
  }
  // What a query hands to its callback.
  template <class T>
  T Given(const std::function<void(Callback<const T&>)>& query) {
    std::optional<T> given;
    query([&](const T& value) { given = value; });
    WaitUntil("the answer", [&] { return given.has_value(); });
    return *given;
  }
};

TEST_F(GuildFlows, TwoPlayersFoundJoinHandOverAndPart) {
  int ann = 0;
  OnServer([&](Player& player) { ann = player.account.userId; });
  const int bob = AddPlayer("bob");
  GuildDesk::guild = finches;
  const auto turnOf = [&](const std::string& who, const Script& script) {
    GuildDesk::other = who == "ann" ? bob : ann;
    const Script run = [&] {
      Start("GuildDesk");
      script();
    };
    who == "ann" ? EarlierRun(run) : EarlierRunOf(who, run);
  };
  turnOf("ann", [&] {
    Do("found", {"founded"});
    SeeInHeader("Finches");
  });
  turnOf("bob", [&] { Do("ask", {"Finches", "request has been sent"}); });
  turnOf("ann", [&] {
    Do("approve", {"Bob", "a new member"});
    Do("appoint", {"Second", "has been given"});
    Do("leave", {"Leave the guild?", "somebody else the master"}, 0);
    EXPECT_TRUE(GuildModelRepository::GetOwn()->IsAffiliation());
    Do("handOver", {"Bob", "a new master"});
  });
  turnOf("bob", [&] {
    ContentsBlocker::Instance().Initialize("{}");
    Do("remove", {"Remove Ann", "Ann has been removed"});
    Do("invite", {"Ann", "invitation has been sent"});
    SeeInHeader("Finches");
  });
  turnOf("ann", [&] {
    EXPECT_FALSE(GuildModelRepository::GetOwn()->IsAffiliation());
    Do("accept", {"Finches", "have joined"});
    Do("dissolve", {"Disband", "role doesn't allow"}, 0);
    Do("leave", {"Leave the guild?", "left"});
    SeeInHeader(GuildDefine::guildNameAsNotAffiliation());
  });
  turnOf("bob", [&] { Do("dissolve", {"Disband", "disbanded"}); });
  OnServer([](Player& player) { EXPECT_FALSE(FindGuild(player.world, finches)); });
}

// Closing the question used to count as "don't", which loses the ship.
TEST_F(GuildFlows, TheBackKeyCarriesTheShipOver) {
  FoundOnServer();
  Start("GuildDesk");
  Do("dissolve", {"Disband", "disbanded"});
  Tap("found");
  SeeWords("Take them over?");
  PressBack();
  SeeWords("founded");
  EXPECT_EQ(GuildModelRepository::GetOwn()->GuildShipPt(), 70);
}

TEST_F(GuildFlows, SettingsAreStoredBeforeThePlayerIsTold) {
  FoundOnServer();
  Start("GuildDesk");
  Tap("rename");
  SeePopup("CommonOKPopup");
  EXPECT_EQ(GuildModelRepository::GetOwn()->GuildDataModel().guildName, "Wrens");
  EXPECT_THAT(GuildModelRepository::GetOwn()->GvgTimeTypeList(), ElementsAre(2));
  EXPECT_EQ(GuildDesk::done, 0);
  Tap("okBtn");
  Tap("wish");
  SeePopup("CommonOKPopup");
  EXPECT_EQ(GuildDesk::done, 2);
  EXPECT_EQ(GuildUserConfigDataModelRepository::GetByUserId(UserModelRepository::GetOwn()->userId).invitationActionType,
            0b101);
}

TEST_F(GuildFlows, AFailedCallLeavesAScreenThatWorks) {
  GuildDesk::other = AddPlayer("bob");
  FailEachCall([&] {
    Start("GuildDesk");
    Do("found", {"founded"});
    Do("invite", {"Ann", "sent"});
    Do("wish", {"open to invitations"});
  });
}

TEST_F(GuildFlows, SearchesFilterAndStoreNobody) {
  setenv("TZ", "JST-9", 1);  // the recommended hours are those of the device
  tzset();
  FoundOnServer();
  EarlierRun([&] {
    Start("GuildDesk");
    GuildSearchModel::SetConditions({{.gvgTimeType = 4, .guildRankType = 0b100000, .guildLanguageUserCode = "5,4"}});
  });
  Start("GuildDesk");
  const GuildSearchModel search({}, nullptr, nullptr, false);
  const auto found =
      Given<GuildSearchRes>([&](auto give) { Guilds::ExecGuildConditionsSearch(search.GetConditions(), give); });
  EXPECT_THAT(found.guildDataList, ElementsAre(testing::Field(&GuildDataRecord::guildName, "Red Bells")));

  EXPECT_THAT(Guilds::GetGvgTimeTypeList(), ElementsAre("1,2", "8,16"));
  EXPECT_EQ(Given<std::vector<GuildDataModel>>(Guilds::GetRecommendGuildDataList).at(0).guildName, "Larks");
  const auto players = Given<std::vector<GuildInvitationMemberModel>>(Guilds::ExecGuildInvitationSearchByRecommend);
  EXPECT_EQ(players.at(0).guildName, GuildDefine::guildNameAsNotAffiliation());
  Given<Ptr<GuildModel>>([](auto give) { Guilds::GetGuildModelByGuildDataId(fullHouse, ApplyingType::None, give); });
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::User::UserDataRecord>().size(), 1);
  EXPECT_EQ(Rdb::Instance().GetDataSync<GuildDataRecord>().size(), 1);
}

TEST_F(GuildFlows, APageOfTheRankingStandsAtItsPlace) {
  Start("GuildDesk");
  GuildRankingModel ranking(GuildDataModel{{.guildDataId = 41}});
  ranking.ResetFlagNo();
  ranking.SetPageNo(3);
  Guilds::ExecGetGuildRanking(ranking, {&ranking, &GuildRankingModel::SetGuildRankingGuildModelList});
  const auto& places = ranking.guildRankingGuildModelList;
  WaitUntil("the page", [&] { return !places.empty(); });
  ASSERT_EQ(places.size(), 60);
  EXPECT_FALSE(places[39] || places[45]);
  EXPECT_EQ(places[40]->ranking, 41);
  EXPECT_TRUE(places[40]->IsOwnGuild());
}

TEST_F(GuildFlows, ARequestMarksOneGuildOfEachList) {
  Start("GuildDesk");
  GuildSearchModel search(GuildControllerExtension::GetRecommendGuildModelList(
                              {{{.guildDataId = 4}}, {{.guildDataId = 7}}},
                              GuildModelFactory::Create({.guildDataId = 4}, ApplyingType::Join), nullptr),
                          nullptr, nullptr, false);
  const auto marks = [&] {
    std::string text;
    for (const auto& guild : search.GuildModelList()) text += guild->ApplyingType() == ApplyingType::Join ? 'x' : '-';
    return text;
  };
  EXPECT_EQ(marks(), "x-");
  search.UpdateGuildListWhenJoinRequest(7);
  EXPECT_EQ(marks(), "-x");
  search.viewType = GuildSearchViewType::Search;
  search.SetSearchResultGuildModelList({{.guildDataId = 7}, {.guildDataId = 8}, {.guildDataId = 9}});
  EXPECT_EQ(marks(), "x--");
  search.UpdateGuildListWhenJoinRequestCancel();
  EXPECT_EQ(marks(), "---");
  EXPECT_FALSE(search.ExistsApplyingJoinGuild());
}

}  // namespace Play
