#pragma once
#include <atomic>
#include <functional>

#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/net/mst/MstTable.h"

namespace Varek::Net::Http::Mst {

using Data::MstVersionSummary::MstVersionSummaryRecord;

struct MstReq {
  std::optional<MstVersionSummaryRecord> mstVersionSummary;  // what the device holds; none: nothing

  RECORD(MstReq, mstVersionSummary)
};

// The answer for every table; the rows stay packed until the store's thread reads them.
struct MstListRes {
  std::optional<MstVersionSummaryRecord> mstVersionSummary;
  Packed mstList;
  bool isForceUpdate{};  // the rows are the whole table, not additions to it

  RECORD(MstListRes, mstVersionSummary, mstList, isForceUpdate)
};

// Downloads master tables into the local store. Whoever starts a batch sets the callbacks, asks for all its tables in
// one go, and finishes at once when IsConnection is false right after that.
class MstApi {
 public:
  static inline std::function<void()> onFinishGetAllMst;   // every download that was started has ended
  static inline std::function<void()> onFinishGetEachMst;  // a table was stored, or there is none to fetch

  static void GetMstList(int mstTableId, bool isBackgroundConnection);
  static bool IsConnection() { return connectionCount > 0; }

  // The tables of this batch that the device does not hold at all, because their download failed: without them the game
  // can't go on. Emptied when the next batch begins, and by the next check of the versions.
  static const std::vector<int>& MissingTables() { return missingTables; }
  // Whether a download of this batch was given up, by the player or for an error that he is told of; forgotten
  // likewise.
  static bool WasAnyGivenUp() { return wasAnyGivenUp; }
  // Whether any download since the last check of the versions has failed. A table that was held is still the old one
  // then: a second try only fetches the missing ones.
  static bool HasAnyFailed() { return hasAnyFailed; }
  // Whether the device could not take a table of this batch. Such tables count as missing ones, too.
  static bool WasOutOfRoom() { return wasOutOfRoom; }
  static void ForgetFailures();

  // For a new start from the title: what is still under way counts no more, and is fetched anew.
  static void ResetConnectionCount();

  // The row classes of all tables, and that of their versions.
  static std::vector<const RecordType*> MstRecordTypeList();

 private:
  struct Download;
  struct Arrival;
  static std::optional<MstVersionSummaryRecord> VersionOf(int mstTableId);
  static std::vector<Arrival>& Arrivals();  // that wait for the store's thread
  static void StoreArrivals();
  static void Store(std::vector<Arrival>& batch);
  static void StoreRows(const Arrival& arrival);
  static void BeginBatch();
  template <class Action>
  static void WatchRoom(Action action);
  static void Finish(const Download& download, bool isStored);

  static inline int connectionCount = 0, apiSuccessCount = 0, apiErrorCount = 0, generation = 0;
  static inline bool isStoring = false, wasAnyGivenUp = false, hasAnyFailed = false;
  static inline std::atomic<bool> wasOutOfRoom = false;  // set on the store's thread
  static inline std::vector<int> missingTables;
  static inline Rows<MstVersionSummaryRecord> heldVersions;  // when the batch began
};

}  // namespace Varek::Net::Http::Mst
