#include <set>

#include "framework/services/ServiceLine.h"
#include "game/data/bbs/BbsThreadCategoryType.h"
#include "game/data/user/LanguageUserCode.h"
#include "game/net/bbs/BbsApi.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/guild/GuildInvitationApi.h"
#include "game/net/guild/GuildSearchApi.h"
#include "game/net/guild/GuildSettingsApi.h"
#include "standin/ChatRooms.h"
#include "standin/Ticker.h"
#include "standin/guild/GuildBattles.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/Notifications.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

class GuildLifeTest : public StandinFixture {
 protected:
  GuildLifeTest() {
    LogIn();
    server.Run([&](World& world) {
      world.SetNow(Engine::DateTime(2026, 12, 26, 12, 0));
      ann = world.Find("ann")->account.userId;
    });
  }
  // The server rests meanwhile.
  void Pass(Engine::TimeSpan time) {
    server.Run([&](World& world) {
      Ticker::RunAll(world);
      world.SetNow(world.Now() + time);
      Ticker::RunAll(world);
    });
  }
  template <class Res, class Req = Korvo::BriscEmptyReq>
  Res CallAsAnn(const std::string& path, const Req& request = {}) {
    Res answer;
    server.Run([&](World& world) {
      std::string error;
      EXPECT_TRUE(Engine::Unpack(Handler::Find(path)->Answer(Engine::Pack(request), *world.Find("ann")), answer, error))
          << error;
    });
    return answer;
  }
  // On the guilds' board.
  size_t CountSeekers() {
    const Net::Http::Bbs::BbsThreadListReq request{.category = static_cast<int>(BbsThreadCategoryType::GuildJoin)};
    return CallAsAnn<Net::Http::Bbs::BbsThreadListRes>(BbsApi::ThreadList.url, request).bbsThreadDataList.size();
  }
  // Ann's guild takes in all who have none.
  void FoundForEverybody() {
    server.Run([](World& world) {
      world.SetNow(world.Now().AddMinutes(1));
      StoredGuild& guild = FoundGuild(*world.Find("ann"), "Finches");
      for (const auto& sample : world.Master().All<SamplePlayerRecord>())
        if (!GuildOf(world, sample.userId)) Admit(world, guild, sample.userId);
    });
  }
  int GuildIdOfAnn() {
    int id = 0;
    server.Run([&](World& world) { id = GuildOf(world, ann) ? GuildOf(world, ann)->Id() : 0; });
    return id;
  }

  int ann = 0;
};

TEST_F(GuildLifeTest, ARequestIsAnsweredOnceByConditionsAndRoom) {
  constexpr int fullHouse = 1, ashSweeps = 5;
  const Engine::TimeSpan minutes(0, minutesToDecide, 0);
  server.Run([&](World& world) { RequireGuild(world, fullHouse).applicants = {ann}; });
  Pass(minutes);
  EXPECT_EQ(GuildIdOfAnn(), 0);
  server.Run([&](World& world) {
    EXPECT_TRUE(RequireGuild(world, fullHouse).applicants.empty());
    RequireGuild(world, ashSweeps).applicants = {ann};
  });
  Pass(Engine::TimeSpan(0, minutesToDecide - 1, 0));
  EXPECT_EQ(GuildIdOfAnn(), 0);
  Pass(Engine::TimeSpan(0, 2, 0));
  EXPECT_EQ(GuildIdOfAnn(), ashSweeps);
}

