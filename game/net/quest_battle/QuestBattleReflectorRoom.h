#pragma once
#include "game/net/common/LuskoReflectorRoom.h"
#include "game/net/quest_battle/QuestBattlePushes.h"

namespace Varek::Net::Socket::QuestBattle {

using namespace Response;

// The room of a quest battle: it sends the player's commands, and keeps the battle's members up to date when somebody
// joins.
class QuestBattleReflectorRoom : public Common::LuskoReflectorRoom {
 public:
  QuestBattleReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection);

  Event<const QuestBattleJoinRoomMeRes&> OnJoinRoomMe;  // also after every reconnection
  Event<const QuestBattleJoinRoomMemberRes&> OnJoinRoomMember;

  void UserRetire();
  void QuestContinue();

 private:
  void OnQuestRoomJoinMe(const Json& result);
  void OnQuestRoomJoinMember(const Json& result);
};

}  // namespace Varek::Net::Socket::QuestBattle
