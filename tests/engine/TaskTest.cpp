/*
 * Checks when coroutine tasks run, wait and end. The routines append letters to a text in their
 * component, and the fixture steps some frames, returns the text and empties it, so a comparison
 * shows what happened in just those frames. Starting a task runs it up to its first wait, and
 * later frames take it further.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/scene/SceneObject.h"
#include "tests/support/ExpectCaught.h"

namespace Engine {
namespace {

class Host : public Component {
 public:
  std::string steps;

  Routine Inner() {
    steps += "a";
    co_await NextFrame();
    steps += "b";
  }
  Routine Outer() {
    co_await Inner();
    steps += "c";
    co_await Seconds(0.3);
    steps += "d";
    co_await EndOfFrame();
    steps += "e";
  }
  Routine Throwing() {
    co_await NextFrame();
    throw std::runtime_error("out of rows");
  }
  Routine Catching() {
    try {
      co_await Throwing();
    } catch (const std::runtime_error& e) {
      steps += e.what();
    }
  }
  // The result cannot be copied, so the await in Describe has to move it out.
  RoutineOf<std::unique_ptr<int>> Count() {
    co_await NextFrame();
    co_return std::make_unique<int>(7);
  }
  RoutineOf<std::string> Describe() { co_return std::to_string(*co_await Count()); }
  Routine Show() { steps += co_await Describe(); }
  Routine SwitchOff() {
    co_await NextFrame();
    GetObject().SetActive(false);
    // Deactivating its own object ends the task at its next wait, so this line still runs.
    steps += "x";
    co_await NextFrame();
    steps += "never";
  }
};

struct TaskTest : testing::Test {
  Ref<SceneObject> object = SceneObject::Create("object");
  Ref<Host> host = object->AddComponent<Host>();
  std::string After(int frames) {
    for (int i = 0; i < frames; i++) Frame::Step(0.1);
    return std::exchange(host->steps, "");
  }
};

}  // namespace

TEST_F(TaskTest, RunsAtOnceThenOneStepAFrame) {
  const auto task = host->StartTask(host->Outer());
  EXPECT_EQ(After(0), "a");
  // The end of Inner resumes Outer in the same frame, without losing another one.
  EXPECT_EQ(After(1), "bc");
  // The 0.3 seconds begin in the first frame and are over three frames later, in the fourth. The
  // end of that same frame then adds "e" as well.
  EXPECT_EQ(After(2), "");
  EXPECT_TRUE(task.IsRunning());
  EXPECT_EQ(After(1), "de");
  EXPECT_FALSE(task.IsRunning());
}

TEST_F(TaskTest, AnExceptionEndsOneTaskUnlessItsCallerCatchesIt) {
  ExpectCaught("out of rows");
  // Nobody awaits this task, so its exception is reported and ends it alone.
  const auto lost = host->StartTask(host->Throwing());
  host->StartTask(host->Catching());
  EXPECT_EQ(After(2), "out of rows");
  EXPECT_FALSE(lost.IsRunning());
}

TEST_F(TaskTest, RoutinesReturnValues) {
  host->StartTask(host->Show());
  EXPECT_EQ(After(0), "");
  EXPECT_EQ(After(1), "7");
}

TEST_F(TaskTest, EndsWithItsObjectNotWithItsComponent) {
  const auto task = host->StartTask(host->SwitchOff());
  // Disabling the component leaves the task running; deactivating the object is what ends it, and
  // activating it again does not bring it back.
  host->SetEnabled(false);
  EXPECT_EQ(After(2), "x");
  EXPECT_FALSE(task.IsRunning());
  object->SetActive(true);
  EXPECT_EQ(After(2), "");
}

TEST_F(TaskTest, EndsWithItsDestroyedComponentButNotWithAnother) {
  const auto other = object->AddComponent<Host>();
  const auto lost = other->StartTask(other->Outer()), kept = host->StartTask(host->Outer());
  SceneObject::Destroy(*other);
  // "a" comes from the start and "bc" from the frame; the destroyed component's task wrote to its
  // own text.
  EXPECT_EQ(After(1), "abc");
  EXPECT_FALSE(lost.IsRunning());
  EXPECT_TRUE(kept.IsRunning());
}

TEST_F(TaskTest, DelayedCallsSurviveDeactivationAndCanBeCancelled) {
  host->Invoke("first", 0.2, [this] { host->steps += "1"; });
  host->Invoke("second", 0.2, [this] { host->steps += "2"; });
  object->SetActive(false);
  host->CancelInvoke("second");
  // At scale 0 the delays do not advance, so three frames bring nothing. Afterwards 0.3 seconds
  // cover the 0.2 of the call that was not cancelled. The scale is shared and has to be set back.
  Time::SetScale(0);
  EXPECT_EQ(After(3), "");
  Time::SetScale(1);
  EXPECT_EQ(After(3), "1");
}

}  // namespace Engine