TEST_F(GuildLifeTest, PlayersComeToAGuildThatRecruitsAndAnswerItsInvitations) {
  std::vector<int> alone, declined;
  server.Run([&](World& world) {
    StoredGuild& guild = FoundGuild(*world.Find("ann"), "Finches");
    for (const auto& sample : world.Master().All<SamplePlayerRecord>())
      if (!GuildOf(world, sample.userId)) alone.push_back(sample.userId);
    guild.invited = {alone.at(0), alone.at(1)};
    guild.data.subscriptionGvgJoinType = 2;
  });
  Pass(Engine::TimeSpan(3, 0, 0, 0));
  server.Run([&](World& world) {
    StoredGuild& guild = *GuildOf(world, ann);
    EXPECT_TRUE(guild.invited.empty());
    EXPECT_EQ(guild.members.size(), 2);
    declined = guild.declinedBy;
    EXPECT_EQ(guild.applicants.size(), 5);
    EXPECT_TRUE(std::ranges::is_sorted(guild.applicants, {}, [&](int userId) {
      return CountUnmetHabits(GuildSettingsOf(world, userId), guild.data);
    })) << "whom the guild looks for comes first";
    guild.applicants.clear();  // who has been turned down doesn't come back
  });
  Pass(Engine::TimeSpan(3, 0, 0, 0));
  std::vector<int> applicants;
  server.Run([&](World& world) { applicants = GuildOf(world, ann)->applicants; });
  EXPECT_EQ(applicants.size(), 5);
  // He stood on top of those to invite again, minutes after he had declined, and so did whoever had just asked to join.
  ASSERT_EQ(declined.size(), 1u);
  for (const auto& player : CallAsAnn<Net::Http::Guild::RecommendInvitationUserSearchRes>(
                                GuildInvitationApi::RecommendInvitationUserSearch.url)
                                .invitationSearchList) {
    EXPECT_NE(player.userData.userId, declined[0]);
    EXPECT_FALSE(std::ranges::count(applicants, player.userData.userId));
  }
}

// A guild that asked for 30,000 got no requests: nobody without a guild had as much.
TEST_F(GuildLifeTest, SomebodyHasTheHighestPowerThatAGuildCanAskFor) {
  server.Run([&](World& world) {
    FoundGuild(*world.Find("ann"), "Finches").data.subscriptionPowerType =
        static_cast<int>(GuildConfigOf(world).subscriptionPowerType.size()) - 1;
  });
  Pass(Engine::TimeSpan(1, 0, 0, 0));
  server.Run([&](World& world) { EXPECT_GE(GuildOf(world, ann)->applicants.size(), 2); });
}

TEST_F(GuildLifeTest, WhoIsLetInOrFollowedWhileAwayHearsOfIt) {
  constexpr int ashSweeps = 5;
  std::vector<std::string> heard;
  const auto hear = [&](Engine::Json news) {
    const std::string text =
        news.Has("token") ? news["token"].Text() : news["from"].Text() + ": " + news["text"].Text();
    Engine::MainThread::Post([&, text] { heard.push_back(text); });
  };
  const auto phone =
      Korvo::ServiceLine::Open(Korvo::ServiceUrl("push/listen"),
                               {.request = [] { return Engine::Json::Object({{"device", "Ann's"}}); }, .hear = hear});
  ASSERT_TRUE(StepUntil([&] { return heard.size() == 1; }));
  server.Run([&](World& world) {
    world.Find(ann)->One<NotificationTarget>().deviceToken = heard[0];
    RequireGuild(world, ashSweeps).applicants = {ann};
  });
  Pass(Engine::TimeSpan(0, minutesToDecide, 0));
  EXPECT_TRUE(StepUntil([&] { return heard.size() == 2; }));
  EXPECT_EQ(heard.back(), "AshSweeps: You have joined the guild.");
  server.Run([&](World& world) {
    Player& ben = world.FindOrAdd("ben");
    UserDataOf(ben).name = "Ben";
    Follow(ben, ann);
  });
  EXPECT_TRUE(StepUntil([&] { return heard.size() == 3; }));
  EXPECT_EQ(heard.back(), "Ben: Ben follows you.");
  phone->Close();
}

