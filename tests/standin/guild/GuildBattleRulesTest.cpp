/*
 * Plays battles between two equal guilds without a server and judges the rules by what is left in
 * the battle and by what is pushed to the clients. A StoredBattle is the beginning: teams, seed
 * and, where needed, equipment; a Battle made from it and the master data is the running state.
 * PassTo moves the time on and lets members act, CarryOut applies one player's command at its
 * time, and both report through callbacks. Tests of a single effect call Begin first, which keeps
 * everybody else idle, then give commands through Do; tests of the balance play whole battles over
 * several seeds.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/data/FlatStream.h"
#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/JobMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "standin/guild_battle/CompactJson.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "tests/standin/guild/TwinGuilds.h"

namespace Standin::GuildBattle {

using namespace Varek::Data::Mst;

class GuildBattleRules : public testing::Test {
 protected:
  // Both guilds have fifteen members here, and the seed is what makes one battle differ from
  // another.
  StoredBattle New(int seed = 1) { return BattleOfTwins(world, noon, seed); }

  // Seven against seven, as most guilds are.
  StoredBattle Small(int seed = 1) {
    StoredBattle battle = New(seed);
    for (GuildTeam* team : {&battle.teamA, &battle.teamB}) team->members.resize(7);
    return battle;
  }

  // Some seconds after the start, with the first member of the first guild led by a player and all others idle.
  void Begin(Battle& battle) {
    // The first second is played before the members are silenced, so mates may have acted already.
    // This is why tests that measure an effect set it to zero first.
    PassTo(battle, noon.AddSeconds(1));
    Do(battle, CommandType::Join);
    for (Side& side : battle.sides)
      for (Fighter& member : side.members) member.nextAction = battle.start.endTime;
  }
  // Gives a command for the first member of the first guild and returns CarryOut's number, such as
  // a price or the SP after a hunt. Each call moves the battle on by three seconds, which tests of
  // exact times have to count in. Acts pile up until a test clears them, while of the situations
  // the last one is kept.
  int Do(Battle& battle, CommandType type, std::vector<int> numbers = {}) {
    const DateTime time = battle.now.AddSeconds(3);  // after the cool time
    return CarryOut(battle, {battle.start.id, time, battle.sides[0].members[0].userId, type, std::move(numbers)},
                    {[&](const auto& act) { acts.push_back(act); }, [&](const auto& each) { situation = each; }});
  }
  // The filter accepts whatever it is asked about, so two pushes with the same text agree in all
  // that is written.
  static std::string Written(const auto& push) {
    return Engine::FlatWriter::Write(push, [](auto) { return true; });
  }

  const DateTime noon{2026, 12, 26, 12, 0, 0};
  // The world is given the relay, and master refers into the world. Members are made in the order
  // of their declaration, so these three must keep theirs.
  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  MasterData& master = world.Master();
  std::vector<GvgBattleUserActRes> acts;
  GvgBattleSystemScheduleInfoRes situation;
};

// The display has something to show for each.
TEST_F(GuildBattleRules, BattlesRunThroughAllThatThereIsToShow) {
  const std::set<std::string> all{"god",         "lasting art", "long combo",    "longer art", "no god",
                                  "shorter art", "siege by 1",  "siege by 1001", "sunk by 1",  "sunk by 1001"};
  std::set<std::string> seen;
  for (int seed = 1; seed <= 50 && seen != all; seed++) {
    Battle battle(seed % 2 ? New(seed) : Small(seed), master);
    std::map<int, int> actorOf;
    std::array<GvgBattleArtRecord, 2> arts;
    int god = 0;
    PassTo(battle, battle.start.endTime, {.onSituation = [&](const GvgBattleSystemScheduleInfoRes& each) {
             const auto& now = *each.gvgSituationHistory;
             for (const auto& hit : each.systemAiAct->influence)
               EXPECT_EQ(actorOf.emplace(hit.gvgHistoryId, hit.actionUserId).first->second, hit.actionUserId);
             if (now.gvgData->siegeMode != 1) seen.insert("siege by " + std::to_string(now.siege->guildDataId));
             // Here `god` is still the status of the situation before; the next line replaces it.
             // Going from 2 straight to 0 means that the god was called and didn't come.
             if (god == 2 && now.ultimateArt->status == 0) seen.insert("no god");
             if ((god = now.ultimateArt->status) == 5) seen.insert("god");
             for (size_t i = 0; i < 2; i++) {
               if (now.guild[i].comboCount > 500) seen.insert("long combo");
               if (!now.guild[i].eternalArt.empty()) seen.insert("lasting art");
               // Keeps the new art and hands back the previous one. End times are compared only
               // while it is the same art, since a new art naturally ends at another time.
               const auto before = std::exchange(arts[i], now.art[i]);
               if (!before.artMstId || before.artMstId != now.art[i].artMstId) continue;
               if (now.art[i].endTime > before.endTime) seen.insert("longer art");
               if (now.art[i].endTime < before.endTime) seen.insert("shorter art");
             }
           }});
    const GuildBattleOutcome outcome = OutcomeOf(battle);
    for (const auto* side : {&outcome.sideA, &outcome.sideB}) {
      int64_t points = 0;
      // What the members have earned must add up to the guild's points, with nothing lost in
      // rounding.
      for (const auto& member : side->members) points += member.guildPoint;
      EXPECT_EQ(points, side->guildPoint);
      if (side->siegeWinCount) seen.insert("sunk by " + std::to_string(side->guildDataId));
    }
  }
  EXPECT_EQ(seen, all);
}

// Ten battles with two gods each make the twenty calls. A god counts as heard if the guild with
// more calls reached the needed number, and the other guild must stay below it. At least 13 of the
// 20 have to be heard.
TEST_F(GuildBattleRules, SmallGuildsAreMostlyHeardByTheirGods) {
  int called = 0, heard = 0;
  for (int seed = 1; seed <= 10; seed++) {
    Battle battle(Small(seed * 104'729), master);
    PassTo(battle, battle.start.endTime);
    called += static_cast<int>(battle.godsCalled);
    for (const auto& god : battle.gods) {
      const auto [fewer, more] = std::minmax(god.guildACount, god.guildBCount);
      const int needed =
          master.Find(&UltimateArtMethodMstRecord::ultimateArtMethodMstId, god.ultimateArtMethodMstId)->needCount;
      heard += more >= needed;
      EXPECT_LT(fewer, needed);
      EXPECT_GT(more, 0);  // the result shows how close it was
    }
  }
  EXPECT_EQ(called, 20);
  EXPECT_GT(heard, 12);
}

// Nobody acts after Begin, so the ship isn't attacked and the siege lasts its full time. The god
// keeps its status meanwhile, and the end of its preparation moves back by exactly that time.
TEST_F(GuildBattleRules, AGodWaitsForTheEndOfASiege) {
  Battle battle(New(), master);
  Begin(battle);
  PassTo(battle, noon.AddSeconds(rules.leastField));
  CallGod(battle);
  PassTo(battle, battle.now.AddSeconds(rules.omen + 20));
  // A copy, because battle.god goes on changing.
  const GvgBattleUltimateArtValue before = battle.god;
  BeginSiege(battle, battle.sides[0]);
  PassTo(battle, battle.now.AddSeconds(rules.siegeTime));
  ASSERT_FALSE(battle.IsSiege());
  EXPECT_EQ(battle.god.status, before.status);
  EXPECT_EQ(battle.god.endPrepareTime, before.endPrepareTime.AddSeconds(rules.siegeTime));
}

// By the figures one of the third week is five times as strong as the others.
TEST_F(GuildBattleRules, AStrongMemberHelpsAndDoesntDecideBattlesAlone) {
  int64_t own = 0, guilds = 0;
  for (int seed = 1; seed <= 5; seed++) {
    StoredBattle start = Small(seed);
    // A battle is made just to read the gear that the member would have had. The changed copy goes
    // back into the start under his user id, where the next battle finds it.
    Gear gear = Battle(start, master).sides[0].members[0].gear[0];
    gear.deck.totalPower = 17'000;
    gear.attack = 6'000;
    gear.defence = gear.magicAttack = gear.magicDefence = 3'700;
    start.equipment = {{.userId = start.teamA.members[0].userId, .gear = {gear}}};
    Battle battle(start, master);
    PassTo(battle, battle.start.endTime);
    own += battle.sides[0].members[0].deeds.guildPoint;
    guilds += battle.sides[0].score;
  }
  // An even share among seven would be about 14 percent. The strong member has to earn more than
  // 10 percent of his guild's points and less than about 17.
  EXPECT_GT(own, guilds / 10);
  EXPECT_LT(own, guilds / 6);
}

// The seed and the attack are the same in both runs, so the damage must be equal to the point. The
// total power rises with the defence: a blow reckoned by the attack's share of it would fall from
// 3,000 in 8,000 to 3,000 in 10,000.
TEST_F(GuildBattleRules, BetterArmourDoesntWeakenBlows) {
  const auto damageWith = [&](int defence) {
    StoredBattle start = New();
    Gear gear = Battle(start, master).sides[0].members[0].gear[0];
    gear.deck.totalPower = 6'000 + defence;
    gear.attack = 3'000;
    gear.defence = defence;
    start.equipment = {{.userId = start.teamA.members[0].userId, .gear = {gear}}};
    Battle battle(start, master);
    Begin(battle);
    acts.clear();
    Do(battle, CommandType::Attack, {1});
    return acts.at(0).influence.at(0).actionValue;
  };
  EXPECT_EQ(damageWith(2'000), damageWith(4'000));
}

// Sample guilds have six members, and one that a player leads soon has fifteen.
TEST_F(GuildBattleRules, NumbersDontDecideBattles) {
  // Fifteen against six is 2.5 times the members, yet over six battles the larger guild may have
  // neither 1.7 times the points of the smaller one nor less than 0.6 times.
  std::array<double, 2> points{};
  for (int seed = 1; seed <= 6; seed++) {
    StoredBattle start = New(seed);
    start.teamB.members.resize(6);
    Battle battle(start, master);
    PassTo(battle, battle.start.endTime);
    for (const size_t i : {0, 1}) points[i] += static_cast<double>(battle.sides[i].score);
  }
  EXPECT_LT(points[0], 1.7 * points[1]);
  EXPECT_GT(points[0], 0.6 * points[1]);
}

// Each kind comes once a battle, and none while another is there.
TEST_F(GuildBattleRules, APlayersNightmareCanBeCalledForMostOfTheBattle) {
  constexpr int nurseryRhyme = 3011;
  Battle battle(Small(), master);
  Do(battle, CommandType::Join);
  Fighter& own = battle.sides[0].members[0];
  own.hasAccount = true;
  own.arts = {{{.artMstId = nurseryRhyme}}};
  // Asks once for each second of the battle whether the art could be summoned, without ever
  // summoning it. The mates go on playing, as Begin isn't called, so their own arts take up time
  // too.
  int seconds = 0, secondsAtTheEnd = 0;
  while (!battle.IsOver()) {
    PassTo(battle, battle.now.AddSeconds(1));
    // Keeps the player standing, as otherwise seconds in which he has fallen would be missing from
    // the count.
    own.hp = own.maxHp;
    try {
      RequireSummons(battle, own, nurseryRhyme);
      // Reached when RequireSummons hasn't thrown. An ApiError means that the art is refused at
      // this second, which then isn't counted; any other exception ends the test.
      seconds++;
      // The last five minutes are 300 seconds, and more than a third of them must be open to the
      // summons.
      secondsAtTheEnd += battle.now > battle.start.endTime.AddMinutes(-5);
    } catch (const ApiError&) {
    }
  }
  EXPECT_GT(seconds, 600);
  EXPECT_GT(secondsAtTheEnd, 100);
}

// The player carries five arts and never summons himself: in the first run he doesn't join at all,
// in the second he joins and turns the computer on. By the end his guild must have used at least
// three arts.
TEST_F(GuildBattleRules, OthersCallWhatAPlayerCarriesWhoIsAwayOrLetsTheComputerPlay) {
  for (const bool isAway : {true, false}) {
    Battle battle(Small(), master);
    Side& side = battle.sides[0];
    side.members[0].hasAccount = true;
    for (const int artMstId : {3011, 3021, 3031, 3041, 3051}) side.members[0].arts.push_back({{.artMstId = artMstId}});
    if (!isAway) {
      Do(battle, CommandType::Join);
      Do(battle, CommandType::SetAuto, {1});
    }
    PassTo(battle, battle.start.endTime);
    EXPECT_GT(side.usedArtUniqueIds.size(), 2) << isAway;
  }
}

TEST_F(GuildBattleRules, OneSeedAndTheSameCommandsGiveTheSamePushesHoweverTheyArePlayed) {
  // Strings together every push of one course of play, so that two courses can be compared as a
  // whole. The step is how often the battle is moved on before the commands start.
  const auto play = [&](const StoredBattle& start, double step) {
    std::string pushes;
    const Hearers hearers{[&](const auto& act) { pushes += Written(act); },
                          [&](const auto& each) { pushes += Written(each); }};
    Battle battle(start, master);
    const int userId = battle.sides[1].members[8].userId;  // behind, where nobody falls
    CarryOut(battle, {start.id, noon.AddSeconds(-2.5), userId, CommandType::Join}, hearers);
    // With a step of 30 this runs a single time, and the commands below have to make up for the
    // missing time themselves. With 0.3 the same stretch is cut into dozens of pieces.
    for (DateTime time = battle.now; time < noon.AddSeconds(20.7); time = time.AddSeconds(step))
      PassTo(battle, time, hearers);
    for (const double second : {20.7, 24.2, 40.5})  // before the first siege
      CarryOut(battle, {start.id, noon.AddSeconds(second), userId, CommandType::Attack, {2, 3}}, hearers);
    PassTo(battle, noon.AddMinutes(4), hearers);
    return pushes;
  };
  StoredBattle kept;
  std::string error;
  // Takes the start through JSON and back, as keeping a battle does. If a field were lost on the
  // way, the replay below would differ.
  ASSERT_TRUE(Engine::FromJson(*Engine::Json::Parse(Engine::ToJson(New()).Write()), kept, error)) << error;
  const std::string pushes = play(New(), 0.3);
  // Compared inside EXPECT_TRUE, because EXPECT_EQ would print both long binary strings on
  // failure. The other seed shows that the comparison can fail at all.
  EXPECT_TRUE(pushes == play(kept, 30));
  EXPECT_FALSE(pushes == play(New(2), 0.3));
}

TEST_F(GuildBattleRules, ARecordingSaysWhatWasTold) {
  Battle battle(Small(), master);
  PassTo(battle, battle.start.endTime, {.onSituation = [](const GvgBattleSystemScheduleInfoRes& told) {
           GvgBattleSystemScheduleInfoRes read;
           std::string error;
           // Each situation goes through the recording's format and back and is then compared in
           // its written form, so whatever CompactJson shortens has to come back on reading.
           ASSERT_TRUE(Engine::FromJson(*Engine::Json::Parse(CompactJson(told)), read, error)) << error;
           ASSERT_EQ(Written(read), Written(told));
         }});
}

// So a kept battle can be played again after he has come, and has the same beginning.
TEST_F(GuildBattleRules, ANewcomerStandsBehindAllOthersFromThenOn) {
  StoredBattle start = New();
  // Copied before the member is taken out of the team in the next line.
  const Newcomer late{start.teamB.guildDataId, start.teamB.members.back(), {}};
  start.teamB.members.pop_back();
  Battle battle(start, master), other(start, master);
  const DateTime time = noon.AddSeconds(60);
  std::string pushes, others;
  // This battle never hears of the newcomer. It shows what the first minute looks like without
  // him, which his coming must not change.
  PassTo(other, time, {.onSituation = [&](const auto& each) { others += Written(each); }});
  const BattleCommand enlists{
      .time = time, .userId = late.player.userId, .type = CommandType::Enlist, .newcomer = late};
  CarryOut(battle, enlists, {.onSituation = [&](const auto& each) {
             // With fourteen in the second guild a situation lists 29 members. Those with 30 come
             // after his arrival and have no counterpart in the other battle.
             if (each.gvgSituationHistory->member.size() < 30) pushes += Written(each);
           }});
  EXPECT_TRUE(pushes == others);
  const Fighter& member = battle.sides[1].members.back();
  EXPECT_EQ(member.userId, late.player.userId);
  EXPECT_EQ(member.memberRank, 15);
  EXPECT_FALSE(member.IsFront());
  EXPECT_FALSE(member.cards.empty());
}

TEST_F(GuildBattleRules, RefusedCommandsChangeNothing) {
  Battle battle(New(), master);
  // Gives the command at the present moment, so no time passes in which others could act, and
  // compares the history id, the cards in hand and the whole situation before and after the
  // refusal.
  const auto refuses = [&](const char* reason, CommandType type, std::vector<int> numbers = {}) {
    const auto before = Written(TakeSituation(battle));
    const int id = battle.lastHistoryId,
              cards = std::ranges::count(battle.sides[0].members[0].cards, 1, &BattleCard::status);
    const BattleCommand command{battle.start.id, battle.now, battle.sides[0].members[0].userId, type,
                                std::move(numbers)};
    EXPECT_THAT([&] { CarryOut(battle, command); }, testing::ThrowsMessage<ApiError>(testing::HasSubstr(reason)));
    EXPECT_EQ(battle.lastHistoryId, id) << reason;
    EXPECT_EQ(std::ranges::count(battle.sides[0].members[0].cards, 1, &BattleCard::status), cards) << reason;
    // Taking a situation uses up a history id, which is written into it. If the first one got 8,
    // going back to 7 lets the second get 8 as well, and the two texts can be equal.
    battle.lastHistoryId = id - 1;  // which the situation has taken
    EXPECT_EQ(Written(TakeSituation(battle)), before) << reason;
  };
  // Comes before Begin, while the battle hasn't started.
  refuses("Nobody fights", CommandType::Attack, {1});
  Begin(battle);
  Fighter& own = battle.sides[0].members[0];
  refuses("not in your hand", CommandType::PlayCard, {99});
  refuses("no such art", CommandType::Summon, {3051 + 5});
  refuses("not for this battle", CommandType::ChangeDeck, {12345});
  refuses("can't take that place", CommandType::SwapRows, {battle.sides[0].members[1].userId});
  refuses("part of the battle", CommandType::AttackShip);
  refuses("part of the battle", CommandType::ReviveGuild);
  refuses("still standing", CommandType::Revive);
  // A good attack, so that the next one at the same moment falls into the cool time.
  Do(battle, CommandType::Attack, {1});
  refuses("too early", CommandType::Attack, {1});
  // The clock is moved by hand and not with PassTo, so the rest is over without anybody having
  // acted. What remains wrong is first the SP and then, with the SP restored, the HP.
  battle.now = battle.now.AddSeconds(3);
  own.gvgSp = 1;
  refuses("Not enough SP", CommandType::Attack, {1});
  own.gvgSp = 600;
  own.hp = 0;
  refuses("have fallen", CommandType::Attack, {1});
}

// Clients tell by the SP whether the computer recovers or fights.
TEST_F(GuildBattleRules, TheComputerHuntsForSpAsLongAsThePlayerLacksIt) {
  Battle battle(Small(), master);
  Begin(battle);
  Do(battle, CommandType::SetAuto, {1});
  Fighter& own = battle.sides[0].members[0];
  own.gvgSp = rules.revivalSp - 1;
  PassTo(battle, battle.now.AddSeconds(rules.computerHunt));
  EXPECT_EQ(own.gvgSp, rules.revivalSp - 1);
  EXPECT_EQ(own.deeds.usedSp, 0);
  PassTo(battle, battle.now.AddSeconds(3));
  EXPECT_GT(own.gvgSp, rules.revivalSp);
  EXPECT_GT(own.deeds.usedSp, 0);
  // A hunt broken off by the player pays in part: after some ten seconds he gets between a quarter
  // and half of his highest SP.
  own.gvgSp = 0;
  own.nextAction = battle.now;
  PassTo(battle, battle.now.AddSeconds(10));
  Do(battle, CommandType::SetAuto, {0});
  EXPECT_GT(own.gvgSp, own.gvgSpMax / 4) << "who takes over has what has been found by then";
  EXPECT_LT(own.gvgSp, own.gvgSpMax / 2);
  Do(battle, CommandType::Part);
  own.gvgSp = 0;
  // The same holds when the computer is switched off while the player is away. Once he has joined,
  // further time adds nothing to what was found.
  Do(battle, CommandType::SetAuto, {0});  // as clients do before they join
  PassTo(battle, battle.now.AddSeconds(7));
  Do(battle, CommandType::Join);
  const int found = own.gvgSp;
  EXPECT_GT(found, own.gvgSpMax / 4);
  EXPECT_LT(found, own.gvgSpMax / 2);
  PassTo(battle, battle.now.AddSeconds(rules.computerHunt));
  Do(battle, CommandType::Part);
  EXPECT_EQ(own.gvgSp, found) << "nobody has hunted since";
}

// Clients count their rest from the tap, and know of none after what the computer has done for them.
TEST_F(GuildBattleRules, NeitherALateOrderNorTheComputersKeepThePlayerFromHisNextOne) {
  Battle battle(New(), master);
  Begin(battle);
  Fighter& own = battle.sides[0].members[0];
  Lead(battle, own);
  // Checks nothing by name: a refused command would throw and so fail the test. Do can't be used,
  // as it would wait out the cool time that this is about.
  for (const double seconds : {0.1, 0.6})  // the first one was on its way for two seconds
    CarryOut(battle, {battle.start.id, battle.now.AddSeconds(seconds), own.userId, CommandType::Attack, {1}});
}

// "Deals heavy damage to 1 to 3 enemies", "Heals 2 to 3 allies.\nIncreases their M.DEF slightly."
TEST_F(GuildBattleRules, EachSkillDoesWhatItsDescriptionSays) {
  // The first letter is left out so that both "Damage" and "damage" match.
  constexpr std::pair<const char*, ActionFlag> words[]{{"amage", ActionFlag::Damage},
                                                       {"Heals", ActionFlag::Recovery},
                                                       {"P.ATK", ActionFlag::AttackBuff},
                                                       {"P.DEF", ActionFlag::DefenceBuff},
                                                       {"M.DEF", ActionFlag::MagicDefenceBuff}};
  constexpr int frontSkill = 1;
  int count = 0;
  for (const auto& skill : master.All<Varek::Data::Mst::SkillMstRecord>()) {
    if (skill.category != frontSkill) continue;
    count++;
    Battle battle(New(), master);
    Begin(battle);
    Fighter& own = battle.sides[0].members[0];
    own.cards = {{{.cardDataId = 7, .status = 1, .skillMstId = skill.skillMstId, .skillLevel = 1}, skill.sp}};
    acts.clear();
    // The numbers are the card, the chosen ally's rank and the chosen foe's rank. Ranks count from
    // 1, so ally 2 is members[1] and foe 3 is members[2], as looked up below.
    Do(battle, CommandType::PlayCard, {7, 2, 3});
    ASSERT_EQ(acts.size(), 1u) << skill.description;
    const bool isForFoes = skill.description.find("enem") != std::string::npos;
    std::set<int> flags, expected, receivers;
    for (const auto& hit : acts[0].influence) {
      flags.insert(hit.actionFlag);
      receivers.insert(hit.receivedUserId);
      EXPECT_EQ(battle.Find(hit.receivedUserId)->guildDataId != own.guildDataId, isForFoes) << skill.description;
      // Flags from AttackBuff on change stats: a negative value weakens, and that must happen to
      // foes alone.
      if (hit.ActionFlag() >= ActionFlag::AttackBuff) EXPECT_EQ(hit.actionValue < 0, isForFoes) << skill.description;
    }
    for (const auto& [word, flag] : words)
      if (skill.description.find(word) != std::string::npos) expected.insert(static_cast<int>(flag));
    EXPECT_EQ(flags, expected) << skill.description;
    // The first digit is the least number of receivers. In "1 to 3 enemies" it is followed by " to
    // ", so the digit five places on is the most: 1 and 3. Without " to " both are the same
    // number.
    const size_t number = skill.description.find_first_of("123");
    const size_t least = skill.description[number] - '0';
    const size_t most = skill.description.substr(number + 1, 4) == " to " ? skill.description[number + 5] - '0' : least;
    EXPECT_TRUE(least <= receivers.size() && receivers.size() <= most) << skill.description;
    const Fighter& chosen = isForFoes ? battle.sides[1].members[2] : battle.sides[0].members[1];
    EXPECT_TRUE(receivers.contains(chosen.userId)) << skill.description;
  }
  // Makes sure that the loop has really met the skills; with a wrong category it would pass
  // without checking anything.
  EXPECT_EQ(count, 24);
}

// Players are told both.
TEST_F(GuildBattleRules, AJobsRoleIsWhatItsWeaponDoesAndAnArtSaysWhomItReaches) {
  enum { Attack = 1, Recovery, Support };
  for (const auto& job : master.All<JobMstRecord>()) {
    // Jobs and characters share their ids. From there the way leads over the favourite weapon to
    // its card and on to the card's front skill, whose effects decide the role.
    const int weapon = master.Find(&CharacterMstRecord::characterMstId, job.jobMstId)->favoriteWeapon;
    const int skill = master.Find(&CardMstRecord::cardDetailType, weapon)->frontSkillMstId;
    bool hurts = false;
    ForEachEffect(master, &SkillEffectMstRecord::skillMstIds, skill,
                  [&](const auto& effect, int, bool) { hurts = hurts || effect.Flag() == ActionFlag::Damage; });
    // Damage comes first: a weapon that hurts is for attack even if it heals as well. One that
    // does neither is for support.
    EXPECT_EQ(job.roleType, hurts ? Attack : Heals(master, skill) ? Recovery : Support) << job.name;
  }
  enum { Enemies = 1, Allies };
  for (const auto& art : master.All<ArtMstRecord>()) {
    if (!art.isGvg) continue;
    // An art has no duration exactly when it is a lasting one.
    EXPECT_EQ(art.duration == 0, art.eternalArtType != 0) << art.name;
    ForEachEffect(master, &SkillEffectMstRecord::artMstIds, art.artMstId, [&](const auto& effect, int, bool) {
      EXPECT_EQ(art.rangeType, effect.target == "foes" ? Enemies : Allies) << art.name;
    });
  }
}

// Skill 113 raises the attack by three levels at skill level 1 and still at 9, by four at 10 and
// by five at 20, so the cases stand on both sides of the first step.
TEST_F(GuildBattleRules, WhatRaisesStatsLastsAndGrowsWithTheSkill) {
  constexpr struct {
    int skillMstId, skillLevel, attackLevel;
  } cases[] = {{111, 1, 1}, {113, 1, 3}, {113, 9, 3}, {113, 10, 4}, {113, 20, 5}};
  for (const auto& [skillMstId, skillLevel, attackLevel] : cases) {
    Battle battle(New(), master);
    Begin(battle);
    Fighter& own = battle.sides[0].members[0];
    own.attackEffect = 0;  // mates have raised it
    own.cards = {{{.cardDataId = 7, .status = 1, .skillMstId = skillMstId, .skillLevel = skillLevel}}};
    Do(battle, CommandType::PlayCard, {7, own.memberRank, 1});
    PassTo(battle, battle.now.AddSeconds(5));
    EXPECT_EQ(own.attackEffectLevel, attackLevel) << skillMstId << " at level " << skillLevel;
    // Clients are told by how much.
    Do(battle, CommandType::Ask);
    // One level is a twentieth of the attack: with an attack of 2,000, three levels are 300. The
    // tolerance of 1 is for rounding. The running situation and the info for a guild are worked
    // out separately and must say the same.
    EXPECT_NEAR(situation.gvgSituationHistory->member.at(0).attackEffect, own.attack * attackLevel / 20, 1);
    EXPECT_NEAR(InfoFor(battle, own.guildDataId, nullptr).member.at(0).attackEffect, own.attack * attackLevel / 20, 1);
  }
}

TEST_F(GuildBattleRules, AnAidSkillHelpsMoreAtAHigherLevel) {
  constexpr int blow = 511, helpsTheWeak = 633;
  // The card carries the blow and the aid skill together, and nothing but the aid's level differs
  // between the calls. The huge attack makes the damage large enough that rounding to whole points
  // doesn't blur the ratio, which is about 1.0496.
  const auto damageAt = [&](int autoSkillLevel) {
    Battle battle(New(), master);
    Begin(battle);
    Fighter& own = battle.sides[0].members[0];
    own.hp = 1;
    own.attack = 100'000;
    own.cards = {{{.cardDataId = 7, .status = 1, .skillMstId = blow, .skillLevel = 1}}};
    own.cards[0].autoSkillMstId = helpsTheWeak;
    own.cards[0].autoSkillLevel = autoSkillLevel;
    acts.clear();
    Do(battle, CommandType::PlayCard, {7, 1, 1});
    return 1.0 * acts.at(0).influence.at(0).actionValue;
  };
  EXPECT_NEAR(damageAt(20) / damageAt(1), 1.207 / 1.15, 0.001);
}

// The effect must start and end with the art: level 0 one second before the start, 2 from the
// start to the last second, and 0 again a minute after the end. The same art can't be summoned a
// second time.
TEST_F(GuildBattleRules, AnArtHoldsItsEffectsForAsLongAsItLasts) {
  Battle battle(New(), master);
  Begin(battle);
  Fighter& own = battle.sides[0].members[0];
  own.arts = {{{.artMstId = 3001}, 4}};  // the whole guild's attack rises
  own.attackEffect = 0;                  // mates have raised it before
  Do(battle, CommandType::Summon, {3001});
  // A copy, so that its times stay at hand whatever becomes of the battle's art.
  const GvgBattleArtRecord art = battle.sides[0].art;
  EXPECT_EQ(art.startTime, WholeSecond(battle.now).AddSeconds(30 - 8));
  const auto levelAt = [&](DateTime time) {
    PassTo(battle, time);
    return own.attackEffectLevel;
  };
  EXPECT_EQ(levelAt(art.startTime.AddSeconds(-1)), 0);
  EXPECT_EQ(levelAt(art.startTime), 2);
  EXPECT_EQ(levelAt(art.endTime.AddSeconds(-1)), 2);
  EXPECT_EQ(levelAt(art.endTime.AddSeconds(60)), 0);
  EXPECT_THROW(Do(battle, CommandType::Summon, {3001}), ApiError);
}

// It would end before it begins, and clients would wait for it for good.
TEST_F(GuildBattleRules, ALastingArtIsNotShortened) {
  constexpr int lasting = 3011, shortensTheOther = 3031;
  Battle battle(New(), master);
  Begin(battle);
  // The shortening art is summoned ten seconds earlier, so it strikes while the lasting one is
  // still being prepared.
  for (const int i : {0, 1}) {
    const int artMstId = i ? lasting : shortensTheOther;
    battle.sides[i].members[0].arts = {{{.artMstId = artMstId}}};
    Summon(battle, battle.sides[i].members[0], artMstId);
    PassTo(battle, battle.now.AddSeconds(10));
  }
  // A reference this time, since the test has to see whether the other guild's art has changed it.
  // A lasting art has no duration and ends where it starts; any shortening would put its end
  // before its start.
  const GvgBattleArtRecord& art = battle.sides[1].art;
  PassTo(battle, art.startTime.AddSeconds(-1));
  EXPECT_TRUE(battle.sides[0].hasArtStruck);
  EXPECT_EQ(art.endTime, art.startTime);
}

// One guild gets +2 from its own art and -3 from the enemy's, which makes -1. A card with +3 lifts
// that to 2. Both guilds take the hindered part in turn, as the order in which the sides are
// worked out must not matter.
TEST_F(GuildBattleRules, TheArtsOfBothGuildsAndCardsAddUp) {
  constexpr int attackRises = 3001, enemiesAttackFalls = 3031;  // by two levels and by three
  for (const int hindered : {0, 1}) {
    Battle battle(New(), master);
    Begin(battle);
    for (Side& side : battle.sides) {
      const int artMstId = &side == &battle.sides[hindered] ? attackRises : enemiesAttackFalls;
      side.members[0].arts = {{{.artMstId = artMstId}}};
      Summon(battle, side.members[0], artMstId);
      // Set again after the summons, so that the summoner stays idle whatever that has done to his
      // next action.
      side.members[0].nextAction = battle.start.endTime;
    }
    Fighter& own = battle.sides[hindered].members[0];
    own.attackEffect = 0;  // mates have raised it
    const auto levelAfter = [&](int seconds) {
      PassTo(battle, battle.now.AddSeconds(seconds));
      return own.attackEffectLevel;
    };
    EXPECT_EQ(levelAfter(35), -1);
    BattleCard card{{.cardDataId = 7, .status = 1, .skillMstId = 113, .skillLevel = 1}};
    own.ownTargetMemberRank = own.memberRank;
    Play(battle, own, card);
    own.nextAction = battle.start.endTime;
    EXPECT_EQ(levelAfter(2), 2);
    // Falling takes the card's effect away for good, while the arts belong to the guild: the level
    // is 0 as long as he lies there and returns to -1, not to 2, when he stands again.
    Fell(battle, own);
    EXPECT_EQ(levelAfter(2), 0);
    own.hp = own.maxHp;
    EXPECT_EQ(levelAfter(1), -1);
  }
}

// The siege can begin only after leastField seconds, hence the wait before the front row falls.
// During it cards are refused and the ship is the target.
TEST_F(GuildBattleRules, AFallenFrontRowIsBesiegedUntilItsShipSinks) {
  Battle battle(New(), master);
  Begin(battle);
  PassTo(battle, noon.AddSeconds(rules.leastField + 1));
  for (Fighter& member : battle.sides[1].members)
    if (member.IsFront()) Fell(battle, member);
  // Asking changes nothing itself, but takes three seconds, in which the siege begins, and brings
  // a new situation.
  Do(battle, CommandType::Ask);
  ASSERT_EQ(battle.ModeOf(battle.sides[1]), GvgBattleSiegeMode::Recovery);
  EXPECT_THROW(Do(battle, CommandType::PlayCard, {battle.sides[0].members[0].cards[0].cardDataId}), ApiError);
  // With one point left any blow would sink the ship. The first attack comes before leastSiege
  // seconds are over and does nothing; after that the same attack ends the siege, counts as a win
  // and puts the front row back on its feet.
  battle.siege.hp = 1;
  Do(battle, CommandType::AttackShip);
  EXPECT_EQ(battle.siege.hp, 1) << "clients have not shown the siege yet";
  PassTo(battle, battle.siege.startTime.AddSeconds(rules.leastSiege));
  acts.clear();
  Do(battle, CommandType::AttackShip);
  EXPECT_EQ(acts.at(0).influence.at(0).killed, 1);
  EXPECT_EQ(situation.gvgSituationHistory->gvgData->siegeMode, 1);
  EXPECT_EQ(situation.gvgSituationHistory->guild.at(0).siegeWinCount, 1);
  EXPECT_TRUE(battle.sides[1].AnyStandsInFront());
}

TEST_F(GuildBattleRules, PartsSaveAShipThatWouldSink) {
  // Both guilds play by themselves, with a combo of 400 for the attackers. The siege is over in
  // either case, but the weaker ship has sunk and the stronger one has held out, so the win count
  // must be 1 and then 0.
  for (const int shipHp : {10'000, 14'500}) {
    StoredBattle start = Small();
    start.teamB.siegeHp = shipHp;
    Battle battle(start, master);
    PassTo(battle, noon.AddSeconds(rules.leastField));
    battle.sides[0].comboCount = 400;
    for (Fighter& member : battle.sides[1].members)
      if (member.IsFront()) Fell(battle, member);
    PassTo(battle, battle.now.AddSeconds(rules.siegeTime + 2));
    EXPECT_FALSE(battle.IsSiege());
    EXPECT_EQ(battle.sides[0].siegeWinCount, shipHp == 10'000);
  }
}

TEST_F(GuildBattleRules, ALongerComboHitsHarderUpToItsHighestLevel) {
  int last = 0;
  // A new battle with the same seed for each combo, so that nothing else can change the damage.
  // Each step has to bring more than the one before.
  for (const int combo : {0, 50, 200, 500}) {
    Battle battle(New(), master);
    Begin(battle);
    battle.sides[0].comboCount = combo;
    acts.clear();
    Do(battle, CommandType::Attack, {1});
    const int damage = acts.at(0).influence.at(0).actionValue;
    EXPECT_GT(damage, last) << combo;
    last = damage;
  }
}

// Its siege begins only later.
TEST_F(GuildBattleRules, AnAttackOnAFallenFrontRowIsRefusedAndCostsNothing) {
  Battle battle(New(), master);
  Begin(battle);
  for (Fighter& member : battle.sides[1].members)
    if (member.IsFront()) Fell(battle, member);
  const int sp = battle.sides[0].members[0].gvgSp;
  // The row falls within the first seconds of the battle, before leastField has passed, so there
  // is neither an enemy to hit nor a siege yet.
  EXPECT_THROW(Do(battle, CommandType::Attack, {1, 1}), ApiError);
  EXPECT_EQ(battle.sides[0].members[0].gvgSp, sp);
}

// The client takes the price off the SP that it has been told.
TEST_F(GuildBattleRules, TheAnswerAloneTellsThePriceOfNewCards) {
  Battle battle(Small(), master);
  Begin(battle);
  const int sp = battle.sides[0].members[0].gvgSp;
  EXPECT_EQ(Do(battle, CommandType::ReloadDeck), rules.reloadSp);
  // If the situation had the price taken off already, the client would take it off a second time.
  EXPECT_EQ(situation.gvgSituationHistory->member.at(0).gvgSp, sp);
}

TEST_F(GuildBattleRules, TheBesiegedReviveEachOtherAndMendTheirShipAndAHuntYieldsNoMoreThanItsWaves) {
  Battle battle(New(), master);
  Begin(battle);
  Side& side = battle.sides[0];
  for (Fighter& member : side.members)
    if (member.IsFront()) Fell(battle, member);
  PassTo(battle, noon.AddSeconds(rules.leastField + 1));
  ASSERT_EQ(battle.ModeOf(side), GvgBattleSiegeMode::Recovery);
  // The ship is damaged by hand so that mending can show, and `half` takes the value left after
  // the division.
  const int half = battle.siege.hp /= 2;
  // One call stands two of the fallen up, in the order of the members, and mends the ship besides;
  // the third still lies.
  Do(battle, CommandType::ReviveGuild);
  EXPECT_GT(side.members[0].hp, 0);
  EXPECT_GT(side.members[1].hp, 0);
  EXPECT_EQ(side.members[2].hp, 0);
  const int mended = battle.siege.hp;
  EXPECT_GT(mended, half);
  // With everybody standing, the same command has just the ship to mend. Once that is whole too,
  // there is nothing left to do and it is refused.
  for (Fighter& member : side.members) member.hp = member.maxHp;
  battle.keepsLog = true;
  Do(battle, CommandType::ReviveGuild);
  EXPECT_GT(battle.siege.hp, mended);
  EXPECT_THAT(battle.log.at(0).Text(), testing::HasSubstr("mends the ship")) << "what it has brought stood nowhere";
  battle.siege.hp = battle.siege.maxHp;
  EXPECT_THROW(Do(battle, CommandType::ReviveGuild), ApiError);

  side.members[0].gvgSp = 10;
  // No wave has been opened, so the 500 that the client claims bring nothing and the SP stays at
  // 10.
  EXPECT_EQ(Do(battle, CommandType::EndHunt, {500}), 10);
  const int rare = Do(battle, CommandType::OpenWave);
  // OpenWave returns how many of the eight in the wave are rare. With 2 rare ones the most is six
  // times normalSp plus twice rareSp, raised by specialPercent. A claim of 50 is within that and
  // is paid in full: 10 + 50 = 60.
  const int most = ((8 - rare) * rules.normalSp + rare * rules.rareSp) * rules.specialPercent / 100;
  EXPECT_EQ(Do(battle, CommandType::EndHunt, {50}), 60);
  Do(battle, CommandType::OpenWave);
  // The second wave may hold another number of rare ones than the first, so the limit also allows
  // for eight rare ones at double worth.
  EXPECT_LE(Do(battle, CommandType::EndHunt, {5'000}), 60 + std::max(most, 8 * rules.rareSp * 2));
}

// They stood idle while it burned.
TEST_F(GuildBattleRules, TheComputersMembersMendTheirShipToo) {
  Battle battle(Small(), master);
  Begin(battle);
  BeginSiege(battle, battle.sides[1]);
  // Only this guild is woken. The besiegers stay idle, so the ship takes no blows and its HP can
  // change through mending alone.
  for (Fighter& member : battle.sides[0].members) member.nextAction = battle.now;
  const int third = battle.siege.hp /= 3;
  PassTo(battle, battle.now.AddSeconds(10));
  EXPECT_GT(battle.siege.hp, third);
}

TEST_F(GuildBattleRules, RowsAreExchangedInOneSituation) {
  Battle battle(New(), master);
  Begin(battle);
  const int own = battle.sides[0].members[0].userId, other = battle.sides[0].members[8].userId;
  Do(battle, CommandType::SwapRows, {other});
  // Keyed by user id, as the two have changed places. If either were missing from the situation,
  // its pair would be zeros and the check would fail.
  std::map<int, std::pair<int, int>> places;
  for (const auto& member : situation.gvgSituationHistory->member)
    places[member.userId] = {member.partySequence, member.memberRank};
  EXPECT_EQ(places[own], std::pair(2, 9));
  EXPECT_EQ(places[other], std::pair(1, 1));
}

// Nobody was there, and the season had its result before anybody asked how it came about.
TEST_F(GuildBattleRules, ABattleEndsWithThePointsOfTheSeason) {
  StoredBattle stored = New();
  {
    Battle battle(stored, master);
    // The first run finds out what the guilds earn by fighting. The second starts from the same
    // seed with the season's points added and has to end at those exactly, the members' shares
    // included, although scaling them involves rounding.
    PassTo(battle, stored.endTime);
    stored.foughtA = battle.sides[0].score;
    stored.foughtB = battle.sides[1].score;
  }
  stored.pointsA = 12'345;
  stored.pointsB = 6'789;
  Battle battle(stored, master);
  PassTo(battle, stored.endTime);
  const auto outcome = OutcomeOf(battle);
  EXPECT_EQ(outcome.sideA.guildPoint, 12'345);
  EXPECT_EQ(outcome.sideB.guildPoint, 6'789);
  int64_t points = 0;
  for (const auto& member : outcome.sideA.members) points += member.guildPoint;
  EXPECT_EQ(points, 12'345);
}

}  // namespace Standin::GuildBattle
