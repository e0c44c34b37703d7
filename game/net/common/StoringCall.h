#pragma once
#include "common/data/Rdb.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Net::Http::Common {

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
  using Callback = std::function<void(const Res&)>;

  const char* url;
  Tables dropped = {};

  auto operator()(Callback callback = {}, ApiErrors onError = {}) const
    requires std::is_same_v<Req, BriscEmptyReq>
  {
    return Send(std::nullopt, std::move(callback), std::move(onError));
  }
  auto operator()(Req request, Callback callback = {}, ApiErrors onError = {}) const
    requires(!std::is_same_v<Req, BriscEmptyReq>)
  {
    return Send(std::move(request), std::move(callback), std::move(onError));
  }

 private:
  template <class Payload>
  auto Send(Payload payload, Callback callback, ApiErrors onError) const {
    const auto store = [dropped = dropped, callback = std::move(callback)](const Res& answer) {
      StoreAnswer(answer, dropped);
      if (callback) callback(answer);
    };
    return AppMsgPackDataApi::Post<Res>(url, std::move(payload), store, std::move(onError));
  }
};

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::StoringCall;
}  // namespace Varek
