#pragma once
#include "game/data/relation_ship/RelationShipSortValues.h"

namespace Varek::Model::RelationShip {

// The lists of players: what was found, whom the server recommends, and the player's own relations.
enum class RelationShipListButtonType {
  FriendPassInputButton,
  PlayerIdInputButton,
  RecommendListButton,
  FollowListButton,
  FollowedListButton,
  FollowedListDeleteButton,  // followers, to be removed
  BlockListButton
};

// The order of a list, kept between runs. What a search has found has none, and reads as the default.
struct RelationShipSort {
  static RelationShipSortValue Get(RelationShipListButtonType list);
  static void Set(RelationShipListButtonType list, const RelationShipSortValue& value);
};

}  // namespace Varek::Model::RelationShip
