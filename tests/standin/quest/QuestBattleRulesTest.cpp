/*
 * Exercises the battle rules on the master data without a client or a network connection. Many
 * tests create a battle with New, open its first wave with Begin and let time run with Pass, while
 * commands act on a Moment, which ties together the battle, the master data and the current time.
 * Results are read from the returned history, from Situation or from the battle's own fields.
 * Other tests work through the World, where battles are opened, joined, won and dropped as its
 * clock is set by hand.
 */
#include <gmock/gmock.h>

#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/net/common/BattleRelay.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/Ticker.h"
#include "standin/card/CharacterBoards.h"
#include "standin/card/Decks.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/quest/Quests.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "tests/standin/quest/LedBattle.h"

namespace Standin::QuestBattle {

class QuestBattleRules : public testing::Test {
 protected:
  // The start time is fixed and so is the seed unless a test names another, so a run can be
  // repeated exactly.
  Battle New(int stageId, int seed = 1) { return NewBattle(master, stageId, FighterOf(ann, 0), noon, seed); }
  // The player leads, and everybody else stands still.
  Moment Begin(Battle& battle) {
    Moment moment{battle, master, noon};
    battle.party.front().isConnected = true;
    StartWave(moment, battle.WaveMstId());
    // A next action at the battle's end does not fall due during the seconds a test passes, so
    // what happens can be put down to the test's own commands.
    for (auto* side : {&battle.party, &battle.enemies})
      for (Fighter& each : *side) each.nextAction = battle.endTime;
    return moment;
  }
  static void Pass(Moment& moment, int seconds) {
    // Advance runs once for each second: Pass(moment, 4) calls it at 1, 2, 3 and 4, not once at
    // the end, so whatever falls due in between is handled in its own second.
    for (; seconds > 0; seconds--) {
      moment.now = moment.now.AddSeconds(1);
      Advance(moment);
    }
  }

