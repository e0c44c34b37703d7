/*
 * Checks that two fingers scale a scrolling board and that other touches don't. The fixture builds
 * a window with a board, a node on it and a background image beside the zoom component. Send
 * passes a finger's touch to the input, and Pass then steps a frame and lets the component update
 * the scale from it. Pinch joins these into one gesture and leaves the fingers down, so the tests
 * have to lift them.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/character_board/CharacterboardPinchZoom.h"

namespace Varek::View::CharacterBoard {

// A board that fills the screen, with a node in its middle. The background lies over its window.
struct PinchZoomTest : testing::Test {
  PinchZoomTest() {
    Stage::Open();
    viewport->AddComponent<Image>();
    node->AddComponent<Image>();
    background->AddComponent<Image>();
    Frame::Step(0.016);  // which dresses them
    viewport->GetTransform().SetSize({750, 1334});
    view->Content()->GetTransform().SetSize({1400, 1800});
    view->Content()->GetTransform().SetAnchoredPosition({100, 40});
    node->GetTransform().SetSize({80, 80});
    background->GetTransform().SetSize({300, 1334});
    // Centred 225 left of the middle and 300 wide, it covers x from 0 to 300, so the first finger
    // at x 200 touches it and not the board.
    background->GetTransform().SetAnchoredPosition({-225, 0});
  }
  ~PinchZoomTest() override {
    // The input outlives the fixture, and a finger left down would count in the next test.
    for (int finger = 0; finger < 3; finger++) Send(PointerPhase::Up, finger, {});
    Pass();
    root->DestroyNow();
  }

  void Send(PointerPhase phase, int finger, Vector2 place) {
    Input::Handle(PointerEvent{phase, finger, place.x, place.y});
  }
  void Pass() {
    Frame::Step(0.016);
    zoom->UpdateScale(*view);
  }
  // From these places, by so much each.
  void Pinch(std::vector<Vector2> places, float apart) {
    // The frame between touch and move lets the component see the starting distance first. A
    // negative value brings two fingers together: at -50, 200 and 500 become 250 and 450.
    for (size_t i = 0; i < places.size(); i++) Send(PointerPhase::Down, static_cast<int>(i), places[i]);
    Pass();
    for (size_t i = 0; i < places.size(); i++)
      Send(PointerPhase::Move, static_cast<int>(i), places[i] + Vector2{i == 0 ? -apart : apart, 0});
    Pass();
  }

  // Members are created in the order they are declared, and each of these needs one above it as
  // its parent.
  Ref<SceneObject> root = SceneObject::Create("root"), viewport = SceneObject::Create("Viewport", root.Get());
  Ref<ScrollView> view = viewport->AddComponent<ScrollView>();
  Ref<SceneObject> node = SceneObject::Create("node", view->Content().Get()),
                   background = SceneObject::Create("BackgroundImage", root.Get());
  Ref<CharacterboardPinchZoom> zoom = SceneObject::Create("zoom", root.Get())->AddComponent<CharacterboardPinchZoom>();
};

TEST_F(PinchZoomTest, TwoFingersScaleTheBoardWhichKeepsItsPlace) {
  Pinch({{200, 300}, {500, 300}}, -50);
  EXPECT_FLOAT_EQ(zoom->ZoomScale(), 0.75f);
  const auto& content = view->Content()->GetTransform();
  EXPECT_EQ(content.Scale(), (Vector2{0.75f, 0.75f}));
  // The offset shrinks with the scale, 100 to 75 and 40 to 30, so the point in the middle of the
  // window stays there.
  EXPECT_EQ(content.AnchoredPosition(), (Vector2{75, 30}));
  EXPECT_FALSE(view->IsHorizontal());

  Send(PointerPhase::Up, 0, {250, 300});
  Pass();
  EXPECT_FALSE(view->IsHorizontal()) << "a finger is still down";
  Send(PointerPhase::Up, 1, {450, 300});
  Pass();
  EXPECT_TRUE(view->IsHorizontal() && view->IsVertical());

  Pinch({{100, 300}, {600, 300}}, -200);
  // The fingers come 400 closer, four times as much as before, yet the scale drops by the same
  // 0.25: it stops at 0.5.
  EXPECT_FLOAT_EQ(zoom->ZoomScale(), 0.5f);
}

TEST_F(PinchZoomTest, OtherTouchesLeaveItAlone) {
  // One finger, then two with the first on the node, which the board's offset has moved to this
  // place, then three.
  for (const auto& places : std::vector<std::vector<Vector2>>{
           {{500, 300}}, {{375 + 100, 667 - 40}, {500, 300}}, {{500, 300}, {600, 300}, {550, 500}}}) {
    Pinch(places, -20);
    EXPECT_EQ(zoom->ZoomScale(), 1) << places.size();
    EXPECT_TRUE(view->IsHorizontal());
    for (int finger = 0; finger < 3; finger++) Send(PointerPhase::Up, finger, {});
    Pass();
    // A single finger scrolls the board, and the next round expects the node at its old place.
    view->Content()->GetTransform().SetAnchoredPosition({100, 40});
  }
}

}  // namespace Varek::View::CharacterBoard
