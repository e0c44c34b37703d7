/*
 * Turns the names and payloads of battle messages into what the relay carries, and back. Names
 * become snake case in addresses and events. A frequent push passes through ResponseToString and
 * then FromPayload, which undoes ToPayload, while the rare ones go through ReadJsonPayload. Input
 * that can't be read gives none or false and not an exception of its own.
 */
#include "game/net/common/BattleRelay.h"

#include "common/util/StringUtil.h"
#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/data/Text.h"
#include "framework/reflector/ReflectorConnection.h"
#include "game/config/AppUrl.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::Net::Common::BattleRelay {

std::string CommandUrl(std::string_view feature, std::string_view command) {
  return Config::AppUrl::GetApiUrlForReflector(fmt::format("/json/{}/{}", feature, StringUtil::ToSnake(command)));
}

std::string PushEventName(std::string_view push) { return "response:" + StringUtil::ToSnake(push); }

std::optional<std::string> ResponseToString(std::string_view response, std::string& fromUuid) {
  const Json envelope = JsonUtility::ResponseToJson(response);
  fromUuid = envelope["from_uuid"].Text();
  if (!envelope["payload"].IsText()) {
    Log::Error("Could not parse message: {}", response);
    return std::nullopt;
  }
  // A payload that is itself a quoted string, such as "abc" with its marks, comes out as abc. The
  // view points into envelope, hence the copy on return.
  std::string_view payload = envelope["payload"].Text();
  while (payload.starts_with('"')) payload.remove_prefix(1);
  while (payload.ends_with('"')) payload.remove_suffix(1);
  return std::string(payload);
}

std::string ToPayload(std::string_view stream) { return ToBase64(Deflate(stream)); }

std::optional<std::string> FromPayload(std::string_view payload) {
  // A slash is a Base64 character that JSON may write as \/, so a\/b has to become a/b before
  // decoding.
  const auto compressed = FromBase64(Replace(payload, "\\/", "/"));
  return compressed ? Inflate(*compressed, MaxStreamSize) : std::nullopt;
}

bool IsSwitchedOn(std::string_view content) { return ContentsBlocker::Instance().IsContentAvailable(content); }

void LogDropped(std::string_view why) { Log::Warning("A push of the battle is dropped: {}", why); }

bool ReadJsonPayload(const Json& envelope, void* record, const RecordType& type) {
  const Json payload = JsonUtility::ResponseToJson(envelope["payload"].Text());
  std::string error = "its payload is no JSON object";
  if (payload.IsObject() && FromJson(payload, record, type, error)) return true;
  LogDropped(error);
  return false;
}

}  // namespace Varek::Net::Common::BattleRelay
