/*
 * Declares the calls by which players look each other up, follow, befriend and block one another.
 * Most of them send the same request, RelationShipDataListReq, and differ in their address and in
 * the type that reads the answer. Many addresses are declared twice, once with the Varek answer
 * types and once with the older ones, so a change to an address reaches both. A pass number
 * fetched by one player can be entered by another to find them.
 */
#pragma once
#include "game/data/relation_ship/RelationShipRecords.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::RelationShip {

struct RelationShipDataListReq {
  int targetUserId{};
  int questNpcMstId{};  // a support member whom the player met in a quest
  // Differs from the next field only by a capital letter: this one holds a single relation, the
  // other a list of them. Both are absent unless set.
  std::optional<std::string> relationship;
  std::optional<std::vector<std::string>> relationShip;  // the relations that a list is to have

  RECORD(RelationShipDataListReq, targetUserId, questNpcMstId, relationship, relationShip)
};

struct RelationShipGetUserDataReq {
  // The search takes a playerId, whereas following or blocking somebody takes a targetUserId.
  int playerId{};

  RECORD(RelationShipGetUserDataReq, playerId)
};

struct FriendPassDataReq {
  // An int, like the passNumber it is compared with, so leading zeros do not survive: 0042 is sent
  // as 42.
  int friendPass{};

  RECORD(FriendPassDataReq, friendPass)
};

// Lists, recommendations, searches by player and checks of a pass number are all read with this,
// so even a search for one player gives a list.
struct RelationshipDataRes {
  std::vector<RelationShipRecord> relationshipDataList;
  int relationshipMaxNum{}, relationshipNum{};  // of that list; after a search, of those whom the player follows

  RECORD(RelationshipDataRes, relationshipDataList, relationshipMaxNum, relationshipNum)
};

struct RelationShipPassNumberRes {
  int passNumber{};

  RECORD(RelationShipPassNumberRes, passNumber)
};

// Shared by following, accepting, deleting, blocking and unblocking. Check success before relying
// on relationshipData.
struct SetRelationDataVarekRes {
  bool success{};
  std::string message;
  RelationShipRecord relationshipData;  // after the change

  RECORD(SetRelationDataVarekRes, success, message, relationshipData)
};

// The older form of RelationshipDataRes, without the two counts.
struct RelationShipDataListRes {
  std::vector<RelationShipDataRecord> friendRelationshipDataRecordList;

  RECORD(RelationShipDataListRes, friendRelationshipDataRecordList)
};

struct SetRelationDataRes {
  bool success{};
  std::string message;
  RelationShipDataRecord relationshipData;

  RECORD(SetRelationDataRes, success, message, relationshipData)
};

struct RelationShipTargetIdRes {
  int targetUserId{};

  RECORD(RelationShipTargetIdRes, targetUserId)
};

// Following, friends and blocks. Nothing is stored, and an answer without success is an answer like any other.
//
//   RelationShipApi::RegistFriendRelationVarek({.targetUserId = id}, Guarded(this, [this](const auto& answer) { … }));
struct RelationShipApi {
  static constexpr const char* RelationShipDataListUrl = "/api/relationship/get_relationship_data";
  static constexpr const char* RegisterNewFriendUrl = "/api/relationship/register_new_friend_request";
  // The same address as for following, so SetRelationData and RegistFriendRelation send the same
  // thing.
  static constexpr const char* SetRelationShipDataListUrl = RegisterNewFriendUrl;
  static constexpr const char* AcceptFriendUrl = "/api/relationship/accept_friend_request";
  static constexpr const char* SetDeleteRelationUrl = "/api/relationship/delete_friend_request";
  static constexpr const char* BlockRelationShipDataListUrl = "/api/relationship/block_friend_request";
  static constexpr const char* SetUnblockPlayerUrl = "/api/relationship/unblock_friend_request";
  static constexpr const char* GetRecommendFriendUrl = "/api/relationship/get_recommendation_relationship_data";
  static constexpr const char* GetFindUserDataByPlayerIdUrl = "/api/relationship/get_search_friend_data";
  static constexpr const char* GetFriendPassNumberUrl = "/api/relationship/generate_pass_number";
  static constexpr const char* CheckFriendPassNumberUrl = "/api/relationship/input_pass_number";

  // Fixes the request type, so a declaration only has to choose how its answer is read.
  template <class Res>
  using Call = PlainCall<Res, RelationShipDataListReq>;

  static constexpr Call<RelationshipDataRes> GetRelationDataListVarek{RelationShipDataListUrl},
      GetRecommendRelationVarek{GetRecommendFriendUrl};
  static constexpr Call<SetRelationDataVarekRes> RegistFriendRelationVarek{RegisterNewFriendUrl},
      AcceptFriendRelationVarek{AcceptFriendUrl}, SetDeleteRelationVarek{SetDeleteRelationUrl},
      BlockRelationDataVarek{BlockRelationShipDataListUrl}, SetUnblockRelationVarek{SetUnblockPlayerUrl};
  static constexpr PlainCall<RelationshipDataRes, RelationShipGetUserDataReq> GetFindUserDataByPlayerId{
      GetFindUserDataByPlayerIdUrl};
  // Takes no request. The passNumber it gives is what CheckFriendPassNumber sends as friendPass.
  static constexpr PlainCall<RelationShipPassNumberRes> GetFriendPassNumber{GetFriendPassNumberUrl};
  static constexpr PlainCall<RelationshipDataRes, FriendPassDataReq> CheckFriendPassNumber{CheckFriendPassNumberUrl};

  // The same calls, read with the older record.
  static constexpr Call<RelationShipDataListRes> GetRelationDataList{RelationShipDataListUrl},
      GetRecommendRelation{GetRecommendFriendUrl};
  // Reads only the common answer; use RegistFriendRelation when the changed relation is needed.
  static constexpr Call<CommonRes> SetRelationData{SetRelationShipDataListUrl};
  static constexpr Call<SetRelationDataRes> RegistFriendRelation{RegisterNewFriendUrl},
      AcceptFriendRelation{AcceptFriendUrl}, SetDeleteRelation{SetDeleteRelationUrl},
      BlockRelationData{BlockRelationShipDataListUrl}, SetUnblockRelation{SetUnblockPlayerUrl};
};

}  // namespace Varek::Net::Http::RelationShip

namespace Varek {
using Net::Http::RelationShip::RelationShipApi;
using Net::Http::RelationShip::SetRelationDataVarekRes;
}  // namespace Varek
