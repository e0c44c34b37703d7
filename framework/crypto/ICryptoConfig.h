#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "framework/Korvo.h"

namespace Korvo {

// Where the ciphers and hashes get their keys from; bound in the container.
class ICryptoConfig {
 public:
  using HashAlgorithm = std::function<std::string(std::string_view message)>;

  virtual ~ICryptoConfig() = default;
  virtual HashAlgorithm GetHashAlgorithm(std::string secretKey) const = 0;
  virtual std::string HashKey() const = 0;
  virtual std::string HashSalt() const = 0;
  virtual std::string CryptoKey() const = 0;  // of BasicCrypto, when a call names none
};

}  // namespace Korvo
