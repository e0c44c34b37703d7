/*
 * Runs the login from the tap on the title to the first screen, as one coroutine whose steps each
 * need what the one before has fetched. A step that returns false or throws ends the run, and Run
 * then sees to the return to the title. The popups for the legal documents answer through event
 * handlers, which the coroutine notices by way of isAgreeLegalDocument. The user model, the
 * tutorial step and lifeTime are filled on the way and read when the first screen is chosen.
 */
#include "game/controller/login/LoginSequence.h"

#include "common/data/Rdb.h"
#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "game/config/AppConfig.h"
#include "game/config/LoadedConfig.h"
#include "game/config/avatar/AvatarConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/FormerPlayer.h"
#include "game/controller/login/FirstScreen.h"
#include "game/controller/login/LoginProgress.h"
#include "game/controller/login/ServerMigration.h"
#include "game/controller/login/UserSettingsSequence.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/GameContent.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/login/LoginModel.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/net/user/UserApi.h"
#include "game/util/Awaited.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "game/util/url_scheme/UrlSchemeManager.h"
#include "game/view/login/LoginMenuMainView.h"
#include "game/view/login/LoginPopups.h"
#include "partner/Identity.h"

namespace Varek::Controller::Login {

using Config::AppConfig;
using Net::Http::Tutorial::TutorialApi;
using View::Login::TermsPopupView;

namespace {

namespace TextNumber {
constexpr int Moved = 20781, NoBundles = 20784, Error = 20785, LoggedIn = 21654, LoggingIn = 50516, LoginFailed = 90628,
              AccountDamaged = 90631, ConnectionLost = 21182;
}

// Holds the id of the player who last logged in on this device; LoadUser compares it with the new
// one.
constexpr const char* playerIdKey = "PlayerId";

constexpr auto ShowPopup = LoginProgress::ShowPopup;
constexpr auto ShowErrors = LoginProgress::ShowErrors;

// An exception_ptr gives up its message only by being thrown again. It must not be null, which
// LogIn checks before the call.
void LogFailure(const std::exception_ptr& error) {
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& failure) {
    Log::Error("[ERROR] {}", failure.what());
    Log::Error("データを取得できませんでした、回線状況のよい所で云々 && Retry");
  }
}

void RegisterForMessages() {
  const auto registerDevice = [] { AppConfig::InitFCMConfig([](const std::string&) {}); };
  AppConfig::CheckPushNotificationStatus(registerDevice, {}, registerDevice);
}

}  // namespace

void LoginSequence::Start(const Ref<View::Login::LoginMenuMainView>& title, const Ref<FirstScreen>& wayOn) {
  // Set once login and legal documents are done. Nothing in this class sets it back, so taps
  // during the downloads can't start a second run.
  if (isStartDownload) return;
  firstScreen = wayOn;
  loginMenuMainView = title;
  // The old run has to stop first, or two runs would write to the same members.
  loginCoroutine.Stop();
  loginCoroutine = StartTask(Run());
  VarekAdjustHelper::OnLogin();  // counts the tap, whatever becomes of it
}

// A call without an answer ends the way where the answer is needed. Mostly a popup has told the player why.
Routine LoginSequence::Run() {
  // Stays false when a step throws, so that an exception and a refused step end in the same way.
  bool isIn = false;
  try {
    isIn = co_await StartLoginSequence();
  } catch (...) {
    LogCurrentException("LoginSequence");
  }
  // Stands outside the handler above because C++ allows no co_await in a catch block.
  if (!isIn)
    co_await LoginProgress::ReturnToFreshTitle("LoginFailurePopup", LocalizationManager::Localize(TextNumber::Error));
}

// False when the player can't go on from here.
RoutineOf<bool> LoginSequence::StartLoginSequence() {
  Prepare();
  if (!co_await LogIn()) co_return false;
  RegisterForMessages();
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::DownloadUserData);
  // Comes before the player's data is loaded: a closed region or an account that is just being
  // moved ends the login here.
  if (!co_await ServerMigration::ServerMigrationExec()) co_return false;
  co_await LoadUser();
  co_await AgreeToLegalDocuments();
  loginMenuMainView->SupportButtonDisappears();
  // From here on Start ignores taps. Before this point a new tap replaces the run under way.
  isStartDownload = true;
  if (!co_await InitializeAfterLogin()) co_return false;
  loginMenuMainView->SetLogText(LocalizationManager::Localize(TextNumber::LoggedIn));
  if (destination)
    OpenDestination();
  else
    OpenFirstScreen();
  co_return true;
}

void LoginSequence::Prepare() {
  Device::SetNeverSleep(true);
  loginMenuMainView->TopStartDisappears();
  IEventMask::Instance()->SetLoadingText(LocalizationManager::Localize(TextNumber::LoggingIn));
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::Login);
  // The tables are emptied before the cache, so that no copy of a deleted row is left in memory.
  // Both happen before the login, whose answers may fill them again.
  for (const auto* type : GetLocalUserRecordTypes()) Rdb::Instance().DeleteAll(*type);
  Rdb::Instance().ClearRecordCache();
}

