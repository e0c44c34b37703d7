#include "standin/World.h"

#include <fmt/format.h>

#include <algorithm>
#include <deque>

#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "standin/DataFiles.h"
#include "standin/WorldClock.h"
#include "standin/player/AllPlayers.h"
#include "standin/server/SiteAddress.h"

namespace Standin {

using namespace Engine;

// The file is written anew when there are as many changes as it is long itself, and at least so many.
static constexpr size_t shortestJournal = 4 << 20;
static constexpr size_t partOfFile = 100'000;  // a few players
static constexpr size_t mostUnkept = 1000;     // changes; after more of them all is written

// The world's Derived<>.
struct PlayersByNumber {
  std::map<int, Player*> all;
};

// What belongs to no player, on its way into the next file: texts, with the value that follows each.
struct SharedRecords {
  SharedRecords() = default;
  explicit SharedRecords(Json records) : all(std::move(records)) {
    for (const auto& [name, value] : all.Members()) {
      pieces.emplace_back(fmt::format("{}\"{}\": ", pieces.empty() ? "" : ",", name), nullptr);
      for (const Json& row : value.Items()) pieces.emplace_back(&row == value.Items().data() ? "[" : ",", &row);
      if (value.Items().empty())
        pieces.back().second = &value;
      else
        pieces.emplace_back("]", nullptr);
    }
    pieces.emplace_back("},\n\"players\": [\n", nullptr);
  }

  std::string Take(size_t most) {
    std::string text;
    for (; !pieces.empty() && text.size() < most; pieces.pop_front()) {
      const auto& [words, value] = pieces.front();
      text += words + (value ? value->Pretty() : "");
    }
    if (pieces.empty()) all = {};
    return text;
  }

  Json all;
  std::deque<std::pair<std::string, const Json*>> pieces;
};

World::World(std::string dataFolder, std::string file, Relay& relay)
    : relay(relay),
      dataFolder(std::move(dataFolder)),
      file(std::move(file)),
      journal(this->file + ".changes"),
      wholeFile(this->file) {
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
  const auto text = wholeFile.Read();
  std::string error;
  const auto kept = text ? Json::Parse(*text, &error) : Json();
  if (!kept) throw std::runtime_error(file + ": " + error);
  Read(*kept);
  lastEntry = (*kept)["lastEntry"].Int64();
  needsWhole = !text || wholeFile.NeedsCopy();
  journal.Read([&](const Json& entry) {
    const int64_t number = entry["number"].Int64(), next = lastEntry + 1;
    if (number < next) return;
    lastEntry = number;
    needsWhole = true;
    if (!text) return journal.KeepFormer();  // they belong to a file that was moved away
    if (number > next) Log::Error("{}: the changes {} to {} are lost", file, next, number - 1);
    for (const Json& changes : entry["changes"].Items()) Apply(changes, &Shelf::ApplyFormer);
    for (const Json& changes : entry["differences"].Items()) Apply(changes, &Shelf::Apply);
  });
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
    added.notedAccount = added.account;
  }
}

void World::Reset() {
  players.clear();
  shared = Shelf();
  derived.clear();
  unkept = {};
  wholeFile.Close();
  needsWhole = true;
}

static Json WritePlayer(const Player& player) {
  return Json::Object({{"account", ToJson(player.account)}, {"records", player.Write()}});
}

Json World::Write() const {
  Json all = Json::Array();
  for (const Player& player : players) all.Add(WritePlayer(player));
  return Json::Object({{"shared", shared.Write()}, {"players", all}});
}

Json World::ChangesOf(Player& player) const {
  Json changes, records = player.TakeChanges();
  const bool isNew = !player.notedAccount;
  if (player.account != player.notedAccount) changes.Set("account", ToJson(player.account));
  if (isNew)
    changes.Set("records", player.Write());
  else if (!records.IsNull())
    changes.Set("changes", std::move(records));
  if (!changes.IsNull()) player.notedAccount = player.account;
  return changes;
}

bool World::NoteChanges() {
  Json changes;
  if (Json records = shared.TakeChanges(); !records.IsNull()) changes.Set("shared", std::move(records));
  for (Player& player : players)
    if (Json changed = ChangesOf(player); !changed.IsNull())
      changes.Edit("players").Set(std::to_string(player.account.userId), std::move(changed));
  if (changes.IsNull()) return false;
  if (!file.empty() && !needsWhole) unkept.Add(std::move(changes));
  return true;
}

