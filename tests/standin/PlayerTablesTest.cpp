/*
 * Watches the client's local tables in Rdb while it calls the server, and the models built on
 * them. Each test starts logged in, sends a call, lets Wait step the client until the answer is
 * in, and reads the rows through Stored. The calls depend on one another: a table that an answer
 * has emptied is filled again by the next Get call, and ids for later requests are taken from rows
 * stored earlier.
 */
#include "game/model/penalty/PenaltyModel.h"
#include "game/model/user/UserProfileRepositories.h"
#include "game/model/user/UserTitleModel.h"
#include "game/net/profile/ProfileApi.h"
#include "game/net/room/RoomApi.h"
#include "game/net/user/UserApi.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Room;
using Model::Penalty::PenaltyModel;
using Model::Penalty::PenaltyModelRepository;
using Net::Http::User::UserApi;
using Net::Http::User::UserDataRecord;

class PlayerTablesTest : public StandinFixture {
 protected:
  PlayerTablesTest() { LogIn(); }

  // Steps the client until the call is done and demands an answer without error, so the rows read
  // afterwards belong to a finished call.
  void Wait(const auto& call) {
    EXPECT_TRUE(StepUntil([&] { return call->IsDone(); }));
    EXPECT_FALSE(call->ResponseContainer()->HasError());
  }
  // Asks the database anew each time, so a check sees the table as the last call left it.
  template <class T>
  static Rows<T> Stored() {
    return Rdb::Instance().GetDataSync<T>();
  }
};

TEST_F(PlayerTablesTest, FollowWhatThePlayerDoesInTheRoom) {
  Wait(RoomApi::GetRoomStorageDataList());
  Wait(RoomApi::GetMyRoomInfo());
  EXPECT_EQ(Stored<RoomDetailRecord>().size(), 1u);
  EXPECT_EQ(Stored<RoomStorageDataRecord>()[0].num, 2);

  // One of the two stored pieces moves into the room: the storage falls from 2 to 1, one item row
  // appears, and the room's details are dropped as outdated.
  Wait(RoomApi::SetRoomItem({.roomStorageDataId = 1, .roomDataId = Stored<RoomDataRecord>()[0].roomDataId}));
  EXPECT_TRUE(Stored<RoomDetailRecord>().empty());
  EXPECT_EQ(Stored<RoomStorageDataRecord>()[0].num, 1);
  ASSERT_EQ(Stored<RoomItemDataRecord>().size(), 1u);

  // The way back: the item row goes and the storage is at 2 again.
  Wait(RoomApi::BackStorageRoomItem(Stored<RoomItemDataRecord>()[0].roomItemDataId));
  EXPECT_TRUE(Stored<RoomItemDataRecord>().empty());
  EXPECT_EQ(Stored<RoomStorageDataRecord>()[0].num, 2);

  Wait(UserApi::GetUserData());
  const int money = Stored<UserDataRecord>()[0].money;
  Wait(RoomApi::SellRoomItem({.roomStorageDataId = 1, .num = 2}));
  // The sale drops the user's row instead of changing it, so the new balance is seen only after
  // another fetch.
  EXPECT_TRUE(Stored<UserDataRecord>().empty());
  Wait(UserApi::GetUserData());
  EXPECT_GT(Stored<UserDataRecord>()[0].money, money);
}

// A card that came alone was taken for the only one of the player.
TEST_F(PlayerTablesTest, APosterChangesItsCardOnlyAmongAllCards) {
  Wait(RoomApi::GetRoomStorageDataList());
  Wait(RoomApi::GetRoomDataList());
  const int room = Stored<RoomDataRecord>()[0].roomDataId;
  Wait(RoomApi::SetRoomItem({.roomStorageDataId = 1, .roomDataId = room}));
  const int frame = Stored<RoomItemDataRecord>()[0].roomItemDataId;
  // The server knows both cards, while the client's own table is still empty.
  const std::vector<CardDataRecord> cards{{.cardDataId = 1}, {.cardDataId = 2}};
  server.Run([&](World& world) { world.FindOrAdd("ann").All<CardDataRecord>() = cards; });
  const SetPosterReq poster{.keyRoomItemDataId = frame, .roomDataId = room, .objectId = 1};

  // The answer must not put a lone card into the empty table. The items still grow to two, the
  // frame and the poster.
  Wait(RoomApi::SetPoster(poster));
  EXPECT_TRUE(Stored<CardDataRecord>().empty());
  EXPECT_EQ(Stored<RoomItemDataRecord>().size(), 2u);

  // Now that the client holds both cards, the same call updates the first one in place and the
  // count stays at 2.
  Rdb::Instance().RegistrationDataAtLocalDB(cards);
  Wait(RoomApi::SetPoster(poster));
  EXPECT_EQ(Stored<CardDataRecord>().size(), cards.size());
  EXPECT_NE(Stored<CardDataRecord>()[0].roomItemDataId, 0);
}

TEST_F(PlayerTablesTest, WhatIsMissingIsFetchedOnceAndAFailureEndsTheTask) {
  int errors = 0;
  // Runs the repository's coroutine to its end and tells whether a model came out. After a failure
  // the assignment is never reached, so own stays empty.
  const auto ask = [&] {
    std::optional<PenaltyModel> own;
    // Named and not a temporary, because the coroutine reaches its captures through the lambda
    // object while it runs.
    const auto task = [&]() -> Routine {
      own = co_await PenaltyModelRepository::GetPenaltyUserDataFromCacheOrDownload([&](const auto&) { errors++; });
    };
    const auto running = Korvo::KorvoCoroutine::Process(task());
    EXPECT_TRUE(StepUntil([&] { return !running.IsRunning(); }));
    return own.has_value();
  };
  server.faults.Add({.path = "/api/penalty/*", .errorCode = 10'001});
  EXPECT_FALSE(ask());
  EXPECT_EQ(errors, 1);
  EXPECT_TRUE(ask());
  EXPECT_TRUE(ask());
  // Three asks make two requests: the first fails, the second fetches, and the third is served
  // from the cache.
  EXPECT_EQ(server.requests.All("/api/penalty/*").size(), 2u);
}

TEST_F(PlayerTablesTest, TitlesKnowWhichOfThemIsShown) {
  using namespace Varek::Data;
  Rdb::Instance().RegistrationDataAtLocalDB(
      std::vector<Mst::UserTitleMstRecord>{{.userTitleMstId = 1, .name = "Keeper of a Lantern"}});
  Wait(Net::Http::Profile::ProfileApi::GetUserTitleDataList());

  Model::User::UserTitleSelectModel titles(1, Stored<User::UserTitleDataRecord>().Copy());
  ASSERT_EQ(titles.UserTitleModelList().size(), 2u);
  EXPECT_TRUE(titles.GetUserTitleModelByUserTitleMstId(1)->IsSet);
  EXPECT_EQ(titles.GetUserTitleModelByUserTitleMstId(2), nullptr);
  // A title without a master row still gets a record to read from, with an empty name, and not a
  // null pointer.
  EXPECT_EQ(titles.UserTitleModelList()[1].master->name, "");  // the masters don't have it

  // Choosing another title clears the mark of the former, so one of the two is shown at a time.
  titles.SetCurrent(titles.UserTitleModelList()[1].data.userTitleMstId);
  EXPECT_FALSE(titles.UserTitleModelList()[0].IsSet);
  EXPECT_TRUE(titles.UserTitleModelList()[1].IsSet);
}

}  // namespace Standin
