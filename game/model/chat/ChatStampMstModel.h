#pragma once
#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Chat {

// Times are the device's clock readings; those of the record are Japan's.
class ChatStampMstModel : public Mst::MstModel<Data::Mst::ChatStampMstRecord> {
 public:
  using MstModel::MstModel;

  DateTime StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
  DateTime EndTime() const { return ServerTime::GetConvertTimeFromJst((*this)->endTime); }
  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst((*this)->createdTime); }
  bool IsValid() const { return DateUtil::AreBothDatesValid(StartTime(), EndTime()); }
};

struct ChatStampMstModelRepository : Mst::MstRepository<ChatStampMstModel> {
  static ChatStampMstModel GetByChatStampMstId(int id) { return GetBy(&Record::chatStampMstId, id); }
  static void DebugDeleteChatStampMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

}  // namespace Varek::Model::Chat

namespace Varek {
using Model::Chat::ChatStampMstModel;
using Model::Chat::ChatStampMstModelRepository;
}  // namespace Varek
