#pragma once
#include "standin/Shelf.h"

namespace Standin {

class Relay;
class World;

struct Account {
  std::string uuid;
  int userId{};
  std::string sessionId;    // a new one with every login
  std::string actionToken;  // likewise
  std::string signingKey;   // of the installation

  RECORD(Account, uuid, userId, sessionId, actionToken, signingKey)
};

// A player, and all that the game remembers of them: player.One<UserRecord>().
struct Player : Shelf {
  Player(World& world, Account account, Engine::Json records)
      : Shelf(std::move(records)), world(world), account(std::move(account)) {}

  World& world;
  Account account;
};

// The state of the game. Used on the server's thread only.
class World {
 public:
  // Without a file the world ends with the process.
  World(std::string dataFolder, std::string file, Relay& relay);
  ~World();

  Player* Find(std::string_view uuid);
  Player* Find(int userId);
  Player& FindOrAdd(const std::string& uuid);  // a new player begins with the sample data
  void Reset();
  void Save();

  Engine::DateTime Now() const { return Engine::DateTime::UtcNow() + ahead; }
  void SetNow(Engine::DateTime utc) { ahead = utc - Engine::DateTime::UtcNow(); }  // and goes on from there

  Shelf shared;  // what belongs to no player: guilds, rankings
  Relay& relay;

 private:
  void Load();

  std::string dataFolder;
  std::string file;
  std::list<Player> players;
  Engine::TimeSpan ahead;
};

}  // namespace Standin
