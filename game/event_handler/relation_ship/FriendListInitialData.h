#pragma once
#include "game/model/relation_ship/RelationShipModel.h"
#include "game/model/relation_ship/RelationShipSort.h"

namespace Varek::Controller::RelationShip {

// What the screen "FriendList" is opened with. It comes back to the page and place that the player has left.
struct FriendListInitialData {
  Model::RelationShip::RelationShipListButtonType buttonType{};
  float anchoredPosition = 0;
  int currentPage = 1;
};

// What a search has found, for the screen "FriendSearchResult".
struct FriendSearchResultInitialData {
  Model::RelationShip::RelationShipListButtonType buttonType{};
  std::vector<Model::RelationShip::RelationShipModel> relationshipModelList;
  int relationshipNum{}, relationshipMaxNum{};  // whom the player follows, and may follow
};

}  // namespace Varek::Controller::RelationShip