// Picks the classes by their names as well as their bases. A class FooRecord derived from
// RecordBase is taken, FooMstRecord is left out, and so is one that derives from
// ExcludeDeleteLocalUserRecord. The search minds upper and lower case, so a new table whose class
// name lacks "Record" keeps its rows from one login to the next.
std::vector<const RecordType*> LoginSequence::GetLocalUserRecordTypes() {
  std::vector<const RecordType*> types;
  for (const auto* type : Records::InNamespace("Varek.Data")) {
    const std::string name = type->Name();
    if (type->DerivesFrom(RecordTypeOf<RecordBase>()) && name.find("Record") != name.npos &&
        name.find("Mst") == name.npos && !type->DerivesFrom(RecordTypeOf<ExcludeDeleteLocalUserRecord>()))
      types.push_back(type);
  }
  return types;
}

// --- Login

// The file stays as it is until the player agrees to a new account.
static RoutineOf<bool> ConfirmIdentity() {
  // An undamaged identity passes without a question. Otherwise OK lets the login go on, while
  // Cancel sends a quit event before Ask turns to the title.
  if (!HolvetGameLib::Identity::IsDamaged()) co_return true;
  co_return co_await LoginProgress::Ask(LocalizationManager::Localize(TextNumber::AccountDamaged),
                                        [] { Input::Handle(QuitEvent()); });
}

RoutineOf<bool> LoginSequence::LogIn() {
  if (!co_await ConfirmIdentity()) co_return false;
  LoginModel& login = LoginModel::Instance();
  // Tries again as long as the connection was lost and the player presses OK. The question is put
  // only after a lost connection. Cancel leaves the loop, and the state of the model from the last
  // attempt decides below.
  do {
    co_await login.Login(Callback<>(this, &LoginSequence::ShowMigratedDevice));
  } while (login.HasLostConnection() &&
           co_await LoginProgress::Ask(LocalizationManager::Localize(TextNumber::ConnectionLost)));
  // An error is looked at before a cancelled login, as it also puts a text on the title and its
  // cause into the log.
  if (login.LoginError()) {
    loginMenuMainView->SetupHostText().SetLogText(LocalizationManager::Localize(TextNumber::LoginFailed));
    LogFailure(login.LoginError());
    co_return false;
  }
  if (login.IsLoginCancel()) Log::Warning("キャンセルされたため、ログインに失敗しています");
  co_return !login.IsLoginCancel();
}

void LoginSequence::ShowMigratedDevice() {
  // Nothing is cleared until the player presses OK; then cache and local notifications go before
  // the title opens anew.
  ShowPopup("LoginFailurePopup", TextNumber::Moved, [] {
    BaseController::Instance()->OnClearCache();
    LocalPushManager::Instance().RemoveAllLocalNotifications();
    CommonUITools::GoToTitle();
  });
}

Routine LoginSequence::LoadUser() {
  (co_await Net::Http::User::UserApi::GetUserData({}, ShowErrors)).EndTaskIfNone();
  userModel = UserModelRepository::GetOwn();
  // Zero stands for no player so far, so a first login forgets nothing. With 5 stored, player 5
  // keeps the local data, while player 8 makes the device forget the former one.
  if (const int last = Preferences::GetInt(playerIdKey); last != 0 && last != userModel->playerId)
    Common::FormerPlayer::Forget();
  Preferences::SetInt(playerIdKey, userModel->playerId);
  // The configuration is fetched after the change of player is dealt with, and it has to be in
  // place before the later steps run.
  const auto config = co_await Net::Http::Config::ConfigApi::GetConfig({}, ShowErrors);
  LoadedConfig::SetLoadedConfig(*config);
}

// --- Legal documents

Routine LoginSequence::AgreeToLegalDocuments() {
  // A tutorial player at step 1 gets the first terms and needs no further question. Players at a
  // later step, or past the tutorial, see a popup only if the server wants a new agreement. For
  // those past the tutorial nextTutorialMstId isn't fetched.
  if (userModel->IsTutorial()) {
    nextTutorialMstId = (co_await TutorialApi::GetNextTutorialMstId({}, ShowErrors))->nextTutorialMstId;
    if (nextTutorialMstId == 1) {
      co_await ShowTerms("TermsPopup", false);
      co_return;
    }
  }
  const auto answer = co_await TutorialApi::IsViewReAgreementLegalDocument({}, ShowErrors);
  if (answer->isViewReAgreementLegalDocument) co_await ShowTerms("ReagreeTermsPopup", true);
}

Routine LoginSequence::ShowTerms(const char* popupName, bool isChanged) {
  // Has to be reset before the popup opens: a true left over from an earlier agreement would end
  // the wait below at once.
  isAgreeLegalDocument = false;
  IEventMask::Instance()->HideAll();
  BaseController::Instance()->OnShowPopup(popupName, TermsPopupView::InitData{isChanged});
  // Ends when EndTerms has hidden the popup; there is no time limit.
  co_await Until([this] { return isAgreeLegalDocument; });
  LoginProgress::Show();
}

