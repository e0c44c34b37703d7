#include "framework/game_lib/APISigning.h"

#include "engine/data/Bytes.h"
#include "framework/http/Url.h"
#include "framework/http/brisc/IBriscAPI.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

void APISigning::Sign(IBriscAPI& api, const std::string& data) {
  using HolvetGameLib::Payment;
  const std::string digest = ToBase64(Sha1(data));
  api.RequestHeader()[IBriscAPI::SignatureHeader] = Payment::sign(digest);
  // Else whoever has recorded the call could send it to another address.
  api.RequestHeader()["X-path-signature"] = Payment::sign(RemoteUrl(api.Url()).PathAndQuery() + "\n" + digest);
}

}  // namespace Korvo::GameLib
