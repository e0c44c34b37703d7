/*
 * Plays one guild battle on the test server and checks what the lobby calls answer before, during
 * and after it. The fixture shortens the battles to three minutes, admits the player to guild 2
 * and remembers that guild's next match. The tests then move the server's clock, counted from the
 * start of that match, and let the tickers run, so the order of these moves is the course of the
 * battle. Client calls go through Ask, which steps the client until the server has answered or
 * refused.
 */
#include "game/config/ObjectType.h"
#include "game/data/museum/GvgFavoriteReplayDataRecord.h"
#include "game/model/gvg_out_battle/GvgOutBattleResultModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "standin/GuildBattleDays.h"
#include "standin/GuildBattleResults.h"
#include "standin/GuildEvents.h"
#include "standin/PlayerRecords.h"
#include "standin/Ticker.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using namespace Net::Http::GvgOutBattle;

// Ann's guild meets another one for three minutes, and she is there.
class GuildLobby : public StandinFixture {
 protected:
  GuildLobby() {
    server.Run([&](World& world) {
      // Changed before the match is looked up below, so that the shortened slots are in place by
      // then.
      for (auto& slot : world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(3);
      world.SetNow({2026, 12, 26, 0, 0, 1});
      Player& ann = world.FindOrAdd("ann");
      Admit(world, *FindGuild(world, 2), ann.account.userId);
      match = NextMatchOf(world, 2);
    });
    LogIn("ann");
  }

  // Counts ann's rows in the server's world itself, so a test can show that a refused call has
  // stored nothing.
  template <class Record>
  size_t Count() {
    size_t count = 0;
    server.Run([&](World& world) { count = world.FindOrAdd("ann").All<Record>().size(); });
    return count;
  }
  // The second counts from the start of the match and may be negative. The tickers run right after
  // the clock has moved; a test that wants the time without them sets the clock itself.
  void GoTo(int second) {
    server.Run([&](World& world) {
      world.SetNow(match.startTime.AddSeconds(second));
      Ticker::RunAll(world);
    });
  }
  // Joins 20 seconds before the start and stops at second 170 of 180, so the battle is still on
  // afterwards and the caller has to pass its end.
  void Fight() {
    GoTo(-20);
    server.Run([](World& world) { GuildBattle::Perform(world.FindOrAdd("ann"), GuildBattle::CommandType::Join); });
    GoTo(170);
  }

  // Nothing when the server refuses.
  template <class Res>
  std::optional<Res> Ask(const char* url, const auto& request) {
    // Both callbacks set this, so a refusal ends the wait just as an answer does and leaves the
    // optional empty.
    bool isOver = false;
    std::optional<Res> answer;
    AppMsgPackDataApi::Post<Res>(
        url, request,
        [&](const Res& given) {
          answer = given;
          isOver = true;
        },
        [&](const auto&) { isOver = true; });
    // The callbacks refer to the two locals above, so one of them has to have run before this
    // returns.
    EXPECT_TRUE(StepUntil([&] { return isOver; }));
    return answer;
  }
  auto GetTop() { return Ask<GetTopRes>(GvgOutBattleApi::GetTopUrl, std::nullopt); }
  auto GetResult() {
    return Ask<GetResultVarekRes>(GvgOutBattleApi::GetResultUrl, GetResultReq{match.gvgDataId, 1, true});
  }

  GuildMatch match;
};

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
  // The ranking is still empty at the very end; it has seven rows once the tickers have gone past
  // it.
  EXPECT_TRUE(first->gvgMvpRank.empty());
  EXPECT_EQ(first->gvgLoginBonusData->dayCount, 1);
  EXPECT_FALSE(first->gvgReward.empty());
  EXPECT_TRUE(first->replayData.isRecording);
  // Second 200 is 20 seconds after the end and second 600 is seven minutes after it. The tickers
  // run at both, so rewards given twice would show in the count below.
  GoTo(200);
  GoTo(600);
  size_t after = 0;
  server.Run([&](World& world) { after = PresentsOf(world.FindOrAdd("ann")).size(); });
  // These three types are not expected among the presents, so they must not be counted with them.
  const auto isPresent = [](const auto& row) {
    const auto type = static_cast<ObjectType>(row.objectType);
    return type != ObjectType::GuildShipPt && type != ObjectType::typeGuildTitle && type != ObjectType::ChatStamp;
  };
  constexpr int ofTheDay = 1;
  // The difference has to match exactly. Five such rewards and a special one, for example, make 5
  // + 1 + 1 = 7 new presents.
  EXPECT_EQ(after - before,
            std::ranges::count_if(first->gvgReward, isPresent) + first->useSpReward.has_value() + ofTheDay);

  const auto counted = GetResult();
  EXPECT_EQ(counted->gvgMvpRank.size(), 7);
  // The points told at the end must not change when the battle is counted.
  EXPECT_EQ(counted->gvgResult.selfTotalGuildPoint, first->gvgResult.selfTotalGuildPoint);
  EXPECT_TRUE(GetTop()->isCalculateFinished);
  EXPECT_EQ(GetTop()->lastGvgDataId, match.gvgDataId);
  const auto past = Ask<GetResultListRes>(GvgOutBattleApi::GetPastResultListUrl, std::nullopt);
  // Her own total is compared with side A, so the check relies on her guild being that side in the
  // history.
  EXPECT_EQ(past->history.at(0).gvgSchedule.totalGuildPointA, first->gvgResult.selfTotalGuildPoint);
  EXPECT_EQ(past->history.at(0).gvgUltimateArtInfoList->gvgUltimateArtDataList.at(0).artMstId,
            counted->gvgUltimateArtInfo->gvgUltimateArtDataList.at(0).artMstId);
}

TEST_F(GuildLobby, ABattleIsKeptWithItsNameUntilItIsDropped) {
  Fight();
  GoTo(600);
  // A refusal and an answer without success both count as false here.
  const auto keep = [&](int gvgDataId, const char* url) {
    const auto answer = Ask<SetUserFavoriteDataRes>(url, SetUserFavoriteLabelReq{1, gvgDataId, "The long one"});
    return answer && answer->isSuccess;
  };
  // Finds a decided match that ann's guild had no part in. The loops go on to the end, so the last
  // such match is taken.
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
  EXPECT_TRUE(GetResult()->replayData.isAlreadyFavorite);
  EXPECT_TRUE(keep(match.gvgDataId, GvgOutBattleApi::UnSetFavoriteUrl));
  // The first removal has taken the entry away, so a second one finds nothing to drop.
  EXPECT_FALSE(keep(match.gvgDataId, GvgOutBattleApi::UnSetFavoriteUrl));
  EXPECT_TRUE(GetResult()->replayData.isFavorite);
}

// It rested over the end, and the season has decided.
TEST_F(GuildLobby, AResultSaysTheSameAsTheSeasonWhateverHappenedToTheServer) {
  Fight();
  server.Run([&](World& world) {
    world.SetNow(match.endTime.AddHours(1));
    SeasonsOf(world);
    // The fixture's match was copied before the battle, so the decided points have to be read anew
    // by its number.
    const GuildMatch decided = *FindMatch(world, match.gvgDataId);
    const GuildBattleOutcome outcome = OutcomeOf(world, {match.gvgDataId});
    EXPECT_EQ(outcome.sideA.guildPoint, decided.pointsA);
    EXPECT_EQ(outcome.sideB.guildPoint, decided.pointsB);
  });
}

}  // namespace Standin
