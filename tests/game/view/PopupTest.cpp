/*
 * Opens popups on a test screen and checks how they stack, close, answer and refuse to open. The
 * fixture loads the scene and finds its controller; Open asks it for a popup by name, lets the
 * opening play out and returns the current one, or null if none came. Taps go through the real
 * input, and answers are read after enough frames for the popup to close. Layer shows what lies on
 * the popup layer from back to front, with the dimming mask among it.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/AppConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/language/SelectFlagPopup.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/MaintenancePopupView.h"
#include "game/view/common/popup/PopupList.h"

namespace Varek::View::Common {
namespace {

class PopupTestScreen : public BaseController {
 public:
  int flag = 0;
  // Gives -1 if the popup is still open, so a country code in flag also proves that the popup
  // closed before the screen was told.
  void OnClickSelectFlagOKButton() override { flag = IsOpenPopup() ? -1 : SelectCountryCode; }
  void OnClickSelectFlagCancelButton() override { flag = 0; }
};
SCENE("PopupTest", PopupTestScreen);

// A popup that needs no data, for tests about the stack alone.
class OwnPopup : public PopupView {};
PREFAB("Popup/PopupTest/OwnPopup", OwnPopup);

class PopupTest : public testing::Test {
 protected:
  void SetUp() override {
    Stage::Open();
    SceneManager::Load("PopupTest");
    RunFor(1);
    screen = BaseController::Instance();
  }

  static void RunFor(double seconds) {
    for (double passed = 0; passed < seconds; passed += 0.05) Frame::Step(0.05);
  }
  Ref<PopupView> Open(const char* name, const BaseInitialData& data = {}) {
    screen->OnShowPopup(name, data);
    RunFor(0.6);
    return screen->GetCurrentPopupView();
  }
  // The layer's active children from the back to the front.
  std::vector<SceneObject*> Layer() const {
    std::vector<SceneObject*> shown;
    // The mask may stay active with its image turned off, and then it dims nothing and is left
    // out.
    for (auto* child : screen->popupList->GetObject().Children())
      if (child->IsActive() && (child->Name() != "PopupBackgroundMask" || child->GetComponent<Image>()->IsEnabled()))
        shown.push_back(child);
    return shown;
  }
  static bool IsShown(SceneObject& popup, const char* part) { return popup.Child(part)->IsActive(); }

  Ref<BaseController> screen;
};

}  // namespace

TEST_F(PopupTest, WhatLiesBehindTheTopOneIsDimmed) {
  // The two open from left to right, so the second lies on top.
  const auto lower = Open("OwnPopup"), upper = Open("CommonOKPopup", GeneralPopupView::InitData{});
  auto* dim = &screen->popupList->GetObject().Child("PopupBackgroundMask").operator*();
  EXPECT_EQ(Layer(), (std::vector{&lower->GetObject(), dim, &upper->GetObject()}));
  screen->OnHidePopup(upper);
  RunFor(0.5);
  // The mask has moved behind the popup that is now on top.
  EXPECT_EQ(Layer(), (std::vector{dim, &lower->GetObject()}));
  const auto third = Open("OwnPopup");
  // Closes the one underneath: the top popup and the mask behind it stay as they are.
  screen->OnHidePopup(lower);
  RunFor(0.5);
  EXPECT_EQ(Layer(), (std::vector{dim, &third->GetObject()}));
  screen->OnHidePopup(third);
  RunFor(0.5);
  EXPECT_TRUE(Layer().empty());
}

// A battle may have stopped the time.
TEST_F(PopupTest, AnswersOnceAfterItHasClosedHoweverOftenItIsTouched) {
  // With the scale at 0, a popup that closed by scaled time would never finish and never answer.
  Time::SetScale(0);
  int answers = 0;
  bool wasOpen = false;
  const auto answer = [&] {
    answers++;
    wasOpen = screen->IsOpenPopup();
  };
  Open("CommonQuestionPopup", GeneralPopupView::InitData{.okAct = answer, .cancelAct = answer});
  // Taps again while the popup is closing, on the other button too. The masks are taken away after
  // each tap, so the popup itself has to ignore the later ones.
  for (const char* button : {"okBtn", "okBtn", "cancelBtn"}) {
    Input::Tap(button);
    Frame::Step(0.05);
    IEventMask::Instance()->HideAllMasks();  // as anything may do meanwhile
  }
  RunFor(1);
  EXPECT_EQ(answers, 1);
  // The answer comes after closing, so it finds no open popup and could open the next one.
  EXPECT_FALSE(wasOpen);
}

TEST_F(PopupTest, ShowsTheWordsItIsGivenAndKeepsItsOwn) {
  const auto text = [](PopupView& popup, const char* part) {
    return popup.GetObject().Child(part)->GetComponentInChildren<Text>()->GetText();
  };
  // Starts with a backslash and an n as two characters, which have to appear as a line break. The
  // nine lines are there to make the text area grow.
  const std::string longText = "1\\n2\n3\n4\n5\n6\n7\n8\n9";
  const auto popup = Open("CommonQuestionPopup", GeneralPopupView::InitData{.description = longText, .okText = "Buy"});
  EXPECT_EQ(text(*popup, "descriptionText").substr(0, 3), "1\n2");
  EXPECT_EQ(text(*popup, "okBtn"), "Buy");
  // No text was given for this button, so it keeps the one it has.
  EXPECT_EQ(text(*popup, "cancelBtn"), "Cancel");
  const auto description = popup->GetObject().Child("descriptionText");
  EXPECT_GE(description->GetTransform().Size().y, description->GetComponent<Text>()->PreferredHeight());
}

TEST_F(PopupTest, MaintenanceSaysWhatTheCodeMeans) {
  using Config::AppConfig;
  // The last code, 0, is none of the three, so all parts have to stay hidden.
  for (const int code :
       {AppConfig::NormalMaintenanceCode, AppConfig::UrgentMaintenanceCode, AppConfig::ForceUpdateCode, 0}) {
    const auto popup = Open("MaintenancePopup", MaintenancePopupView::InitData{.code = code});
    auto& object = popup->GetObject();
    EXPECT_EQ(IsShown(object, "normalMaintenancePart"), code == AppConfig::NormalMaintenanceCode);
    EXPECT_EQ(IsShown(object, "urgentMaintenancePart"), code == AppConfig::UrgentMaintenanceCode);
    EXPECT_EQ(IsShown(object, "forceUpdatePart"), code == AppConfig::ForceUpdateCode);
    // Closes without the animation, so the next code starts with no popup left from this one.
    screen->OnHidePopupImmediate(popup);
  }
}

TEST(SelectFlagPopupTest, RowsEndWithTheirArea) {
  using enum Config::eCountryArea;
  std::vector<Config::CountryData> countries(8, {ASIA, CountryCode::JAPAN});
  // Keeps the 8 entries and adds 3 of the second area.
  countries.resize(11, {EUROPE, CountryCode::SPAIN});
  std::vector<size_t> flags;
  for (const auto& row : SelectFlagPopup::MakeRows({0, 900}, countries)) flags.push_back(row.codes.size());
  // A 0 is a row without flags. The two codes given first fill a row of their own, 8 countries
  // split into 6 and 2, and the next area starts a new row instead of filling up the one with 2.
  EXPECT_EQ(flags, (std::vector<size_t>{0, 2, 0, 6, 2, 0, 3}));
}

TEST_F(PopupTest, TheScreenHearsOfTheChosenFlagWhenThePopupIsGone) {
  // Bound before the popup is shown, so that the configuration is there when asked for.
  DefaultContainer::Bind<Config::IDeliveryCountryFlagConfig>(std::make_shared<Config::DeliveryCountryFlagConfig>());
  screen->ShowSelectFlagPopup(410, true, {}, false);
  RunFor(1);
  Input::Tap("flag392");
  Input::Tap("okButton");
  RunFor(1);
  // The popup started from 410, so 392 comes from the tap.
  EXPECT_EQ(dynamic_cast<PopupTestScreen&>(*screen).flag, 392);
  screen->ShowSelectFlagPopup(392, true, {}, false);
  RunFor(1);
  // The back key counts as cancel: flag still held 392, and the cancel handler sets it to 0.
  screen->OnPressAndroidBackKey();
  RunFor(1);
  EXPECT_EQ(dynamic_cast<PopupTestScreen&>(*screen).flag, 0);
}

TEST_F(PopupTest, DoesNotOpenWithoutDataItCanShow) {
  EXPECT_FALSE(Open("CommonOKPopup"));
  // Data of another popup's type is refused just like missing data.
  EXPECT_FALSE(Open("MaintenancePopup", GeneralPopupView::InitData{}));
  // A refused popup mustn't leave a mask behind, which would go on blocking touches.
  EXPECT_FALSE(IEventMask::Instance()->CheckIsMask());
  EXPECT_TRUE(Layer().empty());
}

}  // namespace Varek::View::Common
