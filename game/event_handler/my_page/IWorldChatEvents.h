/*
 * Lets chat widgets pass a player's input to an implementer they know only as this abstract class.
 * Every call returns nothing, so a sender learns no outcome from it. Records and texts travel with
 * the calls, so the receiver needs no way back to the widget.
 */
#pragma once
#include "game/net/world_chat/WorldChatApi.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::MyPage {

// What the world chat's panel and popups tell the home screen.
class IWorldChatEvents {
 public:
  virtual void WriteMessage(const std::string& message) = 0;
  virtual void StartWriteMessage() = 0;
  virtual void CancelWriteMessage() = 0;
  virtual void SwitchTranslate(bool enabled) = 0;
  virtual void SelectRoom() = 0;
  virtual void ChangeRoom(int roomId) = 0;
  virtual void ChangeState(bool isOpened) = 0;
  // The record comes by reference: an implementation that needs it after the call has to keep a
  // copy.
  virtual void OpenSelectPopup(const WorldChatDataRecord& worldChatData) = 0;
  virtual void OnTransitionProfileTop(int userId) = 0;
  virtual void OnOpenWorldChatContract(const WorldChatDataRecord& worldChatData) = 0;
  virtual void ReportMessage(const WorldChatDataRecord& worldChatData, const std::string& report,
                             Ref<View::Common::PopupView> popupView) = 0;
};

}  // namespace Varek::EventHandler::MyPage

namespace Varek {
using EventHandler::MyPage::IWorldChatEvents;
}
