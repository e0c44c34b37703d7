/*
 * Checks toggles, a slider and a dropdown through the input they get, and the units that a canvas
 * has on screens of different sizes. Put makes an image of a given size around a place counted
 * from the middle of the screen and adds the control to it. Pointer events count pixels from the
 * upper left corner instead, so on a screen of 750 by 1334 the middle is (375, 667).
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/Dropdown.h"
#include "engine/ui/control/Slider.h"
#include "engine/ui/control/Toggle.h"

namespace Engine {
namespace {

template <class T>
Ref<T> Put(const char* name, Vector2 place, Vector2 size) {
  const auto object = SceneObject::Create(name);
  object->AddComponent<Image>();
  object->GetTransform().SetSize(size);
  object->GetTransform().SetAnchoredPosition(place);
  return object->AddComponent<T>();
}

}  // namespace

TEST(Controls, OneToggleOfAGroupIsOn) {
  const auto group = SceneObject::Create("tabs")->AddComponent<ToggleGroup>();
  const Ref<Toggle> a = Put<Toggle>("a", {-100, 0}, {50, 50}), b = Put<Toggle>("b", {100, 0}, {50, 50});
  // Switched on before it joins and before anyone listens, so the story holds just what the taps
  // do. The group switches the old toggle off before the new one reports.
  a->SetOn(true);
  for (const auto& toggle : {a, b}) toggle->SetGroup(group);
  std::string story;
  a->onValueChanged.Add([&](bool isOn) { story += isOn ? "a on " : "a off "; });
  b->onValueChanged.Add([&](bool isOn) { story += isOn ? "b on " : "b off "; });
  Input::Tap("b");
  Input::Tap("b");  // the last one stays
  EXPECT_EQ(story, "a off b on ");
}

TEST(Controls, ASliderFollowsTheFinger) {
  const auto slider = Put<Slider>("volume", {0, 0}, {200, 20});
  slider->SetRange(0, 10);
  slider->SetWhole(true);
  std::vector<float> values;
  slider->onValueChanged.Add([&](float value) { values.push_back(value); });
  // The slider reaches from 275 to 475. After 41 of its 200 pixels the value is 2.05 and becomes
  // 2, after 130 it is 6.5 and becomes 6, and beyond the end it stays at 10. The later events lie
  // below the slider, as a drag goes on outside it.
  Input::Handle(PointerEvent{PointerPhase::Down, 0, 375 - 100 + 41, 667});
  Input::Handle(PointerEvent{PointerPhase::Move, 0, 375 + 30, 700});
  Input::Handle(PointerEvent{PointerPhase::Move, 0, 375 + 300, 700});
  EXPECT_EQ(values, (std::vector<float>{2, 6, 10}));
}

TEST(Controls, AnOptionIsChosenFromTheOpenList) {
  Stage::Open();
  const auto dropdown = Put<Dropdown>("language", {0, 200}, {300, 50});
  dropdown->SetOptions({"日本語", "English", "한국어"});
  int chosen = -1;
  dropdown->onValueChanged.Add([&](int index) { chosen = index; });
  // Counts y downwards from the middle of the dropdown, which lies 200 above that of the screen.
  const auto tap = [](float y) {
    Input::Handle(PointerEvent{PointerPhase::Down, 0, 375, 667 - 200 + y});
    Input::Handle(PointerEvent{PointerPhase::Up, 0, 375, 667 - 200 + y});
    Frame::Step(0.1);
  };
  tap(0);
  EXPECT_TRUE(dropdown->IsOpen());
  // The rows are as high as the dropdown and hang below it: the first lies at 50, the second, with
  // index 1, at 100.
  tap(50 * 2);
  EXPECT_EQ(chosen, 1);
  EXPECT_FALSE(dropdown->IsOpen());
  tap(0);
  tap(400);  // beside it
  EXPECT_FALSE(dropdown->IsOpen());
  EXPECT_EQ(dropdown->Value(), 1);
  tap(0);
  Input::Handle(BackKeyEvent{});  // once reached the screen, whose question came up under the list
  EXPECT_FALSE(dropdown->IsOpen());
  // The open list used the key up, so nobody else sees it as pressed.
  EXPECT_FALSE(Input::IsBackKeyPressed());
}

TEST(Canvas, ItsScalerMakesUnitsOfPixels) {
  const auto canvas = SceneObject::Create("canvas")->AddComponent<Canvas>();
  const auto scaler = canvas->GetObject().AddComponent<CanvasScaler>();
  Screen::SetSize({1500, 1334});
  struct Case {
    CanvasScaler::Mode mode;
    float match;
    Vector2 size;
  };
  // With a match of 0 the width decides: 1500 / 750 = 2 pixels a unit, thus 750 by 667 units. With
  // 1 the height decides, and 1334 / 1334 = 1. In either case the canvas still covers the 1500
  // pixels.
  for (const Case& each : {
           Case{CanvasScaler::Mode::ConstantPixels, 0, {1500, 1334}},
           Case{CanvasScaler::Mode::WithScreen, 0, {750, 667}},
           Case{CanvasScaler::Mode::WithScreen, 1, {1500, 1334}},
       }) {
    scaler->SetMode(each.mode);
    scaler->SetMatch(each.match);
    const auto& transform = canvas->GetObject().GetTransform();
    EXPECT_EQ(transform.Size(), each.size);
    const Rect area = transform.World().Bounds(transform.LocalRect());
    EXPECT_NEAR(area.x, 0, 0.01f);
    EXPECT_NEAR(area.width, 1500, 0.01f);
  }
}

TEST(Canvas, HasTheShapeOfAPhoneInTheMiddleOfAnyWindow) {
  Screen::KeepShapeOfPhone();
  const auto& canvas = SceneObject::Create("canvas")->AddComponent<Canvas>()->GetObject().GetTransform();
  // The width stays at 750 units. The wide window gets the height of 1334, with room left at its
  // sides; 375 by 800 doubles to 1600; 360 by 840 would need 1750 units and is held at 1716.
  const std::pair<Vector2, Vector2> cases[] = {
      {{1100, 520}, {750, 1334}}, {{375, 800}, {750, 1600}}, {{360, 840}, {750, 1716}}};
  for (const auto& [window, units] : cases) {
    Screen::SetSize(window);
    EXPECT_LT((canvas.Size() - units).Length(), 0.01f);
    EXPECT_LT((canvas.WorldPosition() - window / 2).Length(), 0.01f);
  }
}

}  // namespace Engine
