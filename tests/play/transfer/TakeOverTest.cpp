/*
 * Plays the ways in which an account reaches another device: by transfer id and password, through
 * a linked network, and by a move between regions. Most tests first let ann set a password in an
 * earlier run and then act as bob on the device that takes her account over. After a success the
 * device must hold her identity and none of the former player's preferences; after a failure it
 * must still be bob's, and the form must work again. Faults are added to the server just before
 * the step that is to meet them.
 */
#include "engine/data/Format.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "engine/device/Preferences.h"
#include "game/config/EnvironmentDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/server_migration/ServerMigrationApi.h"
#include "partner/Identity.h"
#include "partner/LoginHelper.h"
#include "standin/server/SigningKey.h"
#include "tests/play/transfer/TransferFixture.h"

namespace Play {
namespace {

using HolvetGameLib::Identity;

// The tags make sure that a password is shown letter by letter and not read as markup.
constexpr const char* password = "<b>sesame42</b>";

struct TakeOverWalk : TransferFixture {
  // On her own device; gives her transfer id.
  std::string AnnSetsAPassword() {
    // The id leaves the run through a file and not through a captured variable, so nothing here
    // depends on the run sharing memory with the test.
    const std::string note = testing::TempDir() + "/note";
    EarlierRunOf("ann", [&] {
      StartAtMenu("transferButton");
      SeeWords("become free ones");
      Tap("okBtn");
      SeeScreen("TransferSetting");
      Type("passwordRow/inputField", password);
      Tap("confirmButton");
      SeeWords("Keep both in a safe place");
      SeeText("transferPassValueText", password);
      WriteFile(note, TextOf("idTextField"));
      ExpectNowhere(password);
    });
    // A run that ended before it wrote the file is caught here, because value() throws when there
    // is nothing to read.
    return ReadFile(note).value();
  }
  void AsBobOpen(const char* way) {
    // Set before the return to the title, so that the title already comes up for bob.
    uuid = "bob";
    ReturnToTitle();
    TapAll({"supportButton", "dataTakeOverButton", way, "okBtn"});
  }
  void Enter(const std::string& id, const std::string& word) {
    Type("idRow/inputField", id);
    Type("passwordRow/inputField", word);
    Tap("confirmButton");
  }
  // The default place is taken where the call stands, so a failure points to the line of the test
  // and not into this helper.
  void SeeThatBobStays(const char* popup, Place place = Place::current()) {
    SeePopup(popup, place);
    Tap("okBtn", place);
    SeeThatPlayerCanGoOn(place);
    EXPECT_EQ(Identity::Current().uuid, "bob");
  }
};

TEST_F(TakeOverWalk, ANewDeviceTakesTheAccountByItsPasswordAndTheOldOneTakesItBack) {
  constexpr int canada = 124;
  const std::string id = AnnSetsAPassword();
  EarlierRunOf("new", [&] {
    StartAtTitle();
    TapAll({"selectCountryButton", "country124", "OkButton", "selectFinishButton"});
    EXPECT_EQ(LocalizationManager::CountryCode(), canada);
    // Stands for whatever the former player left in the preferences; it has to be gone after the
    // takeover.
    Preferences::SetInt("OfTheFormerPlayer", 1);
    TapAll({"supportButton", "dataTakeOverButton", "takeOverFromIdButton", "okBtn"});
    Enter(ToUpper(id), password);  // as keyboards like to begin
    SeePopup("TransferResultPopup");
    // The country chosen on this device, 124, has given way to the account's.
    EXPECT_EQ(LocalizationManager::CountryCode(), 840);
    EXPECT_FALSE(Preferences::Has("OfTheFormerPlayer"));
    Tap("okBtn");
    SeeThatAnnLogsIn();
    ExpectNowhere(password);
  });
  EarlierRunOf("ann", [&] {  // where its own key no longer counts
    StartAtTitle();
    TapAll({"supportButton", "dataTakeOverButton", "takeOverFromIdButton", "okBtn"});
    Enter(id, password);
    SeePopup("TransferResultPopup");
    Tap("okBtn");
    SeeThatAnnLogsIn();
  });
  // The account has gone back, so now the new device is the one that lost it and has to be told.
  EarlierRunOf("new", [&] {
    StartAtTitle();
    Tap("topStartParts");
    SeeWords("has been transferred to another device");
  });
}

// Its calls were once refused without a word, and home failed to load for ever.
TEST_F(TakeOverWalk, TheOldDeviceIsAlsoToldWhileItPlays) {
  Start();
  OnServer([](Player& ann) {
    // Does on the server what a takeover does to the old device: its key moves to the former ones
    // and another takes its place. The server can then tell a device that once had the account
    // from a stranger.
    ann.account.formerSigningKeys.push_back(std::exchange(ann.account.signingKey, "of the new device"));
  });
  Controller::MyPage::MyPageController::Reload({});
  SeeWords("has been transferred to another device");
  Tap("okBtn");
  SeeScreen("Login");
  // Logging in again does not help the old device; it gets the same answer at the title.
  Tap("topStartParts");
  SeeWords("has been transferred to another device");
}

TEST_F(TakeOverWalk, AfterEachFailureTheDeviceKeepsItsAccountAndTheNextTryWorks) {
  const std::string id = AnnSetsAPassword();
  AsBobOpen("takeOverFromIdButton");
  Enter(id, "wrong1234");
  SeeThatBobStays("TransferFailedPopup");
  constexpr int locked = 7005, maintenance = 10'006;
  // Covers both calls of a takeover, with refusals and with connections that break off. Each fault
  // spoils one try and leaves the form open, so the next Enter needs no way back through the menu.
  for (const Fault& fault : {Fault{.path = "*/verifyMigrationCode", .errorCode = locked},
                             {.path = "*/verifyMigrationCode", .errorCode = maintenance},
                             {.path = "*/verifyMigrationCode", .delivery = Delivery::CutInTheMiddle},
                             {.path = "*/requestMigration", .errorCode = maintenance},
                             {.path = "*/requestMigration", .delivery = Delivery::CutInTheMiddle}}) {
    server.faults.Add(fault);
    Enter(id, password);
    SeeThatBobStays("TransferFailedPopup");
  }
  server.faults.Add({.path = "*/verifyMigrationCode", .errorCode = 20});                 // tried again, without a word
  server.faults.Add({.path = "*/requestMigration", .delay = std::chrono::seconds(12)});  // was given up
  // One try has to get past both faults, the error and the long wait, without a failure popup in
  // between.
  Enter(id, password);
  SeePopup("TransferResultPopup");
  EXPECT_EQ(Identity::Current().uuid, "ann");
}

// The stand-in kept passwords by the installation, so that hers led to the player whom the move had left behind.
TEST_F(TakeOverWalk, APasswordFollowsItsAccountToAnotherRegion) {
  using namespace Net::Http::ServerMigration;
  const std::string id = AnnSetsAPassword();
  const auto agreed =
      CallAs<AgreeServerMigrationRes>("ann", ServerMigrationApi::AgreeServerMigrationUrl, AgreeServerMigrationReq{});
  AddPlayer("overseas");
  // The migration id ties the two players together: ann agrees to the move and the player overseas
  // carries it out. The password that ann set before must then lead to the player overseas.
  CallAs<ExecServerMigrationRes>("overseas", ServerMigrationApi::ExecServerMigrationUrl,
                                 ExecServerMigrationReq{agreed.migration_id});
  AsBobOpen("takeOverFromIdButton");
  Enter(id, password);
  SeePopup("TransferResultPopup");
  EXPECT_EQ(Identity::Current().uuid, "overseas");
}

TEST_F(TakeOverWalk, TheDeviceIsWipedAlsoWithoutTheAccountsCountry) {
  const std::string id = AnnSetsAPassword();
  // Three kinds of failure: an error from the game's server, a bare HTTP error and a broken
  // connection. The fault is copied in the loop because its path and count are filled in below.
  for (Fault fault : {Fault{.errorCode = 10'001}, {.httpStatus = 500}, {.delivery = Delivery::CutInTheMiddle}}) {
    EarlierRun([&] {
      AsBobOpen("takeOverFromIdButton");
      Preferences::SetInt("CountryCode", 276);
      Preferences::SetInt("OfTheFormerPlayer", 1);
      fault.path = "/api/user/get_numeric_country_code_by_uuid";
      // Has to last, so that asking again does not bring the country after all.
      fault.times = Fault::Always;
      server.faults.Add(fault);
      Enter(id, password);
      SeePopup("TransferResultPopup");
      // With no answer about the account's country, the stored 276 stays, while the former
      // player's other preference is wiped all the same.
      EXPECT_EQ(LocalizationManager::CountryCode(), 276);
      EXPECT_FALSE(Preferences::Has("OfTheFormerPlayer"));
    });
  }
}

TEST_F(TakeOverWalk, AClientThatEndsBeforeTheWipeLogsInAsTheNewAccount) {
  const std::string id = AnnSetsAPassword();
  EarlierRun([&] {
    using HolvetGameLib::LoginHelper;
    AsBobOpen("takeOverFromIdButton");
    std::vector<int> failures;
    const auto fail = [&](int code, const std::string&) { failures.push_back(code); };
    // Two calls at once: the second is refused while the first is under way. Its refusal arrives
    // first, which is why the list begins with the code for a running process and the wrong
    // password's 7004 follows.
    LoginHelper::login(id, "wrong1234", {}, fail);
    LoginHelper::authorize({}, fail);
    WaitUntil("both have failed", [&] { return failures.size() == 2; });
    EXPECT_THAT(failures, testing::ElementsAre(LoginHelper::ERROR_CODE_PROCESSING_IS_PROGRESS, 7004));
    EXPECT_EQ(Identity::Current().uuid, "bob");
    // Puts ann's count for this call at a million on the server, far above anything this device
    // has counted. The login below must still bring the xuid.
    OnServer("ann", [](Player& ann) { ann.All<Standin::NumberedCall>().push_back({"queryXUserId", 1'000'000}); });
    std::string xuid;  // told to a device that has made fewer calls
    // Calls the login directly and not through the form, so the run ends with the account changed
    // but nothing wiped. The next start has to cope with that state.
    LoginHelper::login(id, password, [&](const auto& answer) { xuid = answer.getXuid(); }, fail);
    WaitUntil("the account is here", [&] { return Identity::Current().uuid == "ann" && !xuid.empty(); });
  });
  StartAtTitle();
  SeeThatAnnLogsIn();
}

TEST_F(TakeOverWalk, ALinkedNetworkBringsTheAccountAndAnUnlinkedOneIsNamed) {
  EarlierRunOf("ann", [&] {
    Start("TransferSetting");
    // Button 0 links Twitter and button 2 links Google. Since 0 is unlinked again, below it is the
    // network without game data, and 2 the one that brings the account.
    TapAll({"snsRegisterButtons#0", "okBtn", "snsRegisterButtons#2", "okBtn"});
    SeeText("snsDescription", "Connected with Twitter, Google.");
    TapAll({"snsUnregisterButtons#0", "okBtn", "okBtn"});
    SeeText("snsDescription", "Connected with Google.");
  });
  AsBobOpen("takeOverFromSnsButton");
  OnServer([](Player& bob) { bob.world.Delete(bob); });  // who has no account any more can take one over, too
  // Moving is not offered before a network login has worked; the two failed ones below must not
  // open it either.
  EXPECT_FALSE(CanTap("goToMigrationButton"));
  server.faults.Add({.path = "*/socialLogin", .errorCode = 1100});
  Tap("snsButtons#2");
  SeeThatBobStays("CommonOKPopup");
  server.faults.Add({.path = "*/socialLogin", .delivery = Delivery::CutInTheMiddle});
  Tap("snsButtons#2");
  SeeThatBobStays("CommonOKPopup");
  EXPECT_FALSE(CanTap("goToMigrationButton"));

  Tap("snsButtons#0");
  SeeWords("to move your game data");  // it once said that this had been done
  TapAll({"okBtn", "goToMigrationButton"});
  SeeWords("No game data is linked to this Twitter account.");
  SeeThatBobStays("TransferFailedPopup");

  // A good login with the linked network, followed by a failed one with the other. The failure
  // must not replace the first, or the move would look for data where there is none.
  TapAll({"snsButtons#2", "okBtn"});
  server.faults.Add({.path = "*/socialLogin", .errorCode = 1100});
  TapAll({"snsButtons#0", "okBtn"});  // given up, so it is still the other one
  server.faults.Add({.path = "*/verifyMigration3rdPartyUserAccount", .delivery = Delivery::CutInTheMiddle});
  Tap("goToMigrationButton");
  SeeWords("check the ID, the password and your connection");
  SeeThatBobStays("TransferFailedPopup");
  TapAndGoOn("goToMigrationButton");
  // Asked while the move is still under way: a second tap must not be able to start another.
  EXPECT_FALSE(CanTap("goToMigrationButton"));
  SeePopup("TransferResultPopup");
  SeeWords("Your game data has been moved.");
  // Looks for a name ending in "oken", so with a large or a small T, then a colon or an equals
  // sign and 32 hex digits, with or without quotes around them. No such value may stand in the
  // logs.
  const Regex token(R"(oken"?[:=] ?"?[0-9a-f]{32})");
  EXPECT_FALSE(token.IsMatch(Logs()));
  Tap("okBtn");
  SeeThatAnnLogsIn();
}

TEST_F(TakeOverWalk, TheFormSaysWhatIsWrongUnderItsFields) {
  LocalizationManager::SetLanguage(LanguageType::TH);
  // Has to follow the change of language, so that the texts loaded are those of the new one. The
  // expectations fetch their texts by key and so hold in any language.
  LocalizationManager::LoadTranslateBootDB();
  AsBobOpen("takeOverFromIdButton");
  const auto withLengths = [](int key) { return Format(LocalizationManager::Localize(key), 8, 20); };
  Enter("", "short");
  SeeText("idRow/errorText", LocalizationManager::Localize(20819));
  // An empty id is reported alone; the password, though too short, is not marked yet.
  SeeNo("passwordRow/errorText");
  // This id and the next are both eight characters long and differ in the last one alone. A letter
  // there passes and a dash does not, so the length is not the whole rule.
  Enter("#-#-#-#a", "short");
  SeeNo("idRow/errorText");
  Enter("#-#-#-#-", "short");
  SeeText("idRow/errorText", withLengths(20821));
  SeeText("passwordRow/errorText", withLengths(20820));
  // An empty password is not stopped at the form and ends in the failure popup.
  Enter("abcdefgh", "");
  SeePopup("TransferFailedPopup");
}

TEST_F(TakeOverWalk, WhereRegionsHaveServersOfTheirOwnTheFirstPanelLeadsToBothForms) {
  StartAtTitle();
  // The title stores the status itself when its answer arrives. Setting it to 0 any earlier could
  // be overwritten by that answer.
  WaitUntil("the title has asked what is published", [] { return Preferences::Has("Server#Migration#Status"); });
  Preferences::SetInt("Server#Migration#Status", 0);
  TapAll({"takeOverFromIdButton", "okBtn"});
  SeePopup("TransferInputPopup");
  TapAll({"closeButton", "takeOverFromSnsButton", "okBtn", "snsButtons#0", "okBtn"});
  // Here a network login is not enough: the button stays shut until a server has been chosen as
  // well.
  EXPECT_FALSE(CanTap("goToMigrationButton"));
  TapAll({"selectServerField/selectServerButton", "serverSelectButtons#1", "OkButton"});
  EXPECT_TRUE(CanTap("goToMigrationButton"));
}

TEST_F(TakeOverWalk, AFormThatClosesGivesTheStoredRegionBack) {
  // Compares the app id in use now with that of the Asian deployment, so it tells the region that
  // is in force and not just the one the form shows.
  const auto isAsia = [&] {
    return Config::EnvironmentDefine::Instance().partnerAppId == server.Deployment().ap.partnerAppId;
  };
  AsBobOpen("takeOverFromIdButton");
  PressBack();
  for (const char* way : {"takeOverFromIdButton", "takeOverFromSnsButton"}) {
    // Opened by name, as this popup is not reached through the buttons that the other tests use.
    // Its forms start with Asia in force, and leaving them must undo that.
    BaseController::Instance()->OnShowPopup("TransferSelectPopupForAP");
    TapAll({way, "okBtn"});
    SeeText("selectServerButton", "Asia");
    EXPECT_TRUE(isAsia());
    PressBack();
    EXPECT_FALSE(isAsia());
  }

  // With this status the form starts without a server, so the field is reported as missing. The
  // choice takes effect as soon as it is confirmed, and going back has to undo it too.
  Preferences::SetInt("Server#Migration#Status", 0);
  TapAll({"dataTakeOverButton", "takeOverFromIdButton", "okBtn"});
  Enter("abcdefgh", "");
  SeeText("serverInputField/errorText", "* This field is required.");
  TapAll({"selectServerButton", "serverSelectButtons#0", "OkButton"});
  EXPECT_TRUE(isAsia());
  PressBack();
  EXPECT_FALSE(isAsia());
}

}  // namespace
}  // namespace Play
