/*
 * Asks the server which master tables are out of date, by sending it the version rows from the
 * local database.
 */
#include "game/net/mst_version/MstVersionApi.h"

#include "common/data/Rdb.h"
#include "game/net/mst/MstApi.h"

namespace Varek::Net::Http::MstVersion {

ApiCall<MstVersionRes, MstVersionReq> MstVersionApi::CheckMstVersion(std::function<void(const MstVersionRes&)> callback,
                                                                     ApiErrors onError, bool isBackgroundConnection) {
  // Clears hasAnyFailed as well, which the start of a new batch leaves standing.
  Mst::MstApi::ForgetFailures();
  return AppMsgPackDataApi::Post<MstVersionRes>(
      "/api/mst/check_mst_version", MstVersionReq{Rdb::Instance().GetDataSync<MstVersionSummaryRecord>().Copy()},
      std::move(callback), std::move(onError), {.isBackgroundConnection = isBackgroundConnection});
}

}  // namespace Varek::Net::Http::MstVersion
