#include "game/net/user/UserApi.h"

#include "common/data/Rdb.h"
#include "framework/http/BriscUserInfo.h"

namespace Varek::Net::Http::User {

constexpr const char* GetUserDataUrl = "/api/user/get_user_data";

ApiCall<UserDataRes> UserApi::GetUserData(Callback<UserDataRes> callback, ApiErrors onError) {
  const auto store = [callback = std::move(callback)](const UserDataRes& answer) {
    Rdb::Instance().DeleteAll(RecordTypeOf<UserDataRecord>());
    Rdb::Instance().RegistrationDataAtLocalDB(answer);
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<UserDataRes>(GetUserDataUrl, std::nullopt, store, std::move(onError));
}

ApiCall<UserDataRes, UserDataReq> UserApi::GetUserData(int userId, Callback<UserDataRes> callback, ApiErrors onError) {
  return AppMsgPackDataApi::Post<UserDataRes>(GetUserDataUrl, UserDataReq{userId}, std::move(callback),
                                              std::move(onError));
}

ApiCall<CommonRes, DeactivateUserReq> UserApi::DeactivateUserAccaunt(int playerId, Callback<CommonRes> callback,
                                                                     ApiErrors onError) {
  return AppMsgPackDataApi::Post<CommonRes>("/api/user/account_delete", DeactivateUserReq{playerId},
                                            std::move(callback), std::move(onError));
}

ApiCall<SetUserNativeActionRes, SetUserNativeActionReq> UserApi::SetUserNativeActionToPot(
    UserNativeActionType type, int value, Callback<SetUserNativeActionRes> callback, ApiErrors onError) {
  return AppMsgPackDataApi::Post<SetUserNativeActionRes>("/api/user/set_user_native_action_to_pot",
                                                         SetUserNativeActionReq{static_cast<int>(type), value},
                                                         std::move(callback), std::move(onError));
}

ApiCall<UserCountryRes, UserCountryReq> UserCountryApi::SetUserCountry(
    std::function<void(const UserCountryRes&)> callback, ApiErrors onError) {
  return AppMsgPackDataApi::Post<UserCountryRes>("/api/user/get_numeric_country_code_by_uuid",
                                                 UserCountryReq{BriscUserInfo::uuid}, std::move(callback),
                                                 std::move(onError));
}

}  // namespace Varek::Net::Http::User
