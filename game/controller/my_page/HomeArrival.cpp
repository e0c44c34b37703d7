/*
 * Greets the player with popups, movies, tutorials and announcements, one after another, and then
 * lets the home screen move in. ExecuteInitialProcess sets the order and sends the greetings
 * through Step; ExecuteInitialProcess2 carries on and ends with MoveIn. Flags in the page's data
 * model, stored values and the static isShowAnnounce keep greetings from coming twice. A movie
 * after the login bonus breaks the run off, and the reload that follows it starts a new one.
 */
#include "game/controller/my_page/HomeArrival.h"

#include <set>

#include "engine/core/Log.h"
#include "game/config/AppConfig.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/push_notification_setup/PushNotificationSetupValue.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/user/UserApi.h"
#include "game/util/Awaited.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/my_page/popup/RoyalUserServiceInfoPopup.h"
#include "game/view/quest_out_battle/party/PendingOrderDetailPopup.h"

namespace Varek::Controller::MyPage {

using Data::PushNotificationSetup::PushNotificationSetupValue;
using EventHandler::GameLibImpl::PendingOrderData;
using EventHandler::GameLibImpl::PurchaseGameLibUnfinishedOrderEventHandler;
using Net::Http::User::UserApi;
using Net::Http::User::UserNativeActionType;
using Util::AskNotificationPermission;
using Util::NotificationPermission;

namespace {

namespace TextNumber {
constexpr int ResumeQuest = 21075, RaidIsLost = 923323, QuestLost = 22987, TooManyPurchases = 52395;
}
constexpr const char* myPageAnnounceUrl = "/web/announce";
constexpr int daysUntilReminder = 3;

// Shows the orders five to a popup and waits after each: 12 orders make popups of 5, 5 and 2. An
// empty list shows nothing, so callers needn't check for one.
Routine ShowPendingOrderProcess(MyPageController& home, bool isFinishedOrder,
                                std::vector<PendingOrderData::Order> orders) {
  constexpr ptrdiff_t pageLength = 5;
  for (auto first = orders.begin(); first != orders.end();) {
    const auto last = first + std::min(pageLength, orders.end() - first);
    // The exchange moves first on to last and hands back the old start, so the popup gets this
    // page and the loop the next.
    home.OnShowPopup("PendingOrderDetailPopup",
                     PendingOrderDetailPopup::Argument{isFinishedOrder, {std::exchange(first, last), last}});
    co_await home.UntilUndisturbed();
  }
}

}  // namespace

Routine HomeArrival::ExecuteInitialProcess(TaskHandle backgroundLoad) {
  using enum LoginMovies::loginMovieType;
  MyPageController& home = Home();
  co_await Step(RemindOfNotifications());
  co_await Step(home.movies->Play(OrderA));
  co_await Step(TellOfPurchases());
  // The id is taken out of the model and 0 left there, so the same talk isn't given again from
  // this data.
  co_await Step(home.tutorials->Talk(std::exchange(home.myPageDataModel->navigatorTalkMstId, 0)));
  co_await Step(home.loginBonus->ExecuteLoginBonusProcess());
  // The movie's callback reloads the home screen, and the steps left over get their turn in that
  // new arrival.
  if (PlaysMovieAfterLoginBonus()) co_return;
  co_await Step(home.tutorials->ExeMinitutorialByType(MiniTutorialType::MypageTutorial));
  co_await Step(NoteNotificationPermission());
  if (home.myPageTutorialType == MyPageTutorialType::None) co_await Step(home.tutorials->ExplainExtraMissions());
  co_await Step(SettleOpenQuest());
  co_await Step(SettleOpenCleaning());
  co_await Step(home.tutorials->ExplainMusic());
  co_await Step(home.tutorials->CheckRiceEventBackgroundMinitutorial(backgroundLoad));
  co_await Step(ShowAnnouncements());
  co_await Step(home.movies->Play(OrderB));
  co_await ExecuteInitialProcess2();
}

// Nothing here returns early, because MoveIn stands at the end and would be missed. What is
// optional is put under a condition instead.
Routine HomeArrival::ExecuteInitialProcess2() {
  MyPageController& home = Home();
  const MyPageDataModel& information = *home.myPageDataModel;
  co_await Step(
      home.banners->ShowWallBanner(BannerDataModelRepository::GetByBannerMstIds(information.wallBannerMstIds)));
  co_await Step(home.solicitations->ExeGuildSolicitationRoutine());
  co_await Step(home.solicitations->ExeColosseumSolicitationRoutine());
  co_await Step(home.solicitations->ExeColosseumComebackSolicitationRoutine());
  AprilFoolControllerExtension::Of(home)->SetupAprilFool(MiniTutorialType::AprilFoolMypage);
  co_await Step(home.extraMissions->SetUp());
  home.Parts().ownEntries->SetRoyalUserButtonView(
      !View::MyPage::RoyalUserServiceInfoPopup::InitialData::Of(information).royalUserServiceInfos.empty());
  if (const auto& season = information.specialBackgroundDustEffectInfo)
    co_await Util::InTime({StartTask(home.backgrounds->ShowSeasonEffect(*season))});
  co_await EndOfFrame();
  home.MoveIn();
}

// A step has the screen to itself, and what goes wrong in it doesn't hold up the next.
Routine HomeArrival::Step(Routine step) {
  co_await Home().UntilUndisturbed();
  try {
    co_await step;
  } catch (...) {
    LogCurrentException("HomeArrival");
  }
  // Popups a step has opened but not waited for are waited for here. It stands after the handler
  // because co_await isn't allowed inside a catch block.
  co_await Home().UntilUndisturbed();
}

// Not a coroutine itself: the popup opens at the call, and what is returned is only the wait for
// it.
Routine HomeArrival::Tell(int textKey) {
  Home().OnShowPopup(BaseController::CommonOKPopupName,
                     GeneralPopupView::InitData{.description = LocalizationManager::Localize(textKey)});
  return Home().UntilUndisturbed();
}

// --- Notifications

Routine HomeArrival::RemindOfNotifications() {
  constexpr auto reminder = MiniTutorialType::PushNotificationSetup;
  if (co_await AskNotificationPermission() != NotificationPermission::Denied) co_return;
  const DateTime now = ServerTime::Now(), denied = StoredValueBase::GetValue<PushNotificationSetupValue>().deniedDate;
  // An empty date means that no refusal has been noted. NoteNotificationPermission writes it later
  // in the arrival, so a refusal noted on Monday at noon brings the reminder from Thursday at
  // noon.
  if (MiniTutorialControllerExtension::hasFinishMiniTutorial(reminder) || denied == DateTime() ||
      now < denied.AddDays(daysUntilReminder))
    co_return;
  const auto banners =
      BannerDataModelRepository::GetBannerDataModelListByType(BannerType::PushNotificationSetup, now, true);
  if (banners.empty()) co_return;
  co_await Home().banners->ShowWallBanner(banners);
  MiniTutorialControllerExtension::FinishMiniTutorialByType(reminder);
  Home().isPushNotificationBannerShowed = true;
}

// The server counts what players answer when the platform asks them.
Routine HomeArrival::NoteNotificationPermission() {
  using enum NotificationPermission;
  // Read before the setup below, which may change it: only a NotChecked that turns into an answer
  // is reported to the server.
  const bool isBeingAsked = co_await AskNotificationPermission() == NotChecked;
  if (isBeingAsked) Config::AppConfig::InitFCMConfig([](const std::string&) {});
  auto setup = StoredValueBase::GetValue<PushNotificationSetupValue>();
  // The first refusal's date stays; a new one at each arrival would keep pushing the reminder
  // three days away.
  if (setup.deniedDate != DateTime()) co_return;
  const auto answer = co_await AskNotificationPermission();
  if (isBeingAsked && answer != NotChecked)
    UserApi::SetUserNativeActionToPot(UserNativeActionType::PushNotificationApply, answer == Permitted);
  if (answer != Denied) co_return;
  setup.deniedDate = ServerTime::Now();
  StoredValueBase::SetValue(setup);
}

// --- What has happened meanwhile

Routine HomeArrival::TellOfPurchases() {
  PurchaseGameLibUnfinishedOrderEventHandler::Instance()->ForgetWhatOrdersBrought();
  if (PendingOrderData::HasFinishedOrders()) {
    co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);  // otherwise the header keeps the old balance
    co_await ShowPendingOrderProcess(Home(), true, PendingOrderData::FlushFinishedOrders());
  }
  co_await ShowPendingOrderProcess(Home(), false, PendingOrderData::FlushUnfinishedOrders());
  if (!PendingOrderData::HasExceededPurchaseCountOrders()) co_return;
  PendingOrderData::FlushExceededPurchaseCountProductIds();
  co_await Tell(TextNumber::TooManyPurchases);
}

