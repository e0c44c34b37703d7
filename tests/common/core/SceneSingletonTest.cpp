/*
 * Checks that the first SoundBoard placed is the instance, that a later one goes together with its
 * object, and that a scene loaded in place of the old one brings its own.
 */
#include <gtest/gtest.h>

#include "common/core/SceneSingleton.h"
#include "engine/core/Frame.h"
#include "engine/core/scene/SceneManager.h"

namespace LuskoCommon {

class SoundBoard : public SceneSingleton<SoundBoard> {};
SCENE("First", SoundBoard);
SCENE("Second", SoundBoard);

namespace {
std::string lastLine;
}

TEST(PlacedSingletonTest, TheFirstWinsUntilItsSceneGoes) {
  Log::SetListener([](LogLevel, std::string_view line) { lastLine = line; });
  EXPECT_FALSE(SoundBoard::Instance());
  EXPECT_EQ(lastLine, "LuskoCommon.SoundBoardis nothing");

  SceneManager::Load("First");
  Frame::Step(0.1);
  const auto first = SoundBoard::Instance();
  ASSERT_TRUE(first);
  const auto later = SceneObject::Create("later");
  later->AddComponent<SoundBoard>();
  // The step comes before the check, for the surplus object is gone once a frame has passed.
  Frame::Step(0.1);
  EXPECT_FALSE(later);
  EXPECT_EQ(SoundBoard::Instance(), first);

  SceneManager::Load("Second", LoadMode::Replace);
  Frame::Step(0.1);
  EXPECT_FALSE(first);
  ASSERT_TRUE(SoundBoard::Instance());
  EXPECT_EQ(SoundBoard::Instance()->GetObject().GetScene()->Name(), "Second");
}

}  // namespace LuskoCommon
