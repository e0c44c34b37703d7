/*
 * Shares one report form among three kinds of chat message. The base holds the input field, the
 * length check and the error text, while a subclass keeps the reported record and picks the screen
 * interface that receives it. SetData has to succeed before the report button is used, because
 * Send passes on whatever record is stored.
 */
#pragma once
#include "game/event_handler/chat/ChatContractInputData.h"
#include "game/event_handler/my_page/IWorldChatEvents.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::Chat {

// The form for reporting what another player has written, with a reason of 4 to 100 characters. It stays open until the
// screen, which sends the report, closes it.
class ReportPopupView : public PopupView {
 public:
  static constexpr int MinLength = 4, MaxLength = 100;

  void SetChatContractInputPopupView(const std::string& userName);  // whose words they are
  void SetChatContractErrorView(bool isError);
  void ReportMessage();

 protected:
  // Connects the input field and the report button; a subclass that overrides this has to call it
  // too.
  void OnCreate() override;
  // ReportMessage calls this once the length is within the limits.
  virtual void Send(const std::string& report) = 0;

 private:
  void ChatContractInputOnEndEdit();

  WIRED(Text, titleText);
  WIRED(Text, chatContractUserNameText);
  WIRED(PublicInputField, chatContractInput);
  WIRED(Text, chatContractErrorText);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(Button, reportButton);
};

class ChatContractInputPopupView : public ReportPopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  void Send(const std::string& report) override;
  // Default-constructed until SetData has accepted its data.
  Message message;
};

class VOZChatContractInputPopupView : public ReportPopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  void Send(const std::string& report) override;
  Data::GvgBattle::GvgBattleSpectateChatRecord record;
};

class WorldChatContractInputPopupView : public ReportPopupView {
 public:
  static constexpr const char* PopupName = "WorldChatContractInputPopup";
  // SetData accepts this type alone; the other two forms take types declared outside their
  // classes.
  struct InitialData {
    WorldChatDataRecord worldChatData;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void Send(const std::string& report) override;
  WorldChatDataRecord worldChatData;
};

}  // namespace Varek::View::Chat
