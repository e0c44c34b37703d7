#pragma once
#include <optional>

#include "game/data/chat_stamp_setting/ChatStampRecords.h"

namespace Varek::View::Chat {

// Tells a banned player, who has just written something, that nobody reads it: the server drops it.
void ShowChatBan(const std::optional<Data::ChatStampSetting::BanData>& ban);

}  // namespace Varek::View::Chat
