#pragma once
#include "engine/data/PlayersText.h"
#include "game/net/common/AppRecords.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::WorldChat {

struct WorldChatConfig {
  enum class ColaboType { none, Colabo };  // the flag of a room
};

struct WorldChatDataRecord {
  int worldChatDataId{};               // grows with each message
  PlayersText original, userLanguage;  // as it was written, and in the reader's language
  int userId{};
  PlayersText userName;
  int characterMstId{};
  DateTime createdTime;

  RECORD(WorldChatDataRecord, worldChatDataId, original, userLanguage, userId, userName, characterMstId, createdTime)
};

struct GetMessageListReq {
  int language{};  // a SystemLanguage
  int roomNumber{}, lastId{};

  RECORD(GetMessageListReq, language, roomNumber, lastId)
};

struct GetMessageListRes {
  std::vector<WorldChatDataRecord> worldChatDataList;
  int nextGetTime{};  // seconds until the reader may ask again

  RECORD(GetMessageListRes, worldChatDataList, nextGetTime)
};

struct PostMessageReq {
  std::string message;
  int roomNumber{};

  RECORD(PostMessageReq, message, roomNumber)
};

struct SetWorldChatReportReq {
  int roomNumber{}, worldChatDataId{};
  std::string reason;

  RECORD(SetWorldChatReportReq, roomNumber, worldChatDataId, reason)
};

// The chat of all players, in rooms that count from 0. Readers ask again and again; nothing is pushed.
struct WorldChatApi {
  static constexpr PlainCall<GetMessageListRes, GetMessageListReq> GetMessageList{"/api/world_chat/get_message_list"};
  static constexpr PlainCall<CommonRes, PostMessageReq> PostMessage{"/api/world_chat/post_message"};
  static constexpr PlainCall<CommonRes, SetWorldChatReportReq> PostWorldChatReport{
      "/api/world_chat/post_world_chat_report"};
};

}  // namespace Varek::Net::Http::WorldChat

namespace Varek {
using Net::Http::WorldChat::WorldChatApi;
using Net::Http::WorldChat::WorldChatDataRecord;
}  // namespace Varek
