#pragma once
#include <string>

namespace Standin {

class World;

// A card's or item's own name; crystals and gold are called so.
std::string NameOfReward(World& world, int objectType, int objectId);

}  // namespace Standin
