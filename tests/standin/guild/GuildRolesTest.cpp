/*
 * Sends guild calls as the logged-in Ann and checks the result in the server's world, not in the
 * answer. The fixture admits her to guild 2 and notes user ids by role. A test then makes calls
 * one at a time through After, which waits for each before it reads the role. Roles carry over
 * from one line to the next, so the order of the calls within a test matters.
 */
#include "game/net/guild/GuildApi.h"
#include "game/net/guild/GuildSettingsApi.h"
#include "game/net/user/UserApi.h"
#include "standin/ChatRooms.h"
#include "standin/guild/Departure.h"
#include "standin/player/Relations.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

// Ann is a second in a guild with four more: its master, another second, and two members without a role.
class GuildRolesTest : public StandinFixture {
 protected:
  // The login comes first because Find's result is used unchecked.
  GuildRolesTest() {
    LogIn();
    server.Run([&](World& world) {
      StoredGuild& guild = Guild(world);
      ann = world.Find("ann")->account.userId;
      Admit(world, guild, ann, guildSubMasterRole);
      for (const auto& member : guild.members) {
        if (member.guildRoleMstId == guildMasterRole) master = member.userId;
        if (member.guildRoleMstId == guildSubMasterRole && member.userId != ann) second = member.userId;
        if (member.guildRoleMstId == guildMemberRole) ordinary = member.userId;
      }
    });
  }
  StoredGuild& Guild(World& world) { return RequireGuild(world, 2); }
  // What the member is after the call; -1: no member any more.
  template <class Res, class Req>
  int After(const ApiCall<Res, Req>& call, int userId) {
    bool isOver = false;
    // A coroutine reads its captures through the lambda object, so the lambda has a name and stays
    // alive until the call is over.
    const auto task = [&]() -> Routine {
      co_await call;
      isOver = true;
    };
    KorvoCoroutine::Process(task());
    EXPECT_TRUE(StepUntil([&] { return isOver; }));
    int role = -1;
    server.Run([&](World& world) {
      if (const auto* member = Guild(world).FindMember(userId)) role = member->guildRoleMstId;
    });
    return role;
  }

  int ann = 0, master = 0, second = 0, ordinary = 0;
};

TEST_F(GuildRolesTest, ASecondGivesTheShipAndRemovesAllButTheMaster) {
  using Settings = GuildSettingsApi;
  EXPECT_EQ(After(Settings::SetGuildShipCreater({ordinary, true}), ordinary), guildShipBuilderRole);
  // A second can't appoint another, so the role from the line before stays.
  EXPECT_EQ(After(Settings::SetGuildSubMaster({ordinary, true}), ordinary), guildShipBuilderRole);
  // Taking back a role that the member doesn't have must not demote him.
  EXPECT_EQ(After(Settings::SetGuildShipCreater({second, false}), second), guildSubMasterRole);
  EXPECT_EQ(After(Settings::SetGuildShipCreater({ordinary, false}), ordinary), guildMemberRole);
  EXPECT_EQ(After(GuildApi::GuildMemberRemove({2, master}), master), guildMasterRole);
  EXPECT_EQ(After(GuildApi::GuildMemberRemove({2, second}), second), -1);
}

// A newcomer with another name stayed in his place, whom nobody could replace.
TEST_F(GuildRolesTest, ADeletedMasterHandsOverGuildAndGroupAndIsNobodysFriend) {
  using Net::Http::User::UserApi;
  int group = 0;
  server.Run([&](World& world) {
    MakeMaster(world, Guild(world), ann);
    Player& bob = world.FindOrAdd("bob");
    Follow(bob, ann);
    group = OpenChatRoom(world, ChatRoomType::Group, "Larks", ann).roomId;
    // The ordinary member is seated before Bob, yet the group goes to Bob when Ann leaves.
    ChatSeatsIn(world).insert(ChatSeatsIn(world).end(), {{group, ann}, {group, ordinary}, {group, bob.account.userId}});
    FoundGuild(bob, "Finches");
  });
  EXPECT_EQ(After(UserApi::DeactivateUserAccaunt(0, {}), second), guildMasterRole);
  server.Run([&](World& world) {
    Player& bob = *world.Find("bob");
    EXPECT_FALSE(Guild(world).FindMember(ann));
    EXPECT_THAT(bob.One<Relations>().follows, testing::Not(testing::Contains(ann)));
    EXPECT_EQ(FindChatRoom(world, group)->masterUserId, bob.account.userId);
    EXPECT_NE(CheckGuildName(world, "Finches"), "");
  });
  LogIn("bob");
  // Ann is no member by now; After serves just to wait for the call.
  After(UserApi::DeactivateUserAccaunt(0, {}), ann);
  server.Run([&](World& world) {
    EXPECT_EQ(CheckGuildName(world, "Finches"), "");
    EXPECT_FALSE(FindChatRoom(world, group));
  });
}

}  // namespace Standin
