/*
 * Calls the guild API directly and checks the replies along with the state they leave on the
 * client, mostly without looking at a screen. Start comes before the calls, Answer gives the reply
 * to a call, and CallAs sends one as a second player. The state left behind is read through
 * GuildModelRepository and the client's tables.
 */
#include "game/model/guild/GuildModel.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "standin/guild/Guilds.h"
#include "tests/play/CallsFixture.h"

namespace Play {

struct OwnGuild : CallsFixture {
  static constexpr int fullHouse = 1, openDoor = 2, larks = 3;

  // The reply itself is dropped: the model is read from the repository, so the call has to be
  // answered first.
  Ptr<GuildModel> Fetch() {
    Answer(GuildApi::GetGuildData());
    return GuildModelRepository::GetOwn();
  }
  bool Join(int guild) { return Answer(GuildApi::GuildJoinRequest({.guildDataId = guild}))->success; }
  template <class Record>
  static size_t CountOf() {
    return Rdb::Instance().GetDataSync<Record>().size();
  }
};

TEST_F(OwnGuild, TheHeaderFollowsItAndOtherGuildsStayOutOfTheTables) {
  Start();
  EXPECT_FALSE(Join(fullHouse));
  EXPECT_FALSE(Fetch()->IsAffiliation());
  EXPECT_TRUE(Join(openDoor));
  Fetch();
  EXPECT_TRUE(Fetch()->HasJoinedToday());
  HeaderCanvas::Instance()->SetupHeaderButton({});
  SeeText("headerGuildNameButtonText", "OpenDoor");
  SeeWords("8:59:");  // from noon to its slot

  // These replies carry other guilds, one of them with 15 members, yet the tables below still hold
  // one row each.
  EXPECT_EQ(Answer(GuildApi::GetGuildDataById({larks}))->guildData->guildName, "Larks");
  EXPECT_EQ(Answer(GuildApi::GuildMemberListById({fullHouse}))->guildMemberList.size(), 15);
  EXPECT_EQ(CountOf<Data::User::UserDataRecord>(), 1);
  EXPECT_EQ(CountOf<GuildDataRecord>(), 1);
  EXPECT_EQ(CountOf<GvgEventRankingDataRecord>(), 1);

  EXPECT_TRUE(Answer(GuildApi::GuildLeave())->success);
  EXPECT_FALSE(GuildModelRepository::GetOwn()->IsAffiliation());
  EXPECT_EQ(CountOf<GuildUserConfigDataRecord>(), 1);
  EXPECT_EQ(CountOf<GvgEventRankingDataRecord>(), 0);

  // Frees a place, so this refusal can no longer be due to a full house.
  OnServer([](Player& ann) { Standin::RequireGuild(ann.world, fullHouse).members.pop_back(); });
  EXPECT_FALSE(Join(fullHouse)) << "There is room, but nobody is looked for";
}

TEST_F(OwnGuild, AMasterAdmitsAndRemovesAndCannotLeaveMembersBehind) {
  Start();
  const int bob = AddPlayer("bob");
  // Larks is already the name of guild 3, so the call yields no reply to read an id from.
  EXPECT_FALSE(Answer(GuildApi::CreateGuild({.guildName = "Larks"})));
  const int id = Answer(GuildApi::CreateGuild({.guildName = "Finches"}))->guildDataId;
  CallAs<CommonRes>("bob", GuildApi::GuildJoinRequest.url, GuildJoinRequestReq{id});
  EXPECT_EQ(Answer(GuildApi::GuildJoinRequestApproval({bob}))->guildData.joinMember, 2);
  const int ann = Fetch()->GuildDataModel().guildMasterUserId;
  // Bob is a plain member, so his attempt to remove the master has to be refused.
  EXPECT_THROW(CallAs<GuildMemberRemoveRes>("bob", GuildApi::GuildMemberRemove.url, GuildMemberRemoveReq{id, ann}),
               std::exception);

  // Bob is still in the guild, so the master cannot leave and keeps the authority.
  EXPECT_FALSE(Answer(GuildApi::GuildLeave())->success);
  EXPECT_TRUE(GuildModelRepository::GetOwn()->HaveMasterAuthority());
  EXPECT_EQ(Answer(GuildApi::GuildMemberRemove({id, bob}))->guildMemberList.size(), 1);
}

TEST_F(OwnGuild, TheShipOfADissolvedGuildIsCarriedOverOnce) {
  OnServer([](Player& ann) { FoundGuild(ann, "Finches").ship.fitted.guildShipPt = 70; });
  Start();
  EXPECT_TRUE(Answer(GuildApi::GuildRemove())->success);
  EXPECT_TRUE(Answer(GuildApi::CheckShipData())->success);
  Answer(GuildApi::CreateGuild({.guildName = "Finches", .isShipData = true}));
  EXPECT_EQ(Fetch()->GuildShipPt(), 70);
  // The ship has gone to the new guild with its 70 points, so a second check finds nothing to
  // carry over.
  EXPECT_FALSE(Answer(GuildApi::CheckShipData())->success);
}

TEST_F(OwnGuild, APlayerHasOneOpenRequest) {
  Start();
  constexpr int ashSweeps = 5, redWicks = 6;
  Join(ashSweeps);
  // The second request replaces the first; ElementsAre would fail if ashSweeps were still listed.
  Join(redWicks);
  EXPECT_THAT(Answer(GuildApi::UserJoinRequestList())->guildDataList,
              testing::ElementsAre(testing::Field(&GuildDataRecord::guildDataId, redWicks)));
}

}  // namespace Play