void LoginSequence::OnLegalDocumentAgree() {
  TutorialApi::AgreeLegalDocument(Guarded(this,
                                          [this](const auto& answer) {
                                            // Without success the popup stays open and the login
                                            // goes on waiting, so the player can agree again.
                                            if (!answer.success) return;
                                            // Agreeing completes step 1. The number is moved on
                                            // here without asking the server again, and both the
                                            // downloads and the first screen then work with step
                                            // 2.
                                            nextTutorialMstId = 2;
                                            EndTerms();
                                          }),
                                  ShowErrors);
}

// Unlike the first agreement, this leaves the tutorial step as it is.
void LoginSequence::OnLegalDocumentReagree() {
  TutorialApi::ReagreeLegalDocument(Guarded(this, [this](const auto&) { EndTerms(); }), ShowErrors);
}

void LoginSequence::EndTerms() {
  const auto screen = BaseController::Instance();
  // The flag is set only when the popup has gone, so that the login doesn't bring masks and gauge
  // back while it is still closing.
  screen->OnHidePopup(screen->GetCurrentPopupView<TermsPopupView>(), [this] { isAgreeLegalDocument = true; });
}

// --- What the first screen needs

// What fails here is tried again with the next login, and by the shop.
static Routine RestorePurchases() {
  // Success and failure both call onEnd, so a purchase that can't be restored doesn't hold up the
  // login.
  return Util::Finishes(
      [](Util::OnEnd onEnd) { CoinApi::RestoreUncompleteOrder(onEnd, [=](int, const std::string&) { onEnd(); }); });
}

// The order matters: bundles first, then the texts and their tables, then the settings, then the
// remaining downloads. The first step that fails returns false and leaves out the rest, so the
// gauge is filled and URL schemes are enabled only when all have succeeded.
RoutineOf<bool> LoginSequence::InitializeAfterLogin() {
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::InitializeAssetBundle);
  if (!co_await GameContent::SetUpBundles()) {
    LoginProgress::ShowFailure(TextNumber::NoBundles);
    co_return false;
  }
  co_await RestorePurchases();
  // Told to the downloads before their first sequence starts, so that all of them can take the
  // step into account.
  if (userModel->IsTutorial()) downloads->SetTutorialStep(nextTutorialMstId);
  if (!co_await downloads->LocalizeDataSequence()) co_return false;
  co_await LocalizationManager::LoadTranslateAllDB();
  lifeTime = co_await UserSettingsSequence::Run();
  // No value means that the settings couldn't be completed. OpenFirstScreen relies on this check
  // when it reads lifeTime.
  if (!lifeTime) co_return false;
  if (!co_await downloads->ClientResourceManagementSequence()) co_return false;
  if (!co_await downloads->ShowAttentionResourceDownloadPopup()) co_return false;
  if (!co_await downloads->InitTipsSequence()) co_return false;
  if (!co_await downloads->DownloadMstSequence()) co_return false;
  if (!co_await downloads->DownloadResourceFileSequence()) co_return false;
  co_await PreReadSkeletonData();
  LoginProgress::SetGaugeComplete();
  UrlSchemeManager::Instance().Enable();
  co_return true;
}

// Beside the main thread, so that no screen has to read them.
Routine LoginSequence::PreReadSkeletonData() {
  return Util::Finishes([this](Util::OnEnd onEnd) {
    // The names are copied into the task, so the worker never touches this component, which may be
    // gone before the reading ends.
    Background::Run([names = skeletonAssets.Get(), onEnd] {
      for (const std::string& name : names) {
        RigPtr rig = Rig::BuiltIn(name);
        if (rig)
          Log::Debug("Pre-ReadJsonSkeletonData finished {}", name);
        else
          Log::Warning("No rig {} was read", name);
        AvatarConfig::SetSkeletonData(name, AvatarConfig::DefaultScale, std::move(rig));
      }
      // The coroutine has to resume on the main thread, so the end is posted there and not
      // reported from the worker.
      MainThread::Post(onEnd);
    });
  });
}

void LoginSequence::OpenDestination() {
  // Taking the value out empties the static member: it counts for one login, and the next one
  // leads to the usual screen again.
  const auto [scene, data] = *std::exchange(destination, std::nullopt);
  IEventMask::Instance()->HideAll();
  if (!scene.empty()) BaseController::Instance()->OnTransitionSceneStart(scene, data);
}

void LoginSequence::OpenFirstScreen() {
  // A player in the tutorial goes on at the step found during login; nextTutorialMstId is 2 if the
  // terms were accepted just now.
  if (userModel->IsTutorial()) return FirstScreen::OpenTutorialStep(nextTutorialMstId, *userModel);
  firstScreen->Open(loginMenuMainView->GetObject(), *lifeTime);
}

void LoginSequence::OnDownloadSizePopupOkButtonClicked() {
  FirstScreen::TransitionScene(SceneType::TutorialResourceDownload);
}
void LoginSequence::OnDownloadSizePopupCancelButtonClicked() { CommonUITools::GoToTitle(); }

}  // namespace Varek::Controller::Login