void World::Apply(const Json& changes, void (Shelf::*apply)(const Json&)) {
  (shared.*apply)(changes["shared"]);
  for (const auto& [userId, changed] : changes["players"].Members()) {
    Player* player = Find(Engine::ParseInt(userId).value_or(0));
    if (!player && !changed.Has("records")) continue;  // what added them was lost
    if (!player) player = &players.emplace_back(*this, Account(), Json());
    if (changed.Has("account")) player->account = ReadAccount(changed["account"]);
    if (changed.Has("records")) static_cast<Shelf&>(*player) = Shelf(changed["records"]);
    (player->*apply)(changed["changes"]);
    player->notedAccount = player->account;
  }
}

bool World::Keep() {
  NoteChanges();
  if (file.empty()) return true;
  if (needsWhole || (!journal.IsOpen() && !journal.Begin())) return WriteWhole();
  if (!unkept.IsNull()) {
    if (!journal.Add(Json::Object({{"number", lastEntry + 1}, {"differences", unkept}}))) {
      needsWhole = !journal.IsOpen() || unkept.Size() > mostUnkept;
      if (needsWhole) unkept = {};
      wholeFile.Discard();  // perhaps it has taken the disk's last room
      return false;
    }
    lastEntry++;
    unkept = {};
  }
  if (!wholeFile.IsOpen() && journal.Size() > std::max(shortestJournal, wholeFile.Size())) BeginNextFile();
  // What has changed meanwhile is copied at the end: the more there is, the larger are the parts.
  if (wholeFile.IsOpen() && FinishNextFile(std::max(partOfFile, (journal.Size() - formerJournal) / 4)))
    needsWhole = !journal.Forget(formerJournal);
  return true;
}

void World::KeepWhole() {
  if (!file.empty() && (NoteChanges() || needsWhole || !unkept.IsNull() || journal.Size())) WriteWhole();
}

bool World::WriteWhole() {
  lastEntry++;  // changes that couldn't be kept may be on disk all the same, and belong to this file
  needsWhole = !(BeginNextFile() && FinishNextFile(std::string::npos) && journal.Begin());
  if (!needsWhole) unkept = {};
  return !needsWhole;
}

// Nobody waits for a long file: it is written a part at a time, beside the one that is there. Players who come into it
// later have some of the journal's changes already, to whom these do no harm.
bool World::BeginNextFile() {
  formerJournal = journal.Size();
  nextPlayer = players.begin();
  Derived<SharedRecords>() = SharedRecords(shared.Write());
  return wholeFile.Begin(fmt::format("{{\"lastEntry\": {},\n\"shared\": {{\n", lastEntry));
}

// False as long as it isn't.
bool World::FinishNextFile(size_t most) {
  auto& records = Derived<SharedRecords>();
  std::string text = records.Take(most);
  for (; records.pieces.empty() && nextPlayer != players.end() && text.size() < most; ++nextPlayer) {
    if (nextPlayer != players.begin()) text += ',';
    text += WritePlayer(*nextPlayer).Pretty();
  }
  const bool isOver = records.pieces.empty() && nextPlayer == players.end();
  if (wholeFile.Add(isOver ? text + "]}\n" : text)) return isOver && wholeFile.End();
  wholeFile.Discard();
  return false;
}

Player* World::Find(std::string_view uuid) {
  const auto found = std::ranges::find_if(players, [&](const Player& player) { return player.account.uuid == uuid; });
  return found == players.end() ? nullptr : &*found;
}

Player* World::Find(int userId) {
  auto& known = Derived<PlayersByNumber>().all;
  if (known.size() != players.size())
    for (Player& player : players) known.emplace(player.account.userId, &player);
  const auto found = known.find(userId);
  return found == known.end() ? nullptr : found->second;
}

std::vector<Player*> AllPlayers(World& world) {
  world.Find(0);  // who has come since
  std::vector<Player*> all;
  for (const auto& [userId, player] : world.Derived<PlayersByNumber>().all) all.push_back(player);
  return all;
}

Player* World::FindBySession(std::string_view sessionId) {
  const auto found =
      std::ranges::find_if(players, [&](const Player& player) { return player.account.sessionId == sessionId; });
  return sessionId.empty() || found == players.end() ? nullptr : &*found;
}

Player& World::FindOrAdd(const std::string& uuid, bool isNewcomer) {
  if (Player* player = Find(uuid)) return *player;
  int userId = 1;  // not their number: a player may have been lost with a damaged file
  for (const Player& player : players) userId = std::max(userId, player.account.userId + 1);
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
  if (!master) master.emplace(dataFolder + "/tables", config.One<SiteAddress>().url);
  return *master;
}

}  // namespace Standin
