/*
 * Feeds battle pushes to the socket client, as wire tokens or as ready structures, and checks what
 * listeners hear and what changes in the shared GvgBattleDataManager. A situation is read in a
 * fixed order of fields, checked against the time of the last one, written into the records the
 * store already holds, and passed on. Acts are only passed on, and an exit hands the member to the
 * computer. The order of tokens in Situation must match the order in which the client reads them.
 */
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "tests/game/BattlePushes.h"

namespace Varek::Net::Socket::GvgBattle {
namespace {

using namespace Data::GvgBattle;
using Common::BattleRelay::IsSwitchedOn;

struct Tokens : PushTokens<Tokens> {
  // The first three tokens lead into the list, and then come the twelve fields. Each holds its own
  // place as its value, except the fourth, which is a text.
  Tokens& ArtEffect() { return (*this)({1, 1, 1, 1, 2, 3})("Storm").Run(5, 12); }
};

// The optional contents are cut off the two guilds and the two members.
Tokens Situation(int guildFields = 9, int memberFields = 25) {
  // Values are chosen to equal their places, so a swapped pair of fields shows at once. A leading
  // 1 says that a part is present, and a list has its count in front: {2} announces the two
  // guilds.
  Tokens tokens;
  tokens({1, 1, 77})({1, 1})({1, 60})({2});
  for (const int guildDataId : {1, 2}) {
    tokens({1, guildDataId}).Run(2, std::min(guildFields, 8));
    // The ninth field and the list of one eternal art (1, 2, 3) belong to optional contents, so
    // they are sent or left out together.
    if (guildFields == 9) tokens({9, 1, 1, 1, 2, 3});
  }
  tokens({2});
  for (const int userId : {5, 900}) tokens({1, userId}).Run(2, memberFields);
  tokens({1, 1, 401, 2})("Storm").Run(4, 6);
  tokens({1, 1}).Run(1, 4);
  tokens({1}).Run(1, 11)({1}).Run(1, 5);
  tokens.ArtEffect().ArtEffect()({1, 1, 1}).Run(1, 11);
  return tokens;
}

// Holds nothing but a time and one member's hp, enough to see whether a situation was taken or
// dropped.
GvgBattleSystemScheduleInfoRes At(int second, int hp) {
  GvgBattleSystemScheduleInfoRes push;
  auto& situation = push.gvgSituationHistory.emplace();
  situation.general.emplace().time = DateTime(2026, 12, 26, 21, 0, second);
  situation.member = {{.userId = 5, .hp = hp}};
  return push;
}

}  // namespace

struct GvgBattlePushTest : testing::Test {
  GvgBattlePushTest() {
    // The switches are shared by the whole process and decide how many fields are read. They are
    // set for every test, as one test below turns them off.
    ContentsBlocker::Instance().Initialize(R"({"BattleDecoratio": true, "ColosseumV2": true, "EternalArt": true})");
    store.gvgBattle = MakePtr<GvgBattleValue>();
    store.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>();
    // Members 5 and 6 and guilds 1 and 3 meet a situation that speaks of 5 and 900 and of 1 and 2.
    // So there is always one record that matches and one that the push does not mention.
    for (const int userId : {5, 6})
      store.gvgBattleGuildMember.push_back(MakePtr<GvgBattleGuildMemberRecord>(
          GvgBattleGuildMemberRecord{.userId = userId, .guildDataId = 1, .hp = 100}));
    for (const int guildDataId : {1, 3})
      store.gvgBattleGuild.push_back(
          MakePtr<GvgBattleGuildRecord>(GvgBattleGuildRecord{.guildDataId = guildDataId, .point = 50}));
    store.gvgBattleArt = {MakePtr<GvgBattleArtRecord>(GvgBattleArtRecord{.guildDataId = 2}),
                          MakePtr<GvgBattleArtRecord>(GvgBattleArtRecord{.guildDataId = 1, .artMstId = 7})};
    // Keeps a copy of each push that gets through, so the size of heard tells whether one was
    // dropped.
    client.OnSystemScheduleInfo.Add([this](const auto& push) { heard.push_back(push); });
  }
  const GvgBattleGuildMemberRecord& Member(size_t index) const { return *store.gvgBattleGuildMember.at(index); }

