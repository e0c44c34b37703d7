/*
 * Plays guild raids directly in the server's World: summoning pays with the guild's materials and
 * fills a place, members enter the battle there, and its end frees the place and goes into
 * history, score and presents. GoTo sets the clock and In acts at that time, so GoTo has to come
 * first. What one In changes is still there for the next, which lets a test follow a raid over
 * days.
 */
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "standin/Ticker.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

// Ann and Ben are members of one guild, Cat of another.
struct RaidTest : StandinFixture {
  // Days count from 1 within the season that SeasonDay finds for the current time: GoTo(5) is four
  // days after its first, at noon. Only the clock moves; whatever the ticker does needs its own
  // call.
  void GoTo(int day, int hour = 12) {
    server.Run([=](World& world) { world.SetNow(SeasonDay(world, 1).AddDays(day - 1).AddHours(hour)); });
  }
  void In(const std::function<void(Player& ann, Player& ben, Player& cat)>& action) {
    server.Run([&](World& world) {
      Player &ann = world.FindOrAdd("ann"), &ben = world.FindOrAdd("ben"), &cat = world.FindOrAdd("cat");
      // Only the first call in a test admits the three; later ones find Ann in her guild and leave
      // the members as they are.
      if (!GuildOf(ann)) {
        Admit(world, *FindGuild(world, 2), ann.account.userId);
        Admit(world, *FindGuild(world, 2), ben.account.userId);
        Admit(world, *FindGuild(world, 3), cat.account.userId);
      }
      action(ann, ben, cat);
    });
  }
  // Into the battle with the boss who is in this place of Ann's guild now.
  static int Enter(Player& player, size_t openNo) {
    // Looks in guild 2 whoever the player is, so that Cat can try to enter another guild's battle.
    // openNo counts from 1, places from 0.
    const GuildRaid& raid = RaidOf(player.world, 2);
    return EnterRaidBattle(player, {.orderNo = SummonNumberOf(raid, raid.places[openNo - 1])});
  }
  // Ends the player's battle at once, without a blow. The player must be in one, since the result
  // of BattleOf is dereferenced unchecked.
  static void Lose(Player& player) {
    QuestBattle::Moment moment{*QuestBattle::BattleOf(player), player.world.Master(), player.world.Now()};
    QuestBattle::Finish(moment, Varek::Data::QuestBattle::QuestBattleResultType::Lose);
  }
};

TEST_F(RaidTest, WhatIsRefusedChangesNothing) {
  GoTo(3);
  // On day 3 the event hasn't begun, so even a valid place and boss are refused.
  In([](Player& ann, Player&, Player&) { EXPECT_THROW(Summon(ann, {1, 1}), ApiError); });
  GoTo(5);
  In([](Player& ann, Player& ben, Player& cat) {
    RaidOf(ann.world, 2).materials = 45;
    // Each pair is a place and a boss, with one number out of range and the other valid, so that
    // either check is tested by itself.
    for (const auto& [openNo, stageNo] : {std::pair(0, 1), {4, 1}, {1, 0}, {1, 4}})
      EXPECT_THROW(Summon(ann, {openNo, stageNo}), ApiError) << openNo << " " << stageNo;
    // 45 materials are too few for the second boss. That is an ordinary answer without success,
    // not an error, and it must cost nothing.
    EXPECT_FALSE(Summon(ann, {1, 2}).success);
    EXPECT_THROW(Enter(ann, 1), ApiError);
    EXPECT_EQ(RaidOf(ann.world, 2).materials, 45);

    // The first boss costs 20, so 45 becomes 25. Ben's try at the same place fails and must not
    // pay a second time.
    EXPECT_TRUE(Summon(ann, {1, 1}).success);
    EXPECT_FALSE(Summon(ben, {1, 1}).success);
    EXPECT_EQ(RaidOf(ann.world, 2).materials, 25);
    EXPECT_THROW(Enter(cat, 1), ApiError);
    EXPECT_EQ(RaidOf(ann.world, 2).summons.size(), 1u);
  });
}

