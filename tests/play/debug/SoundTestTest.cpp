#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "engine/core/scene/SceneManager.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct SoundTestWalk : PlayFixture {};

// A link or a mission could lead any player there.
TEST_F(SoundTestWalk, IsOpenToDevelopersOnly) {
  EXPECT_FALSE(SceneManager::IsKnown("SoundTest"));
  DeveloperScenes::Open();
  Start("SoundTest");
  Tap("playSeButton");
  SeeText("seAttackNameText", "se_attack@05_01");
  Type("characterUniqueId", "1");
  Tap("cueListButton");
  SeeWords("PlayKillRandom");
  Tap("backToTopButton");
  SeeScreen("Login");
}

}  // namespace Play
