#include "standin/SigningKey.h"

#include <utility>

#include "engine/data/Bytes.h"

namespace Standin {

using namespace Engine;

// The installation may not have heard that its new key was accepted. So the old one holds until the new one is used.
static bool Accept(Account& account, const auto& fits) {
  if (!account.nextSigningKey.empty() && fits(account.nextSigningKey))
    account.signingKey = std::exchange(account.nextSigningKey, "");
  return fits(account.signingKey);
}

bool IsKeyOf(Account& account, const std::string& key) {
  return !key.empty() && Accept(account, [&](const std::string& known) { return known == key; });
}

bool IsSignedFor(Account& account, const HttpRequest& request) {
  const std::string signature = request.Header("X-post-signature"), digest = ToBase64(Sha1(request.body));
  return Accept(account, [&](const std::string& key) { return signature == ToBase64(HmacSha256(key, digest)); });
}

}  // namespace Standin
