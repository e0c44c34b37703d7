/*
 * Puts wall banners up one after another, and turns a tap on a banner of any kind into a screen
 * change, a web view, a settings page or a logged notice. ShowWallBanner sorts and filters the
 * list; Show puts up one popup, keeps it in wallBanner and holds the loop until the screen is
 * undisturbed again. OnBanner asks LinkOf for a plain screen link first and goes by type only when
 * there is none. Names that the server sends with a banner are resolved in FollowByName and
 * OpenScene.
 */
#include "game/controller/my_page/HomeBanners.h"

#include "engine/core/Log.h"
#include "framework/adjust/KorvoAdjust.h"
#include "framework/fcm/KorvoFcm.h"
#include "framework/sns/KorvoSNS.h"
#include "game/controller/common/screen/ScreenLinks.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/controller/shop/ShopTransitions.h"
#include "game/data/my_page/GreetingValues.h"
#include "game/event_handler/bbs/BbsInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/area/QuestScheduleMstModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/user/UserApi.h"
#include "game/view/my_page/popup/WallBannerPopups.h"

namespace Varek::Controller::MyPage {

using Net::Http::User::UserApi;
using Net::Http::User::UserNativeActionType;
using View::MyPage::HomeRewardWallBannerPopup;
using View::MyPage::WallBannerPopup;

namespace {

// Forgets a time of hiding that is over.
bool TakeIfDue(const BannerDataModel& banner, DateTime japanNow) {
  // A banner in the once-shown list is out before the stored times are even looked at.
  if (std::ranges::count(WallBannerPopup::onceShowedList, banner->bannerMstId)) return false;
  auto status = StoredValueBase::GetValue<WallBannerStatusValue>();
  const auto hidden = status.dontShowTodayDic.find(banner->bannerMstId);
  if (hidden == status.dontShowTodayDic.end()) return true;
  // A HomeReward banner with a stored entry stays hidden even after that time, and keeps its
  // entry. Other kinds are due from the stored moment on: hidden until 05:00, a banner is held
  // back at 04:59 and comes at 05:00.
  if (banner.Type() == BannerType::HomeReward || japanNow < hidden->second) return false;
  // The entry is erased from a local copy, so it is gone for good only once SetValue has written
  // the copy back.
  status.dontShowTodayDic.erase(hidden);
  StoredValueBase::SetValue(status);
  return true;
}

// For the kinds that do nothing but open a screen.
std::optional<ScreenLink> LinkOf(const BannerDataModel& banner) {
  using enum BannerType;
  // An empty result isn't an error: it tells OnBanner to deal with the banner by its type.
  switch (banner.Type()) {
    case GvgEvent: return ScreenLink{SceneType::GvgEventTop};
    case Mission: return ScreenLink::Mission(banner->objectId);
    case Gacha:
    case LoopGacha:
      return ScreenLink{SceneType::GachaAnimation, GachaAnimationInitialData{banner->objectId, banner->bannerMstId}};
    case Medal: return ScreenLink{SceneType::MedalTradeTop};
    case GuildBoxGacha: return ScreenLink{SceneType::GuildBoxGachaTop};
    case ShootingGacha: return ScreenLink{SceneType::ShootingGachaTop};
    case BeginnerGacha:
    case RecycleGacha: return ScreenLink::GachaBanner(banner->bannerMstId);
    // A wall banner shares the crystal shop link when its scene name is RoyalUserService. With
    // another name it gets no link here and ends up in FollowByName.
    case WallBanner:
      if (banner->transitionSceneName != "RoyalUserService") return {};
      [[fallthrough]];
    case RoyalUserService: return ScreenLink::CrystalShop(static_cast<int>(CrystalShopType::royalUserServiceType));
    case GvgTournamentTop: return ScreenLink{SceneType::GvgTournamentTop};
    case GvgTournamentMainTop: return ScreenLink{SceneType::GvgTournamentMainTop};
    case GvgColosseumSpecialEvent: return ScreenLink{SceneType::GvgColosseumSpecialEventTop};
    case DrellShootingGacha: return ScreenLink{SceneType::DrellShootingGachaTop};
    default: return {};
  }
}

// A banner may be for the time after its event.
void OpenEvent(const BannerDataModel& banner) {
  using Quests = QuestOutBattleControllerExtension;
  const int area = banner->objectId;
  // Without "lastTime=1" in the name the area opens at once. With it, the area opens only if its
  // schedule is found and its end has been reached; until then the tap does nothing.
  if (banner->transitionSceneName.find("lastTime=1") == std::string::npos)
    return Quests::TransitionToQuestStageMenuSceneFromMyPageBanner(area);
  const auto schedule = Model::QuestOutBattle::QuestScheduleMstModelRepository::GetByQuestAreaMstId(area);
  if (schedule && schedule.EndDate() <= ServerTime::Now())
    Quests::TransitionToQuestStageMenuSceneFromMyPageBanner(area, 1);
}

void OpenOfficialPage() {
  if (LocalizationManager::Language() == LanguageType::KR)
    KorvoSNS::OpenTwitterOfficialPage();
  else
    KorvoSNS::OpenFacebookOfficialPage();
}

BbsThreadListInitialData BoardOfGuilds() {
  // While this content is blocked, both the category and the tab fall back to Reserved, so the two
  // must be kept in step.
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockBbsRepair))
    return {BbsThreadCategoryType::Reserved, BbsTabViewType::Reserved};
  return {BbsThreadCategoryType::GuildRecruit, BbsTabViewType::GuildRecruit};
}

