#pragma once
#include "game/view/chat/ChatTabs.h"
#include "game/view/chat/InputChatPartsView.h"
#include "game/view/chat/VOZChatListView.h"

namespace Varek::View::Chat {

// The chat of those who watch a guild battle, or the award after it. It has three sizes, and shows each message in the
// reader's language or as it was written. Over the chat of a fighter it has no input of its own.
class VOZChatTopView : public Component {
 public:
  using GvgBattleSpectateChatRecord = Data::GvgBattle::GvgBattleSpectateChatRecord;
  enum class ViewType { Half, Full, Hidden };
  enum class TelopTextType { Blank, Standby, OneMinuteBeforeStart, WinUltimateArt, LoseUltimateArt, Reversal };

  struct InitData {
    std::string lhsGuildName;  // who is cheered
    int lhsGuildId{};          // in place of the name, in a battle of that guild
    bool isRealTimeSpectator{}, isTranslateEnabled{};
  };

  // The callback runs when the stamps have their pictures, or after 3 seconds.
  void Init(const ChatOffer& offer, const InitData& data, Callback<> callback = {});
  void SetMessage(const GvgBattleSpectateChatRecord& message) { Messages().SetMessage(message); }
  void ChangeMessage(const GvgBattleSpectateChatRecord& message) { Messages().ChangeMessage(message); }  // deleted
  void Reset() { Messages().Reset(); }

  void ChangeToViewButton(ViewType type);
  void OpenVOZChatButton();
  void CloseVOZChatButton();
  void OnJumpLatest() { Messages().JumpLatest(); }
  bool IsDisplayVozChat() const { return isDisplayVOZChat; }  // new messages wait until it is
  void SetIsDisplayVozChat(bool value) { isDisplayVOZChat = value; }

  // Only for who watches live, and not while another one is shown.
  void SetTelopText(TelopTextType type, float viewTime);
  void ChangeTranslate(bool isTranslate);

 private:
  struct Frame : Component {
    WIRED(VOZChatListView, vozChatListView);
    WIRED_OPTIONAL(ChatTabs, chatTabButtonParts);
    WIRED(Button, latestButton);
  };

  void OnCreate() override;
  void OnLateUpdate() override;
  VOZChatListView& Messages() const { return *vozChatFrameWindow->vozChatListView; }
  void Resize(float height);

  WIRED(Frame, vozChatFrameWindow);
  WIRED_OPTIONAL(Text, telopText);

 public:
  WIRED_OPTIONAL(InputChatPartsView, chatInputParts);

 private:
  // One of them is there: it leads on to the next size.
  WIRED_OPTIONAL(ChatButton, vozChangeToFullViewButton);
  WIRED_OPTIONAL(ChatButton, vozChangeToHiddenViewButton);
  WIRED_OPTIONAL(ChatButton, vozChangeToHalfViewButton);
  AUTHORED(float, HalfViewHeight, 539.08f);
  AUTHORED(float, FullScreenViewHeight, 1170.0f);

  std::string lhsGuildName;
  double telopEnd{};
  bool isRealTimeSpectator{}, isDisplayVOZChat{};
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::VOZChatTopView;
}
