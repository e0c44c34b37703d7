#include <fmt/ranges.h>

#include "engine/core/Frame.h"
#include "game/net/gvg_battle/GvgBattleApi.h"

// The documents in which the server records a battle, second by second. Those of a list have an id that counts up.
namespace Varek::Net::Http::GvgBattle {
namespace {

using namespace GvgBattleReplay;
using enum FirestoreAgent::ListenMode;

std::string CollectionOf(std::string_view prefix, std::initializer_list<int> numbers) {
  return fmt::format("{}_{}", prefix, fmt::join(numbers, "_"));
}

// The record that a document holds as JSON text; none where the text is empty or "null". Throws on a damaged text,
// which ends that one document.
template <class T>
std::optional<T> FromText(const std::string& text) {
  if (text.empty()) return std::nullopt;
  std::string error = "it is no object";
  const auto json = Json::Parse(text, &error);
  if (json && json->IsNull()) return std::nullopt;
  if (!json || !json->IsObject())
    throw std::runtime_error(fmt::format("A recorded battle has a damaged text, {}: {:.100}", error, text));
  return FirestoreAgent::FillTypeMap<T>(*json);
}

GvgBattleHistoryDataListRes Parse(const GvgBattleHistoryDataListBase& stored) {
  return {stored.actionType,  stored.gvgHistoryId, stored.time, stored.msec, FromText<GvgBattleHistory>(stored.history),
          stored.historyText, stored.userId};
}

std::optional<ReplayGvgSituationHistoryRes> Parse(const ReplayGvgSituationHistoryBase& stored) {
  auto schedule = FromText<GvgBattleSystemScheduleInfoRes>(stored.scheduleDataList);
  if (!schedule) return std::nullopt;
  return ReplayGvgSituationHistoryRes{stored.gvgHistoryId, std::move(*schedule)};
}

// Decodes in the background and appends on the main thread, where everything else here runs too.
template <class Stored, class Record>
void ReadInto(const std::string& collection, GvgBattleApi::SharedList<Record> list,
              std::optional<Record> (*parse)(const Stored&), GvgBattleApi::Action callback,
              GvgBattleApi::Action endCallback, ApiErrors onError) {
  const auto hasBegun = std::make_shared<bool>();
  const auto begin = [=] {
    if (!std::exchange(*hasBegun, true) && callback) callback();
  };
  const auto each = [=](const Stored& stored) {
    Protect(collection.c_str(), [&] {
      const auto record = std::make_shared<std::optional<Record>>(parse(stored));
      MainThread::Post([=] {
        if (*record) list->push_back(std::move(**record));
        begin();
      });
    });
  };
  const auto end = [=] {
    MainThread::Post([=] {
      begin();  // also when no document could be read
      if (endCallback) endCallback();
    });
  };
  FirestoreAgent::GetCollectionStreaming<Stored>(collection, each, end, std::move(onError), true);
}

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
  FirestoreAgent::GetCollection<std::vector<GvgBattleUserDataHistory>>(
      CollectionOf("GvgUserDataHistory", {battleNum, gvgDataId}), std::move(callback), std::move(onError));
}

void GvgBattleApi::GetFirestoreReplayGvgHistoryJson(int battleNum, int gvgDataId,
                                                    SharedList<GvgBattleHistoryDataListRes> historyDataList,
                                                    Action callback, Action endCallback, ApiErrors onError) {
  const auto parse = [](const GvgBattleHistoryDataListBase& stored) {
    auto record = Parse(stored);
    return record.history ? std::optional(std::move(record)) : std::nullopt;
  };
  ReadInto<GvgBattleHistoryDataListBase, GvgBattleHistoryDataListRes>(
      CollectionOf("GvgHistory", {battleNum, gvgDataId}), std::move(historyDataList), parse, std::move(callback),
      std::move(endCallback), std::move(onError));
}

void GvgBattleApi::GetFirestoreReplayGvgSituationHistoryJson(
    int battleNum, int gvgDataId, SharedList<ReplayGvgSituationHistoryRes> situationHistoryList, Action callback,
    Action endCallback, ApiErrors onError) {
  ReadInto<ReplayGvgSituationHistoryBase, ReplayGvgSituationHistoryRes>(
      CollectionOf("GvgSituationHistory", {battleNum, gvgDataId}), std::move(situationHistoryList), Parse,
      std::move(callback), std::move(endCallback), std::move(onError));
}

// ---- Running battles

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreRealTimeGvgHistoryJson(int battleNum, int gvgDataId,
                                                                            OnAnswer<GvgBattleUserActRes> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleHistoryDataListBase>(
      Latest, CollectionOf("GvgHistory", {battleNum, gvgDataId}), [=](const auto& stored) {
        if (auto history = Parse(stored).history) callback({std::move(history->historyData)});
      });
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreRealTimeGvgSituationHistoryJson(
    int battleNum, int gvgDataId, OnAnswer<GvgBattleSystemScheduleInfoRes> callback) {
  return FirestoreAgent::ListenCollection<ReplayGvgSituationHistoryBase>(
      Latest, CollectionOf("GvgSituationHistory", {battleNum, gvgDataId}), [=](const auto& stored) {
        if (const auto situation = Parse(stored)) callback(situation->scheduleDataList);
      });
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreRealTimeGvgBattleUserDataHistory(
    int battleNum, int gvgDataId, OnAnswer<GvgBattleUserDataHistory> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleUserDataHistory>(
      All, CollectionOf("GvgUserDataHistory", {battleNum, gvgDataId}), std::move(callback));
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreDelayPlayGvgHistoryJson(
    int battleNum, int gvgDataId, double queryTime, OnAnswer<GvgBattleHistoryDataListRes> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleHistoryDataListBase>(
      All, CollectionOf("GvgHistory", {battleNum, gvgDataId}), [=](const auto& stored) { callback(Parse(stored)); }, {},
      {}, LaterThan(queryTime));
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreDelayPlayGvgSituationHistoryJson(
    int battleNum, int gvgDataId, double queryTime, OnAnswer<ReplayGvgSituationHistoryRes> callback) {
  return FirestoreAgent::ListenCollection<ReplayGvgSituationHistoryBase>(
      All, CollectionOf("GvgSituationHistory", {battleNum, gvgDataId}),
      [=](const auto& stored) {
        if (const auto situation = Parse(stored)) callback(*situation);
      },
      {}, {}, LaterThan(queryTime));
}

GvgBattleApi::Listening GvgBattleApi::ListenFirestoreGvgSupporterChat(
    int battleNum, int gvgDataId, int guildDataId, double queryTime,
    std::function<void(const GvgBattleSpectateChatRecord&, FirestoreAgent::ChangeType)> callback) {
  return FirestoreAgent::ListenCollection<GvgBattleSpectateChatRecord>(
      AllListenCallback, CollectionOf("GvgSupporterChat", {battleNum, gvgDataId, guildDataId}), {}, {},
      std::move(callback), LaterThan(queryTime));
}

}  // namespace Varek::Net::Http::GvgBattle
