#pragma once
#include "game/Varek.h"

namespace Varek::Data::Chat {

enum class ChatRoomType { Direct, Group, Guild, GVG, Quest };

// How a message is shown. Messages carry it as a number.
struct MessageType {
  enum Value {
    Message,
    Fixed,  // one of the player's own phrases
    Stamp,  // its text is the stamp's
    Pin,
    gachaGain = 10  // tells of a rare card
  };
  static constexpr bool IsText(int type) { return IsWritten(type) || type == gachaGain; }
  static constexpr bool IsWritten(int type) { return type == Message || type == Fixed || type == Pin; }
};

}  // namespace Varek::Data::Chat

namespace Varek {
using Data::Chat::ChatRoomType;
using Data::Chat::MessageType;
}  // namespace Varek
