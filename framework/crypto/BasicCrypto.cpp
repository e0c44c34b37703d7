/*
 * Turns byte strings into cipher text and back. The overloads without a key ask the container for
 * the configured one at each call and leave the work to the overloads that take a key.
 */
#include "framework/crypto/BasicCrypto.h"

#include "engine/data/Bytes.h"
#include "framework/common/DefaultContainer.h"
#include "framework/crypto/ICryptoConfig.h"

namespace Korvo {

static constexpr size_t VectorSize = 16;

std::string BasicCrypto::Encrypt(std::string_view data) {
  return Encrypt(DefaultContainer::Resolve<ICryptoConfig>()->CryptoKey(), data);
}

std::string BasicCrypto::Encrypt(std::string_view cryptoKey, std::string_view data) {
  const std::string iv = RandomBytes(VectorSize);
  return iv + AesEncrypt(cryptoKey, iv, data);
}

std::optional<std::string> BasicCrypto::Decrypt(std::string_view data) {
  return Decrypt(DefaultContainer::Resolve<ICryptoConfig>()->CryptoKey(), data);
}

std::optional<std::string> BasicCrypto::Decrypt(std::string_view cryptoKey, std::string_view data) {
  if (data.empty()) return "";
  // Fewer than 16 bytes can't hold a whole vector: 15 give none, 16 go on with an empty cipher
  // text.
  if (data.size() < VectorSize) return std::nullopt;
  return AesDecrypt(cryptoKey, data.substr(0, VectorSize), data.substr(VectorSize));
}

}  // namespace Korvo
