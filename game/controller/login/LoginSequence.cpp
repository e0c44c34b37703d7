#include "game/controller/login/LoginSequence.h"

#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "game/config/AppConfig.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/global/CommonUITools.h"
#include "game/global/LocalizationManager.h"
#include "game/manager/asset_bundle/GameContent.h"
#include "game/model/login/LoginModel.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/net/user/UserApi.h"
#include "game/view/common/GeneralPopupView.h"
#include "game/view/common_canvas/EventMaskCanvas.h"
#include "game/view/login/LoginMenuMainView.h"
#include "game/view/login/LoginPopups.h"

namespace Varek::Controller::Login {

using Config::AppConfig;
using Net::Http::Mst::MstApi;
using Net::Http::MstVersion::MstVersionApi;
using Net::Http::Tutorial::TutorialApi;
using View::Login::TermsPopupView;

namespace {

namespace TextKey {
constexpr int Downloading = 197, Moved = 20781, NoBundles = 20784, Error = 20785, ConnectionLost = 21182,
              LoggedIn = 21654, LoggingIn = 50516, LoginFailed = 90628, RegionIsClosed = 90629;
}

void ShowPopup(const char* name, int textKey, Callback<> okAct) {
  EventMaskCanvas::Instance()->HideAll();
  BaseController::Instance()->OnShowPopup(
      name,
      GeneralPopupView::InitData{.description = LocalizationManager::Localize(textKey), .okAct = std::move(okAct)});
}

// What the server refuses for this call alone.
void ShowErrors(const std::vector<BriscResError>& errors) {
  EventMaskCanvas::Instance()->HideAll();
  BaseController::Instance()->OnShowErrorPopup(errors, CommonUITools::GoToTitle);
}

// Popups take masks and gauge away; the way goes on behind them.
void ShowProgress() {
  EventMaskCanvas::Instance()->Show(MaskType::Transition);
  EventMaskCanvas::Instance()->ShowGauge();
}

void SetConnectSequenceGauge(int step) {
  ShowProgress();
  EventMaskCanvas::Instance()->SetGauge(step);
}

void InitializeDownloadSequenceGauge(int64_t tables) {
  const auto masks = EventMaskCanvas::Instance();
  masks->SetLoadingImage(View::CommonCanvas::LoadingImageType::download);
  masks->InitializeGauge(tables);
}

// A download that is over at once doesn't make the words flicker.
Routine ChangeLoadingNormalText() {
  co_await Seconds(1);
  EventMaskCanvas::Instance()->SetLoadingText(LocalizationManager::Localize(TextKey::Downloading));
}

// Of maintenance, for instance, or that the tables have changed again. The popup may be on its way out.
bool IsPlayerBeingTold() {
  return BaseController::Instance()->IsOpenPopup() || EventMaskCanvas::Instance()->CheckIsMask(MaskType::Popup);
}

void LogFailure(const std::exception_ptr& error) {
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& failure) {
    Log::Error("The login has failed: {}", failure.what());
  }
}

void RegisterForMessages() {
  const auto registerDevice = [] { AppConfig::InitFCMConfig([](const std::string&) {}); };
  AppConfig::CheckPushNotificationStatus(registerDevice, {}, registerDevice);
}

}  // namespace

void LoginSequence::Start(const Ref<View::Login::LoginMenuMainView>& title) {
  if (isStartDownload) return;
  loginMenuMainView = title;
  loginCoroutine.Stop();
  loginCoroutine = StartTask(Run());
}

// A call without an answer ends the way where the answer is needed. Mostly a popup has told the player why.
Routine LoginSequence::Run() {
  bool isIn = false;
  try {
    isIn = co_await StartLoginSequence();
  } catch (...) {
    LogCurrentException("LoginSequence");
  }
  if (!isIn) co_await ReturnToFreshTitle();
}

