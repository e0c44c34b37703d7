/*
 * Drives two page selectors with simulated touches, taps and passing frames, and checks which page
 * they come to rest on. The fixture loads a scene with both, and most tests then fill one with
 * pages named after their index, start it and compare its index, its dots and the page really
 * standing in the window. Pages have to be filled in before the selector is started with their
 * count. Time passes just through Run and Swipe, so glides and automatic turns happen at known
 * moments.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/layout/LayoutElements.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/scroll/InfiniteScrollSnapSelector.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"

namespace Varek::View::Common {
namespace {

// Seconds a step; Run(1) makes 20 of them.
constexpr double frame = 0.05;

class PagesTestScreen : public BaseController, public IScrollSnapEventHandler {
 public:
  int reports = 0;
  // Counts a report about the tested selector if its HIndex already has the new value when the
  // handler is called.
  void OnScrollSnapUpdateIndex(int horizontalIndex, int verticalIndex, Ref<SceneObject> view) override {
    if (view == &pages->GetObject() && horizontalIndex == pages->HIndex) reports++;
  }

  WIRED(ScrollSnapSelector, pages);
  WIRED(InfiniteScrollSnapSelector, stamps);
};
SCENE("PagesTest", PagesTestScreen);

class PagesTest : public testing::Test {
 protected:
  // The scene needs frames to come up before its screen can be found. Automatic start is turned
  // off because each test first sets up its own pages.
  void SetUp() override {
    Stage::Open();
    SceneManager::Load("PagesTest");
    Run(1);
    screen = SceneObject::FindFirst<PagesTestScreen>();
    screen->pages->isAutoStart = false;
  }

  static void Run(double seconds) {
    // The small margin keeps rounding in the repeated sum from adding a frame: twenty times 0.05
    // may end just below 1.
    for (double passed = 0; passed < seconds - 1e-6; passed += frame) Frame::Step(frame);
  }
  static void Fill(SnapView& view, int count) {
    // Goes through a copy of the list, since destroying a page takes it out of the children being
    // walked.
    for (auto* page : std::vector(view.Content()->Children())) page->DestroyNow();
    for (int i = 0; i < count; i++)
      SceneObject::Create(std::to_string(i), view.Content().Get())
          ->GetTransform()
          .SetSizeDelta(view.GetObject().GetTransform().Size());
  }
  // Scene data can say these.
  template <class T>
  void Author(const char* name, T value) {
    // Finds a field by its name. T has to be the field's own type, as the cast doesn't check it,
    // and a name that matches nothing changes nothing.
    for (auto* field = screen->pages->Fields(); field; field = field->Next())
      if (field->Name() == std::string_view(name)) static_cast<Authored<T>&>(*field) = value;
  }

  // A step a frame; the first one only says that it is a drag.
  static void Swipe(const char* view, Vector2 step, int steps, bool lifts = true) {
    Vector2 at = Input::PlaceOf(view).value();
    const auto touch = [&](PointerPhase phase) {
      // The place is measured from the opposite edge to the one pointer events use, so y is turned
      // over.
      Input::Handle(PointerEvent{phase, 0, at.x, Screen::Size().y - at.y});
    };
    touch(PointerPhase::Down);
    // Makes steps + 1 moves, the extra one being spent on starting the drag.
    for (int i = 0; i <= steps; i++) {
      at += step;
      touch(PointerPhase::Move);
      Frame::Step(frame);
    }
    if (lifts) touch(PointerPhase::Up);
  }

  // One character for each page, X for the lit dot: "..X" is the last of three.
  static std::string Dots(const SnapView& view) {
    std::string dots;
    for (const auto& dot : view.Pager()->GetObject().Child("pagerDotParent")->GetComponentsInChildren<PagerDot>())
      dots += dot->selectedImage->GetObject().IsActive() ? 'X' : '.';
    return dots;
  }
  static std::string Arrows(const SnapView& view) {
    const auto isShown = [&](const char* name) { return view.Pager()->GetObject().Child(name)->IsActive(); };
    return std::string(isShown("prevCursor") ? "<" : "") + (isShown("nextCursor") ? ">" : "");
  }
  // The name of the page that stands exactly in the window.
  static std::string Shown(const SnapView& view) {
    const float middle = view.GetObject().GetTransform().WorldPosition().x;
    // Allows a tenth of a unit for rounding; a page still gliding gives "none".
    for (const auto* page : view.Content()->Children())
      if (std::abs(page->GetTransform().WorldPosition().x - middle) < 0.1f) return page->Name();
    return "none";
  }

  Ref<PagesTestScreen> screen;
};

}  // namespace

TEST_F(PagesTest, AFingerLeavesAWholePage) {
  // Speed counts as well as distance. Eight steps of 12 move the finger 96 pixels and the page
  // falls back, while three steps of 30 move it 90 and the page turns. With loops on, even 4 slow
  // steps of 12 lead past the end.
  struct {
    const char* name;
    int start;
    bool loops;
    float step;  // pixels a frame, to the right; the content travels twice as far
    int steps, end;
  } cases[] = {
      {"slow and short: back again", 0, false, -12, 8, 0},
      {"slow, beyond the half", 0, false, -15, 13, 1},
      {"slow, across two pages", 0, false, -20, 30, 2},
      {"quick and short", 0, false, -30, 3, 1},
      {"quick and short, backwards", 2, false, 30, 3, 1},
      {"quick at the end", 2, false, -30, 3, 2},
      {"around the end", 2, true, -12, 4, 0},
      {"around the beginning", 0, true, 12, 4, 2},
      {"quick around the end", 2, true, -30, 3, 0},
  };
  ScrollSnapSelector& pages = *screen->pages;
  Fill(pages, 3);
  for (const auto& each : cases) {
    SCOPED_TRACE(each.name);
    Author("isLoopScroll", each.loops);
    // The same three pages serve all cases, so each case starts the selector anew and then puts it
    // on its first page.
    pages.InitScrollSnapSelector(3, 1, 0, 0, true);
    pages.InitPosition(each.start, 0);
    EXPECT_EQ(Shown(pages), std::to_string(each.start));
    int ends = 0;
    pages.dragUpdateEndDelegate = [&] { ends++; };
    screen->reports = 0;
    Swipe("pages", {each.step, 0}, each.steps);
    // Reports come during the drag too, at least one for each step.
    EXPECT_GE(screen->reports, each.steps);
    Run(1);
    EXPECT_EQ(pages.HIndex, each.end);
    EXPECT_EQ(Shown(pages), std::to_string(each.end));
    EXPECT_LE(ends, 1);
    // A missing X gives npos, which matches no page, so this also fails when no dot is lit.
    EXPECT_EQ(Dots(pages).find('X'), static_cast<size_t>(each.end));
  }
}

TEST_F(PagesTest, AQuickSwipeTurnsPagesThatLieAboveEachOther) {
  ScrollSnapSelector& pages = *screen->pages;
  pages.SetDirections(false, true);
  // Turned off so that the height of three windows set below isn't replaced by a fitted one.
  pages.Content()->GetComponent<ContentSizeFitter>()->SetEnabled(false);
  // With both anchors in one point, the size delta is the size itself.
  pages.Content()->GetTransform().SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
  pages.Content()->GetTransform().SetSizeDelta(pages.GetObject().GetTransform().Size() * Vector2{1, 3});
  pages.InitScrollSnapSelector(1, 3, 0, 1, true);
  Run(2);
  Swipe("pages", {0, -22}, 2);
  Run(2);
  EXPECT_EQ(pages.VIndex, 2);
  Swipe("pages", {0, 22}, 2);
  // Read without waiting: the index changes as the finger lifts, before the glide is over.
  EXPECT_EQ(pages.VIndex, 1);
}

TEST_F(PagesTest, ArrowsLeadToTheNeighbours) {
  ScrollSnapSelector& pages = *screen->pages;
  Fill(pages, 3);
  pages.InitScrollSnapSelector(3, 1, 0, 0, true);
  std::string seen = Dots(pages) + Arrows(pages);
  for (int i = 0; i < 2; i++) {
    Input::Tap("pages/nextCursor");
    Run(1.5);
    seen += " " + Dots(pages) + Arrows(pages);
  }
  EXPECT_EQ(seen, "X..> .X.<> ..X<");
  const int before = screen->reports;
  // At the last page without loops the index stays, but the screen still gets one report.
  pages.Pager()->Next();
  EXPECT_EQ(pages.HIndex, 2);
  EXPECT_EQ(screen->reports, before + 1);
  Author("isLoopScroll", true);
  pages.Pager()->Next();
  EXPECT_EQ(pages.HIndex, 0);
  pages.Pager()->Prev();
  EXPECT_EQ(pages.HIndex, 2);
}

// Pages come with answers of the server: there may be one, or none, or they have no size yet.
TEST_F(PagesTest, OnePageNoPageAndPagesWithoutSizeStayQuiet) {
  ScrollSnapSelector& pages = *screen->pages;
  Author("isAutoScroll", true);
  Author("isLoopScroll", true);
  for (const int count : {1, 0, 3}) {
    SCOPED_TRACE(count);
    Fill(pages, count);
    if (count == 3)
      for (auto* page : pages.Content()->Children()) page->GetTransform().SetSizeDelta({0, 0});
    pages.InitScrollSnapSelector(count, 1, 0, 0, true);
    Run(0.5);
    Swipe("pages", {-30, 0}, 4);
    Run(1.5);
    pages.Pager()->Next();
    Run(4);
    // With no pages at all, the index has to be 0.
    EXPECT_LT(pages.HIndex, std::max(count, 1));
    // Also catches a division by a width of zero, since NaN isn't equal to 0.
    EXPECT_EQ(pages.NormalizedPosition().x, 0);
    if (count < 2) EXPECT_EQ(Arrows(pages), "");
  }
}

TEST_F(PagesTest, TheyTurnByThemselvesUntilTouched) {
  ScrollSnapSelector& pages = *screen->pages;
  Author("isAutoScroll", true);
  Fill(pages, 3);
  pages.InitScrollSnapSelector(3, 1, 0, 0, true);
  std::string seen;
  // Reads first and waits afterwards, so one more turn follows the last reading and the page is 1
  // when the loop ends.
  for (int i = 0; i < 4; i++, Run(1.05)) seen += std::to_string(pages.HIndex);
  EXPECT_EQ(seen, "0120");
  pages.GetObject().SetActive(false);
  Run(1.5);
  pages.GetObject().SetActive(true);
  Run(1.2);
  // One turn on from 1: the 1.5 seconds while hidden brought none.
  EXPECT_EQ(pages.HIndex, 2);

  pages.InitPosition(0, 0);
  Swipe("pages", {-12, 0}, 4, false);
  // The finger is still down, so three seconds pass without a turn.
  Run(3);
  EXPECT_EQ(pages.HIndex, 0);
  Input::Handle(PointerEvent{PointerPhase::Up, 0, 0, 0});
  Run(1.9);  // the glide, a pause of a second, and the interval
  EXPECT_EQ(pages.HIndex, 0);
  Run(1.2);
  EXPECT_EQ(pages.HIndex, 1);
}

TEST_F(PagesTest, AnEndlessRowGoesOnInBothDirections) {
  InfiniteScrollSnapSelector& stamps = *screen->stamps;
  // With two pages, the same page is the neighbour on both sides.
  for (const int count : {2, 5}) {
    SCOPED_TRACE(count);
    Fill(stamps, count);
    stamps.HorizontalPages = count;
    stamps.HIndex = 0;
    stamps.AddInfiniteScrollSnapHandler();
    Run(0.2);
    int page = 0;
    for (const int way : {-1, -1, 1, 1, 1}) {
      page += way;
      Swipe("stamps", {-way * 20.0f, 0}, 12);
      Run(3);
      // The remainder keeps the sign in C++, so a count is added first: for page -1 of 5 it is -1,
      // then 4.
      const int shown = (page % count + count) % count;
      EXPECT_EQ(Shown(stamps), std::to_string(shown));
      EXPECT_EQ(Dots(stamps).find('X'), static_cast<size_t>(shown));
    }
  }
  // Hidden and shown again, it stands where it was left.
  const std::string left = Shown(stamps);
  // The walk ends on page 1. On page 0, a row that went back to its start would look the same as
  // one that stayed.
  ASSERT_NE(left, "0");
  stamps.GetObject().SetActive(false);
  Run(0.2);
  stamps.GetObject().SetActive(true);
  Run(frame);
  EXPECT_EQ(Shown(stamps), left);
}

TEST_F(PagesTest, PagesOfAnEndlessRowAreToldTheirNumbers) {
  InfiniteScrollSnapSelector& stamps = *screen->stamps;
  Fill(stamps, 3);
  stamps.AddInfiniteScrollSnapHandler();
  std::vector<int> numbers{0, 1, 2};
  // Keeps the latest number each page was given, under the index in its name.
  stamps.Handler()->onUpdateItem.Add(
      [&](int number, const Ref<SceneObject>& page) { numbers[std::stoi(page->Name())] = number; });
  for (const int by : {0, 1, 2, -4}) {
    stamps.MovePage(Axis::Horizontal, by);
    Run(3);
    const int page = stamps.HIndexBeforeNormalize;
    // Numbers run on without wrapping: when the row stands at -1, its three pages may carry -2, -1
    // and 0.
    for (const int number : numbers) EXPECT_LE(std::abs(number - page), 1);
    EXPECT_EQ(numbers[stamps.HIndex], page);
  }
}

TEST_F(PagesTest, ASinglePageOfAnEndlessRowComesBack) {
  InfiniteScrollSnapSelector& stamps = *screen->stamps;
  Fill(stamps, 1);
  stamps.HorizontalPages = 1;
  stamps.AddInfiniteScrollSnapHandler();
  Run(0.2);
  // Pulls the page 180 pixels or more aside, with no neighbour to take its place.
  Swipe("stamps", {30, 0}, 6);
  Run(2);
  EXPECT_EQ(Shown(stamps), "0");
}

}  // namespace Varek::View::Common
