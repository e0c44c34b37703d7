#pragma once
#include "engine/data/RecordJson.h"
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Quarn {

// Which server region a language belongs to. The table comes with the program in a locked archive, which
// tools/server_by_country.py makes.
struct ServerByCountryData {
  int TID{};
  std::string Name;
  std::string Code;  // "KR"
  bool Blocked{};
  int RegionID{};  // 1 to 4

  RECORD(ServerByCountryData, TID, Name, Code, Blocked, RegionID)
};

struct ServerByCountry {
  std::vector<ServerByCountryData> ServerByCountryDataList;

  static ServerByCountry LoadFromJson(std::string_view text);  // empty when it can't be read

  RECORD(ServerByCountry, ServerByCountryDataList)
};

// The region of the global edition's servers, by the player's language at the time of the first question.
class ServerDetachManager : public KorvoSingleton<ServerDetachManager> {
 public:
  enum class ServerRegion { Undecided, OREGON = 1, SEOUL = 2 };

  ServerRegion CurrentServerRegion();
  void SetCurrentServerRegion(ServerRegion value) { region = value; }
  bool IsBlockedServer() {
    CurrentServerRegion();
    return isBlockedServer;
  }

  bool IsAsiaServer() { return CurrentServerRegion() == ServerRegion::SEOUL; }
  char CurrentServerTag() { return IsAsiaServer() ? 'A' : 'N'; }
  std::string CurrentServerFullName() { return IsAsiaServer() ? "Asia" : "North America"; }
  // The ids of players begin with the tag of their region, in either case.
  bool CompareServerByPlayerId(std::string_view playerId);

  static const std::vector<ServerByCountryData>& ServerDataList();

 private:
  ServerRegion region = ServerRegion::Undecided;
  bool isBlockedServer = false;
};

}  // namespace Quarn
