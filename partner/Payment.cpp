#include "partner/Payment.h"

#include "partner/Identity.h"

namespace HolvetGameLib {

static JeskReceiver& Service() {
  static auto& receiver = JeskReceiver::Create("JeskReceiver");
  return receiver;
}

void Payment::initialize(const std::string& applicationId, const std::string& applicationSecret, const Config& config) {
  Service().Connect(applicationId, applicationSecret, config);
}

std::string Payment::getUUID() { return Identity::Current().uuid; }
bool Payment::isAuthorized() { return Identity::Current().IsKnown(); }
void Payment::resetAuthorization() { Identity::Forget(); }
bool Payment::isDeviceChanged() { return Identity::Current().IsOfOtherDevice(); }
std::string Payment::sign(const std::string& data) { return Identity::Current().Sign(data); }

// From the success on the installation is who the service has been told.
static Payment::OnDone Keeping(const Identity& identity, const Payment::OnDone& onSuccess) {
  return [=] {
    Identity::Keep(identity);
    if (onSuccess) onSuccess();
  };
}

void Payment::authorize(const std::string& payload, const OnDone& onSuccess, const OnFailure& onFailure) {
  const Identity identity = isAuthorized() ? Identity::Current() : Identity::Create();
  Service().Call("payment_initialized",
                 Json::Object({{"uuid", identity.uuid}, {"signingKey", identity.signingKey}, {"payload", payload}}),
                 Keeping(identity, onSuccess), onFailure);
}

void Payment::updateUserToken(const OnDone& onSuccess, const OnFailure& onFailure) {
  Identity renewed = Identity::Create();
  renewed.uuid = getUUID();
  Service().Call("updateUserToken",
                 Json::Object({{"signingKey", Identity::Current().signingKey}, {"newSigningKey", renewed.signingKey}}),
                 Keeping(renewed, onSuccess), onFailure);
}

void Payment::queryXuid(const OnAnswer<Xuid>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryXUserId", {}, onSuccess, onFailure);
}

void Payment::queryXUserIdWithRetry(const OnAnswer<Xuid>& onSuccess, const OnFailure& onFailure, int retryCount) {
  queryXuid(onSuccess, [=](int code, const std::string& description) {
    if (retryCount > 0)
      queryXUserIdWithRetry(onSuccess, onFailure, retryCount - 1);
    else if (onFailure)
      onFailure(code, description);
  });
}

void Payment::requestMigrationCode(int renew, const OnAnswer<std::string>& onSuccess, const OnFailure& onFailure) {
  Service().Call<PluginObjectBase>(
      "requestMigrationCode", Json::Object({{"renew", renew}}),
      [=](const auto& answer) { onSuccess(answer.getJson()["migration_code"].Text()); }, onFailure);
}

void Payment::registerMigrationPassword(const std::string& password, const OnDone& onSuccess,
                                        const OnFailure& onFailure) {
  Service().Call("registerMigrationPassword", Json::Object({{"password", password}}), onSuccess, onFailure);
}

void Payment::verifyMigrationCode(const std::string& code, const std::string& password,
                                  const OnAnswer<MigrationVerifyResult>& onSuccess, const OnFailure& onFailure) {
  Service().Call("verifyMigrationCode", Json::Object({{"migration_code", code}, {"password", password}}), onSuccess,
                 onFailure);
}

static Json SocialAccount(int platform, const std::string& accountId, const std::string& accessToken) {
  return Json::Object({{"platform", platform}, {"accountId", accountId}, {"accessToken", accessToken}});
}

void Payment::requestMigration3rdPartyUserAccount(const OnAnswer<std::vector<Migration3rdPartyUserAccount>>& onSuccess,
                                                  const OnFailure& onFailure) {
  Service().Call<PluginObjectBase>(
      "requestMigration3rdPartyUserAccount", {},
      [=](const auto& answer) { onSuccess(answer.template readList<Migration3rdPartyUserAccount>("accounts")); },
      onFailure);
}

void Payment::registerMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                   const std::string& accessToken, const OnDone& onSuccess,
                                                   const OnFailure& onFailure) {
  Service().Call("registerMigration3rdPartyUserAccount", SocialAccount(platform, accountId, accessToken), onSuccess,
                 onFailure);
}

void Payment::clearMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                const std::string& accessToken, const OnAnswer<std::string>& onSuccess,
                                                const OnFailure& onFailure) {
  Service().Call<PluginObjectBase>(
      "clearMigration3rdPartyUserAccount", SocialAccount(platform, accountId, accessToken),
      [=](const auto& answer) { onSuccess(answer.getJson()["cleared_uuid"].Text()); }, onFailure);
}

void Payment::verifyMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                 const std::string& accessToken,
                                                 const OnAnswer<MigrationVerifyResult>& onSuccess,
                                                 const OnFailure& onFailure) {
  Service().Call("verifyMigration3rdPartyUserAccount", SocialAccount(platform, accountId, accessToken), onSuccess,
                 onFailure);
}

void Payment::requestMigration(const MigrationVerifyResult& result, const OnDone& onSuccess,
                               const OnFailure& onFailure) {
  Identity moved = Identity::Create();
  moved.uuid = result.getSrcUuid();
  Service().Call("requestMigration",
                 Json::Object({{"migration_token", result.getMigrationToken()}, {"signingKey", moved.signingKey}}),
                 Keeping(moved, onSuccess), onFailure);
}

void Payment::queryBalance(int days, const OnAnswer<Balance>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryBalance", Json::Object({{"days", days}}), onSuccess, onFailure);
}

void Payment::queryRefundBalance(const OnAnswer<RefundBalance>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryRefundBalance", {}, onSuccess, onFailure);
}

void Payment::confirmPurchaseTransaction(const OnAnswer<bool>& onSuccess, const OnFailure& onFailure) {
  Service().Call<PluginObjectBase>(
      "confirmPurchaseTransaction", {},
      [=](const auto& answer) { onSuccess(answer.getJson()["status"].Text() == "true"); }, onFailure);
}

void Payment::restoreOrder(const OnDone& onSuccess, const OnFailure& onFailure) {
  Service().Call("restoreOrder", {}, onSuccess, onFailure);
}

void Payment::queryUnfinishedOrder(const OnAnswer<Order>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryUnfinishedOrder", {}, onSuccess, onFailure);
}

void Payment::queryUnfinishedOrders(const OnAnswer<std::vector<Order>>& onSuccess, const OnFailure& onFailure) {
  Service().Call<PluginObjectBase>(
      "queryUnfinishedOrders", {}, [=](const auto& answer) { onSuccess(answer.template readList<Order>("orders")); },
      onFailure);
}

}  // namespace HolvetGameLib
