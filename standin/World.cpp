#include "standin/World.h"

#include <algorithm>

#include "engine/data/RecordJson.h"
#include "engine/device/Files.h"
#include "standin/DataFiles.h"

namespace Standin {

using namespace Engine;

static constexpr TimeSpan JapanOffset(9, 0, 0);

World::World(std::string dataFolder, std::string file, Relay& relay)
    : relay(relay), dataFolder(std::move(dataFolder)), file(std::move(file)) {
  config = Shelf(ReadMerged(this->dataFolder + "/config"));
  try {
    if (!this->file.empty()) Read(ReadJsonFile(this->file));
  } catch (const std::runtime_error& error) {
    throw std::runtime_error(std::string(error.what()) +
                             "\nThis file holds the players of the server on this machine. Mend it, or move it away to "
                             "begin with an empty world.");
  }
}

void World::Read(const Json& world) {
  players.clear();
  shared = Shelf(world["shared"]);
  for (const Json& player : world["players"].Items()) {
    Account account;
    std::string error;
    if (!FromJson(player["account"], account, error)) throw std::runtime_error(file + ": " + error);
    players.emplace_back(*this, account, player["records"]);
  }
}

void World::Save() const {
  if (!file.empty()) WriteFile(file, Write().Pretty());
}

Json World::Write() const {
  Json all = Json::Array();
  for (const Player& player : players)
    all.Add(Json::Object({{"account", ToJson(player.account)}, {"records", player.Write()}}));
  return Json::Object({{"shared", shared.Write()}, {"players", all}});
}

void World::Reset() {
  players.clear();
  shared = Shelf();
}

Player* World::Find(std::string_view uuid) {
  const auto found = std::ranges::find_if(players, [&](const Player& player) { return player.account.uuid == uuid; });
  return found == players.end() ? nullptr : &*found;
}

Player* World::Find(int userId) {
  const auto found =
      std::ranges::find_if(players, [&](const Player& player) { return player.account.userId == userId; });
  return found == players.end() ? nullptr : &*found;
}

Player* World::FindBySession(std::string_view sessionId) {
  const auto found =
      std::ranges::find_if(players, [&](const Player& player) { return player.account.sessionId == sessionId; });
  return sessionId.empty() || found == players.end() ? nullptr : &*found;
}

Player& World::FindOrAdd(const std::string& uuid) {
  if (Player* player = Find(uuid)) return *player;
  const int userId = static_cast<int>(players.size()) + 1;
  return players.emplace_back(*this, Account{.uuid = uuid, .userId = userId}, ReadMerged(dataFolder + "/new_player"));
}

void World::Delete(Player& player) {
  const int userId = player.account.userId;
  static_cast<Shelf&>(player) = Shelf();
  player.account = {.uuid = "deleted " + std::to_string(userId), .userId = userId, .isBanned = true};
}

DateTime World::Now() const { return (DateTime::UtcNow() + JapanOffset + ahead).WithKind(DateTime::Kind::Unspecified); }

void World::SetNow(DateTime japanTime) { ahead = ahead + (japanTime - Now()); }

MasterData& World::Master() {
  if (!master) master.emplace(dataFolder + "/tables");
  return *master;
}

}  // namespace Standin
