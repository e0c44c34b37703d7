#pragma once
#include "game/net/common/BattleRelay.h"

// The names of these members, in snake_case, are those of the commands and events on the relay.
namespace Varek::Net::Socket::GvgBattle {

// Of the pushes, this client hears the situation, the acts and who leaves; it doesn't send the first command.
ENUM(GvgBattleSocketEmitServerUrl, AttackPlayer, AttackPlayerMulti, RecoveryPlayer, ChangePartySequence,
     ChangeDeckPlayer, SkillExecPlayer, ArtPreparePlayer, AttackSiege, RecoverySiegePlayer, GetSystemScheduleInfo)
ENUM(GvgBattleSocketServerResponse, GvgSequenceChange, GvgSystemScheduleInfo, GvgSystemBattleOuttime, GvgUserAct,
     GvgArtPrepare, GvgExitRoom)

// These stand as they are in the "error_message" of the relay's errors.
ENUM(GvgBattleSocketReflectorErrorMessage, E_NOT_JOINED_ROOM, E_INVALID_MESSAGE_FORMAT)

inline std::string ToServerResponse(GvgBattleSocketServerResponse push) {
  return Common::BattleRelay::PushEventName(NameOf(push));
}

}  // namespace Varek::Net::Socket::GvgBattle
