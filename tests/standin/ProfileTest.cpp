/*
 * Checks what players see of each other and of themselves: names, titles, power, guilds, chat
 * rooms, passes and relations. The client plays ann, and Ask sends its calls and waits for the
 * callback; As runs code on the server in the role of a player, mostly to act for bea or to read a
 * profile from the other side. Time passes when a test moves the World's clock, and work that
 * falls due is done when the Ticker is run. Players are remembered by id and looked up anew for
 * each action.
 */
#include "common/data/Rdb.h"
#include "game/config/ObjectType.h"
#include "game/data/bbs/BbsThreadCategoryType.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/profile/ProfileApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/relation_ship/RelationShipApi.h"
#include "game/net/user/UserApi.h"
#include "standin/Board.h"
#include "standin/ChatRooms.h"
#include "standin/Ticker.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"
#include "standin/player/Relations.h"
#include "standin/player/SupportMembers.h"
#include "standin/server/ApiError.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Data::User::UserDataRecord;
using namespace Varek::Net::Http::Profile;
using namespace Varek::Net::Http::RelationShip;

class ProfileTest : public StandinFixture {
 protected:
  ProfileTest() {
    LogIn();
    // ann exists since the login; bea is added here and has no client, so she acts through As.
    server.Run([&](World& world) {
      ann = world.Find("ann")->account.userId;
      bea = world.FindOrAdd("bea").account.userId;
    });
  }

  // The answer of a call of this client.
  template <class Res>
  Res Ask(const auto& call, const auto&... arguments) {
    Res answer;
    int times = 0;
    call(arguments...,
         [&](const Res& received) {
           answer = received;
           times++;
         },
         {});
    EXPECT_TRUE(StepUntil([&] { return times > 0; }));
    // Steps on until the client is idle, so that a callback called a second time is caught by the
    // count below.
    StepUntil([] { return !AppMsgPackDataApi::IsBusy(); });
    EXPECT_EQ(times, 1);
    return answer;
  }
  // The player must exist, as the result of the search is dereferenced unchecked.
  void As(int userId, const std::function<void(Player&)>& action) {
    server.Run([&](World& world) { action(*world.Find(userId)); });
  }
  // Calls the handler directly, without a request over the network, so it can be used within As in
  // the middle of an action.
  static void DeleteAccount(Player& player) {
    Handler::Find("/api/user/account_delete")->Answer(Engine::Pack(Net::Http::User::DeactivateUserReq{}), player);
  }
  // The name in the client's own table, or an empty string when there is no row.
  static std::string StoredName() {
    const auto rows = Rdb::Instance().GetDataSync<UserDataRecord>();
    return rows.empty() ? "" : rows[0].name;
  }

  int ann{}, bea{};
};

// The rename was booked, and its caller never heard of it when the balance could not be asked for.
TEST_F(ProfileTest, ANewNameCostsCrystalsAndIsToldOnce) {
  // Brings the balance to exactly 10, whatever it was: from 300, for example, the change is -290.
  // That pays for the first new name and leaves too little for the second.
  As(ann, [](Player& player) { ChangeGems(player, 10 - GemsOf(player).Total(), "Test"); });
  // The balance query fails throughout, yet Ask must still hear of the rename, and once.
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  EXPECT_TRUE(Ask<SetUserNameRes>(ProfileApi::SetUserName, "Wren").success);
  EXPECT_EQ(StoredName(), "Wren");
  const auto refused = Ask<SetUserNameRes>(ProfileApi::SetUserName, "Heron");
  EXPECT_FALSE(refused.success);
  EXPECT_FALSE(refused.message.empty());
  // The refusal must not have touched the stored name.
  EXPECT_EQ(StoredName(), "Wren");
}

TEST_F(ProfileTest, ShowsWhatItsOwnerHasChosen) {
  EXPECT_TRUE(Ask<SetCommentRes>(ProfileApi::SetComment, SetCommentReq{"Hello"}).success);
  EXPECT_TRUE(Ask<SetUserTitleRes>(ProfileApi::SetUserTitle, SetUserTitleReq{6}).success);
  // The refused title leaves the former choice, 6, in place, as bea sees below.
  EXPECT_FALSE(Ask<SetUserTitleRes>(ProfileApi::SetUserTitle, SetUserTitleReq{3}).success);  // not held
  Ask<CommonRes>(ProfileApi::SetNumericCountryCode, SetNumericCountryCodeReq{276});
  As(bea, [&](Player& player) {
    const auto profile = ProfileOf(player, ann);
    EXPECT_EQ(profile.comment, "Hello");
    EXPECT_EQ(profile.currentUserTitleMstId, 6);
    EXPECT_EQ(profile.numericCountryCode, 276);
    // The number shown to players is the user id moved up: user 7 would appear as 100000007.
    EXPECT_EQ(profile.playerId, 100'000'000 + ann);
    EXPECT_GT(profile.totalPower, 0);
  });
}

