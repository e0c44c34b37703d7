#pragma once
#include <list>
#include <typeindex>

#include "standin/Journal.h"
#include "standin/MasterData.h"
#include "standin/Shelf.h"

namespace Standin {

class Relay;
class WebSocket;
class World;

// A client that listens to an outside service, and what it has asked for.
struct ServiceListener {
  WebSocket* socket;
  std::string path;
  Engine::Json request;
};

struct Account {
  std::string uuid;
  int userId{};
  std::string sessionId;                       // a new one with each login
  std::string actionToken;                     // likewise
  std::string signingKey;                      // of the installation; without one the player's calls need no signature
  std::string nextSigningKey;                  // takes its place as soon as it is used
  std::vector<std::string> formerSigningKeys;  // of devices that the account has left
  bool isBanned{};
  bool isCleared{};     // the game has ended for this player
  bool isMuted{};       // may not chat
  int64_t banExpire{};  // of a ban for a time, in seconds since 1970
  std::string locale;   // as the last login told it: "ko_KR"

  bool operator==(const Account&) const = default;
  RECORD(Account, uuid, userId, sessionId, actionToken, signingKey, nextSigningKey, formerSigningKeys, isBanned,
         isCleared, isMuted, banExpire, locale)
};

// A player, and all that the game remembers of them: player.One<UserRecord>().
struct Player : Shelf {
  Player(World& world, Account account, Engine::Json records)
      : Shelf(std::move(records)), world(world), account(std::move(account)) {}

  World& world;
  Account account;

 private:
  friend World;
  std::optional<Account> notedAccount;  // as NoteChanges last saw it; none for who is new
};

// The state of the game. Used on the server's thread only.
class World {
 public:
  // Without a file the world ends with the process.
  World(std::string dataFolder, std::string file, Relay& relay);

  Player* Find(std::string_view uuid);
  Player* Find(int userId);
  Player* FindBySession(std::string_view sessionId);
  // A new player begins with the records under new_player/. That is somebody who has played for a while: for one who
  // has just installed the game, the records under newcomer/ take the place of those with the same names.
  Player& FindOrAdd(const std::string& uuid, bool isNewcomer = false);
  // Nothing stays but the number, which no other player gets. The installation is a new player from now on.
  void Delete(Player& player);
  void Reset();

  // Says whether anything has changed since this was last asked.
  bool NoteChanges();
  // Puts on disk what has changed. False when that failed: the log says why, and the next call tries it all again.
  bool Keep();
  void KeepWhole();  // in one file, as nothing more will follow

  // The players and what they share, as they are kept between runs.
  Engine::Json Write() const;
  void Read(const Engine::Json& world);

  // What Japan's clocks show, as in all records.
  Engine::DateTime Now() const;
  void SetNow(Engine::DateTime japanTime);  // the clock goes on from there
  // When something has happened, by a stored time. One in the future is of a clock that was corrected since, and counts
  // as now.
  Engine::DateTime Past(Engine::DateTime stored) const { return std::min(stored, Now()); }

  // Sample rows: world.Master().All<TipsMstRecord>().
  MasterData& Master();

  Shelf shared;  // what belongs to no player: guilds, rankings
  Shelf config;  // what the game's operators decide; begins anew from data/config/ with every start
  Relay& relay;
  std::vector<ServiceListener> serviceLines;

  // What follows from the rest and is only remembered to save time. It ends with the run, and when the world is read
  // anew.
  template <class T>
  T& Derived() {
    auto& held = derived[typeid(T)];
    if (!held) held = std::make_shared<T>();
    return *static_cast<T*>(held.get());
  }

 private:
  void ReadKept();
  void Apply(const Engine::Json& changes, void (Shelf::*apply)(const Engine::Json&));
  Engine::Json ChangesOf(Player& player) const;
  bool WriteWhole();
  bool BeginNextFile();
  bool FinishNextFile(size_t most);

  const std::string dataFolder;
  const std::string file;
  Journal journal;  // what has changed since the file was written
  int64_t lastEntry = 0;
  Engine::Json unkept;     // changes that are not in the journal yet
  bool needsWhole = true;  // more than these are missing on disk
  std::list<Player> players;
  CopiedFile wholeFile;  // its next text has all that the journal has had up to that size
  size_t formerJournal = 0;
  std::list<Player>::const_iterator nextPlayer;  // to come into it
  std::optional<MasterData> master;
  std::map<std::type_index, std::shared_ptr<void>> derived;
  Engine::TimeSpan ahead;
};

}  // namespace Standin
