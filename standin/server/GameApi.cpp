#include "standin/server/GameApi.h"

#include <fmt/format.h>

#include "engine/data/Bytes.h"
#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "standin/SampleTexts.h"
#include "standin/Sentences.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/Handler.h"
#include "standin/server/SentTexts.h"
#include "standin/server/SigningKey.h"

namespace Standin {

using namespace Engine;

namespace {

constexpr int masterDataHasChanged = 2003;
// More than a client has under way. Long answers go sooner, as each call compares the player's records.
constexpr size_t mostAnsweredCalls = 32, fewestAnsweredCalls = 5, longestAnswers = 100'000;

// Refuses a call before any handler sees it.
struct HttpError : std::runtime_error {
  HttpError(int status, const std::string& reason) : std::runtime_error(reason), status(status) {}
  int status;
};

std::string Middle(const std::string& text, size_t length) { return text.substr((text.size() - length) / 2, length); }

// The packed payload within a packed envelope.
std::string_view FindPayload(std::string_view packed) {
  PackReader reader(packed);
  const PackToken map = reader.Next();
  for (uint32_t i = 0; i < map.count; i++) {
    const bool isPayload = reader.Next().text == "payload";
    const size_t start = packed.size() - reader.BytesLeft();
    if (!reader.Skip()) break;
    if (isPayload) return packed.substr(start, packed.size() - reader.BytesLeft() - start);
  }
  throw HttpError(400, "The envelope has no payload");
}

std::string PackAnswer(const std::string& payload, const ApiError* error) {
  PackWriter writer;
  writer.Map(4);
  writer.Text("ctag");
  writer.Nil();
  writer.Text("status");
  writer.Signed(0);
  writer.Text("errors");
  writer.Array(error ? 1 : 0);
  if (error) {
    writer.Map(4);
    writer.Text("domain");
    writer.Text("standin");
    writer.Text("code");
    writer.Signed(error->code);
    writer.Text("field");
    writer.Nil();
    writer.Text("reason");
    writer.Text(error->what());
  }
  writer.Text("payload");
  if (payload.empty()) writer.Nil();
  return std::move(writer.bytes) + payload;
}

std::string PackRefusal(const ApiError& refusal, Player& reader, LoggedRequest& logged) {
  logged.problem = fmt::format("{} {}", refusal.code, refusal.what());
  const ApiError told(refusal.code, TextFor(&reader, Sentence(refusal.what())));
  return PackAnswer(refusal.result, &told);
}

// An account that has just come to a device is asked for its country before it logs in there.
bool NeedsNoSession(const std::string& path) {
  return path == "/api/login" || (path.starts_with("/api/login/") && Handler::Find(path)) ||
         path == "/api/user/get_numeric_country_code_by_uuid";
}

// It goes out with the player's next calls, which are thereby told from a repetition of the last.
std::string ActionTokenOf(Player& player) {
  const auto& calls = player.All<AnsweredCall>();
  return player.account.actionToken + (calls.empty() ? "" : "." + std::to_string(calls.back().number));
}
// The answers to a call with an older one are no longer kept, so it would be carried out again.
bool IsActionTokenOf(Player& player, const std::string& token) {
  const auto parts = Split(token, ".");
  const int64_t last = ParseInt64(parts.back()).value_or(0);
  const auto& calls = player.All<AnsweredCall>();
  return parts[0] == player.account.actionToken && (calls.empty() || calls.front().number <= last + 1);
}

void Remember(Player& player, const std::string& digest, const std::string& answer) {
  auto& calls = player.All<AnsweredCall>();
  calls.push_back({calls.empty() ? 1 : calls.back().number + 1, digest, ToBase64(answer)});
  size_t length = 0;
  for (const AnsweredCall& call : calls) length += call.answer.size();
  while (calls.size() > mostAnsweredCalls || (calls.size() > fewestAnsweredCalls && length > longestAnswers)) {
    length -= calls.front().answer.size();
    calls.erase(calls.begin());
  }
}

}  // namespace

GameApi::GameApi(const Korvo::Deployment& deployment, World& world)
    : world(world),
      bodyKey(Middle(ToBase64(Middle(HmacSha256(deployment.hashKey, deployment.hashSalt + deployment.cryptKey), 16)),
                     16)) {}

HttpAnswer GameApi::Answer(const HttpRequest& request, int errorCode, LoggedRequest& logged) try {
  const auto packed = Korvo::BasicCrypto::Decrypt(bodyKey, request.body);
  Korvo::BriscReqContainer<> envelope;
  std::string error;
  if (!packed || !Unpack(*packed, envelope, error)) throw HttpError(400, "The body can't be read: " + error);
  const std::string_view payload = FindPayload(*packed);
  logged.uuid = envelope.uuid.value_or("");
  logged.payload = ToLogText(PackToJson(payload).value_or(Json()));

  Player* player = &Admit(request, envelope);
  const std::string answer = errorCode ? PackRefusal(ApiError(errorCode, "Refused on demand"), *player, logged)
                                       : RunOnce(request, *packed, *player, logged);
  if (Player* now = world.Find(logged.uuid)) player = now;  // the caller may have come to another account
  HttpAnswer sealed = Seal(answer);
  sealed.headers["X-ACTION-TOKEN"] = ActionTokenOf(*player);
  if (player->account.banExpire) sealed.headers["X-BanExpire"] = std::to_string(player->account.banExpire);
  sealed.headers["X-ACTION-FINISHED"] = "1";
  return sealed;
} catch (const HttpError& error) {
  logged.problem = error.what();
  return {.status = error.status};
} catch (const std::exception& error) {
  logged.problem = error.what();
  return {.status = 500};
}

Player& GameApi::Admit(const HttpRequest& request, const Korvo::BriscReqContainer<>& envelope) const {
  Player* player = world.Find(envelope.uuid.value_or(""));
  if (!player) throw HttpError(401, "The partner's service doesn't know the player");
  Account& account = player->account;
  if (!account.signingKey.empty() && !IsSignedFor(account, request)) {
    if (IsSignedByFormerDevice(account, request)) throw HttpError(401, "The account has moved on to another device");
    throw HttpError(403, "The signature is wrong");
  }
  if (NeedsNoSession(request.path)) {
    const auto number = ParseInt64(request.Header("X-call-number")).value_or(0);
    if (!account.signingKey.empty() && !IsNewCall(*player, request.path, number))
      throw HttpError(403, "This call has been made before");
    return *player;
  }
  if (account.sessionId.empty() || envelope.sessionId != account.sessionId) throw HttpError(401, "The session is over");
  if (!IsActionTokenOf(*player, envelope.actionToken.value_or(""))) throw HttpError(403, "The action token is wrong");
  return *player;
}

// A repeated attempt has the very same envelope.
std::string GameApi::RunOnce(const HttpRequest& request, const std::string& envelope, Player& player,
                             LoggedRequest& logged) {
  const std::string digest = ToHexadecimal(Sha256(request.path + '?' + request.query + '\n' + envelope));
  for (const AnsweredCall& call : player.All<AnsweredCall>())
    if (call.digest == digest) return FromBase64(call.answer).value();
  if (!NeedsNoSession(request.path)) NoteAccess(player);
  world.NoteChanges();  // those of others
  std::string answer;
  try {
    answer = PackAnswer(Run(request, FindPayload(envelope), player), nullptr);
  } catch (const ApiError& refusal) {
    answer = PackRefusal(refusal, player, logged);
  }
  Player* caller = world.Find(logged.uuid);
  if (caller && !NeedsNoSession(request.path) && world.NoteChanges()) Remember(*caller, digest, answer);
  return answer;
}

std::string GameApi::Run(const HttpRequest& request, std::string_view payload, Player& player) const {
  const std::string mark = request.Header("X-RESOURCE-MST-VERSION");
  if (!mark.empty() && mark != world.Master().Mark()) throw ApiError(masterDataHasChanged, "The master data are old");
  if (request.path.find("/debug") != std::string::npos && !world.config.One<DeveloperSettings>().areCallsAnswered)
    throw ApiError(refusedRequest, "This server was not started for developers");
  const std::string locale = player.account.locale;  // the call may end the account
  if (const Handler* handler = Handler::Find(request.path))
    return TranslatedAnswer(locale, world, request.path, handler->Answer(PackedFrom(payload), player, request.query));
  if (auto table = world.Master().Answer(request.path))
    return TranslatedAnswer(locale, world, request.path, std::move(*table));
  throw HttpError(500, "No handler");
}

HttpAnswer GameApi::Seal(const std::string& packed) const {
  return {.headers = {{"Content-Type", "application/x-msgpack"}}, .body = Korvo::BasicCrypto::Encrypt(bodyKey, packed)};
}

}  // namespace Standin
