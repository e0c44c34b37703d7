#include "game/config/ServerConfigs.h"

#include "engine/data/Bytes.h"
#include "framework/crypto/Hash.h"

namespace Varek::Config {

ICryptoConfig::HashAlgorithm LoginCryptoConfig::GetHashAlgorithm(std::string secretKey) const {
  return [secretKey = std::move(secretKey)](std::string_view message) { return HmacSha256(secretKey, message); };
}

std::string LoginCryptoConfig::CryptoKey() const {
  std::call_once(isDerived, [this] { cryptoKey = Hash::HashString(Deployment::Current().loginKeySeed, 16); });
  return cryptoKey;
}

}  // namespace Varek::Config
