#include "standin/server/PartnerService.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/data/Bytes.h"
#include "engine/data/RecordJson.h"
#include "standin/player/FirstRun.h"
#include "standin/server/PartnerOperation.h"
#include "standin/server/SentTexts.h"
#include "standin/server/SigningKey.h"

namespace Standin {

using namespace Engine;

namespace {

constexpr int noSuchOperation = 0, missingParameter = 2, invalidSignature = 4, unknownApp = 10, migratedDevice = 20;

// An installation begins with this: it brings its id and the key that signs all of its calls from then on.
constexpr const char* firstOperation = "payment_initialized";
const PartnerOperation authorize(firstOperation, [](const Json& request, Player& player) {
  Account& account = player.account;
  const std::string& key = request["signingKey"].Text();
  if (account.uuid.empty() || key.empty()) throw ApiError(missingParameter);
  if (account.signingKey.empty()) {
    account.signingKey = key;
    BeginCounting(player);
  }
  if (std::ranges::count(account.formerSigningKeys, key)) throw ApiError(migratedDevice, "The account has moved on");
  if (!IsKeyOf(account, key)) throw ApiError(invalidSignature);
  return Json::Object({{"lastNumber", LastNumberOf(player)}});
});

// An installation that came here from another device gets a key of this one.
const PartnerOperation updateUserToken("updateUserToken", [](const Json& request, Player& player) {
  if (!IsKeyOf(player.account, request["signingKey"].Text())) throw ApiError(invalidSignature);
  player.account.nextSigningKey = request["newSigningKey"].Text();
  return Json::Object({{"lastNumber", LastNumberOf(player)}});
});

const PartnerOperation queryUserId("queryXUserId", [](const Json&, Player& player) {
  return Json::Object({{"x_uid", std::to_string(player.account.userId)}});
});

// Every installation has had its number since it was first seen.
const PartnerOperation registerUserId("registerXUserID", [](const Json& request, Player& player) -> Json {
  constexpr int hasThisNumber = 4002, hasOtherNumber = 4003;
  const bool isSame = request["x_uid"].Text() == std::to_string(player.account.userId);
  throw ApiError(isSame ? hasThisNumber : hasOtherNumber, "The installation has its number");
});

// The line stands in the log of requests.
const PartnerOperation sendLog("sendLogOnce", [](const Json&, Player&) { return Json::Object(); });

const PartnerOperation updateKeywords("keywordfilter_updateKeywordList", [](const Json&, Player& player) {
  return Json::Object({{"restrictions", player.account.isMuted ? Json::Array({"chat"}) : Json::Array()}});
});

// One word is forbidden, so that screens can be seen refusing it.
const PartnerOperation filter("keywordfilter_filter", [](const Json& request, Player&) {
  constexpr int forbidden = 0, clean = 2;
  const bool isBad = request["text"].Text().find("ngword") != std::string::npos;
  return Json::Object({{"filter_status", isBad ? forbidden : clean}});
});

}  // namespace

// Made-up installations would fill the world. So an hour brings only so many players, and whoever hasn't logged in by
// the end of the next one goes again.
struct Newcomers {
  int64_t hour = 0;
  std::vector<int> latest, former;  // user ids
};

static Player& TakeIn(World& world, const std::string& uuid) {
  constexpr int busy = 19;
  constexpr size_t most = 5'000;
  auto& [hour, latest, former] = world.Derived<Newcomers>();
  if (const int64_t now = world.Now().Ticks() / TimeSpan::PerHour; std::exchange(hour, now) != now)
    for (const int userId : std::exchange(former, std::exchange(latest, {})))
      if (Player& player = *world.Find(userId); player.account.locale.empty() && player.account.sessionId.empty())
        world.Delete(player);
  if (latest.size() >= most) throw ApiError(busy, "Too many players have come within an hour");
  Player& player = world.FindOrAdd(uuid, !world.config.One<FirstRunSettings>().newPlayersHavePlayedIt);
  latest.push_back(player.account.userId);
  return player;
}

static bool NeedsNoAccount(const std::string& operation) {
  return operation == "socialLogin" || operation == "requestMigration" || operation.starts_with("verifyMigration");
}

HttpAnswer PartnerService::Answer(const HttpRequest& request, int errorCode, LoggedRequest& logged) {
  const std::string operation = request.path.substr(request.path.rfind('/') + 1);
  Json answer;
  try {
    const Json json = JsonFrom(Json::Parse(request.body).value_or(Json()));
    logged.uuid = json["uuid"].Text();
    logged.payload = ToLogText(json);
    if (errorCode) throw ApiError(errorCode, "Refused on demand");
    answer.Set("RESULT", operation.starts_with("keywordfilter_") ? "OK" : "SUCCESS");
    answer.Set("DATA", Run(operation, request, json));
  } catch (const ApiError& error) {
    logged.problem = fmt::format("{} {}", error.code, error.what());
    answer.Set("RESULT", "FAILED");
    answer.Set("DATA", Json::Object({{"code", std::to_string(error.code)}, {"description", error.what()}}));
  }
  return {.headers = {{"Content-Type", "application/json"}}, .body = answer.Write()};
}

Json PartnerService::Run(const std::string& operation, const HttpRequest& request, const Json& json) const {
  const bool isAp = json["appId"].Text() == deployment.ap.partnerAppId;
  const auto& secret = (isAp ? deployment.ap : deployment.us).paymentAppSecret;
  if (request.Header("X-App-Signature") != ToBase64(HmacSha256(secret, request.body)))
    throw ApiError(unknownApp, "The app's signature is wrong");
  const PartnerOperation* found = PartnerOperation::Find(operation);
  if (!found) throw ApiError(noSuchOperation, "There is no such operation");
  const std::string& uuid = json["uuid"].Text();
  Player* player = world.Find(uuid);
  const bool isSigned = player && IsSignedFor(player->account, request);
  if (uuid.empty() || NeedsNoAccount(operation)) {
    Player stranger(world, {}, {});  // the account of who takes one over may have moved on, or been deleted
    return found->run(json, isSigned ? *player : stranger);
  }
  if (operation == firstOperation) return found->run(json, player ? *player : TakeIn(world, uuid));
  if (isSigned) {
    // Who renews the key does so before being told the last number of earlier runs.
    if (operation != "updateUserToken" && !IsNewCall(*player, operation, json["number"].Int64()))
      throw ApiError(invalidSignature, "This call has been made before");
    return found->run(json, *player);
  }
  if (player && IsSignedByFormerDevice(player->account, request))
    throw ApiError(migratedDevice, "The account has moved on");
  throw ApiError(invalidSignature, "The installation's signature is wrong");
}

}  // namespace Standin