  const DateTime noon{2026, 12, 26, 12, 0, 0};
  // The order of these members matters: the world is built on the relay, and master and ann are
  // references obtained from the world.
  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  MasterData& master = world.Master();
  Player& ann = world.FindOrAdd("ann");
};

TEST_F(QuestBattleRules, EveryStageEndsAndTheyShowAllThatThereIsToShow) {
  std::set<int> flags, chests;
  for (const auto& stage : master.All<QuestStageMstRecord>()) {
    Battle battle = New(stage.questStageMstId);
    PlayOut(battle, master, [&](const auto& situation) {
      std::map<int, int> actionOf;
      for (const auto& hit : situation.systemAiAct->influence) {
        flags.insert(hit.actionFlag);
        // emplace leaves an existing entry alone, so this demands one history id per actor within
        // a situation. If user 7 appears with history 12 and then with 13, the stored 12 is
        // compared with 13 and the check fails.
        EXPECT_EQ(actionOf.emplace(hit.actionUserId, hit.questHistoryId).first->second, hit.questHistoryId);
      }
    });
    // Reaching an end is not enough, as it must not come from the clock. A defeat would pass.
    EXPECT_FALSE(battle.Is(QuestBattleResultType::Outtime)) << stage.questStageMstId;
    for (const auto& treasure : battle.treasures) chests.insert(treasure.treasureType);
  }
  // Collected over all stages in sorted sets, so the lists are exact: a value that no longer turns
  // up fails the test just as an unexpected one does.
  EXPECT_THAT(flags, testing::ElementsAre(1, 2, 3, 4, 5, 6, 14, 15));
  EXPECT_THAT(chests, testing::ElementsAre(1, 2, 3));
}

TEST_F(QuestBattleRules, OneSeedGivesTheSamePushesAlsoForABattleThatWasKeptMeanwhile) {
  // Takes the battle by value, because playing it out changes it. All encoded situations are
  // joined into one string, so a difference at any second shows.
  const auto pushesOf = [&](Battle battle) {
    std::string pushes;
    PlayOut(battle, master, [&](const auto& each) { pushes += Varek::Net::Common::BattleRelay::Encode(each, {}); });
    return pushes;
  };
  Battle kept;
  std::string error;
  // The battle goes through JSON text and back before it is played, so a field that the random
  // course depends on but that is not stored would make the pushes differ.
  ASSERT_TRUE(Engine::FromJson(*Engine::Json::Parse(Engine::ToJson(New(6, 5)).Write()), kept, error)) << error;
  EXPECT_TRUE(pushesOf(New(6, 5)) == pushesOf(kept));
  EXPECT_FALSE(pushesOf(New(6, 5)) == pushesOf(New(6, 6)));
}

TEST_F(QuestBattleRules, RefusedCommandsChangeNothing) {
  Battle battle = New(1);
  Moment moment = Begin(battle);
  Fighter& own = battle.party.front();
  // The matcher itself calls the command, so the battle is written out before and after. This
  // catches a command that takes SP or a card first and throws only then.
  const auto refuses = [&](const char* reason, auto command) {
    const auto before = Engine::ToJson(battle).Write();
    EXPECT_THAT(command, testing::ThrowsMessage<ApiError>(testing::HasSubstr(reason)));
    EXPECT_EQ(Engine::ToJson(battle).Write(), before) << reason;
  };
  // This play is accepted and sets up two refusals: it starts the rest that makes the attack too
  // early, and it takes the card out of the hand, which is noticed once the four seconds are over.
  PlayCard(moment, own, own.cards[0].cardDataId, 0, 0);
  refuses("too early", [&] { Attack(moment, own, {1}); });
  Pass(moment, 4);
  refuses("not in your hand", [&] { PlayCard(moment, own, own.cards[0].cardDataId, 0, 0); });
  refuses("no such art", [&] { Summon(moment, own, 3052); });
  refuses("still standing", [&] { RequireContinue(battle); });
  refuses("Enemies still stand", [&] { ClearWave(moment, own, 11); });
  // The player is weakened only now, first in SP and then in hit points, because the refusals
  // above must come from their own reasons and not from these.
  own.questSp = 1;
  refuses("SP", [&] { PlayCard(moment, own, own.cards[1].cardDataId, 0, 0); });
  own.hp = 0;
  refuses("fallen", [&] { Attack(moment, own, {1}); });
}

// Clients count their rest from the tap, and know of none after what the computer has done for them.
TEST_F(QuestBattleRules, NeitherALateOrderNorTheComputersKeepThePlayerFromHisNextOne) {
  Battle battle = New(1);
  Moment moment = Begin(battle);
  Fighter& own = battle.party.front();
  // With this many hit points the enemies outlast the attacks, so the wave does not end in the
  // middle of the test.
  for (Fighter& enemy : battle.enemies) enemy.hp = 1'000'000;
  Pass(moment, 10);
  LeadMember(moment, own);
  Attack(moment, own, {1});  // on its way for two seconds
  Pass(moment, 2);
  // There is no expectation here because an ApiError thrown by this second attack would itself
  // fail the test. Two seconds after the first one, the player must be free to act again, although
  // the computer has acted for him as well.
  Attack(moment, own, {1});
}

TEST_F(QuestBattleRules, AnArtStrikesOnceAfterItsLeadTimeAndLowersCostsWhileItLasts) {
  Battle battle = New(9);
  Moment moment = Begin(battle);
  Fighter& own = battle.party.front();
  own.arts = {{{.artMstId = 3032}, 1}};
  // One attribute and one cost for all cards make the two plays below comparable: a card costs 13
  // of its 25 SP while the art lasts, and the full 25 again thirty seconds later.
  for (BattleCard& card : own.cards) {
    card.attribute = 3;
    card.sp = 25;
  }
  for (Fighter& enemy : battle.enemies) enemy.hp = 1'000'000;
  Summon(moment, own, 3032);
  Pass(moment, 2);
  EXPECT_TRUE(Situation(moment).artHistory->artInfluence.empty());
  Pass(moment, 1);  // two seconds sooner
  // The strike comes in the third second after the summons and holds one entry for each enemy.
  EXPECT_EQ(Situation(moment).artHistory->artInfluence.size(), battle.enemies.size());
  EXPECT_EQ(PlayCard(moment, own, own.cards[0].cardDataId, 0, 0).influence.at(0).usedSp, 13);
  Pass(moment, 30);
  EXPECT_EQ(PlayCard(moment, own, own.cards[1].cardDataId, 0, 0).influence.at(0).usedSp, 25);
  // The effect has run out by now, but the same art still cannot be summoned again in this battle.
  EXPECT_THROW(Summon(moment, own, 3032), ApiError);
}

TEST_F(QuestBattleRules, AnArtThatIsOnItsWayWhenAWaveEndsStrikesInTheNextAndLastsAsLongAsEver) {
  Battle battle = New(2);
  Moment moment = Begin(battle);
  Fighter& own = battle.party.front();
  own.arts = {{{.artMstId = 3032}, 0}};
  Summon(moment, own, 3032);
  // ClearWave refuses while enemies stand, so they are felled first, and Settle then lets the
  // battle take note of it.
  for (Fighter& enemy : battle.enemies) enemy.hp = 0;
  Settle(moment);
  ClearWave(moment, own, battle.WaveMstId());
  Pass(moment, 10);
  // Ten seconds have gone by between the waves, and yet the start is still ahead: it is put off
  // for as long as no wave is running.
  EXPECT_GT(battle.art.startTime, moment.now);  // clients would show it
  StartWave(moment, battle.WaveMstId());
  Pass(moment, 2);
  EXPECT_EQ(Situation(moment).artHistory->artInfluence.size(), battle.enemies.size());
  // The thirty seconds count from the strike in the new wave, so the wait between the waves takes
  // nothing from them.
  EXPECT_EQ(battle.art.endTime, moment.now.AddSeconds(30));
}

// Who came back found it gone, and his SP, too.
TEST_F(QuestBattleRules, AnArtWaitsForWhoIsAwayOrOnTheGround) {
  // The first round disconnects the player and leaves the party in full health; the second keeps
  // him connected and fells the whole party.
  for (const bool isAway : {true, false}) {
    Battle battle = New(2);
    Moment moment = Begin(battle);
    Fighter& own = battle.party.front();
    own.arts = {{{.artMstId = 3032}, 0}};
    Summon(moment, own, 3032);
    own.isConnected = !isAway;
    for (Fighter& member : battle.party) member.hp = isAway ? member.maxHp : 0;
    // Forty seconds are more than the thirty that the art lasts, so if its time ran on during the
    // absence, it would be over before he returns.
    Pass(moment, 40);
    own.isConnected = true;
    for (Fighter& member : battle.party) member.hp = member.maxHp;
    Pass(moment, 2);
    EXPECT_EQ(Situation(moment).artHistory->artInfluence.size(), battle.enemies.size());
    EXPECT_EQ(battle.art.endTime, moment.now.AddSeconds(30));
  }
}

TEST_F(QuestBattleRules, WhatRaisesStatsGrowsWithTheSkill) {
  constexpr int tune = 141;
  // Skill levels 1, 10 and 20 must raise the attack by 1, 2 and 3 levels. Each pair gets a battle
  // of its own, so that the raises do not add up.
  for (const auto& [skillLevel, attackLevel] : {std::pair(1, 1), {10, 2}, {20, 3}}) {
    Battle battle = New(1);
    Moment moment = Begin(battle);
    Fighter& own = battle.party.front();
    own.cards[0].skillMstId = tune;
    own.cards[0].skillLevel = skillLevel;
    PlayCard(moment, own, own.cards[0].cardDataId, 0, 0);
    EXPECT_EQ(own.attackEffectLevel, attackLevel);
  }
}

// Players choose their armour by it. The popup was empty for 15 bosses, and three struck with the other attack.
TEST_F(QuestBattleRules, WhatIsSaidOfABossHolds) {
  for (const auto& stage : master.All<QuestStageMstRecord>()) {
    const auto* boss = master.Find(&Varek::Data::Mst::QuestEnemyMstRecord::questEnemyMstId, stage.questBossEnemyMstId);
    if (!boss) continue;
    SCOPED_TRACE(stage.name + ": " + boss->name);
    EXPECT_FALSE(boss->infoDetail.empty());
    // The displayed speed runs opposite to the interval: a boss that acts at an interval of 4 is
    // shown with speed 3.
    EXPECT_EQ(boss->infoAttackSpeed, 7 - boss->actionInterval);
    const int magicStars = boss->infoMagicAttack - boss->infoAttack;
    // Equal stars say nothing about the means of attack and are passed over. More magic stars
    // require a first attack by magic, fewer require one that is not.
    if (magicStars) EXPECT_EQ(MeansOf(*boss, 0) == AttackMeansType::Magic, magicStars > 0);
  }
}

TEST_F(QuestBattleRules, EveryNightmareHasEffects) {
  // The callback does nothing, since only the result counts, which tells whether an effect was
  // found. Cards without an art pass straight away.
  for (const auto& card : master.All<Varek::Data::Mst::CardMstRecord>())
    EXPECT_TRUE(!card.questArtMstId ||
                ForEachEffect(master, &SkillEffectMstRecord::artMstIds, card.questArtMstId, [](auto&&...) {}))
        << card.name;
}

// Four pieces against water, whose set wards the whole party.
TEST_F(QuestBattleRules, ArmourLowersTheDamageThatItNames) {
  auto& pieces = QuestDeckOf(ann).protectorCardDataIds;
  pieces.clear();
  for (const int piece : {205, 206, 207, 208}) pieces.push_back(GiveCard(ann, piece).cardDataId);
  const auto damages = [&](bool isWorn) {
    Battle battle = New(1);
    Moment moment = Begin(battle);
    // Clearing the player's wards bares his companion too, because the set's protection for the
    // party comes from the player's own list. That is why the second hit changes as well.
    if (!isWorn) battle.party.front().wards.clear();
    constexpr int steward = 104, strikesAll = 2, human = 4, water = 2;
    Fighter& enemy = battle.enemies.front();
    enemy.questEnemyMstId = steward;
    enemy.actionCount = strikesAll;
    enemy.kind = human;
    enemy.attribute = water;
    // A large attack keeps rounding to whole damage far below the tolerance of 0.001.
    enemy.attack = 100'000;
    LeadEnemy(moment, enemy);
    const auto& hits = moment.systemAiAct.influence;
    return std::pair(1.0 * hits.at(0).actionValue, 1.0 * hits.at(1).actionValue);
  };
  const auto bare = damages(false), worn = damages(true);
  // The player has four pieces and the set, and their factors multiply: 0.9 to the fifth power is
  // about 0.59, where adding the five tenths would give 0.5. The companion has only the set's 0.9.
  EXPECT_NEAR(worn.first / bare.first, 0.9 * 0.9 * 0.9 * 0.9 * 0.9, 0.001);
  EXPECT_NEAR(worn.second / bare.second, 0.9, 0.001);
}

// A boss's page says its kind in these words.
TEST_F(QuestBattleRules, ASetNamesTheKindsThatItWardsOff) {
  using namespace Varek::Data::Mst;
  const auto& texts = master.All<LocalizeServerMstRecord>();
  const auto& kinds = world.config.One<Varek::Net::Http::Config::GetConfigRes>().questEnemyConfig->kind;
  for (const auto& effect : master.All<QuestSetEffectMstRecord>()) {
    const auto* series = master.Find(&SetEffectSeriesMstRecord::setEffectSeriesMstId, effect.setEffectSeriesMstId);
    const std::string& words = master.Find(&SkillMstRecord::skillMstId, series->skillMstId)->description;
    for (const auto& kind : kinds) {
      const std::string& name = *std::ranges::find(texts, kind.kindName, &LocalizeServerMstRecord::GameKey)->EN;
      // Works both ways: a kind that is warded off must be named in the description, and a named
      // kind must be listed, exactly once.
      EXPECT_EQ(words.find(name) != std::string::npos, std::ranges::count(effect.enemyKinds, kind.kindId) == 1)
          << name << " in: " << words;
    }
  }
}

TEST_F(QuestBattleRules, AJobAppearsAsWhomTheDeckNames) {
  constexpr int readerOfAshes = 8;
  const int job = FighterOf(ann, 0).baseCharacterMstId;
  QuestDeckOf(ann).multipleCharacterMstId = readerOfAshes;
  const Fighter own = FighterOf(ann, 0, 1);
  // Only the appearance follows the deck; the base character remains the job that the fighter had
  // before.
  EXPECT_EQ(std::pair(own.characterMstId, own.baseCharacterMstId), std::pair(readerOfAshes, job));
  const int area = master.Find(&QuestStageMstRecord::questStageMstId, 1)->questAreaMstId;
  auto& isLifted = master.Find(&VarekQuestAreaMstRecord::questAreaMstId, area)->disableMultipleCharacter;
  // With this switch set for the stage's area, the deck's choice is ignored and the fighter
  // appears as his job again.
  const_cast<bool&>(isLifted) = true;
  EXPECT_EQ(FighterOf(ann, 0, 1).characterMstId, job);
}

TEST_F(QuestBattleRules, WhomAnAreaSuitsStrikesHarderThere) {
  constexpr int tibb = 2, lanternRoad = 1, market = 41;
  const auto attackOfTibb = [&](int stageId) {
    const Battle battle = NewBattle(master, stageId, FighterOf(ann, 0, stageId), noon, 1);
    return 1.0 * std::ranges::find(battle.party, tibb, &Fighter::baseCharacterMstId)->attack;
  };
  // The tolerance covers rounding to whole numbers: an attack of 1003 raised by a fifth is 1203.6,
  // and cut to 1203 it gives a ratio of about 1.1994.
  EXPECT_NEAR(attackOfTibb(market) / attackOfTibb(lanternRoad), 1.2, 0.002) << "as a companion";
  // From here the player has this job himself, so the same search of the party now checks his own
  // bonus.
  QuestDeckOf(ann).characterDataId = FindJob(ann, tibb)->characterDataId;
  EXPECT_NEAR(attackOfTibb(market) / attackOfTibb(lanternRoad), 1.2, 0.002) << "as the player";
}

TEST_F(QuestBattleRules, JobsHelpInBattleAsTheirSkillsSay) {
  constexpr int maren = 1, wenna = 5, spear = 115, gun = 113;
  const auto attackAt = [&](int level) {
    GiveJob(ann, maren).level = level;
    return FighterOf(ann, 0).attack;
  };
  auto& deck = QuestDeckOf(ann);
  // Going from level 9 to 10 adds 120 attack with the spear and nothing with the gun, so the bonus
  // depends on the weapon and the level alone brings no attack at this step.
  for (const auto& [weapon, bonus] : {std::pair(spear, 120), {gun, 0}}) {
    deck.weaponCardDataIds = {GiveCard(ann, weapon).cardDataId};
    EXPECT_EQ(attackAt(10), attackAt(9) + bonus);
  }

  GiveJob(ann, wenna).level = 29;
  deck.supportJobCharacterMstIds = {wenna, 0};
  // Taken at level 29, one short of the level at which the support job's skill sets in, so the
  // difference between the two fighters is that skill alone.
  const Fighter before = FighterOf(ann, 0);
  GiveJob(ann, wenna).level = 30;
  const Fighter after = FighterOf(ann, 0);
  // The share is cut to a whole number: an attack of 1010 gains 40, since 4040 / 100 drops the
  // rest. The total power must not move with it.
  EXPECT_EQ(after.attack, before.attack + before.attack * 4 / 100);
  EXPECT_EQ(after.magicDefence, before.magicDefence + before.magicDefence * 4 / 100);
  EXPECT_EQ(after.totalPower, before.totalPower);
}

TEST_F(QuestBattleRules, LimitBreakSkillsAndBoardsHelpAsTheySay) {
  constexpr int staffOfNames = 108, skillsCostLessSp = 1110;
  auto& deck = QuestDeckOf(ann);
  deck.weaponCardDataIds.at(0) = GiveCard(ann, staffOfNames, 1, 4).cardDataId;
  const Fighter before = FighterOf(ann, 0);
  deck.activateLimitBreakSkillCardDataIds = {deck.weaponCardDataIds[0]};
  ann.All<OpenedNode>().push_back({skillsCostLessSp});
  // Twelve percent, multiplied out before the single division: 510 gains 6120 / 100, which is 61.
  // Dividing earlier would lose more to rounding.
  EXPECT_EQ(FighterOf(ann, 0).magicDefence, before.magicDefence + before.magicDefence * 4 * 3 / 100);

  Battle battle = New(1);
  Moment moment = Begin(battle);
  Fighter& own = battle.party.front();
  EXPECT_EQ(InfoFor(moment, own).soloEventCardInfoList->at(0).spReductionRate, 50);
  // The reduction must be charged as well as announced, so the SP used is compared with the card's
  // printed cost.
  EXPECT_LT(PlayCard(moment, own, own.cards[0].cardDataId, 0, 0).influence.at(0).usedSp, own.cards[0].sp);
}

TEST_F(QuestBattleRules, ALethalArtStrikesUnlessEnoughFittingSkillsBlockIt) {
  for (const bool blocks : {false, true}) {
    Battle battle = New(9901);
    Moment moment = Begin(battle);
    std::vector<int> statuses{0};
    size_t hits = 0;
    for (int second = 0; second < 40; second++) {
      Pass(moment, 1);
      // Stands in for fitting skills by raising the count directly, once for each second that
      // begins in status 2.
      if (blocks && statuses.back() == 2) battle.lethalArt.artCount++;
      // Only changes are recorded, however long a status lasts. Seven entries make one full round
      // from 0 back to 0, at which point the loop stops.
      if (battle.lethalArt.status != statuses.back()) statuses.push_back(battle.lethalArt.status);
      // Summed over all seconds, so a strike that was reported again in a later second would push
      // the total above five.
      hits += Situation(moment).lethalArtHistory->lethalArtInfluence.size();
      if (statuses.size() == 7) break;
    }
    EXPECT_THAT(statuses, testing::ElementsAre(0, 1, 2, 3, 4, 5, 0));
    EXPECT_EQ(hits, blocks ? 0u : 5u);
    // Whether the lethal art struck or was blocked, the enemy must be mortal again once it is
    // over.
    Wound(moment, battle.enemies.front(), 1'000'000, moment.systemAiAct.modeChangeMember);
    EXPECT_FALSE(AnyFights(battle.enemies));
  }
}

TEST_F(QuestBattleRules, ALethalArtCanBeBlockedFromItsAnnouncementOnAndDoesNotOutlastTheParty) {
  Battle battle = New(9901);
  Moment moment = Begin(battle);
  Fighter& own = battle.party.front();
  Pass(moment, 11);
  // The method looked up below belongs to an announced art, so going on without the announcement
  // would be pointless.
  ASSERT_EQ(battle.lethalArt.status, 1);
  // Makes the card fit the method that this battle happened to choose, so that playing it counts
  // towards the block while the art is merely announced.
  own.cards[0].cardDetailType =
      master.Find(&LethalArtMethodMstRecord::lethalArtMethodMstId, battle.lethalArt.lethalArtMethodMstId)->element1;
  PlayCard(moment, own, own.cards[0].cardDataId, 0, 0);
  EXPECT_EQ(battle.lethalArt.artCount, 1);
  for (Fighter& member : battle.party) member.hp = 0;
  Pass(moment, 20);
  Continue(moment);
  Pass(moment, 1);
  EXPECT_EQ(battle.lethalArt.status, 0);
}

TEST_F(QuestBattleRules, JoinersTakeTheSupportMembersRanksAndTheirStamina) {
  const int battleId = OpenBattle(ann, {.questStageMstId = 1, .joinStatus = 1}).questDataId;
  // A player with an open battle cannot open a second one.
  EXPECT_THROW(OpenBattle(ann, {.questStageMstId = 1}), ApiError);
  Player& foe = world.FindOrAdd("foe");
  // The block must hold in both places, as the foe could skip the list and join by the battle's
  // id.
  Block(ann, foe.account.userId);
  EXPECT_TRUE(JoinableBattles(foe).empty());
  EXPECT_THROW(JoinBattle(foe, {.questDataId = battleId}), ApiError);
  // Four joiners and the host fill the party, so the next player neither sees the battle nor gets
  // in.
  for (const char* name : {"b", "c", "d", "e"}) JoinBattle(world.FindOrAdd(name), {.questDataId = battleId});
  Player& late = world.FindOrAdd("f");
  EXPECT_TRUE(JoinableBattles(late).empty());
  EXPECT_THROW(JoinBattle(late, {.questDataId = battleId}), ApiError);
  // The joiner has paid 5 stamina, while the one who was turned away has paid nothing.
  EXPECT_EQ(StaminaOf(late) - StaminaOf(*world.Find("b")), 5);

  const int closedId = OpenBattle(late, {.questStageMstId = 1, .joinStatus = 0}).questDataId;
  EXPECT_THROW(JoinBattle(world.FindOrAdd("g"), {.questDataId = closedId}), ApiError);
}

// Who had been left behind by the others for a day was told that he had never fought there.
TEST_F(QuestBattleRules, WhoHasLeftStillHearsHowItEnded) {
  Player& bob = world.FindOrAdd("bob");
  constexpr int raid = 46301;  // in which a support would count as a survivor
  // The second number is how many leavers the battle should hold after bob retires: one on the
  // ordinary stage, none in the raid.
  for (const auto& [stage, supports] : {std::pair(1, 1), {raid, 0}}) {
    const int id = OpenBattle(ann, {.questStageMstId = stage, .joinStatus = 1}).questDataId;
    JoinBattle(bob, {.questDataId = id});
    Moment moment{*FindBattle(world, id), world.Master(), world.Now()};
    StartWave(moment, moment.battle.WaveMstId());
    RetireFromBattle(bob);
    Ticker::RunAll(world);
    EXPECT_EQ(std::ssize(moment.battle.leavers), supports);
    // Both the two days and ann's next battle would be grounds for dropping the old one, yet bob
    // must still be able to ask how it ended.
    world.SetNow(world.Now().AddDays(2));
    WinBattle(ann, 1);
    EXPECT_NO_THROW(OutcomeOf(bob, id));
  }
}

// Each was kept for a day, and packed with every call.
TEST_F(QuestBattleRules, OnlyThePlayersLastBattleIsKeptForLong) {
  for (int hour = 0; hour < 3; hour++) {
    WinBattle(ann, 1);
    world.SetNow(world.Now().AddHours(1));
  }
  // Three wins an hour apart leave a single battle, so the earlier ones go long before a day has
  // passed.
  EXPECT_EQ(world.shared.All<Battle>().size(), 1u);
}

TEST_F(QuestBattleRules, SamplePlayersHaveBattlesThatCanBeJoined) {
  SetCleared(ann, {1, 2, 4});
  world.SetNow(noon);
  for (int round = 0; round < 5; round++) {
    const auto battles = JoinableBattles(ann);
    ASSERT_FALSE(battles.empty());
    // Asking twice at the same moment must not bring in further battles.
    EXPECT_EQ(JoinableBattles(ann).size(), battles.size());
    EXPECT_LT(world.shared.All<Battle>().size(), 5u);  // those that nobody has joined go
    world.SetNow(world.Now().AddMinutes(11));
  }
  const auto battle = JoinableBattles(ann).back();
  JoinBattle(ann, {.questDataId = battle.questDataId});
  const Battle& joined = *BattleOf(ann);
  EXPECT_TRUE(FindSamplePlayer(world, joined.hostUserId));
  // The sample player who hosts must not turn up a second time among the companions.
  EXPECT_EQ(std::ranges::count(joined.party, joined.hostUserId, &Fighter::userId), 1);
  EXPECT_TRUE(joined.chatRoomId);
}

TEST_F(QuestBattleRules, WhoPlaysTogetherFindsTheOthersBattleOnTop) {
  SetCleared(ann, {1, 2, 4});
  // Fills the list with sample battles first, so that bob's, opened afterwards, has something to
  // be placed ahead of.
  ASSERT_FALSE(JoinableBattles(ann).empty());  // of sample players
  const int id = OpenBattle(world.FindOrAdd("bob"), {.questStageMstId = 1, .joinStatus = 1}).questDataId;
  EXPECT_EQ(JoinableBattles(ann).front().questDataId, id);
}

TEST_F(QuestBattleRules, SamplePlayersJoinAsTheHostsSettingsSay) {
  using enum Varek::QuestJoinStatus;
  SetMiniTutorialFlag(ann, Varek::MiniTutorialType::QuestUnitRelease);
  auto& chosen = ann.One<Varek::UserQuestDataRecord>();
  // He fills the third place but is not among the friends, so for SpecificFriend only 9002 and
  // 9005 may come, which is why two are expected and not three.
  constexpr int formerFriend = 9006;
  chosen.joinFriend1 = 9002;
  chosen.joinFriend2 = 9005;
  chosen.joinFriend3 = formerFriend;
  const std::set<int> friends{9001, 9002, 9003, 9004, 9005};
  std::set<int> mates;
  // Collected before ann is admitted, so she is not counted among her own guild mates.
  for (const auto& member : FindGuild(world, 2)->members) mates.insert(member.userId);
  auto both = friends;
  both.insert(mates.begin(), mates.end());
  Admit(world, *FindGuild(world, 2), ann.account.userId);
  const struct {
    Varek::QuestJoinStatus status;
    size_t count;
    std::set<int> among;  // empty: anybody
  } cases[] = {{Disable, 0},
               {Anyone, 1},
               {GuildMemberAndFriend, 1, both},
               {GuildMember, 1, mates},
               {Friend, 1, friends},
               {SpecificFriend, 2, {9002, 9005}}};
  for (const auto& [status, count, among] : cases)
    for (int seed = 1; seed < 6; seed++) {
      Battle battle = New(1, seed);
      battle.joinStatus = static_cast<int>(status);
      Moment moment = Begin(battle);
      // Samples get a chance to join in each of forty seconds, so the expected number is also an
      // upper limit and not just what the first seconds brought.
      for (int second = 0; second < 40; second++) {
        LetSamplesJoin(world, moment);
        Pass(moment, 1);
      }
      std::set<int> joined;
      for (const Fighter& each : battle.party)
        if (each.IsSamplePlayer()) joined.insert(each.userId);
      EXPECT_EQ(joined.size(), count) << static_cast<int>(status);
      // std::ranges::includes needs sorted ranges, which std::set provides.
      EXPECT_TRUE(among.empty() || std::ranges::includes(among, joined)) << static_cast<int>(status);
    }
}

TEST_F(QuestBattleRules, AWinHasAnOutcomeAndALossInAbsenceIsToldOnce) {
  const auto outcome = OutcomeOf(ann, WinBattle(ann, 1));
  EXPECT_TRUE(outcome.IsWin());
  EXPECT_THAT(outcome.missionsMet, testing::ElementsAre(12));
  EXPECT_EQ(outcome.party.size(), 5u);
  // Somebody who took no part in the battle is refused its outcome.
  EXPECT_THROW(OutcomeOf(world.FindOrAdd("bob"), outcome.questDataId), ApiError);

  const int openId = OpenBattle(ann, {.questStageMstId = 1}).questDataId;
  EXPECT_THROW(OutcomeOf(ann, openId), ApiError);
  EXPECT_EQ(std::pair(OpenBattleStageOf(ann), TakeLostBattle(ann)), std::pair(1, false));
  // After an hour the battle counts as lost in the player's absence: no stage is open any more,
  // and the loss is reported by the first call alone, so the one after it returns false.
  world.SetNow(world.Now().AddHours(1));
  EXPECT_EQ(std::pair(OpenBattleStageOf(ann), TakeLostBattle(ann)), std::pair(0, true));
  EXPECT_FALSE(TakeLostBattle(ann));
}

TEST_F(QuestBattleRules, ChestsAreWorthAHarderStageAndAKey) {
  // Yields 0 when the golden chest holds no such key, so a missing drop fails the comparisons
  // below.
  const auto keysInGoldenChest = [&](int stageId) {
    constexpr int golden = 3, silverKey = 101;
    int num = 0;
    for (const auto& drop : DropsOf(master, stageId))
      if (drop.treasureType == golden && drop.objectId == silverKey) num = drop.num;
    return num;
  };
  EXPECT_EQ(keysInGoldenChest(6101), 5);
  EXPECT_EQ(keysInGoldenChest(6203), 15);
  EXPECT_EQ(keysInGoldenChest(1401), 15);
  for (const auto& lock : master.All<QuestAreaLockMstRecord>()) {
    const auto& stage = *master.Find(&QuestStageMstRecord::questAreaMstId, lock.questAreaMstId);
    // A stage in a locked area must draw its drops from that very area, and one taken from another
    // area fails here.
    EXPECT_THAT(DropsOf(master, stage.questStageMstId),
                testing::Each(testing::Field(&QuestDropMstRecord::questAreaMstId, lock.questAreaMstId)))
        << stage.name << " has the chests of any free event";
  }
}

TEST_F(QuestBattleRules, EventsCostLessInEachCountrysEvening) {
  constexpr int marketStage = 41;
  for (const int hoursBehindJapan : {0, 8, 14}) {
    // Moves the clock to 20:00 in a country that many hours behind Japan. With 8 hours that is
    // 04:00 on the next day in Japan, and the stage must still cost 6 instead of 8.
    world.SetNow(DateTime(2026, 12, 26, 20, 0, 0).AddHours(hoursBehindJapan));
    EXPECT_EQ(StaminaCostOf(world, marketStage), 6) << hoursBehindJapan;
  }
  world.SetNow(noon);
  EXPECT_EQ(StaminaCostOf(world, marketStage), 8);
}

}  // namespace Standin::QuestBattle
