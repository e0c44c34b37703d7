/*
 * Chooses the server region from the player's language by means of a packaged table. The first
 * question looks the language up and keeps the region for later ones; the tag, the full name and
 * the check of player ids all derive from it.
 */
#include "game/global/ServerDetachManager.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"

namespace Quarn {

ServerByCountry ServerByCountry::LoadFromJson(std::string_view text) {
  ServerByCountry document;
  std::string error;
  const auto json = Json::Parse(text, &error);
  if (json && FromJson(*json, document, error)) return document;
  Log::Error("ServerByCountry: {}", error);
  return {};
}

const std::vector<ServerByCountryData>& ServerDetachManager::ServerDataList() {
  // The archive is read and unpacked once, at the first call. If that fails, the list stays empty
  // for the rest of the run and every language counts as unknown.
  static const auto& document = *new ServerByCountry([] {
    const auto archive = ReadFile(DataFolders::Package() + "/assets/ServerByCountry.zip");
    return ServerByCountry::LoadFromJson(LocalizeUtils::GetDecompressString(archive.value_or(""), "ServerByCountry"));
  }());
  return document.ServerByCountryDataList;
}

ServerDetachManager::ServerRegion ServerDetachManager::CurrentServerRegion() {
  if (region != ServerRegion::Undecided) return region;
  const auto row =
      std::ranges::find(ServerDataList(), NameOf(LocalizationManager::Language()), &ServerByCountryData::Code);
  const bool isKnown = row != ServerDataList().end();
  isBlockedServer |= isKnown && row->Blocked;
  // Region ids 1 and 4 lead to OREGON, 2 and 3 to SEOUL. A language that the table lacks goes to
  // OREGON.
  if (!isKnown || row->RegionID == 1 || row->RegionID == 4) region = ServerRegion::OREGON;
  if (isKnown && (row->RegionID == 2 || row->RegionID == 3)) region = ServerRegion::SEOUL;
  Log::Debug("<color=Orange> SERVER REGION ID: {} </color>", static_cast<int>(region));
  return region;
}

bool ServerDetachManager::CompareServerByPlayerId(std::string_view playerId) {
  // The check for an empty id guards the access to its first character. The cast is needed because
  // toupper is undefined for negative values.
  return !playerId.empty() && std::toupper(static_cast<unsigned char>(playerId[0])) == CurrentServerTag();
}

}  // namespace Quarn
