#pragma once
#include "common/data/RecordBase.h"
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::ChatStampSetting {

// A stamp that the player holds.
struct ChatStampDataListRecord : RecordBase {
  int chatStampDataId{}, userId{}, chatStampMstId{};
  DateTime validTime, createdTime, updatedTime;

  RECORD(ChatStampDataListRecord, chatStampDataId, userId, chatStampMstId, validTime, createdTime, updatedTime)
};

// A place among the stamps that the player wants to see first.
struct SequenceChatStampDataRecord : RecordBase {
  int sequence{};
  int chatStampMstId{};  // 0: the place is empty

  RECORD(SequenceChatStampDataRecord, sequence, chatStampMstId)
};

struct BanData {
  int banType{};              // 1: from chats only
  std::string banExpireTime;  // as it is shown
  int banReason{};

  RECORD(BanData, banType, banExpireTime, banReason)
};

struct ChatStampRefineValue : StoredValueBase {
  std::vector<int> FilterTypeList;  // in the order in which they were chosen; empty: all stamps
  RECORD(ChatStampRefineValue, FilterTypeList)
};

struct ChatStampSortingValue : StoredValueBase {
  int ChatStampSortingType{}, ChatStampOrderType{};
  RECORD(ChatStampSortingValue, ChatStampSortingType, ChatStampOrderType)
};

}  // namespace Varek::Data::ChatStampSetting
