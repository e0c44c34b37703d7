/*
 * Describes other players and the ties to them: one record for rows in lists, one for a relation
 * between two users, and two small replies. The two larger records overlap but cannot stand in for
 * each other, since their power, job and login fields differ. The using declarations at the end
 * bring all four names into Varek, so those names must stay unique there.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::RelationShip {

// Another player, as the lists of friends show them.
struct RelationShipRecord {
  int relationshipDataId{}, userId{};
  PlayersText name;
  int level{}, characterMstId{}, characterLevel{}, currentJobRoleType{}, totalPower{};
  int attackTotalAttack{}, attackTotalDefence{}, magicTotalAttack{}, magicTotalDefence{};
  DateTime lastAccessTime;
  // Finished text; to sort or compare, use lastAccessTime.
  std::string recentLoginTime;  // in words
  std::string relationship;
  DateTime createdTime, updatedTime;

  RECORD(RelationShipRecord, relationshipDataId, userId, name, level, characterMstId, characterLevel,
         currentJobRoleType, totalPower, attackTotalAttack, attackTotalDefence, magicTotalAttack, magicTotalDefence,
         lastAccessTime, recentLoginTime, relationship, createdTime, updatedTime)
};

// A relation, as profiles and the older calls have it.
struct RelationShipDataRecord {
  // Both ends of the relation are named here, while RelationShipRecord has only one user id.
  int relationshipDataId{}, userId{}, targetUserId{};
  std::string relationship;
  int viewFlag{}, targetViewFlag{};
  PlayersText name;
  int level{}, totalPower{}, attackTotalPower{}, defenceTotalPower{}, favoriteKavriMember1{}, leaderCardMstId{},
      guildRoleMstId{};
  std::string recentLoginTime;
  DateTime loginTime, createdTime, updatedTime;

  RECORD(RelationShipDataRecord, relationshipDataId, userId, targetUserId, relationship, viewFlag, targetViewFlag, name,
         level, totalPower, attackTotalPower, defenceTotalPower, favoriteKavriMember1, leaderCardMstId, guildRoleMstId,
         recentLoginTime, loginTime, createdTime, updatedTime)
};

// What became of a pass number, or of a call about one player.
struct FriendPassRecord {
  int passNumber{};
  std::string message;
  // False in a fresh record, so a reply that was never filled in reads as a failure.
  bool result{};
  RECORD(FriendPassRecord, passNumber, message, result)
};
// Shaped like FriendPassRecord, but tied to a user id in place of a pass number.
struct RelationShipTargetUserRecord {
  int targetUserId{};
  std::string message;
  bool result{};
  RECORD(RelationShipTargetUserRecord, targetUserId, message, result)
};

}  // namespace Varek::Data::RelationShip

namespace Varek {
using Data::RelationShip::FriendPassRecord;
using Data::RelationShip::RelationShipDataRecord;
using Data::RelationShip::RelationShipRecord;
using Data::RelationShip::RelationShipTargetUserRecord;
}  // namespace Varek
