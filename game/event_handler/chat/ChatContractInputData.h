#pragma once
#include "framework/chat/ChatRecords.h"
#include "game/data/gvg_battle/GvgBattleRecords.h"

namespace Varek::EventHandler::Chat {

// What the forms for a report are opened with.
struct ChatContractInputData {
  static constexpr const char* PopupName = "ChatContractInputPopup";
  Korvo::Message message;
};

struct VOZChatContractInputData {
  static constexpr const char* PopupName = "VOZChatContractInputPopup";
  Data::GvgBattle::GvgBattleSpectateChatRecord record;
};

}  // namespace Varek::EventHandler::Chat

namespace Varek {
using EventHandler::Chat::ChatContractInputData;
using EventHandler::Chat::VOZChatContractInputData;
}  // namespace Varek
