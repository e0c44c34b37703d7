#pragma once
#include "game/data/user/UserDataRecord.h"
#include "standin/World.h"

// What several calls have to do with.
namespace Standin {

// The player's own row, with its numbers and times.
Varek::Data::User::UserDataRecord& UserDataOf(Player& player);

// The player of that uuid; one whom the server didn't know has played before and is past the tutorial.
Player& ReturningPlayer(World& world, const std::string& uuid);

// Which version of the legal documents holds (world.shared), or was agreed to (a player).
struct LegalDocuments {
  int version = 0;
  RECORD(LegalDocuments, version)
};

}  // namespace Standin
