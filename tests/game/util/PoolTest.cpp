/*
 * Checks small helpers: two pools that hand out scene objects again, a countdown that calls back
 * once, and the making of a map from rows with a repeated key.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "game/unseen/Helpers.h"
#include "game/util/CountdownTimer.h"
#include "game/util/TilePoint.h"

namespace Varek::Util {
namespace {
struct Row : Component, IObjectPoolItem {
  int recycled = 0;
  void Recycle() override { recycled++; }
};
}  // namespace

TEST(ObjectPoolManagerTest, HandsOutWhatItKeeps) {
  const auto original = SceneObject::Create("template"), list = SceneObject::Create("list");
  // The pool keeps two rows at most, so of the three that come back the last is destroyed, which
  // shows after a frame.
  ObjectPoolManager<Row> pool(original->AddComponent<Row>(), 2);
  std::vector<Ref<Row>> rows;
  for (int i = 0; i < 3; i++) rows.push_back(pool.GetItem(*list));
  for (const auto& row : rows) pool.PoolItem(row, true);
  Frame::Step(0.1);
  EXPECT_TRUE(rows[0] && rows[1] && !rows[2]);

  const auto again = pool.GetItem(*list, true);
  // The row that was kept last is handed out first.
  EXPECT_EQ(again, rows[1]);
  EXPECT_TRUE(again->GetObject().IsActive() && again->recycled == 1);
  // Destroys a row while the pool still keeps it; the next request must give a living one all the
  // same.
  rows[0]->GetObject().Destroy();
  Frame::Step(0.1);
  EXPECT_TRUE(pool.GetItem(*list));
}

TEST(ObjectPoolTest, ReusesInactiveCopiesOfTheSameTemplate) {
  const auto a = SceneObject::Create("a"), b = SceneObject::Create("b"), parent = SceneObject::Create("parent");
  ObjectPool& pool = ObjectPool::Instance();
  const auto first = pool.GetSceneObject(a, *parent);
  EXPECT_NE(pool.GetSceneObject(a, *parent), first);
  pool.ReleaseSceneObject(*first, *parent);
  // A released copy of a must not be given out for b, though it is free.
  EXPECT_NE(pool.GetSceneObject(b, *parent), first);
  EXPECT_EQ(pool.GetSceneObject(a, *parent), first);
  pool.ReleaseAll();
  Frame::Step(0.1);
  EXPECT_TRUE(!first && parent->Children().empty());
}

TEST(CountdownTimerTest, CallsOnceAtTheEndUnlessItIsGone) {
  int calls = 0;
  CountdownTimer timer(3, [&] { calls++; });
  // Would add 100 if its callback still ran after the timer is gone.
  auto dropped = std::make_unique<CountdownTimer>(1, [&] { calls += 100; });
  dropped.reset();
  std::string counted;
  // The rest is rounded up: after half a second 2.5 are left and count as 3, after a whole one 2,
  // and from the sixth step on 0.
  for (int i = 0; i < 10; i++) {
    Frame::Step(0.5);
    counted += std::to_string(timer.Counter());
  }
  EXPECT_EQ(counted, "3221100000");
  EXPECT_EQ(calls, 1);
}

TEST(JsonHelperTest, StopsAtAKeyThatCameBefore) {
  const std::vector<std::pair<int, std::string>> rows = {{1, "a"}, {2, "b"}, {2, "c"}, {3, "d"}};
  const auto found =
      Quarn::JsonHelper::ToDictionary(rows, &std::pair<int, std::string>::first, &std::pair<int, std::string>::second);
  // Reading ends at the second 2: "b" stays, and key 3 is not reached.
  EXPECT_EQ(found, (std::map<int, std::string>{{1, "a"}, {2, "b"}}));
}

}  // namespace Varek::Util
