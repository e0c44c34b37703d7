#pragma once
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/view/chat/InputChatPartsView.h"

namespace Varek::View::Chat {

// The chat of those who watch a guild battle, or the award after it. It has three sizes, and shows each message in the
// reader's language or as it was written.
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
  void SetMessage(const GvgBattleSpectateChatRecord& message);
  void ChangeMessage(const GvgBattleSpectateChatRecord& message);  // it has been deleted
  void Reset();

  void ChangeToViewButton(ViewType type);
  void OpenVOZChatButton();
  void CloseVOZChatButton();
  void OnJumpLatest();
  bool IsDisplayVozChat() const { return isDisplayVOZChat; }  // new messages wait until it is
  void SetIsDisplayVozChat(bool value) { isDisplayVOZChat = value; }

  // Only for who watches live, and not while another one is shown.
  void SetTelopText(TelopTextType type, float viewTime);
  void ChangeTranslate(bool isTranslate);

  WIRED(InputChatPartsView, chatInputParts);

 private:
  bool isDisplayVOZChat{};
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::VOZChatTopView;
}
