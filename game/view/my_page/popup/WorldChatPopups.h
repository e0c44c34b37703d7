/*
 * Declares the world chat's popups for writing a message, for choosing a room and for acting on
 * one message. The latter two get their content through SetData with their own InitialData, while
 * the first one prepares itself in OnCreate and DoShow.
 */
#pragma once
#include "engine/ui/control/Toggle.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/text/InputFieldValidator.h"
#include "game/view/my_page/WorldChatView.h"

namespace Varek::View::MyPage {

// Two lines to write. Who sends for the first time agrees to the chat's rules with that.
class WorldChatInputPopup : public PopupView {
 public:
  static constexpr const char* PopupName = "WorldChatInputPopup";

  void DoShow(SceneObject& container, Callback<> action, float delay) override;
  void SendTextMessageWithAgreement();
  // Static, as it touches nothing but the stored agreement and so needs no open popup.
  static void ViewMessageAgreement();

 private:
  void OnCreate() override;
  void OnTyped(const std::string& text);

  WIRED(Text, titleText);
  WIRED(PublicInputField, chatInputField);
  WIRED(Text, sendChatAgreeText);
  WIRED(ClickButton<&IWorldChatEvents::CancelWriteMessage>, closeButton);
  WIRED(Button, sendChatButton);
};

class WorldChatSelectRoomPopup : public PopupView {
 public:
  static constexpr const char* PopupName = "WorldChatSelectRoomPopup";
  struct InitialData {
    // Rooms count from 0, so currentRoomId should lie between 0 and maxRoomNum - 1; with another
    // value no button is marked.
    int maxRoomNum{}, currentRoomId{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  // One entry of the list; SetData makes a copy of roomTemplate for each room.
  struct WorldChatSelectRoomButton : Toggle {
    WIRED(Text, nameText);
    WIRED(Image, colaboIcon);
  };

  // Gives okButton the room to send; called once for the current room and then for each one
  // switched on.
  void ChangeRoomId(int roomId);

  WIRED_SELF(ToggleGroup, rooms);
  WIRED(Text, titleText);
  WIRED(ScrollView, gridLayout);
  // The copies are activated one by one, so the template itself may stay inactive in the scene.
  WIRED_TEMPLATE(WorldChatSelectRoomButton, roomTemplate);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, okButton);
};

// Another player's message, with the ways to their profile and to a report.
class WorldChatSelectPopupView : public PopupView {
 public:
  static constexpr const char* PopupName = "WorldChatSelectPopup";
  struct InitialData {
    WorldChatDataRecord worldChatData;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, contributorNameText);
  WIRED(Text, postedContentTitleText);
  WIRED(Text, postedContentText);
  WIRED(Button, profileButton);
  WIRED(Button, contractButton);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::MyPage
