#pragma once
#include "framework/http/util/ServerTime.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/net/chat_stamp_setting/ChatStampSettingApi.h"

namespace Varek::Model::ChatStampSetting {

using namespace Data::ChatStampSetting;

class ChatStampDataListModel : public Mst::MstModel<ChatStampDataListRecord> {
 public:
  using MstModel::MstModel;

  DateTime ValidTime() const { return ServerTime::GetConvertTimeFromJst((*this)->validTime); }
  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst((*this)->createdTime); }
  DateTime UpdatedTime() const { return ServerTime::GetConvertTimeFromJst((*this)->updatedTime); }
};
using ChatStampDataListRepository = Mst::MstRepository<ChatStampDataListModel>;

using SequenceChatStampDataModel = Mst::MstModel<SequenceChatStampDataRecord>;
using SequenceChatStampDataRepository = Mst::MstRepository<SequenceChatStampDataModel>;

// A stamp of the game, whether the player holds it or not.
struct ChatStampModel {
  ChatStampMstModel chatStampMstModel;
  ChatStampDataListModel chatStampDataListModel;  // none when it isn't held

  int ChatStampMstId() const { return chatStampMstModel->chatStampMstId; }
  int FilterType() const { return chatStampMstModel->filterType; }
  DateTime CreatedTime() const {
    return chatStampDataListModel ? chatStampDataListModel.CreatedTime() : chatStampMstModel.CreatedTime();
  }
};

struct ChatStampRepository {
  struct Stamps {
    std::vector<ChatStampModel> list;
    std::optional<BanData> banData;
  };

  // As of the last fetch, in the order of the masters.
  static std::vector<ChatStampModel> GetAll();
  // Always fetches, and the stored sequence is fresh afterwards. None when the call fails.
  static RoutineOf<std::optional<Stamps>> GetChatStampModelList(ApiErrors onError = {});
};

}  // namespace Varek::Model::ChatStampSetting

namespace Varek {
using Model::ChatStampSetting::ChatStampModel;
using Model::ChatStampSetting::ChatStampRepository;
using Model::ChatStampSetting::SequenceChatStampDataRepository;
}  // namespace Varek
