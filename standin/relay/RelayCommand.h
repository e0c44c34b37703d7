#pragma once
#include <functional>

#include "standin/World.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "standin/server/ByPath.h"

namespace Standin {

// ("a=1&b=2", "b") gives "2"; empty when there is none.
std::string QueryValue(std::string_view query, std::string_view parameter);

// What a player asks of the game server through the relay.
struct RelayCommandCall {
  const RelayCall& call;
  Player& player;

  std::string Text(std::string_view parameter) const;          // of the address; empty when there is none
  int Number(std::string_view parameter) const;                // likewise 0
  std::vector<int> Numbers(std::string_view parameter) const;  // "3,1"; no more than a battle has fighters

  // Tells everyone in the player's room.
  void Push(const std::string& event, const std::string& payload) const {
    player.world.relay.Push(call.room, event, player.account.uuid, payload);
  }
};

// Carries out one command. What the command of a join gives back goes to the room with the news of the join.
//
//   static const RelayCommand retire("/json/quest_battle/user_retire", [](const RelayCommandCall& command) {
//     command.Push("quest_user_retire", ToJson(QuestBattleUserRetireRes{…}).Write());
//     return "";
//   });
class RelayCommand : public ByPath<RelayCommand> {
 public:
  using Run = std::function<std::string(const RelayCommandCall&)>;
  RelayCommand(const std::string& path, Run run) : ByPath(path), run(std::move(run)) {}

  const Run run;
};

}  // namespace Standin
