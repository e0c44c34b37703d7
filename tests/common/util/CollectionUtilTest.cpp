/*
 * Checks the helpers that pick from collections and those that remove elements together with their
 * scene objects. The latter are checked a frame later, when the destroyed objects are gone.
 */
#include <gtest/gtest.h>

#include "common/util/CollectionUtil.h"
#include "engine/core/Frame.h"

namespace LuskoCommon {
namespace {
class Row : public Component {};
}  // namespace

TEST(CollectionsTest, ChooseShuffleAndThinOut) {
  const std::vector numbers = {11, 22, 12, 31, 42};
  // The last digit is the key, and the first of each key stays: 12 and 42 share theirs with 22,
  // and 31 with 11.
  EXPECT_EQ(Distinct(numbers, [](int number) { return number % 10; }), (std::vector{11, 22}));

  auto shuffled = Shuffle(numbers);
  EXPECT_TRUE(std::is_permutation(shuffled.begin(), shuffled.end(), numbers.begin(), numbers.end()));

  std::set<int> chosen;
  // With 500 draws from five numbers, missing one is practically impossible.
  for (int i = 0; i < 500; i++) chosen.insert(RandomElement(numbers));
  EXPECT_EQ(chosen.size(), numbers.size());
  EXPECT_EQ(RandomElement(std::vector<int>()), 0);
}

TEST(CollectionsTest, DestroyWhatIsRemoved) {
  std::vector<Ref<Row>> rows;
  std::map<int, Ref<Row>> byId;
  for (int i = 0; i < 4; i++) {
    rows.push_back(SceneObject::Create("row")->AddComponent<Row>());
    byId[i] = SceneObject::Create("row")->AddComponent<Row>();
  }
  // These copies outlive the removal, so they can tell which objects were destroyed.
  const auto before = rows;
  const auto third = byId[2];
  CollectionUtil::DestroyAndRemoveAt(rows, 1);
  // An index past the end is ignored.
  CollectionUtil::DestroyAndRemoveAt(rows, 9);
  CollectionUtil::DestroyAndRemove(rows, before[3]);
  CollectionUtil::DestroyAndRemoveAt(byId, 2);
  Frame::Step(0.1);
  EXPECT_EQ(rows, (std::vector{before[0], before[2]}));
  EXPECT_TRUE(before[0] && !before[1] && !before[3] && !third);
  EXPECT_EQ(byId.size(), 3);

  CollectionUtil::DestroyAllAndClear(rows);
  CollectionUtil::DestroyAndClear(byId);
  EXPECT_TRUE(rows.empty() && byId.empty());
  Frame::Step(0.1);
  EXPECT_FALSE(before[0] || before[2]);
}

}  // namespace LuskoCommon
