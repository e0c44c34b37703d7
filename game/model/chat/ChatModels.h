/*
 * Gives a chat its fixed messages, its automatic words and the latest messages of its rooms. Fixed
 * messages and automatic words can be read directly with GetAll, and fixed messages can also be
 * loaded through a routine. The latest messages have no such read, and the server's answer itself
 * serves as their model.
 */
#pragma once
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"
#include "game/net/chat/ChatApi.h"

namespace Varek::Model::Chat {

using ChatFixedMessageDataModel = Mst::MstModel<ChatFixedMessageDataRecord>;
using ChatAutoWordDataModel = Mst::MstModel<ChatAutoWordDataRecord>;
using ChatRoomLatestMessageListModel = Net::Http::Chat::GetRoomLatestMessageListRes;

struct ChatFixedMessageDataModelRepository {
  static std::vector<ChatFixedMessageDataModel> GetAll() { return ReadModels<ChatFixedMessageDataModel>(); }
  // The result has to be awaited and then tested, since a load can end without a list. GetAll
  // gives its list at once instead.
  static RoutineOf<Loaded<ChatFixedMessageDataModel>> GetAllFromCacheOrDownload(ApiErrors onError = {}) {
    return LoadModels<ChatFixedMessageDataModel>(ChatApi::GetFixedMessageList, std::move(onError));
  }
};

struct ChatAutoWordDataModelRepository {
  static std::vector<ChatAutoWordDataModel> GetAll() { return ReadModels<ChatAutoWordDataModel>(); }
};

struct ChatRoomLatestMessageListModelRepository {
  // Asks the server each time.
  static auto GetModel(const AnswerCallback<ChatRoomLatestMessageListModel>& callback = {},
                       const ApiErrors& onError = {}) {
    // Both callbacks are optional, and the caller gets back whatever ChatApi returns for the call.
    return ChatApi::GetRoomLatestMessageList(callback, onError);
  }
};

}  // namespace Varek::Model::Chat

namespace Varek {
using Model::Chat::ChatAutoWordDataModel;
using Model::Chat::ChatAutoWordDataModelRepository;
using Model::Chat::ChatFixedMessageDataModel;
using Model::Chat::ChatFixedMessageDataModelRepository;
using Model::Chat::ChatRoomLatestMessageListModel;
using Model::Chat::ChatRoomLatestMessageListModelRepository;
}  // namespace Varek