// Guilds and quests that ask for some power refused who had it.
TEST_F(ProfileTest, ANewJobCountsAtOnceWhereverPowerIsAskedFor) {
  constexpr int newJob = 4;
  As(ann, [&](Player& player) {
    // Comes before the first reading, so that what it changes in the power is not taken for the
    // effect of the new job.
    FollowDecks(player);
    const int before = UserDataOf(player).currentTotalPower;
    GiveObject(player, static_cast<int>(ObjectType::Character), newJob, 1);
    EXPECT_GT(UserDataOf(player).currentTotalPower, before);
    EXPECT_EQ(UserDataOf(player).gvgTotalPower, ProfileOf(player, ann).totalPower);
  });
}

TEST_F(ProfileTest, WhoAsksAGuildIsShownInTheJobWhosePowerCounts) {
  As(ann, [&](Player& player) {
    const int priest = GiveJob(player, 3).characterDataId;
    // The quest deck now has another job than the main set, so a row that mixed the two would show
    // one's job with the other's power.
    UseDeckForQuests(player, AddDeck(player, {.characterDataId = priest}).deckDataId);
    const auto row = CandidateOf(player.world, ann).value();
    const auto profile = ProfileOf(player, ann);  // of the main set
    // Compared as a pair, since job and power have to come from the same set.
    EXPECT_EQ(std::pair(row.userData.currentCharacterMstId, row.totalPower),
              std::pair(profile.currentCharacterMstId, profile.totalPower));
  });
}

TEST_F(ProfileTest, TheListOfAGuildsMembersHasTheirOwnHp) {
  As(ann, [&](Player& player) {
    StoredGuild& guild = *FindGuild(player.world, 2);
    Admit(player.world, guild, ann);
    // Each member is measured against the own profile, so a value taken from one player for the
    // whole list would show.
    for (const auto& member : MembersOf(player.world, guild))
      EXPECT_EQ(member.maxHp, ProfileOf(player, member.userData.userId).maxHp) << member.userData.name;
  });
}

// No other member of that guild came home any more.
TEST_F(ProfileTest, WhoDeletesTheAccountLeavesTheGuildToTheOthers) {
  As(bea, [&](Player& player) {
    World& world = player.world;
    StoredGuild& guild = FoundGuild(player, "Finches");
    Admit(world, guild, ann);
    DeleteAccount(player);
    // The founder is gone, and the one member left has to take over as master.
    EXPECT_EQ(guild.RoleOf(ann), guildMasterRole);
    EXPECT_EQ(MembersOf(world, guild).size(), 1);
    // The guild names a member whose account is deleted; the list must still be made, and she
    // counts in it.
    Admit(world, guild, bea);  // as in older worlds
    EXPECT_EQ(MembersOf(world, guild).size(), 2);
  });
}

// Who asked for it again late in its day had a number that ended within the hour.
TEST_F(ProfileTest, APassNumberIsGoodForADaySinceItWasLastAskedFor) {
  As(bea, [&](Player& player) {
    World& world = player.world;
    IssuePassNumber(player);
    // Asked for at hour 0 and again at hour 23, the number is used at hour 25: more than a day
    // after the first time, but two hours after the last.
    world.SetNow(world.Now() + TimeSpan(23, 0, 0));
    const int number = IssuePassNumber(player);
    world.SetNow(world.Now() + TimeSpan(2, 0, 0));
    EXPECT_EQ(FindByPassNumber(world, number), bea);
  });
}

// The room went on under a stranger's name.
TEST_F(ProfileTest, ARoomForTwoKeepsTheNameOfWhoDeletesTheAccount) {
  As(bea, [&](Player& player) {
    // The name is set before the deletion, because it is the one the room has to keep.
    UserDataOf(player).name = "Heron";
    const int roomId = OpenChatRoom(player.world, ChatRoomType::Direct, "", ann).roomId;
    for (const int userId : {ann, bea}) ChatSeatsIn(player.world).push_back({roomId, userId});
    DeleteAccount(player);
  });
  // Asked by ann's client, so the member shown is the other one, bea.
  const auto rooms = Ask<Net::Http::Chat::GetRoomListToDirectChatRes>(ChatApi::GetRoomListToDirectChat).rooms;
  ASSERT_EQ(rooms.size(), 1u);
  EXPECT_EQ(rooms[0].member.name, "Heron");
}

