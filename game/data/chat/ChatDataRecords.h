#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::Chat {

// A message that the player has ready.
struct ChatFixedMessageDataRecord : RecordBase {
  int chatFixedMessageDataId{}, chatFixedMessageMstId{}, userId{};
  PlayersText fixedMessage;
  DateTime createdTime, updatedTime;

  RECORD(ChatFixedMessageDataRecord, chatFixedMessageDataId, chatFixedMessageMstId, userId, fixedMessage, createdTime,
         updatedTime)
};

// What the player says by themselves at some moment of a battle.
struct ChatAutoWordDataRecord : RecordBase {
  int chatAutoWordDataId{}, autoWordType{}, userId{};
  PlayersText message;
  DateTime createdTime, updatedTime;

  RECORD(ChatAutoWordDataRecord, chatAutoWordDataId, autoWordType, userId, message, createdTime, updatedTime)
};

// The two as requests change them.
struct FixedMessage {
  int chatFixedMessageDataId{};
  std::string fixedMessage;

  RECORD(FixedMessage, chatFixedMessageDataId, fixedMessage)
};

struct AutoWord {
  int chatAutoWordDataId{};
  std::string message;

  RECORD(AutoWord, chatAutoWordDataId, message)
};

// As JSON it is a message's parameter: the job in which the sender is shown.
struct ChatCharacterData {
  int characterMstId{};
  RECORD(ChatCharacterData, characterMstId)
};

}  // namespace Varek::Data::Chat

namespace Varek {
using Data::Chat::AutoWord;
using Data::Chat::ChatAutoWordDataRecord;
using Data::Chat::ChatCharacterData;
using Data::Chat::ChatFixedMessageDataRecord;
using Data::Chat::FixedMessage;
}  // namespace Varek
