#include "partner/Identity.h"

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"

namespace HolvetGameLib {

static Identity Load() {
  const std::string path = DataFolders::PartnerIdentityFile();
  if (std::error_code unknown; !std::filesystem::exists(path, unknown)) return {};
  Identity identity;
  std::string error;
  const auto json = Json::Parse(ReadFile(path).value_or(""), &error);
  if (json && json->IsObject() && FromJson(*json, identity, error) && error.empty()) return identity;
  Log::Error(
      "{} is broken ({}); it was kept as {}, and the next login makes a new account. To have the old one again, mend "
      "that file and put it back.",
      path, error, KeepAsBroken(path));
  return {};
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