  GvgBattleDataManager& store = GvgBattleDataManager::Instance();
  GvgBattleSocketClient client;
  std::vector<GvgBattleSystemScheduleInfoRes> heard;
};

TEST_F(GvgBattlePushTest, EveryFieldHasItsPlaceOnTheWire) {
  client.OnGvgSystemScheduleInfo(Situation().AsEvent());
  ASSERT_EQ(heard.size(), 1u);
  const auto& push = heard[0];
  const auto& situation = *push.gvgSituationHistory;
  // Both kinds of art effect have the same layout and differ only in the name of their flag.
  const auto artEffect = [](const char* flag) {
    return fmt::format(
        "artMstId guildDataId {} - startTime endTime gvgHistoryId actionUserId receivedUserId receivedGuildDataId "
        "actionFlag actionValue",
        flag);
  };
  // Each string lists the fields in wire order, and a field must hold the number of its place: hp
  // is the sixth of a member, so it is 6. A dash stands for a place whose value is something else,
  // such as the user id 900.
  for (const auto& [record, order] : std::vector<std::pair<Json, std::string>>{
           {ToJson(situation.guild.at(0)),
            "guildDataId point - comboCount comboCurrentUserId enableCombo48 combo48EndTime ultimateArtCount "
            "siegeWinCount"},
           {ToJson(situation.guild.at(1).eternalArt.at(0)), "artMstId count endTime"},
           {ToJson(situation.member.at(1)),
            "- guildDataId partySequence memberRank deckId hp gvgSp maxHp gvgSpMax isAi aiModeStatus isParticipating "
            "attackEffect magicAttackEffect defenceEffect magicDefenceEffect attackEffectLevel defenceEffectLevel "
            "magicAttackEffectLevel magicDefenceEffectLevel enemyTargetMemberRank ownTargetMemberRank "
            "deckChangeAvailableTime battleDecorationBody battleDecorationIcon"},
           {ToJson(situation.art.at(0)), "- guildDataId - startTime endTime initiator"},
           {ToJson(situation.counterFlag.at(0)), "level guildDataId startTime endTime"},
           {ToJson(*situation.ultimateArt),
            "artCount artMstId ultimateArtMethodMstId status needCount startPreEffectTime startPrepareTime "
            "endPrepareTime winGuildDataId startTime endTime"},
           {ToJson(*situation.siege), "guildDataId hp maxHp startTime endTime"},
           {ToJson(push.artHistory->artInfluence.at(0)), artEffect("artActionFlag")},
           {ToJson(push.ultimateArtHistory->ultimateArtInfluence.at(0)), artEffect("ultimateArtActionFlag")},
           {ToJson(push.systemAiAct->influence.at(0)),
            "gvgHistoryId actionUserId receivedUserId actionType usedSp cardMstId skillMstId attackType killed "
            "actionFlag actionValue"}})
    SeePlaces(record, order);
  // Has a dash in the list above, so its place is checked here.
  EXPECT_EQ(situation.guild.at(0).pointRate, 3);
}

TEST_F(GvgBattlePushTest, ANewFieldOfAGuildOrMemberIsNotForgotten) {
  GvgBattleSystemScheduleInfoRes push;
  auto& sent = push.gvgSituationHistory.emplace();
  sent.guild = {Filled<GvgBattleSituationGuildData>()};
  sent.member = {Filled<GvgBattleSituationGuildMemberData>()};
  // Sends the filled push over the wire with the contents on, so the records below are compared
  // with what really arrives.
  const auto arrived = SentWithAllContents(push).gvgSituationHistory.value();
  SeeNoFieldLost<GvgBattleGuildRecord>(sent.guild[0], arrived.guild.at(0));
  SeeNoFieldLost<GvgBattleGuildMemberRecord>(sent.member[0], arrived.member.at(0));
}

TEST_F(GvgBattlePushTest, ASituationChangesTheStoreInPlace) {
  // Held from before the push, to prove that the same record is changed and not replaced. Whoever
  // keeps a pointer to it sees the new hp.
  const auto member = store.gvgBattleGuildMember[0];
  client.OnGvgSystemScheduleInfo(Situation().AsEvent());
  EXPECT_EQ(store.gvgBattle->siegeMode, 1);
  // The wire's 60 is seconds since 1970 in UTC, and the store keeps Japan's time, nine hours
  // ahead: 09:01.
  EXPECT_EQ(store.gvgBattleGeneral->time, DateTime(1970, 1, 1, 9, 1, 0));
  EXPECT_EQ(std::tuple(member->hp, member->guildDataId, Member(1).hp), std::tuple(6, 1, 100));
  EXPECT_EQ(std::pair(store.gvgBattleGuild[0]->point, store.gvgBattleGuild[1]->point), std::pair(2, 50));
  ASSERT_EQ(store.gvgBattleArt.size(), 2u);
  // The art of guild 2 was overwritten in its own place, and guild 1, which the push leaves out,
  // keeps art 7.
  EXPECT_EQ(std::pair(store.gvgBattleArt[0]->artMstId, store.gvgBattleArt[1]->artMstId), std::pair(401, 7));
  EXPECT_EQ(std::tuple(store.gvgBattleCounterFlag.size(), store.gvgBattleSiege->hp, store.gvgBattleUltimateArt->status),
            std::tuple(1u, 2, 4));

  // One that lacks parts leaves the battle without a siege, and everything else as it is.
  GvgBattleSystemScheduleInfoRes bare;
  bare.gvgSituationHistory.emplace();
  client.OnGvgSystemScheduleInfoForReplay(bare);
  EXPECT_EQ(heard.size(), 2u);
  // A missing siege or ultimate art means that there is none now, so both are cleared. For the
  // other parts, missing means unchanged.
  EXPECT_FALSE(store.gvgBattleSiege || store.gvgBattleUltimateArt);
  EXPECT_EQ(std::pair(member->hp, store.gvgBattle->siegeMode), std::pair(6, 1));
}

TEST_F(GvgBattlePushTest, ContentsThatAreSwitchedOffAreNotOnTheWire) {
  ContentsBlocker::Instance().Initialize("{}");
  // Guilds end after 8 fields and members after 23, without the decorations.
  client.OnGvgSystemScheduleInfo(Situation(8, 23).AsEvent());
  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(heard[0].gvgSituationHistory->guild.at(1).siegeWinCount, 0);
  // The siege comes after both lists on the wire, so a right value here shows that the reader did
  // not lose its place by expecting the absent fields.
  EXPECT_EQ(heard[0].gvgSituationHistory->siege->hp, 2);
}

TEST_F(GvgBattlePushTest, ALateSituationChangesNothing) {
  client.OnGvgSystemScheduleInfoForReplay(At(10, 40));
  // One second older than the last one, so it is neither stored nor passed on: hp stays 40 and
  // nothing more is heard.
  client.OnGvgSystemScheduleInfoForReplay(At(9, 70));
  EXPECT_EQ(std::pair(heard.size(), Member(0).hp), std::pair(size_t{1}, 40));
  // An equal time is not late, as several situations can share a second.
  client.OnGvgSystemScheduleInfoForReplay(At(10, 30));
  EXPECT_EQ(Member(0).hp, 30);

  // The clock of a replay runs ahead of the situations.
  store.gvgBattleGeneral->ReplayUpdateTime(DateTime(2026, 12, 26, 21, 0, 12));
  // Second 11 lies behind the clock at 12 but after the last situation at 10. It is taken, so the
  // comparison must not use the clock.
  client.OnGvgSystemScheduleInfoForReplay(At(11, 20));
  EXPECT_EQ(Member(0).hp, 20);

  // Another battle, or the same one from its beginning.
  store.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>();
  // With a new general record the remembered time no longer holds, and second 5 is taken after 11.
  client.OnGvgSystemScheduleInfoForReplay(At(5, 90));
  EXPECT_EQ(Member(0).hp, 90);
}

TEST_F(GvgBattlePushTest, AnActChangesNothingAndWhoLeavesIsLedByTheComputer) {
  int effects = 0;
  client.OnUserAct.Add([&](const GvgBattleUserActRes& act) { effects += act.influence.size(); });
  // Three entries are announced, and the 0 marks the second as absent. It still takes its place in
  // the list, which is why three effects are counted.
  client.OnGvgUserAct(Tokens()({1, 3, 1}).Run(1, 11)({0, 1}).Run(1, 11).AsEvent());
  // An act that is absent altogether adds no effects and must not disturb the client.
  client.OnGvgUserAct(Tokens()({0}).AsEvent());
  EXPECT_EQ(std::pair(effects, Member(0).hp), std::pair(3, 100));

  std::string left;
  client.OnExitRoom.Add([&](const GvgBattleExitRoomMeRes& exit) { left += std::to_string(exit.userId); });
  // The exit message is JSON inside JSON, with the inner document as a text. User 77 is not in the
  // store, and the last payload cannot be read, so listeners hear of neither.
  for (const char* payload : {R"({"userId": 5})", R"({"userId": 77})", "no JSON"})
    client.OnGvgExitRoom(Json::Object({{"payload", payload}}).Write());
  client.OnGvgExitRoom("{}");
  // The ids are joined as text, so any further exit would show up behind the 5.
  EXPECT_EQ(left, "5");
  EXPECT_EQ(std::pair(Member(0).isAi, Member(1).isAi), std::pair(1, 0));
}

}  // namespace Varek::Net::Socket::GvgBattle
