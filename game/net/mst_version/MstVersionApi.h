#pragma once
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/mst_version/MstVersionRecords.h"

namespace Varek::Net::Http::MstVersion {

struct MstVersionApi {
  // Sends the versions of all tables that the device holds; the answer lists those that it has to fetch.
  static ApiCall<MstVersionRes, MstVersionReq> CheckMstVersion(std::function<void(const MstVersionRes&)> callback,
                                                               ApiErrors onError = {},
                                                               bool isBackgroundConnection = false);
};

}  // namespace Varek::Net::Http::MstVersion
