/*
 * Fetches master tables from the server and writes them to the local database. Each download is
 * posted with the version that the device holds; its answer waits in Arrivals until the store's
 * thread is free and then shares one task with whatever else has come in. Finish counts each end,
 * good or bad, and reports the whole batch once the counts reach the number started. A generation
 * number, raised by ResetConnectionCount, keeps late ends of an earlier start out of those counts.
 */
#include "game/net/mst/MstApi.h"

#include "common/data/Rdb.h"
#include "common/data/StoreFailure.h"
#include "engine/core/Log.h"
#include "engine/data/MessagePack.h"
#include "framework/sqlite/SQLiteAsync.h"
#include "game/config/LoadedConfig.h"
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/config/FeatureSections.h"

namespace Varek::Net::Http::Mst {

struct MstApi::Download {
  // Refers to an entry of MstRoute::All, which is never freed, so a download can be copied into
  // callbacks and outlive the call that made it.
  const MstRoute& route;
  std::optional<MstVersionSummaryRecord> held;
  int generation;

  int Id() const { return static_cast<int>(route.table); }
};

struct MstApi::Arrival {
  Download download;
  MstListRes answer;
  bool isStored = false;
};

std::optional<MstVersionSummaryRecord> MstApi::VersionOf(int mstTableId) {
  for (const auto& row : heldVersions)
    if (row.mstTableId == mstTableId) return row;
  return std::nullopt;
}

static void TellOfTable() {
  if (MstApi::onFinishGetEachMst) Protect("onFinishGetEachMst", MstApi::onFinishGetEachMst);
}

void MstApi::GetMstList(int mstTableId, bool isBackgroundConnection) {
  const MstRoute* route = MstRoute::Find(mstTableId);
  if (!route || !route->IsSwitchedOn()) {
    constexpr const char* nothingToFetch = "No such mstTable. mstTableId:{}";
    if (route)
      Log::Debug(nothingToFetch, mstTableId);
    else
      Log::Warning(nothingToFetch, mstTableId);
    return TellOfTable();
  }
  if (route->table == MstTable::JobAwakeningAbilityMst &&
      !Varek::Config::LoadedConfig::Get<JobConfig>().isReleasedJobAwakening)
    return;

  // The counter is zero only when no batch is open. Three tables asked for in one go find it at 0,
  // 1 and 2, so the versions are read once, for the first.
  if (connectionCount++ == 0) {
    BeginBatch();
    heldVersions = Rdb::Instance().GetDataSync<MstVersionSummaryRecord>();
  }
  const Download download{*route, VersionOf(mstTableId), generation};
  AppMsgPackDataApi::Post<MstListRes>(
      route->Path(), MstReq{download.held},
      [download](const MstListRes& answer) {
        if (download.generation != generation) return;
        Arrivals().push_back({download, answer});
        StoreArrivals();
      },
      [download](const auto&) { Finish(download, false); },
      {.isBackgroundConnection = isBackgroundConnection,
       .isCDNConnection = Varek::Config::LoadedConfig::IsContainCDNServerConnectionMstTableIdList(mstTableId),
       .onCancel = [download] {
         if (download.generation == generation) wasAnyGivenUp = true;
         Finish(download, false);
       }});
}

std::vector<MstApi::Arrival>& MstApi::Arrivals() {
  static auto& arrivals = *new std::vector<Arrival>;
  return arrivals;
}

// The store's thread rests after each task, a hundred times in a first login if every table were one. So what arrives
// while it is busy becomes its next task as a whole.
void MstApi::StoreArrivals() {
  if (isStoring || Arrivals().empty()) return;
  isStoring = true;
  // Task and callback share this batch: isStored is set on the store's thread and read back on the
  // main one. The exchange leaves an empty list for answers that arrive meanwhile.
  const auto batch = std::make_shared<std::vector<Arrival>>(std::exchange(Arrivals(), {}));
  const auto store = [batch] { Protect("Storing master tables", [&] { WatchRoom([&] { Store(*batch); }); }); };
  SQLiteAsync::AddTaskAndMainThreadCallback(store, [batch] {
    // Must be cleared before StoreArrivals, which otherwise returns at once and leaves the waiting
    // answers where they are.
    isStoring = false;
    StoreArrivals();
    for (const Arrival& each : *batch)
      Protect("The end of a master table's download", [&] { Finish(each.download, each.isStored); });
  });
}

template <class Action>
void MstApi::WatchRoom(Action action) {
  try {
    action();
  } catch (const std::exception& error) {
    if (StoreFailure::IsLackOfRoom(error)) wasOutOfRoom = true;
    throw;
  }
}

// Without its version row a table counts as not held. So whatever ends this midway, the tables are fetched anew.
void MstApi::Store(std::vector<Arrival>& batch) {
  std::vector<MstVersionSummaryRecord> held, stored;
  for (const Arrival& each : batch)
    if (each.download.held) held.push_back(*each.download.held);
  if (!held.empty()) Rdb::Instance().DeleteList<MstVersionSummaryRecord>(held);

  for (Arrival& each : batch)
    Protect("Storing a master table", [&] {
      WatchRoom([&] { StoreRows(each); });
      each.isStored = true;
      // An answer without a version of its own puts back the held one, deleted above. With
      // neither, the table gets no version row. A table whose rows fail to be stored doesn't reach
      // this line.
      if (const auto& version = each.answer.mstVersionSummary ? each.answer.mstVersionSummary : each.download.held)
        stored.push_back(*version);
    });
  if (!stored.empty()) Rdb::Instance().StoreTable(AnyRows::Of(std::move(stored)), false);
}

void MstApi::StoreRows(const Arrival& arrival) {
  const AnyRows rows = arrival.download.route.makeRows();
  if (arrival.answer.isForceUpdate) Log::Debug("Master Data Force Update:{}", rows.Record().Name());
  std::string error;
  const std::string& list = arrival.answer.mstList.bytes;  // an answer may leave it out
  if (!list.empty() && !UnpackArray(list, rows.rows.get(), *rows.type, error))
    throw std::runtime_error(rows.Record().Name() + ": " + error);
  // True stands for a whole table. With a held version and no forced update it is false, and the
  // rows are additions to those already there.
  Rdb::Instance().StoreTable(rows, arrival.answer.isForceUpdate || !arrival.download.held);
}

void MstApi::Finish(const Download& download, bool isStored) {
  if (download.generation != generation) return;
  ++(isStored ? apiSuccessCount : apiErrorCount);
  if (isStored) TellOfTable();
  if (!isStored) hasAnyFailed = true;
  // A failed table that was held is listed only if the device ran out of room.
  if (!isStored && (!download.held || wasOutOfRoom)) missingTables.push_back(download.Id());
  if (apiSuccessCount + apiErrorCount < connectionCount) return;
  // Reset before the callback, so that IsConnection is false inside it and a GetMstList from there
  // opens a new batch. With 3 started, 2 stored and 1 failed, the third end gets here.
  connectionCount = apiSuccessCount = apiErrorCount = 0;
  if (onFinishGetAllMst) onFinishGetAllMst();
}

void MstApi::BeginBatch() {
  // Leaves hasAnyFailed alone, which lasts over several batches until ForgetFailures.
  missingTables.clear();
  wasAnyGivenUp = wasOutOfRoom = false;
}

void MstApi::ForgetFailures() {
  BeginBatch();
  hasAnyFailed = false;
}

// The tables that an answer adds to may be gone since, with their language or region.
void MstApi::ResetConnectionCount() {
  connectionCount = apiSuccessCount = apiErrorCount = 0;
  // Downloads under way still carry the old number, so Finish ignores them. isStoring is not
  // touched, because a running task still ends through its callback.
  generation++;
  Arrivals().clear();
}

std::vector<const RecordType*> MstApi::MstRecordTypeList() {
  std::vector<const RecordType*> types;
  for (const auto& route : MstRoute::All()) types.push_back(&route.makeRows().Record());
  // These two have no number under which they are fetched.
  types.push_back(&RecordTypeOf<Data::Mst::VarekQuestStoryMstRecord>());
  types.push_back(&RecordTypeOf<Data::Mst::RoomItemMstRecord>());
  types.push_back(&RecordTypeOf<MstVersionSummaryRecord>());
  return types;
}

}  // namespace Varek::Net::Http::Mst
