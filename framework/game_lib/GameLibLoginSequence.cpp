/*
 * Logs the player in, first with the partner library and then with the game's server, and reports
 * the outcome to the handler. Login leads to Authorize, QueryXuid and LoginToServer, each later
 * step started by a callback of the one before; a changed device must first go through Restore,
 * which comes back to Login. Whether a missing xuid is asked for again or done without depends on
 * whether the player is new. That flag and the time of the next authorization are static, so all
 * sequences share them.
 */
#include "framework/game_lib/GameLibLoginSequence.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/game_lib/IGameLibLoginConfig.h"
#include "framework/game_lib/Initializer.h"
#include "framework/game_lib/LoginAPI.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

using HolvetGameLib::Payment;
using HolvetGameLib::PaymentError;
using HolvetGameLib::Xuid;

constexpr double secondsBetweenAuthorizations = 1;
static double nextAuthorization = 0;
static bool wasUserEmptyOnStartup = false;  // then the partner makes a new player, which may take it a moment

void GameLibLoginSequence::Login() {
  Initializer::Initialize();
  // Must be read before Authorize, after which a new player could no longer be told from a
  // returning one.
  wasUserEmptyOnStartup = !Payment::isAuthorized();
  if (Payment::isDeviceChanged()) {
    handler.OnGameLibRestrationRequired(Guarded(this, [this] { Restore(); }));
    return;
  }
  // An authorization at 10.0 s sets the next to 11.0, so a Login at 10.4 waits 0.6 s.
  const double wait = nextAuthorization - Time::RealNow();
  if (wait <= 0) return Authorize();
  KorvoCoroutine::Process(UnscaledSeconds(wait), Guarded(this, [this] { Authorize(); }));
}

void GameLibLoginSequence::ResetAuthorization() {
  Payment::resetAuthorization();
  BriscUserInfo::Reset();
  wasUserEmptyOnStartup = true;
}

void GameLibLoginSequence::Restore() {
  const auto succeed = Guarded(this, [this] {
    handler.OnGameLibRestorationSuccess();
    Login();
  });
  const auto fail =
      Guarded(this, [this](int code, const std::string& error) { handler.OnGameLibRestorationFailure(code, error); });
  Payment::updateUserToken(succeed, fail);
}

// The mistake may be the partner's, and who loses the key has lost the account: its file stays beside the new one.
static void GiveUpIdentity() {
  if (Payment::isAuthorized())
    Log::Error("The partner refuses this account's key, which is now {}",
               KeepAsBroken(DataFolders::PartnerIdentityFile()));
  GameLibLoginSequence::ResetAuthorization();
}

void GameLibLoginSequence::Authorize() {
  // Set before the call, so a refused authorization delays the next one too.
  nextAuthorization = Time::RealNow() + secondsBetweenAuthorizations;
  const auto succeed = Guarded(this, [this] {
    BriscUserInfo::uuid = Payment::getUUID();
    QueryXuid();
    handler.OnPaymentLoginSuccess();
  });
  const auto fail = Guarded(this, [this](int code, const std::string& error) {
    // The old key is put aside and the account reset before the handler hears of the failure, so a
    // login that the handler starts comes after the reset.
    if (code == PaymentError::COMMON_INVALID_SIGNATURE) GiveUpIdentity();
    Refuse(code, error);
  });
  Payment::authorize(LoginReq::Create().ToJson(), succeed, fail);
}

// The game's server also knows a returning player by the UUID.
static bool CanDoWithoutXuid(int code) {
  return code == PaymentError::QUERY_XUID_OVER_MAX_RETRY_COUNT && !wasUserEmptyOnStartup;
}

