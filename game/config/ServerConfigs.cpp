/*
 * Works out the connection limits, the message signature and the login key. Timeout and retries
 * are read from the loaded config at each call, so a newly loaded one takes effect without further
 * steps. The login key, by contrast, is derived once for each LoginCryptoConfig and then kept.
 */
#include "game/config/ServerConfigs.h"

#include "engine/data/Bytes.h"
#include "framework/crypto/Hash.h"
#include "game/config/LoadedConfig.h"
#include "game/net/config/FeatureSections.h"

namespace Varek::Config {

// The loaded timeout counts only when the config is enabled and the value is above 0; otherwise
// the framework's default applies. Enabled with 30 gives 30, enabled with 0 gives the default.
float ConnectionConfig::GetRequestTimeout() {
  const auto& wished = LoadedConfig::Get<ConnectionConfigRes>();
  return wished.enable && wished.timeout > 0 ? wished.timeout : ConnectionDefaultConfig::GetRequestTimeout();
}

// A disabled config means no retries at all. Unlike the timeout, this doesn't fall back to the
// base class.
int ConnectionConfig::GetConnectMaxRetry() {
  const auto& wished = LoadedConfig::Get<ConnectionConfigRes>();
  return wished.enable ? wished.retry : 0;
}

// The lambda owns its copy of the key, so the returned algorithm may outlive both this call and
// the config object.
ICryptoConfig::HashAlgorithm LoginCryptoConfig::GetHashAlgorithm(std::string secretKey) const {
  return [secretKey = std::move(secretKey)](std::string_view message) { return HmacSha256(secretKey, message); };
}

// Threads that arrive during the first call wait until the key is there; later calls only read it
// and need no lock. If deriving throws, the flag stays unset and the next call tries again. The
// seed is read only at that first time, so this object keeps its key even if the deployment
// changes afterwards.
std::string LoginCryptoConfig::CryptoKey() const {
  std::call_once(isDerived, [this] { cryptoKey = Hash::HashString(Deployment::Current().loginKeySeed, 16); });
  return cryptoKey;
}

}  // namespace Varek::Config