TEST_F(RaidTest, MembersFightTogetherAndThePlaceIsFreeAfterwards) {
  GoTo(5);
  In([](Player& ann, Player& ben, Player& cat) {
    RaidOf(ann.world, 2).materials = 20;
    Summon(ann, {2, 1});
    // 1 is the answer to whoever begins the battle, 3 to whoever comes into one that is running,
    // which includes Ann on her return.
    EXPECT_EQ(Enter(ann, 2), 1);
    EXPECT_EQ(Enter(ben, 2), 3);
    EXPECT_EQ(Enter(ann, 2), 3);  // after a crash
    auto& battle = *QuestBattle::BattleOf(ann);
    EXPECT_EQ(&battle, QuestBattle::BattleOf(ben));
    // The party may hold more than Ann and Ben; the others must be of their guild, too.
    for (const auto& fighter : battle.party) EXPECT_EQ(GuildOf(ann.world, fighter.userId)->Id(), 2) << fighter.name;
    // Goes past the raid's own entrance with the battle's id, and must be refused there as well.
    EXPECT_THROW(QuestBattle::JoinBattle(cat, {.questDataId = battle.questDataId}), ApiError);

    RetireFromBattle(ben);
    // A crash lets a fighter back in, a retreat doesn't.
    EXPECT_THROW(Enter(ben, 2), ApiError);
    Lose(ann);
    // Stage 0 marks a free place; places[1] is the one that was summoned into as place 2.
    EXPECT_EQ(RaidOf(ann.world, 2).places[1].questStageMstId, 0);
  });
}

TEST_F(RaidTest, ARaidLeavesTheChoiceOfGearForQuests) {
  GoTo(5);
  In([](Player& ann, Player&, Player&) {
    GuildRaid& raid = RaidOf(ann.world, 2);
    raid.materials = 20;
    Summon(ann, {1, 1});
    // Both ids are read before the battle, so that the last check compares with the choice as it
    // was. The raid's deck is made from the main deck but has an id of its own.
    const int forQuests = QuestDeckOf(ann).deckDataId, forRaids = AddDeck(ann, MainDeckOf(ann)).deckDataId;
    EnterRaidBattle(ann, {.orderNo = SummonNumberOf(raid, raid.places[0]), .deckDataId = forRaids});
    EXPECT_EQ(QuestBattle::BattleOf(ann)->party.front().deckDataId, forRaids);
    EXPECT_EQ(QuestDeckOf(ann).deckDataId, forQuests);
  });
}

TEST_F(RaidTest, WhoStoodByForABeatenBossDoesNotMeetTheNext) {
  int first = 0;
  GoTo(5);
  In([&](Player& ann, Player&, Player&) {
    GuildRaid& raid = RaidOf(ann.world, 2);
    raid.materials = 40;
    Summon(ann, {1, 1});
    Summon(ann, {2, 1});
    // Kept outside the lambda, because it is used again on the next day after this boss has gone.
    first = SummonNumberOf(raid, raid.places[0]);
    // The same boss, called at the same time into another place, must still have a number of its
    // own.
    EXPECT_NE(first, SummonNumberOf(raid, raid.places[1]));
    Enter(ann, 1);
    Lose(ann);
  });
  GoTo(6);
  In([&](Player& ann, Player& ben, Player&) {
    RaidOf(ann.world, 2).materials = 20;
    ASSERT_TRUE(Summon(ann, {1, 1}).success);
    // The same kind of boss stands in the same place again, but yesterday's number must not lead
    // to it.
    EXPECT_THROW(EnterRaidBattle(ben, {.orderNo = first}), ApiError);
    EXPECT_EQ(Enter(ben, 1), 1);
  });
}