void GameLibLoginSequence::QueryXuid() {
  const auto succeed = Guarded(this, [this](const Xuid& answer) {
    // A returning player's empty xuid is accepted; only a new player's is asked for again.
    const bool isYetToCome = answer.getXuid().empty() && wasUserEmptyOnStartup;
    if (isYetToCome)
      QueryXuidWithRetry();
    else
      LoginToServer(answer.getXuid());
  });
  const auto fail = Guarded(this, [this](int code, const std::string&) {
    if (CanDoWithoutXuid(code))
      LoginToServer("");
    else
      QueryXuidWithRetry();
  });
  Payment::queryXuid(succeed, fail);
}

void GameLibLoginSequence::QueryXuidWithRetry() {
  const auto succeed = Guarded(this, [this](const Xuid& answer) { LoginToServer(answer.getXuid()); });
  const auto fail = Guarded(this, [this](int code, const std::string& error) {
    if (CanDoWithoutXuid(code)) return LoginToServer("");
    // A returning player has left by the line above, so only a new one, whose xuid didn't come,
    // loses the identity made for it.
    if (code == PaymentError::QUERY_XUID_OVER_MAX_RETRY_COUNT) ResetAuthorization();
    Refuse(code, error);
  });
  const int retryCount = DefaultContainer::Resolve<IGameLibLoginConfig>()->XuidRetryCount();
  Payment::queryXUserIdWithRetry(succeed, fail, retryCount);
}

void GameLibLoginSequence::Refuse(int code, const std::string& error) {
  switch (code) {
    case PaymentError::COMMON_INVALID_USER_STATUS: return handler.OnGameLibInvalidUser();
    case PaymentError::COMMON_MIGRATED_DEVICE: return handler.OnGameLibMigratedDevice();
    case PaymentError::COMMON_PAYMENT_UNDER_MAINTENANCE: return handler.OnGameLibServerMaintenance();
    default: return handler.OnGameLibLoginFailure(code, error);
  }
}

void GameLibLoginSequence::LoginToServer(const std::string& xuid) {
  LoginReq request = LoginReq::Create();
  // A xuid that can't be read as a number is sent as 0.
  request.xuid = ParseInt(xuid).value_or(0);
  const auto accept = Guarded(this, [this](const LoginRes& answer) { Accept(answer); });
  const auto refuse =
      Guarded(this, [this](const BriscResError& error, const LoginRes& answer) { Refuse(error, answer); });
  // Kept because Refuse reads the response headers from it.
  loginCall = LoginAPI::Login(std::move(request), accept, refuse);
}

static void TakeIdentity(const LoginRes& answer) {
  BriscUserInfo::userId = answer.userId;
  BriscUserInfo::sessionId = answer.sessionId;
  BriscUserInfo::userStatus = answer.status;
  BriscUserInfo::banType = answer.banType;
}

void GameLibLoginSequence::Accept(const LoginRes& answer) {
  // Tested first, so that this answer's ids don't enter BriscUserInfo when the user was cleared.
  if (answer.status == EUserStatus::ClearUserStatus) return handler.OnLoginFailureWithClearUser();
  TakeIdentity(answer);
  handler.OnLoginSuccess(answer);
}

// Of a ban. One that ends in 2038 is meant to last for ever.
static bool HasEnd(const LoginRes& answer, const WebHeaders& headers) {
  const auto end = headers.find("X-BanExpire");
  // If the header is there it alone decides: "0" or an unreadable value means a ban without end,
  // any other number one that ends.
  if (end != headers.end()) return ParseInt64(end->second).value_or(0) != 0;
  return !answer.banExpireTime.empty() && !answer.banExpireTime.starts_with("2038");
}

void GameLibLoginSequence::Refuse(const BriscResError& error, const LoginRes& answer) {
  TakeIdentity(answer);
  constexpr int banned = 41'001;
  // Either sign is enough for a ban: the ban type in the answer or the error code.
  if (answer.banType == BanType::None && error.code != banned) return handler.OnBriscLoginFailure(error, answer);
  handler.OnBriscBannedUser(!HasEnd(answer, loginCall->ResponseHeader()));
}

}  // namespace Korvo::GameLib
