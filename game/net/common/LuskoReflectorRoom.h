#pragma once
#include "engine/data/Format.h"
#include "framework/reflector/ReflectorRoom.h"
#include "game/Varek.h"

namespace Varek::Net::Common {

// The relay room of a battle. The game's server hears of joining and leaving under the feature's own paths, and nobody
// joins a battle that is over. Commands are dropped while the player's own joining is not confirmed, and none waits for
// an answer: results come as pushes.
class LuskoReflectorRoom : public ReflectorRoom {
 public:
  // `ns` is the feature's word in those paths: "quest_battle", "gvg".
  LuskoReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection)
      : ReflectorRoom(std::move(id), std::move(connection)), Namespae(std::move(ns)) {}

  void Join() override;
  void Leave(std::function<void()> ackCallback) override;

  void AttackPlayer(int ownTargetMemberRank, int enemyTargetMemberRank) { AttackPlayerMulti({enemyTargetMemberRank}); }
  void AttackPlayerMulti(const std::vector<int>& enemyTargetMemberRankList);
  virtual void SkillExecPlayer(int cardDataId, int ownTargetMemberRank, int enemyTargetMemberRank);
  void ArtPreparePlayer(int artMstId);

  const std::string Namespae;

 protected:
  // By the command's name in camel case; names and values of the parameters take turns.
  void Send(std::string_view command, std::initializer_list<FormatArgument> parameters = {});

 private:
  std::string UrlOf(const char* command) const;
};

}  // namespace Varek::Net::Common
