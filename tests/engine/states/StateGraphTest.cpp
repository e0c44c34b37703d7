/*
 * Checks in which order a state graph begins, updates, ends and changes its states. The Telling
 * states append their calls to one shared story, and After steps some frames of 0.1 seconds, hands
 * the story over and empties it, so that each comparison covers just the frames since the last
 * one. A and B lead to each other by their links, while C has none.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/states/StateGraph.h"

namespace Engine {
namespace {

std::string story;

struct Telling : StateBehaviour {
  StateLink onFinish;
  bool finishesAtOnce = false;

  void Tell(const char* what) { story += StateName() + what + " "; }
  void Finish() { Transition(onFinish); }
  Routine FinishLater() {
    co_await Seconds(0.25);
    Tell("-task");
    Finish();
  }
  void OnStart() override { Tell("-first"); }
  void OnStateBegin() override {
    Tell("+");
    if (finishesAtOnce) Finish();
  }
  void OnStateUpdate() override { Tell(""); }
  void OnStateEnd() override { Tell("-"); }
};

struct StateGraphTest : testing::Test {
  Ref<StateGraph> graph = SceneObject::Create("battle")->AddComponent<StateGraph>();
  Ref<Telling> a = graph->Add<Telling>("A"), b = graph->Add<Telling>("B"), c = graph->Add<Telling>("C");

  StateGraphTest() {
    a->onFinish = {"B"};
    b->onFinish = {"A"};
  }
  std::string After(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
    return std::exchange(story, {});
  }
};

}  // namespace

TEST_F(StateGraphTest, ChangesOnceTheCallerHasReturnedAndStartsEachStateOnce) {
  EXPECT_EQ(After(2), "A+ A A-first A ");
  a->Finish();
  EXPECT_EQ(story, "");
  EXPECT_EQ(After(2), "A- B+ B B-first B ");
  b->Finish();
  // On its second visit A begins again, but its OnStart isn't repeated.
  EXPECT_EQ(After(2), "B- A+ A A ");
  graph->GetObject().DestroyNow();
  EXPECT_EQ(After(1), "A- ");
}

TEST_F(StateGraphTest, AStateThatWasLeftTakesNoLinkButItsTasksGoOn) {
  After(2);
  // The task waits 0.25 seconds and so goes on in the third frame. By then C is current, and the
  // link that the task asks for changes nothing.
  a->StartTask(a->FinishLater());
  graph->Transition("C");
  a->Finish();
  EXPECT_EQ(After(4), "A- C+ C C-first C C A-task C ") << "the jump goes before the link";
  EXPECT_FALSE(graph->Transition("Nowhere"));
  // Its link names no state, so C stays.
  c->Finish();
  EXPECT_EQ(After(1), "C ");
}

TEST_F(StateGraphTest, StatesThatLeadToEachOtherAtOnceLetTheFrameEnd) {
  a->finishesAtOnce = b->finishesAtOnce = true;
  // Both finish as they begin, which would go round for ever if one frame followed the changes
  // without a limit.
  EXPECT_TRUE(After(1).starts_with("A+ A- B+ B- A+ "));
}

}  // namespace Engine
