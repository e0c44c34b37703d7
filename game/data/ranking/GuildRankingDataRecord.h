#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::Ranking {

// A guild on a page of the ranking.
struct GuildRankingDataRecord : RecordBase {
  int guildPoint{};  // of the period
  int guildDataId{};
  PlayersText guildName;
  int guildLevel{}, gvgWin{}, gvgLose{}, gvgDraw{};
  int memberNum{};  // below 1: it has been dissolved
  PlayersText guildMasterName;
  std::string guildMasterImg;
  int totalPower{}, guildMasterUserId{}, guildMasterCharacterMstId{}, guildCountryCode{};

  RECORD(GuildRankingDataRecord, guildPoint, guildDataId, guildName, guildLevel, gvgWin, gvgLose, gvgDraw, memberNum,
         guildMasterName, guildMasterImg, totalPower, guildMasterUserId, guildMasterCharacterMstId, guildCountryCode)
};

}  // namespace Varek::Data::Ranking
