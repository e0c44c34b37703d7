#include "standin/World.h"

#include <algorithm>

#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "standin/DataFiles.h"
#include "standin/WorldClock.h"

namespace Standin {

using namespace Engine;

// Reading so many changes again takes about as long as reading a world.
static constexpr size_t longestJournal = 4 << 20;

World::World(std::string dataFolder, std::string file, Relay& relay)
    : relay(relay), dataFolder(std::move(dataFolder)), file(std::move(file)), journal(this->file + ".changes") {
  config = Shelf(ReadMerged(this->dataFolder + "/config"));
  try {
    if (!this->file.empty()) ReadKept();
  } catch (const std::runtime_error& error) {
    throw std::runtime_error(std::string(error.what()) + "\n" + this->file +
                             " holds the players of the server on this machine. Mend it, or move it "
                             "away to begin with an empty world.");
  }
}

// Only a run that was killed leaves changes behind. The file holds those up to its number already.
void World::ReadKept() {
  const Json kept = ReadJsonFile(file);
  Read(kept);
  isKept = true;
  lastEntry = kept["lastEntry"].Int64();
  for (const Json& entry : journal.Read()) {
    if (entry["number"].Int64() <= lastEntry) continue;
    lastEntry = entry["number"].Int64();
    if (kept.IsNull()) continue;  // they belong to a file that was moved away
    for (const Json& changes : entry["changes"].Items()) Apply(changes);
  }
}

static Account ReadAccount(const Json& json) {
  Account account;
  if (std::string error; !FromJson(json, account, error)) throw std::runtime_error("A player's account: " + error);
  return account;
}

void World::Read(const Json& world) {
  Reset();
  shared = Shelf(world["shared"]);
  for (const Json& player : world["players"].Items()) {
    Player& added = players.emplace_back(*this, ReadAccount(player["account"]), player["records"]);
    added.notedAccount = Pack(added.account);
  }
}

void World::Reset() {
  players.clear();
  shared = Shelf();
  derived.clear();
  unkept = {};
  journal.Close();
  isKept = false;
}

Json World::Write() const {
  Json all = Json::Array();
  for (const Player& player : players)
    all.Add(Json::Object({{"account", ToJson(player.account)}, {"records", player.Write()}}));
  return Json::Object({{"shared", shared.Write()}, {"players", all}});
}

Json World::ChangesOf(Player& player) const {
  Json changes, records = player.TakeChanges();
  const std::string account = Pack(player.account);
  const bool isNew = player.notedAccount.empty();
  if (account != player.notedAccount) changes.Set("account", ToJson(player.account));
  if (isNew)
    changes.Set("records", player.Write());
  else if (!records.IsNull())
    changes.Set("changes", std::move(records));
  player.notedAccount = account;
  return changes;
}

bool World::NoteChanges() {
  Json changes;
  if (Json records = shared.TakeChanges(); !records.IsNull()) changes.Set("shared", std::move(records));
  for (Player& player : players)
    if (Json changed = ChangesOf(player); !changed.IsNull())
      changes.Edit("players").Set(std::to_string(player.account.userId), std::move(changed));
  if (changes.IsNull()) return false;
  isKept = false;
  if (!file.empty()) unkept.Add(std::move(changes));
  return true;
}

void World::Apply(const Json& changes) {
  shared.Apply(changes["shared"]);
  for (const auto& [userId, changed] : changes["players"].Members()) {
    Player* player = Find(Engine::ParseInt(userId).value_or(0));
    if (!player) player = &players.emplace_back(*this, Account(), Json());
    if (changed.Has("account")) player->account = ReadAccount(changed["account"]);
    if (changed.Has("records")) static_cast<Shelf&>(*player) = Shelf(changed["records"]);
    player->Apply(changed["changes"]);
    player->notedAccount = Pack(player->account);
  }
}

bool World::Keep() {
  NoteChanges();
  if (isKept || file.empty()) return true;
  if (!journal.IsOpen() || journal.Size() > longestJournal) return WriteWhole();
  Json entry = Json::Object({{"number", ++lastEntry}});
  isKept = journal.Add(entry.Set("changes", std::move(unkept)));
  unkept = {};  // after a failure the whole is written
  return isKept;
}

void World::KeepWhole() {
  if (!file.empty() && (!isKept || journal.Size())) WriteWhole();
}

bool World::WriteWhole() {
  journal.Close();
  isKept = WriteFile(file, Write().Set("lastEntry", lastEntry).Pretty());
  unkept = {};
  if (isKept) journal.Begin();
  return isKept;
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

Player& World::FindOrAdd(const std::string& uuid, bool isNewcomer) {
  if (Player* player = Find(uuid)) return *player;
  const int userId = static_cast<int>(players.size()) + 1;
  Json records = ReadMerged(dataFolder + "/new_player");
  const Json own = isNewcomer ? ReadMerged(dataFolder + "/newcomer") : Json();
  for (const auto& [name, value] : own.Members()) records.Set(name, value);
  return players.emplace_back(*this, Account{.uuid = uuid, .userId = userId}, std::move(records));
}

void World::Delete(Player& player) {
  const int userId = player.account.userId;
  static_cast<Shelf&>(player) = Shelf();
  player.account = {.uuid = "deleted " + std::to_string(userId), .userId = userId, .isBanned = true};
  player.notedAccount = {};
}

DateTime World::Now() const {
  return (DateTime::UtcNow() + WorldClock::japanOffset + WorldClock::Ahead() + ahead)
      .WithKind(DateTime::Kind::Unspecified);
}

void World::SetNow(DateTime japanTime) { ahead = ahead + (japanTime - Now()); }

MasterData& World::Master() {
  if (!master) master.emplace(dataFolder + "/tables");
  return *master;
}

}  // namespace Standin
