#pragma once
#include "engine/ui/control/ListView.h"
#include "game/view/chat/ChatPartsViews.h"

namespace Varek::View::Chat {

// The messages of a room, oldest first, with a line for each new day. Rows exist only where they are seen. The list
// stays at its end while the reader is there, and goes there when they have written something.
//
//   for (const Message& message : list->SetMessageList(messages, user->userId, jobs)) …  // the new ones
class ChatListView : public ListView, public IListSource {
 public:
  using Jobs = std::vector<Ptr<CharacterModel>>;

  void Init(const std::vector<ChatStampMstModel>& stampModelList);  // all of the game

  // Brings the list up to date with the room, of which it keeps the latest messages, and gives back what is new.
  std::vector<Message> SetMessageList(const std::vector<Message>& messageList, int ownUserId, const Jobs& jobs);

  void SetSelfMessage(const Message& message, const CardMstModel& cardMstModel = {});
  void SetOtherMessage(const Message& message, Ptr<CharacterModel> characterModel, const std::string& userName,
                       const CardMstModel& cardMstModel = {});
  void SetDateLine(DateTime date);
  void DestroyOldMessage(std::span<const Message> messageList);  // all but these, and the lines of days without any
  void ClearMessage();

  int CellCount(ListView& list) override { return static_cast<int>(chatList.size()); }
  float CellSize(ListView& list, int index) override { return chatList[index].height; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 protected:
  void OnLateUpdate() override;

 private:
  enum class Kind { Date, Own, Other };
  struct Row {
    Kind kind{};
    float height{};
    DateTime date;  // of a line
    Message message;
    CardMstModel cardMstModel;
    Ptr<CharacterModel> characterModel;
    std::string userName;
  };

  void Add(Row row);
  void AddDateLineBefore(DateTime time);
  ChatStampMstModel StampOf(const Message& message) const;
  bool IsAtEnd() const;

  WIRED_TEMPLATE(MyChatPartsView, myChatParts);
  WIRED_TEMPLATE(OtherChatPartsView, otherChatParts);
  WIRED_TEMPLATE(DateChatPartsView, dateChatParts);

  std::vector<Row> chatList;
  std::map<std::string, ChatStampMstModel> stamps;  // by their texts
  std::vector<int> idsBefore;                       // sorted
  std::optional<DateTime> lastTime;                 // of the newest message
  bool isChanged{}, goesToEnd = true;
  float removedHeight{};
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::ChatListView;
}
