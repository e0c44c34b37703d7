/*
 * Follows the league, the tournament and the colosseum days through their seasons by moving the
 * clock and asking what the screens would ask. Every test starts on the first day of a season,
 * with ann in a newly founded guild, and GoTo picks a later day and hour. Answer gives an empty
 * result for a refused request, which is how the tests tell refusal from success. SeasonsOf gives
 * the state of the season and brings what has fallen due.
 */
#include "game/data/user/UserProfileRecords.h"
#include "game/net/gvg_colosseum_special_event/GvgColosseumSpecialEventApi.h"
#include "game/net/gvg_event/GvgEventApi.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild_battle/Battle.h"
#include "standin/player/PlayerRecords.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Net::Http::GvgEvent::GvgEventApi;
using testing::Each;
using testing::Field;
using testing::Gt;

// What the screens of the league and of the tournament are told.
class GuildEventsTest : public StandinFixture {
 protected:
  // firstDay already has its value when this body runs, although it is declared below, since
  // members are initialised before it.
  GuildEventsTest() {
    LogIn();
    server.Run([&](World& world) {
      world.SetNow(firstDay);
      SeasonsOf(world);
      guild = FoundGuild(*world.Find("ann"), "Moths").Id();
    });
  }
  // Days count from 1 and hours may be fractions: GoTo(3, 20) is 28 December at 20:00, and an hour
  // of 23.9 means 23:54. It sets the clock and nothing else.
  void GoTo(int day, double hour = 12) {
    server.Run([&](World& world) { world.SetNow(firstDay.AddDays(day - 1).AddHours(hour)); });
  }

  const DateTime firstDay{2026, 12, 26};
  int guild = 0;
};

TEST_F(GuildEventsTest, TheLeagueFollowsTheGuildFromTheEntryToTheNotice) {
  auto top = Answer(GvgEventApi::GetGvgEventData()).value();
  EXPECT_EQ(top.entryStatus, 0);
  EXPECT_FALSE(top.gvgEventRankingData);
  Answer(GvgEventApi::EntryGvgEvent({1}));
  EXPECT_EQ(Answer(GvgEventApi::GetGvgEventData())->entryStatus, 1);

  GoTo(3, 20);
  top = Answer(GvgEventApi::GetGvgEventData()).value();
  EXPECT_EQ(top.gvgEventRankingData->leagueId, 3);
  ASSERT_EQ(top.nextSelectionSchedule.size(), 1u);
  // That is day 3 at 21:00, an hour after the time set above.
  EXPECT_EQ(top.nextSelectionSchedule[0].battleStartTime, firstDay.AddDays(2).AddHours(21));
  EXPECT_FALSE(top.nextSelectionSchedule[0].guildDataNameB.empty());
  const auto page = Answer(GvgEventApi::GetGvgEventRanking({guild, 0, 0, 3})).value();
  EXPECT_THAT(page.gvgEventRankingDataList,
              testing::Contains(Field(&Data::GvgEvent::GvgEventRankingDataListRecord::guildDataId, guild)));

  const auto prospect = [&] { return Answer(GvgTournamentApi::GetEventTop())->guildRecord.guildScoreAnnounce; };
  GoTo(finalDay - 1);
  EXPECT_GE(Answer(GvgEventApi::GetMainBattleGuildList({1, 1}))->gvgMainBattleGuildList.size(), 3u);
  EXPECT_NE(prospect(), "");
  GoTo(firstTournamentDay);
  EXPECT_EQ(prospect(), "") << "the guild is in there, or out already";
  top = Answer(GvgEventApi::GetGvgEventData()).value();
  EXPECT_FALSE(top.gvgUltimateRankingRewardMstList.empty());
  server.Run([](World& world) {
    for (const LeagueEntry& entry : SeasonsOf(world).League().entries)
      if (entry.leagueId == 1 && entry.ranking == 1)  // the whole ship that is for the winner
        EXPECT_THAT(FindGuild(world, entry.guildDataId)->ship.ownedParts, testing::IsSupersetOf({10, 11, 12}));
  });
  // The rewards are told until this request says they have been seen; HomeNamesTheEventsOfTheDay
  // builds on the same rule.
  Answer(GvgEventApi::UpdateUserEventCheckDataForGroundColiseum());
  EXPECT_TRUE(Answer(GvgEventApi::GetGvgEventData())->gvgUltimateRankingRewardMstList.empty());
}

