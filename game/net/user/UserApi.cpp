/*
 * Posts the user calls that take arguments or need their own handling of errors. Each function
 * packs its arguments into a request and passes the callbacks on; nothing is stored in the local
 * tables.
 */
#include "game/net/user/UserApi.h"

#include "framework/http/brisc/BriscUserInfo.h"

namespace Varek::Net::Http::User {

// Borrows only the URL of GetUserData and posts directly. Going through that StoringCall would
// bring another player's row into the table meant for this device's player.
ApiCall<UserDataRes, UserDataReq> UserApi::GetUserDataOf(int userId, Callback<UserDataRes> callback,
                                                         ApiErrors onError) {
  return AppMsgPackDataApi::Post<UserDataRes>(GetUserData.url, UserDataReq{userId}, std::move(callback),
                                              std::move(onError));
}

ApiCall<CommonRes, DeactivateUserReq> UserApi::DeactivateUserAccaunt(int playerId, Callback<CommonRes> callback,
                                                                     ApiErrors onError) {
  return AppMsgPackDataApi::Post<CommonRes>("/api/user/account_delete", DeactivateUserReq{playerId},
                                            std::move(callback), std::move(onError));
}

// The type travels as its number, counted from 1: a yes to IdfaApply is sent as type 3 with value
// 1.
ApiCall<SetUserNativeActionRes, SetUserNativeActionReq> UserApi::SetUserNativeActionToPot(
    UserNativeActionType type, int value, Callback<SetUserNativeActionRes> callback, ApiErrors onError) {
  return AppMsgPackDataApi::Post<SetUserNativeActionRes>("/api/user/set_user_native_action_to_pot",
                                                         SetUserNativeActionReq{static_cast<int>(type), value},
                                                         std::move(callback), std::move(onError));
}

// Despite its name it reads: it posts this device's uuid and gets a numeric country code back.
ApiCall<UserCountryRes, UserCountryReq> UserCountryApi::SetUserCountry(
    std::function<void(const UserCountryRes&)> callback, ApiErrors onError) {
  // Whoever listens for errors can do without the country: a lost connection is one more of them, and asks nobody.
  ApiOptions options;
  // The lambda keeps its own copy of onError and has to be made before the original is moved into
  // Post below. A lost connection reaches the caller as an empty list of errors.
  if (onError) options.onConnectError = [onError](IBriscAPI&, const KorvoHttpException&) { onError({}); };
  return AppMsgPackDataApi::Post<UserCountryRes>("/api/user/get_numeric_country_code_by_uuid",
                                                 UserCountryReq{BriscUserInfo::uuid}, std::move(callback),
                                                 std::move(onError), options);
}

}  // namespace Varek::Net::Http::User