// Most popups lead there by themselves, which ends this task.
Routine LoginSequence::ReturnToFreshTitle() {
  constexpr double popupTime = 1;
  const auto isPopupOpen = [] { return BaseController::Instance()->IsOpenPopup(); };
  co_await NextFrame();
  co_await NextFrame();
  EventMaskCanvas::Instance()->HideGauge();
  if (!isPopupOpen()) ShowPopup("LoginFailurePopup", TextKey::Error, CommonUITools::GoToTitle);
  co_await Until([&] { return !isPopupOpen(); });
  co_await UnscaledSeconds(popupTime);
  CommonUITools::GoToTitle();
}

// False when the player can't go on from here.
RoutineOf<bool> LoginSequence::StartLoginSequence() {
  Prepare();
  if (!co_await LogIn()) co_return false;
  RegisterForMessages();
  SetConnectSequenceGauge(DownloadUserData);
  if (!ServerMigrationExec()) co_return false;
  co_await LoadUser();
  co_await AgreeToLegalDocuments();
  loginMenuMainView->SupportButtonDisappears();
  isStartDownload = true;
  if (!co_await InitializeAfterLogin()) co_return false;
  loginMenuMainView->SetLogText(LocalizationManager::Localize(TextKey::LoggedIn));
  destination ? OpenDestination() : OpenFirstScreen();
  co_return true;
}

void LoginSequence::Prepare() {
  const auto masks = EventMaskCanvas::Instance();
  Device::SetNeverSleep(true);
  loginMenuMainView->TopStartDisappears();
  masks->SetLoadingText(LocalizationManager::Localize(TextKey::LoggingIn));
  masks->SetLoadingImage(View::CommonCanvas::LoadingImageType::connect);
  masks->InitializeGauge(Complete);
  SetConnectSequenceGauge(Login);
  for (const auto* type : GetLocalUserRecordTypes()) Rdb::Instance().DeleteAll(*type);
  Rdb::Instance().ClearRecordCache();
}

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

RoutineOf<bool> LoginSequence::LogIn() {
  LoginModel& login = LoginModel::Instance();
  co_await login.Login(Callback<>(this, &LoginSequence::ShowMigratedDevice));
  if (login.LoginError()) {
    loginMenuMainView->SetupHostText().SetLogText(LocalizationManager::Localize(TextKey::LoginFailed));
    LogFailure(login.LoginError());
    co_return false;
  }
  if (login.IsLoginCancel()) Log::Warning("The login has failed");
  co_return !login.IsLoginCancel();
}

void LoginSequence::ShowMigratedDevice() {
  ShowPopup("LoginFailurePopup", TextKey::Moved, [] {
    BaseController::Instance()->OnClearCache();
    PENDING("takes back the planned notifications");
    CommonUITools::GoToTitle();
  });
}

// False when the account has to move first, or when the player's region has no servers any more.
bool LoginSequence::ServerMigrationExec() {
  const int region = Preferences::GetInt("AccessServerType", static_cast<int>(Config::ServerType::US));
  if (Preferences::GetInt("Server#Migration#Status", 1) != 1) return true;
  if (region == static_cast<int>(Config::ServerType::ASIA)) {
    ShowPopup(BaseController::CommonOKPopupName, TextKey::RegionIsClosed, CommonUITools::GoToTitle);
    return false;
  }
  if (!Preferences::GetText("Server#Migration#Id").empty()) PENDING("moves the account to the new region");
  return true;
}

Routine LoginSequence::LoadUser() {
  (co_await Net::Http::User::UserApi::GetUserData({}, ShowErrors)).EndTaskIfNone();
  userModel = UserModelRepository::GetOwn();
  Preferences::SetInt("PlayerId", userModel->playerId);
  const auto config = co_await Net::Http::Config::ConfigApi::GetConfig({}, ShowErrors);
  LoadedConfig::SetLoadedConfig(*config);
}

// --- Legal documents

Routine LoginSequence::AgreeToLegalDocuments() {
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
  isAgreeLegalDocument = false;
  EventMaskCanvas::Instance()->HideAll();
  BaseController::Instance()->OnShowPopup(popupName, TermsPopupView::InitData{isChanged});
  co_await Until([this] { return isAgreeLegalDocument; });
  ShowProgress();
}

