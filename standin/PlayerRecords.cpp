/*
 * Finds a player by uuid, and adds an unknown one with the tutorial already marked as cleared.
 */
#include "standin/PlayerRecords.h"

#include "game/model/user/UserModel.h"

namespace Standin {

Player& ReturningPlayer(World& world, const std::string& uuid) {
  if (Player* known = world.Find(uuid)) return *known;
  Player& player = world.FindOrAdd(uuid);
  UserDataOf(player).gameStatus = static_cast<int>(Varek::Model::User::GameStatusType::introductionTutorialCleared);
  return player;
}

}  // namespace Standin
