/*
 * Drives view components on live scene objects and advances the frame clock by hand, so that
 * tweens, shakes and fades move by a known amount of time. A test adds components to the fixture's
 * object, starts an effect, steps some frames and then reads a transform, an alpha or a recorded
 * text. Checks made before the first step show what a call does at once, and checks after it show
 * what the frames did.
 */
#include <gtest/gtest.h>

#include "common/core/AnimationRelays.h"
#include "common/core/Followers.h"
#include "common/core/StateMachineObservables.h"
#include "common/util/ColorUtil.h"
#include "common/util/SceneObjectUtil.h"
#include "common/view/CameraEffectView.h"
#include "common/view/TweenView.h"
#include "common/view/ViewChanger.h"
#include "engine/core/Frame.h"
#include "engine/motion/AnimatorReader.h"
#include "engine/ui/Image.h"

namespace LuskoCommon {
namespace {

struct ViewTest : testing::Test {
  Ref<SceneObject> object = SceneObject::Create("view");
  // Time passes in frames of 0.1 seconds, so Step(4) stands for 0.4 seconds.
  static void Step(int frames) {
    while (frames-- > 0) Frame::Step(0.1);
  }
};

// Gathers events in one text so that their order can be compared: a plain name for an animation
// event, "+" for a state entered and "-" for a state left.
struct Listener : Component, IAnimationEventReceiver, IAnimatorStateEnterHandler, IAnimatorStateExitHandler {
  std::string heard;
  void OnAnimationEvent(const std::string& eventName) override { heard += eventName; }
  void OnStateEnter(const AnimatorStateInfo& state, int) override { heard += "+" + state.name; }
  void OnStateExit(const AnimatorStateInfo& state, int) override { heard += "-" + state.name; }
};

}  // namespace

TEST_F(ViewTest, TweensChainByName) {
  const auto view = object->AddComponent<TweenView>();
  // Two items share the name "move". The first must win, or x would land between 90 and 99.
  const auto data = Json::Parse(R"([
    {"name": "wait", "duration": 0.5, "nextTween": "move"},
    {"name": "move", "duration": 0.5, "anchoredPosition": [[10, 0], [20, 0]]},
    {"name": "move", "anchoredPosition": [[90, 0], [99, 0]]}])");
  std::vector<TweenItem> items(3);
  for (size_t i = 0; i < items.size(); i++) ASSERT_TRUE(ReadAuthored((*data)[i], items[i]));
  view->list = items;
  const auto x = [&] { return object->GetTransform().AnchoredPosition().x; };
  view->Play("wait");
  // 0.4 seconds lie within the 0.5 of "wait", which has no position of its own, so x has not moved
  // yet.
  Step(4);
  EXPECT_EQ(x(), 0);
  // At 0.8 seconds "wait" has handed over and "move" is under way, so x lies strictly between its
  // two ends.
  Step(4);
  EXPECT_GT(x(), 10);
  EXPECT_LT(x(), 20);
  view->Stop("move");
  const float stopped = x();
  Step(9);
  EXPECT_EQ(x(), stopped);

  view->Play("wait");
  view->Stop("");
  // Had "wait" gone on, its 0.5 seconds would have ended within these nine frames and "move" would
  // have changed x.
  Step(9);
  EXPECT_EQ(x(), stopped);
}

TEST_F(ViewTest, AShakeEndsWhereItBegan) {
  Step(1);
  object->GetTransform().SetLocalPosition({30, 40});
  const auto shake = object->AddComponent<CameraEffectView>()->CameraShakePlay(0.3, 5, 1);
  // No frame has run since the call, so the first offset must be applied inside it.
  EXPECT_NE(object->GetTransform().LocalPosition(), (Vector2{30, 40}));
  int frames = 0;
  // The loop ends when the task does; a shake that never finished would hang here instead of
  // failing.
  for (; shake.IsRunning(); frames++) Step(1);
  EXPECT_EQ(frames, 6);
  // The comparison is exact, so the offsets may leave no rounding error behind.
  EXPECT_EQ(object->GetTransform().LocalPosition(), (Vector2{30, 40}));
}

TEST_F(ViewTest, RelaysTellTheNearestOneAbove) {
  const auto listener = object->AddComponent<Listener>();
  const auto child = SceneObject::Create("child", object.Get());
  const auto animator = child->AddComponent<Animator>();
  // The relays sit beside the animator on the child while the listener sits on the parent, so what
  // is heard has travelled upwards.
  child->AddComponent<AnimatorEventRelay>();
  child->AddComponent<AnimationEventRelay>()->SendEvent("clap");
  animator->Play("Jump");
  Step(1);
  // Checking the start and the end leaves open what else is heard in between.
  EXPECT_TRUE(listener->heard.starts_with("clap") && listener->heard.ends_with("+Jump")) << listener->heard;
  animator->Play("Land");
  Step(1);
  // The old state must be left before the new one is entered.
  EXPECT_TRUE(listener->heard.ends_with("-Jump+Land")) << listener->heard;
}

