/*
 * Brings the local tables up to date after a profile change, and carries out a renaming. Only a
 * successful answer is stored, and storing comes before the caller's callback, so that the
 * callback finds the new rows.
 */
#include "game/net/profile/ProfileApi.h"

#include "game/net/coin/CoinApi.h"

namespace Varek::Net::Http::Profile {

using Common::Tables;
using Data::User::UserDataRecord;
using Data::User::UserNameChangeLogRecord;

// The player's row stays when the answer has no new one.
template <class Res>
void ProfileApi::StoreChange(const Res& answer) {
  if (answer.success) StoreAnswer(answer, answer.userData ? Tables(tablesOf<UserDataRecord>) : Tables());
}
// The template's body is in this file alone, so each answer type needs a line here or the program
// won't link. Two lines serve three calls, as SetUserTitleRes is an alias of SetCommentRes.
template void ProfileApi::StoreChange(const SetCommentRes&);
template void ProfileApi::StoreChange(const SetLeaderCardRes&);

void ProfileApi::StoreName(const SetUserNameRes& answer) {
  if (!answer.success) return;
  // The log's list isn't optional, so its table is named in both cases.
  StoreAnswer(answer, answer.userData ? Tables(tablesOf<UserDataRecord, UserNameChangeLogRecord>)
                                      : Tables(tablesOf<UserNameChangeLogRecord>));
}

ApiCall<SetUserNameRes, SetUserNameReq> ProfileApi::SetUserName(const std::string& userName,
                                                                const AnswerCallback<SetUserNameRes>& callback,
                                                                const ApiErrors& onError) {
  const auto follow = [callback](const SetUserNameRes& answer) {
    const auto tell = [=] {
      if (callback) callback(answer);
    };
    // A refused name skips both the storing and the coin request.
    if (!answer.success) return tell();
    StoreName(answer);
    CoinApi::GetCoinFromGameLib(tell, tell);
  };
  return AppMsgPackDataApi::Post<SetUserNameRes>(SetUserNameUrl, SetUserNameReq{userName}, follow, onError);
}

}  // namespace Varek::Net::Http::Profile
