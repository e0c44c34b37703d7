/*
 * Derives keyed hashes from texts, with the salt, key and algorithm of the bound ICryptoConfig.
 * HashString builds on HashBytes.
 */
#include "framework/crypto/Hash.h"

#include <mutex>
#include <optional>

#include "engine/data/Bytes.h"
#include "framework/common/DefaultContainer.h"
#include "framework/crypto/ICryptoConfig.h"

namespace Korvo {

static std::string Middle(std::string text, int maxLength) {
  const size_t length = maxLength <= 0 ? text.size() : static_cast<size_t>(maxLength);
  return length >= text.size() ? text : text.substr((text.size() - length) / 2, length);
}

std::string Hash::HashBytes(std::string_view text, int maxLength) {
  static std::mutex mutex;
  static std::string& salt = *new std::string;  // an empty one is looked up again
  static auto& hashKey = *new std::optional<std::string>;

  const auto config = DefaultContainer::Resolve<ICryptoConfig>();
  std::unique_lock lock(mutex);
  if (salt.empty()) salt = config->HashSalt();
  if (!hashKey) hashKey = config->HashKey();
  // Copied under the lock, so that the hashing itself can run without it.
  const std::string key = *hashKey, message = salt + std::string(text);
  lock.unlock();
  return Middle(config->GetHashAlgorithm(key)(message), maxLength);
}

std::string Hash::HashString(std::string_view text, int maxLength) {
  // Cut twice: with a maxLength of 16, a 32-byte hash keeps bytes 8 to 23, whose 24 Base64
  // characters keep 4 to 19.
  return Middle(ToBase64(HashBytes(text, maxLength)), maxLength);
}

}  // namespace Korvo
