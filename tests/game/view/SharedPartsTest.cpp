/*
 * Loads a small scene with one of each shared part and works the parts by touch, by text input and
 * through their methods, then reads the texts, colours, positions and events that follow. SetUp
 * opens the stage, loads the scene and lets it run for a second before it looks for the screen,
 * whose wired members lead the tests to the parts. Time moves in fixed steps of 0.05 seconds.
 * Parts that are not in the scene are created by the tests that need them.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <numeric>

#include "engine/core/Frame.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/manager/common/SwipeSurfaceManager.h"
#include "game/unseen/CommonPieces.h"
#include "game/unseen/Helpers.h"
#include "game/unseen/StagePieces.h"
#include "game/view/common/battle/status/BattleStatusParts.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/common/text/HyphenationTextComponent.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::Common {
namespace {

// Also listens for swipes and writes them down as a string, a letter for each direction and a dot
// when the finger is lifted. "U." is thus one swipe up and its release.
class SharedPartsScreen : public BaseController, public ISwipeSurfaceEventHandler {
 public:
  std::string swipes;
  void OnSwipe(SwipeDirection direction, Ref<SceneObject> surface) override {
    // Relies on the directions being numbered up, left, down, right from 0.
    swipes += "ULDR"[static_cast<int>(direction)];
  }
  void OnRelease(Ref<SceneObject> surface) override { swipes += '.'; }

  WIRED(CommonPagerParts, pager);
  WIRED(RankingPagerView, ranking);
  WIRED(CommonButtonView, button);
  WIRED(SwipeSurfaceManager, surface);
  WIRED(InputFieldValidator, field);
  WIRED(HyphenationTextComponent, story);
};
SCENE("SharedParts", SharedPartsScreen);

class SharedPartsTest : public testing::Test {
 protected:
  void SetUp() override {
    Stage::Open();
    SceneManager::Load("SharedParts");
    Run(1);
    screen = SceneObject::FindFirst<SharedPartsScreen>();
  }
  static void Run(double seconds) {
    // The small margin absorbs the rounding of the repeated additions; without it a sum just below
    // the target would cost an extra frame.
    for (double passed = 0; passed < seconds - 1e-6; passed += 0.05) Frame::Step(0.05);
  }
  static void Touch(PointerPhase phase, Vector2 at) {
    // The places in these tests count from the bottom of the screen and pointer events from the
    // top, so y is turned over.
    Input::Handle(PointerEvent{phase, 0, at.x, Screen::Size().y - at.y});
  }

  Ref<SharedPartsScreen> screen;
};

std::vector<int> Rows(int count) {
  std::vector<int> rows(static_cast<size_t>(count));
  std::iota(rows.begin(), rows.end(), 0);
  return rows;
}

}  // namespace

TEST_F(SharedPartsTest, APagerCutsListsIntoPages) {
  CommonPagerParts& pager = *screen->pager;
  // The rows and what the player sees: "0-9 1/3>".
  const auto told = [](const auto& view, const std::vector<int>& rows) {
    const auto child = [&](const char* name) { return view.GetObject().Child(name); };
    return (rows.empty() ? "none" : fmt::format("{}-{}", rows.front(), rows.back())) +
           (child("pagerPrevArrowButton")->IsActive() ? " <" : " ") +
           child("pagerCountValueText")->template GetComponent<Text>()->GetText() +
           (child("pagerNextArrowButton")->IsActive() ? ">" : "");
  };
  // The call that turns the page is an argument, so it has finished before told reads the texts.
  // The pager keeps the page and the caller passes the whole list each time: 25 rows at 10 a page
  // make three pages, the last with 5.
  EXPECT_EQ(told(pager, pager.InitPager(10, Rows(25))), "0-9 1/3>");
  EXPECT_EQ(told(pager, pager.OnSetCommonPagerNextArrowButton(Rows(25))), "10-19 <2/3>");
  EXPECT_EQ(told(pager, pager.OnSetCommonPagerNextArrowButton(Rows(25))), "20-24 <3/3");
  EXPECT_EQ(told(pager, pager.OnSetCommonPagerPrevArrowButton(Rows(25))), "10-19 <2/3>");
  // The list has shrunk while page 2 was showing, so the pager falls back to the last page there
  // is. An empty list still counts as one page.
  EXPECT_EQ(told(pager, pager.RefreshPager(Rows(7))), "0-6 1/1");
  EXPECT_EQ(told(pager, pager.RefreshPager(Rows(0))), "none 1/1");
  // A start page beyond the end is kept as it is: it has no rows and only the arrow back. A page
  // size of 0, on the next line, works as 1.
  EXPECT_EQ(told(pager, pager.InitPager(10, Rows(20), 3)), "none <3/2");
  EXPECT_EQ(told(pager, pager.InitPager(0, Rows(2))), "0-0 1/2>");
  screen->ranking->ViewPager(1, 0);
  EXPECT_EQ(told(*screen->ranking, {}), "none -/-");

  using enum CommonPagerParts::DisplayType;
  std::string laps;
  for (const auto type : {Page, Step, InfiniteStep, AfterLimitStep}) {
    pager.InitPager(1, 5, type);
    laps += pager.GetCurrentDisplay(3) + "|" + pager.GetCurrentDisplay(5) + "|";
  }
  // With a limit of 5, AfterLimitStep treats lap 5 as everything from there on, so the numbered
  // laps before it count up to 4.
  EXPECT_EQ(laps, "3/5|5/5|Lap 3 / 5|Lap 5 / 5|Lap 3|Lap 5|Lap 3 / 4|From lap 5|");
}

TEST_F(SharedPartsTest, AGreyButtonMayStillBeTouched) {
  int taps = 0;
  screen->button->GetComponent<Button>()->onClick.Add([&] { taps++; });
  const auto color = [&] { return screen->button->GetComponent<Image>()->Color(); };
  // Changes the look only, so the tap after it still counts. SetDisable also stops taps, which is
  // why the total stays at 1.
  screen->button->SetDisableOnlyColor();
  EXPECT_NE(color(), Color::White());
  Input::Tap("button");
  screen->button->SetDisable();
  Input::Tap("button");
  EXPECT_EQ(taps, 1);
  screen->button->SetEnable();
  Input::Tap("button");
  EXPECT_EQ(taps, 2);
  EXPECT_EQ(color(), Color::White());
}

TEST_F(SharedPartsTest, AButtonLooksAfterAPressAsBefore) {
  using enum ButtonAnimationTrigger::ButtonAnimationType;
  SceneObject& object = screen->button->GetObject();
  const auto animation = object.AddComponent<ButtonAnimationTrigger>();
  const auto image = object.GetComponent<Image>();
  const auto label = object.Child("label")->GetComponent<Text>();
  Run(0.1);
  // Both are taken before the first press, as the press moves or enlarges the button.
  const Vector2 place = Input::PlaceOf("button").value(), rest = object.GetTransform().LocalPosition();
  for (const auto type : {Menu, Move, ShadowDark, Zoom}) {
    for (const bool changesMeanwhile : {false, true}) {
      SCOPED_TRACE(static_cast<int>(type));
      // Each type gets a different blue, so a colour left over from the round before cannot pass
      // for the right one.
      const Color color{0.9f, 0.8f, 0.1f * static_cast<float>(type), 0.7f};
      animation->ChangeAnimationType(type);
      image->SetColor(color);
      Touch(PointerPhase::Down, place);
      Run(0.3);
      EXPECT_TRUE(object.GetTransform().LocalPosition().y < rest.y || object.GetTransform().Scale().x > 1.05f);
      // The release then meets a different type from the one that was pressed. It still has to
      // undo what the first type did, or the button would stay moved, enlarged or tinted.
      if (changesMeanwhile) animation->ChangeAnimationType(Move);
      Touch(PointerPhase::Move, {0, 0});  // the finger slides off
      Touch(PointerPhase::Up, {0, 0});
      Run(0.3);
      EXPECT_EQ(object.GetTransform().LocalPosition(), rest);
      EXPECT_EQ(object.GetTransform().Scale(), (Vector2{1, 1}));
      EXPECT_EQ(image->Color(), color);
      EXPECT_EQ(label->Color().a, 1);
    }
  }
}

TEST_F(SharedPartsTest, AFastFingerSwipesOnceAndThenRests) {
  screen->surface->GetObject().NeedComponent<Image>();
  screen->surface->GetObject().GetTransform().SetSize({200, 200});
  screen->surface->InitValues(25, 150);
  screen->surface->ResetSwipe();
  const Vector2 middle = screen->surface->GetObject().GetTransform().WorldPosition();
  // The first move only says that it is a drag.
  const auto drag = [&](Vector2 step, int steps) {
    Touch(PointerPhase::Down, middle);
    for (int i = 0; i <= steps; i++) {
      Touch(PointerPhase::Move, middle + step * static_cast<float>(i + 1));
      Frame::Step(0.05);
    }
    Touch(PointerPhase::Up, middle);
    return std::exchange(screen->swipes, "");
  };
  EXPECT_EQ(drag({0, 20}, 4), ".");  // the pause has not passed
  struct {
    Vector2 step;
    // On an exact diagonal the vertical direction wins, so {20, 20} is a swipe up and {20, -20}
    // one down.
    const char* heard;
  } cases[] = {{{0, 20}, "U."}, {{20, 20}, "U."}, {{20, -20}, "D."}, {{-20, 5}, "L."}, {{20, 5}, "R."}, {{5, 2}, "."}};
  for (const auto& each : cases) {
    // Waits out the pause that follows a swipe or a reset; otherwise the drag would yield only its
    // release, as in the check above.
    Run(0.8);
    EXPECT_EQ(drag(each.step, 4), each.heard) << each.step.x << " " << each.step.y;
  }
}

TEST_F(SharedPartsTest, SmallPartsDoTheirWork) {
  Input::Tap("field");
  Input::Handle(TextEvent{.text = "猫🐈x🌶\uFE0F"});  // the pepper leaves no invisible rest
  EXPECT_EQ(screen->field->GetComponent<InputField>()->GetText(), "猫x");

  screen->story->SetText("one\\ntwo");
  // The label gets a real line break for the written \n, while the component returns the text as
  // it was set.
  EXPECT_EQ(screen->story->GetComponent<Text>()->GetText(), "one\ntwo");
  EXPECT_EQ(screen->story->GetText(), "one\\ntwo");

  const auto grid = SceneObject::Create("grid", &screen->GetObject())->AddComponent<GridLayout>();
  grid->GetObject().GetTransform().SetSizeDelta({500, 100});
  grid->SetCellSize({100, 100});
  grid->SetSpacing({10, 10});
  const auto spread = grid->GetObject().AddComponent<GridLayoutSpacingExpansion>();
  // The cast is not checked, so the first field that the component lists has to be a bool; this
  // switches it on.
  static_cast<Authored<bool>&>(*spread->Fields()->Next()) = true;
  Run(0.1);
  // Four cells of 100 fit into 500, as a fifth would need 540 with its gaps. The 100 left over are
  // shared by three gaps, and the vertical spacing keeps its 10.
  EXPECT_NEAR(grid->Spacing().x, 100 / 3.0f, 0.01f);
  EXPECT_EQ(grid->Spacing().y, 10);
}

TEST_F(SharedPartsTest, ANewMessageDoesNotMoveTheOthers) {
  class Messages : public Component, public IListSource {
   public:
    int count = 50;
    int CellCount(ListView& list) override { return count; }
    float CellSize(ListView& list, int index) override { return 40; }
    Ref<SceneObject> CellAt(ListView& list, int index) override {
      return SceneObject::Create(std::to_string(index), list.Content().Get());
    }
  };
  const auto chat = SceneObject::Create("chat")->AddComponent<Util::AdditionalEnhancedScroller>();
  chat->GetObject().GetTransform().SetSizeDelta({200, 100});
  chat->SetDirections(false, true);
  const auto messages = chat->GetObject().AddComponent<Messages>();
  chat->SetSource(messages.Get());
  chat->SetOffset(800);
  messages->count++;
  chat->RefreshAfterAdd();
  EXPECT_EQ(chat->Offset(), 800);
  // From offset 800 the view of 100 reaches to 900, and with cells of 40 that is 20 to 22. The
  // added cell lies below and changes neither number.
  EXPECT_EQ(chat->MaxActiveCellIndex(), 22);
  chat->JumpTo(50);
  EXPECT_EQ(chat->MaxActiveCellIndex(), 50);
}

TEST(CopyChildrenTextTest, CopiesAlsoWhenItIsWrittenAsAPlainText) {
  const auto object = SceneObject::Create("label");
  const auto shadow = SceneObject::Create("shadow", object.Get())->AddComponent<Text>();
  object->AddComponent<CopyChildrenText>()->Setup();
  // Writes through Text, as code does that knows nothing of the copying; the shadow has to follow
  // all the same.
  object->GetComponent<Text>()->SetText("A");
  EXPECT_EQ(shadow->GetText(), "A");
}

// The smallest number has no positive one.
TEST_F(SharedPartsTest, ABuffShowsItsLevelWithoutASign) {
  const auto icon = SceneObject::Create("icon")->AddComponent<StatusBuffUiIconSetup>();
  // The sign picks the half and only the magnitude is written. That of the smallest int would be
  // 2147483648, one more than an int holds, so the text stops at 2147483647.
  const std::tuple<int, const char*, const char*> cases[] = {
      {3, "buff", "3"}, {-2, "debuff", "2"}, {std::numeric_limits<int>::min(), "debuff", "2147483647"}};
  for (const auto& [level, half, text] : cases) {
    icon->SetStatusIcon(level);
    EXPECT_EQ(icon->GetObject().Child(half)->Child("statusValueText")->GetComponent<Text>()->GetText(), text);
  }
}

}  // namespace Varek::View::Common