void LoginSequence::OnLegalDocumentAgree() {
  TutorialApi::AgreeLegalDocument(Guarded(this,
                                          [this](const auto& answer) {
                                            if (!answer.success) return;
                                            nextTutorialMstId = 2;
                                            EndTerms();
                                          }),
                                  ShowErrors);
}

void LoginSequence::OnLegalDocumentReagree() {
  TutorialApi::ReagreeLegalDocument(Guarded(this, [this](const auto&) { EndTerms(); }), ShowErrors);
}

void LoginSequence::EndTerms() {
  const auto screen = BaseController::Instance();
  screen->OnHidePopup(screen->GetCurrentPopupView<TermsPopupView>(), [this] { isAgreeLegalDocument = true; });
}

// --- What the first screen needs

// What fails here is tried again with the next login, and by the shop.
static Routine RestorePurchases() {
  const auto isOver = std::make_shared<bool>();
  CoinApi::RestoreUncompleteOrder([=] { *isOver = true; }, [=](int, const std::string&) { *isOver = true; });
  co_await Until([&] { return *isOver; });
}

RoutineOf<bool> LoginSequence::InitializeAfterLogin() {
  SetConnectSequenceGauge(InitializeAssetBundle);
  if (!co_await GameContent::SetUpBundles()) {
    ShowPopup(BaseController::CommonOKPopupName, TextKey::NoBundles, CommonUITools::GoToTitle);
    co_return false;
  }
  co_await RestorePurchases();
  if (!co_await DownloadMstSequence()) co_return false;
  co_await LocalizationManager::LoadTranslateAllDB();
  EventMaskCanvas::Instance()->InitializeGauge(1);
  EventMaskCanvas::Instance()->SetGauge(1);
  co_return true;
}

// Without a table that the device has never held the game can't go on.
RoutineOf<bool> LoginSequence::DownloadMstSequence() {
  while (true) {
    co_await DownloadChangedTables();
    if (MstApi::WasAnyGivenUp() && IsPlayerBeingTold()) co_return false;
    if (MstApi::MissingTables().empty()) co_return true;
    isRetryWanted = false;
    EventMaskCanvas::Instance()->HideAll();
    BaseController::Instance()->OnShowPopup(
        BaseController::CommonQuestionPopupName,
        GeneralPopupView::InitData{.description = LocalizationManager::Localize(TextKey::ConnectionLost),
                                   .okAct = [this] { isRetryWanted = true; },
                                   .cancelAct = CommonUITools::GoToTitle});
    co_await Until([this] { return isRetryWanted; });
  }
}

Routine LoginSequence::DownloadChangedTables() {
  const auto changed = co_await MstVersionApi::CheckMstVersion({}, ShowErrors, true);
  AppConfig::AddApiRequestHeader(AppConfig::ApiRequestHeaderKeyForResuorceMst, changed->lastCreatedTime);
  ShowProgress();
  const auto& tables = changed->mstVersionSummaryList;
  if (tables.empty()) co_return;
  InitializeDownloadSequenceGauge(std::ssize(tables));
  StartTask(ChangeLoadingNormalText());
  MstApi::onFinishGetEachMst = [] { EventMaskCanvas::Instance()->ProgressGauge(); };
  for (const auto& table : tables) MstApi::GetMstList(table.mstTableId, true);
  co_await Until([] { return !MstApi::IsConnection(); });
  MstApi::onFinishGetEachMst = {};
}

void LoginSequence::OpenDestination() {
  const auto [scene, data] = *std::exchange(destination, std::nullopt);
  EventMaskCanvas::Instance()->HideAll();
  if (!scene.empty()) BaseController::Instance()->OnTransitionSceneStart(scene, data);
}

// The player sees that the way has ended well.
void LoginSequence::OpenFirstScreen() {
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage);
}

}  // namespace Varek::Controller::Login