// It was left out, as its opponent is known already.
TEST_F(GuildEventsTest, OnTheEveningBeforeTheFinalTheLobbyTellsOfIt) {
  Answer(GvgEventApi::EntryGvgEvent({1}));
  GoTo(5, 23.9);
  server.Run([&](World& world) {
    GuildLeague& league = SeasonsOf(world).League();
    // The points are set directly, so the league has to be ranked again afterwards, or the guild
    // might not be among those of the final.
    league.Find(guild)->points = 1'000'000;
    RankLeague(league);
  });
  GoTo(finalDay - 1, 23);
  const auto lobby = Answer(Net::Http::GvgOutBattle::GvgOutBattleApi::GetTop({}));
  // AddDays counts from 0, so finalDay - 1 is the final's own day here: at 23:00 on the eve, the
  // last entry is tomorrow at 21:00.
  EXPECT_EQ(lobby->gvgSchedule.back().battleStartTime, firstDay.AddDays(finalDay - 1).AddHours(21));
}

// They came with the figures of the new season or guild.
TEST_F(GuildEventsTest, RewardsAreToldInTheirOwnSeasonAndGuildOnly) {
  Answer(GvgEventApi::EntryGvgEvent({1}));
  const auto countTold = [&] { return Answer(GvgEventApi::GetGvgEventData())->gvgUltimateRankingRewardMstList.size(); };
  // In season 0 the telling ends with the new season, in season 1 with the loss of the guild. The
  // one entry above serves for both, and the rewards aren't marked as seen in between, as that
  // would empty the list by itself.
  for (const int season : {0, 1}) {
    GoTo(season * daysPerSeason + finalDay + 1);
    EXPECT_GT(countTold(), 0u);
    if (season == 0) GoTo(daysPerSeason + 1);
    if (season == 1) server.Run([&](World& world) { Dissolve(world, guild); });
    EXPECT_EQ(countTold(), 0u) << season;
  }
}

TEST_F(GuildEventsTest, ABracketAndItsResultsAgree) {
  // Pairs of a day and the rounds decided by its noon. Day 1 has 5, as the finished tournament of
  // the season before is still shown then.
  for (const auto& [day, decided] : {std::pair{1, 5}, {8, 0}, {10, 2}, {14, 5}}) {
    GoTo(day);
    const auto top = Answer(GvgTournamentApi::GetMainEventTop()).value();
    EXPECT_EQ(top.currentMaxClassNo, decided) << "day " << day;
    EXPECT_EQ(top.battleSchedules.size(), 5u);
    const auto bracket = Answer(GvgTournamentApi::GetTournamentData({0})).value();
    const auto results = Answer(GvgTournamentApi::GetTournamentBattleResultData({0})).value();
    // Each battle puts one guild out, and 32 >> decided are left: after 2 rounds 32 - 8 = 24
    // battles, after 5 rounds 31.
    EXPECT_EQ(results.battleResultDataList.size(), 32u - (32u >> decided));
    std::map<int, int> wins;
    for (const auto& result : results.battleResultDataList) {
      const auto& [a, b] = std::tie(result.matchingDataList[0], result.matchingDataList[1]);
      wins[(a.totalGuildPoint >= b.totalGuildPoint ? a : b).guildDataId]++;
    }
    // Guilds without a win aren't in the map yet; the brackets add them with 0, which is what
    // their class number must be.
    for (const auto& each : bracket.guildDataList) EXPECT_EQ(each.currentClassNo, wins[each.guildDataId]);
  }
}

