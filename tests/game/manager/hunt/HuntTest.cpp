/*
 * Steps frames by hand to check how companions trail a hunter and how the gauge appears, fills and
 * vanishes, and checks which effect a weapon gives a skill. The gauge's Create and Vanish take
 * time, so frames have to pass before their outcome can be read.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "game/manager/hunt/HuntCompanions.h"
#include "game/manager/hunt/HuntSkill.h"
#include "game/view/hunt/HuntGauge.h"

namespace Varek::Manager::Hunt {

// The trail once grew with each frame, so that companions came closer on a fast device.
TEST(HuntTest, CompanionsFollowAtTheSameDistanceWhateverTheFrameRate) {
  // The hunter walks 3 units a second for two seconds at either rate, so x ends near 6 and just
  // the number of steps differs: 40 against 240.
  const auto placeAfterTwoSeconds = [](int framesPerSecond) {
    const auto root = SceneObject::Create("root"), figure = SceneObject::Create("figure"),
               parent = SceneObject::Create("parent");
    HuntCompanions companions;
    companions.Create(2, *root, *figure, *parent, {1, 1}, [](SceneObject&, int) {});
    Vector3 hunter;
    for (int i = 0; i < 2 * framesPerSecond; i++) {
      hunter.x += 3.0f / static_cast<float>(framesPerSecond);
      companions.Follow(hunter, true, 1.0 / framesPerSecond, Ease::Linear);
      Frame::Step(1.0 / framesPerSecond);
    }
    return companions.Units()[1].character->GetTransform().StagePosition().x;
  };
  const float slow = placeAfterTwoSeconds(20);
  // Companions that never moved would pass the comparison below, hence this lower bound.
  EXPECT_GT(slow, 3);
  EXPECT_NEAR(slow, placeAfterTwoSeconds(120), 0.4);
}

TEST(HuntTest, TheWeaponSaysHowASpecialAttackLooks) {
  using enum View::Character::WeaponType;
  EXPECT_EQ(SkillEffectOf(GTR, true), SkillEffectType::MUSIC);
  EXPECT_EQ(SkillEffectOf(TWS, true), SkillEffectType::SWORD);
  EXPECT_EQ(SkillEffectOf(THR, true), SkillEffectType::THROW);
  // Without the special attack THR gets the same effect as GTR.
  EXPECT_EQ(SkillEffectOf(THR, false), SkillEffectType::MUSIC);
}

TEST(HuntTest, TheGaugeFillsABallForEvery20PointsAndFliesAway) {
  const auto gauge = SceneObject::Create("gauge")->AddComponent<View::Hunt::HuntGauge>();
  const auto balls = [&] {
    return gauge->GetObject().GetComponentsInChildren<View::GvgBattle::GvgBattleRecoverySPGaugeBallView>();
  };
  const TaskHandle creating = gauge->StartTask(gauge->Create({}));
  Frame::Step(1.2);
  EXPECT_TRUE(creating.IsRunning());
  // Creation is still running after 1.2 seconds and has to be over after 2.3.
  Frame::Step(1);
  Frame::Step(0.1);
  EXPECT_FALSE(creating.IsRunning());
  // 59 points fill two balls of 20, and the 19 left over do not light the third.
  gauge->Fill(59);
  const auto all = balls();
  ASSERT_EQ(all.size(), 5u);
  EXPECT_TRUE(all[1]->GaugeFill()->IsActiveSelf());
  EXPECT_FALSE(all[2]->GaugeFill()->IsActiveSelf());
  gauge->Vanish();
  Frame::Step(0.6);
  Frame::Step(0.1);
  EXPECT_TRUE(balls().empty());
}

}  // namespace Varek::Manager::Hunt
