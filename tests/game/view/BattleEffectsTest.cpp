/*
 * Checks in simulated frames how battle effects are handed out, timed and ended, how cameras
 * return after a shake, and which hits of an enemy are kept.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/stage/Camera.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/common/stage/EffectControls.h"
#include "game/view/common/stage/EffectDel.h"
#include "game/view/effect/EffectManager.h"

namespace Varek::View::Common {

using Manager::GvgBattle::EffectManager;

static void Pass(int tenths) {
  for (int i = 0; i < tenths; i++) Frame::Step(0.1);
}

TEST(BattleEffects, ThePoolLetsTenLiveAndHandsNoneOutTwice) {
  const auto pool = SceneObject::Create("pool")->AddComponent<EffectManager>();
  const auto spark = SceneObject::Create("spark");
  std::vector<Ref<SceneObject>> live;
  for (int i = 0; i < 10; i++) live.push_back(pool->CreateFromPoolOrInstantiate(spark));
  // With ten alive, the eleventh request gets the oldest one again, which thereby becomes the
  // newest.
  EXPECT_EQ(pool->CreateFromPoolOrInstantiate(spark), live[0]);
  pool->HideEffect(live[4]);
  // Hiding an effect twice must not put it among the free ones twice. So live[4] comes back once,
  // and then live[1], by now the oldest.
  pool->HideEffect(live[4]);
  EXPECT_EQ(pool->CreateFromPoolOrInstantiate(spark), live[4]);
  EXPECT_EQ(pool->CreateFromPoolOrInstantiate(spark), live[1]);
}

TEST(BattleEffects, TheTimeEndsAnEffectUnlessItIsArmedAnew) {
  const auto effect = SceneObject::Create("spark");
  int ends = 0;
  EffectDelFactory::AddEffectDelComponent(effect, true, 1);
  Pass(8);
  // Arming it anew at 0.8 seconds moves the end from 1.0 to 1.8. The effect is still there at 1.6
  // and gone by 2.0, and the time runs on while it is inactive.
  EffectDelFactory::AddEffectDelComponent(effect, true, 1, [&] { ends++; });
  effect->SetActive(false);
  Pass(8);
  EXPECT_TRUE(effect);
  Pass(4);
  EXPECT_FALSE(effect);
  EXPECT_EQ(ends, 1);
}

// A second shake used to take the shaken place for the camera's own.
TEST(BattleEffects, CamerasComeBackFromTwoShakes) {
  const auto camera = SceneObject::Create("camera"), leaving = SceneObject::Create("leaving");
  camera->AddComponent<Camera>();
  leaving->AddComponent<Camera>();
  const auto shake = SceneObject::Create("shake")->AddComponent<CameraShakeEffect>();
  shake->Shake();
  Pass(1);
  EXPECT_NE(camera->GetTransform().StagePosition(), Vector3());
  // One camera goes away between the shakes, and the second shake begins while the other camera is
  // out of its place.
  leaving->Destroy();
  shake->Shake();
  Pass(5);
  EXPECT_EQ(camera->GetTransform().StagePosition(), Vector3());
}

TEST(BattleEffects, AnEnemyHitsEachReceiverOfItsLastSkillOnce) {
  // The last row has skill 7 and is dropped like the first, so the kept skill isn't simply that of
  // the last row. Of the two rows for receiver 2 the earlier stays, with its value of 10.
  const auto kept = Character::QuestCharacterActionView::RefactorInfluenceData({
      {.receivedUserId = 1, .skillMstId = 7},
      {.receivedUserId = 2, .skillMstId = 8, .actionValue = 10},
      {.receivedUserId = 2, .skillMstId = 8, .actionValue = 20},
      {.receivedUserId = 3, .skillMstId = 7},
  });
  ASSERT_EQ(kept.size(), 1u);
  EXPECT_EQ(kept[0].actionValue, 10);
}

}  // namespace Varek::View::Common
