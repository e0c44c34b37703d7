#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::Museum {

// A battle of guilds that the player keeps to watch it again.
struct GvgFavoriteReplayDataRecord {
  int gvgDataId{}, battleNum{};
  int firestoreId{};  // of the documents that hold it, from 1
  int result{};       // 0: lost, 1: won, 2: a draw
  PlayersText label;
  int gvgGuildDataId{};  // the player's; below 1, as for the opponent: it can't be opened any more
  PlayersText gvgGuildName;
  int gvgGuildCountryCode{};
  int gvgEnemyGuildDataId{};
  PlayersText gvgEnemyGuildName;
  int gvgEnemyGuildCountryCode{};
  DateTime createdTime;  // Japan's, of the battle

  RECORD(GvgFavoriteReplayDataRecord, gvgDataId, battleNum, firestoreId, result, label, gvgGuildDataId, gvgGuildName,
         gvgGuildCountryCode, gvgEnemyGuildDataId, gvgEnemyGuildName, gvgEnemyGuildCountryCode, createdTime)
};

}  // namespace Varek::Data::Museum

namespace Varek {
using Data::Museum::GvgFavoriteReplayDataRecord;
}
