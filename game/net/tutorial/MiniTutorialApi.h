/*
 * Fetches the player's mini tutorial flags and reports a mini tutorial as finished. The fetch is a
 * StoringCall over both tables, while the finish is a function of its own because it judges the
 * answer before storing it.
 */
#pragma once
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Tutorial {

struct GetUserMiniTutorialDataRes {
  std::optional<UserMiniTutorialDataRecord> userMiniTutorialData;
  std::optional<UserMiniTutorialDisableMessageRecord> userMiniTutorialDisableMessage;

  RECORD(GetUserMiniTutorialDataRes, userMiniTutorialData, userMiniTutorialDisableMessage)
};

// FinishMiniTutorial fills this with the number of a MiniTutorialType, so the enum's values have
// to match the server's ids.
struct FinishMiniTutorialReq {
  int miniTutorialMstId{};
  RECORD(FinishMiniTutorialReq, miniTutorialMstId)
};

struct FinishMiniTutorialRes {
  bool success{};
  std::string message;
  // Has to be present along with success, or the answer counts as a refusal.
  std::optional<UserMiniTutorialDataRecord> userMiniTutorialData;

  RECORD(FinishMiniTutorialRes, success, message, userMiniTutorialData)
};

struct MiniTutorialApi {
  static constexpr const char* GetUserMiniTutorialDataUrl = "/api/tutorial/get_user_mini_tutorial_data";
  static constexpr const char* FinishMiniTutorialUrl = "/api/tutorial/finish_mini_tutorial";
  // For the fetch, whose answer holds both records. Finishing names the first table only, as its
  // answer has no disable message.
  static constexpr auto& tables = tablesOf<UserMiniTutorialDataRecord, UserMiniTutorialDisableMessageRecord>;

  static constexpr StoringCall<GetUserMiniTutorialDataRes> GetUserMiniTutorialData{GetUserMiniTutorialDataUrl, tables};
  // An answer that says no, or lacks the flags, goes to onError; the stored flags then stay as they are.
  static ApiCall<FinishMiniTutorialRes, FinishMiniTutorialReq> FinishMiniTutorial(
      MiniTutorialType type, AnswerCallback<FinishMiniTutorialRes> callback = {}, const ApiErrors& onError = {},
      const ApiOptions& options = {});
};

}  // namespace Varek::Net::Http::Tutorial

namespace Varek {
using Net::Http::Tutorial::MiniTutorialApi;
}  // namespace Varek
