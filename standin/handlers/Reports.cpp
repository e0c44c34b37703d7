/*
 * Stands in for outside services: it takes in reports of events and runs the offers of rewarded
 * videos. Reports and counted installs are shared by the whole world, while the state of the
 * videos belongs to each player. An offer stores an id with the player, and only a report of that
 * same id counts as watched, so the offer has to come first.
 */
#include "standin/server/Reports.h"

#include <algorithm>

#include "engine/data/Bytes.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "standin/server/OutsideService.h"
#include "standin/server/SigningKey.h"
#include "standin/shop/Films.h"

namespace Standin {

using Engine::DateTime;
using Engine::Json;
using Engine::ParseInt;

struct CountedInstall {
  std::string device;
  RECORD(CountedInstall, device)
};

// What the network of rewarded videos keeps for a player.
struct VideoViewer {
  DateTime day;
  int watched{};        // on that day
  std::string offered;  // the id of the video that they may watch next
  RECORD(VideoViewer, day, watched, offered)
};

namespace {

// --- Events and reports

constexpr size_t mostKept = 300, largestKept = 25'000;  // bytes, of which a crash takes 12,000

void KeepNewest(auto& all) {
  // New rows are added at the end, so the oldest stand in front: of 302 rows the first 2 go.
  if (all.size() > mostKept) all.erase(all.begin(), all.end() - mostKept);
}

// The first session of a device is its install, which no campaign has brought about here.
Json AnswerTo(const ReceivedReport& report, World& world) {
  auto& installs = world.shared.All<CountedInstall>();
  const bool isSession = report.service == "attribution" && report.name == "session";
  if (!isSession || std::ranges::count(installs, report.device, &CountedInstall::device)) return Json::Object();
  installs.push_back({report.device});
  // The limit holds for installs too, so a device that 300 newer ones have pushed out would be
  // taken for a new one.
  KeepNewest(installs);
  return Json::Object({{"attribution", Json::Object({{"network", "Organic"}})}});
}

const ServiceOperation takeReports("reports", [](const Json& request, World& world) {
  auto& kept = world.shared.All<ReceivedReport>();
  Json answers = Json::Object();
  for (const Json& sent : request["reports"].Items()) {
    const ReceivedReport report{sent["id"].Text(), request["device"].Text(), sent["service"].Text(),
                                sent["name"].Text(), sent["values"].Write()};
    // Measures the whole report as JSON, not just its values. One that is too large isn't kept,
    // but still gets an empty answer under its id.
    const bool isSmall = Engine::ToJson(report).Write().size() <= largestKept;
    // A report that is sent again is answered again but kept once.
    if (isSmall && !std::ranges::count(kept, report.id, &ReceivedReport::id)) kept.push_back(report);
    answers.Set(report.id, isSmall ? AnswerTo(report, world) : Json::Object());
  }
  KeepNewest(kept);
  return answers;
});

const ServiceOperation checkAnalytics("analytics/check", [](const Json&, World&) { return Json::Object(); });

// --- Rewarded videos

constexpr const char* placement = "DefaultRewardedVideo";
constexpr const char* sampleVideo = "/resource-files/Android/vuz/RewardedVideo.zid";

Player* PlayerOf(const Json& request, World& world) {
  // A missing or unreadable id becomes 0. Callers have to expect that no player is found.
  return world.Find(ParseInt(request["userId"].Text()).value_or(0));
}

const ServiceOperation offer("ads/offer", [](const Json& request, World& world) {
  if (request["appKey"].Text().empty()) throw ApiError(403, "The app has no key");
  const auto& rules = world.config.One<AdNetworkRules>();
  Player* player = PlayerOf(request, world);
  if (!player || !rules.hasVideos) return Json::Object();
  auto& viewer = player->One<VideoViewer>();
  // The count starts anew with the first offer of a day. An id offered the day before stays valid
  // and is offered again.
  if (const DateTime today = world.Now().Date(); viewer.day != today) {
    viewer.day = today;
    viewer.watched = 0;
  }
  if (viewer.watched >= rules.dailyCap) return Json::Object({{"cappedPlacements", Json::Array({placement})}});
  // Asking again without watching brings the same id, so offers can't be collected. Twelve random
  // bytes make 24 hexadecimal digits.
  if (viewer.offered.empty()) viewer.offered = Engine::ToHexadecimal(Engine::RandomBytes(12));
  return Json::Object({{"id", viewer.offered},
                       {"video", sampleVideo},
                       {"placement", placement},
                       {"rewardName", "Reward"},
                       {"rewardAmount", 1}});
});

// Counts what the network has offered, once, and for nobody who can't sign as the player does.
const ServiceOperation watched("ads/watched", [](const Json& request, World& world) {
  Player* player = PlayerOf(request, world);
  if (!player) return Json::Object();
  auto& viewer = player->One<VideoViewer>();
  const std::string id = request["id"].Text();
  const bool isOwn =
      player->account.signingKey.empty() || IsSignedFor(player->account, id, request["signature"].Text());
  // The test for an empty id is needed because offered is empty once a video has been counted, and
  // the two would match.
  if (id.empty() || id != viewer.offered || !isOwn) return Json::Object();
  // Cleared before counting, so the same report sent twice counts once.
  viewer.offered.clear();
  viewer.watched++;
  // Without a type above 0 only the day's count goes up, and no film is counted for the player.
  if (const int type = ParseInt(request["serverParameters"]["ad_type"].Text()).value_or(0); type > 0)
    CountFilm(*player, static_cast<AdTypes>(type));
  return Json::Object();
});

}  // namespace
}  // namespace Standin
