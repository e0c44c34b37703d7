/*
 * Checks where layout groups put their children and how large they make them. The tests build a
 * parent with boxes in it, let Layout::Update run and compare the results, mostly through Place.
 * Nothing here steps a frame, so a change to sizes or settings shows once Update is called again.
 */
#include <gtest/gtest.h>

#include "engine/ui/Text.h"
#include "engine/ui/layout/LayoutElements.h"
#include "engine/ui/layout/LayoutGroup.h"

namespace Engine {
namespace {

Ref<SceneObject> Box(SceneObject& parent, Vector2 size) {
  const auto box = SceneObject::Create("box", &parent);
  box->GetTransform().SetSize(size);
  return box;
}
// Left, top, width and height within the parent.
Rect Place(const Ref<SceneObject>& object) {
  const auto& transform = object->GetTransform();
  const Rect area = object->Parent()->GetTransform().LocalRect(), own = transform.LocalRect();
  // Transforms count y upwards, so the upper left corner is made of the smallest x and the largest
  // y.
  const Vector2 corner = transform.LocalPosition() + Vector2{own.x, own.Max().y};
  return {corner.x - area.x, area.Max().y - corner.y, own.width, own.height};
}

}  // namespace

TEST(Layout, OfAnEndlessTextOnlyTheBeginningIsLaidOut) {
  // Five million letters of even one unit would be wider than this, so measuring has to stop
  // early.
  EXPECT_LT(TextLayout::PreferredSize(std::string(5'000'000, 'm'), {}).x, 1e6f);
}

TEST(Layout, ARowSharesItsRoom) {
  const auto object = SceneObject::Create("row");
  object->GetTransform().SetSize({400, 100});
  const auto row = object->AddComponent<HorizontalLayout>();
  row->SetPadding({10, 10, 0, 0});
  row->SetSpacing(10);
  row->SetAlign(AlignX::Right, AlignY::Middle);
  const auto first = Box(*object, {50, 40}), hidden = Box(*object, {50, 50}), second = Box(*object, {100, 20});
  hidden->SetActive(false);
  Layout::Update(*object);
  // The hidden box takes neither width nor spacing. The others need 50 + 10 + 100 = 160 and end 10
  // before the right edge, so they begin at 400 - 10 - 160 = 230.
  EXPECT_EQ(Place(first), (Rect{230, 30, 50, 40}));
  EXPECT_EQ(Place(second), (Rect{290, 40, 100, 20}));

  row->SetControls(true, false);
  first->AddComponent<LayoutElement>()->SetSizes({.minWidth = 60, .preferredWidth = 80});
  second->AddComponent<LayoutElement>()->SetSizes({.preferredWidth = 100, .flexibleWidth = 1});
  Layout::Update(*object);
  // The row now sets widths but no heights. Of 400 - 20 - 10 = 370 units the first takes the 80 it
  // prefers, and the flexible second gets the other 290.
  EXPECT_EQ(Place(first), (Rect{10, 30, 80, 40}));
  EXPECT_EQ(Place(second), (Rect{100, 40, 290, 20}));
  // Leaves 130 - 20 - 10 = 100 units for a wish of 180. The two fill them exactly, and the first
  // still gets more than its minimum of 60.
  object->GetTransform().SetSize({130, 100});  // less than they prefer
  Layout::Update(*object);
  EXPECT_FLOAT_EQ(Place(first).width + Place(second).width, 100);
  EXPECT_GT(Place(first).width, 60);
}

TEST(Layout, AColumnGrowsWithTheTextInIt) {
  const auto object = SceneObject::Create("column");
  object->GetTransform().SetSize({200, 10});
  object->AddComponent<VerticalLayout>()->SetControls(true, true);
  object->AddComponent<ContentSizeFitter>()->SetFit(ContentSizeFitter::Fit::None, ContentSizeFitter::Fit::Preferred);
  const auto text = Box(*object, {10, 10})->AddComponent<Text>();
  const auto heightOf = [&](const char* words) {
    text->SetText(words);
    Layout::Update(*object);
    return object->GetTransform().Size().y;
  };
  const float line = heightOf("One line");
  EXPECT_GT(line, 20);
  // The slack lets three to five lines pass, as the breaks depend on the font.
  EXPECT_NEAR(heightOf("This is so long that it takes three lines or more at this width"), line * 4, line * 1.1f);
  // The column has to shrink again and not just grow.
  EXPECT_EQ(heightOf("One line"), line);
}

TEST(Layout, AGridFillsRowsFromTheTop) {
  const auto object = SceneObject::Create("grid");
  object->GetTransform().SetSize({250, 300});
  const auto grid = object->AddComponent<GridLayout>();
  grid->SetSpacing({10, 20});
  std::vector<Ref<SceneObject>> cells;
  for (int i = 0; i < 4; i++) cells.push_back(Box(*object, {1, 1}));
  Layout::Update(*object);
  // Cells are 100 by 100 unless told otherwise, whatever size the boxes had. Two and a gap of 10
  // take 210 of 250 units and a third doesn't fit, so the next row begins at 100 + 20 = 120.
  EXPECT_EQ(Place(cells[1]), (Rect{110, 0, 100, 100}));
  EXPECT_EQ(Place(cells[2]), (Rect{0, 120, 100, 100}));
  EXPECT_EQ(Layout::HeightWish(*object, 250).preferred, 220);
}

}  // namespace Engine