// "Other guilds" stands on her own guild's page, and each of them refused her.
TEST_F(GuildLifeTest, AMemberKeepsHerGuildUntilAnotherLetsHerIn) {
  constexpr int ashSweeps = 5, redWicks = 6;
  const auto ask = [&](int guild) {
    return CallAsAnn<CommonRes>(GuildApi::GuildJoinRequest.url, GuildJoinRequestReq{guild}).success;
  };
  server.Run([&](World& world) {
    Admit(world, RequireGuild(world, ashSweeps), ann);
    world.SetNow(NextMatchOf(world, ashSweeps).startTime.AddMinutes(-1));
  });
  EXPECT_TRUE(ask(redWicks));
  Pass(Engine::TimeSpan(0, minutesToDecide + 1, 0));
  EXPECT_EQ(GuildIdOfAnn(), ashSweeps) << "in the midst of its battle";
  server.Run([&](World& world) {
    Player& bob = world.FindOrAdd("bob");
    FoundGuild(bob, "Finches").applicants = {ann};
    const std::string request = Engine::Pack(GuildJoinRequestApprovalReq{ann});
    EXPECT_THROW(Handler::Find(GuildApi::GuildJoinRequestApproval.url)->Answer(request, bob), ApiError);
  });
  Pass(Engine::TimeSpan(0, 30, 0));
  EXPECT_EQ(GuildIdOfAnn(), redWicks);
  server.Run([&](World& world) {
    EXPECT_FALSE(RequireGuild(world, ashSweeps).FindMember(ann));
    RequireGuild(world, redWicks).FindMember(ann)->guildRoleMstId = guildMasterRole;
  });
  EXPECT_FALSE(ask(ashSweeps)) << "a master first gives the guild away";
}

TEST_F(GuildLifeTest, AllMatesAnswerInTheChatWithAllThatTheyHaveToSay) {
  constexpr int openDoor = 2, lines = 10;
  std::set<int> mates;
  std::set<std::string> words;
  server.Run([&](World& world) { Admit(world, RequireGuild(world, openDoor), ann); });
  for (int i = 0; i < lines; i++) {
    server.Run([&](World& world) { Say(world, RequireGuild(world, openDoor).chatRoomId, ann, "Good evening"); });
    Pass(Engine::TimeSpan(0, 0, 10));
    server.Run([&](World& world) {
      const auto& answer = world.shared.All<Korvo::Message>().back();
      mates.insert(answer.userId);
      words.insert(answer.data);
    });
  }
  EXPECT_FALSE(mates.contains(ann));
  server.Run([&](World& world) { EXPECT_EQ(mates.size(), RequireGuild(world, openDoor).members.size() - 1); });
  EXPECT_EQ(words.size(), lines);
}

TEST_F(GuildLifeTest, TheBoardHasNewThreadsAfterAFortnight) {
  const auto read = [&] {
    const Net::Http::Bbs::BbsThreadListReq request{.category = static_cast<int>(BbsThreadCategoryType::GuildRecruit)};
    return CallAsAnn<Net::Http::Bbs::BbsThreadListRes>(BbsApi::ThreadList.url, request).bbsThreadDataList;
  };
  const auto before = read();
  Pass(Engine::TimeSpan(14, 0, 0, 0));
  const auto after = read();
  EXPECT_EQ(after.size(), before.size());
  server.Run([&](World& world) { EXPECT_GT(after.front().updatedTime, world.Now().AddDays(-2)); });
  for (size_t i = 1; i < after.size(); i++) EXPECT_LT(after[i].bbsThreadDataId, after[i - 1].bbsThreadDataId);
  EXPECT_EQ(read().front().bbsThreadDataId, after.front().bbsThreadDataId);
}

