/*
 * Posts a request with a callback that stores the answer before it calls the caller's, which
 * therefore finds the tables already changed.
 */
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Common {

AnyCall PostAndStore(const char* url, RequestPayload request, const ValueType& answerType, Tables dropped,
                     const AnyAnswerCallback& callback, const ApiErrors& onError) {
  // The type is held by reference and used when the answer comes, so it must outlive the call.
  const AnyAnswerCallback store([&answerType, dropped, callback](const void* answer) {
    StoreAnswer(answer, answerType, dropped);
    callback.Call(answer);
  });
  return AppMsgPackDataApi::PostAny(url, request, answerType, store, onError, {});
}

}  // namespace Varek::Net::Http::Common
