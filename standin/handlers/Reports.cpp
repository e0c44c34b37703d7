#include "standin/server/Reports.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "standin/server/OutsideService.h"
#include "standin/shop/Films.h"

namespace Standin {

using Engine::DateTime;
using Engine::Json;
using Engine::ParseInt;

struct CountedInstall {
  std::string device;
  RECORD(CountedInstall, device)
};

struct WatchedVideo {
  std::string userId;
  DateTime day;
  std::string id;
  RECORD(WatchedVideo, userId, day, id)
};

namespace {

// --- Events and reports

constexpr size_t mostKept = 1000;

// The first session of a device is its install, which no campaign has brought about here.
Json AnswerTo(const ReceivedReport& report, World& world) {
  auto& installs = world.shared.All<CountedInstall>();
  const bool isSession = report.service == "attribution" && report.name == "session";
  if (!isSession || std::ranges::count(installs, report.device, &CountedInstall::device)) return Json::Object();
  installs.push_back({report.device});
  return Json::Object({{"attribution", Json::Object({{"network", "Organic"}})}});
}

const ServiceOperation takeReports("reports", [](const Json& request, World& world) {
  auto& kept = world.shared.All<ReceivedReport>();
  Json answers = Json::Object();
  for (const Json& sent : request["reports"].Items()) {
    const ReceivedReport report{sent["id"].Text(), request["device"].Text(), sent["service"].Text(),
                                sent["name"].Text(), sent["values"].Write()};
    if (!std::ranges::count(kept, report.id, &ReceivedReport::id)) kept.push_back(report);
    answers.Set(report.id, AnswerTo(report, world));
  }
  if (kept.size() > mostKept) kept.erase(kept.begin(), kept.end() - mostKept);
  return answers;
});

const ServiceOperation checkAnalytics("analytics/check", [](const Json&, World&) { return Json::Object(); });

// --- Rewarded videos

constexpr const char* placement = "DefaultRewardedVideo";
constexpr const char* sampleVideo = "/resource-files/Android/vuz/RewardedVideo.zid";

bool IsCapped(const Json& viewer, World& world) {
  auto& watched = world.shared.All<WatchedVideo>();
  std::erase_if(watched, [today = world.Now().Date()](const WatchedVideo& video) { return video.day != today; });
  return std::ranges::count(watched, viewer["userId"].Text(), &WatchedVideo::userId) >=
         world.config.One<AdNetworkRules>().dailyCap;
}

const ServiceOperation offer("ads/offer", [](const Json& viewer, World& world) {
  if (viewer["appKey"].Text().empty()) throw ApiError(403, "The app has no key");
  if (IsCapped(viewer, world)) return Json::Object({{"cappedPlacements", Json::Array({placement})}});
  if (!world.config.One<AdNetworkRules>().hasVideos) return Json::Object();
  return Json::Object(
      {{"video", sampleVideo}, {"placement", placement}, {"rewardName", "Reward"}, {"rewardAmount", 1}});
});

const ServiceOperation watched("ads/watched", [](const Json& viewer, World& world) {
  const std::string userId = viewer["userId"].Text(), id = viewer["id"].Text();
  auto& counted = world.shared.All<WatchedVideo>();
  if (std::ranges::count(counted, id, &WatchedVideo::id)) return Json::Object();  // the answer was lost
  counted.push_back({userId, world.Now().Date(), id});
  Player* player = world.Find(ParseInt(userId).value_or(0));
  if (const int type = ParseInt(viewer["serverParameters"]["ad_type"].Text()).value_or(0); player && type > 0)
    CountFilm(*player, static_cast<AdTypes>(type));
  return Json::Object();
});

}  // namespace
}  // namespace Standin
