#include "partner/Identity.h"

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"

namespace HolvetGameLib {

namespace {

struct KeptIdentity {
  Identity identity;
  bool isDamaged = false;
};

// One wrong character would make another player of this one. Files of earlier versions have no sum.
std::string CheckSum(const Identity& identity) {
  return ToHexadecimal(Sha1(identity.uuid + " " + identity.signingKey));
}

std::string Written(const Identity& identity) {
  Json json = ToJson(identity);
  json.Set("checkSum", CheckSum(identity));
  return json.Write();
}

KeptIdentity Load() {
  const std::string path = DataFolders::PartnerIdentityFile();
  if (std::error_code unknown; !std::filesystem::exists(path, unknown)) return {};
  Identity identity;
  std::string error;
  const auto json = Json::Parse(ReadFile(path).value_or(""), &error);
  if (json && json->IsObject() && FromJson(*json, identity, error) && error.empty()) {
    if (!json->Has("checkSum") || (*json)["checkSum"].Text() == CheckSum(identity)) return {identity};
    error = "its check sum is another one";
  }
  Log::Error("{} is broken ({}). To have that account again, close the game and mend the file.", path, error);
  return {{}, true};
}

KeptIdentity& Kept() {
  static auto& kept = *new KeptIdentity(Load());
  return kept;
}

std::string TrialFile() { return DataFolders::PartnerIdentityFile() + ".new"; }

}  // namespace

Identity Identity::Create() {
  constexpr size_t uuidBytes = 16, keyBytes = 32;
  return {ToHexadecimal(RandomBytes(uuidBytes)), ToHexadecimal(RandomBytes(keyBytes)), Device::Identifier()};
}

const Identity& Identity::Current() { return Kept().identity; }
bool Identity::IsDamaged() { return Kept().isDamaged; }

bool Identity::HasRoomFor(const Identity& identity) {
  return identity == Current() || WriteFile(TrialFile(), Written(identity));
}

bool Identity::Keep(Identity identity) {
  if (identity == Current() && !IsDamaged()) return true;
  const std::string path = DataFolders::PartnerIdentityFile();
  if (IsDamaged()) Log::Error("{} was broken and is now {}", path, KeepAsBroken(path));
  std::error_code none;
  std::filesystem::remove(TrialFile(), none);  // its room is needed now
  if (!WriteFile(path, Written(identity))) return false;
  Kept() = {std::move(identity)};
  return true;
}

bool Identity::IsOfOtherDevice() const { return IsKnown() && device != Device::Identifier(); }

std::string Identity::Sign(std::string_view text) const { return ToBase64(HmacSha256(signingKey, text)); }

}  // namespace HolvetGameLib
