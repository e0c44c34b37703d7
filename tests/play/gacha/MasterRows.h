#pragma once
#include "standin/World.h"

namespace Play {

// The server's own rows of a master table, to be changed. Clients go on with those that their device holds.
template <class Row>
std::vector<Row>& MasterRows(Standin::Player& player) {
  return const_cast<std::vector<Row>&>(player.world.Master().All<Row>());
}

}  // namespace Play
