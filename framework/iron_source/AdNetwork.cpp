/*
 * Keeps asking the server until it offers a video, then shows it over the screen and reports it as
 * watched. Refresh runs KeepAsking, which fills offer and raises isReady; ShowVideo lowers it and
 * runs Show, which goes through Start and Watch and ends in a new Refresh. Watch writes a record
 * of the finished film to disk before TellOfWatched reports it, so Init can take up a report that
 * an earlier run left open.
 */
#include "framework/iron_source/AdNetwork.h"

#include <algorithm>
#include <filesystem>

#include "engine/core/Time.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/config/Deployment.h"
#include "framework/iron_source/RewardedVideoView.h"
#include "framework/services/ServiceCall.h"
#include "partner/Identity.h"

namespace Korvo {
namespace {

constexpr int noVideoError = 1;

// The reference points into the frame of Start, which stops this task before it returns. The
// strings are taken by value because the caller's temporaries are gone while the routine is
// suspended.
Routine Fetch(std::string url, std::string file, bool& isFetched) {
  const ServiceAnswer video = co_await CallService(std::move(url), {});
  isFetched = video && WriteFile(file, video.body);
}

IronSourcePlacement PlacementOf(const Json& offer, const Json& viewer) {
  return {offer["placement"].Text(), offer["rewardName"].Text(), offer["rewardAmount"].Int(),
          viewer["serverParameters"]};
}

}  // namespace

void AdNetwork::Init(const std::string& appKey) {
  viewer.Set("appKey", appKey);
  offer = {};
  SetReady(false);
  const auto watched = Json::Parse(ReadFile(DataFolders::WatchedVideoFile()).value_or(""));
  // A login may run this again while the report is still being sent, and a second task would send
  // the same record twice.
  if (watched && !counting.IsRunning()) counting = KorvoCoroutine::Process(TellOfWatched(*watched));
  Refresh();
}

void AdNetwork::SetServerParameters(const std::map<std::string, std::string>& parameters) {
  Json values = Json::Object();
  for (const auto& [name, value] : parameters) values.Set(name, value);
  viewer.Set("serverParameters", values);
}

void AdNetwork::OnApplicationPause(bool isPaused) {
  // While a view is up, a new answer would replace the offer that Start and Watch still read.
  if (!isPaused && !view) Refresh();
}

bool AdNetwork::IsCapped(const std::string& placementName) const {
  return std::ranges::count(offer["cappedPlacements"].Items(), Json(placementName)) > 0;
}

void AdNetwork::Refresh() {
  asking.Stop();
  asking = KorvoCoroutine::Process(KeepAsking());
}

// Until it has a video again.
Routine AdNetwork::KeepAsking() {
  constexpr double longestPause = 300;
  // Waiting here also means that no new video is offered until the record of the last one is dealt
  // with; there is only one such file.
  co_await counting;  // the last video may have reached the cap
  for (Backoff backoff(longestPause);; co_await backoff.Wait()) {
    offer = (co_await CallService(ServiceUrl("ads/offer"), viewer)).Read();
    SetReady(offer.Has("video"));
    if (isReady) co_return;
  }
}

void AdNetwork::SetReady(bool value) {
  if (std::exchange(isReady, value) != value) listener->OnRewardedVideoAvailabilityChangedEvent(value);
}

void AdNetwork::ShowVideo() {
  if (!isReady) return;
  // After a return from the background a request may be under way although isReady is still true;
  // its answer would replace the offer during the show.
  asking.Stop();
  SetReady(false);
  KorvoCoroutine::Process(Show(), [this] { Refresh(); });
}

Routine AdNetwork::Show() {
  const auto object = SceneObject::Create("RewardedVideo");
  object->KeepAcrossScenes();
  view = object->AddComponent<RewardedVideoView>();
  const std::string file = DataFolders::Path(DataFolder::Files) + "/rewarded_video.webm";
  const bool hasStarted = co_await Start(file);
  if (hasStarted) {
    co_await Watch();
  } else {
    view->failureText->GetObject().SetActive(true);
    co_await Until([this] { return view->IsCloseWanted(); });  // who gave up while it was fetched has said so already
  }
  object->Destroy();
  // Cleared before the events below, so a handler finds IsShowing() false.
  view = nullptr;
  std::error_code ignored;
  std::filesystem::remove(file, ignored);
  if (hasStarted)
    listener->OnRewardedVideoAdClosedEvent();
  else
    listener->OnRewardedVideoAdShowFailedEvent({noVideoError, "The video has not begun"});
}

// The player may give up while it is fetched.
RoutineOf<bool> AdNetwork::Start(std::string file) {
  bool isFetched = false;
  const auto fetching =
      view->StartTask(Fetch(Deployment::Current().servicesServer + offer["video"].Text(), file, isFetched));
  co_await Until([&] { return !fetching.IsRunning() || view->IsCloseWanted(); });
  fetching.Stop();
  if (!isFetched) co_return false;
  view->movie->SetFile(file);
  view->movie->Play();
  co_await Until([this] { return view->movie->GetStatus() != MoviePlayer::Status::Preparing; });
  co_return view->movie->IsBusy();
}

Routine AdNetwork::Watch() {
  view->coverButton->onClick.Add([this] { listener->OnRewardedVideoAdClickedEvent(PlacementOf(offer, viewer)); });
  listener->OnRewardedVideoAdOpenedEvent();
  listener->OnRewardedVideoAdStartedEvent();
  co_await Until([this] { return !view->movie->IsBusy() || view->IsCloseWanted(); });
  // Still busy means that the player closed it early: no end, no record and no reward. A film that
  // ends in the same moment as the close counts as watched.
  if (view->movie->IsBusy()) co_return;
  listener->OnRewardedVideoAdEndedEvent();
  const std::string id = offer["id"].Text();
  // A copy, because viewer may get another user or other parameters before the server answers.
  Json video = viewer;
  video.Set("id", id).Set("signature", HolvetGameLib::Identity::Current().Sign(id)).Set("offer", offer);
  WriteFile(DataFolders::WatchedVideoFile(), video.Write());
  counting = KorvoCoroutine::Process(TellOfWatched(video));
  // The last picture stays until the thanks come, but not for as long as the connection is away.
  const double latest = Time::UnscaledNow() + 5;
  co_await Until([=, this] { return !counting.IsRunning() || view->IsCloseWanted() || Time::UnscaledNow() >= latest; });
}

// The film plays from the disk, so it may end while the connection is away, and the game may end before that is back.
// By its id it counts once.
Routine AdNetwork::TellOfWatched(Json video) {
  constexpr double longestPause = 30;
  ServiceAnswer answer;
  for (Backoff backoff(longestPause);; co_await backoff.Wait()) {
    answer = co_await CallService(ServiceUrl("ads/watched"), video);
    // A refusal ends the attempts as well: the record goes, but no reward is given.
    if (answer || answer.isRefused) break;
  }
  std::error_code ignored;
  std::filesystem::remove(DataFolders::WatchedVideoFile(), ignored);
  // Another account may have come to this device.
  if (answer && video["userId"] == viewer["userId"])
    listener->OnRewardedVideoAdRewardedEvent(PlacementOf(video["offer"], video));
}

}  // namespace Korvo
