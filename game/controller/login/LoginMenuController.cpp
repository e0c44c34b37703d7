/*
 * Runs the title from the company logo to the player's tap. OnCreate drops what an earlier session
 * left behind, and OnStart begins the preparation, for which the handler of each logo state waits
 * before it acts. The first state starts the sound, the last brings in the menu, and the music
 * waits for that sound task. A tap then arrives as a scene change, which is turned into the login
 * sequence or, once the service or the story has ended, into a popup.
 */
#include "game/controller/login/LoginMenuController.h"

#include "common/data/Rdb.h"
#include "common/storage/StorageManager.h"
#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/device/InputEvents.h"
#include "engine/device/Preferences.h"
#include "engine/motion/Tween.h"
#include "framework/analytics/KorvoFirebaseAnalytics.h"
#include "framework/fcm/KorvoFcm.h"
#include "framework/game_lib/Initializer.h"
#include "framework/http/WWW.h"
#include "framework/http/brisc/CallsUnderWay.h"
#include "game/config/AppConfig.h"
#include "game/config/FPSConfig.h"
#include "game/config/ViewDefine.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/controller/login/PreLoginData.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/GameContent.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/AppSceneManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResolutionManager.h"
#include "game/model/user/UserGameProgressModel.h"
#include "game/net/mst/MstApi.h"
#include "game/util/adjust/VarekAdjust.h"
#include "game/util/url_scheme/UrlSchemeManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "partner/social_kit/SocialKit.h"

