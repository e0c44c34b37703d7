/*
 * Tells the player about an event through a web page or through a popup made of a banner, the
 * schedule and the server's answer. Open chooses between them by the map's announceUrl and keeps
 * the schedule's part in questEventTemporaryStoredData, from which Describe goes on to load the
 * rest. The caller's onClosed is handed on to the page or the popup, or run at once when there is
 * nothing to show.
 */
#include "game/controller/quest_event_map/EventPage.h"

#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_event_map/EventPopupData.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/area/QuestScheduleMstModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::QuestEventMap {

using Model::QuestOutBattle::QuestStageMenuModel;

namespace {

constexpr const char* guildEventUrl = "/web/guild_event/top";
constexpr const char* eventPageUrl = "/web/announce/body?userId={}&announceMstId={}&isHideBackButton=1";

// The area handed in comes first, then the menu's own, then the stored selection; anything below 1
// counts as none. With 0 handed in and 1203 on the menu, the schedule of 1203 is read. Without a
// schedule the description stays blank.
EventTemporaryStoredData DescriptionOf(const QuestStageMenuModel& menu, int scheduledAreaMstId) {
  const int shown = menu.varekQuestAreaMstModel.OrBlank().questAreaMstId;
  const int area = scheduledAreaMstId >= 1 ? scheduledAreaMstId
                   : shown >= 1            ? shown
                                           : QuestUserStoredDataModelRepository::Get().questAreaMstId;
  const auto schedule = QuestScheduleMstModelRepository::GetByQuestAreaMstId(area);
  if (!schedule) return {};
  return {{schedule->assetBundleName, schedule->resourceName},
          schedule.RemainTimeText(),
          fmt::format(eventPageUrl, menu.userModel->userId, schedule->announceMstId)};
}

void Run(const Callback<>& callback) {
  if (callback) callback();
}

}  // namespace

// An empty value makes the next Open work the description out from its menu.
void EventPage::SetTemporaryStoredData(std::optional<EventTemporaryStoredData> data) {
  questEventTemporaryStoredData = std::move(data);
}

void EventPage::Open(const QuestStageMenuModel& menu, int lastTime, Callback<> onClosed, int scheduledAreaMstId) {
  const std::string& address = menu.varekQuestMapMstModel->announceUrl;
  if (address.empty()) return Run(onClosed);
  // The address is only a switch here: with this mark in it guildEventUrl is opened, whatever else
  // it holds.
  if (address.find("webView=1") != address.npos) return ShowPage(guildEventUrl, onClosed);
  // Banner and server take a while, and a second press meanwhile must not bring a second popup.
  if (opening.IsRunning()) return;
  if (!questEventTemporaryStoredData) questEventTemporaryStoredData = DescriptionOf(menu, scheduledAreaMstId);
  opening = StartTask(Describe(lastTime, onClosed));
}

Routine EventPage::Describe(int lastTime, Callback<> onClosed) {
  // A copy, since SetTemporaryStoredData may replace the member during the waits below. The names
  // bundle and picture refer into this copy.
  const EventTemporaryStoredData known = *questEventTemporaryStoredData;
  const auto& [bundle, picture] = known.storedSpriteData;
  const SpritePtr banner = co_await BannerAssetLoader::LoadQuestEventBannerSprite(bundle, picture);
  // Without the description there is nothing more to see for who has come for it alone. For others the screen stays.
  ApiErrors leave;
  // For a caller that waits, the error popup takes over onClosed, so a failed request leads on as
  // well.
  if (onClosed)
    leave = [onClosed](const std::vector<BriscResError>& errors) {
      BaseController::Instance()->OnShowErrorPopup(errors, onClosed);
    };
  const auto event = co_await GuildApi::GetGuildEventData({lastTime}, {}, leave);
  if (!event) co_return;
  BaseController::Instance()->OnShowPopup(
      EventPopupData::PopupName, EventPopupData{.assetBannerSprite = banner,
                                                .eventRemainTime = known.storedRemainTimeText,
                                                .announceMstId = event->howToPlayAnnounceMstId,
                                                .pointItemTextType = PointItemTextType(event->pointItemTextType),
                                                .enableGuildRewardText = event->isGuildRewardText,
                                                .eventData = {*event},
                                                .action = onClosed,
                                                .lastTime = lastTime,
                                                .assetName = bundle,
                                                .resourceName = picture});
}

void EventPage::ShowPage(const std::string& url, Callback<> onClosed) {
  if (url.empty()) return Run(onClosed);
  BaseController::Instance()->OnShowWebView(
      BaseController::webViewPopupName,
      {.url = url, .closeAction = onClosed, .yesButtonText = "はい", .noButtonText = "いいえ"});
}

void EventPage::OnClickGuildButton() { BaseController::Instance()->OnTransitionSceneStart(SceneType::GuildTop); }

}  // namespace Varek::Controller::QuestEventMap
