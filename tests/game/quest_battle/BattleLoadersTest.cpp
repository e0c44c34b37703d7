/*
 * Steps frames by hand to check two things that take time in battle: a picture cache that
 * remembers failures, and a ring that shows a running wait.
 */
#include "engine/core/Frame.h"
#include "engine/render/Material.h"
#include "game/manager/battle_common/SpriteCache.h"
#include "game/view/quest_battle/CoolTimeOnAvatarView.h"

namespace Varek {
namespace {

TEST(SpriteCacheTest, APictureThatFailedIsNotAskedForAgain) {
  Manager::BattleCommon::SpriteCache<int> cache;
  int loads = 0, answers = 0;
  const auto load = [&]() -> RoutineOf<SpritePtr> {
    loads++;
    co_await Seconds(1);
    co_return nullptr;
  };
  const auto ask = [&]() -> Routine { answers += !co_await cache.Get(7, load); };
  const auto host = SceneObject::Create("host")->AddComponent<Sorting>();
  host->StartTask(ask());
  // Four half-second steps outlast the one-second load, so the second request comes after the
  // failure is known.
  for (int i = 0; i < 4; i++) Frame::Step(0.5);
  host->StartTask(ask());
  EXPECT_EQ(answers, 2);
  EXPECT_EQ(loads, 1);
}

TEST(CoolTimeOnAvatarViewTest, ANewTimeReplacesTheRunningOneAndTheRingGoesAtItsEnd) {
  const auto view = SceneObject::Create("coolTimer")->AddComponent<View::QuestBattle::CoolTimeOnAvatarView>();
  const auto ring = view->GetObject().GetComponentInChildren<SpriteRenderer>();
  EXPECT_FALSE(ring->IsEnabled());
  view->SetTimeGauge(10);
  view->SetTimeGauge(1);
  for (int i = 0; i < 6; i++) Frame::Step(0.1);
  // After 0.6 of the one second about half is left, and the tolerance allows a frame's lag; the
  // earlier 10 seconds would be nowhere near it.
  EXPECT_NEAR(ring->Material()->GetFloat("_Disp"), 0.5, 0.11);
  for (int i = 0; i < 7; i++) Frame::Step(0.1);
  EXPECT_FALSE(ring->IsEnabled());
}

}  // namespace
}  // namespace Varek
