/*
 * Answers enciphered MessagePack calls. Answer deciphers the body, unpacks the envelope and has
 * Admit find and check the player; then Run picks a handler or a master data table by path, and
 * the result is packed and sealed with the same key. An ApiError still gives a sealed answer, with
 * the refusal among its errors, while other exceptions leave a bare HTTP status. For calls that
 * may not be carried out twice, RunOnce keeps each player's last result.
 */
#include "standin/GameApi.h"

#include <fmt/format.h>

#include "engine/data/Bytes.h"
#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/http/BriscReqContainer.h"
#include "standin/Handler.h"

namespace Standin {

using namespace Engine;

namespace {

constexpr int masterDataHasChanged = 2003;

// Refuses a call before any handler sees it.
struct HttpError : std::runtime_error {
  HttpError(int status, const std::string& reason) : std::runtime_error(reason), status(status) {}
  int status;
};

std::string Middle(const std::string& text, size_t length) { return text.substr((text.size() - length) / 2, length); }

// The packed payload within a packed envelope.
std::string_view FindPayload(std::string_view packed) {
  // Positions come from the bytes left: of 100 bytes with 60 left the value starts at 40, and if
  // 35 are left after it, it is 25 long. It stays packed, as handlers unpack it themselves, and
  // the view is good as long as the envelope's bytes are.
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
  writer.Text("ctag"), writer.Nil();
  writer.Text("status"), writer.Signed(0);
  writer.Text("errors"), writer.Array(error ? 1 : 0);
  if (error) {
    writer.Map(4);
    writer.Text("domain"), writer.Text("standin");
    writer.Text("code"), writer.Signed(error->code);
    writer.Text("field"), writer.Nil();
    writer.Text("reason"), writer.Text(error->what());
  }
  // The payload is packed already and is appended as it is, so its key has to come last. Without
  // one, nil takes its place, as the map has promised four pairs.
  writer.Text("payload");
  if (payload.empty()) writer.Nil();
  return std::move(writer.bytes) + payload;
}

// An account that has just come to a device is asked for its country before it logs in there.
bool NeedsNoSession(const std::string& path) {
  return path.starts_with("/api/login") || path == "/api/user/get_numeric_country_code_by_uuid";
}

// These would take their price again when the client repeats them after a lost answer.
bool IsCarriedOutOnce(const std::string& path) { return path == "/api/quest/quest_skip"; }

}  // namespace

// The HMAC has 32 bytes, of which those from 8 to 23 are taken. In Base64 these 16 make 24
// characters, and the 16 from the fifth on are the key.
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
  // Noted before the player is checked, so that the log also shows who sent a call that Admit
  // turns away.
  logged.uuid = envelope.uuid.value_or("");
  logged.payload = ToLogText(PackToJson(payload).value_or(Json()));

  Player& player = Admit(request, envelope);
  HttpAnswer answer;
  try {
    // Thrown within the inner try, so that the client gets it as a sealed refusal, just like one
    // from a handler.
    if (errorCode) throw ApiError(errorCode, "Refused on demand");
    const std::string result =
        IsCarriedOutOnce(request.path) ? RunOnce(request, *packed, player) : Run(request, payload, player);
    answer = Seal(PackAnswer(result, nullptr));
  } catch (const ApiError& refusal) {
    logged.problem = fmt::format("{} {}", refusal.code, refusal.what());
    answer = Seal(PackAnswer(refusal.result, &refusal));
  }
  // Read after the handler has run: a token that it has changed goes out with this very answer.
  answer.headers["X-ACTION-TOKEN"] = player.account.actionToken;
  if (player.account.banExpire) answer.headers["X-BanExpire"] = std::to_string(player.account.banExpire);
  answer.headers["X-ACTION-FINISHED"] = "1";
  return answer;
} catch (const HttpError& error) {
  logged.problem = error.what();
  return {.status = error.status};
} catch (const std::exception& error) {
  logged.problem = error.what();
  return {.status = 500};
}

// The signature covers the body as it came, still enciphered: an HMAC of the Base64 text of its
// SHA-1. It is checked before the paths that need no session are let through, so a login has to be
// signed too once the account has a signing key.
Player& GameApi::Admit(const HttpRequest& request, const Korvo::BriscReqContainer<>& envelope) const {
  Player* player = world.Find(envelope.uuid.value_or(""));
  if (!player) throw HttpError(401, "The partner's service doesn't know the player");
  const Account& account = player->account;
  const std::string digest = ToBase64(Sha1(request.body));
  if (!account.signingKey.empty() &&
      request.Header("X-post-signature") != ToBase64(HmacSha256(account.signingKey, digest)))
    throw HttpError(403, "The signature is wrong");
  if (NeedsNoSession(request.path)) return *player;
  // Without the first test, an empty session id would match an account that has no session.
  if (account.sessionId.empty() || envelope.sessionId != account.sessionId) throw HttpError(401, "The session is over");
  if (envelope.actionToken != account.actionToken) throw HttpError(403, "The action token is wrong");
  return *player;
}

// The version is compared before the handler runs, so that a call based on old master data changes
// nothing. A call without the header passes. A handler goes before a table of the same path.
std::string GameApi::Run(const HttpRequest& request, std::string_view payload, Player& player) const {
  const std::string mark = request.Header("X-RESOURCE-MST-VERSION");
  if (!mark.empty() && mark != world.Master().Mark()) throw ApiError(masterDataHasChanged, "The master data are old");
  if (const Handler* handler = Handler::Find(request.path)) return handler->Answer(payload, player, request.query);
  if (auto table = world.Master().Answer(request.path)) return std::move(*table);
  throw HttpError(500, "No handler");
}

// A repeated attempt has the very same envelope; a new call has a later action time in it.
std::string GameApi::RunOnce(const HttpRequest& request, const std::string& envelope, Player& player) {
  // Should Run throw, nothing is stored, and the same envelope is carried out afresh next time.
  // One call per player is remembered: after another one of this kind, the earlier envelope would
  // run again.
  auto& last = lastCalls[player.account.userId];
  if (last.envelope != envelope) last = {envelope, Run(request, FindPayload(envelope), player)};
  return last.result;
}

HttpAnswer GameApi::Seal(const std::string& packed) const {
  return {.headers = {{"Content-Type", "application/x-msgpack"}}, .body = Korvo::BasicCrypto::Encrypt(bodyKey, packed)};
}

}  // namespace Standin
