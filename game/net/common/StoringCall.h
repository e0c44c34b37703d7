#pragma once
#include "common/data/Rdb.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Net::Http::Common {

// What StoringCall does, whatever its records are.
AnyCall PostAndStore(const char* url, RequestPayload request, const ValueType& answerType, Tables dropped,
                     const AnyAnswerCallback& callback, const ApiErrors& onError);

// A call whose answer the local tables follow: these are dropped, the records in the answer are stored, and then the
// callback runs. In an API class each is a line:
//
//   struct RoomApi {
//     static constexpr StoringCall<GetRoomDataListRes> GetRoomDataList{"/api/room/get_room_data_list",
//                                                                      tablesOf<RoomDataRecord>};
//     static constexpr StoringCall<SetPosterRes, SetPosterReq> SetPoster{"/api/room/set_poster"};
//   };
//
//   RoomApi::SetPoster({.roomDataId = room, .objectId = card}, Guarded(this, [=, this](const SetPosterRes&) { … }));
template <class Res, class Req = BriscEmptyReq>
struct StoringCall {
  using Callback = AnswerCallback<Res>;

  const char* url;
  Tables dropped = {};

  ApiCall<Res, Req> operator()(const Callback& callback = {}, const ApiErrors& onError = {}) const
    requires WithoutFields<Req>
  {
    return ApiCall<Res, Req>(
        PostAndStore(url, RequestWithoutFields<Req>(), valueType<Res>, dropped, callback, onError));
  }
  ApiCall<Res, Req> operator()(const Req& request, const Callback& callback = {}, const ApiErrors& onError = {}) const
    requires(!WithoutFields<Req>)
  {
    return ApiCall<Res, Req>(PostAndStore(url, request, valueType<Res>, dropped, callback, onError));
  }
};

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::StoringCall;
}  // namespace Varek
