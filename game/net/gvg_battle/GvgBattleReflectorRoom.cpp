/*
 * Adds to the shared battle room what a guild battle needs: a skill command also uses up its card,
 * and a join notice changes the member's model before listeners hear of it. The constructor puts
 * the join handler into OnMemberJoin, so the notice reaches OnJoinRoomMember by that way.
 */
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"

#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"

namespace Varek::Net::Socket::GvgBattle {

GvgBattleReflectorRoom::GvgBattleReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection)
    : LuskoReflectorRoom(std::move(ns), std::move(id), std::move(connection)) {
  OnMemberJoin = [this](const std::string&, const Json& result) { OnGvgRoomJoinMember(result); };
}

void GvgBattleReflectorRoom::SkillExecPlayer(int cardDataId, int ownTargetMemberRank, int enemyTargetMemberRank) {
  LuskoReflectorRoom::SkillExecPlayer(cardDataId, ownTargetMemberRank, enemyTargetMemberRank);
  if (const auto card = Model::GvgBattle::GvgBattleCardModelRepository::FindById(cardDataId)) card.Use();
}

void GvgBattleReflectorRoom::OnGvgRoomJoinMember(const Json& result) {
  const auto joined = Common::BattleRelay::ReadJsonPush<GvgBattleJoinRoomMemberRes>(result);
  if (!joined) return;
  const auto member = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByUserId(joined->userId);
  // A user id without a model ends here, so listeners get only members they can look up.
  if (!member) return;
  member.JoinRoom();
  OnJoinRoomMember(*joined);
}

}  // namespace Varek::Net::Socket::GvgBattle
