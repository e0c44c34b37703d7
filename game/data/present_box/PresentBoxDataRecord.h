#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::PresentBox {

// Something that the server keeps for the player until it is received. Times are those of Japan's clocks.
struct PresentBoxDataRecord : RecordBase {
  int presentDataId{}, objectType{}, objectId{};
  int receivedDataId{};  // 0 while it waits in the box
  int num{};
  std::string comment;
  DateTime receivedTime;
  DateTime truncateDate;  // the deadline; there is none when DateUtil::IsEpochStart says so

  RECORD(PresentBoxDataRecord, presentDataId, objectType, objectId, receivedDataId, num, comment, receivedTime,
         truncateDate)
  PRIMARY_KEY(presentDataId)
};

}  // namespace Varek::Data::PresentBox
