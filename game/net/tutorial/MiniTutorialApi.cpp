/*
 * Posts the end of a mini tutorial and checks the answer before anything is stored or handed on.
 */
#include "game/net/tutorial/MiniTutorialApi.h"

namespace Varek::Net::Http::Tutorial {

ApiCall<FinishMiniTutorialRes, FinishMiniTutorialReq> MiniTutorialApi::FinishMiniTutorial(
    MiniTutorialType type, AnswerCallback<FinishMiniTutorialRes> callback, const ApiErrors& onError,
    const ApiOptions& options) {
  // Captures by copy, since onError is only a reference and the answer may come after this
  // function has returned.
  const auto store = [=](const FinishMiniTutorialRes& answer) {
    if (answer.success && answer.userMiniTutorialData) {
      StoreAnswer(answer, tablesOf<UserMiniTutorialDataRecord>);
      callback(answer);
    } else if (onError) {
      // The server's message becomes the reason of the single error in the list.
      onError({BriscResError{.reason = answer.message}});
    }
  };
  return AppMsgPackDataApi::Post<FinishMiniTutorialRes>(
      FinishMiniTutorialUrl, FinishMiniTutorialReq{static_cast<int>(type)}, store, onError, options);
}

}  // namespace Varek::Net::Http::Tutorial
