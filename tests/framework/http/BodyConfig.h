/*
 * Gives tests fixed keys, so that derived keys and encrypted bodies can be compared with known
 * values. BindBodyConfig has to run before the code under test asks DefaultContainer for either
 * configuration.
 */
#pragma once
#include "engine/data/Bytes.h"
#include "framework/common/DefaultContainer.h"
#include "framework/crypto/ICryptoConfig.h"
#include "framework/http/IMsgPackConfig.h"

namespace Korvo {

// The key that is derived from these is "fweGfnKtaWBX1dkv".
struct BodyConfig : IMsgPackConfig, ICryptoConfig {
  std::string GetCryptKey() const override { return "ABCDEFGHIJKLMNOP"; }
  std::vector<std::string> GetSubjectNamespacesForTypemapGenerator() const override { return {}; }
  HashAlgorithm GetHashAlgorithm(std::string secretKey) const override {
    // The key is captured by value, because the returned function outlives the parameter.
    return [secretKey](std::string_view message) { return HmacSha256(secretKey, message); };
  }
  std::string HashKey() const override { return "0123456789abcdef0123456789abcdef0123456789abcdef0123456789abcdef"; }
  std::string HashSalt() const override { return "saltsalt"; }
  std::string CryptoKey() const override { return "ABCDEFGHIJKLMNOP"; }
};

inline void BindBodyConfig() {
  // One object serves both interfaces, so the two sides cannot disagree about a key.
  const auto config = std::make_shared<BodyConfig>();
  DefaultContainer::Bind<IMsgPackConfig>(config);
  DefaultContainer::Bind<ICryptoConfig>(config);
}

}  // namespace Korvo
