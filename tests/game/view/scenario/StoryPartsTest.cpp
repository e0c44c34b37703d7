/*
 * Checks three parts that story scenes are built from: the breaking of text into rows, the bursts
 * of noise before and after a change, and the effect that turns characters and reveals them one by
 * one. Rows and noise are compared as plain values, while the effect is given a mesh and run over
 * frames.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "game/unseen/ScenarioTextEffect.h"
#include "game/view/scenario/ScenarioNoiseActions.h"
#include "game/view/scenario/Sentences.h"

namespace Varek::View::Scenario {
namespace {

TEST(StoryRows, BreakBeforeThePieceThatReachesTheLimit) {
  // A word wider than the limit stays whole in a row of its own, and an empty text still gives one
  // empty row.
  const std::pair<std::string, std::vector<std::string>> cases[] = {{"aa bb cc", {"aa bb ", "cc"}},
                                                                    {"aaa bbb", {"aaa ", "bbb"}},
                                                                    {"a unbreakable b", {"a ", "unbreakable ", "b"}},
                                                                    {"", {""}}};
  for (const auto& [text, expected] : cases) {
    RowFiller filler(text, [](const std::string& piece) { return static_cast<float>(piece.size() + 1); });
    std::vector<std::string> rows;
    // Each call of Fill makes one row, so the width begins at 0 again for the next.
    for (float width = 0; !filler.IsDone(); width = 0) rows.push_back(filler.Fill(width, 8));
    EXPECT_EQ(rows, expected);
  }
}

TEST(StoryNoise, TheResiduesOfSinglePrecisionAddBursts) {
  // Joins the type numbers into one text, so that a single comparison covers both the order and
  // the number of bursts.
  const auto types = [](const std::vector<NoiseRhythm::Burst>& bursts) {
    std::string digits;
    for (const auto& burst : bursts) digits += std::to_string(static_cast<int>(burst.type));
    return digits;
  };
  EXPECT_EQ(types(NoiseRhythm::duskbell.Before()), "111222223333333");
  EXPECT_EQ(types(NoiseRhythm::duskbell.After()), "44566");
  EXPECT_EQ(types(NoiseRhythm::snow.Before()), "77788999999");
  EXPECT_EQ(types(NoiseRhythm::snow.After()), "10");
}

TEST(ScenarioTextEffect, TurnsCharactersAndRevealsThemInOrder) {
  const auto object = SceneObject::Create("verse");
  object->AddComponent<Text>();
  const auto effect = object->AddComponent<ScenarioTextEffect>();
  effect->Initialize("「a。", true, Color{1, 1, 1, 1}, 20, "", 0, 1);
  // ModifyMesh changes the list in place, so every look at the effect needs a fresh one. Three
  // characters of two triangles each make 18 vertices, and those of hidden characters are taken
  // out.
  const auto mesh = [&] {
    std::vector<UIVertex> vertices;
    for (int character = 0; character < 3; character++)
      for (const Vector2 corner : {Vector2{-2, -1}, {2, -1}, {2, 1}, {-2, -1}, {2, 1}, {-2, 1}})
        vertices.push_back({.position = corner, .color = {1, 1, 1, 1}, .character = character});
    effect->ModifyMesh(vertices);
    return vertices;
  };
  EXPECT_EQ(mesh().size(), 6);
  effect->PlayAnimation();
  for (int step = 0; step < 16; step++) Frame::Step(0.1);
  ASSERT_EQ(mesh().size(), 12);
  // Vertex 6 is the first of the second character, which is about half faded in after 16 steps of
  // 0.1 seconds.
  EXPECT_NEAR(mesh()[6].color.a, 0.5, 0.15);
  effect->ImmidiateVisible();
  const auto all = mesh();
  // The bracket keeps its corner at (-2, -1). The letter is turned by a quarter, which takes (-2,
  // -1) to (1, -2), and the full stop ends 24 above that.
  for (const auto& [vertex, x, y] : {std::tuple(0, -2, -1), {6, 1, -2}, {12, 1, 22}}) {
    EXPECT_NEAR(all.at(vertex).position.x, x, 0.001);
    EXPECT_NEAR(all.at(vertex).position.y, y, 0.001);
  }
  object->DestroyNow();
}

}  // namespace
}  // namespace Varek::View::Scenario
