#include "engine/motion/Animator.h"

#include <gtest/gtest.h>

#include "engine/core/Frame.h"

namespace Engine {
namespace {

class Watcher : public Component, public IAnimatorListener {
 public:
  std::string log;
  void OnStateEnter(Animator&, const AnimatorStateInfo& state, int) override { log += "+" + state.name; }
  void OnStateExit(Animator&, const AnimatorStateInfo& state, int) override { log += "-" + state.name; }
};

struct AnimatorTest : testing::Test {
  Ref<SceneObject> object = SceneObject::Create("parts");
  Ref<Watcher> watcher = object->AddComponent<Watcher>();
  Ref<Animator> animator = object->AddComponent<Animator>();
  std::string After(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
    return std::exchange(watcher->log, "");
  }
};

}  // namespace

TEST_F(AnimatorTest, WithoutDataAStateFollowsItsFlagAndEndsAtOnce) {
  After(1);
  animator->SetBool("TransitionIn", true);
  EXPECT_EQ(After(1), "-Start+TransitionIn");
  EXPECT_TRUE(animator->CurrentState().IsName("TransitionIn"));
  EXPECT_GE(animator->CurrentState().normalizedTime, 1.0);
  animator->SetBool("TransitionOut", true);
  animator->SetTrigger("fadeOut");
  EXPECT_EQ(After(2), "-TransitionIn+fadeOut");
}

}  // namespace Engine
