#pragma once
#include "game/model/chat/ChatModels.h"
#include "game/model/chat_stamp_setting/ChatStampModel.h"

namespace Varek::Model::ChatStampSetting {

// What a chat offers beside the keyboard.
struct ChatOffer {
  std::vector<Chat::ChatFixedMessageDataModel> fixedMessages;
  std::vector<ChatStampModel> stamps;                // all of the game
  std::vector<SequenceChatStampDataModel> sequence;  // those that the player wants to see first
  std::optional<BanData> banData;                    // only when the player is banned

  // The stamps are always fetched. What can't be is missing afterwards, and the chat opens without it.
  static RoutineOf<ChatOffer> Load(ApiErrors onError = {});

  // The stamps in the order of the palette: the chosen ones, of which some may be none, and then all that are held.
  std::vector<ChatStampMstModel> Palette() const;
};

}  // namespace Varek::Model::ChatStampSetting

namespace Varek {
using Model::ChatStampSetting::ChatOffer;
}