// The home screen is loaded anew after each. One without a condition, or without its file, would play every time.
bool HomeArrival::PlaysMovieAfterLoginBonus() {
  constexpr auto occasion = MovieResourceType::afterloginBonus;
  // The set lasts as long as the process, and insert succeeds once for each id. With films 7 and
  // 8, the first arrival plays 7, the arrival after the reload plays 8, and the next gets false
  // and goes on. IsCanPlay comes first, so a film that can't play yet isn't counted as played.
  static auto& played = *new std::set<int>;
  for (const auto& movie : Model::Mst::MovieResourceMstModelRepository::GetWhere(
           [](const auto& row) { return row.type == static_cast<int>(occasion) && row.value == 0; }))
    if (MovieResourceManager::IsCanPlay(movie) && played.insert(movie->movieResourceMstId).second)
      return MovieResourceManager::PlayMovieByMovieResourceId(
          occasion, 0, movie->movieResourceMstId, [] { MyPageController::Reload(MyPageTutorialType::None); });
  return false;
}

Routine HomeArrival::SettleOpenQuest() {
  MyPageDataModel& information = *Home().myPageDataModel;
  // A lost quest is told of once, since the flag is cleared, and it goes before the question about
  // an open one.
  if (std::exchange(information.isLoseQuestExist, false)) co_return co_await Tell(TextNumber::QuestLost);
  if (!information.isQuestOpen) co_return;
  // Starts as false. It is shared, since the popup keeps its own copy of the lambda while this
  // routine must still see whether OK was chosen.
  const auto resumes = std::make_shared<bool>();
  // The move is asked for while the popup is still there, so that no further greeting comes between.
  const auto resume = [=, stage = information.openQuestStageMstId, isRaid = information.isGveQuestOpen] {
    *resumes = true;
    // Keeps ShowAnnouncements from opening its page while the player is on the way to the quest.
    MyPageController::isShowAnnounce = true;
    QuestOutBattleControllerExtension::TransitionToQuestSceneAsRestartFromDisconnect(stage, isRaid);
  };
  std::string question = LocalizationManager::Localize(TextNumber::ResumeQuest);
  if (information.isGveQuestOpen) question += "\n\n" + LocalizationManager::Localize(TextNumber::RaidIsLost);
  Home().OnShowPopup(BaseController::CommonQuestionPopupName,
                     GeneralPopupView::InitData{.description = question, .okAct = resume, .isAndroidBackEnable = true});
  co_await Home().UntilUndisturbed();
  // An end of the popup without okAct counts as a no, and the quest is given up.
  if (!*resumes) co_await RetireQuest();
}

