#pragma once
#include <string_view>

#include "game/Varek.h"

namespace Varek::Model::RelationShip {

// What another player is to this one. Followed: they follow this player, who accepts by following back.
enum class RelationShipStatusEnum { Follow, Followed, Friend, Block, None };
// The same, named as the server writes it.
enum class RelationShipEnum { FOLLOW, FOLLOWED, FRIEND, BLOCK, NONE };

const char* RelationShipText(RelationShipEnum relation);
// Any other text is None.
RelationShipStatusEnum ParseRelationShip(std::string_view text);
RelationShipStatusEnum ParseRelationShipIgnoringCase(std::string_view text);

}  // namespace Varek::Model::RelationShip

namespace Varek {
using namespace Model::RelationShip;
}  // namespace Varek