TEST_F(GuildLifeTest, MatesWelcomeNewcomersAndTalkBetweenTheirVisits) {
  constexpr int openDoor = 2;
  const auto countWords = [&] {
    size_t count = 0;
    server.Run([&](World& world) { count = world.shared.All<Korvo::Message>().size(); });
    return count;
  };
  server.Run([&](World& world) { Admit(world, RequireGuild(world, openDoor), ann); });
  Pass(Engine::TimeSpan(0, 0, 10));
  EXPECT_EQ(countWords(), 1u);
  for (const size_t words : {3, 5}) {
    Pass(Engine::TimeSpan(7, 0, 0));
    EXPECT_EQ(countWords(), words - 2);  // nobody would read it
    server.Run([&](World& world) { UserDataOf(*world.Find(ann)).lastAccessTime = world.Now(); });
    Pass(Engine::TimeSpan(0, 0, 1));
    EXPECT_EQ(countWords(), words);
  }
  server.Run([](World& world) {
    const auto& said = world.shared.All<Korvo::Message>();
    EXPECT_NE(said[1].userId, said[2].userId);
    EXPECT_NE(said[1].data, said[3].data);
  });
}

// Whoever has no guild comes by themselves within a day or two, and then there was nobody left to invite.
TEST_F(GuildLifeTest, AFounderFindsPlayersAlsoWhenEverybodyHasAGuild) {
  EXPECT_GT(CountSeekers(), 0u);
  FoundForEverybody();
  using Found = Net::Http::Guild::RecommendInvitationUserSearchRes;
  const auto recommended = CallAsAnn<Found>(GuildInvitationApi::RecommendInvitationUserSearch.url).invitationSearchList;
  EXPECT_GT(recommended.size(), 0u);
  EXPECT_GT(CallAsAnn<Net::Http::Guild::GuildInvitationSearchSimplicityRes>(
                GuildInvitationApi::GuildInvitationSearchSimplicity.url)
                .invitationSearchSimplicityList.size(),
            0u);
  EXPECT_EQ(CountSeekers(), 0u);
  Pass(Engine::TimeSpan::FromDays(1));
  const auto next = CallAsAnn<Found>(GuildInvitationApi::RecommendInvitationUserSearch.url).invitationSearchList;
  EXPECT_NE(next.at(0).userData.userId, recommended.at(0).userData.userId);
}

// Without a guild the clock counts down to the next battle of all, or to the end of one. Whoever hurried to join
// missed it, or understood nobody.
TEST_F(GuildLifeTest, TheFirstGuildThatIsRecommendedFightsNowOrNextTakesEverybodyAtOnceAndIsUnderstood) {
  using enum Quarn::LanguageUserCode;
  std::vector<SlotTimes> slots;
  server.Run([&](World& world) { slots = SlotsOn(world, world.Now().AddDays(1)); });
  for (const auto language : {ENGLISH, KOREAN, GERMAN, FRENCH, SPANISH, THAI}) {
    int inOwnLanguage = 0;
    for (size_t slot = 0; slot < slots.size(); slot++)
      for (const int minutes : {-10, 19}) {
        server.Run([&](World& world) {
          world.SetNow(slots[slot].start.AddMinutes(minutes));
          GuildSettingsOf(*world.Find(ann)).guildLanguageUserCode = static_cast<int>(language);
        });
        const auto first = CallAsAnn<Net::Http::Guild::GuildSearchRes>(GuildSearchApi::GuildRecommendSearch.url,
                                                                       Net::Http::Guild::GuildRecommendSearchReq{})
                               .guildDataList.at(0);
        EXPECT_TRUE(first.isAutoAccept && first.gvgTimeType >> slot & 1) << slot << " " << first.guildName;
        const bool isOwn = first.guildLanguageUserCode == static_cast<int>(language);
        EXPECT_TRUE(isOwn || first.guildLanguageUserCode == static_cast<int>(ENGLISH))
            << slot << " " << first.guildName;
        inOwnLanguage += isOwn;
      }
    EXPECT_GT(inOwnLanguage, 0) << static_cast<int>(language);
  }
}

