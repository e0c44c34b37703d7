/*
 * Plays a guild battle's traffic through the game's network code and checks what it leaves in
 * GvgBattleDataManager. Both tests begin with GetInfo, which fills the store with two members and
 * a card. The first then feeds in one HTTP answer after another and follows SP, cards and flags;
 * the second opens the socket client, hands its connection to a room, compares the commands that
 * went out, and lets pushes come back. The steps build on each other's state, so their order
 * matters.
 */
#include "common/data/Rdb.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "tests/standin/quest/BattleWireFixture.h"

namespace Varek::Net {

using namespace Http::GvgBattle;
using namespace Socket::GvgBattle;
using testing::ElementsAre;

struct GvgBattleWireTest : BattleWireFixture {
  // The player is member 5, with 30 of 100 SP, and has card 8.
  void GetInfo() {
    store.SetUserData({.userId = 5});
    // Both members begin with isAi at 1, so that a later 0 shows a real change. User 5 must stay
    // the first row, since Own() reads position 0.
    const GvgBattleGetInfoRes info{.guild = {{.guildDataId = 1}, {.guildDataId = 2}},
                                   .member = {{.userId = 5, .guildDataId = 1, .isAi = 1, .gvgSp = 30, .gvgSpMax = 100},
                                              {.userId = 9, .guildDataId = 2, .isAi = 1}},
                                   .card = {{.cardDataId = 8, .status = 1}}};
    Call(info, [](auto onSuccess) { GvgBattleApi::GetInfo(onSuccess); });
  }
  const GvgBattleGuildMemberRecord& Own() const { return *store.gvgBattleGuildMember.at(0); }

