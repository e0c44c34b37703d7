#include "partner/JeskReceiver.h"

#include "engine/core/Time.h"
#include "engine/data/Bytes.h"
#include "engine/data/Text.h"
#include "partner/Identity.h"
#include "partner/JeskLog.h"

namespace HolvetGameLib {

// In seconds, the second of what changes hands: in the store the player reads, and has to agree.
constexpr double longestAnswer = 10, longestDeal = 30;

// Of the last call, which the service refuses to hear again. It tells the last one of earlier runs when it is first
// asked who this is.
static int64_t lastNumber = 0;

int64_t JeskReceiver::NextNumber() { return ++lastNumber; }

JeskReceiver& JeskReceiver::Create(const char* name) {
  const auto object = SceneObject::Create(name);
  object->KeepAcrossScenes();
  return *object->AddComponent<JeskReceiver>();
}

void JeskReceiver::Connect(std::string id, std::string secret, const std::map<std::string, std::string>& config) {
  appId = std::move(id);
  appSecret = std::move(secret);
  const auto server = config.find("serverUrl");
  serverUrl = server == config.end() ? "" : server->second;
}

void JeskReceiver::Call(const std::string& operation, Json arguments, std::function<void()> onSuccess,
                        OnFailure onFailure) {
  const auto tell = [onSuccess = std::move(onSuccess)](const Json&) {
    if (onSuccess) onSuccess();
  };
  Enqueue(operation, {std::move(arguments), tell, std::move(onFailure)});
}

void JeskReceiver::Enqueue(const std::string& operation, Pending call) {
  auto& queue = calls[operation];
  queue.push_back(std::move(call));
  if (queue.size() == 1) StartTask(AnswerCalls(operation));
}

// An answer names its operation but not its call. So the next call to an operation goes out when the one before has
// ended, and a late answer can't reach it, as the exchange that would bring it is gone.
Routine JeskReceiver::AnswerCalls(std::string operation) {
  auto& queue = calls[operation];
  for (; !queue.empty(); queue.pop_front()) {
    const WebRequest request(RequestFor(operation, queue.front().arguments));
    const bool isDeal = operation == "store_charge" || operation == "requestMigration";
    const double end = Time::UnscaledNow() + (isDeal ? longestDeal : longestAnswer);
    co_await Until([&] { return request.IsDone() || Time::UnscaledNow() >= end; });
    const Pending& call = queue.front();
    Protect(operation.c_str(), [&] {
      if (request.IsDone() && request.Error().empty())
        Deliver(call, request.Body());
      else if (call.onFailure)
        call.onFailure(PaymentError::COMMON_NETWORK_ERROR, "The partner's service can't be reached");
    });
  }
}

WebRequest::Options JeskReceiver::RequestFor(const std::string& operation, Json arguments) const {
  arguments.Set("appId", appId).Set("number", NextNumber());
  if (!arguments.Has("uuid")) arguments.Set("uuid", Identity::Current().uuid);
  const std::string body = arguments.Write(), digest = ToBase64(Sha1(body)), path = "/partner/" + operation;
  return {.url = serverUrl + path,
          .headers = {{"Content-Type", "application/json"},
                      {"X-App-Signature", ToBase64(HmacSha256(appSecret, body))},
                      {"X-post-signature", Identity::Current().Sign(digest)},
                      {"X-path-signature", Identity::Current().Sign(path + "\n" + digest)}},
          .body = body};
}

// {"RESULT": "SUCCESS", "DATA": {…}}, or {"RESULT": "FAILED", "DATA": {"code": "14", "description": "…"}}. The
// moderation says "OK" for success.
void JeskReceiver::Deliver(const Pending& call, const std::string& answer) {
  const Json envelope = Json::Parse(answer).value_or(Json());
  if (!envelope.IsObject()) return FailUnreadable(call.onFailure, "JsonDecode error");
  if (!envelope.Has("RESULT")) return FailUnreadable(call.onFailure, "no result found.");
  const std::string& result = envelope["RESULT"].Text();
  const Json& data = envelope["DATA"];
  lastNumber = std::max(lastNumber, data["lastNumber"].Int64());
  if (result == "SUCCESS" || result == "OK") return call.onSuccess(data);
  // The moderation has other words for a failure, which its code tells from a word that means nothing.
  const bool isFailure = result == "FAILED" || (!result.empty() && data.Has("code"));
  if (!isFailure) return FailUnreadable(call.onFailure, "failed to call callback due to no result.");
  const auto code = data["code"].IsText() ? ParseInt(data["code"].Text()) : data["code"].Int();
  if (!data.IsObject() || !code) return FailUnreadable(call.onFailure, "[error] Json parse.");
  if (call.onFailure) call.onFailure(*code, data["description"].Text());
}

// The answer itself stays out of the log: it may hold a receipt or a token.
void JeskReceiver::FailUnreadable(const OnFailure& onFailure, const std::string& reason) {
  JeskLog::e(reason);
  if (onFailure) onFailure(PaymentError::JSON_PARSE_ERROR, "Internal error occurred . (90001)");
}

}  // namespace HolvetGameLib