// Who had won at eight read until the end of Ultimate32's hour that nothing was decided yet.
TEST_F(GuildEventsTest, ABracketKnowsARoundAsSoonAsItHasFoughtIt) {
  Answer(GvgEventApi::EntryGvgEvent({1}));
  // At 20:30 the guild's own bracket has fought its first round, while the Ultimate32 table still
  // waits for its hour.
  GoTo(firstTournamentDay, 20.5);
  const auto roundsIn = [&](GvgTournamentTableType table) {
    return Answer(GvgTournamentApi::GetTournamentData({static_cast<int>(table)}))->currentMaxClassNo;
  };
  EXPECT_EQ(roundsIn(GvgTournamentTableType::Ultimate32), 0);
  EXPECT_EQ(roundsIn(GvgTournamentTableType::Self), 1);
  EXPECT_EQ(Answer(GvgTournamentApi::GetMainEventTop())->currentMaxClassNo, 1);
}

TEST_F(GuildEventsTest, WhoWasInTheFinalsIsDecoratedInBattlesUntilTheNextOnes) {
  GoTo(firstTournamentDay + roundCount - 1, 1);
  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    Dissolve(world, guild);
    // The second round is over by now, so exactly one win means that the guild was beaten there.
    // One such guild is enough, and the last one found is taken.
    for (const TournamentEntry& entry : SeasonsOf(world).Tournament().Bracket(1))
      if (entry.wins == 1) guild = entry.guildDataId;  // of the best 16
    Admit(world, *FindGuild(world, guild), ann.account.userId);
  });
  const auto countDecorated = [&] {
    using namespace GuildBattle;
    // Sums over both sides, so that a decoration on anybody but ann would show up too. guild + 1
    // merely serves as an opponent.
    int icons = 0, effects = 0;
    server.Run([&](World& world) {
      SeasonsOf(world);  // brings what is due
      const GuildTeam team = TeamOf(world, guild);
      Battle battle({.teamA = team, .teamB = TeamOf(world, guild + 1), .equipment = EquipmentOf(world, team)},
                    world.Master());
      for (const Side& side : battle.sides)
        for (const Fighter& member : side.members) {
          icons += member.battleDecorationIcon;
          effects += member.battleDecorationBody;
        }
    });
    return std::pair(icons, effects);
  };
  GoTo(firstColosseumDay);
  // Having been in the finals isn't enough: the title has to be worn, which the next block sees
  // to. This first count also runs SeasonsOf, as GoTo has merely set the clock and the title must
  // be there when it is read.
  EXPECT_EQ(countDecorated(), std::pair(0, 0));
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    const auto& title = ann.All<Data::User::UserTitleDataRecord>().back();
    EXPECT_EQ(title.userTitleMstId, 22);
    UserDataOf(ann).currentUserTitleMstId = title.userTitleMstId;
  });
  EXPECT_EQ(countDecorated(), std::pair(1, 1));
  // The title is still worn, yet the next tournament ends the decoration.
  GoTo(daysPerSeason + firstTournamentDay);
  EXPECT_EQ(countDecorated(), std::pair(0, 0));
}

TEST_F(GuildEventsTest, WhoIsCalledToTheNextRoundHasAnOpponentThere) {
  const auto fights = [&](int guildDataId, int round) {
    bool isMatched = false;
    server.Run([&](World& world) {
      // A guild may have several battles on a day, so one match of this round is enough.
      for (const GuildMatch& match : MatchesOf(world, guildDataId, world.Now())) isMatched |= match.round == round;
    });
    return isMatched;
  };
  size_t calls = 0;
  for (int round = 2; round <= roundCount; round++) {
    std::vector<int> called;  // but for those with another battle before it
    // For round 2 this is 23:54 on the first tournament day, and the check below comes at 00:06 on
    // the second, the day of that round.
    GoTo(firstTournamentDay + round - 2, 23.9);
    server.Run([&](World& world) {
      for (const TournamentEntry& entry : SeasonsOf(world).Tournament().entries)
        if (NextMatchOf(world, entry.guildDataId).round == round) called.push_back(entry.guildDataId);
    });
    calls += called.size();
    GoTo(firstTournamentDay + round - 1, 0.1);
    for (const int guildDataId : called) EXPECT_TRUE(fights(guildDataId, round)) << "round " << round;
  }
  // Without this the test would also pass if nobody had been called at all.
  EXPECT_GT(calls, 0u);
}

