/*
 * Logs in through the client's own login model against the test server and checks how each login
 * ends for the player. Return puts a known account on this installation, LogIn runs one login on
 * an empty screen and gives its end as a word or as the name of the popup that opened. Identity,
 * BriscUserInfo and the server's world carry over from one login to the next within a test, and
 * many checks rest on that. Further tests move an account between devices and feed login events in
 * by hand.
 */
#include <sys/stat.h>

#include "engine/data/RecordJson.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Stage.h"
#include "framework/game_lib/Initializer.h"
#include "framework/game_lib/migration/MigrationAPI.h"
#include "game/controller/common/BaseController.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/login/LoginModel.h"
#include "game/model/login/LoginOperation.h"
#include "game/view/common/popup/PopupView.h"
#include "partner/Identity.h"
#include "partner/LoginHelper.h"
#include "partner/social_kit/SocialKit.h"
#include "standin/server/SigningKey.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {
namespace {

using namespace Varek;
using namespace HolvetGameLib;

// A screen with nothing of its own. The login needs one to run its task on and to show its popups.
class PlainScreen : public BaseController {};
SCENE("PlainScreen", PlainScreen);

// How a login ends for the player.
constexpr const char *in = "in", *cancelled = "cancelled", *moved = "moved";
// LogIn gives the name of the popup's object, so these have to be spelled as the instances are
// named, with the suffix.
constexpr const char *notice = "CommonOKPopup(Clone)", *ban = "BanPopup(Clone)",
                     *maintenance = "MaintenancePopup(Clone)";

}  // namespace

class LoginTest : public StandinFixture {
 protected:
  LoginTest() {
    Stage::Open();
    const SceneLoad load = SceneManager::Load("PlainScreen", LoadMode::Replace);
    // Waits for Common too, a scene that the load above does not name.
    StepUntil([&] { return load.IsDone() && SceneManager::Get("Common"); });
  }

  // Makes this installation that of a player whom the partner and the game know.
  void Return(const std::string& device = Device::Identifier()) {
    // The same key goes to both sides. Only the device can differ, which makes the folder look
    // like a copy from elsewhere.
    Identity::Keep({.uuid = "ann", .signingKey = "key of ann", .device = device});
    server.Run([](World& world) { world.FindOrAdd("ann").account.signingKey = "key of ann"; });
  }

  // Gives whichever end comes first. The move is told through the callback; otherwise error,
  // cancel and success are asked in this order, and "out" means that none of them holds. A popup
  // is an end as well, since the login may wait there for the player. An empty string means that
  // the wait ran out.
  std::string LogIn() {
    std::string end;
    // The closure has a name because the running coroutine reads its captures from it.
    const auto login = [&]() -> Routine {
      co_await LoginModel::Instance().Login([&] { end = moved; });
      // The callback has set the end already, and the flags below must not replace it.
      if (!end.empty()) co_return;
      const LoginModel& model = LoginModel::Instance();
      end = model.LoginError() ? "error" : model.IsLoginCancel() ? cancelled : model.LoggedIn() ? in : "out";
    };
    const TaskHandle task = BaseController::Instance()->StartTask(login());
    StepUntil([&] {
      // Looks for a popup only while there is no end, so a late one cannot replace what the login
      // has said.
      if (const auto screen = BaseController::Instance(); end.empty() && screen->IsOpenPopup())
        end = screen->GetCurrentPopupView()->GetObject().Name();
      return !end.empty();
    });
    // After a popup the login may still be waiting. It refers to locals of this function, so it
    // must not outlive it.
    task.Stop();
    return end;
  }

  std::vector<std::string> Calls() const {
    std::vector<std::string> paths;
    for (const auto& request : server.requests.All()) paths.push_back(request.path);
    return paths;
  }
};

