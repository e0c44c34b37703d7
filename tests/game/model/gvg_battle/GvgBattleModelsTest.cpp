/*
 * Checks the guild battle models on top of GvgBattleDataManager, the one store that they all read.
 * The fixture loads a small recorded battle into it; the tests then change the store's records
 * directly or through their load methods, and look the models up again. Covered are the view of
 * both guilds, replays, members and their SP, cards, arts and the decoding of documents. As the
 * store is a singleton, its state outlives a single test.
 */
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/gvg_replay/GvgReplayBattleContext.h"
#include "game/data/user/UserDataRecord.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/firestore/DocumentDecoder.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::GvgBattle {

using Battle = GvgBattleModelRepository;
using Guilds = GvgBattleGuildModelRepository;
using Members = GvgBattleGuildMemberModelRepository;
using Mode = GvgBattleSiegeMode;
using GvgReplayBattleContext = Data::GvgReplay::GvgReplayBattleContext;

// Guild 10, with the player 1 and with 2, fights guild 20 with 3. All are in front.
struct GvgBattleModelsTest : TablesFixture {
  GvgBattleModelsTest() {
    ContentsBlocker::Instance().Initialize(R"({"GvgRecord": true, "ColosseumV2": true})");
    // This makes player 1 the user, which is how FindOwn() and IsOwn() tell the own member.
    Store<Data::User::UserDataRecord>({{.userId = 1}});
    // Rows that an earlier test left in the singleton have to go before the new battle is loaded.
    store.Clear();
    context = {.gvgData = {{.gvgDataId = 5, .ownGuildDataId = 10, .enemyGuildDataId = 20, .siegeMode = 1}},
               .general = {{.time = noon, .startTime = noon - hour, .timeLimit = noon + hour}},
               .guild = {{.guildDataId = 10, .side = 1}, {.guildDataId = 20, .side = 2}},
               .guildShip = {{.guildDataId = 20, .shipPartsBodyMstId = 7}},
               .member = {Member(1, 10, 1), Member(2, 10, 2), Member(3, 20, 1)},
               .art = {{.guildDataId = 10}, {.guildDataId = 20}},
               .siege = {{.guildDataId = 10, .hp = 300, .maxHp = 500}}};
    store.SetGvgBattleDataForReplay(context);
  }
  static GvgBattleGuildMemberRecord Member(int userId, int guildDataId, int rank) {
    return {.userId = userId,
            .guildDataId = guildDataId,
            .partySequence = 1,
            .memberRank = rank,
            .hp = 100,
            .gvgSp = 30,
            .gvgSpMax = 100};
  }

  GvgReplayBattleContext context;
  GvgBattleDataManager& store = GvgBattleDataManager::Instance();
};

// The battle's own mode doesn't say who attacks: the siege does.
TEST_F(GvgBattleModelsTest, OneGuildAttacksTheShipOfTheOther) {
  struct Case {
    Mode battle, attacker, other;
  };
  // The siege row belongs to guild 10, so that guild attacks even where the battle's mode is
  // Recovery. Field and Transition hold for both guilds alike.
  for (const auto& [battle, attacker, other] : {Case{Mode::Field, Mode::Field, Mode::Field},
                                                {Mode::Siege, Mode::Siege, Mode::Recovery},
                                                {Mode::Recovery, Mode::Siege, Mode::Recovery},
                                                {Mode::Transition, Mode::Transition, Mode::Transition}}) {
    store.gvgBattle->siegeMode = static_cast<int>(battle);
    EXPECT_EQ(Guilds::FindOwn().SiegeMode(), attacker);
    EXPECT_EQ(Guilds::FindEnemy().SiegeMode(), other);
  }
  store.gvgBattle->siegeMode = static_cast<int>(Mode::Siege);
  // Only the ship under attack has HP here. The attacker's stays 0 whatever is set, while the
  // enemy takes the 250.
  Guilds::FindOwn().SetSiegeHp(1);
  Guilds::FindEnemy().SetSiegeHp(250);
  EXPECT_EQ(Guilds::FindOwn().SiegeHp(), 0);
  EXPECT_EQ(Guilds::FindEnemy().SiegeHp(), 250);

  // Without a siege nobody attacks, so the mode falls back to Field although the battle itself
  // still says Siege.
  store.gvgBattleSiege = nullptr;  // a situation may lack it
  EXPECT_EQ(Guilds::FindEnemy().SiegeMode(), Mode::Field);
  EXPECT_EQ(Guilds::FindEnemy().SiegeHp(), 0);
}

