#include "game/config/ObjectType.h"
#include "game/data/museum/GvgFavoriteReplayDataRecord.h"
#include "game/model/gvg_out_battle/GvgOutBattleResultModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/guild/GuildRecords.h"
#include "game/net/gvg_out_battle/GetBattleHistoryRes.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/net/ranking/RankingApi.h"
#include "standin/Ticker.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/player/Missions.h"
#include "standin/player/PlayerRecords.h"
#include "tests/standin/guild/GuildMatchFixture.h"

namespace Standin {

using namespace Varek;
using namespace Net::Http::GvgOutBattle;

class GuildLobby : public GuildMatchFixture {
 protected:
  template <class Record>
  size_t Count() {
    size_t count = 0;
    server.Run([&](World& world) { count = world.FindOrAdd("ann").All<Record>().size(); });
    return count;
  }
  void Fight() {
    GoTo(-20);
    server.Run([](World& world) { GuildBattle::Perform(world.FindOrAdd("ann"), GuildBattle::CommandType::Join); });
    GoTo(170);
  }

  // Nothing when the server refuses.
  template <class Res>
  std::optional<Res> Ask(const char* url, const auto& request) {
    bool isOver = false;
    std::optional<Res> answer;
    AppMsgPackDataApi::Post<Res>(
        url, request,
        [&](const Res& given) {
          answer = given;
          isOver = true;
        },
        [&](const auto&) { isOver = true; });
    EXPECT_TRUE(StepUntil([&] { return isOver; }));
    return answer;
  }
  auto GetTop() { return Ask<GetTopRes>(GvgOutBattleApi::GetTopUrl, std::nullopt); }
  auto GetResult() {
    return Ask<GetResultVarekRes>(GvgOutBattleApi::GetResultUrl, GetResultReq{match.gvgDataId, 1, true});
  }
};

// Each guild had no point then, and the second place.
TEST_F(GuildLobby, ARankingShowsThePeriodBeforeUntilABattleIsOver) {
  int rank = 0;
  server.Run([&](World& world) {
    rank = FindGuild(world, 2)->data.guildRank;
    world.SetNow({2027, 1, 1, 0, 1, 0});
  });
  for (const int period : {0, 1, 2}) {
    const auto answer = Ask<Net::Http::Ranking::GuildRankingRes>(
        Net::Http::Ranking::RankingApi::GuildRanking.url,
        Net::Http::Ranking::GuildRankingReq{.type = period, .pageNo = 1, .rank = rank, .countryCode = -1});
    EXPECT_GT(answer.value().guildRankingDataList.value().front().guildPoint, 0) << period;
  }
}

// Alone against six its founder lost each battle.
TEST_F(GuildLobby, ANewGuildMeetsAsManyAsItHasMembersAndAnOldOneAll) {
  server.Run([](World& world) {
    constexpr int openDoor = 2, wildKeys = 43;
    const int finches = FoundGuild(world.FindOrAdd("bob"), "Finches").Id();
    for (const auto& [guild, size] : {std::pair(finches, 1u), {openDoor, 6u}})
      for (const GuildMatch& match :
           {GuildMatch{.guildA = guild, .guildB = wildKeys}, {.guildA = wildKeys, .guildB = guild}}) {
        const auto [teamA, teamB] = TeamsOf(world, match);
        EXPECT_EQ((match.guildA == wildKeys ? teamA : teamB).members.size(), size);
      }
  });
}

TEST_F(GuildLobby, ABattleBringsItsRewardsOnceAndIsCountedAfterwards) {
  EXPECT_EQ(GetTop()->gvgSchedule.at(0).gvgDataId, match.gvgDataId);
  EXPECT_FALSE(GetTop()->gvgSchedule.at(0).isEndBattle);
  EXPECT_FALSE(GetResult());  // it is not over
  size_t before = 0;
  server.Run([&](World& world) { before = PresentsOf(world.FindOrAdd("ann")).size(); });
  Fight();
  EXPECT_TRUE(GetTop()->isInBattle);

  server.Run([&](World& world) { world.SetNow(match.endTime); });  // the client asks before the room has closed
  const auto first = GetResult();
  ASSERT_TRUE(first);
  EXPECT_TRUE(first->gvgMvpRank.empty());
  EXPECT_EQ(first->gvgLoginBonusData->dayCount, 1);
  EXPECT_FALSE(first->gvgReward->empty());
  EXPECT_TRUE(first->replayData.isRecording);
  GoTo(200);
  GoTo(600);
  size_t after = 0;
  server.Run([&](World& world) { after = PresentsOf(world.FindOrAdd("ann")).size(); });
  const auto isPresent = [](const auto& row) {
    const auto type = static_cast<ObjectType>(row.objectType);
    return type != ObjectType::GuildShipPt && type != ObjectType::typeGuildTitle && type != ObjectType::ChatStamp;
  };
  constexpr int ofTheDay = 1;
  EXPECT_EQ(after - before,
            std::ranges::count_if(*first->gvgReward, isPresent) + first->useSpReward.has_value() + ofTheDay);

  const auto counted = GetResult();
  EXPECT_EQ(counted->gvgMvpRank.size(), 7);
  EXPECT_EQ(counted->gvgResult.selfTotalGuildPoint, first->gvgResult.selfTotalGuildPoint);
  EXPECT_TRUE(GetTop()->isCalculateFinished);
  EXPECT_EQ(GetTop()->lastGvgDataId, match.gvgDataId);
  const auto past = Ask<GetResultListRes>(GvgOutBattleApi::GetPastResultListUrl, std::nullopt);
  EXPECT_EQ(past->history.at(0).gvgSchedule.totalGuildPointA, first->gvgResult.selfTotalGuildPoint);
  EXPECT_EQ(past->history.at(0).gvgUltimateArtInfoList->gvgUltimateArtDataList.at(0).artMstId,
            counted->gvgUltimateArtInfo->gvgUltimateArtDataList.at(0).artMstId);
}

TEST_F(GuildLobby, AJobLearnsByItsOwnPartOfTheBattle) {
  using enum GuildBattle::CommandType;
  constexpr int first = 1, second = 2;
  const auto learned = [&](int characterMstId) {
    std::pair<int, int> learned;
    server.Run([&](World& world) {
      const auto& job = *FindJob(world.FindOrAdd("ann"), characterMstId);
      learned = {job.level, job.exp};
    });
    return learned;
  };
  int subSet = 0;
  server.Run([&](World& world) {
    Player& ann = world.FindOrAdd("ann");
    StoredDeck set = MainDeckOf(ann);
    set.characterDataId = GiveJob(ann, second).characterDataId;
    StoredDeck& deck = AddDeck(ann, set);
    deck.isGvgSubSet = true;
    subSet = deck.deckDataId;
  });
  const auto firstBefore = learned(first), secondBefore = learned(second);
  const auto perform = [&](GuildBattle::CommandType type, int number = 0) {
    server.Run([&](World& world) { GuildBattle::Perform(world.FindOrAdd("ann"), type, {number}); });
  };
  GoTo(-20);
  perform(Join);
  perform(SetAuto, true);
  GoTo(90);
  perform(ChangeDeck, subSet);
  for (const int time : {170, 200, 600}) GoTo(time);
  EXPECT_GT(learned(first), firstBefore);
  EXPECT_GT(learned(second), secondBefore);
}

TEST_F(GuildLobby, EachDayOfAMonthBringsItsReward) {
  server.Run([](World& world) {
    Player &ann = world.FindOrAdd("ann"), &finalist = world.FindOrAdd("bob");
    RememberFinals(finalist, DateTime(2026, 12, 20));
    for (int day = 1; day <= 31; day++) {
      world.SetNow(DateTime(2027, 1, day, 12, 0));
      for (Player* player : {&ann, &finalist}) {
        EXPECT_NE(NextBattleDayReward(*player), 0) << day;
        CountBattleDay(*player, world.Now());
      }
    }
    EXPECT_EQ(BattleDaysOf(ann).dayCount, 31);
    EXPECT_NE(BattleDaysOf(ann).gvgLoginBonusMstId, BattleDaysOf(finalist).gvgLoginBonusMstId);
  });
}

TEST_F(GuildLobby, TheMissionsOfTheColosseumDaysCountTheirBattles) {
  const auto countAfterABattle = [&] {
    constexpr int firstOfThem = 25;
    Fight();
    GoTo(200);
    GoTo(600);
    int count = 0;
    server.Run([&](World& world) { count = MissionCountOf(world.FindOrAdd("ann"), firstOfThem); });
    return count;
  };
  EXPECT_EQ(countAfterABattle(), 0);
  server.Run([&](World& world) {
    world.SetNow(SeasonDay(world, firstColosseumDay));
    match = NextMatchOf(world, 2);
  });
  EXPECT_EQ(countAfterABattle(), 1);
}

TEST_F(GuildLobby, ForWhoJoinsAfterwardsTheBattleIsCountedToo) {
  Fight();
  GoTo(200);
  GoTo(600);
  ASSERT_TRUE(GetResult());
  server.Run([](World& world) { Admit(world, *FindGuild(world, 2), world.FindOrAdd("bob").account.userId); });
  LogIn("bob");
  const auto result = GetResult();
  ASSERT_TRUE(result);
  ASSERT_EQ(result->selfRank.size(), 1);
  EXPECT_EQ(result->selfRank[0].type, static_cast<int>(GvgMvpRankingType::useSp));
  EXPECT_EQ(result->selfRank[0].point, 0);
}

TEST_F(GuildLobby, WhoIsRemovedAsTheBattleEndsLooksBackAtItToo) {
  Fight();
  server.Run([&](World& world) {
    Player& ann = world.FindOrAdd("ann");
    GuildOf(ann)->FindMember(ann.account.userId)->isRemoveReservation = 1;
    world.SetNow(match.endTime);  // the client asks before the room has closed
  });
  ASSERT_TRUE(GetResult());
  server.Run([](World& world) { EXPECT_FALSE(GuildOf(world.FindOrAdd("ann"))); });
  GoTo(200);
  GoTo(600);
  const auto result = GetResult();
  ASSERT_TRUE(result);
  EXPECT_EQ(result->gvgResult.selfGuildDataId, 2);
  EXPECT_FALSE(result->gvgReward->empty());
  EXPECT_TRUE(
      Ask<GetBattleHistoryRes>(GvgOutBattleApi::GetBattleHistoryUrl, GetBattleHistoryReq{1, 0, match.gvgDataId, 1}));
  EXPECT_TRUE(
      Ask<GetUserResultInfoRes>(GvgOutBattleApi::GetUserResultInfoUrl, GetUserResultInfoReq{1, match.gvgDataId}));
  EXPECT_TRUE(Ask<SetUserFavoriteDataRes>(GvgOutBattleApi::SetFavoriteUrl,
                                          SetUserFavoriteLabelReq{1, match.gvgDataId, "The last one"})
                  ->isSuccess);
}

TEST_F(GuildLobby, ABattleIsKeptWithItsNameUntilItIsDropped) {
  Fight();
  GoTo(600);
  const auto keep = [&](int gvgDataId, const char* url) {
    const auto answer = Ask<SetUserFavoriteDataRes>(url, SetUserFavoriteLabelReq{1, gvgDataId, "The long one"});
    return answer && answer->isSuccess;
  };
  int foreign = 0;
  server.Run([&](World& world) {
    for (const StoredGuild& guild : GuildsOf(world))
      for (const GuildMatch& other : MatchesOf(world, guild.Id(), world.Now()))
        if (other.isDecided && !other.Has(2)) foreign = other.gvgDataId;
  });
  EXPECT_FALSE(keep(foreign, GvgOutBattleApi::SetFavoriteUrl));
  EXPECT_FALSE(keep(999'999, GvgOutBattleApi::SetFavoriteUrl));
  EXPECT_EQ(Count<GvgFavoriteReplayDataRecord>(), 0);

  EXPECT_TRUE(keep(match.gvgDataId, GvgOutBattleApi::SetFavoriteUrl));
  server.Run(
      [&](World& world) { EXPECT_EQ(FavouriteBattlesOf(world.FindOrAdd("ann")).at(0).createdTime, match.startTime); });
  EXPECT_TRUE(GetResult()->replayData.isAlreadyFavorite);
  EXPECT_TRUE(keep(match.gvgDataId, GvgOutBattleApi::UnSetFavoriteUrl));
  EXPECT_FALSE(keep(match.gvgDataId, GvgOutBattleApi::UnSetFavoriteUrl));
  EXPECT_TRUE(GetResult()->replayData.isFavorite);
}

TEST_F(GuildLobby, LogMembersAndStatisticsOfABattleAgreeWithItsResult) {
  GoTo(-20);
  server.Run([](World& world) {
    GuildBattle::Perform(world.FindOrAdd("ann"), GuildBattle::CommandType::Join);
    GuildBattle::Perform(world.FindOrAdd("ann"), GuildBattle::CommandType::SetAuto, {true});
  });
  GoTo(70);
  server.Run([](World& world) {  // her guild's god brings points that no deed has earned
    constexpr int own = 1, enough = 100;
    GuildBattle::Perform(world.FindOrAdd("ann"), GuildBattle::CommandType::Debug,
                         {static_cast<int>(GuildBattle::DebugDeed::RaiseGodCount), own, enough});
  });
  GoTo(170);
  GoTo(600);
  int userId = 0, foreign = 0;
  server.Run([&](World& world) {
    userId = world.FindOrAdd("ann").account.userId;
    for (const StoredGuild& guild : GuildsOf(world))
      for (const GuildMatch& other : MatchesOf(world, guild.Id(), world.Now()))
        if (other.isDecided && !other.Has(2)) foreign = other.gvgDataId;
  });
  const auto page = [&](int gvgDataId, int type, int number) {
    return Ask<GetBattleHistoryRes>(GvgOutBattleApi::GetBattleHistoryUrl,
                                    GetBattleHistoryReq{number, type, gvgDataId, 1});
  };
  enum Tab { all, self, ownGuild, enemyGuild, art };
  const auto countOf = [&](Tab tab) {
    size_t count = 0;
    Engine::DateTime last = match.endTime;
    const int pages = page(match.gvgDataId, tab, 1)->gvgBattleHistoryPage;
    for (int number = 1; number <= pages; number++) {
      const auto answer = page(match.gvgDataId, tab, number);
      for (const auto& entry : answer->gvgBattleHistory) {
        EXPECT_LE(entry.actTime, last);
        last = entry.actTime;
        count += tab != self || entry.userId == userId;
      }
    }
    return count;
  };
  EXPECT_EQ(page(match.gvgDataId, all, 1)->gvgBattleHistoryPage, 3);
  EXPECT_EQ(countOf(all), countOf(ownGuild) + countOf(enemyGuild));
  EXPECT_GT(countOf(self), 0);
  EXPECT_GT(countOf(art), 0);

  const auto statistics =
      Ask<GetUserResultInfoRes>(GvgOutBattleApi::GetUserResultInfoUrl, GetUserResultInfoReq{1, match.gvgDataId});
  const auto result = GetResult();
  const auto& life = statistics->table.total.guildPoint;
  EXPECT_EQ(life.totalValue, result->selfRank.at(0).point);
  EXPECT_NEAR(life.avgValue * life.count, life.totalValue, 1);
  // Also with a skill that hits several.
  for (const auto& weapon : statistics->ranking.attackWeapon.cardList)
    EXPECT_LE(weapon.damage.avgValue, weapon.damage.maxValue);
  const auto& weapons = statistics->ranking.guildPointWeapon;
  ASSERT_FALSE(weapons.guildPoint.empty());
  EXPECT_EQ(weapons.guildPoint[0].rank, 1);
  EXPECT_TRUE(std::ranges::count(weapons.cardList, weapons.guildPoint[0].cardMstId,
                                 &Data::GvgOutBattle::GvgUserResultInfoRankCardModel::cardMstId));

  using namespace Net::Http::Guild;
  constexpr const char* members = "/api/gvg_out_battle/get_battle_user_list";
  const auto there = Ask<GvgHistoryGuildMemberListRes>(members, GvgHistoryGuildMemberListReq{1, match.gvgDataId});
  EXPECT_EQ(there->guildDataIdA, 2);
  EXPECT_TRUE(std::ranges::count(there->guildMemberA, userId, &GvgHistoryGuildMemberModel::userId));
  EXPECT_FALSE(there->guildMemberB.empty());

  EXPECT_FALSE(page(foreign, all, 1));
  EXPECT_FALSE(Ask<GetUserResultInfoRes>(GvgOutBattleApi::GetUserResultInfoUrl, GetUserResultInfoReq{1, foreign}));
  EXPECT_FALSE(Ask<GvgHistoryGuildMemberListRes>(members, GvgHistoryGuildMemberListReq{1, foreign}));
}

// It rested over the end, and the season has decided.
TEST_F(GuildLobby, AResultSaysTheSameAsTheSeasonWhateverHappenedToTheServer) {
  Fight();
  server.Run([&](World& world) {
    world.SetNow(match.endTime.AddHours(1));
    SeasonsOf(world);
    const GuildMatch decided = *FindMatch(world, match.gvgDataId);
    const GuildBattleOutcome outcome = OutcomeOf(world, {match.gvgDataId});
    EXPECT_EQ(outcome.sideA.guildPoint, decided.pointsA);
    EXPECT_EQ(outcome.sideB.guildPoint, decided.pointsB);
  });
}

}  // namespace Standin
