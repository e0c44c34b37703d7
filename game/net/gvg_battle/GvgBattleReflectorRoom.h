#pragma once
#include "game/net/common/LuskoReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

namespace Varek::Net::Socket::GvgBattle {

using namespace Response;

// The room of a guild battle: it sends the player's commands, and takes a member who joins from the computer.
class GvgBattleReflectorRoom : public Common::LuskoReflectorRoom {
 public:
  GvgBattleReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection);

  Event<const GvgBattleJoinRoomMemberRes&> OnJoinRoomMember;  // one of either guild

  // The card counts as used from now on, also when the command is dropped.
  void SkillExecPlayer(int cardDataId, int ownTargetMemberRank, int enemyTargetMemberRank) override;
  void RecoveryPlayer();
  void ChangePartySequence(int targetUserId);
  void ChangeDeckPlayer(int deckDataId);
  void AttackSiegePlayer();
  void RecoverySiegePlayer();
  void GetSystemScheduleInfo();

 private:
  void OnGvgRoomJoinMember(const Json& result);
};

}  // namespace Varek::Net::Socket::GvgBattle