TEST_F(LoginTest, ANewPlayerGetsAnAccountThatOutlivesEveryWipe) {
  EXPECT_EQ(LogIn(), in);
  EXPECT_EQ(BriscUserInfo::userId, 1u);
  EXPECT_THAT(Calls(), testing::IsSupersetOf({"/partner/payment_initialized", "/partner/queryXUserId", "/api/login"}));

  // The identity must survive the loss of all four folders, so its file has to lie outside them.
  for (const auto folder : {DataFolder::Settings, DataFolder::Db, DataFolder::Files, DataFolder::Bundles})
    DataFolders::Wipe(folder);
  Identity kept;
  std::string error;
  ASSERT_TRUE(FromJson(*Json::Parse(ReadFile(DataFolders::PartnerIdentityFile()).value()), kept, error));
  EXPECT_EQ(kept.uuid, BriscUserInfo::uuid);
  struct stat status{};
  stat(DataFolders::PartnerIdentityFile().c_str(), &status);
  // The mask drops the bits for the kind of file. What remains must let only the owner read and
  // write, as the file holds the signing key.
  EXPECT_EQ(status.st_mode & 0777, 0600u);
}

TEST_F(LoginTest, AReturningPlayerIsTheSameOneAtOnceAgain) {
  // Takes the first user id, so ann gets 2. A login that made a new account instead would show
  // another number.
  server.Run([](World& world) { world.FindOrAdd("somebody else"); });
  Return();
  for (int login = 0; login < 2; login++) {
    EXPECT_EQ(LogIn(), in);
    EXPECT_EQ(BriscUserInfo::userId, 2u);
  }
}

TEST_F(LoginTest, AnInstallationFromAnotherDeviceGetsAKeyOfItsOwn) {
  Return("another device");
  EXPECT_EQ(LogIn(), in);
  EXPECT_EQ(BriscUserInfo::uuid, "ann");
  EXPECT_NE(Identity::Current().signingKey, "key of ann");
  EXPECT_FALSE(Identity::Current().IsOfOtherDevice());
  // The folder was copied from there. That device is told, and so is a third one with another copy.
  for (const std::string& device : {Device::Identifier(), std::string("another device")}) {
    // Both rounds bring back the key that the login above has replaced, once as this device's own
    // and once as a copy from another.
    Identity::Keep({.uuid = "ann", .signingKey = "key of ann", .device = device});
    EXPECT_EQ(LogIn(), moved) << device;
  }
}

// It has made fewer calls than the partner has heard of this account.
TEST_F(LoginTest, TheLoginHelperKnowsTheAccountOnAnotherDevice) {
  Return("another device");
  // The server has heard of call 1000 already, far more than this installation has made, so
  // numbers that begin anew here would lie behind it.
  server.Run([](World& world) { world.Find("ann")->All<NumberedCall>().push_back({"queryXUserId", 1000}); });
  Initializer::Initialize();
  std::string xuid;
  LoginHelper::authorize([&](const Xuid& answer) { xuid = answer.getXuid(); },
                         [&](int code, const std::string&) { xuid = "refused: " + std::to_string(code); });
  ASSERT_TRUE(StepUntil([&] { return !xuid.empty(); }));
  EXPECT_EQ(xuid, "1");
}

TEST_F(LoginTest, EveryRefusalAndFailureHasAnEndAndTheNextLoginWorks) {
  constexpr const char *authorize = "/partner/payment_initialized", *login = "/api/login";
  struct Case {
    Fault fault;
    const char* end;
  };
  // The faults cover error codes, answers that never come and an HTTP status. A failing
  // queryXUserId does not stop the login, so those two cases end inside all the same.
  const Case cases[] = {
      {{.path = authorize, .errorCode = 14}, ban},
      {{.path = authorize, .errorCode = 10006}, notice},
      {{.path = authorize, .errorCode = 99}, cancelled},
      {{.path = authorize, .delivery = HttpAnswer::Delivery::Never}, cancelled},
      {{.path = "/partner/queryXUserId", .times = 2, .errorCode = 3001}, in},
      {{.path = "/partner/queryXUserId", .delivery = HttpAnswer::Delivery::Never}, in},
      {{.path = login, .errorCode = 2002}, maintenance},
      {{.path = login, .errorCode = 10001}, cancelled},
      {{.path = login, .httpStatus = 404}, cancelled},
  };
  Return();
  for (const auto& [fault, end] : cases) {
    server.faults.Add(fault);
    EXPECT_EQ(LogIn(), end) << fault.path << " " << fault.errorCode << " " << fault.httpStatus;
    // LogIn takes an open popup for the end of its own login, so whatever the failed one left has
    // to be closed first. There may be more than one, and the frame lets the closing take effect.
    while (const auto popup = BaseController::Instance()->GetCurrentPopupView()) {
      BaseController::Instance()->OnHidePopupImmediate(popup);
      Engine::Frame::Step(0.1);
    }
    EXPECT_EQ(LogIn(), in);
    EXPECT_EQ(BriscUserInfo::uuid, "ann");
  }
}

