/*
 * Runs the rewarded video of the mission screen. Begin sets up the banner and, when the player
 * returns from the game's own film, claims the reward; otherwise ShowState shows whether a video
 * can be watched, with CountDown ticking until the next one. Offer leads to the question whether
 * to watch. WayBack closes the circle: it opens the missions with playedPV set, which makes the
 * next Begin claim. Both ways to a reward, ClaimReward and OnReward, end in ThankViewer.
 */
#include "game/controller/mission/MissionAdMovie.h"

#include "engine/device/Preferences.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/ad_banner/AdBannerAssetLoader.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/FilmInHistory.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/mission/MissionTopInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/net/ad/AdApi.h"
#include "game/view/mission/MissionScrollViewManager.h"

namespace Varek::Controller::Mission {

using Common::ForgetFilmInHistory;
using Common::ScreenHistory;
using Model::Ad::AdTypes;
using Model::Ad::UserAdDataModelRepository;

namespace {

constexpr TextKey rewardText{20727};
// This only fills in the text of thanks. Changing it doesn't change what the player gets.
constexpr int rewardedCrystals = 5;

// On this device the guides explain the videos once.
constexpr const char* hasBeenExplained = "AD_MOVIE_NAVIGATOR_TALK_00";

// The film and the missions before it: otherwise the way back from the missions would lead to them again.
void LeaveHistory() {
  // The film lies on top, so it has to be tried first. A history ending in MissionTop,
  // TutorialMovie loses both; one that ends in another scene stays as it is.
  for (const auto scene : {SceneType::TutorialMovie, SceneType::MissionTop})
    if (const auto& entries = ScreenHistory::queueDatas(); !entries.empty() && entries.back().scene == NameOf(scene))
      ScreenHistory::RemoveCurrentQueueData();
}

}  // namespace

void MissionAdMovie::Begin(const Ref<View::Mission::MissionScrollViewManager>& missionScrollViewManager,
                           bool playedPV) {
  lists = missionScrollViewManager;
  const bool isAvailable = ContentsBlocker::Instance().IsContentAvailable("AdMovieReward2");
  // The option only governs the button. With it off but the content open, Begin goes on, so a film
  // that was just watched is still claimed.
  lists->SetAdMovieButtonEnableOnDailyMission(isAvailable &&
                                              StoredValueBase::GetValue<AdMovieConfigValue>().adMovieEnabled);
  if (!isAvailable) return;
  if (!playedPV) return ShowState();
  lists->UpdateAdBanner(false, {});
  StartTask(ClaimReward());
}

void MissionAdMovie::ShowState() {
  const auto film = UserAdDataModelRepository::GetByAdType(AdTypes::Mission);
  if (film.CanWatch()) return lists->UpdateAdBanner(false, ServerTime::Now());
  lists->UpdateAdBanner(film.IsReachedLimit(), film.NextEnableTime());
  // ShowState runs again after a failed claim, and a second countdown would draw over the first.
  if (!nextViewingTimer.IsRunning()) nextViewingTimer = KorvoCoroutine::Process(GetObject(), CountDown());
}

Routine MissionAdMovie::CountDown() {
  const auto film = UserAdDataModelRepository::GetByAdType(AdTypes::Mission);
  const auto next = film.NextEnableTime();
  if (!next || *next <= ServerTime::Now()) co_return;  // the day's limit is all that is left to wait for
  // The second passes before the drawing because ShowState has just drawn the same state. The film
  // was read once at the start, so limit and time stay as they were then.
  while (ServerTime::Now() < *next) {
    co_await Seconds(1);
    lists->UpdateAdBanner(film.IsReachedLimit(), next);
  }
  lists->UpdateAdBanner(false, next);
}

Routine MissionAdMovie::ClaimReward() {
  const auto answer =
      co_await Net::Http::Ad::AdApi::GetAchievement(AdTypes::Mission, {}, BaseController::Instance()->ShowErrors());
  if (!answer) co_return ShowState();
  // Comes after the check for an answer: without one, playedPV stays in the history and the reward
  // can be claimed on a later return. A refusal is an answer too and uses it up.
  ForgetFilmInHistory(&MissionTopInitialData::playedPV);
  if (answer->success) co_return ThankViewer();
  Say(answer->message);
  ShowState();
}

void MissionAdMovie::ThankViewer() {
  // Has to stop first, or the next tick would draw the old waiting time over the fresh banner.
  nextViewingTimer.Stop();
  Say(rewardText(rewardedCrystals));
  lists->UpdateAdBanner(false, {});
  onReward();
}

Routine MissionAdMovie::Offer() {
  if (Preferences::GetInt(hasBeenExplained) == 0) {
    const auto navigators = NavigatorTalkControllerExtension::Of(*this);
    if (navigators->Initialize(NavigatorTalkType::Mission, 0)) co_await navigators->WaitEndNavigatorTalk();
    // Set only after the talk has ended, so one that is broken off comes again. If Initialize
    // declines, it is set all the same.
    Preferences::SetInt(hasBeenExplained, 1);
    Preferences::Save();
  }
  const EventMaskCanvasScope mask(MaskType::Scene);  // until the question is there
  const auto banner = co_await AdBannerAssetLoader::LoadBannerSprite(AdType());
  CurrentScreen::ShowPopup("AdMovieShowConfirmPopup", AdMovieShowConfirmPopup::InitialData{banner});
}

std::function<void()> MissionAdMovie::WayBack() const {
  // Captures nothing, so it can still be called when this screen is gone. The history is cleared
  // before the move, while it is still as the film left it.
  return [] {
    LeaveHistory();
    CurrentScreen::GoTo(std::string(NameOf(SceneType::MissionTop)), MissionTopInitialData{.playedPV = true});
  };
}

}  // namespace Varek::Controller::Mission
