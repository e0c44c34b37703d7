/*
 * Fetches the server's configuration and reads and changes the player's notification switches. The
 * first two calls go through GetAndStore, which stores the answer's settings before the callback
 * runs; GetConfig also notes the day in Japan, against which IsConfigOfEarlierDay compares. The
 * notification calls post directly and store nothing here.
 */
#include "game/net/config/ConfigApi.h"

#include "framework/http/util/ServerTime.h"

namespace Varek::Net::Http::Config {

template <class Res>
static ApiCall<Res> GetAndStore(const char* url, const ConfigApi::Callback<Res>& callback, const ApiErrors& onError,
                                const ApiOptions& options = {}) {
  const auto store = [callback](const Res& answer) {
    StoredValueBase::SetValue(answer);
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<Res>(url, std::nullopt, store, onError, options);
}

static DateTime& DayOfConfig() {
  // Made at first use and never deleted, so the reference stays valid even while other statics are
  // destroyed at exit.
  static auto& day = *new DateTime;
  return day;
}

ApiCall<GetConfigRes> ConfigApi::GetConfig(const Callback<GetConfigRes>& callback, const ApiErrors& onError,
                                           const ApiOptions& options) {
  const Callback<GetConfigRes> take = [callback](const GetConfigRes& config) {
    // Runs after the settings are stored and before the caller's callback. A call that fails
    // leaves the day as it was, so the configuration still counts as old.
    DayOfConfig() = ServerTime::JstNow().Date();
    if (callback) callback(config);
  };
  return GetAndStore("/api/config/get_config", take, onError, options);
}

// Only dates are compared: a configuration that came at 23:59 is of an earlier day one minute
// later.
bool ConfigApi::IsConfigOfEarlierDay() { return DayOfConfig() < ServerTime::JstNow().Date(); }

ApiCall<GetClientResourceManagementConfigRes> ConfigApi::GetClientResourceManagementConfig(
    const Callback<GetClientResourceManagementConfigRes>& callback, const ApiErrors& onError) {
  return GetAndStore("/api/config/get_client_resource_management_config", callback, onError);
}

ApiCall<GetPushNotificationConfigRes> ConfigApi::GetPushNotificationConfig(
    const Callback<GetPushNotificationConfigRes>& callback, const ApiErrors& onError) {
  return AppMsgPackDataApi::Post<GetPushNotificationConfigRes>("/api/user_config/get_user_config", std::nullopt,
                                                               callback, onError);
}

void ConfigApi::UpdatePushNotificationConfig(const GetPushNotificationConfigRes& getPushNotificationConfigRes,
                                             const Callback<CommonRes>& callback, const ApiErrors& onError,
                                             const ApiOptions& options) {
  // Only the ColumnNameList part is copied into the request. The switches that the answer adds to
  // it, such as isGainPresentAutoSaleRarityB, are not sent. The change below touches this copy,
  // not the caller's object.
  UpdatePushNotificationConfigReq request{getPushNotificationConfigRes};
  request.columnNameList.isGvcNotification = false;  // no player sees this switch
  AppMsgPackDataApi::Post<CommonRes>("/api/user_config/update_user_config", request, callback, onError, options);
}

}  // namespace Varek::Net::Http::Config
