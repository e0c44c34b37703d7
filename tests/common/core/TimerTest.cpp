/*
 * Drives Timer and DisableByTime with frames of fixed length, so that the moment at which each
 * ends can be counted exactly.
 */
#include <gtest/gtest.h>

#include "common/core/TimedObjects.h"
#include "common/core/Timer.h"
#include "engine/core/Frame.h"

namespace LuskoCommon {

TEST(TimerTest, FiresAgainAndDropsWhatIsOver) {
  Timer timer;
  timer.limitTime = 1;
  std::string fired;
  for (int i = 0; i < 4; i++) {
    Frame::Step(0.6);
    fired += timer.Update() ? "x" : ".";
  }
  // The time reaches 0.6, then 1.2, which is over the limit of 1; the dot after the first x shows
  // that counting began anew.
  EXPECT_EQ(fired, ".x.x");
  Frame::Step(0.6);
  timer.Update();
  timer.SetEnable(false);
  EXPECT_EQ(timer.currentTime, 0);
  Frame::Step(2);
  EXPECT_FALSE(timer.Update());
}

TEST(TimedObjectsTest, AnObjectHidesItselfEachTimeItIsShown) {
  const auto object = SceneObject::Create("message");
  const auto component = object->AddComponent<DisableByTime>();
  static_cast<Authored<float>&>(*component->Fields()) = 0.3f;
  const auto framesShown = [&] {
    object->SetActive(false);
    object->SetActive(true);
    int frames = 0;
    // The bound of 9 ends the loop even if the object never hides.
    for (; object->IsActive() && frames < 9; frames++) Frame::Step(0.1);
    return frames;
  };
  EXPECT_EQ(framesShown(), 3);
  EXPECT_EQ(framesShown(), 3);
}

}  // namespace LuskoCommon