namespace Varek::Controller::Login {

using Config::AppConfig;
using Model::QuestOutBattle::QuestMapGroupType;
using Model::User::UserGameProgressModelRepository;

SCENE("Login", Config::FPSConfig);  // first, so that the title has the last word on its own frame rate
SCENE("Login", LoginMenuController);

namespace {

constexpr int titleFrameRate = 30;
constexpr int korea = 410;
constexpr double beforeRating = 0.5, ratingTime = 3.5;  // how long the law wants it to be seen
constexpr double logoTime = 1.8, coverFadeTime = 1;
constexpr const char* reducedLanguages = "PreLoginData#ReduceLanguages";

void StoreReducedLanguages(const std::optional<PreLoginDataValue>& published) {
  // No answer keeps the value stored before the request; an answer that isn't a number stores 0.
  if (published) Preferences::SetInt(reducedLanguages, ParseInt(published->reduceLanguages).value_or(0));
}

}  // namespace

void LoginMenuController::OnCreate() {
  InputSource::SetMultiTouch(false);
  UserAgent::SetProductName(Device::GetApplication().packageName);
  UserAgent::SetBundleVersion(Device::GetApplication().version);
  Time::SetTargetFrameRate(titleFrameRate);
  static bool firstInitComplete = false;
  // The static flag outlives the controller. The exchange returns false only the first time, so
  // coming back to the title doesn't initialize these again.
  if (!std::exchange(firstInitComplete, true)) {
    AppConfig::InitLoginAppConfig();
    HolvetGameLib::SocialKit::SocialKit::Init();
  }
  Manager::Common::AppSceneManager::Init();
  // The title can be reached while requests are still running. Their counts and the calls
  // themselves are dropped here, before a new login starts its own.
  Net::Http::Mst::MstApi::ResetConnectionCount();
  CallsUnderWay::GiveUp();
  AppMsgPackDataApi::ResetConnectionCount();
  MovieResourceManager::Instance().StopAllTasks();  // one that was still being fetched would open here
  UrlSchemeManager::Init();
  BaseController::OnCreate();
  changeLanguageEventHandler->tellsEndOfSupport = false;
  companyLogoParts->animator->GetObject().AddComponent<ControllerFsm>();
}

// The handle is kept because EnterState awaits it.
void LoginMenuController::OnStart() { preparation = StartTask(PrepareTitle()); }

Routine LoginMenuController::PrepareTitle() {
  // After the end of service the published data is not asked for, so the title doesn't wait for an
  // answer.
  if (!DateUtil::IsServerStop()) co_await ReadPublishedData();
  // The original has to be saved before the next call changes the resolution.
  ResolutionManager::SaveOriginalResolution();
  ResolutionManager::SetResolution();
  Protect("freeSpaceMB", [] { Log::Debug("freeSpaceMB = {}", StorageManager::GetFreeDiscSpaceMB()); });
}

// For clients that are not logged in yet.
Routine LoginMenuController::ReadPublishedData() {
  Preferences::SetInt("Server#Migration#Status", 1);
  // A default for the case that the answer holds no data; StoreReducedLanguages overwrites it
  // otherwise.
  Preferences::SetInt(reducedLanguages, 1);
  PreLoginData::GetPreLoginData(Guarded(this, [this](const std::optional<PreLoginDataValue>& published) {
    StoreReducedLanguages(published);
    isFinishGetPreLoginData = true;
  }));
  const double logoEnd = Time::UnscaledNow() + logoTime;
  // An answer after one second ends the wait with no circle shown. One after three seconds has the
  // circle up from 1.8 seconds on. Unscaled time keeps the limit independent of the game's time
  // scale.
  co_await Until([&] { return isFinishGetPreLoginData || Time::UnscaledNow() >= logoEnd; });
  if (isFinishGetPreLoginData) co_return;
  const EventMaskCanvasScope circle(MaskType::Scene);  // nothing else is to be seen while a slow server is waited for
  // Has no time limit: the title goes on only once the callback has set the flag, whether or not
  // data came with it.
  co_await Until([this] { return isFinishGetPreLoginData; });
}

void LoginMenuController::OnEnterState(Animator& animator, const AnimatorStateInfo& state, int layer) {
  // States of other animators are ignored. The name is copied into the task, which may still be
  // waiting when the animator has moved on.
  if (&animator == companyLogoParts->animator.Get()) StartTask(EnterState(state.name));
}

Routine LoginMenuController::EnterState(std::string state) {
  // The animation doesn't stop for the preparation, so a state can be entered too early. Once the
  // preparation is over, this passes straight through.
  co_await preparation;
  if (state == "CompanyLogo") {
    DecideAboutCountry();
    // Started during the logo to use its time; StartLoginTopActive awaits the handle before it
    // plays music.
    soundSetUp = StartTask(InitSound());
  } else if (state == "SelectCountry") {
    topWhiteImage->GetObject().SetActive(false);
    countrySelection->StartSelectCountry(loginMenuMainView->GetObject(), companyLogoParts->animator);
  } else if (state == "CompanyLogoEnd") {
    EndCompanyLogo();
  }
}

void LoginMenuController::DecideAboutCountry() {
  companyLogoParts->animator->SetBool("IsInitialized", countrySelection->TakeOverStored());
  companyLogoParts->animator->SetBool("IsDecided", true);
}

void LoginMenuController::EndCompanyLogo() {
  Korvo::Initializer::TryInitialize();
  countrySelection->End();
  // Read before StartLoginTopActive, which needs it for the look of the menu.
  // OnTransitionSceneStart uses it again at the tap.
  isEndingClear = Preferences::GetInt("EndingClearFlag") == 1;
  StartTask(StartLoginTopActive());
  companyLogoParts->GetObject().SetActive(false);
}

Routine LoginMenuController::InitSound() { return GameContent::SetUpSound(); }

Routine LoginMenuController::StartLoginTopActive() {
  // Only country code 410 sees the rating: half a second of pause and 3.5 seconds of display put
  // the menu off by four seconds.
  if (LocalizationManager::CountryCode() == korea) {
    co_await Seconds(beforeRating);
    splashGameRating->GetObject().SetActive(true);
    co_await Seconds(ratingTime);
    splashGameRating->GetObject().SetActive(false);
  }
  // Fetched before WelcomeNewDevice, which changes the first boot flag and deletes the local
  // tables.
  const auto progress = UserGameProgressModelRepository::Get();
  if (progress.IsFirstBoot()) WelcomeNewDevice();
  loginMenuMainView->TopPartsAppears(progress.QuestMapGroupType(), isEndingClear || DateUtil::IsServerStop());
  // The cover is switched off only when its fade of one second is complete; doing so at once would
  // cut the fade short.
  Tween::Fade(topWhiteImage, 0, coverFadeTime).OnComplete([cover = Ref(&topWhiteImage->GetObject())] {
    cover->SetActive(false);
  });
  loginMenuMainView->SupportButtonAppears();
  AdaptGaugeTo(progress.QuestMapGroupType());
  // The menu is already up by now, so slow sound holds back only the music and the two
  // registrations after it.
  co_await soundSetUp;
  PlayLoginBGM();
  KorvoFcm::Init();
  KorvoFirebaseAnalytics::Instance().Register();
}

// Tables of an earlier installation may have been brought back by a backup of the device.
void LoginMenuController::WelcomeNewDevice() {
  UserGameProgressModelRepository::SetFirstBoot(false);
  Rdb::Instance().DeleteAllLocalDBFile();
  VarekAdjust::OnFirstBoot();
}

void LoginMenuController::AdaptGaugeTo(QuestMapGroupType chapter) {
  const auto masks = EventMaskCanvas::Instance();
  // Real changes the colour of the gauge's number, Selection that of the loading text; other
  // chapters keep both.
  if (chapter == QuestMapGroupType::Real) masks->SetGaugeLoadingNumTextColor(Config::ViewDefine::buttonEnableColor);
  if (chapter == QuestMapGroupType::Selection) masks->SetLoadingTextColor(Config::ViewDefine::buttonEnableColor);
}

void LoginMenuController::PlayLoginBGM() { BgmManager::PlayLogin(); }

void LoginMenuController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  constexpr int serviceEndText = 90612, worldsArePurifiedText = 90632;
  // Checked first, so that a return to the title gets through even while one of the refusals below
  // applies.
  if (sceneName == NameOf(SceneType::Login)) {
    BaseController::OnTransitionSceneStart(sceneName, mode, std::move(callback));
  } else if (DateUtil::IsServerStop()) {
    RefuseTransition(callback);
    OnShowPopup("ServiceEndPopup",
                GeneralPopupView::InitData{.description = LocalizationManager::Localize(serviceEndText)});
  } else if (isEndingClear) {
    RefuseTransition(callback);
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{.description = LocalizationManager::Localize(worldsArePurifiedText),
                                           .okAct = CommonUITools::GoToTitle});
  } else {
    // The requested name is not used: the login sequence gets firstScreen, whose TransitionScene
    // calls the base directly and so doesn't end up here again.
    loginSequence->Start(loginMenuMainView, firstScreen);
  }
}

// Goes to the base directly, because the override above would take this name for a tap and start
// the login.
void LoginMenuController::OnSelectHost() { BaseController::OnTransitionSceneStart("LoginHostSelector"); }

void LoginMenuController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // Comes before the base's part, so that a login still under way doesn't carry on during the
  // change of scene.
  loginSequence->GiveUp();
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::Login
