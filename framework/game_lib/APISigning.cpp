#include "framework/game_lib/APISigning.h"

#include "engine/data/Bytes.h"
#include "framework/http/Url.h"
#include "framework/http/brisc/IBriscAPI.h"
#include "partner/JeskReceiver.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

void APISigning::Sign(IBriscAPI& api, const std::string& data) {
  using HolvetGameLib::Payment;
  const std::string digest = ToBase64(Sha1(data));
  api.RequestHeader()[IBriscAPI::SignatureHeader] = Payment::sign(digest);
  // Else whoever has recorded the call could send it to another address, and a login again.
  const std::string number = std::to_string(HolvetGameLib::JeskReceiver::NextNumber());
  api.RequestHeader()["X-call-number"] = number;
  api.RequestHeader()["X-path-signature"] =
      Payment::sign(RemoteUrl(api.Url()).PathAndQuery() + "\n" + digest + "\n" + number);
}

}  // namespace Korvo::GameLib
