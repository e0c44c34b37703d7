/*
 * Joins the stamp masters with the player's holdings, either as stored or after a fetch.
 */
#include "game/model/chat_stamp_setting/ChatStampModel.h"

namespace Varek::Model::ChatStampSetting {

std::vector<ChatStampModel> ChatStampRepository::GetAll() {
  std::map<int, ChatStampDataListModel> held;
  // If a stamp has several holdings, the first one counts, as try_emplace leaves an existing entry
  // alone.
  for (const auto& holding : ChatStampDataListRepository::GetAll()) held.try_emplace(holding->chatStampMstId, holding);
  std::vector<ChatStampModel> stamps;
  // Indexing held adds an empty model for a stamp without a holding, which is what marks it as not
  // held.
  for (const auto& master : ChatStampMstModelRepository::GetAll())
    stamps.push_back({master, held[master->chatStampMstId]});
  return stamps;
}

RoutineOf<std::optional<ChatStampRepository::Stamps>> ChatStampRepository::GetChatStampModelList(ApiErrors onError) {
  const auto answer = co_await ChatStampSettingApi::GetChatStampDataList({}, onError);
  if (!answer) co_return std::nullopt;
  co_return Stamps{GetAll(), answer->banData};
}

}  // namespace Varek::Model::ChatStampSetting
