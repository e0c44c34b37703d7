/*
 * Checks the popups for coupons, language, deletion and bans, and what a logout clears, on a small
 * scene made for these tests. The fixture logs in, loads that scene and the texts, and keeps its
 * controller as screen. Open shows a popup through this controller, Tap and Type work it by the
 * names of its parts, and TextOf reads the result. These steps wait until the game is calm, since
 * input is not taken while a mask is up or buttons are off.
 */
#include "common/data/Rdb.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/BaseButtonAndTransitionManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/mst/MstApi.h"
#include "game/unseen/PlimbManager.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/option/ChangeLanguagePopupView.h"
#include "game/view/option/UnregisterConfirmPopupView.h"
#include "tests/standin/StandinFixture.h"

// What players do about their language, their coupons and their account.
namespace Quarn {
namespace {

using namespace Varek;

// Implements the handler for deletion itself and just counts the calls, so a test can see whether
// a confirmation got through without losing an account.
class AccountTestScreen : public BaseController, public IUnregisterServiceEventHandler {
 public:
  void UnregisterService() override { unregistered++; }
  int unregistered = 0;
  WIRED(ChangeLanguageDropdown, dropdown);

 private:
  WIRED_SELF(ChangeLanguageEventHandler, changeLanguageEventHandler);
};
SCENE("AccountTest", AccountTestScreen);

class AccountPopupsTest : public Standin::StandinFixture {
 protected:
  AccountPopupsTest() {
    LogIn();
    Stage::Open();
    SceneManager::Load("AccountTest");
    LoadTexts();
    EXPECT_TRUE(StepUntil(IsCalm));
    // Taken last, because Instance() gives this screen once its scene is up.
    screen = dynamic_cast<AccountTestScreen*>(BaseController::Instance().Get());
  }

  // Works in two stages: both tables are downloaded, and when no connection is left, the coroutine
  // reads the texts from the database. Started earlier, it could miss rows that are still on their
  // way.
  static void LoadTexts() {
    using namespace Net::Http::Mst;
    for (const auto table : {MstTable::LocalizePrefabMst, MstTable::LocalizeScriptMst})
      MstApi::GetMstList(static_cast<int>(table), true);
    EXPECT_TRUE(StepUntil([] { return !MstApi::IsConnection(); }));
    const auto loading = KorvoCoroutine::Process(LocalizationManager::LoadTranslateAllDB());
    EXPECT_TRUE(StepUntil([&] { return !loading.IsRunning(); }));
  }
  static bool IsCalm() {
    return SceneManager::Get("Common") && !IEventMask::Instance()->CheckIsMask() &&
           BaseButtonAndTransitionManager::IsButtonEnabled();
  }
  static bool IsOnTitle() { return bool{SceneManager::Get("Login")}; }
  // The second of steps comes before the wait because the game may still look calm right after a
  // tap, before its reaction has begun.
  static void Tap(const char* part) {
    EXPECT_TRUE(Input::Tap(part)) << part;
    StepFor(1);
    EXPECT_TRUE(StepUntil(IsCalm));
  }
  // Replaces the text of a field: the cursor goes to the end and ten backspaces clear what is
  // there. That suffices for texts of up to ten characters, such as SPRING2021; a longer one would
  // keep its beginning. Without the clearing, ABCD followed by ABCDE would give ABCDABCDE.
  static void Type(const char* field, const std::string& text) {
    Tap(field);
    Input::Handle(EditKeyEvent{EditKey::End});
    for (int i = 0; i < 10; i++) Input::Handle(EditKeyEvent{EditKey::Backspace});
    Input::Handle(TextEvent{text});
  }
  // The returned reference turns false when the popup is destroyed, which tests use to see that it
  // has closed.
  Ref<PopupView> Open(const char* name) {
    screen->OnShowPopup(name);
    EXPECT_TRUE(StepUntil(IsCalm));
    return screen->GetCurrentPopupView();
  }
  // The part must exist and carry a Text, as neither is checked.
  static std::string TextOf(PopupView& popup, const char* part) {
    return popup.GetObject().Child(part)->GetComponent<Text>()->GetText();
  }