TEST_F(ViewTest, AStateMachineIsLeftThroughItsExit) {
  const auto data = Json::Parse(R"({"states": {"Show": {"length": 0.3, "next": "Exit"}, "Exit": {}}})");
  object->AddComponent<Animator>()->SetData(ReadAnimator(*data, "test"));
  const auto observables = object->AddComponent<StateMachineObservables>();
  std::string heard;
  observables->OnStateMachineEnterObservable.Add([&] { heard += "("; });
  observables->OnStateEnterObservable.Add([&](const AnimatorStateInfo& state) { heard += state.name; });
  observables->OnStateMachineExitObservable.Add([&] { heard += ")"; });
  Step(9);
  // "Exit" is reported as leaving the machine and not as a state, otherwise the text would read
  // "(ShowExit)".
  EXPECT_EQ(heard, "(Show)");
}

TEST_F(ViewTest, ColoursFadeInStepsAndEndExactly) {
  std::vector<float> alphas;
  object->AddComponent<TweenView>()->StartTask(
      ColorUtil::FadeAction([&](Color color) { alphas.push_back(color.a); }, Color::White(), Color::Clear(), 0, 0.08));
  for (int i = 0; i < 9; i++) Frame::Step(0.02);
  // 0.08 seconds in frames of 0.02 make four steps, and the starting colour makes five calls:
  // alpha 1, 0.75, 0.5, 0.25, 0. The remaining frames must add none.
  ASSERT_EQ(alphas.size(), 5);
  EXPECT_NEAR(alphas[1], 0.75, 1e-5);
  EXPECT_EQ(alphas.back(), 0);

  // FF, 80 and 00 give 255, 128 and 0; the two digits after them do not change the result.
  EXPECT_EQ(ColorUtil::HexToColor("FF8000ab", 255), Color::FromBytes(255, 128, 0));
  for (const char* wrong : {"FFF", "GG0000"}) EXPECT_THROW(ColorUtil::HexToColor(wrong, 0), std::invalid_argument);
}

TEST_F(ViewTest, FadingWorksOnHiddenObjectsToo) {
  const auto image = object->AddComponent<Image>();
  object->SetActive(false);
  ColorUtil::FadeIn(image, 0.2);
  EXPECT_LT(image->Visibility(), 1);
  // Three frames outlast the 0.2 seconds of the fade, although the object was inactive when it was
  // asked for.
  Step(3);
  EXPECT_EQ(image->Visibility(), 1);

  const auto hidden = SceneObject::Create("hidden");
  hidden->SetActive(false);
  object->SetParent(hidden.Get());
  // Below an inactive parent no task can run, so the fade has to reach its end value within the
  // call, without a frame.
  ColorUtil::FadeOut(image, 0.2);
  EXPECT_EQ(image->Visibility(), 0);
}

TEST_F(ViewTest, ChildrenGoWithoutWakingUp) {
  for (bool isActive : {true, false}) {
    const auto child = SceneObject::Create("child", object.Get());
    object->SetActive(isActive);
    SceneObjectUtil::DeleteAllChildren(*object);
    EXPECT_TRUE(object->Children().empty());
    // A child taken from an inactive parent could become active as a root. It can still be asked
    // here because destruction waits for the next frame.
    EXPECT_EQ(child->IsActive(), isActive);
    Step(1);
    EXPECT_FALSE(child);
  }
}

TEST_F(ViewTest, FollowersStayOnTheOtherObject) {
  const auto other = SceneObject::Create("other", SceneObject::Create("parent").Get());
  // With the pivot in the corner, the object's position and its centre differ, which tells the two
  // followers apart below.
  other->GetTransform().SetPivot({0, 0});
  other->GetTransform().SetLocalPosition({70, 80});
  // The sprite is a child of the object that moves too, so its world position must hold in spite
  // of its parent's move.
  const auto sprite = SceneObject::Create("sprite", object.Get());
  object->AddComponent<FollowUI>()->followee = other;
  sprite->AddComponent<FollowSprite>()->followee = other;
  Step(1);
  const Vector2 corner = other->GetTransform().WorldPosition();
  EXPECT_EQ(sprite->GetTransform().WorldPosition(), corner);
  EXPECT_EQ(object->GetTransform().WorldPosition(), corner + other->GetTransform().Size() / 2);
}

TEST_F(ViewTest, OneViewIsShownAtATime) {
  const auto changer = object->AddComponent<ViewChanger>();
  for (const char* name : {"a", "b", "c"}) changer->viewList.push_back(SceneObject::Create(name, object.Get()));
  changer->SetCurrent(2);
  std::string shown;
  // Joining the names of all active views would also reveal one that was left on beside "c".
  for (const auto& view : changer->viewList) shown += view->IsActive() ? view->Name() : "";
  EXPECT_EQ(shown, "c");
}

}  // namespace LuskoCommon
