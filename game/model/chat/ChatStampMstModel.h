#pragma once
#include "game/data/mst/HelpMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Chat {

// Times are the device's clock readings; those of the record are Japan's.
class ChatStampMstModel : public Mst::MstModel<Data::Mst::ChatStampMstRecord> {
 public:
  using MstModel::MstModel;

  DateTime StartTime() const;
  DateTime EndTime() const;
  DateTime CreatedTime() const;
  bool IsValid() const;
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