TEST_F(GuildLifeTest, WhoHasFoundAGuildBeforeTheBoardIsReadAsksForNone) {
  FoundForEverybody();
  Pass(Engine::TimeSpan::FromDays(1));
  EXPECT_EQ(CountSeekers(), 0u);
}

// Players in Spanish or Thai found no guild of their own, and no master found them.
TEST_F(GuildLifeTest, EachLanguageAndFlagOfTheGameFindsGuildsAndPlayersWithoutOne) {
  using namespace Net::Http::Guild;
  using Codes = std::optional<std::vector<int>>;
  server.Run([](World& world) { FoundGuild(*world.Find("ann"), "Finches"); });
  const auto expectBoth = [&](const Codes& languages, const Codes& countries) {
    constexpr int withoutGuild = 2;
    const GuildSearchReq guilds{.guildLanguageUserCodeList = languages, .guildCountryCodeList = countries};
    const GuildInvitationSearchReq players{.invitationAffiliatedType = withoutGuild,
                                           .guildLanguageUserCodeList = languages,
                                           .guildCountryCodeList = countries};
    EXPECT_FALSE(CallAsAnn<GuildSearchRes>(GuildSearchApi::GuildSearch.url, guilds).guildDataList.empty());
    EXPECT_FALSE(CallAsAnn<GuildInvitationSearchRes>(GuildInvitationApi::GuildInvitationSearch.url, players)
                     .invitationSearchList.empty());
  };
  using enum Quarn::LanguageUserCode;
  for (const auto language : {ENGLISH, KOREAN, GERMAN, FRENCH, SPANISH, THAI}) {
    SCOPED_TRACE(static_cast<int>(language));
    expectBoth(Codes({static_cast<int>(language)}), {});
  }
  for (const int country : {840, 410, 276, 250, 724, 764, 360}) {
    SCOPED_TRACE(country);
    expectBoth({}, Codes({country}));
  }
}

// Among them are RedMoths and OldMoths, in better places.
TEST_F(GuildLifeTest, TheGuildOfThatVeryNameIsFoundFirst) {
  server.Run([](World& world) { FoundGuild(*world.Find("ann"), "Moths"); });
  using namespace Net::Http::Guild;
  const auto found = CallAsAnn<GuildSearchRes>(GuildSearchApi::GuildSearch.url, GuildSearchReq{.guildName = "moths"});
  EXPECT_GT(found.guildDataList.size(), 1u);
  EXPECT_EQ(found.guildDataList.at(0).guildName, "Moths");
}

// Whoever had fought beside her half an hour ago was 23 hours away, at noon as at night.
TEST_F(GuildLifeTest, MatesWereLastThereWhenTheyFoughtOrSpoke) {
  constexpr int openDoor = 2;
  const auto visits = [](World& world) {
    std::map<int, Engine::DateTime> times;
    for (const auto& member : MembersOf(world, RequireGuild(world, openDoor)))
      times[member.userData.userId] = member.userData.lastAccessTime;
    return times;
  };
  server.Run([&](World& world) {
    const auto start = NextMatchOf(world, openDoor).startTime;
    world.SetNow(start.AddMinutes(30));
    const auto before = visits(world);
    for (const auto& [userId, time] : before) EXPECT_GE(time, start) << userId;
    world.SetNow(start.AddMinutes(90));
    auto after = visits(world);
    const auto away =
        std::ranges::find_if(before, [&](const auto& visit) { return after[visit.first] == visit.second; });
    ASSERT_NE(away, before.end());
    Say(world, 0, away->first, "Good evening");
    EXPECT_GT(visits(world)[away->first], start.AddMinutes(89));
  });
}

// After a night with the game left open, she stood in the list as away for a day, and in a long quest for minutes.
TEST_F(GuildLifeTest, WhoPlaysWithoutANewLoginIsThere) {
  for (const auto away : {Engine::TimeSpan::FromDays(1), Engine::TimeSpan(0, 8, 0)}) {
    Pass(away);
    Answer(ChatApi::GetNewMessage());
    server.Run([&](World& world) { EXPECT_EQ(FindUser(world, ann)->recentLoginTime, "0 min ago"); });
  }
}

