/*
 * Gathers what a chat offers and lays out its stamp palette. Load fetches the messages and then
 * the stamps, and a part that fails keeps its empty default without stopping the next. Palette
 * works on the loaded members alone.
 */
#include "game/model/chat_stamp_setting/ChatOffer.h"

#include <algorithm>

namespace Varek::Model::ChatStampSetting {

RoutineOf<ChatOffer> ChatOffer::Load(ApiErrors onError) {
  ChatOffer offer;
  if (auto phrases = co_await Chat::ChatFixedMessageDataModelRepository::GetAllFromCacheOrDownload(onError))
    offer.fixedMessages = std::move(*phrases);
  if (auto stamps = co_await ChatStampRepository::GetChatStampModelList(onError)) {
    offer.stamps = std::move(stamps->list);
    offer.banData = std::move(stamps->banData);
  }
  // This read has to follow the fetch of the stamps, which renews the stored sequence; before it,
  // the old choice would be read.
  offer.sequence = SequenceChatStampDataRepository::GetAll();
  co_return offer;
}

std::vector<ChatStampMstModel> ChatOffer::Palette() const {
  std::vector<ChatStampMstModel> held, palette;
  for (const ChatStampModel& stamp : stamps)
    if (stamp.chatStampDataListModel) held.push_back(stamp.chatStampMstModel);
  for (const auto& place : sequence) {
    const auto has = [&](const ChatStampMstModel& stamp) { return stamp->chatStampMstId == place->chatStampMstId; };
    const auto found = std::ranges::find_if(held, has);
    palette.push_back(found == held.end() ? ChatStampMstModel() : *found);
  }
  // Gaps among the chosen places are kept unless all are gaps. With 1, 2 and 3 held, the sequence
  // 2, 9 gives 2, none, 1, 2, 3, while 9 alone gives 1, 2, 3. A chosen stamp thus appears twice.
  if (std::ranges::none_of(palette, [](const auto& stamp) { return static_cast<bool>(stamp); })) palette.clear();
  palette.insert(palette.end(), held.begin(), held.end());
  return palette;
}

}  // namespace Varek::Model::ChatStampSetting