  Ref<AccountTestScreen> screen;
};

}  // namespace

TEST_F(AccountPopupsTest, ACouponIsRedeemedOnceAndThePlayerReadsWhatCameOfIt) {
  // The order counts: WEL-COME and WELCOME are the same coupon, since the hyphen is ignored, so
  // the second is refused as used.
  const std::pair<const char*, const char*> results[] = {
      {"WEL-COME", "The coupon has been redeemed.(0)"},
      {"WELCOME", "This coupon has already been used.(1104)"},
      {"SPRING2021", "This coupon can't be used at this time.(1107)"},
      {"NOSUCHCODE", "This code is not valid.(1101)"}};
  for (const auto& [coupon, message] : results) {
    const auto popup = Open("CouponInputPopup");
    Type("couponInputField", coupon);
    Tap("inputButton");
    EXPECT_EQ(TextOf(*popup, "messageText"), message);
    Tap("okButton");
    EXPECT_FALSE(popup);
  }
  // The fault serves a single call. The four letters of ABCD bring up no message, and the five of
  // ABCDE then meet the fault.
  server.faults.Add({.path = "/api/plimb/use_coupon", .times = 1, .errorCode = 10'001});
  const auto popup = Open("CouponInputPopup");
  Type("couponInputField", "ABCD");
  Tap("inputButton");  // too short to be one
  EXPECT_FALSE(popup->GetObject().Child("messageText")->IsActive());
  Type("couponInputField", "ABCDE");
  Tap("inputButton");
  // An error without a text of its own shows its code, so just the ending is compared.
  EXPECT_THAT(TextOf(*popup, "messageText"), testing::EndsWith(" : 10001(10001)"));
}

TEST_F(AccountPopupsTest, TheLanguageChangesWhenThePlayerConfirmsIt) {
  Preferences::SetInt("PreLoginData#ReduceLanguages", 3);
  // Returns the message and leaves the popup open, so the caller has to close or confirm it before
  // the next pick.
  const auto pick = [&](int option) {
    screen->dropdown->SetValue(option);
    EXPECT_TRUE(StepUntil(IsCalm));
    return TextOf(*screen->GetCurrentPopupView(), "messageText");
  };
  EXPECT_THAT(pick(0), testing::HasSubstr("<color=#B42F00>* Support for this language ended on December 27, 2022"));
  Tap("cancelButton");
  // Cancelling must also set the dropdown back to the language in use, or it would show one that
  // was not taken.
  EXPECT_EQ(screen->dropdown->ChosenLanguage(), LanguageType::EN);
  EXPECT_THAT(pick(4), testing::HasSubstr("December 27, 2021"));
  // The back key has to do the same as the cancel button. It does not go through Tap, so the test
  // waits for the closing itself.
  screen->OnPressAndroidBackKey();
  EXPECT_TRUE(StepUntil([&] { return !screen->IsOpenPopup(); }));
  EXPECT_EQ(screen->dropdown->ChosenLanguage(), LanguageType::EN);

  pick(4);
  // This button confirms the change, in spite of its name.
  Tap("clearButton");
  EXPECT_EQ(LocalizationManager::Language(), LanguageType::ES);
  EXPECT_EQ(LocalizationManager::LocalizeBoot(19826), "Cancelar");
  // The old language's script texts must be gone from the database, or they would be mixed with
  // the new ones.
  EXPECT_TRUE(Rdb::Instance().GetDataSync<Data::Mst::LocalizeScriptMstRecord>().empty());  // downloaded again
}

TEST_F(AccountPopupsTest, AfterAChangeOfTheLanguageOnlyTheWayToTheTitleIsLeft) {
  screen->dropdown->SetValue(0);
  EXPECT_TRUE(StepUntil(IsCalm));
  // Puts the popup into its state after a change without changing the language. The cancel button
  // then has no place on the screen any more.
  screen->GetCurrentPopupView<ChangeLanguagePopupView>()->UpdatePopupAfterLanguageChange();
  EXPECT_FALSE(Input::PlaceOf("cancelButton"));
  Tap("returnButton");
  EXPECT_TRUE(StepUntil([] { return bool(SceneManager::Get("Login")); }));
}

TEST_F(AccountPopupsTest, AnAccountIsDeletedOnlyByWhoTypesThePhrase) {
  Open("UnregisterConfirmPopup");
  // The first OK leads on to the step with the input field.
  Tap("okButton");
  Type("inputField", "delete");
  Tap("confirmButton");
  // The phrase is compared with regard to case, so small letters do not count.
  EXPECT_EQ(screen->unregistered, 0);
  Type("inputField", "DELETE");
  Tap("confirmButton");
  EXPECT_EQ(screen->unregistered, 1);
}

TEST_F(AccountPopupsTest, ABannedPlayerReadsWhyAndIsLedToTheTitle) {
  // The refusal is handed over directly, with no login behind it. Its end lies on the last day
  // that a signed 32-bit count of seconds can reach, and is shown as permanent. Reason 12 appears
  // as "Other".
  PlimbManager::Instance().OnLoginRefused(
      {}, {.banType = BanType::CannotLogin, .banExpireTime = "2038-01-19 00:00", .banReason = 12});
  EXPECT_TRUE(StepUntil(IsCalm));
  const auto popup = screen->GetCurrentPopupView();
  EXPECT_EQ(TextOf(*popup, "Title"), "Account Suspended");
  EXPECT_EQ(TextOf(*popup, "Reason"), "Other");
  EXPECT_EQ(TextOf(*popup, "EndDate"), "Permanent");
  // Tapped without the helper, which would wait for calm while the scene is changing; the test
  // waits for the title instead.
  EXPECT_TRUE(Input::Tap("okBtn"));
  EXPECT_TRUE(StepUntil(IsOnTitle));
}

TEST_F(AccountPopupsTest, WhoLogsOutLeavesNothingOnTheDevice) {
  // Something is put into both stores, the database and the preferences, so that finding them
  // empty proves the clearing. The checks follow without a wait, so Logout must have cleared both
  // by the time it returns; the title may come later.
  Rdb::Instance().RegistrationDataAtLocalDB(Data::User::UserDataRecord{.userId = 7});
  Preferences::SetText("Varek.Data.Deck.DeckConfigValue", "{}");
  PlimbManager::Instance().Logout(false);
  EXPECT_TRUE(Rdb::Instance().GetDataSync<Data::User::UserDataRecord>().empty());
  EXPECT_EQ(Preferences::GetText("Varek.Data.Deck.DeckConfigValue"), "");
  EXPECT_TRUE(StepUntil(IsOnTitle));
}

}  // namespace Quarn
