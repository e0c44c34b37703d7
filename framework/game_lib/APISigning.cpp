#include "framework/game_lib/APISigning.h"

#include "engine/data/Bytes.h"
#include "framework/http/brisc/IBriscAPI.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

void APISigning::Sign(IBriscAPI& api, const std::string& data) {
  api.RequestHeader()[IBriscAPI::SignatureHeader] = HolvetGameLib::Payment::sign(ToBase64(Sha1(data)));
}

}  // namespace Korvo::GameLib