// One companion falls before the boss; the other goes with it.
TEST_F(RaidTest, AVictoryScoresOnceForAllWhoWereThere) {
  GoTo(5);
  In([](Player& ann, Player& ben, Player& cat) {
    // 0 means no rank yet, as the guild hasn't fought.
    EXPECT_EQ(RaidScoreOf(ann.world, 2).guildRanking, 0);
    GuildRaid& raid = RaidOf(ann.world, 2);
    raid.materials = 20;
    Summon(ann, {1, 1});
    for (Player* player : {&ann, &ben}) Enter(*player, 1);
    auto& battle = *QuestBattle::BattleOf(ann);
    QuestBattle::Moment moment{battle, ann.world.Master(), ann.world.Now()};
    QuestBattle::StartWave(moment, battle.WaveMstId());
    // The companion at index 1 goes first, then the boss at index 0, each with a blow of its full
    // hp.
    for (auto* enemy : {&battle.enemies[1], &battle.enemies[0]})
      QuestBattle::Wound(moment, *enemy, enemy->hp, moment.systemAiAct.modeChangeMember);
    QuestBattle::Settle(moment);
    for (Player* player : {&ann, &ben}) battle.FindPlayer(player->account.userId)->isDone = true;

    // Counted before score and raid are read, so that the reward shows as a difference further
    // down.
    const size_t presents = PresentsOf(ben).size();
    const auto score = RaidScoreOf(ann.world, 2);
    // A copy, so that the calls below can't change what is being compared.
    const GuildRaid own = RaidOf(ann.world, 2);
    ASSERT_EQ(own.battles.size(), 1u);
    const GveBattleHistory& fought = own.battles[0].history;
    EXPECT_TRUE(fought.isWin());
    // Two enemies were struck down and a third went with the boss, yet the count is 1.
    EXPECT_EQ(fought.killEnemyNum, 1);
    // Ann, Ben and three sample members.
    EXPECT_EQ(fought.memberList.size(), 5u);
    // Players are skipped; a sample member's power in the history must agree with the profile that
    // others can look up.
    for (const auto& member : fought.memberList)
      if (!ann.world.Find(member.userId))
        EXPECT_EQ(member.totalPower, FindUser(ann.world, member.userId)->currentTotalPower) << member.userName;
    // Each active member is worth 200 points: two would make 400.
    EXPECT_EQ(fought.activeMemberNum * 200, fought.activeMemberNumPoint);
    // After a single battle the total, the best and the battle's own points are the same number.
    EXPECT_EQ(score.totalScore, fought.point);
    EXPECT_EQ(score.highScore, fought.point);
    EXPECT_GT(score.guildRanking, 0);
    EXPECT_GT(PresentsOf(ben).size(), presents);
    const auto paid = PayBattle(ben, own.battles[0].questDataId);
    EXPECT_EQ(paid.resultData.result, PayBattle(ann, own.battles[0].questDataId).resultData.result);
    // The five fighters without Ben himself.
    EXPECT_EQ(paid.friendRelationshipDataRecordList.size(), 4u);
    for (const auto& mate : paid.friendRelationshipDataRecordList)
      if (!ann.world.Find(mate.userId))
        EXPECT_EQ(mate.totalPower, FindUser(ann.world, mate.userId)->currentTotalPower) << mate.userId;
    EXPECT_THROW(PayBattle(cat, own.battles[0].questDataId), ApiError);
  });
}

TEST_F(RaidTest, PlacesAreRewardedOnceWhenTheEventIsOver) {
  GoTo(10);
  In([](Player& ann, Player&, Player&) { EXPECT_GT(RaidRankingOf(ann.world).size(), 10u); });
  // Runs the ticker at the current time, then counts Ann's presents for a place. The comment's
  // beginning is what tells them from other presents.
  const auto comments = [&] {
    int count = 0;
    In([&](Player& ann, Player&, Player&) {
      Ticker::RunAll(ann.world);
      count = static_cast<int>(std::ranges::count_if(
          PresentsOf(ann), [](const auto& present) { return present.comment.starts_with("Place "); }));
    });
    return count;
  };
  // On day 10 the event still runs, so the ranking exists but nothing is paid.
  EXPECT_EQ(comments(), 0);
  GoTo(11);
  const int given = comments();
  EXPECT_GT(given, 0);
  GoTo(12);
  // A further run of the ticker after the rewarding must not pay again.
  EXPECT_EQ(comments(), given);
  GoTo(20);  // the next season's
  EXPECT_EQ(comments(), given);
}

