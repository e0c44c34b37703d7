#pragma once
#include "common/util/StringUtil.h"
#include "game/net/common/BattleRelay.h"

// The names of these members, in snake_case, are those of the commands and events on the relay.
namespace Varek::Net::Socket::QuestBattle {

ENUM(QuestBattleSocketEmitServerUrl, AttackPlayerMulti, RecoveryPlayer, ChangePartySequence, SkillExecPlayer,
     ArtPreparePlayer, AttackSiegePlayer, RecoverySiegePlayer, UserRetire, QuestContinue, GetSystemScheduleInfo)
ENUM(QuestBattleSocketServerResponse, QuestSystemScheduleInfo, QuestUserAct, QuestUserRetire, QuestContinue)
ENUM(QuestBattleSocketCastEvent, Dummy)

// These stand as they are in the "error_message" of the relay's errors.
ENUM(QuestBattleSocketReflectorErrorMessage, E_NOT_JOINED_ROOM, E_INVALID_MESSAGE_FORMAT, E_HTTP_ERROR)

inline std::string ToServerResponse(QuestBattleSocketServerResponse push) {
  return Common::BattleRelay::PushEventName(NameOf(push));
}
inline std::string ToCastEvent(QuestBattleSocketCastEvent event) { return StringUtil::ToSnake(NameOf(event)); }

}  // namespace Varek::Net::Socket::QuestBattle
