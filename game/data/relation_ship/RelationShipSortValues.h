/*
 * Remembers how lists of players are sorted. One base value holds the direction and the element to
 * sort by, and five subclasses inherit both without adding fields. They exist as separate types so
 * that a change to one list's order leaves the others alone.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::RelationShip {

ENUM(UserSortAscDescEnum, Asc, Desc)
ENUM(UserSortElementEnum, TotelPower, PhysicalAttack, PhysicalDefense, MagicalAttack, MagicalDefense, Rank, JobLevel,
     LastAccessTime, FriendPeriod)

// How a list of players is sorted: at first by who was there last.
struct RelationShipSortValue : StoredValueBase {
  // With LastAccessTime, Desc puts the latest visitor first; Asc would begin with the one longest
  // away.
  UserSortAscDescEnum sortAscDesc = UserSortAscDescEnum::Desc;
  UserSortElementEnum sortElement = UserSortElementEnum::LastAccessTime;

  RECORD(RelationShipSortValue, sortAscDesc, sortElement)
};

// Each list keeps its own.
struct RelationshipRecommendSortValue : RelationShipSortValue {
  // Names no fields because the subclass adds none; the direction and element come from the base.
  RECORD(RelationshipRecommendSortValue)
};
struct RelationshipFollowSortValue : RelationShipSortValue {
  RECORD(RelationshipFollowSortValue)
};
struct RelationshipFollowedSortValue : RelationShipSortValue {
  RECORD(RelationshipFollowedSortValue)
};
struct RelationshipFollowedDeleteSortValue : RelationShipSortValue {
  RECORD(RelationshipFollowedDeleteSortValue)
};
struct RelationshipBlockSortValue : RelationShipSortValue {
  RECORD(RelationshipBlockSortValue)
};

}  // namespace Varek::Data::RelationShip

namespace Varek {
using Data::RelationShip::RelationShipSortValue;
using Data::RelationShip::UserSortAscDescEnum;
using Data::RelationShip::UserSortElementEnum;
}  // namespace Varek
