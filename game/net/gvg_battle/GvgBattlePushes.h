#pragma once
#include "game/data/gvg_battle/GvgBattlePushRecords.h"

namespace Engine {
class FlatStream;
}

// What the server pushes into the room of a guild battle.
namespace Varek::Net::Socket::GvgBattle::Response {

using namespace Data::GvgBattle;

// --- As flat streams: BattleRelay::Encode and Decode

// The effects of one or more actions. They change no HP, SP or points by themselves; the next situation does.
struct GvgBattleUserActRes {
  std::vector<GvgBattleUserActInfluenceData> influence;

  RECORD(GvgBattleUserActRes, influence)
};

// The situation, and what the computer and arts have done since the last one.
struct GvgBattleSystemScheduleInfoRes {
  std::optional<GvgBattleSituationHistoryInfluenceData> gvgSituationHistory;
  std::optional<GvgBattleStartArtData> artHistory;
  std::optional<GvgBattleStartUltimateArtData> ultimateArtHistory;
  std::optional<GvgBattleUserActRes> systemAiAct;
  int watchUserNumLevel{};  // how much the crowds of both guilds help; only documents have it

  RECORD(GvgBattleSystemScheduleInfoRes, gvgSituationHistory, artHistory, ultimateArtHistory, systemAiAct,
         watchUserNumLevel)
};

struct GvgBattleArtPrepareRes {
  std::vector<GvgBattleArtInfluenceData> artInfluence;

  RECORD(GvgBattleArtPrepareRes, artInfluence)
};

void InWireOrder(FlatStream& wire, GvgBattleUserActRes& push);
void InWireOrder(FlatStream& wire, GvgBattleSystemScheduleInfoRes& push);
void InWireOrder(FlatStream& wire, GvgBattleArtPrepareRes& push);

// --- As JSON

struct GvgBattleJoinRoomMemberRes {
  int userId{};
  bool showEffect{};

  RECORD(GvgBattleJoinRoomMemberRes, userId, showEffect)
};

struct GvgBattleExitRoomMeRes {
  bool isSuccess{};
  int userId{};

  RECORD(GvgBattleExitRoomMeRes, isSuccess, userId)
};

// --- Sent by the server, too; this client goes by the situations instead

using GvgBattleJoinRoomMeRes = GvgBattleJoinRoomMemberRes;

struct GvgBattleUltimateArtPrepareRes {
  std::vector<GvgBattleUltimateArtInfluenceData> ultimateArtInfluence;

  RECORD(GvgBattleUltimateArtPrepareRes, ultimateArtInfluence)
};

struct GvgBattleSequenceChangeRes {
  std::vector<GvgBattleChangePartyInfluenceData> changePartyInfluence;

  RECORD(GvgBattleSequenceChangeRes, changePartyInfluence)
};

struct GvgBattleSystemBattleOuttimeRes {
  int status{};  // a GvgBattleSystemBattleOuttimeStatus

  RECORD(GvgBattleSystemBattleOuttimeRes, status)
};

}  // namespace Varek::Net::Socket::GvgBattle::Response
