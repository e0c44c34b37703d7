#include "partner/Payment.h"

#include <random>

#include "engine/core/Frame.h"
#include "engine/device/Device.h"
#include "partner/Identity.h"
#include "partner/PaymentService.h"

namespace HolvetGameLib {

static JeskReceiver& Service() { return PaymentService::Receiver(); }

bool Payment::initialize(const std::string& applicationId, const std::string& applicationSecret, const Config& config) {
  Service().Connect(applicationId, applicationSecret, config);
  if (auto handler = GamelibAPI::GetMessageHandler()) setMessageHandler(std::move(handler));
  return PaymentService::Instance().isInitialized = true;
}

bool Payment::isInitialized() { return PaymentService::Instance().isInitialized; }
std::string Payment::getAppId() { return Service().AppId(); }

void Payment::setMessageHandler(GamelibAPI::MessageHandlerDelegate handler) {
  PaymentService::Instance().messageHandler = std::move(handler);
}

bool Payment::_sendLogOnce(const std::string& title, const std::string& description, const std::string& slackId,
                           float tryPercent) {
  if (!PaymentService::Instance().loggedTitles.insert(title).second) return false;
  std::random_device dice;
  if (std::uniform_real_distribution<float>(0, 100)(dice) >= tryPercent) return false;
  Service().Call("sendLogOnce", Json::Object({{"title", title}, {"description", description}, {"slackId", slackId}}),
                 OnDone(), {});
  return true;
}

std::string Payment::getUUID() { return Identity::Current().uuid; }
bool Payment::isAuthorized() { return Identity::Current().IsKnown(); }
void Payment::resetAuthorization() { Identity::Forget(); }
bool Payment::isDeviceChanged() { return Identity::Current().IsOfOtherDevice(); }
std::string Payment::sign(const std::string& data) { return Identity::Current().Sign(data); }

// From the success on the installation is who the service has been told. Nobody is told of one that can't be kept: its
// account would be lost with the next start.
static void Become(const Identity& identity, const char* operation, const Json& arguments,
                   const Payment::OnDone& onSuccess, const OnFailure& onFailure) {
  const auto failToKeep = [onFailure] {
    if (onFailure) onFailure(PaymentError::UPDATE_USER_TOKEN_SAVE_KEYPAIR_FAILED, "The device has no room for the key");
  };
  if (!Identity::HasRoomFor(identity)) return MainThread::Post(failToKeep);
  const auto keep = [=] {
    if (!Identity::Keep(identity)) return failToKeep();
    if (onSuccess) onSuccess();
  };
  Service().Call(operation, arguments, keep, onFailure);
}

void Payment::authorize(const std::string& payload, const OnDone& onSuccess, const OnFailure& onFailure) {
  const Identity identity = isAuthorized() ? Identity::Current() : Identity::Create();
  Become(identity, "payment_initialized",
         Json::Object({{"uuid", identity.uuid}, {"signingKey", identity.signingKey}, {"payload", payload}}), onSuccess,
         onFailure);
}

void Payment::updateUserToken(const OnDone& onSuccess, const OnFailure& onFailure) {
  Identity renewed = Identity::Create();
  renewed.uuid = getUUID();
  Become(renewed, "updateUserToken",
         Json::Object({{"signingKey", Identity::Current().signingKey}, {"newSigningKey", renewed.signingKey}}),
         onSuccess, onFailure);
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

void Payment::registerXuId(const std::string& xUserId, const std::string& xAppId, const OnDone& onSuccess,
                           const OnFailure& onFailure) {
  Service().Call("registerXUserID", Json::Object({{"x_uid", xUserId}, {"x_app_id", xAppId}}), onSuccess, onFailure);
}

void Payment::requestMigrationCode(int renew, const OnAnswer<std::string>& onSuccess, const OnFailure& onFailure) {
  Service().Call("requestMigrationCode", Json::Object({{"renew", renew}}), TextOf("migration_code", onSuccess),
                 onFailure);
}

void Payment::registerMigrationPassword(const std::string& password, const OnDone& onSuccess,
                                        const OnFailure& onFailure) {
  Service().Call("registerMigrationPassword", Json::Object({{"password", password}}), onSuccess, onFailure);
}

void Payment::verifyMigrationCode(const std::string& code, const std::string& password,
                                  const OnAnswer<MigrationCodeVerifyResult>& onSuccess, const OnFailure& onFailure) {
  Service().Call("verifyMigrationCode", Json::Object({{"migration_code", code}, {"password", password}}), onSuccess,
                 onFailure);
}

void Payment::registerMigrationUserAccount(const std::string& account, const std::string& password,
                                           const OnDone& onSuccess, const OnFailure& onFailure) {
  Service().Call("registerMigrationUserAccount", Json::Object({{"account", account}, {"password", password}}),
                 onSuccess, onFailure);
}

void Payment::verifyMigrationUserAccount(const std::string& account, const std::string& password,
                                         const OnAnswer<MigrationVerifyResult>& onSuccess, const OnFailure& onFailure) {
  Service().Call("verifyMigrationUserAccount", Json::Object({{"account", account}, {"password", password}}), onSuccess,
                 onFailure);
}

static Json SocialAccount(int platform, const std::string& accountId, const std::string& accessToken) {
  return Json::Object({{"platform", platform}, {"accountId", accountId}, {"accessToken", accessToken}});
}

void Payment::requestMigration3rdPartyUserAccount(const OnAnswer<std::vector<Migration3rdPartyUserAccount>>& onSuccess,
                                                  const OnFailure& onFailure) {
  Service().Call("requestMigration3rdPartyUserAccount", {}, ListOf("accounts", onSuccess, onFailure), onFailure);
}

void Payment::registerMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                   const std::string& accessToken, const OnDone& onSuccess,
                                                   const OnFailure& onFailure) {
  Service().Call("registerMigration3rdPartyUserAccount", SocialAccount(platform, accountId, accessToken), onSuccess,
                 onFailure);
}

void Payment::unregisterMigration3rdPartyUserAccount(int platform, const OnDone& onSuccess,
                                                     const OnFailure& onFailure) {
  Service().Call("unregisterMigration3rdPartyUserAccount", Json::Object({{"platform", platform}}), onSuccess,
                 onFailure);
}

void Payment::clearMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                const std::string& accessToken, const OnAnswer<std::string>& onSuccess,
                                                const OnFailure& onFailure) {
  Service().Call("clearMigration3rdPartyUserAccount", SocialAccount(platform, accountId, accessToken),
                 TextOf("cleared_uuid", onSuccess), onFailure);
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
  Become(moved, "requestMigration",
         Json::Object({{"migration_token", result.getMigrationToken()}, {"signingKey", moved.signingKey}}), onSuccess,
         onFailure);
}

static Json ThisDevice() { return Json::Object({{"identifier", Device::Identifier()}, {"model", Device::Model()}}); }

void Payment::requestActiveDeviceInfo(const OnAnswer<LinkedDeviceInfo>& onSuccess, const OnFailure& onFailure) {
  Service().Call("requestActiveDeviceInfo", ThisDevice(), onSuccess, onFailure);
}

void Payment::updateActiveDevice(const OnAnswer<LinkedDeviceInfo>& onSuccess, const OnFailure& onFailure) {
  Service().Call("updateActiveDevice", ThisDevice(), onSuccess, onFailure);
}

}  // namespace HolvetGameLib
