#pragma once
#include "standin/World.h"

// Whose guild was in Ultimate32 is seen to have been there until the next finals: in battles, while wearing a title
// that the tournament gives.
namespace Standin {

void RememberFinalist(Player& player, int wonRounds, Engine::DateTime nextFinals);

// As the battles' records have them; 0: none.
struct Decoration {
  int icon{};  // beside the name
  int body{};  // an effect around the figure, for the best 16
};
Decoration DecorationOf(Player& player);

}  // namespace Standin
