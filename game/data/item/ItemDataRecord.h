#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Item {

// How many of an item the player holds; at most one row an item.
struct ItemDataRecord : RecordBase {
  int itemDataId{}, userId{}, itemMstId{}, num{};
  DateTime createdTime, updatedTime;

  RECORD(ItemDataRecord, itemDataId, userId, itemMstId, num, createdTime, updatedTime)
  PRIMARY_KEY(itemDataId)
};

// A boost that runs, by the item that started it.
struct BoostItemRecord : RecordBase {
  int effectType{}, effectValue{}, effectItemMstId{};
  DateTime startTime, endTime;

  RECORD(BoostItemRecord, effectType, effectValue, effectItemMstId, startTime, endTime)
  PRIMARY_KEY(effectItemMstId)
};

// A boost item that the server allows to be used now.
struct CanUseBoostItemRecord : RecordBase {
  int itemMstId{};

  RECORD(CanUseBoostItemRecord, itemMstId)
  PRIMARY_KEY(itemMstId)
};

// A bought batch of an item that keeps only until a date. It is never stored on the device.
struct TimeLimitedItemDataRecord : RecordBase {
  int timeLimitedItemDataId{}, userId{}, itemMstId{}, gainNum{}, useNum{};
  DateTime validTime, createdTime, updatedTime;

  RECORD(TimeLimitedItemDataRecord, timeLimitedItemDataId, userId, itemMstId, gainNum, useNum, validTime, createdTime,
         updatedTime)
  PRIMARY_KEY(timeLimitedItemDataId)
};

}  // namespace Varek::Data::Item
