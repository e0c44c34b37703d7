/*
 * Keeps the chat's settings together as one stored value: numeric limits and an interval in
 * seconds, beside an error text, a URL pattern and a URL. Unset numbers are zero and unset texts
 * empty.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Chat {

struct ChatConfigValue : StoredValueBase {
  int getNewMessageApiIntervalSec{}, maxChatJoinRoomNum{}, maxChatCreateRoomNum{}, maxChatRoomJoinUserNum{};
  std::string sendMessageErrorTextCaseRoomIdZero;
  int messageListLength{};
  std::string clusterUrlRegex, clusterPrepareUrl;

  RECORD(ChatConfigValue, getNewMessageApiIntervalSec, maxChatJoinRoomNum, maxChatCreateRoomNum, maxChatRoomJoinUserNum,
         sendMessageErrorTextCaseRoomIdZero, messageListLength, clusterUrlRegex, clusterPrepareUrl)
};

}  // namespace Varek::Data::Chat
