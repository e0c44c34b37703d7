/*
 * Drives the client's half of a quest battle: made-up answers pass through QuestBattleApi into the
 * store, commands leave through QuestBattleReflectorRoom, and pushes reach the listeners of
 * QuestBattleSocketClient. Call takes the answer to give and the request that fetches it. The
 * store is one instance for the whole process, so each GetInfo in a test builds on what the
 * earlier ones left there, and their order is part of what is tested.
 */
#include <fmt/core.h>

#include "common/data/Rdb.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_battle/QuestBattleReflectorRoom.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"
#include "tests/standin/quest/BattleWireFixture.h"

namespace Varek::Net {

using namespace Http::QuestBattle;
using namespace Socket::QuestBattle;
using Members = Model::QuestBattle::QuestBattleMemberModelRepository;
using testing::ElementsAre;

struct QuestBattleWireTest : BattleWireFixture {
  void GetInfo(QuestBattleGetInfoRes info) {
    Call(std::move(info), [](auto onSuccess) { QuestBattleApi::GetInfo(onSuccess); });
  }

  QuestBattleDataManager& store = QuestBattleDataManager::Instance();
};

TEST_F(QuestBattleWireTest, SpReductionsLastAsLongAsTheirBattle) {
  // Cards 11 and 13 share 300 and so make one entry, card 12 with 500 makes another: two entries
  // for three cards.
  GetInfo({.questData = {.battleNum = 1}, .soloEventCardInfoList = {{{11, 300}, {12, 500}, {13, 300}}}});
  // The same battleNum without a list must leave the entries alone.
  GetInfo({.questData = {.battleNum = 1}});
  ASSERT_EQ(store.needSpChangeDataArray.size(), 2u);
  EXPECT_EQ(store.needSpChangeDataArray[0].permillage, 300);
  EXPECT_THAT(store.needSpChangeDataArray[0].cardDataIds, ElementsAre(11, 13));
  // This answer brings no list either, but another battleNum, and that alone must empty the
  // entries.
  GetInfo({.questData = {.battleNum = 2}});
  EXPECT_TRUE(store.needSpChangeDataArray.empty());
}

// Adds nothing to BaseController; it gives the test a scene whose controller
// BaseController::Instance() can return.
class WireScreen : public BaseController {};
SCENE("QuestBattleWire", WireScreen);

TEST_F(QuestBattleWireTest, ABattleIsReadAlsoWhenAnEffectOfItsEnemiesCannotBeHad) {
  Stage::Open();
  SceneManager::Load("QuestBattleWire", LoadMode::Replace);
  // The controller isn't there as soon as Load returns, so the test steps until it is.
  ASSERT_TRUE(StepUntil([] { return static_cast<bool>(BaseController::Instance()); }));
  // The record must be known before GetInfo, whose member refers to it by questEnemyMstId 3 and
  // thereby to two effects.
  Rdb::Instance().RegistrationDataAtLocalDB(
      Data::Mst::QuestEnemyMstRecord{.questEnemyMstId = 3, .appearEffectType = 1, .destroyEffectType = 2});
  GetInfo({.member = {{.userId = 900, .guildDataId = 2, .questEnemyMstId = 3}}});
  // The missing effect leaves no entry; that GetInfo comes to its end at all is the other half of
  // the test.
  EXPECT_TRUE(store.BossAppearEffectPrefabDic().empty());
}

TEST_F(QuestBattleWireTest, AnswersAreStoredBeforeTheCallerHearsOfThem) {
  Call(QuestBattleInitializeStageRes{.questRoomData = {{.battleNum = 4}}, .userData = {{.userId = 5}}},
       [](auto onSuccess) { QuestBattleApi::InitializeStage(1, 0, 0, 0, onSuccess); });
  EXPECT_EQ(store.QuestBattleRoom->battleNum, 4);

  // Member 5 bears the user id from the stage's answer and belongs to guild 1. The two of guild 2
  // are the enemies, listed in the order of the answer: 901 before 900, not sorted.
  GetInfo({.member = {{.userId = 901, .guildDataId = 2},
                      {.userId = 5, .guildDataId = 1, .questSp = 20, .questSpMax = 100},
                      {.userId = 900, .guildDataId = 2}}});
  EXPECT_THAT(store.AppearedEnemyUserIdList(), ElementsAre(901, 900));

  const DateTime end(2026, 5, 1, 10, 0, 0);
  // Even an answer with success = false must leave its end time in the store.
  Call(QuestBattleWaveStartRes{.success = false, .endTime = end},
       [](auto onSuccess) { QuestBattleApi::WaveStart(11, onSuccess); });
  EXPECT_EQ(store.QuestBattleGeneral->endTime, end);

  Call(QuestBattleReloadDeckRes{.reloadDeckInfo = {30}, .card = {{.cardDataId = 8}}},
       [](auto onSuccess) { QuestBattleApi::ReloadDeck(onSuccess); });
  EXPECT_EQ(store.QuestBattleCard.at(0)->cardDataId, 8);
  // The reload's answer doesn't mention questSp, yet the 20 from GetInfo must be gone.
  EXPECT_EQ(Members::FindOwn()->questSp, 0);
}

TEST_F(QuestBattleWireTest, CommandsGoOutAndPushesComeInUntilTheClientIsClosed) {
  ReflectorConnector::Instance().Open(Deployment::Current().us.chatRelay);
  const auto client = QuestBattleSocketClient::Create("/march");
  // While one client exists, a second Create yields one without a connection and doesn't take the
  // first one's place as Instance().
  EXPECT_FALSE(QuestBattleSocketClient::Create("/march")->Connection);
  EXPECT_EQ(QuestBattleSocketClient::Instance(), client);
  ASSERT_TRUE(StepUntil([&] { return client->IsOpen(); }));

  QuestBattleReflectorRoom room("quest_battle", "7", client->Connection);
  bool hasJoined = false;
  room.OnJoinRoomMe.Add([&](const QuestBattleJoinRoomMeRes& joined) { hasJoined = joined.showEffect; });
  room.UserRetire();  // too early
  room.Connection->JoinRoom("7", "http://game/join");
  ASSERT_TRUE(StepUntil([&] { return hasJoined; }));
  // No ranks, no command: the list below holds nothing for this call, nor for the retreat before
  // the join.
  room.AttackPlayerMulti({});
  room.AttackPlayerMulti({2, 1, 3});
  room.SkillExecPlayer(120, 2, 5);
  room.ArtPreparePlayer(401);
  room.QuestContinue();
  // Five are the join and the four commands after it that really go out.
  ASSERT_TRUE(StepUntil([&] { return Commands().size() >= 5; }));
  // Each parameter ends with "&", the last one too, and a command without parameters has no "?"
  // either.
  EXPECT_THAT(
      Commands(),
      ElementsAre("/join", "/json/quest_battle/attack_player_multi?enemyTargetMemberRanks=2,1,3&",
                  "/json/quest_battle/skill_exec_player?cardDataId=120&ownTargetMemberRank=2&enemyTargetMemberRank=5&",
                  "/json/quest_battle/art_prepare_player?artId=401&", "/json/quest_battle/quest_continue"));

  std::vector<std::string> heard;
  client->OnSystemScheduleInfo.Add([&](const auto&) { heard.push_back("situation"); });
  client->OnUserAct.Add([&](const auto&) { heard.push_back("act"); });
  client->OnQuestContinue.Add([&](const auto& push) { heard.push_back(fmt::format("continue {}", push.userId)); });
  // Closes the client from within its own event, while another push is still to come.
  client->OnUserRetire.Add([&](const auto&) { client->Close(); });
  QuestBattleSystemScheduleInfoRes situation;
  situation.questSituationHistory.emplace();
  situation.systemAiAct.emplace();
  situation.lethalArtHistory.emplace();
  host.Run([&] {
    const auto act = Common::BattleRelay::Encode(QuestBattleUserActRes(), {});
    relay.Push("7", "quest_user_act", "ben", act);
    relay.Push("7", "quest_system_schedule_info", "", Common::BattleRelay::Encode(situation, {}));
    // An unreadable payload must be dropped without keeping the next push of the same kind from
    // being heard.
    relay.Push("7", "quest_continue", "ben", "no JSON");
    relay.Push("7", "quest_continue", "ben", R"({"success": true, "userId": 6})");
    relay.Push("7", "quest_user_retire", "ben", "{}");
    // Comes after the retreat has closed the client; a second "act" in heard would show that it
    // still got through.
    relay.Push("7", "quest_user_act", "ben", act);
  });
  // Closing the client has to clear Instance() and close the connector as well.
  ASSERT_TRUE(
      StepUntil([] { return !QuestBattleSocketClient::Instance() && !ReflectorConnector::Instance().IsOpen(); }));
  EXPECT_THAT(heard, ElementsAre("act", "situation", "continue 6"));
}

// A push that had waited in a broken line brought the last wave back.
TEST_F(QuestBattleWireTest, ALateSituationChangesNothing) {
  const auto client = MakePtr<QuestBattleSocketClient>();
  std::vector<int> heard;
  client->OnSystemScheduleInfo.Add([&](const QuestBattleSystemScheduleInfoRes& push) {
    heard.push_back(push.questSituationHistory->questHistoryId);
  });
  // The id counts calls, not accepted pushes, so heard shows which of the five came through. The
  // lambda is mutable because it keeps the count itself.
  auto push = [&, id = 0](int wave, int second) mutable {
    QuestBattleSystemScheduleInfoRes situation;
    auto& history = situation.questSituationHistory.emplace();
    history.questHistoryId = ++id;
    history.questData = {.currentWaveNum = wave};
    history.general = {DateTime(2026, 5, 1, 10, 0, second)};
    situation.systemAiAct.emplace();
    situation.lethalArtHistory.emplace();
    // The payload is a JSON string inside a JSON text, hence the quotation marks around the
    // encoded situation.
    const Json text =
        Json::Object({{"from_uuid", ""}, {"payload", "\"" + Common::BattleRelay::Encode(situation, {}) + "\""}});
    client->OnQuestSystemScheduleInfo(text.Write());
  };
  GetInfo({.questData = {.currentWaveNum = 1}});
  push(1, 10);
  // Second 9 lies before second 10, which was already heard, so id 2 is dropped.
  push(1, 9);
  push(1, 11);
  GetInfo({.questData = {.currentWaveNum = 2}});
  // Later than all before it, but of wave 1 when the store is already at wave 2: id 4 is dropped,
  // and the wave must not go back.
  push(1, 12);
  // Second 5 is earlier than second 11 of wave 1, yet id 5 counts, as it belongs to the current
  // wave.
  push(2, 5);
  EXPECT_THAT(heard, ElementsAre(1, 3, 5));
  EXPECT_EQ(store.QuestBattle->currentWaveNum, 2);
}

TEST_F(QuestBattleWireTest, AJoinerReplacesWhoeverOfThePartyHoldsTheRankNow) {
  GetInfo({.member = {{.userId = 900, .guildDataId = 2, .memberRank = 2},
                      {.userId = 70, .guildDataId = 1, .memberRank = 2}}});
  QuestBattleReflectorRoom room("quest_battle", "7", MakePtr<ReflectorConnection>());
  // 5 takes the rank from 70, and 6 takes it from 5. 6 joins again and must not retire himself;
  // then 5 returns and must no longer count as retired.
  for (const int userId : {5, 6, 6, 5}) {
    const QuestBattleJoinRoomMemberRes joined{.member = {.userId = userId, .guildDataId = 1, .memberRank = 2}};
    room.Connection->OnMemberJoinRoom("ben", Json::Object({{"room_id", "7"}, {"payload", ToJson(joined).Write()}}));
    const auto party = Members::FindOwnByInBattle();
    ASSERT_EQ(party.size(), 1u);
    EXPECT_EQ(party[0]->userId, userId);
    EXPECT_FALSE(party[0]->isRetire);
  }
  // Enemy 900 has rank 2 as well, but belongs to the other guild and stays.
  EXPECT_FALSE(Members::FindByUserId(900)->isRetire);
  // Those replaced remain in the store as members: 900, 70, 5 and 6. Joining again adds no second
  // entry.
  EXPECT_EQ(store.QuestBattleGuildMember.size(), 4u);
}

}  // namespace Varek::Net
