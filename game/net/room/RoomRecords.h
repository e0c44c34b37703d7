/*
 * Holds the requests and answers of the room calls as plain structs, each naming its fields once
 * more in RECORD. Requests carry ids and numbers that start at zero. Answers carry table rows: a
 * vector where there can be several, an optional where there is one at most and it may be absent.
 * The structs have no logic of their own; the calls in RoomApi pair them with URLs and see to the
 * storing.
 */
#pragma once
#include "game/data/card/CardDataRecord.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/room/RoomRecords.h"

// What the room's calls send and bring.
namespace Varek::Net::Http::Room {

using namespace Data::Room;
using Data::Card::CardDataRecord;
using Data::Mst::RoomItemMstRecord;

struct GetRoomInfoReq {
  int userId{};
  RECORD(GetRoomInfoReq, userId)
};
// Serves both the items and the details of a single room.
struct GetRoomDetaReq {
  int roomDataId{};
  RECORD(GetRoomDetaReq, roomDataId)
};
// The fields are all int, so a list in braces fills them by position without any complaint from
// the compiler about a wrong order. Keep the order when adding a field.
struct SetRoomItemReq {
  int roomStorageDataId{}, roomDataId{}, keyRoomItemDataId{}, positionX{}, positionY{};
  RECORD(SetRoomItemReq, roomStorageDataId, roomDataId, keyRoomItemDataId, positionX, positionY)
};
struct SetPosterReq {
  int keyRoomItemDataId{}, roomDataId{}, objectId{};
  RECORD(SetPosterReq, keyRoomItemDataId, roomDataId, objectId)
};
// Filled by position: {7, 3, 5} means item 7 at X 3 and Y 5.
struct MoveRoomItemReq {
  int roomItemDataId{}, positionX{}, positionY{};
  RECORD(MoveRoomItemReq, roomItemDataId, positionX, positionY)
};
struct ChangeRoomItemReq {
  int roomItemDataId{}, objectType{}, objectId{};
  RECORD(ChangeRoomItemReq, roomItemDataId, objectType, objectId)
};
struct BackStorageRoomItemReq {
  int roomItemDataId{};
  RECORD(BackStorageRoomItemReq, roomItemDataId)
};
// A like is addressed to the user and not to one room, so it carries no roomDataId.
struct LikeRoomReq {
  int toUserId{};
  RECORD(LikeRoomReq, toUserId)
};
struct SellRoomItemReq {
  int roomStorageDataId{}, num{};
  RECORD(SellRoomItemReq, roomStorageDataId, num)
};

// What a visit to somebody's rooms brings, and the base of the answer for the player's own.
struct GetRoomInfoRes {
  std::optional<RoomUserDataRecord> roomUserData;
  std::vector<RoomDetailRecord> roomDetailInfoList;
  std::vector<RoomDataRecord> roomDataList;
  std::vector<RoomItemDataRecord> roomItemDataList;
  RECORD(GetRoomInfoRes, roomUserData, roomDetailInfoList, roomDataList, roomItemDataList)
};
struct GetRoomExpandInfoRes {
  std::optional<ExpandRoomRecord> expandRoom;
  std::optional<ExpandStorageRecord> expandStorage;
  RECORD(GetRoomExpandInfoRes, expandRoom, expandStorage)
};
// Adds the expansion rows to the four inherited fields. RECORD names just the two added here, as
// the others are listed in the base's own.
struct GetMyRoomInfoRes : GetRoomInfoRes {
  std::optional<ExpandRoomRecord> expandRoom;
  std::optional<ExpandStorageRecord> expandStorage;
  RECORD(GetMyRoomInfoRes, expandRoom, expandStorage)
};
struct GetRoomItemMstListRes {
  std::vector<RoomItemMstRecord> roomItemMstList;
  RECORD(GetRoomItemMstListRes, roomItemMstList)
};
// Shared by three calls: the items of one room, the items without a room given, and the move of an
// item. A change to it affects all three.
struct GetRoomItemDataListRes {
  std::vector<RoomItemDataRecord> roomItemDataList;
  RECORD(GetRoomItemDataListRes, roomItemDataList)
};
struct GetRoomUserDataRes {
  std::optional<RoomUserDataRecord> roomUserData;
  RECORD(GetRoomUserDataRes, roomUserData)
};
struct GetRoomDataListRes {
  std::vector<RoomDataRecord> roomDataList;
  RECORD(GetRoomDataListRes, roomDataList)
};
struct GetRoomStorageDataListRes {
  std::vector<RoomStorageDataRecord> roomStorageDataList;
  RECORD(GetRoomStorageDataListRes, roomStorageDataList)
};
struct GetRoomDetailInfoRes {
  std::optional<RoomDetailRecord> roomDetailInfo;
  RECORD(GetRoomDetailInfoRes, roomDetailInfo)
};
struct GetRoomDetailInfoListRes {
  std::vector<RoomDetailRecord> roomDetailInfoList;
  RECORD(GetRoomDetailInfoListRes, roomDetailInfoList)
};

// Placing an item touches two sides, the room and the storage it came from, so there is a row for
// each. Either can be absent and has to be checked before use.
struct SetRoomItemRes {
  std::optional<RoomItemDataRecord> roomItemData;
  std::optional<RoomStorageDataRecord> roomStorageData;
  RECORD(SetRoomItemRes, roomItemData, roomStorageData)
};
// Unlike the other changes to a single item, this one can bring a card's row instead of a storage
// row.
struct SetRoomPosterRes {
  std::optional<RoomItemDataRecord> roomItemData;
  std::optional<CardDataRecord> cardData;
  RECORD(SetRoomPosterRes, roomItemData, cardData)
};
// Lists and not single rows, so a reader must not count on exactly one item or one storage row.
struct ChangeRoomItemRes {
  std::vector<RoomItemDataRecord> roomItemDataList;
  std::vector<RoomStorageDataRecord> roomStorageDataList;
  RECORD(ChangeRoomItemRes, roomItemDataList, roomStorageDataList)
};
// The two other lists are stored as usual, and only the first is deleted; BackStorageRoomItem
// treats them apart for that reason.
struct BackStorageRoomItemRes {
  std::vector<RoomItemDataRecord> roomItemDataList;  // those that left the room
  std::vector<RoomStorageDataRecord> roomStorageDataList;
  std::vector<CardDataRecord> cardDataList;
  RECORD(BackStorageRoomItemRes, roomItemDataList, roomStorageDataList, cardDataList)
};
// Has no player's row, so the gold earned can't be read from here.
struct SellRoomItemRes {
  std::optional<RoomStorageDataRecord> roomStorageData;
  RECORD(SellRoomItemRes, roomStorageData)
};
// Answers both ways to pay for another room, and brings the new room's row along with the user's
// row and the expansion row.
struct ExpandRoomNumRes {
  std::optional<RoomUserDataRecord> roomUserData;
  std::optional<RoomDataRecord> roomData;
  std::optional<ExpandRoomRecord> expandRoom;
  RECORD(ExpandRoomNumRes, roomUserData, roomData, expandRoom)
};
// Both rows here belong to tables that the call names, so nothing it names is left without a row
// when both are present.
struct ExpandRoomStorageRes {
  std::optional<RoomUserDataRecord> roomUserData;
  std::optional<ExpandStorageRecord> expandStorage;
  RECORD(ExpandRoomStorageRes, roomUserData, expandStorage)
};

}  // namespace Varek::Net::Http::Room
