/*
 * Steps an Animator by frames of 0.1 seconds and compares what its states and events report. Give
 * sets the data from JSON, and After runs frames, then returns the watcher's log and empties it,
 * so each expectation covers only the frames since the last one. In the log "+" marks a state
 * entered, "-" one left, and brackets a sound asked for by an event.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/scene/Wired.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/motion/Animator.h"
#include "engine/motion/AnimatorReader.h"
#include "engine/ui/CanvasGroup.h"

namespace Engine {
namespace {

// Stands in for a game component in three roles: it listens to the states, offers the field blur
// to tracks and offers methods to events. Only entering marks layers above the first with an
// apostrophe; leaving does not.
class Watcher : public Component, public IAnimatorListener {
 public:
  std::string log;
  AUTHORED(float, blur, 0.0f);
  void OnStateEnter(Animator&, const AnimatorStateInfo& state, int layer) override {
    log += "+" + state.name + (layer ? "'" : "");
  }
  void OnStateExit(Animator&, const AnimatorStateInfo& state, int) override { log += "-" + state.name; }
  void PlaySound(const std::string& name) { log += "(" + name + ")"; }
  void Finish() { GetObject().SetActive(false); }
};
ANIMATION_EVENT(Watcher, PlaySound);
ANIMATION_EVENT(Watcher, Finish);

struct AnimatorTest : testing::Test {
  Ref<SceneObject> object = SceneObject::Create("parts");
  Ref<Watcher> watcher = object->AddComponent<Watcher>();
  Ref<Animator> animator = object->AddComponent<Animator>();
  void Give(std::string_view json) { animator->SetData(ReadAnimator(*Json::Parse(json), "a test")); }
  std::string After(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
    return std::exchange(watcher->log, "");
  }
};

}  // namespace

TEST_F(AnimatorTest, WithoutDataAStateFollowsItsFlagAndEndsAtOnce) {
  // The first frame enters Start; its log is dropped here.
  After(1);
  animator->SetBool("TransitionIn", true);
  EXPECT_EQ(After(1), "-Start+TransitionIn");
  EXPECT_TRUE(animator->CurrentState().IsName("TransitionIn"));
  EXPECT_GE(animator->CurrentState().normalizedTime, 1.0);
  // Both are set before the next frame, yet only fadeOut, the later one, is entered.
  animator->SetBool("TransitionOut", true);
  animator->SetTrigger("fadeOut");
  EXPECT_EQ(After(2), "-TransitionIn+fadeOut");
}

TEST_F(AnimatorTest, ParametersAndEndsLeadFromStateToState) {
  Give(R"({
    "parameters": {"IsReady": false, "Count": 0, "Skip": "trigger"},
    "states": {
      "Logo": {"length": 0.2, "next": [{"to": "Choice", "when": "!IsReady", "at": 1}, {"to": "End", "when": "IsReady"}]},
      "Choice": {"length": 1, "loops": true, "next": {"to": "End", "when": ["IsReady", "Count > 2"]}},
      "End": {"length": 0.1, "next": "Logo"}
    },
    "any": {"to": "Choice", "when": "Skip"}
  })");
  // A state is entered at time 0 and moves on from the next frame, so Logo, 0.2 long, has run 0.1
  // after two frames and ends in the third.
  EXPECT_EQ(After(2), "+Logo");
  EXPECT_EQ(After(1), "-Logo+Choice");
  animator->SetBool("IsReady", true);
  // Conditions in one list must all hold: IsReady is true, but 2 is not above 2, so Choice keeps
  // looping. Its normalized time counts whole rounds too, hence 1.2 after twelve frames.
  animator->SetInteger("Count", 2);
  animator->SetTrigger("NoSuchTrigger");
  EXPECT_EQ(After(12), "");
  EXPECT_NEAR(animator->CurrentState().normalizedTime, 1.2, 1e-3);
  animator->SetInteger("Count", 3);
  EXPECT_EQ(After(1), "-Choice+End");
  EXPECT_EQ(After(1), "-End+Logo");
  // Logo's own way with IsReady would lead straight to End, but "any" goes first. In the second
  // frame Choice moves on, as both its conditions still hold.
  animator->SetTrigger("Skip");
  EXPECT_EQ(After(2), "-Logo+Choice-Choice+End");
}

// It would flash up as it was left.
TEST_F(AnimatorTest, WhatAppearsInTheMiddleOfAFrameIsDrawnAsItBegins) {
  const auto group = object->AddComponent<CanvasGroup>();
  Give(R"({"states": {"Start": {"length": 1, "tracks": {"alpha": [[0, 0], [1, 1]]}}}})");
  object->SetActive(false);
  const auto other = SceneObject::Create("other")->AddComponent<Watcher>();
  // The object comes in as a parameter, which the coroutine keeps in its own frame. A capture
  // would live in the lambda, which is gone once this statement ends.
  other->StartTask([](Ref<SceneObject> banner) -> Routine {
    co_await EndOfFrame();
    banner->SetActive(true);
  }(object));
  EXPECT_EQ(After(1), "");
  // Alpha already has the value of the first key, though the state is reported only in the next
  // frame.
  EXPECT_NEAR(group->Alpha(), 0, 1e-3);
  EXPECT_EQ(After(1), "+Start");
}

TEST_F(AnimatorTest, ClipsMoveFadeAndSwitchWhatIsBelow) {
  const auto icon = SceneObject::Create("icon", object.Get());
  const auto star = SceneObject::Create("star", icon.Get());
  star->GetTransform().SetAnchoredPosition({5, 5});
  Give(R"({"parameters": {"GoBack": "trigger"}, "states": {
    "Start": {"next": {"to": "Back", "when": "GoBack", "fade": 0.2}, "tracks": {
      "alpha": [[0, 0], [0.2, 1]],
      "blur": [[0, 4], [0.2, 8]],
      "icon.scale": [[0, 1], [0.2, 3]],
      "icon/star.offset": [[0, [0, 0]], [0.2, [10, 0]]],
      "icon/star.hidden": [[0, false], [0.2, true]]
    }},
    "Back": {"tracks": {"icon.scale": [[0, 1]]}}
  }})");
  // After two frames the time is 0.1, half way between the keys. The offset is added to the star's
  // own position, 5 + 5, and hidden keeps its old value until its key at 0.2 is reached. The test
  // adds no CanvasGroup; the alpha track brings it about.
  After(2);
  EXPECT_NEAR(object->GetComponent<CanvasGroup>()->Alpha(), 0.5f, 1e-3);
  EXPECT_NEAR(watcher->blur, 6, 1e-3);
  EXPECT_NEAR(icon->GetTransform().Scale().y, 2, 1e-3);
  EXPECT_NEAR(star->GetTransform().AnchoredPosition().x, 10, 1e-3);
  EXPECT_TRUE(star->IsActive());
  After(1);
  EXPECT_FALSE(star->IsActive());
  animator->SetTrigger("GoBack");
  // The fade starts from the scale of 3 that was last shown and is half over after 0.1, so it is
  // at 2 on the way to 1.
  After(2);
  EXPECT_NEAR(icon->GetTransform().Scale().x, 2, 1e-3) << "half way from the picture before";
}

TEST_F(AnimatorTest, EventsCallWhatTheObjectOffersAndMaySwitchItOff) {
  Give(R"({"states": {
    "Wait": {"length": 0.2, "loops": true, "events": [[0, "PlaySound", "a"], [0.1, "PlaySound", "b"]]},
    "Out": {"events": [[0.1, "Finish"]]}
  }})");
  // The four frames fall on 0, 0.1, 0.2 and 0.3; the third begins the next round and calls the
  // event at 0 again.
  EXPECT_EQ(After(4), "+Wait(a)(b)(a)(b)");
  // The data declares no such parameter; a flag named like a state leads there all the same.
  // Switching the object off resets both the state and the flag.
  animator->SetBool("Out", true);
  EXPECT_EQ(After(3), "-Wait+Out");
  EXPECT_FALSE(object->IsActive());
  object->SetActive(true);
  EXPECT_EQ(After(1), "+Wait(a)") << "it starts anew";
  EXPECT_FALSE(animator->GetBool("Out"));
}

TEST_F(AnimatorTest, LayersRunSideBySide) {
  Give(
      R"({"states": {"Idle": {}}, "layers": {"Lock": {"states": {"Closed": {"length": 0.1, "next": "Open"}, "Open": {}}}}})");
  // Both layers enter their first state in one frame; in the next, Closed has used up its 0.1 and
  // only its layer moves on.
  EXPECT_EQ(After(2), "+Idle+Closed'-Closed+Open'");
  EXPECT_TRUE(animator->CurrentState(1).IsName("Lock.Open"));
}

TEST_F(AnimatorTest, FaultyDataLeavesTheRestStanding) {
  // Wrong here are a track for a child that does not exist, an unknown easing, an unknown track, a
  // missing target state, an undeclared parameter and an unfinished condition. The key for blur
  // must still apply, and the last way, a plain "End", must still be taken.
  Give(R"({"parameters": {"a": 1}, "states": {
    "Start": {"tracks": {"ghost.alpha": [[0, 1]], "blur": [[0, 0.5, "OutSnooze"]], "colour": 7},
              "next": [{"to": "Nowhere"}, {"to": "End", "when": "b"}, {"to": "End", "when": "a >"}, "End"]},
    "End": {}}})");
  EXPECT_EQ(After(1), "+Start-Start+End");
  EXPECT_EQ(watcher->blur, 0.5f);
  // A list is valid JSON but no animator, so a flag leads to a state of its own name again.
  Give("[]");
  animator->SetBool("x", true);
  EXPECT_EQ(After(1), "+x") << "as without data";
}

}  // namespace Engine
