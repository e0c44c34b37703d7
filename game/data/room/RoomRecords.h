#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Room {

// What a player has for rooms altogether.
struct RoomUserDataRecord : RecordBase {
  int roomUserDataId{}, userId{}, maxRoomNum{}, maxStorageNum{}, likedCount{};
  DateTime updatedTime, createdTime;

  RECORD(RoomUserDataRecord, roomUserDataId, userId, maxRoomNum, maxStorageNum, likedCount, updatedTime, createdTime)
  PRIMARY_KEY(roomUserDataId)
};

struct RoomDataRecord : RecordBase {
  int roomDataId{}, userId{}, roomNum{};
  DateTime updatedTime, createdTime;

  RECORD(RoomDataRecord, roomDataId, userId, roomNum, updatedTime, createdTime)
  PRIMARY_KEY(roomDataId)
};

// How a room looks to the one who asks.
struct RoomDetailRecord : RecordBase {
  int roomDataId{}, roomSizeWidth{}, roomSizeHeight{}, todayLikedCount{};
  bool isLiked{}, isRoomItemEmpty{};

  RECORD(RoomDetailRecord, roomDataId, roomSizeWidth, roomSizeHeight, todayLikedCount, isLiked, isRoomItemEmpty)
  PRIMARY_KEY(roomDataId)
};

// An item that stands in a room.
struct RoomItemDataRecord : RecordBase {
  int roomItemDataId{}, userId{}, roomDataId{};
  int objectType{}, objectId{};  // what it holds: a poster shows a card
  int keyRoomItemDataId{};       // the item that it was put on
  int positionX{}, positionY{};
  bool isDeleted{};
  DateTime updatedTime, createdTime;

  RECORD(RoomItemDataRecord, roomItemDataId, userId, roomDataId, objectType, objectId, keyRoomItemDataId, positionX,
         positionY, isDeleted, updatedTime, createdTime)
  PRIMARY_KEY(roomItemDataId)
};

// How many of an item are in store.
struct RoomStorageDataRecord : RecordBase {
  int roomStorageDataId{}, userId{}, roomItemMstId{}, num{};
  DateTime updatedTime, createdTime;

  RECORD(RoomStorageDataRecord, roomStorageDataId, userId, roomItemMstId, num, updatedTime, createdTime)
  PRIMARY_KEY(roomStorageDataId)
};

// What the next room costs, in crystals or in gold; and more space in store, in crystals.
struct ExpandRoomRecord : RecordBase {
  int maxRoomNum{}, nextRoomNum{}, coin{}, money{};

  RECORD(ExpandRoomRecord, maxRoomNum, nextRoomNum, coin, money)
};
struct ExpandStorageRecord : RecordBase {
  int maxStorageNum{}, addStorageNum{}, coin{};

  RECORD(ExpandStorageRecord, maxStorageNum, addStorageNum, coin)
};

}  // namespace Varek::Data::Room
