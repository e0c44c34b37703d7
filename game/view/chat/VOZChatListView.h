#pragma once
#include "common/config/LanguageType.h"
#include "engine/ui/control/ListView.h"
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/view/chat/ChatPartsViews.h"

namespace Varek::View::Chat {

using Data::GvgBattle::GvgBattleSpectateChatRecord;

// One message of the spectators: the player's own on the right, those of others on the left. Who fights in the battle
// has a bubble and a mark of their own. Rows are used again for others.
class VOZChatPartsView : public Component {
 public:
  void SetData(const GvgBattleSpectateChatRecord& record, bool isOwn, const ChatStampMstModel& stampModel,
               bool isTranslate);
  void UpdateTranslate(bool isTranslate);
  void OpenReport();

  // In the reader's language, or else as it was written. Empty when the message lacks that.
  static std::string GetMessageText(const GvgBattleSpectateChatRecord& record, bool isTranslate);
  static LanguageType GetLanguageType(const GvgBattleSpectateChatRecord& record, bool isTranslate);

 private:
  struct Side : Component {
    void Show(const GvgBattleSpectateChatRecord& record, const std::string& text);
    void PlaceTimeBeside(const Component& body);

    WIRED(ChatBubble, messageParts);
    WIRED(Image, stampImage);
    WIRED(Text, updateTimeValueText);
    AUTHORED(std::string, defaultChatMessagePartsSprite);
    AUTHORED(std::string, participantChatMessagePartsSprite);
  };
  struct OtherSide : Side {
    WIRED(Image, participantIconImage);
    WIRED(Text, otherUserNameText);
    WIRED(Button, reportButton);
  };

  void OnCreate() override;

  WIRED(Side, ownParts);
  WIRED(OtherSide, otherParts);
  GvgBattleSpectateChatRecord record;
  ChatStampMstModel stampMstModel;
  PictureLoad stampLoad;
  bool isOwn{};
};

// The spectators' messages, oldest first, of which tens of thousands may come. The list stays at its end while the
// reader is there, and goes there when they have written something.
class VOZChatListView : public ListView, public IListSource {
 public:
  static constexpr int VOZChatMaxPoolThreshold = 30000;  // messages; the next one begins a new list

  void Init(const std::vector<ChatStampMstModel>& stampModelList, bool isInitTranslate);
  void SetMessage(const GvgBattleSpectateChatRecord& record);
  void ChangeMessage(const GvgBattleSpectateChatRecord& record);  // it has been deleted
  void Reset();
  void JumpLatest() { isChanged = goesToEnd = true; }
  void UpdateTranslate(bool value);

  // Of the row with this message. Heights follow from the number of letters, so that nothing is measured.
  float GetHeightFloat(const GvgBattleSpectateChatRecord& record) const;
  std::string GetMessageData(const GvgBattleSpectateChatRecord& record) const {
    return VOZChatPartsView::GetMessageText(record, isTranslate);
  }
  bool IsAtEnd() const;  // the last or the last but one can be seen

  int CellCount(ListView& list) override { return static_cast<int>(messages.size()); }
  float CellSize(ListView& list, int index) override { return heights[static_cast<size_t>(index)]; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 protected:
  void OnLateUpdate() override;

 private:
  WIRED_TEMPLATE(VOZChatPartsView, chatParts);

  std::vector<GvgBattleSpectateChatRecord> messages;
  std::vector<float> heights;
  std::map<std::string, ChatStampMstModel> stamps;  // by their texts
  int ownUserId{};
  bool isTranslate{}, isChanged{}, goesToEnd{};
};

}  // namespace Varek::View::Chat
