#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::Common {

// A call as a line of an API class, for answers that are not to be stored whole (those are StoringCall's): they may be
// full of other players' rows. What is to be kept of one is kept by `store`, before the callback runs.
//
//   static constexpr PlainCall<GuildTitleListRes, GuildTitleListReq> GuildTitleList{"/api/guild/guild_title_list"};
//
//   const auto answer = co_await GuildApi::GuildTitleList({.guildDataId = id}, {}, onError);
template <class Res, class Req = BriscEmptyReq>
struct PlainCall {
  using Callback = AnswerCallback<Res>;

  const char* url;
  void (*store)(const Res&) = nullptr;

  ApiCall<Res, Req> operator()(const Callback& callback = {}, const ApiErrors& onError = {},
                               const ApiOptions& options = {}) const
    requires WithoutFields<Req>
  {
    return Post(RequestWithoutFields<Req>(), callback, onError, options);
  }
  ApiCall<Res, Req> operator()(const Req& request, const Callback& callback = {}, const ApiErrors& onError = {},
                               const ApiOptions& options = {}) const
    requires(!WithoutFields<Req>)
  {
    return Post(request, callback, onError, options);
  }

 private:
  ApiCall<Res, Req> Post(RequestPayload request, const Callback& callback, const ApiErrors& onError,
                         const ApiOptions& options) const {
    const Callback storeFirst = [store = store, callback](const Res& answer) {
      if (store) store(answer);
      callback(answer);
    };
    return ApiCall<Res, Req>(AppMsgPackDataApi::PostAny(url, request, valueType<Res>, storeFirst, onError, options));
  }
};

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::PlainCall;
}  // namespace Varek
