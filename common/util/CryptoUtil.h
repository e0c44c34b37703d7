#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "common/LuskoCommon.h"
#include "framework/common/KorvoSingleton.h"

namespace LuskoCommon {

// Deciphers the texts that come with the program enciphered, as Base64. Key and vector are the deployment's and never
// change: not for anything that is made at run time.
class CryptoUtil : public KorvoSingleton<CryptoUtil> {
 public:
  std::string EncryptAES(std::string_view text) const;
  // The first line; none when there is no text, or the cipher text is damaged.
  std::optional<std::string> DecryptAES(std::string_view cipher) const;
};

}  // namespace LuskoCommon
