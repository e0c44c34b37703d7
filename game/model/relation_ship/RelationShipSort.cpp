/*
 * Keeps the sort order of each list in the key-value store, with one class for each stored list.
 * Get and Set both find that class through WithStoredClass, so they can't disagree about where an
 * order lies.
 */
#include "game/model/relation_ship/RelationShipSort.h"

#include "common/data/Kvs.h"

namespace Varek::Model::RelationShip {

using namespace Data::RelationShip;

// Calls the function with an empty value of the class under which the list's order is stored.
static void WithStoredClass(RelationShipListButtonType list, auto function) {
  // The empty value only carries its type to the function. The function must return nothing, since
  // its call is returned from a void one.
  switch (list) {
    case RelationShipListButtonType::RecommendListButton: return function(RelationshipRecommendSortValue());
    case RelationShipListButtonType::FollowListButton: return function(RelationshipFollowSortValue());
    case RelationShipListButtonType::FollowedListButton: return function(RelationshipFollowedSortValue());
    case RelationShipListButtonType::FollowedListDeleteButton: return function(RelationshipFollowedDeleteSortValue());
    case RelationShipListButtonType::BlockListButton: return function(RelationshipBlockSortValue());
    // The function isn't called for these two, so Get returns the default and Set stores nothing.
    case RelationShipListButtonType::FriendPassInputButton:
    case RelationShipListButtonType::PlayerIdInputButton: break;
  }
}

RelationShipSortValue RelationShipSort::Get(RelationShipListButtonType list) {
  RelationShipSortValue value;
  WithStoredClass(list, [&]<class Stored>(Stored) {
    // Until an order has been stored, the default stays.
    if (const auto stored = Kvs::Instance().GetDataSync<Stored>()) value = *stored;
  });
  return value;
}

void RelationShipSort::Set(RelationShipListButtonType list, const RelationShipSortValue& value) {
  WithStoredClass(list, [&]<class Stored>(Stored) { Kvs::Instance().SetData(Stored{value}); });
}

}  // namespace Varek::Model::RelationShip
