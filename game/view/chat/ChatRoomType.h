/*
 * Names the kinds of chat room and brings them into Varek.
 */
#pragma once
#include "game/Varek.h"

namespace Varek::View::Chat {

enum class ChatRoomType { Direct, Group, Guild, GVG, Quest };

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::ChatRoomType;
}  // namespace Varek
