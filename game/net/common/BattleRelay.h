#pragma once
#include <algorithm>

#include "engine/core/Ptr.h"
#include "engine/data/FlatStream.h"
#include "engine/data/RecordJson.h"
#include "game/Varek.h"

// How quest battles and guild battles speak over the relay.
namespace Varek::Net::Common::BattleRelay {

// ("quest_battle", "UserRetire") gives the address of /json/quest_battle/user_retire, which the relay calls.
std::string CommandUrl(std::string_view feature, std::string_view command);
// "QuestUserAct" gives "response:quest_user_act".
std::string PushEventName(std::string_view push);

// The payload of a push's text, without the quotation marks around it. None, with a line in the log, without one.
std::optional<std::string> ResponseToString(std::string_view response, std::string& fromUuid);

// The frequent pushes carry a flat stream, compressed, as Base64.
inline constexpr size_t MaxStreamSize = 1 << 20;
std::string ToPayload(std::string_view stream);
std::optional<std::string> FromPayload(std::string_view payload);
bool IsSwitchedOn(std::string_view content);  // on this client
void LogDropped(std::string_view why);

// None when the payload holds no record, or can't be read.
template <class Push>
std::optional<Push> Decode(std::string_view payload, FlatStream::Switches switches) {
  std::string error = "no compressed stream of a bearable size";
  std::optional<Push> push;
  if (const auto stream = FromPayload(payload)) push = FlatReader::Read<Push>(*stream, std::move(switches), error);
  if (!error.empty()) LogDropped(error);
  return push;
}
template <class Push>
std::string Encode(const Push& push, FlatStream::Switches switches) {
  return ToPayload(FlatWriter::Write(push, std::move(switches)));
}

// From the text of a relay event to its record; none when the event is to be dropped.
template <class Push>
std::optional<Push> ReadPush(const std::optional<std::string>& response) {
  std::string fromUuid;
  const auto payload = ResponseToString(response.value_or(""), fromUuid);
  return payload ? Decode<Push>(*payload, IsSwitchedOn) : std::nullopt;
}

// The rare pushes and the results of joins carry JSON text in their payload.
bool ReadJsonPayload(const Json& envelope, void* record, const RecordType& type);
template <class Push>
std::optional<Push> ReadJsonPush(const Json& envelope) {
  Push push;
  return ReadJsonPayload(envelope, &push, RecordTypeOf<Push>()) ? std::optional(std::move(push)) : std::nullopt;
}

// Each record of a battle's store follows the first entry of a situation that has its key.
template <class Record, class Entry>
void FollowSituation(const std::vector<Ptr<Record>>& records, int Record::* key, const std::vector<Entry>& entries,
                     int Entry::* entryKey) {
  for (const auto& record : records)
    if (const auto entry = std::ranges::find(entries, *record.*key, entryKey); entry != entries.end())
      record->LoadSituation(*entry);
}

}  // namespace Varek::Net::Common::BattleRelay