Routine OpenGuildOnceReleased(ApiErrors onError) {
  // The release is asked for at the time of the tap. Without an answer, or before the guild is
  // released, the player stays where they are.
  const auto progress = co_await UserMiniTutorialDataModelRepository::GetData(std::move(onError));
  if (progress && progress->HasGuildReleased()) GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild();
}

}  // namespace

// --- Wall banners

Routine HomeBanners::ShowWallBanner(std::vector<BannerDataModel> banners) {
  // Taken once, before the first popup, so the whole list is judged by the same moment however
  // long the player leaves a banner open.
  const DateTime now = ServerTime::JstNow();
  // The sort is stable, so equal priorities keep the order in which they came: 5, 9, 5 is shown as
  // 9, then the first 5, then the second.
  std::ranges::stable_sort(banners, std::greater(), [](const auto& banner) { return banner->priority; });
  for (const auto& banner : banners)
    if (TakeIfDue(banner, now)) co_await Show(banner);
}

Routine HomeBanners::Show(BannerDataModel banner) {
  const MyPageDataModel& information = *Home().myPageDataModel;
  WallBannerPopup::InitialData data{.bannerDataModel = banner, .refreshTime = information.refreshTime};
  // A text is optional: without an entry for this banner, data.text keeps its default.
  const auto text =
      std::ranges::find(information.wallBannerTextList, banner->bannerMstId, &WallBannerText::bannerMstId);
  if (text != information.wallBannerTextList.end()) data.text = *text;

  IEventMask::Instance()->HideLoadingCircle();
  Home().OnShowPopup(
      banner.Type() == BannerType::HomeReward ? HomeRewardWallBannerPopup::PopupName : WallBannerPopup::PopupName,
      data);
  // One lookup serves both popup names. It has to come before the wait, because CloseWallBanner
  // can only hide what wallBanner holds while the popup is up.
  wallBanner = Home().popupParts->GetComponentInChildren<View::MyPage::BaseWallBannerPopup>();
  // This wait is what keeps ShowWallBanner from laying the next banner over this one.
  co_await Home().UntilUndisturbed();
}

