/*
 * Plays taps and drags on the figures of a running battle and checks the chosen target on the
 * screen and the ranks sent with attack_player_multi. StartStill gives enemies enough hit points
 * to outlast a test, and QueriesOf reads the server's record of requests.
 */
#include <gmock/gmock.h>

#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

using testing::ElementsAre;

struct BattleTouch : BattleFixture {
  void StartStill(int stageId, Place place = Place::current()) {
    StartBattle(stageId, "QuestBattleController", place);
    HoldComputer();
    OnBattle([](Battle& battle) {
      for (auto& enemy : battle.enemies) enemy.hp = enemy.maxHp = 100'000;
    });
    Pass(2, place);
  }
  std::vector<std::string> QueriesOf(const std::string& command) const {
    std::vector<std::string> queries;
    for (const auto& request : server.requests.All("*/" + command)) queries.push_back(request.query);
    return queries;
  }
};

TEST_F(BattleTouch, ATapSelectsAndASecondOneAttacksOnceTheLockIsOver) {
  StartStill(1);
  TapAndGoOn("Enemy2");
  Pass(1);
  EXPECT_EQ(Screen()->enemyGuildTargetRank, 2);
  TapAndGoOn("Enemy2");
  // The tap about one second after the first sent nothing; the same tap after these four seconds
  // attacks.
  Pass(4);
  EXPECT_THAT(QueriesOf("attack_player_multi"), ElementsAre());
  TapAndGoOn("Enemy2");
  Pass(1);
  Shot("attack");
  EXPECT_THAT(QueriesOf("attack_player_multi"), ElementsAre("enemyTargetMemberRanks=2&"));
  Pass(4);
  Tap("Own3");
  EXPECT_EQ(Screen()->ownGuildTargetRank, 3);
}

TEST_F(BattleTouch, ADragChainsEnemiesInItsOrderButNotFromAnAlly) {
  StartStill(1);
  DragOnto("Own1", "Enemy1");
  Pass(5);
  // Ranks go out in the drag's order, 2 before 1. Own1's drag sent nothing.
  DragOnto("Enemy2", "Enemy1");
  EXPECT_THAT(QueriesOf("attack_player_multi"), ElementsAre("enemyTargetMemberRanks=2,1&"));
}

TEST_F(BattleTouch, ATargetThatFallsGivesWayToALivingOne) {
  StartStill(1);
  Tap("Enemy1");
  OnBattle([](Battle& battle) { battle.enemies[0].hp = 0; });
  WaitUntil("the new target", [] { return Screen()->enemyGuildTargetRank == 2; });
}

}  // namespace Play
