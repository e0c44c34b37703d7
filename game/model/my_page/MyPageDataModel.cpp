/*
 * Decides whether there is an unread chat message by comparing each room's last message with the
 * stored list of opened ones.
 */
#include "game/model/my_page/MyPageDataModel.h"

#include <algorithm>

#include "game/data/chat/ChatStoredValues.h"
#include "game/data/chat/ChatTypes.h"

namespace Varek::Model::MyPage {

bool MyPageDataModel::IsExistNewMessage(const std::vector<NewMessageList>& newMessageList) {
  const auto read = Kvs::Instance().GetDataSync<ChatNewMessageValue>();
  if (!read) return !newMessageList.empty();
  return std::ranges::any_of(newMessageList, [&](const NewMessageList& room) {
    const auto type = static_cast<ChatRoomType>(room.roomType);
    if (type != ChatRoomType::Direct && type != ChatRoomType::Group && type != ChatRoomType::Guild) return false;
    // An opened entry covers its room up to its message id: 40 covers 40, but not 41. A room
    // without an entry counts as new.
    return std::ranges::none_of(read->openedMessageList, [&](const NewMessageList& opened) {
      return opened.roomId == room.roomId && opened.lastMessageId >= room.lastMessageId;
    });
  });
}

}  // namespace Varek::Model::MyPage