// It was overwritten, also when the partner was wrong.
TEST_F(LoginTest, AnAccountWhoseKeyIsRefusedStaysBesideTheNewOne) {
  Return();
  // Read before the login, which moves this file aside when the key is refused.
  const std::string path = DataFolders::PartnerIdentityFile(), old = ReadFile(path).value();
  server.faults.Add({.path = "/partner/payment_initialized", .errorCode = 4});
  EXPECT_EQ(LogIn(), cancelled);
  EXPECT_FALSE(Identity::Current().IsKnown());
  EXPECT_EQ(ReadFile(path + ".broken"), old);
  EXPECT_EQ(LogIn(), in);
  EXPECT_NE(BriscUserInfo::uuid, "ann");
  // The new account is written to the usual path and must leave the copy of the old one alone.
  EXPECT_EQ(ReadFile(path + ".broken"), old);
}

// Links ann's account to a code with a password and to a social account, then takes it over three
// times from an installation that has forgotten who it was. At the end the first identity comes
// back as the old device.
TEST_F(LoginTest, AnAccountMovesToAnotherDeviceAndTheOldOneStartsAnew) {
  const auto fail = [](int code, const std::string& description) { ADD_FAILURE() << code << " " << description; };
  std::string code;
  std::optional<MigrationVerifyResult> account;
  const auto take = [&](const MigrationVerifyResult& result) { account = result; };

  Return();
  ASSERT_EQ(LogIn(), in);
  // Kept to play the old device, after the lost answer and again at the end.
  const Identity old = Identity::Current();
  Payment::requestMigrationCode(0, [&](const std::string& answer) { code = answer; }, fail);
  ASSERT_TRUE(StepUntil([&] { return !code.empty(); }));
  Payment::registerMigrationPassword("open sesame", {}, fail);
  SocialKit::SocialUserAccount social;
  SocialKit::SocialKit::Init();
  SocialKit::SocialKit::Login(SocialKit::Platform::Google, [&](const auto& answer) { social = answer; }, fail);
  ASSERT_TRUE(StepUntil([&] { return !social.userID.empty(); }));
  Payment::registerMigration3rdPartyUserAccount(3, social.userID, social.accessToken, {}, fail);
  // This registration was given no callback for success, so the log of requests has to tell that
  // it arrived.
  ASSERT_TRUE(StepUntil([&] { return !server.requests.All("*3rdPartyUserAccount").empty(); }));

  // Nobody had the account any more when the answer was lost.
  constexpr const char* lost = "lost";
  // Each entry says whether to use the code or the social account, and how the request has to end.
  const std::pair<bool, const char*> takeOvers[] = {{true, lost}, {true, moved}, {false, moved}};
  for (const auto& [isByCode, end] : takeOvers) {
    Identity::Forget();
    if (isByCode)
      Payment::verifyMigrationCode(code, "open sesame", take, fail);
    else
      Payment::verifyMigration3rdPartyUserAccount(3, social.userID, social.accessToken, take, fail);
    ASSERT_TRUE(StepUntil([&] { return account.has_value(); }));
    // Compares pointers, which works because the table holds the very constants named here.
    if (end == lost) server.faults.Add({.path = "*/requestMigration", .delivery = HttpAnswer::Delivery::Never});
    std::string answer;
    Payment::requestMigration(*account, [&] { answer = moved; }, [&](int, const std::string&) { answer = lost; });
    ASSERT_TRUE(StepUntil([&] { return !answer.empty(); }));
    EXPECT_EQ(answer, end);
    // With the answer lost, this device never learned of the move. The old identity must still get
    // in, or nobody would have the account.
    if (end == lost) Identity::Keep(old);
    EXPECT_EQ(LogIn(), in);
    EXPECT_EQ(BriscUserInfo::uuid, "ann");
    // Emptied so that the next round waits for its own verification and not for this one.
    account.reset();
  }

  // The account belongs to the last take-over now. The old device is told so once, and its next
  // login starts a new account.
  Identity::Keep(old);
  EXPECT_EQ(LogIn(), moved);
  EXPECT_EQ(LogIn(), in);
  EXPECT_NE(BriscUserInfo::uuid, "ann");
}

