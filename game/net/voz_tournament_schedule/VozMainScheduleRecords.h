#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// The matches of the championship, to watch. Japan's time.
namespace Varek::Net::Http::VozTournamentSchedule {

struct TournamentGuildData {
  int guildDataId{};
  PlayersText guildName;
  int guildMasterUserId{};
  PlayersText guildMasterName;
  int originApply{};  // an OriginApply
  int countryCode{}, state{};
  int vozQualifierRanking{};  // within its region
  int guildMasterCharacterMstId{};
  PlayersText comment;

  RECORD(TournamentGuildData, guildDataId, guildName, guildMasterUserId, guildMasterName, originApply, countryCode,
         state, vozQualifierRanking, guildMasterCharacterMstId, comment)
};

struct MatchList {
  enum class WatchStatus { Status_Disable, Status_Realtime, Status_Replay, Status_Mvp };

  int watchStatus{};
  bool isEnable{};           // it can be watched now
  std::string matchMessage;  // why it can't
  DateTime matchTime;
  TournamentGuildData tournamentGuildDataA, tournamentGuildDataB;

  WatchStatus GetWatchStatus() const { return static_cast<WatchStatus>(watchStatus); }
  DateTime ConvertMatchTime() const { return ServerTime::GetConvertTimeFromJst(matchTime); }
  RECORD(MatchList, watchStatus, isEnable, matchMessage, matchTime, tournamentGuildDataA, tournamentGuildDataB)
};

struct VozTournamentList {
  int classNo{};  // the round: 1 is the best 16, 4 the final
  DateTime matchTime;
  std::vector<MatchList> matchList;

  RECORD(VozTournamentList, classNo, matchTime, matchList)
};

struct GetVozTournamentScheduleInfoRes {
  std::vector<VozTournamentList> vozTournamentList;
  std::string watchingMessage;  // where the player chooses whom to follow
  int selfGuildDataId{};        // 0: the player's guild isn't in the championship

  RECORD(GetVozTournamentScheduleInfoRes, vozTournamentList, watchingMessage, selfGuildDataId)
};

struct GetVozTournamentWatchingInfoReq {
  int classNo{};
  int guildDataId{};  // the one to follow
  RECORD(GetVozTournamentWatchingInfoReq, classNo, guildDataId)
};

struct GetVozTournamentWatchingInfoRes {
  bool isWatchingTime{};
  int battleNum{}, gvgDataId{};
  int firestoreShardId{};  // where the battle's documents are, from 1
  bool isGvgPlayer{};      // the player fights in it

  RECORD(GetVozTournamentWatchingInfoRes, isWatchingTime, battleNum, gvgDataId, firestoreShardId, isGvgPlayer)
};

struct GetVozTournamentMvpInfoReq {
  int classNo{}, guildDataIdA{};
  RECORD(GetVozTournamentMvpInfoReq, classNo, guildDataIdA)
};

struct GetVozTournamentMvpInfoRes {
  int battleNum{}, gvgDataId{};
  RECORD(GetVozTournamentMvpInfoRes, battleNum, gvgDataId)
};

}  // namespace Varek::Net::Http::VozTournamentSchedule