TEST_F(ProfileTest, WhoHasDeletedTheAccountIsFoundByNobody) {
  As(bea, [&](Player& player) {
    World& world = player.world;
    const auto search = [&] {
      Handler::Find(RelationShipApi::GetFindUserDataByPlayerIdUrl)
          ->Answer(Engine::Pack(RelationShipGetUserDataReq{.playerId = firstPlayerId + bea}), *world.Find(ann));
    };
    AddThread(world, {.userId = bea, .category = static_cast<int>(BbsThreadCategoryType::GuildJoin)});
    // Has to succeed once before the deletion, or the refusal afterwards would prove nothing.
    search();
    DeleteAccount(player);
    EXPECT_THROW(search(), ApiError);
    EXPECT_FALSE(std::ranges::any_of(BoardOf(world), [&](const auto& thread) { return thread.data.userId == bea; }));
  });
}

TEST_F(ProfileTest, MostPlayersFollowBackAfterSomeMinutes) {
  As(ann, [](Player& player) {
    auto strangers = RecommendedFor(player);
    // Cuts the list to 20. A shorter one would be filled up with user id 0, so at least 20
    // recommendations are needed.
    strangers.resize(20);
    for (const int userId : strangers) Follow(player, userId);
    constexpr int companion = supportUserIds + 4;
    Follow(player, companion);
    // Runs the ticker before counting, so that decisions due by the World's present time have been
    // made.
    const auto countFriends = [&] {
      Ticker::RunAll(player.world);
      return std::ranges::count_if(strangers, [&](int userId) { return AreFriends(player, userId); });
    };
    EXPECT_EQ(countFriends(), 0);
    player.world.SetNow(player.world.Now().AddMinutes(minutesToDecide));
    // Most of the 20 but not all: between 11 and 19 have followed back.
    EXPECT_GT(countFriends(), 10);
    EXPECT_LT(countFriends(), 20);
    EXPECT_TRUE(AreFriends(player, companion));
    // The fixture's own Ask must be named in full, because the one of this class hides it.
    const auto toInvite =
        StandinFixture::Ask<GetFriendListRes>(player, QuestOutBattleApi::GetFriendList.url).friendList;
    EXPECT_GT(toInvite.size(), 10u);
    EXPECT_FALSE(std::ranges::count(toInvite, companion, &QuestFriendRecord::userId)) << "companions come anyway";
  });
}

TEST_F(ProfileTest, CompanionsComeFromSeveralCountries) {
  As(ann, [](Player& player) {
    std::set<int> flags;
    for (int job = 1; job <= 5; job++) flags.insert(ProfileOf(player, supportUserIds + job).numericCountryCode);
    // Five companions with at least four different codes, so at most one country comes twice.
    EXPECT_GE(flags.size(), 4u);
  });
}

TEST_F(ProfileTest, PlayersFindFollowAndBlockEachOther) {
  using Request = RelationShipDataListReq;
  int passNumber = 0;
  As(bea, [&](Player& player) { passNumber = IssuePassNumber(player); });
  const auto found = Ask<RelationshipDataRes>(RelationShipApi::CheckFriendPassNumber, FriendPassDataReq{passNumber});
  ASSERT_EQ(found.relationshipDataList.size(), 1u);
  ASSERT_EQ(found.relationshipDataList[0].userId, bea);

  const Request toBea{.targetUserId = bea};
  // Sends the same request about bea to whichever call is given and returns the relation that
  // results, as ann sees it.
  const auto relationAfter = [&](const auto& call) {
    return Ask<SetRelationDataVarekRes>(call, toBea).relationshipData.relationship;
  };
  EXPECT_EQ(relationAfter(RelationShipApi::RegistFriendRelationVarek), "FOLLOW");
  As(bea, [&](Player& player) {
    Follow(player, ann);
    EXPECT_TRUE(AreFriends(player, ann));
  });
  const auto friends = Ask<RelationshipDataRes>(RelationShipApi::GetRelationDataListVarek,
                                                Request{.relationShip = std::vector<std::string>{"FOLLOW", "FRIEND"}});
  EXPECT_EQ(friends.relationshipDataList.back().userId, bea);
  EXPECT_EQ(friends.relationshipNum, static_cast<int>(friends.relationshipDataList.size()));

  // Both follow each other by now. The first call leaves bea's follow, and the second ends that
  // too.
  EXPECT_EQ(relationAfter(RelationShipApi::SetDeleteRelationVarek), "FOLLOWED");  // the own follow ends first
  EXPECT_EQ(relationAfter(RelationShipApi::SetDeleteRelationVarek), "NONE");
  EXPECT_EQ(relationAfter(RelationShipApi::BlockRelationDataVarek), "BLOCK");
  // While blocked, bea cannot follow, and from her side the relation reads NONE and not BLOCK.
  As(bea, [&](Player& player) {
    EXPECT_THROW(Follow(player, ann), ApiError);
    EXPECT_EQ(RelationOf(player, ann), RelationShipEnum::NONE);
  });
  EXPECT_EQ(relationAfter(RelationShipApi::SetUnblockRelationVarek), "NONE");
  As(bea, [&](Player& player) { EXPECT_NO_THROW(Follow(player, ann)); });
}

}  // namespace Standin
