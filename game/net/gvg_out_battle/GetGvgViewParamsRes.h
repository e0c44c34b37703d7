#pragma once
#include <algorithm>

#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Net::Http::GvgOutBattle {

struct GveInfo {
  int status{};
  bool isRaidBossExist{};

  RECORD(GveInfo, status, isRaidBossExist)
};

struct TournamentGuildData {
  int guildDataId{}, nodeNo{};
  int classNo{};  // the round that the guild has reached
  bool isLose{};

  RECORD(TournamentGuildData, guildDataId, nodeNo, classNo, isLose)
};

struct GvgTournament {
  int eventId{};
  std::vector<TournamentGuildData> tournamentGuildDataList;

  RECORD(GvgTournament, eventId, tournamentGuildDataList)

  // None for another event, or when the guild doesn't take part.
  const TournamentGuildData* GetTournamentGuildData(int event, int guildDataId) const {
    if (event != eventId) return nullptr;
    const auto found = std::ranges::find(tournamentGuildDataList, guildDataId, &TournamentGuildData::guildDataId);
    return found == tournamentGuildDataList.end() ? nullptr : &*found;
  }
};

// Guild battles as header and home screen show them. Flags are 0 or 1; that of an event whose battle isn't next is 2.
struct GetGvgViewParamsRes {
  int status{};  // a GvgBattleStatus
  int isBattleWaitTime{}, isGrandColosseum{}, isGvgTournament{}, isGvgColosseumSpecialEvent{}, isGvgBlock{};
  std::optional<GveInfo> gve;
  std::optional<GvgTournament> gvgTournament;

  RECORD(GetGvgViewParamsRes, status, isBattleWaitTime, isGrandColosseum, isGvgTournament, isGvgColosseumSpecialEvent,
         isGvgBlock, gve, gvgTournament)
};

}  // namespace Varek::Net::Http::GvgOutBattle
