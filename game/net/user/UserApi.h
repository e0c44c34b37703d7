#pragma once
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::User {

using Data::User::UserDataRecord;

struct UserDataReq {
  int userId{};
  RECORD(UserDataReq, userId)
};
struct UserDataRes {
  std::optional<UserDataRecord> userData;
  RECORD(UserDataRes, userData)
};

struct DeactivateUserReq {
  int playerId{};
  RECORD(DeactivateUserReq, playerId)
};

// How the player answers what the platform asks: 1 for yes, 0 for no.
ENUM(UserNativeActionType, PushNotificationApply = 1, PushNotificationConfigTransation, IdfaApply, IdfaConfigTransation)
struct SetUserNativeActionReq {
  int type{}, value{};
  RECORD(SetUserNativeActionReq, type, value)
};
struct SetUserNativeActionRes {
  bool success{};
  RECORD(SetUserNativeActionRes, success)
};

struct UserCountryReq {
  std::string uuid;
  RECORD(UserCountryReq, uuid)
};
struct UserCountryRes {
  int numericCountryCode{};
  RECORD(UserCountryRes, numericCountryCode)
};

struct UserApi {
  template <class Res>
  using Callback = std::function<void(const Res&)>;

  // The player of this device.
  static constexpr StoringCall<UserDataRes> GetUserData{"/api/user/get_user_data", tablesOf<UserDataRecord>};
  // Anybody; nothing is stored.
  static ApiCall<UserDataRes, UserDataReq> GetUserDataOf(int userId, Callback<UserDataRes> callback,
                                                         ApiErrors onError = {});
  static ApiCall<CommonRes, DeactivateUserReq> DeactivateUserAccaunt(int playerId, Callback<CommonRes> callback,
                                                                     ApiErrors onError = {});
  static ApiCall<SetUserNativeActionRes, SetUserNativeActionReq> SetUserNativeActionToPot(
      UserNativeActionType type, int value, Callback<SetUserNativeActionRes> callback = {}, ApiErrors onError = {});
};

struct UserCountryApi {
  // In which country the player of this device lives, after the account has come from another device.
  static ApiCall<UserCountryRes, UserCountryReq> SetUserCountry(std::function<void(const UserCountryRes&)> callback,
                                                                ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::User
