#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::Guild {

struct GuildEventRewardDataRecord : RecordBase {
  int objectType{}, objectId{}, cardType{}, rarity{}, num{};
  int clearPoint{};  // what it takes
  bool isClear{};

  RECORD(GuildEventRewardDataRecord, objectType, objectId, cardType, rarity, num, clearPoint, isClear)
};

// A member in an event of the guild.
struct GuildEventUserDataRecord : RecordBase {
  PlayersText name;
  int userId{}, playerId{}, currentCharacterMstId{}, level{}, currentTotalPower{};
  std::string recentLoginTime;  // a text, or the key of a server's
  int point{};                  // as it is shown
  int pointRaw{};               // as it counts for the ranks
  bool isMine{};
  int subjugationPoint{};

  RECORD(GuildEventUserDataRecord, name, userId, playerId, currentCharacterMstId, level, currentTotalPower,
         recentLoginTime, point, pointRaw, isMine, subjugationPoint)
};

}  // namespace Varek::Data::Guild

namespace Varek {
using namespace Data::Guild;
}