TEST_F(GvgBattleModelsTest, WhoWatchesTheOtherGuildSeesItOnTheLeft) {
  const auto situation = [&](Mode mode) {
    // The mode has to come in through LoadSituation(), as that is where it is turned round for a
    // watcher. Writing the field directly would skip this.
    store.gvgBattle->LoadSituation({.siegeMode = static_cast<int>(mode)});
    return static_cast<Mode>(store.gvgBattle->siegeMode);
  };
  EXPECT_EQ(situation(Mode::Siege), Mode::Siege);
  store.SetOwnGuildFixedSide(20);
  // The call names the guild to be shown as the own one; it doesn't toggle, so a second call must
  // not swap the sides back.
  store.SetOwnGuildFixedSide(20);  // it is the own one by now
  EXPECT_EQ(Battle::FindCurrent().OwnGuildDataId(), 20);
  EXPECT_TRUE(Members::FindByUserId(3).IsLhs() && Members::FindByUserId(3).IsOurSide());
  EXPECT_EQ(situation(Mode::Siege), Mode::Recovery);
  EXPECT_EQ(situation(Mode::Recovery), Mode::Siege);
  EXPECT_EQ(situation(Mode::Transition), Mode::Transition);
  // With nothing enabled in ContentsBlocker the mode is stored as it came, even though the sides
  // are still exchanged.
  ContentsBlocker::Instance().Initialize("{}");
  EXPECT_EQ(situation(Mode::Siege), Mode::Siege);
}

// A seek in a replay begins again with the same recording.
TEST_F(GvgBattleModelsTest, WhatIsPlayedChangesNoRecording) {
  // From here on there are three sets of members: the recording in context, the defaults copied
  // now, and the live ones. Only the live ones may change in play.
  store.SetDefaultMemberDeepCopy();
  Members::FindByUserId(1)->hp = 0;
  store.gvgBattleArt[0]->Load({.guildDataId = 10, .artMstId = 8, .startTime = noon});
  // An art of guild 10 that arrives at the enemy's row must not show up as the enemy's art.
  store.gvgBattleArt[1]->Load({.guildDataId = 10, .artMstId = 8});
  EXPECT_EQ(Guilds::FindOwn().ArtMstId(), 8);
  EXPECT_EQ(Guilds::FindEnemy().ArtMstId(), 0);
  EXPECT_EQ(context.member[0].hp, 100);
  EXPECT_EQ(context.art[0].artMstId, 0);
  EXPECT_EQ(store.gvgBattleGuildMemberDefault[0]->hp, 100);

  store.deckChangeInfo = {{.usedSp = 20}};
  // Clear() empties the battle, its guilds and its members, but keeps the defaults and the deck
  // change, which are still needed when the replay starts again.
  store.Clear();
  EXPECT_FALSE(Battle::FindCurrent());
  EXPECT_FALSE(Guilds::FindOwn());
  EXPECT_FALSE(Members::FindOwn());
  EXPECT_EQ(store.gvgBattleGuildMemberDefault.size(), 3);
  EXPECT_EQ(store.deckChangeInfo->usedSp, 20);
}

TEST_F(GvgBattleModelsTest, AMemberRemembersItsChangesUntilTheyWereShown) {
  const auto member = Members::FindByUserId(2);
  const auto situation = [&](int rank) {
    member->LoadSituation({.userId = 2, .partySequence = 1, .memberRank = rank, .hp = 80});
  };
  situation(2);
  EXPECT_FALSE(member.IsSequenceChanged());
  // The rank goes from 2 to 4 and back to 2. The change still counts, since the flag stays set
  // until ResetSequenceChanged() and isn't a comparison of the first and last rank.
  situation(4);
  situation(2);
  EXPECT_TRUE(member.IsSequenceChanged());
  EXPECT_FALSE(member.IsDeckChanged());
  EXPECT_EQ(member->hp, 80);
  member.ResetSequenceChanged();
  EXPECT_FALSE(member.IsSequenceChanged());

  const auto state = [&](int deckId, int cardMstId) {
    // User 99 is no member and is passed over. A state for another deck than the member's is
    // dropped as a whole, so its attack isn't taken over either.
    store.ReplaceCharacterState({{.userId = 99}, {.userId = 2, .cardMstId = cardMstId, .deckId = deckId, .attack = 9}});
    return member.IsCharacterOrWeaponChanged();
  };
  EXPECT_FALSE(state(3, 6));  // of another deck than the present one
  EXPECT_EQ(member->attack, 0);
  EXPECT_TRUE(state(0, 6));
  // The same card sent again is no longer a change.
  EXPECT_FALSE(state(0, 6));
  EXPECT_EQ(member->attack, 9);
}

TEST_F(GvgBattleModelsTest, SpStayBetweenNoneAndTheMostThatAMemberHas) {
  const auto own = Members::FindOwn();
  // The member starts with 30 SP. Using 50 stops at 0 instead of -20, and any recovery stops at
  // gvgSpMax.
  own.UseSp(50);
  EXPECT_EQ(own->gvgSp, 0);
  own.RecoverySp(INT32_MAX);
  EXPECT_EQ(own->gvgSp, 100);
  own.SetSp(-1);
  EXPECT_EQ(own->gvgSp, 0);
}

