/*
 * Feeds hand-made battle pushes to QuestBattleSocketClient and checks both the records it hands to
 * its listeners and the changes it makes in QuestBattleDataManager. Tokens composes the binary
 * stream, Situation strings a whole schedule push together from it, and AsEvent turns that into
 * what the client receives. The fixture fills the store with known values and collects the
 * schedule pushes heard, so a test can compare both ends. Many numeric fields carry their own
 * place in the record as their value, so a field read from the wrong place shows itself.
 */
#include "engine/data/Bytes.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"
#include "tests/game/BattlePushes.h"

namespace Varek::Net::Socket::QuestBattle {
namespace {

using namespace Common::BattleRelay;

// Run(a, b) goes on with the numbers a to b, so a builder starts it at the place after the fields
// it wrote by hand. ArtEffect writes 1 to 3, has "Storm" at place 4 and goes on with 5. The 1 in
// front of a record isn't one of its fields.
struct Tokens : PushTokens<Tokens> {
  // last is the place of the final field: 18 takes in both decoration fields, 16 ends just before
  // them.
  Tokens& Member(int userId, int last = 18) { return (*this)({1, userId}).Run(2, last); }
  Tokens& NewForm(int userId) { return (*this)({1, userId})("Dragon").Run(3, 15); }
  Tokens& ArtEffect() { return (*this)({1, 1, 2, 3})("Storm").Run(5, 12); }
};

// The order of the calls is the order of reading: history id 77, quest, time, guilds, members,
// lethal art, arts, the AI's act and the two art histories. A list begins with its count, like the
// 2 before the members. One token too many or too few shifts whatever follows it.
Tokens Situation(int memberFields = 18) {
  Tokens tokens;
  tokens({1, 1, 77})({1}).Run(1, 6)({1, 60})({1, 1}).Run(1, 4);
  tokens({2}).Member(5, memberFields).Member(900, memberFields);
  tokens({1}).Run(1, 13)({1, 1, 401, 2})("Storm").Run(4, 6);
  // One influence of 14 numbers; the 0 is the count of an empty list of changed members.
  tokens({1, 1, 1}).Run(1, 14)({0});
  // User 5 gets a new form from an art and user 900 from a lethal art, so the store shows which of
  // the two was taken.
  tokens({1, 1}).ArtEffect()({1}).NewForm(5);
  tokens({1, 1}).ArtEffect()({1}).NewForm(900);
  return tokens;
}

}  // namespace

struct QuestBattlePushTest : testing::Test {
  QuestBattlePushTest() {
    ContentsBlocker::Instance().Initialize(R"({"BattleDecoratio": true})");
    // auraLevel starts at 9 because the push has no such field: what becomes of it shows how the
    // store treats values that weren't sent.
    store.QuestBattle = MakePtr<QuestBattleValue>(QuestBattleValue{.isRare = 1, .auraLevel = 9});
    store.QuestBattleGeneral = MakePtr<QuestBattleGeneralValue>();
    // Situation speaks of users 5 and 900 but not of 6, whose record shows that members who aren't
    // named keep their values.
    for (const int userId : {5, 6, 900})
      store.QuestBattleGuildMember.push_back(MakePtr<QuestBattleMemberRecord>(
          QuestBattleMemberRecord{.userId = userId, .maxModeChangeNum = 2, .hp = 100, .magicAttack = 50}));
    for (const int side : {1, 2}) {
      store.QuestBattleGuild.push_back(MakePtr<QuestBattleGuildRecord>(QuestBattleGuildRecord{.guildDataId = side}));
      store.QuestBattleArt.push_back(MakePtr<QuestBattleArtRecord>(QuestBattleArtRecord{.guildDataId = side}));
    }
    client.OnSystemScheduleInfo.Add([this](const auto& push) { heard.push_back(push); });
  }
  // The index follows the order of the constructor: 0 is user 5, 1 is user 6, 2 is user 900.
  const QuestBattleMemberRecord& Member(size_t index) const { return *store.QuestBattleGuildMember.at(index); }

