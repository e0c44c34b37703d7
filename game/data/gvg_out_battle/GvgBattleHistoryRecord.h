#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"

namespace Varek::Data::GvgOutBattle {

using GvgBattleHistoryType = GvgBattle::HistoryType;  // a tab of the log, as in the battle itself

// How an entry of the log is headed.
enum class GvgHistoryArtType { Action, God, Art, Plain };

// Something that was done in a past battle.
struct GvgBattleHistoryRecord {
  int gvgDataId{}, guildDataId{}, gvgHistoryId{};
  bool isOwnGuild{};
  int artType{};  // a GvgHistoryArtType
  int userId{};
  PlayersText userName;
  std::string readableText;  // line breaks are written out
  std::vector<ReadableText> readableTextList;
  DateTime actTime;  // Japan's

  RECORD(GvgBattleHistoryRecord, gvgDataId, guildDataId, gvgHistoryId, isOwnGuild, artType, userId, userName,
         readableText, readableTextList, actTime)
};

}  // namespace Varek::Data::GvgOutBattle
