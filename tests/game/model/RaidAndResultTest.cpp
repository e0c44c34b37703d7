/*
 * Checks the texts for raid battles and the points shown after a guild battle. A lost battle, a
 * place that has not started and a figure that is not there each have a text of their own instead
 * of a number.
 */
#include <gtest/gtest.h>

#include "game/model/gvg_out_battle/GvgOutBattleResultModel.h"
#include "game/net/gve_out_battle/GveRecords.h"

namespace Varek {

using namespace Net::Http::GveOutBattle;

TEST(RaidScore, OnlyAWonBattleHasATimeAndAllBonuses) {
  GveBattleHistory battle{.point = 1'234'567,
                          .result = 1,
                          .spendSeconds = 3723,
                          .clearPoint = 500,
                          .killEnemyPoint = 1200,
                          .killEnemyNum = 2};
  EXPECT_EQ(battle.clearTime(), "02：03");  // whole hours are left out
  EXPECT_EQ(battle.pointStr(), "1,234,567");
  EXPECT_EQ(battle.gveScoreResultList().at(4).score, "1,200");

  battle.result = 2;
  battle.point = 0;
  EXPECT_EQ(battle.clearTime(), "－");
  EXPECT_EQ(battle.pointStr(), "－");
  const auto lines = battle.gveScoreResultList();
  ASSERT_EQ(lines.size(), 7u);
  EXPECT_EQ(lines[0].score, "500");
  // A lost battle still shows its clear points and how many enemies fell, but the points for those
  // enemies become a dash.
  EXPECT_EQ(lines[4].score, "－");
  EXPECT_EQ(lines[4].result, "×2");
}

TEST(RaidScore, APlaceTellsHowLongItsBattleLasts) {
  ServerTime::SetNow(DateTime(2026, 12, 26, 3, 0));
  // The server's 3:00 is 12:00 in Japan, so the battle has been running for 90 seconds.
  StageInfo place{.battleStartTime = DateTime(2026, 12, 26, 11, 58, 30)};  // Japan's
  const auto at = [&](SummonStatus status) {
    place.stageStatus = static_cast<int>(status);
    return place.elapsedTime();
  };
  // This dash is another character than the one for a lost battle.
  EXPECT_EQ(at(SummonStatus::opened), "―");
  EXPECT_EQ(at(SummonStatus::started), "01：30");
  // The start is now 58 and a half minutes ahead, and the elapsed time must stop at zero and not
  // turn negative.
  place.battleStartTime = place.battleStartTime.AddHours(1);
  EXPECT_EQ(at(SummonStatus::started), "00：00");
}

TEST(GuildBattleResult, WhatTheJobHasLearnedMayStillBeCounted) {
  GvgOutBattleResultModel result;
  // An empty list means that the counting isn't finished. A list without a row of type 8 is
  // finished but has no such figure.
  EXPECT_EQ(result.GetSelfRankUseSp(), GvgOutBattleResultModel::stillCounting);
  result.selfRank = {{.type = 1, .point = 5}};
  EXPECT_EQ(result.GetSelfRankUseSp(), GvgOutBattleResultModel::noFigure);
  result.selfRank.push_back({.type = 8, .point = 70});
  EXPECT_EQ(result.GetSelfRankUseSp(), 70);
}

}  // namespace Varek