  QuestBattleDataManager& store = QuestBattleDataManager::Instance();
  QuestBattleSocketClient client;
  std::vector<QuestBattleSystemScheduleInfoRes> heard;
};

TEST_F(QuestBattlePushTest, EveryFieldHasItsPlaceOnTheWire) {
  client.OnQuestSystemScheduleInfo(Situation().AsEvent());
  ASSERT_EQ(heard.size(), 1u);
  const auto& push = heard[0];
  const auto& situation = *push.questSituationHistory;
  // Both kinds of art effect have the same layout; the name of the third field alone differs.
  const auto artEffect = [](const char* flag) {
    return fmt::format(
        "artMstId guildDataId {} - startTime endTime questHistoryId actionUserId receivedUserId "
        "receivedGuildDataId actionFlag actionValue",
        flag);
  };
  // The position of a name in its list is the value its field must hold: hp is the fourth field of
  // a member, so it must be 4. A dash passes over a place that holds a user id or a text instead.
  for (const auto& [record, order] : std::vector<std::pair<Json, std::string>>{
           {ToJson(*situation.questData),
            "currentWaveNum currentQuestWaveMstId isRare battleStatus result continueCount"},
           {ToJson(situation.guild.at(0)), "guildDataId comboCount comboCurrentUserId lethalArtCount"},
           {ToJson(situation.member.at(1)),
            "- guildDataId modeType hp questSp maxHp questSpMax isNoDamage isAi isAuto attackEffectLevel "
            "defenceEffectLevel magicAttackEffectLevel magicDefenceEffectLevel enemyTargetMemberRank "
            "ownTargetMemberRank battleDecorationBody battleDecorationIcon"},
           {ToJson(*situation.lethalArt),
            "lethalArtMstId artCount successArtMstId failureArtMstId lethalArtMethodMstId status needCount "
            "startPreEffectTime startPrepareTime endPrepareTime winGuildDataId startTime endTime"},
           {ToJson(situation.art.at(0)), "- guildDataId - startTime endTime initiator"},
           {ToJson(push.systemAiAct->influence.at(0)),
            "questHistoryId actionUserId actionGuildDataId receivedUserId receivedGuildDataId actionType usedSp "
            "cardMstId skillMstId attackType modeChange killed actionFlag actionValue"},
           {ToJson(push.artHistory->artInfluence.at(0)), artEffect("artActionFlag")},
           {ToJson(push.lethalArtHistory->lethalArtInfluence.at(0)), artEffect("lethalArtActionFlag")},
           {ToJson(push.artHistory->modeChangeMember.at(0)),
            "- - guildDataId roleType memberRank hp questSp attack defence magicAttack magicDefence maxHp "
            "questEnemyMstId modeType maxModeChangeNum"}})
    SeePlaces(record, order);
  // Writing the record again must give as many bytes as the tokens had, so no part of the stream
  // was skipped on the way in.
  EXPECT_EQ(FlatWriter::Write(push, IsSwitchedOn).size(), Situation().bytes.size());
}

// Names no field itself, unlike the lists above: filled records are sent through and compared with
// what arrives by way of the store's record types.
TEST_F(QuestBattlePushTest, ANewFieldOfAGuildOrMemberIsNotForgotten) {
  QuestBattleSystemScheduleInfoRes push;
  auto& sent = push.questSituationHistory.emplace();
  sent.guild = {Filled<QuestBattleSituationGuildData>()};
  sent.member = {Filled<QuestBattleSituationGuildMemberData>()};
  const auto arrived = SentWithAllContents(push).questSituationHistory.value();
  SeeNoFieldLost<QuestBattleGuildRecord>(sent.guild[0], arrived.guild.at(0));
  SeeNoFieldLost<QuestBattleMemberRecord>(sent.member[0], arrived.member.at(0));
}

TEST_F(QuestBattlePushTest, ASituationChangesTheStoreInPlace) {
  client.OnQuestSystemScheduleInfo(Situation().AsEvent());
  EXPECT_EQ(store.questHistoryId, 77);
  const auto& quest = *store.QuestBattle;
  // continueCount comes from place 6 of the quest; auraLevel falls from 9 to 0 since it wasn't
  // sent.
  EXPECT_EQ(std::tuple(quest.continueCount, quest.isRare, quest.auraLevel), std::tuple(6, 1, 0));
  // The time was sent as 60 seconds after the start of 1970, which is 9:01 in a zone nine hours
  // ahead of UTC.
  EXPECT_EQ(store.QuestBattleGeneral->time, DateTime(1970, 1, 1, 9, 1, 0));
  EXPECT_EQ(std::pair(store.QuestBattleGuild[0]->comboCount, store.QuestBattleGuild[1]->comboCount), std::pair(2, 0));
  EXPECT_EQ(std::pair(store.QuestBattleArt[0]->artMstId, store.QuestBattleArt[1]->artMstId), std::pair(0, 401));
  // The new form that an art brings is passed over; that of a lethal art is taken.
  EXPECT_EQ(std::tuple(Member(0).hp, Member(0).name, Member(0).battleDecorationIcon), std::tuple(4, "", 18));
  EXPECT_EQ(Member(1).hp, 100);
  // The form sets hp to 6, its place, over the 4 from the member list. Its own maxModeChangeNum,
  // 15, isn't taken, so the 2 of the fixture stays.
  EXPECT_EQ(std::tuple(Member(2).hp, Member(2).name, Member(2).magicAttack, Member(2).maxModeChangeNum),
            std::tuple(6, "Dragon", 0, 2));
}

TEST_F(QuestBattlePushTest, MembersAreShorterWithoutDecorations) {
  // Replaces the setting made in the constructor. Without it a member ends at place 16; a reader
  // that still looked for decorations would take the start of the next member for them.
  ContentsBlocker::Instance().Initialize("{}");
  client.OnQuestSystemScheduleInfo(Situation(16).AsEvent());
  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(std::pair(Member(0).ownTargetMemberRank, Member(0).battleDecorationBody), std::pair(16, 0));
}

TEST_F(QuestBattlePushTest, WhatCannotBeReadChangesNothing) {
  // cut lacks its last byte. huge begins with a whole record and what follows a record isn't read,
  // so its size alone, one byte over the limit, has it refused.
  Tokens cut = Situation(), huge = Situation();
  cut.bytes.pop_back();
  huge.bytes.resize(MaxStreamSize + 1);
  for (const auto& event : std::vector<std::optional<std::string>>{
           std::nullopt, "no JSON", "{}", R"({"payload": 5})", R"({"payload": "no Base64!"})", R"({"payload": "AAAA"})",
           cut.AsEvent(), huge.AsEvent(), Tokens()({0}).AsEvent()})
    client.OnQuestSystemScheduleInfo(event);
  // A refused push must reach neither the listeners nor the store.
  EXPECT_TRUE(heard.empty());
  EXPECT_EQ(Member(0).hp, 100);

  // What follows the record isn't read; here it brings slashes into the Base64.
  const auto payload = ToPayload(Situation().bytes + RandomBytes(4096));
  // JSON lets a slash be written with a backslash before it, so the escapes must be undone before
  // the Base64 is decoded. Quotes and backslashes are put in by hand to get this form.
  client.OnQuestSystemScheduleInfo(Json::Object({{"payload", '"' + Replace(payload, "/", "\\/") + '"'}}).Write());
  EXPECT_EQ(heard.size(), 1u);
}

TEST_F(QuestBattlePushTest, AnActChangesFormsButNoHp) {
  int effects = 0;
  client.OnUserAct.Add([&](const QuestBattleUserActRes& act) { effects += act.influence.size(); });
  // User 900 acts on user 5 with an actionValue of 14, and two new forms follow. hp stays at 100
  // all the same: the effects go to the listener. User 901 isn't in the store and must not be
  // added to it.
  client.OnQuestUserAct(Tokens()({1, 1, 1, 1, 900, 2, 5}).Run(5, 14)({2}).NewForm(900).NewForm(901).AsEvent());
  EXPECT_EQ(effects, 1);
  EXPECT_EQ(Member(0).hp, 100);
  EXPECT_EQ(Member(2).questEnemyMstId, 13);
  EXPECT_EQ(store.QuestBattleGuildMember.size(), 3u);
}

}  // namespace Varek::Net::Socket::QuestBattle
