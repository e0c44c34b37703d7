/*
 * Drives ScrollView and ListView with pointer and wheel events and checks position, speed and who
 * owns a drag. Open puts a window of 200 x 200 units in the middle of the screen, Swipe moves a
 * finger from there, and Pass lets time go by. OpenRows adds a list with rows to fill. Pointer
 * events count y downwards, while the world and the normalized position count it upwards, so (0,
 * 1) is the upper left end and a swipe with a negative y moves the content up.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/ListView.h"
#include "tests/support/ExpectCaught.h"

namespace Engine {
namespace {

// A window of 200 x 200 units in the middle of the screen, with a content of that size in it.
template <class T>
Ref<T> Open(Vector2 content, SceneObject* parent = nullptr) {
  const auto object = SceneObject::Create("view", parent);
  object->GetTransform().SetSize({200, 200});
  object->AddComponent<Image>();
  const auto view = object->AddComponent<T>();
  view->Content()->GetTransform().SetSize(content);
  return view;
}

// From the middle of the screen, in steps of a frame each; to the right and down.
void Swipe(Vector2 step, int steps, bool lifts = true) {
  Vector2 at{375, 667};
  Input::Handle(PointerEvent{PointerPhase::Down, 0, at.x, at.y});
  for (int i = 0; i < steps; i++) {
    at += step;
    Input::Handle(PointerEvent{PointerPhase::Move, 0, at.x, at.y});
    Frame::Step(0.016);
  }
  if (lifts) Input::Handle(PointerEvent{PointerPhase::Up, 0, at.x, at.y});
}
// Rounds up to whole frames: 0.05 seconds take four of them.
void Pass(double seconds) {
  for (; seconds > 0; seconds -= 0.016) Frame::Step(0.016);
}

class Row : public Component {
 public:
  int index = -1;
};

// Rows of 50 units, of which the window shows four at a time.
Ref<ListView> OpenRows(int count, const std::function<void(Row&, int)>& fill) {
  const auto list = Open<ListView>({200, 200});
  list->SetDirections(false, true);
  // The pattern from which the list makes its rows. It is inactive so that it is not seen itself,
  // and its height of 50 is what the counts in the tests rest on.
  const auto original = SceneObject::Create("row")->AddComponent<Row>();
  original->GetObject().SetActive(false);
  original->GetObject().GetTransform().SetSize({200, 50});
  list->Show(original, count, fill);
  return list;
}

}  // namespace

TEST(ScrollView, ThePositionGoesFromTheLowerLeftToTheUpperRight) {
  const auto view = Open<ScrollView>({600, 1000});
  std::vector<Vector2> told;
  view->onValueChanged.Add([&](Vector2 position) { told.push_back(position); });
  for (const Vector2 position : {Vector2{0, 1}, Vector2{1, 0}, Vector2{0.25f, 0.5f}}) {
    view->SetNormalizedPosition(position);
    Pass(0.05);
    EXPECT_LT((view->NormalizedPosition() - position).Length(), 1e-4f);
  }
  // Several frames pass after each change, yet each is told only once.
  EXPECT_EQ(told.size(), 3u);
  // A content smaller than the window leaves nothing to scroll, and the position then reads as the
  // upper left end.
  view->Content()->GetTransform().SetSize({100, 100});
  EXPECT_EQ(view->NormalizedPosition(), (Vector2{0, 1}));
}

TEST(ScrollView, AContentThatIsComeBackToIsAsItWasLeft) {
  const auto view = Open<ScrollView>({600, 600});
  const auto first = view->Content(), second = SceneObject::Create("second", &view->GetObject());
  second->GetTransform().SetSize({400, 400});
  view->SetNormalizedPosition({1, 0});
  // The finger is still down when the content is exchanged, so the drag begun on the first content
  // must not carry over to the second.
  Swipe({20, 0}, 3, false);
  view->SetContent(second);
  Swipe({-20, 0}, 3);
  // Exchanging the content must not destroy the old one, or there would be nothing to come back
  // to.
  ASSERT_TRUE(first);
  view->SetContent(first);
  EXPECT_FALSE(view->IsDragging());
  EXPECT_EQ(view->Content(), first);
  EXPECT_EQ(second->Parent(), &view->GetObject());
}

TEST(ScrollView, TheWheelMovesTheInnerViewToItsEndAndThenTheOuterOne) {
  const auto outer = Open<ScrollView>({200, 1000});
  const auto inner = Open<ScrollView>({350, 200}, outer->Content().Get());
  // This view moves only sideways, so turning the wheel down has to move it to the right.
  inner->SetDirections(true, false);
  inner->SetNormalizedPosition({0, 1});
  Pass(0.05);
  const auto turn = [](float notches) { Input::Handle(WheelEvent{.x = 375, .y = 667, .down = notches}); };
  // Takes the inner content the 350 - 200 = 150 units to its right end. The outer one stands at
  // its middle then; the next turn finds the inner one at its end and goes to the outer.
  turn(5);
  EXPECT_NEAR(inner->NormalizedPosition().x, 1, 1e-4f);
  EXPECT_NEAR(outer->NormalizedPosition().y, 0.5f, 1e-4f);
  turn(50);
  EXPECT_NEAR(outer->NormalizedPosition().y, 0, 1e-4f);
}

TEST(ScrollView, ContentGlidesOnAndComesBackFromBeyondItsEnd) {
  const auto view = Open<ScrollView>({200, 2000});
  view->SetNormalizedPosition({0, 1});
  Swipe({0, -20}, 5);
  const float lifted = view->NormalizedPosition().y;
  Pass(0.5);
  // There are 2000 - 200 = 1800 units to scroll, so 0.02 asks for a glide of more than 36 units
  // after the finger has left.
  EXPECT_LT(view->NormalizedPosition().y, lifted - 0.02f);

  view->SetNormalizedPosition({0, 1});
  Swipe({0, 20}, 5, false);
  EXPECT_GT(view->NormalizedPosition().y, 1.01f);
  // Lifted where the swipe ended, at 667 + 5 * 20, so that the lifting adds no movement. Only then
  // may the content return to its end.
  Input::Handle(PointerEvent{PointerPhase::Up, 0, 375, 767});
  Pass(1.5);
  EXPECT_NEAR(view->NormalizedPosition().y, 1, 1e-4f);
}

TEST(ScrollView, ATouchOnARowStopsTheGlide) {
  const auto view = Open<ScrollView>({200, 2000});
  const auto row = SceneObject::Create("row", view->Content().Get());
  // The button covers the whole content, so the second touch lands on it and not on the view
  // itself; the view has to stop all the same.
  row->GetTransform().SetSize({200, 2000});
  row->AddComponent<Image>();
  row->AddComponent<Button>();
  Swipe({0, -20}, 5);
  EXPECT_GT(view->Velocity().y, 0);
  Input::Handle(PointerEvent{PointerPhase::Down, 0, 375, 667});
  EXPECT_EQ(view->Velocity(), Vector2());
}

TEST(ScrollView, ContentThatIsPlacedAnewStaysThere) {
  const auto view = Open<ScrollView>({200, 2000});
  Swipe({0, -20}, 5);
  // Placing the content must also end the glide, or the speed left from the swipe would carry it
  // away again.
  view->SetNormalizedPosition({0, 1});
  Pass(0.5);
  EXPECT_NEAR(view->NormalizedPosition().y, 1, 1e-4f);
}

TEST(ScrollView, ASecondFingerDoesNotPullAtIt) {
  const auto view = Open<ScrollView>({200, 2000});
  Swipe({0, -20}, 2, false);
  const float position = view->NormalizedPosition().y;
  // Pointer 1 comes while pointer 0 holds the drag. Its moves and its lifting must neither shift
  // the content nor end that drag.
  Input::Handle(PointerEvent{PointerPhase::Down, 1, 375, 700});
  Input::Handle(PointerEvent{PointerPhase::Move, 1, 375, 750});
  Input::Handle(PointerEvent{PointerPhase::Up, 1, 375, 750});
  EXPECT_EQ(view->NormalizedPosition().y, position);
  EXPECT_TRUE(view->IsDragging());
}

TEST(ScrollView, ADragAcrossBelongsToTheViewAround) {
  const auto pages = Open<ScrollView>({600, 200});
  pages->SetDirections(true, false);
  const auto list = Open<ScrollView>({200, 1000}, pages->Content().Get());
  list->SetDirections(false, true);
  // Mostly sideways, and the list under the finger moves only up and down, so the drag goes to the
  // pages around it.
  Swipe({20, 1}, 3, false);
  EXPECT_TRUE(pages->IsDragging());
  EXPECT_FALSE(list->IsDragging());
  list->GetObject().SetActive(false);  // as a row that has been dragged out of sight
  // The touch began on the list, which is inactive now; the pages must still hear of the lifting,
  // or they would stay in a drag without a finger.
  Input::Handle(PointerEvent{PointerPhase::Up, 0, 435, 670});
  EXPECT_FALSE(pages->IsDragging());
  list->GetObject().SetActive(true);
  Swipe({1, 20}, 3, false);
  EXPECT_FALSE(pages->IsDragging());
  EXPECT_TRUE(list->IsDragging());
}

TEST(ListView, TenThousandRowsNeedOnlyThoseInTheWindow) {
  int filled = 0;
  const auto list = OpenRows(10000, [&](Row& row, int index) {
    row.index = index;
    filled++;
  });
  // Four rows fill the window, and a fifth is ready for when the first is partly out of sight.
  EXPECT_EQ(filled, 5);

  for (int i = 0; i < 400; i++) {
    list->SetOffset(list->Offset() + 30);
    Frame::Step(0.016);
  }
  EXPECT_LE(list->Content()->Children().size(), 6u);
  // 400 steps of 30 units make 12000, or 240 rows. Each row that comes into sight is filled once,
  // and those that stay are not filled again.
  EXPECT_EQ(filled, 5 + 12000 / 50);
  ASSERT_EQ(list->VisibleCells().size(), 5u);
  for (const auto& cell : list->VisibleCells()) {
    EXPECT_EQ(cell.object->GetComponent<Row>()->index, cell.index);
    EXPECT_TRUE(cell.object->IsActive());
    // Its upper edge within the window, whose middle is that of the screen.
    EXPECT_NEAR(cell.object->GetTransform().WorldPosition().y + 25, 667 + 100 + 12000 - cell.index * 50, 0.01f);
  }
  list->JumpTo(9999);
  EXPECT_EQ(list->VisibleCells().back().index, 9999);
  EXPECT_NEAR(list->NormalizedPosition().y, 0, 1e-4f);

  list->JumpTo(0);
  // With the pivot at the upper edge the window grows downwards: 300 / 50 = 6 rows, and one more.
  list->GetObject().GetTransform().SetPivot({0.5f, 1});
  Frame::Step(0.016);
  list->GetObject().GetTransform().SetSize({200, 300});
  Frame::Step(0.016);
  EXPECT_EQ(list->VisibleCells().size(), 7u) << "a larger window shows more";
}

// Every third row throws while it is filled. Over the 1000 units scrolled here, objects left
// behind by failed rows would pile up beyond six.
TEST(ListView, ARowThatCanNotBeFilledTakesOnlyItsOwnPlace) {
  ExpectCaught("no such item");
  const auto list = OpenRows(100, [](Row&, int index) {
    if (index % 3 == 0) throw std::runtime_error("no such item");
  });
  for (int i = 0; i < 50; i++) {
    list->SetOffset(list->Offset() + 20);
    Frame::Step(0.016);
  }
  EXPECT_LE(list->Content()->Children().size(), 6u);
}

TEST(ListView, ATapMeetsItsRowOrNoneWhenAllAreFilledAnewMeanwhile) {
  int tapped = -1, gone = 0;
  const auto fill = [&](Row& row, int index) {
    // Stands for the item shown: when the oldest item goes, the same index shows the next one.
    row.index = index + gone;
    // Rows are used again for other indices; a second button or listener must not be added to
    // them.
    if (row.GetComponent<Button>()) return;
    row.GetObject().AddComponent<Image>();
    row.GetObject().AddComponent<Button>()->onClick.Add([&] { tapped = row.index; });
  };
  // Presses the row at this place below the window's upper edge, runs the change, lifts, and
  // returns the item tapped or -1. The exchange clears the result for the next tap.
  const auto tap = [&](int place, const std::function<void()>& meanwhile) {
    const float y = 667 - 100 + 25 + 50.0f * place;
    Frame::Step(0.016);
    Input::Handle(PointerEvent{PointerPhase::Down, 0, 375, y});
    meanwhile();
    Frame::Step(0.016);
    Input::Handle(PointerEvent{PointerPhase::Up, 0, 375, y});
    return std::exchange(tapped, -1);
  };
  const auto shortList = OpenRows(3, fill);
  EXPECT_EQ(tap(1, [&] { shortList->Reload(1); }), 1) << "nothing has moved";
  const auto list = OpenRows(100, fill);
  // Refresh fills the rows anew with the same items, so the press stays valid.
  for (const int place : {1, 3}) EXPECT_EQ(tap(place, [&] { list->Refresh(); }), place);
  list->Reload(1);
  const auto addRow = [&] {
    gone++;  // the oldest one
    list->Reload(1);
  };
  // Each row now shows another item than the one pressed, so the lifting must not count as a tap
  // on it.
  for (const int place : {0, 1, 2, 3}) EXPECT_EQ(tap(place, addRow), -1) << "the next row had come under the finger";
}

TEST(ListView, AFingerDragsOnFromWhereTheListWasMoved) {
  const auto list = OpenRows(100, [](Row&, int) {});
  list->JumpTo(50);
  Swipe({0, 10}, 10, false);
  const float offset = list->Offset(), speed = list->Velocity().Length();
  // The finger is still down. The next move must go on from the new offset: 10 units further down
  // give offset - 510, whereas counting from where the drag began would undo the jump.
  list->SetOffset(offset - 500);  // ten rows before these have gone
  list->Resize();
  Input::Handle(PointerEvent{PointerPhase::Move, 0, 375, 667 + 110});
  Frame::Step(0.016);
  EXPECT_NEAR(list->Offset(), offset - 510, 0.1f);
  // The finger makes 10 / 0.016 = 625 units a second. The jump of 500 would add far more than the
  // tolerance if it counted as movement.
  EXPECT_NEAR(list->Velocity().Length(), speed, 100);
}

}  // namespace Engine