void HomeBanners::CloseWallBanner() {
  // The exchange empties wallBanner before the hiding starts, so a second call finds nothing to
  // close. That lets several paths call this without asking whether a banner is up.
  if (wallBanner) Home().OnHidePopup(std::exchange(wallBanner, {}));
}

void HomeBanners::CancelWallBanner() {
  CloseWallBanner();
  // Reports 0 for the same action that OpenSettings reports with 1.
  if (Home().isPushNotificationBannerShowed)
    UserApi::SetUserNativeActionToPot(UserNativeActionType::PushNotificationConfigTransation, 0);
}

// --- Where banners lead

void HomeBanners::OnBanner(const BannerDataModel& banner) {
  using enum BannerType;
  // This comes before the switch, so a wall banner for the crystal shop never reaches
  // FollowByName.
  if (const auto link = LinkOf(banner)) return link->Open(BaseController::TransitionTime);
  switch (banner.Type()) {
    case Quest: return OpenEvent(banner);
    case Campaign:
    case Notice:
    case WallBanner:
    case HomeReward: return FollowByName(banner);
    case Http: return Home().OnOpenUrl(banner->transitionSceneName);
    case PushNotificationSetup:
    case IdfaSetup: return OpenSettings(banner.Type());
    case SwitchableBackgroundTutorial: Home().myPageFadeView->SetMyPageUiFadeOutImmediately(); return CloseWallBanner();
    // A kind without a route is only logged; a popup that is up stays up.
    default: Log::Debug("バナータイプが不明：{}", NameOf(banner.Type()));
  }
}

void HomeBanners::FollowByName(const BannerDataModel& banner) {
  using enum BannerType;
  const std::string& name = banner->transitionSceneName;
  const BannerType type = banner.Type();
  if (type == Notice && name == "BannerApp") return OpenOfficialPage();
  // Only these two kinds may name a screen. When the name is no screen, the checks below still get
  // their turn.
  if ((type == Campaign || type == WallBanner) && OpenScene(name)) return;
  // A notice shows its announcement unless its name is Community. A wall banner or home reward
  // does so only for the name Announce, and a campaign never does.
  if (type == Notice ? name != "Community" : type != Campaign && name == "Announce") return ShowAnnouncement(banner);
  if (type == WallBanner) Log::Error("WallBannerに想定されないデータが設定されています TransitionSceneName = {}", name);
}

bool HomeBanners::OpenScene(const std::string& sceneName) {
  const auto scene = ValueOf<SceneType>(sceneName);
  if (!scene) return false;
  switch (*scene) {
    case SceneType::BbsThreadList: Home().OnTransitionSceneStart(sceneName, BoardOfGuilds()); break;
    // The guild and shop routes run on as tasks, so the result true means that the name is known,
    // not that a screen has opened.
    case SceneType::GuildTop: StartTask(OpenGuildOnceReleased(ShowErrors())); break;
    case SceneType::ItemShopMain: StartTask(ShopTransitions::ToItemShop()); break;
    default: Home().OnTransitionSceneStart(*scene);
  }
  return true;
}

void HomeBanners::ShowAnnouncement(const BannerDataModel& banner) {
  // Closing the web view also closes the wall banner that led to it; if there was none,
  // CloseWallBanner does nothing.
  Home().OnShowWebView(BaseController::webViewPopupName, {.url = AnnouncementUrl(banner->objectId),
                                                          .closeAction = {this, &HomeBanners::CloseWallBanner}});
}

void HomeBanners::OpenSettings(BannerType type) {
  using enum UserNativeActionType;
  const bool isAboutNotifications = type == BannerType::PushNotificationSetup;
  CloseWallBanner();
  if (isAboutNotifications)
    KorvoFcm::OpenAppSettings();
  else
    KorvoAdjust::OpenAppSettings();
  UserApi::SetUserNativeActionToPot(isAboutNotifications ? PushNotificationConfigTransation : IdfaConfigTransation, 1);
}

}  // namespace Varek::Controller::MyPage