Routine HomeArrival::RetireQuest() {
  const ApiErrors onError = ShowErrors(CommonUITools::GoToTitle);
  // Both calls give up the quest and answer with isRaidBossExist; SpringCamp decides which is
  // used, and the button follows the answer either way.
  const bool isRaidBossExist = ContentsBlocker::Instance().IsContentAvailable("SpringCamp")
                                   ? (co_await QuestBattleApi::UserQuestRetire({}, onError))->isRaidBossExist
                                   : (co_await QuestOutBattleApi::UserQuestRetire({}, onError))->isRaidBossExist;
  Home().Parts().guildEntries->SetRaidAppearButtonView(isRaidBossExist);
}

Routine HomeArrival::SettleOpenCleaning() {
  if (CleaningType(Home().myPageDataModel->cleanInfoData.cleaningType) == CleaningType::playing)
    Home().cleaning->ShowPlayingCleaningPopup();
  co_return;
}

// --- What the game has to announce

Routine HomeArrival::ShowAnnouncements() {
  // An arrival that finds false leaves true and opens the page; later ones that find true stop
  // here, as does one that resumes a quest.
  if (std::exchange(MyPageController::isShowAnnounce, true)) co_return;
  Home().OnShowWebView(BaseController::webViewPopupName, {.url = myPageAnnounceUrl});
}

}  // namespace Varek::Controller::MyPage