// While nobody looked at the ranking the others stood still, and one victory over the easiest boss was the season's
// best.
TEST_F(RaidTest, OtherGuildsRaidToTheEndAlsoWhenNobodyLooks) {
  GoTo(4);
  In([](Player& ann, Player&, Player&) {
    GuildRaid& raid = RaidOf(ann.world, 2);
    // Total and best battle are set together, as if the guild had won a single battle worth 15,000
    // points.
    raid.totalScore = raid.bestBattle.point = 15'000;
  });
  GoTo(13);
  In([](Player& ann, Player&, Player&) {
    // The first thing to touch the ranking since day 4: the other guilds' battles have to be made
    // up for before the places are given.
    Ticker::RunAll(ann.world);
    const auto& presents = PresentsOf(ann);
    const auto place =
        std::ranges::find_if(presents, [](auto& present) { return present.comment.starts_with("Place "); });
    ASSERT_NE(place, presents.end());
    // Any place will do but the first, since the others must have gone beyond 15,000 points by
    // themselves.
    EXPECT_NE(place->comment, "Place 1 in the raids");
  });
}

// The last battles of sample members end with the event's last second. Until then they were left out.
TEST_F(RaidTest, ThePlaceThatIsRewardedIsThatOfTheRanking) {
  GoTo(10, 23);
  In([](Player& ann, Player&, Player&) {
    World& world = ann.world;
    const auto end = RaidEventOf(world).endTime;
    RaidRankingOf(world);
    // Half a second and one and a half seconds after the end, so the rewarding runs right at the
    // border where the last battles count.
    for (const int tenths : {5, 15}) {
      world.SetNow(end.AddSeconds(tenths / 10.0));
      Ticker::RunAll(world);
    }
    // The ranking is read after the rewarding; if a battle had been added in between, the place in
    // the present could differ from it.
    const std::string place = "Place " + std::to_string(RaidScoreOf(world, 2).guildRanking) + " in the raids";
    EXPECT_GT(std::ranges::count(PresentsOf(ann), place, &Varek::Data::PresentBox::PresentBoxDataRecord::comment), 0)
        << place;
  });
}

TEST_F(RaidTest, TheRankingWaitsForTheLastBattle) {
  const auto isRewarded = [&] {
    bool answer = false;
    In([&](Player& ann, Player&, Player&) {
      for (int second = 0; second < 2; second++) Ticker::RunAll(ann.world);
      // One rewarded guild is enough for true, so the false below says that no guild at all was
      // paid early.
      answer = std::ranges::any_of(ann.world.shared.All<GuildRaid>(), &GuildRaid::isRewarded);
    });
    return answer;
  };
  GoTo(10, 23);
  In([](Player& ann, Player&, Player&) {
    RaidOf(ann.world, 2).materials = 20;
    Summon(ann, {1, 1});
    // Ann enters ten seconds before the end, and twenty seconds later, ten after it, her battle is
    // still going on.
    ann.world.SetNow(RaidEventOf(ann.world).endTime.AddSeconds(-10));
    Enter(ann, 1);
    ann.world.SetNow(ann.world.Now().AddSeconds(20));
  });
  EXPECT_FALSE(isRewarded());
  In([](Player& ann, Player&, Player&) { Lose(ann); });
  EXPECT_TRUE(isRewarded());
}

// They leave two places to the players. Whoever had saved up for the dearest boss found that they had called the
// easiest ones with it overnight.
TEST_F(RaidTest, SampleMembersLiveByThemselves) {
  // Takes the last record's price, which is the highest as long as the master data lists the
  // bosses by price.
  const auto dearest = [](Player& ann) { return ann.world.Master().All<RaidBossMstRecord>().back().requiredItemNum; };
  GoTo(5, 20);
  In([&](Player& ann, Player&, Player&) { RaidOf(ann.world, 2).materials = dearest(ann); });
  GoTo(10);
  In([&](Player& ann, Player&, Player&) {
    const GuildRaid& raid = RaidOf(ann.world, 2);
    ASSERT_FALSE(raid.summons.empty());
    // The latest summons stands first. As the times must differ, this also demands at least two of
    // them.
    EXPECT_LT(raid.summons.back().createdTime, raid.summons.front().createdTime);
    // What was saved up must still be there, whatever the members summoned in the meantime.
    EXPECT_GE(raid.materials, dearest(ann));
    // A sum of 0 means that both places are free; the third is the members' own.
    EXPECT_EQ(raid.places[0].questStageMstId + raid.places[1].questStageMstId, 0);
  });
}

