#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Korvo {

// AES-128 in CBC mode. The initialisation vector, fresh in every call, stands in front of the cipher text. Safe from
// any thread. A key of other than 16 bytes throws std::invalid_argument.
struct BasicCrypto {
  static std::string Encrypt(std::string_view data);
  static std::string Encrypt(std::string_view cryptoKey, std::string_view data);

  // None when the data are damaged or were made with another key. Empty data stay empty.
  static std::optional<std::string> Decrypt(std::string_view data);
  static std::optional<std::string> Decrypt(std::string_view cryptoKey, std::string_view data);
};

}  // namespace Korvo
