#include "game/net/common/StoringCall.h"

#include "game/net/common/GameStart.h"

namespace Varek::Net::Http::Common {

// An answer from before a new start may be another player's, and is dropped.
AnyCall PostAndStore(const char* url, RequestPayload request, const ValueType& answerType, Tables dropped,
                     const AnyAnswerCallback& callback, const ApiErrors& onError) {
  const AnyAnswerCallback store([&answerType, dropped, callback, start = GameStart::Number()](const void* answer) {
    if (start != GameStart::Number()) return;
    StoreAnswer(answer, answerType, dropped);
    callback.Call(answer);
  });
  return AppMsgPackDataApi::PostAny(url, request, answerType, store, onError, {});
}

}  // namespace Varek::Net::Http::Common
