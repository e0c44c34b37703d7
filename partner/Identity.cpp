#include "partner/Identity.h"

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"

namespace HolvetGameLib {

static Identity Load() {
  Identity identity;
  const auto text = ReadFile(DataFolders::PartnerIdentityFile());
  if (!text) return identity;
  std::string error;
  if (!FromJson(Json::Parse(*text, &error).value_or(Json()), identity, error) || !error.empty())
    Log::Error("The identity of this installation can't be read: {}", error);
  return identity;
}

static Identity& Kept() {
  static auto& identity = *new Identity(Load());
  return identity;
}

Identity Identity::Create() {
  constexpr size_t uuidBytes = 16, keyBytes = 32;
  return {ToHexadecimal(RandomBytes(uuidBytes)), ToHexadecimal(RandomBytes(keyBytes)), Device::Identifier()};
}

const Identity& Identity::Current() { return Kept(); }

void Identity::Keep(Identity identity) {
  if (identity == Kept()) return;
  Kept() = std::move(identity);
  WriteFile(DataFolders::PartnerIdentityFile(), ToJson(Kept()).Write());
}

bool Identity::IsOfOtherDevice() const { return IsKnown() && device != Device::Identifier(); }

std::string Identity::Sign(std::string_view text) const { return ToBase64(HmacSha256(signingKey, text)); }

}  // namespace HolvetGameLib