TEST_F(GuildLifeTest, WhoHasJustJoinedWasThereJustThen) {
  FoundForEverybody();
  server.Run([&](World& world) {
    for (const auto& [user, membership, wishes, power, maxHp] : MembersOf(world, *GuildOf(world, ann)))
      if (user.userId != ann) EXPECT_GE(user.lastAccessTime, membership.joinTime) << user.name;
  });
}

// Nobody else there spends what she wins for it. When a second took the role from her, she had it back at once.
TEST_F(GuildLifeTest, AGuildThatNoPlayerLeadsTrustsHerOnceWithItsShipAfterADay) {
  constexpr int ashSweeps = 5;
  const auto mayBuild = [&] {
    bool may = false;
    server.Run([&](World& world) { may = RequireGuild(world, ashSweeps).MayCustomizeShip(ann); });
    return may;
  };
  server.Run([&](World& world) { Admit(world, RequireGuild(world, ashSweeps), ann); });
  Pass(Engine::TimeSpan(23, 0, 0));
  EXPECT_FALSE(mayBuild());
  Pass(Engine::TimeSpan(2, 0, 0));
  EXPECT_TRUE(mayBuild());
  server.Run([&](World& world) {
    Player& bea = world.FindOrAdd("bea");
    Admit(world, RequireGuild(world, ashSweeps), bea.account.userId, guildSubMasterRole);
    const SetGuildShipCreaterReq takeRole{ann, false};
    Handler::Find(GuildSettingsApi::SetGuildShipCreater.url)->Answer(Engine::Pack(takeRole), bea);
  });
  EXPECT_FALSE(mayBuild());
  Pass(Engine::TimeSpan(2, 0, 0, 0));
  EXPECT_FALSE(mayBuild());
}

// One was all that ever came, whatever she had chosen.
TEST_F(GuildLifeTest, WhoIsOpenToInvitationsGetsAnotherADayAfterDecliningOrLeaving) {
  const auto inviting = [&] {
    std::vector<int> ids;
    server.Run([&](World& world) {
      for (const auto& guild : InvitationsOf(*world.Find(ann))) ids.push_back(guild.guildDataId);
    });
    return ids;
  };
  const auto decline = [&](int guildId) {
    server.Run([&](World& world) { std::erase(RequireGuild(world, guildId).invited, ann); });
  };
  const auto first = inviting();
  ASSERT_EQ(first.size(), 1u);
  Pass(Engine::TimeSpan(2, 0, 0, 0));
  EXPECT_EQ(inviting(), first) << "while one is open there is no other";
  decline(first[0]);
  EXPECT_TRUE(inviting().empty());
  Pass(Engine::TimeSpan(1, 0, 0, 0));
  const auto second = inviting();
  ASSERT_EQ(second.size(), 1u);
  EXPECT_NE(second, first);

  constexpr int ashSweeps = 5, rankS = 4;
  constexpr int whenPossible = 2, hindrance = 1 << 3;
  server.Run([&](World& world) {
    Admit(world, RequireGuild(world, ashSweeps), ann);
    auto& wishes = GuildSettingsOf(*world.Find(ann));
    wishes.invitationGvgJoinType = whenPossible;
    wishes.invitationActionType = hindrance;
  });
  Pass(Engine::TimeSpan(6, 0, 0, 0));
  EXPECT_TRUE(inviting().empty()) << "members wait for a week";
  Pass(Engine::TimeSpan(1, 0, 0, 0));
  const auto toMember = inviting();
  ASSERT_EQ(toMember.size(), 1u);
  EXPECT_NE(toMember[0], ashSweeps);
  server.Run([&](World& world) {
    const auto& guild = RequireGuild(world, toMember[0]).data;
    EXPECT_EQ(guild.subscriptionGvgJoinType, whenPossible);
    EXPECT_TRUE(guild.subscriptionActionType & hindrance);
  });
  decline(toMember[0]);
  server.Run([&](World& world) { Dismiss(world, RequireGuild(world, ashSweeps), ann); });
  EXPECT_TRUE(inviting().empty());
  server.Run([&](World& world) {
    auto& wishes = GuildSettingsOf(*world.Find(ann));
    wishes.isInvitationSearch = false;
    wishes.invitationGuildRankType = rankS + 1;
  });
  Pass(Engine::TimeSpan(1, 0, 0, 0));
  EXPECT_TRUE(inviting().empty());
  server.Run([&](World& world) {
    for (StoredGuild& guild : GuildsOf(world))
      guild.data.guildRank = guild.Id() % (rankS + 2);  // there are some of each
    GuildSettingsOf(*world.Find(ann)).isInvitationSearch = true;
  });
  const auto third = inviting();
  ASSERT_EQ(third.size(), 1u);
  server.Run([&](World& world) { EXPECT_EQ(RequireGuild(world, third[0]).data.guildRank, rankS); });
}

