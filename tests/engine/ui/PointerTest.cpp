/*
 * Checks which object hears of fingers, keys and the wheel, in what order, and how input fields
 * edit text. The listeners append to one shared story, and TakeStory empties it as it hands it
 * over, so a comparison covers what came since the last one. Events go straight into
 * Input::Handle; frames are stepped only where time matters, as for long presses, fades and the
 * state of the fingers. Pointer events count y from the top, while transforms and Stage::ObjectAt
 * count it from the bottom, hence the many 1334 - y.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/device/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/ControlEvents.h"
#include "engine/ui/control/Deciding.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ScrollView.h"

namespace Engine {
namespace {

std::vector<std::string> story;
void Tell(const Component& who, const char* what) { story.push_back(std::string(who.Name()) + " " + what); }
std::vector<std::string> TakeStory() { return std::exchange(story, {}); }
using Lines = std::vector<std::string>;

class Listener : public Component,
                 public IPointerDown,
                 public IPointerUp,
                 public IPointerClick,
                 public IPointerExit,
                 public ILongPress {
 public:
  void OnPointerDown(const Pointer&) override { Tell(*this, "down"); }
  void OnPointerUp(const Pointer&) override { Tell(*this, "up"); }
  void OnPointerClick(const Pointer&) override { Tell(*this, "click"); }
  void OnPointerExit(const Pointer&) override { Tell(*this, "exit"); }
  void OnLongPress(const Pointer&) override { Tell(*this, "held"); }
};

// Takes drags as well, so that a finger can pull one control onto another and let the other hear
// of the drop.
class ControlListener : public Component, public IControlEvent, public IDrag {
 public:
  void OnControlEvent(ControlEvent event) override {
    // Indexed by the event's number, so the words have to stand in the order of ControlEvent.
    constexpr const char* words[] = {"selected", "deselected", "frame",  "move",   "submit",
                                     "cancel",   "drop",       "scroll", "touched"};
    Tell(*this, words[static_cast<size_t>(event)]);
  }
  void OnDrag(const Pointer&) override {}
};

// An image of 100 x 100 pixels around a place, counted from the upper left corner of the screen.
template <class T>
Ref<T> Put(const char* name, Vector2 middle, SceneObject* parent = nullptr) {
  const auto object = SceneObject::Create(name, parent);
  object->AddComponent<Image>();
  object->GetTransform().SetWorldPosition({middle.x, 1334 - middle.y});
  return object->AddComponent<T>();
}
void Send(PointerPhase phase, float x, float y, int finger = 0) { Input::Handle(PointerEvent{phase, finger, x, y}); }
constexpr auto Down = PointerPhase::Down, Move = PointerPhase::Move, Up = PointerPhase::Up;

}  // namespace

TEST(Pointer, AClickIsAnUpOverTheSameObject) {
  Put<Listener>("a", {100, 100});
  Put<Listener>("b", {300, 100});
  Send(Down, 100, 100);
  Send(Up, 120, 100);
  // The finger may wander within the object and still click. The exit comes last, as a lifted
  // finger is over nothing.
  EXPECT_EQ(TakeStory(), (Lines{"a down", "a up", "a click", "a exit"}));
  Send(Down, 100, 100);
  Send(Move, 300, 100);
  Send(Up, 300, 100);
  // The up goes to the object that was pressed, even with the finger over another one, and neither
  // gets a click.
  EXPECT_EQ(TakeStory(), (Lines{"a down", "a exit", "a up", "b exit"}));
}

TEST(Pointer, FingersAreToldApart) {
  Put<Listener>("a", {100, 100});
  Put<Listener>("b", {300, 100});
  Send(Down, 100, 100, 0);
  Send(Down, 300, 100, 1);
  Send(Up, 100, 100, 0);
  // A cancelled finger ends with an up and an exit but without a click.
  Send(PointerPhase::Cancel, 300, 100, 1);
  EXPECT_EQ(TakeStory(), (Lines{"a down", "b down", "a up", "a click", "a exit", "b up", "b exit"}));
}

TEST(Pointer, AControlHearsOfItsSelectionItsKeysTheWheelAndWhatIsDroppedOnIt) {
  for (const auto& [name, x] : {std::pair("a", 100.f), {"b", 300.f}})
    Put<Button>(name, {x, 100})->GetObject().AddComponent<ControlListener>();
  Send(Down, 100, 100);
  Send(Up, 100, 100);
  Input::Handle(EditKeyEvent{EditKey::Enter});
  Input::Handle(WheelEvent{300, 100, 0, 1});
  // Enter goes to the control that is selected, the wheel to the one under the pointer, which
  // needs no selection.
  EXPECT_EQ(TakeStory(), (Lines{"a touched", "a selected", "a submit", "b scroll"}));
  Send(Down, 300, 100);
  Send(Move, 100, 100);
  Send(Up, 100, 100);
  // Pressing b moves the selection there at once; a hears of the drop because the finger is let go
  // over it.
  EXPECT_EQ(TakeStory(), (Lines{"b touched", "a deselected", "b selected", "a drop"}));
}

TEST(Pointer, ALongPressTakesTheClickAway) {
  Stage::Open();
  Put<Listener>("a", {100, 100});
  Send(Down, 100, 100);
  // The finger rests for 0.8 seconds, long enough to count as held.
  for (int i = 0; i < 8; i++) Frame::Step(0.1);
  Send(Up, 100, 100);
  EXPECT_EQ(TakeStory(), (Lines{"a down", "a held", "a up", "a exit"}));
}

TEST(Pointer, TheForemostObjectGetsIt) {
  const auto back = Put<Listener>("back", {100, 100});
  const auto group = Put<CanvasGroup>("front", {100, 100});
  const auto front = group->GetComponent<Image>();
  // A tap aimed at a covered object fails and leaves it untouched.
  EXPECT_FALSE(Input::Tap("back"));
  EXPECT_TRUE(TakeStory().empty());

  struct Case {
    const char* what;
    std::function<void()> change, undo;
  };
  // Each case clears the way by one change alone and takes it back for the next. Raising the layer
  // has no undo, so that case has to stay the last.
  for (const Case& each : {
           Case{"group", [&] { group->SetBlocksTouches(false); }, [&] { group->SetBlocksTouches(true); }},
           Case{"image", [&] { front->SetTouchable(false); }, [&] { front->SetTouchable(true); }},
           Case{"order", [&] { front->GetObject().SetAsFirstSibling(); },
                [&] { front->GetObject().SetAsLastSibling(); }},
           Case{"active", [&] { front->GetObject().SetActive(false); }, [&] { front->GetObject().SetActive(true); }},
           Case{"layer", [&] { back->GetObject().AddComponent<Canvas>()->SetLayer(Layer::PopupUI); }, [] {}},
       }) {
    each.change();
    EXPECT_TRUE(Input::Tap("back")) << each.what;
    each.undo();
  }
}

TEST(Pointer, ADestroyedPictureIsNeitherDrawnNorTouched) {
  Stage::Open();
  const auto image = Put<Listener>("a", {100, 100})->GetComponent<Image>();
  Frame::Step(0.1);
  EXPECT_TRUE(Stage::ObjectAt({100, 1234}));
  // Destroys just the image. The object and its listener live on, but without a picture nothing is
  // left to touch.
  SceneObject::Destroy(*image);
  Frame::Step(0.1);
  EXPECT_FALSE(Stage::ObjectAt({100, 1234}));
}

TEST(Pointer, AButtonInASwitchedOffGroupIsNotClicked) {
  const auto parent = Put<CanvasGroup>("popup", {100, 100});
  const auto button = Put<Button>("okBtn", {100, 100}, &parent->GetObject());
  int clicks = 0;
  button->onClick.Add([&] { clicks++; });
  EXPECT_TRUE(Input::Tap("popup/okBtn"));
  parent->SetInteractable(false);
  // Tap tells whether the touch reached the button, not whether the button acted on it. So it
  // succeeds with the group or the button switched off, while the count stays at the one click
  // from before.
  EXPECT_TRUE(Input::Tap("okBtn"));
  parent->SetInteractable(true);
  button->SetInteractable(false);
  EXPECT_TRUE(Input::Tap("okBtn"));
  EXPECT_EQ(clicks, 1);
}

// The question comes up after the first tap, for a while behind a mask. Its OK takes only taps that are meant for it.
TEST(Pointer, ARunOfTapsDecidesNothingThatComesUpUnderIt) {
  Stage::Open();
  const auto opener = Put<Button>("opener", {100, 100}), ok = Put<Button>("ok", {100, 100});
  for (const auto& button : {opener, ok}) button->GetObject().GetTransform().SetSize({100, 100});
  ok->GetObject().AddComponent<Deciding>();
  // Comes after the buttons and so lies in front of them. It is wider than they are, from -50 to
  // 250, so a tap at x 200 meets the mask alone.
  auto& mask = Put<CanvasGroup>("mask", {100, 100})->GetObject();
  mask.GetTransform().SetSize({300, 100});
  int clicks = 0;
  ok->onClick.Add([&] { clicks++; });
  const auto step = [](double seconds) {
    // The rest of 0.01 keeps rounding errors from adding a frame: 0.35 seconds are seven steps.
    for (; seconds > 0.01; seconds -= 0.05) Frame::Step(0.05);
  };
  struct Tap {
    // Seconds since the tap before, or since the question came up.
    double pause;
    float x = 100;
  };
  struct Case {
    const char* what;
    float openerX;
    double masked;
    std::vector<Tap> taps;
    int clicks;
  };
  // The cases come close to each other on purpose. On a slow line and touching the text first
  // differ only in where the masked tap lands: at x 100, over the button, the next tap is still
  // part of the run and is ignored; at 200, beside it, the next one counts. Reading first has a
  // pause of 0.85 seconds, after which even a quick second tap counts, while pauses of 0.7 in the
  // rhythm aren't enough.
  for (const Case& each :
       {Case{"by rhythm", 100, 0.5, {{0.35}, {0.7}, {0.7}, {0.35}}, 0},
        Case{"strays on and on", 200, 0.5, {{0.35, 145}, {0.35}}, 0},
        Case{"on a slow line", 100, 1, {{0.9}, {0.35}}, 0}, Case{"reads first", 100, 0.5, {{0.35}, {0.85}, {0.1}}, 2},
        Case{"touches the text first", 100, 1, {{0.9, 200}, {0.35}}, 1},
        Case{"drums with two fingers", 60, 0, {{0.35, 130}, {0.35, 60}, {0.35, 130}}, 0},
        Case{"drums slowly with two fingers", 60, 0.5, {{0.45, 130}, {0.45, 60}, {0.6, 130}, {0.6, 60}}, 0},
        Case{"from elsewhere", 175, 0, {{0.1}, {0.1}}, 2},
        Case{"from elsewhere, too early", 175, 0.5, {{0.35}, {0.35}, {0.35}}, 2},
        Case{"from another place on it, too early", 60, 0.5, {{0.35, 130}, {0.35, 130}, {0.35, 130}}, 1}}) {
    // Each round begins with the question hidden, taps the opener and only then shows the button,
    // as an answer to that tap. An opener at 175 is tapped outside the button, which reaches from
    // 50 to 150; one at 60 is tapped within it.
    ok->GetObject().SetActive(false);
    mask.SetActive(false);
    opener->GetObject().GetTransform().SetWorldPosition({each.openerX, 1234});
    Send(Down, each.openerX, 100);
    Send(Up, each.openerX, 100);
    ok->GetObject().SetActive(true);
    clicks = 0;
    double passed = 0;
    for (const auto& [pause, x] : each.taps) {
      step(pause);
      // Time adds up over the taps: with 0.5 masked seconds, a tap at 0.35 lands on the mask and
      // one at 0.35 + 0.7 = 1.05 on the button.
      mask.SetActive((passed += pause) < each.masked);
      Send(Down, x, 100);
      Send(Up, x, 100);
    }
    EXPECT_EQ(clicks, each.clicks) << each.what;
    step(1);
    // The button that ignores taps must not look disabled, so its tint is the plain colour.
    EXPECT_TRUE(ok->TargetGraphic()->Tint() == Color()) << each.what << ": it isn't switched off";
  }
}

TEST(Pointer, TheLabelOfADisabledButtonDimsAndItsOtherTextsDont) {
  const auto button = Put<Button>("okBtn", {100, 100});
  const auto label = Put<Text>("label", {0, 0}, &button->GetObject());
  const auto price = Put<Text>("priceText", {0, 0}, &button->GetObject());
  // Off comes first, so the second round also proves that the label returns to its plain colour
  // within three frames.
  for (const bool isOn : {false, true}) {
    button->SetInteractable(isOn);
    for (int i = 0; i < 3; i++) Frame::Step(0.1);
    EXPECT_EQ(label->Tint() == Color(), isOn);
    EXPECT_TRUE(price->Tint() == Color());
  }
}

TEST(Pointer, ADragOfTheListTakesTheFingerFromItsRow) {
  const auto view = Put<ScrollView>("list", {100, 100});
  Put<Listener>("row", {100, 100}, view->Content().Get());
  Send(Down, 100, 100);
  // Five pixels are still a shaky tap; thirty are a drag. From then on the finger belongs to the
  // list, so the row gets its up and exit but no click.
  Send(Move, 100, 105);
  EXPECT_FALSE(view->IsDragging());
  Send(Move, 100, 130);
  EXPECT_TRUE(view->IsDragging());
  Send(Up, 100, 130);
  EXPECT_EQ(TakeStory(), (Lines{"row down", "row up", "row exit"}));
}

TEST(InputField, AnEditEndsBeforeTheTappedButtonHearsOfIt) {
  const auto field = Put<InputField>("name", {100, 100});
  const auto button = Put<Button>("send", {300, 100});
  field->SetCharacterLimit(5);
  field->onEndEdit.Add([](const std::string& text) { story.push_back("end " + text); });
  button->onClick.Add([] { story.push_back("click"); });

  ASSERT_TRUE(Input::Tap("name"));
  Input::Handle(TextEvent{"ab"});
  // Text still being composed isn't part of the field's text yet, and what is written next takes
  // its place.
  Input::Handle(TextEvent{"か", true, 1});
  EXPECT_EQ(field->GetText(), "ab");
  // The limit counts UTF-16 units: ab and 漢 make 3, the first emoji 2 more, and that is the limit
  // of 5. An emoji goes in whole or not at all.
  Input::Handle(TextEvent{"漢😀😀"});  // the second emoji would be the units 6 and 7
  EXPECT_EQ(field->GetText(), "ab漢😀");
  Input::Handle(EditKeyEvent{EditKey::Backspace});
  // Backspace took the whole emoji away, which made room again. The tap on the button ends the
  // edit, and that keeps the composed letter.
  Input::Handle(TextEvent{"じ", true, 1});
  EXPECT_TRUE(Input::Tap("send"));
  EXPECT_EQ(TakeStory(), (Lines{"end ab漢じ", "click"}));
}

// Until then a grey one stands in its place.
TEST(InputField, AButtonThatComesWithTheEndOfTheEditHearsOfTheSameTap) {
  const auto field = Put<InputField>("name", {100, 100});
  const auto off = Put<Button>("offButton", {300, 100}), send = Put<Button>("send", {300, 100});
  send->GetObject().SetActive(false);
  // The swap happens in the middle of the tap, so the object that gets the click has to be looked
  // up after the edit has ended.
  field->onEndEdit.Add([&](const std::string&) {
    off->GetObject().SetActive(false);
    send->GetObject().SetActive(true);
  });
  send->onClick.Add([] { story.push_back("click"); });
  ASSERT_TRUE(Input::Tap("name"));
  EXPECT_TRUE(Input::Tap("offButton"));
  EXPECT_EQ(TakeStory(), Lines{"click"});
}

TEST(InputField, WhatIsSelectedMakesRoomForWhatIsWritten) {
  const auto field = Put<InputField>("name", {100, 100});
  const auto select = [&] { field->SelectAll(); };
  const auto write = [](const char* text) { return [=] { Input::Handle(TextEvent{text}); }; };
  const auto press = [](EditKey key) { return [=] { Input::Handle(EditKeyEvent{key}); }; };
  field->SetCharacterLimit(5);
  field->SetContent(InputField::Content::Integer);
  field->onStartEdit.Add(select);

  struct Case {
    std::vector<std::function<void()>> steps;
    const char* left;
  };
  // The edit begins with the whole text selected. A letter is refused in a number and leaves the
  // selection alone; Left drops the selection and goes to its start, so Delete takes the 1; after
  // End the five places are full and the 6 is refused.
  for (const Case& each :
       {Case{{write("67")}, "67"}, Case{{write("x")}, "12345"}, Case{{press(EditKey::Backspace)}, ""},
        Case{{press(EditKey::Left), press(EditKey::Delete)}, "2345"}, Case{{press(EditKey::End), write("6")}, "12345"},
        Case{{[] { Input::Handle(TextEvent{"6", true, 1}); }, write("67")}, "67"}}) {
    field->SetText("12345");
    ASSERT_TRUE(Input::Tap("name"));
    Frame::Step(0.1);
    for (const auto& step : each.steps) step();
    EXPECT_EQ(field->GetText(), each.left);
    // The next round needs a new edit, as only its start selects the text again.
    field->StopEditing();
  }
}

TEST(InputField, WhoWritesInTheMiddleGoesOnThereWhenTheRestIsCut) {
  const auto field = Put<InputField>("name", {100, 100});
  field->SetText("123456");
  // Sets the text from within the report of its own change. The cursor must stay behind the letter
  // just written: a123456 becomes a12345, then ab12345 becomes ab1234.
  field->onValueChanged.Add([&](const std::string& text) { field->SetText(text.substr(0, 6)); });
  ASSERT_TRUE(Input::Tap("name"));
  Input::Handle(EditKeyEvent{EditKey::Home});
  for (const char* text : {"a", "b"}) Input::Handle(TextEvent{text});
  EXPECT_EQ(field->GetText(), "ab1234");
  Input::Handle(EditKeyEvent{EditKey::End});
  // The cursor stood at 6, past the end of the new text, and has to come back to 4.
  field->SetText("ab12");
  Input::Handle(TextEvent{"c"});
  EXPECT_EQ(field->GetText(), "ab12c");
}

// Ctrl with A, C, X and V, and Shift with the keys that move the cursor.
TEST(InputField, WhatIsSelectedIsCopiedInWholeCharacters) {
  const std::string family = "👨‍👩‍👧";  // eight units
  const auto field = Put<InputField>("name", {100, 100});
  const auto press = [](EditKey key, int times = 1, bool selects = false) {
    while (times-- > 0) Input::Handle(EditKeyEvent{key, selects});
  };
  const auto paste = [] { Input::Handle(TextEvent{Device::Clipboard()}); };
  field->SetText("né " + family + "の");
  field->SetCharacterLimit(16);
  ASSERT_TRUE(Input::Tap("name"));
  press(EditKey::Left);
  // From before の, two steps to the left select the family and then the blank, as the eight units
  // move like one character.
  press(EditKey::Left, 2, true);
  press(EditKey::Copy);
  EXPECT_EQ(Device::Clipboard(), " " + family);
  // The selection grows from the place where it began, so it now holds everything before の.
  press(EditKey::Home, 1, true);
  press(EditKey::Cut);
  EXPECT_EQ(field->GetText(), "の");
  paste();
  // The first paste makes 3 + 8 + 1 = 12 units. The second adds the 3 units of its beginning, and
  // as the family would lead to 23 of 16 it is left out whole.
  paste();
  EXPECT_EQ(field->GetText(), "né " + family + "né の");  // a second family would be too long
  press(EditKey::SelectAll);
  press(EditKey::Backspace);
  EXPECT_EQ(field->GetText(), "");

  paste();
  press(EditKey::Backspace);
  Input::Handle(TextEvent{"か", true, 1});
  // Selecting everything while か is being composed must not let the next letter wipe out the text
  // already written.
  press(EditKey::SelectAll);
  Input::Handle(TextEvent{"火"});
  EXPECT_EQ(field->GetText(), "né 火");
  field->SetContent(InputField::Content::Password);
  press(EditKey::SelectAll);
  // A password is neither copied nor cut: the clipboard keeps its earlier text and the field its
  // own.
  press(EditKey::Copy);
  press(EditKey::Cut);
  EXPECT_EQ(Device::Clipboard(), "né " + family);
  EXPECT_EQ(field->GetText(), "né 火");
  field->StopEditing();
}

TEST(Pointer, EachFingersWayIsKnownInItsFrame) {
  Stage::Open();
  Send(Down, 100, 100);
  Send(Down, 300, 100, 1);
  Frame::Step(0.016);
  Send(Move, 340, 90, 1);
  Frame::Step(0.016);
  const auto fingers = Input::FingersDown();
  ASSERT_EQ(fingers.size(), 2u);
  EXPECT_EQ(fingers[0].delta, Vector2());
  // The event went from 100 up to 90, counted from the top, which is 10 in a count from the
  // bottom. The finger that didn't move reports zero instead of an old way.
  EXPECT_EQ(fingers[1].delta, (Vector2{40, 10}));
  Send(Up, 100, 100);
  Send(Up, 340, 90, 1);
  Frame::Step(0.016);
  EXPECT_TRUE(Input::FingersDown().empty());
}

TEST(Pointer, AllUnderAPointIsListedFromTheFrontToTheBack) {
  const auto back = Put<Listener>("back", {300, 300}), front = Put<Listener>("front", {320, 300});
  const auto child = Put<Listener>("child", {320, 300}, &front->GetObject());
  std::vector<std::string> names;
  for (const auto& hit : Stage::ObjectsAt({320, 1334 - 300})) names.push_back(hit->Name());
  // A child lies in front of its parent, and a later sibling in front of an earlier one.
  EXPECT_EQ(names, (Lines{"child", "front", "back"}));
  EXPECT_EQ(Stage::ObjectAt({320, 1334 - 300})->Name(), "child");
  for (const auto& object : {back, front}) object->GetObject().DestroyNow();
}

}  // namespace Engine
