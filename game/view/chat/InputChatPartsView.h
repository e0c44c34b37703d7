#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/model/chat_stamp_setting/ChatOffer.h"
#include "game/view/chat/ChatStampPalette.h"
#include "game/view/common/text/InputFieldValidator.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"

namespace Varek::Net::Http::Config {
struct PigStageConfig;
}

namespace Varek::View::Chat {

// A picture that is coarse in some stages, from a level on.
class BitImage : public Image {
 public:
  static void ShowAll(const SceneObject& below, const Net::Http::Config::PigStageConfig& pigStageConfig);

 private:
  AUTHORED(int, bitLevel, 0);  // 0: never
  AUTHORED(std::string, bitSprite);
};

class ChatButton : public Button {
 public:
  WIRED(BitImage, icon);
};

// Tells the screen when it is touched.
class InputFieldButton : public PublicInputField {
 public:
  void OnPointerClick(const Pointer& pointer) override;
};

class ChatChangeTranslateButton : public BaseButton<EventHandler::Chat::IBattleChatEventHandler> {
 public:
  void SetTranslate(bool isTranslate);

 private:
  void Execute(EventHandler::Chat::IBattleChatEventHandler& controller) override;

  WIRED(Image, translateOnImage);
  bool isTranslateOn{};
};

// Where the player writes, with a panel of ready phrases, one of stamps, and the rules to agree to. A chat without
// pins, translation or rules leaves those parts out.
//
//   chatInputParts->Offer(co_await ChatOffer::Load());
//   chatInputParts->onSendText.Add([this](const std::string& text) { … });
class InputChatPartsView : public Component {
 public:
  Event<const std::string&> onSendText;  // the field is empty again
  Event<const std::string&> onSendFixedMessage;
  Event<const ChatStampMstModel&> onSendStamp;  // the panel is still open

  void Initialize();  // both panels closed, no pin
  // Fills the panels, which don't open before. The callback runs when the stamps have their pictures, or after 3
  // seconds.
  void Offer(const ChatOffer& offer, Callback<> callback = {});
  void IsChatStampModel(bool isLoaded) { isChatStampModelLoad = isLoaded; }  // false: they stay closed
  void InitializeByBitUI(const Net::Http::Config::PigStageConfig& pigStageConfig);

  void OpenChatStampParts();
  void OpenChatTemplateParts();
  void CloseChatStampTemplate();
  bool isOpenedChatStamp() const { return panel == Panel::Stamps; }
  bool isOpenedChatTemplate() const { return panel == Panel::Templates; }
  void OpenChatContract();
  void CloseChatContract();

  void SetMessagePinButton(bool isSet);
  bool IsPinMessage() const { return isPinMessage; }  // what is sent is to be pinned
  void SetTranslateEnabled(bool isEnabled);
  void SetTranslateButton(bool isTranslate);

  void SendText();
  void SendStamp(int stampNum);  // counts through the palette
  void SendFixedMessage(int fixedNum);
  void SetPlaceholder(const std::string& text) { inputFieldChatText->Placeholder()->SetText(text); }
  void ClearText() { inputFieldChatText->SetText(""); }
  // What was typed but could not be sent, unless the player has written on meanwhile.
  void GiveBack(const std::string& text, int messageType);

 private:
  enum class Panel { None, Stamps, Templates };
  struct Templates : Component {
    WIRED_LIST(Button, buttons, 10);
  };
  struct Contract : Component {
    WIRED(Text, rulesText);
    WIRED(Button, cancelButton);
    WIRED(Button, sendChatAgreeButton);
  };

  void OnCreate() override;
  void OnEnable() override { ShowPanels(); }  // what was about to close when the chat went
  void ShowPanels();
  void ShowPinFrames();
  void InputFieldChatTextOnValueChanged();
  void InputFieldChatTextOnEndEdit();

  WIRED(BitImage, inputFieldBack);
  WIRED(InputFieldButton, inputFieldChatText);
  WIRED(Button, sendChatButton);
  WIRED(ChatButton, stampButton);
  WIRED(ChatButton, stampCloseButton);
  WIRED(ChatButton, templateButton);
  WIRED(ChatButton, templateCloseButton);
  WIRED_OPTIONAL(GvgBattle::SetMessagePinButton, pinOffButton);  // is there while nothing is pinned
  WIRED_OPTIONAL(GvgBattle::SetMessagePinButton, pinOnButton);
  WIRED_OPTIONAL(Image, inputFieldPinFlame);  // these three are lit by a pin
  WIRED_OPTIONAL(Image, templatePinFrame);
  WIRED_OPTIONAL(Image, templateClosePinFrame);
  WIRED_OPTIONAL(ChatChangeTranslateButton, translateButton);
  WIRED(ChatStampPalette, stampParts);
  WIRED(Templates, templateParts);
  WIRED_OPTIONAL(Contract, chatContract);
  AUTHORED(float, waitTime, 0.2f);  // so that the touch that closes the panels still reaches them

  std::vector<ChatStampMstModel> palette;
  Panel panel{};
  bool isChatStampModelLoad{}, isPinMessage{};
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::InputChatPartsView;
}