TEST_F(GuildEventsTest, TheListOfAnHourHasThePlacesAmongAllGuilds) {
  const auto all = Answer(GvgTournamentApi::GetRankingTop({1, 0, 0})).value();
  const auto hour = Answer(GvgTournamentApi::GetRankingTop({1, 0, 1 << 3})).value();
  EXPECT_FALSE(hour.rankingList.empty());
  // The hour's list keeps the places of the full one instead of counting from 1 again. Guilds
  // found in just one of the lists are passed over.
  for (const auto& row : hour.rankingList)
    for (const auto& same : all.rankingList)
      if (same.guildDataId == row.guildDataId) EXPECT_EQ(row.ranking, same.ranking);
}

TEST_F(GuildEventsTest, EveryTopAnswersOnEveryDayWithAndWithoutAGuild) {
  for (const bool hasGuild : {true, false}) {
    if (!hasGuild) server.Run([&](World& world) { Dissolve(world, guild); });
    // The second pass goes on at day 15 so that the clock doesn't run backwards; each pass covers
    // 14 days.
    for (int day = hasGuild ? 1 : 15; day <= (hasGuild ? 14 : 28); day++) {
      GoTo(day, 20);
      EXPECT_TRUE(Answer(GvgEventApi::GetGvgEventData()));
      EXPECT_EQ(Answer(GvgTournamentApi::GetEventTop())->targetGvgEventNameList.size(), 2u);
      EXPECT_TRUE(Answer(GvgTournamentApi::GetMainEventTop()));
      EXPECT_FALSE(Answer(GvgTournamentApi::GetRankingTop({1, 0, 0}))->rankingList.empty());
      EXPECT_TRUE(Answer(GvgTournamentApi::GetRankingTop({-1, 1, 0})));
      EXPECT_TRUE(Answer(GvgTournamentApi::GetRankingTop({1, 107'374'184, 0})));  // far behind the last page
      EXPECT_TRUE(Answer(GvgTournamentApi::GetTournamentData({1})));
      EXPECT_TRUE(Answer(GvgColosseumSpecialEventApi::GetEventTop()));
    }
  }
}

TEST_F(GuildEventsTest, HomeNamesTheEventsOfTheDay) {
  constexpr int league = 31, roadToTheCup = 32, tournament = 33, colosseumDays = 34, suits = 22, faces = 23;
  const auto named = [&] {
    std::vector<int> ids = Answer(MyPageApi::GetMyPageInfo())->bannerMstIds;
    // Drops the other banners by their number, which works because the four ids of these events
    // are consecutive, 31 to 34.
    std::erase_if(ids, [](int id) { return id < league || id > colosseumDays; });
    return ids;
  };
  const auto names = [&](int id) {
    return std::ranges::count(Answer(MyPageApi::GetMyPageInfo())->bannerMstIds, id) == 1;
  };
  EXPECT_EQ(named(), std::vector({league, roadToTheCup}));
  EXPECT_TRUE(names(suits) && !names(faces));
  Answer(GvgEventApi::EntryGvgEvent({1}));
  GoTo(9);
  EXPECT_EQ(named(), std::vector({league, tournament})) << "the league's rewards haven't been seen";
  Answer(GvgEventApi::UpdateUserEventCheckDataForGroundColiseum());
  EXPECT_EQ(named(), std::vector({tournament}));
  Answer(GvgTournamentApi::GetBookieTop());  // brings ballots
  EXPECT_TRUE(Answer(GvgTournamentApi::SetBookie({1, 1, 1}))->success);
  GoTo(13);
  EXPECT_TRUE(names(faces) && !names(suits));
  EXPECT_EQ(named(), std::vector({tournament, colosseumDays})) << "the ballots haven't been counted";
  Answer(GvgTournamentApi::GetBookieResult());
  EXPECT_EQ(named(), std::vector({colosseumDays}));
}

