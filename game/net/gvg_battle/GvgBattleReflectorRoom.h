#pragma once
#include "game/net/common/LuskoReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/net/gvg_battle/GvgBattleSocketNames.h"

namespace Varek::Net::Socket::GvgBattle {

using namespace Response;

// The room of a guild battle: it sends the player's commands, and takes a member who joins from the computer.
class GvgBattleReflectorRoom : public Common::LuskoReflectorRoom {
 public:
  GvgBattleReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection);

  Event<const GvgBattleJoinRoomMemberRes&> OnJoinRoomMember;  // one of either guild

  // The card counts as used from now on, also when the command is dropped.
  void SkillExecPlayer(int cardDataId, int ownTargetMemberRank, int enemyTargetMemberRank) override;
  void RecoveryPlayer() { Send(NameOf(Command::RecoveryPlayer)); }
  void ChangePartySequence(int targetUserId) {
    Send(NameOf(Command::ChangePartySequence), {"targetUserId", targetUserId});
  }
  void ChangeDeckPlayer(int deckDataId) { Send(NameOf(Command::ChangeDeckPlayer), {"deckDataId", deckDataId}); }
  void AttackSiegePlayer() { Send(NameOf(Command::AttackSiege)); }
  void RecoverySiegePlayer() { Send(NameOf(Command::RecoverySiegePlayer)); }
  void GetSystemScheduleInfo() { Send(NameOf(Command::GetSystemScheduleInfo)); }

 private:
  using Command = GvgBattleSocketEmitServerUrl;

  void OnGvgRoomJoinMember(const Json& result);
};

}  // namespace Varek::Net::Socket::GvgBattle
