#pragma once
#include "game/data/quest_battle/PushRecords.h"

namespace Engine {
class FlatStream;
}

// What the server pushes into the room of a quest battle.
namespace Varek::Net::Socket::QuestBattle::Response {

using namespace Data::QuestBattle;

// --- As flat streams: BattleRelay::Encode and Decode

// The effects of one or more actions. They change no HP by themselves; the next situation does.
struct QuestBattleUserActRes {
  std::vector<QuestBattleUserActInfluenceData> influence;
  std::vector<QuestBattleModeChangeMemberData> modeChangeMember;

  RECORD(QuestBattleUserActRes, influence, modeChangeMember)
};

// The situation, and what enemies, the computer and arts have done since the last one. A server sends all four parts,
// however empty, and whoever hears of it from the socket client finds all four.
struct QuestBattleSystemScheduleInfoRes {
  std::optional<QuestBattleSituationHistoryInfluenceData> questSituationHistory;
  std::optional<QuestBattleUserActRes> systemAiAct;
  std::optional<QuestBattleStartArtData> artHistory;
  std::optional<QuestBattleStartLethalArtData> lethalArtHistory;

  RECORD(QuestBattleSystemScheduleInfoRes, questSituationHistory, systemAiAct, artHistory, lethalArtHistory)
};

struct QuestBattleArtPrepareRes {
  std::vector<QuestBattleArtInfluenceData> artInfluence;
  std::vector<QuestBattleModeChangeMemberData> modeChangeMember;

  RECORD(QuestBattleArtPrepareRes, artInfluence, modeChangeMember)
};

void InWireOrder(FlatStream& wire, QuestBattleUserActRes& push);
void InWireOrder(FlatStream& wire, QuestBattleSystemScheduleInfoRes& push);
void InWireOrder(FlatStream& wire, QuestBattleArtPrepareRes& push);

// --- As JSON

struct QuestBattleSystemBattleOuttimeRes {
  int status{};

  RECORD(QuestBattleSystemBattleOuttimeRes, status)
};

struct QuestBattleJoinRoomMeRes {
  bool showEffect{};
  QuestBattleJoinRoomMemberData member;

  RECORD(QuestBattleJoinRoomMeRes, showEffect, member)
};

// The same answer, as the others in the room get it.
using QuestBattleJoinRoomMemberRes = QuestBattleJoinRoomMeRes;

struct QuestBattleUserRetireRes {
  bool success{};
  int userId{};

  RECORD(QuestBattleUserRetireRes, success, userId)
};

struct QuestBattleQuestContinueRes {
  bool success{};
  int userId{};

  RECORD(QuestBattleQuestContinueRes, success, userId)
};

}  // namespace Varek::Net::Socket::QuestBattle::Response
