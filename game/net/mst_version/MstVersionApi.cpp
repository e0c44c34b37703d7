#include "game/net/mst_version/MstVersionApi.h"

#include "common/data/Rdb.h"

namespace Varek::Net::Http::MstVersion {

void MstVersionApi::CheckMstVersion(std::function<void(const MstVersionRes&)> callback, ApiErrors onError,
                                    bool isBackgroundConnection) {
  AppMsgPackDataApi::Post<MstVersionRes>("/api/mst/check_mst_version",
                                         MstVersionReq{Rdb::Instance().GetDataSync<MstVersionSummaryRecord>().Copy()},
                                         std::move(callback), std::move(onError),
                                         {.isBackgroundConnection = isBackgroundConnection});
}

}  // namespace Varek::Net::Http::MstVersion
