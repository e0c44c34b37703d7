#include "engine/data/DateTime.h"
#include "framework/akamai/STToken.h"
#include "standin/server/Handler.h"

namespace Standin {

// The right to fetch files for an hour. The content host here asks nobody for it.
static const Handler createToken("/api/akamai/create_token", [](const Korvo::CreateTokenReq&, Player&) {
  const int64_t now = Engine::DateTime::UtcNow().ToUnixSeconds();
  const Korvo::STToken token{.name = "hdnts", .st = now, .exp = now + 3600, .acl = "/*", .hmac = "0"};
  return Korvo::CreateTokenRes{.token = token.ToString()};
});

}  // namespace Standin
