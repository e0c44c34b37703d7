#pragma once
#include "game/data/ad/UserAdDataRecord.h"
#include "game/model/ad/UserAdDataModel.h"
#include "standin/World.h"

// The films that players watch for a reward. One that the network has shown counts by itself; for a film of the game's
// own, shown in its place, the client asks.
namespace Standin {

using Varek::Model::Ad::AdTypes;

Varek::Data::Ad::UserAdDataRecord FilmOf(Player& player, AdTypes type);
// That of the missions brings crystals. False when it is too early for another one of that kind.
bool CountFilm(Player& player, AdTypes type);

}  // namespace Standin
