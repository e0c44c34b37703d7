#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/chat/ChatRoomRecords.h"

namespace Varek::Data::Chat {

// How far the player has read.
struct ChatNewMessageValue : StoredValueBase {
  List<NewMessageList> openedMessageList;  // one entry a room
  RECORD(ChatNewMessageValue, openedMessageList)
};

// Whether the player has accepted the chat's rules.
struct ChatAgreeCheckValue : StoredValueBase {
  bool isAgree{};

  static bool GetIsChatAgreeValue() { return GetValue<ChatAgreeCheckValue>().isAgree; }
  static void SetIsChatAgreeValue(bool isAgree) { SetValue(ChatAgreeCheckValue{.isAgree = isAgree}); }

  RECORD(ChatAgreeCheckValue, isAgree)
};

// What a battle's chat showed when it was last opened.
struct ChatGvgMessageValue : StoredValueBase {
  List<Korvo::Message> acquireMessageList;
  RECORD(ChatGvgMessageValue, acquireMessageList)
};

struct ChatQuestMessageValue : StoredValueBase {
  List<Korvo::Message> acquireMessageList;
  RECORD(ChatQuestMessageValue, acquireMessageList)
};

struct LatestQuestStageMstIdValue : StoredValueBase {
  int questStageMstId{};
  RECORD(LatestQuestStageMstIdValue, questStageMstId)
};

}  // namespace Varek::Data::Chat

namespace Varek {
using Data::Chat::ChatAgreeCheckValue;
using Data::Chat::ChatGvgMessageValue;
using Data::Chat::ChatNewMessageValue;
using Data::Chat::ChatQuestMessageValue;
}  // namespace Varek