TEST_F(LoginTest, ADeviceIsActiveOnceItHasSaidSo) {
  Return();
  ASSERT_EQ(LogIn(), in);
  std::vector<bool> answers;
  // Asks, claims and asks again. The first answer is no, as a login alone does not make the device
  // active.
  for (const auto call :
       {Payment::requestActiveDeviceInfo, Payment::updateActiveDevice, Payment::requestActiveDeviceInfo}) {
    const size_t before = answers.size();
    call([&](const LinkedDeviceInfo& device) { answers.push_back(device.isActive()); }, {});
    ASSERT_TRUE(StepUntil([&] { return answers.size() > before; }));
  }
  EXPECT_EQ(answers, (std::vector{false, true, true}));
}

TEST_F(LoginTest, OnlyTheMoveOfAKnownAccountCanBeReserved) {
  Return();
  ASSERT_EQ(LogIn(), in);
  for (const std::string source : {"ann", "nobody"}) {
    // Empty until an answer comes, so a refusal can be told from silence.
    std::optional<bool> isReserved;
    Korvo::GameLib::Migration::MigrationAPI::ReserveMigration(
        source, [&] { isReserved = true; }, [&](const auto&) { isReserved = false; });
    ASSERT_TRUE(StepUntil([&] { return isReserved.has_value(); }));
    EXPECT_EQ(isReserved, source == "ann");
  }
}

TEST_F(LoginTest, ContentsAreSwitchedByAWholeLoginOrARefusal) {
  using enum EUserStatus;
  Model::Login::LoginOperation operation({});
  // The events are called directly through the interface, so no server takes part in this.
  GameLib::IGameLibLoginEventHandler& login = operation;
  auto& contents = ContentsBlocker::Instance();
  // The contents count only with both a session and the normal status; either one missing leaves
  // them untouched.
  const std::tuple<EUserStatus, const char*, bool> cases[] = {
      {NormalUserStatus, "session", true}, {NormalUserStatus, "", false}, {NewUserStatus, "session", false}};
  for (const auto& [status, session, isTaken] : cases) {
    // Emptied each time, so that an earlier case cannot answer for this one.
    contents.Initialize("");
    login.OnLoginSuccess({.sessionId = session, .status = status, .contentsBlocker = R"({"Test": true})"});
    EXPECT_EQ(contents.IsContentAvailable("Test"), isTaken);
  }
  // A refusal brings its contents without any session. The last case has left them empty, so they
  // can only come from here.
  login.OnBriscLoginFailure({}, {.contentsBlocker = R"({"Test": true})"});
  EXPECT_TRUE(contents.IsContentAvailable("Test"));
}

TEST_F(LoginTest, ABannedPlayerIsTold) {
  Return();
  server.Run([](World& world) { world.Find("ann")->account.isBanned = true; });
  EXPECT_EQ(LogIn(), ban);
}

TEST_F(LoginTest, TheEndOfTheServiceIsRemembered) {
  Return();
  server.Run([](World& world) { world.Find("ann")->account.isCleared = true; });
  EXPECT_EQ(LogIn(), notice);
  EXPECT_FALSE(BriscUserInfo::HasSessionId());
  // Reads the settings from disk again, so the flag has to be saved and not just held in memory.
  Preferences::Reload();
  EXPECT_EQ(Preferences::GetInt("EndingClearFlag"), 1);
}

}  // namespace Standin
