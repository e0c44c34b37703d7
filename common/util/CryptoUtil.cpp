/*
 * Turns text into AES cipher text written as Base64, and back, with the deployment's key and
 * vector.
 */
#include "common/util/CryptoUtil.h"

#include "engine/data/Bytes.h"
#include "framework/config/Deployment.h"

namespace LuskoCommon {

std::string CryptoUtil::EncryptAES(std::string_view text) const {
  const auto& deployment = Deployment::Current();
  return ToBase64(AesEncrypt(deployment.storedTextKey, deployment.storedTextVector, text));
}

std::optional<std::string> CryptoUtil::DecryptAES(std::string_view cipher) const {
  const auto& deployment = Deployment::Current();
  const auto bytes = FromBase64(cipher);
  const auto text = bytes ? AesDecrypt(deployment.storedTextKey, deployment.storedTextVector, *bytes) : std::nullopt;
  if (!text || text->empty()) return std::nullopt;
  // "abc\r\ndef" gives "abc"; without a line break the whole text stays. A leading break gives an
  // empty text, not none.
  return text->substr(0, text->find_first_of("\r\n"));
}

}  // namespace LuskoCommon
