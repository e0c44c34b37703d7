/*
 * Drives a formation of enemies frame by frame and checks its marching pace, its turns at the
 * edges and which enemies may fire. Create fills the formation from a text of eleven columns per
 * row, in which a dot leaves a gap, and counts invasions from then on. Step watches the enemy that
 * LastOne finds, so a march is judged by comparing that enemy's place before and after.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "game/view/space_starwisps/StarwispsFormation.h"

namespace Varek::View::SpaceStarwisps {

struct StarwispsFormationTest : testing::Test {
  Ref<StarwispsFormation> formation = SceneObject::Create("formation")->AddComponent<StarwispsFormation>();
  int invasions = 0;

  void Create(const std::string& rows) {
    formation->CreateEnemy({rows, {{.type = 1, .starwispsType = "A"}, {.starwispsType = "."}}});
    formation->onInvasion.Add([this] { invasions++; });
  }
  // Frames of a sixtieth until the next step has ended.
  void Step(double frame = 1.0 / 60) {
    const Vector2 before = Place(LastOne());
    // The bound of 200 frames ends the loop even when nobody moves.
    for (int i = 0; i < 200 && Place(LastOne()) == before; i++) {
      formation->Advance(frame);
      Frame::Step(frame);
    }
    // The place has only begun to change here, so these frames let the movement end before a test
    // measures it.
    for (int i = 0; i < 20; i++) Frame::Step(frame);
  }
  StarwispsFormation::Enemy& LastOne() const {
    // A higher row number stands lower on the screen, so the search begins at the bottom right.
    for (int row = 4; row >= 0; row--)
      for (int column = 10; column >= 0; column--)
        if (const auto enemy = formation->At(column, row)) return *enemy;
    throw std::logic_error("nobody is left");
  }
  static Vector2 Place(const StarwispsFormation::Enemy& enemy) {
    return enemy.GetObject().GetTransform().AnchoredPosition();
  }
};

TEST_F(StarwispsFormationTest, TheFewerEnemiesTheFasterTheyMarch) {
  // The expected values are seconds between steps, so a smaller one means a faster march.
  for (const auto& [count, seconds] : {std::pair{55, 1.5f}, {54, 1.476f}, {10, 0.314f}, {2, 0.103f}}) {
    Create(std::string(count, 'A'));
    formation->Advance(0);
    EXPECT_NEAR(formation->EnemyMoveSpeed(), seconds, 0.001f) << count;
    formation->Clear();
    Frame::Step(0.1);
  }
  Create("A");
  formation->Advance(0);
  EXPECT_TRUE(formation->IsLastEnemy());
  EXPECT_EQ(formation->EnemyMoveSpeed(), StarwispsFormation::LastRepeatTime);
}

TEST_F(StarwispsFormationTest, AtTheEdgeTheyComeLowerAndTurnUntilTheyReachTheShip) {
  Create("A.........A");
  formation->EnemyMove();
  for (int i = 0; i < 20; i++) Frame::Step(0.1);
  float lowest = 0;
  int stepsDown = 0;
  for (int step = 0; step < 400 && invasions == 0; step++) {
    const Vector2 before = Place(LastOne());
    Step();
    const Vector2 way = Place(LastOne()) - before;
    if (way.y == 0) {
      EXPECT_NEAR(std::abs(way.x), 0.1f, 1e-3f);
    } else {
      EXPECT_NEAR(way.y, -0.5f, 1e-3f);
      // The watched enemy is the right one of the two. Beyond 2.7 it is at the right edge itself,
      // while below 1.3 its partner ten columns to the left is at the other edge.
      EXPECT_TRUE(before.x > 2.7f || before.x < 1.3f) << before.x;  // one of both stands at its edge
      stepsDown++;
    }
    lowest = Place(LastOne()).y;
  }
  EXPECT_EQ(invasions, 1);
  EXPECT_EQ(stepsDown, 10);
  // Ten steps down of 0.5 each lead from 0 to -5.
  EXPECT_NEAR(lowest, -5, 1e-3f);
}

TEST_F(StarwispsFormationTest, OnlyTheLowestOfAColumnMayFire) {
  Create(
      "AAAAAAAAAAA"
      "A.........A"
      "..........A");
  formation->MarkAttackers();
  // Row 1 is the lowest in column 0, and column 1 has only row 0. In column 10 row 2 covers row 1.
  EXPECT_TRUE(formation->At(0, 1)->isPossibleAttack && formation->At(1, 0)->isPossibleAttack);
  EXPECT_FALSE(formation->At(0, 0)->isPossibleAttack || formation->At(10, 1)->isPossibleAttack);
}

}  // namespace Varek::View::SpaceStarwisps