TEST_F(GvgBattleModelsTest, MembersAreFoundByGuildRowAndRank) {
  Members::FindByUserId(2)->hp = 0;
  store.gvgBattleGuildMember.push_back(MakePtr<GvgBattleGuildMemberRecord>(Member(4, 30, 1)));  // of no guild here
  EXPECT_EQ(Members::FindAll().size(), 3);
  // The front row includes the fallen player 2; only the count of those alive leaves that player
  // out, which gives 1 for guild 10.
  EXPECT_EQ(Members::FindBySequence(PartySequenceType::Front).size(), 3);
  EXPECT_EQ(Members::CountAliveFrontMemberByGuildDataId(10), 1);
  // Ranks are counted within a guild, so rank 1 alone would also fit player 1. The rank 1 of guild
  // 30 isn't found, as that guild takes no part.
  EXPECT_EQ(Members::FindByMemberRank(1, 20)->userId, 3);
  EXPECT_FALSE(Members::FindByMemberRank(1, 30));
  EXPECT_TRUE(Members::FindByUserId(1).IsOwn());
  store.SetUserData({});  // one who watches
  EXPECT_FALSE(Members::FindByUserId(1).IsOwn() || Members::FindOwn());
}

TEST_F(GvgBattleModelsTest, TheServerNamesTheSkillsOfTheHand) {
  Store<Data::Mst::SkillMstRecord>({{.skillMstId = 4, .name = "Gust", .sp = 12}});
  store.gvgBattleCard = {MakePtr<GvgBattleCardRecord>(
      GvgBattleCardRecord{.cardDataId = 8, .status = 1, .skillMstId = 4, .skillName = "Gust II"})};
  const auto card = GvgBattleCardModelRepository::FindLeastViewSequenceByStatusType(StatusType::Active);
  // The name comes from the card's own record, the SP cost of 12 from the skill master.
  EXPECT_EQ(std::pair(card.SkillName(), card.Sp()), std::pair(std::string("Gust II"), 12));
  card.Use();
  EXPECT_TRUE(GvgBattleCardModelRepository::FindByStatus(StatusType::Active).empty());
}

// By the battle's clock, also where the device's shows another time.
TEST_F(GvgBattleModelsTest, ArtsLastForTheirTimes) {
  const TimeSpan second(0, 0, 1);
  *store.gvgBattleArt[0] = {.guildDataId = 10, .startTime = noon + second, .endTime = noon + hour};
  // At exactly its start time this flag doesn't count yet; a second later it does. An art, in
  // contrast, already plays at its start.
  store.gvgBattleCounterFlag = {MakePtr<GvgBattleCounterFlagRecord>(
      GvgBattleCounterFlagRecord{.guildDataId = 20, .startTime = noon, .endTime = noon + hour})};
  // Start and end are the same moment, and the ultimate art still plays in it, so both ends are
  // included.
  store.gvgBattleUltimateArt = MakePtr<GvgBattleUltimateArtValue>(GvgBattleUltimateArtValue{
      .status = static_cast<int>(GvgBattleUltimateArtStatusType::InTime), .startTime = noon, .endTime = noon});
  const auto own = Guilds::FindOwn();
  const auto enemy = Guilds::FindEnemy();
  EXPECT_TRUE(own.IsPrepareArt() && !own.IsPlayArt() && !own.IsCounterFlag());
  EXPECT_FALSE(enemy.IsCounterFlag() || enemy.IsPrepareArt() || enemy.IsPlayArt());
  EXPECT_EQ(own.ArtPrepareSecond() + enemy.ArtDurationSecond(), 0);  // no master knows such arts
  EXPECT_TRUE(Battle::FindCurrent().IsPlayUltimateArt());

  store.gvgBattleGeneral->LoadSituation({.time = noon + second});
  EXPECT_TRUE(own.IsPlayArt() && !own.IsPrepareArt() && enemy.IsCounterFlag());
  EXPECT_FALSE(Battle::FindCurrent().IsPlayUltimateArt() || Battle::FindCurrent().IsLastSpurt());
  // Two minutes before the limit is within the last spurt, while nearly an hour before it was not.
  store.gvgBattleGeneral->ReplayUpdateTime(noon + hour - TimeSpan(0, 2, 0));
  EXPECT_TRUE(Battle::FindCurrent().IsLastSpurt());
  // The record holds the limit in Japan's time, and the model gives it in UTC, nine hours less.
  EXPECT_EQ(Battle::FindCurrent().TimeLimit(), noon + hour - TimeSpan(9, 0, 0));
}

// Calls bring times and flags as such, pushes as numbers, documents as texts and truth values.
TEST_F(GvgBattleModelsTest, DocumentsFillTheSameRecords) {
  // The record type drives the decoding: the same JSON kind can end up as a time, a number or a
  // flag, depending on the field that it fills.
  const auto read = [](const char* text, auto record) {
    Net::Firestore::DocumentDecoder::FillRecord(*Json::Parse(text), &record, RecordTypeOf<decltype(record)>());
    return record;
  };
  const auto siege =
      read(R"({"guildDataId": 10, "startTime": "2026-12-26 12:00:00", "endTime": "?"})", GvgBattleSiegeValue());
  EXPECT_EQ(siege.startTime, noon);
  // A text that can't be read as a time leaves the default DateTime and doesn't stop the rest from
  // being filled.
  EXPECT_EQ(siege.endTime, DateTime());
  EXPECT_EQ(read(R"({"killed": true})", GvgBattleUserActInfluenceData()).killed, 1);
}

}  // namespace Varek::Model::GvgBattle
