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

std::optional<Identity> Read(const std::string& path, std::string& error) {
  Identity identity;
  const auto json = Json::Parse(ReadFile(path).value_or(""), &error);
  if (!json || !json->IsObject() || !FromJson(*json, identity, error) || !error.empty()) return {};
  if (!json->Has("checkSum") || (*json)["checkSum"].Text() == CheckSum(identity)) return identity;
  error = "its check sum is another one";
  return {};
}

std::string CopyFile() { return DataFolders::PartnerIdentityFile() + ".copy"; }

// Without the file the copy doesn't count: whoever moves it away wants to begin anew.
KeptIdentity Load() {
  const std::string path = DataFolders::PartnerIdentityFile();
  if (std::error_code unknown; !std::filesystem::exists(path, unknown)) return {};
  std::string error, errorOfCopy;
  if (const auto identity = Read(path, error)) return {*identity};
  if (const auto identity = Read(CopyFile(), errorOfCopy)) {
    Log::Error("{} is broken ({}): {} takes its place", path, error, CopyFile());
    std::error_code isThere;  // it may be another account's, which somebody has tried to mend
    std::filesystem::copy_file(path, path + ".broken", isThere);
    WriteFile(path, Written(*identity));
    return {*identity};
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
  const bool isKept = identity == Current() && !IsDamaged();
  const std::string path = DataFolders::PartnerIdentityFile(), text = Written(identity);
  if (IsDamaged()) Log::Error("{} was broken and is now {}", path, KeepAsBroken(path));
  std::error_code none;
  std::filesystem::remove(TrialFile(), none);  // its room is needed now
  // An earlier copy would bring back another identity if this ended before the new one is written.
  const bool hasCopy = ReadFile(CopyFile()) == text;
  if (!hasCopy) std::filesystem::remove(CopyFile(), none);
  if (ReadFile(path) != text && !WriteFile(path, text) && !isKept) return false;
  Kept() = {std::move(identity)};
  if (!hasCopy) WriteFile(CopyFile(), text);  // one that can't be written is no failure
  return true;
}

bool Identity::IsOfOtherDevice() const { return IsKnown() && device != Device::Identifier(); }

std::string Identity::Sign(std::string_view text) const { return ToBase64(HmacSha256(signingKey, text)); }

}  // namespace HolvetGameLib