TEST_F(GuildLifeTest, WhoMayBeMovedToTheFrontStandsBehindOnlyWithAJobForIt) {
  constexpr int ashSweeps = 5, frontRole = 1, backRole = 2;
  server.Run([&](World& world) {
    Admit(world, RequireGuild(world, ashSweeps), ann);
    GuildSettingsOf(*world.Find(ann)).rearguardGvgTimeType = 1;
    auto& user = UserDataOf(*world.Find(ann));
    const auto isBehind = [&] { return TeamOf(world, ashSweeps).members.back().userId == ann; };
    user.gvgJobRolePosition = frontRole;
    EXPECT_TRUE(isBehind());
    user.isFrontRowChange = true;
    EXPECT_FALSE(isBehind());
    user.gvgJobRolePosition = backRole;
    EXPECT_TRUE(isBehind());
  });
}

// There are fewer players without a guild than places in a new one.
TEST_F(GuildLifeTest, SomeLeaveTheirGuildForOneThatInvitesThemButNeverItsLastFive) {
  constexpr int fullHouse = 1;
  size_t before = 0;
  server.Run([&](World& world) {
    StoredGuild& guild = FoundGuild(*world.Find("ann"), "Finches");
    guild.data.isRecruit = false;
    for (const auto& member : RequireGuild(world, fullHouse).members) guild.invited.push_back(member.userId);
    before = guild.invited.size();
  });
  Pass(Engine::TimeSpan(0, minutesToDecide, 0));
  server.Run([&](World& world) {
    const size_t came = GuildOf(world, ann)->members.size() - 1, stayed = RequireGuild(world, fullHouse).members.size();
    EXPECT_GT(came, 0u);
    EXPECT_EQ(came + stayed, before);
    EXPECT_GE(stayed, 5u);
    EXPECT_TRUE(std::ranges::count(RequireGuild(world, fullHouse).members, int{guildMasterRole},
                                   &GuildUserDataRecord::guildRoleMstId));
  });
}

TEST_F(GuildLifeTest, AMarkedMemberLeavesAfterTheNextBattle) {
  int member = 0;
  server.Run([&](World& world) {
    SeasonsOf(world);  // this morning's battle is over
    StoredGuild& guild = RequireGuild(world, 2);
    guild.members.back().isRemoveReservation = 1;
    member = guild.members.back().userId;
    world.SetNow(NextMatchOf(world, 2).startTime);
    SeasonsOf(world);
    EXPECT_TRUE(guild.FindMember(member));
  });
  Pass(Engine::TimeSpan(1, 0, 0, 0));
  server.Run([&](World& world) {
    SeasonsOf(world);
    EXPECT_FALSE(RequireGuild(world, 2).FindMember(member));
  });
}

}  // namespace Standin