// A battle of sample members was dated hours before it was booked, and so stood above later ones.
TEST_F(RaidTest, TheHistoryBeginsWithTheLatestBattle) {
  GoTo(5);
  In([](Player& ann, Player&, Player&) {
    World& world = ann.world;
    const auto noon = world.Now();
    GuildRaid& raid = RaidOf(world, 2);
    raid.battles.clear();
    // A boss in the third place, called at noon by a member of the guild, which no player goes to
    // fight.
    raid.places[2] = {.questStageMstId = world.Master().All<RaidBossMstRecord>().at(0).questStageMstId,
                      .openUserId = FindGuild(world, 2)->members.front().userId,
                      .openTime = noon};
    raid.materials = 20;
    // 345 minutes after noon is 17:45; the look at the history comes a quarter of an hour later,
    // at 18:00.
    world.SetNow(noon.AddMinutes(345));
    Summon(ann, {1, 1});
    Enter(ann, 1);
    Lose(ann);
    world.SetNow(noon.AddHours(6));
    const auto& battles = RaidOf(world, 2).battles;
    ASSERT_EQ(battles.size(), 2u);
    // Ann's battle would have an id. The 0 shows that the members' battle stands first, and the
    // next line that its time is the later one.
    EXPECT_EQ(battles[0].questDataId, 0);
    EXPECT_GT(battles[0].history.createdTime, battles[1].history.createdTime);
  });
}

// Those who stood in for missing members couldn't be looked up.
TEST_F(RaidTest, WhoFoughtForASmallGuildHasAProfile) {
  GoTo(5);
  server.Run([](World& world) {
    Player& dan = world.FindOrAdd("dan");
    GuildRaid& raid = RaidOf(world, FoundGuild(dan, "Larks").Id());
    // Dan has only just founded the guild, so the party of five has to be filled with others.
    raid.materials = 20;
    Summon(dan, {1, 1});
    EnterRaidBattle(dan, {.orderNo = SummonNumberOf(raid, raid.places[0])});
    Lose(dan);
    const auto& members = RaidOf(world, raid.guildDataId).battles.at(0).history.memberList;
    EXPECT_EQ(members.size(), 5u);
    for (const auto& member : members) EXPECT_TRUE(FindUser(world, member.userId)) << member.userName;
  });
}

// They only ever fought the easiest one, so one battle with the next led the ranking, each time.
TEST_F(RaidTest, OtherGuildsBeatEachBoss) {
  // Two evenings fourteen days apart, so that a single good event isn't enough.
  for (const int day : {10, 24}) {
    GoTo(day, 22);
    In([](Player& ann, Player&, Player&) {
      std::map<int, int> best;
      // Counts, for each stage, the guilds whose best battle was fought there.
      for (const GuildRaid* raid : RaidRankingOf(ann.world)) best[raid->bestBattle.questStageMstId]++;
      EXPECT_EQ(best.size(), ann.world.Master().All<RaidBossMstRecord>().size());
      for (const auto& [stage, guilds] : best) EXPECT_GT(guilds, 5) << stage;
    });
  }
}

TEST_F(RaidTest, TheCollectionAreaIsOpenWhileTheEventRuns) {
  // Days 4 and 10 are the first and the last of the event, 3 and 11 the days on either side. The
  // second number is what gathering yields; 0 also stands for a closed area.
  for (const auto& [day, gathered] : {std::pair(3, 0), {4, 10}, {10, 10}, {11, 0}}) {
    GoTo(day);
    In([=](Player& ann, Player&, Player&) {
      EXPECT_EQ(IsAreaOpen(ann, 461), gathered > 0) << day;
      EXPECT_FALSE(IsAreaOpen(ann, 462)) << day;  // its normal stages come first
      EXPECT_EQ(GatherMaterials(ann, 46101), gathered) << day;
    });
  }
}

}  // namespace Standin