  GvgBattleDataManager& store = GvgBattleDataManager::Instance();
};

TEST_F(GvgBattleWireTest, AnswersAreStoredBeforeTheCallerHearsOfThem) {
  // The answer in GetInfo tells of no siege, so a value left from before has to go.
  store.gvgBattleSiege = MakePtr<GvgBattleSiegeValue>();
  GetInfo();
  EXPECT_FALSE(store.gvgBattleSiege);

  // 30 - 20 leaves 10 SP, and the answer's card 11 takes the place of card 8.
  Call(GvgBattleReloadDeckRes{.reloadDeckInfo = {20}, .card = {{.cardDataId = 11}}},
       [](auto onSuccess) { GvgBattleApi::ReloadDeck(onSuccess); });
  EXPECT_EQ(std::pair(Own().gvgSp, store.gvgBattleCard.at(0)->cardDataId), std::pair(10, 11));
  // Using 20 of the remaining 10 SP ends at 0, not at -10, and an answer without cards empties the
  // list.
  Call(GvgBattleChangeDeckPlayerRes{.deckChangeInfo = {.usedSp = 20}},
       [](auto onSuccess) { GvgBattleApi::ChangeDeckPlayer(2, onSuccess); });
  EXPECT_EQ(std::pair(Own().gvgSp, store.gvgBattleCard.size()), std::pair(0, size_t{0}));
  // An answer of 130 is held to the member's maximum of 100.
  Call(GvgBattleEndSpRecoveryRes{.gvgSp = 130}, [](auto onSuccess) { GvgBattleApi::EndSpRecovery(99, onSuccess); });
  EXPECT_EQ(Own().gvgSp, 100);

  // The refusal comes first: isAi is still 1 then, and only the accepted change makes it 0.
  for (const bool success : {false, true}) {
    Call(GvgBattleChangeAiModeRes{.success = success},
         [](auto onSuccess) { GvgBattleApi::ChangeAiMode(false, onSuccess); });
    EXPECT_EQ(Own().isAi, !success);
    Call(GvgBattleSendNotificationToGuildMemberRes{success},
         [](auto onSuccess) { GvgBattleApi::SendNotification(onSuccess); });
    EXPECT_EQ(store.gvgBattleGeneral->isNotificationSended, success);
  }

  std::vector<int> changed;
  Call(DeckCharacterStateRes{{{.userId = 5, .characterMstId = 3, .attack = 70}}}, [&](auto onSuccess) {
    // The callback gets the ids that were asked for, 5 and 9, though the answer has a row for 5
    // alone.
    GvgBattleApi::GetDeckCharacterState({5, 9}, [&changed, onSuccess](const auto& users, const auto& answer) {
      changed = users;
      onSuccess(answer);
    });
  });
  EXPECT_THAT(changed, ElementsAre(5, 9));
  EXPECT_EQ(Own().attack, 70);
}

TEST_F(GvgBattleWireTest, CommandsGoOutAndPushesComeInAlsoInTheNextBattle) {
  GetInfo();
  const auto& client = GvgBattleSocketClient::Instance();
  std::string heard;
  // Added once, before either connection: the listeners must outlast Close, and the repeated Open
  // must not make them hear a push twice.
  client->OnUserAct.Add([&](const auto&) { heard += "act "; });
  client->OnExitRoom.Add([&](const auto& exit) { heard += "exit" + std::to_string(exit.userId) + " "; });
  for (int battle = 0; battle < 2; battle++) {
    ReflectorConnector::Instance().Open(Deployment::Current().us.chatRelay);
    client->Close();  // without a connection of its own it leaves the relay alone
    client->Open("/march");
    client->Open("/march");
    ASSERT_TRUE(StepUntil([&] { return client->IsOpen(); }));
    if (battle == 0) client->Close();
  }

  GvgBattleReflectorRoom room("gvg", "7", client->Connection);
  room.SkillExecPlayer(8, 1, 1);  // too early
  // The card goes from 1 to 3 at once, although the room isn't joined yet and this command is not
  // among those sent below.
  EXPECT_EQ(store.gvgBattleCard.at(0)->status, 3);
  room.Connection->JoinRoom("7", "http://game/join");
  ASSERT_TRUE(StepUntil([&] { return room.HasJoinedRoom(); }));
  // An empty list sends nothing, while 3,1,3 keeps its order and its repeated rank. AttackPlayer
  // goes out as a multi attack on the one rank 2.
  room.AttackPlayerMulti({});
  room.AttackPlayerMulti({3, 1, 3});
  room.AttackPlayer(5, 2);
  room.SkillExecPlayer(501, 2, 3);
  room.ArtPreparePlayer(401);
  room.RecoveryPlayer();
  room.ChangePartySequence(9);
  room.ChangeDeckPlayer(12);
  room.AttackSiegePlayer();
  room.RecoverySiegePlayer();
  ASSERT_TRUE(StepUntil([&] { return Commands().size() >= 10; }));
  EXPECT_THAT(
      Commands(),
      ElementsAre("/join", "/json/gvg/attack_player_multi?enemyTargetMemberRanks=3,1,3&",
                  "/json/gvg/attack_player_multi?enemyTargetMemberRanks=2&",
                  "/json/gvg/skill_exec_player?cardDataId=501&ownTargetMemberRank=2&enemyTargetMemberRank=3&",
                  "/json/gvg/art_prepare_player?artId=401&", "/json/gvg/recovery_player",
                  "/json/gvg/change_party_sequence?targetUserId=9&", "/json/gvg/change_deck_player?deckDataId=12&",
                  "/json/gvg/attack_siege", "/json/gvg/recovery_siege_player"));

  std::string joined;
  room.OnJoinRoomMember.Add([&](const auto& member) { joined += std::to_string(member.userId); });
  // User 77 is not in the store, so only 9 is reported, and its isAi falls to 0.
  for (const int userId : {77, 9}) {
    const GvgBattleJoinRoomMemberRes member{.userId = userId};
    room.Connection->OnMemberJoinRoom("ben", Json::Object({{"room_id", "7"}, {"payload", ToJson(member).Write()}}));
  }
  EXPECT_EQ(joined, "9");
  EXPECT_EQ(store.gvgBattleGuildMember.at(1)->isAi, 0);

  host.Run([&] {
    relay.Push("7", "gvg_user_act", "ben", Common::BattleRelay::Encode(GvgBattleUserActRes(), {}));
    relay.Push("7", "gvg_exit_room", "ben", R"({"isSuccess": true, "userId": 9})");
  });
  // The exit is pushed last, so waiting for it gives the act its time as well.
  ASSERT_TRUE(StepUntil([&] { return heard.ends_with("exit9 "); }));
  EXPECT_EQ(heard, "act exit9 ");
  EXPECT_EQ(store.gvgBattleGuildMember.at(1)->isAi, 1);
}

}  // namespace Varek::Net
