/*
 * Checks how the motions and eyes of skeleton figures are chosen. In one test an animator's events
 * name a motion for one figure of a list; in the other an avatar blinks by itself until a call
 * gives it a face.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/looks/Looks.h"
#include "game/unseen/SpineAvatarAnimation.h"
#include "game/view/skeleton/SkeletonStateController.h"

using namespace Engine;

namespace Varek::View::Skeleton {

TEST(SkeletonStateController, AnAnimationsEventsChooseTheMotionOfOneFigure) {
  const auto controller = SceneObject::Create("pair")->AddComponent<SkeletonStateController>();
  // An event's text is the index of a figure and a motion. Index 3 lies past the list of three,
  // "Idle" has no index and "1" has no motion, so these events must change nothing. The third
  // figure gets no entry in "each" and stays without a rig.
  Looks::Apply(*controller, *Json::Parse(R"({
    "skeletonAnimationList": {"count": 3, "each": [{"figure": "plain"}, {"figure": "plain"}]},
    "animator": {"states": {"Show": {"events": [
      [0, "SetLoopAnimation", "0,Damage"], [0, "SetAnimation", "1,Run"], [0, "SetForceAnimation", "2,Run"],
      [0, "SetAnimation", "3,Idle"], [0, "SetAnimation", "Idle"], [0, "SetAnimation", "1"]]}}}})"),
               "a test");
  // Long enough for Run, set without a loop, to end, while Damage goes on.
  for (int i = 0; i < 3; i++) Frame::Step(1);
  const auto& figures = controller->skeletonAnimationList;
  EXPECT_EQ(figures[0]->MotionName(), "Damage");
  EXPECT_TRUE(figures[0]->IsPlaying());
  EXPECT_EQ(figures[1]->MotionName(), "Run");
  EXPECT_FALSE(figures[1]->IsPlaying());
  EXPECT_EQ(figures[2]->MotionName(), "") << "it has no rig";
}

TEST(SpineAvatarAnimation, BlinksUntilItMakesAFace) {
  const auto avatar = SceneObject::Create("avatar")->AddComponent<SpineAvatarAnimation>();
  avatar->skeletonJSON = "plain";
  // The figure is there only after a first frame, even one that takes no time.
  Frame::Step(0);
  Figure& figure = *avatar->skeletonAnimation;
  EXPECT_EQ(figure.Skin(), "Left");
  figure.SetRig(Rig::Read(R"({"pages": {"head": {"size": 8}}, "bones": {"head": {}}, "slots": {
      "1.Eye": {"bone": "head", "attachments": ["Eye_Op", "Eye_Cl", "Eye_Dmg", "Eye_Win"]}}})",
                          "face"));
  const auto eyeAfter = [&](double seconds) {
    Frame::Step(seconds);
    return figure.Attachment("1.Eye");
  };
  // The blink falls between 4 and 4.2 seconds and is over by 4.31.
  EXPECT_EQ(eyeAfter(4), "Eye_Op");
  EXPECT_EQ(eyeAfter(0.2), "Eye_Cl");
  EXPECT_EQ(eyeAfter(0.11), "Eye_Op");
  avatar->EyeDamage();
  EXPECT_EQ(eyeAfter(0.1), "Eye_Dmg");
  avatar->EyeWin();
  // Nine seconds would be time enough for another blink, so the face has stopped the blinking.
  EXPECT_EQ(eyeAfter(9), "Eye_Win");
  avatar->EyeOpen();
  EXPECT_EQ(eyeAfter(0.1), "Eye_Op");
}

}  // namespace Varek::View::Skeleton