TEST_F(GuildEventsTest, TheDaysOfTheColosseumCountPointsOfTheMembers) {
  GoTo(13, 0);
  EXPECT_EQ(Answer(GvgColosseumSpecialEventApi::GetEventTop())->point, 0u);
  GoTo(14, 0);
  const auto points = Answer(GvgColosseumSpecialEventApi::GetEventTop())->point;
  EXPECT_GT(points, 0u);
  // Summed over the presents, in case the reward comes in several: two battles at 5 make the 10
  // expected below.
  uint64_t feathers = 0;
  server.Run([&](World& world) {
    for (const auto& present : PresentsOf(*world.Find("ann")))
      if (present.comment == "From the colosseum days") feathers += static_cast<uint64_t>(present.num);
  });
  EXPECT_EQ(feathers, 2 * 5u) << "alone in her guild, she has the most that two battles bring: " << points;
  GoTo(15, 0);
  EXPECT_EQ(Answer(GvgColosseumSpecialEventApi::GetEventTop())->point, 0u) << "a new season";
}

TEST_F(GuildEventsTest, WhatThereIsntIsRefused) {
  EXPECT_FALSE(Answer(GvgEventApi::GetGvgEventRanking({0, 1, 0, 4})));
  EXPECT_FALSE(Answer(GvgEventApi::GetGvgEventRanking({0, 1, 14, 1})));
  EXPECT_FALSE(Answer(GvgEventApi::GetGvgEventRewardData({0})));
  EXPECT_FALSE(Answer(GvgEventApi::GetMainBattleGuildList({-1, 1})));
  EXPECT_FALSE(Answer(GvgTournamentApi::GetRankingTop({1, 0, 1 << 13})));
  EXPECT_FALSE(Answer(GvgTournamentApi::GetTournamentData({2})));
  EXPECT_FALSE(Answer(GvgTournamentApi::GetResultGuildDataList({99})));
  EXPECT_FALSE(Answer(GvgTournamentApi::GetJoiningGuildDataList({0})));
  // Entry is open on day 1, where the other tests make it; a day later it is refused.
  GoTo(2);
  EXPECT_FALSE(Answer(GvgEventApi::EntryGvgEvent({1})));
}

TEST_F(GuildEventsTest, RewardsAndTitlesAreThoseOfTheLeague) {
  // Leagues count from 1, which is why the test above has league 0 refused. Their rewards can be
  // read without an entry.
  for (int league = 1; league <= leagueCount; league++) {
    const auto rewards = Answer(GvgEventApi::GetGvgEventRewardData({league})).value();
    EXPECT_FALSE(rewards.gvgUltimateRewardMstList.empty());
    EXPECT_THAT(rewards.gvgUltimateWinPointRewardMstList,
                Each(Field(&Data::GvgEvent::GvgUltimateWinPointRewardMstList::leagueId, league)));
    EXPECT_THAT(Answer(GvgEventApi::GetGvgEventTitleList({league}))->gvgEventTitleList,
                Each(Field(&Data::GvgEvent::GvgUltimateRankingRewardMstList::objectType, Gt(100))));
  }
  EXPECT_FALSE(Answer(GvgTournamentApi::GetGuildTitleRewardList())->guildTitleRewardList.empty());
  EXPECT_FALSE(Answer(GvgTournamentApi::GetRankRewardList())->rankRewardList.empty());
}

}  // namespace Standin
