/*
 * Fetches a battle's recorded documents from Firestore, whole for replays or as they arrive for
 * spectators. Each method builds the collection's name from the battle's numbers. History and
 * situation documents hold JSON text inside, so they go through ReadText and Parse, which tell a
 * damaged document from one that merely has nothing to say. Replays then gather the records in a
 * shared list through ReadInto, while listeners pass them on one by one through HandOn. User data
 * and supporter chat need no such second decoding.
 */
#include <fmt/ranges.h>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "game/net/gvg_battle/GvgBattleApi.h"

// The documents in which the server records a battle, second by second. Those of a list have an id that counts up.
namespace Varek::Net::Http::GvgBattle {
namespace {

using namespace GvgBattleReplay;
using enum FirestoreAgent::ListenMode;

// With "GvgHistory" and {3, 41} this gives GvgHistory_3_41. The order of the numbers is part of
// the name, so swapping them asks for another collection.
std::string CollectionOf(std::string_view prefix, std::initializer_list<int> numbers) {
  return fmt::format("{}_{}", prefix, fmt::join(numbers, "_"));
}

// The record that a document holds as JSON text; none where the text is empty or "null". False for a damaged one.
template <class T>
bool ReadText(const std::string& text, std::optional<T>& record) {
  if (text.empty()) return true;
  // Stands for text that parses well but holds something else, such as a list or a number.
  std::string error = "it is no object";
  const auto json = Json::Parse(text, &error);
  // Has to come before the test for an object, which would report a null as damage.
  if (json && json->IsNull()) return true;
  if (!json || !json->IsObject()) {
    Log::Error("A recorded battle has a damaged text, {}: {}", error, text);
    return false;
  }
  record = FirestoreAgent::FillTypeMap<T>(*json);
  return true;
}

// Both say whether the document is undamaged; one that brings nothing leaves the record empty.
bool Parse(const GvgBattleHistoryDataListBase& stored, std::optional<GvgBattleHistoryDataListRes>& record) {
  // Kept apart from the record, because an empty text is no damage and the other fields still
  // count.
  std::optional<GvgBattleHistory> history;
  if (!ReadText(stored.history, history)) return false;
  // Made even when history is empty, so whoever needs the history must test for it. The braces
  // fill by position and must follow the order of the fields.
  record = GvgBattleHistoryDataListRes{stored.actionType,  stored.gvgHistoryId, stored.time,  stored.msec,
                                       std::move(history), stored.historyText,  stored.userId};
  return true;
}

bool Parse(const ReplayGvgSituationHistoryBase& stored, std::optional<ReplayGvgSituationHistoryRes>& record) {
  std::optional<GvgBattleSystemScheduleInfoRes> schedule;
  if (!ReadText(stored.scheduleDataList, schedule)) return false;
  // Unlike a history entry, a situation without its schedule yields no record at all, though the
  // result is still true.
  if (schedule)
    record = ReplayGvgSituationHistoryRes{stored.gvgHistoryId, std::move(*schedule)};
  else
    Log::Debug("The recorded situation {} is empty", stored.gvgHistoryId);
  return true;
}

// Calls back before it returns, so a caller's lambda may capture by reference. Record can't be
// deduced from a lambda; callers that pass one have to name it.
template <class Record, class Stored>
void HandOn(const Stored& stored, const std::function<void(const Record&)>& callback) {
  std::optional<Record> record;
  if (Parse(stored, record) && record) callback(*record);
}

// Decodes in the background and appends on the main thread, where everything else here runs too.
template <class Stored, class Record>
void ReadInto(const std::string& collection, GvgBattleApi::SharedList<Record> list,
              bool (*parse)(const Stored&, std::optional<Record>&), GvgBattleApi::Action callback,
              GvgBattleApi::Action endCallback, ApiErrors onError) {
  // Shared, since the lambdas below copy what they capture and a plain bool would be a separate
  // one in each. It is touched only on the main thread and so needs no lock.
  const auto hasBegun = std::make_shared<bool>();
  // Runs callback once at most: with the first undamaged document, or at the end if there was
  // none.
  const auto begin = [=] {
    if (!std::exchange(*hasBegun, true) && callback) callback();
  };
  const auto each = [=](const Stored& stored) {
    // Held by pointer because the captures of the posted lambda are const, and the record could
    // not be moved out of a const copy.
    const auto record = std::make_shared<std::optional<Record>>();
    // A damaged document is skipped without stopping the rest, and does not set off the first
    // callback.
    if (!parse(stored, *record)) return;
    MainThread::Post([=] {
      // Appended before begin, so that callback already finds this record in the list.
      if (*record) list->push_back(std::move(**record));
      begin();
    });
  };
  // Calls begin first, so callback precedes endCallback even for an empty collection. That the
  // list is complete by then rests on MainThread::Post keeping the order of its jobs.
  const auto end = [=] {
    MainThread::Post([=] {
      begin();
      if (endCallback) endCallback();
    });
  };
  FirestoreAgent::GetCollectionStreaming<Stored>(collection, each, end, std::move(onError), true);
}

// The bound itself is left out: with a queryTime of 100, a document at 100 stays away and one at
// 100.5 comes. Passing the time of the last document seen therefore does not bring it again.
// Results are sorted from the oldest on.
FirestoreAgent::QueryFunc LaterThan(double queryTime) {
  return [=](const DocumentQuery& all) { return all.WhereGreaterThan("microtime", queryTime).OrderBy("microtime"); };
}

}  // namespace

// ---- Replays

void GvgBattleApi::GetFirestoreReplayBattleContext(int battleNum, int gvgDataId,
                                                   OnAnswer<GvgReplayBattleContext> callback, ApiErrors onError) {
  FirestoreAgent::GetCollection<GvgReplayBattleContext>(CollectionOf("GvgBattleContext", {battleNum, gvgDataId}),
                                                        std::move(callback), std::move(onError));
}

void GvgBattleApi::GetFirestoreReplayGvgBattleUserDataHistory(int battleNum, int gvgDataId,
                                                              OnAnswer<std::vector<GvgBattleUserDataHistory>> callback,
                                                              ApiErrors onError) {
  // The type asked for is the whole list here, while the battle context above is read as a single
  // record.
  FirestoreAgent::GetCollection<std::vector<GvgBattleUserDataHistory>>(
      CollectionOf("GvgUserDataHistory", {battleNum, gvgDataId}), std::move(callback), std::move(onError));
}

void GvgBattleApi::GetFirestoreReplayGvgHistoryJson(int battleNum, int gvgDataId,
                                                    SharedList<GvgBattleHistoryDataListRes> historyDataList,
                                                    Action callback, Action endCallback, ApiErrors onError) {
  // Captures nothing, which lets it convert to the plain function pointer that ReadInto takes.
  const auto parse = [](const GvgBattleHistoryDataListBase& stored,
                        std::optional<GvgBattleHistoryDataListRes>& record) {
    const bool isWhole = Parse(stored, record);
    // The entry is left out of the list, but isWhole stays true, so it can still set off the first
    // callback.
    if (record && !record->history) record.reset();
    return isWhole;
  };
  ReadInto<GvgBattleHistoryDataListBase, GvgBattleHistoryDataListRes>(
      CollectionOf("GvgHistory", {battleNum, gvgDataId}), std::move(historyDataList), parse, std::move(callback),
      std::move(endCallback), std::move(onError));
}

void GvgBattleApi::GetFirestoreReplayGvgSituationHistoryJson(
    int battleNum, int gvgDataId, SharedList<ReplayGvgSituationHistoryRes> situationHistoryList, Action callback,
    Action endCallback, ApiErrors onError) {
  // Naming both types here also settles which of the two Parse overloads is meant.
  ReadInto<ReplayGvgSituationHistoryBase, ReplayGvgSituationHistoryRes>(
      CollectionOf("GvgSituationHistory", {battleNum, gvgDataId}), std::move(situationHistoryList), Parse,
      std::move(callback), std::move(endCallback), std::move(onError));
}

// ---- Running battles

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreRealTimeGvgHistoryJson(int battleNum, int gvgDataId,
                                                                            OnAnswer<GvgBattleUserActRes> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleHistoryDataListBase>(
      Latest, CollectionOf("GvgHistory", {battleNum, gvgDataId}), [=](const auto& stored) {
        HandOn<GvgBattleHistoryDataListRes>(stored, [&](const auto& act) {
          // The braces wrap the recorded data in a GvgBattleUserActRes; entries without a history
          // are passed over.
          if (act.history) callback({act.history->historyData});
        });
      });
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreRealTimeGvgSituationHistoryJson(
    int battleNum, int gvgDataId, OnAnswer<GvgBattleSystemScheduleInfoRes> callback) {
  return FirestoreAgent::ListenCollection<ReplayGvgSituationHistoryBase>(
      Latest, CollectionOf("GvgSituationHistory", {battleNum, gvgDataId}), [=](const auto& stored) {
        // Only the schedule goes on; the entry's gvgHistoryId is dropped here, whereas the delayed
        // listener below keeps it.
        HandOn<ReplayGvgSituationHistoryRes>(stored, [&](const auto& entry) { callback(entry.scheduleDataList); });
      });
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreRealTimeGvgBattleUserDataHistory(
    int battleNum, int gvgDataId, OnAnswer<GvgBattleUserDataHistory> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleUserDataHistory>(
      All, CollectionOf("GvgUserDataHistory", {battleNum, gvgDataId}), std::move(callback));
}

// Passes whole entries on, also those whose history is empty, so the callback must test history
// before using it. The live listener above does that test itself.
GvgBattleApi::Listening GvgBattleApi::ListenFirestoreDelayPlayGvgHistoryJson(
    int battleNum, int gvgDataId, double queryTime, OnAnswer<GvgBattleHistoryDataListRes> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleHistoryDataListBase>(
      All, CollectionOf("GvgHistory", {battleNum, gvgDataId}), [=](const auto& stored) { HandOn(stored, callback); },
      {}, {}, LaterThan(queryTime));
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreDelayPlayGvgSituationHistoryJson(
    int battleNum, int gvgDataId, double queryTime, OnAnswer<ReplayGvgSituationHistoryRes> callback) {
  return FirestoreAgent::ListenCollection<ReplayGvgSituationHistoryBase>(
      All, CollectionOf("GvgSituationHistory", {battleNum, gvgDataId}),
      [=](const auto& stored) { HandOn(stored, callback); }, {}, {}, LaterThan(queryTime));
}

// The guild's id is the third number of the name, so each guild of a battle has a chat collection
// of its own. The callback also gets the ChangeType and thus goes in a later place than the other
// listeners' callbacks, which are left empty.
GvgBattleApi::Listening GvgBattleApi::ListenFirestoreGvgSupporterChat(
    int battleNum, int gvgDataId, int guildDataId, double queryTime,
    std::function<void(const GvgBattleSpectateChatRecord&, FirestoreAgent::ChangeType)> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleSpectateChatRecord>(
      AllListenCallback, CollectionOf("GvgSupporterChat", {battleNum, gvgDataId, guildDataId}), {}, {},
      std::move(callback), LaterThan(queryTime));
}

}  // namespace Varek::Net::Http::GvgBattle
