/*
 * Presses the back key in places where something could be lost: with a message open, after a reply
 * was refused, and in forms the server turned down. Faults added to the test server bring up the
 * error messages, and each test then checks which popup, screen and text remain.
 */
#include "engine/ui/control/InputField.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct BackKeyWalk : PlayFixture {};

TEST_F(BackKeyWalk, AMessageThatRefusesItLeavesItToTheScreen) {
  // `next` and `popup` are what must be there after the back key; an empty `popup` means none is
  // left open.
  const struct {
    const char* screen;
    bool hasMessage;
    const char *next, *popup;
  } cases[] = {{"Mypage", true, "Mypage", "CommonOKPopup"},
               {"Mypage", false, "Mypage", "CommonQuestionPopup"},
               {"ChatStampSetting", true, "ChatStampSetting", "CommonOKPopup"},
               {"ChatStampSetting", false, "ChatStampSetting", ""},
               {"PresentBox", true, "ChatStampSetting", ""},
               {"Collection", true, "MainMenu", ""}};
  Start();
  // The order of the rows matters: back from PresentBox leads to ChatStampSetting because the rows
  // before it were played there.
  for (const auto& each : cases) {
    SCOPED_TRACE(each.screen);
    const auto& screen = BaseController::Instance();
    // A row that names the screen already open plays on in it, without a second transition.
    if (screen->SceneName() != each.screen) screen->OnTransitionSceneStart(each.screen);
    SeeScreen(each.screen);
    SeeThatPlayerCanGoOn();
    if (each.hasMessage) BaseController::Instance()->OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupData{});
    Pass(1);
    PressBack();
    SeeScreen(each.next);
    EXPECT_EQ(CurrentPopup(), each.popup);
    // What is still open would cover the next row's screen: a message is closed with OK, the
    // question with cancel, which stays on the page.
    if (*each.popup) Tap(each.hasMessage ? "okBtn" : "cancelBtn");
  }
}

// They used to go with the page behind the message.
TEST_F(BackKeyWalk, AMessageTakesNeitherTheChatNorAnUnsentReplyAlong) {
  Start("BbsThreadList");
  Tap("scroller#0/showReplyButton");
  Tap("postingButtonParts");
  Type("postingCommentInputField", "Good evening.");
  server.faults.Add({.path = "/api/bbs/*reply*", .errorCode = 10'001});
  Tap("postingButton");
  SeePopup("CommonOKPopup");
  // This press may take just the message; the typed words must still show before the next one goes
  // further.
  PressBack();
  SeeWords("Good evening.");
  PressBack();

  Tap("footerChatButton");
  Tap("chatTabButtonParts#1/enableButton");
  // Makes the tap on the new group fail, so that the message opens on top of the chat popup.
  server.faults.Add({.path = "*relation*", .errorCode = 10'001});
  Tap("createNewGroupButton");
  SeePopup("CommonOKPopup");
  PressBack();
  SeePopup("NormalChatTopPopup");
}

TEST_F(BackKeyWalk, ARefusalLeavesWhatWasWritten) {
  const struct {
    const char *screen, *field, *button, *call;
  } cases[] = {{"BbsNewThread", "threadDescriptionInputField", "sendButton", "/api/bbs/new_thread"},
               {"TransferSetting", "passwordRow/inputField", "confirmButton", "*/registerMigrationPassword"}};
  Start();
  for (const auto& [screen, field, button, call] : cases) {
    SCOPED_TRACE(screen);
    BaseController::Instance()->OnTransitionSceneStart(screen);
    SeeScreen(screen);
    Type(field, "sesame42");
    server.faults.Add({.path = call, .errorCode = 10'001});
    Tap(button);
    See("okBtn");
    PressBack();
    SeeNoPopup();
    SeeScreen(screen);
    // Read from the field itself, since the same screen being open doesn't prove that its text was
    // kept.
    EXPECT_EQ(ObjectAt(field)->GetComponent<InputField>()->GetText(), "sesame42");
  }
}

}  // namespace Play
