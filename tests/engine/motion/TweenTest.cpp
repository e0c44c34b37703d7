/*
 * Steps tweens by hand, mostly in frames of 0.1 seconds, and checks the values they set and the
 * order in which they report their end. A tween is created with its target and options and does
 * its work in later calls of Frame::Step. Say makes a callback that adds a word to the log, while
 * XAfter runs frames and returns the object's x. Panel adds something to fade and a task that
 * waits for a tween.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/motion/Tween.h"
#include "tests/support/ExpectCaught.h"

namespace Engine {
namespace {

class Panel : public Component, public IFadeable {
 public:
  std::string steps;
  float alpha = 1;
  float Alpha() const override { return alpha; }
  void SetAlpha(float value) override { alpha = value; }

  Routine Appear() {
    steps += "a";
    co_await Tween::Fade(this, 0, 0.2f);
    steps += "b";
  }
};

struct TweenTest : testing::Test {
  // Members are set up in the order of their declaration, so the object has to stay above the
  // panel and the transform taken from it.
  Ref<SceneObject> object = SceneObject::Create("panel");
  Ref<Panel> panel = object->AddComponent<Panel>();
  Transform& transform = object->GetTransform();
  std::string log;
  Callback<> Say(const char* word) {
    // Only the pointer to the word is kept, so the text must outlive the tween, as a literal does.
    return [this, word] { log += word; };
  }
  static void Run(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
  }
  float XAfter(int frames) {
    Run(frames);
    return transform.AnchoredPosition().x;
  }
};

}  // namespace

TEST_F(TweenTest, StartsFromWhereItsTargetIsWhenTheDelayIsOver) {
  Tween::Move(object, {100, 0}, 0.5f).SetEase(Ease::Linear).SetDelay(0.2f).OnComplete(Say("end"));
  EXPECT_EQ(XAfter(1), 0);
  // The delay is not over yet, so the move will begin at 50 rather than 0. After 0.3 it is 0.1
  // into its 0.5, which makes 50 + 50 / 5 = 60.
  transform.SetAnchoredPosition({50, 0});
  EXPECT_NEAR(XAfter(2), 60, 1e-3);
  EXPECT_NEAR(XAfter(1), 70, 1e-3);
  EXPECT_EQ(XAfter(3), 100);
  EXPECT_EQ(log, "end");
}

TEST_F(TweenTest, NoLengthLandsInTheNextStep) {
  Tween::Move(object, {100, 0}, 0).OnComplete(Say("end"));
  EXPECT_EQ(transform.AnchoredPosition().x, 0);
  EXPECT_EQ(XAfter(1), 100);
  EXPECT_EQ(log, "end");
}

TEST_F(TweenTest, LoopsRestartReturnOrGoOn) {
  const struct {
    LoopType type;
    float inSecondPass, atEnd;
  } cases[] = {{LoopType::Restart, 25, 100}, {LoopType::Yoyo, 75, 0}, {LoopType::Incremental, 125, 200}};
  for (const auto& each : cases) {
    transform.SetAnchoredPosition({0, 0});
    Tween::MoveX(object, 100, 0.4f).SetEase(Ease::Linear).SetLoops(2, each.type);
    // Five frames are 0.1 into the second pass of 0.4, a quarter of the way: 25 from the start
    // again, 75 on the way back, or 125 going on from 100.
    EXPECT_NEAR(XAfter(5), each.inSecondPass, 1e-3);
    EXPECT_NEAR(XAfter(3), each.atEnd, 1e-3);
    EXPECT_FALSE(Tween::IsTweening(object));
  }
}

TEST_F(TweenTest, ADeadTargetEndsItSilently) {
  const Tween tween = Tween::Rotate(panel, 90, 0.3f).OnComplete(Say("end"));
  // The second tween is nested in a sequence without end, which has to notice the dead target of
  // its part, or it would run for ever.
  const Tween loop = Sequence().Append(Tween::Fade(panel, 0, 0.1f).OnComplete(Say("loop"))).SetLoops(-1);
  object->DestroyNow();
  Run(4);
  EXPECT_FALSE(tween.IsRunning() || loop.IsRunning());
  EXPECT_EQ(log, "");
}

TEST_F(TweenTest, KillingStopsOrCompletes) {
  Tween::Move(object, {100, 0}, 1).OnComplete(Say("never"));
  const Tween fade = Tween::Fade(panel, 0, 1).OnComplete(Say("faded"));
  Run(1);
  // Complete jumps to the end value and calls the callback. Kill leaves x where it is, calls
  // nothing and returns how many tweens it stopped.
  fade.Complete();
  EXPECT_EQ(panel->alpha, 0);
  EXPECT_EQ(Tween::Kill(object.Get()), 1);
  const float x = transform.AnchoredPosition().x;
  EXPECT_EQ(XAfter(20), x);
  EXPECT_EQ(log, "faded");
}

TEST_F(TweenTest, ASequencePlaysItsPartsInOrderEachPassAnew) {
  // One pass takes 0.4: the move and the fade start together, the pause runs from 0.2 to 0.3, then
  // comes the second move. The inserted part ends at 0.1, so "b" is heard before "a" although it
  // was added later.
  Sequence()
      .Append(Tween::MoveX(object, 10, 0.2f).OnComplete(Say("a")))
      .Join(Tween::Fade(panel, 0.5f, 0.1f))
      .Append(Tween::Delay(0.1f))
      .Append(Tween::MoveX(object, 30, 0.1f))
      .Insert(0.1f, Tween::Delay(0).OnComplete(Say("b")))
      .SetLoops(2)
      .OnComplete(Say("end"));
  EXPECT_EQ(XAfter(2), 10);
  EXPECT_EQ(log, "ba");
  EXPECT_EQ(XAfter(1), 10);
  // Five frames are 0.1 into the second pass. Its first move starts from 0 again, not from the 30
  // where the first pass ended.
  EXPECT_LT(XAfter(2), 10) << "the second pass starts where the first one did";
  EXPECT_EQ(XAfter(3), 30);
  EXPECT_EQ(panel->alpha, 0.5f);
  EXPECT_EQ(log, "babaend");
}

TEST_F(TweenTest, ALongFrameLeavesEachPartOfASequenceAtItsEnd) {
  Sequence()
      .Append(Tween::MoveX(object, 10, 0.1f))
      .Append(Tween::MoveY(object, 20, 0.1f))
      .Append(Tween::MoveX(object, 40, 1).SetEase(Ease::Linear));
  // One step passes the first two parts and goes 0.5 into the third. That one must start from the
  // 10 the first part left, so x is 10 + 30 / 2 = 25.
  Frame::Step(0.7);
  EXPECT_NEAR(transform.AnchoredPosition().x, 25, 1e-3);
  EXPECT_EQ(transform.AnchoredPosition().y, 20);
}

TEST_F(TweenTest, ShakingAndPunchingEndWhereTheyBegan) {
  transform.SetAnchoredPosition({7, 0});
  Tween::Shake(object, 10, 0.5f);
  Tween::Punch(object, {0.5f, 0.5f}, 0.5f);
  EXPECT_NE(XAfter(2), 7);
  EXPECT_GT(std::abs(transform.Scale().x - 1), 0.2f);
  // Compared exactly: the start values are put back, not merely approached.
  EXPECT_EQ(XAfter(4), 7);
  EXPECT_EQ(transform.Scale(), Vector2(1, 1));
}

TEST_F(TweenTest, UnscaledOnesRunWhileTheGameStandsStill) {
  Time::SetScale(0);
  Tween::MoveX(object, 100, 0.2f);
  Tween::Fade(panel, 0, 0.2f).SetUnscaled();
  EXPECT_EQ(XAfter(2), 0);
  EXPECT_EQ(panel->alpha, 0);
  // The scale does not belong to the fixture, so the test restores it itself.
  Time::SetScale(1);
}

TEST_F(TweenTest, ATaskCanAwaitIt) {
  panel->StartTask(panel->Appear());
  // Two frames do not yet bring the task past its wait of 0.2; the third does.
  Run(2);
  EXPECT_EQ(panel->steps, "a");
  Run(1);
  EXPECT_EQ(panel->steps, "ab");
}

TEST_F(TweenTest, AnExceptionEndsOneTweenOnly) {
  // Has to be in place before the first step, in which the setter throws.
  ExpectCaught("broken");
  Tween::Value(0, 10, 0.5f, [](int) { throw std::runtime_error("broken"); });
  Tween::MoveX(object, 100, 0.2f);
  EXPECT_EQ(XAfter(2), 100);
}

TEST(EaseTest, EachGoesFromStartToEndAndMeetsInTheMiddle) {
  for (int i = 0; i <= static_cast<int>(Ease::InOutFlash); i++) {
    const auto ease = static_cast<Ease>(i);
    EXPECT_NEAR(Eased(ease, 0), 0, 1e-3) << i;
    EXPECT_NEAR(Eased(ease, 1), 1, 1e-6) << i;
    // Picks every third curve from number 4 on, as (4 - 2) % 3 is 2. Only these are held to the
    // middle at half time; OutQuad, for one, is already at 0.75 there.
    if (ease > Ease::Linear && ease < Ease::Flash && (i - 2) % 3 == 2) EXPECT_NEAR(Eased(ease, 0.5f), 0.5f, 1e-3) << i;
  }
  EXPECT_NEAR(Eased(Ease::OutQuad, 0.5f), 0.75f, 1e-6);
  // This curve overshoots before it settles, so an eased value may not be taken to stay between 0
  // and 1.
  EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1);
}

}  // namespace Engine
