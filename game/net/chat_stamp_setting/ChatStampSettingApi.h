/*
 * Fetches the player's chat stamps with their chosen sequence, and sends a new sequence. Fetching
 * fills two local tables, while sending leaves them alone, so the new order shows up locally only
 * after another fetch.
 */
#pragma once
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::ChatStampSetting {

using namespace Data::ChatStampSetting;

struct GetChatStampDataListRes {
  std::vector<ChatStampDataListRecord> chatStampDataList;
  std::vector<SequenceChatStampDataRecord> sequenceChatStampData;
  // Belongs to neither table named in the call, so whoever needs it must take it from the answer,
  // if it is set.
  std::optional<BanData> banData;

  RECORD(GetChatStampDataListRes, chatStampDataList, sequenceChatStampData, banData)
};

struct SequenceChatStampDataReq {
  // The position is the place: {101, 0, 103} leaves the second place empty, while {101, 103} would
  // move 103 into it.
  std::vector<int> chatStampMstIds;  // of every place; 0 for an empty one
  RECORD(SequenceChatStampDataReq, chatStampMstIds)
};

struct ChatStampSettingApi {
  static constexpr const char* GetChatStampDataListUrl = "/api/chat/get_chat_stamp_data_list";
  static constexpr const char* SequenceChatStampDataUrl = "/api/chat/sequence_chat_stamp_data";

  static constexpr StoringCall<GetChatStampDataListRes, FieldlessReq> GetChatStampDataList{
      GetChatStampDataListUrl, tablesOf<ChatStampDataListRecord, SequenceChatStampDataRecord>};
  // The stored sequence follows with the next list.
  static constexpr PlainCall<CommonRes, SequenceChatStampDataReq> SequenceChatStampData{SequenceChatStampDataUrl};
};

}  // namespace Varek::Net::Http::ChatStampSetting

namespace Varek {
using Net::Http::ChatStampSetting::ChatStampSettingApi;
}  // namespace Varek
