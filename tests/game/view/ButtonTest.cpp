/*
 * Touches buttons, a text field and number pictures on a small screen and checks which handler
 * calls come of it. A button or field calls a method of a handler interface, on the screen unless
 * another target is set; ButtonTestScreen and Listener implement that interface and write the
 * calls down in order. The fixture loads the screen anew before a test and lets frames pass, since
 * loading, holding and popups take time.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/unseen/CommonPieces.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/common/text/BaseInputField.h"

namespace Varek::View::Common {
namespace {

using Calls = std::vector<std::string>;

class IJoinEventHandler {
 public:
  virtual void OnJoin() = 0;
  virtual void OnName(const std::string& name) = 0;
};

// The handler method is the template argument, so the button needs no code of its own.
class JoinButton : public ClickButton<&IJoinEventHandler::OnJoin> {};
class NameField : public BaseInputField<IJoinEventHandler> {
  void ExecuteEndEdit(IJoinEventHandler& controller, const std::string& text) override { controller.OnName(text); }
};

// Writes down what it hears.
class Listener : public Component, public IJoinEventHandler {
 public:
  Calls calls;
  void OnJoin() override { calls.push_back("join"); }
  void OnName(const std::string& name) override { calls.push_back(name); }
};

// Both scenes below use this class, so after a change of screen the scene name alone tells them
// apart.
class ButtonTestScreen : public BaseController,
                         public IJoinEventHandler,
                         public EventHandler::Common::IInteractiveObjectClickEventHandler,
                         public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  Calls calls;
  void OnJoin() override { calls.push_back("join"); }
  void OnName(const std::string& name) override { calls.push_back(name); }
  void OnClick(int type, int id) override { calls.push_back(fmt::format("click {} {}", type, id)); }
  void OnPress(int type, int id) override { calls.push_back(fmt::format("press {} {}", type, id)); }
  void OnClickAnyButton() override { calls.push_back("any click"); }
  void OnPressAnyButton() override { calls.push_back("any press"); }

  // The tests touch these parts by the names of the members, so a member that is renamed needs its
  // new name there too.
  WIRED(JoinButton, joinButton);
  WIRED(InteractiveObjectButton, prizeButton);
  WIRED(NameField, nameField);
  WIRED(ShowGeneralPagePopupButton, popupButton);
  WIRED(TransitionSceneButton, moveButton);
  WIRED(UITextView, number);
};
SCENE("ButtonTest", ButtonTestScreen);
SCENE("ButtonTestNext", ButtonTestScreen);

class ButtonTest : public testing::Test {
 protected:
  void SetUp() override {
    Stage::Open();
    SceneManager::Load("ButtonTest");
    // The screen can be looked up only once the scene has had time to load.
    RunFor(1);
    screen = SceneObject::FindFirst<ButtonTestScreen>();
  }

  // The small margin keeps rounding in the sum from adding a frame: one second gives 20 frames of
  // 0.05.
  static void RunFor(double seconds) {
    for (double passed = 0; passed < seconds - 1e-6; passed += 0.05) Frame::Step(0.05);
  }
  // Throws if nothing of that name has a place. The event counts y from the opposite edge: on a
  // screen 700 high, a place at 100 is sent as 600.
  void Touch(PointerPhase phase, const char* name, int finger = 0) {
    const Vector2 place = Input::PlaceOf(name).value();
    Input::Handle(PointerEvent{phase, finger, place.x, Screen::Size().y - place.y});
  }
  // Empties the list as it reads it, so the next check sees what came after this one.
  Calls Heard() { return std::exchange(screen->calls, {}); }

  Ref<ButtonTestScreen> screen;
};

}  // namespace

TEST_F(ButtonTest, TellsItsTargetAndAlwaysTheScreen) {
  Input::Tap("joinButton");
  EXPECT_EQ(Heard(), (Calls{"join", "any click"}));
  const auto listener = SceneObject::Create("Listener")->AddComponent<Listener>();
  // The join now goes to the listener instead of the screen, but the screen still hears of the
  // click.
  screen->joinButton->SetEventTarget(&listener->GetObject());
  Input::Tap("joinButton");
  EXPECT_EQ(listener->calls, Calls{"join"});
  EXPECT_EQ(Heard(), Calls{"any click"});
}

TEST_F(ButtonTest, IsSilentForOtherFingersAndWhenSwitchedOff) {
  // Finger 1 is a second finger; down and up from it must not count as a tap.
  for (const auto phase : {PointerPhase::Down, PointerPhase::Up}) Touch(phase, "joinButton", 1);
  screen->joinButton->SetInteractable(false);
  Input::Tap("joinButton");
  screen->joinButton->SetInteractable(true);
  // Switches off the buttons of the whole screen at once, so a tap on either one stays without a
  // call.
  BaseController::SetButtonEnabled(false);
  Input::Tap("joinButton");
  Input::Tap("prizeButton");
  EXPECT_EQ(Heard(), Calls{});
  RunFor(2);  // it comes back by itself
  Input::Tap("joinButton");
  EXPECT_EQ(Heard(), (Calls{"join", "any click"}));
}

TEST_F(ButtonTest, HoldingIsAPressAndNoClick) {
  screen->prizeButton->SetObjectType(3);
  screen->prizeButton->SetObjectId(7);
  // Lets half a second pass after the release, so that a late call would be heard too.
  const auto hold = [&](double seconds) {
    Touch(PointerPhase::Down, "prizeButton");
    RunFor(seconds);
    Touch(PointerPhase::Up, "prizeButton");
    RunFor(0.5);
    return Heard();
  };
  EXPECT_EQ(hold(0.3), (Calls{"click 3 7", "any click"}));
  // A long hold gives one press, and its release adds no click.
  EXPECT_EQ(hold(2), (Calls{"press 3 7", "any press"}));
  screen->prizeButton->isPressKeeping = true;
  // Each repeated press writes two entries, its own and "any press", hence the half. A second of
  // holding gives about ten presses, with one more or less allowed.
  const size_t presses = hold(1).size() / 2;
  EXPECT_GE(presses, 9u);
  EXPECT_LE(presses, 11u);
}

TEST_F(ButtonTest, AFieldTellsTheScreenWhatWasWritten) {
  Input::Tap("nameField");
  Input::Handle(TextEvent{.text = "Ann"});
  screen->nameField->StopEditing();
  screen->nameField->SetInteractable(false);
  // Calls the end of editing directly on a field that is switched off; "Ben" must not reach the
  // screen.
  screen->nameField->onEndEdit("Ben");
  EXPECT_EQ(Heard(), Calls{"Ann"});
}

TEST_F(ButtonTest, OpensPopupsAndLeadsToOtherScreens) {
  screen->popupButton->SetPagePopUpName("CommonQuestionPopup");
  int chosen = 0;
  // The popup hands the id given here back to the callback, so 42 shows that the answer belongs to
  // this question.
  screen->popupButton->Init("Take it?", 42, [&](int id) { chosen = id; }, {});
  Input::Tap("popupButton");
  // The popup needs this time to open before its button can be tapped.
  RunFor(1);
  Input::Tap("okBtn");
  RunFor(1);
  EXPECT_EQ(chosen, 42);
  screen->moveButton->SetSceneName("ButtonTestNext");
  Input::Tap("moveButton");
  RunFor(1);
  EXPECT_EQ(BaseController::Instance()->SceneName(), "ButtonTestNext");
}

TEST_F(ButtonTest, NumbersAreWrittenInPictures) {
  const auto& object = screen->number->GetObject();
  const auto picture = [&](const std::string& name) { return object.Child(name)->GetComponent<Image>()->Sprite(); };
  // Values are held between 0 and the limit of 999 and filled up with zeros to three digits: 7
  // gives 007, 1234 gives 999 and -5 gives 000.
  for (const auto& [value, digits] : {std::pair(7, "007"), {1234, "999"}, {-5, "000"}}) {
    screen->number->Notify(value, 999);
    // Place 0 is the leftmost digit. It must show the same picture as the container of that digit.
    for (int i = 0; i < 3; i++)
      EXPECT_EQ(picture(fmt::format("imageNumber{}", i)), picture(fmt::format("FontContainer{}", digits[i]))) << value;
  }
}

}  // namespace Varek::View::Common
